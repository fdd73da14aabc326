import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_USER_TRUST, struct_user_trust } from '../../messages';
import type { BombScene } from '../BombScene';

/** Marks the players for whom the server plays. */
export class Trust implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_USER_TRUST]: reader(struct_user_trust, ({ _int_chair_id: chair, _bool_trust: trust }) => {
      const seat = this.table.seatOf(chair);
      if (!seat) return;
      this.table.data.m_bTuoGuan[chair] = trust !== 0;
      seat.m_pHeadNode.SetTuGuan(trust !== 0);
      this.table.UpdateButton();
    }),
  };
}
