import type { PageWindow } from '../../platform/browserPage';
import { isIOS } from '../../platform/profile';
import { g_the_global_data } from '../class_global_data';
import { PAY_CHANNEL } from '../facts/lobbyEnums';
import { open_url } from '../tools/hostServices';
import { expectPurchase } from './expectedPurchase';
import type { Product } from './Product';

const { PC_ZIFBPAY, PC_WEXPAY } = PAY_CHANNEL;

/**
 * Opens the payment page of an order, in the window that waits for it where there is one. Returns false if the channel
 * has no page, or the player has closed the window.
 */
export function payOnPage(
  channel: number,
  order: string,
  product: Product | null,
  page: PageWindow | null = null,
) {
  const name = channel === PC_ZIFBPAY ? 'alipay' : channel === PC_WEXPAY && isIOS() ? 'weixinPay' : '';
  if (!name || page?.closed) return false;
  const address = `${g_the_global_data._str_h5pay_url}/PaySite/${name}?orderid=${encodeURIComponent(order)}`;
  if (product) expectPurchase(product);
  if (page) page.location.href = address;
  else open_url(address);
  return true;
}
