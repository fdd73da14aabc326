import { g_config } from '../base/class_config';
import { g_the_global_data } from '../base/class_global_data';
import { FRIEND_STATION } from '../base/lobby_define';
import { stage } from '../engine';

/** The scene of a game; undefined for one that this client does not bring. */
export function sceneOf(kind: number) {
  const scene = g_config.m_MapGameScene.find(kind);
  return scene && stage.hasScene(scene) ? scene : undefined;
}

/** The rooms from the log-on server whose games this client has. */
export const playableRooms = () =>
  g_the_global_data._vector_room_data.filter(({ _int_game_id }) => sceneOf(_int_game_id));

export const findRoom = (kind: number, roomId: number) =>
  playableRooms().find((room) => room._int_game_id === kind && room._int_room_id === roomId);

/** The room of a place, which the server sends as kind × 1000 + room id. */
export const roomAt = (place: number) => findRoom(Math.floor(place / 1000), place % 1000);

/** The rooms for friend tables of a game. */
export const friendServers = (kind: number) =>
  playableRooms().filter(
    ({ _int_game_id, _int_station }) => _int_game_id === kind && _int_station === FRIEND_STATION,
  );

export const hasFriendRoom = (kind: number) => friendServers(kind).length > 0;

/** Whether there is a game to choose for a new friend room. */
export const hasFriendGames = () => g_config.m_vSelectGame.some(hasFriendRoom);

const CAPSULE_MACHINE = 314;
export const capsuleMachine = () =>
  playableRooms().find(({ _int_game_id }) => _int_game_id === CAPSULE_MACHINE);
