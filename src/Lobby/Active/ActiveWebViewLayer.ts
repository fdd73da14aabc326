import {
  g_the_global_data,
  MSG_JS_CALLBACK,
  type NotifyData,
  NotifyType,
  URL_FLAG_SECOND_INDEX,
  URL_FLAG_THIRD_INDEX,
} from '../../base/class_global_data';
import type { struct_url_info } from '../../base/lobby_define';
import { NotificationCenter } from '../../base/NotificationCenter';
import { backKey, type Closable, spanOf } from '../../base/screen/backKey';
import { wholeAddress } from '../../base/settings';
import { Component, type Node, type WebPanel } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import type { PageState } from '../../Public/panels/PageState';
import { capsuleMachine } from '../../Public/roomList';
import { toast } from '../../Public/speech';
import { ROOM_LAYER_MISSION, ROOM_LAYER_SHOP } from '../features/Layers';
import type { LobbyScene } from '../LobbyScene';
import { lobbyAbove } from '../lobbyAbove';

/** The scheme of links by which a page calls the client, such as "ccjs://pay". */
const SCHEME = 'ccjs://';

/** The places in the lobby that a page may open. */
const places: Partial<Record<NotifyType, (lobby: LobbyScene) => void>> = {
  [NotifyType.JSCALLBACKEXCHANGE]: (lobby) => lobby.SwitchLayer(ROOM_LAYER_MISSION, true),
  [NotifyType.JSCALLBACKPAY]: (lobby) => lobby.SwitchLayer(ROOM_LAYER_SHOP, true),
  [NotifyType.JSCALLBACKOPENROOM]: (lobby) => lobby.onClickBtn(null, '创建房间'),
  [NotifyType.JSCALLBACKPROMOTE]: (lobby) => lobby.m_pPromoteLayer?.show(),
  [NotifyType.JSCALLBACKGASHAPON]: (lobby) =>
    capsuleMachine() ? lobby.OnClickEventGashapon() : toast('扭蛋机暂未开放'),
};

/** The web page of an activity. It is kept apart from the game, and can only ask for places in the lobby. */
export class ActiveWebViewLayer extends Component implements Closable {
  static override id = 'ActiveWebViewLayer';
  m_pImgBack!: Node;
  webview!: WebPanel;
  m_pLoadingLayer!: PageState;
  m_strURL = '';

  SetURL(address: string) {
    this.m_strURL = wholeAddress(address);
  }

  ShowLayer(show: boolean) {
    LobbyAudioUtils.playMusic('button');
    this.m_pImgBack.active = show;
    if (!show) return backKey.closed(this);
    backKey.opened(this);
    this.open();
  }

  /** Here the web page hides all that is drawn. Toasts keep out of it. */
  get span() {
    return spanOf(this.webview.node);
  }

  goBack() {
    this.OnClickReturn();
    return true;
  }

  open() {
    this.m_pLoadingLayer.wait();
    // Cleared first, so that the same page loads again.
    this.webview.url = '';
    this.webview.url = this.m_strURL;
  }

  jsCallback(_webview: WebPanel | null, address: string) {
    if (address.startsWith(SCHEME)) g_the_global_data.process_url(address);
  }

  OnJsCallBackNotify(data: NotifyData<struct_url_info>) {
    const id = data.GetNotifyID();
    const flag = data.GetData()?.flag;
    if (id === NotifyType.JSCALLBACKCLOSE || flag === URL_FLAG_SECOND_INDEX) this.ShowLayer(false);
    else if (flag === URL_FLAG_THIRD_INDEX) this.ShowLayer(true);
    const lobby = lobbyAbove(this);
    if (lobby) places[id as NotifyType]?.(lobby);
  }

  OnClickReturn() {
    LobbyAudioUtils.playMusic('click');
    this.OnClickSpace();
  }

  OnClickSpace() {
    this.ShowLayer(false);
  }

  override onLoad() {
    const { node } = this.webview;
    node.on('message', (address: string) => this.jsCallback(this.webview, address), this);
    node.on('loaded', () => this.m_pLoadingLayer.clear(), this);
    node.on('failed', () => this.m_pLoadingLayer.fail('活动页面无法打开'), this);
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_JS_CALLBACK, this, this.OnJsCallBackNotify);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_JS_CALLBACK, this);
    backKey.closed(this);
    this.m_pImgBack.active = false;
  }
}
