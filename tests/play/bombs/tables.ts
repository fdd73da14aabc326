import { expect } from 'vitest';
import type { BombGame } from '../../../server/games/bombs/BombGame';
import type { GameKind } from '../../../server/games/TableGame';
import type { BombScene } from '../../../src/cards/bombs/table/BombScene';
import type { Person } from '../support/PlayerSeat';
import { PlayTable } from '../support/PlayTable';
import type { Door } from '../support/TablePerson';
import type { BombPerson } from './BombPerson';
import { BombPlayer, type Kind } from './BombPlayer';
import { expectSameTable, type TableView } from './sameTable';

/** A game with its practice server, its players without a screen, and the one with the real scene. */
export interface Players {
  game: GameKind;
  kind: Kind;
  Person: new (
    random: () => number,
    door: Door,
  ) => Person & TableView & Pick<BombPerson<BombScene>, 'loseLine' | 'seesLastHand'>;
}

export const seeds = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

/** A table of bombs that compares the knowledge of each player with the server's. */
export class BombTable extends PlayTable<BombPlayer> {
  constructor(
    private readonly players: Players,
    seed: number,
  ) {
    super(players.game, seed, (chair, random) => new BombPlayer(players.kind, chair, random));
  }

  joinByScreen() {
    const { Person } = this.players;
    return this.join((door) => new Person(this.random, door));
  }

  compare(...views: TableView[]) {
    const players: TableView[] = this.seats.map(({ player }) => player);
    for (const view of [...players, ...views]) {
      expectSameTable(this.serverGame as BombGame, view);
      const { purses } = view;
      if (purses) expect(purses).toEqual(purses.map((_, chair) => this.table.play.purse(chair)));
    }
  }

  /** The smallest number of cards that a player still holds. */
  get fewest() {
    const { cards } = (this.serverGame as BombGame).hand!.hands;
    return Math.min(...cards.map((hand) => hand.length).filter(Boolean));
  }

  expectNothingLeft() {
    expect(this.close()).toEqual({ timers: 0, tables: 0 });
  }
}

/** Plays ten hands. Bots take the other chairs. */
export function playEvening(players: Players, seed: number) {
  const table = new BombTable(players, seed);
  const screen = table.joinByScreen();
  table.sitDown(seed % players.kind.players);
  for (let round = 0; round < 10; round++) table.playHand(() => table.compare(screen));
  table.expectNothingLeft();
}

/** A player loses the line after so many steps, and comes back before the server plays for them, or later. */
export function playOverLostLine(players: Players, seed: number, steps: number) {
  const table = new BombTable(players, seed);
  table.sitDown(players.kind.players);
  table.startHand();
  for (let step = 0; step < steps && table.isPlaying; step++) table.step();
  const [seat] = table.seats;
  table.drop(seat);
  table.pass(seed % 2 ? 3 : 12);
  if (table.isPlaying) {
    table.comeBack(seat, seed % 3 > 0);
    table.compare();
    table.playOn(() => table.compare());
  }
  table.expectNothingLeft();
}

/**
 * The real scene loses its line and has to come back by itself. This happens as soon as a player has no more
 * than `cards` cards, and a few steps later for other seeds.
 */
export function sceneComesBack(players: Players, seed: number, cards: number) {
  const table = new BombTable(players, seed);
  const screen = table.joinByScreen();
  table.sitDown(players.kind.players - 1);
  table.startHand();
  for (let step = 0; step < seed % 4; step++) table.step();
  while (table.isPlaying && table.fewest > cards) table.step();
  screen.loseLine();
  table.pass(1);
  if (table.isPlaying) table.compare(screen);
  table.playOn(() => table.compare(screen));
  table.expectNothingLeft();
}

/** Friends play all their rounds; the bill has to be the sum of the hands. */
export function playToBill(
  players: Players,
  rules: Record<string, number> & { js: number },
  friends = players.kind.players,
) {
  const table = new BombTable(players, 5);
  table.openFriendTable(friends, rules);
  const [{ player }] = table.seats;
  let totals: number[] = [];
  for (let round = 0; round < rules.js; round++) {
    expect(player.bill).toBeUndefined();
    table.playHand(() => table.compare());
    totals = player.end!._int_gold.map((score, chair) => score + (totals[chair] ?? 0));
  }
  expect(player.bill!.nWinLose.slice(0, totals.length)).toEqual(totals);
  expect(totals.reduce((sum, total) => sum + total)).toBe(0);
  table.expectNothingLeft();
}
