import type { Label, Point } from '../engine';
import { Flight } from './Flight';

/** The present that the gift carp leaves when it is caught. */
export class GiftNode extends Flight {
  static override id = 'GiftNode311';
  gift_text!: Label;

  setGiftNum(count: number) {
    this.gift_text.text = `×${count}`;
  }

  giftNodeAction(from: Point, to: Point) {
    this.fly(from, to);
  }
}
