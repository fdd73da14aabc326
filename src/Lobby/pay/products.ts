import { diamondPack, goldPack, type Product } from '../../base/payment/Product';

/** Packs of gold. A buy button names its row here. */
export const g_vGoldProducts: readonly Product[] = [
  goldPack({ price: 30, content: '30万金币', icon: 5, hint: '送3万', isFirst: true }),
  goldPack({ price: 60, content: '60万金币', icon: 7, hint: '送8万', isFirst: true }),
  goldPack({ price: 6, content: '6万金币', icon: 1 }),
  goldPack({ price: 12, content: '12万金币', icon: 3, hint: '送1万' }),
  goldPack({ price: 98, content: '98万金币', icon: 8, hint: '送15万' }),
];

/** Packs of diamonds. A buy button names its row here plus 10. */
export const g_vDiamondProducts: readonly Product[] = [
  diamondPack('1002', { price: 50, content: '100颗钻石', icon: 2, hint: '送10颗', isFirst: true }),
  diamondPack('1001', { price: 18, content: '36颗钻石', icon: 1, hint: '送2颗', isFirst: true }),
  diamondPack('1000', { price: 6, content: '12颗钻石', icon: 1 }),
];

/** Changes an order to the product's id, which some platforms want in place of the price. */
const byProduct = (product: Product): Product => ({ ...product, _int_gold: Number(product._str_product_id) });

export const g_vDiamondProductsWX: readonly Product[] = g_vDiamondProducts.map(byProduct);

/** Smaller packs for the mini game, by row, because the messenger takes a share. */
export const goldInMiniGame: readonly [content: string, hint: string][] = [
  ['18万金币', '送1万'],
  ['36万金币', '送3万'],
  ['3.6万金币', ''],
  ['7.2万金币', ''],
  ['58.8万金币', '送6万'],
];
