/*
 * Shows one past exchange in a row of the history, with its product looked up by id.
 */
import { colour, numeric } from '../../art/colours';
import { Component, type Label, type Sprite } from '../../engine';
import { products } from './products';

/** A past exchange, and whether it has been sent. */
export class ExchangeHistoryNode extends Component {
  static override id = 'ExchangeHistoryNode';
  picture!: Sprite;
  item!: Label;
  date!: Label;
  cost!: Label;
  mobile!: Label;
  delivery!: Label;

  SetValue(date: string, id: number, price: number, mobile: string, state: number) {
    // An id that products doesn't list still gets a row: without a picture, and with the id in its
    // name, such as 商品999.
    const product = products[id];
    // A state of 0 counts as not yet sent.
    const isSent = state > 0;
    this.picture.picture = product?.picture ?? null;
    this.item.text = product?.name ?? `商品${id}`;
    this.date.text = date;
    this.cost.text = price;
    this.mobile.text = mobile;
    this.delivery.set({
      text: isSent ? '已发货' : '未发货',
      color: numeric(isSent ? colour.jade600 : colour.red500),
    });
  }
}
