import { Emitter } from '../engine';

/**
 * Tells events by name to whoever observes them, so that services and screens need not know each other.
 * An observer may leave, or post another event, while it is being told; destroyed ones hear nothing.
 */
class Center {
  private emitter = new Emitter();

  // biome-ignore lint/suspicious/noExplicitAny: each name has arguments of its own
  addObserver<T extends object>(name: string, target: T, handler: (this: T, ...args: any[]) => void) {
    this.emitter.on(name, handler, target);
  }

  /** Ends every registration of the target under the name. */
  removeObserver(name: string, target: object) {
    this.emitter.off(name, undefined, target);
  }

  /** Every observer has been told when this returns. */
  postNotification(name: string, ...args: unknown[]) {
    this.emitter.emit(name, ...args);
  }

  get observerCount() {
    return this.emitter.size;
  }
}

export const NotificationCenter = new Center();
