import { SUB_GR_USER_REQ_LOOK_USER, SUB_GR_USER_SIT_REQ } from '../../base/CMD_Game';
import { ROOMMODE_MATCH } from '../../base/GlobalDef';
import { GS_FREE } from '../../base/GlobalFrame';
import { CODE_CONNECT_CLOSE, CODE_LOGON_ERROR, CODE_NOCONNECT } from '../../base/room/callbacks';
import { g_the_game_room } from '../../base/room/class_game_room';
import { tell, toast } from '../../Public/words';
import type { Table } from '../Table';
import type { WaysOut } from './WaysOut';

/** By this error code the room session says that it has no friend table for the user. */
const FRIEND_TABLE_GONE = -5;

/** A line that was lost is found again, while the table stays on the screen. */
export class WayBack {
  /** The table shows what was true before the line was lost. */
  private isOutdated = false;

  constructor(
    private readonly table: Table,
    private readonly waysOut: WaysOut,
  ) {}

  /** Of a friend table that is over the bill stays, as long as somebody reads it. */
  lineLost() {
    if (this.table.data.m_bDiss) return;
    toast('网络连接断开，尝试重新连接...');
    this.goBackIn();
  }

  lineSilent() {
    if (this.table.data.m_bDiss) return;
    toast('网络连接超时，尝试重新连接...');
    this.table.m_pLoadingLayer?.ShowLoading(false);
    this.goBackIn();
  }

  begins() {
    this.showWait('正在进入游戏房间...');
  }

  /** Without a line the table is only a picture: whoever has read why goes back to the lobby. */
  ends(code: number, text: string, errCode: number) {
    const { table } = this;
    const isRefused = code === CODE_LOGON_ERROR;
    if (isRefused && errCode === FRIEND_TABLE_GONE) return table.on_btn_return_ok();
    const isLost = code === CODE_NOCONNECT || code === CODE_CONNECT_CLOSE;
    if (!isRefused && !isLost) return this.showWait('正在进入游戏...');
    table.m_pLoadingLayer?.ShowLoading(false);
    if (!isRefused || !this.waysOut.offerGold(text)) tell(text, () => table.on_btn_return_ok());
  }

  /** The player has the seat again. What the table shows is about to be told anew. */
  isBack() {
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

  private goBackIn() {
    const [request, userId] = this.purpose;
    this.table.re_enter_game(this.table);
    if (request) g_the_game_room.set_action_type(request, userId, '');
  }

  /** Whoever played goes back to that hand or hears that it is gone, and whoever looked on looks on. */
  private get purpose(): [request: number, userId: number] {
    const { table } = this;
    if (table.get_room_data()._int_room_mode === ROOMMODE_MATCH) return [0, 0];
    const watched = table.isOnlooker && table.playerAt(table.get_self_chair_id());
    if (watched) return [SUB_GR_USER_REQ_LOOK_USER, watched.dwUserID];
    const hasGame = table.isFriendTable || table.get_game_status() !== GS_FREE;
    return [hasGame ? SUB_GR_USER_SIT_REQ : 0, 0];
  }

  private showWait(text: string) {
    const { m_pLoadingLayer: loading } = this.table;
    if (loading) loading.ShowLoading(true);
    else toast(text);
  }
}
