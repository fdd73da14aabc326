import { g_the_global_data, MSG_UPDATE_SELF_DIAMOND, NotifyType } from '../../../base/class_global_data';
import { class_tools } from '../../../base/class_tools';
import { presents } from '../../../base/facts/presents';
import { NotificationCenter } from '../../../base/NotificationCenter';
import { type Button, Component, type Finger, type Label, stage, type Toggle } from '../../../engine';
import type { LoadingLayer } from '../../overlays/LoadingLayer';
import { Popup } from '../../Popup';
import { click, tellCentre, wish } from '../centre';

/** Seconds within which another press belongs to the last one: half a second, and a slow phone's frame. */
const ONE_PRESS = 0.6;

/** The presents that can be given to a player. */
export class PresentLayer extends Component {
  static override id = 'PresentLayer';
  m_pCBPresent: Toggle[] = [];
  m_pBtnSend!: Button;
  m_pTxtDiamond!: Label;
  m_pLoadingLayer!: LoadingLayer;
  /** The player who gets the present. */
  m_iNumID = 0;
  m_nSelIndex = 0;
  private pressedAt = 0;
  /** Whether presses right after the last one belong to it. */
  private hasGiven = false;
  /** Touches on the button that began too early to give another present, however late they end. */
  private readonly earlyTouches = new WeakSet<Finger>();
  /** Whether the button hears of one of them now. */
  private beganEarly = false;

  ShowLayer(show: boolean, user = 0) {
    if (!show) {
      this.part(Popup).close();
      return;
    }
    this.m_iNumID = user;
    this.part(Popup).open();
  }

  OnClickSpace() {
    click();
    this.ShowLayer(false);
  }

  OnEventPresent(_sender: Toggle, data: string) {
    click();
    this.m_nSelIndex = Number(data);
    this.expectNext();
    this.showPurse();
  }

  /** Gives the present. Presses that follow one another quickly give one, also when the answer comes between them. */
  OnClickSend() {
    click();
    const isNew = !this.beganEarly && !this.isEarly;
    this.beganEarly = false;
    this.pressedAt = stage.time;
    if (!isNew) return;
    this.hasGiven = true;
    tellCentre(
      NotifyType.PRESENTLAYERONCLICKSEND,
      wish({ userid: this.m_iNumID, presentid: this.m_nSelIndex }),
    );
  }

  /** The next press counts, however soon it comes: nothing was given, or another present is chosen. */
  expectNext() {
    this.hasGiven = false;
  }

  override onLoad() {
    this.m_pBtnSend.node.on('touchwatch', this.watch, this);
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_SELF_DIAMOND, this, this.showPurse);
    this.showPurse();
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_DIAMOND, this);
  }

  private watch(finger: Finger) {
    if (finger.type === 'touchstart' && this.isEarly) this.earlyTouches.add(finger);
    this.beganEarly = this.earlyTouches.has(finger);
  }

  /** Whether the last present is still on its way, or was given by a press just now. */
  private get isEarly() {
    const isRepeated = this.hasGiven && stage.time - this.pressedAt <= ONE_PRESS;
    return isRepeated || this.m_pLoadingLayer.node.active;
  }

  /** Shows the diamonds, and locks the button when they do not suffice for the chosen present. */
  private showPurse() {
    const diamonds = g_the_global_data.get_self_diamond();
    this.m_pTxtDiamond.text = class_tools.convert_gold_tostring2(diamonds);
    this.m_pBtnSend.interactable = diamonds >= presents[this.m_nSelIndex].price;
  }
}
