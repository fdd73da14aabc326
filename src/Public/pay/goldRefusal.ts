import {
  SHOW_FASTPAY,
  SHOW_FASTPAY_6,
  SHOW_FASTPAY_30,
  SHOW_FASTPAY_LAYER_CODE,
} from '../../base/lobby_define';

/**
 * Reads a room's refusal for lack of gold, such as "…(100)[30000]"; undefined for any other text. The player
 * sees the text unchanged, because it may be the only place that names the gold they need.
 */
export function readGoldRefusal(text: string): { needed?: number } | undefined {
  if (text.startsWith('(') || numberBetween(text, '(', ')') !== SHOW_FASTPAY_LAYER_CODE) return undefined;
  return { needed: numberBetween(text, '[', ']') };
}

function numberBetween(text: string, open: string, close: string) {
  const start = text.indexOf(open);
  const number = start < 0 ? '' : text.slice(start + 1, Math.max(0, text.indexOf(close)));
  return number ? Number.parseInt(number, 10) : undefined;
}

/**
 * The smallest quick purchase that brings as much gold as is missing; `unit` is what the smallest one holds.
 */
export function packFor(missing: number, unit = 10_000): number {
  if (missing <= unit) return SHOW_FASTPAY;
  return missing <= 6 * unit ? SHOW_FASTPAY_6 : SHOW_FASTPAY_30;
}
