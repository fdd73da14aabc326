import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_USER_READY } from '../GlobalFrame';
import type { WireRecord } from '../record';
import { g_the_game_room } from '../room/class_game_room';
import { FrameHooks } from './FrameHooks';

/** What a scene says to the room server. False when the line does not stand. */
export abstract class FrameLine extends FrameHooks {
  send_data(main: number, sub: number) {
    return g_the_game_room.send_data_to_server(main, sub);
  }

  /** Sends the first `size` bytes of a record that has been `Set`. */
  send_data2(main: number, sub: number, record: WireRecord | null, size: number) {
    return g_the_game_room.send_data_to_server2(main, sub, record, size);
  }

  /** A request of the game itself, here without a record and in `send_data4` with one. */
  send_data3(sub: number) {
    return this.send_data(MDM_GF_GAME, sub);
  }

  send_data4(sub: number, record: WireRecord, size: number) {
    return this.send_data2(MDM_GF_GAME, sub, record, size);
  }

  send_ready_data(record: WireRecord | null = null, size = 0) {
    return this.send_data2(MDM_GF_FRAME, SUB_GF_USER_READY, record, size);
  }

  stand_up(isLeavingGame: boolean) {
    return g_the_game_room.stand_up(isLeavingGame);
  }

  sit_down() {
    return g_the_game_room.sit_down();
  }

  sit_and_ready() {
    return g_the_game_room.sit_and_ready();
  }

  /** Asks for another place, by default without leaving first. */
  re_sit_down(isLeavingFirst = false) {
    if (isLeavingFirst) this.stand_up(true);
    this.sit_down();
    return true;
  }

  pause_message() {
    return g_the_game_room.pause_message();
  }

  restore_message() {
    return g_the_game_room.restore_message();
  }
}
