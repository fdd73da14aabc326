/*
 * Shows a button to the mini program, or, outside WeChat or without a program id, advice to follow
 * the public account instead.
 */
import { settings } from '../../base/settings';
import { Component, type Label, type Node } from '../../engine';
import { isWeChatGame } from '../../platform/profile';
import { lobbyAbove } from '../lobbyAbove';

/** Leads to the messenger, where vouchers can win larger prizes. */
export class GiftCatchLayer extends Component {
  static override id = 'GiftCatchLayer';
  advice!: Label;
  go!: Node;

  override onLoad() {
    const canGo = isWeChatGame() && settings.giftProgramId !== '';
    this.go.active = canGo;
    this.advice.text = canGo ? '用礼券参加夺宝，好礼等您来拿' : `关注微信公众号“${settings.maker}游戏”参加`;
  }

  OnClickGo() {
    // Does nothing when no lobby is found above this node.
    lobbyAbove(this)?.jumpToMiniProgram('exchange');
  }
}
