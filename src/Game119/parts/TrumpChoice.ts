/*
 * Drives the panel on which trump is chosen, with one checkbox and one card count for each suit.
 * It decides nothing itself: its callers open it, enable suits and set the title.
 */
import { enable } from '../../cards/widgets/buttons/turnButtons';
import { Sprite } from '../../engine';
import { atlas119 } from '../art/atlas119';
import { CARD_COLOR } from '../common/GameDef119';
import type { GameScene119 } from '../GameScene119';

/**
 * These numbers index the labels and checkboxes and are compared with CARD_COLOR, so the three
 * must keep the same order.
 */
export const suits = [0, 1, 2, 3];

/** The choice of trump: four suits with the number of their cards, and a button to decline. */
export class TrumpChoice {
  constructor(private readonly table: GameScene119) {}

  clear() {
    for (const suit of suits) {
      this.enable(suit, false);
      this.count(suit, 0);
    }
    this.enableRefusal(false);
  }

  /** Opens the choice, unless the user only watches. */
  open() {
    // Also closes a panel left open if the user may not play; the clock is placed in both cases.
    this.panel.active = this.table.mayPlay;
    this.table.clocks.place();
  }

  close() {
    this.panel.active = false;
  }

  countHand() {
    const hand = this.table.m_pCardLayer.getAllCards();
    // Cards with a colour outside 0 to 3 are counted nowhere, so the four counts may add up to
    // less than the hand.
    for (const suit of suits) this.count(suit, hand.filter((card) => CARD_COLOR(card) === suit).length);
    return hand;
  }

  count(suit: number, cards: number) {
    this.table.m_pTextColorFont[suit].text = cards;
  }

  enable(suit: number, on: boolean) {
    enable(this.table.m_pCheckBoxColor[suit].node, on);
  }

  enableRefusal(on: boolean) {
    enable(this.panel.child('Button_NoBao'), on);
  }

  title(frame: 'liangzhu' | 'fanzhu') {
    this.panel.child('Image_LiangZhu').getComponent(Sprite)!.picture = atlas119(frame);
  }

  private get panel() {
    return this.table.m_pImageChoseZhuBg;
  }
}
