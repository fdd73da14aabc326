/*
 * Writes the product name and the maker into a notice at each opening, and leaves showing and
 * hiding to the Popup on the same node.
 */
import { g_the_global_data } from '../../base/class_global_data';
import { settings } from '../../base/settings';
import { Component, type Label } from '../../engine';
import { Popup } from '../Popup';

/** Names the owner of the client's copyright. */
export class SoftwareCopyrightLayer extends Component {
  static override id = 'SoftwareCopyrightLayer';
  message!: Label;

  ShowLayer(show: boolean) {
    if (!show) {
      this.part(Popup).close();
      return;
    }
    // Read at each opening, so a changed maker or product name appears the next time.
    const { maker } = settings;
    this.message.text = `《${g_the_global_data._str_pruduct_name}》由${maker}开发并享有著作权。\n未经${maker}许可，任何人不得复制、修改或者传播本软件。`;
    this.part(Popup).open();
  }

  OnClickClose() {
    g_the_global_data.playMusic('button');
    this.ShowLayer(false);
  }
}
