import { type Node, type PictureSource, Sprite } from '../../engine';
import { frameName } from '../cards';
import { HandTouches } from './HandTouches';
import { PlayedRow } from './PlayedRow';
import { turnCard } from './turnCard';

/** The room of one card in the own hand. */
const slotWidth = 126;
/** Hands from this size on span the whole row; smaller ones lie as the cards of a hand of 17 do. */
const spanningHand = 12;
const usualHand = 17;
/** A 0 among the cards is one that nobody may see. */
const back = 0;

/**
 * All cards of a table where one plays against the others: the own hand, what was played, and the cards at
 * the bottom of the deal. It judges nothing and tells the table of every change of the selection.
 */
export abstract class LandlordCards extends HandTouches {
  selfHandNode!: Node;
  cardAtlas!: PictureSource;
  /** By view. */
  outCardNode: Node[] = [];
  dipaiNode!: Node;

  selfHandCardArr: Node[] = [];
  /** By view, the places for cards. */
  outCardArr: (readonly Node[])[] = [];
  dipaiCardArr: Node[] = [];
  /** The table has completed the selection once; it does so again when all cards have been lowered. */
  canJumpLine = false;
  /** Ends the steps of a deal that are still to come. */
  private dealSteps: (() => void)[] = [];

  protected get row(): readonly Node[] {
    return this.selfHandCardArr;
  }

  override onLoad() {
    super.onLoad();
    this.selfHandCardArr = [...this.selfHandNode.children];
    this.outCardArr = this.outCardNode.map((node) => node.children);
    this.dipaiCardArr = [...this.dipaiNode.children];
    this.resetCardTopback();
    this.selfHandNode.on('size', this.spreadHand, this);
  }

  /** Deals the cards one by one from the right, or shows them at once. */
  setSelfHandCards(cards: readonly number[], count: number, animate = false) {
    if (cards.length > this.row.length) return console.error(`No room for a hand of ${cards.length} cards`);
    this.dropSlide();
    for (const end of this.dealSteps.splice(0)) end();
    if (animate) this.bSelfCardCanTouch = false;
    this.setCardHide();
    this.handCardsData = cards.slice(0, count).map((card) => card & 0xff);
    this.spreadHand();
    for (const place of this.handCardsData.keys()) {
      if (animate) this.dealSteps.push(this.after(0.02 * (cards.length - place), () => this.dealt(place)));
      else this.showCard(place);
    }
  }

  /** Replaces what the hand holds without drawing it. */
  setCardData(cards: readonly number[], count: number) {
    this.handCardsData = cards.slice(0, count);
  }

  setCardHide() {
    for (const card of this.row) card.active = false;
  }

  /** Darkens the whole hand while it can't be played from. */
  setGray(on: boolean) {
    for (const card of this.row) card.child('shadow').active = on;
  }

  override clearAllCardUp() {
    super.clearAllCardUp();
    if (this.bSelfCardCanTouch) this.canJumpLine = false;
  }

  override clearAllCardUpEx() {
    super.clearAllCardUpEx();
    if (this.bSelfCardCanTouch) this.canJumpLine = false;
  }

  /** Before a hint: puts all cards down, or only forgets the choice of those that are down already. */
  clearAllCard_Hint(atOnce: boolean) {
    this.unshade();
    if (!this.bSelfCardCanTouch) return;
    this.row.forEach((card, place) => {
      if (card.active && (atOnce || card.y === 0)) this.setRaised(place, false, true);
    });
    this.canJumpLine = false;
  }

  showOutCard(view: number, show: boolean, cards: readonly number[] = []) {
    const row = this.outCardNode[view];
    if (!row) return console.error(`There is no view ${view}`);
    row.active = show;
    // Short plays on the right end where their first line of ten does.
    const isShortOnRight = view === 0 && cards.length < 10;
    if (show) row.getComponent(PlayedRow)!.show(cards, isShortOnRight ? 10 - cards.length : 0);
  }

  hideAllCard() {
    for (const row of this.outCardNode) row.active = false;
  }

  setTopCard(cards: readonly number[]) {
    this.dipaiCardArr.forEach((card, i) => {
      card.active = true;
      this.dress(card, cards[i]);
    });
  }

  resetCardTopback(manager: LandlordCards = this) {
    for (const card of manager.dipaiCardArr) manager.dress(card, back);
  }

  /** As the deal leaves them: the last card first. */
  showDipaiCards(show: boolean, flip: boolean, cards: readonly number[]) {
    this.dipaiNode.active = show;
    if (cards.length > this.dipaiCardArr.length) return console.error(`No room for ${cards.length} cards`);
    if (!show) return;
    [...cards].reverse().forEach((byte, i) => {
      const card = this.dipaiCardArr[i]!;
      if (flip) turnCard(card, () => this.dress(card, byte));
      else this.dress(card, byte);
    });
  }

  /** A hand that has been dealt and not yet been looked at. */
  setOnloadCard17(manager: LandlordCards = this) {
    manager.lowerAll(true);
    manager.row.forEach((card, place) => {
      card.active = place < manager.row.length - 3;
      manager.dress(card, back);
    });
    manager.spread(usualHand);
  }

  protected dress(card: Node, byte = back) {
    card.getComponent(Sprite)!.picture = this.cardAtlas(frameName(byte));
  }

  private showCard(place: number) {
    const card = this.row[place]!;
    this.dress(card, this.handCardsData[place]);
    card.active = true;
  }

  private dealt(place: number) {
    this.showCard(place);
    if (place === 0) this.bSelfCardCanTouch = true;
  }

  private spreadHand() {
    this.spread(this.handCardsData.length);
  }

  /** Puts each card where it stays, however many of its neighbours are shown already. */
  private spread(count: number) {
    const step = (this.selfHandNode.width - slotWidth) / ((count < spanningHand ? usualHand : count) - 1);
    this.row.forEach((card, place) => {
      card.stopAllActions();
      card.setPosition((place - (count - 1) / 2) * step, this.isRaised(place) ? this.raisedBy(card) : 0);
    });
  }
}
