/*
 * Describes the two landlord games to the server: each entry joins a game's id, number of chairs
 * and tip to a function that opens it at a table.
 */
import * as kind110 from '../../../src/Game110/logic/GameMessage110';
import * as kind102 from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import type { GameKind } from '../TableGame';
import { gestures } from './gestures';
import { Landlord } from './Landlord';
import { ThreeHand } from './ThreeHand';
import { TwoHand } from './TwoHand';

export const landlord102: GameKind = {
  kind: kind102.KIND_ID,
  tip: '三张同点可以带一张或一对，炸弹让倍数翻番。',
  chairs: kind102.GAME_PLAYER,
  gestures,
  billFirst: true,
  // `Landlord` serves both games; the class for the hand and the layout of the closing record are
  // what differ.
  open: (table) => new Landlord(table, { Hand: ThreeHand, GameEnd2: kind102.CMD_S_GameEnd2 }),
};

export const landlord110: GameKind = {
  kind: kind110.KIND_ID,
  tip: '每抢一次地主，就多让农民一张牌。',
  chairs: kind110.GAME_PLAYER,
  gestures,
  billFirst: true,
  open: (table) => new Landlord(table, { Hand: TwoHand, GameEnd2: kind110.CMD_S_GameEnd2 }),
};
