/*
 * Gives the common table this game's settings and its protocol. Entries after the spread replace
 * the common mahjong ones.
 */
import { mahjongTraits } from '../mahjong/table/mahjongTraits';
import { protocolOf } from '../mahjong/table/protocol';
import type { TableTraits } from '../table/TableTraits';
import { PlayerAction } from './common/GameData';
import * as messages from './common/GameMessage';

const { AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_QCHOW, AT_ZCHOW, AT_HCHOW, AT_SHAO, AT_TAN2 } =
  PlayerAction;

/** The settings of this game for the common table. */
export const traits: TableTraits = {
  ...mahjongTraits,
  kind: messages.KIND_ID,
  chairs: messages.GAME_PLAYER,
  linksOnApple: true,
  hidesOthers: true,
};

/**
 * Actions of one kind share a word, as the three kongs do. AT_TAN1 has none here; LayingOut
 * answers it with a message of its own.
 */
export const protocol = protocolOf(messages, PlayerAction, {
  [AT_PENG]: 'peng',
  [AT_MKONG]: 'gang',
  [AT_AKONG]: 'gang',
  [AT_BKONG]: 'gang',
  [AT_QCHOW]: 'chi',
  [AT_ZCHOW]: 'chi',
  [AT_HCHOW]: 'chi',
  [AT_SHAO]: 'shao',
  [AT_TAN2]: 'tan',
});
