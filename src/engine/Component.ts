import type { Node } from './Node';
import { scheduler, type Tick, type TimerOptions } from './scheduler';

export interface ComponentClass<T extends Component = Component> {
  new (): T;
  id: string;
}

/** A piece of behaviour on a node. Subclasses override the hooks that they need. */
export class Component {
  /** The component's unique name. Class names are not: several games have classes of one name. */
  static id = '';

  /** Unset while a component stands alone, as blank instances do. */
  node!: Node;
  isValid = true;
  /** @internal how far the component has come; `life.ts` keeps it */
  readonly life = { loaded: false, on: false, started: false };
  private isEnabled = true;

  /**
   * Positions the nodes below: before any `onLoad` runs, so that `onLoad` may read places, and after the
   * last `onEnable` what has changed meanwhile.
   */
  arrange(_onlyChanged: boolean) {}
  onLoad() {}
  onEnable() {}
  start() {}
  update(_dt: number) {}
  onDisable() {}
  onDestroy() {}

  get enabled() {
    return this.isEnabled;
  }

  set enabled(value: boolean) {
    if (value === this.isEnabled) return;
    this.isEnabled = value;
    this.node?.componentSwitched(this);
  }

  /** Calls `tick` every `interval` seconds (0: every frame) with the time since its last call. */
  schedule(tick: Tick, interval = 0, options?: TimerOptions) {
    if (this.isValid) scheduler.every(this, tick, interval, options);
  }

  /** Calls `tick` once; while that is pending, asking again changes nothing. */
  scheduleOnce(tick: Tick, delay = 0, options?: TimerOptions) {
    if (this.isValid) scheduler.once(this, tick, delay, options);
  }

  /** A plain delay that ends with the component, and also runs while it is hidden. Returns its end. */
  after(seconds: number, run: () => void) {
    const tick = () => run();
    this.scheduleOnce(tick, seconds, { whileHidden: true });
    return () => this.unschedule(tick);
  }

  unschedule(tick: Tick) {
    scheduler.remove(this, tick);
  }

  unscheduleAll() {
    scheduler.removeAll(this);
  }

  /** The node at `path` below this one. A missing one is an error that names the path. */
  child(path: string) {
    return this.node.child(path);
  }

  /** The component of that class on the node at `path` (this node by default). */
  part<T extends Component>(type: ComponentClass<T>, path = '') {
    const node = path ? this.child(path) : this.node;
    const found = node.getComponent(type);
    if (!found) throw new Error(`${node.path} has no ${type.id}`);
    return found;
  }
}
