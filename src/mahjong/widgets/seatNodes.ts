import { seatState } from '../../art/marks/seats';
import { type ComponentClass, type NodeData, node, part, use } from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';
import type { HandTouches } from './HandTouches';
import { seatHead } from './headNodes';
import type { MahjongHead } from './MahjongHead';
import type { Seat } from './Seat';
import { type TileAreaOptions, tileArea } from './tileArea';

/** Ready marks by view, and with them the words, gifts and scores of each seat. */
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

/** A side of the table. It fills the scene, so that its places are places of the scene. */
export function seatNode({ seat, head, tiles }: SeatTypes, view: number, options: TileAreaOptions): NodeData {
  return {
    name: `PlayerUI${view}`,
    align: wholeScreen,
    components: [
      use(seat, {
        m_pHeadNode: part(head, 'HeadNodeUI'),
        m_pMahNode: part(tiles, 'PlayMahUI'),
        m_pImgReady: node('ImageReady'),
      }),
    ],
    children: [
      tileArea(tiles, view, options),
      seatHead(head, view),
      { name: 'ImageReady', pos: centres[view]!, sprite: { picture: seatState('ready') } },
    ],
  };
}
