/*
 * Turns the server's list messages into the client's data: game names, the version range of its
 * own game, and rooms with their limits. Rooms must arrive before their limits, because limits
 * find their room by game and room id and are dropped if it isn't listed. Nothing here empties the
 * room list; the log-on session does that.
 */
import { g_config } from '../class_config';
import { g_the_global_data } from '../class_global_data';
import { tagGameKind, tagGameKindEx, tagGameServer, tagGameServerEx } from '../GlobalDef';
import { struct_room_data } from '../lobby_define';
import { fill } from '../record';
import { readBodies, readBody } from '../socket/bodies';
import { fromGbk } from '../tools/encodings';

// Each function handles one message of the server's list, and returns false if the body doesn't fit.

/** Gives the client's games the names from the server. Other games are ignored. */
export function takeKinds(view: DataView, size: number) {
  const kinds = readBodies(tagGameKind, view, size);
  const names = [
    g_the_global_data.m_MapGameName,
    g_config.m_MapSelectGame,
    g_config.m_MapPayment,
    g_config.m_MapProfile,
  ];
  for (const { wKindID, szKindName } of kinds ?? []) {
    // Each map is checked by itself, so a game gets its name just where its id is already present.
    for (const map of names) if (map.has(wKindID)) map.add(wKindID, fromGbk(szKindName));
  }
  return kinds !== undefined;
}

export function takeVersions(view: DataView, size: number) {
  const kind = readBody(tagGameKindEx, view, size);
  // Versions of another game are skipped, but still count as a valid message.
  if (kind?.wKindID === g_the_global_data.get_kind_id()) {
    g_the_global_data._the_game_data._int_min_version = kind.minversion;
    g_the_global_data._the_game_data._int_max_version = kind.maxversion;
  }
  return kind !== undefined;
}

export function takeRooms(view: DataView, size: number) {
  const rooms = readBodies(tagGameServer, view, size);
  // A body that doesn't fit adds nothing, and a room sent twice is listed twice.
  g_the_global_data._vector_room_data.push(...(rooms ?? []).map(roomData));
  return rooms !== undefined;
}

function roomData(room: tagGameServer) {
  // A station of 0 becomes 1; 5 stays 5.
  return fill(struct_room_data, {
    _int_room_id: room.wServerID,
    _str_name: room.szServerName,
    _int_online_count: room.dwOnLineCount,
    _int_port: room.wServerPort,
    _int_game_id: room.wKindID,
    _int_room_mode: room.cbRoomMode,
    _int_room_kind: room.wRoomGenre,
    _int_station: Math.max(1, room.wStationID),
  });
}

/** Adds the limits to a listed room. The rule text at the end may be cut short. */
export function takeLimits(view: DataView, size: number) {
  const limits = readBody(tagGameServerEx, view, size, 68);
  if (!limits) return false;
  // If a room is listed twice, only its first entry gets the limits.
  const room = g_the_global_data._vector_room_data.find(
    ({ _int_game_id, _int_room_id }) => _int_game_id === limits.wKindID && _int_room_id === limits.wServerID,
  );
  if (room) {
    room._str_address = limits.szAddr;
    room._int_limit_mask = limits.dwGameLimitMask;
    room._int_min_score = limits.lScoreLeast;
    room._int_max_score = limits.lScoreMost;
    room._int_min_gold = limits.lGoldLeast;
    room._int_max_gold = limits.lGoldMost;
    room._int_min_charm = limits.lBeautyLeast;
    room._int_max_charm = limits.lBeautyMost;
    room._str_rule = limits.szRule;
  }
  return true;
}
