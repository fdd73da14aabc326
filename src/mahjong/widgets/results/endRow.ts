import { text } from '../../../art';
import { textOn } from '../../../art/colours';
import { listRow } from '../../../art/parts/rows';
import { openTileAtlases } from '../../../art/tiles/atlas';
import { type ComponentClass, type LabelData, type NodeData, node, part, use } from '../../../engine';
import { ViewDirection } from '../../views';
import type { SeatPlaces } from '../hands/seatLayout';
import { resultHead } from '../seats/headNodes';
import type { MahjongHead } from '../seats/MahjongHead';
import { EndNode } from './EndNode';

const own = ViewDirection.enDirectionSouth;
const width = 1148;
/** Where marks and sums stand, seen from the middle. */
const [marksX, sumRight] = [width / 2 - 245, width / 2 - 26];

/** A tile. Its height must be even: otherwise its middle lies between two pixels and the tile blurs. */
const tile = (name: string, x: number, y: number, width: number): NodeData => {
  const height = Math.round(width * 1.46);
  return { name, pos: [x, y + (height % 2) / 2], size: [width, height], sprite: {} };
};

/** A row of tiles, with an optional gap before the last one. */
const strip = (name: string, count: number, width: number, lastGap = 0): NodeData => ({
  name,
  children: Array.from({ length: count }, (_, i) =>
    tile(`MingMah2_${i}`, width * (i + 0.5) + (i === count - 1 ? lastGap : 0), 0, width),
  ),
});

/** Each meld has the room of three tiles of the hand; its fourth tile lies on the middle one. */
const melds = (count: number, tileWidth: number, raised: number): NodeData => ({
  name: 'ComboMah2Node',
  children: Array.from({ length: 4 * count }, (_, i) => {
    const [meld, at] = [Math.floor(i / 4), i % 4];
    const width = tileWidth - 2;
    const x = 3 * tileWidth * meld + width * ((at === 3 ? 1 : at) + 0.5);
    return tile(`ComboMah2_${meld}_${at}`, x, at === 3 ? raised : 0, width);
  }),
});

/** Long scores become smaller, so that the horses behind them stay free. */
const besideHorses: LabelData = { align: 'left', overflow: 'shrink' };

const label = (name: string, x: number, y: number, fontSize: number, style?: LabelData): NodeData =>
  text('', fontSize, textOn.paperSecond, { name, pos: [x, y], style: { bold: true, ...style } });

/** The sum, in large letters that shrink to their place. */
const sum = (name: string): NodeData => ({
  ...label(name, sumRight, 0, 46, { align: 'right', overflow: 'shrink' }),
  anchor: [1, 0.5],
  size: [176, 60],
});

const tilesLeft = 216 - width / 2;
/** Where the caption of the horses stands, behind the scores. */
const horsesX = 380;

/** Rows are higher with three players than with four. */
const looks = {
  3: {
    height: 112,
    head: { size: 68, words: { side: 'right', width: 112 } },
    headPlace: [46 - width / 2, 0],
    tileWidth: 37,
    raised: 10,
    handY: 0,
    extrasY: 37,
    markY: 22,
  },
  4: {
    height: 92,
    head: { size: 60, words: { side: 'right', width: 120 } },
    headPlace: [44 - width / 2, 0],
    tileWidth: 33,
    raised: 6,
    handY: -15,
    extrasY: 25,
    markY: 0,
  },
} as const;

/** The row of a player: picture, all tiles, and the result. */
export function endRow(head: ComponentClass<MahjongHead>, places: SeatPlaces, horses = 0): NodeData {
  const { hand, melds: meldCount, laidOut } = places;
  const look = looks[horses ? 4 : 3];
  const { height, tileWidth, raised, handY, extrasY, markY } = look;
  /** Tiles that do not belong to the hand lie above it. */
  const above = (data: NodeData, x = 0): NodeData => ({ ...data, pos: [tilesLeft + x, extrasY] });
  return {
    name: 'EndNode',
    size: [width, height],
    components: [
      use(EndNode, {
        m_pHeadNodeUI: part(head, 'HeadNodeUI'),
        m_pBackNode: node('back'),
        m_pCombNode: node('tiles/ComboMah2Node'),
        m_pMingNode: node('tiles/MingMah2Node'),
        m_pTanMahNode: laidOut ? node('TanMah2Node') : null,
        m_pMaMahNode: horses ? node('MaMah2Node') : null,
        m_pImgMaiMa: horses ? node('ImageMaiMa') : null,
        m_pMingAtlas: openTileAtlases[own],
      }),
    ],
    children: [
      {
        name: 'back',
        size: [width, height],
        sprite: { picture: listRow() },
        children: [
          { name: 'ImageLogo', pos: [marksX, markY], sprite: { fit: true } },
          {
            ...label('TextFanType', tilesLeft, extrasY, 20, horses ? besideHorses : {}),
            anchor: [0, 0.5],
            size: horses ? [horsesX - 28, 26] : undefined,
          },
          label('TextFanNum', marksX, -26, 22),
          sum('TextWinLose'),
          sum('TextEndWinLose'),
        ],
      },
      ...(laidOut ? [above(strip('TanMah2Node', laidOut, 24))] : []),
      ...(horses
        ? [
            above(strip('MaMah2Node', horses, 22), horsesX + 30),
            label('ImageMaiMa', tilesLeft + horsesX, extrasY, 20, { text: '买马' }),
          ]
        : []),
      {
        name: 'tiles',
        pos: [tilesLeft, handY],
        children: [melds(meldCount, tileWidth, raised), strip('MingMah2Node', hand, tileWidth, 8)],
      },
      resultHead(head, { ...look.head, ground: 'paper' }, { pos: look.headPlace }),
    ],
  };
}
