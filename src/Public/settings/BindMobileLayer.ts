/*
 * Sends a phone number and the code from a text message to the server, and records the binding in
 * the shared user data. OnClickOK passes the checked values to a WebDeal and on_http_bind_mobile
 * hands it the reply. When the deal is done, the user's right and number are updated, the popup
 * closes and the node emits its event.
 */
import { g_the_global_data, HTTP_BIND_MOBILE } from '../../base/class_global_data';
import { PHONE_REWARD } from '../../base/facts/prices';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf } from '../../base/gate/webReply';
import { USER_RIGHT_BINDMOBILE } from '../../base/lobby_define';
import { UrlEncodeString } from '../../base/UrlEncode2';
import type { Node } from '../../engine';
import { WebDeal } from '../deals/WebDeal';
import { Popup } from '../Popup';
import { tell } from '../speech';
import { askOwnCard } from './ownCard';
import { PhoneForm } from './PhoneForm';

/**
 * Taken once when the module loads, so user data must be changed in place: a replaced object would
 * not be seen here.
 */
const { _the_user_data: user } = g_the_global_data;
const failures = failuresOf('绑定手机回馈');

/** Binds a phone number to the account. The node tells 'bound' when that is done. */
export class BindMobileLayer extends PhoneForm {
  static override id = 'BindMobileLayer';
  ButtonClose!: Node;
  private phone = '';
  private readonly binding = new WebDeal(this, this.service, {
    path: HTTP_BIND_MOBILE,
    failures,
    // Gives 0 while no phone is bound and the bit of the right afterwards, not a boolean.
    known: () => user._int_user_right & USER_RIGHT_BINDMOBILE,
    ask: () =>
      askOwnCard(this, ({ uright }) => {
        // The mask takes over the binding bit alone and leaves the other rights as they are. A
        // missing uright becomes NaN, which counts as 0 here and sets nothing. The right is
        // updated before told, so that known already gives the new value.
        user._int_user_right |= Number(uright) & USER_RIGHT_BINDMOBILE;
        this.binding.told();
      }),
    done: () => {
      user._int_user_right |= USER_RIGHT_BINDMOBILE;
      user._str_mobile = this.phone;
      this.part(Popup).close();
      this.node.emit('bound');
      tell('手机绑定成功');
    },
  });

  /** Opens the form. A player who has to bind a phone cannot close it. */
  ShowLayer(isForced = false) {
    this.ButtonClose.active = !isForced;
    this.part(Popup).open();
  }

  OnClickOK() {
    const { m_pTFMobile: phone, m_pTFCode: code } = this;
    if (!this.check([code, /./, '请输入手机短信收到的验证码'])) return;
    const values = { phone: phone.text, code: UrlEncodeString(code.text) };
    // The number is kept only when send accepts the request, because done stores it later and the
    // field may have been edited by then.
    if (this.binding.send(values, this.on_http_bind_mobile, { gold: PHONE_REWARD })) this.phone = phone.text;
  }

  on_http_bind_mobile(_sender: unknown, reply: WebReply) {
    if (this.binding.take(reply)?.rescode) this.letAskAgain();
  }
}
