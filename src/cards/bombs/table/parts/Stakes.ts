import { toast } from '../../../../Public/words';
import { type Concern, reader } from '../../../../table/Concern';
import { CMD_S_BasePoint, SUB_S_BASEPOINT, SUB_S_GAME_CONFIG, struct_game_config } from '../../messages';
import type { BombScene } from '../BombScene';

/** What the table plays for, and how much time it gives. */
export class Stakes implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_GAME_CONFIG]: reader(struct_game_config, (config) => {
      this.table.data._the_game_config = config;
      if (this.table.isFriendTable) this.table.tellStakes(this.table.data.m_wBasePoint);
    }),
    [SUB_S_BASEPOINT]: reader(CMD_S_BasePoint, ({ wBasePoint: base }) => {
      if (base === 0) toast('当前房间为浮动底');
      else this.table.data.m_wBasePoint = base;
      this.table.tellStakes(base);
    }),
  };
}
