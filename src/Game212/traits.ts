/*
 * Lays this game's id and number of chairs over the shared mahjong settings, and builds its
 * protocol from the messages and actions.
 */
import { mahjongTraits } from '../mahjong/table/mahjongTraits';
import { protocolOf } from '../mahjong/table/protocol';
import type { TableTraits } from '../table/TableTraits';
import { PlayerAction } from './common/GameData212';
import * as messages from './common/GameMessage212';

const { AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG } = PlayerAction;

/** The settings of this game for the common table. */
export const traits: TableTraits = {
  ...mahjongTraits,
  kind: messages.KIND_ID,
  chairs: messages.GAME_PLAYER,
  talkKind: 205,
};

/**
 * The three kongs have separate bits, 16, 32 and 64, but share one name.
 */
export const protocol = protocolOf(messages, PlayerAction, {
  [AT_PENG]: 'peng',
  [AT_MKONG]: 'gang',
  [AT_AKONG]: 'gang',
  [AT_BKONG]: 'gang',
});
