import {
  CMD_GP_LogonError,
  MDM_GP_LOGON,
  SUB_GP_LOGON_ERROR,
  SUB_GP_LOGON_FINISH,
} from '../../base/CMD_Plaza';
import { g_the_global_data } from '../../base/class_global_data';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { LOGON_TYPE, UR_REALNAME } from '../../base/lobby_define';
import { g_the_game_lobby } from '../../base/logon/class_game_lobby';
import { readBody } from '../../base/socket/bodies';
import { BAD_DATA } from '../../base/socket/class_game_socket';
import { tell } from '../../Public/speech';
import { app } from '../../platform/app';
import { isH5, isWeChatGame } from '../../platform/profile';
import type { LogonLayer } from '../LogonLayer';
import { readRefusal } from './refusals';

/** Logs on at the lobby's server with the account, the code or the token that the user gave. */
export class LobbyLogon {
  /**
   * Whether the log-on can begin again as it was: no server has taken the call, or a known user got no answer.
   */
  isUnanswered = false;
  private isOfKnownUser = false;

  constructor(private readonly layer: LogonLayer) {}

  begin(kind: number, account: string, secret: string) {
    const { _str_login_addr: address, _int_login_port: port } = g_the_global_data;
    this.wait(true);
    this.isUnanswered = true;
    this.isOfKnownUser = kind === LOGON_TYPE.LOGON_KIND_LOCAL;
    g_the_game_lobby.init_game_lobby(address, port, account, secret, kind, this.layer);
  }

  on_socket_connect(code: number) {
    this.isUnanswered = code !== 0 || this.isOfKnownUser;
    if (code === 0) return;
    this.wait(false);
    tell(`请检查网络或稍候重试:${code}`, () => this.layer.on_btn_relink_ok());
  }

  on_socket_close(reason: number) {
    // Unreadable data would come again.
    if (reason === BAD_DATA) this.isUnanswered = false;
    this.wait(false);
    tell(`与服务器连接断开...:${reason}`, () => this.layer.offerWayOn());
  }

  /** Tells that the client is too old. A page is then loaded again, which brings the newest one. */
  on_check_version() {
    this.isUnanswered = false;
    this.wait(false);
    tell('当前版本过低，请更新到最新版本后登录！', () => (isH5() ? app.reload() : this.layer.offerWayOn()));
  }

  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    if (main !== MDM_GP_LOGON) return true;
    this.isUnanswered = false;
    if (sub === SUB_GP_LOGON_FINISH) this.finish();
    return sub !== SUB_GP_LOGON_ERROR || this.refuse(view, size);
  }

  /** Offers the log-on with another account. A user who registers stays there and can change the name. */
  on_btn_pwderr_ok() {
    const { m_pSwitchLayer, registerLayer } = this.layer.scene;
    m_pSwitchLayer.node.active = !registerLayer.node.active;
  }

  private refuse(view: DataView, size: number): boolean {
    const error = readBody(CMD_GP_LogonError, view, size, 4);
    if (!error) return false;
    const { layer } = this;
    const { text, next } = readRefusal(error);
    this.wait(false);
    if (next === 'choose at once') layer.ShowLayer(true);
    const answers = {
      'switch user': () => layer.on_btn_pwderr_ok(),
      'choose again': () => layer.offerWayOn(),
      'choose at once': null,
    };
    tell(text, answers[next]);
    return true;
  }

  /**
   * Ends the log-on. A user without a verified identity has to verify it first; the messenger has done
   * so for its own.
   */
  private finish() {
    const { layer } = this;
    g_the_web_socket.ConnectWS();
    layer.scene.closeForms();
    if (!isWeChatGame()) layer.m_pTipNode.active = false;
    const isKnown = g_the_global_data._the_user_data._int_user_right & UR_REALNAME;
    if (isWeChatGame() || isKnown) layer.PreloadRes();
    else {
      const question = '根据国家规定，未完成实名认证或未成年玩家，禁止进行游戏！是否立即认证?';
      tell(question, () => layer.on_success_ok());
    }
  }

  private wait(isWaiting: boolean) {
    this.layer.scene.m_pLoadingLayer.ShowLoading(isWaiting);
  }
}
