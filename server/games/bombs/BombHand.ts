import {
  SUB_S_GAMEEND,
  SUB_S_GAMESTART,
  SUB_S_USER_TRUST,
  struct_user_trust,
} from '../../../src/cards/bombs/messages';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import type { Hands } from './Hands';
import type { House, PlayEvents } from './House';
import { Play } from './Play';
import { Turn } from './Turn';

/**
 * One hand of a game of bombs. Each game adds what comes before the first lead, and what is paid at the end.
 */
export abstract class BombHand implements PlayEvents {
  readonly turn = new Turn(this.table, (chair) => this.answerFor(chair));
  readonly play = new Play(this.table, this.house, this.hands, this.turn, this);

  constructor(
    protected readonly table: GameTable,
    protected readonly house: House,
    readonly hands: Hands,
    private readonly onEnd: () => void,
  ) {}

  /** Deals the cards to the players, and asks the first question. */
  start() {
    const { table, hands } = this;
    table.tell(SUB_S_GAMESTART);
    this.deal();
    for (const chair of hands.cards.keys()) table.tell(...hands.countFact(chair));
    this.begin();
  }

  protected abstract deal(): void;
  protected abstract begin(): void;
  /** Each chair's points, and the function that sends the game's own result. */
  protected abstract result(): { points: number[]; tell(amounts: number[]): void };
  abstract isOver(): boolean;
  abstract played(...news: Parameters<PlayEvents['played']>): void;

  end() {
    const { points, tell } = this.result();
    this.onEnd();
    this.table.endHand(points, (amounts) => {
      tell(amounts);
      this.table.tell(SUB_S_GAMEEND);
    });
  }

  /**
   * Handles a packet from the player. A play that comes too late is refused: the client has already taken the
   * cards out of the hand and gets them back.
   */
  receive(chair: number, packet: Packet) {
    if (packet.sub === SUB_S_USER_TRUST) {
      this.turn.setTrustee(chair, packet.read(struct_user_trust)._bool_trust !== 0);
    } else if (this.turn.isWith(chair) && !this.turn.isTrustee[chair]) this.answer(chair, packet);
    else this.play.correct(chair, packet);
  }

  factsFor(viewer: Viewer): GameMessage[] {
    return [...this.play.factsFor(viewer), ...this.turn.factsFor(viewer)];
  }

  protected answer(chair: number, packet: Packet) {
    this.play.receive(chair, packet);
  }

  protected answerFor(chair: number) {
    this.play.answerFor(chair);
  }
}
