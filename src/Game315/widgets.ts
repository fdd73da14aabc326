import { MSG_CLICK_AUTO_SURE } from '../base/class_global_data';
import { NotificationCenter } from '../base/NotificationCenter';
import {
  Component,
  delay,
  easeIn,
  easeOut,
  moveTo,
  type Node,
  type Point,
  place,
  removeSelf,
  sequence,
  show,
  type Toggle,
} from '../engine';
import { Popup } from '../Public/Popup';
import { SeatHead } from '../table/widgets/seats/SeatHead';
import { AudioUtils315 } from './AudioUtils315';

/** Base of the panels that open over the field. */
export abstract class PopupLayer extends Component {
  ShowLayer(isShown: boolean) {
    const popup = this.part(Popup);
    if (isShown) popup.open();
    else popup.close();
  }
}

/** The panel for choosing the animals that the auto mode hits. */
export class AutoCollectionLayer extends PopupLayer {
  static override id = 'AutoCollectionLayer';
  /** Its boxes. The z-order of each is the number of its animal. */
  m_pCheckBoxAni: Toggle[] = [];

  onClickEvent(button: Component | null, command: string) {
    if (button) AudioUtils315.playBtnClick();
    if (command === 'Reset') for (const box of this.m_pCheckBoxAni) box.isChecked = false;
    else this.ShowLayer(false);
    if (command === 'Sure') NotificationCenter.postNotification(MSG_CLICK_AUTO_SURE);
  }
}

/** A coin that flies from the hole to the player who won it. */
export class CoinUI extends Component {
  static override id = 'CoinUI';

  PlayAnimate(start: Point, end: Point, _clip: string, _target: null, _selector: null, wait: number) {
    const { node } = this;
    node.visible = false;
    node.runAction(
      sequence(
        delay(wait),
        place(start.x, start.y),
        show(),
        moveTo(0.18, start.x, start.y + 46).eased(easeOut),
        moveTo(0.6, end.x, end.y).eased(easeIn),
        removeSelf(),
      ),
    );
  }
}

export class HeadNodeUI315 extends SeatHead {
  static override id = 'HeadNodeUI315';
}

export class HelpLayer315 extends PopupLayer {
  static override id = 'HelpLayer315';

  close() {
    this.ShowLayer(false);
  }
}

/** The tools: leaving, another table, help and settings. The arrow folds them away. */
export class ToolbarLayer315 extends Component {
  static override id = 'ToolbarLayer315';
  tools!: Node;
  arrow!: Node;
  /** Places of the arrow, beside the tools and without them. */
  places = { open: 0, folded: 0 };

  OnHide() {
    this.fold(true);
  }

  onClickArrow() {
    AudioUtils315.playBtnClick();
    this.fold(this.tools.active);
  }

  private fold(isFolded: boolean) {
    this.tools.active = !isFolded;
    this.arrow.scaleX = isFolded ? -1 : 1;
    this.arrow.x = isFolded ? this.places.folded : this.places.open;
  }
}
