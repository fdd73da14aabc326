/*
 * Builds messages that several phases share, each a message number with its filled record, and
 * sends two kinds that need more than a single call. The builders hold no state and mostly turn
 * server values into the fields that clients read, with flags as 0 or 1. The hand message leaves
 * it to the cards to decide what a viewer gets.
 */
import { fill } from '../../../src/base/record';
import { HAND_CARDS_TYPE_NORMAL, MAX_BASECARD_COUNT } from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import type { Cards } from './Cards';

/** The key card that clients take for no trump. */
export const NO_TRUMP = 0x4e;

export const state = (_int_game_state: number): GameMessage => [
  ids.SUB_S_GAME_STATE,
  fill(ids.struct_game_state, { _int_game_state }),
];

/** Shows these buttons and hides all others. */
export const buttons = (visible = 0, enabled = visible): GameMessage => [
  ids.SUB_S_BUTTON_POWER,
  fill(ids.struct_button_power, { _int_visible_power: visible, _int_enable_power: enabled }),
];

/** The viewer's hand, and the trump. */
export function handFact(
  cards: Cards,
  viewer: Viewer,
  key: number,
  type = HAND_CARDS_TYPE_NORMAL,
): GameMessage {
  const hand = cards.handFor(viewer);
  const record = fill(ids.struct_hand_cards, {
    _int_chair_id: viewer.chair,
    _byte_hand_cards: hand,
    _int_hand_cards_count: hand.length,
    _byt_key_card: key,
    _hand_card_type: type,
  });
  return [ids.SUB_S_HAND_CARDS, record];
}

export function bottomFact(
  _int_chair_id: number,
  _byte_base_cards: number[],
  more: Partial<ids.struct_base_cards> = {},
): GameMessage {
  // The count is fixed, whatever the length of the list. Fields in more are spread last and so
  // override these.
  const bottom = { _int_chair_id, _byte_base_cards, _byte_base_cards_count: MAX_BASECARD_COUNT };
  return [ids.SUB_S_BASE_CARDS, fill(ids.struct_base_cards, { ...bottom, ...more })];
}

export function identityFact(
  chair: number,
  identity: number,
  style = ids.identity.KIND_WRAP_NOBAO,
  isNew = false,
) {
  const part = { _int_chair_id: chair, _int_identity: identity, _int_warp_style: style };
  const record = fill(ids.struct_user_identity, { ...part, _bool_ani: Number(isNew) });
  return [ids.SUB_S_USER_IDENTITY, record] satisfies GameMessage;
}

export function playFact(chair: number, cards: readonly number[], isRepeated = false): GameMessage {
  // The cards are copied, because the caller's list is read-only.
  const play = { _int_chair_id: chair, _byte_out_cards: [...cards], _int_out_cards_count: cards.length };
  return [ids.SUB_S_OUT_CARDS, fill(ids.struct_out_cards, { ...play, _bool_relink: Number(isRepeated) })];
}

/** The points that the banker's opponents have caught, and those from the last trick. */
export function scoreFact(caught: number, won = 0, isPast80 = false): GameMessage {
  // With the defaults, as for a viewer who enters, both flags are 0 and only the total counts.
  const score = {
    _boo_refresh_turn_score: Number(won > 0),
    _int_table_score: caught,
    _int_turn_score: won,
    _boo_po_80: Number(isPast80),
  };
  return [ids.SUB_S_REFRESH_TABLE_SCORE, fill(ids.struct_refresh_table_score, score)];
}

/** Writes the hands of these chairs into the replay, where all hands lie open. */
export function showOpenly(table: GameTable, cards: Cards, ...chairs: number[]) {
  for (const chair of chairs) {
    const hand = cards.hands[chair];
    const open = { _int_chair_id: chair, _byte_hand_cards: hand, _byte_hand_count: hand.length };
    // Goes to the replay alone; the players are not told these hands.
    table.tellReplay(ids.SUB_S_MING_CARDS, fill(ids.struct_ming_cards, open));
  }
}

/** Sends each viewer several messages, in their order. */
export function tellLists(table: GameTable, write: (viewer: Viewer) => GameMessage[]) {
  // The table is walked once per position in the lists, so each list is kept and written only
  // once. The viewer object is the key, so tellEach must pass the same object on each walk.
  const lists = new Map<Viewer, GameMessage[]>();
  const listOf = (viewer: Viewer) => {
    if (!lists.has(viewer)) lists.set(viewer, write(viewer));
    return lists.get(viewer)!;
  };
  for (let i = 0, isMore = true; isMore; i++) {
    isMore = false;
    table.tellEach((viewer) => {
      const list = listOf(viewer);
      // Another round follows if at least one list goes on. With lists of three and one there are
      // three rounds, and the second viewer's entry is undefined in the last two. Empty lists end
      // it after one.
      isMore ||= i + 1 < list.length;
      return list[i];
    });
  }
}
