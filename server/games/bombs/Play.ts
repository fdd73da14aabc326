/*
 * Runs a hand as a loop: a chair is asked, its play or pass changes the cards and the trick, the
 * table is told, and the next chair is asked. Packets and the server's own answers meet in `play`
 * and `letGo`, so both have the same effects. `goOn` then looks for the next player, or clears a
 * finished trick and finds its new leader. `receive` doesn't check whose turn it is: `BombHand`
 * does so first and passes what comes out of turn to `correct`.
 */
import { USER_STATUS_NULL, USER_STATUS_PASS } from '../../../src/cards/bombCodes';
import { SUB_S_OUT_CARDS, SUB_S_PASS } from '../../../src/cards/bombs/messages';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { choosePlay } from './brain';
import { highestFact, placeFact, playFact, statusFact } from './facts';
import type { Hands } from './Hands';
import type { House, PlayEvents } from './House';
import { Trick } from './Trick';
import type { Turn } from './Turn';

/**
 * The play from the first lead to the end of a hand: checks each play, and keeps the passes and the players'
 * places.
 */
export class Play {
  readonly trick = new Trick();
  /** Chairs in the order in which they ran out of cards. */
  readonly places: number[] = [];

  constructor(
    private readonly table: GameTable,
    private readonly house: House,
    readonly hands: Hands,
    private readonly turn: Turn,
    private readonly on: PlayEvents,
  ) {}

