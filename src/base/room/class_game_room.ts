import { guard, isAlive } from '../../engine';
import {
  CMD_GR_Message,
  MDM_GR_INFO,
  MDM_GR_LOGON,
  MDM_GR_STATUS,
  MDM_GR_SYSTEM,
  MDM_GR_USER,
  SMT_CLOSE_ROOM,
  SMT_INTERMIT_LINE,
  SUB_GR_MESSAGE,
} from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import type { tagUserData } from '../GlobalDef';
import {
  IPC_SUB_CLOSE_FRAME,
  IPC_SUB_SOCKET_CLOSE,
  IPC_SUB_SOCKET_TIMEOUT,
  MDM_GF_FRAME,
  MDM_GF_GAME,
} from '../GlobalFrame';
import { FRIEND_STATION, struct_game_data, struct_room_data } from '../lobby_define';
import type { WireRecord } from '../record';
import { g_the_class_record } from '../replay/class_record';
import { AddressWalker } from '../socket/AddressWalker';
import { readBody } from '../socket/bodies';
import { BAD_DATA } from '../socket/class_game_socket';
import { serverAddresses } from '../socket/serverAddresses';
import { REFUSED } from '../socket/texts';
import { fromGbk } from '../tools/encodings';
import { speech } from '../tools/speech';
import {
  CODE_CONNECT_CLOSE,
  CODE_LOGON_ERROR,
  CODE_NOCONNECT,
  CODE_SUCCESS,
  type class_game_frame_callback,
  type RoomOwner,
} from './callbacks';
import { tableList } from './class_game_table';
import { Entry } from './Entry';
import { isAtTable, People, type tagUserDataEx } from './People';
import { Playback } from './Playback';
import { Requests } from './Requests';
import { roomLimitFor } from './roomLimits';
import { SceneChannel } from './SceneChannel';
import { TableNews } from './TableNews';
import { UserNews } from './UserNews';

/**
 * After so many connections with unreadable data within so many milliseconds, the scene is closed instead of
 * reconnecting.
 */
const MOST_BAD_LINES = 3;
const BAD_LINES_WITHIN = 60_000;
/** Bytes of a system message before its text. */
const MESSAGE_HEAD = 4;

/**
 * The session with a room server. It holds the connection and hands each packet to the part that handles it.
 * During the entry an owner gets the events; then the scene at the table gets them through `channel`.
 */
export class class_game_room extends AddressWalker {
  _the_game_data = new struct_game_data();
  _the_room_data = new struct_room_data();
  _ptr_game_room_callback: RoomOwner | null = null;
  protected override patience = 100;
  private badLines: number[] = [];
  /** Whether the users are those of a replay. */
  private isReplayed = false;
  private isTableShown = false;

  readonly people = new People();
  readonly channel = new SceneChannel(this.people, () => this.owner !== null);
  readonly requests = new Requests(this, this.people);
  readonly playback = new Playback(this.playAgain.bind(this), () => this._bool_in_gamescene);
  private readonly entry = new Entry(this, this.people, this.requests);
  private readonly userNews = new UserNews(this, this.people, this.channel);
  private readonly tableNews = new TableNews(this, this.people, this.channel);

  // Entering and leaving

  /** Enters the last room of the list whose limits the user meets. */
  init_game_room() {
    const room = g_the_global_data._vector_room_data.findLast((each) => roomLimitFor(each) === 0);
    return room !== undefined && this.init_game_room2(g_the_global_data._the_game_data, room);
  }

  /**
   * Enters a room. Returns false if there is no address. The request to make inside can be set right after
   * this call.
   */
  init_game_room2(game: struct_game_data, room: struct_room_data) {
    this.playback.isRunning = false;
    this.isReplayed = false;
    this.people.ownId = g_the_global_data._the_user_data._int_user_id;
    this._the_game_data = game;
    this._the_room_data = room;
    this.people.forget(1);
    const addresses = serverAddresses().filter((address) => address !== '');
    if (addresses.length === 0) {
      this.on_no_address_left(0);
      return false;
    }
    this.owner?.on_enter_room_start();
    return this.try_addresses(addresses, room._int_port);
  }

