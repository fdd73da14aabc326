import { NotificationCenter } from '../base/NotificationCenter';
import { CardFan } from '../cards/widgets/hands/CardFan';
import { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import { delay, fadeIn, moveTo, type Node, scaleTo, sequence, spawn } from '../engine';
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
/** While the cards fly only tens and jokers are marked: no suit is trump yet. */
const NO_TRUMP = 0x4e;

const isAlwaysTrump = (card: number) =>
  [CARD_SIZE_10, CARD_SIZE_BJOKER, CARD_SIZE_BJOKER + 1].includes(CARD_SIZE(card));

/** The own hand in one row or two, and in replays the hands of the others. It judges nothing. */
export class CardMgr119 extends CardFan {
  static override id = 'CardMgr119';
  protected override raiseSeconds = 0;
  /** By view. */
  handNode: Node[] = [];
  /** Its suit is marked. */
  private key = CARD_INVALID;
  private places: Place[] = [];

  /** A hand that is still to be dealt stays out of sight. */
  set_hand_cards(cards: readonly number[], count: number, key: number, show = false) {
    if (count <= 0) return;
    if (Math.min(count, cards.length) > this.row.length) return console.error(`No room for ${count} cards`);
    this.key = key;
    this.showHand(cards.slice(0, count));
    this.selfHandNode.active = show;
    if (show) this.bSelfCardCanTouch = true;
  }

  /** The cards lie in the middle of the table. */
  initSendCardAni() {
    for (const card of this.row) {
      card.active = false;
      card.setPosition(0, this.tableMiddle);
    }
  }

  /** They fly into the hand one by one, which is put in order with each. */
  takeFirstCardsWithAni() {
    this.bSelfCardCanTouch = false;
    this.selfHandNode.active = true;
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
    NotificationCenter.postNotification(ENUM_GAME_FLAY_END_ONE_CARD, card);
    if (place < hand.length - 1) return;
    this.bSelfCardCanTouch = true;
    NotificationCenter.postNotification(ENUM_GAME_TAKE_FIRST_OVER, 0);
  }

  /** Another seat's hand, which only replays show. */
  set_bao_type_cards(view: number, cards: readonly number[], count: number) {
    if (count <= 0 || view === VIEW_INDEX_SELF) return;
    this.handNode[view].active = true;
    this.handNode[view].getComponent(PlayedRow)!.show(cards.slice(0, count));
  }

  /** Raises exactly these cards, or none; nobody is told. */
  override setCardsUp(cards: readonly number[], up: boolean) {
    if (!this.bSelfCardCanTouch) return;
    this.lowerAll(true);
    if (!up) return;
    for (const card of cards) {
      const place = this.handCardsData.findLastIndex((held, place) => held === card && !this.isRaised(place));
      if (place >= 0) this.setRaised(place, true);
    }
  }

  /** Darkens one card for each that is listed: they can't be touched. */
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

  /** Only if all of them are raised. */
  removeSubCardsWithAction(cards: readonly number[]) {
    const chosen = this.getSelectCard();
    const taken = g_GameLogic.get_difference(chosen, chosen.length, [...cards], cards.length);
    if (cards.length === 0 || taken.length !== chosen.length - cards.length) return false;
    this.showHand(this.handWithout(cards));
    return true;
  }

  /** Nobody holds anything. */
  Clear() {
    this.showHand([]);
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

  /** Whatever was still in flight is at its place now. */
  protected override spread(count: number) {
    this.places = handPlaces(count, this.selfHandNode.width);
    for (const [place, { x, height }] of this.places.entries()) {
      const card = this.row[place];
      card.stopAllActions();
      card.opacity = 255;
      card.scale = 1;
      card.height = height;
      card.setPosition(x, this.heightOf(place));
    }
  }

  protected override dress(card: Node, byte = 0) {
    super.dress(card, byte);
    const isOpen = byte !== CARD_BACK && byte !== 0;
    const isOfSuit = this.key !== CARD_INVALID && CARD_COLOR(byte) === CARD_COLOR(this.key);
    card.child('Image_zhu').active = isOpen && (isAlwaysTrump(byte) || isOfSuit);
    card.child('MaskImage').active = false;
  }

  /** Seen from the hand. */
  private get tableMiddle() {
    return -this.selfHandNode.parent!.box.y;
  }
}
