import { g_the_global_data } from '../class_global_data';
import { parseObject } from '../storage/TableStore';
import type { Product } from './Product';

/** Under it the device remembers what is being paid on a page, because the client begins anew after that. */
const KEY = 'expected_purchase';

const owned = (type: unknown) =>
  type === 'diamond' ? g_the_global_data.get_self_diamond() : g_the_global_data.get_self_gold();

const ownId = () => g_the_global_data._the_user_data._int_user_id;

/** From now on the user is on a payment page. */
export function expectPurchase({ _str_type: type, _str_content: content }: Product) {
  g_the_global_data.set_config_value(
    KEY,
    JSON.stringify({ user: ownId(), type, content, before: owned(type) }),
  );
}

export function forgetPurchase() {
  g_the_global_data.set_config_value(KEY, '');
}

/** What has become of it, told once. */
export function outcomeOfPurchase(): string | undefined {
  const expected = parseObject(g_the_global_data.get_config_value(KEY));
  if (!expected) return undefined;
  forgetPurchase();
  if (expected.user !== ownId()) return undefined;
  return owned(expected.type) > Number(expected.before)
    ? `购买成功，${expected.content}已到账`
    : `${expected.content}尚未到账。如已付款，请稍候片刻`;
}
