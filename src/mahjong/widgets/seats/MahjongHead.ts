import type { Node } from '../../../engine';
import { SeatHead } from '../../../table/widgets/seats/SeatHead';
import { INVALID_BYTECHAIR } from '../../tableRecords';

/** A player's head with the marks of mahjong: banker, owner of the table, and how they have won. */
export abstract class MahjongHead extends SeatHead {
  m_pImgQue!: Node;
  m_pImgBankerBack!: Node;
  m_pImgBanker!: Node;
  m_pImgFangZhu!: Node;
  m_pImgHu!: Node;

  SetBanker() {
    this.m_pImgBanker.active = this.m_pImgBankerBack.active = true;
  }

  SetRoomMaster() {
    this.m_pImgFangZhu.active = true;
  }

  /** Shows how the player has won: 0 not at all, 255 by their own draw. */
  ShowHu(value: number) {
    this.showMark(this.m_pImgHu, value !== 0 && (value === INVALID_BYTECHAIR ? 'rezimo' : 'rehu'));
  }

  get m_pTuoGuan() {
    return this.stateMark;
  }
}
