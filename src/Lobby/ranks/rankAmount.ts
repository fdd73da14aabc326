/** Gold as rankings show it: hundreds of millions with one digit, which is cut, not rounded. */
export function rankAmount(gold: number): string {
  if (gold >= 1e8) return `${Math.floor(gold / 1e7) / 10} y`;
  return gold >= 1e6 ? `${Math.floor(gold / 1e4)} w` : String(gold);
}
