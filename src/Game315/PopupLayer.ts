import { Component } from '../engine';
import { Popup } from '../Public/Popup';

/** What opens over the field. */
export abstract class PopupLayer extends Component {
  ShowLayer(isShown: boolean) {
    const popup = this.part(Popup);
    if (isShown) popup.open();
    else popup.close();
  }
}
