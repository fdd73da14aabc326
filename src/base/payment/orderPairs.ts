/*
 * Builds the pairs that `create_order` sends to the web service. What is bought is told in the
 * same way on every platform; the `ext` pairs differ between the mini game, Android and the rest.
 */
import { isAndroid, isWeChatGame } from '../../platform/profile';
import { g_the_global_data } from '../class_global_data';
import { PAY_TYPE } from '../facts/lobbyEnums';
import type { Product } from './Product';

/** The query pairs of an order for the web service. */
export function orderPairs(
  prop: number,
  channel: number,
  payType: number,
  product: Product,
): Record<string, string> {
  return {
    chnltype: String(channel),
    propid: String(prop),
    parprice: String(product._int_price),
    proptype: product._str_type,
    ...(isWeChatGame() ? ofMiniGame(payType) : ofOthers(payType)),
  };
}

const ofMiniGame = (payType: number) => ({
  'ext[paytype]': String(payType),
  'ext[version]': '33',
  'ext[channel]': '68',
  'ext[openid]': g_the_global_data.get_openid_value('openid'),
});

const ofOthers = (payType: number) => ({
  ...(!isAndroid() && { isbox: '1', 'ext[channel]': '98' }),
  'ext[paytype]': String(payType),
  'ext[version]': versionOf(payType),
});

function versionOf(payType: number) {
  // Outside Android PT_WEIXIN gives 3, on Android it falls through to 2. PT_HUAWEI without
  // `sellsByStore` gives 2 as well.
  if (payType === PAY_TYPE.PT_WEIXIN && !isAndroid()) return '3';
  return payType === PAY_TYPE.PT_HUAWEI && g_the_global_data.sellsByStore ? '4' : '2';
}
