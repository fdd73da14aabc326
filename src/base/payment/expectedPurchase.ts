import { app } from '../../platform/app';
import { g_the_global_data, ownId } from '../class_global_data';
import { parseObject } from '../storage/TableStore';
import type { Product } from './Product';

interface Expected extends Pick<Product, '_str_type' | '_str_content' | '_str_hint'> {
  user: number;
  /** The user's balance of that kind before the payment. */
  before: number;
}

/** What a deal of the client itself brings, or costs if below 0. */
export type Gains = Partial<Record<Product['_str_type'], number>>;

/**
 * The key under which the device keeps a purchase on a payment page, because the client may start again after
 * it.
 */
const KEY = 'expected_purchase';
const remembered = () => g_the_global_data.get_config_value(KEY);
const remember = (text: string) => g_the_global_data.set_config_value(KEY, text);

interface OpenDeal {
  readonly isOpen: boolean;
  /** The user is logged on again, so that the end of a deal without an answer can be asked for. */
  lineIsBack(): void;
}

/** The client's own deals that may change the balance at any moment. The outcome of a purchase waits for their end. */
export const openDeals = new Set<OpenDeal>();
/** The purchase that this run of the client has begun, or has already reported as pending. */
let awaited: Expected | null = null;

/** The user's balance. Gold counts with that in the bank, so that moving it does not look like a purchase. */
const owned = (kind: Product['_str_type']) =>
  kind === 'diamond'
    ? g_the_global_data.get_self_diamond()
    : g_the_global_data.get_self_gold() + g_the_global_data.m_nSelfBankGold;

/** Remembers a purchase when the user goes to its payment page. */
export function expectPurchase({ _str_type, _str_content, _str_hint }: Product) {
  awaited = { _str_type, _str_content, _str_hint, user: ownId(), before: owned(_str_type) };
  remember(JSON.stringify(awaited));
}

function expected() {
  const purchase = awaited ?? (parseObject(remembered()) as Expected | null);
  return purchase?.user === ownId() ? purchase : null;
}

/** Keeps what a deal of the client has changed apart from the purchase. */
export function keepApart(gains: Gains) {
  const purchase = expected();
  if (!purchase) return;
  purchase.before += gains[purchase._str_type] ?? 0;
  if (remembered()) remember(JSON.stringify(purchase));
}

export const isPurchaseExpected = () => expected() !== null;

const gainSince = ({ _str_type, before }: Expected) => owned(_str_type) - before;
const hasCome = (purchase: Expected) =>
  gainSince(purchase) === amountIn(purchase._str_content) + amountIn(purchase._str_hint);

/** Whether the balance has changed by the purchase, and by nothing else. */
export function hasPurchaseCome() {
  const purchase = expected();
  return purchase !== null && hasCome(purchase);
}

/**
 * The outcome of the purchase, judged by the balance, which other changes affect as well. Undefined while the
 * user may still be paying, or if this page is about to be replaced: the next one reports it.
 */
export function outcomeOfPurchase() {
  const purchase = expected();
  if (!purchase || app.isLeaving || [...openDeals].some(({ isOpen }) => isOpen)) return undefined;
  const { _str_content: pack, _str_hint: gift } = purchase;
  const isThere = hasCome(purchase);
  if (!isThere && awaited) return undefined;
  awaited = isThere ? null : purchase;
  remember('');
  if (isThere) return `${pack}已到账${gift && `（${gift}）`}`;
  return gainSince(purchase) === 0
    ? `${pack}尚未到账。如已付款，请稍候片刻`
    : `余额有其他变动，请核对${pack}是否已到账`;
}

/** The amount in a text like "30万金币" or "送3万". */
function amountIn(words: string) {
  const [, digits = 0, unit] = /([\d.]+)(万?)/.exec(words) ?? [];
  return Math.round(Number(digits) * (unit ? 10_000 : 1));
}
