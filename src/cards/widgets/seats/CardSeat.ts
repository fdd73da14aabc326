import { Component, type Label, type Node } from '../../../engine';
import type { Seat } from '../../../table/Seat';
import type { SeatClock } from '../../../table/widgets/clocks/SeatClock';
import type { SeatHead } from '../../../table/widgets/seats/SeatHead';
import type { CardsLeft } from './CardsLeft';

/** A side of a card table, with the player's head, last words, number of cards, and clock. */
export class CardSeat extends Component implements Seat {
  static override id = 'CardSeat';
  m_pHeadNode!: SeatHead;
  m_pImgReady!: Node;
  /** Button for an empty seat; the own seat has none. */
  invite?: Node;
  clock!: SeatClock;
  /** Missing at the own seat. */
  cardsLeft: CardsLeft | null = null;
  /** The player's multiple, in games where each has one. */
  multiple: Label | null = null;
  /** The words that can be said, by the names of their nodes. */
  words: Node[] = [];

  /** Shows one word and hides the others; without a name hides all. */
  say(name = '') {
    for (const word of this.words) word.active = word.name === name;
  }

  says(name: string) {
    return this.words.some((word) => word.name === name && word.active);
  }

  /** Hides these words. */
  unsay(...names: readonly string[]) {
    for (const word of this.words) if (names.includes(word.name)) word.active = false;
  }

  showMultiple(value?: number) {
    if (!this.multiple) return;
    this.multiple.node.parent!.active = value !== undefined;
    this.multiple.text = value ?? '';
  }

  /** Removes everything of the last hand. */
  clear() {
    this.say();
    this.showMultiple();
    this.cardsLeft?.hide();
    this.clock.KillClock();
  }
}
