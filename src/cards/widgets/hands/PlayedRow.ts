import { Component, easeIn, type Node, type PictureSource, Sprite, scaleTo } from '../../../engine';
import { faceOf, frameName } from '../../cards';

/** How much of its width a card shows beside the next one. */
const shownPart = 0.46;
/** So much of it has to be free for its rank to be read. */
const rankPart = 0.3;
/** Cards that would hide their ranks lie so much smaller, in lines that show no more than these. */
const inLines = { scale: 0.7, pitch: 0.4 } as const;

/**
 * Cards that lie open before a seat. The row begins, ends or has its middle at the node, as the node's
 * anchor says; long rows move closer together.
 */
export class PlayedRow extends Component {
  static override id = 'PlayedRow';
  cardAtlas!: PictureSource;
  /** Room for the whole row. */
  longest = 420;
  /** Beside a seat at the screen's edge: where the row begins, and what it leaves free before the middle. */
  side: { edge: number; middle: number } | null = null;
  /** Whether many cards may lie in several lines. */
  wraps = false;
  /** Whether a card 0 lies face down, and not only leaves its slot empty. */
  showsBacks = false;
  /** Ends the steps of a deal that are still to come. */
  private steps: (() => void)[] = [];
  /** The last card tells what all of them are. */
  private isOneRank = false;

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
    this.isOneRank = new Set(cards.map(faceOf)).size === 1;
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
    const { width, height } = this.slots[0] ?? this.node;
    const { room } = this;
    const isCrowded = room - width < (cards.length - 1) * width * rankPart;
    const isWrapped = this.wraps && isCrowded && !this.isOneRank;
    const scale = isWrapped ? inLines.scale : 1;
    const cardWidth = scale * width;
    const most = isWrapped ? 1 + Math.floor((room - cardWidth) / (cardWidth * rankPart)) : cards.length;
    const inLine = Math.ceil(cards.length / Math.max(1, Math.ceil(cards.length / most)));
    const gaps = inLine - 1;
    const step = Math.min(cardWidth * shownPart, (room - cardWidth) / Math.max(1, gaps));
    const left = -this.node.anchorX * (gaps * step + cardWidth) + cardWidth / 2;
    for (const [i, card] of cards.entries()) {
      const line = Math.floor(i / inLine);
      card.scale = scale;
      card.setPosition(left + (i % inLine) * step, height * ((1 - scale) / 2 - line * scale * inLines.pitch));
    }
  }

  private get room() {
    const { longest, side, node } = this;
    return side ? Math.min(longest, node.parent!.width / 2 - side.edge - side.middle) : longest;
  }
}

/** What was played last lies on top of the other plays, with which it shares a node. */
export function layOnTop(play: Node) {
  const others = play.parent!.children.filter((other) => other !== play);
  play.zIndex = 1 + Math.max(0, ...others.map(({ zIndex }) => zIndex));
}
