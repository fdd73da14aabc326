import { Component, type Node } from '../../engine';

/** So many entries fit beside the shop. */
const places = 6;

/** The entries along the lobby's foot. */
export class LobbyBar extends Component {
  static override id = 'LobbyBar';
  entries: Node[] = [];
  /** Opens the menu with those that have no place here. */
  more!: Node;

  /** Shows these entries with a line between them, and gives the names of those that are left for the menu. */
  offer(names: readonly string[]): string[] {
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
