/*
 * Supplies the opening steps of a lobby as methods that a subclass calls in turn. makePopups has
 * to come first, because the cache notice and the phone question are both shown in the message box
 * it creates. checkCache leaves its decision in a field that clearOldCache reads later. The
 * remaining steps request data, offer a newer client, and put right state held in the shared
 * global data and room objects.
 */
import { g_the_global_data } from '../base/class_global_data';
import { class_tools } from '../base/class_tools';
import type { WebReply } from '../base/gate';
import { MARKECT_TYPE, USER_RIGHT_BINDMOBILE } from '../base/lobby_define';
import { g_the_game_room } from '../base/room/class_game_room';
import { instantiate } from '../engine';
import { BroadcastLayer } from '../Public/BroadcastLayer';
import { INTERCEPT_MODE } from '../Public/Constant';
import { placeMessageBox } from '../Public/messageBox';
import { MB_TIP_OK } from '../Public/TipScript';
import { placeOver, Z_ORDER } from '../Public/zOrders';
import { hosts } from '../platform/hosts';
import { isAndroid, isWeChatGame } from '../platform/profile';
import { Broadcast } from './bars/Broadcast';
import { LobbyNews } from './LobbyNews';
import { fetchLoadingTips, keepLoadingTips } from './loading/loadingTips';
import { isApproved } from './lobbyEntries';
import type { SettingsPanel } from './panels';

const health =
  '《健康游戏忠告》抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';
/**
 * Counted in the day numbers of get_day(): cleared on day 100, the cache is due from day 107 on.
 */
const daysOfCache = 7;

/** What the lobby prepares, fetches and says when it opens. */
export abstract class LobbyStart extends LobbyNews {
  /**
   * Carries the decision from checkCache to clearOldCache, which does nothing while this is false.
   */
  private m_bNeedClearCache = false;

  HttpGetGameloadingMsg() {
    // The handler goes over unbound, with `this` beside it as the receiver.
    fetchLoadingTips(this, this.on_http_gameloadingmsg);
  }

  on_http_gameloadingmsg(_sender: null, reply: WebReply) {
    // A result means that keeping the tips failed, and its text is shown; otherwise the player
    // hears nothing.
    const failure = keepLoadingTips(reply);
    if (failure) this.say(failure.text);
  }

  on_btn_bind() {
    this.m_pSetLayer?.ShowLayer(true, true);
  }

  protected makePopups() {
    const { node, m_pLoadingLayer } = this;
    this.m_pBroadcastLayer = placeOver(node, this.m_pbroadLayerPrefab, BroadcastLayer, Z_ORDER.history);
    if (this.m_pSetPrefab) {
      const settings = instantiate(this.m_pSetPrefab);
      // Switched off before it is added to the scene, so the panel does not appear with the lobby.
      settings.active = false;
      node.addChild(settings, Z_ORDER.settings);
      // Looked up by name, with only a type imported, so this module does not load the panel's
      // class. The result can be null, hence the `?.` in on_btn_bind.
      this.m_pSetLayer = settings.getComponent('SettingLayer') as SettingsPanel | null;
    }
    m_pLoadingLayer.setParentCom(this);
    m_pLoadingLayer.setMode(INTERCEPT_MODE);
    this.m_pTIpNodeComponent = placeMessageBox(node, this.m_pTipNode);
  }

  protected checkCache() {
    const today = g_the_global_data.get_day();
    const last = g_the_global_data.get_cache_clear_day();
    // A stored day of 0 means no record yet. Without the `last > 0` test, 0 + 7 would count as
    // long overdue; instead the next line starts the count today.
    this.m_bNeedClearCache = last > 0 && today >= last + daysOfCache;
    if (last === 0) g_the_global_data.set_cache_clear_day(today);
    if (!this.m_bNeedClearCache) return;
    this.m_pTIpNodeComponent.showTipeNode('', '正在清理缓存，请稍后...', MB_TIP_OK, true);
  }

  /** The notice goes with it, before anybody has seen it: only Android's own dialog stays. */
  protected clearOldCache() {
    if (!this.m_bNeedClearCache) return;
    // Restarts the count, so the next clearing is due seven days from today and not from the day
    // it was missed.
    g_the_global_data.set_cache_clear_day(g_the_global_data.get_day());
    g_the_global_data.set_curr_protocol_id(1);
    this.m_pTIpNodeComponent.node.active = false;
  }

  /** Nobody waits for the answers. */
  protected fetchNews() {
    // Read once, for both the version request and the last test. At 0 the version is still
    // requested, but the health notice is not broadcast.
    const startTick = g_the_global_data.m_nStartTick;
    // Each panel is optional, and an absent one simply skips its request.
    this.m_pNoticeLayer?.HttpGetNotice();
    this.HttpGetGameloadingMsg();
    if (isWeChatGame()) this.m_pDayLayer?.HttpGetGameList();
    this.m_pDayLayer?.m_pSignNode.HttpGetSignInfo();
    if (isWeChatGame()) this.m_pDayLayer?.m_pDiBaoNode.HttpGetDiBaoInfo();
    else this.m_pDayLayer?.m_pWXShareNode?.HttpGetShareInfo();
    this.m_pActiveLayer?.HttpGetVersion(startTick);
    if (startTick !== 0) Broadcast.show(health, false);
  }

  /** Tells of a newer client, and once a day of one that can wait. */
  protected offerUpdate() {
    const { m_bMustUpdate, m_bHasNewVersion } = g_the_global_data;
    // Comes before both kinds of update, so neither is offered without wifi.
    if (!class_tools.is_wifi_env()) return;
    if (m_bMustUpdate) return this.m_pUpdateLayer.ShowLayer(1);
    const today = g_the_global_data.get_day();
    const last = Number.parseInt(g_the_global_data.get_version_value('notice_update', '0'), 10);
    // With 200 stored, day 200 stays silent and day 201 offers again. A stored text that is no
    // number parses to NaN, which fails the comparison, so the offer is made and a proper day is
    // written.
    if (!m_bHasNewVersion || today <= last) return;
    g_the_global_data.set_version_value('notice_update', String(today));
    this.m_pUpdateLayer.ShowLayer();
  }

  /** Purchases that are still owned come back once the shop has started. */
  protected wakeShop() {
    const isHuawei = isAndroid() && g_the_global_data.m_MarkectType === MARKECT_TYPE.MT_HUAWEI;
    // Activating the node is what starts the shop; other markets and platforms leave it as it is.
    if (isHuawei && this.m_pShopLayer) this.m_pShopLayer.node.active = true;
  }

  /** A replay has shown its room as another kind. */
  protected restoreStation() {
    const station = g_the_global_data.m_nRecordStation;
    // Puts the remembered kind back into the room data; 0 or less leaves the room alone.
    if (station > 0) g_the_game_room._the_room_data._int_station = station;
  }

  protected askForPhone() {
    // A bit test: the result is the flag itself or 0, and is used only as true or false.
    const isBound = g_the_global_data._the_user_data._int_user_right & USER_RIGHT_BINDMOBILE;
    // The settings panel is required too, because confirming leads to on_btn_bind, which could
    // open nothing without it.
    if (!isWeChatGame() || !hosts.miniGame.isOnApple || !isApproved() || isBound || !this.m_pSetLayer) return;
    const text = '您需要绑定手机号才能游戏，是否立即绑定？';
    this.m_pTIpNodeComponent.showTipeNode('提示', text, MB_TIP_OK, true, this, this.on_btn_bind);
  }
}
