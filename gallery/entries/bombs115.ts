/*
 * Puts the table scene of game 115 into fixed states for the gallery by feeding it messages as a
 * server would send them. `table` makes each entry: it builds a pose with the first few sitters,
 * runs `begin` on it to open a hand, and then passes the pose to the entry's own function. Those
 * functions go on with `say` for single records, or with `server` for plays written in card
 * notation. All of it acts on the one scene inside the pose, so later messages build on the
 * earlier ones.
 */
import { US_READY, US_SIT } from '../../src/base/GlobalDef';
import { bombTalk } from '../../src/cards/testing/bombTalk';
import { cards } from '../../src/cards/testing/notation';
import * as ids from '../../src/Game115/common/GameMessage115';
import { GameScene115 } from '../../src/Game115/GameScene115';
import { scene } from '../../src/Game115/GameScene115.prefab';
import { asReplay } from '../asReplay';
import { posed } from '../staged';
import { Pose, type Sitter } from '../tablePose';

const sitters: Sitter[] = [
  { name: '听雨', gold: 862000 },
  { name: '清风明月', gold: 1286000 },
  { name: '南山客', gold: 98000 },
  { name: '小鹿', gold: 330000 },
  { name: '一叶知秋', gold: 124000 },
];
type Pose115 = Pose<GameScene115>;
/**
 * The first `players` sitters are seated, so the number can't usefully exceed the five in
 * `sitters`. `isFriendTable` goes both to the pose and to `begin`, which tells the scene the same
 * thing by message.
 */
const table = (name: string, players: number, run: (pose: Pose115) => void, isFriendTable = false) =>
  posed(`piles, ${name}`, scene, (node) =>
    run(
      begin(new Pose(node, GameScene115, sitters.slice(0, players), isFriendTable), players, isFriendTable),
    ),
  );

/**
 * Adds up to sixty cards, 12 + 8 + 6 + 5 + 4 × 4 + 3 + 3 + 2 + 2 + 1 + 1 + 1, which agrees with
 * the 60 that `turn` reports for chair 1.
 */
const sixty = '8x12 Qx8 5x6 10x5 2x4 Kx4 9x4 4x4 Ax3 6x3 BJ BJ 3x2 RJ J 7';
/**
 * No rank occurs more than three times here, whereas `sixty` holds twelve eights.
 */
const withoutBomb = 'RJ RJ 2x3 Ax3 Kx3 Qx2 Jx3 10x2 9x3 7x3 6x2 5x3 4 3x2';

/**
 * Returns the pose that the last `say` hands back, so that `table` can pass it straight to `run`.
 */
function begin(pose: Pose115, _int_game_player: number, isFriendTable: boolean) {
  pose.say(ids.SUB_S_GAME_PLAYER, ids.struct_game_player, { _int_game_player, nFlag: isFriendTable ? 2 : 0 });
  pose.enter(ids.GS_WK_PLAYING, ids.CMD_S_StatusFree, {});
  pose.say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, { wBasePoint: 1000 });
  return pose.say(ids.SUB_S_GAME_CONFIG, ids.struct_game_config, { _int_start_time: 20 });
}

const server = (pose: Pose115) => bombTalk(ids, (sub, record) => pose.hear(sub, record));
/** The number of cards that each player has left, and the points that each has caught. */
const counts = (pose: Pose115, left: readonly number[], caught: readonly number[]) => {
  server(pose).left(left);
  for (const [_byte_seat, _int_score] of caught.entries()) {
    // A seat with 0 gets no message: [35, 15, 0, 20, 10] sends four scores, for seats 0, 1, 3 and
    // 4.
    if (_int_score) pose.say(ids.SUB_S_SCORE, ids.struct_score, { _byte_seat, _int_score, _bReConnect: 1 });
  }
  pose.say(ids.SUB_S_ONE_ROUND_SCORE, ids.struct_one_round_score, { _int_score: 105 });
  pose.say(ids.SUB_S_AWARD, ids.struct_award, {
    _int_award: left.map((_, chair) => (chair + 1) % 3),
    _bReConnect: 1,
  });
};

function turn(pose: Pose115) {
  const { hand, plays, asks } = server(pose);
  hand(sixty);
  counts(pose, [41, 60, 49, 52, 47], [35, 15, 0, 20, 10]);
  plays(2, '5x3');
  // Chair 3 lays nothing; its status stands between the plays of chairs 2 and 4, so the round
  // still goes from chair to chair.
  pose.say(ids.SUB_S_USER_STATUS, ids.struct_user_status, { _int_chair_id: 3, _int_user_status: 4 });
  plays(4, '7x4');
  plays(0, 'Kx9');
  asks(80);
  // These are all the eights of `sixty`, so the hand has to be dealt before they are raised.
  pose.scene.cardMgr.setCardsUp(cards('8x12'), true);
}

