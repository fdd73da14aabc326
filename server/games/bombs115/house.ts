import {
  BUTTON_HINT_PASS,
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  CARD_TYPE,
} from '../../../src/Game115/common/GameDefine115';
import * as records from '../../../src/Game115/common/GameMessage115';
import { rules115 } from '../../../src/Game115/common/rules115';
import type { House } from '../bombs/House';

/** There is no button to pass: the client passes by itself when the player can't beat the trick. */
export const house: House = {
  // Most cards of a hand belong to bombs, so only the strong ones are kept.
  rules: { ...rules115, keptFrom: CARD_TYPE.CT_FOUR_JOKER_BOMB },
  records,
  seconds: { first: 25, play: 15 },
  buttons: (_isLead, canBeat) => BUTTON_POWER_OUTCARD | BUTTON_POWER_HINT | (canBeat ? 0 : BUTTON_HINT_PASS),
};
