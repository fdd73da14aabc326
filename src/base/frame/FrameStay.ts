import { stage } from '../../engine';
import { app } from '../../platform/app';
import { isH5, isIOS, isWeChatGame } from '../../platform/profile';
import { backKey } from '../backKey';
import { SUB_GR_USER_REQ_ENTER_MATCH_ROOM } from '../CMD_Game';
import {
  g_the_global_data,
  MSG_CLOSE_GAME,
  MSG_KEY_BACK_PRESS,
  SCENE_GAME,
  SCENE_ROOM,
} from '../class_global_data';
import { ROOMMODE_MATCH } from '../GlobalDef';
import { struct_match_req_data } from '../lobby_define';
import { returnToLogon } from '../logon/returnToLogon';
import { NotificationCenter } from '../NotificationCenter';
import { fill } from '../record';
import type { RoomOwner } from '../room/callbacks';
import { g_the_game_room } from '../room/class_game_room';
import { g_the_class_match } from '../room/class_match';
import { settings } from '../settings';
import { FrameRequests } from './FrameRequests';

/** Milliseconds after which a phone app that comes back begins anew. */
const APP_AWAY = 600_000;

/** What `reloadFlag` may say: stay, however long the user is away, or begin anew however short it was. */
export const STAY = 1;
export const BEGIN_ANEW = 2;

/** How a scene leaves its table and comes back to it, and what it does while the user is elsewhere. */
export abstract class FrameStay extends FrameRequests {
  /** When the app was last put away, and how long it may be, in milliseconds. */
  lastTime = 0;
  backTime = 0;
  /** 0, or what a screen wants of the next return: `STAY` before a file picker, `BEGIN_ANEW` before a payment. */
  reloadFlag = 0;

  override onLoad() {
    this.backTime = isWeChatGame() || isIOS() ? APP_AWAY : settings.secondsHidden * 1000;
    stage.events.on('hide', this.putAway, this);
    stage.events.on('show', this.comeBack, this);
    NotificationCenter.addObserver(MSG_KEY_BACK_PRESS, this, this.OnKeyBackPress);
    NotificationCenter.addObserver(MSG_CLOSE_GAME, this, this.doCloseGame);
  }

  override onDestroy() {
    stage.events.off('hide', this.putAway, this);
    stage.events.off('show', this.comeBack, this);
    NotificationCenter.removeObserver(MSG_KEY_BACK_PRESS, this);
    NotificationCenter.removeObserver(MSG_CLOSE_GAME, this);
    this._the_server_info = null;
    this._ptr_user_data = [];
    this._list_look_user_data = [];
  }

  /** Leaves the table for good. */
  leave_game() {
    return this.closeAll(true);
  }

  /** Leaves without telling the server: the seat stays taken, and the user may come back to it. */
  close_game() {
    return this.closeAll(false);
  }

  doCloseGame() {
    this.close_game();
  }

  /** Connects again to the same room. `owner` hears how it goes; once seated, it attaches itself anew. */
  re_enter_game(owner: RoomOwner) {
    this.close_game();
    g_the_game_room.set_game_room_callback(owner);
    const { _the_game_data, _the_room_data } = g_the_game_room;
    g_the_game_room.init_game_room2(_the_game_data, _the_room_data);
    if (_the_room_data._int_room_mode === ROOMMODE_MATCH) {
      const { matchID, matchOwner, gameRule } = g_the_class_match.get_match_data();
      const match = fill(struct_match_req_data, { matchID, matchOwner, gameRule });
      g_the_game_room.set_action_type2(SUB_GR_USER_REQ_ENTER_MATCH_ROOM, match);
    }
    return true;
  }

  /** What lies open over the scene has the first use of the key. */
  OnKeyBackPress() {
    if (backKey.press()) return;
    const scene = g_the_global_data.get_curr_scene();
    if (scene === SCENE_GAME) this.LeaveGame();
    else if (scene === SCENE_ROOM) this.LeaveLobby();
    else app.end();
  }

  private closeAll(isLeaving: boolean) {
    this.close_frame(isLeaving);
    g_the_class_match.close_match();
    g_the_game_room.close_room();
    return true;
  }

  private putAway() {
    this.lastTime = Date.now();
    app.pauseSounds();
  }

  private comeBack() {
    app.resumeSounds();
    const wasLong = this.lastTime !== 0 && Date.now() - this.lastTime > this.backTime;
    if (wasLong ? this.reloadFlag === STAY : this.reloadFlag !== BEGIN_ANEW) return;
    if (isH5()) return app.reload();
    if (wasLong && g_the_global_data.get_curr_scene() === SCENE_GAME) this.close_game();
    if (!wasLong) this.reloadFlag = 0;
    returnToLogon(false);
  }
}
