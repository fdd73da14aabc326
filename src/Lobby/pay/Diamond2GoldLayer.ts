import { g_the_global_data, HTTP_DIAMOND_2_GOLD } from '../../base/class_global_data';
import { GOLD_FOR_DIAMOND } from '../../base/facts/prices';
import type { WebReply } from '../../base/gate/gate';
import { type FailureTexts, refusals } from '../../base/gate/webReply';
import { rand } from '../../base/tools/random';
import { Component, type EditBox, type Label } from '../../engine';
import { Form } from '../../Public/forms/Form';
import { Popup } from '../../Public/Popup';
import { tell } from '../../Public/speech';
import { WebService } from '../../Public/WebService';
import { lobbyAbove } from '../lobbyAbove';

const failures: FailureTexts = {
  transport: '没有收到兑换结果({0})，请再次确定，不会重复兑换',
  unreadable: '解析兑换结果失败...',
  fields: '解析兑换结果时发生错误...',
  refused: refusals.withoutCode,
};

/** Exchanges diamonds for gold. The balances change with the server's news. */
export class Diamond2GoldLayer extends Component {
  static override id = 'Diamond2GoldLayer';
  diamonds!: EditBox;
  result!: Label;
  /** The last request. If it is repeated, it has the same number, so that the server exchanges once. */
  private asked = { count: 0, number: '' };
  private readonly service = new WebService(this, {
    wait: (isWaiting) => lobbyAbove(this)?.m_pLoadingLayer?.ShowLoading(isWaiting),
  });

  ShowLayer(show: boolean) {
    if (!show) return this.part(Popup).close();
    this.part(Popup).open();
    this.part(Form).clear();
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
    const { diamonds, count } = this;
    const isRight = this.part(Form).check(
      [diamonds, /./, '请填入兑换钻石的数量'],
      [diamonds, () => count > 0, '请输入合法的数量'],
      [diamonds, () => count <= g_the_global_data.get_self_diamond(), '您的钻石不足'],
    );
    if (!isRight) return;
    if (count !== this.asked.count) this.asked = { count, number: `${Date.now()}${rand(999)}` };
    this.service.ask(
      HTTP_DIAMOND_2_GOLD,
      { diamond: count, number: this.asked.number },
      this.on_http_exchange,
    );
  }

  on_http_exchange(_sender: null, reply: WebReply) {
    const { count } = this.asked;
    const failure = this.service.read(reply, failures, () => {
      this.ShowLayer(false);
      tell(`兑换成功，获得${count * GOLD_FOR_DIAMOND}金币`);
    });
    if (!failure || failure.rescode !== undefined) this.asked = { count: 0, number: '' };
  }

  /** The typed number of diamonds; 0 for anything invalid. */
  private get count() {
    return Math.max(0, this.diamonds.amount || 0);
  }
}
