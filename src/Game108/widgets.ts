/*
 * Fits the shared table widgets to this game, mostly by giving each subclass its own id. The rest
 * is small: heads translate three flags into one role display, the award counters are kept by view
 * in two parallel arrays, and the reward panel copies its numbers from the game data whenever it
 * is opened or closed.
 */
import type { tagUserData } from '../base/GlobalDef';
import { BombClock } from '../cards/bombs/table/BombClock';
import { FriendBill } from '../cards/widgets/results/FriendBill';
import { CardHead } from '../cards/widgets/seats/CardHead';
import { Component, type Label, type Node } from '../engine';
import { TableTools } from '../table/widgets/buttons/TableTools';
import { GiftPanel } from '../table/widgets/gifts/GiftPanel';
import { GiftPopup } from '../table/widgets/gifts/GiftPopup';
import { AudioUtils } from './AudioUtils108';
import { g_GameData } from './common/GameClientData108';
import { SELFVIEWSEAT } from './common/GameMessage108';

export class BillLayer extends FriendBill {
  static override id = 'BillLayer108';
  protected override readonly wait = 2.5;
}

export class ClockNode extends BombClock {
  static override id = 'ClockNode108';
}

export class GetGiftNode extends GiftPopup {
  static override id = 'GetGiftNode108';
}

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUI108';
  protected override readonly shortensPoints = true;

  /** Shows the coin only beside the own gold. */
  override SetUserData(user: tagUserData) {
    super.SetUserData(user);
    // Follows the base call so that this setting has the last word on the gold's visibility.
    if (this.viewChair !== SELFVIEWSEAT) this.m_pImgGold.active = false;
  }

  /**
   * Passes 'bank' or false. The three flag methods share showRole, and a false does not tell it
   * which role is meant.
   */
  SetBankFlagVisable(on: boolean) {
    this.showRole(on && 'bank');
  }

  SetPartnerFlagVisable(on: boolean) {
    this.showRole(on && 'partner');
  }

  SetWrapFlagVisable(on: boolean) {
    this.showRole(on && 'wrap');
  }
}

/** Shows how many awards each player has won in this hand, by view. */
export class InfoNode extends Component {
  static override id = 'InfoNode108';
  m_pJiangNode: Node[] = [];
  m_pTextJiang: Label[] = [];

  showAwards(view: number, count: number) {
    // A view without a node, such as -1, is ignored.
    if (!this.m_pJiangNode[view]) return;
    this.m_pJiangNode[view].active = true;
    this.m_pTextJiang[view].text = `X ${count}`;
  }

  clearSeat(view: number) {
    this.showAwards(view, 0);
    // showAwards has just switched the node on while resetting its text to "X 0", so hiding has to
    // come second.
    if (this.m_pJiangNode[view]) this.m_pJiangNode[view].active = false;
  }

  Clear() {
    for (const view of this.m_pJiangNode.keys()) this.clearSeat(view);
  }
}

/** Shows the rewards for a bomb of three 5-10-K sets, of four jokers, and of eight equal cards. */
export class MissionNode extends GiftPanel {
  static override id = 'MissionNode108';

  override ShowLayer(show: boolean) {
    const { _int_three_wushik_gift, _int_four_joker_gift, _int_eight_bomb_gift } = g_GameData;
    const gifts = [_int_three_wushik_gift, _int_four_joker_gift, _int_eight_bomb_gift];
    // The order of the array decides the cell: three sets in 0, four jokers in 1, eight equal
    // cards in 2.
    for (const [cell, gift] of gifts.entries()) this.showGift(cell, gift);
    if (show) AudioUtils.playMusic('slide_open');
    super.ShowLayer(show);
  }
}

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer108';
}
