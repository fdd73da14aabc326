import { g_the_game_room } from '../../../base/room/class_game_room';
import { SeatClock } from '../../../table/widgets/clocks/SeatClock';

/** The clock of a seat. It disappears at 0, except at friend tables. */
export abstract class BombClock extends SeatClock {
  override update_timer(elapsed: number) {
    const isOver = this._int_id >= 0 && this._int_timer <= 0;
    if (isOver && !g_the_game_room.isFriendRoom) this.node.active = false;
    super.update_timer(elapsed);
  }
}
