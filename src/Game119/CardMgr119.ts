import { NotificationCenter } from '../base/NotificationCenter';
import { CardFan } from '../cards/widgets/hands/CardFan';
import { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import { delay, fadeIn, moveTo, type Node, scaleTo, sequence, spawn, stage } from '../engine';
import { ENUM_GAME_FLAY_END_ONE_CARD, ENUM_GAME_TAKE_FIRST_OVER } from './common/GameData119';
import {
  CARD_BACK,
  CARD_COLOR,
  CARD_INVALID,
  CARD_SIZE,
  CARD_SIZE_10,
  CARD_SIZE_BJOKER,
  VIEW_INDEX_SELF,
} from './common/GameDef119';
import { g_GameLogic } from './common/GameLogic119';
import { handPlaces, type Place } from './handRows';

const CARD_SECONDS = 0.15;
const FLIGHT_SECONDS = 0.2;
const RAISED_BY = 30;
/** The key card during the deal: only tens and jokers are marked, because no suit is trump yet. */
const NO_TRUMP = 0x4e;

const isAlwaysTrump = (card: number) =>
  [CARD_SIZE_10, CARD_SIZE_BJOKER, CARD_SIZE_BJOKER + 1].includes(CARD_SIZE(card));

/** The user's hand in one or two rows, and in replays the other players' hands. It knows no rules. */
export class CardMgr119 extends CardFan {
  static override id = 'CardMgr119';
  protected override raiseSeconds = 0;
  /** By view. */
  handNode: Node[] = [];
  /** The card whose suit is marked as trump. */
  private key = CARD_INVALID;
  private places: Place[] = [];
  /** Cards that have reached their places; fewer than the hand has only during the deal. */
  private landedCards = 0;

  /** Sets the hand. It stays hidden if it is still to be dealt. */
  set_hand_cards(cards: readonly number[], count: number, key: number, show = false) {
    if (count <= 0) return;
    if (Math.min(count, cards.length) > this.row.length) return console.error(`No room for ${count} cards`);
    this.key = key;
    this.showHand(cards.slice(0, count));
    this.selfHandNode.active = show;
    if (show) this.bSelfCardCanTouch = true;
  }

  /** Puts the cards in the middle of the table, from where they are dealt. */
  initSendCardAni() {
    for (const card of this.row) {
      card.active = false;
      card.setPosition(0, this.tableMiddle);
    }
  }

  /** Moves the cards into the hand one by one, and sorts the hand at each. */
  takeFirstCardsWithAni() {
    this.bSelfCardCanTouch = false;
    this.selfHandNode.active = true;
    this.landedCards = 0;
    for (const [i, { x, foot }] of this.places.entries()) {
      const card = this.row[i];
      card.active = true;
      card.opacity = 0;
      card.scale = 0.3;
      card.setPosition(0, this.tableMiddle - RAISED_BY);
      const start = CARD_SECONDS * (i + 1);
      const flight = spawn(
        moveTo(FLIGHT_SECONDS, x, foot),
        fadeIn(FLIGHT_SECONDS),
        scaleTo(FLIGHT_SECONDS, 1),
      );
      card.runAction(sequence(delay(start), flight));
      this.dealSteps.push(this.after(start + FLIGHT_SECONDS, () => this.landed(i)));
    }
  }

  private landed(place: number) {
    const { handCardsData: hand } = this;
    const card = hand[place];
    this.key = NO_TRUMP;
    g_GameLogic.set_key_card(NO_TRUMP);
    g_GameLogic.sort_cards_by_colorsize_down(hand, place + 1);
    for (let i = 0; i <= place; i++) this.dress(this.row[i], hand[i]);
    this.landedCards++;
    // The screen may have changed its shape during the flight.
    this.settle(place);
    NotificationCenter.postNotification(ENUM_GAME_FLAY_END_ONE_CARD, card);
    if (place < hand.length - 1) return;
    this.bSelfCardCanTouch = true;
    NotificationCenter.postNotification(ENUM_GAME_TAKE_FIRST_OVER, 0);
  }

  /** Shows the hand of another seat, for replays. */
  set_bao_type_cards(view: number, cards: readonly number[], count: number) {
    if (count <= 0 || view === VIEW_INDEX_SELF) return;
    this.handNode[view].active = true;
    this.handNode[view].getComponent(PlayedRow)!.show(cards.slice(0, count));
  }

  /** Raises exactly these cards, or none, without reporting a choice. */
  override setCardsUp(cards: readonly number[], up: boolean) {
    if (!this.bSelfCardCanTouch) return;
    this.lowerAll(true);
    if (!up) return;
    for (const card of cards) {
      const place = this.handCardsData.findLastIndex((held, place) => held === card && !this.isRaised(place));
      if (place >= 0) this.setRaised(place, true);
    }
  }

  /** Darkens one card for each listed one, and locks it. */
  setIamgeCardTouchEndable(cards: readonly number[]) {
    for (const card of cards) {
      const place = this.getAllCards().findIndex(
        (held, i) => held === card && this.canBeTouched(this.row[i]),
      );
      if (place < 0) continue;
      this.setRaised(place, false);
      this.row[place].child('MaskImage').active = true;
    }
  }

  getAllCards() {
    return this.gethanddata();
  }

  /** Removes the cards if all of them are raised. */
  removeSubCardsWithAction(cards: readonly number[]) {
    const chosen = this.getSelectCard();
    const taken = g_GameLogic.get_difference(chosen, chosen.length, [...cards], cards.length);
    if (cards.length === 0 || taken.length !== chosen.length - cards.length) return false;
    this.showHand(this.handWithout(cards));
    return true;
  }

  /** Removes the cards of the own hand. */
  clearHand() {
    this.showHand([]);
    this.selfHandNode.active = false;
  }

  /** Removes the cards of all hands. */
  Clear() {
    this.clearHand();
    for (const node of this.handNode) node.active = false;
  }

  protected override canBeTouched(card: Node) {
    return !card.child('MaskImage').active;
  }

  protected override raisedBy() {
    return RAISED_BY;
  }

  protected override levelOf(place: number) {
    return this.places[place]?.foot ?? 0;
  }

  protected override showHand(cards: readonly number[]) {
    this.landedCards = cards.length;
    super.showHand(cards);
  }

  /** Puts the cards at their places, except those that are still to be dealt. */
  protected override spread(count: number) {
    this.places = handPlaces(count, this.selfHandNode.width, stage.notch);
    for (let place = 0; place < this.landedCards; place++) this.settle(place);
  }

  private settle(place: number) {
    const card = this.row[place];
    const { x, height } = this.places[place];
    card.stopAllActions();
    card.opacity = 255;
    card.scale = 1;
    card.height = height;
    card.setPosition(x, this.heightOf(place));
  }

  protected override dress(card: Node, byte = 0) {
    super.dress(card, byte);
    const isOpen = byte !== CARD_BACK && byte !== 0;
    const isOfSuit = this.key !== CARD_INVALID && CARD_COLOR(byte) === CARD_COLOR(this.key);
    card.child('Image_zhu').active = isOpen && (isAlwaysTrump(byte) || isOfSuit);
    card.child('MaskImage').active = false;
  }

  /** The middle of the table, seen from the hand. */
  private get tableMiddle() {
    return -this.selfHandNode.parent!.box.y;
  }
}
