import { word } from '../art/marks/words';
import { g_config } from '../base/class_config';
import { g_the_face_manager } from '../base/class_face_manager';
import { g_the_global_data, MSG_KEY_BACK_PRESS, SCENE_LOGON } from '../base/class_global_data';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { g_the_game_lobby } from '../base/logon/class_game_lobby';
import { NotificationCenter } from '../base/NotificationCenter';
import { g_the_game_room } from '../base/room/class_game_room';
import { backKey } from '../base/screen/backKey';
import { settings } from '../base/settings';
import { hasCustomerService, openCustomerService } from '../base/tools/customerService';
import { speech } from '../base/tools/speech';
import { Component, type Label, type Node, type NodeData, type Sprite } from '../engine';
import type { LoadingLayer } from '../Public/overlays/LoadingLayer';
import type { TipNode } from '../Public/overlays/TipScript';
import type { FindPwdLayer } from '../Public/settings/FindPwdLayer';
import { ask, placeMessageBox, tell } from '../Public/speech';
import { app } from '../platform/app';
import { isAndroid, isWeChatGame } from '../platform/profile';
import type { AccountLoginLayer } from './forms/AccountLoginLayer';
import type { PhoneLoginLayer } from './forms/PhoneLoginLayer';
import type { PhoneLoginPassLayer } from './forms/PhoneLoginPassLayer';
import type { RegisterLayer } from './forms/RegisterLayer';
import type { SwitchUserLayer } from './forms/SwitchUserLayer';
import { LogonAudio } from './LogonAudio';
import type { LogonLayer } from './LogonLayer';
import { meetMessenger } from './messenger';

/** Seconds after which the user reads that the configuration has not come. */
const PATIENCE = 20;

/** The first scene, and the one for every change of user: it starts all services of the client. */
export class LogonScene extends Component {
  static override id = 'LogonScene';
  m_pLogonLayer!: LogonLayer;
  m_pPhoneLoginLayer!: PhoneLoginLayer;
  m_pPhoneLoginPassLayer!: PhoneLoginPassLayer;
  m_pAccountLoginLayer!: AccountLoginLayer;
  registerLayer!: RegisterLayer;
  m_pSwitchLayer!: SwitchUserLayer;
  m_pFindPwdLayer!: FindPwdLayer;
  m_pLoadingLayer!: LoadingLayer;
  /** The message box that the scene puts over itself. */
  m_pTipNode!: NodeData;
  m_pTIpNodeComponent!: TipNode;
  /** The edition that this build is. */
  m_pLableKindID: Label | null = null;
  title!: Sprite;
  version!: Label;
  publication!: Label;
  support!: Node;

  override onLoad() {
    this.m_pTIpNodeComponent = placeMessageBox(this.node, this.m_pTipNode, null);
    // A message from a service also ends the wait for a server.
    speech.tell = (text) => this.waitedInVain(text);
    LogonAudio.init();
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_KEY_BACK_PRESS, this, this.OnKeyBackPress);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_KEY_BACK_PRESS, this);
  }

  override start(): void {
    const kind = Number.parseInt(this.m_pLableKindID?.text ?? '', 10) || 0;
    g_the_global_data.m_nStartTick = Date.now();
    g_the_web_socket.m_bGetConfig = true;
    this.m_pLoadingLayer.setParentCom(this);
    // Each of these needs the ones before it.
    g_config.init_parameter(kind);
    g_the_global_data.init();
    g_the_face_manager.init();
    // Closes old lines first: browsers open no other line to a server while one of them hangs.
    g_the_game_lobby.close();
    g_the_game_room.close_room();
    g_the_web_socket.init();
    g_the_global_data.set_curr_scene(SCENE_LOGON);
    if (isWeChatGame()) meetMessenger();
    this.showEdition();
    this.m_pLoadingLayer.ShowLoading(true, PATIENCE);
  }

  /** Ends the wait and shows the text. The loading overlay calls it when its time is up. */
  waitedInVain(text: string) {
    this.m_pLoadingLayer.ShowLoading(false);
    tell(text, () => this.m_pLogonLayer.offerWayOn());
  }

  /** Closes the forms once the user is logged on. */
  closeForms() {
    this.m_pLoadingLayer.ShowLoading(false);
    this.m_pAccountLoginLayer.ShowLayer(false);
    this.registerLayer.ShowLayer(false);
    this.m_pPhoneLoginLayer.ShowLayer(false);
    this.m_pPhoneLoginPassLayer.ShowLayer('', false);
  }

  OnClickService() {
    LogonAudio.playMusic('button');
    openCustomerService();
  }

  private OnKeyBackPress() {
    if (backKey.press() || !isAndroid()) return;
    if (this.m_pLogonLayer.files.isInstalling) ask('正在更新，确定要退出吗？', () => app.end());
    else app.end();
  }

  protected showEdition() {
    const { _str_pruduct_name, _int_game_version, _str_game_sub_version } = g_the_global_data;
    app.showName(_str_pruduct_name);
    this.title.picture = word(_str_pruduct_name, 'product');
    this.version.text = `版本 ${_int_game_version}${_str_game_sub_version}`;
    this.publication.text = settings.editions[g_the_global_data.get_kind_id()]?.publication ?? '';
    this.support.active = hasCustomerService();
  }
}
