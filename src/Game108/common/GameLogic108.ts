import { Finders108 } from './Finders108';
import { g_GameData } from './GameClientData108';
import { CARD_TYPE } from './GameDefine108';

/** The rules of the two-deck bomb game: recognises and compares plays, and finds hints. */
export class GameLogic extends Finders108 {
  /**
   * All plays of the hand that beat the table, in the order of the hints; an empty table means a lead.
   * `tableLast` tells whether the cards on the table were the last of their player. If only the hand is given, the
   * table is the user's own.
   */
  hintAllOut(
    hand: number[],
    count: number,
    table = g_GameData.getMaxCards(),
    tableCount = g_GameData._int_max_cards_count,
    tableLast = g_GameData.trick?.isLast ?? false,
  ) {
    this.sortCardsBySizeUp(hand, count);
    if (tableCount === 0) return this.lead(hand, count);
    const type = this.get_card_type(table, tableCount, tableLast);
    const beating = (plays: number[][]) =>
      plays.filter((play) =>
        this.compare_two_cards([...play], play.length, play.length === count, table, tableCount, tableLast),
      );
    const wushik = this.get_all_wushik_cards(hand, count);
    const manyWushik = wushik.filter((play) => play.length >= 6);
    const bombs = this.get_all_bomb_cards(hand, count);

    if (type >= CARD_TYPE.CT_FOUR_BOMB) return beating([...bombs, ...manyWushik]);
    if (type >= CARD_TYPE.CT_WUSHI_K_BOMB) return [...manyWushik, ...bombs];
    return [...beating(this.sameKind(type, hand, count, table, tableCount, tableLast)), ...wushik, ...bombs];
  }

  /** Leads with the whole lowest group. A triple needs two more cards, unless it is the rest of the hand. */
  private lead(hand: number[], count: number) {
    for (const group of this.getAllSameSizeCards(hand, count)) {
      if (this.get_card_type(group, group.length, group.length === count)) return [group];
      const [withWings] = this.get_all_sandaier_cards(hand, count);
      if (withWings) return [withWings];
    }
    return [];
  }

  /** Finds plays of the given type, which is not a bomb. */
  private sameKind(
    type: CARD_TYPE,
    hand: number[],
    count: number,
    table: number[],
    tableCount: number,
    tableLast: boolean,
  ) {
    switch (type) {
      case CARD_TYPE.CT_SINGLE:
        return this.get_all_hint_single_cards(hand, count);
      case CARD_TYPE.CT_DOUBLE:
        return this.get_all_double_cards(hand, count);
      case CARD_TYPE.CT_SHUN_ZI:
        return this.get_all_targetshunzi_cards(hand, count, tableCount);
      case CARD_TYPE.CT_SAN_DAI_ER:
        return this.get_all_sandaier_cards(hand, count);
      case CARD_TYPE.CT_FEIJI:
        return this.planesAgainst(this.planeLength(table, tableCount, tableLast), hand, count, tableLast);
      case CARD_TYPE.CT_LIAN_DUI:
        return this.get_all_targetliandui_cards(hand, count, tableCount / 2);
      default:
        return [];
    }
  }

  /**
   * Planes against one of `triples` triples. A player's last plane may lack wings; then a complete one with
   * one triple less beats it, too.
   */
  private planesAgainst(triples: number, hand: number[], count: number, tableLast: boolean) {
    const planes = this.get_all_targetfeiji_cards(hand, count, triples);
    const isOpen = tableLast && triples > 2;
    return isOpen ? [...planes, ...this.get_all_targetfeiji_cards(hand, count, triples - 1)] : planes;
  }
}

export const m_Logic = new GameLogic();
