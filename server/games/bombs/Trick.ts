import type { Play } from '../../../src/cards/bombs/BombRules';

const NOBODY = -1;

/** What lies on the table, whose it is, and who does not want to beat it. */
export class Trick {
  /** Nothing while somebody leads. */
  highest?: Play;
  owner = NOBODY;
  /** By chair, what lies before each until their next turn: a play, or no cards for a pass. */
  readonly shown: (readonly number[] | undefined)[] = [];
  /** Those who have passed since the last play. */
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
