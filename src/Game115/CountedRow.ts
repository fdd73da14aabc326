import type { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import { Component, type Label, type Node } from '../engine';

const digits = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
const firstCounted = 4;
/** Shortest length of the ribbon, as a part of its whole length, and the growth for each further card. */
const shortest = 0.34;
const growth = 0.04;

/** A number of cards in words: 四张, 十一张, 二十八张. */
function inWords(count: number) {
  const tens = Math.floor(count / 10);
  return `${tens > 1 ? digits[tens] : ''}${tens ? '十' : ''}${digits[count % 10]}张`;
}

/** A player's played cards. From four cards on a ribbon shows their number. */
export class CountedRow extends Component {
  static override id = 'CountedRow115';
  cards!: PlayedRow;
  m_pImgOutNumBg!: Node;
  m_pTextOutNum!: Label;
  /** Number of cards from which the ribbon is as long as the row. */
  longFrom = 11;
  /** Whether the row is at the right, where it ends in the last slot. */
  isRight = false;

  show(cards: readonly number[], isCounted: boolean) {
    const { slots } = this.cards;
    if (cards.length > slots.length) return console.error(`No room for a play of ${cards.length} cards`);
    this.node.active = cards.length > 0;
    this.cards.show(cards, this.isRight ? slots.length - cards.length : 0);
    this.show_out_cards_num(isCounted ? cards.length : 0);
  }

  private show_out_cards_num(count: number) {
    const { m_pImgOutNumBg: ribbon, m_pTextOutNum: label } = this;
    ribbon.active = label.node.active = count >= firstCounted;
    if (!ribbon.active) return;
    const shown = this.cards.slots.filter(({ active }) => active);
    ribbon.x = label.node.x = (shown[0].x + shown[shown.length - 1].x) / 2;
    ribbon.scaleX = count < this.longFrom ? shortest + growth * (count - firstCounted) : 1;
    label.text = inWords(count);
  }
}
