import { g_the_global_data } from '../class_global_data';
import { parseObject } from '../storage/TableStore';
import type { Product } from './Product';

type Kind = Product['_str_type'];

/** Under it the device remembers what is being paid on a page, because the client begins anew after that. */
const KEY = 'expected_purchase';
/** The client has not begun anew since: the user may still be paying. */
let isPaying = false;

const owned = (kind: Kind) =>
  kind === 'diamond' ? g_the_global_data.get_self_diamond() : g_the_global_data.get_self_gold();

const ownId = () => g_the_global_data._the_user_data._int_user_id;

/** From now on the user is on a payment page. */
export function expectPurchase({ _str_type: kind, _str_content: content }: Product) {
  isPaying = true;
  const expected = { user: ownId(), kind, content, before: owned(kind) };
  g_the_global_data.set_config_value(KEY, JSON.stringify(expected));
}

export function forgetPurchase() {
  isPaying = false;
  g_the_global_data.set_config_value(KEY, '');
}

/** What has become of it, told once, when the servers have said how much the user has of that kind. */
export function outcomeOfPurchase(kind: Kind): string | undefined {
  const expected = parseObject(g_the_global_data.get_config_value(KEY));
  if (expected?.kind !== kind || expected.user !== ownId()) return undefined;
  const hasCome = owned(kind) > Number(expected.before);
  if (!hasCome && isPaying) return undefined;
  forgetPurchase();
  return hasCome
    ? `购买成功，${expected.content}已到账`
    : `${expected.content}尚未到账。如已付款，请稍候片刻`;
}
