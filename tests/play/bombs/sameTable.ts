import { expect } from 'vitest';
import type { BombGame } from '../../../server/games/bombs/BombGame';

/** What a player knows about the table. */
export interface TableView {
  readonly chair: number;
  readonly hand: readonly number[];
  /** Number of cards left, by chair. */
  readonly counts: readonly number[];
  /** Places by chair: 1 for the first player without cards, 0 for those who still play. */
  readonly places: readonly number[];
  /** The cards to beat. */
  readonly trick: readonly number[];
  readonly mayAct: boolean;
  /** The gold of all players by chair, if the client shows it. */
  readonly purses?: readonly number[];
}

/** Checks that the player's knowledge agrees with the server's table. */
export function expectSameTable({ hand: served }: BombGame, view: TableView) {
  const { hands, turn, play } = served!;
  const { chair, hand, counts, places, trick, mayAct } = view;
  expect({ hand: sorted(hand), counts, places, trick: sorted(trick), mayAct }).toEqual({
    hand: sorted(hands.cards[chair]),
    counts: hands.cards.map((cards) => cards.length),
    places: hands.cards.map((_, one) => play.places.indexOf(one) + 1),
    trick: sorted(play.trick.highest?.cards ?? []),
    mayAct: turn.isWith(chair) && !turn.isTrustee[chair],
  });
}

const sorted = (cards: readonly number[]) => [...cards].sort((a, b) => a - b);
