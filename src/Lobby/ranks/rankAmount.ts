/** Writes gold as rankings show it: from a hundred million on with one decimal, cut off and not rounded. */
export function rankAmount(gold: number) {
  if (gold >= 1e8) return `${String(gold / 1e8).replace(/(\.\d).*/, '$1')} y`;
  return gold >= 1e6 ? `${Math.floor(gold / 1e4)} w` : String(gold);
}
