import { actions } from './actions/runner';
import { guard } from './alive';
import type { Component } from './Component';
import { Change, changes } from './changes';
import type { Node } from './Node';
import { scheduler } from './scheduler';
import { updates } from './updates';

/** Called when a node is hidden or destroyed, so that a finger or the keyboard lets go of it. */
export const leaving = new Set<(node: Node) => void>();

/**
 * Wakes a node and all active nodes below it: first every node gets its place, then comes every
 * `onLoad`, parents before children, then every `onEnable`. A hook may switch nodes off again; their
 * later hooks are left out. What the hooks have filled in is in order before the first picture.
 */
export function activate(root: Node) {
  const woken: Node[] = [];
  wake(root, woken);
  root.changed(Change.shown);
  arrange(woken);
  for (const node of woken) for (const component of [...node.components]) if (node.live) load(component);
  for (const node of woken) for (const component of [...node.components]) enable(component);
  arrange(woken, true);
}

/** From the leaves up: a row is as long as what its parts came to. */
function arrange(woken: readonly Node[], onlyChanged = false) {
  for (let i = woken.length - 1; i >= 0; i--)
    if (woken[i].live) for (const component of woken[i].components) component.arrange(onlyChanged);
}

/** Places are settled on the way down, so that `onLoad` may read them. */
function wake(node: Node, woken: Node[]) {
  // Read before the node is live, so that children that are made only now do not wake by themselves.
  const { children } = node;
  node.live = true;
  node.realign();
  actions.nodeSwitched(node, true);
  woken.push(node);
  for (const child of children) if (child.active && !child.live) wake(child, woken);
}

export function deactivate(root: Node) {
  const asleep: Node[] = [];
  sleep(root, asleep);
  root.changed(Change.shown);
  // Fingers are taken away first, while the components that heard the touch begin still listen.
  for (const node of asleep) for (const told of leaving) told(node);
  for (const node of asleep) for (const component of [...node.components]) if (!node.live) disable(component);
}

function sleep(node: Node, asleep: Node[]) {
  node.live = false;
  actions.nodeSwitched(node, false);
  asleep.push(node);
  for (const child of node.born) if (child.live) sleep(child, asleep);
}

export function load(component: Component) {
  if (component.life.loaded || !component.isValid) return;
  component.life.loaded = true;
  guard(() => component.onLoad());
}

/** Does nothing on a node that is hidden, maybe by the component's own `onLoad`. */
export function enable(component: Component) {
  const { life, node, enabled, isValid } = component;
  if (life.on || !life.loaded || !node.live || !enabled || !isValid) return;
  life.on = true;
  scheduler.ownerSwitched(component, true);
  updates.add(component);
  guard(() => component.onEnable());
}

export function disable(component: Component) {
  if (!component.life.on) return;
  component.life.on = false;
  scheduler.ownerSwitched(component, false);
  updates.remove(component);
  guard(() => component.onDisable());
}

/** Destroys a node and all below it: the one place where their actions, timers and listeners end. */
export function destroyBelow(node: Node) {
  if (!node.isValid) return;
  for (const component of [...node.components]) end(component);
  for (const child of [...node.born]) destroyBelow(child);
  node.isValid = false;
  node.stopAllActions();
  node.forgetAll();
  changes.gone?.(node);
}

function end(component: Component) {
  if (!component.isValid) return;
  // Set before the hook: some components destroy their node once more in `onDestroy`.
  component.isValid = false;
  if (component.life.loaded) guard(() => component.onDestroy());
  scheduler.removeAll(component);
}
