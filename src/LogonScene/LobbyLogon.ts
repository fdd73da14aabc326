import { CMD_GP_LogonError, MDM_GP_LOGON, SUB_GP_LOGON_ERROR, SUB_GP_LOGON_FINISH } from '../base/CMD_Plaza';
import { g_the_global_data } from '../base/class_global_data';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { UR_REALNAME } from '../base/lobby_define';
import { g_the_game_lobby } from '../base/logon/class_game_lobby';
import { returnToLogon } from '../base/logon/returnToLogon';
import { readBody } from '../base/socket/bodies';
import { type Node, ProgressBar, reportError, stage } from '../engine';
import type { CertificateLayer } from '../Public/identity/CertificateLayer';
import { tell } from '../Public/words';
import { app } from '../platform/app';
import { isH5, isWeChatGame } from '../platform/profile';
import { LogonScene } from './LogonScene';
import { ResourceUpdate } from './ResourceUpdate';
import { readRefusal } from './refusals';

/** Milliseconds that the lobby waits for the gate. */
const PATIENCE = 5000;
/** The game that most players of an edition open first. */
const mainScenes: Record<number, string> = { 205: 'GameScene108', 298: 'GameScene', 299: 'GameScene' };

/** The log-on at the lobby's server, up to the lobby itself. */
export abstract class LobbyLogon extends ResourceUpdate {
  m_pTypeLayer!: Node;
  /** Asks for consent to the terms. */
  m_pTipNode!: Node;
  m_pCertificateNode!: CertificateLayer;
  m_pLBLoad!: Node;
  m_pLoadStrNode!: Node;
  /** When the lobby began to load, in milliseconds of the stage. */
  m_pStartNumber = 0;
  /** The configuration has come: from then on the user may choose how to log on. */
  protected isConfigured = false;

  abstract ShowLayer(show: boolean): void;

  protected get scene(): LogonScene {
    return this.node.parent!.getComponent(LogonScene)!;
  }

  protected logOn(kind: number, account: string, secret: string): void {
    const { _str_login_addr: address, _int_login_port: port } = g_the_global_data;
    this.scene.m_pLoadingLayer.ShowLoading(true);
    g_the_game_lobby.init_game_lobby(address, port, account, secret, kind, this);
  }

  on_socket_connect(code: number): void {
    if (code === 0) return;
    this.scene.m_pLoadingLayer.ShowLoading(false);
    tell(`请检查网络或稍候重试:${code}`, () => this.on_btn_relink_ok());
  }

  on_socket_close(reason: number): void {
    this.scene.m_pLoadingLayer.ShowLoading(false);
    tell(`与服务器连接断开...:${reason}`, () => this.offerWayOn());
  }

  /** A page brings the newest client when it is loaded again. */
  override on_check_version(): void {
    this.scene.m_pLoadingLayer.ShowLoading(false);
    tell('当前版本过低，请更新到最新版本后登录！', () => (isH5() ? app.reload() : this.offerWayOn()));
  }

  on_socket_receive(main: number, sub: number, view: DataView, size: number): boolean {
    if (main !== MDM_GP_LOGON) return true;
    if (sub === SUB_GP_LOGON_FINISH) this.finishLogon();
    return sub !== SUB_GP_LOGON_ERROR || this.refuse(view, size);
  }

  on_btn_relink_ok(): void {
    returnToLogon();
  }

  /** Who registers can choose another name right there. */
  on_btn_pwderr_ok(): void {
    this.scene.m_pSwitchLayer.node.active = !this.scene.registerLayer.node.active;
  }

  on_success_ok(): void {
    this.m_pCertificateNode.node.active = true;
  }

  /** After whatever went wrong there must be something to press. */
  offerWayOn(): void {
    if (this.isConfigured) this.ShowLayer(true);
    else this.on_btn_relink_ok();
  }

  private refuse(view: DataView, size: number): boolean {
    const error = readBody(CMD_GP_LogonError, view, size, 4);
    if (!error) return false;
    const { text, next } = readRefusal(error);
    this.scene.m_pLoadingLayer.ShowLoading(false);
    if (next === 'choose at once') this.ShowLayer(true);
    const answers = {
      'switch user': () => this.on_btn_pwderr_ok(),
      'choose again': () => this.offerWayOn(),
      'choose at once': null,
    };
    tell(text, answers[next]);
    return true;
  }

  private finishLogon(): void {
    g_the_web_socket.ConnectWS();
    this.scene.closeEntries();
    if (isWeChatGame()) {
      this.PreloadRes();
      return;
    }
    this.m_pTipNode.active = false;
    if (g_the_global_data._the_user_data._int_user_right & UR_REALNAME) this.PreloadRes();
    else {
      const question = '根据国家规定，未完成实名认证或未成年玩家，禁止进行游戏！是否立即认证?';
      tell(question, () => this.on_success_ok());
    }
  }

  /** Fetches the lobby, and behind it the game that is wanted most. */
  async PreloadRes(): Promise<void> {
    this.m_pTypeLayer.active = false;
    this.m_pLBLoad.active = true;
    this.m_pLoadStrNode.active = true;
    this.m_pStartNumber = stage.time * 1000;
    this.schedule(this.creep, 0.1);
    stage.preloadScene(mainScenes[g_the_global_data.get_kind_id()] ?? '').catch(() => {});
    try {
      await stage.preloadScene('LobbyScene', (done, total) => {
        this.bar.progress = Number((done / total).toPrecision(2));
      });
      this.schedule(this.enterLobby, 0.1);
    } catch (error) {
      reportError(error);
      this.unschedule(this.creep);
      if (this.isValid) tell('加载失败，请检查网络后重试！', () => app.reload());
    }
  }

  private get bar(): ProgressBar {
    return this.m_pLBLoad.getComponent(ProgressBar)!;
  }

  /** The lobby comes in one piece: until it is there, the bar shows that something goes on. */
  private creep(): void {
    this.bar.progress += Math.max(0, 0.9 - this.bar.progress) * 0.06;
  }

  private enterLobby(): void {
    const waited = stage.time * 1000 - this.m_pStartNumber;
    if (waited < PATIENCE && !g_the_web_socket._the_game_socket.get_connect_status()) return;
    this.unscheduleAll();
    stage.loadScene('LobbyScene');
  }
}
