import * as ids from '../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { scene } from '../../src/GameSRDDZ/GameSceneSRDDZ.prefab';
import { SRDDZScene } from '../../src/GameSRDDZ/SRDDZScene';
import { asReplay } from '../asReplay';
import { posed } from '../staged';
import { Pose, type Sitter } from '../tablePose';

const dealt = [
  0x42, 0x32, 0x22, 0x31, 0x21, 0x3d, 0x0d, 0x2c, 0x1c, 0x3b, 0x2b, 0x3a, 0x39, 0x29, 0x18, 0x37, 0x03,
];
const landlordHand = [
  ...[0x42, 0x41, 0x32, 0x22, 0x31, 0x21, 0x11, 0x3d, 0x0d, 0x2c, 0x1c, 0x0c],
  ...[0x3b, 0x2b, 0x39, 0x29, 0x18, 0x28, 0x37, 0x03],
];
const sitters: Sitter[] = [
  { name: '南山客', gold: 98000 },
  { name: '清风明月', gold: 1286000 },
  { name: '听雨', gold: 862000 },
];

const table = (name: string, run: (pose: Pose) => void, isFriendTable = false) =>
  posed(`landlord, ${name}`, scene, (node) => run(new Pose(node, SRDDZScene, sitters, isFriendTable)));

const base = { lBasePoint: 10, bBaseType: 1 };

/** The visitor has become the landlord, and it is their turn. */
function play(pose: Pose) {
  pose
    .say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, base)
    .enter(ids.GS_WK_PLAYING, ids.CMD_S_StatusPlay, {
      wLandUser: 1,
      wLastOutUser: 0,
      wCurrentUser: 1,
      dwGameMultiple: [6, 12, 6],
      bBackCard: [0x3d, 0x37, 0x03],
      bCardData: landlordHand,
      bCardCount: [2, 20, 11],
      bTurnCardCount: 5,
      bTurnCardData: [0x34, 0x14, 0x24, 0x35, 0x05],
      bIsPassCard: [0, 0, 1],
    })
    .say(ids.SUB_S_CLOCK, ids.CMD_S_Clock, { nSec: 12, nChair: 1 });
}

const result = {
  lGameScore: [-120, 240, -120],
  bCardCount: [2, 0, 9],
  bCardData: [0x25, 0x07, 0x3a, 0x1a, 0x39, 0x29, 0x18, 0x28, 0x06, 0x14, 0x04],
  wSpring: 1,
};
const details = [1, 2, 1].map((jiaoFen) =>
  Object.assign(new ids.DetailGameMul(), { jiaoFen: 3 * jiaoFen, jiaBei: 6, bomb: 2, spring: 1 }),
);

export default [
  table('bidding', (pose) =>
    pose
      .say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, base)
      .say(ids.SUB_S_SEND_CARD, ids.CMD_S_SendCard, { wCurrentUser: 2, bCardData: dealt })
      .say(ids.SUB_S_JIAO_FEN, ids.CMD_S_JiaoFen, { bActionUser: 2, bCurrentUser: 0 })
      .say(ids.SUB_S_JIAO_FEN, ids.CMD_S_JiaoFen, {
        bJiaoFen: 1,
        bActionUser: 0,
        bCurrentUser: 1,
        bMaxFen: 1,
      })
      .say(ids.SUB_S_CLOCK, ids.CMD_S_Clock, { nSec: 9, nChair: 1 }),
  ),
  table('own turn', (pose) => {
    play(pose);
    pose.press('btnNode/hint');
  }),
  table('replay', (pose) => asReplay(pose.scene, { played: 58, speed: 40 }, () => play(pose))),
  table('a bomb', (pose) => {
    play(pose);
    const bomb = { wOutCardUser: 1, wCurrentUser: 2, bCardData: [0x31, 0x21, 0x11, 0x01] };
    const play1 = () => pose.say(ids.SUB_S_OUT_CARD, ids.CMD_S_OutCard, bomb);
    pose.scene.schedule(play1, 1.5);
  }),
  table('result', (pose) => {
    play(pose);
    pose
      .say(ids.SUB_S_DETAILGAMEMUL, ids.CMD_S_DetailGameMul, { detailGameMul: details })
      .say(ids.SUB_S_GAME_END, ids.CMD_S_GameEnd, result);
    pose.press('SettlementLayer');
  }),
  table(
    'bill',
    (pose) => {
      play(pose);
      pose.say(ids.SUB_S_GAME_END, ids.CMD_S_GameEnd, result).say(ids.SUB_S_GAMEEND2, ids.CMD_S_GameEnd2, {
        nWinLoseScore: [12, -20, 8],
        nTime: 612345,
        nReason: 1,
      });
    },
    true,
  ),
];
