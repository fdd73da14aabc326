import { Component, type Node, type PictureSource, Sprite } from '../../engine';
import { frameName } from '../cards';

/** How much of its width a card shows beside the next one. */
const shownPart = 0.46;

/**
 * Cards that lie open before a seat. The row begins, ends or has its middle at the node, as the node's
 * anchor says; long rows move closer together.
 */
export class PlayedRow extends Component {
  static override id = 'PlayedRow';
  cardAtlas!: PictureSource;
  /** Room for the whole row. */
  longest = 420;

  /** One for each card that the row can hold. */
  get slots(): readonly Node[] {
    return this.node.children;
  }

  /** Puts the cards into the slots from `first` on; a card 0 leaves its slot empty. */
  show(cards: readonly number[], first = 0) {
    const { slots } = this;
    if (first + cards.length > slots.length)
      return console.error(`${this.node.path} has no room for ${cards.length} cards`);
    slots.forEach((slot, i) => {
      const card = cards[i - first] || 0;
      slot.active = card !== 0;
      if (card) slot.getComponent(Sprite)!.picture = this.cardAtlas(frameName(card));
    });
    this.spread(slots.filter((slot) => slot.active));
  }

  private spread(cards: readonly Node[]) {
    const { width } = this.slots[0] ?? this.node;
    const gaps = cards.length - 1;
    const step = Math.min(width * shownPart, (this.longest - width) / Math.max(1, gaps));
    const left = -this.node.anchorX * (gaps * step + width);
    for (const [i, card] of cards.entries()) card.x = left + i * step + width / 2;
  }
}
