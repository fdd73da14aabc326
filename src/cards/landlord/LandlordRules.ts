import { CARD_TYPE, Combo } from './combo';
import { LandlordShapes } from './LandlordShapes';

const IN_GIVEN_ORDER = [
  CARD_TYPE.CT_SINGLE,
  CARD_TYPE.CT_DOUBLE,
  CARD_TYPE.CT_THREE,
  CARD_TYPE.CT_MISSILE_CARD,
];
const LARGEST_GROUP_FIRST = [
  CARD_TYPE.CT_THREE_LINE_TAKE_ONE,
  CARD_TYPE.CT_THREE_LINE_TAKE_TWO,
  CARD_TYPE.CT_FOUR_TAKE_TWO,
];

/** Recognises plays, and compares them. */
export class LandlordRules extends LandlordShapes {
  /**
   * The play that all cards form, as a list of at most one. Also sorts the cards ascending; the key card is
   * the lowest. The flag leaves out planes with single wings.
   */
  getAllCombs(cards: number[], withoutSingleWings = false) {
    this.sortCardsBySizeUp(cards);
    const type = this.typeOf(cards);
    if (type === CARD_TYPE.CT_INVALID) return [];
    if (withoutSingleWings && type === CARD_TYPE.CT_THREE_LINE_TAKE_ONE) return [];
    return [new Combo(type, cards[0], cards)];
  }

  /** The play in the form for comparing; null if the cards are not a valid play. */
  cardsToCombo(cards: readonly number[]) {
    const type = this.typeOf(cards);
    if (type === CARD_TYPE.CT_INVALID) return null;
    const combo = new Combo(type, cards[0], cards);
    if (LARGEST_GROUP_FIRST.includes(type)) this.sortCardsByCount(combo.cards);
    else if (!IN_GIVEN_ORDER.includes(type)) this.sortCardsBySizeUp(combo.cards);
    combo.key_card = this.keyOf(combo);
    return combo;
  }

  compareTwoCombos(play: Combo, trick: Combo) {
    if (play.type === CARD_TYPE.CT_INVALID || trick.type === CARD_TYPE.CT_INVALID) return false;
    if (play.type === CARD_TYPE.CT_MISSILE_CARD) return true;
    if (play.type !== trick.type) {
      return play.type === CARD_TYPE.CT_BOMB_CARD && trick.type < CARD_TYPE.CT_BOMB_CARD;
    }
    const stronger = this.getCardSize(play.key_card) > this.getCardSize(trick.key_card);
    return stronger && play.cards.length === trick.cards.length;
  }

  private keyOf({ type, cards }: Combo) {
    if (type !== CARD_TYPE.CT_THREE_TAKE_ONE && type !== CARD_TYPE.CT_THREE_TAKE_TWO) return cards[0];
    // In ascending order, the middle card of four or five always belongs to the triple.
    return this.getSameSizeCard(cards, cards[2])[0];
  }
}
