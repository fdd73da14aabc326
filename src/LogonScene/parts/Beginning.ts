import { g_the_global_data } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import { LOGON_TYPE } from '../../base/lobby_define';
import { Sprite } from '../../engine';
import { isAndroid, isWeChatGame } from '../../platform/profile';
import type { LogonLayer } from '../LogonLayer';
import { showServerPicture } from './startPicture';

/** Seconds that the configuration waits for the update check at most. */
const UPDATE_PATIENCE = 5;

/** Waits for the configuration, and then logs a known user on or offers the ways to log on. */
export class Beginning {
  /** On Android the configuration is there and waits for the update check. */
  m_bGetConfigFinished = false;
  m_tickUpdate = 0;
  /** Set once the configuration is there and the user can log on. */
  isConfigured = false;

  constructor(private readonly layer: LogonLayer) {}

  /** Runs once for each visit: a configuration that comes late must not disturb a log-on. */
  OnGetConfigFinish() {
    if (this.isConfigured) return;
    const { layer } = this;
    layer.scene.m_pLoadingLayer.ShowLoading(false);
    if (isAndroid() && !this.m_bGetConfigFinished) {
      this.m_bGetConfigFinished = true;
      return;
    }
    this.isConfigured = true;
    showServerPicture(layer.m_pImageBack.getComponent(Sprite)!);
    if (this.shouldUpdate()) {
      layer.files.updateNode.active = true;
      layer.hotUpdate();
    } else layer.OnClickButtonStart();
  }

  /** Logs on with the account that the device remembers, unless the user wants to switch accounts. */
  OnClickButtonStart() {
    const { layer } = this;
    const [account, secret] = g_the_global_data.get_local_accout();
    const { m_bIsSwitching } = g_the_global_data;
    if (account && secret && !m_bIsSwitching) {
      layer.m_strAccount = account;
      layer.lobbyLogon.begin(LOGON_TYPE.LOGON_KIND_LOCAL, account, secret);
      return;
    }
    if (!isWeChatGame()) layer.terms.offer(m_bIsSwitching);
    layer.ShowLayer(true);
    g_the_global_data.m_bIsSwitching = false;
  }

  awaitUpdateCheck(dt: number) {
    this.m_tickUpdate += dt;
    const isOver = this.m_tickUpdate >= UPDATE_PATIENCE;
    if (isOver) this.m_tickUpdate = 0;
    if (!this.m_bGetConfigFinished || !(isOver || this.layer.files.getUpdateInfoFinished)) return;
    this.OnGetConfigFinish();
    this.m_bGetConfigFinished = false;
  }

  private shouldUpdate() {
    const { m_bMustUpdate, m_bHasNewVersion } = g_the_global_data;
    const { hasNewVersion } = this.layer.files;
    return !m_bMustUpdate && hasNewVersion && m_bHasNewVersion && class_tools.is_wifi_env();
  }
}
