import type { EditBox, Label, Node } from '../../engine';
import { LogonAudio } from '../LogonAudio';
import { LogonForm } from './LogonForm';

/** Seconds until the user can ask for another code. */
const PAUSE = 59;

/** Takes the code that came to the phone. */
export class PhoneLoginPassLayer extends LogonForm {
  static override id = 'PhoneLoginPassLayer';
  code!: EditBox;
  lead!: Label;
  time!: Label;
  resend!: Node;
  private phone = '';
  private secondsLeft = 0;

  ShowLayer(phone: string, show: boolean) {
    if (show) {
      this.phone = phone;
      this.lead.text = `验证码已发送至 ${phone}`;
      this.form.clear();
      this.countDown();
    }
    this.show(show);
  }

  OnClickResend() {
    LogonAudio.playMusic('button');
    this.countDown();
    this.logon.HttpGetLogonCode(this.phone);
  }

  OnClickLogon() {
    LogonAudio.playMusic('button');
    if (this.form.check([this.code, /./, '请输入手机短信收到的验证码'])) {
      this.logon.HttpMobileLogon(this.phone, this.code.text);
    }
  }

  /** Ends the pause: the last request failed, so the user can ask again at once. */
  letResend() {
    this.secondsLeft = 0;
    this.tick(0);
  }

  private countDown() {
    this.secondsLeft = PAUSE;
    this.schedule(this.tick, 1, { whileHidden: true });
    this.tick(0);
  }

  private tick(elapsed: number) {
    this.secondsLeft -= elapsed;
    const seconds = Math.max(0, Math.ceil(this.secondsLeft));
    this.time.text = `00:${String(seconds).padStart(2, '0')}`;
    this.time.node.active = seconds > 0;
    this.resend.active = seconds === 0;
    if (seconds === 0) this.unschedule(this.tick);
  }
}
