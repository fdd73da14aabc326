import { numeric } from '../art';
import { colour } from '../art/colours';
import { g_the_face_manager } from '../base/class_face_manager';
import { class_tools } from '../base/class_tools';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { g_the_game_room } from '../base/room/class_game_room';
import { Label } from '../engine';
import { TableReturn } from './TableReturn';

/** Seconds between two looks at clock and network. */
const LOOK_INTERVAL = 1 / 3;

/** Milliseconds from which on the network's delay has that colour. */
const delays = [
  [200, colour.red300],
  [100, colour.gold400],
  [0, '#FFFFFF'],
] as const;

/** What goes on from frame to frame: the lines to the servers, the time of day, the network's delay. */
export abstract class TablePulse extends TableReturn {
  override update(dt: number) {
    g_the_game_room.update();
    g_the_web_socket.update(dt);
    g_the_face_manager.update(dt);
    if (this.isReplay) this.m_pReplayLayer?.update_tip();
  }

  protected startLabels() {
    this.schedule(this.showMoment, LOOK_INTERVAL);
    this.showMoment();
  }

  private showMoment() {
    const now = new Date();
    const time = this.nodeOf('time')?.getComponent(Label);
    const delay = this.nodeOf('delay')?.getComponent(Label);
    if (time) time.text = `${now.getHours()}:${String(now.getMinutes()).padStart(2, '0')}`;
    if (!delay) return;
    const milliseconds = class_tools.get_delay();
    delay.color = numeric(delays.find(([from]) => milliseconds >= from)?.[1] ?? '#FFFFFF');
    delay.text = `${milliseconds}ms`;
  }
}
