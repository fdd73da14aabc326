/*
 * Runs the exchange of diamonds for gold, from the typed number to the new balances. OnChange
 * previews the gold, OnClickOK checks the number and sends it together with the expected gains,
 * and on_http_exchange passes the reply to the deal. When the deal is done it books those gains,
 * closes the popup and tells the player.
 */
import { g_the_global_data, HTTP_DIAMOND_2_GOLD } from '../../base/class_global_data';
import { GOLD_FOR_DIAMOND } from '../../base/facts/prices';
import type { WebReply } from '../../base/gate/gate';
import { type FailureTexts, refusals } from '../../base/gate/webReply';
import { Component, type EditBox, type Label } from '../../engine';
import { inBalances } from '../../Public/deals/Deal';
import { WebDeal } from '../../Public/deals/WebDeal';
import { Form } from '../../Public/forms/Form';
import { Popup } from '../../Public/Popup';
import { tell } from '../../Public/speech';
import { WebService } from '../../Public/WebService';
import { lobbyAbove } from '../lobbyAbove';

const failures: FailureTexts = {
  transport: '兑换没有成功({0})，请重试',
  unreadable: '解析兑换结果失败...',
  fields: '解析兑换结果时发生错误...',
  refused: refusals.withoutCode,
};

/** Exchanges diamonds for gold. */
export class Diamond2GoldLayer extends Component {
  static override id = 'Diamond2GoldLayer';
  diamonds!: EditBox;
  result!: Label;
  /**
   * The arrow puts off the search for the lobby until the overlay is needed, as the layer need not
   * hang in the scene when its fields are set up.
   */
  private readonly service = new WebService(this, { overlay: () => lobbyAbove(this)?.m_pLoadingLayer });
  private readonly exchange = new WebDeal(this, this.service, {
    path: HTTP_DIAMOND_2_GOLD,
    failures,
    ...inBalances('_int_diamond'),
    done: (gains) => {
      this.exchange.book(gains);
      this.ShowLayer(false);
      tell(`兑换成功，获得${gains.gold}金币`);
    },
  });

  ShowLayer(show: boolean) {
    if (!show) return this.part(Popup).close();
    this.part(Popup).open();
    this.part(Form).clear();
    // Clearing the form is followed by a fresh result, so the sum of an earlier visit does not
    // stay beside an empty field.
    this.OnChange();
  }

  OnClickClose() {
    g_the_global_data.playMusic('button');
    this.ShowLayer(false);
  }

  OnChange() {
    this.result.text = `= ${this.count * GOLD_FOR_DIAMOND}金币`;
  }

  OnClickOK() {
    g_the_global_data.playMusic('button');
    // count is a getter on the field; read once, it gives the checks, the gains and the request
    // the same number.
    const { diamonds, count } = this;
    // An exchange without an answer may have taken the diamonds already.
    const isRight =
      this.exchange.isOpen ||
      this.part(Form).check(
        [diamonds, /./, '请填入兑换钻石的数量'],
        [diamonds, () => count > 0, '请输入合法的数量'],
        [diamonds, () => count <= g_the_global_data.get_self_diamond(), '您的钻石不足'],
      );
    if (!isRight) return;
    // Changes to the balances, hence the minus: 3 diamonds at 5000 gold give { diamond: -3, gold:
    // 15000 }.
    const gains = { diamond: -count, gold: count * GOLD_FOR_DIAMOND };
    this.exchange.send({ diamond: count }, this.on_http_exchange, gains);
  }

  on_http_exchange(_sender: null, reply: WebReply) {
    this.exchange.take(reply);
  }

  /** The typed number of diamonds; 0 for anything invalid. */
  private get count() {
    // The || turns NaN into 0, and Math.max does the same for negative numbers, so the check for
    // count > 0 rejects both.
    return Math.max(0, this.diamonds.amount || 0);
  }
}
