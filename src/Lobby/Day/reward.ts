import { g_the_global_data, SCENE_ROOM } from '../../base/class_global_data';
import type { WebDeal } from '../../Public/deals/WebDeal';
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

/** Books gold that a web service has given, and tells of it. */
export function celebrate(deal: Pick<WebDeal, 'book'>, gold: number, words: string, say = toast) {
  deal.book({ gold });
  say(words);
  LobbyAudioUtils.playMusic('drop_gold');
}
