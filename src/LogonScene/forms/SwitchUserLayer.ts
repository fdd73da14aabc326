import { MSG_SHOW_LOGON_TYPE } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import type { EditBox } from '../../engine';
import { LogonAudio } from '../LogonAudio';
import { EntryLayer } from './EntryLayer';

/** The account that was tried won't do: which one instead? */
export class SwitchUserLayer extends EntryLayer {
  static override id = 'SwitchUserLayer';
  account!: EditBox;

  override onEnable(): void {
    this.account.text = this.logon.m_strAccount;
  }

  OnClickNext(): void {
    LogonAudio.playMusic('button');
    if (!this.form.check([this.account, /\S/, '请输入账号'])) return;
    this.leave();
    this.scene.m_pAccountLoginLayer.ShowLayer(true, this.account.text);
  }

  override OnClickClose(): void {
    LogonAudio.playMusic('button');
    this.leave();
  }

  /** All ways to log on are open again. */
  private leave(): void {
    this.show(false);
    NotificationCenter.postNotification(MSG_SHOW_LOGON_TYPE);
  }
}
