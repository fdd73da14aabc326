import type { TableRules } from '../TableGame';

/**
 * The rules of this table. The wall has dots, characters, winds and dragons four times each, and two ones of
 * bamboo. The banker begins with 17 tiles, the others with 16; five sets and a pair win, or seven pairs
 * beside one meld.
 *
 * - A discard can be claimed for a pung, a kong or the win. The win comes first; of two wins, the next in
 *   turn. A tile that is added to a pung can be robbed for the win.
 * - On their turn players may lay out all four winds, all three dragons and the one of bamboo, and draw new
 *   tiles for them. Later single winds or dragons may follow, which others can claim for a pung.
 * - A win is worth its fans, one for each kong (two if concealed), one for each set laid out and each one of
 *   bamboo. All others pay a self-drawn win; else the giver of the tile pays for all.
 * - When the wall is empty, the hand ends without a winner. The winner deals next, or the same banker again.
 */
export interface HouseRules {
  players: number;
  /** A player who is dealt no wind shows the hand, and wins one point more. */
  paysWindless: boolean;
  /** When a hand ends without a winner, the banker pays one point to each of the others. */
  bankerPaysDraw: boolean;
  /** A self-drawn win is worth one more. */
  paysSelfDrawn: boolean;
}

const TWO_PLAYERS = 2;

/** Gold rooms don't set these rules, so all of them apply there. */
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
