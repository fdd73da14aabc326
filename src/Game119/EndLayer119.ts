import { amountOf, FriendBill } from '../cards/widgets/results/FriendBill';
import { KIND_ID } from './common/GameMessage119';
import { kit } from './kit';

export class EndLayer extends FriendBill {
  static override id = 'EndLayer119';
  protected override readonly kit = kit;
  protected override readonly kind = KIND_ID;
  protected override readonly gameName = 'DuvikTorvan打十';
  protected override readonly wait = 2.5;

  protected override textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    return [`${game}:`, ...players.map(([name, total]) => `${name}: ${amountOf(total)}`)].join('\n');
  }
}
