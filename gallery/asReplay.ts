import { g_the_global_data } from '../src/base/class_global_data';
import { g_the_game_room } from '../src/base/room/class_game_room';
import type { TableScene } from '../src/table/TableScene';

/** Shows a table where a hand of the past plays: so far, and with so many frames from packet to packet. */
export function asReplay(
  scene: TableScene,
  { played, speed = 10, isRunning = true }: { played: number; speed?: number; isRunning?: boolean },
  play = () => {},
): void {
  Object.assign(g_the_game_room.playback, { played, total: 330, speed, isRunning });
  // Other samples play live.
  g_the_global_data._bool_replay = true;
  scene.replay.enter();
  play();
  g_the_global_data._bool_replay = false;
}
