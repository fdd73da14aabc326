import { Component } from '../../engine';

/** Hears what the bank answers. */
export abstract class class_game_aux_callback extends Component {
  abstract on_notice_gold(gold: number): void;
  abstract on_notice_bank_gold(gold: number): void;
  /** What the user carries and what lies in the bank, after either move. */
  abstract on_notice_tran_gold(carried: number, bank: number): void;
  abstract on_notice_error(text: string): void;
}
