/*
 * Carries the wrap question in both directions. A pressed button leads through ask or decline to
 * one shared answer method, which sends the choice and then updates the own display; messages
 * bring the answers of the players, clear them, or withdraw an open question. A choice to wrap
 * needs a second confirmation, a refusal is sent at once.
 */
import { fill, set } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import { BUTTON_POWER_NO_WRAPCARD, BUTTON_POWER_PASS, BUTTON_POWER_WRAPCARD } from '../common/GameDefine108';
import {
  KIND_WRAP,
  SELFVIEWSEAT,
  SUB_S_BUTTON_POWER,
  SUB_S_WRAP_CARDS,
  struct_button_power,
  struct_wrap_cards,
} from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';

const { KIND_WRAP_CARDS_NO, KIND_WRAP_CARDS_YES, KIND_WRAP_CARDS_CLEAR } = KIND_WRAP;
const DECLINED = 'BuBao';
const ARE_YOU_SURE = '是否确定包牌？';

/** The offer to play alone against all others, before the first lead. */
export class Wrapping implements Concern {
  constructor(private readonly table: GameScene108) {
    // Ties button names to their bits in the power mask; of these, only wrap and nowrap have a
    // handler in this class.
    set(table.powerButtons.turn, {
      wrap: BUTTON_POWER_WRAPCARD,
      nowrap: BUTTON_POWER_NO_WRAPCARD,
      pass: BUTTON_POWER_PASS,
    });
  }

  readonly plays = {
    [SUB_S_BUTTON_POWER]: reader(struct_button_power, ({ _int_visible_power: buttons }) => {
      // The power is a bit mask. Once it lacks the wrap bit, a question still open would come too
      // late.
      if (!(buttons & BUTTON_POWER_WRAPCARD)) this.table.m_pDialogLayer.takeBack(ARE_YOU_SURE);
    }),
    [SUB_S_WRAP_CARDS]: reader(struct_wrap_cards, ({ _int_chair_id: chair, _int_wrap_kind: answer }) => {
      if (answer === KIND_WRAP_CARDS_CLEAR) this.clearAnswers();
      else this.tell(this.table.viewOf(chair), answer);
    }),
  };
  readonly obeys = {
    wrap: () => this.ask(),
    nowrap: () => this.decline(),
  };

  clear() {
    this.hideButtons();
  }

  ask() {
    // Cancelling sends nothing and the buttons stay, so the player can still choose either answer.
    this.table.choose(ARE_YOU_SURE, ['确定', () => this.declare()], ['取消', () => {}]);
  }

  declare() {
    this.answer(KIND_WRAP_CARDS_YES);
  }

  decline() {
    this.answer(KIND_WRAP_CARDS_NO);
  }

  private answer(_int_wrap_kind: KIND_WRAP) {
    const { table } = this;
    const _int_chair_id = table.get_self_chair_id();
    const answer = fill(struct_wrap_cards, { _int_chair_id, _int_wrap_kind });
    // If nothing was sent, the buttons and the clock stay as they are and the player can try
    // again.
    if (!table.sendPlay(SUB_S_WRAP_CARDS, answer)) return;
    this.sound(SELFVIEWSEAT, _int_wrap_kind);
    this.hideButtons();
    table.clocks.stop(SELFVIEWSEAT);
  }

  /** Shows a player's answer. The sound of the own one was played when the button was pressed. */
  private tell(view: number, answer: KIND_WRAP) {
    if (answer === KIND_WRAP_CARDS_NO) this.table.players[view]?.say(DECLINED);
    if (view !== SELFVIEWSEAT) this.sound(view, answer);
  }

  private sound(view: number, answer: KIND_WRAP) {
    this.table.call(view, answer === KIND_WRAP_CARDS_YES ? 'wrap' : 'no_wrap');
  }

  private clearAnswers() {
    for (const seat of this.table.players) seat.unsay(DECLINED);
  }

  private hideButtons() {
    for (const name of ['wrap', 'nowrap']) this.table.btnNode.child(name).active = false;
  }
}
