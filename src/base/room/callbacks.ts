import { Component } from '../../engine';
import type { CMD_Command } from '../GlobalDef';

/** Outcomes of entering a room. */
export const CODE_SUCCESS = 0;
export const CODE_NOCONNECT = 1;
export const CODE_LOGON_ERROR = 2;
export const CODE_SIT_ERROR = 3;
export const CODE_CONNECT_CLOSE = 4;

/** Error codes of the session's own: the user's friend table no longer exists; a seat was refused. */
export const FRIEND_TABLE_GONE = -5;
export const SEAT_REFUSED = -666;

/** The part of the client that enters a room. It gets the events of the entry, until the game takes over. */
export interface RoomOwner {
  on_enter_room_start(): void;
  /** `code` is one of the `CODE_` values, `errCode` comes from the server or the socket. */
  on_enter_room_finish(code: number, text: string, errCode: number): void;
  /** The user has a seat: the game's scene can start. */
  StartGame(): void;
  /** Gets every packet first; false keeps it from the session. */
  on_socket_receive_before?(main: number, sub: number, view: DataView, size: number): boolean;
  on_socket_receive_after?(main: number, sub: number, view: DataView, size: number): boolean;
}

export class class_match_callback extends Component {}

export class class_game_room_callback extends class_match_callback implements RoomOwner {
  on_enter_room_start() {}
  on_enter_room_finish(_code: number, _text: string, _errCode: number) {}
  StartGame() {}

  on_socket_receive_before(_main: number, _sub: number, _view: DataView, _size: number) {
    return true;
  }

  on_socket_receive_after(_main: number, _sub: number, _view: DataView, _size: number) {
    return true;
  }
}

/** A scene at a table. It gets all events there through one method. */
export abstract class class_game_frame_callback extends class_game_room_callback {
  /** Whether a hand is under way, to which the player can come back. */
  get hasHand() {
    return false;
  }

  /** Returns true if the message was handled. */
  abstract on_channel_message(command: CMD_Command, data: unknown, size: number): boolean;
}
