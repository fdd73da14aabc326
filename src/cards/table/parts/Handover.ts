import { tell } from '../../../Public/words';
import { type Concern, reader } from '../../../table/Concern';
import { GS_WK_FREE, SUB_S_TUOGUAN } from '../../landlord/messages';
import type { LandlordScene } from '../LandlordScene';

/** The server plays for whoever hands over to it, or takes too long. */
export class Handover implements Concern {
  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_TUOGUAN]: reader(this.table.kind.records.CMD_S_TuoGuan, ({ bTuoGuan }) => this.take(bTuoGuan)),
  };

  ActionTuoGuan() {
    if (this.table.get_game_status() === GS_WK_FREE) tell('游戏未开始不能使用托管');
    else this.table.trustee.request(true);
  }

  /** Whoever takes over again finds the choice that is open. */
  take(flags: number[]) {
    const { table } = this;
    table.data.m_bTuoGuan = flags;
    table.data.m_bIsTuoGuan = !table.isWatching && flags[table.data.GetMyChair()] !== 0;
    table.UpdateButton();
    table.UpdateUser();
    table.seeking.show();
    table.ownTurn.show();
  }
}
