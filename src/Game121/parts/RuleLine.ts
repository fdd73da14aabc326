import { readBody } from '../../base/socket/bodies';
import { fromGbk } from '../../base/tools/encodings';
import { type Concern, reader } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { CMD_S_StatusFree, SUB_S_121_GAME_CONFIG, struct_game_config } from '../logic/GameMessageGUANPAI';

/** What the table plays by, and for how much. */
export class RuleLine implements Concern {
  /** Without the rounds and the room's number. */
  roomeRuleTextShow = '';

  constructor(private readonly table: GameSceneGuanPai121) {}

  readonly plays = {
    [SUB_S_121_GAME_CONFIG]: reader(struct_game_config, (config) => {
      this.table.data._the_game_config = config;
      this.onReflashRule();
      // It says for how many there is room.
      this.table.UpdateUser();
    }),
  };

  /** The snapshot of the table says no more than this. */
  readRules(view: DataView, size: number) {
    const status = readBody(CMD_S_StatusFree, view, size, 1);
    if (status) this.roomeRuleTextShow = fromGbk(status.szRoomInfo);
    this.onReflashRule();
  }

  onReflashRule() {
    const { roomeRuleTextShow: rules, table } = this;
    table.rules.show(rules, table.isFriendTable ? table.rules.withRoom(rules) : rules);
  }

  /** Nobody can be invited to a base that changes with the players. */
  tellStakes(base: number) {
    const { table } = this;
    const isToldAbove = this.roomeRuleTextShow.includes('底分');
    table.m_pTextBase.text = base > 0 && !isToldAbove ? `底分 ${base}` : '';
    if (base === 0) table.UpdateUser();
  }
}
