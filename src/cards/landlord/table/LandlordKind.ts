import type { WireRecord } from '../../../base/record';
import type { RecordType } from '../../../base/socket/bodies';
import type { HintStore } from '../../hints';
import type { Combo } from '../combo';
import type { LandlordHints } from '../LandlordHints';
import type { finalResults, handCounts, trustees } from '../messages';

/** Value of `wSpring` if the other side played no card, which doubles the result. */
export const SPRING = 2;

/** The common fields of a hand's result. */
export interface HandEnd extends WireRecord {
  lGameScore: number[];
  bCardCount: number[];
  /** The hands one after another. */
  bCardData: number[];
  wSpring: number;
}

/** The properties of a landlord game, apart from the choice of the landlord. */
export interface LandlordKind {
  readonly rules: LandlordHints;
  readonly hints: HintStore<Combo>;
  /** Chooses the line to raise, out of those within a selection. */
  lineToRaise(lines: readonly Combo[]): Combo | undefined;
  /** Messages that differ between the games only in their size. */
  readonly records: {
    readonly CMD_S_HandCardCount: ReturnType<typeof handCounts>;
    readonly CMD_S_TuoGuan: ReturnType<typeof trustees>;
    readonly CMD_S_GameEnd: RecordType<HandEnd>;
    readonly CMD_S_GameEnd2: ReturnType<typeof finalResults>;
  };
  /** Whether the corner of a friend table shows the number of hands instead of the stakes. */
  readonly countsHands: boolean;
  /** Numbers of the sounds for a play, a pass, and an answer while the landlord is chosen. */
  readonly heard: Readonly<Record<'Audio_Card' | 'Audio_Pass' | 'Opt_Card', number>>;
}
