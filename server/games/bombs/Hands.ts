/*
 * Keeps the cards by chair number and turns them into messages. The hands are sorted once;
 * removing cards keeps their order, so nothing sorts them again. `holds` and `take` remove cards
 * in the same way, but only `holds` notices a missing one, so it has to be asked first.
 */
import { fill } from '../../../src/base/record';
import { HAND_CARDS_TYPE_NORMAL } from '../../../src/cards/bombCodes';
import {
  SUB_S_HAND_CARDS,
  SUB_S_HAND_CARDS_COUNT,
  struct_hand_cards_count,
} from '../../../src/cards/bombs/messages';
import type { BombRecords } from '../../../src/cards/bombs/records';
import { sortDown } from '../../../src/cards/cards';
import type { GameMessage, Viewer } from '../TableGame';

/**
 * The cards of each player, strongest first. With several decks a hand can hold the same card more than once.
 */
export class Hands {
  constructor(
    readonly cards: number[][],
    private readonly records: BombRecords,
  ) {
    // Sorts the caller's arrays in place. `choosePlay` relies on this order when it falls back on
    // the last card.
    for (const hand of cards) sortDown(hand);
  }

  holds(chair: number, cards: readonly number[]) {
    // Each listed card needs a copy of its own: 5, 5, 5 out of 5, 5, 3 leaves one card instead of
    // 3 - 3 = 0, so the answer is no.
    return this.without(chair, cards).length === this.cards[chair].length - cards.length;
  }

  take(chair: number, cards: readonly number[]) {
    this.cards[chair] = this.without(chair, cards);
  }

  isEmpty(chair: number) {
    return this.cards[chair].length === 0;
  }

  /** The cards of a chair as this viewer may see them; onlookers without leave get backs. */
  factFor({ chair, seesCards }: Viewer, type = HAND_CARDS_TYPE_NORMAL): GameMessage {
    const hand = this.cards[chair] ?? [];
    return this.fact(chair, seesCards ? hand : hand.map(() => 0), type);
  }

  fact(_int_chair_id: number, _byte_hand_cards: number[], _hand_card_type: number): GameMessage {
    const _int_hand_cards_count = _byte_hand_cards.length;
    const hand = { _int_chair_id, _byte_hand_cards, _int_hand_cards_count, _hand_card_type };
    return [SUB_S_HAND_CARDS, fill(this.records.struct_hand_cards, hand)];
  }

  countFact(_int_chair_id: number): GameMessage {
    const _int_hand_cards_count = this.cards[_int_chair_id].length;
    return [SUB_S_HAND_CARDS_COUNT, fill(struct_hand_cards_count, { _int_chair_id, _int_hand_cards_count })];
  }

  private without(chair: number, cards: readonly number[]) {
    const rest = [...this.cards[chair]];
    for (const card of cards) {
      const at = rest.indexOf(card);
      // Without the check, `splice` at -1 would remove the last card.
      if (at >= 0) rest.splice(at, 1);
    }
    return rest;
  }
}
