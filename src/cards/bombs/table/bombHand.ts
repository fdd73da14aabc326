import { NotificationCenter } from '../../../base/NotificationCenter';
import { padded } from '../../cards';
import type { RaisedCards } from '../../widgets/hands/RaisedCards';
import { TOUCHCARDSMESSAGE } from './BombKind';

// biome-ignore lint/suspicious/noExplicitAny: a class that is handed in can't be extended otherwise
type HandClass = abstract new (...args: any[]) => RaisedCards;

/**
 * A hand that tells the table what it holds, what was played from it, and when the player chooses other cards. Its
 * lists have a fixed length, with zeros behind the last card.
 */
export function bombHand<Base extends HandClass>(Hand: Base, largestHand: number, largestPlay: number) {
  abstract class BombHand extends Hand {
    /** As they lie on the table. */
    protected selfOutCards: readonly number[] = [];

    /** Raised cards carry their mark. */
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
