import { text } from '../../../art';
import { textOn } from '../../../art/colours';
import { type ComponentClass, type NodeData, node, part, to, type Use, use } from '../../../engine';
import { resultPanel, titleScenery } from '../../../table/widgets/results/resultPanel';
import { ResultRow } from '../../widgets/results/ResultRow';
import {
  captionHeight,
  captions,
  edges,
  resultButtons,
  resultHeight,
  resultRow,
} from '../../widgets/results/resultNodes';
import type { HandResult } from './HandResult';

interface ResultLook {
  players: number;
  /** Text that is only shown on the saved picture. */
  saved: string;
  /** Captions of the game's own columns, with the middle of each. */
  columns: readonly (readonly [words: string, x: number])[];
  /** Position of the medals, in games that have them. */
  medalAt?: number;
  /** The cells of a line in these columns. */
  cells(line: number): readonly NodeData[];
  /** Further properties of the game's component. */
  bind: Use['set'];
}

/** A number in a line. */
export const cell = (name: string, x: number) =>
  text('', 30, textOn.paper, { name, pos: [x, 0], style: { bold: true } });

/** The layout of a hand's result. */
// biome-ignore lint/suspicious/noExplicitAny: each game has a record of its own
export function handResultNode(type: ComponentClass<HandResult<any>>, look: ResultLook): NodeData {
  const lines = Array.from({ length: look.players }, (_, line) => line);
  const click = (command: string) => to<HandResult<never>>(type.id, 'OnClickEvent', command);
  const button = (name: string) => node(`ImageBack/foot/buttons/${name}`);
  const row = (line: number): NodeData => {
    const data = resultRow(`Panel${line}`, line, 'table', captionHeight);
    const children = data.children!.map((child): NodeData => {
      const isMedal = child.name === 'Win' && look.medalAt !== undefined;
      return isMedal ? { ...child, active: true, pos: [look.medalAt!, 0], scale: 0.8 } : child;
    });
    return { ...data, children: [...children, ...look.cells(line)] };
  };
  return resultPanel('EndLayer', {
    height: resultHeight(look.players) + captionHeight,
    caption: look.saved,
    close: { name: 'ButtonClose', click: click('关闭') },
    onward: ['ButtonBill'],
    components: [
      use(type, {
        m_pImgBack: node('ImageBack'),
        endPlayInfo: lines.map((line) => part(ResultRow, `ImageBack/Panel${line}`)),
        m_pBtnChange: button('ButtonChange'),
        m_pBtnReady: button('ButtonReady'),
        m_pBtnDiss: button('ButtonDiss'),
        m_pBtnBill: button('ButtonBill'),
        m_pBtnClose: node('ImageBack/ButtonClose'),
        ...titleScenery,
        ...look.bind,
      }),
    ],
    children: [
      captions(['玩家头像', edges.name, 0], ...look.columns, ['当局输赢', edges.amount, 1]),
      ...lines.map(row),
      {
        name: 'foot',
        align: { bottom: 0 },
        children: [
          resultButtons([
            ['ButtonChange', '换桌', 'paper', click('换桌')],
            ['ButtonDiss', '解散房间', 'paper', click('解散房间')],
            ['ButtonBill', '查看账单', 'jade', click('查看账单')],
            ['ButtonReady', '准备', 'gold', click('准备')],
          ]),
        ],
      },
    ],
  });
}
