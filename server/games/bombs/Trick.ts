import type { Play } from '../../../src/cards/bombs/BombRules';

const NOBODY = -1;

/** The play that lies on the table, its player, and the players who have passed. */
export class Trick {
  /** The play to beat; undefined while a player leads. */
  highest?: Play;
  owner = NOBODY;
  /** By chair, what lies before each player until their next turn: a play, or an empty list for a pass. */
  readonly shown: (readonly number[] | undefined)[] = [];
  /** Chairs that have passed since the last play. */
  readonly passed = new Set<number>();

  take(chair: number, play: Play) {
    this.highest = play;
    this.owner = chair;
    this.shown[chair] = play.cards;
    this.passed.clear();
  }

  pass(chair: number) {
    this.shown[chair] = [];
    this.passed.add(chair);
  }

  clear() {
    this.highest = undefined;
    this.owner = NOBODY;
    this.shown.length = 0;
    this.passed.clear();
  }
}
