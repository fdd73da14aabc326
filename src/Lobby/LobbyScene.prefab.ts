import { text, toolButton } from '../art';
import '../art/lobby/packaged';
import { textOn } from '../art/colours';
import { tabs } from '../art/controlNodes';
import { doorAtlas } from '../art/lobby/doors';
import { listRow } from '../art/parts/rows';
import { lobbyScene } from '../art/scenery/daylight';
import {
  Button,
  Label,
  Layout,
  type NodeData,
  node,
  part,
  prefab,
  ScrollView,
  Sprite,
  to,
  use,
} from '../engine';
import { broadcastLayer } from '../Public/BroadcastLayer.prefab';
import { LoadingLayer } from '../Public/LoadingLayer';
import { loadingLayer } from '../Public/LoadingLayer.prefab';
import { wholeScreen } from '../Public/popupNodes';
import { tipNode } from '../Public/TipScript.prefab';
import { ToastLayer } from '../Public/ToastLayer';
import { toastLayer } from '../Public/ToastLayer.prefab';
import { Z_ORDER } from '../Public/zOrders';
import { broadcast } from './bars/Broadcast.prefab';
import { LobbyBar } from './bars/LobbyBar';
import { lobbyBar } from './bars/lobbyBar.prefab';
import { headButtons, userPanel } from './bars/lobbyHead.prefab';
import { LobbyScene } from './LobbyScene';
import { FishLoadingLayer } from './loading/FishLoadingLayer';
import { GameLoadingLayer } from './loading/GameLoadingLayer';
import { fishLoadingLayer, gameLoadingLayer } from './loading/sceneLoading.prefab';
import { barEntries } from './lobbyEntries';
import { friendPlaza } from './plazas/friendPlaza.prefab';
import { NormalRoomLayer } from './plazas/NormalRoomLayer';
import { RoomListSortLayer } from './plazas/RoomListSortLayer';
import { roomListSortLayer } from './plazas/RoomListSortLayer.prefab';
import { TileField } from './plazas/TileField';
import { gameNode, roomNode } from './plazas/tiles.prefab';
import { KeyboardLayer } from './popups/KeyboardLayer';
import { keyboardLayer } from './popups/KeyboardLayer.prefab';
import { MoreLayer } from './popups/MoreLayer';
import { moreLayer } from './popups/MoreLayer.prefab';
import { UpdateLayer } from './popups/UpdateLayer';
import { updateLayer } from './popups/UpdateLayer.prefab';
import { Rule205Layer } from './rules/Rule205Layer';
import { rule205Layer } from './rules/Rule205Layer.prefab';

const click = (caption: string) => to(LobbyScene, 'onClickBtn', caption);
const hint = (button: string) => node(`PanelSetH5/entries/${button}/hint`);

const plazas = tabs(
  [
    { name: 'CheckBoxGold', words: '金币场' },
    { name: 'CheckBoxDiamond', words: '好友场' },
    { name: 'CheckBoxMatch', words: '比赛场' },
  ].map((tab) => ({ ...tab, click: to(LobbyScene, 'OnEventPlaza', tab.words) })),
  { name: 'GameModeList', anchor: [0, 0.5], align: { left: 0 } },
);

/** Says that a page has nothing to choose from. */
const note = (name: string, words: string): NodeData => ({
  name,
  active: false,
  size: [440, 96],
  align: { centerX: 0, centerY: 0 },
  sprite: { picture: listRow() },
  children: [text(words, 28, textOn.paperSecond, { name: 'text' })],
});

/** Tiles of games or rooms; what the screen is too narrow for is scrolled to. */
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

