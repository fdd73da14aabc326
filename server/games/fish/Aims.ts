import { fill } from '../../../src/base/record';
import { AimActionType } from '../../../src/Game311/common/GameDefine311';
import { CMD_S_AimAction, SUB_S_AIM_ACTION } from '../../../src/Game311/common/GameMessage311';
import type { Cancel } from '../../clock';
import type { GameTable } from '../TableGame';
import { AIM_SECONDS } from './odds';

/** Extra seconds, so that the client's own clock ends first. */
const GRACE = 2;

/** The chairs whose cannons follow a fish, with a timer for each. */
export class Aims {
  private readonly ends = new Map<number, Cancel>();

  constructor(private readonly table: GameTable) {}

  isAiming(chair: number) {
    return this.ends.has(chair);
  }

  receive(chair: number, action: number) {
    this.stop(chair);
    if (action !== AimActionType.DO_AIM) return;
    this.tell(chair, AimActionType.DO_AIM);
    const end = () => {
      this.stop(chair);
      this.tell(chair, AimActionType.STOP_AIM);
    };
    this.ends.set(chair, this.table.after(AIM_SECONDS + GRACE, end));
  }

  stop(chair: number) {
    this.ends.get(chair)?.();
    this.ends.delete(chair);
  }

  /** Only the player's own client shows the aim. */
  private tell(chair: number, aimActionType: AimActionType) {
    const told = fill(CMD_S_AimAction, { aimActionType });
    this.table.tellEach((viewer) => (viewer.chair === chair ? [SUB_S_AIM_ACTION, told] : undefined));
  }
}
