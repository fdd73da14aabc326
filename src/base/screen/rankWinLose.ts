/**
 * Seats in the order of a result: the highest value first, and all winners before all others. Both passes
 * swap, so seats of equal value change places; results everywhere show them that way.
 */
export function rankWinLose(values: number[], isWinner: boolean[]) {
  const seats = values.map((_, seat) => seat);
  const swap = (a: number, b: number) => {
    [seats[a], seats[b]] = [seats[b], seats[a]];
  };
  for (let a = 0; a < seats.length; a++) {
    for (let b = a + 1; b < seats.length; b++) if (values[seats[a]] < values[seats[b]]) swap(a, b);
  }
  for (let a = 0; a < seats.length; a++) {
    const winner = isWinner[seats[a]] ? a : seats.findIndex((seat, b) => b > a && isWinner[seat]);
    if (winner > a) swap(a, winner);
  }
  return seats;
}
