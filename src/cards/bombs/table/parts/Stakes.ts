/*
 * Keeps the game configuration and the base stake from the server in the table's data, and passes
 * the stake on. A base of 0 means variable stakes.
 */
import { toast } from '../../../../Public/speech';
import { type Concern, reader } from '../../../../table/Concern';
import { CMD_S_BasePoint, SUB_S_BASEPOINT, SUB_S_GAME_CONFIG, struct_game_config } from '../../messages';
import type { BombScene } from '../BombScene';

/** The stakes and time limits of the table. */
export class Stakes implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_GAME_CONFIG]: reader(struct_game_config, (config) => {
      this.table.data._the_game_config = config;
      if (this.table.isFriendTable) this.table.tellRounds();
    }),
    [SUB_S_BASEPOINT]: reader(CMD_S_BasePoint, ({ wBasePoint: base }) => {
      const { data, hand } = this.table;
      // Variable stakes only apply to the current hand.
      data.m_bFudongBase = base === 0 || (data.m_bFudongBase && hand.isOn);
      // After a 0, a base of 10 during the hand is stored but leaves the flag set; with no hand
      // on, it clears the flag.
      if (base === 0) toast('当前房间为浮动底');
      else data.m_wBasePoint = base;
      this.table.tellStakes(base);
    }),
  };
}
