import { stage } from '../../engine';
import { app } from '../../platform/app';
import { isH5, isIOS, isWeChatGame } from '../../platform/profile';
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
import { backKey } from '../screen/backKey';
import { settings } from '../settings';
import type { class_game_frame } from './class_game_frame';

/** Milliseconds in the background after which a phone app starts again. */
const APP_AWAY = 600_000;

/**
 * Values of `onReturn`: keep the scene however long the app was away, or start again however short it was.
 */
export const STAY = 1;
export const BEGIN_ANEW = 2;

/** How a scene leaves its table and comes back to it, and what happens while the app is in the background. */
export class Stay {
  /** When the app last went to the background, and how long it may stay there, in milliseconds. */
  awaySince = 0;
  longest = 0;
  /** 0, or how to treat the next return: `STAY` before a file picker, `BEGIN_ANEW` before a payment. */
  onReturn = 0;

  constructor(private readonly scene: class_game_frame) {}

  begin() {
    const { scene } = this;
    this.longest = isWeChatGame() || isIOS() ? APP_AWAY : settings.secondsHidden * 1000;
    stage.events.on('hide', this.putAway, this);
    stage.events.on('show', this.comeBack, this);
    NotificationCenter.addObserver(MSG_KEY_BACK_PRESS, scene, scene.OnKeyBackPress);
    NotificationCenter.addObserver(MSG_CLOSE_GAME, scene, scene.doCloseGame);
  }

  end() {
    stage.events.off('hide', this.putAway, this);
    stage.events.off('show', this.comeBack, this);
    NotificationCenter.removeObserver(MSG_KEY_BACK_PRESS, this.scene);
    NotificationCenter.removeObserver(MSG_CLOSE_GAME, this.scene);
  }

  /** Leaves the table. With `isLeaving` the server is told; otherwise the seat stays taken for a return. */
  leave(isLeaving: boolean) {
    this.scene.close_frame(isLeaving);
    g_the_class_match.close_match();
    g_the_game_room.close_room();
    return true;
  }

  /**
   * Connects again to the same room. `owner` gets the events of the connection and, once seated, attaches its
   * scene again.
   */
  reenter(owner: RoomOwner) {
    this.scene.close_game();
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

  /** Handles the back key. Open panels and dialogs get it first. */
  pressBack() {
    if (backKey.press()) return;
    const current = g_the_global_data.get_curr_scene();
    if (current === SCENE_GAME) this.scene.LeaveGame();
    else if (current === SCENE_ROOM) this.scene.LeaveLobby();
    else app.end();
  }

  private putAway() {
    this.awaySince = Date.now();
    app.pauseSounds();
  }

  private get wasLong() {
    return this.awaySince !== 0 && Date.now() - this.awaySince > this.longest;
  }

  /** Whether the client starts again from the log-on scene on this return. */
  get beginsAnew() {
    return this.wasLong ? this.onReturn !== STAY : this.onReturn === BEGIN_ANEW;
  }

  private comeBack() {
    const { wasLong } = this;
    app.resumeSounds();
    if (!this.beginsAnew) return;
    if (isH5()) return app.reload();
    if (wasLong && g_the_global_data.get_curr_scene() === SCENE_GAME) this.scene.close_game();
    if (!wasLong) this.onReturn = 0;
    returnToLogon(false);
  }
}
