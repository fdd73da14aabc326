import { MSG_GET_CONFIG_FINISH, MSG_SHOW_LOGON_TYPE } from '../base/class_global_data';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { LOGON_TYPE } from '../base/lobby_define';
import { g_the_game_lobby } from '../base/logon/class_game_lobby';
import { class_game_logon_callback } from '../base/logon/class_game_logon_callback';
import { returnToLogon } from '../base/logon/returnToLogon';
import { NotificationCenter } from '../base/NotificationCenter';
import { type Button, type Component, type Label, type Node, Sprite, type Toggle } from '../engine';
import type { CertificateLayer } from '../Public/identity/CertificateLayer';
import type { ContentServiceLayer } from '../Public/terms/ContentServiceLayer';
import { isAndroid, isWeChatGame } from '../platform/profile';
import { LogonAudio } from './LogonAudio';
import { LogonScene } from './LogonScene';
import { Beginning } from './parts/Beginning';
import { LobbyEntry } from './parts/LobbyEntry';
import { LobbyLogon } from './parts/LobbyLogon';
import { MessengerLogon } from './parts/MessengerLogon';
import { ResourceUpdate } from './parts/ResourceUpdate';
import { showKeptPicture } from './parts/startPicture';
import { Terms } from './parts/Terms';
import { WebLogon } from './parts/WebLogon';

/**
 * The way from the first page to the lobby. Each step is a part of its own: the start, the proof of who the user is,
 * the log-on at the lobby's server, and the lobby's arrival. The layer joins them and has the buttons.
 */
export class LogonLayer extends class_game_logon_callback {
  static override id = 'LogonLayer';
  /** Shows the edition's picture for the start over the scenery. */
  m_pImageBack!: Node;
  m_pTypeLayer!: Node;
  m_pTypeImageBack!: Node;
  m_pChkSelect!: Toggle;
  m_pBtnWeiXin!: Button;
  m_pBtnMobile!: Button;
  /** Asks for consent to the terms. */
  m_pTipNode!: Node;
  consent!: Label;
  m_pContentServiceLayer!: ContentServiceLayer;
  m_pCertificateNode!: CertificateLayer;
  m_pLBLoad!: Node;
  m_pLoadStrNode!: Node;
  /** The list of files that came with the app. */
  manifestUrl = '';

  /** The account that logs on: a typed name, a phone number, or the messenger's id of the user. */
  m_strAccount = '';
  /** Password, phone code or token that belongs to it. */
  m_strPwd = '';

  readonly beginning = new Beginning(this);
  readonly files = new ResourceUpdate(this);
  readonly terms = new Terms(this);
  readonly web = new WebLogon(this);
  readonly messenger = new MessengerLogon(this);
  readonly lobbyLogon = new LobbyLogon(this);
  readonly entry = new LobbyEntry(this);

  get scene() {
    return this.node.parent!.getComponent(LogonScene)!;
  }

