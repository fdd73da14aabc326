/*
 * Keeps the balls of a Game314 table tumbling for the frame measurement: `begin` readies the scene
 * once, and the function it returns sends a new twist at fixed intervals for the player's own
 * chair.
 */
import type { Pose } from '../../gallery/tablePose';
import * as ids from '../../src/Game314/common/GameMessage314';
import { GameScene314 } from '../../src/Game314/GameScene314';
import { scene } from '../../src/Game314/GameScene314.prefab';
import type { Rush } from './frames';

/** Frames between two twists; the balls tumble most of that time. */
const TWIST = 180;

function begin(pose: Pose<GameScene314>) {
  pose.enter(0, ids.CMD_S_StatusFree, {});
  pose.scene.UpdateUser();
  const int_chair_id = pose.scene.get_self_chair_id();
  pose.say(ids.SUB_S_LUCK_LEFT_TIME, ids.struct_luck_left_time, { int_left_time: 3600 });
  return (frame: number) => {
    // Frame 0 twists too; of the 600 frames run, 360 and 540 fall into the measured second half.
    if (frame % TWIST === 0)
      pose.say(ids.SUB_C_PLAY_NIU_YI_NIU, ids.struct_play_niu, { int_chair_id, play_level: 1 });
  };
}

export const capsules: Rush<GameScene314> = {
  type: GameScene314,
  scene,
  sitters: [{ name: '' }, { name: '清风明月', gold: 1_286_000 }],
  begin,
};
