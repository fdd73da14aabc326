/*
 * Poses the table of game 108 in many states, from the wrapping of cards to the bill among
 * friends. The entries send the scene such messages as a server would, so that the table's own
 * code draws the result. begin comes first, since it enters the table and gives the rules; turn
 * builds on it, and finish on turn. Lists in the messages mostly hold one value for each chair,
 * from 0 to 3, and the viewer sits on chair 1.
 */
import { US_READY, US_SIT } from '../../src/base/GlobalDef';
import { toGbk } from '../../src/base/tools/encodings';
import { HAND_CARDS_TYPE_FIRST, HAND_CARDS_TYPE_OTHER } from '../../src/cards/bombCodes';
import { bombTalk } from '../../src/cards/testing/bombTalk';
import { cards } from '../../src/cards/testing/notation';
import * as ids from '../../src/Game108/common/GameMessage108';
import { GameScene108 } from '../../src/Game108/GameScene108';
import { scene } from '../../src/Game108/GameScene108.prefab';
import { asReplay } from '../asReplay';
import { posed } from '../staged';
import { Pose, type Sitter } from '../tablePose';

const sitters: Sitter[] = [
  { name: '南山客', gold: 98000 },
  { name: '清风明月', gold: 1286000 },
  { name: '听雨', gold: 862000 },
  { name: '一叶知秋', gold: 124000 },
];
type Pose108 = Pose<GameScene108>;
const table = (name: string, run: (pose: Pose108) => void, isFriendTable = false, players = sitters) =>
  posed(`bombs, ${name}`, scene, (node) => run(new Pose(node, GameScene108, players, isFriendTable)));

const OWN = 1;
/**
 * These are 27 cards, the number that turn gives for chair 1. The card 10s stands here twice, so a
 * code alone does not mark one card of a hand.
 */
const twentySeven = 'RJ BJ 2s 2h As Ah Ac Ks Kd Qh Qc Js Jd 10s 10s 10h 10c 10d 8s 8c 7h 7d 6s 5h 5c 4h 3s';

/**
 * Gives helpers such as hand, left, plays and asks, whose records reach the scene through the
 * pose's hear.
 */
const server = (pose: Pose108) => bombTalk(ids, (sub, record) => pose.hear(sub, record));
const role = (pose: Pose108, _int_chair_id: number, _int_identity: number) =>
  pose.say(ids.SUB_S_USER_IDENTITY, ids.struct_user_identity, { _int_chair_id, _int_identity });

/**
 * Returns what the last say returns, which is the pose again, so that callers can go on with it or
 * pass it to server. With GS_WK_FREE as status the table is posed as one where no hand is being
 * played.
 */
function begin(pose: Pose108, rules = '初级场 底分10', status = ids.GS_WK_PLAYING) {
  pose.enter(status, ids.CMD_S_StatusFree, {});
  pose.say(ids.SUB_S_GAME_CONFIG, ids.struct_game_config, { _int_start_time: 20 });
  pose.say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, { wBasePoint: 10 });
  // The rules travel as GBK bytes, not as a JavaScript string.
  return pose.say(ids.SUB_S_FRIEND_RULE, ids.CMD_S_Friend_Rule, { szRoomInfo: toGbk(rules) });
}

/** The partners are known, and it is the viewer's turn. */
function turn(pose: Pose108, rules?: string) {
  const { hand, left, plays, asks } = server(begin(pose, rules));
  hand(twentySeven);
  left([2, 27, 20, 22]);
  role(pose, OWN, 1);
  pose.say(ids.SUB_S_PARTNER_CARD, ids.struct_partner_card, { _byte_partner_card: 0x2b });
  role(pose, 3, 2);
  pose.say(ids.SUB_S_AWARD, ids.struct_award, {
    _int_chair_id: 0,
    _int_award_count: 1,
    _bool_only_show_count: 1,
  });
  // Chairs 2, 3 and 0 play in this order, so that chair 1, the viewer, is next.
  plays(2, '5s 5h 5d 6c 6d');
  plays(3, 'Js Jh Jc 4s 4h');
  plays(0, '9s 9h 9c 9d');
  asks(112);
  // Raises all five tens without playing them; finish plays the same cards afterwards.
  pose.scene.cardMgr.setCardsUp(cards('10s 10s 10h 10c 10d'), true);
}

function finish(pose: Pose108) {
  turn(pose);
  const { hand, plays } = server(pose);
  plays(OWN, '10s 10s 10h 10c 10d');
  // The viewer's hand is emptied before the result comes, in keeping with the empty entry for
  // chair 1 below.
  hand('');
  // One hand for each chair. The message takes 27 codes for each, so short hands are filled up
  // with zeros: 'As 3s 3h' becomes three codes and 24 zeros, and its count of 3 tells how many are
  // cards.
  const left = ['As 3s 3h', '', twentySeven, twentySeven].map(cards);
  // The gold adds up to zero: chairs 1 and 3 win 120 each, chairs 0 and 2 lose as much.
  pose.say(ids.SUB_S_GAME_FINISH, ids.struct_game_finish, {
    _int_kind: ids.KIND_ANI.KIND_ANI_SINGLE_CLOSE,
    _int_gold: [-120, 120, -120, 120],
    _byte_hand_cards: left.map((hand) => Array.from({ length: 27 }, (_, i) => hand[i] ?? 0)),
    _int_hand_cards_count: left.map((hand) => hand.length),
  });
  pose.say(ids.SUB_S_GAMEEND, ids.CMD_S_StatusFree, {}).awaits(0, 2, 3);
}

