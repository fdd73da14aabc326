import { MDM_GR_USER, SUB_GR_USER_LEFT_GAME_REQ, SUB_GR_USER_STANDUP_REQ } from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { type CMD_Command, HEAD_SIZE, type tagUserData, type tagUserScore } from '../GlobalDef';
import {
  CMD_GF_Option,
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
  SUB_GF_USER_READY,
} from '../GlobalFrame';
import { sizeof } from '../lobby_define';
import type { WireRecord } from '../record';
import { class_game_frame_callback, type RoomOwner } from '../room/callbacks';
import { g_the_game_room } from '../room/class_game_room';
import { SessionNews } from './SessionNews';
import { Stay } from './Stay';
import { TablePackets } from './TablePackets';
import { TableRequests } from './TableRequests';
import { TableUsers } from './TableUsers';
import { chairOfView, viewOfChair } from './views';

/** Stands for the packet when a message has no body. */
const NO_BODY = new DataView(new ArrayBuffer(HEAD_SIZE));

/**
 * Base of the lobby and of every game scene. A scene attaches itself to the room session
 * (`set_game_frame_callback`), and then gets everything that happens at its table through the methods below.
 * It overrides those that it needs, and calls `super` in `onLoad`, `onDestroy`, `on_frame_message` and
 * `on_game_user_data`.
 */
export abstract class class_game_frame extends class_game_frame_callback {
  /** Game status and whether onlookers are allowed, as last sent by the server. */
  _the_option = new CMD_GF_Option();

  private readonly tableUsers = new TableUsers(this);
  private readonly sessionNews = new SessionNews(this, this.tableUsers);
  private readonly tableRequests = new TableRequests(this.tableUsers);
  private readonly tablePackets = new TablePackets(this);
  private readonly stay = new Stay(this);

  override onLoad() {
    this.stay.begin();
  }

  override onDestroy() {
    this.stay.end();
    this.tableUsers.info = null;
    this.tableUsers.players = [];
    this.tableUsers.onlookers = [];
  }

  // Events for scenes. Chat and messages come as lists of GBK bytes, for `GBK2UTF8`. A packet's body starts
  // at `HEAD_SIZE` of its view, which is only valid during the call.

  /** A packet of the game itself. */
  on_game_message(_sub: number, _view: DataView, _size: number) {
    return true;
  }

  /**
   * The state of the table, in the game's own record for that status: on entering, and after a reconnection.
   */
  on_game_scene_message(_status: number, _isLookingOn: boolean, _view: DataView, _size: number) {
    return true;
  }

  on_game_user_chat(_user: tagUserData, _gbkBytes: string) {
    return true;
  }

  /** A message of the server, with its `SMT_` bits. */
  on_system_message(_type: number, _gbkBytes: string) {
    return true;
  }

  /** A user took a seat or became an onlooker, also when changing from one to the other. */
  on_game_user_enter(_user: tagUserData, _chair: number, _isOnlooker: boolean) {}

  /** A user is about to leave, and is still in the table's lists. */
  on_game_user_left(_user: tagUserData, _chair: number, _isOnlooker: boolean) {}

  on_game_user_status(_user: tagUserData, _chair: number, _isOnlooker: boolean) {}

  /** Gold or score changed, or the own user arrived. */
  on_game_user_data(user: tagUserData, _chair: number, _isOnlooker: boolean) {
    const { _the_user_data, _bool_replay } = g_the_global_data;
    if (user.dwUserID === _the_user_data._int_user_id && !_bool_replay) {
      g_the_global_data.set_self_gold(user.lGold);
    }
  }

  /** The server ended the game; the text says why. */
  on_game_close(_text: string) {}

  /** The user has lost the seat a moment ago, and the server has not said why. */
  on_seat_lost() {}

  /** The connection is lost. A scene that can reconnect does so here, with `re_enter_game`. */
  on_socket_close(text: string) {
    this.on_game_close(text);
  }

  on_socket_timeout(text: string) {
    this.on_game_close(text);
  }

