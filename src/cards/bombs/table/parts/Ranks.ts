/*
 * Passes a player's finishing place on to the head at their seat; a chair without a seat is
 * skipped.
 */
import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_USER_RANK, struct_user_rank } from '../../messages';
import type { BombScene } from '../BombScene';

/** Shows the order in which the players have finished. */
export class Ranks implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_USER_RANK]: reader(struct_user_rank, ({ _int_chair_id: chair, _int_user_rank: place }) =>
      this.table.seatOf(chair)?.m_pHeadNode.SetYouInfo(place),
    ),
  };
}
