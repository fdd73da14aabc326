/*
 * Switches between the five pages of the exchange and holds the delivery address they share. A
 * tab's handler passes its toggle and page id to open, which asks the tabs first and then
 * switches. MissionLayer calls serve while it loads, so that the pages can send their commands
 * through it, and replaces m_rExchangeInfo when an address arrives.
 */
import type { Toggle } from '../../engine';
import {
  EXCHANGE_ADDRESS,
  EXCHANGE_DAILYUSE,
  EXCHANGE_DIGITALPRODUCT,
  EXCHANGE_HISTORY,
  EXCHANGE_PHONECARD,
} from '../../Public/Constant';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import type { DailyUseLayer } from './DailyUseLayer';
import type { DigitalProductLayer } from './DigitalProductLayer';
import type { ExchangeAddressLayer } from './ExchangeAddressLayer';
import type { ExchangeHistoryLayer } from './ExchangeHistoryLayer';
import { ExchangeInfo, faultOf } from './ExchangeInfo';
import type { MissionLayer } from './MissionLayer';
import type { PhoneCardLayer } from './PhoneCardLayer';

/** The pages of the exchange: products, past exchanges, and the address. */
export class GiftExchangeLayer extends PagedLayer {
  static override id = 'GiftExchangeLayer';
  m_pPhoneCardLayer!: PhoneCardLayer;
  m_pDigitalProductLayer!: DigitalProductLayer;
  m_pDailyUseLayer!: DailyUseLayer;
  m_pExchangeHistoryLayer!: ExchangeHistoryLayer;
  m_pExchangeAddressLayer!: ExchangeAddressLayer;
  addressTab!: Toggle;
  m_rExchangeInfo = new ExchangeInfo();

  /**
   * Just the pages with products. MissionLayer searches them for the one that has a product, so
   * the history and the address are left out.
   */
  get shelves() {
    return [this.m_pPhoneCardLayer, this.m_pDigitalProductLayer, this.m_pDailyUseLayer];
  }

  /** Gives all pages the centre, by which they send their commands. */
  serve(centre: MissionLayer) {
    // The pages have no centre before this runs, and sending a command needs one.
    const pages = [...this.shelves, this.m_pExchangeHistoryLayer, this.m_pExchangeAddressLayer];
    for (const page of pages) page.centre = centre;
  }

  IsSelfInfoCompleted(record: ExchangeInfo) {
    // Complete means that faultOf finds no broken rule: an address without a phone number, for
    // example, gives false.
    return faultOf(record) === undefined;
  }

  override onLoad() {
    // Ties each id to its node. The handlers below switch by the same ids, so a new page needs an
    // entry here as well as a handler.
    this.AddPage(EXCHANGE_PHONECARD, this.m_pPhoneCardLayer.node);
    this.AddPage(EXCHANGE_DIGITALPRODUCT, this.m_pDigitalProductLayer.node);
    this.AddPage(EXCHANGE_DAILYUSE, this.m_pDailyUseLayer.node);
    this.AddPage(EXCHANGE_HISTORY, this.m_pExchangeHistoryLayer.node);
    this.AddPage(EXCHANGE_ADDRESS, this.m_pExchangeAddressLayer.node);
  }

  OnEventPhoneCard(tab: Toggle) {
    this.open(tab, EXCHANGE_PHONECARD);
  }

  OnEventDigProduct(tab: Toggle) {
    this.open(tab, EXCHANGE_DIGITALPRODUCT);
  }

  OnEventDailyUse(tab: Toggle) {
    this.open(tab, EXCHANGE_DAILYUSE);
  }

  OnEventExchangeHis(tab: Toggle) {
    this.open(tab, EXCHANGE_HISTORY);
  }

  /** Opens the address. Without a tab another page has asked for it. */
  OnEventExchangeAddr(tab: Toggle | null) {
    // Without a tab nothing is switched here. Checking the address tab leads back to this method
    // with its toggle, so the tab and the page change together.
    if (tab) this.open(tab, EXCHANGE_ADDRESS);
    else this.addressTab.isChecked = true;
  }

  private open(tab: Toggle, page: number) {
    // The page stays as it is when choose turns the tab down.
    if (this.part(PageTabs, 'tabs').choose(tab)) this.SwitchPage(page);
  }

  // Scripts may call these names; the client itself needs none of them.
  get m_svExHisData() {
    return this.m_pExchangeHistoryLayer.paging;
  }
}
