import { g_the_global_data } from '../../base/class_global_data';
import type { Concern } from '../../table/Concern';
import type ERDDZScene from '../ERDDZScene';

const seconds = 10;
/** Number of steps that a full battery has. */
const steps = 5;

/** Shows the phone's battery level. */
export class Battery implements Concern {
  constructor(private readonly table: ERDDZScene) {}

  enter() {
    this.table.schedule(this.show, seconds);
    this.show();
  }

  private readonly show = () => {
    const level = g_the_global_data.get_dl();
    const step = Math.min(steps, 1 + Math.floor(level * steps));
    const battery = this.table.child('BatteryBack/BatterySp');
    // Hidden if the level is unknown, because there may be no battery.
    battery.active = level > 0;
    for (const picture of battery.children) {
      picture.active = picture.name === `battery_${step}`;
    }
  };
}