  /** The back key in a game, and in the lobby. */
  LeaveGame() {}
  LeaveLobby() {}

  // How events reach the scene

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

  on_config_message(command: CMD_Command, info: IPC_GF_ServerInfo, size: number) {
    return this.sessionNews.takeTable(command, info, size);
  }

  on_user_message(command: CMD_Command, data: unknown, size: number) {
    return this.sessionNews.takeUserMessage(command, data, size);
  }

  on_socket_message(command: CMD_Command, arrived: IPC_SocketPackage, size: number) {
    if (command.wSubCmdID !== IPC_SUB_SOCKET_RECV) return true;
    const { wMainCmdID: main, wSubCmdID: sub } = arrived.Command;
    const view = arrived.dataview ?? NO_BODY;
    const bodySize = size - sizeof(arrived);
    if (main === MDM_GF_FRAME) return this.on_frame_message(sub, view, bodySize);
    return main !== MDM_GF_GAME || this.on_game_message(sub, view, bodySize);
  }

  /** Handles a packet that all games share. Scenes call this first, and then handle their own ones. */
  on_frame_message(sub: number, view: DataView, size: number) {
    return this.tablePackets.take(sub, view, size);
  }

  on_control_message(command: CMD_Command, text: string) {
    switch (command.wSubCmdID) {
      case IPC_SUB_START_FINISH:
        this.tablePackets.askForTable();
        break;
      case IPC_SUB_CLOSE_FRAME:
        this.beClosed(text, false);
        break;
      case IPC_SUB_SOCKET_CLOSE:
        this.on_socket_close(text);
        break;
      case IPC_SUB_SOCKET_TIMEOUT:
        this.on_socket_timeout(text);
    }
    return true;
  }

  // Scenes and scripts use the table by these names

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

  // Users at the table

  get _the_server_info() {
    return this.tableUsers.info;
  }
  set _the_server_info(info) {
    this.tableUsers.info = info;
  }
  get _int_user_id() {
    return this.tableUsers.ownId;
  }
  set _int_user_id(id) {
    this.tableUsers.ownId = id;
  }
  /** Players by chair. */
  get _ptr_user_data() {
    return this.tableUsers.players;
  }
  get _list_look_user_data() {
    return this.tableUsers.onlookers;
  }
  set _list_look_user_data(users) {
    this.tableUsers.onlookers = users;
  }
  get _bool_look_mode() {
    return this.tableUsers.isLookingOn;
  }
  is_look_mode() {
    return this.tableUsers.isLookingOn;
  }
  get_server_data() {
    return this.tableUsers.info;
  }
  /** The players in the order of their chairs. */
  seatedUsers() {
    return this.tableUsers.seated;
  }
  /** The player on the chair, or else an onlooker who watches it. */
  get_user_data(chair: number) {
    return this.tableUsers.at(chair);
  }
  get_user_data_by_user_id(userId: number) {
    return this.tableUsers.find(userId);
  }
  get_self_user_data() {
    return this.tableUsers.own;
  }
  /** The own chair, or the watched one for an onlooker; -1 before it is known. */
  get_self_chair_id() {
    return this.get_self_user_data()?.wChairID ?? -1;
  }
  /** Turn a chair into its view, and a view into its chair; -1 before the own chair is known. */
  switch_to_view_id(chair: number) {
    return this.tableUsers.turn(viewOfChair, chair);
  }
  switch_to_chair_id(view: number) {
    return this.tableUsers.turn(chairOfView, view);
  }
  insert_user_data(user: tagUserData) {
    return this.tableUsers.add(user);
  }
  delete_user_data(userId: number) {
    return this.tableUsers.remove(userId);
  }
  update_user_data(userId: number, score: tagUserScore) {
    return this.tableUsers.takeScore(userId, score);
  }
  update_user_data2(userId: number, chair: number, status: number, delay: number) {
    return this.tableUsers.takeStatus(userId, chair, status, delay);
  }

