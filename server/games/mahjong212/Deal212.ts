import { shuffled } from '../../../src/base/tools/random';
import { CGameFanType } from '../../../src/Game212/common/GameFanType212';
import { Gamelogic } from '../../../src/Game212/common/GameLogic212';
import { Deal } from '../mahjong/Deal';
import { Wall } from '../mahjong/Wall';
import { kind } from './kind';
import { wildDistance } from './wildDistance';

/** The tiles are dealt after the second throw of the dice. */
export class Deal212 extends Deal {
  readonly dice = this.throwDice();
  private readonly tiles = shuffled(kind.tiles, this.random);
  wall = new Wall(this.tiles);
  /** Where the open tile lies in the wall. */
  openPlace = 0;
  /** The horses that the winner has turned. */
  horses: number[] = [];
  isDealt = false;
  private readonly logic = new Gamelogic();
  private readonly evaluator = new CGameFanType(this.logic);

  constructor(
    players: number,
    banker: number,
    private readonly random: () => number,
  ) {
    super(kind, players, banker);
  }

  get wild() {
    return this.logic.m_bCaiShen;
  }

  throwDice() {
    return [0, 1].map(() => 1 + Math.floor(6 * this.random()));
  }

  /**
   * Opens the wall at the place that the first throw gives, and turns up the tile that the second one gives.
   */
  deal([first, second]: readonly number[]) {
    this.wall = new Wall(this.tiles, this.dice[0] + this.dice[1]);
    const { place, tile } = this.wall.pairFromEnd(first + second);
    this.openPlace = place;
    this.logic.SetCaiShen(this.logic.GetMahByOffSet(tile, 1));
    this.handOut();
    this.isDealt = true;
  }

  override joinsMelds(tile: number) {
    return tile !== this.wild;
  }

  /** Wild tiles stand first in the hand. */
  protected override rank(tile: number) {
    return this.logic.GetLogicValue(tile);
  }

  distance(hand: readonly number[]) {
    return wildDistance(hand, this.wild);
  }

  /** The distance is quick to find and rules out most hands before the full search. */
  wins(hand: readonly number[]) {
    return this.distance(hand) < 0 && this.isComplete(hand);
  }

  /** Whether the hand wins by the client's own rules. */
  isComplete(hand: readonly number[]) {
    return this.evaluator.IsPiHu(hand, hand.length, []) || this.isSevenPairs(hand);
  }

  fans(type: number) {
    // The type is passed as two words, because some fans have their bits in the high one.
    return this.evaluator.GetFanNum(`${type},${type}`);
  }

  private isSevenPairs(hand: readonly number[]) {
    const others = hand.filter((tile) => tile !== this.wild);
    const singles = [...new Set(others)].filter(
      (tile) => others.filter((other) => other === tile).length % 2 === 1,
    );
    return hand.length === kind.handSize && singles.length <= hand.length - others.length;
  }
}
