import { HAND_CARDS_TYPE_FIRST, HAND_CARDS_TYPE_OTHER } from '../../../src/cards/bombCodes';
import type { Play } from '../../../src/cards/bombs/BombRules';
import { padded } from '../../../src/cards/cards';
import {
  BUTTON_POWER_NO_WRAPCARD,
  BUTTON_POWER_WRAPCARD,
  type CARD_TYPE,
  USER_IDE_BANKER,
  USER_IDE_PARTNER,
  USER_IDE_WRAPER,
} from '../../../src/Game108/common/GameDefine108';
import * as ids from '../../../src/Game108/common/GameMessage108';
import { fill, type Packet } from '../../wire/packet';
import { BombHand } from '../bombs/BombHand';
import { Hands } from '../bombs/Hands';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { Awards } from './Awards';
import type { Deal } from './deal';
import { house } from './house';
import { outcome } from './score';

const { KIND_WRAP_CARDS_NO, KIND_WRAP_CARDS_YES, KIND_WRAP_CARDS_CLEAR } = ids.KIND_WRAP;

/** First everybody may take on the others alone. If nobody does, the banker plays with whoever holds the called card. */
export class Hand108 extends BombHand {
  /** By chair, until the first lead. */
  readonly declined = new Set<number>();
  loner?: number;
  isPartnerKnown = false;
  readonly awards = new Awards(this.table);

  constructor(
    table: GameTable,
    private readonly dealt: Deal,
    readonly banker: number,
    onEnd: () => void,
  ) {
    super(table, house, new Hands(dealt.hands, house.records), onEnd);
    this.play.isPartner = (chair, other) => this.trusts(chair, other);
  }

  /** Whether somebody may still declare. */
  get isWrapping() {
    return this.loner === undefined && this.declined.size < this.table.chairs;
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
    if (!this.isWrapping) super.answer(chair, packet);
    else if (packet.sub === ids.SUB_S_WRAP_CARDS) {
      this.wrap(chair, packet.read(ids.struct_wrap_cards)._int_wrap_kind === KIND_WRAP_CARDS_YES);
    }
  }

  /** The server never commits a player who is away. */
  protected override answerFor(chair: number) {
    if (this.isWrapping) this.wrap(chair, false);
    else super.answerFor(chair);
  }

  played(chair: number, { cards }: Play, type: CARD_TYPE) {
    this.layOpen(chair);
    this.awards.count(chair, type);
    if (this.loner === undefined && !this.isPartnerKnown && chair === this.dealt.partner) {
      if (cards.includes(this.dealt.called)) this.reveal();
    }
    for (const watcher of this.hands.cards.keys()) if (this.hands.isEmpty(watcher)) this.showPartner(watcher);
  }

  /** Whoever has won the last trick with the last cards leaves the lead to the partner. */
  heir(chair: number) {
    const partner = this.partnerOf(chair);
    return partner !== undefined && !this.hands.isEmpty(partner) ? partner : undefined;
  }

  isOver() {
    const { places } = this.play;
    if (this.loner !== undefined) return places.length > 0;
    const isOut = (chair: number) => places.includes(chair);
    return this.side.every(isOut) || this.others.every(isOut);
  }

  protected result() {
    const { table, play, awards, hands } = this;
    const { kind, points } = outcome(play.places, this.side, table.chairs, this.loner);
    const isForAwards = table.rules.jl === 1;
    return {
      points: points.map((point, chair) => (isForAwards ? 0 : point) + awards.points[chair]),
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
    const partners = this.hands.isEmpty(viewer.chair) && this.partnersHand(viewer);
    return [
      ...this.restFacts,
      this.awards.missionFact,
      ...this.awards.facts,
      ...(this.isWrapping ? [] : this.roleFacts),
      ...[...this.declined].filter(() => this.isWrapping).map((chair) => wrapFact(chair, KIND_WRAP_CARDS_NO)),
      ...super.factsFor(viewer),
      ...(partners ? [partners] : []),
    ];
  }

  private askToWrap(chair: number) {
    this.turn.ask(chair, house.seconds.play, BUTTON_POWER_WRAPCARD | BUTTON_POWER_NO_WRAPCARD);
  }

  private wrap(chair: number, isAlone: boolean) {
    this.turn.take();
    this.table.tell(...wrapFact(chair, isAlone ? KIND_WRAP_CARDS_YES : KIND_WRAP_CARDS_NO));
    if (isAlone) this.loner = chair;
    else this.declined.add(chair);
    if (this.isWrapping) this.askToWrap((chair + 1) % this.table.chairs);
    else this.startPlay();
  }

  private startPlay() {
    this.table.tell(...wrapFact(this.banker, KIND_WRAP_CARDS_CLEAR));
    for (const fact of this.roleFacts) this.table.tell(...fact);
    this.play.start(this.loner ?? this.banker);
  }

  /** The banker comes before the partner. */
  private get roleFacts(): GameMessage[] {
    const { loner, banker, dealt } = this;
    if (loner !== undefined) return [roleFact(loner, USER_IDE_WRAPER)];
    const partner = fill(ids.struct_partner_card, { _byte_partner_card: dealt.called });
    return [
      [ids.SUB_S_GAME_BANKER, fill(ids.struct_game_banker, { _int_banker_chair_id: banker })],
      roleFact(banker, USER_IDE_BANKER),
      [ids.SUB_S_PARTNER_CARD, partner],
      ...(this.isPartnerKnown ? [roleFact(dealt.partner, USER_IDE_PARTNER)] : []),
    ];
  }

  private reveal() {
    this.isPartnerKnown = true;
    this.table.tell(...roleFact(this.dealt.partner, USER_IDE_PARTNER));
  }

  private get side() {
    return [this.banker, this.dealt.partner];
  }

  private get others() {
    return [...this.hands.cards.keys()].filter((chair) => !this.side.includes(chair));
  }

  private partnerOf(chair: number) {
    if (this.loner !== undefined) return undefined;
    return (this.side.includes(chair) ? this.side : this.others).find((other) => other !== chair);
  }

  /** The partner knows the banker from the start; everybody else has to wait. */
  private trusts(chair: number, other: number) {
    if (this.loner !== undefined) return chair !== this.loner && other !== this.loner;
    return (this.isPartnerKnown || chair === this.dealt.partner) && this.partnerOf(chair) === other;
  }

  /** Who has no cards left looks on from behind the partner. */
  private showPartner(chair: number) {
    this.table.tellEach((viewer) => (viewer.chair === chair ? this.partnersHand(viewer) : undefined));
  }

  private partnersHand({ chair, seesCards }: Viewer): GameMessage | undefined {
    const partner = this.isPartnerKnown ? this.partnerOf(chair) : undefined;
    const hand = partner === undefined || !seesCards ? [] : this.hands.cards[partner];
    return hand.length ? this.hands.fact(chair, hand, HAND_CARDS_TYPE_OTHER) : undefined;
  }

  private get restFacts(): GameMessage[] {
    const { rest } = this.dealt;
    return rest.length ? [[ids.SUB_S_LEFT_CARDS, fill(ids.struct_fp_cards, { _byte_left_cards: rest })]] : [];
  }

  /** Who watches the hand later sees everybody's cards. */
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

const roleFact = (_int_chair_id: number, _int_identity: number): GameMessage => [
  ids.SUB_S_USER_IDENTITY,
  fill(ids.struct_user_identity, { _bool_ani: 1, _int_chair_id, _int_identity }),
];
