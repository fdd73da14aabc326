/*
 * Starts and stops the seats' countdowns as the server's clock messages say, and times getting
 * ready at the own seat.
 */
import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_GAME_CLOCK, struct_game_clock } from '../../messages';
import type { BombScene } from '../BombScene';

const ALL = -1;

/** The time limits of turns and for getting ready. */
export class Clocks implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_GAME_CLOCK]: reader(struct_game_clock, ({ _int_chair_id: chair, _int_clock: seconds }) => {
      const view = this.table.viewOf(chair);
      // Chair -1 stops all seats; otherwise 0 seconds or less stops just this one.
      if (chair === ALL) this.clear();
      else if (seconds <= 0) this.stop(view);
      else {
        this.table.tricks.renew(view);
        this.run(view, seconds);
      }
    }),
  };

  clear() {
    for (const view of this.table.players.keys()) this.stop(view);
  }

  forgetTurn() {
    this.clear();
  }

  /**
   * Without an argument it takes the configured seconds, or 20 if they aren't above 0.
   */
  waitForReady(seconds = this.table.readySeconds) {
    const { table } = this;
    if (table.gettingReady.isTimed) this.run(table.traits.ownView, seconds, table.OnClock);
  }

  stop(view: number) {
    const seat = this.table.players[view];
    seat?.clock.KillClock();
    seat?.m_pHeadNode.showTurn(false);
  }

  /**
   * The turn mark depends on a hand being played, so waiting for ready runs a clock without it.
   * Only that wait passes `timeUp`.
   */
  private run(view: number, seconds: number, timeUp?: () => void) {
    const seat = this.table.players[view];
    if (!seat) return;
    seat.m_pHeadNode.showTurn(this.table.hand.isOn);
    // In a replay its controls are at the place of the own clock.
    if (this.table.isReplay && view === this.table.traits.ownView) return;
    seat.clock.SetClock(1, seconds, this.table, timeUp);
  }
}
