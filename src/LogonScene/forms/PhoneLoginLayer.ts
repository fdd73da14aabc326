/*
 * Checks a phone number, then opens the form for the code and requests one.
 */
import { is_phone_characters } from '../../base/tools/characters';
import type { EditBox } from '../../engine';
import { LogonAudio } from '../LogonAudio';
import { LogonForm } from './LogonForm';

/** Takes the phone number that gets a code. */
export class PhoneLoginLayer extends LogonForm {
  static override id = 'PhoneLoginLayer';
  phone!: EditBox;

  ShowLayer(show: boolean) {
    this.show(show);
  }

  OnClickGetCode() {
    LogonAudio.playMusic('button');
    const { phone, scene } = this;
    if (!this.form.check([phone, is_phone_characters, '手机号输入有误'])) return;
    // The code form gets the number too, because it needs it for resending and for the log-on
    // itself. This form stays open until `closeForms` or the user closes it.
    scene.m_pPhoneLoginPassLayer.ShowLayer(phone.text, true);
    this.logon.HttpGetLogonCode(phone.text);
  }
}
