import { guard } from '../../engine';
import {
  CMD_GR_Message,
  MDM_GR_INFO,
  MDM_GR_LOGON,
  MDM_GR_SERVER_INFO,
  MDM_GR_STATUS,
  MDM_GR_SYSTEM,
  MDM_GR_USER,
  SMT_CLOSE_ROOM,
  SMT_INTERMIT_LINE,
  SUB_GR_MESSAGE,
} from '../CMD_Game';
import { IPC_SUB_CLOSE_FRAME, MDM_GF_FRAME, MDM_GF_GAME } from '../GlobalFrame';
import { readBody } from '../socket/bodies';
import { fromGbk } from '../tools/encodings';
import { words } from '../words';
import { RoomEntry } from './RoomEntry';

/** Bytes of a system message before its text. */
const MESSAGE_HEAD = 4;

/**
 * The conversation with one room server at a time. Each layer stands on the one before:
 * - `FrameRelay`: what the scene at the table is told
 * - `RoomLine`: the line, and who hears of it
 * - `RoomUsers`: who is in the room, and where they sit
 * - `RoomRequests`: what the user asks of it
 * - `RoomReplay`: rounds that are played again
 * - `UserMessages`: users come, move, win and lose
 * - `TableMessages`: tables fill, begin and end
 * - `RoomEntry`: the way in
 */
export class class_game_room extends RoomEntry {
  /** Nothing that a packet brings gets past this: what can't be handled ends the line, and somebody hears of it. */
  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    const line = this._the_game_socket;
    if (!this.ownerLetsPass(main, sub, view, size)) return true;
    const isAccepted = this.handle(main, sub, view, size);
    guard(() => this.owner?.on_socket_receive_after?.(main, sub, view, size));
    // Whoever was told of the packet may have left the room, or entered another.
    if (!isAccepted && line === this._the_game_socket) line.break_off();
    return true;
  }

  private ownerLetsPass(...packet: Parameters<class_game_room['on_socket_receive']>) {
    let isLetPass = true;
    guard(() => {
      isLetPass = this.owner?.on_socket_receive_before?.(...packet) ?? true;
    });
    return isLetPass;
  }

  private handle(main: number, sub: number, view: DataView, size: number) {
    try {
      return this.dispatch(main, sub, view, size);
    } catch (error) {
      console.error(error);
      const place = [main, sub, size, this._clear_user_map_position, this._temp_come_user_id].join('-');
      const reason = error instanceof Error ? error.message : error;
      words.tell(`数据处理异常，请及时截图联系客服！(${place}), e=${reason}`);
      return false;
    }
  }

  private dispatch(main: number, sub: number, view: DataView, size: number) {
    switch (main) {
      case MDM_GF_GAME:
      case MDM_GF_FRAME:
        return this.on_socket_main_game_frame(main, sub, view, size);
      case MDM_GR_USER:
        return this.on_socket_main_user(main, sub, view, size);
      case MDM_GR_STATUS:
        return this.on_socket_main_status(main, sub, view, size);
      case MDM_GR_LOGON:
        return this.on_socket_main_logon(main, sub, view, size);
      case MDM_GR_INFO:
        return this.on_socket_main_info(main, sub, view, size);
      case MDM_GR_SYSTEM:
        return this.on_socket_main_system(main, sub, view, size);
      case MDM_GR_SERVER_INFO:
        return this.on_socket_main_server_info(main, sub, view, size);
      default:
        return true;
    }
  }

  /** Of the server's messages only those count that end the stay. */
  on_socket_main_system(_main: number, sub: number, view: DataView, size: number) {
    if (sub !== SUB_GR_MESSAGE) return true;
    const message = readBody(CMD_GR_Message, view, size, MESSAGE_HEAD + 1);
    if (message?.wMessageLength !== size - MESSAGE_HEAD) return false;
    if (message.wMessageType & (SMT_CLOSE_ROOM | SMT_INTERMIT_LINE)) {
      this.tellScene(IPC_SUB_CLOSE_FRAME, fromGbk(message.szContent));
    }
    return true;
  }

  on_socket_main_server_info(_main: number, _sub: number, _view: DataView, _size: number) {
    return true;
  }

  /** Leaves the room without a word to anybody. What is known of room and table stays for a way back. */
  close_room() {
    this.drop_line();
    this.set_action_type(0, 0, '');
    this._int_user_id = 0;
    this._ptr_game_room_callback = null;
    this._ptr_game_frame_callback = null;
    this._bool_in_gamescene = false;
    this._bool_start_play_record_tag = false;
    this._vector_game_table = [];
    this.forgetUsers(2);
    this._map_user_data_ex.clear();
  }

  // The scenes ask for both; packets never wait.
  pause_message() {
    return 0;
  }

  restore_message() {
    return 0;
  }
}

export const g_the_game_room = new class_game_room();
