import { g_the_global_data, HTTP_GET_DIBAODATA } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf, refusals } from '../../base/gate/webReply';
import { getlocaltime } from '../../base/tools/time';
import { type Button, Component, type Label, type Node } from '../../engine';
import { WebDeal } from '../../Public/deals/WebDeal';
import { edition } from '../../Public/edition';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { tell } from '../../Public/speech';
import { WebService } from '../../Public/WebService';
import { hosts } from '../../platform/hosts';
import type { DayMissionLayer } from './DayMissionLayer';
import { celebrate, isInLobby, numberIn } from './reward';

const failures = failuresOf('低保信息', { fields: '', refused: refusals.withoutCode });
/** The edition that gives this gold without showing a film first. */
const WITHOUT_FILM = 299;

/** Gives gold to players who have hardly any left, a few times a day. Only the mini game offers it. */
export class DiBaoNode extends Component {
  static override id = 'DiBaoNode';
  panel!: DayMissionLayer;
  /** The limit below which a player gets gold, and how much and how often. */
  m_pTextLine!: Label;
  m_pTextGold!: Label;
  m_pTextInfo!: Label;
  m_pImgNoTime!: Node;
  m_pDiBaoButton!: Button;
  m_nTimesTotal = 3;
  m_nTimesStart = 0;
  m_nGoldLimit = 2000;
  m_nDiBaoGold = 2000;
  /** Whether the gold of the newest claim has come. */
  private isPaid = false;
  /** The user's day of the last question to the server, or empty if it failed. On any other day the panel asks again. */
  private askedFor = getlocaltime();
  /** Whether that question is still to be answered. */
  private isAsking = false;
  /** Whether the player has claimed again before it is known what has become of the last claim. */
  private claimsAgain = false;
  /** Whether the player has read that the service is down, and neither claimed since nor got an answer. */
  private isWarned = false;
  private readonly service = new WebService(this, { tell: (text) => this.warn(text) });
  private readonly relief = new WebDeal<Record<string, unknown>>(this, this.service, {
    path: HTTP_GET_DIBAODATA,
    failures,
    known: () => this.m_nTimesStart,
    // Without today's number before the claim, one that comes later proves nothing.
    foretell: () => (this.isAsking || this.isOutdated ? Number.NaN : this.m_nTimesStart + 1),
    ask: () => this.HttpGetDiBaoInfo(),
    done: (_, answer) => (answer ? this.take(answer) : this.celebrate(this.m_nDiBaoGold)),
  });

  HttpGetDiBaoInfo() {
    this.askedFor = getlocaltime();
    this.isAsking = true;
    const getSubscribe = g_the_global_data.get_config_value('subscribe') ? 0 : 1;
    this.service.ask(HTTP_GET_DIBAODATA, { getCnf: 1, getSubscribe }, this.on_http_dibaoinfo);
  }

  /**
   * Asks for the gold. The button stays locked until an answer refuses it, or until the panel opens again.
   */
  HttpDoDiBao() {
    this.setDiBaoButtonEnable(false);
    this.isWarned = false;
    const { isOpen, isLost } = this.relief;
    this.claimsAgain = isOpen && isLost;
    if (this.claimsAgain) return this.HttpGetDiBaoInfo();
    this.relief.send({}, (_, reply) => {
      if (!isInLobby()) return;
      this.relief.take(reply);
      this.showInfo();
    });
  }

  async OnClickButtonDo() {
    LobbyAudioUtils.playMusic('button');
    if (g_the_global_data.get_kind_id() === WITHOUT_FILM) return this.HttpDoDiBao();
    this.setDiBaoButtonEnable(false);
    const { miniGame } = hosts;
    const show = async () => (await miniGame.showFilm(edition().filmUnit)) ?? true;
    // Tries twice, because the first call may only have loaded the film.
    const wasSeen = await show()
      .catch(show)
      .catch(() => null);
    if (!this.isValid) return;
    if (wasSeen) return this.HttpDoDiBao();
    this.enableIfPoor();
    const why = wasSeen === false ? '观看时间未达到要求，领取低保失败' : '暂时没有视频，请稍后再试';
    miniGame.showToast(why, 2000);
  }

  on_http_dibaoinfo(_sender: null, reply: WebReply) {
    this.isAsking = false;
    if (!isInLobby()) return;
    const failure = this.service.read(reply, failures, (data) => this.take(data));
    this.showInfo();
    if (failure) {
      this.askedFor = '';
      this.claimsAgain = false;
      return;
    }
    // Then the next claim follows, and only that one's end matters.
    this.isWarned ||= this.claimsAgain;
    this.relief.told();
    this.isWarned = false;
    if (this.claimsAgain) this.HttpDoDiBao();
  }

  /** Tells once for each claim why there is no gold, whichever of the requests fail that it leads to. */
  private warn(text: string) {
    const { isOpen, isLost } = this.relief;
    // A claim under way still tells its own end.
    if (this.isWarned || (isOpen && !isLost)) return;
    this.isWarned = true;
    tell(text);
  }

  getLimitGold() {
    return this.m_nGoldLimit;
  }

  setDiBaoButtonEnable(isEnabled: boolean) {
    this.m_pDiBaoButton.interactable = isEnabled;
  }

  enableIfPoor() {
    this.setDiBaoButtonEnable(g_the_global_data.get_self_gold() < this.getLimitGold());
  }

  UpdateInfo() {
    if (this.node.active && this.isOutdated) this.HttpGetDiBaoInfo();
    this.showInfo();
  }

  private get isOutdated() {
    return this.askedFor !== getlocaltime();
  }

  private showInfo() {
    const { m_nTimesTotal: total, m_nTimesStart: used, m_nDiBaoGold: gold } = this;
    this.m_pTextLine.text = `低于${this.m_nGoldLimit}送${gold}金币，每日${total}次`;
    this.m_pTextGold.text = String(gold);
    this.m_pTextInfo.text = `(${used}/${total})`;
  }

  /** Reads a reply, which names only the values that have changed, or leaves the others empty. */
  private take(data: Record<string, unknown>) {
    const told = (name: string, take: (value: number) => void) => {
      if (String(data[name] ?? '').trim()) take(numberIn(data[name]));
    };
    told('gzhStatus', (status) => status === 1 && this.panel.noteFollower());
    told('timesTotal', (times) => (this.m_nTimesTotal = times));
    told('timesStart', (times) => {
      if (times !== this.m_nTimesStart) this.isPaid = false;
      this.m_nTimesStart = times;
      const isOver = times >= this.m_nTimesTotal;
      this.m_pImgNoTime.active = isOver;
      this.m_pDiBaoButton.node.active = !isOver;
    });
    told('gold', (gold) => (this.m_nDiBaoGold = gold));
    told('goldlimit', (gold) => {
      this.m_nGoldLimit = gold;
      this.enableIfPoor();
    });
    told('changegold', (gold) => {
      // Gold that a claim has brought already is not given once more.
      const isNews = this.relief.isOpen || !this.isPaid;
      if (gold > 0 && isNews && this.relief.settle(true)) this.celebrate(gold);
    });
    told('gzhGiftBag', (gold) => this.panel.setFollowGift(gold));
  }

  private celebrate(gold: number) {
    this.isPaid = true;
    this.claimsAgain = false;
    const words = `低保领取成功，获得${this.m_nDiBaoGold}金币`;
    celebrate(this.relief, gold, words, (text) => hosts.miniGame.showToast(text, 2000));
    this.setDiBaoButtonEnable(false);
  }
}
