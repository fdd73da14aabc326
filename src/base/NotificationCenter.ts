import { Emitter } from '../engine';

/**
 * Tells events by name to their observers, so that services and screens need not know each other. An observer
 * may leave, or post another event, during the call. Destroyed observers are not called.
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

  /** Calls every observer before it returns. */
  postNotification(name: string, ...args: unknown[]) {
    this.emitter.emit(name, ...args);
  }

  get observerCount() {
    return this.emitter.size;
  }
}

export const NotificationCenter = new Center();
