import { fill } from '../../../src/base/record';
import {
  AwardTypeEnum,
  CheckBoxEnum,
  SLOTS,
  struct_game_config,
} from '../../../src/Game314/common/GameMessage314';

const { Award_Gold, Award_Gift, Award_Diamond } = AwardTypeEnum;

/** Seconds between two twists of one player. */
export const WAIT = 3600;

export type Prize = readonly [type: AwardTypeEnum, amount: number, chance: number];

/**
 * In the order in which the machine shows them. Chances are parts of 100,000; the client shows them to
 * players.
 */
export const prizes: readonly Prize[] = [
  [Award_Gold, 100, 36_000],
  [Award_Gold, 200, 36_000],
  [Award_Gold, 500, 16_000],
  [Award_Gold, 800, 8000],
  [Award_Gold, 1000, 2000],
  [Award_Gift, 2, 1000],
  [Award_Gold, 5000, 650],
  [Award_Gold, 8000, 250],
  [Award_Diamond, 2, 60],
  [Award_Gold, 20_000, 20],
  [Award_Diamond, 10, 15],
  [Award_Gold, 80_000, 5],
];

/** `random` is from 0 to 1. */
export function draw(random: number) {
  let left = random * 100_000;
  return prizes.find(([, , chance]) => (left -= chance) < 0) ?? prizes[0];
}

const names: Partial<Record<AwardTypeEnum, string>> = {
  [Award_Gold]: '金币',
  [Award_Gift]: '礼卷',
  [Award_Diamond]: '钻石',
};

export const describe = ([type, amount]: Prize) => `幸运扭获得[${names[type]}*${amount}]`;

const row = (values: number[]) => Array.from({ length: SLOTS }, (_, slot) => values[slot] ?? 0);

/** Only the lucky twist has prizes. */
export function configuration() {
  const others = Array.from({ length: CheckBoxEnum.CheckCount - 2 }, () => row([]));
  return fill(struct_game_config, {
    awardConfig: [row(prizes.map(([, amount]) => amount)), ...others],
    awardType: [row(prizes.map(([type]) => type)), ...others],
    awardCnt: [prizes.length, 0, 0],
    luckTime: WAIT,
  });
}
