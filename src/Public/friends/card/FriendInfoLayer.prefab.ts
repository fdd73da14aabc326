/*
 * Builds the drawer that shows a player's card, with the data, the optional props and the game
 * records on separate pages. Two components share the work: FriendInfoLayer on the root handles
 * tabs, closing and requests, while PlayerInfoLayer inside the first page fills in the data and
 * handles its buttons. The tree is made by a function because the props come from the calling
 * scene. Bindings are paths relative to the node that holds the component, so moving or renaming a
 * node means changing the paths that cross it.
 */
import { text, textButton, toolButton } from '../../../art';
import { colour, textOn } from '../../../art/colours';
import { figure, levelBar } from '../../../art/panels/pieces';
import { portraitGround } from '../../../art/panels/portrait';
import { plain } from '../../../art/parts/notices';
import { listRow } from '../../../art/parts/rows';
import {
  Button,
  Label,
  Layout,
  type NodeData,
  node,
  ProgressBar,
  part,
  Sprite,
  Toggle,
  to,
  use,
} from '../../../engine';
import { BackButton } from '../../BackButton';
import { LoadingLayer } from '../../overlays/LoadingLayer';
import { loadingLayer } from '../../overlays/LoadingLayer.prefab';
import { drawerTabs } from '../../panels/frames';
import { PageState } from '../../panels/PageState';
import { PlayerPicture, playerPicture } from '../../panels/PlayerPicture';
import { pageState } from '../../panels/pageStateNode';
import { RowList, rowList } from '../../panels/RowList';
import { drawer, drawerWidth } from '../../panels/slides';
import { wholeScreen } from '../../popupNodes';
import { FriendInfoLayer } from './FriendInfoLayer';
import { PlayerInfoLayer } from './PlayerInfoLayer';
import { ProfileLayer } from './ProfileLayer';
import { ProfileNode } from './ProfileNode';

/** What a drawer has below its tabs; the rest of the screen's height is air above the foot. */
const page = { align: { left: 0, right: 0, top: 98, bottom: 34 }, size: [drawerWidth, 588] } as const;
/**
 * The string is a key of the table in PlayerInfoLayer.onClickBtn; one without an entry there
 * starts no action. Closing and tabs go to FriendInfoLayer instead.
 */
const click = (data: string) => to(PlayerInfoLayer, 'onClickBtn', data);

/**
 * Name, words and address share the left edge at -42, since each is anchored at its left side; the
 * words then run to 194 (-42 + 236) and are clipped there. The level follows the nickname through
 * the Layout, wherever the name ends. SetValue hides the parent of the address value when there is
 * no address, so that label must stay a direct child of the node that also holds the caption 'IP'.
 */
const portrait: NodeData = {
  name: 'portrait',
  size: [drawerWidth, 212],
  align: { centerX: 0, top: 0 },
  sprite: { picture: portraitGround([88, 96, 74]) },
  children: [
    playerPicture(116, { name: 'head', pos: [-124, 6], button: { click: click('OnBtnClickHead') } }),
    {
      name: 'names',
      pos: [-42, 56],
      anchor: [0, 0.5],
      size: [0, 44],
      components: [use(Layout, { spacingX: 10 })],
      children: [
        text('', 32, textOn.paper, { name: 'nick', style: { bold: true } }),
        text('', 22, colour.jade600, { name: 'level', style: { bold: true } }),
      ],
    },
    text('', 22, textOn.paperSecond, {
      name: 'words',
      pos: [-42, 18],
      anchor: [0, 0.5],
      size: [236, 34],
      style: { overflow: 'clip', align: 'left' },
    }),
    {
      name: 'address',
      pos: [-42, -16],
      anchor: [0, 0.5],
      components: [use(Layout, { spacingX: 6 })],
      children: [text('IP', 20, textOn.paperSecond), text('', 20, textOn.paperSecond, { name: 'value' })],
    },
  ],
};

/**
 * Picture and name are empty here because showPresent fills them, also when no present has been
 * given. The row ends at 474 (378 + 96), and the buttons at the foot, 76 high in a page of 588,
 * begin at 512.
 */
