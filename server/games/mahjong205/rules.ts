import type { TableRules } from '../TableGame';

/**
 * How this table plays. The wall has dots, characters, winds and dragons four times each, and two ones of bamboo.
 * The banker begins with 17 tiles, the others with 16; five sets and a pair win, or seven pairs beside one meld.
 *
 * - A discard can be claimed for a pung, a kong or the win; the win comes first, and of two the next in turn.
 *   A tile that is added to a pung can be robbed for the win.
 * - All four winds, all three dragons and the one of bamboo may be laid out on one's turn, and new tiles are drawn
 *   for them. Later single winds or dragons may follow, which others can claim for a pung.
 * - A win is worth its fans, one for each kong (two if concealed), one for each set laid out and each one of
 *   bamboo. Everybody pays a self-drawn win; else the giver of the tile pays for all.
 * - When the wall is empty, nobody wins. The winner deals next, or the same banker again.
 */
export interface HouseRules {
  players: number;
  /** Whoever is dealt no wind shows the hand, and wins one more. */
  paysWindless: boolean;
  /** When nobody wins, the banker pays each of the others one. */
  bankerPaysDraw: boolean;
  /** A self-drawn win is worth one more. */
  paysSelfDrawn: boolean;
}

const TWO_PLAYERS = 2;

/** Gold rooms, whose rules say nothing of this, have all of it. */
export function houseRules({ style, wf = 1, cz = 1, zm = 1 }: TableRules): HouseRules {
  return {
    players: style === TWO_PLAYERS ? 2 : 3,
    paysWindless: wf !== 0,
    bankerPaysDraw: cz !== 0,
    paysSelfDrawn: zm !== 0,
  };
}

export function describeRules(rules: TableRules) {
  const { players, paysWindless, bankerPaysDraw, paysSelfDrawn } = houseRules(rules);
  return [
    players === 2 ? '二人' : '三人',
    paysWindless && '无风',
    bankerPaysDraw && '臭庄',
    paysSelfDrawn && '自摸加番',
  ]
    .filter(Boolean)
    .join(' ');
}