export default [
  table('wrapping', (pose) => {
    const { hand, left, asks } = server(begin(pose));
    hand(twentySeven, HAND_CARDS_TYPE_FIRST);
    left([27, 27, 27, 27]);
    pose.say(ids.SUB_S_WRAP_CARDS, ids.struct_wrap_cards, { _int_chair_id: 0 });
    asks(12);
    pose.scene.schedule(() => {}, 1);
  }),
  table('own turn', (pose) => turn(pose)),
  table('out of cards', (pose) => {
    // turn leaves 27 cards in the hand; the hand sent last replaces them with eleven, marked
    // HAND_CARDS_TYPE_OTHER.
    turn(pose);
    const { hand, buttons } = server(pose);
    buttons(0);
    pose.say(ids.SUB_S_USER_RANK, ids.struct_user_rank, { _int_chair_id: OWN, _int_user_rank: 1 });
    hand('2s 2h As Ah Ac Ks Kd 10s 8c 7h 6s', HAND_CARDS_TYPE_OTHER);
  }),
  table('long plays at all seats', (pose) => {
    const { hand, left, plays, asks } = server(begin(pose));
    hand('RJ BJ 2s 2h As Ah Ac Ks Kd');
    left([7, 9, 12, 11]);
    role(pose, OWN, 1);
    pose.say(ids.SUB_S_PARTNER_CARD, ids.struct_partner_card, { _byte_partner_card: 0x2b });
    // Each of the four chairs plays a row of ten cards, so that all places for played cards are
    // full at once.
    plays(OWN, '5s 5h 6s 6h 7s 7h 8s 8h 9s 9h');
    plays(2, '6s 6h 7s 7h 8s 8h 9s 9h 10s 10h');
    plays(3, '7s 7h 8s 8h 9s 9h 10s 10h Js Jh');
    plays(0, '8s 8h 9s 9h 10s 10h Js Jh Qs Qh');
    asks(112);
  }),
  table('result', finish),
  table('26 cards, alone against all', (pose) => {
    const { hand, left, plays } = server(begin(pose));
    // 26 cards, in keeping with the counts on the next line.
    hand('RJ RJ 2s 2h 2c As Ah Ac Ks Kd Kc Kh 10s 10s 10h 10c 10d 9c 8s 8c 7h 7d 6s 5h 5c 5d');
    left([26, 26, 26, 26]);
    role(pose, 2, 3);
    pose.say(ids.SUB_S_LEFT_CARDS, ids.struct_fp_cards, { _byte_left_cards: [0x3d, 0, 0x4f, 0x4e] });
    plays(2, '5s 5s 5h 5d 10c 10d 10h 10s Ks Kh Kc Kd');
  }),
  table('a hand that is watched again', (pose) =>
    asReplay(pose.scene, { played: 120 }, () => {
      // Has to run inside this callback, because asReplay takes the replay flag back as soon as it
      // returns.
      turn(pose);
      // The index is the chair: chair 0 shows the first 22 cards of the sample hand, chair 1 all
      // 27.
      for (const [_int_chair_id, size] of [22, 27, 20, 27].entries()) {
        const _byte_hand_cards = cards(twentySeven).slice(0, size);
        const open = { _int_chair_id, _byte_hand_cards, _byte_hand_count: size };
        pose.say(ids.SUB_S_MING_CARDS, ids.struct_ming_cards, open);
      }
      // Unlike the award in turn, this one carries gold: three chairs lose 40,000 each, which
      // makes the viewer's 120,000.
      pose.say(ids.SUB_S_AWARD, ids.struct_award, {
        _int_chair_id: OWN,
        _int_award_count: 1,
        _int_gold: [-40_000, 120_000, -40_000, -40_000],
      });
    }),
  ),
  table('the result of a hand that is watched again', (pose) =>
    asReplay(pose.scene, { played: 329 }, () => finish(pose)),
  ),
  table('own turn among friends', (pose) => turn(pose, '8局 积分'), true),
  table('friends play for gold', (pose) => turn(pose, '8局 金币 底分5 26张 霸王 只比奖'), true),
  table(
    'friends are awaited',
    (pose) => {
      // Only two sitters are passed below. Index 0 is falsy and gets US_SIT, while chair 1, the
      // viewer, gets US_READY.
      begin(pose, '8局 积分', ids.GS_WK_FREE);
      pose.scene.UpdateUser();
    },
    true,
    sitters.slice(0, 2).map((sitter, chair) => ({ ...sitter, status: chair ? US_READY : US_SIT })),
  ),
  table(
    'friends read their bill',
    (pose) =>
      begin(pose, '8局 积分').say(ids.SUB_S_GAMEEND3, ids.CMD_S_GameEnd3, { nWinLose: [8, -4, -8, 4] }),
    true,
  ),
];
