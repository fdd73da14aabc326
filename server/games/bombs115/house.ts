import {
  BUTTON_HINT_PASS,
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  CARD_TYPE,
} from '../../../src/Game115/common/GameDefine115';
import * as records from '../../../src/Game115/common/GameMessage115';
import { rules115 } from '../../../src/Game115/common/rules115';
import type { House } from '../bombs/House';

/** Nobody has a button to pass: who can't beat the trick does so by themselves. */
export const house: House = {
  // Most of a hand are bombs.
  rules: { ...rules115, keptFrom: CARD_TYPE.CT_FOUR_JOKER_BOMB },
  records,
  seconds: { first: 25, play: 15 },
  buttons: (_isLead, canBeat) => BUTTON_POWER_OUTCARD | BUTTON_POWER_HINT | (canBeat ? 0 : BUTTON_HINT_PASS),
};
