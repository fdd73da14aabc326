import { GS_FREE } from '../base/CMD_Frame';
import { SUB_GR_USER_REQ_LOOK_USER, SUB_GR_USER_SIT_REQ } from '../base/CMD_Game';
import { ROOMMODE_MATCH } from '../base/GlobalDef';
import { CODE_CONNECT_CLOSE, CODE_LOGON_ERROR, CODE_NOCONNECT } from '../base/room/callbacks';
import { g_the_game_room } from '../base/room/class_game_room';
import { TableExit } from './TableExit';

/** By this error code the room session says that it has no friend table for the user. */
const FRIEND_TABLE_GONE = -5;

/** A line that was lost is found again, while the table stays on the screen. */
export abstract class TableReturn extends TableExit {
  /** The table shows what was true before the line was lost. */
  private isOutdated = false;

  override on_socket_close(_text = '') {
    this.say('网络连接断开，尝试重新连接...');
    this.goBackIn();
  }

  override on_socket_timeout(_text = '') {
    this.say('网络连接超时，尝试重新连接...');
    this.m_pLoadingLayer?.ShowLoading(false);
    this.goBackIn();
  }

  override on_enter_room_start() {
    this.showWait('正在进入游戏房间...');
  }

  /** Without a line the table is only a picture: whoever has read why goes back to the lobby. */
  override on_enter_room_finish(code: number, text: string, errCode: number) {
    const isRefused = code === CODE_LOGON_ERROR;
    if (isRefused && errCode === FRIEND_TABLE_GONE) return this.on_btn_return_ok();
    const isLost = code === CODE_NOCONNECT || code === CODE_CONNECT_CLOSE;
    if (!isRefused && !isLost) return this.showWait('正在进入游戏...');
    this.m_pLoadingLayer?.ShowLoading(false);
    if (!isRefused || !this.offerGold(text)) this.tell(text, this.on_btn_return_ok);
  }

  override StartGame() {
    this.say('重新连接游戏成功');
    this.m_pLoadingLayer?.ShowLoading(false);
    this.isOutdated = true;
    g_the_game_room.set_game_frame_callback(this);
  }

  /** The game reads its own record after this, and draws what the server says next. */
  override on_game_scene_message(status: number, _isLookingOn: boolean, _view: DataView, _size: number) {
    this.set_game_status(status);
    if (this.isOutdated) this.Clear();
    this.isOutdated = false;
    this.UpdateButton();
    return true;
  }

  private goBackIn() {
    const [request, userId] = this.purpose;
    this.re_enter_game(this);
    if (request) g_the_game_room.set_action_type(request, userId, '');
  }

  /** Whoever played goes back to that hand or hears that it is gone, and whoever looked on looks on. */
  private get purpose(): [request: number, userId: number] {
    if (g_the_game_room._the_room_data._int_room_mode === ROOMMODE_MATCH) return [0, 0];
    const watched = this.isOnlooker && this.playerAt(this.get_self_chair_id());
    if (watched) return [SUB_GR_USER_REQ_LOOK_USER, watched.dwUserID];
    const hasGame = this.isFriendTable || this.get_game_status() !== GS_FREE;
    return [hasGame ? SUB_GR_USER_SIT_REQ : 0, 0];
  }

  private showWait(text: string) {
    if (this.m_pLoadingLayer) this.m_pLoadingLayer.ShowLoading(true);
    else this.say(text);
  }
}
