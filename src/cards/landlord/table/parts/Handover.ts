import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_TUOGUAN } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/** The players for whom the server plays, by their wish or because they were too slow. */
export class Handover implements Concern {
  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_TUOGUAN]: reader(this.table.kind.records.CMD_S_TuoGuan, ({ bTuoGuan }) => this.take(bTuoGuan)),
  };

  /** Updates the table. A player who takes over again gets the choice that is open. */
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
