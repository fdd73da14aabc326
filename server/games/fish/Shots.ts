import { fill } from '../../../src/base/record';
import { FireLevel, PRESTRAIN_EACH_BULLET_CNT } from '../../../src/Game311/common/GameDefine311';
import { CMD_S_Sub_Score, SUB_S_SUB_SCORE } from '../../../src/Game311/common/GameMessage311';
import { bookFor } from '../arcade';
import type { GameTable } from '../TableGame';
import { stakes } from './odds';

/** The shots that players have paid and not yet landed. A hit counts only if there was such a shot. */
export class Shots {
  /** Levels of the bullets in flight, by chair. */
  private readonly flying: number[][];

  constructor(private readonly table: GameTable) {
    this.flying = Array.from({ length: table.chairs }, () => []);
  }

  /** Takes the stake and keeps the shot. False if the level is not valid, or the player can't pay. */
  fire(chair: number, level: number) {
    const cost = stakes[level - 1];
    const flying = this.flying[chair];
    const isValid = level > FireLevel.FL_NULL && level < FireLevel.FL_COUNT;
    if (!isValid || !cost || flying.length >= 2 * PRESTRAIN_EACH_BULLET_CNT) return false;
    if (this.table.purse(chair) < cost * this.table.rules.df) return false;
    flying.push(level);
    this.pay(chair, -cost);
    return true;
  }

  /** Takes back a shot of that level, which has hit something. False if there is none. */
  land(chair: number, level: number) {
    const flying = this.flying[chair];
    const place = flying.indexOf(level);
    if (place >= 0) flying.splice(place, 1);
    return place >= 0;
  }

  /** Refunds the shots that have not hit anything. */
  takeBack(chair: number) {
    const flying = this.flying[chair].splice(0);
    if (flying.length)
      this.pay(
        chair,
        flying.reduce((sum, level) => sum + stakes[level - 1], 0),
      );
  }

  pay(chair: number, points: number) {
    bookFor(this.table, chair, points);
    this.table.tell(SUB_S_SUB_SCORE, fill(CMD_S_Sub_Score, { chair_id: chair, sub_score: points }));
  }
}
