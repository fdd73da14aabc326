import { GAME_STATUS_START } from '../../../src/Game119/common/GameDef119';
import { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import { SUB_S_GAMESTART } from '../../../src/Game119/common/GameMessage119';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { Burying } from './Burying';
import { type Call, Calling, callFact } from './Calling';
import { Cards, tenOf } from './Cards';
import { Choosing } from './Choosing';
import { Ending } from './Ending';
import { handFact, state, tellLists } from './facts';
import type { Phase } from './Phase';
import { Roles } from './Roles';
import { Tricks } from './Tricks';
import { Waits } from './Waits';
import { Wrapping } from './Wrapping';

const OPENING_SECONDS = 0.6;

/** The phase before the deal, with an empty table. */
const opening: Phase = {
  status: GAME_STATUS_START,
  start() {},
  receive() {},
  answerFor() {},
  facts: () => [],
  offer: () => [],
};

/** One hand from phase to phase, with all that the phases share. */
export class Hand {
  readonly logic = new GameLogic119();
  readonly waits = new Waits(
    this.table,
    (chair) => this.phase.answerFor(chair),
    (chair) => this.tellTo(chair, (viewer) => this.phase.offer(viewer)),
  );
  phase = opening;
  cards!: Cards;
  roles!: Roles;
  private called?: Call;

  constructor(
    readonly table: GameTable,
    private readonly onEnd: () => void,
  ) {}

  start() {
    this.table.tell(SUB_S_GAMESTART);
    this.enter(opening);
    this.table.after(OPENING_SECONDS, () => this.deal());
  }

  /** The ten of trump; 0 while there is no trump. */
  get key() {
    return this.called ? tenOf(this.called.color) : 0;
  }

  next(chair: number) {
    return (chair + this.table.chairs - 1) % this.table.chairs;
  }

  receive(chair: number, packet: Packet) {
    this.phase.receive(chair, packet);
  }

  /** The table as it stands, for a player or onlooker who enters. */
  facts(viewer: Viewer): GameMessage[] {
    const { phase, called, waits } = this;
    return [
      state(phase.status),
      ...waits.trustees,
      ...(called ? [callFact(called, true)] : []),
      ...(this.roles?.facts(viewer) ?? []),
      ...phase.facts(viewer),
      ...waits.clocks,
      ...phase.offer(viewer),
    ];
  }

  tellOffers() {
    tellLists(this.table, (viewer) => this.phase.offer(viewer));
  }

  /** Sends messages to the player on that chair and to the onlookers behind. */
  tellTo(chair: number, write: (viewer: Viewer) => GameMessage[]) {
    tellLists(this.table, (viewer) => (viewer.chair === chair ? write(viewer) : []));
  }

  /** Sends the hand of one chair, or all hands, to those who may see them. */
  tellHands(chair?: number) {
    this.table.tellEach((viewer) =>
      chair === undefined || viewer.chair === chair ? handFact(this.cards, viewer, this.key) : undefined,
    );
  }

  /**
   * Sends the hand to the onlookers behind a player. The player's own client has already taken the cards out
   * of it.
   */
  tellOnlookers(chair: number) {
    this.table.tellEach((viewer) =>
      viewer.isOnlooker && viewer.chair === chair ? handFact(this.cards, viewer, this.key) : undefined,
    );
  }

  private enter(phase: Phase) {
    this.phase = phase;
    this.table.tell(...state(phase.status));
    phase.start();
  }

  private deal() {
    this.cards = new Cards(() => this.table.random());
    this.enter(new Calling(this, (call) => (call ? this.askWhoPlaysAlone(call) : this.deal())));
  }

  private askWhoPlaysAlone(call: Call) {
    this.makeTrump(call);
    const isAnswered = (wrapper?: number) => {
      if (wrapper === undefined) this.findPartner(call);
      else this.letChoose(wrapper, 2 * call.times);
    };
    this.enter(new Wrapping(this, call.chair, isAnswered));
  }

  private findPartner({ chair, color }: Call) {
    this.roles = Roles.of(chair, color, this.cards);
    tellLists(this.table, (viewer) => this.roles.facts(viewer, true));
    this.bury();
  }

  /** A player alone against the others chooses trump freely, and plays for twice the stakes. */
  private letChoose(chair: number, times: number) {
    this.roles = new Roles(chair, undefined, true);
    tellLists(this.table, (viewer) => this.roles.facts(viewer));
    const isChosen = (color: number) => {
      this.makeTrump({ chair, color, times });
      this.table.tell(...callFact(this.called!));
      this.bury();
    };
    this.enter(new Choosing(this, chair, isChosen));
  }

  private makeTrump(call: Call) {
    this.called = call;
    this.logic.set_key_card(this.key);
  }

  private bury() {
    const { banker } = this.roles;
    this.enter(new Burying(this, banker, () => this.play()));
  }

  private play() {
    const { banker } = this.roles;
    const isPlayed = (lastWinner: number, caught: number) => {
      this.enter(new Ending(this, { lastWinner, caught, times: this.called!.times }, this.onEnd));
    };
    this.enter(new Tricks(this, banker, isPlayed));
  }
}
