import { IosHostBridge } from '../../ios/IosHostBridge';
import type { PageWindow } from '../../platform/browserPage';
import { isIOS } from '../../platform/profile';
import { g_the_global_data } from '../class_global_data';
import { PAY_CHANNEL } from '../facts/lobbyEnums';
import { expectPurchase } from './expectedPurchase';
import type { Product } from './Product';

const { PC_ZIFBPAY, PC_WEXPAY } = PAY_CHANNEL;

/**
 * Opens the payment page of an order. Returns false if the channel has no page, or there is no window for it.
 */
export function payOnPage(
  channel: number,
  order: string,
  product: Product | null,
  page: PageWindow | null = null,
) {
  const name = channel === PC_ZIFBPAY ? 'alipay' : channel === PC_WEXPAY && isIOS() ? 'weixinPay' : '';
  const hasPage = isIOS() || (page !== null && !page.closed);
  if (!name || !hasPage) return false;
  const address = `${g_the_global_data._str_h5pay_url}/PaySite/${name}?orderid=${encodeURIComponent(order)}`;
  if (product) expectPurchase(product);
  if (page) page.location.href = address;
  else IosHostBridge.openURL(address);
  return true;
}
