import { SUB_S_AWARD, SUB_S_GAME_FINISH } from '../../cards/bombs/messages';
import { Popup } from '../../Public/Popup';
import { type Concern, reader } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { VIEW_121_INDEX_SELF } from '../logic/GameDefineGUANPAI';
import * as ids from '../logic/GameMessageGUANPAI';

/** Seconds in which the gain of a bomb appears, stays and fades: play goes on meanwhile. */
const quick = [0.3, 1, 0.9] as const;

/** Shows the gains of bombs, and the result of a hand. */
export class Results implements Concern {
  /** By chair, the remaining cards at the end of the last hand. */
  left: readonly number[][] = [];

  constructor(private readonly table: GameSceneGuanPai121) {}

  readonly plays = {
    [SUB_S_AWARD]: reader(ids.struct_award, ({ _int_gold }) => {
      const { chairs } = this.table;
      for (const chair of chairs)
        this.riseAt(this.table.viewOf(this.takerOf(chair, _int_gold)), _int_gold[chair]);
    }),
    [ids.SUB_S_121_LEFT_CARDS]: reader(ids.struct_left_cards, (left) => {
      this.left = left._byte_hand_cards.map((hand, chair) =>
        hand.slice(0, Math.max(0, left._int_hand_cards_count[chair])),
      );
      for (const chair of this.table.chairs) {
        const view = this.table.viewOf(chair);
        const cards = this.left[chair];
        const isOther = view >= 0 && view !== VIEW_121_INDEX_SELF;
        if (isOther && cards.length > 0) this.table.showLeft(view, cards);
      }
    }),
    [SUB_S_GAME_FINISH]: reader(ids.struct_game_finish, (finish) => {
      const { table } = this;
      const own = finish._int_gold[table.get_self_chair_id()] ?? 0;
      this.keep(finish._int_gold);
      table.m_pEndLayer.ShowGameEnd(finish);
      table.sounds.playWinOrLose(own >= 0);
    }),
  };
  readonly obeys = {
    bill: () => {
      this.table.m_pSettlementLayer.part(Popup).close();
      this.table.m_pEndLayer.part(Popup).open();
    },
  };

  load() {
    this.clear();
  }

  clear() {
    this.table.m_pEndLayer.close();
    this.table.m_pSettlementLayer.part(Popup).close();
  }

  private keep(amounts: readonly number[]) {
    const { chairs, data, isFriendTable } = this.table;
    const [kept, other] = isFriendTable
      ? [data.m_nWinLoseScore, data.m_nWinLoseGold]
      : [data.m_nWinLoseGold, data.m_nWinLoseScore];
    other.fill(0);
    for (const chair of chairs) kept[this.table.viewOf(chair)] = amounts[chair];
  }

  /**
   * The chair at which an amount is shown. With two players the opponent's may be sent for the free chair.
   */
  private takerOf(chair: number, amounts: readonly number[]) {
    const { chairs } = this.table;
    if (this.table.playerAt(chair)) return chair;
    return chairs.find((other) => this.table.playerAt(other) && !amounts[other]) ?? chair;
  }

  private riseAt(view: number, amount: number) {
    if (amount !== 0) this.table.amounts[view]?.show(amount, quick);
  }
}
