/*
 * Runs one hand from the deal to the result. Chairs are first asked in turn, from the banker on,
 * whether they play alone; the first yes or the last refusal starts the play. From then on answers
 * go to the base class, and each play comes back through `played`, which feeds the awards and the
 * partners. Those two and the order in which players ran out give the points at the end. The same
 * state also rebuilds the view of someone who enters in the middle of a hand.
 */
import { fill } from '../../../src/base/record';
import { HAND_CARDS_TYPE_FIRST } from '../../../src/cards/bombCodes';
import type { Play } from '../../../src/cards/bombs/BombRules';
import { padded } from '../../../src/cards/cards';
import {
  BUTTON_POWER_NO_WRAPCARD,
  BUTTON_POWER_WRAPCARD,
  type CARD_TYPE,
} from '../../../src/Game108/common/GameDefine108';
import * as ids from '../../../src/Game108/common/GameMessage108';
import type { Packet } from '../../wire/packet';
import { BombHand } from '../bombs/BombHand';
import { Hands } from '../bombs/Hands';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { Awards } from './Awards';
import type { Deal } from './deal';
import { house } from './house';
import { Partners } from './Partners';
import { outcome } from './score';

const { KIND_WRAP_CARDS_NO, KIND_WRAP_CARDS_YES, KIND_WRAP_CARDS_CLEAR } = ids.KIND_WRAP;

/**
 * First each player may declare to play alone against the others. If none does, the banker's partner is the
 * player who holds the called card.
 */
export class Hand108 extends BombHand {
  /** Chairs that have declined to play alone. */
  readonly declined = new Set<number>();
  /**
   * Field initializers run after super(), so the table and the hands exist here, but the base
   * constructor must not use `partners` or `awards`.
   */
  readonly partners = new Partners(this.table, this.hands, this.dealt, this.banker);
  readonly awards = new Awards(this.table);

  constructor(
    table: GameTable,
    private readonly dealt: Deal,
    readonly banker: number,
    onEnd: () => void,
  ) {
    super(table, house, new Hands(dealt.hands, house.records), onEnd);
    // Set after super(), since `partners` does not exist before. The function looks the answer up
    // at each call, because trust can change once the called card is played.
    this.play.isPartner = (chair, other) => this.partners.trusts(chair, other);
  }

  /** Whether players are still being asked if they play alone. */
  get isWrapping() {
    // Derived from the two records of answers, so it turns false by itself with the first loner or
    // the last refusal.
    return this.partners.loner === undefined && this.declined.size < this.table.chairs;
  }

  protected deal() {
    const { table, hands } = this;
    table.tellEach((viewer) => hands.factFor(viewer, HAND_CARDS_TYPE_FIRST));
    for (const fact of this.restFacts) table.tell(...fact);
    table.tell(...this.awards.missionFact);
    this.layOpen();
  }

  protected begin() {
    this.askToWrap(this.banker);
  }

  protected override answer(chair: number, packet: Packet) {
    // While players are being asked, messages other than the answer are ignored, so no cards can
    // be played early.
    if (!this.isWrapping) super.answer(chair, packet);
    else if (packet.sub === ids.SUB_S_WRAP_CARDS) {
      // Any kind other than yes counts as a refusal.
      this.wrap(chair, packet.read(ids.struct_wrap_cards)._int_wrap_kind === KIND_WRAP_CARDS_YES);
    }
  }

  /** For an absent player the server declines to play alone, and plays the cards as usual. */
  protected override answerFor(chair: number) {
    if (this.isWrapping) this.wrap(chair, false);
    else super.answerFor(chair);
  }

  played(chair: number, { cards }: Play, type: CARD_TYPE) {
    this.layOpen(chair);
    this.awards.count(chair, type);
    this.partners.watch(chair, cards);
  }

  /** When a player wins a trick with their last cards, the partner leads. */
  heir(chair: number) {
    // Undefined while the partner is unknown, and also when the partner has no cards left and so
    // cannot lead.
    const partner = this.partners.knownPartnerOf(chair);
    return partner !== undefined && !this.hands.isEmpty(partner) ? partner : undefined;
  }

