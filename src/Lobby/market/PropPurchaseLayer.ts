/*
 * Shows one offer in a dialog and passes the player's consent on to the market. showLayer stores
 * the id and the price that onClickBtn uses later, so it has to run before a purchase.
 */
import { g_the_global_data } from '../../base/class_global_data';
import { Component, type Label, type Sprite } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { toast } from '../../Public/speech';
import { nameOf, pictureOf } from './kinds';
import type { SellLayer } from './SellLayer';

/** Asks the player to confirm the purchase of an offer, which is sold as a whole. */
export class PropPurchaseLayer extends Component {
  static override id = 'PropPurchaseLayer';
  market!: SellLayer;
  m_pUITextCount!: Label;
  m_pUITextPrice!: Label;
  picture!: Sprite;
  m_id = 0;
  propprice = 0;

  showLayer(id: number, kind: number, count: number, price: number) {
    this.m_id = id;
    this.propprice = price;
    this.m_pUITextCount.text = `${nameOf(kind)}*${count}`;
    this.m_pUITextPrice.text = price;
    this.picture.picture = pictureOf(kind);
    this.part(Popup).open();
  }

  /**
   * Data other than 关闭 means buy. The gold must reach the price: with 5000 gold an offer at 5000
   * is sent, while one at 5001 ends in the toast, without the click sound.
   */
  onClickBtn(_button: unknown, data: string) {
    if (data === '关闭') this.part(Popup).close();
    else if (g_the_global_data.get_self_gold() < this.propprice) {
      return toast('您的金币不足，无法完成购买!', 3);
    } else this.market.SendBuyWSMessage(this.m_id);
    LobbyAudioUtils.playMusic('click');
  }
}
