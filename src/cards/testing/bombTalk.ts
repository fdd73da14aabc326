import { fill, type WireRecord } from '../../base/record';
import { HAND_CARDS_TYPE_NORMAL } from '../bombCodes';
import * as ids from '../bombs/messages';
import type { BombRecords } from '../bombs/records';
import { cards } from './notation';

/** The user's chair in tests and samples. */
const OWN = 1;

/**
 * For tests and samples: sends the messages of a game with bombs, with cards in words. `ownId` translates the
 * ids for games that have their own.
 */
export function bombTalk(
  records: BombRecords,
  say: (sub: number, record: WireRecord) => void,
  ownId = (common: number) => common,
) {
  const tell = <R extends WireRecord>(sub: number, type: new () => R, values: Partial<R>) =>
    say(ownId(sub), fill(type, values));

  /** Sends the cards to beat; an empty text lets a player lead. */
  const beat = (text: string, _int_chair_id = 0) => {
    const _byte_max_cards = cards(text);
    const trick = { _int_chair_id, _byte_max_cards, _int_max_cards_count: _byte_max_cards.length };
    tell(ids.SUB_S_MAX_CARDS, records.struct_max_cards, trick);
  };

  const buttons = (_int_visible_power: number, _int_enable_power = _int_visible_power) =>
    tell(ids.SUB_S_BUTTON_POWER, ids.struct_button_power, { _int_visible_power, _int_enable_power });

  return {
    beat,
    buttons,
    /** Offers buttons to the user, with a time limit. */
    asks(power: number) {
      buttons(power);
      tell(ids.SUB_S_GAME_CLOCK, ids.struct_game_clock, { _int_chair_id: OWN, _int_clock: 12 });
    },
    hand(text: string, _hand_card_type = HAND_CARDS_TYPE_NORMAL, _int_chair_id = OWN) {
      const _byte_hand_cards = cards(text);
      const _int_hand_cards_count = _byte_hand_cards.length;
      const held = { _int_chair_id, _byte_hand_cards, _int_hand_cards_count, _hand_card_type };
      tell(ids.SUB_S_HAND_CARDS, records.struct_hand_cards, held);
    },
    plays(_int_chair_id: number, text: string) {
      const _byte_out_cards = cards(text);
      const play = { _int_chair_id, _byte_out_cards, _int_out_cards_count: _byte_out_cards.length };
      tell(ids.SUB_S_OUT_CARDS, records.struct_out_cards, play);
      beat(text, _int_chair_id);
    },
    /** Sends the number of cards left, by chair. */
    left(counts: readonly number[]) {
      for (const [_int_chair_id, _int_hand_cards_count] of counts.entries()) {
        const count = { _int_chair_id, _int_hand_cards_count };
        tell(ids.SUB_S_HAND_CARDS_COUNT, ids.struct_hand_cards_count, count);
      }
    },
  };
}
