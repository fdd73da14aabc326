/*
 * Shows the table of game 121 in fixed states, from a turn in the middle of a hand to the result
 * and the friends' bill. Most entries start with `begin`, which opens a hand, and then deal, count
 * and play through `server`; `turn` and `finish` build on that, each running the one before it.
 * Messages go to a single scene per entry, so their order is the order of a real hand: open, deal,
 * play, settle.
 */
import { toGbk } from '../../src/base/tools/encodings';
import { bombTalk } from '../../src/cards/testing/bombTalk';
import { cards } from '../../src/cards/testing/notation';
import { scene } from '../../src/Game121/GameScene121.prefab';
import { GameSceneGuanPai121 } from '../../src/Game121/GameSceneGuanPai121';
import { ownId } from '../../src/Game121/logic/commonIds';
import * as ids from '../../src/Game121/logic/GameMessageGUANPAI';
import { asReplay } from '../asReplay';
import { posed } from '../staged';
import { Pose, type Sitter } from '../tablePose';

const sitters: Sitter[] = [
  { name: '听雨', gold: 862000 },
  { name: '清风明月', gold: 1286000 },
  { name: '南山客', gold: 98000 },
];
type Pose121 = Pose<GameSceneGuanPai121>;
const table = (name: string, run: (pose: Pose121) => void, isFriendTable = false, players = sitters) =>
  posed(`seventeen cards, ${name}`, scene, (node) =>
    run(new Pose(node, GameSceneGuanPai121, players, isFriendTable)),
  );

/**
 * Seventeen different cards, with the run from 10 down to 6 that `turn` raises.
 */
const seventeen = '2s As Ah Ks Kd Qh Qc 10s 9h 8c 7d 6s 5h 5d 4s 4c 3h';

const server = (pose: Pose121) => bombTalk(ids, (sub, record) => pose.hear(sub, record), ownId);

/**
 * The rules are sent as GBK bytes. The entering message comes first and the banker last, and the
 * pose comes back for `server` to talk to.
 */
function begin(pose: Pose121, rules = '初级场 底分5') {
  pose.enter(100, ids.CMD_S_StatusPlay, { szRoomInfo: toGbk(rules) });
  pose.say(ids.SUB_S_121_GAME_CONFIG, ids.struct_game_config, { _int_biya: 1, _int_player_count: 3 });
  pose.say(ids.SUB_S_121_BASEPOINT, ids.CMD_S_BasePoint, { wBasePoint: 5 });
  pose.say(ids.SUB_S_121_PLAYING_USER, ids.struct_playing_user, { bPlaying: [1, 1, 1] });
  return pose.say(ids.SUB_S_121_GAME_BANKER, ids.struct_game_banker, { _int_banker_chair_id: 2 });
}

/**
 * Without `rules` the default of `begin` applies, since an undefined argument is passed on. That
 * lets `turn` serve as an entry's function as it stands.
 */
function turn(pose: Pose121, rules?: string) {
  const { hand, left, plays, asks } = server(begin(pose, rules));
  hand(seventeen);
  left([9, 17, 2]);
  plays(2, '9s 8h 7c 6d 5s');
  pose.say(ids.SUB_S_121_USER_STATUS, ids.struct_user_status, { _int_chair_id: 0, _int_user_status: 4 });
  asks(112);
  // The raised run starts one rank above the one that chair 2 laid: 10 to 6 against 9 to 5. All
  // five cards are in `seventeen`.
  pose.scene.cardMgr.setCardsUp(cards('10s 9h 8c 7d 6s'), true);
}

function finish(pose: Pose121) {
  turn(pose);
  // One text for each chair, in chair order. The first holds seventeen cards and the last two.
  const rest = ['2h 2c 9d 9c Js Jh Jc 7h 3s 3d 3c 4h 4d 6h 6c 8s 8d', '', 'As Kh'].map(cards);
  const _int_hand_cards_count = rest.map((hand) => hand.length);
  // Each hand is filled up with zeros to 17 places: the two cards of chair 2 are followed by
  // fifteen zeros. The true lengths travel in the separate count.
  pose.say(ids.SUB_S_121_LEFT_CARDS, ids.struct_left_cards, {
    _byte_hand_cards: rest.map((hand) => Array.from({ length: 17 }, (_, i) => hand[i] ?? 0)),
    _int_hand_cards_count,
  });
  // The amounts cancel out: -170 + 180 - 10 = 0. The card counts are the ones sent with the cards,
  // so both records agree.
  pose.say(ids.SUB_S_121_GAME_FINISH, ids.struct_game_finish, {
    _int_gold: [-170, 180, -10],
    _int_hand_cards_count,
    _bool_quan_guan: [1, 0, 0],
  });
  pose.say(ids.SUB_S_121_GAMEEND, ids.CMD_S_StatusFree, {});
}

