/*
 * A popup panel that can close itself through the shared ShowLayer.
 */
import { PopupLayer } from './PopupLayer';

export class HelpLayer315 extends PopupLayer {
  static override id = 'HelpLayer315';

  close() {
    this.ShowLayer(false);
  }
}
