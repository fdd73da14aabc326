import { expect } from 'vitest';
import type { BombGame } from '../../../server/games/bombs/BombGame';

/** A player's picture of the table. */
export interface TableView {
  readonly chair: number;
  readonly hand: readonly number[];
  /** Cards left, by chair. */
  readonly counts: readonly number[];
  /** By chair: 1 for whoever was out first, 0 for those who still play. */
  readonly places: readonly number[];
  /** The cards to beat. */
  readonly trick: readonly number[];
  readonly mayAct: boolean;
  /** What everybody carries, by chair, where it can be seen. */
  readonly purses?: readonly number[];
}

/** What the player sees must be what lies on the server's table. */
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
