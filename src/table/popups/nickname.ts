import { g_the_game_room } from '../../base/room/class_game_room';

/** What a player in the room is called, also when their name has not come yet or they have left. */
export const nicknameOf = (userId: number): string =>
  g_the_game_room._map_user_data_ex.find(userId)?.utf8nick || 'WNPlayer';
