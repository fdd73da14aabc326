/*
 * Marks or unmarks a chair when its trust message comes, with any flag other than 0 counting as
 * on, and settles the hand at the message that the game is finished.
 */
import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_GAME_FINISH, SUB_S_USER_TRUST, struct_user_trust } from '../../messages';
import type { BombScene } from '../BombScene';

/** Marks the players for whom the server plays. */
export class Trust implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_USER_TRUST]: reader(struct_user_trust, ({ _int_chair_id, _bool_trust }) =>
      this.table.trustee.mark(_int_chair_id, _bool_trust !== 0),
    ),
    [SUB_S_GAME_FINISH]: () => this.table.hand.settle(),
  };
}
