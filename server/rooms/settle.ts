/**
 * The amounts that each chair really wins or loses. With `purses`, a player pays no more than they have, and
 * the winners share what is left. Without, the points are only scores.
 */
export function settle(points: number[], base: number, purses?: number[]) {
  const wanted = points.map((point) => Math.trunc(point * base));
  if (!purses) return wanted;
  const paid = wanted.map((amount, chair) => Math.max(amount, -purses[chair]));
  const missing = total(paid) - total(wanted);
  let due = total(wanted.filter((amount) => amount > 0));
  if (missing === 0 || due === 0) return paid;
  // Each winner takes a share of what the ones before have left, so that all of it is paid.
  let left = due - missing;
  return paid.map((amount) => {
    if (amount <= 0) return amount;
    const share = Math.floor((amount * left) / due);
    due -= amount;
    left -= share;
    return share;
  });
}

const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
