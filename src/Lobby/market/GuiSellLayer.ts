/*
 * Keeps and shows how many tickets and vouchers the player has, and opens the sell layer with the
 * kind and count that belong to the pressed button. Until `SetCountValue` has been called, both
 * counts are 0.
 */
import { Component, type Label } from '../../engine';
import { TICKET, VOUCHER } from './kinds';
import type { PropSellLayer } from './PropSellLayer';

/** The tickets and vouchers that the player can sell. */
export class GuiSellLayer extends Component {
  static override id = 'GuiSellLayer';
  m_pTextTicket!: Label;
  m_pTextGift!: Label;
  m_pselllayer!: PropSellLayer;
  m_iTicketCount = 0;
  m_iGiftCount = 0;

  onClick(_button: unknown, data: string) {
    if (data === 'OnButtonTicket') this.m_pselllayer.showLayer(TICKET, this.m_iTicketCount);
    else if (data === 'OnButtonGift') this.m_pselllayer.showLayer(VOUCHER, this.m_iGiftCount);
  }

  /**
   * Sets fields and labels together, so the count passed on for selling is the one on display.
   */
  SetCountValue(tickets: number, gifts: number) {
    this.m_iTicketCount = tickets;
    this.m_iGiftCount = gifts;
    this.m_pTextTicket.text = tickets;
    this.m_pTextGift.text = gifts;
  }
}
