import { MSG_SHOW_LOGON_TYPE } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import type { EditBox } from '../../engine';
import { LogonAudio } from '../LogonAudio';
import { LogonForm } from './LogonForm';

/** Asks for another account after the tried one was refused. */
export class SwitchUserLayer extends LogonForm {
  static override id = 'SwitchUserLayer';
  account!: EditBox;

  override onEnable() {
    this.account.text = this.logon.m_strAccount;
  }

  OnClickNext() {
    LogonAudio.playMusic('button');
    if (!this.form.check([this.account, /\S/, '请输入账号'])) return;
    this.leave();
    this.scene.m_pAccountLoginLayer.ShowLayer(true, this.account.text);
  }

  override OnClickClose() {
    LogonAudio.playMusic('button');
    this.leave();
  }

  /** Closes the form and offers all ways to log on again. */
  private leave() {
    this.show(false);
    NotificationCenter.postNotification(MSG_SHOW_LOGON_TYPE);
  }
}