const given: NodeData = {
  name: 'present',
  size: [drawerWidth, 96],
  align: { centerX: 0, top: 378 },
  sprite: { picture: listRow() },
  children: [
    { name: 'picture', pos: [-160, 0], size: [76, 76], sprite: {} },
    text('收到的礼物', 20, textOn.paperHint, { pos: [-108, 18], anchor: [0, 0.5] }),
    text('', 26, textOn.paper, { name: 'name', pos: [-108, -16], anchor: [0, 0.5], style: { bold: true } }),
    textButton('jade', '送礼物', {
      name: 'Button_NeedPay',
      icon: 'gift-fill',
      pos: [116, -1],
      size: [168, 64],
      click: click('OnBtnNeedPay'),
    }),
  ],
};

/**
 * Four steps up lead from this node through who, pages and panel to the root, where the enlarged
 * picture hangs. Another wrapper around the page would break both of those paths. FriendInfoLayer
 * registers the parent of this node as the page, so it can hide the data alone and leave the state
 * node beside it to tell why there are none.
 */
const playerInfoLayer: NodeData = {
  name: 'PlayerInfoLayer',
  size: page.size,
  align: { left: 0, right: 0, top: 0, bottom: 0 },
  components: [
    use(PlayerInfoLayer, {
      m_pImgHeadSmall: part(PlayerPicture, 'portrait/head'),
      m_pImgHeadBig: node('../../../../enlarged'),
      enlarged: part(PlayerPicture, '../../../../enlarged/picture'),
      m_pLBLevel: part(ProgressBar, 'level/bar'),
      m_pImgPresent: part(Sprite, 'present/picture'),
      m_pTxtPresent: part(Label, 'present/name'),
      m_pBtnAddFriend: part(Button, 'Button_AddFriend'),
      m_pTxtName: part(Label, 'portrait/names/nick'),
      m_pTxtExp: part(Label, 'portrait/names/level'),
      m_pTxtPlayerWords: part(Label, 'portrait/words'),
      m_pTxtIP: part(Label, 'portrait/address/value'),
      m_pTxtGold: part(Label, 'gold/value'),
      m_pTxtDiamond: part(Label, 'diamonds/value'),
      m_pTxtCharm: part(Label, 'charm/value'),
      m_pTxtGoldLevel: part(Label, 'level/value'),
    }),
  ],
  children: [
    portrait,
    figure('金币', { name: 'gold', align: { left: 0, top: 230 } }),
    figure('钻石', { name: 'diamonds', align: { centerX: 0, top: 230 } }),
    figure('魅力值', { name: 'charm', align: { right: 0, top: 230 } }),
    levelBar('等级', drawerWidth, { name: 'level', align: { centerX: 0, top: 329 } }),
    given,
    toolButton('thumbs-up-fill', 'silk', {
      name: 'Button_Like',
      size: [76, 76],
      align: { left: 0, bottom: 0 },
      click: click('OnBtnLike'),
    }),
    toolButton('thumbs-down-fill', 'silk', {
      name: 'Button_Dislike',
      size: [76, 76],
      align: { left: 92, bottom: 0 },
      click: click('OnBtnDislike'),
    }),
    textButton('gold', '加为朋友', {
      name: 'Button_AddFriend',
      size: [236, 76],
      align: { right: 0, bottom: 0 },
      click: click('OnBtnAddFriend'),
    }),
  ],
};

/** The page with the player's data, or with the reason why there are none. */
const whoPage: NodeData = {
  name: 'who',
  ...page,
  children: [
    playerInfoLayer,
    pageState({ nothing: ['没有这位玩家的资料', ''], retry: to(FriendInfoLayer, 'askWho') }),
  ],
};

/**
 * A template, not a child of the tree: ProfileLayer receives it as m_pProfileNode. The part
 * without a path is the Sprite on the row itself. The share of games won is anchored at its right
 * edge, so a longer number grows to the left, towards the name, and its end stays at 190.
 */
const gameRow: NodeData = {
  size: [drawerWidth, 102],
  sprite: { picture: listRow() },
  components: [
    use(ProfileNode, {
      m_pImgBack: part(Sprite),
      m_pImgGameIcon: part(Sprite, 'icon'),
      m_pTxtGameName: part(Label, 'name'),
      m_pTxtPS: part(Label, 'hands'),
      m_pTxtSL: part(Label, 'won'),
    }),
  ],
  children: [
    { name: 'icon', pos: [-160, 0], scale: 0.37, sprite: { fit: true } },
    text('', 24, textOn.paper, { name: 'name', pos: [-106, 20], anchor: [0, 0.5], style: { bold: true } }),
    text('', 20, textOn.paperSecond, { name: 'hands', pos: [-106, -18], anchor: [0, 0.5] }),
    text('', 32, textOn.paper, { name: 'won', pos: [190, 14], anchor: [1, 0.5], style: { bold: true } }),
    text('胜率', 20, textOn.paperHint, { pos: [190, -20], anchor: [1, 0.5] }),
  ],
};

