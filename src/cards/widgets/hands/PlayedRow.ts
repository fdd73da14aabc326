import {
  Component,
  call,
  easeIn,
  type Node,
  type PictureSource,
  Sprite,
  scaleTo,
  sequence,
} from '../../../engine';
import { faceOf, frameName } from '../../cards';

/** Visible part of a card's width beside the next card. */
const shownPart = 0.46;
/** Part of the width that must be visible to read the rank. */
const rankPart = 0.3;
/** Scale and visible part of cards in several lines, which are used if the ranks would be covered in one. */
const inLines = { scale: 0.7, pitch: 0.4 } as const;

/**
 * A row of open cards at a seat. The anchor of its node decides whether the row begins, ends or has its
 * middle there. Long rows move closer together.
 */
export class PlayedRow extends Component {
  static override id = 'PlayedRow';
  cardAtlas!: PictureSource;
  /** Longest row. */
  longest = 420;
  /**
   * At a seat by the screen's edge: the start of the row, and the space that it leaves before the table's
   * middle.
   */
  side: { edge: number; middle: number } | null = null;
  /** Whether many cards may be shown in several lines. */
  wraps = false;
  /** Whether a card 0 is shown face down; otherwise its slot stays empty. */
  showsBacks = false;
  /** Functions that cancel the remaining steps of a deal. */
  private steps: (() => void)[] = [];
  /** Whether all cards have one rank, so that seeing the last one is enough. */
  private isOneRank = false;

  override onLoad() {
    if (this.side) this.node.parent!.on('size', () => this.fit(this.longest), this);
  }

  /** The nodes for cards. */
  get slots(): readonly Node[] {
    return this.node.children;
  }

  /** Deals the cards one by one, from the right. */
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

  /** Lets the cards fall on the table; strong plays from higher up. */
  land(from = 1.15, seconds = 0.13) {
    const { node } = this;
    node.stopAllActions();
    node.scale = from;
    // A screen that changes its shape meanwhile places the row by the size that it has in that moment.
    const settle = call(() => node.realign());
    node.runAction(sequence(scaleTo(seconds, 1).eased(easeIn), settle));
  }

  /** Changes the longest row. */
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

/** Puts the newest play above the others, which are children of the same node. */
export function layOnTop(play: Node) {
  const others = play.parent!.children.filter((other) => other !== play);
  play.zIndex = 1 + Math.max(0, ...others.map(({ zIndex }) => zIndex));
}
