import { Container, Rectangle, Sprite, Texture } from 'pixi.js';
import type { Point } from '../geometry';
import type { Node } from '../Node';
import { textWidth } from '../text';
import type { PictureVisual, TextVisual, Visual } from '../visual';
import { mask } from './mask';
import type { Painting, Paintings } from './Paintings';
import { pictureMotif } from './pictureMotif';
import { textMotif } from './textPainter';

const origin = { x: 0, y: 0 };

/** The drawn side of one node: a container for its children, below them its own picture. */
export class NodeView {
  readonly container = new Container();
  /** The size of one of the node's units on the screen, in design units. */
  scale = 1;
  /** The scale that its pictures are painted for. */
  sharpness = 0;
  painting: Painting | null = null;
  /** Pixels of the screen for one of its units, once it has come to its size. */
  private pixels = 1;
  /** How far the container lies beside its true place, to be on whole pixels. What it holds is moved back by that. */
  private rest = { x: 0, y: 0 };
  /** Where its own picture begins in the container: by the layout, and on whole pixels. */
  private corner = { exact: origin, seen: origin };
  private sprite: Sprite | null = null;
  private mask: Container | null = null;
  /** Shows a part of a painting. */
  private cropped: Texture | null = null;

  constructor(readonly node: Node) {}

  /** Pictures and text are only sharp on whole pixels. Gives false when everything stays where it was. */
  place(parent: NodeView | null, screenPixels: number) {
    const { container } = this;
    const { x, scaleX, scaleY, rotation } = this.node;
    const y = this.node.y + this.node.drawnAbove;
    // Its picture stands as if it had appeared here: cards that came flying lie in one line. What it holds moves with it.
    const isWhole = rotation === 0 && scaleX === 1 && scaleY === 1;
    const { exact, seen } = isWhole ? this.corner : { exact: origin, seen: origin };
    const place = parent ? parent.onPixels(x + exact.x, exact.y - y, seen) : { x, y: -y };
    const turn = container.rotation;
    container.angle = -rotation;
    const isMoved =
      container.rotation !== turn ||
      container.x !== place.x ||
      container.y !== place.y ||
      container.scale.x !== scaleX ||
      container.scale.y !== scaleY;
    container.position.copyFrom(place);
    container.scale.set(scaleX, scaleY);
    this.scale = (parent?.scale ?? 1) * Math.max(Math.abs(scaleX), Math.abs(scaleY));
    const isComing = this.scale < 0.5 || Math.abs(this.scale - 1) < 0.1;
    this.pixels = screenPixels * (isComing ? 1 : this.scale);
    const isStraight = rotation === 0 && scaleX !== 0 && scaleY !== 0;
    // What it holds is placed only once, for the size that it comes to.
    const share = (lost: number, scale: number) =>
      isStraight ? lost / (isComing ? Math.sign(scale) : scale) : 0;
    this.rest.x = share(x + (parent?.rest.x ?? 0) - place.x, scaleX);
    this.rest.y = share((parent?.rest.y ?? 0) - y - place.y, scaleY);
    return isMoved;
  }

  /** The nearest place on the screen's pixels, less a `corner` on them, as long as nothing above is turned. */
  private onPixels(x: number, y: number, corner: Point = origin): Point {
    const { rest, pixels } = this;
    // In the middle between two pixels, errors of the reckoning must not decide.
    const whole = (length: number, less: number) =>
      (Math.round(length * pixels + 1e-6) - Math.round(less * pixels)) / pixels;
    return { x: whole(x + rest.x, corner.x), y: whole(y + rest.y, corner.y) };
  }

  tone() {
    this.container.alpha = this.node.opacity / 255;
    if (this.sprite) this.sprite.tint = this.node.tint;
  }

