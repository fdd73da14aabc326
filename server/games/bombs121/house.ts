import {
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  BUTTON_POWER_PASS,
} from '../../../src/Game121/logic/GameDefineGUANPAI';
import * as records from '../../../src/Game121/logic/GameMessageGUANPAI';
import type { House } from '../bombs/House';
import type { TableRules } from '../TableGame';
import { botRules } from './bots';

const play = BUTTON_POWER_OUTCARD | BUTTON_POWER_HINT;

/** Friends can choose that players have to beat the trick when they can; then there is no button to pass. */
export function houseOf({ biya = 1 }: TableRules): House {
  const pass = biya === 0 ? 0 : BUTTON_POWER_PASS;
  return {
    rules: botRules,
    records,
    seconds: { first: 25, play: 20 },
    mustBeat: biya === 0,
    buttons: (isLead) => (isLead ? play : play | pass),
    restingOnLead: pass,
  };
}
