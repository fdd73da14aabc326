import { g_the_game_room } from '../../base/room/class_game_room';

/** Names by user id, for results and bills that list players who have left. */
const lastNames = new Map<number, string>();

/** The name of a player in the room, or a general one while it is unknown. */
export function nicknameOf(userId: number) {
  const name = g_the_game_room._map_user_data_ex.find(userId)?.utf8nick;
  if (name) lastNames.set(userId, name);
  return name || lastNames.get(userId) || 'WNPlayer';
}
