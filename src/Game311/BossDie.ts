import type { Label, Point } from '../engine';
import { Flight } from './Flight';

/** The treasure chest that the toad leaves when it is caught. */
export class BossDie extends Flight {
  static override id = 'BossDie311';
  boss_rote!: Label;

  setBaoXRatio(multiple: number) {
    this.boss_rote.text = `${multiple}倍`;
  }

  baoxiangAction(from: Point, to: Point) {
    this.fly(from, to);
  }
}
