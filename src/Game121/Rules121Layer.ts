import { Component } from '../engine';
import { Popup } from '../Public/Popup';

/** How the game is played, at the table's edge. */
export class Rules121Layer extends Component {
  static override id = 'Rules121Layer';

  ShowLayer(show: boolean): void {
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  OnClickSpace(): void {
    this.ShowLayer(false);
  }
}
