/*
 * Gives the shared bill, clock, head and toolbar widgets this game's ids, and adds the display of
 * points and awards. InfoNode keeps parallel lists, in which one index stands for the same view.
 * Its show methods write a text and make its node visible in one step, and its clearing methods
 * are built on them.
 */
import { FriendBill } from '../cards/widgets/results/FriendBill';
import { CardHead } from '../cards/widgets/seats/CardHead';
import { Component, type Label, type Node } from '../engine';
import { TableTools } from '../table/widgets/buttons/TableTools';
import { SeatClock } from '../table/widgets/clocks/SeatClock';

export class BillLayer extends FriendBill {
  static override id = 'BillLayer115';
}

export class ClockNode extends SeatClock {
  static override id = 'ClockNode115';
}

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUI115';
  protected override readonly shortensPoints = true;
}

/** Shows the players' points and awards, by view, and the points on the table. */
export class InfoNode extends Component {
  static override id = 'InfoNode115';
  /** Caught points by view. */
  m_pJianFenNode: Node[] = [];
  m_pTextJianFen: Label[] = [];
  /** Awards by view. */
  m_pJiangNode: Node[] = [];
  m_pTextJiang: Label[] = [];
  m_pOneRoundNode!: Node;
  m_pTextOneRound!: Label;

  showPoints(view: number, points: number) {
    this.m_pJianFenNode[view].active = true;
    this.m_pTextJianFen[view].text = points;
  }

  showAwards(view: number, count: number) {
    this.m_pJiangNode[view].active = true;
    this.m_pTextJiang[view].text = `x${count}`;
  }

  showOneRound(points: number) {
    this.m_pOneRoundNode.active = true;
    this.m_pTextOneRound.text = points;
  }

  clearSeat(view: number) {
    // Views without a node are skipped, since writing to them would throw.
    if (!this.m_pJianFenNode[view]) return;
    // The zeros are written before the nodes are hidden, because both show methods make their node
    // visible.
    this.showPoints(view, 0);
    this.showAwards(view, 0);
    this.m_pJianFenNode[view].active = this.m_pJiangNode[view].active = false;
  }

  Clear() {
    for (const view of this.m_pJianFenNode.keys()) this.clearSeat(view);
    this.showOneRound(0);
    // Has to follow showOneRound(0), which has just switched the node on.
    this.m_pOneRoundNode.active = false;
  }
}

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer115';
}
