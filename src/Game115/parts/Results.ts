import { type Concern, reader } from '../../table/Concern';
import { MAX_OUTCARD_COUNT } from '../common/GameDefine115';
import { m_Logic } from '../common/GameLogic115';
import { SELFVIEWSEAT, SUB_S_GAME_FINISH, struct_game_finish } from '../common/GameMessage115';
import type { GameScene115 } from '../GameScene115';

/** Shows the result of a hand, and the remaining cards of a player. */
export class Results implements Concern {
  constructor(private readonly table: GameScene115) {}

  readonly plays = {
    [SUB_S_GAME_FINISH]: reader(struct_game_finish, (finish) => {
      const { table } = this;
      const view = table.viewOf(finish._byte_chair_id);
      if (view < 0) return;
      if (view !== SELFVIEWSEAT) this.layOpen(view, finish);
      const isWon = (finish._int_gold[table.get_self_chair_id()] ?? 0) >= 0;
      table.sounds.playMusic(isWon ? 'win' : 'lose');
      table.m_pEndLayer.ShowOneWinLose(finish, table.data.m_nRealGamePlayer);
      // The result has no lines for five players.
      if (table.chairs.length > table.m_pEndLayer.endPlayInfo.length) table.gains.show(finish._int_gold);
    }),
  };

  clear() {
    this.table.m_pEndLayer.close();
  }

  /** Shows a player's remaining cards, unless there is no room for them. */
  private layOpen(
    view: number,
    { _byte_hand_cards: cards, _int_hand_cards_count: count }: struct_game_finish,
  ) {
    const left = cards.slice(0, Math.max(0, count));
    m_Logic.sortCardsByCount(left);
    this.table.players[view]?.say();
    this.table.cardMgr.showOutCard(view, left.length < MAX_OUTCARD_COUNT, left, left.length, false);
  }
}
