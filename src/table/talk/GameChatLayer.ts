import { Component } from '../../engine';
import type { ChatLayer2, TalkSource } from './ChatLayer2';

/** All that is said at a table, as the scene sees it. */
export class GameChatLayer extends Component {
  static override id = 'GameChatLayer';
  panel!: ChatLayer2;
  private source: TalkSource | null = null;
  private kind = 0;

  /** The scene that sends what is said here, and the kind whose phrases it has. */
  SetSourcePtr(source: TalkSource, kind: number): void {
    this.source = source;
    this.kind = kind;
  }

  ShowLayer(show: boolean): void {
    this.panel.ShowLayer(show, this.kind, this.source);
  }

  get history() {
    return this.panel.m_pChatLayer;
  }
}
