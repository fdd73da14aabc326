import type { Component } from '../../../engine';
import type { TableSounds } from '../../../table/TableTraits';
import type { HintStore } from '../../hints';
import type { BombRules } from '../BombRules';
import type { BombRecords } from '../records';

/** The component with the own hand posts this after every change of the selection. */
export const TOUCHCARDSMESSAGE = 'TOUCHCARDSMESSAGE';

/** What a game of bombs brings to its table. */
export interface BombKind {
  readonly rules: BombRules;
  readonly hints: HintStore<number[]>;
  readonly records: BombRecords;
  /** Whether cards leave the hand only when the server has seen the play. */
  readonly waitsForServer?: boolean;
}

/** All cards of the table, as the game's own component draws them. */
export interface BombCards extends Component {
  /** Of the own hand; raised cards carry a mark above their byte. */
  getSelfHandCardData(): number[];
  getSelfCardNum(): number;
  getSelectCard(): number[];
  /** Those that were played leave the hand. */
  delSelectCard(cards: readonly number[]): void;
  clearAllCardUp(): void;
  setCardsUp(cards: readonly number[], up: boolean): void;
  setSelfHandCardCanTouch(on: boolean): void;
  /** What lies open before a view. */
  showOutCard(view: number, show: boolean, cards?: readonly number[]): void;
  getSelfOutCardData(): number[];
  getSelfOutCardNum(): number;
}

/** How a game shows the own hand. */
export interface OwnCards {
  deal(cards: readonly number[]): void;
  /** As the server holds them now. Cards that lie there already stay as they are, raised ones too. */
  update(cards: readonly number[]): void;
  /** Another player's, in place of the own ones. */
  showOther(cards: readonly number[]): void;
  hide(): void;
}

export interface BombSounds extends TableSounds {
  playMusic(name: string): void;
}
