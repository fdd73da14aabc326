/*
 * Keeps the latest hints in the table data, where the kit reads them, and refreshes the player's
 * own tiles.
 */
import { type Concern, reader } from '../../table/Concern';
import { PlayerAction } from '../common/GameData212';
import { ASS_ACTION_POWER, ASS_JIAO_INFO, CMD_S_ActionPower, CMD_S_JiaoInfo } from '../common/GameMessage212';
import type { GameScene212 } from '../GameScene212';

/** Marks discards that leave the hand ready. */
export class ReadyHints implements Concern {
  constructor(private readonly table: GameScene212) {}

  readonly plays = {
    [ASS_JIAO_INFO]: reader(CMD_S_JiaoInfo, (hints) => {
      // Earlier hints stay in force when the count exceeds the places.
      if (hints.nJiao > hints.bMah.length) return;
      this.table.data.m_tJiaoInfo = hints;
      this.table.ownTiles.HandMahUpdate();
    }),
    [ASS_ACTION_POWER]: reader(CMD_S_ActionPower, ({ dwActionType }) => {
      // An offer of 264, AT_PENG with AT_TING, keeps the hints; 8 alone clears them.
      if (!(dwActionType & PlayerAction.AT_TING)) this.table.data.m_tJiaoInfo.reset();
      this.table.ownTiles.markReadyDiscards();
    }),
  };
}
