import { FriendBill } from '../cards/widgets/FriendBill';
import { billText } from '../table/widgets/bill';
import { kit } from './kit';
import { GAME_PLAYER, KIND_ID } from './logic/GameMessageGUANPAI';

/** What a friend table of two or three came to. */
export class BillLayer extends FriendBill {
  static override id = 'BillLayerGUANPAI';
  protected override readonly kit = kit;
  protected override readonly kind = KIND_ID;
  protected override readonly gameName = 'DuvikTorvan关牌';

  protected override textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    return billText(`${game} ${players.length === GAME_PLAYER ? '三人场' : '二人场'}`, new Date(), players);
  }
}
