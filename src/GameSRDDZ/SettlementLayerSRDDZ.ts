import { type Factor, SettlementLayer as LandlordSettlement } from '../cards/landlord/table/SettlementLayer';
import { g_GameData } from './common/GameClientDataSRDDZ';
import type { DetailGameMul } from './common/GameMessageSRDDZ';

export class SettlementLayer extends LandlordSettlement<DetailGameMul> {
  static override id = 'SettlementLayerSRDDZ';
  protected override readonly data = g_GameData;

  /** The factors of the multiple. Those of the landlord are sums, because he plays against two farmers. */
  protected override factorsOf({ jiaoFen, jiaBei, bomb, spring }: DetailGameMul): Factor[] {
    const sign = g_GameData.m_nBanker === g_GameData.GetMyChair() ? '+' : 'x';
    return [
      [jiaoFen > 0, '叫分', `${sign} ${jiaoFen}`],
      [jiaBei > 0, '加倍', `${sign} ${jiaBei}`],
      [bomb > 1, '炸弹', `x ${bomb}`],
      [spring > 1, '春天', `x ${spring}`],
    ];
  }
}
