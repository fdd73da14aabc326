/*
 * Shows the hammer game with three players. Each sample starts a pose of the scene and plays the
 * server's messages to it: first the status, then the configuration, then the totals and the
 * tiles. After the players are updated, a step of the sample's own plays some hits or opens a
 * dialog by the name of its click event.
 */
import type { Node } from '../../src/engine';
import { g_GameData } from '../../src/Game315/common/GameClientData315';
import * as ids from '../../src/Game315/common/GameMessage315';
import { GameScene315 } from '../../src/Game315/GameScene315';
import { scene } from '../../src/Game315/GameScene315.prefab';
import { posed } from '../staged';
import { Pose } from '../tablePose';

const sitters = [
  { name: '听雨', gold: 862_000 },
  { name: '清风明月', gold: 1_286_000 },
  { name: '一个名字很长很长的人', gold: 98_000 },
];

/**
 * The twelve multiples and the twelve standing times belong together by position, so both arrays
 * need the same length.
 */
const field = (name: string, run: (pose: Pose<GameScene315>) => void = () => {}) =>
  posed(`hammer, ${name}`, scene, (node: Node) => {
    const pose = new Pose(node, GameScene315, sitters);
    pose
      .enter(100, ids.CMD_S_StatusPlay, {})
      .say(ids.SUB_S_GAME_CONFIG, ids.struct_game_config, {
        int_Mallet_value: [10, 20, 50, 100, 500],
        int_ani_mul: [3, 4, 6, 5, 12, 8, 9, 10, 15, 20, 30, 50],
        int_stand_time: Array(12).fill(600),
      })
      .say(ids.SUB_S_GAME_TOTAL_DATA, ids.struct_game_total_data, {
        int_total_data: [4, 3, 1, 8, 2, 7, 10, 0, 11, 9],
      })
      .say(ids.SUB_S_GAME_MAH_DATA, ids.struct_game_mah_data, {
        nCount: [3, 0, 0, 0, 0],
        bMah: [[0x45, 0x45, 0x13, 0], [], [], [], []] as number[][],
      });
    pose.scene.UpdateUser();
    run(pose);
  });

/**
 * In the samples for the dialogs, `scene` is the component of the pose and not the imported
 * prefab.
 */
export default [
  field('table'),
  field('hits', (pose) => {
    // The mark is read from the shared game data when the hit is made, so the totals must have
    // arrived before.
    const hit = (int_chair_id: number, int_index: number, int_MalletType: number) =>
      pose.say(ids.SUB_C_GAME_HIT_MARK, ids.struct_game_hit_mark, {
        int_chair_id,
        int_index,
        int_mark_id: g_GameData.m_nTotalData[int_index],
        int_MalletType,
      });
    // These hits wait for 0.3, while the message after this block goes out at once. The 800 gold
    // of chair 1 therefore comes first, although it is written last.
    pose.scene.schedule(() => {
      hit(0, 1, 3);
      hit(2, 6, 2);
      pose.scene.hits.PlayHitAction(1, 2, 4, 5);
    }, 0.3);
    pose.say(ids.SUB_S_GAME_HIT_ANI, ids.struct_game_hit_ani, {
      int_chair_id: 1,
      int_index: 7,
      int_mark_id: 0,
      int_gold: 800,
    });
  }),
  field('multiples', ({ scene }) => scene.OnClickEvent(null, 'mul')),
  field('auto', ({ scene }) => scene.OnClickEvent(null, 'zd')),
  field('help', ({ scene }) => scene.OnClickEvent(null, 'help')),
];
