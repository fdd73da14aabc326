import { g_the_global_data, SCENE_ROOM } from '../../base/class_global_data';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';

/** Whether the lobby still runs. Answers that come at a table are dropped; the next lobby asks again. */
export const isInLobby = () => g_the_global_data.get_curr_scene() === SCENE_ROOM;

/** Reads a number from an answer. Anything else is an error. */
export function numberIn(value: unknown) {
  const number = typeof value === 'string' && value.trim() === '' ? Number.NaN : Number(value ?? Number.NaN);
  if (!Number.isFinite(number)) throw new Error(`${value} is no number`);
  return number;
}

/** Adds gold that a web service says it has given. */
export function earn(gold: number) {
  g_the_global_data.set_self_gold(g_the_global_data.get_self_gold() + gold);
  LobbyAudioUtils.playMusic('drop_gold');
}
