import { SUB_GR_USER_REQ_LOOK_USER, SUB_GR_USER_SIT_REQ } from '../../base/CMD_Game';
import { MSG_LOGON_ELSEWHERE } from '../../base/class_global_data';
import { ROOMMODE_MATCH } from '../../base/GlobalDef';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { set } from '../../base/record';
import {
  CODE_CONNECT_CLOSE,
  CODE_LOGON_ERROR,
  CODE_NOCONNECT,
  FRIEND_TABLE_GONE,
} from '../../base/room/callbacks';
import { g_the_game_room } from '../../base/room/class_game_room';
import { BAD_DATA } from '../../base/socket/class_game_socket';
import { stage } from '../../engine';
import { tell, toast } from '../../Public/speech';
import type { Concern } from '../Concern';
import type { Table } from '../Table';
import type { DissolveVote } from './DissolveVote';
import { StateWait } from './StateWait';
import type { WaysOut } from './WaysOut';

/** Seconds between attempts, as at the gate. */
const PAUSE = 3;
/** Seconds until the attempts end. A friend table keeps its seats that long, and no hand lasts longer. */
const SEAT_KEPT = 600;

const LINE_LOST = '网络连接断开，尝试重新连接...';

/** An ongoing reconnection. */
interface Search {
  /** Message for the player. */
  text: string;
  /** Request to make in the room, and the user that it names. */
  readonly purpose: readonly [request: number, userId: number];
  /** Time when the connection was lost, in seconds of the stage. */
  readonly since: number;
  /** Whether no attempt is under way, and the next one follows after the pause. */
  isPausing: boolean;
  /** Whether the room has accepted the player, and the table follows. */
  isInRoom: boolean;
}

/** Reconnects after a lost connection, while the table stays on the screen. */
export class WayBack implements Concern {
  private search: Search | null = null;
  /** Time of the last attempt. */
  private triedAt = -PAUSE;
  readonly state = new StateWait(this.table, () => this.missState());

  constructor(
    private readonly table: Table,
    private readonly waysOut: WaysOut,
    private readonly vote: DissolveVote,
  ) {}

  readonly hears = { [MSG_LOGON_ELSEWHERE]: this.giveWay };

  /** Called when the scene asks for the state of the table. */
  enter() {
    this.state.begin(false);
  }

  clear() {
    this.state.forget();
  }

  /** Whether the table does not show what the server has: the line is lost, or the new state has yet to come. */
  get isUnderWay() {
    return this.table.isLineLost || this.state.isOutdated;
  }

  lineLost() {
    this.seek(LINE_LOST);
  }

  lineSilent() {
    this.seek('网络连接超时，尝试重新连接...');
  }

  /** Covers the table at the first attempt only: during later ones the player may want to leave. */
  begins() {
    if (this.waited < PAUSE) this.showWait('正在进入游戏房间...');
  }

  /**
   * Handles the end of an attempt. If the server can't be reached, another one follows; after a refusal the
   * player returns to the lobby.
   */
  ends(code: number, text: string, errCode: number) {
    const { table } = this;
    const isLost = code === CODE_NOCONNECT || code === CODE_CONNECT_CLOSE;
    if (!isLost && code !== CODE_LOGON_ERROR) {
      if (this.search) this.search.isInRoom = true;
      if (!g_the_game_room.hasSeat) this.state.loseSeat();
      return this.showWait('正在进入游戏...');
    }
    table.m_pLoadingLayer?.ShowLoading(false);
    // After unreadable data a new connection would bring the same packet again.
    if (isLost && errCode !== BAD_DATA) return this.attemptFailed(text);
    this.endSearch();
    if (errCode === FRIEND_TABLE_GONE) table.on_btn_return_ok();
    else if (!this.waysOut.offerGold(text)) tell(text, () => table.on_btn_return_ok());
  }

  /** Attaches the table to the room session again. The server then sends its state. */
  isBack() {
    this.endSearch();
    toast('重新连接游戏成功');
    this.table.m_pLoadingLayer?.ShowLoading(false);
    this.state.begin(true);
    g_the_game_room.set_game_frame_callback(this.table);
  }

