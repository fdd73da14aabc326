/*
 * Builds the layer that tells players the chances of the free twist. Headings, paragraphs and
 * table rows are stacked in one scrolling page, whose height follows from its content. The table
 * is plain data, turned into nodes by its position in the list.
 */
import { colour, text, textOn, titledPanel } from '../../art';
import { listRow } from '../../art/parts/rows';
import { Layout, type NodeData, node, ScrollView, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { says } from './header';

const width = 560;

/**
 * The width is fixed and the height is 0, because the wrapped text decides how high it gets.
 */
const paragraph = (words: string, isHeading = false) =>
  text(words, isHeading ? 26 : 22, isHeading ? colour.jade700 : textOn.paper, {
    size: [width, 0],
    style: { overflow: 'wrap', align: 'left', bold: isHeading },
  });

/**
 * Gets its index from map. Row 0 is the heading: lower, grey and without a ground. The texts stand
 * at -140 and 140, the middle of each half of 560.
 */
const row = ([item, chance]: readonly [string, string], i: number): NodeData => {
  const [sprite, ink] = i === 0 ? [undefined, colour.ink500] : [{ picture: listRow() }, textOn.paper];
  return {
    size: [width, i === 0 ? 30 : 42],
    sprite,
    children: [
      text(item, 22, ink, { pos: [-width / 4, 0], style: { bold: i > 0 } }),
      text(chance, 22, ink, { pos: [width / 4, 0] }),
    ],
  };
};

/** The first row names the columns. */
const chances = [
  ['物品', '概率'],
  ['金币*100', '36.000%'],
  ['金币*200', '36.000%'],
  ['金币*500', '16.000%'],
  ['金币*800', '8.000%'],
  ['金币*1000', '2.000%'],
  ['礼卷*2', '1.000%'],
  ['金币*5000', '0.650%'],
  ['金币*8000', '0.250%'],
  ['钻石*2', '0.060%'],
  ['金币*20000', '0.020%'],
  ['钻石*10', '0.015%'],
  ['金币*80000', '0.005%'],
] as const;

/**
 * The chances shown add up to exactly 100 percent, so a change to one row needs another to balance
 * it. The view is 20 wider than the page, and closing goes through the same command handler as the
 * buttons of the scene.
 */
export const chancesLayer = popup(
  'chances',
  titledPanel('概率公示', {
    name: 'panel',
    size: [660, 600],
    close: says('back'),
    children: [
      {
        name: 'view',
        size: [width + 20, 500],
        pos: [0, -14],
        clip: true,
        components: [use(ScrollView, { content: node('page') })],
        children: [
          {
            name: 'page',
            size: [width, 0],
            anchor: [0.5, 1],
            components: [use(Layout, { type: 'vertical', spacingY: 8 })],
            children: [
              paragraph('亲爱的玩家：', true),
              paragraph('根据网络游戏经营的有关规定，现公布扭蛋机各物品的获得概率。'),
              paragraph('以下概率由大量用户的结果统计得出，个人少量尝试的结果可能与此不同。'),
              paragraph('幸运扭（每小时一次）', true),
              ...chances.map(row),
            ],
          },
        ],
      },
    ],
  }),
  [],
);
