import { g_the_game_room } from '../base/room/class_game_room';
import { SeatClock } from '../table/widgets/clocks/SeatClock';
import { AudioUtils } from './AudioUtils119';

/** Friends are not hurried, and see that time is up; at other tables the clock goes then. */
export class ClockNode extends SeatClock {
  static override id = 'ClockNode119';
  protected override readonly kit = {
    sounds: {
      playBtnClick: () => {},
      playSecond: () => {
        if (!g_the_game_room.isFriendRoom) AudioUtils.playSecond();
      },
    },
  };

  override update_timer(elapsed: number): void {
    super.update_timer(elapsed);
    if (this._int_timer === 0 && !g_the_game_room.isFriendRoom) this.node.active = false;
  }
}
