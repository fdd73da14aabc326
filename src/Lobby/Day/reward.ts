import { g_the_global_data, SCENE_ROOM } from '../../base/class_global_data';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { toast } from '../../Public/speech';

/** Whether the lobby still runs. Answers that come at a table are dropped; the next lobby asks again. */
export const isInLobby = () => g_the_global_data.get_curr_scene() === SCENE_ROOM;

/** Reads a number from an answer. Anything else is an error. */
export function numberIn(value: unknown) {
  const number = typeof value === 'string' && value.trim() === '' ? Number.NaN : Number(value ?? Number.NaN);
  if (!Number.isFinite(number)) throw new Error(`${value} is no number`);
  return number;
}

/** Tells of gold that a web service has given. The new balance comes from the gate. */
export function celebrate(words: string, say = toast) {
  say(words);
  LobbyAudioUtils.playMusic('drop_gold');
}
