import { g_the_game_aux } from '../base/bank/class_game_aux';
import { g_the_face_manager } from '../base/class_face_manager';
import { g_the_global_data, MSG_UPDATE_FRIEND_RED_FLAG, SCENE_ROOM } from '../base/class_global_data';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { NotificationCenter } from '../base/NotificationCenter';
import { g_the_game_room } from '../base/room/class_game_room';
import { stage } from '../engine';
import { LobbyAudioUtils } from '../Public/LobbyAudioUtils';
import { app } from '../platform/app';
import { isH5, isWeChatGame } from '../platform/profile';
import { GOLD_PLAZA } from './LobbyPlazas';
import { LobbyStart } from './LobbyStart';

export {
  ROOM_LAYER_BILL,
  ROOM_LAYER_MAIN,
  ROOM_LAYER_MATCH_REC,
  ROOM_LAYER_MISSION,
  ROOM_LAYER_RANK,
  ROOM_LAYER_ROOMS,
  ROOM_LAYER_SELL,
  ROOM_LAYER_SHOP,
  ROOM_LAYER_USERINFO,
} from './LobbyButtons';

/**
 * The hub between log-on and games. Its layers, from the ground up: what it is made of, the way into rooms,
 * friend rooms, the mini game, plazas, buttons, news, and its start.
 */
export class LobbyScene extends LobbyStart {
  static override id = 'LobbyScene';

  override onLoad() {
    super.onLoad();
    this.makePopups();
    this.offerMatches();
    this.ShowRooms(GOLD_PLAZA);
    this.checkCache();
    g_the_web_socket.refreshUserData();
  }

  override onEnable() {
    super.onEnable();
    this.showButtons();
    this.clearOldCache();
    this.m_pFastPayLayer?.setParentComponent(this);
    g_the_global_data._bool_friend_gold = false;
  }

  override start() {
    LobbyAudioUtils.init();
    g_pRoomScene = this;
    g_the_global_data.set_curr_scene(SCENE_ROOM);
    this.fetchNews();
    // The friend centre, which loads after the lobby, has red points too.
    NotificationCenter.postNotification(MSG_UPDATE_FRIEND_RED_FLAG, 0);
    this.OnReturnPlazaNotify();
    if (isWeChatGame()) this.meetMiniGame();
    g_the_global_data.m_nStartTick = 0;
    this.offerUpdate();
    this.wakeShop();
    this.scheduleOnce(this.autoEnterFriendRoom, 1);
    this.restoreStation();
    this.askForPhone();
  }

  override update(dt: number) {
    g_the_game_room.update();
    g_the_game_aux.update();
    g_the_web_socket.update(dt);
    g_the_face_manager.update(dt);
  }

  /** The back key closes what covers the lobby. */
  override LeaveLobby() {
    const { m_pShopLayer: shop, m_pBillLayer: records, m_pUserInfoLayer: profile } = this;
    if (shop?.node.active && shop.node.x <= 0) shop.onClick(null, 'return');
    else if (records?.node.active && records.node.x <= 0) records.ShowLayer(false);
    else if (profile?.node.active && profile.node.y <= 0) profile.onClick(null, 'return');
    else if (this.m_pNormalRoomLayer.active) this.roomPage.OnClickButtonReturn();
    else this.askToQuit();
  }

  on_btn_return_ok() {
    app.end();
    // A page that the user opened can't close itself: it goes back to the choice of accounts.
    if (!isH5()) return;
    g_the_global_data.m_bIsSwitching = true;
    stage.loadScene('LogonScene');
  }

  on_btn_return_cancel() {}

  protected override askToQuit() {
    this.question('是否确定退出游戏？', this.on_btn_return_ok);
  }
}

/** The lobby that runs, or ran last; until the first one an empty one. */
export let g_pRoomScene = new LobbyScene();
