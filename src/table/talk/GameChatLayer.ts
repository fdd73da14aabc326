import { Component } from '../../engine';
import type { ChatLayer2, TalkSource } from './ChatLayer2';

/** Opens the chat of a table for the scene. */
export class GameChatLayer extends Component {
  static override id = 'GameChatLayer';
  panel!: ChatLayer2;
  private source: TalkSource | null = null;
  private kind = 0;

  /** Sets the scene that sends the chat, and the game kind whose phrases are offered. */
  SetSourcePtr(source: TalkSource, kind: number) {
    this.source = source;
    this.kind = kind;
  }

  ShowLayer(show: boolean) {
    this.panel.ShowLayer(show, this.kind, this.source);
  }

  get history() {
    return this.panel.m_pChatLayer;
  }
}
