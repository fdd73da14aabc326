import { guard, isAlive } from './alive';

// biome-ignore lint/suspicious/noExplicitAny: each event name has arguments of its own
export type Handler = (...args: any[]) => void;
interface Listener {
  handler: Handler;
  target: unknown;
  once: boolean;
}

/** Named events. A handler added twice for one target stays one; destroyed targets hear nothing. */
export class Emitter {
  private listeners = new Map<string, Listener[]>();

  on(type: string, handler: Handler, target?: unknown, once = false) {
    const list = this.living(type);
    if (list.some((l) => l.handler === handler && l.target === target)) return;
    this.listeners.set(type, [...list, { handler, target, once }]);
  }

  once(type: string, handler: Handler, target?: unknown) {
    this.on(type, handler, target, true);
  }

  off(type: string, handler?: Handler, target?: unknown) {
    const rest = (this.listeners.get(type) ?? []).filter(
      (l) => (handler && l.handler !== handler) || (target !== undefined && l.target !== target),
    );
    if (rest.length) this.listeners.set(type, rest);
    else this.listeners.delete(type);
  }

  has(type: string) {
    return this.listeners.get(type)?.some(({ target }) => isAlive(target)) ?? false;
  }

  /** Calls the handlers in the order they were added. A handler may remove itself or others meanwhile. */
  emit(type: string, ...args: unknown[]) {
    const list = this.listeners.get(type);
    if (!list) return;
    for (const listener of list) {
      if (!isAlive(listener.target)) continue;
      if (!this.listeners.get(type)?.includes(listener)) continue;
      if (listener.once) this.off(type, listener.handler, listener.target);
      guard(() => listener.handler.apply(listener.target, args));
    }
  }

  clear() {
    this.listeners.clear();
  }

  get size() {
    let count = 0;
    for (const type of this.listeners.keys()) count += this.living(type).length;
    return count;
  }

  /** The listeners without those whose target was destroyed; the next `on` drops these for good. */
  private living(type: string) {
    return (this.listeners.get(type) ?? []).filter((listener) => isAlive(listener.target));
  }
}
