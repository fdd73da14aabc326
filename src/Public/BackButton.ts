import { backKey, type Closable, spanOf } from '../base/screen/backKey';
import { Button } from '../engine';

/** A button that closes what is open. While it is shown, the back key presses it, too. */
export class BackButton extends Button implements Closable {
  static override id = 'BackButton';

  override onEnable() {
    super.onEnable();
    backKey.opened(this);
  }

  override onDisable() {
    super.onDisable();
    backKey.closed(this);
  }

  get span() {
    return spanOf(this.node);
  }

  goBack() {
    this.press();
    return true;
  }
}
