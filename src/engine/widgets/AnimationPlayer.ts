import { Action } from '../actions/Action';
import { Component } from '../Component';
import type { Handler } from '../Emitter';
import type { Node } from '../Node';
import { type AnyPicture, Sprite } from './Sprite';

/** Makes the course of a clip anew each time it is played. */
export type Clip = () => Action;

/** Plays named clips on its node. They go on whatever other actions start or stop there. */
export class AnimationPlayer extends Component {
  static override id = 'AnimationPlayer';
  clips: Record<string, Clip> = {};
  /** 1 is the speed that the clip was made for. */
  speed = 1;
  private current: Action | null = null;
  private name = '';

  /** From its beginning; by default the first one. A clip that does not exist plays nothing. */
  play(name = Object.keys(this.clips)[0] ?? '') {
    this.stop();
    if (!Object.hasOwn(this.clips, name)) return;
    this.name = name;
    this.current = this.clips[name]();
    this.current.start(this.node);
    this.schedule(this.advance);
  }

  stop() {
    this.current?.stop();
    this.current = null;
    this.unschedule(this.advance);
  }

  get isPlaying() {
    return this.current !== null;
  }

  /** 'finished', with the clip's name, when one has come to its end by itself. */
  on(type: 'finished', handler: Handler, target?: unknown) {
    this.node.on(type, handler, target);
  }

  off(type: 'finished', handler?: Handler, target?: unknown) {
    this.node.off(type, handler, target);
  }

  private advance(dt: number) {
    if (!this.current || this.current.advance(dt * this.speed) < 0) return;
    this.stop();
    this.node.emit('finished', this.name);
  }
}

/** Shows pictures one after another on the node's sprite. */
class Frames extends Action {
  private time = 0;

  constructor(
    private readonly pictures: readonly AnyPicture[],
    private readonly perSecond: number,
  ) {
    super();
  }

  override start(node: Node) {
    super.start(node);
    this.time = 0;
    this.show(0);
  }

  advance(dt: number) {
    this.time += dt;
    const length = this.pictures.length / this.perSecond;
    this.show(Math.min(this.pictures.length - 1, Math.floor(this.time * this.perSecond + 1e-9)));
    return this.time < length ? -1 : this.time - length;
  }

  private show(index: number) {
    const sprite = this.node.getComponent(Sprite);
    if (sprite) sprite.picture = this.pictures[index];
  }
}

/** The same for a node at `path` below the one that the clip plays on. */
class OnPart extends Action {
  constructor(
    private readonly path: string,
    private readonly inner: Action,
  ) {
    super();
  }

  override start(node: Node) {
    super.start(node);
    this.inner.start(node.child(this.path));
  }

  advance(dt: number) {
    return this.inner.advance(dt);
  }

  override stop() {
    super.stop();
    this.inner.stop();
  }

  override reversed(): Action {
    return new OnPart(this.path, this.inner.reversed());
  }
}

export const frames = (pictures: readonly AnyPicture[], perSecond = 12): Action =>
  new Frames(pictures, perSecond);
export const onPart = (path: string, action: Action): Action => new OnPart(path, action);
