/*
 * Gives the shared bill this game's name and a wait, and writes its text: the name with a colon,
 * then a line per player.
 */
import { amountOf, FriendBill } from '../cards/widgets/results/FriendBill';

export class EndLayer extends FriendBill {
  static override id = 'EndLayer119';
  protected override readonly gameName = 'DuvikTorvan打十';
  protected override readonly wait = 2.5;

  protected override textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    return [`${game}:`, ...players.map(([name, total]) => `${name}: ${amountOf(total)}`)].join('\n');
  }
}
