/*
 * Turns the product lists into the tiles of the two shop pages. Each tile gets its place, picture,
 * words and a price button whose data is the row that ShopLayer.OnClickButtonBuy reads back. Gold
 * tiles also carry a PackTile, so that their content can be changed later, and the exchange of
 * diamonds takes the place left free among them.
 */
import { pack } from '../../art/panels/goods';
import { goods } from '../../art/panels/pieces';
import type { Product } from '../../base/payment/Product';
import { Label, type NodeData, node, part, Sprite, to, use } from '../../engine';
import { pageSize } from '../../Public/panels/frames';
import { type PackLook, PackTile } from './PackTile';
import { g_vDiamondProducts, g_vGoldProducts } from './products';
import { ShopLayer } from './ShopLayer';

type Size = readonly [width: number, height: number];

/**
 * Two low tiles and a gap of 16 are as high as a tall one: 256 + 16 + 256 = 528. Four columns of
 * gold end at 672 + 208 = 880, as do three wide tiles at 2 * 299 + 282.
 */
const tall: Size = [208, 528];
const low: Size = [208, 256];
const wide: Size = [282, 528];

/** A place on the page, by the upper left corner. */
const at = (x: number, y: number, [width, height]: Size) =>
  [x + (width - pageSize[0]) / 2, (pageSize[1] - height) / 2 - y] as const;

const buy = (data: string) => to(ShopLayer, 'OnClickButtonBuy', data);

const labels = ({ _str_content: words, _str_title: price, _int_flag }: Product) => ({
  words,
  price,
  isFirst: _int_flag === 1,
});

/** The tiles of the packs of gold, by row. */
const looks: readonly (PackLook & { x: number; y: number; size: Size })[] = [
  { amount: 5, ground: 'plum', room: 0.92, x: 0, y: 0, size: tall },
  { amount: 7, ground: 'coral', room: 0.96, x: 224, y: 0, size: tall },
  { amount: 1, ground: 'jade', room: 0.9, x: 448, y: 0, size: low },
  { amount: 3, ground: 'blue', room: 0.84, x: 672, y: 0, size: low },
  { amount: 8, ground: 'red', room: 0.72, x: 448, y: 272, size: low },
];

/**
 * Needs an entry in looks for each row of g_vGoldProducts.
 */
function goldTile(product: Product, row: number): NodeData {
  const { x, y, size, ...look } = looks[row];
  const { amount, ground, room } = look;
  const gift = product._str_hint;
  // Sizes are compared by identity, so looks has to use the constants tall and low; an equal array
  // written out there would lose the gift.
  const onMoon = size === tall ? gift : '';
  const onRibbon = size === low ? gift : '';
  // Without a gift this is an empty string and PackTile keeps its nulls, as for row 2. Rows 3 and
  // 4 get a ribbon that offer can fill or hide.
  const ribbon = onRibbon && { ribbon: node('extra'), gift: part(Label, 'extra/text') };
  return {
    ...goods({
      ...labels(product),
      name: String(row),
      pos: at(x, y, size),
      size,
      picture: { picture: pack('gold', amount, ground, { room, extra: onMoon }) },
      extra: onRibbon,
      buy: buy(String(row)),
    }),
    components: [
      use(PackTile, { look, picture: part(Sprite), content: part(Label, 'name'), ...(ribbon || {}) }),
    ],
  };
}

const exchange = goods({
  name: 'diamond2Gold',
  pos: at(672, 272, low),
  size: low,
  picture: { picture: pack('gems', 2, 'sea', { room: 0.7 }) },
  words: '钻石换金币',
  price: '兑换',
  buy: buy('diamond2Gold'),
});

/**
 * The exchange comes last so that the index of a gold tile stays equal to its row.
 */
export const goldShelf = [...g_vGoldProducts.map(goldTile), exchange];

const grounds = ['coral', 'plum', 'jade'] as const;

/**
 * Names and data start at 10, which has to agree with FIRST_DIAMONDS in ShopLayer. The pictures
 * shrink from 3 gems to 1 as the rows go on.
 */
export const diamondShelf = g_vDiamondProducts.map((product, row) =>
  goods({
    ...labels(product),
    name: String(10 + row),
    pos: at(row * 299, 0, wide),
    size: wide,
    picture: {
      picture: pack('gems', 3 - row, grounds[row], { room: row < 2 ? 0.92 : 1.2, extra: product._str_hint }),
    },
    buy: buy(String(10 + row)),
  }),
);
