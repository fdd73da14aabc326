/**
 * The seats in the order of a result: by value, the highest first, and winners before the others. Both passes
 * swap, which changes the order of seats with equal values; all results show it that way.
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
