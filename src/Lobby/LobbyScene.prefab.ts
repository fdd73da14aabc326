/*
 * Builds the lobby as one tree under `Canvas` and ties its nodes to the fields of `LobbyScene`.
 * The fields are bound by paths that start below the root, so a node that is renamed or moved in
 * its own prefab needs its path changed here too. Features take part in two ways: `tree` adds
 * nodes to the children and `brings` adds fields to the component. The menu gets its buttons from
 * the entries of the features, and all its clicks end in the one handler `onClickBtn`. Pictures of
 * panels that are still closed are handed to `paintAhead`.
 */
import { backdrop } from '../art/scenery/field';
import '../art/lobby/packaged';
import { doorAtlas } from '../art/lobby/doors';
import { lobbyScene } from '../art/scenery/daylight';
import {
  Button,
  Label,
  looksOf,
  node,
  paintAhead,
  part,
  prefab,
  ScrollView,
  Sprite,
  to,
  use,
} from '../engine';
import { broadcastLayer } from '../Public/broadcasts/BroadcastLayer.prefab';
import { friendMainLayer } from '../Public/friends/FriendMainLayer.prefab';
import { addFriendLayer } from '../Public/friends/pages/AddFriendLayer.prefab';
import { LoadingLayer } from '../Public/overlays/LoadingLayer';
import { loadingLayer } from '../Public/overlays/LoadingLayer.prefab';
import { tipNode } from '../Public/overlays/TipScript.prefab';
import { ToastLayer } from '../Public/overlays/ToastLayer';
import { toastLayer } from '../Public/overlays/ToastLayer.prefab';
import { wholeScreen } from '../Public/popupNodes';
import { settingLayer } from '../Public/settings/SettingLayer.prefab';
import { broadcast } from './bars/Broadcast.prefab';
import { LobbyBar } from './bars/LobbyBar';
import { lobbyBar } from './bars/lobbyBar.prefab';
import { headButtons, userPanel } from './bars/lobbyHead.prefab';
import { entriesOf, features, onBar } from './features';
import { activities } from './features/activities';
import { daily } from './features/daily';
import type { Feature } from './features/Feature';
import { market } from './features/market';
import { notices } from './features/notices';
import { profile } from './features/profile';
import { promotion } from './features/promotion';
import { ranks } from './features/ranks';
import { records } from './features/records';
import { shop } from './features/shop';
import { LobbyScene } from './LobbyScene';
import { FishLoadingLayer } from './loading/FishLoadingLayer';
import { GameLoadingLayer } from './loading/GameLoadingLayer';
import { fishLoadingLayer, gameLoadingLayer } from './loading/sceneLoading.prefab';
import { plazaButtons, plazas, plazaTabs, roomPage } from './plazas/plazas.prefab';
import { RoomListSortLayer } from './plazas/RoomListSortLayer';
import { roomListSortLayer } from './plazas/RoomListSortLayer.prefab';
import { gameNode, roomNode } from './plazas/tiles.prefab';
import { KeyboardLayer } from './popups/KeyboardLayer';
import { keyboardLayer } from './popups/KeyboardLayer.prefab';
import { MoreLayer } from './popups/MoreLayer';
import { moreLayer } from './popups/MoreLayer.prefab';
import { UpdateLayer } from './popups/UpdateLayer';
import { updateLayer } from './popups/UpdateLayer.prefab';

/**
 * The caption travels with the click and is how `onClickBtn` tells one button from another, so it
 * has to be a word that this method knows. A tap on the broadcasts, for example, arrives there as
 * `ClickBroad`.
 */
const click = (caption: string) => to(LobbyScene, 'onClickBtn', caption);
/**
 * In this scene both fields of a pair get the same node: `noticeHint` and `noticeHintH5` each
 * point at the point on `ButtonNotice`. Whichever of the two is lit for the platform, the player
 * sees the same one.
 */
const hint = (button: string) => node(`PanelSetH5/entries/${button}/hint`);

/**
 * Kept in a constant because it is needed twice, as a child of the scene and, by its name, in the
 * list to paint ahead. `click` stands after the spread, so it replaces a `click` that an entry may
 * bring along.
 */
const menu = moreLayer(entriesOf(onBar).map((entry) => ({ ...entry, click: click(entry.caption) })));

/**
 * A feature without a `tree` adds nothing, and one whose `tree` is a list is flattened into the
 * result, so callers get one plain list in the order of the arguments.
 */
const treesOf = (...some: Feature[]) => some.flatMap(({ tree }) => tree ?? []);

/** What most players open. Its pictures are painted while they look around. */
const openedSoon = [
  ...treesOf(shop, profile),
  // They have heard from the server by now, and stand as they will be shown.
  ...[...treesOf(daily, activities), menu].map(({ name }) => name!),
  friendMainLayer,
  // The page for those who have no friends yet.
  addFriendLayer,
  ...treesOf(notices, records),
  settingLayer,
  ...treesOf(ranks, market, promotion),
].map((thing) => (typeof thing === 'string' ? thing : looksOf(thing)));

/**
 * Fields that features bring are spread last and so win over equal names above, and a later
 * feature wins over an earlier one. A feature without `brings` is skipped by `Object.assign`; a
 * panel field that nobody brings keeps its null from `LobbyParts`, which `canOffer` reads as a
 * panel that is not there. The place given to `ImageTopBack` holds just until `ShowRooms` calls
 * `fitStrip`: with tabs 500 wide, its left side then moves to 40 + 500 + 16 = 556.
 */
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
      m_pUpdateLayer: part(UpdateLayer, 'UpdateLayer'),
      m_pToastLayer: part(ToastLayer, 'ToastLayer'),
      m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
      m_pGameLoadingLayer: part(GameLoadingLayer, 'GameLoadingLayer'),
      m_pFishLoadingLayer: part(FishLoadingLayer, 'FishLoadingLayer'),
      features,
      ...Object.assign({}, ...features.map(({ brings }) => brings)),
    }),
  ],
  children: [
    backdrop(lobbyScene()),
    plazas,
    userPanel,
    headButtons,
    plazaTabs,
    broadcast(600, {
      name: 'ImageTopBack',
      align: { left: 560, right: 40, top: 104 },
      click: click('ClickBroad'),
    }),
    ...plazaButtons,
    roomPage,
    lobbyBar,
    ...features.flatMap(({ tree }) => tree ?? []),
    paintAhead(openedSoon),
    roomListSortLayer,
    keyboardLayer,
    menu,
    updateLayer,
    loadingLayer,
    gameLoadingLayer,
    fishLoadingLayer,
    toastLayer(),
  ],
});
