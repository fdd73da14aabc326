import { Component, type Node } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';

/** The lobby's entries that its bar has no room for. A press closes the menu, and the lobby answers it. */
export class MoreLayer extends Component {
  static override id = 'MoreLayer';
  /** Each is named by the caption that the lobby knows it by. */
  entries: Node[] = [];

  Show(): void {
    this.part(Popup).open();
  }

  /** Only these can be chosen from now on. Gives whether there are any. */
  offer(captions: readonly string[]): boolean {
    for (const entry of this.entries) entry.active = captions.includes(entry.name);
    return this.entries.some((entry) => entry.active);
  }

  OnClickClose(): void {
    LobbyAudioUtils.playMusic('button');
    this.part(Popup).close();
  }
}