  start(leader: number) {
    this.ask(leader, this.house.seconds.first);
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub === SUB_S_PASS) this.pass(chair);
    if (packet.sub !== SUB_S_OUT_CARDS) return;
    const record = packet.read(this.house.records.struct_out_cards);
    // A negative count becomes 0 and gives an empty list, which `play` refuses. Passed on as it
    // is, -1 would make `slice` keep all cards but the last.
    const cards = record._byte_out_cards.slice(0, Math.max(0, record._int_out_cards_count));
    if (!this.play(chair, cards)) this.refuse(chair);
  }

  /** Gives the cards back after a play out of turn: the client has already laid them on the table. */
  correct(chair: number, packet: Packet) {
    if (packet.sub === SUB_S_OUT_CARDS) this.refuse(chair);
  }

  /** Plays or passes in place of a player who is away. */
  answerFor(chair: number) {
    const { hands, trick } = this;
    // Players who are out would bring the smallest count down to 0, and bombs would no longer be
    // kept. If nobody else holds cards, the minimum is Infinity and the player's own count
    // decides.
    const others = hands.cards.filter((_, other) => other !== chair && !hands.isEmpty(other));
    const cards = choosePlay(this.house.rules, {
      hand: hands.cards[chair],
      trick: trick.highest,
      isPartnersTrick: this.isPartner(chair, trick.owner),
      fewest: Math.min(...others.map((hand) => hand.length)),
      mustBeat: this.house.mustBeat,
    });
    if (cards) this.play(chair, cards);
    else this.letGo(chair);
  }

  /** Whether two players are known partners. The server's play then leaves the trick to the partner. */
  isPartner: (chair: number, other: number) => boolean = () => false;

  /** The table as it stands, for a player or onlooker who enters. */
  factsFor(viewer: Viewer): GameMessage[] {
    const { hands, places } = this;
    const chairs = [...hands.cards.keys()];
    return [
      hands.factFor(viewer),
      ...chairs.map((chair) => hands.countFact(chair)),
      ...places.map((chair, i) => placeFact(chair, i + 1)),
      ...chairs.flatMap((chair) => this.shownFacts(chair)),
      highestFact(this.house.records, this.trick),
    ];
  }

  private shownFacts(chair: number): GameMessage[] {
    const cards = this.trick.shown[chair];
    // Undefined means that nothing lies there; an empty list is a pass and gets its own message.
    if (!cards) return [];
    return [cards.length ? playFact(this.house.records, chair, cards) : statusFact(chair, USER_STATUS_PASS)];
  }

  private play(chair: number, cards: number[]) {
    const { hands, trick, table } = this;
    const { rules } = this.house;
    // Compared with the hand before `hands.take` shortens it.
    const play = { cards, isLast: cards.length === hands.cards[chair].length };
    if (cards.length === 0 || !hands.holds(chair, cards)) return false;
    const type = rules.typeOf(play);
    if (type === 0 || (trick.highest && !rules.beats(play, trick.highest))) return false;
    // The question ends only after all checks, so a refused play leaves the clock running and the
    // player in turn.
    this.turn.take();
    hands.take(chair, cards);
    // Has to come before `trick.take`, which sets `highest`: after that no play would count as a
    // lead.
    table.tell(
      ...playFact(this.house.records, chair, cards, { isLead: !trick.highest, isLast: play.isLast }),
    );
    trick.take(chair, play);
    table.tell(...hands.countFact(chair));
    table.tell(...highestFact(this.house.records, this.trick));
    table.tellEach((viewer) => (viewer.chair === chair ? hands.factFor(viewer) : undefined));
    this.on.played(chair, play, type);
    if (play.isLast) this.finish(chair);
    // `finish` has already added the chair to `places`, so `isOver` can count it. The next player
    // is asked only if the hand goes on.
    if (play.isLast && this.on.isOver()) this.on.end();
    else this.goOn(chair);
    return true;
  }

  private pass(chair: number) {
    // A leader can't pass, nor can a player who must beat the trick and is able to. They get their
    // buttons again, and their time runs on.
    if (!this.trick.highest || (this.house.mustBeat && this.canBeat(chair))) this.turn.remind();
    else this.letGo(chair);
  }

  /** Leaves the trick to the others. */
  private letGo(chair: number) {
    this.turn.take();
    this.trick.pass(chair);
    this.table.tell(...statusFact(chair, USER_STATUS_PASS));
    this.goOn(chair);
  }

  private finish(chair: number) {
    this.places.push(chair);
    this.table.tell(...placeFact(chair, this.places.length));
  }

  private goOn(chair: number) {
    const { trick } = this;
    // The owner doesn't have to pass on their own play, and players without cards aren't waited
    // for. If chair 0 of four owns the trick and 1 and 2 have passed, chair 3 is asked; once it
    // passes too, the trick is over.
    const rivals = this.holders.filter((other) => other !== trick.owner);
    if (rivals.some((other) => !trick.passed.has(other))) return this.ask(this.after(chair));
    // Read before `clearTable`, which resets the owner to nobody.
    const { owner } = trick;
    this.clearTable();
    this.on.trickWon?.(owner);
    const heir = this.hands.isEmpty(owner) ? this.on.heir?.(owner) : owner;
    // An owner with cards left leads again. Otherwise the heir leads, or the next player with
    // cards if the game names none.
    this.ask(heir ?? this.after(owner));
  }

  /** The next player who still has cards. */
  private after(chair: number) {
    const { length } = this.hands.cards;
    let next = (chair + 1) % length;
    // Somebody must still hold cards, or this loop would not end. The search wraps around, from
    // chair 3 of four to chair 0, and can come back to `chair` itself.
    while (this.hands.isEmpty(next)) next = (next + 1) % length;
    return next;
  }

  private get holders() {
    return [...this.hands.cards.keys()].filter((chair) => !this.hands.isEmpty(chair));
  }

  private clearTable() {
    this.trick.clear();
    for (const chair of this.hands.cards.keys()) this.clearPlace(chair);
    this.table.tell(...highestFact(this.house.records, this.trick));
  }

  private clearPlace(chair: number) {
    this.table.tell(...statusFact(chair, USER_STATUS_NULL));
    this.table.tell(...playFact(this.house.records, chair, []));
  }

  private ask(chair: number, seconds = this.house.seconds.play) {
    const { trick } = this;
    if (trick.highest) {
      // Within a trick, the player's earlier play or pass is removed before they answer again. On
      // a lead nothing is left to remove, since `clearTable` has emptied every place.
      trick.shown[chair] = undefined;
      this.clearPlace(chair);
    }
    const { house } = this;
    const buttons = house.buttons(!trick.highest, this.canBeat(chair));
    this.turn.ask(chair, seconds, buttons, trick.highest ? 0 : house.restingOnLead);
  }

  private canBeat(chair: number) {
    const { highest } = this.trick;
    return !highest || this.house.rules.hints(this.hands.cards[chair], highest).length > 0;
  }

  private refuse(chair: number) {
    const truth = (viewer: Viewer) => [
      playFact(this.house.records, chair, this.trick.shown[chair] ?? []),
      this.hands.factFor(viewer),
    ];
    // `tellEach` sends a viewer one message at a time, so it runs twice: first for what really
    // lies before the chair, then for the hand.
    for (const part of [0, 1]) {
      this.table.tellEach((viewer) => (viewer.chair === chair ? truth(viewer)[part] : undefined));
    }
    if (chair === this.turn.chair) this.turn.remind();
  }
}