  /** Called when the state of the table comes. */
  stateComes() {
    if (!this.state.isOutdated) return this.state.end();
    this.vote.comeBack(this.state.end());
    this.waysOut.reconsider();
  }

  /** Enters the table anew, unless the line is lost, too: then that is under way. */
  private missState() {
    if (g_the_game_room._the_game_socket.get_connect_status()) this.lineSilent();
  }

  /** Starts the attempts. Not at a friend table that is over: its bill stays until the player closes it. */
  private seek(text: string) {
    const { table } = this;
    if (table.data.m_bDiss) return;
    this.state.lose();
    // Waits if the last attempt is recent, so that a connection that breaks again and again is not opened in
    // every frame.
    const isPausing = stage.time - this.triedAt < PAUSE;
    this.search = { text, purpose: this.purpose, since: stage.time, isPausing, isInRoom: false };
    this.hangUp();
    toast(text);
    table.schedule(this.goOn, PAUSE);
    // The other device may play on this seat.
    if (g_the_web_socket.isElsewhere) g_the_web_socket.giveWay();
    else if (!isPausing) this.goBackIn(this.search);
  }

  /**
   * Leaves the seat to another device where the user has logged on. The search goes on when the user takes the
   * account back.
   */
  private giveWay(isElsewhere: boolean) {
    const { search, table } = this;
    if (!search || !table.isLineLost) return;
    this.hangUp();
    table.m_pLoadingLayer?.ShowLoading(false);
    const text = isElsewhere ? '您的帐号在其他设备登录，已停止重新连接' : LINE_LOST;
    set(search, { text, isPausing: true, isInRoom: false });
  }

  /** Ends the connection to the room. The table hears of the next one, too. */
  private hangUp() {
    this.table.close_game();
    g_the_game_room.set_game_room_callback(this.table);
  }

  /** Seconds since the line was lost. */
  private get waited() {
    return this.search ? stage.time - this.search.since : 0;
  }

  /**
   * Repeats the message, and starts the next attempt after its pause. Ends when the player has left the room.
   */
  private readonly goOn = () => {
    const { search, table } = this;
    if (!search || !table.isLineLost) return this.endSearch();
    toast(search.text, PAUSE);
    if (g_the_web_socket.isElsewhere) return;
    if (search.isPausing) this.goBackIn(search);
    else if (!search.isInRoom) table.m_pLoadingLayer?.ShowLoading(false);
  };

  private goBackIn(search: Search) {
    search.isPausing = search.isInRoom = false;
    this.triedAt = stage.time;
    this.table.re_enter_game(this.table);
    const [request, userId] = search.purpose;
    if (request) g_the_game_room.set_action_type(request, userId, '');
  }

  private attemptFailed(text: string) {
    if (this.search && this.waited < SEAT_KEPT) {
      this.search.isPausing = true;
      return;
    }
    this.endSearch();
    tell(text);
  }

  private endSearch() {
    this.search = null;
    this.table.unschedule(this.goOn);
    this.table.m_pTastLayer.node.active = false;
  }

  /**
   * The request for the way back: to the hand or friend table that was left, to the watched player, or none.
   */
  private get purpose(): Search['purpose'] {
    const { table } = this;
    if (table.get_room_data()._int_room_mode === ROOMMODE_MATCH) return [0, 0];
    const watched = table.isOnlooker && table.playerAt(table.get_self_chair_id());
    if (watched) return [SUB_GR_USER_REQ_LOOK_USER, watched.dwUserID];
    const wantsOwnPlace = table.hasHand || table.isFriendTable || table.isOnlooker;
    return [wantsOwnPlace ? SUB_GR_USER_SIT_REQ : 0, 0];
  }

  private showWait(text: string) {
    const { m_pLoadingLayer: loading } = this.table;
    if (loading) loading.ShowLoading(true);
    else toast(text);
  }
}
