/*
 * Switches between two lists of past rounds and passes the server's answers to them. Opening
 * starts both lists anew and then picks the tab; a touched tab reports to onClick, which switches
 * the page. While enabled, the layer is the socket's callback for record lists, and OnWSMessage
 * hands an answer to the page with the same command.
 */
import { PLAZA_DIAMOND, PLAZA_GOLD } from '../../base/class_global_data';
import type { IWSCallBack } from '../../base/gate/gate';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { g_the_class_record } from '../../base/replay/class_record';
import type { Row } from '../../base/storage/TableStore';
import type { Toggle } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import type { PaymentPage } from './PaymentPage';

/** The rounds that the player has played, with friends and for gold. */
export class PaymentLayer extends PagedLayer implements IWSCallBack {
  static override id = 'PaymentLayer';
  m_pDiamondToggle!: Toggle;
  m_pGodToggle!: Toggle;
  m_pPaymentScroll!: PaymentPage;
  m_pPaymentScrollGold!: PaymentPage;

  ShowLayer(show: boolean, plaza = PLAZA_DIAMOND) {
    if (show) this.open(plaza);
    else this.part(Popup).close();
  }

  private open(plaza: number) {
    this.part(Popup).open();
    for (const page of this.all) page.begin();
    const tab = plaza === PLAZA_GOLD ? this.m_pGodToggle : this.m_pDiamondToggle;
    // A tab that is checked already would report no change, so the page is switched here.
    // Otherwise checking it leads to onClick, which switches.
    if (tab.isChecked) this.SwitchPage(plaza);
    else tab.isChecked = true;
  }

  onClick(tab: Toggle, data: string) {
    LobbyAudioUtils.playMusic('button');
    if (this.part(PageTabs, 'panel/tabs').choose(tab))
      this.SwitchPage(data === 'gold' ? PLAZA_GOLD : PLAZA_DIAMOND);
  }

  OnClickReturn() {
    this.ShowLayer(false);
  }

  OnWSMessage(command: string, reply: Row) {
    this.all.find((page) => page.command === command)?.OnWSMessage(reply);
  }

  override onLoad() {
    this.AddPage(PLAZA_DIAMOND, this.m_pPaymentScroll.node);
    this.AddPage(PLAZA_GOLD, this.m_pPaymentScrollGold.node);
  }

  override onEnable() {
    g_the_web_socket.SetWSRecordListCallBack(this);
  }

  /** Drives the record session while a replay is loading. */
  override update() {
    g_the_class_record.update();
  }

  override onDisable() {
    g_the_web_socket.SetWSRecordListCallBack(null);
    // The pages drop their open questions, so that a late answer is not mixed into a list that has
    // started anew.
    for (const page of this.all) page.giveUp();
  }

  /**
   * The order decides which page asks first.
   */
  private get all(): readonly PaymentPage[] {
    return [this.m_pPaymentScrollGold, this.m_pPaymentScroll];
  }
}
