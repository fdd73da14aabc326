/**
 * The amounts that each chair really wins or loses. With `purses`, a player pays no more than they have, and
 * the winners share what is left. Without, the points are only scores.
 */
export function settle(points: number[], base: number, purses?: number[]) {
  const wanted = points.map((point) => Math.trunc(point * base));
  if (!purses) return wanted;
  const paid = wanted.map((amount, chair) => Math.max(amount, -purses[chair]));
  const won = total(wanted.filter((amount) => amount > 0));
  const missing = total(paid) - total(wanted);
  if (missing === 0 || won === 0) return paid;
  return paid.map((amount) => (amount > 0 ? Math.floor((amount * (won - missing)) / won) : amount));
}

const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
