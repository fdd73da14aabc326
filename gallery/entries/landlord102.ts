/*
 * Builds gallery entries for a three-seat landlord table by feeding its scene game messages, with
 * no game running. `table` wraps the scene in a Pose, and the entry's callback chains `say` and
 * `enter` on it. Most entries begin with `play`, which puts chair 1, the viewer, on turn as
 * landlord, and then add the messages that lead to the state shown. Order matters, because a later
 * message builds on the table left by the earlier ones. Hands, sitters and results are module
 * constants shared between the entries.
 */
import { US_READY, US_SIT } from '../../src/base/GlobalDef';
import { fill } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import * as ids from '../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { scene } from '../../src/GameSRDDZ/GameSceneSRDDZ.prefab';
import { SRDDZScene } from '../../src/GameSRDDZ/SRDDZScene';
import { asReplay } from '../asReplay';
import { posed } from '../staged';
import { Pose, type Sitter } from '../tablePose';

/**
 * Seventeen cards, the hand before the three back cards come in.
 */
const dealt = [
  0x42, 0x32, 0x22, 0x31, 0x21, 0x3d, 0x0d, 0x2c, 0x1c, 0x3b, 0x2b, 0x3a, 0x39, 0x29, 0x18, 0x37, 0x03,
];
/**
 * Twenty cards, among them the three codes that `play` sends as `bBackCard`: 0x3d, 0x37 and 0x03.
 * Keep those in this list, or the landlord would not hold the cards he took up.
 */
const landlordHand = [
  ...[0x42, 0x41, 0x32, 0x22, 0x31, 0x21, 0x11, 0x3d, 0x0d, 0x2c, 0x1c, 0x0c],
  ...[0x3b, 0x2b, 0x39, 0x29, 0x18, 0x28, 0x37, 0x03],
];
const sitters: Sitter[] = [
  { name: '南山客', gold: 98000 },
  { name: '清风明月', gold: 1286000 },
  { name: '听雨', gold: 862000 },
];

/**
 * The Pose is made inside the callback, so it belongs to the node the entry was opened with.
 * `people` is indexed by chair.
 */
const table = (name: string, run: (pose: Pose) => void, isFriendTable = false, people = sitters) =>
  posed(`landlord, ${name}`, scene, (node) => run(new Pose(node, SRDDZScene, people, isFriendTable)));

/** Plays with an effect of their own, made by all players in turn. */
const strongPlays: Record<string, [chair: number, cards: number[]][]> = {
  'a straight': [
    [2, [0x3a, 0x29, 0x18, 0x07, 0x36]],
    [0, [0x3b, 0x2a, 0x19, 0x08, 0x37]],
  ],
  'a plane': [
    [1, [0x3a, 0x2a, 0x1a, 0x39, 0x29, 0x19, 0x03, 0x05]],
    [2, [0x3b, 0x2b, 0x1b, 0x3a, 0x2a, 0x1a]],
  ],
  'a bomb': [
    [1, [0x31, 0x21, 0x11, 0x01]],
    [0, [0x42, 0x41]],
  ],
};

const base = { lBasePoint: 10, bBaseType: 1 };

/** The viewer has become the landlord and has the turn. */
function play(pose: Pose, trick = [0x34, 0x14, 0x24, 0x35, 0x05], hand = landlordHand) {
  // The viewer's count is taken from `hand`, 20 by default, while the other two stay at 2 and 11.
  // A caller that passes another hand or trick therefore needs no counts of its own.
  pose
    .say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, base)
    .enter(ids.GS_WK_PLAYING, ids.CMD_S_StatusPlay, {
      wLandUser: 1,
      wLastOutUser: 0,
      wCurrentUser: 1,
      dwGameMultiple: [6, 12, 6],
      bBackCard: [0x3d, 0x37, 0x03],
      bCardData: hand,
      bCardCount: [2, hand.length, 11],
      bTurnCardCount: trick.length,
      bTurnCardData: trick,
      bIsPassCard: [0, 0, 1],
    })
    .say(ids.SUB_S_CLOCK, ids.CMD_S_Clock, { nSec: 12, nChair: 1 });
}

/**
 * The scores add up to zero. `bCardData` holds the remaining hands end to end in chair order, cut
 * by `bCardCount`: 2 codes for chair 0, none for chair 1, 9 for chair 2. Change the counts and the
 * list together.
 */
