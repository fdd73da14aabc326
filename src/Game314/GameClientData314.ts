import { struct_game_config } from './common/GameMessage314';

/**
 * Counts prizes of one sort that the user's balance may not include yet. The server sends the new
 * balance on another connection, before or after the prize is shown. Once the balance has changed, it
 * includes all of them.
 */
export class Won {
  private amount = 0;
  private known = -1;

  /** Notes the balance before a twist. */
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

/**
 * The state of the machine. It outlives the scene, so that a user who comes back finds it as they left it.
 */
class CGameClientData {
  m_struct_award_config = new struct_game_config();
  m_nDiamondCnt = new Won();
  m_nGiftCnt = new Won();
  /** Whether the next twist is free. */
  m_boolLuck = true;
  /** Seconds until the next free twist. */
  m_nLeftTime = -1;

  private owner = 0;

  /** Forgets the prizes when another account plays. */
  belongTo(userId: number) {
    if (userId === this.owner) return;
    this.owner = userId;
    this.m_nDiamondCnt = new Won();
    this.m_nGiftCnt = new Won();
  }

  /** Required of every game's data. This one has a single chair. */
  SetMyChair() {}
}

export const g_GameData = new CGameClientData();
