import { guard } from './alive';
import type { Component, ComponentClass } from './Component';
import type { Handler } from './Emitter';
import type { Node } from './Node';
import { classNamed } from './registry';

/** Names the method that a widget calls, as layout data can hold it. */
export interface Receiver {
  readonly owner: ComponentClass | string;
  readonly method: string;
  readonly data: string;
}

export type Receivers = Receiver | readonly Receiver[] | null;

type HandlersOf<T> = {
  [K in keyof T]: T[K] extends (sender: never, data: string) => unknown ? K : never;
}[keyof T] &
  string;

/**
 * `click: to(LobbyScene, 'OnClickShop', '商城')` calls that method of the nearest
 * LobbyScene above the widget with the widget and the text. Where the class can't
 * be imported, its id stands for it: `to<LobbyScene>('LobbyScene', …)`.
 */
export function to<T extends Component>(
  owner: ComponentClass<T> | string,
  method: HandlersOf<T>,
  data = '',
): Receiver {
  return { owner, method, data };
}

/** Calls the receivers but for components that have not loaded: their layout is still being built. */
export function tell(receivers: Receivers, sender: Component) {
  const all: readonly Receiver[] = receivers ? [receivers].flat() : [];
  for (const receiver of all) guard(() => tellOne(receiver, sender));
}

function tellOne({ owner, method, data }: Receiver, sender: Component) {
  const { node } = sender;
  const found = nearest(node, owner);
  if (found?.life.loaded) (found as unknown as Record<string, Handler>)[method](sender, data);
  else if (!found && node.activeInHierarchy) {
    throw new Error(`${node.path} has no ${typeof owner === 'string' ? owner : owner.id} above it`);
  }
}

function nearest(from: Node, owner: ComponentClass | string) {
  const type = typeof owner === 'string' ? classNamed(owner) : owner;
  for (let node: Node | null = from; node && type; node = node.parent) {
    const found = node.getComponent(type);
    if (found) return found;
  }
  return null;
}
