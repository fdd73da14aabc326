import { arrow } from '../../art/marks/arrows';
import { markAtlas } from '../../art/marks/atlas';
import { glow } from '../../art/parts/plates';
import { handTileAtlas, handTileOf, openTileAtlases } from '../../art/tiles/atlas';
import { tileMask, wildMark } from '../../art/tiles/overlays';
import { seats } from '../../art/tiles/tile';
import { type ComponentClass, type NodeData, node, use } from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';
import { ViewDirection } from '../views';
import type { HandTouches } from './HandTouches';
import { type Place, type SeatPlaces, seatLayout } from './seatLayout';

const own = ViewDirection.enDirectionSouth;

interface SeatOptions {
  places: SeatPlaces;
  /** The own tiles are laid out for this scale, and discards for theirs. */
  largestHand: number;
  discardScale: number;
  /** Has tiles that stand for any other. */
  hasWildTiles?: boolean;
}

const listOf = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** What can lie before a seat: every tile has its place from the beginning, and is hidden until it is there. */
export function tileArea(type: ComponentClass<HandTouches>, view: number, options: SeatOptions): NodeData {
  const { places, discardScale, hasWildTiles = false } = options;
  const scale = view === own ? options.largestHand : 1;
  const layout = seatLayout(view, places);
  const marks = hasWildTiles
    ? ([
        { name: 'ImageBao', pos: [-8, 12], scale: 0.6, active: false, sprite: { picture: wildMark() } },
      ] satisfies NodeData[])
    : [];
  const row = (name: string, place: Partial<NodeData>, children: NodeData[]): NodeData => ({
    name,
    ...place,
    children,
  });
  const melds = listOf(places.melds, (meld) => [
    ...listOf(4, (i) =>
      tile(`ComboMah${view}_${meld}_${i}`, layout.meld(meld, i), scale, {
        children: marks,
        ...(i === 3 && onTop),
      }),
    ),
    arrowOf(`Arrow_${view}_${meld}`, layout.giver(meld), scale),
  ]).flat();
  const hand = listOf(places.hand, (i) => {
    const name = `HandMah${view}_${i}`;
    if (view !== own)
      return tile(name, layout.hand(i), 1, { sprite: { picture: handTileOf(seats[view] as 'north') } });
    return tile(name, layout.hand(i), scale, { children: [...handMarks(scale), ...marks] });
  });
  return {
    name: 'PlayMahUI',
    align: wholeScreen,
    components: [
      use(type, {
        viewChair: view,
        meldScales: layout.meldScales,
        touchArea: view === own ? node('touchArea') : null,
        m_phandMahsNode: node('hand'),
        m_pComboMahNode: node('melds'),
        m_pMingMahNode: node('openHand'),
        m_pTanMahNode: places.laidOut ? node('laidOut') : null,
        m_pPlayedMahNode: node('discards'),
        m_pImgPlayingMah: node('played'),
        m_pImgArrow: node('winArrow'),
        m_pMingMahAtlas: openTileAtlases[view],
        m_pHandMahAtlas: handTileAtlas,
        m_pGameAtlas: markAtlas,
      }),
    ],
    children: [
      row(
        'discards',
        { ...layout.discards, scale: discardScale },
        listOf(places.discards, (i) =>
          tile(`PlayedMah${view}_${i}`, layout.discard(i), discardScale, { opacity: 0, children: marks }),
        ),
      ),
      ...(places.laidOut
        ? [
            row(
              'laidOut',
              layout.laidOutRow,
              listOf(places.laidOut, (i) => tile(`MingMah${view}_${i}`, layout.laidOut(i), scale)),
            ),
          ]
        : []),
      row('melds', layout.row, melds),
      row('hand', layout.row, hand),
      row(
        'openHand',
        layout.row,
        listOf(places.hand, (i) => tile(`MingMah${view}_${i}`, layout.open(i), scale)),
      ),
      ...(view === own
        ? [{ name: 'touchArea', size: [1240, 140], align: { bottom: 0 } } satisfies NodeData]
        : []),
      { name: 'winArrow', ...layout.winArrow, sprite: {} },
      {
        name: 'played',
        ...layout.played,
        size: [70, 100],
        sprite: {},
        children: [{ name: 'light', size: [70, 100], sprite: { picture: glow('tile') } }],
      },
    ],
  };
}

const onTop = { z: 100 };

/** What lies lower on the screen lies in front. */
function tile(
  name: string,
  { pos: [x, y], size: [width, height] }: Place,
  scale: number,
  more: NodeData = {},
): NodeData {
  return {
    name,
    pos: [x / scale, y / scale],
    size: [width / scale, height / scale],
    z: -Math.round(y),
    sprite: {},
    ...more,
  };
}

const arrowOf = (name: string, [x, y]: [number, number], scale: number): NodeData => ({
  name,
  pos: [x / scale, y / scale],
  scale: 0.7 / scale,
  z: 200,
  sprite: { picture: arrow('up') },
});

/** Over the tiles of the own hand: one may not be touched, one would leave the hand ready. */
const handMarks = (scale: number): NodeData[] => [
  { name: 'handmahmask', active: false, size: [70 / scale, 104 / scale], sprite: { picture: tileMask() } },
  {
    name: 'ImageTip2',
    active: false,
    pos: [0, 66 / scale],
    scale: 1 / scale,
    sprite: { picture: arrow('down') },
  },
];
