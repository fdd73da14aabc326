/*
 * Describes the middle of the lobby, the plaza tabs above it, the buttons beside them and the
 * heading of a game's page. The tiles of games and of rooms share one scroll view, so a game's
 * page brings only a back button and a name. `TileField` takes its parent's width as the visible
 * width, which is why `content` sits directly in the scroll view.
 */
import { text, toolButton } from '../../art';
import { textOn } from '../../art/colours';
import { tabs } from '../../art/controlNodes';
import { listRow } from '../../art/parts/rows';
import { Label, Layout, type NodeData, node, part, ScrollView, to, use } from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';
import { LobbyScene } from '../LobbyScene';
import { friendPlaza } from './friendPlaza.prefab';
import { NormalRoomLayer } from './NormalRoomLayer';
import { TileField } from './TileField';

/**
 * The words of a tab are also the caption that `OnEventPlaza` looks up, and `Plazas` finds the
 * tabs by these names under `GameModeList`. Both must match its table.
 */
const modes = tabs(
  [
    { name: 'CheckBoxGold', words: '金币场' },
    { name: 'CheckBoxDiamond', words: '好友场' },
    { name: 'CheckBoxMatch', words: '比赛场' },
  ].map((tab) => ({ ...tab, click: to(LobbyScene, 'OnEventPlaza', tab.words) })),
  { name: 'GameModeList', anchor: [0, 0.5], align: { left: 0 } },
);

/** The text of a page that has nothing to choose from. */
const note = (name: string, words: string): NodeData => ({
  name,
  active: false,
  size: [440, 96],
  align: { centerX: 0, centerY: 0 },
  sprite: { picture: listRow() },
  children: [text(words, 28, textOn.paperSecond, { name: 'text' })],
});

/** The tiles of games or rooms. They scroll when the screen is too narrow. */
const tiles: NodeData = {
  name: 'rooms',
  size: [1280, 490],
  align: { left: 0, right: 0, centerY: 0 },
  components: [use(ScrollView, { content: node('content'), sideways: true })],
  children: [
    { name: 'content', size: [1280, 490], components: [use(TileField)] },
    note('nothing', '现在没有开放的房间'),
  ],
};

/**
 * Takes the row of the tabs, which `Plazas` fades out when the page comes in. The hint paths start
 * at the page's parent, so the page must stay a sibling of `PanelSetH5`. Both fields of each pair
 * point to the same red point.
 */
export const roomPage: NodeData = {
  name: 'NormalRoomLayer',
  active: false,
  align: wholeScreen,
  components: [
    use(NormalRoomLayer, {
      gameName: part(Label, 'name'),
      m_pImgDayHint: node('../PanelSetH5/entries/ButtonDaylist/hint'),
      m_pImgDayHintH5: node('../PanelSetH5/entries/ButtonDaylist/hint'),
      m_pImgNoticeHint: node('../PanelSetH5/entries/ButtonNotice/hint'),
      m_pImgNoticeHintH5: node('../PanelSetH5/entries/ButtonNotice/hint'),
    }),
  ],
  children: [
    toolButton('arrow-left-bold', 'silk', {
      name: 'back',
      size: [60, 60],
      align: { left: 40, top: 98 },
      click: to(NormalRoomLayer, 'OnClickButtonReturn'),
    }),
    text('', 36, textOn.paper, {
      name: 'name',
      anchor: [0, 0.5],
      align: { left: 120, top: 101 },
      style: { bold: true },
    }),
  ],
};

/** The middle of the lobby: tiles, doors, or a text when there are none. */
export const plazas: NodeData = {
  name: 'middle',
  align: { left: 0, right: 0, top: 158, bottom: 88 },
  children: [tiles, friendPlaza, note('matchField', '现在没有比赛')],
};

/**
 * The layout is added to the components the tabs already have, as replacing them would drop those.
 * `Plazas.load` needs it to close the gap when the match tab is hidden.
 */
export const plazaTabs: NodeData = {
  name: 'RoomTypeBack',
  anchor: [0, 0.5],
  size: [504, 60],
  align: { left: 40, top: 98 },
  children: [{ ...modes, components: [...modes.components!, use(Layout, { padding: 6 })] }],
};

/**
 * The button takes up 40 + 52 = 92 from the right edge. `fitStrip` keeps 40 + 70 = 110 free for
 * it, so a wider button needs a change there too.
 */
const besideStrip = { size: [52, 52], align: { right: 40, top: 102 } } as const;

/** Buttons at the right end of the strip. One of them is shown at a time. */
export const plazaButtons: NodeData[] = [
  toolButton('arrows-down-up-bold', 'silk', {
    name: 'ButtonRoomSort',
    ...besideStrip,
    click: to(LobbyScene, 'onClickBtn', 'OnBtnRoomListSort'),
  }),
  toolButton('coins-fill', 'silk', {
    name: 'ButtonGoldField',
    ...besideStrip,
    click: to(LobbyScene, 'onClickBtn', '返回金币场'),
  }),
];
