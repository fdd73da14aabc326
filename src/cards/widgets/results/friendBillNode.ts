/*
 * Builds the node tree for a bill with one row per player, and binds the given component class to
 * nodes in it by path. The rows come from `resultRow` in its 'table' form, so they carry a medal
 * and an owner mark instead of cards. Clicks go back to the component as command strings.
 */
import { type ComponentClass, Label, type NodeData, node, part, to, use } from '../../../engine';
import { note } from '../../../table/widgets/results/note';
import { resultPanel } from '../../../table/widgets/results/resultPanel';
import type { FriendBill } from './FriendBill';
import { ResultRow } from './ResultRow';
import { captionHeight, captions, edges, resultButtons, resultHeight, resultRow } from './resultNodes';

interface BillLook {
  name: string;
  /**
   * Sets both the number of rows and the panel's height.
   */
  players: number;
  /** Text that is only shown on the saved picture. */
  caption: string;
  /** Caption above the players' pictures, if there is one. */
  faces?: string;
  /** Text of the button that leads back to the lobby. */
  leave: '解散' | '解散房间';
}

/** The layout of a friend table's bill, which covers everything else. */
export function friendBillNode(
  type: ComponentClass<FriendBill>,
  { name, players, caption, faces = '', leave }: BillLook,
): NodeData {
  // Both copy buttons send the same command, and the close button sends the same one as
  // `ButtonDiss`.
  const click = (command: string) => to<FriendBill>(type, 'OnClickEvent', command);
  // One index names the panel, places its row and orders `endPlayInfo`, so entry 2 is bound to
  // `Panel2`.
  const chairs = Array.from({ length: players }, (_, chair) => chair);
  const button = (name: string) => node(`ImageBack/foot/buttons/${name}`);
  // For 4 players the height is 50 + 4 * 98 + 30 = 472; the last row spans 354 to 442.
  return resultPanel(name, {
    height: resultHeight(players) + captionHeight,
    caption,
    close: { name: 'ButtonClose', click: click(leave) },
    components: [
      use(type, {
        m_pImgBack: node('ImageBack'),
        endPlayInfo: chairs.map((chair) => part(ResultRow, `ImageBack/Panel${chair}`)),
        m_pGameName: part(Label, 'ImageBack/foot/gameName/words'),
        m_pBtnCopyBill: button('ButtonCopyBill'),
        m_pBtnCopyBillH5: button('ButtonCopyBillH5'),
      }),
    ],
    children: [
      captions([faces, -510], ['玩家昵称', edges.name, 0], ['总输赢', edges.amount, 1]),
      ...chairs.map((chair) => resultRow(`Panel${chair}`, chair, 'table', captionHeight)),
      {
        name: 'foot',
        align: { bottom: 0 },
        children: [
          resultButtons([
            ['ButtonCopyBill', '保存战绩', 'paper', click('复制账单')],
            ['ButtonCopyBillH5', '复制账单', 'paper', click('复制账单')],
            ['ButtonDiss', '返回大厅', 'gold', click(leave)],
          ]),
          note('gameName', { pos: [-590, -68] }),
        ],
      },
    ],
  });
}
