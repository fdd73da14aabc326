/*
 * Builds the table from product ids to names and pictures, once, when the module is loaded. The
 * shelves take tiles and names from it, and a page takes the name for its question before an
 * exchange. A product needs its entry here before a page offers it, since both read the entry
 * without checking that it exists.
 */
import { gemHeap } from '../../art/lobby/goods';
import { type GoodsGround, goodsTile } from '../../art/panels/goods';
import { type Prize, prize } from '../../art/panels/prizes';
import type { Picture } from '../../engine';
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

export interface Product {
  name: string;
  /** The product alone. */
  picture: Picture;
  /** The product before hills. */
  tile: Picture;
}

function delivered(name: string, what: Prize, ground: GoodsGround): Product {
  const picture = prize(what);
  return { name, picture, tile: goodsTile({ name: what, ground, picture, foot: [75, 166], room: 0.94 }) };
}

/**
 * One heap serves as the picture of the diamonds and again in their tile.
 */
const gems = gemHeap(3);

/** The products for gift vouchers, by id. */
export const products: Readonly<Record<number, Product>> = {
  [PHONECARD_20]: delivered('20元话费', 'credit20', 'plum'),
  [PHONECARD_50]: delivered('50元话费', 'credit50', 'blue'),
  [DIAMOND_10]: {
    name: '10颗钻石',
    picture: gems,
    tile: goodsTile({ name: 'ten gems', ground: 'jade', picture: gems, foot: [75, 102], room: 0.94 }),
  },
  [POWERBANK]: delivered('充电宝', 'powerBank', 'coral'),
  [XIAOMI_PHONE]: delivered('小米手机', 'phone', 'blue'),
  [IPAD_MINI2]: delivered('IpadMini2', 'tablet', 'jade'),
  [IPHONE_7]: delivered('Iphone7', 'darkPhone', 'plum'),
  [RICE]: delivered('大米', 'rice', 'jade'),
  [OIL]: delivered('食用油', 'oil', 'coral'),
};
