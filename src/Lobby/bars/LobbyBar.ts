import { Component, type Node } from '../../engine';

/** Entries that fit beside the shop. */
const places = 6;

/** The entries along the lobby's foot. */
export class LobbyBar extends Component {
  static override id = 'LobbyBar';
  entries: Node[] = [];
  /** The button of the menu with the other entries. */
  more!: Node;

  /** Shows as many entries as fit, and returns the names of the others for the menu. */
  offer(names: readonly string[]) {
    const isFull = names.length > places;
    const shown = isFull ? names.slice(0, places - 1) : names;
    for (const entry of this.entries) {
      entry.active = shown.includes(entry.name);
      entry.child('line').active = entry.name !== shown[0];
    }
    this.more.active = isFull;
    return names.slice(shown.length);
  }
}
