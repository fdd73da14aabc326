/*
 * Builds the node trees of the product pages. A shelf sets its cards in a row and hands their
 * ProductNodes to the page component; a card extends what goods makes by a sold-out button and the
 * stock. Parts are found by name or path, so a name changed in one place must change in the other.
 */
import { text } from '../../art';
import { goods, stock } from '../../art/panels/pieces';
import { button as buttonPicture, buttonText } from '../../art/parts/button';
import { type ComponentClass, Label, type NodeData, node, part, type Receiver, to, use } from '../../engine';
import {
  DIAMOND_10,
  IPAD_MINI2,
  IPHONE_7,
  OIL,
  PHONECARD_20,
  PHONECARD_50,
  POWERBANK,
  RICE,
  XIAOMI_PHONE,
} from '../../Public/Constant';
import { pageSize } from '../../Public/panels/frames';
import { DailyUseLayer } from './DailyUseLayer';
import { DigitalProductLayer } from './DigitalProductLayer';
import { PhoneCardLayer } from './PhoneCardLayer';
import { ProductNode } from './ProductNode';
import type { ProductPage } from './ProductPage';
import { products } from './products';

const gap = 16;

function card(product: number, width: number, x: number, exchange: Receiver): NodeData {
  const { name, tile } = products[product];
  const made = goods({
    name: String(product),
    pos: [x, 0],
    size: [width, pageSize[1]],
    picture: { picture: tile },
    words: name,
    // Narrow tiles have room for the price alone.
    price: width > 240 ? '兑换' : '',
    isFirst: true,
    inVouchers: true,
    buy: exchange,
  });
  const button = made.children!.find((child) => child.name === 'buy')!;
  // Has the place, size and receiver of the buy button, which is hidden when this one shows. A
  // press thus reaches the same offer, which sees the count of 0 and tells the player.
  const soldOut: NodeData = {
    name: 'soldOut',
    active: false,
    pos: button.pos,
    size: button.size,
    sprite: { picture: buttonPicture('paper', 'off') },
    button: { click: exchange },
    children: [text('已兑完', 28, buttonText('paper', 'off'), { pos: [0, 3], style: { bold: true } })],
  };
  return {
    ...made,
    components: [
      use(ProductNode, {
        product,
        m_pTextPrice: part(Label, 'buy/cost/amount'),
        m_pTextLeft: part(Label, 'stock/left'),
        m_pBtnExchange: node('buy'),
        soldOut: node('soldOut'),
        gone: node('gone'),
      }),
    ],
    children: [...made.children!, soldOut, stock('剩余', [width, pageSize[1]])],
  };
}

function shelf(
  type: ComponentClass<ProductPage>,
  width: number,
  offers: readonly [product: number, exchange: Receiver][],
): NodeData {
  // Centres the row on 0. Three cards of 282 with the gap of 16 stand at -298, 0 and 298; four of
  // 208 stand at -336, -112, 112 and 336.
  const x = (i: number) => (i - (offers.length - 1) / 2) * (width + gap);
  return {
    name: type.id,
    active: false,
    size: pageSize,
    components: [use(type, { cards: offers.map(([product]) => part(ProductNode, String(product))) })],
    children: offers.map(([product, exchange], i) => card(product, width, x(i), exchange)),
  };
}

/**
 * The data must be a key of the table in PhoneCardLayer; with another one a press does nothing.
 */
const change = (data: string) => to(PhoneCardLayer, 'OnClickChangeEvent', data);

export const shelves: readonly NodeData[] = [
  shelf(PhoneCardLayer, 282, [
    [PHONECARD_50, change('50Change')],
    [PHONECARD_20, change('20Change')],
    [DIAMOND_10, change('DimChange')],
  ]),
  shelf(DigitalProductLayer, 208, [
    [POWERBANK, to(DigitalProductLayer, 'OnBtnPowerBankExchange')],
    [XIAOMI_PHONE, to(DigitalProductLayer, 'OnBtnXiaoMiExchange')],
    [IPAD_MINI2, to(DigitalProductLayer, 'OnBtnMini2Exchange')],
    [IPHONE_7, to(DigitalProductLayer, 'OnBtnIphone7Exchange')],
  ]),
  shelf(DailyUseLayer, 282, [
    [RICE, to(DailyUseLayer, 'OnBtnRiceExchange')],
    [OIL, to(DailyUseLayer, 'OnBtnOilExchange')],
  ]),
];