  // Requests to the room server. They return false if the connection is down.

  send_data(main: number, sub: number) {
    return g_the_game_room.send_data_to_server(main, sub);
  }
  /** Sends the first `size` bytes of a record. */
  send_data2(main: number, sub: number, record: WireRecord | null, size: number) {
    return g_the_game_room.send_data_to_server2(main, sub, record, size);
  }
  /** Sends a request of the game itself: `send_data3` without a record, `send_data4` with one. */
  send_data3(sub: number) {
    return this.send_data(MDM_GF_GAME, sub);
  }
  send_data4(sub: number, record: WireRecord, size: number) {
    return this.send_data2(MDM_GF_GAME, sub, record, size);
  }
  send_ready_data(record: WireRecord | null = null, size = 0) {
    return this.send_data2(MDM_GF_FRAME, SUB_GF_USER_READY, record, size);
  }
  stand_up(isLeavingGame: boolean) {
    return g_the_game_room.stand_up(isLeavingGame);
  }
  sit_down() {
    return g_the_game_room.sit_down();
  }
  sit_and_ready() {
    return g_the_game_room.sit_and_ready();
  }
  /** Asks for a new seat; with `isLeavingFirst` gives the old one up before. */
  re_sit_down(isLeavingFirst = false) {
    if (isLeavingFirst) this.stand_up(true);
    this.sit_down();
    return true;
  }
  pause_message() {
    return g_the_game_room.pause_message();
  }
  restore_message() {
    return g_the_game_room.restore_message();
  }

  // Requests to the table, see `TableRequests`

  send_user_chat(gbkText: string) {
    return this.tableRequests.chat(gbkText);
  }
  send_appply_look(chair: number, userId: number) {
    return this.tableRequests.look(chair, userId);
  }
  send_allow_look(userId: number, isAllowed: boolean | number) {
    return this.tableRequests.allowLook(userId, isAllowed);
  }
  send_req_diss() {
    return this.tableRequests.dissolve();
  }
  send_resp_diss(opcode: number) {
    return this.tableRequests.answerDissolving(opcode);
  }
  send_voice(url: string, seconds: number) {
    return this.tableRequests.voice(url, seconds);
  }
  send_gift(userId: number, gift: number) {
    return this.tableRequests.gift(userId, gift);
  }

  // Leaving the table, and coming back

  /** Empties the table; with `isLeaving` tells the server that the user leaves. */
  close_frame(isLeaving: boolean) {
    if (isLeaving) {
      this.send_data(MDM_GR_USER, SUB_GR_USER_LEFT_GAME_REQ);
      this.send_data(MDM_GR_USER, SUB_GR_USER_STANDUP_REQ);
    }
    this.unschedule(this.on_seat_lost);
    this.tableUsers.clear();
  }
  /** Ends the stay that the server has ended, with or without a reason. */
  beClosed(text: string, isLeaving: boolean) {
    this.close_frame(isLeaving);
    this.on_game_close(text);
    if (!text) this.loseSeat();
  }
  /** Waits a moment: the server may still say why the user has lost the seat, or give another one. */
  loseSeat() {
    this.scheduleOnce(this.on_seat_lost, 1);
  }
  /** Leaves the table for good. */
  leave_game() {
    return this.stay.leave(true);
  }
  /** Leaves without telling the server: the seat stays taken, and the user can come back to it. */
  close_game() {
    return this.stay.leave(false);
  }
  doCloseGame() {
    this.close_game();
  }
  re_enter_game(owner: RoomOwner) {
    return this.stay.reenter(owner);
  }
  OnKeyBackPress() {
    this.stay.pressBack();
  }
  get lastTime() {
    return this.stay.awaySince;
  }
  get backTime() {
    return this.stay.longest;
  }
  get beginsAnew() {
    return this.stay.beginsAnew;
  }
  get reloadFlag() {
    return this.stay.onReturn;
  }
  set reloadFlag(flag) {
    this.stay.onReturn = flag;
  }
}
