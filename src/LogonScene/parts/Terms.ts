import { g_the_global_data } from '../../base/class_global_data';
import { settings } from '../../base/settings';
import { tell } from '../../Public/speech';
import { app } from '../../platform/app';
import { LogonAudio } from '../LogonAudio';
import type { LogonLayer } from '../LogonLayer';

/** What the user has to agree to, once on this device and with each log-on. */
export class Terms {
  constructor(private readonly layer: LogonLayer) {}

  load() {
    const { maker } = settings;
    this.layer.consent.text = `感谢您使用本游戏，您使用本游戏前应当阅读并同意${maker}游戏服务条款和${maker}隐私保护指引；如您拒绝，将无法进入游戏。`;
  }

  /** Asks for consent when this device has none yet, and at each switch of accounts. */
  offer(isSwitching: boolean) {
    this.layer.m_pTipNode.active = isSwitching || !g_the_global_data.get_config_value('agree_service');
  }

  /** Whether the box is ticked. If not, the user reads what is missing. */
  areAccepted() {
    const { isChecked } = this.layer.m_pChkSelect;
    LogonAudio.playMusic('button');
    if (!isChecked) tell('请先同意服务条款');
    return isChecked;
  }

  /** Opens a page: "1" the terms of service, "2" the guide to privacy. */
  OnClickService(page: string) {
    LogonAudio.playMusic('button');
    this.layer.m_pContentServiceLayer.ShowLayer(true, Number(page));
  }

  OnClickTip(answer: string) {
    LogonAudio.playMusic('button');
    if (answer === '同意') {
      this.layer.m_pTipNode.active = false;
      g_the_global_data.set_config_value('agree_service', '1');
    } else if (g_the_global_data.sellsByStore) {
      tell('拒绝以后您将退出应用！');
      app.end();
    } else tell('拒绝以后您将无法进入游戏，请您重新选择！');
  }
}
