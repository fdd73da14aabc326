import { g_the_game_room } from '../base/room/class_game_room';
import { SeatClock } from '../table/widgets/clocks/SeatClock';

/** A seat's clock. At friend tables it has no warning sound and stays at 0; elsewhere it disappears then. */
export class ClockNode extends SeatClock {
  static override id = 'ClockNode119';
  protected override soundSecond() {
    if (!g_the_game_room.isFriendRoom) super.soundSecond();
  }

  override update_timer(elapsed: number) {
    super.update_timer(elapsed);
    if (this._int_timer === 0 && !g_the_game_room.isFriendRoom) this.node.active = false;
  }
}
