import { putClockBeforeReady } from '../../cards/widgets/buttons/turnButtons';
import { type Concern, reader } from '../../table/Concern';
import {
  BUTTON_POWER_START,
  GAME_STATUS_CHOOSE_ZHU,
  GAME_STATUS_KOUDI,
  VIEW_INDEX_0,
  VIEW_INDEX_SELF,
} from '../common/GameDef119';
import * as ids from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';

/** The texts that the others read while a player decides. */
const waits: Record<number, string> = {
  [GAME_STATUS_KOUDI]: '正在等待庄家扣底。。。',
  [GAME_STATUS_CHOOSE_ZHU]: '等待庄家选主中。。。',
};
/** Place of the clock behind the choice of trump, which leaves no room before it. */
const BEHIND_CHOICE = 447;

/** The clocks of the seats. */
export class Clocks implements Concern {
  private home = 0;

  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_GAME_CLOCK]: reader(ids.struct_game_clock, ({ _int_chair_id, _int_clock }) =>
      this.hear(_int_chair_id, _int_clock),
    ),
    [ids.SUB_S_BUTTON_POWER]: reader(ids.struct_button_power, ({ _int_visible_power, _int_enable_power }) => {
      const isOffered = _int_visible_power & _int_enable_power & BUTTON_POWER_START;
      if (isOffered) this.waitForReady();
    }),
  };

  load() {
    this.home = this.table.m_pClockNode[VIEW_INDEX_SELF].node.x;
    this.clear();
  }

  /** In replays the far player's clock is below the picture, because the open hand lies beside that. */
  enter() {
    if (!this.table.isReplay) return;
    const { node } = this.table.m_pClockNode[VIEW_INDEX_0];
    node.align = { centerX: 203, top: 166 };
    node.realign();
  }

  clear() {
    for (const view of this.table.m_pClockNode.keys()) this.stop(view);
  }

  stop(view: number) {
    this.table.m_pClockNode[view].KillClock();
    this.table.m_pHeadNode[view].showTurn(false);
  }

  /** Places the user's clock while there are no answers, which place it themselves. */
  place() {
    const { table } = this;
    if (table.hand.isOn) table.ownClock.node.x = table.m_pImageChoseZhuBg.active ? BEHIND_CHOICE : this.home;
    else putClockBeforeReady(table);
  }

  waitForReady() {
    const { table } = this;
    if (!table.gettingReady.isTimed) return;
    this.run(VIEW_INDEX_SELF, table.data._the_game_config._int_start_time, this.on_start_time_over);
  }

  readonly on_start_time_over = () => {
    this.table.gettingReady.timeUp('长时间未准备， 您被系统自动离开，请重新进入');
  };

  private hear(chair: number, seconds: number) {
    const { table } = this;
    if (chair === -1) return this.clear();
    const view = table.viewOf(chair);
    if (view < 0) return;
    if (seconds <= 0) return this.stop(view);
    this.run(view, seconds);
    const wait = waits[table.get_game_status()];
    if (wait && view !== VIEW_INDEX_SELF) table.prompt(wait);
  }

  private run(view: number, seconds: number, timeUp?: () => void) {
    this.table.m_pClockNode[view].SetClock(1, seconds, this, timeUp);
    this.table.m_pHeadNode[view].showTurn(true);
    if (view === VIEW_INDEX_SELF) this.place();
  }
}
