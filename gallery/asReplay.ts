import { g_the_global_data } from '../src/base/class_global_data';
import { g_the_game_room } from '../src/base/room/class_game_room';
import type { TableScene } from '../src/table/TableScene';

/** Shows a table during a replay. `played` packets have been shown, with `speed` frames between two. */
export function asReplay(
  scene: TableScene,
  { played, speed = 10, isRunning = true }: { played: number; speed?: number; isRunning?: boolean },
  play = () => {},
) {
  Object.assign(g_the_game_room.playback, { played, total: 330, speed, isRunning });
  // Only this entry is a replay; all others show a table that is played live.
  g_the_global_data._bool_replay = true;
  scene.replay.enter();
  play();
  g_the_global_data._bool_replay = false;
}
