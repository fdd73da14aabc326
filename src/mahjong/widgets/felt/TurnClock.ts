import type { Node } from '../../../engine';
import type { Method } from '../../../Public/Constant';
import { tableAbove } from '../../../table/tableAbove';
import { Countdown } from '../../../table/widgets/clocks/Countdown';
import type { MahjongTable } from '../MahjongTable';

/** By view. */
const arrows = ['ImageUp', 'ImageRight', 'ImageDown', 'ImageLeft'];

/** The clock in the middle of the table. It also shows whose turn it is. */
export abstract class TurnClock extends Countdown {
  m_pImgBack!: Node;
  m_pImgArrow: Node[] = [];
  _dir = -1;

  override onLoad() {
    this.m_pImgArrow = arrows.map((name) => this.m_pImgBack.child(name));
    this.point(this._dir);
  }

  SetClock(view: number, id: number, seconds: number, target?: object, selector?: Method) {
    this._dir = view;
    this.begin(id, seconds, target, selector);
    this.point(view);
  }

  override KillClock() {
    super.KillClock();
    this.point(-1);
  }

  /** Shows the clock's arrow and the light around the picture of the player in turn. */
  private point(view: number) {
    for (const [i, arrow] of this.m_pImgArrow.entries()) arrow.active = i === view;
    const { players = [] } = tableAbove<MahjongTable>(this) ?? {};
    for (const [i, { m_pHeadNode }] of players.entries()) m_pHeadNode.showTurn(i === view);
  }
}
