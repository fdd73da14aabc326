import type { Action } from './actions/Action';
import { actions } from './actions/runner';
import { type Align, applyAlign } from './align';
import { guard } from './alive';
import type { Component, ComponentClass } from './Component';
import { Change } from './changes';
import { Emitter, type Handler } from './Emitter';
import { activate, deactivate, destroyBelow, disable, enable, load } from './life';
import { Placed } from './Placed';
import { classNamed, register } from './registry';
import type { Visual } from './visual';

let births = 0;

/** A place in the picture: holds children and components. */
export class Node extends Placed {
  parent: Node | null = null;
  isValid = true;
  /** What the node itself shows; set by its sprite, label or other drawing component. */
  visual: Visual | null = null;
  /** How the node keeps to its parent's edges. */
  align: Align | null = null;
  /** Units beyond the node's box in which touches still count, for small pictures. */
  touchMargin = 0;
  readonly components: Component[] = [];
  /** @internal set while the node and all above it are active in a running tree */
  live = false;

  /** @internal the children that there are already */
  readonly born: Node[] = [];
  private unborn: (() => void) | null = null;
  private isActive = true;
  private z = 0;
  private age = 0;
  private emitter: Emitter | null = null;

  constructor(public name = '') {
    super();
  }

  // Tree

  /** By z-order, then by age. Read only: use the methods. */
  get children() {
    const { unborn } = this;
    if (unborn) {
      this.unborn = null;
      unborn();
      for (const child of this.born) child.realign();
    }
    return this.born;
  }

  /** @internal */
  get isWhole() {
    return this.unborn === null;
  }

  /** @internal Has the children made when they are first needed: most of a scene is hidden at its start. */
  bringLater(children: () => void) {
    this.unborn = children;
  }

  addChild(child: Node, zIndex = child.z, name = child.name) {
    if (child.parent) child.detach();
    child.name = name;
    child.z = zIndex;
    child.age = ++births;
    child.parent = this;
    this.insert(child);
    if (this.live && child.isActive) activate(child);
  }

  get zIndex() {
    return this.z;
  }

  set zIndex(value: number) {
    if (value === this.z) return;
    this.z = value;
    this.takePlace();
  }

  /** Puts the node before its siblings of the same z-order. */
  comeForward() {
    this.age = ++births;
    this.takePlace();
  }

  /** Takes the node out of the tree; it can come back elsewhere. */
  detach() {
    const parent = this.parent;
    if (!parent) return;
    if (this.live) deactivate(this);
    const index = parent.children.indexOf(this);
    if (index >= 0) parent.children.splice(index, 1);
    this.parent = null;
    parent.changed(Change.children);
  }

  /** Ends the node and everything below it, now. */
  destroy() {
    if (!this.isValid) return;
    this.detach();
    destroyBelow(this);
  }

  destroyChildren() {
    for (const child of [...this.children]) child.destroy();
  }

  /** A child of a child… by its names; inactive ones count. */
  find(path: string) {
    let node: Node | null = this;
    for (const name of path.split('/')) node = node?.children.find((child) => child.name === name) ?? null;
    return node;
  }

  /** As `find`, for nodes that the layout must have. */
  child(path: string) {
    const found = this.find(path);
    if (!found) throw new Error(`${this.path} has no ${path}`);
    return found;
  }

  get path(): string {
    return this.parent?.name ? `${this.parent.path}/${this.name}` : this.name;
  }

  // Life

  get active() {
    return this.isActive;
  }

  /** Loads and enables everything below, or disables it, before it returns. */
  set active(value: boolean) {
    if (value === this.isActive) return;
    this.isActive = value;
    if (value) {
      if (this.parent?.live) activate(this);
    } else if (this.live) deactivate(this);
  }

  get activeInHierarchy() {
    return this.live;
  }

  // Components

