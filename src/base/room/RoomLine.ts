import { guard, isAlive } from '../../engine';
import {
  CMD_GF_Message,
  IPC_MAIN_CONCTROL,
  IPC_SUB_CLOSE_FRAME,
  IPC_SUB_SOCKET_CLOSE,
  IPC_SUB_SOCKET_TIMEOUT,
  MDM_GF_FRAME,
  SMT_CLOSE_GAME,
  SUB_GF_MESSAGE,
} from '../GlobalFrame';
import { FRIEND_STATION, struct_game_data, struct_match_req_data, struct_room_data } from '../lobby_define';
import { readBody } from '../socket/bodies';
import { BAD_DATA } from '../socket/class_game_socket';
import { fromGbk } from '../tools/encodings';
import {
  CODE_CONNECT_CLOSE,
  CODE_LOGON_ERROR,
  CODE_NOCONNECT,
  CODE_SUCCESS,
  type RoomOwner,
} from './callbacks';
import { FrameRelay } from './FrameRelay';

/** Calls of `update` that an address gets; the last one gets more, because nothing comes after it. */
const PATIENCE = 100;
const LAST_PATIENCE = 600;
/** A line that carries something unreadable so many times within so long is not worth coming back to. */
const MOST_BAD_LINES = 3;
const BAD_LINES_WITHIN = 60_000;
/** Bytes of a message before its text, and one letter. */
const SHORTEST_MESSAGE = 5;

/** The line to a room server, and who hears of it: a scene at the table, else whoever is entering. */
export abstract class RoomLine extends FrameRelay {
  _ptr_game_room_callback: RoomOwner | null = null;
  _the_game_data = new struct_game_data();
  _the_room_data = new struct_room_data();

  /** What to ask for once the room has told all it holds: a request of `MDM_GR_USER`, or 0. */
  _int_action_type = 0;
  _int_action_param = 0;
  _str_action_data = '';
  readonly _the_match_data = new struct_match_req_data();
  private badLines: number[] = [];
  /** What a scene that is still loading has yet to hear. */
  private untold: [sub: number, text: string] | null = null;

  override update() {
    super.update();
    const { untold } = this;
    if (!untold || !this._ptr_game_frame_callback) return;
    this.untold = null;
    this.tellScene(...untold);
  }

  protected override drop_line() {
    this.untold = null;
    super.drop_line();
  }

  /** Friends have tables of their own there, with a number and rules. */
  get isFriendRoom() {
    return this._the_room_data._int_station === FRIEND_STATION;
  }

  set_game_room_callback(owner: RoomOwner | null) {
    this._ptr_game_room_callback = owner;
  }

  protected get owner() {
    return isAlive(this._ptr_game_room_callback) ? this._ptr_game_room_callback : null;
  }

  set_action_type(type: number, param: number, data: string) {
    this._int_action_type = type;
    this._int_action_param = param;
    this._str_action_data = data;
  }

  override start_srs_conn() {
    const isLast = this._int_curr_conn_index + 2 >= this._m_vec_srslist.length;
    this.patience = isLast ? LAST_PATIENCE : PATIENCE;
    return super.start_srs_conn();
  }

  protected on_no_address_left(code: number) {
    this.finishEntry(CODE_NOCONNECT, '连接游戏服务失败', code);
  }

  on_socket_close(reason: number) {
    if (this.is_trying) this.attempt_failed(reason);
    else this.lineLost(reason);
  }

  /** The scene comes back by itself. Whoever is still entering would wait for a server that says nothing. */
  override on_socket_timeout() {
    if (this.tellScene(IPC_SUB_SOCKET_TIMEOUT, '网络连接已超时，请尝试重新进入房间。')) return;
    this.drop_line();
    this.lineLost(0);
  }

  /** After a failure nothing is left to ask for: the next entry has its own purpose. */
  protected finishEntry(code: number, text: string, errCode: number) {
    if (code !== CODE_SUCCESS) this.set_action_type(0, 0, '');
    guard(() => this.owner?.on_enter_room_finish(code, text, errCode));
  }

  /** The server says no. Whoever is entering hears it; once a game runs, its scene does, and is over. */
  protected refused(text: string, errCode: number) {
    this.drop_line();
    if (this.owner) this.finishEntry(CODE_LOGON_ERROR, text, errCode);
    else this.tellScene(IPC_SUB_CLOSE_FRAME, text);
  }

  /**
   * False when no scene is there; one that is on its way hears it when it comes. A scene that stumbles over
   * it has heard it all the same.
   */
  protected tellScene(sub: number, text: string) {
    let isTaken = true;
    guard(() => {
      isTaken = this.send_data_to_client2(IPC_MAIN_CONCTROL, sub, text, text.length);
    });
    if (!isTaken) this.keepForScene(sub, text);
    return isTaken;
  }

  /** Of all that happens at the table meanwhile only its end can't be told again. */
  protected missed(main: number, sub: number, view: DataView, size: number) {
    const message =
      main === MDM_GF_FRAME &&
      sub === SUB_GF_MESSAGE &&
      readBody(CMD_GF_Message, view, size, SHORTEST_MESSAGE);
    if (!message || !(message.wMessageType & SMT_CLOSE_GAME)) return;
    this.keepForScene(IPC_SUB_CLOSE_FRAME, fromGbk(message.szContent));
  }

  /** Why the stay is over outranks that the line ends with it. */
  private keepForScene(sub: number, text: string) {
    if (!this.owner && this.untold?.[0] !== IPC_SUB_CLOSE_FRAME) this.untold = [sub, text];
  }

  private lineLost(reason: number) {
    const sub = this.isHopeless(reason) ? IPC_SUB_CLOSE_FRAME : IPC_SUB_SOCKET_CLOSE;
    if (this.tellScene(sub, '网络连接已断开，请尝试重新进入房间。')) return;
    this.finishEntry(CODE_CONNECT_CLOSE, '与服务器断开连接', reason);
  }

  /** Coming back would bring the same packet again. */
  private isHopeless(reason: number) {
    if (reason !== BAD_DATA) return false;
    const now = Date.now();
    this.badLines = [...this.badLines.filter((time) => now - time < BAD_LINES_WITHIN), now];
    return this.badLines.length >= MOST_BAD_LINES;
  }
}
