import { Component } from '../../engine';
import { DIAMOND_10 } from '../../Public/Constant';
import { ask, toast } from '../../Public/speech';
import type { MissionLayer } from './MissionLayer';
import type { ProductNode } from './ProductNode';
import { products } from './products';

/** A page of products, each with a button that exchanges vouchers for one of it. */
export abstract class ProductPage extends Component {
  centre!: MissionLayer;
  cards: ProductNode[] = [];

  has(id: number) {
    return this.card(id) !== undefined;
  }

  SetValue(id: number, price: number, left: number) {
    this.card(id)?.setTextPriceLeft(price, left);
  }

  /** Counts one piece less after an exchange. */
  UpdateValueByProductID(id: number) {
    this.card(id)?.takeOne();
  }

  on_btn_switch_to_exchangeaddr_ok() {
    this.centre.m_pGiftExchangeLayer.OnEventExchangeAddr(null);
  }

  /** Asks the player to confirm. The server decides whether the vouchers suffice. */
  protected offer(id: number, confirmed: () => void) {
    const { m_pGiftExchangeLayer: panel } = this.centre;
    if ((this.card(id)?.left ?? 1) <= 0) toast('当前商品数量不足，无法进行兑换!', 3);
    else if (id !== DIAMOND_10 && !panel.IsSelfInfoCompleted(panel.m_rExchangeInfo)) {
      ask('亲，请先完善兑换资料，稍后再进行兑换!', () => this.on_btn_switch_to_exchangeaddr_ok());
    } else ask(`确定要兑换${products[id].name}？`, confirmed);
  }

  protected exchange(id: number) {
    if (this.centre.SendMissionWSMessage('dhgift', -1, id)) this.centre.m_iExchangeID = id;
  }

  private card(id: number) {
    return this.cards.find(({ product }) => product === id);
  }
}
