import { seal } from '../../../art/parts/badges';
import { type ComponentClass, type NodeData, node } from '../../../engine';
import { headNode, readyTick } from '../../../table/widgets/seats/headNodes';
import type { HeadLook } from '../../../table/widgets/seats/playerHead';
import { ViewDirection } from '../../views';
import type { MahjongHead } from './MahjongHead';

const { enDirectionNorth, enDirectionSouth } = ViewDirection;

/** By view. */
const seats: [look: HeadLook, place: NodeData][] = [
  [
    { size: 64, words: { side: 'right', width: 132 } },
    { pos: [312, 0], align: { top: 8 } },
  ],
  [
    { size: 76, words: { side: 'below', width: 124 } },
    { pos: [0, 126], align: { right: 28 } },
  ],
  [{ size: 80, words: { side: 'right', width: 146 } }, { align: { left: 24, bottom: 132 } }],
  [
    { size: 76, words: { side: 'below', width: 124 } },
    { pos: [0, 126], align: { left: 34 } },
  ],
];

/**
 * The place of the mark for how a player has won. Buttons stand above the user's own head, so there it
 * lies over the name. Below the far player's head lie their tiles, so there it stands at the end of these.
 */
function besideHead(view: number, edge: number): [x: number, y: number] {
  if (view === enDirectionSouth) return [155, edge + 14];
  return view === enDirectionNorth ? [112, -58] : [0, edge + 24];
}

const mark = (name: string, x: number, y: number, more: NodeData = {}): NodeData => ({
  name,
  pos: [x, y],
  sprite: {},
  ...more,
});

/** The head of the player at a side of the table. */
export const seatHead = (type: ComponentClass<MahjongHead>, view: number): NodeData =>
  mahjongHead(type, view, ...seats[view]);

/** The same head without touches, for a row of a result. */
export const resultHead = (type: ComponentClass<MahjongHead>, look: HeadLook, place: NodeData): NodeData =>
  mahjongHead(type, enDirectionSouth, look, place, true);

function mahjongHead(
  type: ComponentClass<MahjongHead>,
  view: number,
  look: HeadLook,
  place: NodeData,
  isStill = false,
): NodeData {
  const edge = look.size / 2;
  // The smallest head stands between the screen's edge and open tiles.
  const scale = Math.min(1, look.size / 76);
  // In a result the name begins right beside the picture.
  const roomMasterX = edge - (isStill ? 10 : 4);
  return headNode(
    type,
    {
      ...look,
      view,
      isStill,
      marks: [
        mark('ImageBankerBack', 4 - edge, edge - 7, { scale }),
        mark('ImageBanker', 4 - edge, edge - 7, { scale, sprite: { picture: seal('庄') } }),
        mark('ImageRoomMaster', roomMasterX, edge - 7, { scale, sprite: { picture: seal('房', 'blue') } }),
        mark('ImageQue', 40 - edge, edge - 6, { scale: 0.6 }),
      ],
      // Its words differ in length.
      around: [
        mark('ImageHu', ...besideHead(view, edge), { sprite: { fit: true } }),
        ...(isStill ? [] : [readyTick(look.size)]),
      ],
      bind: {
        m_pImgQue: node('head/ImageQue'),
        m_pImgBankerBack: node('head/ImageBankerBack'),
        m_pImgBanker: node('head/ImageBanker'),
        m_pImgFangZhu: node('head/ImageRoomMaster'),
        m_pImgHu: node('ImageHu'),
      },
    },
    place,
  );
}
