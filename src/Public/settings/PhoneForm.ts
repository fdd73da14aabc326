import { HTTP_GET_CODE } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf } from '../../base/gate/webReply';
import { is_phone_characters } from '../../base/tools/characters';
import { Component, type EditBox, type Label, type Node } from '../../engine';
import { Form, type Rule } from '../forms/Form';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { Popup } from '../Popup';
import { tell } from '../speech';
import { WebService } from '../WebService';
import { SettingAudioUtils } from './SettingAudioUtils';

/** Seconds until the player can ask for another code. */
const PAUSE = 60;

const codeFailures = failuresOf('验证码回馈', {
  transport: '获取验证码回馈失败: {0}',
  fields: '解析验证码回馈时发生错误',
});

/** A form in which the player proves with a code from a short message that the phone is theirs. */
export abstract class PhoneForm extends Component {
  m_pTFMobile!: EditBox;
  m_pTFCode!: EditBox;
  m_pBtnGetCode!: Node;
  /** Shows the remaining seconds in place of the button. */
  m_pTextTick!: Label;
  m_pLoadingComponent!: LoadingLayer;
  m_nTick = 0;
  protected readonly service = new WebService(this, { overlay: () => this.m_pLoadingComponent });

  protected abstract OnClickOK(): void;

  onClickEvent(_button: unknown, data: string) {
    SettingAudioUtils.playMusic('click');
    if (data === 'GetCode') this.OnClickGetCode();
    else if (data === 'Submit') this.OnClickOK();
    else if (data === 'close') this.part(Popup).close();
  }

  OnClickGetCode() {
    if (!this.check()) return;
    this.HttpGetPwdCode(this.m_pTFMobile.text);
    this.m_nTick = PAUSE;
    this.on_update();
    this.schedule(this.on_update, 1);
  }

  on_update() {
    const isOver = this.m_nTick <= 1;
    this.m_pTextTick.text = `${this.m_nTick}s`;
    this.m_pTextTick.node.active = !isOver;
    this.m_pBtnGetCode.active = isOver;
    this.m_nTick--;
    if (isOver) this.unschedule(this.on_update);
  }

  HttpGetPwdCode(phone: string) {
    this.service.ask(HTTP_GET_CODE, { phone, type: 1 }, this.on_http_get_code);
  }

  on_http_get_code(_sender: unknown, reply: WebReply) {
    const failure = this.service.read(reply, codeFailures, () => tell('验证码发送成功'));
    if (failure?.rescode) this.letAskAgain();
  }

  /** Ends the pause after the server has refused to send a code. */
  protected letAskAgain() {
    this.m_nTick = 0;
  }

  /** Checks the phone number and the form's own rules. */
  protected check(...rules: Rule[]) {
    return this.part(Form).check([this.m_pTFMobile, is_phone_characters, '手机号输入有误'], ...rules);
  }
}
