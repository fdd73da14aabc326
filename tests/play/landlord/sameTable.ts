import { expect } from 'vitest';
import type { Landlord } from '../../../server/games/landlord/Landlord';

/** What a player knows about the table. */
export interface TableView {
  readonly chair: number;
  readonly hand: readonly number[];
  /** Number of cards left by chair, once the play has begun. */
  readonly counts: readonly number[];
  readonly landlord: number;
  /** The cards that the landlord has taken up, on a screen that shows them. */
  readonly bottom?: readonly number[];
  /** The cards to beat. */
  readonly trick: readonly number[];
  readonly mayAct: boolean;
}

/** Checks that the player's knowledge agrees with the server's table. */
export function expectSameTable({ hand }: Landlord, view: TableView) {
  const { deal, turn, play } = hand!;
  const { chair, landlord, bottom = deal.bottom, trick, mayAct } = view;
  expect({ hand: view.hand, mayAct }).toEqual({
    hand: deal.hands[chair],
    mayAct: turn.isWith(chair) && !turn.isTrustee[chair],
  });
  if (!play) return;
  expect({ counts: view.counts, landlord, bottom, trick: sorted(trick) }).toEqual({
    counts: deal.counts,
    landlord: play.landlord,
    bottom: deal.bottom,
    trick: sorted(play.trick.combo?.cards ?? []),
  });
}

const sorted = (cards: readonly number[]) => [...cards].sort((a, b) => a - b);
