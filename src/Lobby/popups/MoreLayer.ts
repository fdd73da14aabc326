import { Component, type Node } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';

export const cell = { width: 150, height: 136 };
const mostInRow = 4;
/** What the panel has around its entries, and how wide its title wants it at least. */
const margin = { width: 80, height: 120 };
const narrowest = 380;

/** The lobby's entries that its bar has no room for. A press closes the menu, and the lobby answers it. */
export class MoreLayer extends Component {
  static override id = 'MoreLayer';
  panel!: Node;
  /** Each is named by the caption that the lobby knows it by. */
  entries: Node[] = [];

  Show(): void {
    this.part(Popup).open();
  }

  /** Only these can be chosen from now on, and the menu is as large as they need. Gives whether there are any. */
  offer(captions: readonly string[]): boolean {
    for (const entry of this.entries) entry.active = captions.includes(entry.name);
    const count = this.entries.filter((entry) => entry.active).length;
    const rows = Math.ceil(count / mostInRow);
    const width = Math.ceil(count / Math.max(1, rows)) * cell.width;
    const height = rows * cell.height;
    this.panel.child('entries').setSize(width, height);
    this.panel.setSize(Math.max(narrowest, width + margin.width), height + margin.height);
    return count > 0;
  }

  OnClickClose(): void {
    LobbyAudioUtils.playMusic('button');
    this.part(Popup).close();
  }
}
