import { fill } from '../base/record';
import { protocolOf } from '../mahjong/table/protocol';
import { replayControls } from '../mahjong/widgets/felt/buttonPlaces';
import { type TableTraits, usualNodes } from '../table/TableTraits';
import { usualTalk } from '../table/usualTalk';
import { PlayerAction } from './common/GameData212';
import * as messages from './common/GameMessage212';

const { AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG } = PlayerAction;

/** The settings of this game for the common table. */
export const traits: TableTraits = {
  kind: messages.KIND_ID,
  talkKind: 205,
  chairs: messages.GAME_PLAYER,
  ownView: 2,
  showsBroadcasts: false,
  frameRate: 30,
  nodes: usualNodes,
  ...replayControls,
  say: usualTalk,
  trustee: (_chair, isOn) => [messages.ASS_TUOGUAN, fill(messages.CMD_C_TuoGuan, { bTuoGuan: Number(isOn) })],
};

export const protocol = protocolOf(messages, PlayerAction, {
  [AT_PENG]: 'peng',
  [AT_MKONG]: 'gang',
  [AT_AKONG]: 'gang',
  [AT_BKONG]: 'gang',
});
