import { Component, easeIn, type Node, type PictureSource, Sprite, scaleTo } from '../../engine';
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
  /** Whether a card 0 lies face down, and not only leaves its slot empty. */
  showsBacks = false;
  /** Ends the steps of a deal that are still to come. */
  private steps: (() => void)[] = [];

  /** One for each card that the row can hold. */
  get slots(): readonly Node[] {
    return this.node.children;
  }

  /** Card by card, from the right. */
  deal(cards: readonly number[]) {
    this.show(cards);
    for (const [i, slot] of this.slots.slice(0, cards.length).entries()) {
      const { active } = slot;
      slot.active = false;
      this.steps.push(
        this.after(0.02 * (cards.length - i), () => {
          slot.active = active;
        }),
      );
    }
  }

  /** Puts the cards into the slots from `first` on. */
  show(cards: readonly number[], first = 0) {
    const { slots } = this;
    if (first + cards.length > slots.length)
      return console.error(`${this.node.path} has no room for ${cards.length} cards`);
    for (const end of this.steps.splice(0)) end();
    slots.forEach((slot, i) => {
      const card = cards[i - first];
      slot.active = this.showsBacks ? card !== undefined : Boolean(card);
      if (slot.active) slot.getComponent(Sprite)!.picture = this.cardAtlas(frameName(card));
    });
    this.spread(slots.filter((slot) => slot.active));
  }

  /** The cards fall on the table: strong plays from higher up. */
  land(from = 1.15, seconds = 0.13) {
    const { node } = this;
    node.stopAllActions();
    node.scale = from;
    node.runAction(scaleTo(seconds, 1).eased(easeIn));
  }

  /** The row gets more room, or less. */
  fit(longest: number) {
    this.longest = longest;
    this.spread(this.slots.filter(({ active }) => active));
  }

  protected spread(cards: readonly Node[]) {
    const { width } = this.slots[0] ?? this.node;
    const gaps = cards.length - 1;
    const step = Math.min(width * shownPart, (this.longest - width) / Math.max(1, gaps));
    const left = -this.node.anchorX * (gaps * step + width);
    for (const [i, card] of cards.entries()) card.x = left + i * step + width / 2;
  }
}
