import { SUB_GR_USER_SIT_REQ } from '../../base/CMD_Game';
import { g_the_global_data } from '../../base/class_global_data';
import { SHOW_SHOP, struct_room_data } from '../../base/lobby_define';
import {
  CODE_CONNECT_CLOSE,
  CODE_LOGON_ERROR,
  CODE_NOCONNECT,
  SEAT_REFUSED,
} from '../../base/room/callbacks';
import { g_the_game_room } from '../../base/room/class_game_room';
import { fromGbk } from '../../base/tools/encodings';
import { packFor, readGoldRefusal } from '../../Public/pay/goldRefusal';
import { capsuleMachine, roomAt } from '../../Public/roomList';
import { ask, tell } from '../../Public/speech';
import { isWeChatGame } from '../../platform/profile';
import type { LobbyScene } from '../LobbyScene';
import { entryNotice } from './entryLimits';

/** Error codes above this one are the place where the user still plays, plus this number. */
const STILL_PLAYING = 100;

/** Leads into a room, up to a seat there. */
export class RoomEntry {
  constructor(private readonly lobby: LobbyScene) {}

  /**
   * Begins to enter a room. If it returns true, the caller can set what to do there. While a game loads, no
   * other room is entered: that would close the connection to the user's seat. Only a replay gives way.
   */
  enter_room(room: struct_room_data) {
    const { gameStart, replays } = this.lobby;
    if (gameStart.isLoading && !g_the_global_data._bool_replay) return false;
    const { _int_game_id, _int_room_id } = g_the_game_room._the_room_data;
    const isHeld = room._int_game_id === _int_game_id && room._int_room_id === _int_room_id;
    if (!isHeld && !this.CheckRoomLimit(room)) return false;
    if (gameStart.isLoading) replays.leaveTable();
    g_the_game_room.set_game_room_callback(this.lobby);
    g_the_global_data._str_room_id = '';
    return g_the_game_room.init_game_room2(g_the_global_data._the_game_data, room);
  }

  CheckRoomLimit(room: struct_room_data) {
    const notice = entryNotice(room);
    if (notice) this.lobby.offers.make(notice);
    return !notice;
  }

  /**
   * Enters a room with a request. If the user still has a seat there, asks first, because the server would
   * lead them back to it.
   */
  enterFor(room: struct_room_data, ...request: Parameters<typeof g_the_game_room.set_action_type>) {
    if (this.lobby.ownTable.isIn(room)) {
      this.offerReturn(room, () => this.enter_room_for_recon(room));
      return false;
    }
    if (!this.lobby.enter_room(room)) return false;
    g_the_game_room.set_action_type(...request);
    return true;
  }

  /** Goes back to the user's seat in that room. */
  enter_room_for_recon(room: struct_room_data) {
    if (this.lobby.enter_room(room)) g_the_game_room.set_action_type(SUB_GR_USER_SIT_REQ, 0, '');
  }

  OnClickEventGashapon() {
    const room = capsuleMachine();
    if (room) this.lobby.enter_room(room);
  }

  /** Called when the room session begins to connect. */
  begins() {
    this.lobby.wayIn.begin(this);
  }

  /** Leaves the room before there is a seat, because the player begins something else or has waited too long. */
  giveUp() {
    g_the_game_room.close_room();
    this.lobby.m_bGettingShareParm = false;
  }

  /** Called after the log-on at the room. If it succeeded, the overlay stays until the game starts. */
  ends(code: number, text: string, errCode: number) {
    const hasFailed = [CODE_NOCONNECT, CODE_CONNECT_CLOSE, CODE_LOGON_ERROR].includes(code);
    if (!hasFailed) return this.lobby.wayIn.begin(this);
    this.arrive();
    if (code !== CODE_LOGON_ERROR) return tell(text);
    forgetRecharge();
    const room = roomAt(errCode - STILL_PLAYING);
    if (room) {
      // It has no limits for a player who sits there.
      this.hold(room);
      this.offerReturn(room, () => this.on_btn_relink_ok(errCode));
    } else if (errCode > STILL_PLAYING) tell(text);
    else {
      this.doShowFastPayLayer(text);
      if (errCode === SEAT_REFUSED) g_the_game_room._the_room_data = new struct_room_data();
    }
  }

  /** Called when the user has a seat in the room. */
  succeeds() {
    this.arrive();
    g_the_global_data._str_room_id = '';
    forgetRecharge();
  }

  on_btn_relink_ok(errCode: number) {
    const room = roomAt(errCode - STILL_PLAYING);
    if (room) this.lobby.enter_room(room);
  }

  /** Shows a room's refusal. If it is for lack of gold, offers a purchase. */
  doShowFastPayLayer(text: string) {
    const { offers } = this.lobby;
    const refusal = readGoldRefusal(text);
    if (!refusal) return tell(text);
    const { needed } = refusal;
    if (needed === undefined)
      return offers.make(
        isWeChatGame() ? { text: '您的金币不足，不能加入游戏！', offer: 0 } : { text, offer: SHOW_SHOP },
      );
    if (isWeChatGame()) tell(`加入游戏失败!(${needed})`);
    else offers.make({ text, offer: packFor(needed - g_the_global_data.get_self_gold()) });
  }

  /** Notes the room where the user plays, except while another room is being entered, or a table loads. */
  hold(room: struct_room_data) {
    const { gameStart, m_bGettingShareParm, wayIn } = this.lobby;
    if (!m_bGettingShareParm && !wayIn.isOn(this) && !gameStart.isLoading)
      g_the_game_room._the_room_data = room;
  }

  private arrive() {
    this.lobby.wayIn.end(this);
    this.lobby.m_bGettingShareParm = false;
  }

  private offerReturn(room: struct_room_data, goBack: () => void) {
    const name = fromGbk(room._str_name);
    ask(`您已经在${name}中游戏，无法进入该房间，是否重连进入原房间？`, goBack);
  }
}

/** Forgets the friend room that was noted at a purchase, because the user has entered a room. */
function forgetRecharge() {
  g_the_global_data.set_config_value('room_id', '');
  g_the_global_data.set_config_value('self_gold', '');
}
