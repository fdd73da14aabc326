import type { Align } from './align';
import type { Component, ComponentClass } from './Component';
import { Node } from './Node';
import { Button, type ButtonData } from './widgets/Button';
import { Label, type LabelData } from './widgets/Label';
import { Sprite, type SpriteData } from './widgets/Sprite';

/** The typed data of a node and all below it: what a scene or a prefab is made of. */
export interface NodeData {
  name?: string;
  pos?: readonly [x: number, y: number];
  size?: readonly [width: number, height: number];
  anchor?: readonly [x: number, y: number];
  scale?: number | readonly [x: number, y: number];
  rotation?: number;
  opacity?: number;
  tint?: number;
  z?: number;
  active?: boolean;
  clip?: boolean;
  align?: Align;
  sprite?: SpriteData;
  label?: LabelData;
  button?: ButtonData;
  /** How far beyond the box touches still count. */
  touchMargin?: number;
  components?: readonly Use[];
  children?: readonly NodeData[];
}

/** A component with its properties, as `use` makes it. */
export interface Use {
  type: ComponentClass;
  set: Record<string, unknown>;
}

/** A node or component that is looked up once the whole tree is built. */
class Ref<T> {
  constructor(readonly resolve: (owner: Node) => T) {}
}

type Value<V> = V | Ref<V> | (V extends (infer E)[] ? (E | Ref<E>)[] : never);
type Properties<T> = { [K in keyof T]?: Value<T[K]> };

/** Puts a component on the node; the compiler checks the names and types of its properties. */
export function use<T extends Component>(type: ComponentClass<T>, set: Properties<T> = {}): Use {
  return { type, set };
}

/** The node at `path`, seen from the node that carries the component; '..' goes up. */
export function node(path: string) {
  return new Ref((owner) => walk(owner, path));
}

/** The component of that class on the node at `path`. */
export function part<T extends Component>(type: ComponentClass<T>, path = '') {
  return new Ref((owner) => {
    const place = walk(owner, path);
    const found = place.getComponent(type);
    if (!found) throw new Error(`${place.path} has no ${type.id}`);
    return found;
  });
}

/** Returns the data as it is; the call only gives it the type of layout data. */
export const prefab = (data: NodeData) => data;

/** Look-ups within the tree that is being built. */
let pending: (() => void)[] = [];

/** Builds the tree. Nothing in it runs before it is added to a running one. */
export function instantiate(data: NodeData) {
  return whole(() => build(data));
}

/** Builds a tree and then runs its look-ups, which need all of it. */
function whole<T>(make: () => T) {
  const around = pending;
  pending = [];
  try {
    const made = make();
    for (const resolve of pending) resolve();
    return made;
  } finally {
    pending = around;
  }
}

function build(data: NodeData) {
  const made = new Node(data.name);
  const { children = [], components = [] } = data;
  const promised: (() => void)[] = [];
  dress(made, data);
  if (data.sprite) made.addComponent(Sprite, (sprite) => sprite.set(data.sprite!));
  if (data.label) made.addComponent(Label, (label) => label.set(data.label!));
  if (data.button) made.addComponent(Button, (button) => assign(button, { ...data.button }));
  for (const { type, set } of components) {
    const component = made.addComponent(type);
    pending.push(() => assign(component, set, made.isWhole ? undefined : promised));
  }
  const bring = () => {
    for (const child of children) made.addChild(build(child));
    pending.push(...promised);
  };
  if (data.active === false && children.length > 0) made.bringLater(() => whole(bring));
  else bring();
  return made;
}

function dress(made: Node, data: NodeData) {
  if (data.anchor) [made.anchorX, made.anchorY] = data.anchor;
  if (data.size) made.setSize(...data.size);
  if (data.pos) made.setPosition(...data.pos);
  if (typeof data.scale === 'number') made.scale = data.scale;
  else if (data.scale) [made.scaleX, made.scaleY] = data.scale;
  made.rotation = data.rotation ?? 0;
  made.opacity = data.opacity ?? 255;
  made.tint = data.tint ?? 0xffffff;
  made.zIndex = data.z ?? 0;
  made.active = data.active ?? true;
  made.clip = data.clip ?? false;
  made.align = data.align ?? null;
  made.touchMargin = data.touchMargin ?? 0;
}

/** Sets the properties. With `promised`, references wait there, because the children do not exist yet. */
function assign(component: Component, set: Record<string, unknown>, promised?: (() => void)[]): void {
  const resolve = (value: unknown): unknown => {
    if (value instanceof Ref) return value.resolve(component.node);
    return Array.isArray(value) ? value.map(resolve) : value;
  };
  // An undefined property keeps the component's own value, so a layout may pass on what it was not given.
  for (const [name, value] of Object.entries(set)) {
    if (value === undefined) continue;
    if (promised && leadsOn(value)) promised.push(promise(component, name, () => resolve(value)));
    else (component as unknown as Record<string, unknown>)[name] = resolve(value);
  }
}

const leadsOn = (value: unknown) => value instanceof Ref || (Array.isArray(value) && value.some(leadsOn));

type Own = Record<string, unknown>;

/** References that each component has still to look up, by the names of their properties. */
const promises = new WeakMap<object, Map<string, () => unknown>>();

/** Looks a property up when it is first asked for, or when the result is called. */
function promise(component: Component, name: string, find: () => unknown): () => void {
  const own = component as unknown as Own;
  const finds = promises.get(own) ?? new Map();
  promises.set(own, finds.set(name, find));
  lookups[name] ??= new Lookup(name);
  Object.defineProperty(own, name, lookups[name]);
  return () => own[name];
}

/**
 * Stands in for a property of that name until it is looked up. All components share it: browsers keep getters for
 * good, with all that these know.
 */
class Lookup implements PropertyDescriptor {
  readonly configurable = true;
  readonly enumerable = true;
  readonly get: () => unknown;
  readonly set: (value: unknown) => void;

  constructor(name: string) {
    this.get = function (this: Own) {
      this[name] = promises.get(this)!.get(name)!();
      return this[name];
    };
    this.set = function (this: Own, value) {
      promises.get(this)!.delete(name);
      delete this[name];
      this[name] = value;
    };
  }
}

const lookups: Record<string, Lookup> = {};

function walk(from: Node, path: string) {
  let place: Node | null = from;
  for (const name of path.split('/')) {
    if (name === '') continue;
    place = name === '..' ? (place?.parent ?? null) : (place?.find(name) ?? null);
  }
  if (!place) throw new Error(`${from.path} has no ${path}`);
  return place;
}
