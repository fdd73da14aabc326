import { type Component, reportError } from '../../engine';
import { NotificationCenter } from '../NotificationCenter';

/** Takes the body of a packet, which starts at `HEAD_SIZE` of the view. */
export type Reader = (view: DataView, size: number) => void;

/**
 * One thing that a scene can do, with all that reaches it: the scene only joins them. Several may care for the same
 * news; they hear it in the order in which the scene names them.
 */
export interface Concern {
  /** Announcements, by name. */
  // biome-ignore lint/suspicious/noExplicitAny: each announcement has arguments of its own
  readonly hears?: Readonly<Record<string, (...news: any[]) => void>>;
  /** Packets of the frame, by sub id. */
  readonly reads?: Readonly<Record<number, Reader | undefined>>;
  /** What buttons say. */
  readonly obeys?: Readonly<Record<string, (button: Component | null) => void>>;
}

/** The parts of a scene, joined to what they care for. */
export class Concerns<Part extends Concern> implements Iterable<Part> {
  private readonly parts: Part[] = [];

  constructor(private readonly scene: object) {}

  /** Parts hear the same news in the order in which they are named. */
  own<T extends Part>(part: T): T {
    this.parts.push(part);
    return part;
  }

  [Symbol.iterator]() {
    return this.parts[Symbol.iterator]();
  }

  listen(): void {
    startListening(this.scene, this.parts);
  }

  stopListening(): void {
    stopListening(this.scene, this.parts);
  }

  /** A button that no part obeys is a mistake of the layout. */
  obey(command: string, button: Component | null): void {
    const able = this.parts.filter(({ obeys }) => obeys?.[command]);
    if (able.length === 0) reportError(new Error(`No part obeys "${command}"`));
    for (const part of able) part.obeys![command]!.call(part, button);
  }
}

/** The concerns hear what they care for, until `stopListening` or the scene's end. */
export function startListening(scene: object, concerns: readonly Concern[]): void {
  for (const concern of concerns) {
    for (const [name, listener] of Object.entries(concern.hears ?? {})) {
      NotificationCenter.addObserver(name, scene, listener.bind(concern));
    }
  }
}

export function stopListening(scene: object, concerns: readonly Concern[]): void {
  for (const { hears = {} } of concerns) {
    for (const name of Object.keys(hears)) NotificationCenter.removeObserver(name, scene);
  }
}
