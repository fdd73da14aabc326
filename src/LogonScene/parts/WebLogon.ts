/*
 * Sends four kinds of web request through one WebService and reads the replies in handlers of the
 * same class. service.read turns a reply into a failure text or runs the success callback, which,
 * except for the request for a code, ends in logOn. Account and secret travel in the layer's
 * m_strAccount and m_strPwd: the phone and account ways fill them before asking, the messenger way
 * from the reply. They must be filled before logOn reads them.
 */
import {
  g_the_global_data,
  HTTP_GET_CODE,
  HTTP_LOGON_3RD,
  HTTP_TEST_LOGIN,
} from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import type { WebHandler } from '../../base/gate/gate';
import { type FailureTexts, failuresOf, refusals } from '../../base/gate/webReply';
import { LOGON_TYPE } from '../../base/lobby_define';
import { set } from '../../base/record';
import { UrlEncodeString } from '../../base/UrlEncode2';
import { tell } from '../../Public/speech';
import { WebService } from '../../Public/WebService';
import { isWeChatGame } from '../../platform/profile';
import type { LogonLayer } from '../LogonLayer';

const { LOGON_KIND_3RD_MOBILE, LOGON_KIND_3RD_WEIXIN, LOGON_KIND_LOCAL } = LOGON_TYPE;

const messengerFailures = failuresOf('微信登录回馈', { unreadable: '解析微信登录回馈失败(0)' });
const codeFailures = failuresOf('验证码回馈', {
  transport: '解析验证码回馈失败...',
  // A refusal with the message '不行' and code 7 reads '不行int_code7'.
  refused: (message, code) => `${message}int_code${code}`,
});
const phoneFailures = failuresOf('验证码登录回馈', { unreadable: '解析验证码回馈失败(0)' });
/**
 * {0} takes the flag of the failed request. With fields empty, a reply without a usable numid ends
 * the attempt without a message.
 */
const accountFailures: FailureTexts = {
  transport: '获取登录回馈失败: {0}',
  unreadable: '解析登录回馈失败...',
  fields: '',
  refused: refusals.withoutCode,
};

/** Asks the web services to confirm who the user is, and begins the log-on with their answer. */
export class WebLogon {
  /**
   * The overlay is looked up through the scene when it is needed, not while this object is being
   * built.
   */
  private readonly service = new WebService(this.layer, { overlay: () => this.layer.scene.m_pLoadingLayer });

  constructor(private readonly layer: LogonLayer) {}

  HttpWeiXinLogon(code: string, encryptedData = '', iv = '') {
    // The values are encoded here, so 'a+b' enters the address as 'a%2Bb'. Outside the mini game
    // the proof is left out.
    const proof = {
      'ext[subsdkid]': '8',
      'ext[encryptedData]': UrlEncodeString(encryptedData),
      'ext[iv]': UrlEncodeString(iv),
    };
    const pairs = { token: code, sdkid: '7', ...(isWeChatGame() ? proof : {}) };
    this.service.ask(HTTP_LOGON_3RD, pairs, this.on_http_wx_logon);
  }

  /**
   * An arrow function held in a field, like the other handlers, so that "this" survives being
   * handed to the service.
   */
  readonly on_http_wx_logon: WebHandler = (_sender, reply) => {
    const failure = this.service.read(reply, messengerFailures, ({ userid, token }) => {
      // text() throws on a missing value before anything is remembered or begun, and the reply
      // then counts as a failure.
      this.remember(text(userid), text(token));
      this.logOn(LOGON_KIND_3RD_WEIXIN);
    });
    // The next attempt in the mini game needs a fresh code, whatever the failure was.
    if (failure && isWeChatGame()) this.layer.messenger.renewCode();
  };

  HttpGetLogonCode(phone: string) {
    this.service.ask(HTTP_GET_CODE, { phone, type: '2' }, this.on_http_get_code);
  }

  readonly on_http_get_code: WebHandler = (_sender, reply) => {
    const layer = this.layer.scene.m_pPhoneLoginPassLayer;
    const failure = this.service.read(reply, codeFailures, () => tell('验证码获取成功'));
    // Without an answer the layer stays and offers resend; after a refusal or an unreadable reply
    // it closes.
    if (failure && reply.flag !== 0) layer.letResend();
    else if (failure) layer.ShowLayer('', false);
  };

  HttpMobileLogon(phone: string, code: string) {
    this.remember(phone, code);
    this.service.ask(
      HTTP_LOGON_3RD,
      { token: code, sdkid: '100', 'ext[phone]': phone },
      this.on_http_mobile_logon,
    );
  }

  readonly on_http_mobile_logon: WebHandler = (_sender, reply) => {
    this.service.read(reply, phoneFailures, () => {
      const { m_pPhoneLoginLayer, m_pPhoneLoginPassLayer } = this.layer.scene;
      m_pPhoneLoginLayer.ShowLayer(false);
      m_pPhoneLoginPassLayer.ShowLayer('', false);
      this.logOn(LOGON_KIND_3RD_MOBILE);
    });
  };

  HttpTestUserLogin(account: string, password: string) {
    this.remember(account, password);
    const pairs = { userid: UrlEncodeString(account), password: class_tools.md5(password), ismd5: '1' };
    this.service.ask(HTTP_TEST_LOGIN, pairs, this.on_http_test_user_login);
  }

  readonly on_http_test_user_login: WebHandler = (_sender, reply) => {
    this.service.read(reply, accountFailures, ({ numid }) => {
      // Written as a negation to catch NaN as well: a missing numid becomes NaN, and NaN > 0 is
      // false. 7 passes; 0 and negative numbers throw.
      if (!(Number(numid) > 0)) throw new TypeError('The account has no number');
      // The digest is always sent: a password as long as a digest would otherwise go out in the clear.
      const { m_strAccount: account, m_strPwd } = this.layer;
      const digest = class_tools.md5(m_strPwd);
      g_the_global_data.switch_db(Number(numid));
      g_the_global_data.set_local_accout(account, digest);
      this.layer.scene.m_pAccountLoginLayer.ShowLayer(false);
      // The digest is passed explicitly, because m_strPwd still holds the password as typed and
      // would be the default.
      this.logOn(LOGON_KIND_LOCAL, digest);
    });
  };

  private remember(account: string, secret: string) {
    set(this.layer, { m_strAccount: account, m_strPwd: secret });
  }

  /**
   * The default is read at the time of the call, so it is the secret that remember() stored last.
   */
  private logOn(kind: number, secret = this.layer.m_strPwd) {
    this.layer.lobbyLogon.begin(kind, this.layer.m_strAccount, secret);
  }
}

/**
 * Numbers are turned into text, 42 into '42'; undefined, null and objects throw.
 */
function text(value: unknown) {
  if (typeof value !== 'string' && typeof value !== 'number') throw new TypeError('A text is missing');
  return String(value);
}
