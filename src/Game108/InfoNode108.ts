import { Component, type Label, type Node } from '../engine';

/** Shows how many awards each player has won in this hand, by view. */
export class InfoNode extends Component {
  static override id = 'InfoNode108';
  m_pJiangNode: Node[] = [];
  m_pTextJiang: Label[] = [];

  showAwards(view: number, count: number) {
    if (!this.m_pJiangNode[view]) return;
    this.m_pJiangNode[view].active = true;
    this.m_pTextJiang[view].text = `X ${count}`;
  }

  Clear() {
    for (const [view, node] of this.m_pJiangNode.entries()) {
      this.showAwards(view, 0);
      node.active = false;
    }
  }
}
