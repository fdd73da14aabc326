import { g_the_global_data, MSG_GET_CONFIG_FINISH, MSG_SHOW_LOGON_TYPE } from '../base/class_global_data';
import { class_tools } from '../base/class_tools';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { LOGON_TYPE, MARKECT_TYPE } from '../base/lobby_define';
import { g_the_game_lobby } from '../base/logon/class_game_lobby';
import { NotificationCenter } from '../base/NotificationCenter';
import { settings } from '../base/settings';
import { type Button, type Component, type Label, type Node, Sprite, stage, type Toggle } from '../engine';
import type { ContentServiceLayer } from '../Public/terms/ContentServiceLayer';
import { tell } from '../Public/words';
import { app } from '../platform/app';
import { hosts, type UserProof } from '../platform/hosts';
import { isAndroid, isWeChatGame } from '../platform/profile';
import { LogonAudio } from './LogonAudio';
import { showKeptPicture, showServerPicture } from './startPicture';
import { WebLogon } from './WebLogon';

const { LOGON_KIND_LOCAL, LOGON_KIND_REGNONICK, LOGON_KIND_TEMP } = LOGON_TYPE;

/** Seconds that the configuration waits for the update check at most. */
const UPDATE_PATIENCE = 5;
/** Seconds in which a second press on the messenger's button does not count. */
const PRESS_PAUSE = 2;
const notLoggedOn = '登录失败或者取消';

/** Decides how the user logs on: with what the device remembers, or as the user chooses. */
export class LogonLayer extends WebLogon {
  static override id = 'LogonLayer';
  /** Shows the edition's picture for the start over the scenery. */
  m_pImageBack!: Node;
  m_pTypeImageBack!: Node;
  m_pChkSelect!: Toggle;
  m_pBtnWeiXin!: Button;
  m_pBtnMobile!: Button;
  m_pContentServiceLayer!: ContentServiceLayer;
  consent!: Label;
  m_strLogin3rdType = '';
  m_fWXBtnTick = PRESS_PAUSE;
  /** The configuration is there and waits for the update check. */
  m_bGetConfigFinished = false;
  m_tickUpdate = 0;
  /** The messenger's own button over ours. */
  button: { destroy(): void } | null = null;

  override onLoad(): void {
    const { maker } = settings;
    this.consent.text = `感谢您使用本游戏，您使用本游戏前应当阅读并同意${maker}游戏服务条款和${maker}隐私保护指引；如您拒绝，将无法进入游戏。`;
    this.m_pCertificateNode.node.on('certified', this.PreloadRes, this);
    this.m_pCertificateNode.node.on('closed', this.offerWayOn, this);
    if (isAndroid()) this.prepareUpdate();
  }

  override onEnable(): void {
    NotificationCenter.addObserver(MSG_GET_CONFIG_FINISH, this, this.OnGetConfigFinish);
    NotificationCenter.addObserver(MSG_SHOW_LOGON_TYPE, this, this.OnShowLogonType);
    const hasMessenger = isAndroid() || isWeChatGame();
    this.m_pBtnWeiXin.node.active = hasMessenger;
    this.m_pBtnMobile.node.active = !hasMessenger;
    if (isAndroid()) showKeptPicture(this.m_pImageBack.getComponent(Sprite)!);
    if (!isWeChatGame()) this.m_pCertificateNode.setTipNode(this.scene.m_pTIpNodeComponent);
  }

  override onDisable(): void {
    NotificationCenter.removeObserver(MSG_GET_CONFIG_FINISH, this);
    NotificationCenter.removeObserver(MSG_SHOW_LOGON_TYPE, this);
    this.removeUserInfoButton();
  }

  override update(dt: number): void {
    this.m_fWXBtnTick += dt;
    g_the_game_lobby.update();
    g_the_web_socket.update(dt);
    if (isAndroid()) this.awaitUpdateCheck(dt);
  }

  // The start

  /** Once for each visit: a configuration that comes late must not disturb a log-on. */
  OnGetConfigFinish(): void {
    if (this.isConfigured) return;
    this.scene.m_pLoadingLayer.ShowLoading(false);
    if (isAndroid() && !this.m_bGetConfigFinished) {
      this.m_bGetConfigFinished = true;
      return;
    }
    this.isConfigured = true;
    showServerPicture(this.m_pImageBack.getComponent(Sprite)!);
    if (this.shouldUpdate()) {
      this.updateNode.active = true;
      this.hotUpdate();
    } else this.OnClickButtonStart();
  }

  /** Logs on as the last time, unless the user wants to be somebody else. */
  OnClickButtonStart(): void {
    const [account, secret] = g_the_global_data.get_local_accout();
    const { m_bIsSwitching } = g_the_global_data;
    if (account && secret && !m_bIsSwitching) {
      this.m_strAccount = account;
      this.logOn(LOGON_KIND_LOCAL, account, secret);
      return;
    }
    if (!isWeChatGame()) {
      this.m_pTipNode.active = m_bIsSwitching || !g_the_global_data.get_config_value('agree_service');
    }
    this.ShowLayer(true);
    g_the_global_data.m_bIsSwitching = false;
  }

