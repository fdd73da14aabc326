/*
 * Builds the market panel: three tabs with their pages, the two balances at the foot, and the
 * dialogs and the loading overlay on top of that. Clicks on tabs and on the way back go to
 * SellLayer with a data string, while search fields and goods call the component of their own
 * page. The components are wired by node paths, so the names given here and those paths have to
 * change together.
 */
import { goodsTile } from '../../art/panels/goods';
import { goods, searchField, stock } from '../../art/panels/pieces';
import {
  type ComponentClass,
  EditBox,
  Label,
  type NodeData,
  node,
  part,
  prefab,
  Toggle,
  to,
  use,
} from '../../engine';
import { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { loadingLayer } from '../../Public/overlays/LoadingLayer.prefab';
import { type PageTab, pagedPanel, pageSize, purse } from '../../Public/panels/frames';
import { PageState } from '../../Public/panels/PageState';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { slidePanel } from '../../Public/panels/slides';
import { propPurchaseLayer, propSellLayer } from './dialogs.prefab';
import { GuiHistoryLayer } from './GuiHistoryLayer';
import { GuiPurchaseLayer } from './GuiPurchaseLayer';
import { GuiSellLayer } from './GuiSellLayer';
import { historyNode } from './HistoryNode.prefab';
import { nameOf, pictureOf, TICKET, VOUCHER } from './kinds';
import type { MarketList } from './MarketList';
import { PropPurchaseLayer } from './PropPurchaseLayer';
import { PropSellLayer } from './PropSellLayer';
import { purchaseNode } from './PurchaseNode.prefab';
import { SellLayer } from './SellLayer';

/**
 * The data has to be one that SellLayer.onClick knows: a tab name or 'return'.
 */
const click = (data: string) => to(SellLayer, 'onClick', data);
const [width, height] = pageSize;
/** The line with the search field, above a list. */
const searchHeight = 72;

/**
 * Builds the page that offers and history have in common: a search field, the list and a state for
 * an empty or failed list. The row argument adds the one property that differs, the prefab of a
 * row. The page is named after type.id, and SellLayer finds it by that name under panel/pages.
 */
function listPage<T extends MarketList>(
  type: ComponentClass<T>,
  nothing: readonly [string, string],
  row: object,
): NodeData {
  const shared = {
    list: part(RowList, 'list'),
    state: part(PageState, 'state'),
    m_pUITextInput: part(EditBox, 'search/field'),
  };
  return {
    name: type.id,
    active: false,
    size: pageSize,
    components: [use(type as ComponentClass<MarketList>, { ...shared, ...row })],
    children: [
      searchField(400, {
        name: 'search',
        pos: [width / 2 - 200, height / 2 - 30],
        hint: '输入订单号查询',
        maxLength: 12,
        click: to(type as ComponentClass<MarketList>, 'onClick', 'OnBtnRefresh'),
      }),
      rowList([width, height - searchHeight], { name: 'list', pos: [0, -searchHeight / 2] }),
      pageState({ nothing, retry: to(type as ComponentClass<MarketList>, 'begin') }),
    ],
  };
}

/**
 * Builds the tile for one kind of goods. The data string is both the node's name, used in the
 * label paths of sellPage, and what GuiSellLayer.onClick receives. The stock is added as a last
 * child, behind those that goods made.
 */
function ware(kind: number, x: number, data: string): NodeData {
  const size = [320, height] as const;
  const ground = kind === TICKET ? 'blue' : 'coral';
  const picture = pictureOf(kind);
  const tile = goods({
    name: data,
    pos: [x, 0],
    size,
    picture: {
      picture: goodsTile({ name: nameOf(kind), ground, picture, foot: [55, 160], room: 0.6 }),
    },
    words: nameOf(kind),
    price: '出售',
    isFirst: true,
    buy: to(GuiSellLayer, 'onClick', data),
  });
  return { ...tile, children: [...tile.children!, stock('拥有', size)] };
}

/**
 * This page has no list or search. The tiles are 320 wide and stand at -170 and 170, which leaves
 * a gap of 20 between them.
 */
const sellPage: NodeData = {
  name: 'GuiSellLayer',
  active: false,
  size: pageSize,
  components: [
    use(GuiSellLayer, {
      m_pTextTicket: part(Label, 'OnButtonTicket/stock/left'),
      m_pTextGift: part(Label, 'OnButtonGift/stock/left'),
    }),
  ],
  children: [ware(TICKET, -170, 'OnButtonTicket'), ware(VOUCHER, 170, 'OnButtonGift')],
};

/**
 * The name is also the click data. SellLayer looks it up in its table of pages and opens a tab by
 * it when no toggle was pressed.
 */
const tab = (name: string, icon: PageTab['icon'], words: string): PageTab => ({
  name,
  icon,
  words,
  check: click(name),
});

const panel = pagedPanel('交易市场', {
  tabs: [
    tab('OnEventInfo', 'storefront-fill', '购买'),
    tab('OnEventSell', 'coins-fill', '出售'),
    tab('OnEventHis', 'clock-counter-clockwise-fill', '记录'),
  ],
  close: click('return'),
  foot: [purse('gold'), purse('vouchers')],
  pages: [
    listPage(GuiPurchaseLayer, ['还没有商品', '出售门票或礼券，别人就能在这里买到'], {
      purchaseNodeItem: purchaseNode,
    }),
    sellPage,
    listPage(GuiHistoryLayer, ['还没有交易记录', '买到和卖出的都在这里'], { historyNodeItem: historyNode }),
  ],
});

/**
 * The paths start at the layer's root. Those of the dialogs and of LoadingLayer lead to children
 * that sellLayer adds below, so this layer is not complete by itself.
 */
const layer = slidePanel('SellLayer', panel, {
  beside: click('return'),
  from: 'top',
  components: [
    use(SellLayer, {
      pages: node('panel/pages'),
      m_pTxtGoldCount: part(Label, 'panel/foot/gold/amount'),
      m_pTxtGiftCount: part(Label, 'panel/foot/vouchers/amount'),
      m_pHisLayer: part(GuiHistoryLayer, 'panel/pages/GuiHistoryLayer'),
      m_pSellLayer: part(GuiSellLayer, 'panel/pages/GuiSellLayer'),
      m_pPurchaseLayer: part(GuiPurchaseLayer, 'panel/pages/GuiPurchaseLayer'),
      m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
      sellDialog: part(PropSellLayer, 'PropSellLayer'),
      buyDialog: part(PropPurchaseLayer, 'PropPurchaseLayer'),
      offersTab: part(Toggle, 'panel/tabs/OnEventInfo'),
    }),
  ],
});

export const sellLayer = prefab({
  ...layer,
  children: [...layer.children!, propSellLayer, propPurchaseLayer, loadingLayer],
});
