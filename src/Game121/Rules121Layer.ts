import { Component } from '../engine';
import { LobbyAudioUtils } from '../Public/LobbyAudioUtils';
import { Popup } from '../Public/Popup';

/** The panel with the rules of the game. */
export class Rules121Layer extends Component {
  static override id = 'Rules121Layer';

  ShowLayer(show: boolean) {
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  OnClickSpace() {
    this.ShowLayer(false);
  }

  // Scripts may call this name; the client itself does not need it.
  OnClickReturn() {
    LobbyAudioUtils.playMusic('click');
    this.ShowLayer(false);
  }
}
