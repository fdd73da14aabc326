import { sunrise, suns } from '../../art/panels/sunrise';
import { listRow } from '../../art/parts/rows';
import { HTTP_DO_SIGN, HTTP_GET_SIGNDATA } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf, refusals } from '../../base/gate/webReply';
import { getlocaltime } from '../../base/tools/time';
import { type Button, Component, type Label, type Node, Sprite } from '../../engine';
import { WebDeal } from '../../Public/deals/WebDeal';
import { edition } from '../../Public/edition';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { WebService } from '../../Public/WebService';
import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';
import type { DayMissionLayer } from './DayMissionLayer';
import { celebrate, isInLobby, numberIn } from './reward';

const refused = refusals.withoutCode;
const infoFailures = failuresOf('签到信息', { refused });
const signFailures = {
  transport: '签到失败({0})',
  unreadable: '解析签到失败...(0)',
  fields: infoFailures.fields,
  refused,
};

/** The day from which the gold stays the same. */
const LAST_STEP = suns.length - 1;

/** Gold for signing in every day. */
export class SignNode extends Component {
  static override id = 'SignNode';
  panel!: DayMissionLayer;
  sky!: Sprite;
  /** The gold of each day, below its sun. */
  amounts: Label[] = [];
  m_pTextDay!: Label;
  m_pTextGold!: Label;
  m_pButtonDo!: Button;
  m_pImageSign!: Node;
  readonly m_nSignGold = [0, 0, 0, 0, 0];
  /** Days in a row; -1 until the server has told. */
  m_nSignDay = -1;
  m_bSignToday = false;
  /** The user's day of the last question to the server, or empty if it failed. On any other day the panel asks again. */
  private askedFor = getlocaltime();
  private readonly service = new WebService(this);
  private readonly signing = new WebDeal<{ changegold: unknown }>(this, this.service, {
    path: HTTP_DO_SIGN,
    failures: signFailures,
    known: () => this.m_bSignToday,
    ask: () => this.HttpGetSignInfo(),
    done: ({ gold }, answer) => this.bookSignature(answer ? numberIn(answer.changegold) : gold),
  });

  HttpGetSignInfo() {
    this.askedFor = getlocaltime();
    this.service.ask(HTTP_GET_SIGNDATA, {}, this.on_http_signinfo);
  }

  on_http_signinfo(_sender: null, reply: WebReply) {
    if (!isInLobby()) return;
    const failure = this.service.read(reply, infoFailures, ({ sign_today, sign_count, gold }) => {
      this.m_bSignToday = Boolean(numberIn(sign_today));
      this.m_nSignDay = numberIn(sign_count);
      for (const [day, amount] of [...gold].entries()) this.m_nSignGold[day] = numberIn(amount);
    });
    if (failure) {
      this.askedFor = '';
      return;
    }
    this.UpdateSignInfo();
    this.panel.CheckDone();
    this.signing.told();
  }

  OnClickButtonDo() {
    LobbyAudioUtils.playMusic('button');
    this.HttpDoSign();
  }

  /** Signs in. The button is locked meanwhile; the server gives the gold once a day in any case. */
  HttpDoSign() {
    const gold = this.m_nSignGold[Math.min(Math.max(this.m_nSignDay, 0), LAST_STEP)];
    if (!this.signing.send({}, this.on_http_dosign, { gold })) return;
    this.m_pButtonDo.interactable = false;
    if (isWeChatGame() && edition().advertUnit) hosts.miniGame.showAdvert(edition().advertUnit);
  }

  on_http_dosign(_sender: null, reply: WebReply) {
    this.m_pButtonDo.interactable = true;
    // Who has signed today gets nothing more, unless this is what they signed for.
    if (isInLobby() && (this.signing.isOpen || !this.m_bSignToday)) this.signing.take(reply);
  }

  private bookSignature(gold = 0) {
    celebrate(this.signing, gold, `签到成功，获得${gold}金币`);
    // The server may have told of it before its answer came.
    if (this.m_bSignToday) return;
    if (this.m_nSignDay >= 0) this.m_nSignDay++;
    this.m_bSignToday = true;
    this.UpdateSignInfo();
  }

  UpdateSignInfo() {
    const { m_nSignDay: days, m_bSignToday: isSigned } = this;
    if (this.askedFor !== getlocaltime()) this.HttpGetSignInfo();
    if (days < 0) return;
    const step = Math.min(days, LAST_STEP);
    this.m_pButtonDo.node.active = !isSigned;
    this.m_pImageSign.active = isSigned;
    this.m_pTextDay.text = `您已连续签到${days}天`;
    this.m_pTextGold.text = `${isSigned ? '明日' : '今日'}签到可获得${this.m_nSignGold[step]}金币`;
    this.sky.picture = sunrise(isSigned ? Math.min(days, suns.length) : step, !isSigned);
    for (const [day, amount] of this.amounts.entries()) {
      amount.text = String(this.m_nSignGold[day]);
      const isToday = !isSigned && day === step;
      amount.node.parent!.parent!.getComponent(Sprite)!.picture = listRow(isToday ? 'gold' : 'plain');
    }
  }
}
