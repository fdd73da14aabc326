/*
 * Shows what a user has earned by inviting others, and sends two deals to the gate: naming the
 * user who invited this one, and claiming the reward that waits. HttpGetInfo is the source of the
 * totals, the referrer's number and both Gains. The deals share one WebService and send what the
 * last info reply left in those fields. After each info reply that could be read, both deals are
 * told, so one whose own answer got lost can be settled by the new state. Clicks pass through
 * onClick, which tries the page tabs first and the table of acts second.
 */
import {
  HTTP_GET_PROMOTE_AWARD,
  HTTP_GET_PROMOTE_INFO,
  HTTP_PROMOTE_VERIFY,
  ownId,
} from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { type FailureTexts, refusals } from '../../base/gate/webReply';
import type { Gains } from '../../base/payment/expectedPurchase';
import { UrlEncodeString } from '../../base/tools/signature';
import type { Button, EditBox, Label, Node, Toggle } from '../../engine';
import { WebDeal } from '../../Public/deals/WebDeal';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import { tell } from '../../Public/speech';
import { WebService } from '../../Public/WebService';
import { isWeChatGame } from '../../platform/profile';
import { shareDownload } from '../Day/shareDownload';
import { lobbyAbove } from '../lobbyAbove';
import { sendReferralCard } from './referralCard';

/**
 * The subject goes into the texts at once, while {0} stays for the error number: failures('领奖')
 * with error 1 reads 获取领奖回馈失败(1).
 */
const failures = (what: string): FailureTexts => ({
  transport: `获取${what}回馈失败({0})`,
  unreadable: '解析回馈失败...',
  fields: `解析${what}回馈时发生错误...`,
  refused: refusals.codeInBrackets,
});

/**
 * The order must match the nodes that onLoad registers, because OnClickTab turns a command into a
 * page number by its index here: checking is 1.
 */
const pages = ['promote', 'checking', 'openAnswer'];

/** Rewards for inviting new players. The code of a user is the user's own number. */
export class PromoteLayer extends PagedLayer {
  static override id = 'PromoteLayer';
  m_pPromoteNode!: Node;
  m_pCheckNode!: Node;
  m_pAnswerNode!: Node;
  firstTab!: Toggle;
  m_pMyUserId!: Label;
  m_pUserNum!: Label;
  m_pGold!: Label;
  m_pDiamond!: Label;
  m_pTotalGold!: Label;
  m_pTotalDiamond!: Label;
  m_pBtnGetAward!: Button;
  m_pPromoteText!: Label;
  m_pTextExplain1!: Label;
  m_pTextExplain2!: Label;
  m_pTextTip!: Label;
  m_pPromoteEdit!: EditBox;
  m_pBtnVerify!: Node;
  /** The reward for a new player who names the user that invited them. */
  m_pTextCanGet!: Node;
  m_pBlindGold!: Label;
  /**
   * Zero means that no referrer is known. Only an info reply sets it.
   */
  m_iBindNumid = 0;
  /** The page that comes back after the explanation. */
  private lastPage = 'promote';
  /** What waits for the player, and what a new player gets who names a referrer. */
  private award: Gains = {};
  /**
   * Both stay empty until an info reply is read, and each reply replaces them as a whole.
   */
  private welcome: Gains = {};
  private readonly service = new WebService(this, { overlay: () => lobbyAbove(this)?.m_pLoadingLayer });
  private readonly binding = new WebDeal(this, this.service, {
    path: HTTP_PROMOTE_VERIFY,
    failures: failures('推广验证'),
    // A lost answer is settled by this value: if it was 0 and a fresh info reply makes it 1002,
    // the code was accepted.
    known: () => this.m_iBindNumid,
    ask: () => this.HttpGetInfo(),
    done: () => {
      tell('推广验证成功');
      this.updateControlStatus(true);
    },
  });
  private readonly claim = new WebDeal(this, this.service, {
    path: HTTP_GET_PROMOTE_AWARD,
    failures: failures('领奖'),
    // The button serves as the claim's state. It is on while something waits, so if it is still on
    // after a new info reply, the claim did not go through.
    known: () => this.m_pBtnGetAward.interactable,
    ask: () => this.HttpGetInfo(),
    done: () => {
      tell('领奖成功');
      // The reply to a claim carries no totals that are read here, so they are asked for again;
      // that also switches the button off.
      this.HttpGetInfo();
    },
  });
  private readonly acts: Readonly<Record<string, () => void>> = {
    return: () => this.part(Popup).close(),
    wechat: () => this.OnBtnWeiXin(),
    check: () => this.verifyPromote(),
    award: () => this.getAward(),
    // Does nothing unless the explanation is showing, so a second closeAnswer leaves the page as
    // it is.
    closeAnswer: () => this.m_pAnswerNode.active && this.tabs.open(this.lastPage),
  };

  override onLoad() {
    for (const [id, page] of [this.m_pPromoteNode, this.m_pCheckNode, this.m_pAnswerNode].entries()) {
      this.AddPage(id, page);
    }
    // Until the server has told what there is.
    this.m_pBtnGetAward.interactable = false;
  }

