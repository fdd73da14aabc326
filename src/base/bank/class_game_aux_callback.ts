import { Component } from '../../engine';

/** Gets the answers of the bank. */
export abstract class class_game_aux_callback extends Component {
  abstract on_notice_gold(gold: number): void;
  abstract on_notice_bank_gold(gold: number): void;
  /** The gold that the user carries and the gold in the bank, after a transfer in either direction. */
  abstract on_notice_tran_gold(carried: number, bank: number): void;
  abstract on_notice_error(text: string): void;
}
