/*
 * Builds the two panels that show results: one after a hand and one for the bill of a friend
 * table. Both hand a height, a row for each player and a foot with buttons to resultPanel, and
 * mount their own component on the panel. That component reaches its nodes by paths below
 * ImageBack, so the names in the children and in the component's fields must change together.
 * Clicks on either panel go to OnClickEvent of the panel's own component, with a command word.
 */
import { text } from '../../../../art';
import { textOn } from '../../../../art/colours';
import { scoreMark } from '../../../../art/lobby/goods';
import { resultStar } from '../../../../art/marks/star';
import { coin } from '../../../../art/parts/money';
import { type ComponentClass, Label, Layout, type NodeData, node, part, to, use } from '../../../../engine';
import { note } from '../../../../table/widgets/results/note';
import { resultPanel, titleScenery } from '../../../../table/widgets/results/resultPanel';
import { ResultRow } from '../../../widgets/results/ResultRow';
import {
  resultButtons,
  resultHeight,
  resultRow,
  rowHeight,
  rowPlace,
} from '../../../widgets/results/resultNodes';
import type { EndLayer } from '../EndLayer';
import type { SettlementLayer } from '../SettlementLayer';

/**
 * The type parameter ties the component class to its layer, so that the fields given to use and
 * the receiver of the clicks belong to the same class.
 */
interface ResultLook<Layer extends SettlementLayer | EndLayer> {
  type: ComponentClass<Layer>;
  /**
   * Sets both the number of rows and the height of the panel.
   */
  players: number;
  /** Text on the saved picture, such as 三人斗地主战绩： */
  caption: string;
}

/**
 * The path starts at the layer's root, so inBack('foot/buttons/BillBtn') leads to
 * ImageBack/foot/buttons/BillBtn.
 */
const inBack = (name: string) => node(`ImageBack/${name}`);
/**
 * Gives the Label on the node rather than the node itself, for fields whose text is written.
 */
const textInBack = (name: string) => part(Label, `ImageBack/${name}`);
/**
 * With three players and the name Panel this refers to ImageBack/Panel0 to ImageBack/Panel2. The
 * rows among the children must be created with the same names and count.
 */
const rowsOf = (players: number, name: string) =>
  Array.from({ length: players }, (_, i) => part(ResultRow, `ImageBack/${name}${i}`));

/** A caption with its value. Hidden pairs leave no gap. */
const pair = (name: string, children: NodeData[], more: NodeData = {}): NodeData => ({
  name,
  size: [0, 34],
  components: [use(Layout, { spacingX: 8 })],
  children,
  ...more,
});
/**
 * The factors pass a name of their own, Text0 to Text4, and start without words. The fixed
 * captions keep the default name.
 */
const caption = (words: string, name = 'caption') => text(words, 24, textOn.paperSecond, { name });
/**
 * Starts empty. The name is the last step of the path by which the component finds the label, as
 * in sums/base/DiFen.
 */
const value = (name: string) => text('', 26, textOn.paper, { name, style: { bold: true } });

