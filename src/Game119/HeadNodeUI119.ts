/*
 * Maps the numeric identities of this game to role names of the common card head, and adds a trump
 * count to it.
 */
import { CardHead } from '../cards/widgets/seats/CardHead';
import type { Label } from '../engine';
import { USER_IDE_BANKER, USER_IDE_PARTNER, USER_IDE_WRAPER } from './common/GameDef119';

const roles: Record<number, 'bank' | 'partner' | 'wrap'> = {
  [USER_IDE_BANKER]: 'bank',
  [USER_IDE_PARTNER]: 'partner',
  [USER_IDE_WRAPER]: 'wrap',
};

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUI119';
  m_pTextZhuCnt!: Label;

  SetIdentityVisable(identity: number, show: boolean) {
    // An identity without an entry in `roles` gives undefined here, and a false `show` gives
    // false, so neither names a role.
    this.showRole(show && roles[identity]);
  }

  SetRobotFlagVisable(show: boolean) {
    this.SetTuGuan(show);
  }

  /** Shows how many trumps the player holds. */
  showTrumps(count: number) {
    this.m_pTextZhuCnt.text = `${count}张主`;
    this.m_pTextZhuCnt.node.parent!.active = true;
  }

  /** The place for the seal of the player's role. */
  get m_pBankFalg() {
    return this.m_pImgBank;
  }
}
