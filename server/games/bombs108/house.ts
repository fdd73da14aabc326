/*
 * Gathers what the shared bomb classes need from this game: rules, records, times and buttons.
 */
import {
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  BUTTON_POWER_PASS,
} from '../../../src/Game108/common/GameDefine108';
import * as records from '../../../src/Game108/common/GameMessage108';
import { rules108 } from '../../../src/Game108/common/rules108';
import type { House } from '../bombs/House';
import { leads } from './leads';

export const house: House = {
  rules: { ...rules108, leads },
  records,
  seconds: { first: 25, play: 20 },
  // A leader gets no pass button, since a lead cannot be passed.
  buttons: (isLead) => BUTTON_POWER_OUTCARD | BUTTON_POWER_HINT | (isLead ? 0 : BUTTON_POWER_PASS),
};
