/*
 * Builds the node tree of a player's head at the table, along with the component that works on it.
 * seatHead finds look and place by view and hands them to headNode, which can also be called with
 * others. The component reaches its nodes by path, so a name in the tree and its path must change
 * together.
 */
import { markAtlas } from '../../art/marks/atlas';
import { seal } from '../../art/parts/badges';
import { type ComponentClass, Label, type NodeData, node, part, type Receivers, to, use } from '../../engine';
import { type HeadLook, playerHead } from '../../table/playerHead';
import { ViewDirection } from '../views';
import type { SeatHead } from './SeatHead';

/**
 * For this view ImageHu hangs below the picture, at -58 for size 64, as the head lies only 8 from
 * the upper edge; elsewhere it is above.
 */
const { enDirectionNorth } = ViewDirection;

/** By view. */
const seats: [look: HeadLook, place: NodeData][] = [
  [
    { size: 64, words: { side: 'right', width: 132 } },
    { pos: [304, 0], align: { top: 8 } },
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

/** The player who sits at that side of the table. */
export function seatHead(type: ComponentClass<SeatHead>, view: number): NodeData {
  // Only views 0 to 3 have an entry; with another the destructuring throws.
  const [look, place] = seats[view]!;
  return headNode(type, { ...look, view, click: (what) => to(type, 'onclickevent', what) }, place);
}

/**
 * click is called once for each of the two buttons while the tree is built, not when one is
 * pressed.
 */
interface SeatHeadLook extends HeadLook {
  view: number;
  click: (part: 'head' | 'seat') => Receivers;
}

/** A player's picture with name and money on a plate, and all marks that it can have. */
export function headNode(
  type: ComponentClass<SeatHead>,
  { view, click, ...look }: SeatHeadLook,
  place: NodeData,
): NodeData {
  const { size } = look;
  // Marks are placed from the middle of the picture: at size 80 edge is 40, so ImageBanker lies at
  // -36, 36, just inside the upper left corner.
  const edge = size / 2;
  const mark = (name: string, x: number, y: number, more: NodeData = {}): NodeData => ({
    name,
    pos: [x, y],
    sprite: {},
    ...more,
  });
  // place is spread after name and size and can replace them, but not components or children.
  // ImageHead, TextNick, money and light must come from playerHead.
  return {
    name: 'HeadNodeUI',
    size: [size, size],
    ...place,
    components: [
      use(type, {
        viewChair: view,
        m_pImgHead: node('head/ImageHead'),
        m_pHeadBack: node('head'),
        m_pGameAtlas: markAtlas,
        m_pTextNick: part(Label, 'head/TextNick'),
        m_pTextGold: part(Label, 'head/money/TextGold'),
        m_pImgQue: node('head/ImageQue'),
        m_pImgBankerBack: node('head/ImageBankerBack'),
        m_pImgBanker: node('head/ImageBanker'),
        m_pTuoGuan: node('head/ImageTuoGuan'),
        m_pImgGold: node('head/money/ImageGold'),
        m_pImgFangZhu: node('head/ImageRoomMaster'),
        m_pImgSeat: node('ImageSeat'),
        m_pImgHu: node('ImageHu'),
        turnLight: node('head/light'),
      }),
    ],
    children: [
      {
        name: 'head',
        size: [size, size],
        button: { click: click('head') },
        children: [
          ...playerHead(look),
          mark('ImageBankerBack', 4 - edge, edge - 4),
          mark('ImageBanker', 4 - edge, edge - 4, { sprite: { picture: seal('庄') } }),
          mark('ImageRoomMaster', edge - 4, edge - 4, { sprite: { picture: seal('房', 'blue') } }),
          mark('ImageTuoGuan', 0, 16 - edge, { scale: 0.9 }),
          mark('ImageQue', 40 - edge, edge - 6, { scale: 0.6 }),
        ],
      },
      { name: 'ImageSeat', size: [92, 92], sprite: {}, button: { click: click('seat') } },
      mark('ImageHu', 0, view === enDirectionNorth ? -edge - 26 : edge + 24),
    ],
  };
}
