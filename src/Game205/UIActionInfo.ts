import { Claim } from '../mahjong/widgets/claims/Claim';
import { PlayerAction } from './common/GameData';

const { AT_QCHOW, AT_ZCHOW, AT_HCHOW, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_SHAO } = PlayerAction;
/** The chows, by the place of the claimed tile. */
const chows = [AT_QCHOW, AT_ZCHOW, AT_HCHOW];

export class UIActionInfo extends Claim {
  IsChi() {
    return this.isOneOf(...chows);
  }

  IsPeng() {
    return this.isOneOf(AT_PENG);
  }

  IsGang() {
    return this.isOneOf(AT_MKONG, AT_AKONG, AT_BKONG);
  }

  IsShao() {
    return this.isOneOf(AT_SHAO);
  }

  /** The place of the claimed tile in a chow; -1 for other claims. */
  GetBeActionedIndex() {
    return chows.findIndex((chow) => this.IsAction(chow));
  }

  private isOneOf(...actions: number[]) {
    return actions.some((action) => this.IsAction(action));
  }
}
