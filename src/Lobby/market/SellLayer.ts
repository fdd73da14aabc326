/*
 * Runs the market: it switches pages, sends their requests to the gate and hands the replies back
 * to them. Requests for lists and searches go out directly, and their replies are found in
 * answers. Sales and purchases go through one GateDeal, and what follows a success stands in ends.
 * onLoad has to run first, since it creates that deal and gives the pages and dialogs their
 * reference to the market. While the layer is enabled it listens for replies and for changes of
 * the balances.
 */
import {
  g_the_global_data,
  MSG_UPDATE_SELF_GIFT,
  MSG_UPDATE_SELF_GOLD,
  MSG_UPDATE_SELF_TICKET,
} from '../../base/class_global_data';
import type { IWSCallBack } from '../../base/gate/gate';
import { sendCommand } from '../../base/gate/sendCommand';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { NotificationCenter } from '../../base/NotificationCenter';
import type { Row } from '../../base/storage/TableStore';
import type { Label, Toggle } from '../../engine';
import { sendWish, whenDone } from '../../Public/commands';
import { inBalances } from '../../Public/deals/Deal';
import { GateDeal } from '../../Public/deals/GateDeal';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import type { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { Popup } from '../../Public/Popup';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import { toast } from '../../Public/speech';
import type { GuiHistoryLayer } from './GuiHistoryLayer';
import type { GuiPurchaseLayer } from './GuiPurchaseLayer';
import type { GuiSellLayer } from './GuiSellLayer';
import type { PropPurchaseLayer } from './PropPurchaseLayer';
import type { PropSellLayer } from './PropSellLayer';
import { FIND_TYPE_PURCH } from './searches';

/**
 * The numbers start at 1 because onClick tests the page for truth; a page 0 would be taken for an
 * unknown name.
 */
const HISTORY = 1;
const SELL = 2;
const OFFERS = 3;
const pages: Readonly<Record<string, number>> = {
  OnEventHis: HISTORY,
  OnEventSell: SELL,
  OnEventInfo: OFFERS,
};
/** Fields without which an order is invalid. */
const needed = ['selluserid', 'selltype', 'sellcnt', 'sellprice'];

/**
 * The market where players sell tickets and gift vouchers to each other. All its pages send their commands to
 * the gate through it.
 */
export class SellLayer extends PagedLayer implements IWSCallBack {
  static override id = 'SellLayer';
  m_pTxtGoldCount!: Label;
  m_pTxtGiftCount!: Label;
  m_pHisLayer!: GuiHistoryLayer;
  m_pSellLayer!: GuiSellLayer;
  m_pPurchaseLayer!: GuiPurchaseLayer;
  m_pLoadingLayer!: LoadingLayer;
  sellDialog!: PropSellLayer;
  buyDialog!: PropPurchaseLayer;
  offersTab!: Toggle;
  private trade!: GateDeal;

  /**
   * List replies go to their page unchecked, whereas a search result is shown only once whenDone
   * lets it through.
   */
  private readonly answers: Readonly<Record<string, (reply: Row) => void>> = {
    pmlist: ({ page, all, pmlist }) => this.m_pPurchaseLayer.take(page, all, pmlist),
    pmhis: ({ page, all, pmhis }) => this.m_pHisLayer.take(page, all, pmhis),
    findpm: (reply) => whenDone(reply, () => this.showFound(reply)),
  };
  /** What follows when a trade was made. */
  private readonly ends: Readonly<Record<string, () => void>> = {
    // A sale adds an offer, so the offers alone are loaded anew. A purchase below also restarts
    // the history.
    sellpm: () => {
      toast('出售成功,商品已上架!', 3);
      this.hideDialogs();
      this.m_pPurchaseLayer.begin();
    },
    buypm: () => {
      toast('购买成功!', 3);
      this.hideDialogs();
      this.m_pPurchaseLayer.begin();
      this.m_pHisLayer.begin();
    },
  };

  show() {
    this.part(Popup).open();
    // The market opens on the offers, whichever tab was used last.
    if (!this.offersTab.isChecked) this.offersTab.isChecked = true;
    this.OnSellActionCallBack();
  }

  /** Loads both lists anew. */
  OnSellActionCallBack() {
    this.hideDialogs();
    this.m_pHisLayer.begin();
    this.m_pPurchaseLayer.begin();
  }

  Update(clear = true) {
    const { _long_gold, _int_gift, _int_ticket } = g_the_global_data._the_user_data;
    this.m_pTxtGoldCount.text = _long_gold;
    this.m_pTxtGiftCount.text = _int_gift;
    this.m_pSellLayer.SetCountValue(_int_ticket, _int_gift);
    // Changes of a balance pass false, so that the rows on screen survive them; a plain Update()
    // empties both lists.
    if (clear) for (const page of [this.m_pHisLayer, this.m_pPurchaseLayer]) page.list.clear();
  }

  OnGoldChange() {
    this.Update(false);
  }

  OnGiftChange() {
    this.Update(false);
  }

  OnTicketChange() {
    this.Update(false);
  }

  /**
   * Handles tabs and the way back. The panel stays open while a trade waits for its result. Scripts open pages without a
   * tab.
   */
  onClick(sender: Toggle | null, data: string) {
    LobbyAudioUtils.playMusic('button');
    const page = pages[data];
    if (page) {
      const tabs = this.part(PageTabs, 'panel/tabs');
      this.hideDialogs();
      // A pressed toggle is chosen as such, and the page changes only if the tabs accept it.
      // Without a toggle the tab is opened by its name.
      if (sender ? tabs.choose(sender) : tabs.open(data)) this.SwitchPage(page);
    } else if (data === 'return' && !this.trade.isWaiting) this.part(Popup).close();
  }

  SendListWSMessage(cmd: string, page: number) {
    sendCommand(cmd, 'pmh', { page });
  }

  /**
   * The deal lets one trade through at a time: a second press before the reply sends nothing.
   * After a refusal the player can try again.
   */
  SendSellWSMessage(pid: number, pcnt: number, price: number) {
    this.trade.send('sellpm', 'pmh', { pid, pcnt, price });
  }

  /**
   * The reply brings ft back, and showFound picks the page by it.
   */
  SendFindWSMessage(id: number, ft: number) {
    sendWish('findpm', 'pmh', { id, ft });
  }

  /**
   * The price comes from the dialog, so the id must be that of the offer shown there. An offer at
   * 5000 is passed on as a gold change of -5000.
   */
  SendBuyWSMessage(id: number) {
    this.trade.send('buypm', 'pmh', { id }, { gold: -this.buyDialog.propprice });
  }

  /**
   * A reply to a trade counts only if the deal takes it, and whenDone then decides whether the
   * success steps run. A command found in neither table is ignored.
   */
  OnWSMessage(command: string, reply: Row) {
    const end = this.ends[command];
    if (!end) this.answers[command]?.(reply);
    else if (this.trade.take(command, reply)) whenDone(reply, end);
  }

  override onLoad() {
    // A hidden market loads nothing; show() asks for both lists anyway when it opens.
    const refresh = () => this.node.activeInHierarchy && this.OnSellActionCallBack();
    this.trade = new GateDeal(this.m_pLoadingLayer, inBalances('_int_gift', '_int_ticket'), refresh);
    for (const part of [this.m_pHisLayer, this.m_pPurchaseLayer, this.sellDialog, this.buyDialog]) {
      part.market = this;
    }
    this.m_pSellLayer.m_pselllayer = this.sellDialog;
    this.m_pPurchaseLayer.m_purchaselayer = this.buyDialog;
    // The numbers must be those in pages, since SwitchPage is called with them.
    this.AddPage(HISTORY, this.m_pHisLayer.node);
    this.AddPage(SELL, this.m_pSellLayer.node);
    this.AddPage(OFFERS, this.m_pPurchaseLayer.node);
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_SELF_GOLD, this, this.OnGoldChange);
    NotificationCenter.addObserver(MSG_UPDATE_SELF_GIFT, this, this.OnGiftChange);
    NotificationCenter.addObserver(MSG_UPDATE_SELF_TICKET, this, this.OnTicketChange);
    g_the_web_socket.SetWSCallBack(this);
    g_the_web_socket.AddCallback('findpm', this);
  }

  /**
   * Undoes what onEnable registered, so a hidden market gets no more news or replies, and tells
   * both lists to give up.
   */
  override onDisable() {
    for (const news of [MSG_UPDATE_SELF_GOLD, MSG_UPDATE_SELF_GIFT, MSG_UPDATE_SELF_TICKET]) {
      NotificationCenter.removeObserver(news, this);
    }
    g_the_web_socket.SetWSCallBack(null);
    g_the_web_socket.DelCallback('findpm', this);
    for (const page of [this.m_pHisLayer, this.m_pPurchaseLayer]) page.giveUp();
  }

  private hideDialogs() {
    for (const { node } of [this.sellDialog, this.buyDialog]) node.getComponent(Popup)!.close();
  }

  /**
   * ft may arrive as text, so '2' is turned into 2 before the comparison; any value but
   * FIND_TYPE_PURCH means the history. Object() turns a missing info into an empty object, on
   * which the in operator works. With info {} no needed field is found, so the page gets null and
   * the toast appears. The id of the reply replaces one inside the order.
   */
  private showFound({ id, ft, info }: Row) {
    const page = Number(ft) === FIND_TYPE_PURCH ? this.m_pPurchaseLayer : this.m_pHisLayer;
    const order = Object(info);
    const isFound = needed.every((name) => name in order);
    page.showOnly(isFound ? { ...order, id } : null);
    if (!isFound) toast('您搜索的订单号不存在!', 3);
  }

  // Scripts may call these names; the client itself needs none of them.
  get m_svPurchase() {
    return this.m_pPurchaseLayer.paging;
  }
  get m_svHistroy() {
    return this.m_pHisLayer.paging;
  }
}