  addComponent<T extends Component>(type: ComponentClass<T>, set?: (component: T) => void) {
    register(type);
    const component = new type();
    component.node = this;
    this.components.push(component);
    set?.(component);
    if (this.live) {
      load(component);
      enable(component);
    }
    return component;
  }

  getComponent<T extends Component>(type: ComponentClass<T>): T | null;
  getComponent(type: string): Component | null;
  getComponent(type: ComponentClass | string) {
    const wanted = typeof type === 'string' ? classNamed(type) : type;
    return (wanted && this.components.find((component) => component instanceof wanted)) ?? null;
  }

  /** The nearest one on the nodes around this one. */
  getComponentAbove<T extends Component>(type: ComponentClass<T> | (abstract new () => T) | string) {
    for (let place = this.parent; place; place = place.parent) {
      const found = place.getComponent(type as ComponentClass<T>);
      if (found) return found;
    }
    return null;
  }

  /** The first one on this node or anywhere below it. */
  getComponentBelow<T extends Component>(type: ComponentClass<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this.children) {
      const found = child.getComponentBelow(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsBelow<T extends Component>(type: ComponentClass<T>, into: T[] = []) {
    for (const component of this.components) if (component instanceof type) into.push(component);
    for (const child of this.children) child.getComponentsBelow(type, into);
    return into;
  }

  /** @internal */
  componentSwitched(component: Component) {
    if (component.enabled) enable(component);
    else disable(component);
  }

  // Events

  on(type: string, handler: Handler, target?: unknown) {
    this.emitter ??= new Emitter();
    this.emitter.on(type, handler, target);
  }

  once(type: string, handler: Handler, target?: unknown) {
    this.emitter ??= new Emitter();
    this.emitter.once(type, handler, target);
  }

  off(type: string, handler?: Handler, target?: unknown) {
    this.emitter?.off(type, handler, target);
  }

  hears(type: string) {
    return this.emitter?.has(type) ?? false;
  }

  /** @internal */
  forgetAll() {
    this.unborn = null;
    this.emitter?.clear();
  }

  get listenerCount() {
    return this.emitter?.size ?? 0;
  }

  emit(type: string, ...args: unknown[]) {
    this.emitter?.emit(type, ...args);
  }

  /** Tells this node and then all above it, before it returns.  */
  bubble(type: string, detail?: unknown) {
    const event = { type, detail, origin: this as Node, stopped: false };
    for (let node: Node | null = this; node && !event.stopped; node = node.parent) node.emit(type, event);
  }

  // Actions

  runAction<T extends Action>(action: T) {
    if (this.isValid) actions.run(this, action);
    return action;
  }

  /** Ends one action or all. Callbacks that they had not reached are never called. */
  stopAction(action: Action) {
    actions.stop(this, action);
  }

  stopAllActions() {
    actions.stop(this);
  }

  // Layout

  /** Puts the node where its alignment says, inside its parent's present size. */
  realign() {
    if (this.align && this.parent) applyAlign(this, this.parent, this.align);
  }

  protected override sizeChanged() {
    if (this.emitter?.has('size')) guard(() => this.emit('size'));
    for (const child of this.born) child.realign();
  }

  private takePlace() {
    const { parent } = this;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.insert(this);
  }

  private insert(child: Node) {
    const { children } = this;
    let index = children.length;
    while (index > 0 && isAbove(children[index - 1], child)) index--;
    children.splice(index, 0, child);
    this.changed(Change.children);
  }

  /** @internal orders the children of one parent */
  get rank(): readonly [number, number] {
    return [this.z, this.age];
  }
}

function isAbove(one: Node, other: Node) {
  const [z, age] = one.rank;
  const [otherZ, otherAge] = other.rank;
  return z > otherZ || (z === otherZ && age > otherAge);
}

/** What handlers of a bubbling event get. */
export interface BubbleEvent<T = unknown> {
  type: string;
  detail: T;
  origin: Node;
  /** Set it to keep the event from the nodes above. */
  stopped: boolean;
}
