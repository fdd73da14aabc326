import { fill } from '../../../src/base/record';
import { HAND_CARDS_TYPE_OTHER } from '../../../src/cards/bombCodes';
import {
  USER_IDE_BANKER,
  USER_IDE_PARTNER,
  USER_IDE_WRAPER,
} from '../../../src/Game108/common/GameDefine108';
import * as ids from '../../../src/Game108/common/GameMessage108';
import type { Hands } from '../bombs/Hands';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import type { Deal } from './deal';

/** Who plays with whom: the banker with whoever holds the called card, or one player alone against all. */
export class Partners {
  loner?: number;
  /** The called card has been played: everybody knows. */
  isKnown = false;

  constructor(
    private readonly table: GameTable,
    private readonly hands: Hands,
    private readonly dealt: Deal,
    private readonly banker: number,
  ) {}

  get side() {
    return [this.banker, this.dealt.partner];
  }

  get others() {
    return [...this.hands.cards.keys()].filter((chair) => !this.side.includes(chair));
  }

  /** Nobody's, before everybody knows. */
  knownPartnerOf(chair: number) {
    return this.isKnown ? this.partnerOf(chair) : undefined;
  }

  /** The partner knows the banker from the start; everybody else has to wait. */
  trusts(chair: number, other: number) {
    if (this.loner !== undefined) return chair !== this.loner && other !== this.loner;
    return (this.isKnown || chair === this.dealt.partner) && this.partnerOf(chair) === other;
  }

  /** Somebody has played: it may have been the called card. */
  watch(chair: number, cards: readonly number[]) {
    const { partner, called } = this.dealt;
    if (this.loner === undefined && !this.isKnown && chair === partner && cards.includes(called)) {
      this.isKnown = true;
      this.table.tell(...roleFact(partner, USER_IDE_PARTNER));
    }
    this.table.tellEach((viewer) => this.handFor(viewer));
  }

  /** Who has no cards left looks on from behind the partner. */
  handFor({ chair, seesCards }: Viewer): GameMessage | undefined {
    const partner = this.hands.isEmpty(chair) && seesCards ? this.knownPartnerOf(chair) : undefined;
    if (partner === undefined) return undefined;
    return this.hands.fact(chair, this.hands.cards[partner], HAND_CARDS_TYPE_OTHER);
  }

  /** The banker comes before the partner. */
  get facts(): GameMessage[] {
    const { loner, banker, dealt } = this;
    if (loner !== undefined) return [roleFact(loner, USER_IDE_WRAPER)];
    return [
      [ids.SUB_S_GAME_BANKER, fill(ids.struct_game_banker, { _int_banker_chair_id: banker })],
      roleFact(banker, USER_IDE_BANKER),
      [ids.SUB_S_PARTNER_CARD, fill(ids.struct_partner_card, { _byte_partner_card: dealt.called })],
      ...(this.isKnown ? [roleFact(dealt.partner, USER_IDE_PARTNER)] : []),
    ];
  }

  private partnerOf(chair: number) {
    return (this.side.includes(chair) ? this.side : this.others).find((other) => other !== chair);
  }
}

const roleFact = (_int_chair_id: number, _int_identity: number): GameMessage => [
  ids.SUB_S_USER_IDENTITY,
  fill(ids.struct_user_identity, { _bool_ani: 1, _int_chair_id, _int_identity }),
];
