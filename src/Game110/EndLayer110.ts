import { EndLayer as LandlordBill } from '../cards/landlord/table/EndLayer';

export class EndLayer extends LandlordBill {
  static override id = 'EndLayer110';

  /** A medal for the winner of the two, if there is one. */
  protected override placesOf(totals: number[]): number[] {
    const most = Math.max(...totals);
    const winner = most > 0 ? totals.indexOf(most) : -1;
    return totals.map((_, chair) => (chair === winner ? 0 : -1));
  }
}
