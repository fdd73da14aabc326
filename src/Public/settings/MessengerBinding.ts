/*
 * Trades the code from the messenger's logon for a binding on the server. The code is kept,
 * because a refusal with 1001 leads to a question, and a yes sends the same code again with
 * `change` set. The reply to that second request names the account that becomes the local one.
 * Both ways end in a notice and the return to the log-on.
 */
import { g_the_global_data, HTTP_BIND_3RD } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf, readWebReply } from '../../base/gate/webReply';
import { returnToLogon } from '../../base/logon/returnToLogon';
import { Component } from '../../engine';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { ask, tell } from '../speech';
import { WebService } from '../WebService';

/**
 * The code for a messenger account that belongs to another player. That player's account
 * can replace this one.
 */
const TAKEN = 1001;
const failures = failuresOf('微信强制绑定回馈', {
  transport: '获取微信强制绑定回馈失败: {0}',
  // With 1001 the message becomes a question to the player and stays bare; with code 7 the message
  // "x" reads "x7".
  refused: (message, code) => (code === TAKEN ? message : `${message}${code}`),
});
const done = '微信绑定成功，请重新登录';

/** Binds a messenger account to the player's own. */
export class MessengerBinding extends Component {
  static override id = 'MessengerBinding';
  loading!: LoadingLayer;
  m_strWeixinCode = '';
  private readonly service = new WebService(this, { overlay: () => this.loading });

  OnBtnBindWeixin() {
    this.service.wait(true);
    class_tools.login_3rd('weixin', '', '', this, this.on_login_callback);
  }

  on_login_callback(answer: string) {
    this.service.wait(false);
    if (answer === 'ok') return;
    if (answer === 'cancel') return tell('登录失败或者取消');
    // Kept before the request goes out, since on_switch_user sends it again if the account turns
    // out to be taken.
    this.m_strWeixinCode = answer;
    this.HttpWeiXinBind(answer);
  }

  HttpWeiXinBind(token: string) {
    this.service.ask(HTTP_BIND_3RD, { token, sdkid: '7' }, this.on_http_wx_bind);
  }

  /** Binds the messenger account although it belongs to another player. */
  HttpWeiXinBindForce(token: string) {
    this.service.ask(HTTP_BIND_3RD, { token, sdkid: '7', change: '1' }, this.on_http_wx_bind_force);
  }

  on_http_wx_bind(_sender: unknown, reply: WebReply) {
    this.read(reply, () => tell(done, () => this.on_success_ok()));
  }

  /** Switches to the player to whom the messenger account belongs. */
  on_http_wx_bind_force(_sender: unknown, reply: WebReply) {
    this.read(reply, ({ UserID, RegAccounts, LogonPass }) => {
      // The negated comparison also catches a missing UserID, which becomes NaN. The check
      // precedes both writes, so an incomplete reply does not switch the player halfway.
      if (!(Number(UserID) > 0) || !RegAccounts || !LogonPass) throw new TypeError('The account is missing');
      g_the_global_data.switch_db(Number(UserID));
      g_the_global_data.set_local_accout(String(RegAccounts), String(LogonPass));
      tell(done, () => this.on_success_ok());
    });
  }

  on_switch_user() {
    this.HttpWeiXinBindForce(this.m_strWeixinCode);
  }

  on_success_ok() {
    returnToLogon(false);
  }

  private read(reply: WebReply, take: (account: Record<string, unknown>) => void) {
    this.service.wait(false);
    const failure = readWebReply(reply, failures, take);
    if (failure?.rescode === TAKEN) ask(failure.text, () => this.on_switch_user());
    else if (failure) tell(failure.text);
  }
}
