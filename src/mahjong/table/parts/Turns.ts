import { type Concern, reader } from '../../../table/Concern';
import { CMD_S_Clock, CMD_S_TuoGuan, IDC_START } from '../../messages';
import { ASS_TUOGUAN_STATE, SUB_S_CLOCK } from '../../subIds';
import type { MahjongScene } from '../MahjongScene';

/** Whose turn it is, for how long, and for whom the server plays. */
export class Turns implements Concern {
  constructor(private readonly table: MahjongScene) {}

  readonly plays = {
    [SUB_S_CLOCK]: reader(CMD_S_Clock, (clock) => this.countDown(clock)),
    [ASS_TUOGUAN_STATE]: reader(CMD_S_TuoGuan, ({ bTuoGuan }) => {
      this.table.data.m_bTuoGuan = bTuoGuan.slice(0, this.table.traits.chairs).map(Boolean);
      this.table.UpdateButton();
      this.table.UpdateUser();
    }),
  };

  /** Behind a result it runs on unseen. */
  enter() {
    this.table.schedule(() => {
      this.table.m_pClockNode.node.visible = !this.table.isSettling;
    });
  }

  clear() {
    this.table.m_pClockNode.KillClock();
  }

  OnClock() {
    const { m_pClockNode: clock, gettingReady, isFriendTable } = this.table;
    if (clock._int_id === IDC_START) gettingReady.timeUp();
    if (isFriendTable) clock.node.active = true;
  }

  /** From now on the server plays, until the player asks it to stop. */
  ActionTuoGuan() {
    this.table.trustee.request(true);
    this.table.data.m_bCanPlay = 0;
    this.table.claims.withdraw();
    this.table.ownTiles.markReadyDiscards();
  }

  /** Only those who still have to get ready are timed while they do. */
  private countDown({ nID, nSec, nChair }: CMD_S_Clock) {
    const { m_pClockNode: clock, gettingReady } = this.table;
    if (!this.table.seatAt(nChair)) return;
    clock.KillClock();
    if (nID === IDC_START && !gettingReady.isAwaited) return;
    clock.SetClock(this.table.viewOf(nChair), nID, nSec, this, this.OnClock);
  }
}
