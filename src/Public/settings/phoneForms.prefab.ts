/*
 * Builds the two forms that need a code sent to a phone: one binds the phone, the other sets a new
 * password. Both come from phoneForm, which puts phone and code first and sends the touches to the
 * handler that the forms inherit from PhoneForm. The names of the fields reappear in the paths by
 * which a form finds its parts.
 */
import { text, textButton } from '../../art';
import { colour } from '../../art/colours';
import { veil } from '../../art/parts/notices';
import { EditBox, Label, type NodeData, node, part, type Receiver, to, type Use, use } from '../../engine';
import { formPopup } from '../forms/formNodes';
import { LoadingLayer } from '../overlays/LoadingLayer';
import { loadingLayer } from '../overlays/LoadingLayer.prefab';
import { BindMobileLayer } from './BindMobileLayer';
import { FindPwdLayer } from './FindPwdLayer';
import type { PhoneForm } from './PhoneForm';

type Fields = Parameters<typeof formPopup>[1]['fields'];

/**
 * The button and the countdown share this place; on_update in PhoneForm shows one and hides the
 * other.
 */
const besideCode = [249, 0] as const;

const code = (getCode: Receiver): Fields[number] => ({
  name: 'code',
  hint: '请输入验证码',
  kind: 'number',
  maxLength: 8,
  width: 290,
  beside: [
    text('60s', 26, colour.ink500, { name: 'tick', pos: besideCode, active: false }),
    textButton('jade', '获取验证码', {
      name: 'getCode',
      pos: besideCode,
      size: [172, 60],
      fontSize: 26,
      click: getCode,
    }),
  ],
});

/** What each such form finds on itself. */
const phoneParts = {
  m_pTFMobile: part(EditBox, 'panel/phone'),
  m_pTFCode: part(EditBox, 'panel/code'),
  m_pBtnGetCode: node('panel/code/getCode'),
  m_pTextTick: part(Label, 'panel/code/tick'),
  m_pLoadingComponent: part(LoadingLayer, 'LoadingLayer'),
};

/** Phone and code come first, then the form's own fields. */
function phoneForm(title: string, submit: string, form: Use, fields: Fields = []): NodeData {
  // The id names the popup and also addresses its clicks, so both reach the same form component.
  const { id } = form.type;
  const click = (data: string) => to<PhoneForm>(id, 'onClickEvent', data);
  const phone = { name: 'phone', hint: '请输入手机号', kind: 'phone', maxLength: 11 } as const;
  const made = formPopup(id, {
    title,
    fields: [phone, code(click('GetCode')), ...fields],
    buttons: [{ name: 'submit', words: submit, click: click('Submit') }],
    close: click('close'),
    components: [form],
  });
  // The loading layer goes beside the panel, where the path "LoadingLayer" in `phoneParts` expects
  // it.
  return { ...made, sprite: { picture: veil('second') }, children: [...made.children!, loadingLayer] };
}

export const bindMobileLayer = phoneForm(
  '手机绑定',
  '绑定',
  use(BindMobileLayer, { ...phoneParts, ButtonClose: node('panel/close') }),
);

export const findPwdLayer = phoneForm(
  '重置密码',
  '提交',
  use(FindPwdLayer, {
    ...phoneParts,
    m_pTFPwd1: part(EditBox, 'panel/password'),
    m_pTFPwd2: part(EditBox, 'panel/again'),
  }),
  [
    { name: 'password', hint: '请输入新密码', kind: 'password' },
    { name: 'again', hint: '请确认新的密码', kind: 'password' },
  ],
);
