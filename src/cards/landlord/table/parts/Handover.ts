import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_TUOGUAN } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/** The players for whom the server plays, by their wish or because they were too slow. */
export class Handover implements Concern {
  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_TUOGUAN]: reader(this.table.kind.records.CMD_S_TuoGuan, ({ bTuoGuan }) =>
      this.table.trustee.take(bTuoGuan),
    ),
  };

  /** A player who takes over again gets the choice that is open. */
  show() {
    const { data, isWatching, ownTurn, question, seeking } = this.table;
    const isOn = !isWatching && Boolean(data.m_bTuoGuan[data.GetMyChair()]);
    // An answer that came while the server played for the player has not counted.
    if (data.m_bIsTuoGuan && !isOn) question.ask();
    data.m_bIsTuoGuan = isOn;
    seeking.show();
    ownTurn.show();
  }
}
