import type { PictureSource } from '../engine/picture';
import { cardAtlas } from './cards/atlas';
import { type DigitSet, digitSets, digits } from './digits';
import { gameAtlas } from './lobby/games';
import { markAtlas } from './marks/atlas';
import { handTileAtlas, openTileAtlases } from './tiles/atlas';
import { type Seat, seats } from './tiles/tile';

const openTiles = Object.fromEntries(
  seats.map((seat, i) => [`openTiles ${seat}`, openTileAtlases[i]]),
) as Record<`openTiles ${Seat}`, PictureSource>;

const numbers = Object.fromEntries(digitSets.map((set) => [`digits ${set}`, digits(set)])) as Record<
  `digits ${DigitSet}`,
  PictureSource
>;

/** Every atlas by name: `atlases.cards('3d')` is the king of spades. */
export const atlases = {
  cards: cardAtlas,
  games: gameAtlas,
  handTiles: handTileAtlas,
  marks: markAtlas,
  ...openTiles,
  ...numbers,
};

export type AtlasName = keyof typeof atlases;
