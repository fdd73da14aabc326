import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game115/common/GameMessage115';
import type { GameMessage, GameTable } from '../TableGame';

/** Points of the hand: those in the present trick, and those that each player has caught. */
export class Catch {
  onTable = 0;
  /** By chair. */
  readonly caught: number[];

  constructor(
    private readonly table: GameTable,
    players: number,
  ) {
    this.caught = Array<number>(players).fill(0);
  }

  lay(points: number) {
    this.onTable += points;
    this.table.tell(...this.tableFact);
  }

  /** Gives the points of the trick to its winner. */
  take(chair: number) {
    const points = this.onTable;
    this.onTable = 0;
    this.caught[chair] += points;
    if (points) this.table.tell(...this.fact(chair, { _int_add_score: points }));
    this.table.tell(...this.tableFact);
  }

  /** Gives a player the points in the cards that the last player still holds. */
  takeFromHand(chair: number, points: number) {
    this.caught[chair] += points;
    this.table.tell(...this.fact(chair, { _int_add_score: points, _bool_hand_cards_score: 1 }));
  }

  /** All points, for a player or onlooker who enters. Clients show points from the first ones on. */
  get facts(): GameMessage[] {
    const chairs = [...this.caught.keys()].filter((chair) => this.caught[chair] > 0);
    return [...chairs.map((chair) => this.fact(chair, { _bReConnect: 1 })), this.tableFact];
  }

  get tableFact(): GameMessage {
    return [ids.SUB_S_ONE_ROUND_SCORE, fill(ids.struct_one_round_score, { _int_score: this.onTable })];
  }

  private fact(_byte_seat: number, how: Partial<ids.struct_score>): GameMessage {
    const _int_score = this.caught[_byte_seat];
    return [ids.SUB_S_SCORE, fill(ids.struct_score, { _byte_seat, _int_score, ...how })];
  }
}
