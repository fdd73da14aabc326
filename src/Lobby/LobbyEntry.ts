import { SUB_GR_USER_SIT_REQ } from '../base/CMD_Game';
import { g_config } from '../base/class_config';
import { g_the_global_data } from '../base/class_global_data';
import { SHOW_SHOP, struct_room_data } from '../base/lobby_define';
import { CODE_CONNECT_CLOSE, CODE_LOGON_ERROR, CODE_NOCONNECT } from '../base/room/callbacks';
import { g_the_game_room } from '../base/room/class_game_room';
import { g_the_class_match } from '../base/room/class_match';
import { fromGbk } from '../base/tools/encodings';
import { packFor, readGoldRefusal } from '../Public/goldRefusal';
import { hosts } from '../platform/hosts';
import { isWeChatGame } from '../platform/profile';
import { LobbyParts } from './LobbyParts';
import { entryNotice } from './rooms/entryLimits';

/** By this error code the room session tells that the server refused the seat. */
const SEAT_REFUSED = -666;
/** Codes above it name the room where the user still plays: kind × 1000 + room id + 100. */
const STILL_PLAYING = 100;
const FISH = 311;
const CAPSULE_MACHINE = 314;

/** The way into a room, and from there into its game. */
export abstract class LobbyEntry extends LobbyParts {
  /** A shared link is being followed. */
  m_bGettingShareParm = false;
  /** The room session holds the room that the user is on the way to. */
  private isEntering = false;

  /** True when the way has begun. What to do in the room may be said right after. */
  enter_room(room: struct_room_data): boolean {
    const { _int_game_id, _int_room_id } = g_the_game_room._the_room_data;
    const isHeld = room._int_game_id === _int_game_id && room._int_room_id === _int_room_id;
    if (!isHeld && !this.CheckRoomLimit(room)) return false;
    this.isEntering = true;
    g_the_game_room.set_game_room_callback(this);
    return g_the_game_room.init_game_room2(g_the_global_data._the_game_data, room);
  }

  CheckRoomLimit(room: struct_room_data): boolean {
    const notice = entryNotice(room);
    if (notice) this.tell(notice);
    return !notice;
  }

  /** Goes back to the own seat in that room. */
  enter_room_for_recon(room: struct_room_data) {
    if (this.enter_room(room)) g_the_game_room.set_action_type(SUB_GR_USER_SIT_REQ, 0, '');
  }

  OnClickEventGashapon() {
    if (this.capsuleMachine) this.enter_room(this.capsuleMachine);
  }

  override on_enter_room_start() {
    this.m_pLoadingLayer.ShowLoading(true);
  }

  override on_enter_room_finish(code: number, text: string, errCode: number) {
    const hasFailed = [CODE_NOCONNECT, CODE_CONNECT_CLOSE, CODE_LOGON_ERROR].includes(code);
    // After a good log-on the wait goes on until the game starts.
    this.m_pLoadingLayer.ShowLoading(!hasFailed);
    if (!hasFailed) return;
    this.isEntering = false;
    this.m_bGettingShareParm = false;
    if (code !== CODE_LOGON_ERROR) return this.say(text);
    forgetRecharge();
    if (errCode > STILL_PLAYING) this.offerReturn(errCode, text);
    else {
      this.doShowFastPayLayer(text);
      if (errCode === SEAT_REFUSED) g_the_game_room._the_room_data = new struct_room_data();
    }
  }

  /** The user has a seat: their game may come. */
  override StartGame() {
    g_the_class_match.set_match_callback(null);
    g_the_global_data._bool_replay = false;
    this.m_pLoadingLayer.ShowLoading(false);
    const { _int_game_id: kind, _int_room_id } = g_the_game_room._the_room_data;
    this.loadGame(kind);
    this.m_bGettingShareParm = false;
    g_the_global_data.set_self_position(kind * 1000 + _int_room_id);
    this.isEntering = false;
    forgetRecharge();
  }

  on_btn_relink_ok(errCode: number) {
    const room = this.roomStillPlayed(errCode);
    if (room) this.enter_room(room);
  }

  /** A room's refusal; where it is about gold, the way to more of it. */
  doShowFastPayLayer(text: string) {
    const refusal = readGoldRefusal(text);
    if (!refusal) return this.say(text);
    const { needed } = refusal;
    if (needed === undefined)
      return this.tell(
        isWeChatGame() ? { text: '您的金币不足，不能加入游戏！', offer: 0 } : { text, offer: SHOW_SHOP },
      );
    if (isWeChatGame()) this.say(`加入游戏失败!(${needed})`);
    else this.tell({ text, offer: packFor(needed - g_the_global_data.get_self_gold()) });
  }

  protected get capsuleMachine(): struct_room_data | undefined {
    return this.rooms.find(({ _int_game_id }) => _int_game_id === CAPSULE_MACHINE);
  }

  /** While a room is being entered, news of where the user plays must not change what the session holds. */
  protected holdRoom(room: struct_room_data) {
    if (!this.m_bGettingShareParm && !this.isEntering) g_the_game_room._the_room_data = room;
  }

  private loadGame(kind: number) {
    const scene = g_config.m_MapGameScene.find(kind);
    if (!scene) return;
    const overlay = kind === FISH ? this.m_pFishLoadingLayer : this.m_pGameLoadingLayer;
    overlay.show(kind);
    const scripts = isWeChatGame() && g_config.m_MapGameScripts.find(kind);
    if (!scripts) return overlay.loadScene(scene);
    hosts.miniGame.loadScripts(scripts).then(
      () => overlay.loadScene(scene),
      () => this.gameIsMissing(overlay),
    );
  }

  /** The seat stays the user's: they can come back to it. */
  private gameIsMissing({ node }: { node: LobbyParts['node'] }) {
    node.active = false;
    this.say('游戏加载失败，请检查网络后重试');
  }

  private offerReturn(errCode: number, text: string) {
    const room = this.roomStillPlayed(errCode);
    if (!room) return this.say(text);
    const name = fromGbk(room._str_name);
    const question = `您已经在${name}中游戏，无法进入该房间，是否重连进入原房间？`;
    this.question(question, this.on_btn_relink_ok, errCode);
  }

  private roomStillPlayed(errCode: number): struct_room_data | undefined {
    const place = errCode - STILL_PLAYING;
    return this.findRoom(Math.floor(place / 1000), place % 1000);
  }
}

/** What a purchase in the lobby has left behind, so that the user gets to the friend room afterwards. */
function forgetRecharge() {
  g_the_global_data.set_config_value('room_id', '');
  g_the_global_data.set_config_value('self_gold', '');
}
