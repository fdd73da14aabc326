import { numeric } from '../../art';
import { colour } from '../../art/colours';
import { g_the_face_manager } from '../../base/class_face_manager';
import { class_tools } from '../../base/class_tools';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { g_the_game_room } from '../../base/room/class_game_room';
import { Label } from '../../engine';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** Seconds between two updates of time and delay. */
const lookInterval = 1 / 3;

/** Colours of the network's delay, from that many milliseconds on. */
const delays = [
  [200, colour.red300],
  [100, colour.gold400],
  [0, '#FFFFFF'],
] as const;

/** Regular updates: the connections to the servers, the time of day, and the network's delay. */
export class Pulse implements Concern {
  constructor(private readonly table: Table) {}

  enter() {
    this.table.schedule(this.showMoment, lookInterval);
    this.showMoment();
  }

  beat(dt: number) {
    g_the_game_room.update();
    g_the_web_socket.update(dt);
    g_the_face_manager.update(dt);
  }

  /** Shows time and delay, except behind a result. */
  private readonly showMoment = () => {
    if (this.table.isSettling) return;
    const now = new Date();
    const time = this.table.nodeOf('time')?.getComponent(Label);
    const delay = this.table.nodeOf('delay')?.getComponent(Label);
    if (time) time.text = `${now.getHours()}:${String(now.getMinutes()).padStart(2, '0')}`;
    if (!delay) return;
    const milliseconds = class_tools.get_delay();
    delay.color = numeric(delays.find(([from]) => milliseconds >= from)?.[1] ?? '#FFFFFF');
    delay.text = `${milliseconds}ms`;
  };
}
