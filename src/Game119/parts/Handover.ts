import { type Concern, reader } from '../../table/Concern';
import { SUB_S_GAME_FINISH, SUB_S_USER_TRUST, struct_user_trust } from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';

/** Play by the server, for users who ask for it or take too long. */
export class Handover implements Concern {
  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [SUB_S_USER_TRUST]: reader(struct_user_trust, ({ _int_chair_id, _bool_trust }) =>
      this.table.trustee.mark(_int_chair_id, _bool_trust !== 0),
    ),
    // The hand itself ends later, after a look at the result.
    [SUB_S_GAME_FINISH]: () => this.table.hand.settle(),
  };

  clear() {
    this.table.show('cancelTrustee', false);
  }
}
