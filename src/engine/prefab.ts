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

/** Stands for a node or component that exists once the whole tree is built. */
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
export function node(path: string): Ref<Node> {
  return new Ref((owner) => walk(owner, path));
}

/** The component of that class on the node at `path`. */
export function part<T extends Component>(type: ComponentClass<T>, path = ''): Ref<T> {
  return new Ref((owner) => {
    const place = walk(owner, path);
    const found = place.getComponent(type);
    if (!found) throw new Error(`${place.path} has no ${type.id}`);
    return found;
  });
}

/** Only says that this is layout data, so that the compiler reads it as such. */
export const prefab = (data: NodeData): NodeData => data;

/** Builds the tree. Nothing in it runs before it is added to a running one. */
export function instantiate(data: NodeData): Node {
  const pending: Array<() => void> = [];
  const root = build(data, pending);
  for (const resolve of pending) resolve();
  return root;
}

function build(data: NodeData, pending: Array<() => void>): Node {
  const made = new Node(data.name);
  dress(made, data);
  if (data.sprite) made.addComponent(Sprite, (sprite) => sprite.set(data.sprite!));
  if (data.label) made.addComponent(Label, (label) => label.set(data.label!));
  if (data.button) made.addComponent(Button, (button) => assign(button, { ...data.button }));
  for (const { type, set } of data.components ?? []) {
    const component = made.addComponent(type);
    pending.push(() => assign(component, set));
  }
  for (const child of data.children ?? []) made.addChild(build(child, pending));
  return made;
}

function dress(made: Node, data: NodeData): void {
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

function assign(component: Component, set: Record<string, unknown>): void {
  const resolve = (value: unknown): unknown => {
    if (value instanceof Ref) return value.resolve(component.node);
    return Array.isArray(value) ? value.map(resolve) : value;
  };
  // A part that passes on what it was not given leaves the component's own value.
  for (const [name, value] of Object.entries(set)) {
    if (value !== undefined) (component as unknown as Record<string, unknown>)[name] = resolve(value);
  }
}

function walk(from: Node, path: string): Node {
  let place: Node | null = from;
  for (const name of path.split('/')) {
    if (name === '') continue;
    place = name === '..' ? (place?.parent ?? null) : (place?.find(name) ?? null);
  }
  if (!place) throw new Error(`${from.path} has no ${path}`);
  return place;
}
