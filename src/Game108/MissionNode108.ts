import { GiftPanel } from '../table/widgets/gifts/GiftPanel';
import { g_GameData } from './common/GameClientData108';
import { kit } from './kit';

/** Shows the rewards for a bomb of three 5-10-K sets, of four jokers, and of eight equal cards. */
export class MissionNode extends GiftPanel {
  static override id = 'MissionNode108';
  protected override readonly kit = kit;

  override ShowLayer(show: boolean) {
    const { _int_three_wushik_gift, _int_four_joker_gift, _int_eight_bomb_gift } = g_GameData;
    const gifts = [_int_three_wushik_gift, _int_four_joker_gift, _int_eight_bomb_gift];
    for (const [cell, gift] of gifts.entries()) this.showGift(cell, gift);
    if (show) kit.sounds.playMusic('slide_open');
    super.ShowLayer(show);
  }
}
