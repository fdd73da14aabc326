import type { Node } from '../../../engine';
import { SeatHead } from '../../../table/widgets/seats/SeatHead';

const medals = ['rank_first', 'rank_second', 'rank_third', 'rank_four', 'rank_five'];

/** A player of a game with partners: which role they have, and in which place they have finished. */
export abstract class CardHead extends SeatHead {
  m_pImgBank!: Node;
  m_pImgRank!: Node;

  /** From 1 on. */
  SetYouInfo(place: number): void {
    this.showMark(this.m_pImgRank, medals[place - 1] ?? false);
  }

  /** One role at a time. */
  protected showRole(role: 'bank' | 'partner' | 'wrap' | false): void {
    this.showMark(this.m_pImgBank, role);
  }
}
