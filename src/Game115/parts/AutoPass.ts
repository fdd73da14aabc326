/*
 * Answers each power message by ending the last notice and, if the pass bit is set, showing a new
 * one on the hand, which leads to a pass after the delay unless the user only watches.
 */
import { type Concern, reader } from '../../table/Concern';
import { BUTTON_HINT_PASS } from '../common/GameDefine115';
import { SUB_S_BUTTON_POWER, struct_button_power } from '../common/GameMessage115';
import type { GameScene115 } from '../GameScene115';

/** Seconds to read the notice. */
const delay = 1;

/** Passes automatically for a player without any card that beats the trick. */
export class AutoPass implements Concern {
  /**
   * Does nothing until a timer has been started, so clear() may run before the first notice.
   */
  private cancel = () => {};

  constructor(private readonly table: GameScene115) {}

  readonly plays = {
    [SUB_S_BUTTON_POWER]: reader(struct_button_power, (power) => {
      // Comes first, because a pass still waiting from an earlier message could otherwise go out
      // during the new one.
      this.clear();
      if (power._int_visible_power & BUTTON_HINT_PASS) this.begin();
    }),
  };

  clear() {
    const { m_pNoPassFlag1, m_pNoPassFlag2 } = this.table.cardMgr;
    this.cancel();
    m_pNoPassFlag1.active = m_pNoPassFlag2.active = false;
  }

  on_auto_pass() {
    const { ownTurn, sounds } = this.table;
    if (ownTurn.sendPass()) sounds.playMusic('guopai');
  }

  private begin() {
    const { cardMgr, isWatching } = this.table;
    const flag = cardMgr.isPiled ? cardMgr.m_pNoPassFlag1 : cardMgr.m_pNoPassFlag2;
    flag.active = true;
    if (!isWatching) this.cancel = this.table.after(delay, () => this.on_auto_pass());
  }
}
