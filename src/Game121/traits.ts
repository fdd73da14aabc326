/*
 * Describes this game to the common table code: the shared traits of bomb games come first, and
 * the entries after them override those of the same name.
 */
import { fill } from '../base/record';
import { SUB_S_USER_TRUST } from '../cards/bombs/messages';
import { bombTraits } from '../cards/bombs/table/bombTraits';
import type { TableTraits } from '../table/TableTraits';
import {
  CMD_C_TuoGuan,
  GAME_PLAYER,
  KIND_ID,
  SELFVIEWSEAT,
  SUB_C_TUOGUAN,
  struct_user_trust,
} from './logic/GameMessageGUANPAI';

export const traits: TableTraits = {
  ...bombTraits,
  kind: KIND_ID,
  chairs: GAME_PLAYER,
  ownView: SELFVIEWSEAT,
  cardTitle: (game) => `：${game}邀请：`,
  copyTitle: (game) => `${game}邀请：`,
  replayPlace: { centerX: 0, bottom: 192 },
  // Switching on and off uses different messages. On sends the flag 1 without a chair; off sends
  // the id and body of the trust message, in which only the chair is given here.
  trustee: (_int_chair_id, isOn) =>
    isOn
      ? [SUB_C_TUOGUAN, fill(CMD_C_TuoGuan, { bTuoGuan: 1 })]
      : [SUB_S_USER_TRUST, fill(struct_user_trust, { _int_chair_id })],
};
