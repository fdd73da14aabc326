/*
 * Takes the server's hand messages, ignores those for a chair other than the one in the table's
 * data, and puts the cards on the table. The type chooses whether they are dealt, shown as
 * another's or just updated.
 */
import { type Concern, reader } from '../../../../table/Concern';
import { HAND_CARDS_TYPE_FIRST, HAND_CARDS_TYPE_OTHER } from '../../../bombCodes';
import { SUB_S_HAND_CARDS } from '../../messages';
import type { BombScene } from '../BombScene';

/** The player's hand, or that of the watched player. */
export class OwnHand implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_HAND_CARDS]: reader(this.table.kind.records.struct_hand_cards, (hand) => {
      // A negative count becomes 0, because slice would count it from the end and keep cards.
      const cards = hand._byte_hand_cards.slice(0, Math.max(0, hand._int_hand_cards_count));
      if (hand._int_chair_id === this.table.data.GetMyChair()) this.take(cards, hand._hand_card_type);
    }),
  };

  clear() {
    this.table.offerSorting(false);
    this.table.ownCards.hide();
  }

  private take(cards: number[], type: number) {
    this.table.wayBack.state.compare(cards);
    const { ownCards, isOnlooker, isReplay, cardMgr } = this.table;
    // Sorting is not offered for cards of type OTHER, to onlookers or in a replay, nor for fewer
    // than two cards.
    const isHeld = type !== HAND_CARDS_TYPE_OTHER && !isOnlooker && !isReplay;
    this.table.offerSorting(isHeld && cards.length > 1);
    if (cards.length === 0) return ownCards.hide();
    // For onlookers the cards are not dealt one by one.
    if (type === HAND_CARDS_TYPE_FIRST && !isOnlooker) ownCards.deal(cards);
    else if (type === HAND_CARDS_TYPE_OTHER) ownCards.showOther(cards);
    else ownCards.update(cards);
    if (isOnlooker) cardMgr.setSelfHandCardCanTouch(false);
  }
}
