/*
 * Runs the countdown at one seat at a time, for a turn or for getting ready. A clock message
 * records the chair, takes back that seat's pass and starts its clock. OwnTurn compares the
 * recorded chair with the player's own before it passes automatically.
 */
import { type Concern, reader } from '../../../../table/Concern';
import { READY_SECONDS } from '../../LandlordData';
import { CMD_S_Clock, SELFVIEWSEAT, SUB_S_CLOCK } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

const NOBODY = -1;
/** The time limits of turns and for getting ready. */
export class Clocks implements Concern {
  /** The chair whose turn is timed. */
  chair = NOBODY;

  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_CLOCK]: reader(CMD_S_Clock, ({ nSec, nChair }) => {
      // A message outside a hand leaves the recorded chair and the clocks as they are.
      if (!this.table.hand.isOn) return;
      this.chair = nChair;
      const seat = this.table.seatOf(nChair);
      seat?.unsay('BuChu');
      if (seat) this.run(this.table.viewOf(nChair), nSec);
    }),
  };

  clear() {
    this.chair = NOBODY;
    // Stops every view, since the chair alone doesn't tell whether a clock for getting ready is
    // running.
    for (const view of this.table.players.keys()) this.stop(view);
  }

  waitForReady() {
    const { gettingReady } = this.table;
    if (gettingReady.isTimed) this.run(SELFVIEWSEAT, READY_SECONDS, () => gettingReady.timeUp());
  }

  stop(view: number) {
    const seat = this.table.players[view];
    seat?.clock.KillClock();
    seat?.m_pHeadNode.showTurn(false);
  }

  private run(view: number, seconds: number, timeUp?: () => void) {
    const { players, isReplay } = this.table;
    // Includes the view about to start, so its old countdown ends before the new one begins.
    for (const other of players.keys()) this.stop(other);
    const { clock, m_pHeadNode } = players[view];
    m_pHeadNode.showTurn(true);
    // In a replay its controls are at the place of the own clock.
    if (!isReplay || view !== SELFVIEWSEAT) clock.SetClock(view, seconds, this, timeUp);
  }
}
