import { fill } from '../../../src/base/record';
import { AimActionType } from '../../../src/Game311/common/GameDefine311';
import { CMD_S_AimAction, SUB_S_AIM_ACTION } from '../../../src/Game311/common/GameMessage311';
import type { Cancel } from '../../clock';
import type { GameTable } from '../TableGame';
import { AIM_SECONDS } from './odds';

/** For the client's own clock to end first. */
const GRACE = 2;

/** Whose cannons follow a fish, and for how long. */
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

  /** Nobody else is concerned. */
  private tell(chair: number, aimActionType: AimActionType) {
    const told = fill(CMD_S_AimAction, { aimActionType });
    this.table.tellEach((viewer) => (viewer.chair === chair ? [SUB_S_AIM_ACTION, told] : undefined));
  }
}
