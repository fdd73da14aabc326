import { ROOMMODE_MATCH } from '../base/GlobalDef';
import { g_the_game_room } from '../base/room/class_game_room';

const POINTS = 1;

export const isMatch = () => g_the_game_room._the_room_data._int_room_mode === ROOMMODE_MATCH;

/** Whether the table counts points instead of gold. Some games have no matches for points. */
export function isPointTable(alsoInMatches = true) {
  const mayBe = g_the_game_room.isFriendRoom || (alsoInMatches && isMatch());
  return mayBe && g_the_game_room._the_table_info2.nFeeType === POINTS;
}
