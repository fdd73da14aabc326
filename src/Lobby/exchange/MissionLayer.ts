/*
 * Runs the voucher exchange: it opens the panel, asks the gate for products, address and history,
 * and hands the answers to the pages. Commands leave through SendMissionWSMessage, and replies
 * come back through OnWSMessage, which picks a handler by the command's name. Three kinds of
 * waiting share one loading layer: loading data under this component, saving an address under
 * saving, and an exchange under its GateDeal. Replies and balance changes reach it only while it
 * is enabled.
 */
import { g_the_global_data, MSG_UPDATE_SELF_GIFT, MSG_UPDATE_SELF_GOLD } from '../../base/class_global_data';
import type { IWSCallBack } from '../../base/gate/gate';
import { sendCommand } from '../../base/gate/sendCommand';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { NotificationCenter } from '../../base/NotificationCenter';
import type { Row } from '../../base/storage/TableStore';
import type { Label, Toggle } from '../../engine';
import { DIAMOND_10, MAX_OBJ_ID, PATIENCE, TINY_MODE } from '../../Public/Constant';
import { sendWish, whenDone } from '../../Public/commands';
import { inBalances } from '../../Public/deals/Deal';
import { GateDeal } from '../../Public/deals/GateDeal';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import type { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { Popup } from '../../Public/Popup';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import { tell, toast } from '../../Public/speech';
import { ExchangeInfo } from './ExchangeInfo';
import type { GiftCatchLayer } from './GiftCatchLayer';
import type { GiftExchangeLayer } from './GiftExchangeLayer';

/**
 * Ids of the two outer pages. The pages inside the exchange have ids of their own in
 * GiftExchangeLayer.
 */
export const GIFT_EXCHANGE = 1;
export const GIFT_CATCH = 2;

/** The exchange of gift vouchers for goods. All its pages send their commands to the gate through it. */
export class MissionLayer extends PagedLayer implements IWSCallBack {
  static override id = 'MissionLayer';
  m_pTxtGoldCount!: Label;
  m_pTxtGiftCount!: Label;
  /** The first of the exchange's own pages. */
  m_pCBGiftExchange!: Toggle;
  m_pCBGiftCatch!: Toggle;
  m_pGiftExchangeLayer!: GiftExchangeLayer;
  m_pGiftCatchLayer!: GiftCatchLayer;
  m_pLoadingLayer!: LoadingLayer;
  /** The id of the product that the player confirmed last. */
  m_iExchangeID: number | undefined;
  /** Set when the data did not come. The next page that the player opens asks for it again. */
  private isMissing = false;
  /**
   * Made in onLoad, because it needs the loading layer.
   */
  private exchange!: GateDeal;

  /** Waits until the delivery address is saved, which costs nothing and can be done again. */
  private readonly saving = { waitedInVain: () => tell('没有收到服务器的回复，请再次保存兑换信息') };
  private readonly answers: Readonly<Record<string, (reply: Row) => void>> = {
    // A reply that the deal doesn't take is not booked.
    dhgift: (reply) => this.exchange.take('dhgift', reply) && whenDone(reply, () => this.bookExchange()),
    modaddr: (reply) => this.addressSaved(reply),
    // Object turns a missing value into an empty object, so showProducts then finds no entries and
    // changes nothing.
    dhconfig: ({ dhconfig }) => this.showProducts(Object(dhconfig)),
    getaddr: ({ addr }) => addr instanceof Object && this.showAddress(addr),
    // The history's answer alone takes down the sign raised by OnMissionActionCallBack; products
    // and address leave it standing.
    dhhis: ({ page, all, dhhis }) => {
      this.m_pLoadingLayer.ShowLoading(false);
      this.m_pGiftExchangeLayer.m_pExchangeHistoryLayer.take(page, all, dhhis);
    },
  };

  ShowLayer(show: boolean) {
    if (!show) return this.part(Popup).close();
    this.part(Popup).open();
    if (!this.m_pCBGiftExchange.isChecked) this.m_pCBGiftExchange.isChecked = true;
    // Old rows go before the new request, so a reopened panel doesn't show the former history
    // while it waits.
    this.UpdateExchangeHisLayer();
    this.OnMissionActionCallBack();
  }

  /** Asks for all data after the panel has opened. */
  OnMissionActionCallBack() {
    // Cleared before asking, so that a new failure can set it again.
    this.isMissing = false;
    this.SendMissionWSMessage('dhconfig');
    this.SendMissionWSMessage('getaddr');
    this.m_pGiftExchangeLayer.m_pExchangeHistoryLayer.begin();
    this.m_pLoadingLayer.ShowLoading(true);
  }

  UpdateExchangeHisLayer() {
    this.m_pGiftExchangeLayer.m_pExchangeHistoryLayer.list.clear();
  }

  /**
   * Sends a command. False when it could not go out. Commands that change something wait for their answer.
   */
  SendMissionWSMessage(cmd: string, page = -1, id = -1) {
    if (cmd === 'dhgift') {
      // Tells the deal what the player gains besides the goods: ten diamonds for DIAMOND_10,
      // nothing for other ids.
      const gains = id === DIAMOND_10 ? { diamond: 10 } : {};
      return this.exchange.send(cmd, 'dh', id === -1 ? {} : { id }, gains);
    }
    if (cmd === 'modaddr') return this.saveAddress();
    // A page of -1 means none and is left out: 'dhhis' with page 2 sends { page: 2 }, 'dhconfig'
    // sends an empty object.
    return sendCommand(cmd, 'dh', page === -1 ? {} : { page });
  }

  OnWSMessage(command: string, reply: Row) {
    // Commands without an entry in answers are ignored.
    this.answers[command]?.(reply);
  }

  waitedInVain(text: string) {
    // Only OnEventGiftExchange reads this mark, so opening the voucher catch leaves it set.
    this.isMissing = true;
    toast(text);
  }

  OnGoldChange() {
    // Writes both balances, whichever of them changed, so one method serves both messages.
    this.m_pTxtGoldCount.text = g_the_global_data._the_user_data._long_gold;
    this.m_pTxtGiftCount.text = g_the_global_data._the_user_data._int_gift;
  }

  OnGiftChange() {
    this.OnGoldChange();
  }

  OnEventGiftExchange(tab = this.m_pCBGiftExchange) {
    // The handler may also run for a tab that is not checked; then only the click is heard.
    if (tab.isChecked) this.SwitchPage(GIFT_EXCHANGE);
    if (tab.isChecked && this.isMissing) this.OnMissionActionCallBack();
    LobbyAudioUtils.playMusic('click');
  }

  OnEventGiftCatch(tab?: Toggle) {
    // Called without a tab, it goes by the state of its own toggle.
    const isChosen = tab ? this.part(PageTabs, 'panel/tabs').choose(tab) : this.m_pCBGiftCatch.isChecked;
    if (isChosen) this.SwitchPage(GIFT_CATCH);
    LobbyAudioUtils.playMusic('click');
  }

  /** Closes the panel, except while an exchange waits for its result. */
  OnClickButtonReturn() {
    LobbyAudioUtils.playMusic('button');
    if (!this.exchange.isWaiting) this.ShowLayer(false);
  }

  override onLoad() {
    this.m_pLoadingLayer.setMode(TINY_MODE);
    this.m_pLoadingLayer.setParentCom(this);
    // An exchange may be settled after the panel has closed; then nothing is asked, and the next
    // opening loads everything anyway.
    const refresh = () => this.node.activeInHierarchy && this.OnMissionActionCallBack();
    this.exchange = new GateDeal(this.m_pLoadingLayer, inBalances('_int_gift'), refresh);
    this.m_pGiftExchangeLayer.serve(this);
    this.AddPage(GIFT_EXCHANGE, this.m_pGiftExchangeLayer.pages);
    this.AddPage(GIFT_CATCH, this.m_pGiftCatchLayer.node);
  }

  override onEnable() {
    g_the_web_socket.SetWSMissionCallBack(this);
    // Balances may have changed while the observers were removed, so they are drawn at once.
    this.OnGoldChange();
    NotificationCenter.addObserver(MSG_UPDATE_SELF_GOLD, this, this.OnGoldChange);
    NotificationCenter.addObserver(MSG_UPDATE_SELF_GIFT, this, this.OnGiftChange);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_GOLD, this);
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_GIFT, this);
    // Must be undone on closing, or replies would go on reaching a hidden panel.
    g_the_web_socket.SetWSMissionCallBack(null);
    this.m_pGiftExchangeLayer.m_pExchangeHistoryLayer.giveUp();
    // Their answers reach nobody any more. What has become of an exchange, the balances tell.
    for (const holder of [this, this.saving]) this.m_pLoadingLayer.ShowLoading(false, 0, holder);
  }

  /** Shows the products. The key names the page, the entry the product. */
  private showProducts(entries: Row) {
    // Keys count from 1. An entry under key 3 goes to the first shelf whose has(3) is true, and is
    // skipped if there is none. A missing price or count is shown as 0.
    for (let key = 1; key <= MAX_OBJ_ID; key++) {
      const entry = entries[key];
      const page = this.m_pGiftExchangeLayer.shelves.find((one) => one.has(key));
      if (entry) page?.SetValue(Number(entry.id), Number(entry.price) || 0, Number(entry.cnt) || 0);
    }
  }

  private bookExchange() {
    toast('兑换成功!', 3);
    for (const page of this.m_pGiftExchangeLayer.shelves) {
      // Each shelf is told, whichever holds the product. Without a confirmed id none is.
      if (this.m_iExchangeID) page.UpdateValueByProductID(this.m_iExchangeID);
    }
    // Loads the history afresh, so that the new exchange can appear in it.
    this.m_pGiftExchangeLayer.m_pExchangeHistoryLayer.begin();
  }

  private saveAddress() {
    // Sends the address held by the panel; OnBtnConfirm has put it there just before. The sign
    // goes up only if the command went out, under its own holder, so that a failure gives the
    // message for saving and not a reload.
    const isSent = sendWish('modaddr', 'dh', { addr: this.m_pGiftExchangeLayer.m_rExchangeInfo });
    if (isSent) this.m_pLoadingLayer.ShowLoading(true, PATIENCE, this.saving);
    return isSent;
  }

  private addressSaved(reply: Row) {
    // The sign comes down for a refusal too. The button is hidden only on success, so the player
    // can otherwise confirm again.
    this.m_pLoadingLayer.ShowLoading(false, 0, this.saving);
    whenDone(reply, () => {
      toast('修改兑换信息成功', 3);
      this.m_pGiftExchangeLayer.m_pExchangeAddressLayer.m_pBtnOK.active = false;
    });
  }

  private showAddress(addr: Row) {
    const info = new ExchangeInfo();
    // Copies only the fields that ExchangeInfo has, as text: a number 123 becomes '123', a missing
    // field an empty string.
    for (const field of Object.keys(info) as (keyof ExchangeInfo)[]) info[field] = String(addr[field] ?? '');
    // The panel keeps the address as it came. If the province is missing it stays empty here, even
    // where the box shows the edition's own.
    this.m_pGiftExchangeLayer.m_rExchangeInfo = info;
    this.m_pGiftExchangeLayer.m_pExchangeAddressLayer.SetValue(info);
  }
}
