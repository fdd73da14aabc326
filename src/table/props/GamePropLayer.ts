import { GAMEPROPSEND, GAMEPROPSENDALL, g_the_global_data } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Component, type Node, type Toggle } from '../../engine';

/** The player's card to which the page belongs. */
interface PlayerCard {
  m_iNumid: number;
}

/** Lets the user throw a thing at the player whose card is open, or at all players. */
export class GamePropLayer extends Component {
  static override id = 'GamePropLayer';
  m_pCBGift: Toggle[] = [];
  m_pBtnSend!: Node;
  m_pBtnSendAll!: Node;
  /** Shown in place of the buttons while nothing is chosen. */
  advice!: Node;
  m_pSrc: PlayerCard | null = null;
  /** Number of the chosen thing; -1 for none. */
  m_nSelIndex = -1;
  m_iNumID = 0;

  SetSourcePtr(card: PlayerCard) {
    this.m_pSrc = card;
  }

  /** Chooses a thing, or cancels the choice at a second touch. */
  OnEventGift(box: Toggle) {
    g_the_global_data.playMusic('click');
    const index = this.m_pCBGift.indexOf(box);
    if (box.isChecked) {
      this.m_nSelIndex = index;
      for (const other of this.m_pCBGift) if (other !== box) other.isChecked = false;
    } else if (index === this.m_nSelIndex) this.m_nSelIndex = -1;
    this.showButtons();
  }

  onClickBtn(_sender: unknown, data: string) {
    g_the_global_data.playMusic('click');
    if (data === 'OnClickSend') this.OnClickSend();
    if (data === 'OnClickSendAll') this.OnClickSendAll();
  }

  OnClickSend() {
    this.post(GAMEPROPSEND);
  }

  OnClickSendAll() {
    this.post(GAMEPROPSENDALL);
  }

  override onLoad() {
    this.showButtons();
  }

  /** Has the table throw the thing. */
  private post(news: string) {
    if (this.m_nSelIndex < 0) return;
    this.m_iNumID = this.m_pSrc?.m_iNumid ?? this.m_iNumID;
    NotificationCenter.postNotification(news, this);
  }

  private showButtons() {
    const isChosen = this.m_nSelIndex >= 0;
    this.m_pBtnSend.active = this.m_pBtnSendAll.active = isChosen;
    this.advice.active = !isChosen;
  }
}
