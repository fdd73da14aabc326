/*
 * Sorts a claim by its action: a pung has one value, while a kong may be any of three.
 */
import { Claim } from '../mahjong/widgets/claims/Claim';
import { PlayerAction } from './common/GameData212';

const { AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG } = PlayerAction;

export class UIActionInfo extends Claim {
  IsPeng() {
    return this.IsAction(AT_PENG);
  }

  IsGang() {
    return [AT_MKONG, AT_AKONG, AT_BKONG].some((kong) => this.IsAction(kong));
  }
}
