/*
 * Builds the messages that tell clients which cards lie before a chair, which play has to be
 * beaten, and a player's place and status. Each function returns a message id with its filled
 * record and sends nothing, so the caller decides who gets it.
 */
import { fill } from '../../../src/base/record';
import {
  SUB_S_MAX_CARDS,
  SUB_S_OUT_CARDS,
  SUB_S_USER_RANK,
  SUB_S_USER_STATUS,
  struct_user_rank,
  struct_user_status,
} from '../../../src/cards/bombs/messages';
import type { BombRecords } from '../../../src/cards/bombs/records';
import type { GameMessage } from '../TableGame';
import type { Trick } from './Trick';

/** The cards before a chair; an empty list clears its place. */
export function playFact(
  { struct_out_cards }: BombRecords,
  _int_chair_id: number,
  cards: readonly number[],
  { isLead = false, isLast = false } = {},
): GameMessage {
  // The count goes along with the list, so an empty play is sent as a count of 0.
  const play = { _int_chair_id, _byte_out_cards: [...cards], _int_out_cards_count: cards.length };
  const news = { _bool_first_out: Number(isLead), _bool_last_hand: Number(isLast) };
  return [SUB_S_OUT_CARDS, fill(struct_out_cards, { ...play, ...news })];
}

/** The play that has to be beaten, and its player. */
export function highestFact({ struct_max_cards }: BombRecords, { highest, owner }: Trick): GameMessage {
  // Before a lead there is no highest play, which gives an empty list and the count 0 instead of
  // an error.
  const _byte_max_cards = [...(highest?.cards ?? [])];
  const _int_max_cards_count = _byte_max_cards.length;
  const trick = { _int_chair_id: owner, _byte_max_cards, _int_max_cards_count };
  return [SUB_S_MAX_CARDS, fill(struct_max_cards, trick)];
}

export const placeFact = (_int_chair_id: number, _int_user_rank: number): GameMessage => [
  SUB_S_USER_RANK,
  fill(struct_user_rank, { _int_chair_id, _int_user_rank }),
];

export const statusFact = (_int_chair_id: number, _int_user_status: number): GameMessage => [
  SUB_S_USER_STATUS,
  fill(struct_user_status, { _int_chair_id, _int_user_status }),
];
