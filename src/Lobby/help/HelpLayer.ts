/*
 * Opens and closes the help drawer through its Popup part and leads its button to the customer
 * service.
 */
import { openCustomerService } from '../../base/tools/customerService';
import { Component } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';

/** Shows how to reach the customer service. */
export class HelpLayer extends Component {
  static override id = 'HelpLayer';

  Show() {
    this.part(Popup).open();
  }

  /**
   * Data other than "qq" only plays the sound.
   */
  OnClick(_button: unknown, data: string) {
    LobbyAudioUtils.playMusic('button');
    if (data === 'qq') openCustomerService();
  }

  OnClickSpace() {
    this.part(Popup).close();
  }
}
