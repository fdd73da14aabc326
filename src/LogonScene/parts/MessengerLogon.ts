import { class_tools } from '../../base/class_tools';
import { LOGON_TYPE } from '../../base/lobby_define';
import { stage } from '../../engine';
import { tell } from '../../Public/words';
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
  /** The messenger's newest code, in the mini game. */
  m_iCode = '';
  /** The messenger's own button over ours. */
  button: { destroy(): void } | null = null;

  constructor(private readonly layer: LogonLayer) {}

  /** Whether the log-on may go on; on Android the host has been asked by then. */
  OnClickWeiXin(): boolean {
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

  on_login_callback(answer: string): void {
    const { layer } = this;
    if (answer === 'ok') layer.session.begin(LOGON_TYPE.LOGON_KIND_TEMP, '', '');
    else if (answer === 'cancel') {
      layer.scene.m_pLoadingLayer.ShowLoading(false);
      tell(notLoggedOn);
    } else if (this.m_strLogin3rdType === 'weixin') layer.HttpWeiXinLogon(answer);
  }

  async wxLoginFn(): Promise<void> {
    await this.renewCode();
    if (this.layer.m_pTypeImageBack.activeInHierarchy) this.createLoginButton();
  }

  /** The messenger tells who the user is only to a button of its own, so that one lies over ours. */
  createLoginButton(): void {
    const { miniGame } = hosts;
    const { layer } = this;
    const { x, y, width, height } = layer.m_pBtnWeiXin.node.worldBox;
    const scale = miniGame.screen.width / stage.width;
    const place = {
      left: x * scale,
      top: miniGame.screen.height - (y + height) * scale,
      width: width * scale,
      height: height * scale,
    };
    this.removeButton();
    this.button = miniGame.createUserInfoButton('wx.png', place, (user) => this.takeUser(user));
  }

  /** Each code is good for one log-on. */
  async renewCode(): Promise<void> {
    this.m_iCode = await hosts.miniGame.logonCode().catch(() => '');
  }

  removeButton(): void {
    this.button?.destroy();
    this.button = null;
  }

  /** What the messenger says of the user can only be read with a code that is older than it. */
  private takeUser(user: UserProof | null) {
    if (!user) return tell(notLoggedOn);
    const { layer, m_iCode: code } = this;
    if (!layer.OnClickWeiXin()) return;
    if (code) return layer.HttpWeiXinLogon(code, user.encryptedData, user.iv);
    tell('暂时无法连接微信，请稍后再试');
    this.renewCode();
  }
}
