/*
 * Lays out the panel for nickname, signature and gender and connects its controls to
 * InfoEditLayer. Rows are given by their distance from the panel's top edge and converted to
 * coordinates around its centre. The password button is the exception in the wiring: it sends its
 * event to SettingLayer.
 */
import { text, textButton, titledPanel } from '../../art';
import { textOn } from '../../art/colours';
import { option, textField } from '../../art/controlNodes';
import {
  EditBox,
  Layout,
  type NodeData,
  node,
  part,
  prefab,
  Toggle,
  ToggleGroup,
  to,
  use,
} from '../../engine';
import { LoadingLayer } from '../overlays/LoadingLayer';
import { loadingLayer } from '../overlays/LoadingLayer.prefab';
import { slidePanel } from '../panels/slides';
import { InfoEditLayer } from './InfoEditLayer';
import { SettingLayer } from './SettingLayer';

const size = [680, 440] as const;
/**
 * Converts a distance from the top edge into a y that counts upwards from the centre: 96 gives 220
 * − 96 = 124, and 358 gives −138.
 */
const y = (fromTop: number) => size[1] / 2 - fromTop;
/** Where captions begin, and what they name. */
const [left, field] = [-284, -160];

/** Every way to close the panel saves it. */
const close = to(InfoEditLayer, 'OnClickSpace');
/**
 * Both radio buttons share this handler without an argument, because it reads the choice from the
 * man's toggle.
 */
const choose = to(InfoEditLayer, 'OnEventToggSex');

/**
 * Anchored at the left edge, so that captions of any length begin at the same x.
 */
const caption = (words: string, fromTop: number): NodeData =>
  text(words, 24, textOn.paperHint, { pos: [left, y(fromTop)], anchor: [0, 0.5] });

/**
 * The centre lies at 290 − 220 = 70, which keeps the top edge at 290 even if the height changes.
 * The text fields are 444 wide, so adding half of that, 222, puts their left edge exactly at the
 * field position.
 */
const panel = titledPanel('个人信息编辑', {
  name: 'panel',
  // Above the keyboard of a phone.
  pos: [0, 290 - size[1] / 2],
  size,
  close,
  children: [
    caption('更改昵称', 96),
    textField(444, { name: 'nick', pos: [field + 222, y(96)], hint: '请输入昵称', maxLength: 12 }),
    caption('个性签名', 174),
    textField(444, { name: 'word', pos: [field + 222, y(174)], hint: '说说自己吧', maxLength: 24 }),
    caption('修改性别', 248),
    {
      name: 'sex',
      pos: [field, y(248)],
      components: [use(ToggleGroup)],
      children: [
        option('radio', '男', { name: 'man', pos: [70, 0], width: 140, click: choose }),
        option('radio', '女', { name: 'woman', pos: [220, 0], width: 140, click: choose }),
      ],
    },
    {
      name: 'buttons',
      pos: [0, y(358)],
      size: [0, 76],
      components: [use(Layout, { spacingX: 40 })],
      children: [
        textButton('paper', '设置账号密码', {
          name: 'password',
          size: [260, 76],
          fontSize: 28,
          click: to(SettingLayer, 'OnClickEvent', 'SetPass'),
        }),
        textButton('gold', '保存', {
          name: 'save',
          size: [220, 76],
          click: to(InfoEditLayer, 'OnClickSave'),
        }),
      ],
    },
  ],
});

/**
 * The paths must follow the node names given above. m_pImgBindPhoneBack is the password button,
 * which InfoEditLayer hides while no phone is bound.
 */
const layer = slidePanel('InfoEditLayer', panel, {
  beside: close,
  isSecond: true,
  components: [
    use(InfoEditLayer, {
      m_pTxtNick: part(EditBox, 'panel/nick'),
      m_pTxtWord: part(EditBox, 'panel/word'),
      m_pCBMan: part(Toggle, 'panel/sex/man'),
      m_pCBWoman: part(Toggle, 'panel/sex/woman'),
      m_pImgBindPhoneBack: node('panel/buttons/password'),
      m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
    }),
  ],
});

/**
 * The overlay is added beside the panel, where the path LoadingLayer above looks for it. Spreading
 * the old children keeps the panel, which a new list would otherwise replace.
 */
export const infoEditLayer = prefab({ ...layer, children: [...layer.children!, loadingLayer] });
