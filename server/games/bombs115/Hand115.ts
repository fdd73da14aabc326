/*
 * Runs one hand in which caught points and bombs decide the result. Plays lay their points into
 * the trick and may add to `awards`; a won trick passes its points to the winner. Once all but one
 * have run out, `result` hands out the points still open and turns both tallies into one result
 * per chair. Both tallies last for the whole hand, so `factsFor` can tell them again to a viewer
 * who comes back.
 */
import { fill } from '../../../src/base/record';
import { HAND_CARDS_TYPE_FIRST } from '../../../src/cards/bombCodes';
import type { Play } from '../../../src/cards/bombs/BombRules';
import type { CARD_TYPE } from '../../../src/Game115/common/GameDefine115';
import * as ids from '../../../src/Game115/common/GameMessage115';
import { BombHand } from '../bombs/BombHand';
import { Hands } from '../bombs/Hands';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { Catch } from './Catch';
import { dealt } from './deal';
import { house } from './house';
import { awardOf, outcome, pointsIn } from './score';

/** One hand, each player for themselves. It ends when only one player has cards left. */
export class Hand115 extends BombHand {
  readonly points = new Catch(this.table, this.players);
  /** By chair. */
  readonly awards = Array<number>(this.players).fill(0);

  constructor(
    table: GameTable,
    readonly players: number,
    private readonly leader: number,
    onEnd: () => void,
  ) {
    // Dealt from the parameters, since `this` can't be used before super() returns.
    const cards = dealt(players, () => table.random());
    super(table, house, new Hands(cards, house.records), onEnd);
  }

  protected deal() {
    this.table.tellEach((viewer) => this.hands.factFor(viewer, HAND_CARDS_TYPE_FIRST));
  }

  protected begin() {
    this.table.tell(...this.points.tableFact);
    this.play.start(this.leader);
  }

  played(chair: number, { cards }: Play, type: CARD_TYPE) {
    this.points.lay(pointsIn(cards));
    const award = awardOf(type);
    if (!award) return;
    // Counts what each other player pays, not the sum: `outcome` multiplies it by the number of
    // players.
    this.awards[chair] += award;
    this.table.tell(...this.awardFact({ _byte_chair_id: chair }));
  }

  trickWon(chair: number) {
    this.points.take(chair);
  }

  isOver() {
    return this.play.places.length >= this.players - 1;
  }

  /**
   * The last trick still counts, and the points in the last player's hand go to the first who ran out of
   * cards.
   */
  protected result() {
    const { hands, play, points } = this;
    const last = hands.cards.findIndex((hand) => hand.length > 0);
    const left = hands.cards[last];
    // Both takes come before `outcome`, which reads `caught` at once; points taken later would be
    // missing from the result.
    points.take(play.trick.owner);
    points.takeFromHand(play.places[0], pointsIn(left));
    // With places [2, 0] of three players, chair 2 gets rank 1 and chair 0 rank 2. Chair 1 is not
    // found, so -1 + 1 = 0 falls through to 3, the last rank.
    const _byte_ranks = hands.cards.map((_, chair) => play.places.indexOf(chair) + 1 || this.players);
    return {
      points: outcome(points.caught, this.awards),
      tell: (_int_gold: number[]) =>
        this.table.tell(
          ids.SUB_S_GAME_FINISH,
          fill(ids.struct_game_finish, {
            _int_gold,
            _int_jianfen: points.caught,
            _int_award: this.awards,
            _byte_ranks,
            _byte_chair_id: last,
            _byte_hand_cards: left,
            _int_hand_cards_count: left.length,
          }),
        ),
    };
  }

  override factsFor(viewer: Viewer): GameMessage[] {
    // Names no chair, because no bomb has just been played; the totals are those of the live
    // message.
    const award = this.awardFact({ _bReConnect: 1, _byte_chair_id: ids.INVALID_BYTECHAIR });
    return [...this.points.facts, award, ...super.factsFor(viewer)];
  }

  private awardFact(how: Partial<ids.struct_award>): GameMessage {
    return [ids.SUB_S_AWARD, fill(ids.struct_award, { _int_award: this.awards, ...how })];
  }
}
