import { set } from '../../base/record';
import { Label } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import type ERDDZScene from '../ERDDZScene';
import * as ids from '../logic/GameMessage110';

/**
 * Shows the multiple, and the cards that the landlord concedes: the farmer wins with that many cards left.
 */
export class Handicap implements Concern {
  /** Whether the line about the conceded cards is shown, which is during the own turn. */
  private isTold = false;

  constructor(private readonly table: ERDDZScene) {}

  readonly plays = {
    [ids.SUB_S_GAMEMULINFO]: reader(ids.CMD_S_GameMulInfo, ({ dwMultiple, bBenefitCardCount }) => {
      set(this.table.data, { m_nGameMul: dwMultiple, m_nBenefitCardCount: bBenefitCardCount });
      this.show();
    }),
    [ids.SUB_S_DETAILGAMEMUL]: reader(ids.CMD_S_DetailGameMul, ({ detailGameMul }) => {
      this.table.data.m_cDetailGameMul = detailGameMul;
    }),
    // Updates the line, because the turn may begin before the new numbers arrive.
    [ids.SUB_S_HANDCARDCOUNT]: () => this.SetRangHintFlag(this.isTold),
  };

  load() {
    this.clear();
  }

  clear() {
    this.isTold = false;
    this.show();
  }

  show() {
    const { data, opponent } = this.table;
    this.write('GameInfo/BeiNum', data.m_nGameMul || 1);
    this.write('GameInfo/RangNum', data.m_nBenefitCardCount);
    opponent.markConceded();
    this.SetRangHintFlag(this.isTold);
  }

  /** Shows or hides how many cards the farmer still has to play. */
  SetRangHintFlag(isShown: boolean) {
    const { table } = this;
    this.isTold = isShown;
    const { m_nBenefitCardCount: conceded, m_nBanker } = table.data;
    const isLandlord = m_nBanker === table.data.GetMyChair();
    const farmersCards = isLandlord ? table.cardMgr.getOtherCardNum() : table.cardMgr.gethanddata().length;
    for (const [name, isFor] of [
      ['RangHint', isLandlord],
      ['BeiRangHint', !isLandlord],
    ] as const) {
      table.child(name).active = isShown && isFor && conceded > 0;
      this.write(`${name}/rangnum`, conceded);
      this.write(`${name}/chunum`, Math.max(0, farmersCards - conceded));
    }
  }

  private write(path: string, value: string | number) {
    this.table.child(path).getComponent(Label)!.text = value;
  }
}
