/*
 * Fills the labels with the phrases of the panel's game kind whenever the page is enabled, and
 * sends a touched phrase by its number.
 */
import { g_config } from '../../base/class_config';
import { type Button, Component, type Label } from '../../engine';
import type { ChatLayer2 } from './ChatLayer2';

/** The page of the game's phrases, which are spoken aloud. */
export class TalkLayer extends Component {
  static override id = 'TalkLayer';
  panel!: ChatLayer2;
  texts: Label[] = [];

  override onEnable() {
    const phrases = g_config.m_MapGameTalk.find(this.panel.m_iKindID) ?? [];
    this.texts.forEach((text, i) => {
      // A label beyond the end of the list becomes empty.
      text.text = phrases[i] ?? '';
    });
  }

  OnClickChat(_button: Button, index: string) {
    this.panel.m_pSourcePtr?.SendChat(Number(index));
    this.panel.ShowLayer(false);
  }
}
