import { type Concern, reader } from '../../../../table/Concern';
import { CMD_S_LookOnData, SUB_S_LOOKONDATA } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/** The player's hand, or that of the watched player. */
export class OwnHand implements Concern {
  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_LOOKONDATA]: reader(CMD_S_LookOnData, ({ bCardData, bCardCount, bAllow }) => {
      this.show(bCardData, bCardCount, bAllow !== 0);
      this.table.show('askForCards', this.table.hand.isOn && !bAllow);
    }),
  };

  clear() {
    this.table.cardMgr.setSelfHandCards([], 0);
  }

  /** Deals the hand card by card, from the right. */
  deal(cards: readonly number[], count: number) {
    this.table.cardMgr.setSelfHandCards(cards, count, true);
  }

  show(cards: readonly number[], count: number, isOpen = !this.table.isOnlooker) {
    const { cardMgr } = this.table;
    const most = Math.min(count, cards.length);
    cardMgr.setSelfHandCards(isOpen ? cards.slice(0, most) : Array<number>(most).fill(0), most);
  }

  /** Removes played cards. From a face-down hand, removes the same number of cards. */
  take(cards: readonly number[]) {
    const { cardMgr } = this.table;
    const hand = cardMgr.gethanddata();
    const rest = hand.every((card) => card === 0)
      ? hand.slice(cards.length)
      : hand.filter((card) => !cards.includes(card));
    cardMgr.setSelfHandCards(rest, rest.length);
  }
}
