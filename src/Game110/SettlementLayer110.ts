/*
 * Tells the shared settlement layer which factors made up the multiple of a hand.
 */
import { type Factor, SettlementLayer as LandlordSettlement } from '../cards/landlord/table/SettlementLayer';
import { g_GameData } from './logic/GameClientData110';
import type { DetailGameMul } from './logic/GameMessage110';

export class SettlementLayer extends LandlordSettlement<DetailGameMul> {
  static override id = 'SettlementLayer110';
  protected override readonly data = g_GameData;

  protected override factorsOf({ qiangBank, backCard, bomb, spring }: DetailGameMul): Factor[] {
    // A `spring` of 1 would multiply by nothing, so its flag is false, while a `qiangBank` of 1 is
    // added and counts.
    return [
      [qiangBank > 0, '叫/抢地主', `+ ${qiangBank}`],
      [backCard > 0, '底牌', `x ${backCard}`],
      [bomb > 1, '炸弹', `x ${bomb}`],
      [spring > 1, '春天', `x ${spring}`],
    ];
  }
}
