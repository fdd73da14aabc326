import { SORT_TYPE_COUNT, VIEW_INDEX_SELF } from '../cards/bombCodes';
import type { BombCards } from '../cards/bombs/table/BombKind';
import { bombHand } from '../cards/bombs/table/bombHand';
import { colorOf, faceOf, frameName, makeCard } from '../cards/cards';
import { HandTouches } from '../cards/widgets/hands/HandTouches';
import { layOnTop } from '../cards/widgets/hands/PlayedRow';
import { manyDecks, piles } from '../cards/widgets/hands/steps';
import { type Finger, type Node, type PictureSource, Sprite } from '../engine';
import { CardPile } from './CardPile';
import { CountedRow } from './CountedRow';
import { MAX_OUTCARD_COUNT } from './common/GameDefine115';
import { m_Logic } from './common/GameLogic115';
import { MAX_HANDCARD_COUNT } from './common/GameMessage115';

/** Seconds between two piles of a deal. */
const beat = 0.08;
const cardSlot = 124;
const suits = 4;

/**
 * All cards of the table. The own hand lies in piles of equal cards, or card by card. It knows no rules, and
 * reports every change of the selection to the table.
 */
export class CardMgr115
  extends bombHand(HandTouches, MAX_HANDCARD_COUNT, MAX_OUTCARD_COUNT)
  implements BombCards
{
  static override id = 'CardMgr115';
  cardAtlas!: PictureSource;
  /** The rows for piles and for single cards. One of them shows the hand. */
  selfHandNode!: Node;
  selfHandNode2!: Node;
  /** Rows of played cards, by view. */
  outCardNode: Node[] = [];
  /** Notices over each row when nothing in it can be played. */
  m_pNoPassFlag1!: Node;
  m_pNoPassFlag2!: Node;
  /** Order of the hand. */
  m_nSortTag = SORT_TYPE_COUNT;
  /** The first card of each pile, which has the mark of a raised one. */
  _single_cards: number[] = [];
  /** Whether the jokers of a bomb were already moved together by this touch. */
  jokerUpFlag = false;
  /** Places of the row, including those that are still to be dealt. */
  private laid: number[] = [];
  private dealSteps: (() => void)[] = [];

  override onLoad() {
    super.onLoad();
    this.node.on('size', () => this.spread(), this);
  }

  get isPiled() {
    return this.selfHandNode.active;
  }

  protected get row(): readonly Node[] {
    return (this.isPiled ? this.selfHandNode : this.selfHandNode2).children;
  }

  protected override get entries() {
    return this.isPiled ? this._single_cards : this.handCardsData;
  }

  /**
   * Shows the hand in piles, dealt one by one or at once. If all cards are unknown, it shows a full row of
   * backs.
   */
  setSelfHandCards(cards: readonly number[], count: number, animate = false) {
    const hand = this.arranged(cards.slice(0, count));
    const { length } = this.selfHandNode.children;
    this.begin(this.selfHandNode, hand);
    const isHidden = hand.length > 0 && !hand.some(Boolean);
    this._single_cards = isHidden ? Array<number>(length).fill(0) : onePerFace(hand);
    this.lay(this._single_cards.length, animate);
  }

  /** Shows the hand card by card. */
  setSelfHandCards2(cards: readonly number[], count: number) {
    if (count > this.selfHandNode2.children.length) return console.error(`No room for ${count} single cards`);
    this.begin(this.selfHandNode2, this.arranged(cards.slice(0, count)));
    this.lay(count);
  }

  ShowHandNode1(show: boolean) {
    this.showRow(this.selfHandNode, show);
  }

  ShowHandNode2(show: boolean) {
    this.showRow(this.selfHandNode2, show);
  }

  setSortTag(order: number) {
    this.m_nSortTag = order;
  }

  /** Allows touches. The first turn may come during the deal, which then ends at once. */
  override setSelfHandCardCanTouch(on: boolean) {
    if (on && this.dealSteps.length) for (const place of this.endDeal()) this.showPlace(place);
    super.setSelfHandCardCanTouch(on);
  }

  /** The selected cards; of a raised pile, all. */
  override getSelectCard() {
    if (!this.isPiled) return super.getSelectCard();
    return this.raisedFaces.flatMap((face) => this.handCardsData.filter((card) => faceOf(card) === face));
  }

  /** Removes played cards. Piles leave as a whole, and the others keep their state. */
  delSelectCard(cards: readonly number[]): number[] {
    if (this.isPiled) this.dropPiles();
    else {
      const rest = this.handWithout(cards);
      this.setSelfHandCards2(rest, rest.length);
    }
    return [];
  }

  /**
   * Shows the played cards of a view. From four cards on a ribbon shows their number, unless `showCount` is
   * false.
   */
  showOutCard(
    view: number,
    show: boolean,
    cards: readonly number[] = [],
    count = cards.length,
    showCount = true,
  ) {
    const row = this.outCardNode[view]?.getComponent(CountedRow);
    if (!row) return console.error(`There is no view ${view}`);
    const played = show ? cards.slice(0, count) : [];
    if (view === VIEW_INDEX_SELF) this.selfOutCards = played;
    row.show(played, showCount);
    if (show) layOnTop(row.node);
  }

  override onTouchEnd(finger: Finger) {
    this.jokerUpFlag = false;
    super.onTouchEnd(finger);
  }

  /** Marks touched cards with a golden edge, which is visible beside the thumb. */
  protected override shade(card: Node, on: boolean) {
    card.child('slide').active = on;
  }

  /**
   * Raises or lowers a card or pile. Four or more jokers are a bomb, so both of their piles move together.
   */
  protected override toggle(place: number) {
    const isJoker = this.isPiled && m_Logic.isJoker(this.entries[place]);
    if (!isJoker || this.handCardsData.filter((card) => m_Logic.isJoker(card)).length < 4)
      return super.toggle(place);
    if (this.jokerUpFlag) return;
    this.jokerUpFlag = true;
    const up = !this.isRaised(place);
    for (const [other, card] of this.entries.entries()) {
      if (m_Logic.isJoker(card) && this.isShown(other)) this.setRaised(other, up);
    }
  }

  /** The hand in groups, the strongest first, or in the given order. */
  private arranged(cards: readonly number[]) {
    const hand = cards.map((card) => card & 0xff);
    if (this.m_nSortTag !== SORT_TYPE_COUNT) return hand;
    const groups = m_Logic.hintAllOut(hand, hand.length, [0], 0).reverse().flat();
    return groups.length === hand.length ? groups : hand;
  }

  /** Shows or hides a row. A hidden one is emptied. */
  private showRow(row: Node, show: boolean) {
    if (!show && row.active) this.begin(row, []);
    row.active = show;
  }

  private begin(row: Node, hand: number[]) {
    this.dropSlides();
    this.endDeal();
    for (const one of [this.selfHandNode, this.selfHandNode2]) one.active = one === row;
    for (const card of row.children) card.active = false;
    this.handCardsData = hand;
    this._single_cards = [];
    this.laid = [];
  }

  private lay(count: number, animate = false) {
    this.laid = Array.from({ length: count }, (_, place) => place);
    this.bSelfCardCanTouch = !animate;
    this.spread();
    for (const place of this.laid) {
      if (animate) this.dealSteps.push(this.after(beat * (place + 1), () => this.deal(place)));
      else this.showPlace(place);
    }
  }

  private deal(place: number) {
    this.showPlace(place);
    if (place < this.laid.length - 1) return;
    this.endDeal();
    this.bSelfCardCanTouch = true;
  }

  /** Ends a deal, and returns the places that are still empty. */
  private endDeal() {
    for (const end of this.dealSteps.splice(0)) end();
    return this.laid.filter((place) => !this.isShown(place));
  }

  private showPlace(place: number) {
    const card = this.row[place];
    const byte = this.entries[place] & 0xff;
    const count = this.isPiled ? this.handCardsData.filter((one) => faceOf(one) === faceOf(byte)).length : 1;
    const isPile = byte !== 0 && count > 1;
    card.getComponent(Sprite)!.picture = this.cardAtlas(frameName(isPile ? anyOf(byte) : byte));
    card.getComponent(CardPile)?.setCardTop(isPile ? count : 0);
    card.active = true;
  }

  /** Places the cards. A row that is wider than the screen is scaled down. */
  private spread() {
    const { laid, isPiled, row } = this;
    const room = this.node.width;
    const step = (isPiled ? piles : manyDecks)(laid.length, room);
    const middle = (laid.length - 1) / 2;
    (isPiled ? this.selfHandNode : this.selfHandNode2).scale = Math.min(
      1,
      room / (2 * middle * step + cardSlot),
    );
    for (const [i, place] of laid.entries()) {
      row[place].stopAllActions();
      row[place].setPosition((i - middle) * step, this.heightOf(place));
    }
  }

  private get raisedFaces() {
    return this.laid.filter((place) => this.isRaised(place)).map((place) => faceOf(this.entries[place]));
  }

  private dropPiles() {
    this.dropSlides();
    const { raisedFaces } = this;
    this.handCardsData = this.handCardsData.filter((card) => !raisedFaces.includes(faceOf(card)));
    this.laid = this.laid.filter((place) => {
      const stays = !this.isRaised(place);
      if (!stays) this.entries[place] = 0;
      this.row[place].active = stays;
      return stays;
    });
    this.spread();
  }
}

const onePerFace = (hand: readonly number[]) =>
  hand.filter((card, i) => hand.findIndex((other) => faceOf(other) === faceOf(card)) === i);

/**
 * A card to show on a pile. It has a random suit, because the pile contains several; jokers keep their own.
 */
const anyOf = (card: number) =>
  colorOf(card) < suits ? makeCard(Math.floor(suits * Math.random()), faceOf(card)) : card;