/** The result of a hand: a line for each player, and below them the stakes and factors. */
export function settlementLayer({ type, players, caption: saved }: ResultLook<SettlementLayer>): NodeData {
  const click = (command: string) => to<SettlementLayer>(type, 'OnClickEvent', command);
  // One list makes both the references and the nodes, so factor0 to factor4 exist on both sides.
  const factors = [0, 1, 2, 3, 4];
  // Counts from 1, unlike the factors, giving Star1 to Star3. Three stars of 46 with gaps of 4
  // take 3 × 46 + 2 × 4 = 146, and they are anchored at their right edge.
  const stars = [1, 2, 3];
  // The height allows for one line more than there are players, because the sums take the place
  // after the last row. With three players the rows are 0 to 2 and the sums lie at rowPlace(3).
  return resultPanel('SettlementLayer', {
    height: resultHeight(players + 1),
    caption: saved,
    close: { name: 'CloseBtn', click: click('close') },
    onward: ['BillBtn'],
    components: [
      use(type, {
        rows: rowsOf(players, 'Player'),
        factors: factors.map((i) => inBack(`sums/factors/factor${i}`)),
        stars: stars.map((i) => inBack(`sums/stars/Star${i}`)),
        basePoint: textInBack('sums/base/DiFen'),
        beiNum: textInBack('sums/multiple/BeiNum'),
        shengNum: textInBack('sums/left/ShengNum'),
        shengGold: inBack('sums/left/ShengSp'),
        shengFen: inBack('sums/left/ShengFenSp'),
        readyBtn: inBack('foot/buttons/ReadyBtn'),
        closeBtn: inBack('CloseBtn'),
        billBtn: inBack('foot/buttons/BillBtn'),
        shareBtn: inBack('foot/buttons/ShareBtn'),
        ...titleScenery,
      }),
    ],
    children: [
      ...Array.from({ length: players }, (_, view) => resultRow(`Player${view}`, view, 'hand')),
      {
        name: 'sums',
        size: [1148, rowHeight],
        align: rowPlace(players),
        children: [
          {
            name: 'factors',
            pos: [-560, 20],
            anchor: [0, 0.5],
            size: [0, 34],
            components: [use(Layout, { spacingX: 36 })],
            children: factors.map((i) => pair(`factor${i}`, [caption('', `Text${i}`), value(`Textmul${i}`)])),
          },
          {
            name: 'stars',
            pos: [566, 20],
            anchor: [1, 0.5],
            size: [0, 46],
            components: [use(Layout, { spacingX: 4 })],
            children: stars.map((i) => ({
              name: `Star${i}`,
              size: [46, 46],
              sprite: { picture: resultStar() },
            })),
          },
          pair('base', [caption('底分：'), value('DiFen')], { pos: [-560, -22], anchor: [0, 0.5] }),
          pair('multiple', [caption('倍数：'), value('BeiNum')], { pos: [-380, -22], anchor: [0, 0.5] }),
          pair(
            'left',
            [
              caption('剩余资产:'),
              { name: 'ShengSp', sprite: { picture: coin(28) } },
              { name: 'ShengFenSp', sprite: { picture: scoreMark(28) } },
              value('ShengNum'),
            ],
            { pos: [560, -22], anchor: [1, 0.5] },
          ),
        ],
      },
      {
        name: 'foot',
        align: { bottom: 0 },
        children: [
          resultButtons([
            ['ShareBtn', '分享', 'paper', click('share')],
            ['BillBtn', '查看账单', 'jade', click('bill')],
            ['ReadyBtn', '准备', 'gold', click('ready')],
          ]),
        ],
      },
    ],
  });
}

/** The bill of a friend table, with a line for each chair. */
export function endLayer({ type, players, caption: saved }: ResultLook<EndLayer>): NodeData {
  // Two buttons may share a command: both copy buttons send copy, and the close button and
  // LeaveBtn both send delete.
  const click = (command: string) => to<EndLayer>(type, 'OnClickEvent', command);
  // Has no line of sums, so the height counts the players alone. Its rows are numbered by chair,
  // while those of the settlement are numbered by view.
  return resultPanel('EndLayer', {
    height: resultHeight(players),
    caption: saved,
    close: { name: 'ButtonClose', click: click('delete') },
    components: [
      use(type, {
        m_pImgBack: node('ImageBack'),
        endPanel: rowsOf(players, 'Panel'),
        info: textInBack('foot/Info/words'),
        copyBtn: inBack('foot/buttons/CopyBtn'),
        copyBtnH5: inBack('foot/buttons/CopyBtnH5'),
      }),
    ],
    children: [
      ...Array.from({ length: players }, (_, chair) => resultRow(`Panel${chair}`, chair, 'table')),
      {
        name: 'foot',
        align: { bottom: 0 },
        children: [
          resultButtons([
            ['CopyBtn', '保存战绩', 'paper', click('copy')],
            ['CopyBtnH5', '复制战绩', 'paper', click('copy')],
            ['LeaveBtn', '返回大厅', 'gold', click('delete')],
          ]),
          // The shorter panel of two players ends above the hand, and leaves the line room there.
          note('Info', { pos: [-590, players === 2 ? -34 : -68] }),
        ],
      },
    ],
  });
}
