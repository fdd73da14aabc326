import { Component, type Finger, type ImagePicture, type Slider, type Sprite } from '../../engine';

/** How much larger than the window a picture can be made. */
const closest = 3;

/** A square window on a picture. One finger moves the picture, two fingers scale it. */
export class PhotoFrame extends Component {
  static override id = 'PhotoFrame';
  photo!: Sprite;
  zoom!: Slider;
  private readonly fingers = new Map<number, Finger>();

  get picture() {
    return this.photo.picture as ImagePicture | null;
  }

  /** Sets a picture, at first as small as the window allows. */
  set picture(picture: ImagePicture | null) {
    this.photo.picture = picture;
    this.zoom.progress = 0;
    this.resize();
    this.moveTo(0, 0);
  }

  /** The square in the window, in pixels of the picture. */
  get cut() {
    const { node, scale } = this;
    const { x, y, width, height } = this.photo.node;
    return {
      x: ((width - node.width) / 2 - x) / scale,
      y: ((height - node.height) / 2 + y) / scale,
      side: node.width / scale,
    };
  }

  override onLoad() {
    this.zoom.node.on('slide', this.grow, this);
  }

  /** Scales the picture; the point in the middle of the window stays there. */
  private grow() {
    const { node } = this.photo;
    const before = node.width;
    this.resize();
    this.moveTo((node.x * node.width) / before, (node.y * node.width) / before);
  }

  override onEnable() {
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel']) {
      this.node.on(type, this.follow, this);
    }
  }

  override onDisable() {
    this.node.off('touchstart', undefined, this);
    this.node.off('touchmove', undefined, this);
    this.node.off('touchend', undefined, this);
    this.node.off('touchcancel', undefined, this);
    this.fingers.clear();
  }

  private get growth() {
    return 1 + this.zoom.progress * (closest - 1);
  }

  /** Design units for a pixel of the picture. */
  private get scale() {
    const { width, height } = this.picture ?? this.node;
    return (this.node.width / Math.min(width, height)) * this.growth;
  }

  private resize() {
    const { width, height } = this.picture ?? this.node;
    this.photo.node.setSize(width * this.scale, height * this.scale);
  }

  /** Moves the picture, but never so far that the window is not filled. */
  private moveTo(x: number, y: number) {
    const { node } = this.photo;
    const within = (way: number, room: number) => Math.min(room / 2, Math.max(-room / 2, way));
    node.setPosition(within(x, node.width - this.node.width), within(y, node.height - this.node.height));
  }

  private follow(finger: Finger) {
    finger.stopped = true;
    const { id, type, point, delta } = finger;
    if (type === 'touchend' || type === 'touchcancel') this.fingers.delete(id);
    else this.fingers.set(id, finger);
    if (type !== 'touchmove') return;
    const other = [...this.fingers.values()].find((one) => one !== finger);
    if (!other) this.moveTo(this.photo.node.x + delta.x, this.photo.node.y + delta.y);
    else {
      const wide = (x: number, y: number) => Math.hypot(x - other.point.x, y - other.point.y);
      const spread = wide(point.x, point.y) / Math.max(1, wide(point.x - delta.x, point.y - delta.y));
      this.zoom.progress = (this.growth * spread - 1) / (closest - 1);
      this.grow();
    }
  }
}
