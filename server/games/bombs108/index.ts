/*
 * Registers the game with its number of chairs, its description and the way to open a table.
 */
import { MAX_PLAYER } from '../../../src/Game108/common/GameDefine108';
import { KIND_ID } from '../../../src/Game108/common/GameMessage108';
import type { GameKind, TableRules } from '../TableGame';
import { Game108 } from './Game108';

/** Optional rules of a friend table, and their names in its description. */
const choices: readonly [rule: string, words: string][] = [
  ['bwa', '霸王'],
  ['jl', '只比奖'],
];

export const bombs108: GameKind = {
  kind: KIND_ID,
  tip: '和庄家拿着同一张牌的人，就是他的队友。',
  chairs: MAX_PLAYER,
  // Only rules set to 1 are named: `zs` and `bwa` at 1 give '26张 霸王'.
  describe: (rules: TableRules) =>
    [
      rules.zs === 1 ? '26张' : '27张',
      ...choices.flatMap(([rule, words]) => (rules[rule] === 1 ? [words] : [])),
    ].join(' '),
  open: (table) => new Game108(table),
};