  protected on_line() {
    this.entry.logOn();
  }

  protected on_no_address_left(code: number) {
    this.entryEnds(CODE_NOCONNECT, '连接游戏服务失败', code);
  }

  /**
   * Reports the end of an entry. After a failure the request is dropped, because the next entry has its own.
   */
  entryEnds(code: number, text: string, errCode: number) {
    if (code !== CODE_SUCCESS) this.entry.comeFor(0);
    guard(() => this.owner?.on_enter_room_finish(code, text, errCode));
  }

  /**
   * Handles a refusal by the server: reports it to the owner during the entry, later to the scene, whose game
   * ends. But a player who has asked for another table when the hand began is still in it, with their gold, and the
   * scene goes back there.
   */
  refused(reason: string, errCode: number) {
    const text = reason || REFUSED;
    const hasHand = this.channel.scene?.hasHand;
    this.drop_line();
    if (this.owner) this.entryEnds(CODE_LOGON_ERROR, text, errCode);
    else this.channel.tellEnd(hasHand ? IPC_SUB_SOCKET_CLOSE : IPC_SUB_CLOSE_FRAME, text);
  }

  /** Starts the game, if the own user has a place at a table. */
  start_game_client() {
    if (!isAtTable(this.people.need(this.people.ownId))) return false;
    const { owner } = this;
    // From here on the game's scene gets all events.
    this._ptr_game_room_callback = null;
    owner?.StartGame();
    return true;
  }

  /** Whether the user sits at a table, also while that is still loading. Nobody does in a replay. */
  get hasSeat() {
    const { own } = this.people;
    return own !== null && isAtTable(own) && !this.isReplayed;
  }

  /** Leaves the room without telling the server. The data of room and table is kept for a return. */
  close_room() {
    this.drop_line();
    this.entry.comeFor(0);
    this.playback.isRunning = false;
    this._ptr_game_room_callback = null;
    this.channel.scene = null;
    this.people.ownId = 0;
    this.people.tables = tableList(0);
    this.people.forget(2);
    this.people.names.clear();
  }

  private get owner() {
    return isAlive(this._ptr_game_room_callback) ? this._ptr_game_room_callback : null;
  }

  // The connection

  override update() {
    super.update();
    this.channel.update();
    this.playback.update();
  }

  protected override drop_line() {
    this.channel.forgetUntold();
    super.drop_line();
  }

  on_socket_close(reason: number) {
    if (this.is_trying) this.attempt_failed(reason);
    else this.lineLost(reason);
  }

  /**
   * Reports a silent server. A scene reconnects by itself; for a user who is still entering the connection is
   * ended.
   */
  override on_socket_timeout() {
    if (this.channel.tellEnd(IPC_SUB_SOCKET_TIMEOUT, '网络连接已超时，请尝试重新进入房间。')) return;
    this.drop_line();
    this.lineLost(0);
  }

  private lineLost(reason: number) {
    const sub = this.isHopeless(reason) ? IPC_SUB_CLOSE_FRAME : IPC_SUB_SOCKET_CLOSE;
    if (this.channel.tellEnd(sub, '网络连接已断开，请尝试重新进入房间。')) return;
    this.entryEnds(CODE_CONNECT_CLOSE, '与服务器断开连接', reason);
  }

  /** Whether reconnecting is useless, because the same unreadable packet has come several times. */
  private isHopeless(reason: number) {
    if (reason !== BAD_DATA) return false;
    const now = Date.now();
    this.badLines = [...this.badLines.filter((time) => now - time < BAD_LINES_WITHIN), now];
    return this.badLines.length >= MOST_BAD_LINES;
  }

  // Received packets

