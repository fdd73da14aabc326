import type { WireRecord } from '../../../base/record';
import type { RecordType } from '../../../base/socket/bodies';
import type { HintStore } from '../../hints';
import type { Combo } from '../combo';
import type { LandlordHints } from '../LandlordHints';
import type { finalResults, handCounts, trustees } from '../messages';

/** The others never got to play, and the hand is worth twice as much. */
export const SPRING = 2;

/** The result of a hand, as the parts of the table read it. */
export interface HandEnd extends WireRecord {
  lGameScore: number[];
  bCardCount: number[];
  /** One hand after another. */
  bCardData: number[];
  wSpring: number;
}

/** What a landlord game brings besides the way in which its landlord is found. */
export interface LandlordKind {
  readonly rules: LandlordHints;
  readonly hints: HintStore<Combo>;
  /** Of the lines within a selection, the one that is raised for the player. */
  lineToRaise(lines: readonly Combo[]): Combo | undefined;
  /** Messages that differ in size alone. */
  readonly records: {
    readonly CMD_S_HandCardCount: ReturnType<typeof handCounts>;
    readonly CMD_S_TuoGuan: ReturnType<typeof trustees>;
    readonly CMD_S_GameEnd: RecordType<HandEnd>;
    readonly CMD_S_GameEnd2: ReturnType<typeof finalResults>;
  };
  /** Whether the corner of a friend table tells how many hands were played, and not the stakes. */
  readonly countsHands: boolean;
  /** What its sounds call a play, a pass, and an answer while the landlord is sought. */
  readonly heard: Readonly<Record<'Audio_Card' | 'Audio_Pass' | 'Opt_Card', number>>;
}
