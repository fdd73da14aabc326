import { type ComponentClass, type NodeData, node, part, use } from '../../../engine';
import { wholeScreen } from '../../../Public/popupNodes';
import type { HandTouches } from '../hands/HandTouches';
import { type TileAreaOptions, tileArea } from '../hands/tileArea';
import { seatHead } from './headNodes';
import type { MahjongHead } from './MahjongHead';
import type { Seat } from './Seat';

/** By view: where the words and gifts of each seat appear. */
const centres = [
  [0, 190],
  [330, 64],
  [0, -68],
  [-330, 64],
] as const;

interface SeatTypes {
  seat: ComponentClass<Seat>;
  head: ComponentClass<MahjongHead>;
  tiles: ComponentClass<HandTouches>;
}

/** A side of the table. It is as large as the scene, so that both have the same coordinates. */
export function seatNode({ seat, head, tiles }: SeatTypes, view: number, options: TileAreaOptions): NodeData {
  const [x, y] = centres[view];
  return {
    name: `PlayerUI${view}`,
    align: wholeScreen,
    components: [
      use(seat, {
        m_pHeadNode: part(head, 'HeadNodeUI'),
        m_pMahNode: part(tiles, 'PlayMahUI'),
        m_pImgReady: node('HeadNodeUI/Ready'),
        centre: { x, y },
      }),
    ],
    children: [tileArea(tiles, view, options), seatHead(head, view)],
  };
}
