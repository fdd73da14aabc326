/*
 * Lets the player set a count and a total price for goods of one kind, and sends the sale to the
 * market. showLayer stores the kind and the owned amount, which then limit the buttons and the
 * final check. The count itself lives in the input field, so typing and buttons change the same
 * value.
 */
import { Component, type EditBox, type Label, type Node, type Sprite } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { toast } from '../../Public/speech';
import { nameOf, pictureOf, TICKET } from './kinds';
import type { SellLayer } from './SellLayer';

/**
 * An empty field counts as 0, so it gets the message about zero and not the one about invalid
 * input.
 */
const amountIn = (box: EditBox) => (box.text === '' ? 0 : box.amount);

/** Asks how many pieces to sell, and for how much. */
export class PropSellLayer extends Component {
  static override id = 'PropSellLayer';
  market!: SellLayer;
  m_pUITextType!: Label;
  m_pUITextCount!: Label;
  m_pUITextInputCount!: EditBox;
  m_pUITextInputPrice!: EditBox;
  picture!: Sprite;
  m_pUIButtonMax!: Node;
  m_iproptype = 0;
  m_ipropcount = 0;

  showLayer(kind: number, owned: number) {
    this.m_iproptype = kind;
    this.m_ipropcount = owned;
    this.m_pUIButtonMax.active = kind !== TICKET;
    this.m_pUITextType.text = nameOf(kind);
    this.picture.picture = pictureOf(kind);
    this.m_pUITextCount.text = owned;
    this.count = owned > 0 ? 1 : 0;
    this.m_pUITextInputPrice.text = owned > 0 ? '100000' : '0';
    this.part(Popup).open();
  }

  onClickBtn(_button: unknown, data: string) {
    // An unreadable count is NaN, which the minus and plus steps take as 0. With 20 owned, plus at
    // 20 stays at 20, and minus at 0 stays at 0.
    const { count, m_ipropcount: owned } = this;
    if (data === 'OnButtonSell') return this.OnButtonSell();
    if (data === '关闭') this.part(Popup).close();
    else if (data === 'OnButtonMis') this.count = Math.max(0, (count || 0) - 1);
    else if (data === 'OnButtonPuls') this.count = Math.min(owned, (count || 0) + 1);
    else this.count = owned;
    LobbyAudioUtils.playMusic('click');
  }

  OnButtonSell() {
    const { count } = this;
    const price = amountIn(this.m_pUITextInputPrice);
    // NaN has to be caught first: it is neither <= 0 nor greater than the owned amount, so it
    // would pass the later checks.
    if (Number.isNaN(count)) return toast('请输入合法的数量', 3);
    if (count <= 0) return toast('数量不能为0!', 3);
    if (count > this.m_ipropcount) return toast('出售的数量不能大于当前拥有的数量!', 3);
    if (Number.isNaN(price)) return toast('请输入合法的总价', 3);
    if (price <= 0) return toast('总价不能为0!', 3);
    this.market.SendSellWSMessage(this.m_iproptype, count, price);
    LobbyAudioUtils.playMusic('click');
  }

  private get count() {
    return amountIn(this.m_pUITextInputCount);
  }

  private set count(count: number) {
    this.m_pUITextInputCount.text = String(count);
  }
}
