/*
 * Lays out the form for a player's name and identity number, and connects its fields, its buttons
 * and a loading overlay with CertificateLayer, which checks and sends what was entered.
 */
import { EditBox, part, prefab, to, use } from '../../engine';
import { formPopup } from '../forms/formNodes';
import { LoadingLayer } from '../overlays/LoadingLayer';
import { loadingLayer } from '../overlays/LoadingLayer.prefab';
import { CertificateLayer } from './CertificateLayer';

const form = formPopup('CertificateLayer', {
  title: '防沉迷认证',
  fields: [
    {
      name: 'realName',
      hint: '请输入真实姓名',
      advice: '真实姓名是您权益的重要保证，请务必正确填写',
      kind: 'word',
      maxLength: 20,
    },
    {
      name: 'number',
      hint: '请输入身份证号码',
      advice: '请如实填写您的15或18位身份证号码',
      kind: 'word',
      maxLength: 18,
    },
  ],
  buttons: [{ name: 'submit', words: '提交认证', click: to(CertificateLayer, 'OnClickSubmit') }],
  close: to(CertificateLayer, 'OnClickClose'),
  components: [
    use(CertificateLayer, {
      realName: part(EditBox, 'panel/realName'),
      number: part(EditBox, 'panel/number'),
      loading: part(LoadingLayer, 'LoadingLayer'),
    }),
  ],
});

/**
 * The overlay joins the form's own children, because the path 'LoadingLayer' given to
 * CertificateLayer has to lead to it.
 */
export const certificateLayer = prefab({ ...form, children: [...form.children!, loadingLayer] });
