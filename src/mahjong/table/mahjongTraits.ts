import { fill } from '../../base/record';
import { type TableTraits, usualNodes } from '../../table/TableTraits';
import { usualTalk } from '../../table/usualTalk';
import { CMD_C_TuoGuan } from '../messages';
import { ASS_TUOGUAN } from '../subIds';

/** Traits that the mahjong games share. */
export const mahjongTraits = {
  ownView: 2,
  showsBroadcasts: false,
  frameRate: 30,
  nodes: usualNodes,
  // Between the melds and discards of the player opposite, because the corner has the room's number.
  rulesPlace: { centerX: 0, top: 78 },
  // Beside the tile that the player has just discarded, and what was laid out of the hand.
  replayPlace: { right: 24, bottom: 136 },
  replayScale: 0.88,
  say: usualTalk,
  trustee: (_chair, isOn) => [ASS_TUOGUAN, fill(CMD_C_TuoGuan, { bTuoGuan: Number(isOn) })],
} satisfies Partial<TableTraits>;
