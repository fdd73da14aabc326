import { expect } from 'vitest';
import { Tricks } from '../../../server/games/trump/Tricks';
import type { Trump } from '../../../server/games/trump/Trump';
import { GAME_STATUS_KOUDI } from '../../../src/Game119/common/GameDef119';

/** What a player knows about the table. */
export interface TableView {
  readonly chair: number;
  readonly status: number;
  readonly hand: readonly number[];
  /** The ten that was called, and the factor for the result; 0 without a call. */
  readonly called: readonly [card: number, times: number];
  /** By chair: 庄, 友, 瓦 or nothing. */
  readonly marks: readonly string[];
  readonly caught: number;
  /** The cards on the table, by chair. */
  readonly plays: readonly (readonly number[])[];
  /** Whether the player has to play or to bury now. */
  readonly mayAct: boolean;
}

const sorted = (cards: readonly number[] = []) => [...cards].sort((a, b) => a - b);

/** Checks that the player's knowledge agrees with the server's table. */
export function expectSameTable({ hand }: Trump, view: TableView) {
  if (!hand?.cards) return;
  const { cards, phase, waits, roles, key } = hand;
  const { chair } = view;
  const isPlaying = phase.status >= GAME_STATUS_KOUDI;
  const shown = {
    status: view.status,
    hand: sorted(view.hand),
    trump: view.called[0],
    mayAct: view.mayAct,
    marks: isPlaying ? view.marks : [],
  };
  expect(shown).toEqual({
    status: phase.status,
    hand: sorted(cards.hands[chair]),
    trump: isPlaying ? key : view.called[0],
    mayAct: isPlaying && waits.isOpenTo(chair),
    marks: isPlaying ? cards.hands.map((_, other) => markOf(roles, other)) : [],
  });
  if (isPlaying && roles.isOpen) expect(view.called[1], 'the factor of who plays alone').toBeGreaterThan(1);
  if (!(phase instanceof Tricks)) return;
  const { caught, trick } = phase;
  expect(view.caught).toBe(caught);
  // Between two tricks clients still show the last one.
  if (trick.count > 0) {
    expect(view.plays.map(sorted)).toEqual(cards.hands.map((_, other) => sorted(trick.plays[other])));
  }
}

function markOf(roles: NonNullable<Trump['hand']>['roles'], chair: number) {
  if (chair === roles.banker) return roles.isOpen ? '瓦' : '庄';
  return chair === roles.partner ? '友' : '';
}
