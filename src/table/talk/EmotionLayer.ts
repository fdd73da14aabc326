/*
 * Passes a tapped emotion to the table and closes the drawer.
 */
import { type Button, Component } from '../../engine';
import type { ChatLayer2 } from './ChatLayer2';

/** The page of emotions. */
export class EmotionLayer extends Component {
  static override id = 'EmotionLayer';
  panel!: ChatLayer2;

  OnClickEmotion(_button: Button, index: string) {
    // Must come before closing, which sets the source to null.
    this.panel.m_pSourcePtr?.SendEmotion(Number(index));
    this.panel.ShowLayer(false);
  }
}
