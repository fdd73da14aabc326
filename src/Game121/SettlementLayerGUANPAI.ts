import { type Factor, SettlementLayer as LandlordSettlement } from '../cards/landlord/table/SettlementLayer';
import { VIEW_121_INDEX_SELF } from './logic/GameDefineGUANPAI';

/** Factors of the multiple in landlord games. */
interface Multiples {
  jiaoFen: number;
  jiaBei: number;
  bomb: number;
  spring: number;
}

/** The result panel of the landlord games, with this game's data. No message of this game opens it. */
export class SettlementLayer extends LandlordSettlement<Multiples> {
  static override id = 'SettlementLayerGUANPAI';

  override ShowLayer(multiples: Multiples) {
    const { scene } = this;
    super.ShowLayer(multiples);
    // This game has no landlord and no sharing. With two players a line stays free.
    for (const [view, { crown, node }] of this.rows.entries()) {
      if (crown) crown.active = false;
      node.active = scene.playerAt(scene.chairOf(view)) !== null;
    }
    this.shareBtn.active = false;
    this.shengNum.text = scene.players[VIEW_121_INDEX_SELF].m_pHeadNode.m_pTextGold.text;
  }

  protected override factorsOf({ jiaoFen, jiaBei, bomb, spring }: Multiples): Factor[] {
    return [
      [jiaoFen > 0, '叫分', `x ${jiaoFen}`],
      [jiaBei > 0, '加倍', `x ${jiaBei}`],
      [bomb > 1, '炸弹', `x ${bomb}`],
      [spring > 1, '春天', `x ${spring}`],
    ];
  }
}
