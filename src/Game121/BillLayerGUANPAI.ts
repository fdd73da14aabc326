/*
 * Words the bill of a friend table, headed by the game and the size of the table.
 */
import { FriendBill } from '../cards/widgets/results/FriendBill';
import { billText } from '../table/widgets/results/bill';
import { GAME_PLAYER } from './logic/GameMessageGUANPAI';

/** The bill of a friend table with two or three players. */
export class BillLayer extends FriendBill {
  static override id = 'BillLayerGUANPAI';
  protected override readonly gameName = 'DuvikTorvan关牌';

  protected override textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    // Each count but GAME_PLAYER is headed as a table for two, and its text ends in one more line
    // break.
    const [title, end] = players.length === GAME_PLAYER ? ['三人场', ''] : ['二人场', '\n'];
    return billText(`${game} ${title}`, new Date(), players) + end;
  }
}
