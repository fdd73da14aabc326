/*
 * Answers a lobby client with a sequence of packets that describes the games and rooms on offer.
 * Games and rooms go out in batches through list, each room's gold limits take a packet of their
 * own, and a closing packet ends the sequence. Nothing is kept between calls: the player counts
 * are taken afresh from the world's members.
 */
import {
  CMD_GP_RespVersion,
  MDM_GP_SERVER_LIST,
  MDM_GP_SYSTEM,
  SUB_GP_LIST_FINISH,
  SUB_GP_LIST_KIND,
  SUB_GP_LIST_SERVER,
  SUB_GP_LIST_SERVER_APPEND,
  SUB_GP_LIST_SERVEREX,
  SUB_GP_RESPVERSION,
} from '../../src/base/CMD_Plaza';
import { ROOM_LIMIT } from '../../src/base/facts/lobbyEnums';
import { GAME_GENRE_GOLD, tagGameKind, tagGameServer, tagGameServerEx } from '../../src/base/GlobalDef';
import type { WireRecord } from '../../src/base/record';
import { fill } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import type { GameKind } from '../games/TableGame';
import { nameOf, type RoomInfo } from '../rooms/catalogue';
import type { World } from '../World';
import { bytesOf, joined, type Message, message } from '../wire/packet';

/** The list of games and rooms for the lobby, and the versions of clients that may play. */
export function roomList({ options, rooms, members }: World) {
  const infos = rooms.map(({ info }) => info);
  // Bots count as well, because Bots.seat enters them in the same map.
  const online = (port: number) => [...members.values()].filter(({ room }) => room.info.port === port).length;
  // Without configured versions both stay undefined, and the packet that would carry them is left
  // out below.
  const { newest: maxver, oldest: minver } = options.versions ?? {};
  return [
    ...list(SUB_GP_LIST_KIND, SUB_GP_LIST_KIND, 24, options.games.map(kindEntry)),
    ...list(
      SUB_GP_LIST_SERVER,
      SUB_GP_LIST_SERVER_APPEND,
      32,
      infos.map((info) => entry(info, online(info.port))),
    ),
    ...infos.map((info) => message(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVEREX, limits(info))),
    ...(options.versions
      ? [message(MDM_GP_SYSTEM, SUB_GP_RESPVERSION, fill(CMD_GP_RespVersion, { maxver, minver }))]
      : []),
    message(MDM_GP_SERVER_LIST, SUB_GP_LIST_FINISH),
  ];
}

/** Puts the records into packets, `perPacket` in each. */
function list(first: number, more: number, perPacket: number, records: WireRecord[]) {
  const packets: Message[] = [];
  // With 70 rooms and 32 in a packet, start is 0, 32 and 64: the packets hold 32, 32 and 6
  // records, and the second and third go out under `more`. No records give no packets.
  for (let start = 0; start < records.length; start += perPacket) {
    const body = joined(records.slice(start, start + perPacket).map((record) => bytesOf(record)));
    packets.push({ main: MDM_GP_SERVER_LIST, sub: start === 0 ? first : more, body });
  }
  return packets;
}

const kindEntry = (game: GameKind) =>
  fill(tagGameKind, { wKindID: game.kind, szKindName: toGbk(nameOf(game)) });

const entry = ({ game, id, station, port, name, mode }: RoomInfo, online: number) =>
  fill(tagGameServer, {
    wKindID: game.kind,
    wServerID: id,
    wStationID: station,
    wServerPort: port,
    dwOnLineCount: online,
    szServerName: toGbk(name),
    cbRoomMode: mode,
    wRoomGenre: GAME_GENRE_GOLD,
  });

/**
 * A limit of 0 yields 0 in place of its flag, so minGold 1000 with maxGold 0 sets the minimum flag
 * alone.
 */
function limits({ game, id, base, minGold, maxGold, station }: RoomInfo) {
  const { ROOM_LIMIT_GOLD_MIN, ROOM_LIMIT_GOLD_MAX } = ROOM_LIMIT;
  return fill(tagGameServerEx, {
    wKindID: game.kind,
    wServerID: id,
    dwGameLimitMask: (minGold && ROOM_LIMIT_GOLD_MIN) | (maxGold && ROOM_LIMIT_GOLD_MAX),
    lGoldLeast: minGold,
    lGoldMost: maxGold,
    szRule: station === 5 ? '' : toGbk(JSON.stringify({ desc: `底分${base}` })),
  });
}
