import { Component, type Node } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';

export const cell = { width: 150, height: 136 };
const mostInRow = 4;
/** Space around the entries, and the width that the title needs at least. */
const margin = { width: 80, height: 120 };
const narrowest = 380;

/**
 * The menu with the entries that do not fit on the lobby's bar. A press closes it and is
 * handled by the lobby.
 */
export class MoreLayer extends Component {
  static override id = 'MoreLayer';
  panel!: Node;
  /** The entries, each named by its caption. */
  entries: Node[] = [];

  Show() {
    this.part(Popup).open();
  }

  /** Shows only these entries and fits the menu to them. Returns whether there are any. */
  offer(captions: readonly string[]) {
    for (const entry of this.entries) entry.active = captions.includes(entry.name);
    const count = this.entries.filter((entry) => entry.active).length;
    const rows = Math.ceil(count / mostInRow);
    const width = Math.ceil(count / Math.max(1, rows)) * cell.width;
    const height = rows * cell.height;
    this.panel.child('entries').setSize(width, height);
    this.panel.setSize(Math.max(narrowest, width + margin.width), height + margin.height);
    return count > 0;
  }

  OnClickClose() {
    LobbyAudioUtils.playMusic('button');
    this.part(Popup).close();
  }
}