  protected goOnWithoutUpdate(): void {
    this.OnClickButtonStart();
  }

  private awaitUpdateCheck(dt: number): void {
    this.m_tickUpdate += dt;
    const isOver = this.m_tickUpdate >= UPDATE_PATIENCE;
    if (isOver) this.m_tickUpdate = 0;
    if (!this.m_bGetConfigFinished || !(isOver || this.getUpdateInfoFinished)) return;
    this.OnGetConfigFinish();
    this.m_bGetConfigFinished = false;
  }

  private shouldUpdate(): boolean {
    const { m_bMustUpdate, m_bHasNewVersion } = g_the_global_data;
    return !m_bMustUpdate && this.hasNewVersion && m_bHasNewVersion && class_tools.is_wifi_env();
  }

  // The ways to log on

  ShowLayer(show: boolean): void {
    this.m_pTypeImageBack.stopAllActions();
    this.m_pTypeImageBack.active = show;
    if (!show) return;
    this.m_pTypeLayer.active = true;
    this.m_pTypeImageBack.child('Image_service_list').active = isWeChatGame();
    if (isWeChatGame()) this.wxLoginFn();
  }

  OnShowLogonType(): void {
    this.ShowLayer(true);
  }

  OnClickMobile(): void {
    if (this.hasAgreed()) this.scene.m_pPhoneLoginLayer.ShowLayer(true);
  }

  OnClickPasswd(): void {
    if (this.hasAgreed()) this.scene.m_pAccountLoginLayer.ShowLayer(true);
  }

  /** Makes a new account; the device remembers it like any other. */
  register(account: string, password: string): void {
    this.m_strAccount = account;
    this.logOn(LOGON_KIND_REGNONICK, account, password);
  }

  // Terms

  OnClickService(_button: Component | null, page: string): void {
    LogonAudio.playMusic('button');
    this.m_pContentServiceLayer.ShowLayer(true, Number(page));
  }

  OnClickTip(_button: Component | null, answer: string): void {
    LogonAudio.playMusic('button');
    if (answer === '同意') {
      this.m_pTipNode.active = false;
      g_the_global_data.set_config_value('agree_service', '1');
    } else if (isAndroid() && g_the_global_data.m_MarkectType === MARKECT_TYPE.MT_HUAWEI) {
      tell('拒绝以后您将退出应用！');
      app.end();
    } else tell('拒绝以后您将无法进入游戏，请您重新选择！');
  }

  OnClickAgreement(): void {
    LogonAudio.playMusic('click');
  }

  private hasAgreed(): boolean {
    LogonAudio.playMusic('button');
    if (!this.m_pChkSelect.isChecked) tell('请先同意服务条款');
    return this.m_pChkSelect.isChecked;
  }

  // The messenger

  /** Whether the log-on may go on; on Android the host has been asked by then. */
  OnClickWeiXin(): boolean {
    if (!this.hasAgreed()) return false;
    if (isAndroid()) {
      this.scene.m_pLoadingLayer.ShowLoading(true);
      this.m_strLogin3rdType = 'weixin';
      class_tools.login_3rd(this.m_strLogin3rdType, '', '', this, this.on_login_callback);
      return true;
    }
    if (this.m_fWXBtnTick < PRESS_PAUSE) return false;
    this.m_fWXBtnTick = 0;
    return true;
  }

  on_login_callback(answer: string): void {
    if (answer === 'ok') this.logOn(LOGON_KIND_TEMP, '', '');
    else if (answer === 'cancel') {
      this.scene.m_pLoadingLayer.ShowLoading(false);
      tell(notLoggedOn);
    } else if (this.m_strLogin3rdType === 'weixin') this.HttpWeiXinLogon(answer);
  }

  async wxLoginFn(): Promise<void> {
    await this.renewCode();
    if (this.m_pTypeImageBack.activeInHierarchy) this.createLoginButton();
  }

  /** The messenger tells who the user is only to a button of its own, so that one lies over ours. */
  createLoginButton(): void {
    const { miniGame } = hosts;
    const { x, y, width, height } = this.m_pBtnWeiXin.node.worldBox;
    const scale = miniGame.screen.width / stage.width;
    const place = {
      left: x * scale,
      top: miniGame.screen.height - (y + height) * scale,
      width: width * scale,
      height: height * scale,
    };
    this.removeUserInfoButton();
    this.button = miniGame.createUserInfoButton('wx.png', place, (user) => this.takeUser(user));
  }

  /** What the messenger says of the user can only be read with a code that is older than it. */
  private takeUser(user: UserProof | null) {
    if (!user) return tell(notLoggedOn);
    if (!this.OnClickWeiXin()) return;
    if (this.m_iCode) return this.HttpWeiXinLogon(this.m_iCode, user.encryptedData, user.iv);
    tell('暂时无法连接微信，请稍后再试');
    this.renewCode();
  }

  protected async renewCode(): Promise<void> {
    this.m_iCode = await hosts.miniGame.logonCode().catch(() => '');
  }

  override PreloadRes(): Promise<void> {
    this.removeUserInfoButton();
    return super.PreloadRes();
  }

  private removeUserInfoButton(): void {
    this.button?.destroy();
    this.button = null;
  }
}
