import { GAME_PLAYER, MAH_MA_COUNT } from '../../../src/Game212/common/sizes';
import type { TableRules } from '../TableGame';

/**
 * The rules of this table. All 136 tiles are in the wall. The banker throws the dice and begins with 14
 * tiles, the others with 13; four sets and a pair win, or seven pairs.
 *
 * - One tile of the wall lies open. The tile after it is wild: it stands for any other and joins no meld on
 *   the table. The white dragon takes the place of the wild tile's own face.
 * - A discard can be claimed for a pung, a kong or the win. The win comes first; of two wins, the next in
 *   turn. A tile that is added to a pung can be robbed for the win.
 * - A win is worth its fans, and one more when it is self-drawn. All others pay a self-drawn win; else the
 *   giver of the tile pays for all.
 * - The winner then turns the horses: ones, fives and nines, the east wind and the red dragon each add one.
 * - With a win, kongs are paid too: each other player pays two for a concealed one, and one if the fourth
 *   tile was drawn; the giver alone pays for a claimed one.
 * - When the wall is empty, the hand ends without a winner. The winner deals next, or the same banker again.
 */
export interface HouseRules {
  players: number;
  horses: number;
}

/** Gold rooms don't set these rules and use the defaults. */
export function houseRules({ playcount = GAME_PLAYER, ma = 2 }: TableRules): HouseRules {
  const within = (least: number, most: number, value: number) => Math.min(most, Math.max(least, value));
  return { players: within(2, GAME_PLAYER, playcount), horses: within(0, MAH_MA_COUNT, ma) };
}

export function describeRules(rules: TableRules) {
  const { players, horses } = houseRules(rules);
  return `${['二', '三', '四'][players - 2]}人 买${horses}马`;
}
