import type { Concern } from '../../../../table/Concern';
import type { BombScene } from '../BombScene';

/** Shows at the seats what a play or a hand has brought each player. */
export class Gains implements Concern {
  constructor(private readonly table: BombScene) {}

  clear() {
    for (const amount of this.table.amounts) amount.clear();
  }

  /** Takes the amounts by chair. */
  show(gold: readonly number[]) {
    for (const chair of this.table.chairs) this.table.amounts[this.table.viewOf(chair)]?.show(gold[chair]);
  }
}
