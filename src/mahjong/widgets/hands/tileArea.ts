import { arrow } from '../../../art/marks/arrows';
import { markAtlas } from '../../../art/marks/atlas';
import { glow } from '../../../art/parts/plates';
import { handTileAtlas, handTileOf, openTileAtlases } from '../../../art/tiles/atlas';
import { tileMask, wildMark } from '../../../art/tiles/overlays';
import { sides } from '../../../art/tiles/tile';
import { type ComponentClass, type NodeData, node, use } from '../../../engine';
import { wholeScreen } from '../../../Public/popupNodes';
import { ViewDirection } from '../../views';
import type { HandTouches } from './HandTouches';
import { type Place, type SeatPlaces, seatLayout } from './seatLayout';

const own = ViewDirection.enDirectionSouth;

export interface TileAreaOptions {
  places: SeatPlaces;
  /** Scales at which rows are shown, so that their tiles can be placed for them. */
  largestHand: number;
  discardScales: readonly [few: number, many: number];
  /** A text that is shown over the user's hand at times. */
  ownHint?: NodeData;
  hasWildTiles?: boolean;
  /** A text that is shown for a moment at the place of the newest tile. */
  notice?: NodeData;
}

/** All places for tiles before a seat. Each exists from the beginning and is hidden until it is used. */
export function tileArea(
  type: ComponentClass<HandTouches>,
  view: number,
  options: TileAreaOptions,
): NodeData {
  const { places, largestHand, discardScales, hasWildTiles, ownHint, notice } = options;
  const [discardScale] = discardScales;
  const isOwn = view === own;
  const scale = isOwn ? largestHand : 1;
  const layout = seatLayout(view, places);
  const marks = hasWildTiles ? [wild] : [];

  const row = (
    name: string,
    place: NodeData,
    count: number,
    make: (i: number) => NodeData | NodeData[],
  ): NodeData => ({
    name,
    ...place,
    children: Array.from({ length: count }, (_, i) => make(i)).flat(),
  });
  const handTile = (i: number) =>
    tile(`HandMah${view}_${i}`, layout.hand(i), scale, isOwn ? ownTile(scale, marks) : backOf(view));
  const openTile = (place: (i: number) => Place) => (i: number) =>
    tile(`MingMah${view}_${i}`, place(i), scale);
  const discard = (i: number) =>
    tile(`PlayedMah${view}_${i}`, layout.discard(i), discardScale, { opacity: 0, children: marks });
  const meld = (set: number): NodeData[] => [
    ...[0, 1, 2, 3].map((i) =>
      tile(`ComboMah${view}_${set}_${i}`, layout.meld(set, i), scale, {
        children: marks,
        ...(i === 3 && onTop),
      }),
    ),
    giverArrow(`Arrow_${view}_${set}`, layout.giver(set), scale),
  ];

  return {
    name: 'PlayMahUI',
    align: wholeScreen,
    components: [
      use(type, {
        viewChair: view,
        largestHand,
        discardScales,
        meldScales: layout.meldScales,
        touchArea: isOwn ? node('touchArea') : null,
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
      row('discards', { ...layout.discards, scale: discardScale }, places.discards, discard),
      row('laidOut', layout.laidOutRow, places.laidOut, openTile(layout.laidOut)),
      row('melds', layout.row, places.melds, meld),
      row('hand', layout.row, places.hand, handTile),
      row('openHand', layout.row, places.hand, openTile(layout.open)),
      ...(isOwn ? [touchArea] : []),
      ...(isOwn && ownHint ? [ownHint] : []),
      { name: 'winArrow', size: [40, 40], ...layout.winArrow, sprite: {} },
      { ...playedTile, ...layout.played, children: [...playedTile.children, ...marks.map(asLargeAsPlayed)] },
      ...(notice ? [{ ...notice, ...layout.played }] : []),
    ],
  };
}

/** A z-order above all tiles of a row. */
const onTop = { z: 1000 };
const wild: NodeData = {
  name: 'ImageBao',
  pos: [-8, 12],
  scale: 0.6,
  active: false,
  sprite: { picture: wildMark() },
};

const asLargeAsPlayed = (mark: NodeData): NodeData => ({ ...mark, pos: [-17, 27], scale: 1.2 });

/**
 * The area for touches on the hand: the row and a little above it. A finger that began there may go anywhere.
 */
const touchArea: NodeData = { name: 'touchArea', size: [1240, 140], align: { bottom: 0 } };

/** A tile that was just discarded, with a light around it. */
export const playedTile = {
  name: 'played',
  size: [70, 100],
  sprite: {},
  children: [{ name: 'light', size: [70, 100], sprite: { picture: glow('tile') } }],
} satisfies NodeData;

/** A tile. Those lower on the screen lie in front. */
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

const backOf = (view: number): NodeData => ({ sprite: { picture: handTileOf(sides[view] as 'north') } });

/**
 * The marks of a tile in the user's hand: that it cannot be touched, and that its discard
 * leaves the hand ready.
 */
const ownTile = (scale: number, marks: NodeData[]): NodeData => ({
  children: [
    { name: 'handmahmask', active: false, size: [70 / scale, 104 / scale], sprite: { picture: tileMask() } },
    {
      name: 'ImageTip2',
      active: false,
      pos: [0, 66 / scale],
      scale: 1 / scale,
      sprite: { picture: arrow('down') },
    },
    ...marks,
  ],
});

const giverArrow = (name: string, [x, y]: [number, number], scale: number): NodeData => ({
  name,
  pos: [x / scale, y / scale],
  scale: 0.7 / scale,
  z: onTop.z + 1,
  sprite: { picture: arrow('up') },
});