  override onLoad() {
    this.terms.load();
    this.m_pCertificateNode.node.on('certified', this.PreloadRes, this);
    this.m_pCertificateNode.node.on('closed', this.offerWayOn, this);
    if (isAndroid()) this.files.prepare();
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_GET_CONFIG_FINISH, this, this.OnGetConfigFinish);
    NotificationCenter.addObserver(MSG_SHOW_LOGON_TYPE, this, this.OnShowLogonType);
    const hasMessenger = isAndroid() || isWeChatGame();
    this.m_pBtnWeiXin.node.active = hasMessenger;
    this.m_pBtnMobile.node.active = !hasMessenger;
    if (isAndroid()) showKeptPicture(this.m_pImageBack.getComponent(Sprite)!);
    if (!isWeChatGame()) this.m_pCertificateNode.setTipNode(this.scene.m_pTIpNodeComponent);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_GET_CONFIG_FINISH, this);
    NotificationCenter.removeObserver(MSG_SHOW_LOGON_TYPE, this);
    this.messenger.removeButton();
  }

  override onDestroy() {
    this.files.leave();
  }

  override update(dt: number) {
    this.messenger.m_fWXBtnTick += dt;
    g_the_game_lobby.update();
    g_the_web_socket.update(dt);
    if (isAndroid()) this.beginning.awaitUpdateCheck(dt);
    if (isWeChatGame()) this.messenger.keepButton();
  }

  // The ways to log on

  ShowLayer(show: boolean) {
    this.m_pTypeImageBack.stopAllActions();
    this.m_pTypeImageBack.active = show;
    if (!show) return;
    this.m_pTypeLayer.active = true;
    this.m_pTypeImageBack.child('Image_service_list').active = isWeChatGame();
    if (isWeChatGame()) this.wxLoginFn();
  }

  OnShowLogonType() {
    this.ShowLayer(true);
  }

  OnClickMobile() {
    if (this.terms.areAccepted()) this.scene.m_pPhoneLoginLayer.ShowLayer(true);
  }

  OnClickPasswd() {
    if (this.terms.areAccepted()) this.scene.m_pAccountLoginLayer.ShowLayer(true);
  }

  OnClickAgreement() {
    LogonAudio.playMusic('click');
  }

  /** Registers a new account, which the device then remembers like any other. */
  register(account: string, password: string) {
    this.m_strAccount = account;
    this.lobbyLogon.begin(LOGON_TYPE.LOGON_KIND_REGNONICK, account, password);
  }

  /**
   * Lets the user try again after a failure, unless the lobby is already loading. If no server has answered,
   * the scene starts over, so that a known user need not log on by hand.
   */
  offerWayOn() {
    if (this.m_pLBLoad.active) return;
    if (this.beginning.isConfigured && !this.lobbyLogon.isUnanswered) {
      g_the_web_socket.hurry();
      this.ShowLayer(true);
    } else this.on_btn_relink_ok();
  }

  on_btn_relink_ok() {
    returnToLogon();
  }

  on_success_ok() {
    this.m_pCertificateNode.node.active = true;
  }

  // Buttons, forms and sessions call these names; the parts do the work.
  OnGetConfigFinish = () => this.beginning.OnGetConfigFinish();
  OnClickButtonStart = () => this.beginning.OnClickButtonStart();
  OnClickService = (_button: Component | null, page: string) => this.terms.OnClickService(page);
  OnClickTip = (_button: Component | null, answer: string) => this.terms.OnClickTip(answer);
  OnClickWeiXin = this.messenger.OnClickWeiXin.bind(this.messenger);
  on_login_callback = this.messenger.on_login_callback.bind(this.messenger);
  wxLoginFn = this.messenger.wxLoginFn.bind(this.messenger);
  HttpWeiXinLogon = this.web.HttpWeiXinLogon.bind(this.web);
  HttpGetLogonCode = this.web.HttpGetLogonCode.bind(this.web);
  HttpMobileLogon = this.web.HttpMobileLogon.bind(this.web);
  HttpTestUserLogin = this.web.HttpTestUserLogin.bind(this.web);
  on_socket_connect = this.lobbyLogon.on_socket_connect.bind(this.lobbyLogon);
  on_socket_receive = this.lobbyLogon.on_socket_receive.bind(this.lobbyLogon);
  on_socket_close = this.lobbyLogon.on_socket_close.bind(this.lobbyLogon);
  override on_check_version = this.lobbyLogon.on_check_version.bind(this.lobbyLogon);
  on_btn_pwderr_ok = this.lobbyLogon.on_btn_pwderr_ok.bind(this.lobbyLogon);
  PreloadRes = this.entry.PreloadRes.bind(this.entry);
  hotUpdate = this.files.hotUpdate.bind(this.files);

  // Scripts may call these names; the client itself needs none of them.
  createLoginButton = this.messenger.createLoginButton.bind(this.messenger);
  checkUpdate = this.files.checkUpdate.bind(this.files);
  retry = this.files.retry.bind(this.files);
}
