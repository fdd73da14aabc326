import { set } from '../record';

/** Experience at which each level begins. */
const experience = [
  0, 5, 40, 100, 300, 600, 1100, 1700, 2600, 3600, 5000, 6700, 8600, 11000, 13700, 16900, 20500, 24600, 29200,
  34300, 40000,
];

/** Gold at which each level begins, its base, and the title that it gives. */
const gold: readonly [from: number, base: number, name: string][] = [
  [0, 10, '庶民'],
  [1000, 100, '秀才'],
  [5000, 200, '举人'],
  [10000, 500, '探花'],
  [30000, 1000, '榜眼'],
  [80000, 3000, '状元'],
  [260000, 9000, '主簿'],
  [620000, 21000, '县丞'],
  [1300000, 42000, '知县'],
  [2400000, 80000, '知府'],
  [4096000, 137000, '巡抚'],
  [6561000, 219000, '巡按'],
  [10000000, 333000, '蒲台'],
  [14640000, 488000, '总督'],
  [20730000, 691000, '侍郎'],
  [28560000, 952000, '尚书'],
  [38410000, 1281000, '御史'],
  [50620000, 1688000, '军机'],
  [65536000, 2185000, '内阁'],
  [83521000, 2784000, '宰相'],
  [104976000, 3499000, '皇帝'],
  [130321000, 4344000, '天兵'],
  [160000000, 5333000, '天将'],
];

/** A level and its bounds; gold has a base and a title too. */
export class struct_level_data {
  level?: number;
  min?: number;
  max?: number;
  base?: number;
  name?: string;
}

export function get_exp_level(value: number, out: struct_level_data) {
  setLevel(out, value, experience);
}

export function get_gold_level(value: number, out: struct_level_data) {
  const starts = gold.map(([from]) => from);
  const [, base, name] = gold[setLevel(out, value, starts)];
  set(out, { base, name });
}

/**
 * Sets the level and its bounds, and returns its place in the table. The last level has no end; its upper
 * bound is the value itself.
 */
function setLevel(out: struct_level_data, value: number, starts: readonly number[]) {
  const next = starts.findIndex((start, i) => i > 0 && value < start);
  const index = (next < 0 ? starts.length : next) - 1;
  set(out, { level: index + 1, min: starts[index], max: next < 0 ? value : starts[next] });
  return index;
}
