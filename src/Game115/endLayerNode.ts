import { text } from '../art';
import { textOn } from '../art/colours';
import { ResultRow } from '../cards/widgets/ResultRow';
import { resultButtons, resultHeight, resultRow, rowPlace } from '../cards/widgets/resultNodes';
import { Label, type NodeData, node, part, to, use } from '../engine';
import { resultPanel } from '../table/widgets/resultPanel';
import { EndLayer } from './EndLayer115';

const rows = [0, 1, 2, 3];
const click = (command: string) => to<EndLayer>(EndLayer, 'OnClickEvent', command);
const button = (name: string) => node(`ImageBack/foot/buttons/${name}`);

/** Above the lines stands what their numbers are. */
const captionHeight = 30;
const columns = { player: -454, caught: -90, award: 60, place: 200, amount: 544 } as const;

const caption = (words: string, x: number, anchor = 0.5) =>
  text(words, 22, textOn.paperSecond, { pos: [x, 0], anchor: [anchor, 0.5] });
const value = (name: string, x: number) =>
  text('', 30, textOn.paper, { name, pos: [x, 0], style: { bold: true } });

function row(chair: number): NodeData {
  const line = resultRow(`Panel${chair}`, chair, 'table');
  const children = line.children!.map((child): NodeData => {
    return child.name === 'Win' ? { ...child, active: true, pos: [columns.place, 0], scale: 0.8 } : child;
  });
  return {
    ...line,
    align: { ...line.align, top: line.align!.top! + captionHeight },
    children: [...children, value('JianFen', columns.caught), value('Award', columns.award)],
  };
}

export const endLayer = resultPanel('EndLayer', {
  height: resultHeight(rows.length) + captionHeight,
  caption: 'Torvan过炸战绩：',
  close: { name: 'ButtonClose', click: click('关闭') },
  components: [
    use(EndLayer, {
      m_pImgBack: node('ImageBack'),
      endPlayInfo: rows.map((chair) => part(ResultRow, `ImageBack/Panel${chair}`)),
      m_pJianFen: rows.map((chair) => part(Label, `ImageBack/Panel${chair}/JianFen`)),
      m_pAward: rows.map((chair) => part(Label, `ImageBack/Panel${chair}/Award`)),
      m_pBtnChange: button('ButtonChange'),
      m_pBtnReady: button('ButtonReady'),
      m_pBtnDiss: button('ButtonDiss'),
      m_pBtnBill: button('ButtonBill'),
      m_pBtnClose: node('ImageBack/ButtonClose'),
    }),
  ],
  children: [
    {
      name: 'captions',
      align: { ...rowPlace(0), top: 30 },
      children: [
        caption('玩家头像', columns.player, 0),
        caption('捡分', columns.caught),
        caption('奖', columns.award),
        caption('当局输赢', columns.amount, 1),
      ],
    },
    ...rows.map(row),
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
