/** What a chair plays for before bombs and springs, as the result lists it. */
export interface Stakes {
  jiaoFen: number;
  jiaBei: number;
}

/**
 * Each farmer plays for the bid, twice as much if he or the landlord has doubled, and four times if both have. The
 * landlord plays against both at once: his are amounts, what the bids come to and what doubling adds.
 */
export function stakesOf(landlord: number, bid: number, doubles: readonly number[]): Stakes[] {
  const factors = doubles.map((double) => double * doubles[landlord]);
  const sum = factors.reduce((total, factor, chair) => total + (chair === landlord ? 0 : factor), 0);
  return factors.map((factor, chair) =>
    chair === landlord
      ? { jiaoFen: 2 * bid, jiaBei: (sum - 2) * bid }
      : { jiaoFen: bid, jiaBei: factor > 1 ? factor : 0 },
  );
}

export const worthOf = ({ jiaoFen, jiaBei }: Stakes, isLandlord: boolean) =>
  isLandlord ? jiaoFen + jiaBei : jiaoFen * Math.max(1, jiaBei);
