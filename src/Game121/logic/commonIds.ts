import * as common from '../../cards/bombs/subIds';
import * as ids from './GameMessageGUANPAI';

/** Ids of common messages in this game, and at the common table. */
const pairs: readonly (readonly [own: number, common: number])[] = [
  [ids.SUB_S_121_BUTTON_POWER, common.SUB_S_BUTTON_POWER],
  [ids.SUB_S_121_HAND_CARDS, common.SUB_S_HAND_CARDS],
  [ids.SUB_S_121_OUT_CARDS, common.SUB_S_OUT_CARDS],
  [ids.SUB_S_121_MAX_CARDS, common.SUB_S_MAX_CARDS],
  [ids.SUB_S_121_USER_STATUS, common.SUB_S_USER_STATUS],
  [ids.SUB_S_121_GAME_CLOCK, common.SUB_S_GAME_CLOCK],
  [ids.SUB_S_121_USER_TRUST, common.SUB_S_USER_TRUST],
  [ids.SUB_S_121_REMAIN_CARDS, common.SUB_S_HAND_CARDS_COUNT],
  [ids.SUB_S_121_PASS, common.SUB_S_PASS],
  [ids.SUB_S_121_AWARD, common.SUB_S_AWARD],
  [ids.SUB_S_121_GAME_FINISH, common.SUB_S_GAME_FINISH],
];
const toCommon = new Map(pairs);
const toOwn = new Map(pairs.map(([own, common]) => [common, own]));

/** Whether an id is one of the common table's own. They lie below those of this game, which has others for them. */
export const isForeign = (sub: number) => sub >= common.SUB_S_GAME_CONFIG && sub < ids.SUB_S_121_GAME_CONFIG;

/** Translate a message id of this game into that of the common table, and back. Other ids stay the same. */
export const commonId = (own: number) => toCommon.get(own) ?? own;
export const ownId = (common: number) => toOwn.get(common) ?? common;
