import type { Component } from '../../../engine';
import type { TableSounds } from '../../../table/TableTraits';
import type { HintStore } from '../../hints';
import type { BombRules } from '../BombRules';
import type { BombRecords } from '../records';

/** The own hand posts this after every change of the selection. */
export const TOUCHCARDSMESSAGE = 'TOUCHCARDSMESSAGE';

/** The properties of a game of bombs. */
export interface BombKind {
  readonly rules: BombRules;
  readonly hints: HintStore<number[]>;
  readonly records: BombRecords;
  /** Whether played cards leave the hand only after the server's confirmation. */
  readonly waitsForServer?: boolean;
}

/** The cards of a table, which each game draws with a component of its own. */
export interface BombCards extends Component {
  /** Cards of the own hand. Raised ones have a mark above their byte. */
  getSelfHandCardData(): number[];
  getSelfCardNum(): number;
  getSelectCard(): number[];
  /** Removes played cards from the hand. */
  delSelectCard(cards: readonly number[]): void;
  clearAllCardUp(): void;
  setCardsUp(cards: readonly number[], up: boolean): void;
  setSelfHandCardCanTouch(on: boolean): void;
  /** Shows or hides the played cards of a view. */
  showOutCard(view: number, show: boolean, cards?: readonly number[]): void;
  getSelfOutCardData(): number[];
  getSelfOutCardNum(): number;
}

/** Shows the own hand in the way of the game. */
export interface OwnCards {
  deal(cards: readonly number[]): void;
  /** Shows the hand as the server has it. Cards that are already there keep their state, also raised ones. */
  update(cards: readonly number[]): void;
  /** Shows the hand of another player in place of the own one. */
  showOther(cards: readonly number[]): void;
  hide(): void;
}

export interface BombSounds extends TableSounds {
  playMusic(name: string): void;
}
