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

/**
 * The two sides: the banker and the player who holds the called card, or one player alone against the others.
 */
export class Partners {
  loner?: number;
  /** True once the called card has been played, which shows who the partner is. */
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

  /** The partner of a chair; undefined until the called card has been played. */
  knownPartnerOf(chair: number) {
    return this.isKnown ? this.partnerOf(chair) : undefined;
  }

  /**
   * Whether a player knows the other as partner. The holder of the called card knows the banker from the
   * start.
   */
  trusts(chair: number, other: number) {
    if (this.loner !== undefined) return chair !== this.loner && other !== this.loner;
    return (this.isKnown || chair === this.dealt.partner) && this.partnerOf(chair) === other;
  }

  /** Follows each play: the called card among it reveals the partner. */
  watch(chair: number, cards: readonly number[]) {
    const { partner, called } = this.dealt;
    if (this.loner === undefined && !this.isKnown && chair === partner && cards.includes(called)) {
      this.isKnown = true;
      this.table.tell(...roleFact(partner, USER_IDE_PARTNER));
    }
    this.table.tellEach((viewer) => this.handFor(viewer));
  }

  /** A player without cards sees the hand of the partner. */
  handFor({ chair, seesCards }: Viewer): GameMessage | undefined {
    const partner = this.hands.isEmpty(chair) && seesCards ? this.knownPartnerOf(chair) : undefined;
    if (partner === undefined) return undefined;
    return this.hands.fact(chair, this.hands.cards[partner], HAND_CARDS_TYPE_OTHER);
  }

  /** The banker is told before the partner, as clients expect it. */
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
