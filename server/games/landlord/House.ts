import type { LandlordHints } from '../../../src/cards/landlord/LandlordHints';
import type * as kind102 from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';

/** What differs between the landlord games: the deck, the rules, and records that have another size. */
export interface House {
  readonly deck: readonly number[];
  readonly rules: LandlordHints;
  readonly records: Pick<typeof kind102, 'CMD_S_HandCardCount' | 'CMD_S_TuoGuan' | 'CMD_S_GameEnd'>;
}

/** Stands for no chair, in fields of two bytes and of one byte. */
export const NOBODY = 65535;
export const NO_CHAIR = 255;
