import { Component } from '../engine';
import { Popup } from '../Public/Popup';

/** Base of the panels that open over the field. */
export abstract class PopupLayer extends Component {
  ShowLayer(isShown: boolean) {
    const popup = this.part(Popup);
    if (isShown) popup.open();
    else popup.close();
  }
}
