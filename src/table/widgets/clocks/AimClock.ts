import { aimClock } from '../../../art/arcade/gauges';
import { type Component, type Label, type Sprite, stage } from '../../../engine';

interface ClockedTable extends Component {
  aim_clock: Sprite;
  aim_clock_label: Label;
}

const TENTH = 0.1;

/**
 * Shows how long the table still aims for the player: a ring with the seconds, over the button that started
 * it.
 */
export class AimClock {
  private seconds = 1;
  private endsAt = 0;

  constructor(
    private readonly table: ClockedTable,
    private readonly size: number,
    private readonly onTimeUp: () => void,
  ) {}

  start(seconds: number) {
    this.seconds = Math.max(1, seconds);
    this.endsAt = stage.time + seconds;
    this.show();
    this.table.aim_clock.node.active = true;
    this.table.schedule(this.tick, TENTH);
  }

  stop() {
    this.table.unschedule(this.tick);
    this.table.aim_clock.node.active = false;
  }

  /** Tenths of a second until the end. The time for which the page was hidden counts, too. */
  get tenthsLeft() {
    return Math.max(0, Math.round(10 * (this.endsAt - stage.time)));
  }

  private readonly tick = () => {
    this.show();
    if (this.tenthsLeft > 0) return;
    this.stop();
    this.onTimeUp();
  };

  private show() {
    const { aim_clock, aim_clock_label } = this.table;
    aim_clock.picture = aimClock(this.tenthsLeft / 10 / this.seconds, this.size);
    aim_clock_label.text = Math.ceil(this.tenthsLeft / 10);
  }
}
