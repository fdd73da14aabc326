/** Gold as rankings show it: hundreds of millions with one digit, which is cut, not rounded. Only round sums have none. */
export function rankAmount(gold: number): string {
  if (gold >= 1e8) return `${String(gold / 1e8).replace(/(\.\d).*/, '$1')} y`;
  return gold >= 1e6 ? `${Math.floor(gold / 1e4)} w` : String(gold);
}
