/*
 * Gives the common landlord widgets the ids of this game, under which they differ from those of
 * other games. Only the settlement adds rules of its own, by turning the parts of a multiple into
 * lines of text; the toolbar also sets its duration.
 */
import { EndLayer as LandlordBill } from '../cards/landlord/table/EndLayer';
import { LandlordCards } from '../cards/landlord/table/LandlordCards';
import { LandlordClock } from '../cards/landlord/table/LandlordClock';
import { LandlordHead } from '../cards/landlord/table/LandlordHead';
import { type Factor, SettlementLayer as LandlordSettlement } from '../cards/landlord/table/SettlementLayer';
import { TableTools } from '../table/widgets/buttons/TableTools';
import { g_GameData } from './common/GameClientDataSRDDZ';
import type { DetailGameMul } from './common/GameMessageSRDDZ';

export class CardMgrSRDDZ extends LandlordCards {
  static override id = 'CardMgrSRDDZ';
}

export class ClockNode extends LandlordClock {
  static override id = 'ClockNodeSRDDZ';
}

export class EndLayer extends LandlordBill {
  static override id = 'EndLayerSRDDZ';
}

export class HeadNodeUI extends LandlordHead {
  static override id = 'HeadNodeUISRDDZ';
}

export class SettlementLayer extends LandlordSettlement<DetailGameMul> {
  static override id = 'SettlementLayerSRDDZ';

  /** The factors of the multiple. Those of the landlord are sums, because he plays against two farmers. */
  protected override factorsOf({ jiaoFen, jiaBei, bomb, spring }: DetailGameMul): Factor[] {
    // Read from the shared game data at the time of the call, so the landlord must still be set
    // there when the settlement is filled.
    const sign = g_GameData.m_nBanker === g_GameData.GetMyChair() ? '+' : 'x';
    // Bids and doublings count from 1, bombs and springs from 2, since x 1 changes nothing. With a
    // bid of 3, no doubling, 2 bombs and a spring of 1, the landlord's flagged lines are "+ 3" and
    // "x 2".
    return [
      [jiaoFen > 0, '叫分', `${sign} ${jiaoFen}`],
      [jiaBei > 0, '加倍', `${sign} ${jiaBei}`],
      [bomb > 1, '炸弹', `x ${bomb}`],
      [spring > 1, '春天', `x ${spring}`],
    ];
  }
}

export class ToolbarLayer106 extends TableTools {
  static override id = 'ToolbarLayerSRDDZ';
  protected override readonly seconds = 0.3;
}