  isOver() {
    const { loner, side, others } = this.partners;
    const isOut = (chair: number) => this.hands.isEmpty(chair);
    // With a loner this is true from the start, so the question makes sense only once a player has
    // run out: that first one decides the hand. Otherwise one side has to be out completely.
    return loner !== undefined || side.every(isOut) || others.every(isOut);
  }

  protected result() {
    const { table, play, awards, hands } = this;
    const { side, loner } = this.partners;
    const { kind, points } = outcome(play.places, side, table.chairs, loner);
    const isForAwards = table.rules.jl === 1;
    // With `jl` at 1 only awards count: a seven bomb by chair 0 gives [6, -2, -2, -2], however the
    // hand ends.
    return {
      points: points.map((point, chair) => (isForAwards ? 0 : point) + awards.points[chair]),
      // The caller passes in the gold. Hands are padded to one fixed length, so the counts beside
      // them tell how many cards are real.
      tell: (_int_gold: number[]) =>
        table.tell(
          ids.SUB_S_GAME_FINISH,
          fill(ids.struct_game_finish, {
            _int_kind: kind,
            _int_gold,
            _byte_hand_cards: hands.cards.map((hand) => padded(hand, ids.MAX_HANDCARD_COUNT)),
            _int_hand_cards_count: hands.cards.map((hand) => hand.length),
          }),
        ),
    };
  }

  override factsFor(viewer: Viewer): GameMessage[] {
    // Undefined unless the viewer is out of cards, may see cards and has a known partner.
    const partners = this.partners.handFor(viewer);
    return [
      ...this.restFacts,
      this.awards.missionFact,
      ...this.awards.facts,
      ...(this.isWrapping ? [] : this.partners.facts),
      ...[...this.declined].filter(() => this.isWrapping).map((chair) => wrapFact(chair, KIND_WRAP_CARDS_NO)),
      ...super.factsFor(viewer),
      ...(partners ? [partners] : []),
    ];
  }

  private askToWrap(chair: number) {
    this.turn.ask(chair, house.seconds.play, BUTTON_POWER_WRAPCARD | BUTTON_POWER_NO_WRAPCARD);
  }

  private wrap(chair: number, isAlone: boolean) {
    // The turn is taken before the answer is recorded and the next chair asked, so that it does
    // not end the new turn.
    this.turn.take();
    this.table.tell(...wrapFact(chair, isAlone ? KIND_WRAP_CARDS_YES : KIND_WRAP_CARDS_NO));
    if (isAlone) this.partners.loner = chair;
    else this.declined.add(chair);
    // Reads the state changed just above. With banker 2 the chairs are asked in the order 2, 3, 0,
    // 1; the fourth refusal makes `isWrapping` false and starts the play.
    if (this.isWrapping) this.askToWrap((chair + 1) % this.table.chairs);
    else this.startPlay();
  }

  private startPlay() {
    this.table.tell(...wrapFact(this.banker, KIND_WRAP_CARDS_CLEAR));
    for (const fact of this.partners.facts) this.table.tell(...fact);
    // A loner leads instead of the banker.
    this.play.start(this.partners.loner ?? this.banker);
  }

  private get restFacts(): GameMessage[] {
    const { rest } = this.dealt;
    // Hands of 27 use up the whole double deck, so there is a message only for hands of 26, which
    // leave 4 cards.
    return rest.length ? [[ids.SUB_S_LEFT_CARDS, fill(ids.struct_fp_cards, { _byte_left_cards: rest })]] : [];
  }

  /** Writes the cards of these chairs, or of all, into the replay, where all hands lie open. */
  private layOpen(...chairs: number[]) {
    for (const _int_chair_id of chairs.length ? chairs : this.hands.cards.keys()) {
      const _byte_hand_cards = this.hands.cards[_int_chair_id];
      const _byte_hand_count = _byte_hand_cards.length;
      const open = fill(ids.struct_ming_cards, { _int_chair_id, _byte_hand_cards, _byte_hand_count });
      this.table.tellReplay(ids.SUB_S_MING_CARDS, open);
    }
  }
}

const wrapFact = (_int_chair_id: number, _int_wrap_kind: ids.KIND_WRAP): GameMessage => [
  ids.SUB_S_WRAP_CARDS,
  fill(ids.struct_wrap_cards, { _int_chair_id, _int_wrap_kind }),
];