/**
 * The default amounts cover at most four players and are cut to the number at the table: two
 * players get -240 and 1200. `fiveEnd` therefore passes five amounts of its own.
 */
const ends = (pose: Pose115, players: number, _int_gold = [-240, 1200, 0, -960].slice(0, players)) => {
  // Seven cards, the same number that `fiveEnd` reports as left for chair 4, the last chair and
  // the one named in the record.
  const left = cards('3x2 4 9x3 J');
  return pose
    .say(ids.SUB_S_GAME_FINISH, ids.struct_game_finish, {
      _int_gold,
      _int_jianfen: [90, 210, 100, 0].slice(0, players),
      _int_award: [0, 2, 1, 0],
      _byte_ranks: [2, 1, 3, 4],
      _byte_chair_id: players - 1,
      _byte_hand_cards: left,
      _int_hand_cards_count: left.length,
    })
    .say(ids.SUB_S_GAMEEND, ids.CMD_S_StatusFree, {});
};

function fiveEnd(pose: Pose115) {
  const { hand, plays } = server(pose);
  counts(pose, [0, 0, 0, 0, 7], [35, 115, 0, 20, 10]);
  // The position in the list is the chair, so chairs 0 to 3 play and chair 4 does not.
  for (const [chair, text] of ['Kx11', 'Ax3', '7x9', '8x10'].entries()) plays(chair, text);
  hand('');
  return ends(pose, 5, [-240_000, 1_200_000, 0, -1_320_000, 360_000]);
}

export default [
  table('five players', 5, turn),
  table(
    'friends play for gold',
    5,
    (pose) => {
      pose.say(ids.SUB_S_GAME_PLAYER, ids.struct_game_player, { _int_game_player: 5, nFlag: 2 });
      pose.scene.tellRounds();
      turn(pose);
    },
    true,
  ),
  table('long plays of five', 5, (pose) => {
    const { hand, plays, asks } = server(pose);
    hand('Ax3 6x3 BJ BJ 3x2 RJ J 7');
    counts(pose, [41, 60, 49, 52, 47], [35, 15, 0, 20, 10]);
    plays(1, '5x9');
    plays(2, '7x9');
    plays(3, '8x10');
    plays(4, '9x10');
    plays(0, 'Kx11');
    asks(80);
  }),
  table('four players, cards one by one', 4, (pose) => {
    const { hand, plays, asks } = server(pose);
    hand(withoutBomb);
    counts(pose, [2, 35, 14, 1], [35, 15, 0, 20]);
    plays(2, 'Kx2');
    asks(80);
  }),
  table('two players, nothing beats that', 2, (pose) => {
    const { hand, plays, asks } = server(pose);
    hand('9x4 4x4 Ax3 6x3 BJ BJ 3x2 RJ J 7');
    counts(pose, [14, 22], [35, 15]);
    plays(0, 'Kx11');
    asks(80 + 128);
  }),
  table('a hand that is watched again', 3, (pose) =>
    asReplay(pose.scene, { played: 120 }, () => {
      // `begin` has already run by now, outside the replay; the rest of the hand is told inside
      // it.
      turn(pose);
      server(pose).buttons(0);
    }),
  ),
  table('the result of a hand that is watched again', 4, (pose) =>
    asReplay(pose.scene, { played: 329 }, () => {
      ends(pose, 4);
    }),
  ),
  table('result of four', 4, (pose) => ends(pose, 4)),
  table(
    'friends are awaited',
    3,
    (pose) => {
      const seated = pose.scene._ptr_user_data;
      // Chair 2 becomes vacant. The loop below has two statuses and so touches chairs 0 and 1
      // only, which is why its non-null assertion holds.
      seated[2] = null;
      for (const [chair, status] of [US_READY, US_SIT].entries()) seated[chair]!.cbUserStatus = status;
      // `begin` left the scene in the playing state, so it has to enter the free state anew before
      // friends can be awaited.
      pose.enter(ids.GS_WK_FREE, ids.CMD_S_StatusFree, {});
      // The seats were changed directly and not by a message, so the scene is told to take them up
      // once they are all set.
      pose.scene.UpdateUser();
    },
    true,
  ),
  table('result of five', 5, (pose) => fiveEnd(pose).awaits(0, 2, 3, 4)),
  table('the result of five that is watched again', 5, (pose) =>
    asReplay(pose.scene, { played: 329 }, () => {
      fiveEnd(pose);
    }),
  ),
  table('result of two', 2, (pose) => ends(pose, 2)),
  table(
    'three friends read their bill',
    3,
    (pose) => pose.say(ids.SUB_S_GAMEEND3, ids.CMD_S_GameEnd3, { nWinLose: [-40, 52, -12], nReason: 1 }),
    true,
  ),
];
