import { actions } from './actions/runner';
import { screenSides } from './align';
import { guard } from './alive';
import { Emitter } from './Emitter';
import { Input } from './input';
import { activate } from './life';
import { Node } from './Node';
import { instantiate, type NodeData } from './prefab';
import { scheduler } from './scheduler';
import { updates } from './updates';

type SceneSource = () => Promise<NodeData> | NodeData;

/**
 * The running tree and its clock. The visible field is 1280 × 720 design units
 * or more: wider screens show more at the sides, narrower ones above and below.
 * The world's origin is the lower left corner of what is visible.
 */
export class Stage {
  static readonly design = { width: 1280, height: 720 };
  /**
   * 'hide', 'show' (with the seconds away), 'resize', 'scene', 'back' (the key that leaves a place), 'key' (any other one,
   * with the browser's event, while no text is written)
   */
  readonly events = new Emitter();
  /** The root of the tree. It stays when the scene changes. */
  readonly world = new Node();
  readonly input = new Input(this.world, () => this.time);
  scene: Node | null = null;
  sceneName = '';
  time = 0;
  /** Frames a second that the present scene wants, 60 at most. */
  frameRate = 60;

  private sources = new Map<string, SceneSource>();
  private next: { name: string; data: NodeData | null; launched?: () => void } | null = null;

  constructor() {
    this.world.anchorX = 0;
    this.world.anchorY = 0;
    this.world.setSize(Stage.design.width, Stage.design.height);
    activate(this.world);
  }

  get width() {
    return this.world.width;
  }

  get height() {
    return this.world.height;
  }

  /** What a notch takes from each side of the screen. */
  get notch() {
    return screenSides.notch;
  }

  /** Seconds that the page has been hidden: the next frame will bring them. */
  get lag() {
    return scheduler.lag();
  }

  /** Fits the design into a screen of any shape, with a notch at its sides; aligned nodes follow. */
  resize(screenWidth: number, screenHeight: number, notch = 0) {
    const { width, height } = Stage.design;
    const wide = screenWidth * height >= screenHeight * width;
    const ratio = screenWidth / Math.max(1, screenHeight);
    const [shownWidth, shownHeight] = wide ? [height * ratio, height] : [width, width / ratio];
    screenSides.width = shownWidth;
    screenSides.notch = (notch * shownWidth) / screenWidth;
    this.world.setSize(shownWidth, shownHeight);
    this.events.emit('resize');
  }

  /** The player pressed the key that leaves a place. */
  goBack() {
    this.input.noteKey();
    this.events.emit('back');
  }

  /** Runs one frame. Actions may be given less time (`motion`) than has passed. */
  step(dt: number, motion = dt) {
    this.time += dt;
    updates.advance(dt);
    scheduler.advance(dt);
    actions.advance(motion);
    this.changeScene();
  }

  defineScene(name: string, source: SceneSource) {
    this.sources.set(name, source);
  }

  hasScene(name: string) {
    return this.sources.has(name);
  }

  /**
   * Shows another scene at the end of a frame, once its data is there. The last
   * call wins; `launched` runs when the new scene is enabled.
   */
  loadScene(name: string, launched?: () => void) {
    const source = this.sources.get(name);
    if (!source) throw new Error(`There is no scene ${name}`);
    const request = { name, data: null as NodeData | null, launched };
    this.next = request;
    const data = source();
    if (!(data instanceof Promise)) request.data = data;
    else
      data.then(
        (loaded) => (request.data = loaded),
        (error) => this.sceneFailed(request, error),
      );
  }

  /** Fetches what a scene needs, without showing it; `progress` hears how much of it has come. */
  async preloadScene(name: string, progress?: (done: number, total: number) => void) {
    progress?.(0, 1);
    if (!(await this.sources.get(name)?.())) throw new Error(`There is no scene ${name}`);
    progress?.(1, 1);
  }

  /** Whether the present scene ends with this frame. */
  get isChanging() {
    return Boolean(this.next?.data);
  }

  find(path: string) {
    return this.world.find(path);
  }

  private sceneFailed(request: object, error: unknown) {
    if (this.next === request) this.next = null;
    this.events.emit('sceneFailed', error);
  }

  private changeScene() {
    const next = this.next;
    if (!next?.data) return;
    this.next = null;
    this.scene?.destroy();
    this.frameRate = 60;
    this.scene = instantiate(next.data);
    this.sceneName = next.name;
    this.world.addChild(this.scene);
    this.events.emit('scene', next.name);
    if (next.launched) guard(next.launched);
  }
}

export const stage = new Stage();
