/*
 * Builds the whole exchange panel: a rail of tabs, two balances at the foot, and the pages. There
 * are two levels of pages: MissionLayer switches between the exchange and the voucher catch, and
 * GiftExchangeLayer switches among the five pages inside the exchange. The components find their
 * nodes by path, so names and nesting here must agree with the paths given to part and node.
 */
import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { valuePaper } from '../../art/lobby/goods';
import { railWidth } from '../../art/panels/frames';
import { Label, type NodeData, node, part, prefab, type Receivers, Toggle, to, use } from '../../engine';
import { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { loadingLayer } from '../../Public/overlays/LoadingLayer.prefab';
import { type PageTab, pagedPanel, pageSize, purse } from '../../Public/panels/frames';
import { slidePanel } from '../../Public/panels/slides';
import { wholeScreen } from '../../Public/popupNodes';
import { DailyUseLayer } from './DailyUseLayer';
import { DigitalProductLayer } from './DigitalProductLayer';
import { ExchangeAddressLayer } from './ExchangeAddressLayer';
import { exchangeAddressLayer } from './ExchangeAddressLayer.prefab';
import { ExchangeHistoryLayer } from './ExchangeHistoryLayer';
import { exchangeHistoryLayer } from './ExchangeHistoryLayer.prefab';
import { GiftCatchLayer } from './GiftCatchLayer';
import { GiftExchangeLayer } from './GiftExchangeLayer';
import { MissionLayer } from './MissionLayer';
import { PhoneCardLayer } from './PhoneCardLayer';
import { shelves } from './shelves';

/**
 * Takes the type from the second parameter of to, so that a tab can name only what to accepts for
 * GiftExchangeLayer.
 */
type TabHandler = Parameters<typeof to<GiftExchangeLayer>>[1];

/** The tab of a page of the exchange. Its panel handles the touch, and the centre shows the panel. */
const tab = (name: string, icon: IconName, words: string, open: TabHandler): PageTab => ({
  name,
  icon,
  words,
  check: [to(GiftExchangeLayer, open, name), to(MissionLayer, 'OnEventGiftExchange')],
});

/**
 * Used by the panel's own close control and by the area beside it, so both go through the check in
 * OnClickButtonReturn.
 */
const close: Receivers = to(MissionLayer, 'OnClickButtonReturn');

/**
 * Starts hidden, and with empty advice: GiftCatchLayer writes the text and decides on the button
 * when it loads.
 */
const giftCatch: NodeData = {
  name: 'GiftCatchLayer',
  active: false,
  size: pageSize,
  components: [use(GiftCatchLayer, { advice: part(Label, 'advice'), go: node('go') })],
  children: [
    { name: 'voucher', pos: [0, 90], scale: 1.9, sprite: { picture: valuePaper('voucher') } },
    text('礼券夺宝', 32, textOn.paper, { pos: [0, -30], style: { bold: true } }),
    text('', 24, textOn.paperSecond, { name: 'advice', pos: [0, -78] }),
    textButton('gold', '去夺宝', { name: 'go', pos: [0, -150], click: to(GiftCatchLayer, 'OnClickGo') }),
  ],
};

/**
 * The first five tabs call two handlers, one for the inner page and one for the outer. The last
 * calls only MissionLayer, as its page lies outside the exchange. The tabs' names are used in
 * paths further down: togAddr and togPhoneCard, for instance, are looked up as toggles.
 */
const panel = pagedPanel('礼券兑换', {
  tabs: [
    tab('togPhoneCard', 'device-mobile-fill', '话费钻石', 'OnEventPhoneCard'),
    tab('togDigProduct', 'battery-charging-fill', '数码产品', 'OnEventDigProduct'),
    tab('togDailyUse', 'bowl-food-fill', '日用商品', 'OnEventDailyUse'),
    tab('togExChange', 'clock-counter-clockwise-fill', '兑换记录', 'OnEventExchangeHis'),
    tab('togAddr', 'truck-fill', '收货地址', 'OnEventExchangeAddr'),
    {
      name: 'giftCatch',
      icon: 'ticket-fill',
      words: '礼券夺宝',
      check: to(MissionLayer, 'OnEventGiftCatch'),
    },
  ],
  close,
  foot: [purse('gold'), purse('vouchers')],
  pages: [
    { name: 'exchange', size: pageSize, children: [...shelves, exchangeHistoryLayer, exchangeAddressLayer] },
    giftCatch,
  ],
});

/**
 * This component sits on the panel node, so its paths start at pages or tabs. Those of
 * MissionLayer, one level higher, start with panel.
 */
const exchange = use(GiftExchangeLayer, {
  pages: node('pages/exchange'),
  m_pPhoneCardLayer: part(PhoneCardLayer, 'pages/exchange/PhoneCardLayer'),
  m_pDigitalProductLayer: part(DigitalProductLayer, 'pages/exchange/DigitalProductLayer'),
  m_pDailyUseLayer: part(DailyUseLayer, 'pages/exchange/DailyUseLayer'),
  m_pExchangeHistoryLayer: part(ExchangeHistoryLayer, 'pages/exchange/ExchangeHistoryLayer'),
  m_pExchangeAddressLayer: part(ExchangeAddressLayer, 'pages/exchange/ExchangeAddressLayer'),
  addressTab: part(Toggle, 'tabs/togAddr'),
});

/**
 * The exchange component is added to a copy of the panel's description, which makes the path
 * 'panel' lead MissionLayer to GiftExchangeLayer.
 */
const layer = slidePanel(
  'MissionLayer',
  { ...panel, components: [exchange] },
  {
    beside: close,
    from: 'top',
    components: [
      use(MissionLayer, {
        pages: node('panel/pages'),
        m_pTxtGoldCount: part(Label, 'panel/foot/gold/amount'),
        m_pTxtGiftCount: part(Label, 'panel/foot/vouchers/amount'),
        m_pCBGiftExchange: part(Toggle, 'panel/tabs/togPhoneCard'),
        m_pCBGiftCatch: part(Toggle, 'panel/tabs/giftCatch'),
        m_pGiftExchangeLayer: part(GiftExchangeLayer, 'panel'),
        m_pGiftCatchLayer: part(GiftCatchLayer, 'panel/pages/GiftCatchLayer'),
        m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
      }),
    ],
  },
);

/** The loading sign, in the middle of the page beside the tabs. */
const [sign] = loadingLayer.children!;
/**
 * Copies the shared loading layer and its sign instead of changing them, since other panels may
 * use the same objects. The left margin of railWidth keeps the sign clear of the tabs.
 */
const waiting: NodeData = {
  ...loadingLayer,
  children: [{ ...sign, align: { ...wholeScreen, left: railWidth } }],
};

/**
 * The loading layer becomes a child of the root, beside the panel, because MissionLayer looks for
 * it under the plain path 'LoadingLayer'.
 */
export const missionLayer = prefab({ ...layer, children: [...layer.children!, waiting] });
