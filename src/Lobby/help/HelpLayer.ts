import { openCustomerService } from '../../base/tools/customerService';
import { Component } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';

/** Shows how to reach the customer service. */
export class HelpLayer extends Component {
  static override id = 'HelpLayer';

  Show(): void {
    this.part(Popup).open();
  }

  OnClick(_button: unknown, data: string): void {
    LobbyAudioUtils.playMusic('button');
    if (data === 'qq') openCustomerService();
  }

  OnClickSpace(): void {
    this.part(Popup).close();
  }
}
