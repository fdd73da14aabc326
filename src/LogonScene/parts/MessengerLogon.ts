import { class_tools } from '../../base/class_tools';
import { LOGON_TYPE } from '../../base/lobby_define';
import { canBeTouched, stage } from '../../engine';
import { tell } from '../../Public/speech';
import { hosts, type UserProof } from '../../platform/hosts';
import { isAndroid } from '../../platform/profile';
import type { LogonLayer } from '../LogonLayer';

/** Seconds in which a second press on the messenger's button does not count. */
const PRESS_PAUSE = 2;
const notLoggedOn = '登录失败或者取消';

/** The messenger says who the user is: to the host of an app, or to the mini game that runs in it. */
export class MessengerLogon {
  m_strLogin3rdType = '';
  /** Seconds since the last press that counted. */
  m_fWXBtnTick = PRESS_PAUSE;
  /** The messenger's newest code, in the mini game; empty once it was sent. */
  m_iCode = '';
  /** The messenger's own button over ours. */
  button: { destroy(): void } | null = null;
  /** Where our own button was in the last frame, as a text; empty while it cannot be pressed. */
  private lastPlace = '';
  /** Set once the messenger has answered the request for a code, even if it failed. */
  private isReady = false;

  constructor(private readonly layer: LogonLayer) {}

  /** Returns whether the log-on may go on. On Android it also asks the host. */
  OnClickWeiXin() {
    const { layer } = this;
    if (!layer.terms.areAccepted()) return false;
    if (isAndroid()) {
      layer.scene.m_pLoadingLayer.ShowLoading(true);
      this.m_strLogin3rdType = 'weixin';
      class_tools.login_3rd(this.m_strLogin3rdType, '', '', layer, layer.on_login_callback);
      return true;
    }
    if (this.m_fWXBtnTick < PRESS_PAUSE) return false;
    this.m_fWXBtnTick = 0;
    return true;
  }

  on_login_callback(answer: string) {
    const { layer } = this;
    layer.scene.m_pLoadingLayer.ShowLoading(false);
    if (answer === 'ok') layer.lobbyLogon.begin(LOGON_TYPE.LOGON_KIND_TEMP, '', '');
    else if (answer === 'cancel') tell(notLoggedOn);
    else if (this.m_strLogin3rdType === 'weixin') layer.HttpWeiXinLogon(answer);
  }

  async wxLoginFn() {
    await this.renewCode();
    this.isReady = true;
  }

  /**
   * Runs each frame. The messenger's button lies above the canvas, so it exists only while ours stands still
   * and could be pressed.
   */
  keepButton() {
    const canBePressed = this.isReady && canBeTouched(this.layer.m_pBtnWeiXin.node);
    const place = canBePressed ? JSON.stringify(this.placeOfButton) : '';
    if (place !== this.lastPlace) this.removeButton();
    else if (place && !this.button) this.createLoginButton();
    this.lastPlace = place;
  }

  /** Lays the messenger's own button over ours: only that one tells who the user is. */
  createLoginButton() {
    this.removeButton();
    const take = (user: UserProof | null) => this.takeUser(user);
    this.button = hosts.miniGame.createUserInfoButton('wx.png', this.placeOfButton, take);
  }

  private get placeOfButton() {
    const { screen } = hosts.miniGame;
    const { x, y, width, height } = this.layer.m_pBtnWeiXin.node.worldBox;
    const scale = screen.width / stage.width;
    return {
      left: x * scale,
      top: screen.height - (y + height) * scale,
      width: width * scale,
      height: height * scale,
    };
  }

  /** Gets a new code, because each is good for one log-on. */
  async renewCode() {
    this.m_iCode = await hosts.miniGame.logonCode().catch(() => '');
  }

  removeButton() {
    this.button?.destroy();
    this.button = null;
  }

  /** Logs on with the user's data. The server can read it only with a code that is older than the data. */
  private takeUser(user: UserProof | null) {
    if (!user) return tell(notLoggedOn);
    const { layer, m_iCode: code } = this;
    if (!layer.OnClickWeiXin()) return;
    this.m_iCode = '';
    if (code) return layer.HttpWeiXinLogon(code, user.encryptedData, user.iv);
    tell('暂时无法连接微信，请稍后再试');
    this.renewCode();
  }
}
