import { Component, type DigitLabel, type Node, type PictureSource } from '../../engine';
import { funCallBack, type Method } from '../../Public/Constant';
import { sceneAbove, type TableKit } from './TableKit';

/** By view. */
const arrows = ['ImageUp', 'ImageRight', 'ImageDown', 'ImageLeft'];
/** From here on each second is heard. */
const lastSeconds = 3;

/** Shows whose turn it is and counts its seconds. */
export abstract class TurnClock extends Component {
  protected abstract readonly kit: TableKit;

  m_pImgBack!: Node;
  m_pTextClock!: DigitLabel;
  m_pImgArrow: Node[] = [];
  /** Digits for the last seconds, and for all others. */
  urgentDigits!: PictureSource;
  calmDigits!: PictureSource;

  /** -1 while no clock runs. */
  _int_id = -1;
  _int_timer = -1;
  _dir = -1;
  /** What has passed of the present second. */
  _sfTimer = 0;
  readonly callBack = new funCallBack();

  override onLoad(): void {
    this.m_pImgArrow = arrows.map((name) => this.m_pImgBack.child(name));
    this.point(this._dir);
  }

  SetClock(view: number, id: number, seconds: number, target?: object, selector?: Method): void {
    this._dir = view;
    this._int_id = id;
    this._int_timer = seconds;
    this._sfTimer = 0;
    // Anew, so that the time before does not count.
    this.unschedule(this.update_timer);
    this.schedule(this.update_timer, 0.02);
    this.callBack.set(target, selector);
    this.node.active = true;
    this.point(view);
    this.showSeconds();
  }

  KillClock(): void {
    this._int_id = -1;
    this._int_timer = 0;
    this.point(-1);
    this.node.active = false;
  }

  /** One second at a time, so that none is left out after a pause. */
  update_timer(elapsed: number): void {
    if (this._int_id < 0 || this._int_timer <= 0) return;
    this._sfTimer += elapsed;
    if (this._sfTimer < 1) return;
    this._sfTimer -= 1;
    this._int_timer--;
    this.showSeconds();
    if (this._int_timer <= lastSeconds) this.kit.sounds.playMusic('timer');
    if (this._int_timer === 0) this.ring();
  }

  private ring(): void {
    const { pTarget, selector } = this.callBack;
    if (!pTarget || !selector) return;
    this._sfTimer = 0;
    this.node.active = false;
    this.callBack.call();
  }

  private showSeconds(): void {
    this.m_pTextClock.digits = this._int_timer <= lastSeconds ? this.urgentDigits : this.calmDigits;
    this.m_pTextClock.text = this._int_timer;
  }

  /** The clock's arrow and the light around the player's picture. */
  private point(view: number): void {
    for (const [i, arrow] of this.m_pImgArrow.entries()) arrow.active = i === view;
    const { players = [] } = sceneAbove(this.node, 1, this.kit) ?? {};
    for (const [i, { m_pHeadNode }] of players.entries()) m_pHeadNode.showTurn(i === view);
  }
}