/**
 * Starts inactive because ShowLayer opens the card on the page with the player's data. The state
 * node is a child of the list, unlike on the first page, and is therefore bound as 'list/state'.
 */
const profileLayer: NodeData = {
  name: 'ProfileLayer',
  active: false,
  ...page,
  components: [
    use(ProfileLayer, {
      ListView_Profile: part(RowList, 'list'),
      state: part(PageState, 'list/state'),
      m_pProfileNode: gameRow,
    }),
  ],
  children: [
    rowList(page.size, {
      name: 'list',
      align: { left: 0, right: 0, top: 0, bottom: 0 },
      gap: 10,
      children: [pageState({ nothing: ['还没有战绩', '打过牌的游戏都在这里'] })],
    }),
  ],
};

/**
 * In FriendInfoLayer.onClickBtn this string closes the card. Whatever the string, that method also
 * hides the enlarged picture and the ground under it, which is why a touch on the ground can use
 * the same method and leave the card open.
 */
const beside = to(FriendInfoLayer, 'onClickBtn', 'OnClickSpace');
/**
 * The data is a key of the page table in onEventSelect; one that is missing there would ask for
 * page 0. 'OnEventProfile' also sends the request for the player's games.
 */
const tab = (name: string, words: string, data: string) => ({
  name,
  words,
  check: to(FriendInfoLayer, 'onEventSelect', data),
});

/** The enlarged picture, over everything else. A touch anywhere closes it. */
const enlarged: NodeData[] = [
  {
    name: 'touMing',
    active: false,
    align: wholeScreen,
    sprite: { picture: plain('rgba(7,30,28,.46)') },
    components: [use(BackButton, { click: to(FriendInfoLayer, 'onClickBtn', 'OnClickTouMing') })],
  },
  { name: 'enlarged', active: false, children: [playerPicture(420, { name: 'picture' })] },
];

/** The card of a player, with the props that can be thrown at them if the scene has any. */
export function friendInfoLayer(props?: NodeData): NodeData {
  // Without props the card has two tabs; with them there are three, the props in the middle. The
  // names return in the Toggle bindings below.
  const tabs = [
    tab('CheckBox_Info', '资料', 'OnEventPlayerInfo'),
    ...(props ? [tab('CheckBox_Prop', '道具', 'OnEventGameProp')] : []),
    tab('CheckBox_Profile', '战绩', 'OnEventProfile'),
  ];
  // Where a scene has no props, their tab and page are bound as undefined rather than as paths to
  // nodes that do not exist. Given props need a name, since it becomes the last part of their
  // path, and onLoad looks on that node for a component called GamePropLayer. They are spread into
  // a new object to start hidden, which leaves the caller's own data unchanged.
  const made = drawer(
    'FriendInfoLayer',
    [
      drawerTabs(tabs, { align: { centerX: 0, top: 20 } }),
      {
        name: 'pages',
        size: [drawerWidth, 720],
        align: { left: 0, right: 0, top: 0, bottom: 0 },
        children: [whoPage, profileLayer, ...(props ? [{ ...props, active: false }] : [])],
      },
      loadingLayer,
    ],
    {
      beside,
      components: [
        use(FriendInfoLayer, {
          pages: node('panel/pages'),
          m_pCBInfo: part(Toggle, 'panel/tabs/CheckBox_Info'),
          m_pCBProp: props && part(Toggle, 'panel/tabs/CheckBox_Prop'),
          m_pCBProfile: part(Toggle, 'panel/tabs/CheckBox_Profile'),
          m_pPlayerInfoLayer: part(PlayerInfoLayer, 'panel/pages/who/PlayerInfoLayer'),
          m_pProfileLayer: part(ProfileLayer, 'panel/pages/ProfileLayer'),
          m_pGamePropLayer: props && node(`panel/pages/${props.name}`),
          m_pLoadingLayer: part(LoadingLayer, 'panel/LoadingLayer'),
          state: part(PageState, 'panel/pages/who/state'),
          m_pImgTouMingBack: node('touMing'),
        }),
      ],
    },
  );
  // The two extra nodes become children of the root, beside the panel and not inside it. Both
  // 'touMing' and the path '../../../../enlarged' count on that place.
  return { ...made, children: [...made.children!, ...enlarged] };
}
