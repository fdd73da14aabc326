import type { LandlordHints } from '../../../src/cards/landlord/LandlordHints';
import type * as kind102 from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';

/** What a landlord game has of its own: cards, rules, and records that differ in size alone. */
export interface House {
  readonly deck: readonly number[];
  readonly rules: LandlordHints;
  readonly records: Pick<typeof kind102, 'CMD_S_HandCardCount' | 'CMD_S_TuoGuan' | 'CMD_S_GameEnd'>;
}

/** Nobody, in a field of two bytes and in one of a single byte. */
export const NOBODY = 65535;
export const NO_CHAIR = 255;
