import type { Picture, PictureSource } from '../../engine/picture';
import { painted } from '../painted';
import { tileBytes } from './face';
import { drawNorthHandTile, drawSideHandTile } from './hiddenHands';
import { drawLyingTile, drawStandingTile, hiddenTile, type Side, sides } from './tile';

/** The suit and the value of a tile as two decimal digits: `13`, and `00` for the back. */
const tileDigits = (tile: number) => `${tile >> 4}${tile & 15}`;

const tiles = new Map([hiddenTile, ...tileBytes].map((tile) => [tileDigits(tile), tile]));

/** A tile as it lies before a side; tables show it in several sizes. */
export function lyingTile(tile: number, side: Side = 'south') {
  const size = side === 'north' || side === 'south' ? ([34, 48] as const) : ([47, 40] as const);
  return painted(
    `lying tile ${tileDigits(tile)} ${side}`,
    size,
    (c, w, h) => drawLyingTile(c, tile, side, w, h),
    { stretches: true, margin: 6 },
  );
}

export function standingTile(tile: number) {
  return painted(
    `standing tile ${tileDigits(tile)}`,
    [70, 104],
    (c, w, h) => drawStandingTile(c, tile, w, h),
    { stretches: true, margin: 8 },
  );
}

/** A tile in another player's hand. */
export function handTileOf(side: Exclude<Side, 'south'>) {
  const size = side === 'north' ? ([30, 44] as const) : ([26, 40] as const);
  const paint: Picture['paint'] = (c, w, h) =>
    side === 'north' ? drawNorthHandTile(c, w, h) : drawSideHandTile(c, side, w, h);
  return painted(`hand tile ${side}`, size, paint, { stretches: true, margin: 4 });
}

function tileAtlas(prefix: string, picture: (tile: number) => Picture): PictureSource {
  return (frame) => {
    const tile = frame.startsWith(prefix) ? tiles.get(frame.slice(prefix.length)) : undefined;
    return tile === undefined ? undefined : picture(tile);
  };
}

/** The own hand. */
export const handTileAtlas = tileAtlas('handmah_', standingTile);

/** Open tiles turned towards each side; the frames have the same names in all four. */
export const openTileAtlases = sides.map((side) =>
  tileAtlas('mingmah_', (tile) => lyingTile(tile, side)),
) as readonly PictureSource[];
