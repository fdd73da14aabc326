/*
 * Checks the wishes for a new account and passes them to the log-on layer, which registers it.
 */
import type { EditBox } from '../../engine';
import { LogonAudio } from '../LogonAudio';
import { LogonForm } from './LogonForm';

/** Makes a new account. */
export class RegisterLayer extends LogonForm {
  static override id = 'RegisterLayer';
  account!: EditBox;
  password!: EditBox;
  again!: EditBox;

  ShowLayer(show: boolean) {
    if (show) this.form.clear();
    this.show(show);
  }

  OnClickRegister() {
    LogonAudio.playMusic('button');
    const { account, password, again } = this;
    // The password pattern has no anchors, so six or more characters pass. The repetition is
    // compared with the password as it stands at the tap.
    const isComplete = this.form.check(
      [account, /^[0-9A-Za-z]{4,}$/, '账号由至少4位字母和数字组成'],
      [password, /.{6}/, '请输入至少6位密码'],
      [again, (text) => text === password.text, '两次密码输入不一致'],
    );
    if (isComplete) this.logon.register(account.text, password.text);
  }
}
