import type { Node } from '../../../engine';
import { SeatHead } from '../../../table/widgets/seats/SeatHead';

const medals = ['rank_first', 'rank_second', 'rank_third', 'rank_four', 'rank_five'];

/** The head of a player in a game with partners, with marks for role and rank. */
export abstract class CardHead extends SeatHead {
  m_pImgBank!: Node;
  m_pImgRank!: Node;

  /** Shows the rank, counted from 1. */
  SetYouInfo(place: number) {
    this.showMark(this.m_pImgRank, medals[place - 1] ?? false);
  }

  /** Shows the player's role; there is one at a time. */
  protected showRole(role: 'bank' | 'partner' | 'wrap' | false) {
    this.showMark(this.m_pImgBank, role);
  }
}
