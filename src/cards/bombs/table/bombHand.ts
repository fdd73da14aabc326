import { NotificationCenter } from '../../../base/NotificationCenter';
import { padded } from '../../cards';
import type { RaisedCards } from '../../widgets/hands/RaisedCards';
import { TOUCHCARDSMESSAGE } from './BombKind';

// biome-ignore lint/suspicious/noExplicitAny: a class that is handed in can't be extended otherwise
type HandClass = abstract new (...args: any[]) => RaisedCards;

/**
 * Adds the methods that a table of bombs needs to a hand: its cards, the played ones, and notifications about
 * the selection. The lists have a fixed length, with zeros behind the last card.
 */
export function bombHand<Base extends HandClass>(Hand: Base, largestHand: number, largestPlay: number) {
  abstract class BombHand extends Hand {
    /** The own played cards on the table. */
    protected selfOutCards: readonly number[] = [];

    /** The cards of the hand; raised ones have a mark above their byte. */
    getSelfHandCardData() {
      return padded(this.handCardsData, largestHand);
    }

    getSelfCardNum() {
      return this.handCardsData.length;
    }

    getSelfOutCardData() {
      return padded(this.selfOutCards, largestPlay);
    }

    getSelfOutCardNum() {
      return this.selfOutCards.length;
    }

    protected override tellSelection() {
      super.tellSelection();
      NotificationCenter.postNotification(TOUCHCARDSMESSAGE);
    }
  }
  return BombHand;
}
