import { USER_IDE_BANKER, USER_IDE_PARTNER, USER_IDE_WRAPER } from '../../../src/Game119/common/GameDef119';
import { identity } from '../../../src/Game119/common/GameMessage119';
import type { GameMessage, Viewer } from '../TableGame';
import { type Cards, countOf, tenOf } from './Cards';
import { identityFact } from './facts';

const { KIND_WRAP_MING, KIND_WRAP_AN } = identity;

/** The two sides of a hand: banker and partner, or one player alone, against the others. */
export class Roles {
  constructor(
    readonly banker: number,
    /** Undefined when the banker plays alone. */
    readonly partner?: number,
    /** Whether all players know that the banker plays alone. */
    readonly isOpen = false,
  ) {}

  /**
   * The banker's partner holds the other ten of trump, or sits opposite if the banker has both. If that ten
   * lies at the bottom, the banker plays alone, and only the banker knows.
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
