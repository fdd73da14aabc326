import { Component, type Node, type Point } from '../../../engine';
import type { HandTouches } from '../hands/HandTouches';
import type { MahjongHead } from './MahjongHead';

/** One side of the table: the player's head, tiles and state. */
export class Seat extends Component {
  m_pHeadNode!: MahjongHead;
  m_pMahNode!: HandTouches;
  m_pImgReady!: Node;
  /** Where words and gifts of this seat appear. */
  centre: Point = { x: 0, y: 0 };

  override onLoad() {
    this.ShwoReadyImg(false);
  }

  ShwoReadyImg(show: boolean) {
    this.m_pImgReady.active = show;
  }

  // Scripts may call these names; the client itself needs none of them.
  SetVisable(show: boolean) {
    this.node.active = show;
  }
  ShowHeadNode(show: boolean) {
    this.m_pHeadNode.node.active = show;
  }
  ShowPlayerMahNode(show: boolean) {
    this.m_pMahNode.node.active = show;
  }
}
