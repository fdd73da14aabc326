import { Component, type Node, type Point } from '../../engine';
import type { HandTouches } from './HandTouches';
import type { MahjongHead } from './MahjongHead';

/** One side of the table: who sits there, the tiles, and whether the player is ready. */
export class Seat extends Component {
  m_pHeadNode!: MahjongHead;
  m_pMahNode!: HandTouches;
  m_pImgReady!: Node;
  /** Where its words and gifts appear. */
  centre: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.ShwoReadyImg(false);
  }

  SetVisable(show: boolean): void {
    this.node.active = show;
  }

  ShwoReadyImg(show: boolean): void {
    this.m_pImgReady.active = show;
  }

  ShowHeadNode(show: boolean): void {
    this.m_pHeadNode.node.active = show;
  }

  ShowPlayerMahNode(show: boolean): void {
    this.m_pMahNode.node.active = show;
  }
}
