/** Gold with the suffix "W" for ten thousands. */
export const convert_gold_tostring = (n: number) => (n < 1e5 ? String(n) : `${n / 1e4}W`);

/** Gold and scores as the tables show them: in full, then in 万 and 亿. */
export function convert_gold_tostring2(n: number) {
  if (n < 1e5) return String(n);
  if (n < 1e8) return `${(n / 1e4).toFixed(n < 1e6 ? 1 : 0)}万`;
  return `${(n / 1e8).toFixed(1)}亿`;
}