const result = {
  lGameScore: [-120, 240, -120],
  bCardCount: [2, 0, 9],
  bCardData: [0x25, 0x07, 0x3a, 0x1a, 0x39, 0x29, 0x18, 0x28, 0x06, 0x14, 0x04],
  wSpring: 1,
};
/**
 * Gives `jiaoFen` 3, 6 and 3 by chair. The landlord's is twice that of the others, just as his 240
 * stands against 120 for each of them.
 */
const details = [1, 2, 1].map((jiaoFen) =>
  fill(ids.DetailGameMul, { jiaoFen: 3 * jiaoFen, jiaBei: 6, bomb: 2, spring: 1 }),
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
    pose.scene.OnClickEvent(null, 'hint');
  }),
  table(
    'friends play for gold',
    (pose) => {
      pose.say(ids.SUB_S_GAMERULEMESSAGE, ids.CMD_S_Message, { szMessage: toGbk('8局 金币 底分2') });
      play(pose);
    },
    true,
  ),
  table('long plays at all seats', (pose) => {
    // An empty trick leaves nothing on the table, so that the plays seen are the ones sent below.
    play(pose, []);
    // Sixteen cards in eight pairs, which makes each seat's row long.
    const run = [
      0x3d, 0x2d, 0x3c, 0x2c, 0x3b, 0x2b, 0x3a, 0x2a, 0x39, 0x29, 0x38, 0x28, 0x37, 0x27, 0x36, 0x26,
    ];
    // All three seats play the same cards. 65535 is not a chair of this table, so no player gets
    // the turn in between.
    for (const wOutCardUser of [1, 2, 0]) {
      pose.say(ids.SUB_S_OUT_CARD, ids.CMD_S_OutCard, { wOutCardUser, wCurrentUser: 65535, bCardData: run });
    }
    pose.scene.schedule(() => {}, 1);
  }),
  table('replay', (pose) => asReplay(pose.scene, { played: 58, speed: 40 }, () => play(pose))),
  table('nothing beats that', (pose) => {
    // The trick is 0x42, so the hand drops its first two codes, 0x42 and 0x41. That leaves 18
    // cards, and the card on the table is not also in the viewer's hand.
    play(pose, [0x42], landlordHand.slice(2));
  }),
  table('the server plays', (pose) => {
    play(pose);
    const trustees = { bTuoGuan: [0, 1, 0], currentUser: 1, gameStatus: ids.SUB_S_GAME_START };
    pose.say(ids.SUB_S_TUOGUAN, ids.CMD_S_TuoGuan, trustees);
  }),
  ...Object.entries(strongPlays).map(([name, plays]) =>
    table(name, (pose) => {
      play(pose);
      // Plays the first pair, then moves it to the end of the list, so that two plays alternate
      // for as long as the timer runs. The list is the one in `strongPlays` itself: an entry
      // opened again goes on with whichever play is then in front.
      const next = () => {
        const [[wOutCardUser, bCardData]] = plays;
        pose.say(ids.SUB_S_OUT_CARD, ids.CMD_S_OutCard, { wOutCardUser, wCurrentUser: 65535, bCardData });
        plays.push(plays.shift()!);
      };
      pose.scene.schedule(next, 1.5);
    }),
  ),
  table(
    'friends get ready',
    (pose) =>
      pose
        .say(ids.SUB_S_GAMERULEMESSAGE, ids.CMD_S_Message, { szMessage: toGbk('8局 积分 底分2') })
        .enter(ids.GS_WK_FREE, ids.CMD_S_StatusFree, { lReserved: 2 }),
    true,
    [
      { name: '南山客的大将军来了', status: US_READY, gold: -35 },
      { name: '清风明月', status: US_SIT, gold: 70 },
      { name: '听雨', status: US_READY, gold: -35 },
    ],
  ),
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
      // The round's end comes before the final bill, whose scores 12, -20 and 8 are given by chair
      // and add up to zero.
      pose.say(ids.SUB_S_GAME_END, ids.CMD_S_GameEnd, result).say(ids.SUB_S_GAMEEND2, ids.CMD_S_GameEnd2, {
        nWinLoseScore: [12, -20, 8],
        nTime: 8,
        nReason: 1,
      });
    },
    true,
  ),
];
