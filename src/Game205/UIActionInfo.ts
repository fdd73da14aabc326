import { Claim } from '../mahjong/widgets/Claim';
import { PlayerAction } from './common/GameData';

const { AT_QCHOW, AT_ZCHOW, AT_HCHOW, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_SHAO } = PlayerAction;
/** By the place that the claimed tile takes. */
const chows = [AT_QCHOW, AT_ZCHOW, AT_HCHOW];

export class UIActionInfo extends Claim {
  IsChi(): boolean {
    return this.isOneOf(...chows);
  }

  IsPeng(): boolean {
    return this.isOneOf(AT_PENG);
  }

  IsGang(): boolean {
    return this.isOneOf(AT_MKONG, AT_AKONG, AT_BKONG);
  }

  IsShao(): boolean {
    return this.isOneOf(AT_SHAO);
  }

  /** Where in a chow the claimed tile stands; -1 for all else. */
  GetBeActionedIndex(): number {
    return chows.findIndex((chow) => this.IsAction(chow));
  }

  private isOneOf(...actions: number[]): boolean {
    return actions.some((action) => this.IsAction(action));
  }
}
