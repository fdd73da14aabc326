import { Component, type Label, type Node } from '../../../engine';
import type { Seat } from '../../../table/panels';
import type { SeatClock } from '../../../table/widgets/clocks/SeatClock';
import type { SeatHead } from '../../../table/widgets/seats/SeatHead';
import type { CardsLeft } from './CardsLeft';

/** One side of a card table: who sits there, what they said last, what they have left, and their clock. */
export class CardSeat extends Component implements Seat {
  static override id = 'CardSeat';
  m_pHeadNode!: SeatHead;
  m_pImgReady!: Node;
  /** Offers the seat while nobody has it; the own one is never free. */
  invite?: Node;
  clock!: SeatClock;
  /** Nobody counts the own cards. */
  cardsLeft: CardsLeft | null = null;
  /** What the player plays for, where each has a multiple of their own. */
  multiple: Label | null = null;
  /** Outlined words by the names of their nodes. */
  words: Node[] = [];

  /** One word at a time; without one the player is silent. */
  say(name = ''): void {
    for (const word of this.words) word.active = word.name === name;
  }

  /** Takes the word back if it is still there. */
  unsay(...names: readonly string[]): void {
    for (const word of this.words) if (names.includes(word.name)) word.active = false;
  }

  showMultiple(value?: number): void {
    if (!this.multiple) return;
    this.multiple.node.parent!.active = value !== undefined;
    this.multiple.text = value ?? '';
  }

  /** Nothing is left of the last hand. */
  clear(): void {
    this.say();
    this.showMultiple();
    this.cardsLeft?.hide();
    this.clock.KillClock();
  }
}
