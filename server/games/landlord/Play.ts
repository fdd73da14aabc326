/*
 * Runs the card play of one hand, from the landlord's lead until a hand is empty. Answers come
 * from a player through `receive`, or from the server through `answerFor`, and both end in `play`
 * or `pass`. These change the shared `Deal` and `Trick`, tell the table, and give the turn to the
 * next chair. Bombs and the end go back to `Hand` through `on`, which keeps the factors and
 * settles the points.
 */
import { fill } from '../../../src/base/record';
import { CARD_TYPE } from '../../../src/cards/landlord/combo';
import {
  CMD_C_OutCard,
  CMD_S_OutCard,
  CMD_S_PassCard,
  SUB_C_OUT_CART,
  SUB_C_PASS_CARD,
  SUB_S_OUT_CARD,
  SUB_S_PASS_CARD,
} from '../../../src/cards/landlord/messages';
import type { Packet } from '../../wire/packet';
import type { GameTable } from '../TableGame';
import { choosePlay } from './brain';
import type { Deal } from './Deal';
import { showHands } from './facts';
import { type House, NOBODY } from './House';
import { Trick } from './Trick';
import type { Turn } from './Turn';

const PLAY_SECONDS = 20;

/** The play of the landlord against the others, from the first lead to the first player without cards. */
export class Play {
  readonly trick = new Trick(this.table.chairs);

  constructor(
    private readonly table: GameTable,
    private readonly house: House,
    private readonly deal: Deal,
    private readonly turn: Turn,
    readonly landlord: number,
    private readonly on: {
      bomb(): void;
      /** Number of cards that the player still has to play. */
      toGo(chair: number): number;
      end(winner: number): void;
    },
  ) {}

  start() {
    showHands(this.table, this.deal, this.house);
    this.turn.give(this.landlord, PLAY_SECONDS);
  }

  /**
   * Does not check whose turn it is: `Hand.receive` lets through only the chair that has the turn
   * and is not played by the server.
   */
  receive(chair: number, packet: Packet) {
    if (packet.sub === SUB_C_PASS_CARD) this.pass(chair);
    if (packet.sub !== SUB_C_OUT_CART) return;
    const { bCardCount, bCardData } = packet.read(CMD_C_OutCard);
    // The count from the packet says how many of the card fields are in use.
    this.play(chair, bCardData.slice(0, bCardCount));
  }

  /** Plays or passes in place of a player who is away. */
  answerFor(chair: number) {
    const { trick, landlord } = this;
    const { hands } = this.deal;
    // For the landlord these are all the others, and for another player only the landlord. With
    // landlord 0, chair 1 gets [0] and chair 0 gets [1, 2].
    const opponents = [...hands.keys()].filter((other) => (other === landlord) !== (chair === landlord));
    const cards = choosePlay(this.house.rules, {
      hand: hands[chair],
      trick: trick.combo,
      isPartnersTrick: !opponents.includes(trick.owner),
      opponentCards: Math.min(...opponents.map((other) => this.on.toGo(other))),
    });
    if (cards) this.play(chair, cards);
    else this.pass(chair);
  }

  /** A spring: the losing side has not played at all. The landlord's first lead does not count. */
  isSpring(winner: number) {
    const isWon = winner === this.landlord;
    return this.trick.plays.every((plays, chair) => {
      const isWinners = (chair === this.landlord) === isWon;
      // If the landlord wins, the others must have played nothing, as in plays of [5, 0, 0] with
      // landlord 0. If the others win, the landlord must have played just once, as in [1, 4, 3].
      return isWinners || plays === (isWon ? 0 : 1);
    });
  }

  private play(chair: number, bCardData: number[]) {
    const { table, deal, trick, on } = this;
    const { rules } = this.house;
    const combo = rules.cardsToCombo(bCardData);
    // A refused play changes nothing and leaves the turn and its clock as they are, so the player
    // can still answer.
    if (!combo || !deal.holds(chair, bCardData)) return;
    // Without a combo on the table the player leads, and any valid combo will do.
    if (trick.combo && !rules.compareTwoCombos(combo, trick.combo)) return;
    deal.take(chair, bCardData);
    trick.take(chair, combo);
    this.turn.end();
    // Must follow `deal.take`, since `toGo` counts the cards still in the hand.
    const isLast = on.toGo(chair) <= 0;
    const wCurrentUser = isLast ? NOBODY : deal.next(chair);
    const play = { bCardCount: bCardData.length, wCurrentUser, wOutCardUser: chair, bCardData };
    table.tell(SUB_S_OUT_CARD, fill(CMD_S_OutCard, play));
    showHands(table, deal, this.house);
    // Comes before the end, so that a bomb as the last play still doubles the result. Types above
    // the plain bomb count as well.
    if (combo.type >= CARD_TYPE.CT_BOMB_CARD) on.bomb();
    if (isLast) on.end(chair);
    else this.turn.give(wCurrentUser, PLAY_SECONDS);
  }

  private pass(chair: number) {
    // Whoever leads has nothing to pass on, so the pass is ignored and the turn stays.
    if (!this.trick.combo) return;
    const wCurrentUser = this.deal.next(chair);
    const bNewTurn = Number(this.trick.pass(chair));
    this.turn.end();
    const pass = { bNewTurn, wPassUser: chair, wCurrentUser };
    this.table.tell(SUB_S_PASS_CARD, fill(CMD_S_PassCard, pass));
    this.turn.give(wCurrentUser, PLAY_SECONDS);
  }
}
