import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_HANDCARDCOUNT } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/** Shows how many cards the other players have left. */
export class Counts implements Concern {
  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_HANDCARDCOUNT]: reader(this.table.kind.records.CMD_S_HandCardCount, ({ bHandCardCount }) =>
      this.show(bHandCardCount),
    ),
  };

  /** Shows the counts, which are listed by chair. */
  show(counts: readonly number[]) {
    for (const chair of this.table.chairs) this.table.seatOf(chair)?.cardsLeft?.show(counts[chair]);
  }
}
