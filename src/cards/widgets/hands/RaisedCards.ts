import { Component, easeOut, moveTo, type Node } from '../../../engine';

/** Mark above the byte of a card in `handCardsData` while the card is selected. */
const RAISED = 0xf00;
const byteOf = (entry: number) => entry & 0xff;

/**
 * The player's own cards, of which selected ones are raised. Every place of the row has a node, which is
 * hidden if it is empty, and an entry of `handCardsData`. Games can override how far cards rise, how a change
 * is reported, and which of several rows is the hand.
 */
export abstract class RaisedCards extends Component {
  handCardsData: number[] = [];
  /** Whether cards can be raised and lowered, by touch and by hints. */
  bSelfCardCanTouch = false;

  protected raiseSeconds = 0.1;

  /** The nodes of the row, from left to right. */
  protected abstract get row(): readonly Node[];

  protected get entries() {
    return this.handCardsData;
  }

  protected raisedBy(card: Node) {
    return card.height / 6;
  }

  /** The height of a card that is not selected; it varies if the hand has two rows. */
  protected levelOf(_place: number) {
    return 0;
  }

  /** Reports a change of the selection to the table. */
  protected tellSelection() {
    this.node.bubble('touchCards');
  }

  setSelfHandCardCanTouch(on: boolean) {
    this.bSelfCardCanTouch = on;
  }

  /** The selected cards, from left to right. */
  getSelectCard() {
    return this.entries.filter((_, place) => this.isRaised(place)).map(byteOf);
  }

  gethanddata() {
    return this.handCardsData.map(byteOf);
  }

  /** Raises or lowers one card for each byte; of equal cards, the rightmost first. */
  setCardsUp(cards: readonly number[], up: boolean) {
    this.moveCards(cards, up, false);
  }

  /** Does the same without animation. */
  setSelsCardsUp(cards: readonly number[], up: boolean) {
    this.unshade();
    this.moveCards(cards, up, true);
  }

  clearAllCardUp() {
    this.unshade();
    if (!this.bSelfCardCanTouch) return;
    this.lowerAll(false);
    this.tellSelection();
  }

  /** Lowers all cards without animation or report, before another change. */
  clearAllCardUpEx() {
    this.unshade();
    if (this.bSelfCardCanTouch) this.lowerAll(true);
  }

  protected isShown(place: number) {
    return this.row[place]?.active ?? false;
  }

  protected isRaised(place: number) {
    return this.isShown(place) && (this.entries[place] ?? 0) > 0xff;
  }

  /** The height of a card after its movement. */
  protected heightOf(place: number) {
    return this.levelOf(place) + (this.isRaised(place) ? this.raisedBy(this.row[place]) : 0);
  }

  protected setRaised(place: number, up: boolean, atOnce = false) {
    const card = this.row[place];
    if (!card) return;
    const byte = byteOf(this.entries[place] ?? 0);
    this.entries[place] = up ? byte | RAISED : byte;
    card.stopAllActions();
    const y = this.heightOf(place);
    if (atOnce || this.raiseSeconds === 0) card.y = y;
    else card.runAction(moveTo(this.raiseSeconds, card.x, y).eased(easeOut));
  }

  /** The rest of the hand without these raised cards, in its order. */
  protected handWithout(cards: readonly number[]) {
    const rest = [...this.handCardsData];
    for (const card of cards) {
      const place = rest.findIndex((entry) => entry > 0xff && byteOf(entry) === card);
      if (place >= 0) rest.splice(place, 1);
    }
    return rest;
  }

  /** Lowers all cards, also while the hand can't be touched. */
  lowerAll(atOnce: boolean) {
    this.row.forEach((_, place) => {
      if (this.isRaised(place)) this.setRaised(place, false, atOnce);
    });
  }

  /** Darkens a card while a finger slides over it. */
  protected shade(card: Node, on: boolean) {
    card.tint = on ? 0x969696 : 0xffffff;
  }

  protected unshade() {
    for (const card of this.row) this.shade(card, false);
  }

  private moveCards(cards: readonly number[], up: boolean, atOnce: boolean) {
    if (!this.bSelfCardCanTouch) return;
    for (const card of cards) {
      const place = this.entries.findLastIndex(
        (entry, place) => byteOf(entry) === byteOf(card) && this.isRaised(place) !== up,
      );
      if (place >= 0) this.setRaised(place, up, atOnce);
    }
    this.tellSelection();
  }
}
