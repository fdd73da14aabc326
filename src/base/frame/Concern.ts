import { type Component, reportError } from '../../engine';
import { NotificationCenter } from '../NotificationCenter';

/** Takes the body of a packet, which starts at `HEAD_SIZE` of the view. */
export type Reader = (view: DataView, size: number) => void;

/**
 * A part of a scene that handles one subject, with all events that belong to it. Several parts may handle the
 * same event; they get it in the order in which the scene names them.
 */
export interface SceneConcern {
  /** Handlers of notifications, by name. */
  // biome-ignore lint/suspicious/noExplicitAny: each announcement has arguments of its own
  readonly hears?: Readonly<Record<string, (...news: any[]) => void>>;
  /** Handlers of frame packets, by sub id. */
  readonly reads?: Readonly<Record<number, Reader | undefined>>;
  /** Handlers of button commands. */
  readonly obeys?: Readonly<Record<string, (button: Component | null) => void>>;
}

/** The parts of a scene, connected to their events. */
export class Concerns<Part extends SceneConcern> implements Iterable<Part> {
  private readonly parts: Part[];

  constructor(
    private readonly scene: object,
    ...parts: Part[]
  ) {
    this.parts = parts;
  }

  /** Adds a part. Parts get the same event in the order in which they are added. */
  own<T extends Part>(part: T) {
    this.parts.push(part);
    return part;
  }

  [Symbol.iterator]() {
    return this.parts[Symbol.iterator]();
  }

  /** Registers the parts' notification handlers, until `stopListening` or the end of the scene. */
  listen() {
    for (const part of this.parts) {
      for (const [name, listener] of Object.entries(part.hears ?? {})) {
        NotificationCenter.addObserver(name, this.scene, listener.bind(part));
      }
    }
  }

  stopListening() {
    for (const { hears = {} } of this.parts) {
      for (const name of Object.keys(hears)) NotificationCenter.removeObserver(name, this.scene);
    }
  }

  /** Hands a button's command to the parts. A command without a handler is a mistake of the layout. */
  obey(command: string, button: Component | null) {
    const able = this.parts.filter(({ obeys }) => obeys?.[command]);
    if (able.length === 0) reportError(new Error(`No part obeys "${command}"`));
    for (const part of able) part.obeys![command].call(part, button);
  }
}
