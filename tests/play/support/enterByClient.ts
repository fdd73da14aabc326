import type { RoomInfo } from '../../../server/rooms/catalogue';
import { PASSWORD } from '../../../server/testing/evening';
import { g_the_global_data } from '../../../src/base/class_global_data';
import { struct_game_data, struct_room_data } from '../../../src/base/lobby_define';
import { fill } from '../../../src/base/record';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import { sockets } from '../../../src/platform/sockets';
import type { MemorySocket } from './MemoryNetwork';

/**
 * Enters a room with the client's own sessions over connections in memory. In a gold room the client then asks for a
 * seat, in others the caller sets the request.
 */
export function enterByClient(
  connect: (url: string) => MemorySocket,
  userId: number,
  { id, station, mode, port, game }: RoomInfo,
) {
  sockets.openWebSocket = (url) => connect(url) as unknown as WebSocket;
  Object.assign(g_the_global_data, { _str_login_addr: 'ws://memory/', _bool_replay: false });
  const user = g_the_global_data._the_user_data;
  user.reset();
  Object.assign(user, { _int_user_id: userId, _str_password_md5: PASSWORD });
  const data = fill(struct_room_data, {
    _int_port: port,
    _int_station: station,
    _int_game_id: game.kind,
    _int_room_id: id,
    _int_room_mode: mode,
  });
  g_the_game_room.init_game_room2(new struct_game_data(), data);
}
