/*
 * Lays out the rankings: a panel that slides in from the top, with three tabs and three pages, and
 * the rows that the pages fill. Pages are named by the id of their component, and RankLayer
 * receives them by these names. Tabs, the close button and a press beside the panel all end in
 * RankLayer.onClick, told apart by the string they carry. A row's button for the award goes to
 * RankNode instead, which passes it up to RankLayer as an event.
 */
import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { icon } from '../../art/icons';
import { amount } from '../../art/panels/pieces';
import { coin } from '../../art/parts/money';
import {
  type ComponentClass,
  Label,
  Layout,
  type NodeData,
  node,
  part,
  prefab,
  Sprite,
  Toggle,
  to,
  use,
} from '../../engine';
import { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { loadingLayer } from '../../Public/overlays/LoadingLayer.prefab';
import { type PageTab, pagedPanel, pageSize } from '../../Public/panels/frames';
import { PageState } from '../../Public/panels/PageState';
import { PlayerPicture, playerPicture } from '../../Public/panels/PlayerPicture';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { slidePanel } from '../../Public/panels/slides';
import { AwardLayer, AwardNode } from './AwardLayer';
import { RankLayer } from './RankLayer';
import { RankNode } from './RankNode';
import type { RankPage } from './RankPage';
import { TotalWinLayer, WeekWinLayer } from './WinLayers';

/**
 * Rows of both kinds are as wide as the page. Their medals, 60 by 78, are scaled by 0.78 to about
 * 47 by 61, so they keep clear of the row's edges.
 */
const rowSize = [pageSize[0], 78] as const;
/** Where rows have the place. */
const [medalX, faceX, nameX] = [-392, -316, -268];
const bold = { bold: true } as const;

/**
 * A row for a player, used by both rankings. Several children share a spot because RankNode shows
 * one at a time: at the left the medal for places 1 to 3, the number from 4 on, or the dash
 * without a place; at the right the button or the mark of a fetched award. The amount has no fixed
 * place here, since showAward moves it: it ends at 412, or at 230 beside an award, 28 before the
 * button, which begins at 340 - 82 = 258.
 */
export const rankNodeItem = prefab({
  name: 'RankNode',
  size: rowSize,
  sprite: {},
  button: { click: to(RankNode, 'onClick', 'OnItemClick') },
  components: [
    use(RankNode, {
      m_pImgBack: part(Sprite),
      m_pImgHead: part(PlayerPicture, 'head'),
      m_pImgTop3: part(Sprite, 'medal'),
      m_pTextRank: part(Label, 'place'),
      m_pImgUnknow: node('noPlace'),
      m_pImgOutRank: node('noAmount'),
      m_pTextNickName: part(Label, 'names/nick'),
      amount: node('amount'),
      m_pTextgold: part(Label, 'amount/text'),
      own: node('names/own'),
      m_pBtnGetAward: node('getAward'),
      m_pImgGotFlag: node('gotAward'),
    }),
  ],
  children: [
    { name: 'medal', pos: [medalX, 0], size: [60, 78], scale: 0.78, sprite: {} },
    text('', 30, textOn.paperSecond, { name: 'place', pos: [medalX, 0], style: bold }),
    text('—', 30, textOn.paperHint, { name: 'noPlace', pos: [medalX, 0], style: bold }),
    playerPicture(58, { name: 'head', pos: [faceX, 0] }),
    {
      name: 'names',
      pos: [nameX, 0],
      anchor: [0, 0.5],
      size: [0, 40],
      components: [use(Layout, { spacingX: 14 })],
      children: [
        text('', 26, textOn.paper, { name: 'nick', style: bold }),
        text('我的排名', 20, colour.gold700, { name: 'own' }),
      ],
    },
    {
      name: 'amount',
      children: [
        { name: 'coin', pos: [-160, 0], sprite: { picture: coin(32) } },
        text('', 28, textOn.paper, { name: 'text', anchor: [1, 0.5], style: bold }),
      ],
    },
    text('未上榜', 26, textOn.paperHint, { name: 'noAmount', pos: [412, 0], anchor: [1, 0.5], style: bold }),
    textButton('gold', '领取奖励', {
      name: 'getAward',
      pos: [340, 0],
      size: [164, 58],
      fontSize: 26,
      click: to(RankNode, 'onClick', 'OnButtonGetAward'),
    }),
    {
      name: 'gotAward',
      pos: [340, 0],
      children: [
        { pos: [-42, 0], sprite: { picture: icon('check-bold', colour.jade500, 28) } },
        text('已领取', 26, colour.jade600, { name: 'text', pos: [-20, 0], anchor: [0, 0.5], style: bold }),
      ],
    },
  ],
});

/**
 * A row for a range of places. The paths gold/text and gems/text rely on the nodes that amount
 * builds, so the names given to it below must stay the same as in these paths.
 */
const awardNodeItem = prefab({
  name: 'AwardNode',
  size: rowSize,
  sprite: {},
  components: [
    use(AwardNode, {
      back: part(Sprite),
      medal: part(Sprite, 'medal'),
      places: part(Label, 'places'),
      gold: part(Label, 'gold/text'),
      diamonds: part(Label, 'gems/text'),
    }),
  ],
  children: [
    { name: 'medal', pos: [medalX, 0], size: [60, 78], scale: 0.78, sprite: {} },
    text('', 26, textOn.paper, { name: 'places', pos: [-344, 0], anchor: [0, 0.5], style: bold }),
    amount('gold', { pos: [120, 0] }, 30),
    amount('gems', { pos: [300, 0] }, 30),
  ],
});

/**
 * Builds a page around its list and the state that stands in for it. The row is only a template,
 * which the page copies for its entries. The retry is addressed by the id of the given type, so it
 * reaches this page and not another. Pages begin inactive, and RankLayer decides which one shows.
 */
const page = (
  type: ComponentClass<RankPage>,
  row: NodeData,
  nothing: readonly [string, string],
): NodeData => ({
  name: type.id,
  active: false,
  size: pageSize,
  components: [use(type, { list: part(RowList, 'list'), state: part(PageState, 'state'), row })],
  children: [
    rowList(pageSize, { name: 'list', gap: 12 }),
    pageState({ nothing, retry: to<RankPage>(type.id, 'OnClickRetry') }),
  ],
});

/**
 * The data must be a key of pageIds in RankLayer.ts; another string would lead to page 0, which is
 * not one of the rankings.
 */
const tab = (name: string, icon: IconName, words: string, data: string): PageTab => ({
  name,
  icon,
  words,
  check: to(RankLayer, 'onClick', data),
});

/**
 * The rankings share one kind of row and differ in their component, while the awards have their
 * own. The pair of strings is what a page says when it has nothing to show; an empty second one
 * leaves out the hint.
 */
const panel = pagedPanel('排行榜', {
  tabs: [
    tab('total', 'coins-fill', '总金币榜', 'OnEventTotalWin'),
    tab('week', 'trophy-fill', '周赢榜', 'OnEventWeekWin'),
    tab('awards', 'gift-fill', '周榜奖励', 'OnEventAward'),
  ],
  close: to(RankLayer, 'onClick', 'return'),
  pages: [
    page(TotalWinLayer, rankNodeItem, ['还没有人上榜', '']),
    page(WeekWinLayer, rankNodeItem, ['本周还没有人上榜', '在金币场赢一局就能上榜']),
    page(AwardLayer, awardNodeItem, ['本周没有奖励', '']),
  ],
});

/**
 * The close button and a press beside the panel carry the same word, so both are held back while
 * an award is being fetched. The path of the LoadingLayer fits only once that node is added below.
 */
const layer = slidePanel('RankLayer', panel, {
  beside: to(RankLayer, 'onClick', 'return'),
  from: 'top',
  components: [
    use(RankLayer, {
      pages: node('panel/pages'),
      first: part(Toggle, 'panel/tabs/total'),
      m_pTotalWinLayer: part(TotalWinLayer, 'panel/pages/TotalWinLayer'),
      m_pWeekWinLayer: part(WeekWinLayer, 'panel/pages/WeekWinLayer'),
      m_pAwardLayer: part(AwardLayer, 'panel/pages/AwardLayer'),
      m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
    }),
  ],
});

/**
 * The children are spread again because the new list replaces the one from the layer; without that
 * the panel would be lost.
 */
export const rankLayer = prefab({ ...layer, children: [...layer.children!, loadingLayer] });
