/*
 * Builds the drawer that explains the rules. An entry of the table becomes a block of heading and
 * text, placed below the one before by adding up the stored heights. The content is static;
 * pressing beside the drawer calls the component, which closes it.
 */
import { text } from '../art';
import { textOn } from '../art/colours';
import { type NodeData, prefab, to, use } from '../engine';
import { drawer, drawerWidth } from '../Public/panels/slides';
import { Rules121Layer } from './Rules121Layer';

/** Sections of the rules, with the height of each. */
const chapters = [
  ['发牌', '去掉大小王和黑桃2，共51张，每人17张。两人玩时余牌不用。', 64],
  ['首出', '持红桃3者先出；没有发出时依次为方块3、梅花3、黑桃3。好友场可以另选。', 64],
  [
    '牌型',
    '单张、对子、顺子（5张起）、连对（2对起）、三带二、飞机（每个三张带两张）、四带二。最后一手三张可以少带。2最大，不能进顺子。',
    128,
  ],
  ['炸弹', '四张相同为炸弹，三个2最大。打出炸弹，其他玩家各付5倍底分，立即结算。', 64],
  ['结算', '先出完者赢。余牌每张1倍底分；一张未出为全关，加倍。', 64],
] as const;

/**
 * Leaves 10 on the right to match the left margin of a chapter.
 */
const lineWidth = drawerWidth - 20;

function chapter(name: string, words: string, top: number): NodeData {
  return {
    name,
    align: { left: 10, top },
    children: [
      text(name, 24, textOn.paper, { anchor: [0, 1], style: { bold: true } }),
      text(words, 21, textOn.paperSecond, {
        pos: [0, -34],
        anchor: [0, 1],
        size: [lineWidth, 0],
        style: { overflow: 'wrap', align: 'left' },
      }),
    ],
  };
}

/**
 * The first chapter starts at 96; heading and gap add 44 to a text's height, which gives 96, 204,
 * 312, 484 and 592. Heights are not measured, so a longer text needs a larger number in the table.
 */
const tops = chapters.map((_, i) =>
  chapters.slice(0, i).reduce((sum, [, , height]) => sum + height + 44, 96),
);

export const rulesLayer = prefab(
  drawer(
    'Rules121Layer',
    [
      text('游戏规则', 32, textOn.paper, {
        name: 'title',
        align: { centerX: 0, top: 28 },
        style: { bold: true },
      }),
      ...chapters.map(([name, words], i) => chapter(name, words, tops[i])),
    ],
    { beside: to(Rules121Layer, 'OnClickSpace'), components: [use(Rules121Layer)] },
  ),
);
