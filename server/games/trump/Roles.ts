import { USER_IDE_BANKER, USER_IDE_PARTNER, USER_IDE_WRAPER } from '../../../src/Game119/common/GameDef119';
import { identity } from '../../../src/Game119/common/GameMessage119';
import type { GameMessage, Viewer } from '../TableGame';
import { type Cards, countOf, tenOf } from './Cards';
import { identityFact } from './facts';

const { KIND_WRAP_MING, KIND_WRAP_AN } = identity;

/** Who plays with whom. */
export class Roles {
  constructor(
    readonly banker: number,
    /** Nobody, when one plays alone. */
    readonly partner?: number,
    /** Everybody knows that one plays alone. */
    readonly isOpen = false,
  ) {}

  /**
   * The partner is whoever holds the other ten of trump, or sits opposite when the banker has both. A banker who is to
   * find it at the bottom plays alone, and keeps it secret.
   */
  static of(banker: number, color: number, { hands }: Cards) {
    const ten = tenOf(color);
    if (countOf(hands[banker], ten) > 1) return new Roles(banker, (banker + 2) % hands.length);
    const partner = hands.findIndex((hand, chair) => chair !== banker && hand.includes(ten));
    return new Roles(banker, partner < 0 ? undefined : partner);
  }

  get isAlone() {
    return this.partner === undefined;
  }

  isBankers(chair: number) {
    return chair === this.banker || chair === this.partner;
  }

  areFriends(chair: number, other: number) {
    return this.isBankers(chair) === this.isBankers(other);
  }

  facts(viewer: Viewer, isNew = false): GameMessage[] {
    const { banker, partner, isOpen } = this;
    if (isOpen) return [identityFact(banker, USER_IDE_WRAPER, KIND_WRAP_MING)];
    const known = identityFact(banker, USER_IDE_BANKER);
    if (partner !== undefined) {
      return [known, identityFact(partner, USER_IDE_PARTNER, identity.KIND_WRAP_NOBAO, isNew)];
    }
    return viewer.chair === banker ? [known, identityFact(banker, USER_IDE_WRAPER, KIND_WRAP_AN)] : [known];
  }
}
