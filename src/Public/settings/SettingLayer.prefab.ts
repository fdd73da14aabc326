/*
 * Describes the settings panel as data: volume sliders and speech at the top, a grid of account
 * buttons below them, version and links at the foot. Small helpers turn distances from the panel's
 * edges into positions and give the nodes their names. The paths in `layer` find the nodes by
 * those names and hand them to SettingLayer, so a renamed node needs its path changed, too.
 * Touches come back as a word to OnClickEvent, while sliders and speech have handlers of their
 * own. Texts left empty here are filled in by SettingLayer.
 */
import { text, textButton, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import { option, slider } from '../../art/controlNodes';
import type { IconName } from '../../art/iconNames';
import { icon } from '../../art/icons';
import { numberBadge } from '../../art/parts/badges';
import type { ButtonKind } from '../../art/parts/button';
import { divider } from '../../art/parts/panel';
import {
  Label,
  Layout,
  type NodeData,
  node,
  part,
  prefab,
  Slider,
  Toggle,
  ToggleGroup,
  to,
  use,
} from '../../engine';
import { LoadingLayer } from '../overlays/LoadingLayer';
import { loadingLayer } from '../overlays/LoadingLayer.prefab';
import { slidePanel } from '../panels/slides';
import { ContentServiceLayer } from '../terms/ContentServiceLayer';
import { contentServiceLayer } from '../terms/ContentServiceLayer.prefab';
import { SoftwareCopyrightLayer } from '../terms/SoftwareCopyrightLayer';
import { softwareCopyrightLayer } from '../terms/SoftwareCopyrightLayer.prefab';
import { BindMobileLayer } from './BindMobileLayer';
import { FindPwdLayer } from './FindPwdLayer';
import { InfoEditLayer } from './InfoEditLayer';
import { infoEditLayer } from './InfoEditLayer.prefab';
import { MessengerBinding } from './MessengerBinding';
import { bindMobileLayer, findPwdLayer } from './phoneForms.prefab';
import { SettingLayer } from './SettingLayer';

const width = 820;
/** Between the panel's sides and what it holds. */
const margin = 64;
/**
 * 820 less 64 on either side leaves 692 for the contents.
 */
const inner = width - 2 * margin;
/**
 * Positions count from the middle, so x(0) is -346, the left edge of the contents, and x(inner) is
 * 346, the right one.
 */
const x = (fromLeft: number) => fromLeft - inner / 2;
/** The panel is as high as its buttons need. */
const y = (fromTop: number) => -fromTop;
/**
 * `data` has to be a key of `acts` in SettingLayer; a word that is missing there plays the click
 * sound and does nothing else.
 */
const click = (data: string) => to(SettingLayer, 'OnClickEvent', data);
/**
 * Both speech options share this handler. It asks the standard option whether it is checked, so it
 * needs no word to tell them apart.
 */
const speak = to(SettingLayer, 'OnEventToggleVoice');

/** What a line is about. */
const caption = (sign: IconName, words: string, fromTop: number): NodeData[] => [
  { pos: [x(16), y(fromTop)], sprite: { picture: icon(sign, colour.jade600, 34) } },
  text(words, 28, textOn.paper, { pos: [x(48), y(fromTop)], anchor: [0, 0.5], style: { bold: true } }),
];

/**
 * `name` serves twice: "music" names the slider, and "musicShare" the label at the right edge that
 * shows its percentage. The label stays empty until showShares writes to it.
 */
const volume = (
  name: string,
  sign: IconName,
  words: string,
  fromTop: number,
  handler: 'OnEventSliderMusic' | 'OnEventSliderEffect',
): NodeData[] => [
  ...caption(sign, words, fromTop),
  slider(460, { name, pos: [x(370), y(fromTop)], slide: to(SettingLayer, handler) }),
  text('', 24, textOn.paperSecond, {
    name: `${name}Share`,
    pos: [x(inner), y(fromTop)],
    anchor: [1, 0.5],
    style: { bold: true },
  }),
];

/**
 * Three buttons fill a row: the 40 taken off are two gaps of 20, which leaves (692 - 40) / 3,
 * about 217, for each. Whoever changes spacingX in `actions` has to change the 40 as well.
 */
const action = (name: string, kind: ButtonKind, words: string, sign: IconName, data: string): NodeData =>
  textButton(kind, words, {
    name,
    icon: sign,
    size: [(inner - 40) / 3, 72],
    fontSize: 28,
    click: click(data),
  });

/**
 * Sits on the upper right corner of its button, whose half size is about 109 by 36. SettingLayer
 * hides it once a phone is bound.
 */
const award: NodeData = {
  name: 'Image_Award',
  pos: [96, 31],
  size: [38, 33],
  sprite: { picture: numberBadge() },
  children: [text('奖', 20, '#FFF8E6', { pos: [0, 1], style: { bold: true } })],
};

/**
 * Made ahead of the grid so that the badge can be added to the children the button already has.
 * Those must stay, because SettingLayer looks up its "icon" and "text".
 */
const bindMobile = action('Button_BindMobile', 'paper', '绑定手机', 'device-mobile-fill', 'BindMobile');

const link = (words: string, data: string): NodeData => ({
  ...text(words, 22, textOn.link, { style: { bold: true } }),
  touchMargin: 10,
  button: { click: click(data) },
});

/**
 * The option for local speech has no words here, since SettingLayer takes them from the
 * configuration as it loads. Its fixed width does not depend on them.
 */
const sound: NodeData[] = [
  ...volume('music', 'music-notes-fill', '音乐', 92, 'OnEventSliderMusic'),
  ...volume('effects', 'speaker-high-fill', '音效', 172, 'OnEventSliderEffect'),
  ...caption('chat-teardrop-text-fill', '配音', 252),
  {
    name: 'voice',
    components: [use(ToggleGroup)],
    children: [
      option('radio', '普通话', { name: 'standard', pos: [x(230), y(252)], click: speak }),
      option('radio', '', { name: 'local', pos: [x(430), y(252)], width: 220, click: speak }),
    ],
  },
];

/**
 * Anchored at its top edge, so that further rows extend it downwards. ShowLayer lays the grid out
 * after hiding buttons and then reads its height to size the panel; a second row adds 24 + 72 =
 * 96.
 */
const actions: NodeData = {
  name: 'actions',
  pos: [0, y(326)],
  anchor: [0.5, 1],
  size: [inner, 72],
  components: [use(Layout, { type: 'grid', spacingX: 20, spacingY: 24 })],
  children: [
    action('Button_changeinfo', 'paper', '编辑资料', 'pencil-simple-fill', 'EditInfo'),
    { ...bindMobile, children: [...bindMobile.children!, award] },
    {
      ...action('Button_BindWeixin', 'paper', '绑定微信', 'chat-circle-dots-fill', 'BindWeixin'),
      active: false,
    },
    action('Button_kefu', 'paper', '联系客服', 'headset-fill', 'kefu'),
    action('Button_SwitchAccount', 'jade', '切换账号', 'arrows-clockwise-bold', 'SwitchAccount'),
  ],
};

/** What one may want to read. */
const foot: NodeData = {
  name: 'foot',
  size: [inner, 30],
  align: { centerX: 0, bottom: 30 },
  children: [
    text('', 20, textOn.paperHint, { name: 'Text_Version', pos: [x(0), 0], anchor: [0, 0.5] }),
    {
      name: 'links',
      pos: [x(inner), 0],
      anchor: [1, 0.5],
      size: [0, 30],
      components: [use(Layout, { spacingX: 22 })],
      children: [
        link('服务条款', 'SoftService'),
        link('隐私指引', 'SoftPrivacy'),
        link('软件著作权', 'SoftVersion'),
      ],
    },
  ],
};

/**
 * The height of 484 fits one row of buttons: the 412 that SettingLayer calls `above`, plus 72.
 * ShowLayer sets it anew at each opening. The body hangs from the top and the foot from the
 * bottom, so that a change of height opens up room between them.
 */
const panel = titledPanel('设置', {
  name: 'panel',
  size: [width, 484],
  pos: [0, -12],
  close: click('Space'),
  children: [
    {
      name: 'body',
      align: { centerX: 0, top: 0 },
      anchor: [0.5, 1],
      children: [...sound, { pos: [0, y(301)], size: [inner, 2], sprite: { picture: divider() } }, actions],
    },
    foot,
  ],
});

/**
 * The cross and a touch beside the panel both send "Space", which closes the settings and saves
 * them. Paths without "panel" lead to the layers that settingLayer adds next to it.
 */
const layer = slidePanel('SettingLayer', panel, {
  beside: click('Space'),
  components: [
    use(SettingLayer, {
      m_pImgInfoBack: node('panel'),
      actions: part(Layout, 'panel/body/actions'),
      m_pSlMusic: part(Slider, 'panel/body/music'),
      m_pSlEffect: part(Slider, 'panel/body/effects'),
      music: part(Label, 'panel/body/musicShare'),
      effects: part(Label, 'panel/body/effectsShare'),
      m_pCBNormal: part(Toggle, 'panel/body/voice/standard'),
      m_pCBSiChuan: part(Toggle, 'panel/body/voice/local'),
      TextSiChuan: part(Label, 'panel/body/voice/local/text'),
      Text_Version: part(Label, 'panel/foot/Text_Version'),
      Button_changeinfo: node('panel/body/actions/Button_changeinfo'),
      TextNormal: part(Label, 'panel/body/actions/Button_changeinfo/text'),
      m_pBtnBindMobile: node('panel/body/actions/Button_BindMobile'),
      m_pTxtBindMobile: part(Label, 'panel/body/actions/Button_BindMobile/text'),
      m_pImgAward: node('panel/body/actions/Button_BindMobile/Image_Award'),
      m_pBtnKefu: node('panel/body/actions/Button_kefu'),
      m_pTouchSwitchBtn: node('panel/body/actions/Button_SwitchAccount'),
      m_pInfoEditLayer: part(InfoEditLayer, 'InfoEditLayer'),
      m_pBindMobileLayer: part(BindMobileLayer, 'BindMobileLayer'),
      m_pFindPwdComponent: part(FindPwdLayer, 'FindPwdLayer'),
      m_pContentServiceLayer: part(ContentServiceLayer, 'ContentServiceLayer'),
      m_pSoftwareCopyrightLayer: part(SoftwareCopyrightLayer, 'SoftwareCopyrightLayer'),
    }),
    use(MessengerBinding, { loading: part(LoadingLayer, 'LoadingLayer') }),
  ],
});

/**
 * The panel's own children have to be kept in front of the added ones. The forms follow the panel
 * because they cover it, and the loading layer comes last so that it can cover the forms, too.
 */
export const settingLayer = prefab({
  ...layer,
  children: [
    ...layer.children!,
    infoEditLayer,
    bindMobileLayer,
    findPwdLayer,
    contentServiceLayer,
    softwareCopyrightLayer,
    loadingLayer,
  ],
});
