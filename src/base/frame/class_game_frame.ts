import { g_the_global_data } from '../class_global_data';
import { byteList } from '../codec/text';
import { type CMD_Command, HEAD_SIZE } from '../GlobalDef';
import {
  CMD_GF_Info,
  CMD_GF_Message,
  CMD_GF_Option,
  CMD_GF_UserChat,
  type IPC_GF_ServerInfo,
  IPC_MAIN_CONCTROL,
  IPC_MAIN_CONFIG,
  IPC_MAIN_SOCKET,
  IPC_MAIN_USER,
  type IPC_SocketPackage,
  IPC_SUB_CLOSE_FRAME,
  IPC_SUB_SOCKET_CLOSE,
  IPC_SUB_SOCKET_RECV,
  IPC_SUB_SOCKET_TIMEOUT,
  IPC_SUB_START_FINISH,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SMT_CLOSE_GAME,
  SUB_GF_INFO,
  SUB_GF_MESSAGE,
  SUB_GF_OPTION,
  SUB_GF_SCENE,
  SUB_GF_USER_CHAT,
} from '../GlobalFrame';
import { readBuffer, sizeof } from '../lobby_define';
import { fill } from '../record';
import { g_the_game_room } from '../room/class_game_room';
import { readBody } from '../socket/bodies';
import { GBK2UTF8 } from '../tools/encodings';
import { FrameStay } from './FrameStay';

/** Stands for the packet when a message has no body. */
const NO_BODY = new DataView(new ArrayBuffer(HEAD_SIZE));

/**
 * Base of the lobby and of every game scene. Once a scene has attached itself to the room session
 * (`set_game_frame_callback`), everything at its table comes through here. Scenes override the hooks of
 * `FrameHooks`, and call `super` in `onLoad`, `onDestroy`, `on_frame_message` and `on_game_user_data`.
 *
 * Each layer stands on the one before:
 * - `FrameHooks`: what a scene may hear
 * - `FrameLine`: the way to the room server
 * - `FrameUsers`: players by chair, and who looks on
 * - `FrameUserMessages`: how they come, change and go
 * - `FrameRequests`: what a scene asks of its table
 * - `FrameStay`: leaving the table, coming back to it, the app out of sight
 */
export abstract class class_game_frame extends FrameStay {
  /** Game status and whether onlookers may come, as the server last said. */
  _the_option = new CMD_GF_Option();

  get_game_status() {
    return this._the_option.bGameStatus;
  }

  set_game_status(status: number) {
    this._the_option.bGameStatus = status;
  }

  is_allow_look() {
    return this._the_option.bAllowLookon !== 0;
  }

  get_game_data() {
    return g_the_global_data._the_game_data;
  }

  get_room_data() {
    return g_the_game_room._the_room_data;
  }

  on_channel_message(command: CMD_Command, data: unknown, size: number) {
    switch (command.wMainCmdID) {
      case IPC_MAIN_SOCKET:
        return this.on_socket_message(command, data as IPC_SocketPackage, size);
      case IPC_MAIN_CONFIG:
        return this.on_config_message(command, data as IPC_GF_ServerInfo, size);
      case IPC_MAIN_USER:
        return this.on_user_message(command, data, size);
      case IPC_MAIN_CONCTROL:
        return this.on_control_message(command, data as string);
      default:
        return true;
    }
  }

  on_socket_message(command: CMD_Command, arrived: IPC_SocketPackage, size: number) {
    if (command.wSubCmdID !== IPC_SUB_SOCKET_RECV) return true;
    const { wMainCmdID: main, wSubCmdID: sub } = arrived.Command;
    const view = arrived.dataview ?? NO_BODY;
    const bodySize = size - sizeof(arrived);
    if (main === MDM_GF_FRAME) return this.on_frame_message(sub, view, bodySize);
    return main !== MDM_GF_GAME || this.on_game_message(sub, view, bodySize);
  }

  /** A packet that all games share. Scenes handle the others after calling this. */
  on_frame_message(sub: number, view: DataView, size: number): boolean {
    switch (sub) {
      case SUB_GF_OPTION:
        readBuffer(this._the_option, HEAD_SIZE, view, HEAD_SIZE + size);
        return true;
      case SUB_GF_SCENE:
        return this.on_game_scene_message(this.get_game_status(), this.is_look_mode(), view, size);
      case SUB_GF_USER_CHAT:
        return this.takeChat(readBody(CMD_GF_UserChat, view, size, 16), size);
      case SUB_GF_MESSAGE:
        return this.takeMessage(readBody(CMD_GF_Message, view, size, 5), size);
      default:
        return true;
    }
  }

  on_control_message(command: CMD_Command, text: string) {
    switch (command.wSubCmdID) {
      case IPC_SUB_START_FINISH:
        this.askForTable();
        break;
      case IPC_SUB_CLOSE_FRAME:
        this.close_frame(false);
        this.on_game_close(text);
        break;
      case IPC_SUB_SOCKET_CLOSE:
        this.on_socket_close(text);
        break;
      case IPC_SUB_SOCKET_TIMEOUT:
        this.on_socket_timeout(text);
    }
    return true;
  }

  /** The server answers with the option and with how the table stands. */
  private askForTable() {
    const info = fill(CMD_GF_Info, { bAllowLookon: this._the_option.bAllowLookon });
    this.send_data2(MDM_GF_FRAME, SUB_GF_INFO, info, sizeof(info));
  }

  private takeChat(chat: CMD_GF_UserChat | undefined, size: number) {
    if (!chat || size !== 16 + chat.wChatLength) return false;
    const sender = this.get_user_data_by_user_id(chat.dwSendUserID);
    return !sender || this.on_game_user_chat(sender, byteList(chat.szChatMessage));
  }

  private takeMessage(message: CMD_GF_Message | undefined, size: number) {
    if (!message || size !== 4 + message.wMessageLength) return false;
    const text = byteList(message.szContent);
    this.on_system_message(message.wMessageType, text);
    if (message.wMessageType & SMT_CLOSE_GAME) {
      this.close_frame(true);
      this.on_game_close(GBK2UTF8(text));
    }
    return true;
  }
}
