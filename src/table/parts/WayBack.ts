import { SUB_GR_USER_REQ_LOOK_USER, SUB_GR_USER_SIT_REQ } from '../../base/CMD_Game';
import { ROOMMODE_MATCH } from '../../base/GlobalDef';
import { GS_FREE } from '../../base/GlobalFrame';
import { CODE_CONNECT_CLOSE, CODE_LOGON_ERROR, CODE_NOCONNECT } from '../../base/room/callbacks';
import { g_the_game_room } from '../../base/room/class_game_room';
import { BAD_DATA } from '../../base/socket/class_game_socket';
import { stage } from '../../engine';
import { tell, toast } from '../../Public/words';
import type { Table } from '../Table';
import type { WaysOut } from './WaysOut';

/** By this error code the room session says that it has no friend table for the user. */
const FRIEND_TABLE_GONE = -5;
/** Seconds between attempts, as at the gate. */
const PAUSE = 3;
/** Seconds for which the way is sought: a friend table keeps its seats so long, and no hand lasts longer. */
const SEAT_KEPT = 600;

/** The line is lost, and the table seeks the way back. */
interface Search {
  /** What the player reads meanwhile. */
  readonly text: string;
  /** What to ask for in the room: a request, and whom it is about. */
  readonly purpose: readonly [request: number, userId: number];
  /** When the line was lost, in seconds of the stage. */
  readonly since: number;
  /** No attempt is under way: the next one follows after the pause. */
  isPausing: boolean;
  /** The room has let the player in; the table comes next. */
  isInRoom: boolean;
}

/** A line that was lost is found again, while the table stays on the screen. */
export class WayBack {
  private search: Search | null = null;
  /** When the last attempt began. */
  private triedAt = -PAUSE;
  /** The table shows what was true before the line was lost. */
  private isOutdated = false;

  constructor(
    private readonly table: Table,
    private readonly waysOut: WaysOut,
  ) {}

  lineLost() {
    this.seek('网络连接断开，尝试重新连接...');
  }

  lineSilent() {
    this.seek('网络连接超时，尝试重新连接...');
  }

  /** Later attempts leave the table uncovered: whoever waits so long may want to leave. */
  begins() {
    if (this.waited < PAUSE) this.showWait('正在进入游戏房间...');
  }

  /** A server that can't be reached is tried again, what it refuses is final: then only the lobby is left. */
  ends(code: number, text: string, errCode: number) {
    const { table } = this;
    const isLost = code === CODE_NOCONNECT || code === CODE_CONNECT_CLOSE;
    if (!isLost && code !== CODE_LOGON_ERROR) {
      if (this.search) this.search.isInRoom = true;
      return this.showWait('正在进入游戏...');
    }
    table.m_pLoadingLayer?.ShowLoading(false);
    // The same packet would come again.
    if (isLost && errCode !== BAD_DATA) return this.attemptFailed(text);
    this.endSearch();
    if (errCode === FRIEND_TABLE_GONE) table.on_btn_return_ok();
    else if (!this.waysOut.offerGold(text)) tell(text, () => table.on_btn_return_ok());
  }

  /** The player has the seat again. What the table shows is about to be told anew. */
  isBack() {
    this.endSearch();
    toast('重新连接游戏成功');
    this.table.m_pLoadingLayer?.ShowLoading(false);
    this.isOutdated = true;
    g_the_game_room.set_game_frame_callback(this.table);
  }

  clearOutdated() {
    if (!this.isOutdated) return;
    this.isOutdated = false;
    this.table.Clear();
    // Of a vote that still goes on the server tells again.
    this.table.m_pDissRoomLayer.node.active = false;
    this.waysOut.reconsider();
  }

  /** Of a friend table that is over the bill stays, as long as somebody reads it. */
  private seek(text: string) {
    const { table } = this;
    if (table.data.m_bDiss) return;
    // A line that breaks again and again must not be asked for in every frame.
    const isPausing = stage.time - this.triedAt < PAUSE;
    this.search = { text, purpose: this.purpose, since: stage.time, isPausing, isInRoom: false };
    table.close_game();
    g_the_game_room.set_game_room_callback(table);
    toast(text);
    table.schedule(this.goOn, PAUSE);
    if (!isPausing) this.goBackIn(this.search);
  }

  /** Seconds since the line was lost. */
  private get waited() {
    return this.search ? stage.time - this.search.since : 0;
  }

  /** Says what goes on for as long as it does. Whoever leaves meanwhile gives up the room, and with it the search. */
  private readonly goOn = () => {
    const { search, table } = this;
    if (!search || !table.isLineLost) return this.endSearch();
    toast(search.text, PAUSE);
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

  /** Whoever played goes back to that hand or hears that it is gone, and whoever looked on looks on. */
  private get purpose(): Search['purpose'] {
    const { table } = this;
    if (table.get_room_data()._int_room_mode === ROOMMODE_MATCH) return [0, 0];
    const watched = table.isOnlooker && table.playerAt(table.get_self_chair_id());
    if (watched) return [SUB_GR_USER_REQ_LOOK_USER, watched.dwUserID];
    const hasHand = !table.traits.neverEnds && table.get_game_status() !== GS_FREE;
    return [hasHand || table.isFriendTable ? SUB_GR_USER_SIT_REQ : 0, 0];
  }

  private showWait(text: string) {
    const { m_pLoadingLayer: loading } = this.table;
    if (loading) loading.ShowLoading(true);
    else toast(text);
  }
}
