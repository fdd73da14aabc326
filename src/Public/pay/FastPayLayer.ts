import { pack } from '../../art/panels/goods';
import { g_the_global_data, SCENE_GAME, SCENE_ROOM } from '../../base/class_global_data';
import { PAY_TYPE, SHOW_FASTPAY } from '../../base/facts/lobbyEnums';
import { class_payment } from '../../base/payment/class_payment';
import type { Label, Node, Sprite } from '../../engine';
import { isAndroid, isH5, isWeChatGame } from '../../platform/profile';
import { Popup } from '../Popup';
import { fastPayOffer, g_vFastPayProducts } from './fastPayProducts';
import { packFor } from './goldRefusal';
import { type PayScene, PayScreen } from './PayScreen';

/** Offers the pack of gold that the player lacks right now. The node tells 'closed' when they close it, or have the gold. */
export class FastPayLayer extends PayScreen {
  static override id = 'FastPayLayer';
  picture!: Sprite;
  textContent1!: Label;
  price!: Label;
  hintNode!: Node;
  hintText!: Label;
  m_pParentComponent: PayScene | null = null;
  m_nFastPayNodeIndex = 0;

  protected get scene() {
    return this.m_pParentComponent;
  }

  setParentComponent(scene: PayScene) {
    this.m_pParentComponent = scene;
  }

  /** Opens or closes the panel. The lacking gold decides on the pack; without an amount `kind` does. */
  ShowLayer(show: boolean, kind: number = SHOW_FASTPAY, lackingGold = 0) {
    if (!show) return this.part(Popup).close();
    this.part(Popup).open();
    class_payment.canTouch = true;
    this.setValue(lackingGold > 0 ? packFor(lackingGold, isWeChatGame() ? 6000 : 10_000) : kind);
  }

  setValue(kind: number) {
    const { row, price, content, hint } = fastPayOffer(kind) ?? { row: 0, price: '', content: '', hint: '' };
    this.m_nFastPayNodeIndex = row;
    this.picture.picture = pack('gold', g_vFastPayProducts[row]._int_icon, row === 2 ? 'plum' : 'jade');
    this.textContent1.text = content;
    this.price.text = price;
    this.hintNode.active = hint !== '';
    this.hintText.text = hint;
  }

  onClick(_button: unknown, data: string) {
    this.sound();
    if (data === 'close') this.leave();
  }

  /** Closes the panel, because the player has the gold or does without it. Returns whether it was open. */
  leave() {
    const { isOpen } = this.part(Popup);
    if (!isOpen) return false;
    this.expectReturn(false);
    this.ShowLayer(false);
    this.node.emit('closed');
    return true;
  }

  OnClickButtonBuy() {
    this.sound();
    if (isH5() || g_the_global_data.get_curr_scene() === SCENE_GAME) this.expectReturn(true);
    const product = g_vFastPayProducts[this.m_nFastPayNodeIndex];
    if (!product || !this.mayBuy) return;
    if (g_the_global_data.get_curr_scene() === SCENE_ROOM) rememberRoom();
    if (isAndroid()) this.buy(product);
    else this.buy(product, isWeChatGame() ? PAY_TYPE.PT_WEIXIN : PAY_TYPE.PT_ZHIFUBAO);
  }
}

/**
 * Notes the friend room that the player wanted to enter, so that the lobby leads there when
 * the gold has come.
 */
function rememberRoom() {
  g_the_global_data.set_config_value('room_id', g_the_global_data._str_room_id);
  g_the_global_data.set_config_value('self_gold', String(g_the_global_data.get_self_gold()));
}
