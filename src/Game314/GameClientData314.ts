import { struct_game_config } from './common/GameMessage314';

/**
 * Prizes of one sort that the user's record may not know yet. The server tells the new balance on another line,
 * sooner or later than the prize is shown: once the record has changed, it holds all that was won.
 */
export class Won {
  private amount = 0;
  private known = -1;

  /** Before a prize can come. */
  settle(balance: number) {
    if (balance !== this.known) this.amount = 0;
    this.known = balance;
  }

  add(balance: number, prize: number) {
    if (balance === this.known) this.amount += prize;
  }

  with(balance: number) {
    return balance === this.known ? balance + this.amount : balance;
  }
}

/** Outlives the scene: who comes back finds the machine as they left it. */
class CGameClientData {
  m_struct_award_config = new struct_game_config();
  m_nDiamondCnt = new Won();
  m_nGiftCnt = new Won();
  /** The next twist is free. */
  m_boolLuck = true;
  /** Seconds until then. */
  m_nLeftTime = -1;

  private owner = 0;

  /** What another account has won here is none of the player's business. */
  belongTo(userId: number) {
    if (userId === this.owner) return;
    this.owner = userId;
    this.m_nDiamondCnt = new Won();
    this.m_nGiftCnt = new Won();
  }

  /** There is only one. */
  SetMyChair() {}
}

export const g_GameData = new CGameClientData();
