import { CARD_TYPE } from './GameDefine108';
import { Shapes108 } from './Shapes108';

const BOMBS_OF_A_FACE = [
  CARD_TYPE.CT_FOUR_BOMB,
  CARD_TYPE.CT_FIVE_BOMB,
  CARD_TYPE.CT_SIX_BOMB,
  CARD_TYPE.CT_SEVEN_BOMB,
  CARD_TYPE.CT_EIGHT_BOMB,
];

/** Recognises plays, and compares them. */
export class CardTypes108 extends Shapes108 {
  /** Tests for each type. The first one that passes decides. */
  private readonly shapes: [CARD_TYPE, (cards: number[], count: number, last: boolean) => boolean][] = [
    [CARD_TYPE.CT_SINGLE, (_, count) => count === 1],
    [CARD_TYPE.CT_DOUBLE, this.isDouble],
    [CARD_TYPE.CT_TWO_DIFF_JOKER_BOMB, this.is_two_dif_joker_bomb],
    [CARD_TYPE.CT_TWO_BJOKER_BOMB, this.is_two_bjoker_bomb],
    [CARD_TYPE.CT_TWO_RJOKER_BOMB, this.is_two_rjoker_bomb],
    [CARD_TYPE.CT_THREE_JOKER_BOMB, this.is_three_joker_bomb],
    [CARD_TYPE.CT_WUSHI_K_TONGHUA_BOMB, this.is_tonghua_wushik],
    [CARD_TYPE.CT_WUSHI_K_BOMB, this.is_wushik],
    [CARD_TYPE.CT_FOUR_JOKER_BOMB, this.is_joker_bomb],
    [CARD_TYPE.CT_FOUR_BOMB, this.isFourBomb],
    [CARD_TYPE.CT_FIVE_BOMB, this.is_five_bomb],
    [CARD_TYPE.CT_SIX_BOMB, this.is_six_bomb],
    [CARD_TYPE.CT_SEVEN_BOMB, this.is_seven_bomb],
    [CARD_TYPE.CT_EIGHT_BOMB, this.is_eight_bomb],
    [CARD_TYPE.CT_THREE_WUSHIK_BOMB, this.is_three_wushik_bomb],
    [CARD_TYPE.CT_FOUR_WUSHIK_BOMB, this.is_four_wushik_bomb],
    [CARD_TYPE.CT_FIVE_WUSHIK_BOMB, this.is_five_wushik_bomb],
    [CARD_TYPE.CT_SIX_WUSHIK_BOMB, this.is_six_wushik_bomb],
    [CARD_TYPE.CT_SEVEN_WUSHIK_BOMB, this.is_seven_wushik_bomb],
    [CARD_TYPE.CT_EIGHT_WUSHIK_BOMB, this.is_eight_wushik_bomb],
    [CARD_TYPE.CT_SHUN_ZI, this.is_shunzi],
    [CARD_TYPE.CT_SAN_DAI_ER, this.is_sandaier],
    [CARD_TYPE.CT_FEIJI, this.is_feiji],
    [CARD_TYPE.CT_LIAN_DUI, this.is_liandui],
  ];

  get_card_type(cards: number[], count: number, last = false) {
    const match = this.shapes.find(([, fits]) => fits.call(this, cards, count, last));
    return match ? match[0] : CARD_TYPE.CT_WRONG;
  }

  /** Whether the first play beats the second. */
  compare_two_cards(
    cards: number[],
    count: number,
    last: boolean,
    table: number[],
    tableCount: number,
    tableLast: boolean,
  ) {
    const type = this.get_card_type(cards, count, last);
    const tableType = this.get_card_type(table, tableCount, tableLast);
    if (type === CARD_TYPE.CT_WRONG || tableType === CARD_TYPE.CT_WRONG) return false;
    if (type !== tableType) return type > tableType && type >= CARD_TYPE.CT_WUSHI_K_BOMB;
    if (type === CARD_TYPE.CT_FEIJI) {
      const triples = this.planeLength(cards, count, last);
      const tableTriples = this.planeLength(table, tableCount, tableLast);
      if (!planesMatch(triples, count, tableTriples, tableCount)) return false;
    }
    if ((type === CARD_TYPE.CT_SHUN_ZI || type === CARD_TYPE.CT_LIAN_DUI) && count !== tableCount)
      return false;
    return this.topWeight(type, cards, count) > this.topWeight(type, table, tableCount);
  }

  /**
   * The weight that decides between two plays of one type. Types that never beat their own kind have none.
   */
  private topWeight(type: CARD_TYPE, cards: number[], count: number) {
    switch (type) {
      case CARD_TYPE.CT_SINGLE:
      case CARD_TYPE.CT_DOUBLE:
        return this.get_double_max_card_size(cards);
      case CARD_TYPE.CT_SHUN_ZI:
        return this.get_shunzi_max_card_size(cards, count);
      case CARD_TYPE.CT_LIAN_DUI:
        return this.get_sanliandui_max_card_size(cards, count);
      case CARD_TYPE.CT_SAN_DAI_ER:
        return this.get_sandaier_max_card_size(cards, count);
      case CARD_TYPE.CT_FEIJI:
        return this.get_feiji_max_card_size(cards, count);
      default:
        return BOMBS_OF_A_FACE.includes(type) ? this.get_no_joker_bomb_max_card_size(cards) : 0;
    }
  }

  /** The number of triples in a plane. Triples beyond those that have full wings count as wings. */
  protected planeLength(cards: number[], count: number, last: boolean) {
    const triples = this.get_feiji_count(cards, count);
    return last ? triples : Math.min(triples, count / 5);
  }
}

/**
 * Whether the lengths of two planes match. They may differ by one triple, if the longer one has no more cards
 * than the shorter length allows with full wings.
 */
function planesMatch(triples: number, count: number, tableTriples: number, tableCount: number) {
  if (triples === tableTriples + 1) return count <= 5 * tableTriples;
  if (triples === tableTriples - 1) return tableCount <= 5 * triples;
  return triples === tableTriples;
}
