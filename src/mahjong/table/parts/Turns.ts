import { type Concern, reader } from '../../../table/Concern';
import { CMD_S_Clock, CMD_S_TuoGuan, IDC_START } from '../../messages';
import { ASS_TUOGUAN_STATE, SUB_S_CLOCK } from '../../subIds';
import type { MahjongScene } from '../MahjongScene';

/** The clock of the player in turn, and play by the server. */
export class Turns implements Concern {
  constructor(private readonly table: MahjongScene) {}

  readonly plays = {
    [SUB_S_CLOCK]: reader(CMD_S_Clock, (clock) => this.countDown(clock)),
    [ASS_TUOGUAN_STATE]: reader(CMD_S_TuoGuan, ({ bTuoGuan }) =>
      this.table.trustee.take(bTuoGuan.slice(0, this.table.traits.chairs).map(Boolean)),
    ),
  };

  /** Hides the clock while a result is open; it runs on. */
  enter() {
    this.table.schedule(() => {
      this.table.m_pClockNode.node.visible = !this.table.isSettling;
    });
  }

  clear() {
    this.table.m_pClockNode.KillClock();
  }

  forgetTurn() {
    this.clear();
  }

  OnClock() {
    const { m_pClockNode: clock, gettingReady, isFriendTable } = this.table;
    if (clock._int_id === IDC_START) gettingReady.timeUp();
    if (isFriendTable) clock.node.active = true;
  }

  /** Has the server play for the user until they end that. */
  ActionTuoGuan() {
    if (!this.table.trustee.request(true)) return;
    this.table.data.m_bCanPlay = 0;
    this.table.claims.withdraw();
    this.table.ownTiles.markReadyDiscards();
  }

  /** Starts the clock. That for getting ready is shown only to a user who still has to do so. */
  private countDown({ nID, nSec, nChair }: CMD_S_Clock) {
    const { m_pClockNode: clock, gettingReady } = this.table;
    if (!this.table.seatAt(nChair)) return;
    clock.KillClock();
    if (nID === IDC_START && !gettingReady.isExpected) return;
    clock.SetClock(this.table.viewOf(nChair), nID, nSec, this, this.OnClock);
  }
}
