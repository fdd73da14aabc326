/** What a chair plays for before bombs and springs, in the client's list of factors. */
export interface Stakes {
  jiaoFen: number;
  jiaBei: number;
}

/**
 * The stakes by chair. Each farmer plays for the bid, doubled for the farmer's own double and again for the
 * landlord's. The landlord plays against both farmers: there `jiaoFen` is the sum of the bids and `jiaBei`
 * what doubling adds to it.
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
