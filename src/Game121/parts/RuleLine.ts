import { readBody } from '../../base/socket/bodies';
import { fromGbk } from '../../base/tools/encodings';
import { type Concern, reader } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { CMD_S_StatusFree, SUB_S_121_GAME_CONFIG, struct_game_config } from '../logic/GameMessageGUANPAI';

/** Shows the rules and the base of the table. */
export class RuleLine implements Concern {
  /** The rules, without the number of rounds and of the room. */
  roomeRuleTextShow = '';
  /** The base that was told last, maybe for an earlier hand; 0 if it depends on the players. */
  base = 0;

  constructor(private readonly table: GameSceneGuanPai121) {}

  readonly plays = {
    [SUB_S_121_GAME_CONFIG]: reader(struct_game_config, (config) => {
      this.table.data._the_game_config = config;
      this.onReflashRule();
      // The message contains the number of players.
      this.table.UpdateUser();
    }),
  };

  /** Reads the rules from the state of the table, which contains nothing else. */
  readRules(view: DataView, size: number) {
    const status = readBody(CMD_S_StatusFree, view, size, 1);
    if (status) this.roomeRuleTextShow = fromGbk(status.szRoomInfo);
    this.onReflashRule();
  }

  onReflashRule() {
    const { roomeRuleTextShow: rules, table } = this;
    table.rules.show(rules, () => table.rules.withRoom(rules));
  }

  /** Shows the base. If it depends on the players, free seats are not offered for invitations. */
  tellStakes(base: number) {
    const { table } = this;
    this.base = base;
    const isToldAbove = this.roomeRuleTextShow.includes('底分');
    table.m_pTextBase.text = base > 0 ? base : '';
    table.m_pTextBase.node.parent!.active = base > 0 && !isToldAbove;
    if (base === 0) table.UpdateUser();
  }
}
