/*
 * Brings a table to the middle of a hand by sending the messages in the order a server would: the
 * state of the table, the hands, then the clock. The last second lets the scene's scheduled work
 * run before a test looks at it.
 */
import { US_PLAY } from '../../base/GlobalDef';
import { GS_PLAYING } from '../../base/GlobalFrame';
import { fill } from '../../base/record';
import type { ComponentClass, NodeData } from '../../engine';
import { sitAt } from '../../table/testing';
import { CMD_S_Clock, CMD_S_HandMah2 } from '../messages';
import { ASS_HAND_MAH, ASS_HAND_MAH2, SUB_S_CLOCK } from '../subIds';
import type { MahjongScene } from '../table/MahjongScene';

/**
 * Repeats the nine tiles of the first suit: 13 tiles are 0x11 to 0x19, then 0x11 to 0x14.
 */
export const someTiles = (count: number) => Array.from({ length: count }, (_, i) => 0x11 + (i % 9));

/** Puts the user on chair 1 of a mahjong table, during a hand, with `hand` tiles. */
export function inHand<Scene extends MahjongScene>(
  type: ComponentClass<Scene>,
  data: NodeData,
  hand: number,
) {
  const { stage, line, others, scene, say, show, comeBack } = sitAt(type, data, US_PLAY);
  show(GS_PLAYING, new Uint8Array(129));
  say(ASS_HAND_MAH, fill(scene.protocol.HandMah, { nCount: hand, bMah: someTiles(hand) }));
  for (const nChair of others) say(ASS_HAND_MAH2, fill(CMD_S_HandMah2, { nCount: hand, nChair }));
  say(SUB_S_CLOCK, fill(CMD_S_Clock, { nID: 1, nSec: 15, nChair: 1 }));
  stage.run(1);
  return { stage, line, scene, say, comeBack };
}
