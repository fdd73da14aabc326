import { g_the_global_data } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import type { WebReply } from '../../base/gate/gate';
import { USER_RIGHT_BINDMOBILE } from '../../base/lobby_define';
import { g_the_game_room } from '../../base/room/class_game_room';
import { tell } from '../../Public/speech';
import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';
import { Broadcast } from '../bars/Broadcast';
import { isApproved } from '../features/hidden';
import type { LobbyScene } from '../LobbyScene';
import { fetchLoadingTips, keepLoadingTips } from '../loading/loadingTips';

const health =
  '《健康游戏忠告》抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';

/** Requests and messages of the lobby when it opens. */
export class StartUp {
  constructor(private readonly lobby: LobbyScene) {}

  HttpGetGameloadingMsg() {
    fetchLoadingTips(this.lobby, this.on_http_gameloadingmsg);
  }

  on_http_gameloadingmsg(_sender: null, reply: WebReply) {
    const failure = keepLoadingTips(reply);
    if (failure) tell(failure.text);
  }

  /** Sends all requests for news without waiting for their answers. */
  fetchNews() {
    const { m_pNoticeLayer, m_pDayLayer, m_pActiveLayer } = this.lobby;
    const startTick = g_the_global_data.m_nStartTick;
    m_pNoticeLayer?.HttpGetNotice();
    this.HttpGetGameloadingMsg();
    if (isWeChatGame()) m_pDayLayer?.HttpGetGameList();
    m_pDayLayer?.m_pSignNode.HttpGetSignInfo();
    if (isWeChatGame()) m_pDayLayer?.m_pDiBaoNode.HttpGetDiBaoInfo();
    else m_pDayLayer?.m_pWXShareNode?.HttpGetShareInfo();
    m_pActiveLayer?.HttpGetVersion(startTick);
    if (startTick !== 0) Broadcast.show(health, false);
  }

  /** Offers a newer client. One that can wait is offered once a day. */
  offerUpdate() {
    const { m_bMustUpdate, m_bHasNewVersion } = g_the_global_data;
    if (!class_tools.is_wifi_env()) return;
    if (m_bMustUpdate) return this.lobby.m_pUpdateLayer.ShowLayer(1);
    const today = g_the_global_data.get_day();
    const last = Number.parseInt(g_the_global_data.get_version_value('notice_update', '0'), 10);
    if (!m_bHasNewVersion || today === last) return;
    g_the_global_data.set_version_value('notice_update', String(today));
    this.lobby.m_pUpdateLayer.ShowLayer();
  }

  /** Starts the shop's payments, which brings back purchases that were not delivered. */
  wakeShop() {
    if (g_the_global_data.sellsByStore) this.lobby.m_pShopLayer?.begin();
  }

  /** Sets the room's station back after a replay, which had changed it. */
  restoreStation() {
    const station = g_the_global_data.m_nRecordStation;
    if (station >= 0) g_the_game_room._the_room_data._int_station = station;
    g_the_global_data.m_nRecordStation = -1;
  }

  askForPhone() {
    const { m_pSetLayer, on_btn_bind } = this.lobby;
    const isBound = g_the_global_data._the_user_data._int_user_right & USER_RIGHT_BINDMOBILE;
    if (!isWeChatGame() || !hosts.miniGame.isOnApple || !isApproved() || isBound || !m_pSetLayer) return;
    tell('您需要绑定手机号才能游戏，是否立即绑定？', on_btn_bind);
  }
}
