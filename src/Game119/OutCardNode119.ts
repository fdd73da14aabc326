import { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import type { Node } from '../engine';
import type { RetOutComb } from './common/GameDef119';
import { cardsOf } from './common/plays119';

/**
 * The cards that a seat has played in a trick. The best play has a seal on its last card; the cards of the
 * last trick are darkened.
 */
export class OutCardNode extends PlayedRow {
  static override id = 'OutCardNode119';
  /** The seal. */
  flag!: Node;
  private codes: readonly number[] = [];

  /** The nodes for cards, without the seal that lies on them. */
  override get slots(): readonly Node[] {
    return this.node.child('cards').children;
  }

  set_out_cards_ex(play: RetOutComb, isBest = false) {
    this.lay(cardsOf(play), false);
    this.land();
    this.show_max_flag(isBest);
  }

  set_out_cards(cards: readonly number[], count: number) {
    this.lay(cards.slice(0, Math.max(0, count)), true);
  }

  show_max_flag(isBest: boolean) {
    const last = this.slots.findLast(({ active }) => active);
    this.flag.active = isBest && last !== undefined;
    if (last) this.flag.setPosition(last.x + last.width / 2 - 16, last.height / 2 - 14);
  }

  get_out_cards() {
    return [...this.codes];
  }

  Clear() {
    this.lay([], false);
  }

  private lay(cards: readonly number[], isPast: boolean) {
    this.codes = cards.filter(Boolean).slice(0, this.slots.length);
    this.show(this.codes);
    for (const slot of this.slots) slot.tint = isPast ? 0xa8b4bc : 0xffffff;
    this.show_max_flag(false);
  }
}
