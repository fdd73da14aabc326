import type { RoomInfo } from '../../../server/rooms/catalogue';
import { PASSWORD } from '../../../server/testing/evening';
import { g_the_global_data } from '../../../src/base/class_global_data';
import { struct_game_data, struct_room_data } from '../../../src/base/lobby_define';
import { fill } from '../../../src/base/record';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import { sockets } from '../../../src/platform/sockets';
import type { MemorySocket } from './MemoryNetwork';

type Connect = (url: string) => MemorySocket;

/** Signs a user in at the client's own sessions, whose connections are in memory. */
export function signIn(connect: Connect, userId: number) {
  sockets.openWebSocket = (url) => connect(url) as unknown as WebSocket;
  Object.assign(g_the_global_data, { _str_login_addr: 'ws://memory/', _bool_replay: false });
  const user = g_the_global_data._the_user_data;
  user.reset();
  Object.assign(user, { _int_user_id: userId, _str_password_md5: PASSWORD });
}

/** A room as the log-on server lists it. */
export const listed = ({ id, station, mode, port, game }: RoomInfo) =>
  fill(struct_room_data, {
    _int_port: port,
    _int_station: station,
    _int_game_id: game.kind,
    _int_room_id: id,
    _int_room_mode: mode,
  });

/** Enters a room. In a gold room the client then asks for a seat, in others the caller sets the request. */
export function enterByClient(connect: Connect, userId: number, room: RoomInfo) {
  signIn(connect, userId);
  g_the_game_room.init_game_room2(new struct_game_data(), listed(room));
}
