import type { Packet } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';

/** A part of the hand. */
export interface Phase {
  /** As clients number it. */
  readonly status: number;
  start(): void;
  /** From a player who may be asked or not. */
  receive(chair: number, packet: Packet): void;
  /** In place of a player who does not answer. */
  answerFor(chair: number): void;
  /** What lies on the table, for somebody who comes. */
  facts(viewer: Viewer): GameMessage[];
  /** The choice that is open to the viewer, if there is one. */
  offer(viewer: Viewer): GameMessage[];
}
