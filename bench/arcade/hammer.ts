/*
 * Plays the messages of a busy Game315 table, with hits, catches and new animals on fixed frames.
 * `residents` is the shared state: it holds the animal of each hole, is sent once at the start,
 * and is read by `hit` and `kill` and changed by `moveIn`. The scene and this list stay in step
 * because `moveIn` updates the list and reports the same animal to the table.
 */
import type { Pose } from '../../gallery/tablePose';
import * as ids from '../../src/Game315/common/GameMessage315';
import { GameScene315 } from '../../src/Game315/GameScene315';
import { scene } from '../../src/Game315/GameScene315.prefab';
import type { Rush } from './frames';

/** Frames between two hits of a player, between two catches, and from a catch to the next animal. */
const HIT = 18;
const CATCH = 60;
const EMPTY = 40;
const ANIMALS = ids.ZodiacEnum.Zodiac_count;

/** Each player hits three times a second, and one of them catches an animal each second. */
function begin(pose: Pose<GameScene315>) {
  const residents = Array.from({ length: ids.HOLES }, (_, hole) => (hole * 5) % ANIMALS);
  pose
    .enter(100, ids.CMD_S_StatusPlay, {})
    .say(ids.SUB_S_GAME_CONFIG, ids.struct_game_config, { int_stand_time: Array(ANIMALS).fill(6) })
    .say(ids.SUB_S_GAME_TOTAL_DATA, ids.struct_game_total_data, { int_total_data: residents });
  pose.scene.UpdateUser();

  const hit = (int_chair_id: number, frame: number) => {
    // Chairs aim three holes apart and move on by one hole every 200 frames: at frame 400 chair 1
    // aims at 3 + 2 = 5, wrapped by the number of holes.
    const int_index = (int_chair_id * 3 + Math.floor(frame / 200)) % ids.HOLES;
    const int_mark_id = residents[int_index];
    const mark = { int_chair_id, int_index, int_mark_id, int_MalletType: 1 + (frame % ids.MALLETS) };
    // The player's own hit is played directly before its message goes in; for the other chairs
    // only the message is sent.
    if (int_chair_id === pose.scene.get_self_chair_id())
      pose.scene.hits.PlayHitAction(1, int_mark_id, int_index, mark.int_MalletType);
    pose.say(ids.SUB_C_GAME_HIT_MARK, ids.struct_game_hit_mark, mark);
  };
  const kill = (frame: number) => {
    // `frame` has to be a multiple of CATCH, or the index would be a fraction. Frame 120 gives
    // hole 2.
    const int_index = (frame / CATCH) % ids.HOLES;
    const caught = { int_index, int_mark_id: residents[int_index], int_gold: frame, int_mallet_type: 1 };
    const int_chair_id = (frame / CATCH) % ids.GAME_PLAYER;
    pose.say(ids.SUB_S_GAME_HIT_ANI, ids.struct_game_hit_ani, { ...caught, int_chair_id });
  };
  const moveIn = (frame: number) => {
    const int_index = (frame / CATCH) % ids.HOLES;
    const int_reflash_data = (residents[int_index] + 7) % ANIMALS;
    residents[int_index] = int_reflash_data;
    const news = { int_index, int_reflash_data, type: ids.RefreshType.AtOnce };
    pose.say(ids.SUB_S_GAME_REFLSH_ONE_DATA, ids.struct_game_reflsh_one_data, news);
  };
  return (frame: number) => {
    // Chair 0 hits at frames 0 and 18, chair 2 at 6 and 24, chair 1 at 12 and 30, so these three
    // never hit in the same frame.
    for (let chair = 0; chair < ids.GAME_PLAYER; chair++)
      if ((frame + 6 * chair) % HIT === 0) hit(chair, frame);
    if (frame % CATCH === 0) kill(frame);
    // Passing the frame of the catch makes `moveIn` find the same hole: the catch at frame 60 is
    // in hole 1, and frame 100 refills hole 1.
    if (frame % CATCH === EMPTY) moveIn(frame - EMPTY);
  };
}

export const hammer: Rush<GameScene315> = {
  type: GameScene315,
  scene,
  sitters: [
    { name: '听雨', gold: 862_000 },
    { name: '清风明月', gold: 1_286_000 },
    { name: '南山客', gold: 98_000 },
  ],
  begin,
};
