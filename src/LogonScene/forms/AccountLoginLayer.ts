/*
 * Checks account and password and hands them to the log-on layer, or leads on to the forgotten
 * password and registration forms.
 */
import type { EditBox } from '../../engine';
import { LogonAudio } from '../LogonAudio';
import { LogonForm } from './LogonForm';

/** Log-on with account and password. */
export class AccountLoginLayer extends LogonForm {
  static override id = 'AccountLoginLayer';
  account!: EditBox;
  password!: EditBox;

  /** The password is forgotten each time; the account stays until another one is given. */
  ShowLayer(show: boolean, account = this.account.text) {
    if (show) {
      // The default for `account` was read when the method was called, so the old name survives
      // this clearing.
      this.form.clear();
      this.account.text = account;
    }
    this.show(show);
  }

  OnClickLogon() {
    LogonAudio.playMusic('button');
    const { account, password } = this;
    // The account needs a visible character and is trimmed; blanks in a password count and are
    // kept.
    const isComplete = this.form.check([account, /\S/, '请输入账号'], [password, /./, '请输入密码']);
    if (isComplete) this.logon.HttpTestUserLogin(account.text.trim(), password.text);
  }

  OnClickForgotten() {
    LogonAudio.playMusic('button');
    this.scene.m_pFindPwdLayer.ShowLayer();
  }

  OnClickRegister() {
    LogonAudio.playMusic('button');
    this.show(false);
    this.scene.registerLayer.ShowLayer(true);
  }
}
