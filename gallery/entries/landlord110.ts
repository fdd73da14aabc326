/*
 * Builds gallery entries for a two-seat landlord table from game messages, in the order of a
 * round. `call` deals and lets chair 0 call, `play` carries on from there with chair 1, the
 * viewer, becoming landlord, and `end` carries on from `play` with the settlement. Each entry
 * starts from one of these three, so a change in `call` reaches all of them.
 */
import { fill } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import ERDDZScene from '../../src/Game110/ERDDZScene';
import { scene } from '../../src/Game110/GameScene110.prefab';
import * as ids from '../../src/Game110/logic/GameMessage110';
import { posed } from '../staged';
import { Pose, type Sitter } from '../tablePose';

/**
 * Seventeen cards. 0x2c has to stay among them, since `call` announces it as the marked card that
 * the viewer holds.
 */
const hand = [
  0x42, 0x32, 0x22, 0x31, 0x21, 0x3d, 0x0d, 0x2c, 0x1c, 0x3b, 0x2b, 0x3a, 0x39, 0x29, 0x18, 0x37, 0x05,
];
/**
 * A hand the viewer may not see, of which only the length counts: `backs(17)` gives 17 zeros.
 */
const backs = (count: number) => Array<number>(count).fill(0);
const sitters: Sitter[] = [
  { name: '南山客', gold: 98000 },
  { name: '清风明月', gold: 1286000 },
];

const table = (name: string, run: (pose: Pose) => void, isFriendTable = false) =>
  posed(`two players, ${name}`, scene, (node) => run(new Pose(node, ERDDZScene, sitters, isFriendTable)));

const base = { lBasePoint: 10, bBaseType: 1 };

/** The other player has called; the viewer holds the marked card, and may grab. */
const call = (pose: Pose) =>
  pose
    .say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, base)
    .say(ids.SUB_S_FIRSTACTIONDATA, ids.CMD_S_FirstActionData, { bRandCard: 0x2c })
    .say(ids.SUB_S_SEND_CARD, ids.CMD_S_SendCard, {
      wCurrentUser: 0,
      bCardData: [backs(17), hand],
      bCardCount: [17, 17],
    })
    .say(ids.SUB_S_JIAO_LAND, ids.CMD_S_JiaoLand, { bJiaoLand: 1, bActionUser: 0, bCurrentUser: 1 });

/** The viewer has become the landlord and concedes two cards. */
function play(pose: Pose) {
  // Chair 0 began with 17 cards and plays five below, which leaves 12. This count is sent before
  // the play itself, so the two have to be changed together.
  const left = { bHandCardCount: [12, 17], bHandCard: [backs(20), hand] };
  call(pose)
    .say(ids.SUB_S_QIANG_LAND, ids.CMD_S_QiangLand, {
      bQiangLand: 1,
      bQiangCount: 2,
      bActionUser: 1,
      bCurrentUser: 255,
      bBankerUser: 1,
      bHandCardData: [...hand, 0x25, 0x15, 0x35],
      bHandCardCount: 20,
    })
    .say(ids.SUB_S_GAMEMULINFO, ids.CMD_S_GameMulInfo, { dwMultiple: 9, bBenefitCardCount: 2 })
    .say(ids.SUB_S_GAME_START, ids.CMD_S_GameStart, {
      wLandUser: 1,
      wCurrentUser: 0,
      bBackCard: [0x25, 0x15, 0x35],
    })
    .say(ids.SUB_S_HANDCARDCOUNT, ids.CMD_S_HandCardCount, left)
    .say(ids.SUB_S_OUT_CARD, ids.CMD_S_OutCard, {
      wOutCardUser: 0,
      wCurrentUser: 1,
      bCardData: [0x36, 0x26, 0x16, 0x17, 0x27],
    })
    .say(ids.SUB_S_CLOCK, ids.CMD_S_Clock, { nSec: 12, nChair: 1 });
}

/**
 * The counts cover only the first 12 codes, the hand left to chair 0, as chair 1 has played all
 * its cards. Nine more codes follow after the counted hands.
 */
const result = {
  lGameScore: [-180, 180],
  bCardCount: [12, 0],
  bCardData: [
    ...[0x11, 0x01, 0x1d, 0x2d, 0x0c, 0x3c, 0x1b, 0x0b, 0x1a, 0x2a, 0x0a, 0x19],
    ...[0x41, 0x12, 0x02, 0x09, 0x38, 0x28, 0x08, 0x07, 0x06],
  ],
  wSpring: 2,
};
const detailGameMul = fill(ids.DetailGameMul, {
  qiangBank: 3,
  backCard: 3,
  bomb: 1,
  spring: 1,
});
/**
 * `play` returns nothing, so the pose is returned here for entries to chain on: one presses the
 * settlement layer, the other adds the bill.
 */
const end = (pose: Pose) => {
  play(pose);
  return pose
    .say(ids.SUB_S_DETAILGAMEMUL, ids.CMD_S_DetailGameMul, { detailGameMul })
    .say(ids.SUB_S_GAME_END, ids.CMD_S_GameEnd, result);
};

export default [
  table('grabbing', (pose) => call(pose).say(ids.SUB_S_CLOCK, ids.CMD_S_Clock, { nSec: 9, nChair: 1 })),
  table(
    'own turn among friends',
    (pose) => {
      play(pose);
      pose.say(ids.SUB_S_GAMERULEMESSAGE, ids.CMD_S_Message, { szMessage: toGbk('8局 积分') });
    },
    true,
  ),
  table('the last cards, behind the result', (pose) => {
    play(pose);
    pose.say(ids.SUB_S_OUT_CARD, ids.CMD_S_OutCard, {
      wOutCardUser: 1,
      wCurrentUser: 65535,
      bCardData: [0x3a, 0x2a, 0x1a, 0x39],
    });
    pose.say(ids.SUB_S_GAME_END, ids.CMD_S_GameEnd, result);
    // Closing the layer leaves the last cards in view, so this has to come after the message that
    // ends the game. The cast holds because `table` creates each Pose in this file with
    // ERDDZScene.
    (pose.scene as ERDDZScene).m_pSettlementLayer.OnClickEvent(null, 'close');
    pose.awaits(0);
  }),
  table('result', (pose) => end(pose).press('SettlementLayer')),
  table(
    'bill',
    (pose) =>
      end(pose).say(ids.SUB_S_GAMEEND2, ids.CMD_S_GameEnd2, {
        nWinLoseScore: [-12, 12],
        nTime: 612345,
        nReason: 1,
      }),
    true,
  ),
];