  /**
   * Starts on the first page each time. Figures from an earlier reply stay visible until the new
   * one arrives.
   */
  show() {
    this.part(Popup).open();
    this.m_pMyUserId.text = `您的推广码: ${ownId()}`;
    this.firstTab.isChecked = true;
    this.SwitchPage(0);
    this.HttpGetInfo();
  }

  HttpGetInfo() {
    this.service.ask(HTTP_GET_PROMOTE_INFO, {}, this.on_http_get_promote_info);
  }

  /**
   * Sends the code of the user who invited this one: from the link that opened the game, or as it was typed.
   */
  verifyPromote(referrer: string | number = '') {
    // Only an empty referrer falls back to the typed text. The number 0 becomes '0', which counts
    // as given and is then refused.
    const code = String(referrer) || this.m_pPromoteEdit.text;
    // An empty or wordy code parses to NaN, and NaN > 0 is false, so the negated test refuses it
    // along with 0 and -5. A plain <= 0 would let NaN pass.
    if (!(Number.parseInt(code, 10) > 0)) return tell('请输入有效的推广号码');
    this.binding.send({ promoter: UrlEncodeString(code) }, this.on_http_verify_promote_num, this.welcome);
  }

  getAward() {
    this.claim.send({}, this.on_http_get_promote_award, this.award);
  }

  on_http_get_promote_info(_sender: null, reply: WebReply) {
    const failure = this.service.read(reply, failures('推广信息'), (data) => {
      const { awardGold, awardDiamonds, awardCnf: awards } = data;
      this.m_pUserNum.text = `已成功推广: ${data.userNum} 位好友`;
      this.m_pGold.text = `已领取奖励: ${data.sendGold}金币`;
      this.m_pDiamond.text = `${data.sendDiamonds}钻石`;
      this.m_pTotalGold.text = `x${awardGold}`;
      this.m_pTotalDiamond.text = `x${awardDiamonds}`;
      this.award = { gold: Number(awardGold), diamond: Number(awardDiamonds) };
      // Gold or diamonds alone are enough for a claim.
      this.m_pBtnGetAward.interactable = this.award.gold !== 0 || this.award.diamond !== 0;
      const { gold, diamonds, promoterGold } = awards;
      // The two parts fall due at different times, as the explanations below say: with 2000 for
      // the verified code and 10000 after enough games, the headline promises 12000.
      const each = Number(gold) + Number(promoterGold);
      this.m_pPromoteText.text = `成功推广一位好友获得: ${each}金币, ${diamonds}钻石`;
      this.m_pTextExplain1.text = `②通知好友在推广有奖的验证页面，正确填写你的推广码\n验证成功后，你将获得奖励${promoterGold}金币`;
      this.m_pTextExplain2.text = `③引导好友在金币场游戏，玩游戏总数满${awards.gameNum}局\n你将获得奖励${gold}金币,${diamonds}颗钻石`;
      this.m_pBlindGold.text = `x${awards.bindGold}`;
      this.welcome = { gold: Number(awards.bindGold) };
      this.m_iBindNumid = Number(data.introducer) || 0;
      if (this.m_iBindNumid !== 0) this.updateControlStatus(true);
    });
    // Comes after the fields are set, because the deals compare the referrer and the button. After
    // a failed read those are old values and would prove nothing.
    if (!failure) for (const deal of [this.binding, this.claim]) deal.told();
  }

  on_http_verify_promote_num(_sender: null, reply: WebReply) {
    this.binding.take(reply);
  }

  on_http_get_promote_award(_sender: null, reply: WebReply) {
    this.claim.take(reply);
  }

  updateControlStatus(isBound: boolean) {
    this.m_pTextTip.text = isBound ? '你已经成功验证了以下推广码:' : '请输入对方分享给你的推广码:';
    // After a plain success the number may still be 0 here; the field then keeps the code as it
    // was typed.
    if (isBound && this.m_iBindNumid !== 0) this.m_pPromoteEdit.text = String(this.m_iBindNumid);
    this.m_pPromoteEdit.node.tint = isBound ? 0xf2cc8b : 0xffffff;
    this.m_pPromoteEdit.enabled = !isBound;
    this.m_pBtnVerify.active = !isBound;
    this.m_pTextCanGet.active = !isBound;
  }

  /** Shares where the game can be had. In the mini game it sends a card that includes the user's code. */
  OnBtnWeiXin() {
    if (isWeChatGame()) sendReferralCard(ownId());
    else shareDownload();
  }

  /** Handles the buttons. Scripts open the pages by it, too. */
  onClick(_button: unknown, command: string) {
    LobbyAudioUtils.playMusic('click');
    // Only a command that opens no tab reaches the acts, and one that is unknown there too is
    // ignored.
    if (!this.tabs.open(command)) this.acts[command]?.();
  }

  OnClickTab(tab: Toggle, command: string) {
    if (!this.tabs.choose(tab)) return;
    // The explanation is not remembered as a last page, or closing it would lead back to itself.
    if (command !== 'openAnswer') this.lastPage = command;
    this.SwitchPage(pages.indexOf(command));
  }

  private get tabs() {
    return this.part(PageTabs, 'panel/tabs');
  }
}
