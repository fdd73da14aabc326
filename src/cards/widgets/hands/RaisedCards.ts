import { Component, easeOut, moveTo, type Node } from '../../../engine';

/** Stands above the byte of a card in `handCardsData` while the player has chosen the card. */
const RAISED = 0xf00;
const byteOf = (entry: number) => entry & 0xff;

/**
 * The player's own cards and which of them stand out of the row. Every place of the row has a node, hidden
 * while it is empty, and an entry of `handCardsData`. What differs from game to game can be overridden: how
 * far cards rise, who is told, and which row is the hand when there are several.
 */
export abstract class RaisedCards extends Component {
  handCardsData: number[] = [];
  /** Whether fingers, hints and the like may raise and lower cards. */
  bSelfCardCanTouch = false;

  protected raiseSeconds = 0.1;

  /** The nodes of the row, from left to right. */
  protected abstract get row(): readonly Node[];

  protected get entries(): number[] {
    return this.handCardsData;
  }

  protected raisedBy(card: Node): number {
    return card.height / 6;
  }

  /** The height of a card that has not been chosen; it differs where the hand lies in two rows. */
  protected levelOf(_place: number): number {
    return 0;
  }

  /** The table looks at the selection again. */
  protected tellSelection() {
    this.node.bubble('touchCards');
  }

  setSelfHandCardCanTouch(on: boolean) {
    this.bSelfCardCanTouch = on;
  }

  /** The chosen cards, from left to right. */
  getSelectCard(): number[] {
    return this.entries.filter((_, place) => this.isRaised(place)).map(byteOf);
  }

  gethanddata(): number[] {
    return this.handCardsData.map(byteOf);
  }

  /** Raises or lowers one card for each byte, the rightmost of equal ones first. */
  setCardsUp(cards: readonly number[], up: boolean) {
    this.moveCards(cards, up, false);
  }

  /** The same without a movement. */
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

  /** For what follows at once: no movement, and nobody is told. */
  clearAllCardUpEx() {
    this.unshade();
    if (this.bSelfCardCanTouch) this.lowerAll(true);
  }

  protected isShown(place: number): boolean {
    return this.row[place]?.active ?? false;
  }

  protected isRaised(place: number): boolean {
    return this.isShown(place) && (this.entries[place] ?? 0) > 0xff;
  }

  /** Where the card stands once it has moved. */
  protected heightOf(place: number): number {
    return this.levelOf(place) + (this.isRaised(place) ? this.raisedBy(this.row[place]!) : 0);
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

  /** What stays in the hand when these raised cards are played, in its order. */
  protected handWithout(cards: readonly number[]): number[] {
    const rest = [...this.handCardsData];
    for (const card of cards) {
      const place = rest.findIndex((entry) => entry > 0xff && byteOf(entry) === card);
      if (place >= 0) rest.splice(place, 1);
    }
    return rest;
  }

  /** Whether or not fingers may. */
  lowerAll(atOnce: boolean) {
    this.row.forEach((_, place) => {
      if (this.isRaised(place)) this.setRaised(place, false, atOnce);
    });
  }

  /** How a card looks while a finger slides over it. */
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
