/*
 * Describes the nodes of the five log-on forms as data for `formPopup`. Each form binds its
 * buttons to methods of its component by name, and `use` fills the component's fields by node
 * path. Those paths follow the `name` of each field under `panel`, so renaming a field means
 * changing its path too.
 */
import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { EditBox, Label, type NodeData, node, part, prefab, to, use } from '../../engine';
import { formPopup } from '../../Public/forms/formNodes';
import { AccountLoginLayer } from './AccountLoginLayer';
import { PhoneLoginLayer } from './PhoneLoginLayer';
import { PhoneLoginPassLayer } from './PhoneLoginPassLayer';
import { RegisterLayer } from './RegisterLayer';
import { SwitchUserLayer } from './SwitchUserLayer';

// Field sizes of the log-on messages, less the zero at their end.
const account = { name: 'account', hint: '请输入账号', maxLength: 31 } as const;
/**
 * Shared by the log-on and registration forms. Unlike the account it sets no `maxLength`.
 */
const password = { name: 'password', hint: '请输入密码', kind: 'password' } as const;

const forgotten: NodeData = {
  ...text('忘记密码？', 24, textOn.link, { name: 'forgotten', pos: [242, 0], style: { bold: true } }),
  touchMargin: 12,
  button: { click: to(AccountLoginLayer, 'OnClickForgotten') },
};

/**
 * The `autocomplete` values let a browser offer a stored account with its password.
 */
export const accountLoginLayer = prefab(
  formPopup('AccountLoginLayer', {
    title: '账号登录',
    fields: [
      { ...account, autocomplete: 'username' },
      { ...password, autocomplete: 'current-password', width: 340, beside: [forgotten] },
    ],
    buttons: [
      { name: 'register', words: '注册账号', click: to(AccountLoginLayer, 'OnClickRegister') },
      { name: 'logon', words: '登录', click: to(AccountLoginLayer, 'OnClickLogon') },
    ],
    close: to(AccountLoginLayer, 'OnClickClose'),
    components: [
      use(AccountLoginLayer, {
        account: part(EditBox, 'panel/account'),
        password: part(EditBox, 'panel/password'),
      }),
    ],
  }),
);

/**
 * The kind 'word' is added to the shared account field, whose limit of 31 stays. `RegisterLayer`
 * still checks the characters itself when the button is pressed.
 */
export const registerLayer = prefab(
  formPopup('RegisterLayer', {
    title: '注册账号',
    fields: [
      // New accounts have letters and digits only; older ones may also have spaces.
      { ...account, kind: 'word' },
      password,
      { name: 'again', hint: '请再次输入密码', kind: 'password' },
    ],
    buttons: [{ name: 'register', words: '注册并登录', click: to(RegisterLayer, 'OnClickRegister') }],
    close: to(RegisterLayer, 'OnClickClose'),
    components: [
      use(RegisterLayer, {
        account: part(EditBox, 'panel/account'),
        password: part(EditBox, 'panel/password'),
        again: part(EditBox, 'panel/again'),
      }),
    ],
  }),
);

/**
 * The field limits only the length and kind of input; whether the number is acceptable is decided
 * in `OnClickGetCode`.
 */
export const phoneLoginLayer = prefab(
  formPopup('PhoneLoginLayer', {
    title: '手机登录',
    fields: [{ name: 'phone', hint: '请输入手机号', kind: 'phone', maxLength: 11 }],
    buttons: [{ name: 'getCode', words: '获取验证码', click: to(PhoneLoginLayer, 'OnClickGetCode') }],
    close: to(PhoneLoginLayer, 'OnClickClose'),
    components: [use(PhoneLoginLayer, { phone: part(EditBox, 'panel/phone') })],
  }),
);

/**
 * Countdown and resend button share one place, as `tick` shows just one of them: the time while
 * seconds are left, the button at zero.
 */
const besideCode = [250, 0] as const;

/**
 * Starts in the state of a fresh countdown, with 00:59 shown and the resend button inactive. The
 * lead is empty until `ShowLayer` writes the phone number into it.
 */
export const phoneLoginPassLayer = prefab(
  formPopup('PhoneLoginPassLayer', {
    title: '手机登录',
    lead: text('', 24, textOn.paperSecond, { name: 'lead' }),
    fields: [
      {
        name: 'code',
        hint: '请输入验证码',
        kind: 'number',
        maxLength: 8,
        width: 300,
        beside: [
          text('00:59', 26, colour.ink500, { name: 'time', pos: besideCode }),
          textButton('jade', '重新发送', {
            name: 'resend',
            pos: besideCode,
            size: [160, 60],
            fontSize: 26,
            active: false,
            click: to(PhoneLoginPassLayer, 'OnClickResend'),
          }),
        ],
      },
    ],
    buttons: [{ name: 'logon', words: '登录', click: to(PhoneLoginPassLayer, 'OnClickLogon') }],
    close: to(PhoneLoginPassLayer, 'OnClickClose'),
    isSecond: true,
    components: [
      use(PhoneLoginPassLayer, {
        code: part(EditBox, 'panel/code'),
        lead: part(Label, 'panel/lead'),
        time: part(Label, 'panel/code/time'),
        resend: node('panel/code/resend'),
      }),
    ],
  }),
);

/**
 * The button for other ways and the closing cross run the same method, which also brings the
 * choice of log-on kinds back. Neither leaves the user without a way on.
 */
export const switchUserLayer = prefab(
  formPopup('SwitchUserLayer', {
    title: '切换账号',
    fields: [account],
    buttons: [
      { name: 'others', words: '其他方式', click: to(SwitchUserLayer, 'OnClickClose') },
      { name: 'next', words: '下一步', click: to(SwitchUserLayer, 'OnClickNext') },
    ],
    close: to(SwitchUserLayer, 'OnClickClose'),
    components: [use(SwitchUserLayer, { account: part(EditBox, 'panel/account') })],
  }),
);
