import { g_the_game_room } from '../../base/room/class_game_room';

/** Results and bills still name those who have left meanwhile. */
const lastNames = new Map<number, string>();

/** What a player in the room is called, also when their name has not come yet. */
export function nicknameOf(userId: number): string {
  const name = g_the_game_room._map_user_data_ex.find(userId)?.utf8nick;
  if (name) lastNames.set(userId, name);
  return name || lastNames.get(userId) || 'WNPlayer';
}
