/*
 * Takes the multiples the server sends for each chair, shows them at the seats, and keeps the
 * player's own one in the table's data for the stakes. The detailed factors are just stored.
 */
import { SELFVIEWSEAT } from '../../cards/landlord/messages';
import { type Concern, reader } from '../../table/Concern';
import * as ids from '../common/GameMessageSRDDZ';
import type { SRDDZScene } from '../SRDDZScene';

/** Shows the multiple of each player. */
export class Multiples implements Concern {
  constructor(private readonly table: SRDDZScene) {}

  readonly plays = {
    [ids.SUB_S_GAMEMULINFO]: reader(ids.CMD_S_GameMulInfo, ({ dwMultiple, MulChair, bShow }) =>
      this.take(MulChair, dwMultiple, bShow !== 0),
    ),
    [ids.SUB_S_DETAILGAMEMUL]: reader(ids.CMD_S_DetailGameMul, ({ detailGameMul }) => {
      this.table.data.m_cDetailGameMul = detailGameMul;
    }),
  };

  /** Sets a multiple; 0 is ignored. */
  take(chair: number, multiple: number, isShown = true) {
    const { table } = this;
    const seat = table.seatOf(chair);
    if (!seat || multiple === 0) return;
    if (isShown) seat.showMultiple(multiple);
    // A multiple that is not to be shown at the seat still reaches this point, so the player's own
    // stakes stay current.
    if (table.viewOf(chair) !== SELFVIEWSEAT) return;
    table.data.m_nGameMul = multiple;
    table.stakes.show();
  }
}
