import { Component, type Label, type Node } from '../../engine';

/** A product with its price in vouchers and how much of it is left. */
export class ProductNode extends Component {
  static override id = 'ProductNode';
  m_pTextPrice!: Label;
  m_pTextLeft!: Label;
  m_pBtnExchange!: Node;
  /** Shown in place of the button when the product is sold out. It says so when pressed. */
  soldOut!: Node;
  /** Darkens the picture of a product that is sold out. */
  gone!: Node;
  /** Id of the product. */
  product = 0;
  private price = 0;
  /** How many are left; undefined until the server has told it. */
  left: number | undefined;

  setTextPriceLeft(price: number, left: number) {
    this.price = price;
    this.left = left;
    this.m_pTextPrice.text = price;
    this.m_pTextLeft.text = left;
    this.m_pBtnExchange.active = left > 0;
    this.soldOut.active = this.gone.active = left <= 0;
  }

  takeOne() {
    if (this.left !== undefined) this.setTextPriceLeft(this.price, this.left - 1);
  }
}
