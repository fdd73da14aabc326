import { text, textButton, titledPanel } from '../art';
import { textOn } from '../art/colours';
import { progressBar } from '../art/controlNodes';
import { checkBox } from '../art/parts/controls';
import { Button, Label, type NodeData, node, part, prefab, Toggle, to, use } from '../engine';
import { CertificateLayer } from '../Public/identity/CertificateLayer';
import { certificateLayer } from '../Public/identity/CertificateLayer.prefab';
import { Z_ORDER } from '../Public/overlays/zOrders';
import { popup, wholeScreen } from '../Public/popupNodes';
import { ContentServiceLayer } from '../Public/terms/ContentServiceLayer';
import { contentServiceLayer } from '../Public/terms/ContentServiceLayer.prefab';
import { LogonLayer } from './LogonLayer';
import { LogonTypeLayer } from './LogonTypeLayer';

/** A link to a page of the terms. It takes touches beyond its words, which are smaller than a finger. */
const link = (words: string, page: string, x: number, size = 20): NodeData => ({
  ...text(words, size, textOn.link, { name: `page${page}`, pos: [x, 0], style: { bold: true } }),
  touchMargin: 10,
  button: { click: to(LogonLayer, 'OnClickService', page) },
});

const agreement: NodeData = {
  name: 'agreement',
  pos: [0, -106],
  children: [
    {
      name: 'select',
      pos: [-144, 0],
      size: [32, 32],
      touchMargin: 16,
      components: [
        use(Toggle, { isChecked: true, checkMark: node('mark'), click: to(LogonLayer, 'OnClickAgreement') }),
      ],
      children: [
        { name: 'box', sprite: { picture: checkBox(false, 32) } },
        { name: 'mark', sprite: { picture: checkBox(true, 32) } },
      ],
    },
    text('已同意', 20, textOn.paperSecond, { name: 'words', pos: [-88, 0] }),
    link('《服务条款》', '1', 0),
    link('《隐私指引》', '2', 110),
  ],
};

/** The messenger and the phone are never offered together, so they share a place. */
const kinds = titledPanel('登录', {
  name: 'back',
  active: false,
  size: [400, 340],
  children: [
    textButton('gold', '一键登录', {
      name: 'ButtonWeiXin',
      icon: 'chat-circle-dots-fill',
      pos: [0, 60],
      size: [320, 76],
      click: to(LogonLayer, 'OnClickWeiXin'),
    }),
    textButton('gold', '手机登录', {
      name: 'ButtonMobile',
      icon: 'device-mobile-fill',
      pos: [0, 60],
      size: [320, 76],
      click: to(LogonLayer, 'OnClickMobile'),
    }),
    textButton('jade', '账号登录', {
      name: 'ButtonPasswd',
      icon: 'user-fill',
      pos: [0, -32],
      size: [320, 76],
      click: to(LogonLayer, 'OnClickPasswd'),
    }),
    agreement,
    text('登录即表示您同意以上条款', 20, textOn.paperHint, { name: 'Image_service_list', pos: [0, -138] }),
  ],
});

const consent = popup(
  'consent',
  titledPanel('服务条款', {
    name: 'panel',
    size: [640, 384],
    children: [
      text('', 28, textOn.paper, { name: 'text', pos: [0, 64], size: [560, 0], style: { overflow: 'wrap' } }),
      {
        name: 'pages',
        pos: [0, -40],
        children: [
          text('点击查看', 24, textOn.paper, { name: 'look', pos: [-184, 0] }),
          link('《服务条款》', '1', -62, 24),
          text('和', 24, textOn.paper, { name: 'and', pos: [28, 0] }),
          link('《隐私保护指引》', '2', 142, 24),
        ],
      },
      textButton('paper', '拒绝', {
        name: 'refuse',
        pos: [-135, -122],
        size: [230, 76],
        click: to(LogonLayer, 'OnClickTip', '拒绝'),
      }),
      textButton('gold', '同意', {
        name: 'agree',
        pos: [135, -122],
        size: [230, 76],
        click: to(LogonLayer, 'OnClickTip', '同意'),
      }),
    ],
  }),
  [],
  { back: [part(Button, 'panel/refuse')] },
);

export const logonLayer = prefab({
  name: 'LogonLayer',
  z: Z_ORDER.panel,
  align: wholeScreen,
  components: [
    use(LogonLayer, {
      manifestUrl: 'project.manifest',
      m_pImageBack: node('../picture'),
      m_pTypeLayer: node('kinds'),
      m_pTypeImageBack: node('kinds/back'),
      m_pChkSelect: part(Toggle, 'kinds/back/agreement/select'),
      m_pBtnWeiXin: part(Button, 'kinds/back/ButtonWeiXin'),
      m_pBtnMobile: part(Button, 'kinds/back/ButtonMobile'),
      m_pTipNode: node('consent'),
      consent: part(Label, 'consent/panel/text'),
      m_pContentServiceLayer: part(ContentServiceLayer, 'ContentServiceLayer'),
      m_pCertificateNode: part(CertificateLayer, 'CertificateLayer'),
      m_pLBLoad: node('lobby'),
      m_pLoadStrNode: node('lobbyText'),
    }),
  ],
  children: [
    { name: 'kinds', pos: [360, 24], children: [{ ...kinds, components: [use(LogonTypeLayer)] }] },
    // On the river, between cards and hills.
    progressBar(360, { name: 'lobby', active: false, pos: [170, -240] }),
    text('正在加载大厅资源，请稍后。。。', 22, textOn.paper, {
      name: 'lobbyText',
      active: false,
      pos: [170, -272],
    }),
    consent,
    certificateLayer,
    contentServiceLayer,
  ],
});

/** The Android app's panel for newer files of its own. */
export const updatePanel = popup(
  'update',
  titledPanel('更新', {
    name: 'updatePanel',
    size: [640, 384],
    close: [],
    children: [
      progressBar(480, { name: 'fileProgress', pos: [0, 86] }),
      text('', 22, textOn.paper, { name: 'fileLabel', pos: [0, 54] }),
      progressBar(480, { name: 'byteProgress', pos: [0, -4] }),
      text('', 22, textOn.paper, { name: 'byteLabel', pos: [0, -36] }),
      textButton('gold', '更新', { name: 'btnUpdate', pos: [0, -122] }),
    ],
  }),
  [],
);
