import { text } from '../../art';
import { textOn } from '../../art/colours';
import { markAtlas } from '../../art/marks/atlas';
import { seal } from '../../art/parts/badges';
import { coin } from '../../art/parts/money';
import { feltPlate, glow } from '../../art/parts/plates';
import { playerFrame } from '../../art/playerPictures';
import {
  type ComponentClass,
  Label,
  Layout,
  type NodeData,
  node,
  part,
  type Receivers,
  use,
} from '../../engine';
import type { SeatHead } from './SeatHead';

interface HeadLook {
  view: number;
  /** Of the picture. */
  size: number;
  /** Where name and money stand, and how much room they have. */
  words: { side: 'right' | 'below'; width: number };
  ground?: 'felt' | 'paper';
  click: (part: 'head' | 'seat') => Receivers;
}

/** A player's picture with name and money on a plate, and all marks that it can have. */
export function headNode(
  type: ComponentClass<SeatHead>,
  { view, size, words, ground = 'felt', click }: HeadLook,
  place: NodeData,
): NodeData {
  const isBelow = words.side === 'below';
  const edge = size / 2;
  const plate: NodeData = isBelow
    ? { pos: [0, -edge - 25], size: [words.width, 66] }
    : { pos: [edge - 14, 0], anchor: [0, 0.5], size: [words.width + 14, size - 12] };
  const paint = ground === 'felt' ? textOn.dark : textOn.paper;
  const fontSize = isBelow ? 20 : 22;
  const line = (y: number): NodeData =>
    isBelow ? { pos: [0, -edge - 15 - y] } : { pos: [edge + 10, 13 - y * 1.1], anchor: [0, 0.5] };
  const mark = (name: string, x: number, y: number, more: NodeData = {}): NodeData => ({
    name,
    pos: [x, y],
    sprite: {},
    ...more,
  });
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
          ...(ground === 'felt' ? [{ name: 'plate', ...plate, sprite: { picture: feltPlate() } }] : []),
          { name: 'light', size: [size + 8, size + 8], sprite: { picture: glow('turn') } },
          { name: 'frame', size: [size, size], sprite: { picture: playerFrame() } },
          { name: 'ImageHead', size: [size * 0.9, size * 0.9], sprite: {} },
          text('', fontSize, paint, {
            name: 'TextNick',
            ...line(0),
            size: [words.width - 16, fontSize * 1.3],
            style: { bold: true, overflow: 'clip', align: isBelow ? 'center' : 'left' },
          }),
          {
            name: 'money',
            ...line(26),
            size: [0, fontSize],
            components: [use(Layout, { spacingX: 5 })],
            children: [
              { name: 'ImageGold', sprite: { picture: coin(fontSize) } },
              text('', fontSize, ground === 'felt' ? textOn.darkNumber : textOn.paperSecond, {
                name: 'TextGold',
                style: { bold: true },
              }),
            ],
          },
          mark('ImageBankerBack', 4 - edge, edge - 4),
          mark('ImageBanker', 4 - edge, edge - 4, { sprite: { picture: seal('庄') } }),
          mark('ImageRoomMaster', edge - 4, edge - 4, { sprite: { picture: seal('房', 'blue') } }),
          mark('ImageTuoGuan', 0, 16 - edge, { scale: 0.9 }),
          mark('ImageQue', edge * 0.6, edge * 0.1, { scale: 0.75 }),
        ],
      },
      { name: 'ImageSeat', size: [92, 92], sprite: {}, button: { click: click('seat') } },
      mark('ImageHu', 0, isBelow ? edge + 24 : -edge - 6),
    ],
  };
}
