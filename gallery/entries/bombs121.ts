import { g_the_global_data } from '../../src/base/class_global_data';
import { toGbk } from '../../src/base/tools/encodings';
import { cards } from '../../src/cards/testing/notation';
import { scene } from '../../src/Game121/GameScene121.prefab';
import { GameSceneGuanPai121 } from '../../src/Game121/GameSceneGuanPai121';
import * as ids from '../../src/Game121/logic/GameMessageGUANPAI';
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

const OWN = 1;
const seventeen = '2s As Ah Ks Kd Qh Qc 10s 9h 8c 7d 6s 5h 5d 4s 4c 3h';

const holds = (pose: Pose121, text = seventeen, _hand_card_type = 2) => {
  const _byte_hand_cards = cards(text);
  return pose.say(ids.SUB_S_121_HAND_CARDS, ids.struct_hand_cards, {
    _int_chair_id: OWN,
    _byte_hand_cards,
    _int_hand_cards_count: _byte_hand_cards.length,
    _hand_card_type,
  });
};
const plays = (pose: Pose121, _int_chair_id: number, text: string) => {
  const play = cards(text);
  return pose
    .say(ids.SUB_S_121_OUT_CARDS, ids.struct_out_cards, {
      _int_chair_id,
      _byte_out_cards: play,
      _int_out_cards_count: play.length,
    })
    .say(ids.SUB_S_121_MAX_CARDS, ids.struct_max_cards, {
      _int_chair_id,
      _byte_max_cards: play,
      _int_max_cards_count: play.length,
    });
};
const left = (pose: Pose121, counts: readonly number[]) => {
  for (const [_int_chair_id, _int_remain_cards_count] of counts.entries()) {
    pose.say(ids.SUB_S_121_REMAIN_CARDS, ids.struct_remain_cards, { _int_chair_id, _int_remain_cards_count });
  }
};

function begin(pose: Pose121, rules = '初级场 底分5') {
  pose.enter(100, ids.CMD_S_StatusPlay, { szRoomInfo: toGbk(rules) });
  pose.say(ids.SUB_S_121_GAME_CONFIG, ids.struct_game_config, { _int_biya: 1, _int_player_count: 3 });
  pose.say(ids.SUB_S_121_BASEPOINT, ids.CMD_S_BasePoint, { wBasePoint: 5 });
  pose.say(ids.SUB_S_121_PLAYING_USER, ids.struct_playing_user, { bPlaying: [1, 1, 1] });
  return pose.say(ids.SUB_S_121_GAME_BANKER, ids.struct_game_banker, { _int_banker_chair_id: 2 });
}

const offers = (pose: Pose121) =>
  pose
    .say(ids.SUB_S_121_BUTTON_POWER, ids.struct_button_power, {
      _int_visible_power: 112,
      _int_enable_power: 112,
    })
    .say(ids.SUB_S_121_GAME_CLOCK, ids.struct_game_clock, { _int_chair_id: OWN, _int_clock: 12 });

function turn(pose: Pose121, rules?: string) {
  holds(begin(pose, rules));
  left(pose, [9, 17, 2]);
  plays(pose, 2, '9s 8h 7c 6d 5s');
  pose.say(ids.SUB_S_121_USER_STATUS, ids.struct_user_status, { _int_chair_id: 0, _int_user_status: 4 });
  offers(pose);
  pose.scene.cardMgr.setCardsUp(cards('10s 9h 8c 7d 6s'), true);
}

function finish(pose: Pose121) {
  turn(pose);
  const rest = ['2h 2c 9d 9c Js Jh Jc 7h 3s 3d 3c 4h 4d 6h 6c 8s 8d', '', 'As Kh'].map(cards);
  const _int_hand_cards_count = rest.map((hand) => hand.length);
  pose.say(ids.SUB_S_121_LEFT_CARDS, ids.struct_left_cards, {
    _byte_hand_cards: rest.map((hand) => Array.from({ length: 17 }, (_, i) => hand[i] ?? 0)),
    _int_hand_cards_count,
  });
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
  table('nothing beats that', (pose) => {
    holds(begin(pose), '9s 9h 8c 7d 6s 5h 5d');
    left(pose, [1, 7, 12]);
    plays(pose, 2, 'Ks Kh Kd Kc');
    pose.say(ids.SUB_S_121_AWARD, ids.struct_award, { _int_gold: [-25, -25, 50] });
    offers(pose);
  }),
  table('the server plays', (pose) => {
    turn(pose);
    pose.say(ids.SUB_S_121_USER_TRUST, ids.struct_user_trust, { _int_chair_id: OWN, _bool_trust: 1 });
    pose.say(ids.SUB_S_121_BUTTON_POWER, ids.struct_button_power, {});
  }),
  table('result', finish),
  table('rules', (pose) => {
    turn(pose);
    pose.scene.OnClickEvent(null, 'rules121');
  }),
  table('a hand that is watched again', (pose) => {
    turn(pose);
    pose.say(ids.SUB_S_121_BUTTON_POWER, ids.struct_button_power, {});
    g_the_global_data._bool_replay = true;
    for (const _int_chair_id of [0, 2]) {
      const _byte_hand_cards = cards(seventeen);
      pose.say(ids.SUB_S_121_MING_CARDS, ids.struct_ming_cards, {
        _int_chair_id,
        _byte_hand_cards,
        _byte_hand_count: 17,
      });
    }
    g_the_global_data._bool_replay = false;
  }),
  table(
    'friends read their bill',
    (pose) =>
      pose.say(ids.SUB_S_121_GAMEEND3, ids.CMD_S_GameEnd3, { nWinLose: [8, -4, -4], bool_dismiss: 1 }),
    true,
  ),
];
