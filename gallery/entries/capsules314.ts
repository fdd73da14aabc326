/*
 * Shows the ball machine of game 314 in its states: ready, turning, a ball dropped, a prize won,
 * the fullest offer and the chances. `machine` prepares each of them by setting the player's
 * diamonds and gifts in the shared global data, seating the player and sending an offer of twelve
 * prizes, before the entry adds its own messages. The small helpers return the pose where another
 * message is to follow.
 */
import { SMT_BROADCAST_INFO } from '../../src/base/CMD_Game';
import { g_the_global_data } from '../../src/base/class_global_data';
import { byteList } from '../../src/base/codec/text';
import { toGbk } from '../../src/base/tools/encodings';
import * as ids from '../../src/Game314/common/GameMessage314';
import { GameScene314 } from '../../src/Game314/GameScene314';
import { scene } from '../../src/Game314/GameScene314.prefab';
import { posed } from '../staged';
import { Pose } from '../tablePose';

/** The chair of the player at the machine. */
const OWN = 1;
/**
 * Runs parallel to `types`: position i of both lists describes one prize, so they have to stay
 * equally long, fifteen each. The amount 2 at index 5 has type 2, while the 2 at index 8 has type
 * 4.
 */
const amounts = [100, 200, 500, 800, 1000, 2, 5000, 8000, 2, 20_000, 10, 80_000, 7, 100_000, 60];
const types = [1, 1, 1, 1, 1, 2, 1, 1, 4, 1, 4, 1, 3, 1, 4];
const won = ['金币*500', '金币*200', '礼卷*2', '金币*100', '钻石*2', '金币*800', '金币*100', '金币*1000'];

/**
 * Both lists are sent whole, and `awardCnt` says how many prizes count: 12 from `machine`, all 15
 * for the entry with most prizes.
 */
const offer = (pose: Pose<GameScene314>, count: number) =>
  pose.say(ids.SUB_S_GAME_CONFIG, ids.struct_game_config, {
    awardConfig: [amounts, [], []],
    awardType: [types, [], []],
    awardCnt: [count, 0, 0],
  });

const machine = (name: string, run: (pose: Pose<GameScene314>) => void, player = '清风明月') =>
  posed(`ball machine, ${name}`, scene, (node) => {
    // The global data outlives a single entry, so each one writes the same amounts, and does so
    // before `UpdateUser` is called.
    Object.assign(g_the_global_data._the_user_data, { _int_diamond: 3280, _int_gift: 46 });
    // The nameless first sitter takes chair 0, which puts the player on chair 1, the value of
    // `OWN`.
    const pose = new Pose(node, GameScene314, [{ name: '' }, { name: player, gold: 1_286_000 }]);
    offer(pose.enter(0, ids.CMD_S_StatusFree, {}), 12);
    pose.scene.UpdateUser();
    run(pose);
  });

const free = (pose: Pose<GameScene314>, bool_check = 0) =>
  pose.say(ids.SUB_S_LUCK_PLAY, ids.struct_luck_play, { int_chair_id: OWN, check_type: 1, bool_check });

/**
 * The eight prizes get the hours 12 to 19. The hour is simply 12 plus the index, so it stays valid
 * for up to twelve prizes.
 */
const remember = (pose: Pose<GameScene314>) =>
  won.forEach((prize, i) => {
    pose.say(ids.SUB_S_GAME_AWARD_INFO, ids.struct_award_info, {
      bool_enter: 1,
      szAwardInfoTime: `2026-12-31 ${12 + i}:15:07`,
      szAwardInfo: toGbk(`幸运扭获得[${prize}]`),
    });
  });

/**
 * The remaining time is told first; the free play follows with its check set to 1, unlike the 0 of
 * the ready machine.
 */
const wait = (pose: Pose<GameScene314>) =>
  free(pose.say(ids.SUB_S_LUCK_LEFT_TIME, ids.struct_luck_left_time, { int_left_time: 3552 }), 1);

export default [
  machine('ready', (pose) => {
    remember(pose);
    free(pose);
    pose.scene.on_system_message(SMT_BROADCAST_INFO, byteList(toGbk('恭喜 听雨 扭出 钻石*10，好运连连！')));
  }),
  machine(
    'turning, the first time',
    (pose) => pose.say(ids.SUB_C_PLAY_NIU_YI_NIU, ids.struct_play_niu, { play_level: 1, int_chair_id: OWN }),
    '一个名字很长很长的人',
  ),
  machine('the ball has dropped', (pose) => {
    remember(pose);
    const { m_pBallDownNode: ball } = pose.scene;
    ball.changeBallColor(0);
    // The ball is coloured and made active before its clip is started below.
    ball.node.active = true;
    // Slowed down, so that it can be seen.
    ball.clip.speed = 0.3;
    ball.clip.play('BallDownClip');
  }),
  machine('prize', (pose) => {
    remember(pose);
    wait(pose).say(ids.SUB_S_GAME_AWARD, ids.struct_game_award, {
      int_chair_id: OWN,
      awardType: 1,
      award: 20_000,
    });
  }),
  machine('most prizes', (pose) => offer(pose, amounts.length)),
  machine('chances', (pose) => pose.scene.OnClickEvent(null, '概率')),
];