export default [
  table('own turn', turn),
  table('own turn among friends', (pose) => turn(pose, '8局 积分 3人 红桃3先出'), true),
  table('friends play for gold', (pose) => turn(pose, '8局 金币 底分5 3人 红桃3先出'), true),
  table('nothing beats that', (pose) => {
    const { hand, left, plays, asks } = server(begin(pose));
    hand('9s 9h 8c 7d 6s 5h 5d');
    // The 7 for chair 1 matches the seven cards just dealt; a change to the hand needs a change
    // here too.
    left([1, 7, 12]);
    plays(2, 'Ks Kh Kd Kc');
    pose.say(ids.SUB_S_121_AWARD, ids.struct_award, { _int_gold: [-25, -25, 50] });
    asks(112);
  }),
  table(
    'nothing beats that where everybody has to',
    (pose) => {
      const { hand, left, plays, asks } = server(begin(pose, '4局 积分 3人 有大必压 红桃3先出'));
      // The config is sent a second time, now without `_int_biya`, which `begin` had given as 1.
      pose.say(ids.SUB_S_121_GAME_CONFIG, ids.struct_game_config, { _int_player_count: 3 });
      hand('9s 9h 8c 7d 6s 5h 5d');
      left([1, 7, 12]);
      plays(2, 'Ks');
      asks(80);
    },
    true,
  ),
  table('the server plays', (pose) => {
    turn(pose);
    pose.say(ids.SUB_S_121_USER_TRUST, ids.struct_user_trust, { _int_chair_id: 1, _bool_trust: 1 });
    // The buttons come after `turn`, which has asked for a play, so that this message has the last
    // word.
    server(pose).buttons(0);
  }),
  table('long plays at all seats', (pose) => {
    const { hand, left, plays, asks } = server(begin(pose));
    hand('2s As Ah Ks Kd');
    left([7, 5, 5]);
    // Three runs of ten cards, each starting one rank higher than the one before: 3 to queen, 4 to
    // king, 5 to ace.
    plays(1, '3s 4h 5s 6h 7s 8h 9s 10h Js Qh');
    plays(2, '4s 5h 6s 7h 8s 9h 10s Jh Qs Kh');
    plays(0, '5s 6h 7s 8h 9s 10h Js Qh Ks Ah');
    asks(112);
  }),
  table('result', finish),
  table('a hand settled as landlords do', (pose) => {
    finish(pose);
    const { m_pEndLayer, m_pSettlementLayer } = pose.scene;
    // `finish` has told the scene a result, so its end layer is closed before the other settlement
    // is opened.
    m_pEndLayer.close();
    // Set before the layer is shown, and equal to the product of the figures below: 3 × 2 × 2 × 1
    // = 12.
    pose.scene.data.m_nGameMul = 12;
    m_pSettlementLayer.ShowLayer({ jiaoFen: 3, jiaBei: 2, bomb: 2, spring: 1 });
  }),
  table('rules', (pose) => {
    turn(pose);
    pose.scene.OnClickEvent(null, 'rules121');
  }),
  table('a hand that is watched again', (pose) =>
    asReplay(pose.scene, { played: 120 }, () => {
      turn(pose);
      server(pose).buttons(0);
      // Chairs 0 and 2 both lay open the same `seventeen`, which is also the own hand; the count
      // of 17 has to match that text.
      for (const _int_chair_id of [0, 2]) {
        const open = { _int_chair_id, _byte_hand_cards: cards(seventeen), _byte_hand_count: 17 };
        pose.say(ids.SUB_S_121_MING_CARDS, ids.struct_ming_cards, open);
      }
    }),
  ),
  table('the result of a hand that is watched again', (pose) =>
    asReplay(pose.scene, { played: 329 }, () => {
      finish(pose);
    }),
  ),
  table(
    'friends read their bill',
    (pose) =>
      pose.say(ids.SUB_S_121_GAMEEND3, ids.CMD_S_GameEnd3, { nWinLose: [8, -4, -4], bool_dismiss: 1 }),
    true,
  ),
];
