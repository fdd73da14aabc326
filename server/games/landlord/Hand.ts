import type { WireRecord } from '../../../src/base/record';
import { fill } from '../../../src/base/record';
import * as ids from '../../../src/cards/landlord/messages';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { Deal } from './Deal';
import { countsFact, lookFact } from './facts';
import { type House, NO_CHAIR } from './House';
import { Play } from './Play';
import { Turn } from './Turn';

const REFUSAL_SECONDS = 1.5;
/** After so many deals without a landlord the server bids for players who are away, too. */
const MOST_REFUSALS = 3;

/**
 * One hand: a landlord is found, takes the bottom cards, and plays against the others. Each game adds how the
 * landlord is found, and what the hand is worth.
 */
export abstract class Hand {
  /** The present step, as the id of its message. */
  step = 0;
  /** Factors of the result: each bomb doubles it, and so does a spring. */
  protected bomb = 1;
  protected spring = 1;
  private refusedDeals = 0;
  deal!: Deal;
  play?: Play;
  readonly turn = new Turn(
    this.table,
    this.house.records.CMD_S_TuoGuan,
    () => this.step,
    (chair) => (this.play ? this.play.answerFor(chair) : this.bid(chair)),
  );

  constructor(
    protected readonly table: GameTable,
    protected readonly house: House,
    private readonly onEnd: (winner: number) => void,
  ) {}

  /** Deals the cards and asks the first player. `first` is the winner of the last hand. */
  abstract start(first?: number): void;
  /** The table as it stands, for a player or onlooker who enters. */
  abstract snapshot(viewer: Viewer): WireRecord;
  /**
   * Handles an answer of a player while a landlord is sought. Without a packet the server chooses the answer.
   */
  protected abstract bid(chair: number, packet?: Packet): void;
  /** The points at stake, by chair. */
  protected abstract get multiples(): number[];
  protected abstract get multipleFacts(): GameMessage[];
  /** The factors of the result, for the client's list of them. */
  protected abstract get breakdownFact(): GameMessage;

  get status() {
    return this.play ? ids.GS_WK_PLAYING : ids.GS_WK_CONFIRMLAND;
  }

  /** Messages that go with the snapshot, for what it has no fields for. */
  facts(viewer: Viewer): GameMessage[] {
    return [
      this.turn.trusteesFact,
      ...(this.play ? this.multipleFacts : []),
      countsFact(this.deal, this.house, viewer),
      ...(viewer.isOnlooker ? [lookFact(this.deal, viewer)] : []),
      this.turn.clockFact,
    ];
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub === ids.SUB_C_TUOGUAN) {
      this.turn.setTrustee(chair, packet.read(ids.CMD_C_TuoGuan).bTuoGuan !== 0);
    } else if (!this.turn.isWith(chair) || this.turn.isTrustee[chair]) return;
    else if (this.play) this.play.receive(chair, packet);
    else this.bid(chair, packet);
  }

  presenceChanged(chair: number) {
    this.turn.presenceChanged(chair);
  }

  /** Whether the server may bid for that player: for one who is away only if nobody else will. */
  protected mayCommit(chair: number) {
    const { isTrustee } = this.turn;
    return !isTrustee[chair] || !isTrustee.includes(false) || this.refusedDeals >= MOST_REFUSALS;
  }

  /** Number of cards that the player still has to play. */
  protected toGo(chair: number) {
    return this.deal.hands[chair].length;
  }

  protected shuffle() {
    this.deal = new Deal(this.house.deck, this.table.chairs, () => this.table.random());
  }

  /** No player wants to be the landlord. Waits so that they can read it, and deals again. */
  protected dealAnew(first?: number) {
    this.refusedDeals++;
    this.turn.chair = NO_CHAIR;
    this.table.after(REFUSAL_SECONDS, () => this.start(first));
  }

  protected startPlay(landlord: number) {
    const { table, house, deal, turn } = this;
    this.step = ids.SUB_S_GAME_START;
    this.play = new Play(table, house, deal, turn, landlord, {
      bomb: () => this.raise('bomb'),
      toGo: (chair) => this.toGo(chair),
      end: (winner) => this.end(winner),
    });
    this.tellMultiples();
    const start = { wLandUser: landlord, wCurrentUser: landlord, bBackCard: deal.bottom };
    table.tell(ids.SUB_S_GAME_START, fill(ids.CMD_S_GameStart, start));
    this.play.start();
  }

  private raise(factor: 'bomb' | 'spring') {
    this[factor] *= 2;
    this.tellMultiples();
  }

  private tellMultiples() {
    for (const fact of this.multipleFacts) this.table.tell(...fact);
  }

  private end(winner: number) {
    const { table, deal } = this;
    const { landlord } = this.play!;
    if (this.play!.isSpring(winner)) this.raise('spring');
    table.tell(...this.breakdownFact);
    const isWon = winner === landlord;
    const points = this.multiples.map((multiple, chair) =>
      (chair === landlord) === isWon ? multiple : -multiple,
    );
    const left = {
      bCardCount: deal.counts,
      bCardData: [...deal.hands.flat(), ...deal.leftOut],
      wSpring: this.spring,
      wBomb: this.bomb,
    };
    this.onEnd(winner);
    table.endHand(points, (lGameScore) => {
      const end = fill(this.house.records.CMD_S_GameEnd, { lGameScore, ...left });
      table.tell(ids.SUB_S_GAME_END, end);
    });
  }
}