  /**
   * Shows what the node now has to show; `pixels` is what a unit of the design has on the screen. False: it is still
   * to be painted.
   */
  dress(paintings: Paintings, screenPixels: number) {
    const pixels = screenPixels * this.sharpness;
    const { visual } = this.node;
    this.cut();
    // It was swept away, and the new one may take its time.
    if (this.painting?.textures[0].destroyed) this.undress();
    if (visual && !isEmpty(visual, this.node))
      return visual.kind === 'text'
        ? this.showText(visual, paintings, pixels)
        : this.showPicture(visual, paintings, pixels);
    this.undress();
    return true;
  }

  /** What lies in the container before the children. */
  get own() {
    return [this.mask, this.sprite].filter((part) => part !== null);
  }

  destroy() {
    this.mask?.destroy({ children: true });
    this.undress();
    this.container.destroy();
  }

  private undress() {
    this.sprite?.destroy();
    this.cropped?.destroy();
    this.sprite = this.cropped = this.painting = null;
  }

  private showText(visual: TextVisual, paintings: Paintings, pixels: number) {
    const { lines, style } = visual;
    const width = Math.max(...lines.map((line) => textWidth(line, style)));
    const motif = textMotif(visual, width);
    const painting = paintings.get(motif, pixels);
    if (!painting) return false;
    const box = this.node.box;
    const x = box.x + { left: 0, center: 0.5, right: 1 }[style.align] * (box.width - width);
    const y =
      -box.y -
      box.height +
      { top: 0, center: 0.5, bottom: 1 }[style.verticalAlign] * (box.height - motif.height);
    this.show(painting, x, y, 1, 1);
    return true;
  }

  private showPicture({ picture, shownPart }: PictureVisual, paintings: Paintings, pixels: number) {
    const box = this.node.box;
    const motif = pictureMotif(picture!, box.width, box.height);
    const scaleX = box.width / motif.width;
    const scaleY = box.height / motif.height;
    const painting = paintings.get(motif, pixels * Math.max(scaleX, scaleY));
    if (!painting) return false;
    this.show(painting, box.x, -box.y - box.height, scaleX, scaleY, motif.place);
    if (shownPart) this.crop(painting, shownPart.width, shownPart.height);
    return true;
  }

  private show(painting: Painting, x: number, y: number, scaleX: number, scaleY: number, place = 0) {
    this.sprite ??= this.container.addChildAt(new Sprite(), this.mask ? 1 : 0);
    this.sprite.tint = this.node.tint;
    this.sprite.texture = painting.textures[place];
    this.cropped?.destroy();
    this.cropped = null;
    const { margin } = painting;
    const exact = { x: x - margin * scaleX, y: y - margin * scaleY };
    this.corner = { exact, seen: this.onPixels(exact.x, exact.y) };
    this.sprite.position.copyFrom(this.corner.seen);
    this.sprite.scale.set(scaleX / painting.scale, scaleY / painting.scale);
    this.painting = painting;
  }

  /** Leaves the given parts of width and height, from the left and from the bottom. */
  private crop({ margin, scale }: Painting, width: number, height: number) {
    const sprite = this.sprite!;
    const { texture } = sprite;
    const edge = margin * scale;
    const across = width < 1 ? edge + (texture.width - 2 * edge) * width : texture.width;
    const cutOff = height < 1 ? edge + (texture.height - 2 * edge) * (1 - height) : 0;
    const frame = new Rectangle(0, cutOff, across, texture.height - cutOff);
    sprite.texture = this.cropped = new Texture({ source: texture.source, frame });
    sprite.y += cutOff * sprite.scale.y;
  }

  private cut() {
    const { node, container } = this;
    if (!node.clip) {
      if (this.mask) container.mask = null;
      this.mask?.destroy({ children: true });
      this.mask = null;
      return;
    }
    const { x, y, width, height } = node.box;
    this.mask ??= this.container.addChildAt(mask.make(), 0);
    this.mask.position.set(x, -y - height);
    this.mask.scale.set(width, height);
    container.mask = this.mask;
  }
}

function isEmpty(visual: Visual, { width, height }: Node) {
  if (visual.kind === 'text') return visual.lines.every((line) => line === '');
  const { picture, shownPart } = visual;
  return !picture || width <= 0 || height <= 0 || shownPart?.width === 0 || shownPart?.height === 0;
}
