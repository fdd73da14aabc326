import { ROOMMODE_NOCHEAT } from '../../base/GlobalDef';
import { FRIEND_STATION, type struct_room_data } from '../../base/lobby_define';
import { parseObject } from '../../base/storage/TableStore';
import { fromGbk } from '../../base/tools/encodings';

/** The version from which clients can play in rooms that were closed to older ones. */
const FIRST_FREE_VERSION = 111;

/** The server's rule for a room: "desc" is a line to show, "roompic" asks for the picture for two players. */
interface RoomRule {
  desc?: string;
  roompic?: unknown;
  maxversion?: number | string;
}

/** Reads the rule of a room: null when it is unreadable, and empty for a room without one. */
export const ruleOf = ({ _str_rule }: struct_room_data): RoomRule | null =>
  _str_rule ? parseObject(fromGbk(_str_rule)) : {};

/** Whether the room has a picture of its own. */
export const isSpecial = ({ _int_station }: struct_room_data) => _int_station >= 100 && _int_station <= 109;

/** Whether the room page of its game shows the room to a client of that version. */
export function isListed(room: struct_room_data, version: number) {
  const { _int_game_id: kind, _int_station: station, _int_room_mode: mode } = room;
  const isGoldRoom = station <= 4 || isSpecial(room) || mode === ROOMMODE_NOCHEAT;
  const rule = ruleOf(room);
  if (!(kind === 115 ? station !== FRIEND_STATION : isGoldRoom) || !rule) return false;
  const isTooNew = rule.maxversion !== undefined && version >= Number(rule.maxversion);
  return !isTooNew || version >= FIRST_FREE_VERSION;
}
