/*
 * Takes a phone number, a code and a new password typed twice, and asks the server to change the
 * password. OnClickOK checks the fields, HttpChangePwd sends them, and on_http_change_pwd handles
 * the reply. Success is told in a message whose confirmation leads to the log-on.
 */
import { HTTP_CHANGE_PWD } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf } from '../../base/gate/webReply';
import { changeAccount } from '../../base/logon/returnToLogon';
import { UrlEncodeString } from '../../base/UrlEncode2';
import type { EditBox } from '../../engine';
import { Popup } from '../Popup';
import { tell } from '../speech';
import { PhoneForm } from './PhoneForm';

const failures = failuresOf('修改密码回馈', { transport: '获取修改密码回馈失败: {0}' });

/** Sets a new password after the player has proved that the account's phone is theirs. */
export class FindPwdLayer extends PhoneForm {
  static override id = 'FindPwdLayer';
  m_pTFPwd1!: EditBox;
  m_pTFPwd2!: EditBox;

  ShowLayer() {
    this.part(Popup).open();
  }

  OnClickOK() {
    const { m_pTFMobile: phone, m_pTFCode: code, m_pTFPwd1: password, m_pTFPwd2: again } = this;
    // The pattern for the password has no anchors, so six characters are the minimum and not the
    // exact length: 12345 fails, 123456 and anything longer pass. The repeated password is
    // compared with the first field's text as it is at the touch.
    const isComplete = this.check(
      [code, /./, '请输入手机短信收到的验证码'],
      [password, /.{6}/, '请输入至少6位密码'],
      [again, (text) => text === password.text, '两次密码输入不一致'],
    );
    if (isComplete) this.HttpChangePwd(phone.text, code.text, password.text);
  }

  HttpChangePwd(phone: string, code: string, password: string) {
    // The check asks for no more than one character in the code, so it may hold anything and is
    // encoded for the request.
    const values = { phone, code: UrlEncodeString(code), password: class_tools.md5(password) };
    this.service.ask(HTTP_CHANGE_PWD, values, this.on_http_change_pwd);
  }

  on_http_change_pwd(_sender: unknown, reply: WebReply) {
    // The account changes in the message's callback, so the player can read the text before the
    // scene goes.
    const failure = this.service.read(reply, failures, () =>
      tell('修改密码成功，请重新用新密码登录', () => this.on_success_ok()),
    );
    // Only a failure with a code other than 0 gets here; one without a code leaves the form as it
    // is.
    if (failure?.rescode) this.letAskAgain();
  }

  /** Returns to the log-on without the remembered password, which is no longer valid. */
  on_success_ok() {
    changeAccount();
  }
}
