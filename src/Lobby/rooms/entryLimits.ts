/*
 * Turns the room limit that a user fails into the message they get. entryNotice looks up the code
 * from roomLimitFor in a table of message builders. A code without an entry gives undefined, and
 * CheckRoomLimit then lets the user go on into the room.
 */
import { g_the_global_data } from '../../base/class_global_data';
import { ROOM_LIMIT, SHOW_BANK, type struct_room_data } from '../../base/lobby_define';
import { roomLimitFor } from '../../base/room/roomLimits';
import type { Notice } from './Offers';

const cannotEnter = '不能进入该房间';

const notices: Record<number, (room: struct_room_data) => Notice> = {
  // If 9000 is the least, 8000 at hand and 1000 in the safe box just suffice, so the bank is
  // offered. Otherwise the offer is 0 rather than left out, which makes Offers.make ask instead of
  // tell.
  [ROOM_LIMIT.ROOM_LIMIT_GOLD_MIN]: ({ _int_min_gold: least }) => ({
    text: `您的金币少于${least}${cannotEnter}`,
    ...(ownGold() >= least
      ? { question: ', 是否使用保险箱取出金币？', offer: SHOW_BANK }
      : { question: '', offer: 0 }),
  }),
  [ROOM_LIMIT.ROOM_LIMIT_GOLD_MAX]: ({ _int_max_gold: most }) => ({
    text: `您的金币多于${most}${cannotEnter}`,
    question: ', 是否使用保险箱存入金币？',
    offer: SHOW_BANK,
  }),
  // The score and charm notices carry no offer, so Offers.make only tells them.
  [ROOM_LIMIT.ROOM_LIMIT_SCORE_MIN]: (room) => ({
    text: `您的积分少于${room._int_min_score}${cannotEnter}`,
  }),
  [ROOM_LIMIT.ROOM_LIMIT_SCORE_MAX]: (room) => ({
    text: `您的积分多于${room._int_max_score}${cannotEnter}`,
  }),
  [ROOM_LIMIT.ROOM_LIMIT_CHARM_MIN]: (room) => ({
    text: `您的魅力少于${room._int_min_charm}${cannotEnter}`,
  }),
  [ROOM_LIMIT.ROOM_LIMIT_CHARM_MAX]: (room) => ({
    text: `您的魅力多于${room._int_max_charm}${cannotEnter}`,
  }),
};

/** The reason why the user may not enter the room; undefined when they may. */
export const entryNotice = (room: struct_room_data): Notice | undefined =>
  notices[roomLimitFor(room)]?.(room);

/** The user's gold, including the safe box. */
export const ownGold = () => g_the_global_data.get_self_gold() + g_the_global_data.m_nSelfBankGold;
