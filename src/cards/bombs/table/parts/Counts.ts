import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_HAND_CARDS_COUNT, struct_hand_cards_count } from '../../messages';
import type { BombScene } from '../BombScene';

/** Bytes of a message without the unused ones at its end, which a server may leave out. */
const USED_BYTES = 5;

/** Shows how many cards the other players have left. */
export class Counts implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_HAND_CARDS_COUNT]: reader(
      struct_hand_cards_count,
      ({ _int_chair_id: chair, _int_hand_cards_count: count }) => {
        const seat = this.table.seatOf(chair);
        if (!seat) return;
        if (count > 0) seat.cardsLeft?.show(count);
        else seat.cardsLeft?.hide();
        this.table.countChanged(chair, count);
      },
      USED_BYTES,
    ),
  };

  hide() {
    for (const { cardsLeft } of this.table.players) cardsLeft?.hide();
  }
}
