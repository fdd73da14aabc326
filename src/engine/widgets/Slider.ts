import { Component } from '../Component';
import type { Finger } from '../input';
import type { Node } from '../Node';
import { type Receivers, tell } from '../receiver';
import { fraction, ProgressBar } from './ProgressBar';

/** Height in which the track takes touches: it is drawn thinner than a finger. */
const touchHeight = 64;
/** A press this near to the handle's middle does not move it. */
const grip = 24;

/** Chooses a share from 0 to 1 by a handle on the track that is its node. */
export class Slider extends Component {
  static override id = 'Slider';
  /** Called when a finger moves the handle. Other code listens to the node's 'slide'. */
  slide: Receivers = null;
  /** A child of the track. */
  handle: Node | null = null;
  /** Filled up to the handle; the one on the same node when not set. */
  bar: ProgressBar | null = null;
  private share = 0;
  private finger: Finger | null = null;
  private hold = 0;

  get progress() {
    return this.share;
  }

  set progress(value: number) {
    const share = fraction(value);
    if (share === this.share) return;
    this.share = share;
    if (this.life.loaded) this.show();
  }

  override onLoad() {
    this.bar ??= this.node.getComponent(ProgressBar);
    this.node.touchMargin = Math.max(this.node.touchMargin, (touchHeight - this.node.height) / 2);
    this.show();
  }

  override onEnable() {
    this.node.on('touchstart', this.taken, this);
    this.node.on('touchmove', this.moved, this);
    this.node.on('touchend', this.left, this);
    this.node.on('touchcancel', this.left, this);
    this.node.on('size', this.show, this);
  }

  override onDisable() {
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'size']) {
      this.node.off(type, undefined, this);
    }
    this.finger = null;
  }

  private taken(finger: Finger) {
    finger.takeOver(this.node);
    if (this.finger) return;
    this.finger = finger;
    const beside = this.along(finger) - this.share * this.node.width;
    this.hold = Math.abs(beside) < grip ? beside : 0;
    this.moved(finger);
  }

  private moved(finger: Finger) {
    if (finger !== this.finger) return;
    const before = this.share;
    this.progress = (this.along(finger) - this.hold) / this.node.width;
    if (this.share === before) return;
    this.node.emit('slide', this);
    tell(this.slide, this);
  }

  private left(finger: Finger) {
    if (finger === this.finger) this.finger = null;
  }

  /** How far from the track's beginning the finger is. */
  private along({ point }: Finger) {
    return this.node.fromWorld(point.x, point.y).x - this.node.box.x;
  }

  private show() {
    if (this.handle) this.handle.x = this.node.box.x + this.share * this.node.width;
    if (this.bar) this.bar.progress = this.share;
  }
}
