import { Component } from '../Component';
import type { Finger } from '../input';
import { type Receivers, tell } from '../receiver';
import { type Look, Wardrobe } from './look';

/** The states of a button besides its normal one; a toggle adds `checked`. */
export type ButtonLooks = Partial<Record<'pressed' | 'hover' | 'off' | 'checked', Look>>;

/** For pictures that have no pressed version. */
export const shrinks: ButtonLooks = { pressed: { scale: 0.94 } };
export const darkens: ButtonLooks = { pressed: { tint: 0xc8c0b8 } };

export interface ButtonData {
  click?: Receivers;
  looks?: ButtonLooks;
  interactable?: boolean;
  early?: number;
}

/** A node that can be pressed, with everything below it. Nodes above do not hear of the touch. */
export class Button extends Component implements ButtonData {
  static override id = 'Button';
  /** Called at each click. Other code listens to the node's 'click'. */
  click: Receivers = null;
  /**
   * Seconds by which a touch may come too early: it counts if the end of another one makes the button pressable
   * meanwhile.
   */
  early = 0;
  private appearances: ButtonLooks = {};
  private canPress = true;
  /** The finger that presses the button. */
  private finger: Finger | null = null;
  /** The last finger that came, also while the button can't be pressed. */
  private latest: Finger | null = null;
  private underMouse = false;
  private wardrobe: Wardrobe | null = null;

  get interactable() {
    return this.canPress;
  }

  set interactable(value: boolean) {
    if (value === this.canPress) return;
    this.canPress = value;
    this.finger = value && this.latest && this.latest.age < this.early ? this.latest : null;
    this.show();
  }

  get looks() {
    return this.appearances;
  }

  set looks(looks: ButtonLooks) {
    this.appearances = looks;
    this.show();
  }

  override onLoad() {
    this.show();
  }

  override onEnable() {
    const { node } = this;
    node.on('touchstart', this.touched, this);
    node.on('touchmove', this.touched, this);
    node.on('touchend', this.released, this);
    node.on('touchcancel', this.released, this);
    node.on('hoverstart', this.mouseCame, this);
    node.on('hoverend', this.mouseLeft, this);
  }

  override onDisable() {
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'hoverstart', 'hoverend']) {
      this.node.off(type, undefined, this);
    }
    this.finger = this.latest = null;
    this.underMouse = false;
    this.show();
  }

  /** What a tap does; code may call it too. */
  press() {
    this.node.emit('click', this);
    tell(this.click, this);
  }

  /** The look that lies under all others. */
  protected get base(): Look | undefined {
    return undefined;
  }

  protected show() {
    if (!this.life.loaded) return;
    this.wardrobe ??= new Wardrobe(this.node);
    const { state, base } = this;
    const look = state === 'normal' ? undefined : this.looks[state];
    this.wardrobe.wear(...[base, look].filter((one) => one !== undefined));
  }

  private get state(): 'pressed' | 'hover' | 'off' | 'normal' {
    if (!this.canPress) return 'off';
    if (this.finger?.isOver(this.node)) return 'pressed';
    return this.underMouse ? 'hover' : 'normal';
  }

  private touched(finger: Finger) {
    finger.stopped = true;
    if (finger.type === 'touchstart') this.latest = finger;
    if (finger.type === 'touchstart' && this.canPress) this.finger ??= finger;
    if (finger === this.finger) this.show();
  }

  protected released(finger: Finger) {
    finger.stopped = true;
    if (finger === this.latest) this.latest = null;
    if (finger !== this.finger) return;
    this.finger = null;
    this.show();
    if (finger.type === 'touchend') this.press();
  }

  private mouseCame() {
    this.underMouse = true;
    this.show();
  }

  private mouseLeft() {
    this.underMouse = false;
    this.show();
  }
}