  /**
   * Handles a packet. If a part can't read it, the connection is ended, and the player gets a message. But a
   * callback may have left the room or entered another: what is left of the packet then concerns nobody.
   */
  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    const line = this._the_game_socket;
    const isCurrent = () => line === this._the_game_socket;
    if (!this.ownerLetsPass(main, sub, view, size) || !isCurrent()) return true;
    let isAccepted = false;
    let fault = '';
    try {
      isAccepted = this.dispatch(main, sub, view, size);
    } catch (error) {
      if (isCurrent()) fault = this.describe(error, main, sub, size);
    }
    guard(() => this.owner?.on_socket_receive_after?.(main, sub, view, size));
    if (!isAccepted && isCurrent()) line.break_off();
    // Last, because the words about the closed connection would take its place.
    if (fault) speech.tell(fault);
    return true;
  }

  private ownerLetsPass(...packet: Parameters<class_game_room['on_socket_receive']>) {
    let isLetPass = true;
    guard(() => {
      isLetPass = this.owner?.on_socket_receive_before?.(...packet) ?? true;
    });
    return isLetPass;
  }

  private describe(error: unknown, ...packet: [main: number, sub: number, size: number]) {
    console.error(error);
    const place = [...packet, this.people.clearedBy, this.people.lastComer].join('-');
    const reason = error instanceof Error ? error.message : error;
    return `数据处理异常，请及时截图联系客服！(${place}), e=${reason}`;
  }

  private dispatch(main: number, sub: number, view: DataView, size: number) {
    switch (main) {
      case MDM_GF_GAME:
      case MDM_GF_FRAME:
        return this.channel.relay(main, sub, view, size);
      case MDM_GR_USER:
        return this.userNews.take(sub, view, size);
      case MDM_GR_STATUS:
        return this.tableNews.take(sub, view, size);
      case MDM_GR_LOGON:
        return this.entry.take(sub, view, size);
      case MDM_GR_INFO:
        return this.tableNews.takeRoom(sub, view, size);
      case MDM_GR_SYSTEM:
        return this.takeMessage(sub, view, size);
      default:
        return true;
    }
  }

  /** Handles a message of the room server. Only those that end the stay matter. */
  private takeMessage(sub: number, view: DataView, size: number) {
    if (sub !== SUB_GR_MESSAGE) return true;
    const message = readBody(CMD_GR_Message, view, size, MESSAGE_HEAD + 1);
    if (message?.wMessageLength !== size - MESSAGE_HEAD) return false;
    if (message.wMessageType & (SMT_CLOSE_ROOM | SMT_INTERMIT_LINE)) {
      this.channel.tellEnd(IPC_SUB_CLOSE_FRAME, fromGbk(message.szContent));
    }
    return true;
  }

  /** Handles a packet of a replay. There was no log-on to set the own id. */
  private playAgain(...packet: Parameters<class_game_room['on_socket_receive']>) {
    this.isReplayed = true;
    this.people.ownId ||= this.people.viewerId;
    this.on_socket_receive(...packet);
  }

  // Scenes and scripts use the room by these names

  /** Whether the room has friend tables, which have a number and rules of their own. */
  get isFriendRoom() {
    return this._the_room_data._int_station === FRIEND_STATION;
  }
  get _int_user_id() {
    return this.people.ownId;
  }
  readonly _map_user_data = this.people.users;
  readonly _map_user_data_ex = this.people.names;
  get _vector_game_table() {
    return this.people.tables;
  }
  /** The own friend table, until the server sends the next one. */
  get _the_table_info2() {
    return this.tableNews.info;
  }
  set _the_table_info2(info) {
    this.tableNews.info = info;
  }
  select_user_data = this.people.find.bind(this.people);

  set_game_room_callback(owner: RoomOwner | null) {
    this._ptr_game_room_callback = owner;
  }
  get _ptr_game_frame_callback() {
    return this.channel.scene;
  }
  /** Attaches the scene at the table, and sends it the table and its users. */
  set_game_frame_callback(scene: class_game_frame_callback) {
    this.channel.attach(scene, this._the_game_data, this._the_room_data);
  }

  /** Sets the request to make after entering. */
  set_action_type = this.entry.comeFor.bind(this.entry);
  set_action_type2 = this.entry.comeForMatch.bind(this.entry);
  get _int_action_type() {
    return this.entry.purpose;
  }
  get _str_action_data() {
    return this.entry.text;
  }
  get _str_invite_users() {
    return this.entry.invited;
  }
  set _str_invite_users(userIds) {
    this.entry.invited = userIds;
  }

  sit_down = this.requests.sit_down.bind(this.requests);
  sit_down2 = this.requests.sit_down2.bind(this.requests);
  sit_and_ready = this.requests.sit_and_ready.bind(this.requests);
  sit_down_from_look = this.requests.sit_down_from_look.bind(this.requests);
  look_user = this.requests.look_user.bind(this.requests);
  join_table = this.requests.join_table.bind(this.requests);
  new_table = this.requests.new_table.bind(this.requests);
  enter_match = () => this.requests.enter_match(this.entry.match);
  stand_up = this.requests.stand_up.bind(this.requests);
  /** Returns false if the connection is down. */
  send_data_to_server(main: number, sub: number) {
    return this._the_game_socket.send_data(main, sub);
  }
  /** Sends the first `size` bytes of the record. */
  send_data_to_server2(main: number, sub: number, record: WireRecord | null, size: number) {
    return this._the_game_socket.send_data2(main, sub, record ?? undefined, size);
  }
  /** These do nothing: packets are never held back. */
  pause_message = () => 0;
  restore_message = () => 0;

  // Replays

  get _bool_start_play_record_tag() {
    return this.playback.isRunning;
  }
  set _bool_start_play_record_tag(isRunning) {
    this.playback.isRunning = isRunning;
  }
  /** Whether a scene shows the table. It sets this itself, and it no longer holds when that scene has gone. */
  get _bool_in_gamescene() {
    return this.isTableShown && this.channel.scene?.isValid === true;
  }
  set _bool_in_gamescene(isShown) {
    this.isTableShown = isShown;
  }
  get _int_record_speed() {
    return this.playback.speed;
  }
  set _int_record_speed(speed) {
    this.playback.speed = speed;
  }
  /** Number of the next packet, counted from 1. */
  get _int_cur_byte() {
    return this.playback.played + 1;
  }
  set _int_cur_byte(next) {
    this.playback.played = next - 1;
  }
  get _int_total_byte() {
    return this.playback.total;
  }
  set _int_total_byte(total) {
    this.playback.total = total;
  }
  record_update = this.playback.step.bind(this.playback);
  set_fast = this.playback.faster.bind(this.playback);
  set_back = this.playback.slower.bind(this.playback);
  set_pause_and_play = this.playback.playOrPause.bind(this.playback);
  /** Ends the replay, and its download if that is still running. */
  stop_play_socket() {
    this.playback.isRunning = false;
    this.isTableShown = false;
    this.channel.scene = null;
    g_the_class_record._records_all_buff_length = 0;
    g_the_class_record.Close_socket();
  }

  // Scripts may call these names; the client itself needs none of them.
  get _the_room_data_ext() {
    return this.people.room;
  }
  readonly _the_match_data = this.entry.match;
  get _int_action_param() {
    return this.entry.userId;
  }
  get _clear_user_map_position() {
    return this.people.clearedBy;
  }
  get _temp_come_user_id() {
    return this.people.lastComer;
  }
  insert_user_data(user: tagUserData | null, names: tagUserDataEx) {
    if (user) this.people.add(user, names);
    return Boolean(user);
  }
  delete_user_data(userId: number) {
    const user = this.people.find(userId);
    if (user) this.people.remove(user);
    return Boolean(user);
  }
  send_data_to_client = this.channel.tell.bind(this.channel);
  send_data_to_client2 = this.channel.tell.bind(this.channel);
}

export const g_the_game_room = new class_game_room();
