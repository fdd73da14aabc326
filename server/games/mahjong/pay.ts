/**
 * Points of each chair after a win. `loser` gave the winning tile and pays for all; without one it was
 * self-drawn.
 */
export function winPoints(players: number, winner: number, value: number, loser?: number) {
  const total = value * (players - 1);
  return Array.from({ length: players }, (_, chair) => {
    if (chair === winner) return total;
    if (loser === undefined) return -value;
    return chair === loser ? -total : 0;
  });
}
