import type { Packet } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';

/** One phase of a hand, such as calling, burying or playing. */
export interface Phase {
  /** The client's number for the phase. */
  readonly status: number;
  start(): void;
  /** Handles a packet from any player, also from one who was not asked. */
  receive(chair: number, packet: Packet): void;
  /** Answers in place of a player who is away or too slow. */
  answerFor(chair: number): void;
  /** The table as it stands in this phase, for a player or onlooker who enters. */
  facts(viewer: Viewer): GameMessage[];
  /** The choice that the viewer has now; empty if there is none. */
  offer(viewer: Viewer): GameMessage[];
}
