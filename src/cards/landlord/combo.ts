/** The plays of the landlord games. A bomb beats every type with a lower number. */
export enum CARD_TYPE {
  CT_INVALID,
  CT_SINGLE,
  CT_DOUBLE,
  CT_THREE,
  CT_ONE_LINE,
  CT_DOUBLE_LINE,
  CT_THREE_TAKE_ONE,
  CT_THREE_TAKE_TWO,
  CT_THREE_LINE,
  CT_THREE_LINE_TAKE_ONE,
  CT_THREE_LINE_TAKE_TWO,
  CT_FOUR_TAKE_TWO,
  CT_BOMB_CARD,
  CT_MISSILE_CARD,
}

/** A play. The weight of the key card decides between two plays of one type. */
export class Combo {
  type: CARD_TYPE;
  key_card: number;
  cards: number[];

  constructor(type: CARD_TYPE, key_card: number, cards: readonly number[]) {
    this.type = type;
    this.key_card = key_card;
    this.cards = [...cards];
  }
}