const roomPage: NodeData = {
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

export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(LobbyScene, {
      m_pTextGold: part(Label, 'PanelUser/gold/amount'),
      m_pTextDiamond: part(Label, 'PanelUser/diamonds/amount'),
      m_pTextNick: part(Label, 'PanelUser/names/nick'),
      m_pTextId: part(Label, 'PanelUser/names/id'),
      m_pImgFace: part(Sprite, 'PanelUser/portrait/face'),
      m_pImgGoldLogo: node('PanelUser/gold'),
      m_pImgDiamondLogo: node('PanelUser/diamonds'),
      portrait: part(Button, 'PanelUser/portrait'),
      head: node('PanelSet'),
      bar: part(LobbyBar, 'PanelSetH5'),
      m_pBtnShop: node('PanelSetH5/ButtonShop'),
      noticeHint: hint('ButtonNotice'),
      noticeHintH5: hint('ButtonNotice'),
      dayHint: hint('ButtonDaylist'),
      dayHintH5: hint('ButtonDaylist'),
      firendHint1: hint('ButtonFriend'),
      m_pGameNamePrefab: gameNode,
      m_pRoomNodePrefab: roomNode,
      middle: node('middle'),
      m_pSVRoom: part(ScrollView, 'middle/rooms'),
      m_pNormalRoomLayer: node('NormalRoomLayer'),
      firendFieldNode: node('middle/friendField'),
      matchFieldNode: node('middle/matchField'),
      m_pImgRoomTypeBack: node('RoomTypeBack'),
      m_pBtnRoomSort: node('ButtonRoomSort'),
      goldField: node('ButtonGoldField'),
      nothing: node('middle/rooms/nothing'),
      strip: node('ImageTopBack'),
      m_pLobbyAtlas: doorAtlas,
      m_pTipNode: tipNode,
      m_pbroadLayerPrefab: broadcastLayer,
      m_pRoomListSortLayer: part(RoomListSortLayer, 'RoomListSortLayer'),
      m_pKeyboardLayer: part(KeyboardLayer, 'KeyboardLayer'),
      m_pMoreLayer: part(MoreLayer, 'MoreLayer'),
      m_pRule205Layer: part(Rule205Layer, 'Rule205Layer'),
      m_pUpdateLayer: part(UpdateLayer, 'UpdateLayer'),
      m_pToastLayer: part(ToastLayer, 'ToastLayer'),
      m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
      m_pGameLoadingLayer: part(GameLoadingLayer, 'GameLoadingLayer'),
      m_pFishLoadingLayer: part(FishLoadingLayer, 'FishLoadingLayer'),
    }),
  ],
  children: [
    { name: 'scenery', sprite: { picture: lobbyScene() } },
    {
      name: 'middle',
      align: { left: 0, right: 0, top: 158, bottom: 88 },
      children: [tiles, friendPlaza, note('matchField', '现在没有比赛')],
    },
    userPanel,
    headButtons,
    {
      name: 'RoomTypeBack',
      anchor: [0, 0.5],
      size: [504, 60],
      align: { left: 40, top: 98 },
      children: [{ ...plazas, components: [...plazas.components!, use(Layout, { padding: 6 })] }],
    },
    broadcast(600, {
      name: 'ImageTopBack',
      align: { left: 560, right: 40, top: 104 },
      click: click('ClickBroad'),
    }),
    toolButton('arrows-down-up-bold', 'silk', {
      name: 'ButtonRoomSort',
      size: [52, 52],
      align: { right: 40, top: 102 },
      click: click('OnBtnRoomListSort'),
    }),
    toolButton('coins-fill', 'silk', {
      name: 'ButtonGoldField',
      size: [52, 52],
      align: { right: 40, top: 102 },
      click: click('返回金币场'),
    }),
    roomPage,
    lobbyBar,
    roomListSortLayer,
    rule205Layer,
    keyboardLayer,
    moreLayer(barEntries.map((entry) => ({ ...entry, click: click(entry.caption) }))),
    updateLayer,
    { ...loadingLayer, z: Z_ORDER.loading },
    { ...gameLoadingLayer, z: Z_ORDER.loading },
    { ...fishLoadingLayer, z: Z_ORDER.loading },
    { ...toastLayer(), z: Z_ORDER.toast },
  ],
});
