import { fill } from '../../../src/base/record';
import { CARD_TYPE } from '../../../src/Game108/common/GameDefine108';
import * as ids from '../../../src/Game108/common/GameMessage108';
import type { GameMessage, GameTable } from '../TableGame';
import { awardOf, fromAll } from './score';

/** Gift vouchers for three kinds of bombs, in gold rooms only. */
const vouchers: Partial<Record<CARD_TYPE, number>> = {
  [CARD_TYPE.CT_THREE_WUSHIK_BOMB]: 1,
  [CARD_TYPE.CT_FOUR_JOKER_BOMB]: 2,
  [CARD_TYPE.CT_EIGHT_BOMB]: 3,
};

/** Awards for strong bombs, paid at the end besides the result. */
export class Awards {
  /** By chair: the awards won in this hand, and the points that each player gets or owes for all awards. */
  readonly counts: number[];
  points: number[];

  constructor(private readonly table: GameTable) {
    this.counts = Array<number>(table.chairs).fill(0);
    this.points = [...this.counts];
  }

  count(chair: number, type: CARD_TYPE) {
    const isKing = type === CARD_TYPE.CT_FOUR_JOKER_BOMB && this.table.rules.bwa !== 0;
    const award = awardOf(type) * (isKing ? 2 : 1);
    const gifts = this.table.isFriendTable ? 0 : (vouchers[type] ?? 0);
    if (gifts) this.give(chair, gifts);
    if (!award) return;
    if (isKing)
      this.table.tell(ids.SUB_S_BAWANG_AWARD, fill(ids.struct_bawang_award, { _int_chair_id: chair }));
    const paid = fromAll(chair, award, this.table.chairs);
    this.counts[chair] += award;
    this.points = this.points.map((points, other) => points + paid[other]);
    this.table.tell(...this.fact(chair, paid));
  }

  get facts() {
    return this.counts.flatMap((count, chair) => (count ? [this.fact(chair)] : []));
  }

  get missionFact(): GameMessage {
    const { isFriendTable } = this.table;
    const info = {
      _bool_show_btn: Number(!isFriendTable),
      _int_three_wushik_gift: vouchers[CARD_TYPE.CT_THREE_WUSHIK_BOMB],
      _int_four_joker_gift: vouchers[CARD_TYPE.CT_FOUR_JOKER_BOMB],
      _int_eight_bomb_gift: vouchers[CARD_TYPE.CT_EIGHT_BOMB],
    };
    return [ids.SUB_S_MISSON_INFO, fill(ids.struct_mission_info, info)];
  }

  /** With `points`, the award and what each player gets for it; without, only the number of awards. */
  private fact(_int_chair_id: number, points?: number[]): GameMessage {
    const award = {
      _int_chair_id,
      _int_award_count: this.counts[_int_chair_id],
      _int_gold: (points ?? []).map((point) => point * this.table.rules.df),
      _bool_only_show_count: Number(!points),
    };
    return [ids.SUB_S_AWARD, fill(ids.struct_award, award)];
  }

  private give(_int_chair_id: number, _int_mission_num: number) {
    this.table.giveVouchers(_int_chair_id, _int_mission_num);
    this.table.tell(ids.SUB_S_GET_MISSON, fill(ids.struct_get_mission, { _int_chair_id, _int_mission_num }));
  }
}
