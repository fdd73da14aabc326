/*
 * Lists the game's pictures by sheet, each behind a function that makes them when called. Cards
 * and tiles come from the lists of their bytes, marks and digits from lists of frame names, the
 * rest from names or plain counts. Where a lookup ends in `!`, nothing is checked at run time: a
 * name without a picture would put undefined into the list, so the lists and their sources have to
 * agree.
 */
import type { Picture } from '../engine/picture';
import { cardPicture } from './cards/atlas';
import { cardBytes } from './cards/card';
import { digitCharacters, digitSets, digits } from './digits';
import { doorNames, friendDoor } from './lobby/doors';
import { gameKinds, gameTile } from './lobby/games';
import { coinHeap, gemHeap, paperNames, scoreMark, valuePaper } from './lobby/goods';
import { lastDiscardMark } from './marks/arrows';
import { markAtlas, markFrames } from './marks/atlas';
import { playBand } from './marks/bands';
import { speechBubble } from './marks/bubble';
import { farmerHat, landlordCrown } from './marks/hats';
import { seatState } from './marks/seats';
import { word } from './marks/words';
import { playerFrame, playerPicture, playerPictureCount } from './playerPictures';
import { handTileOf, lyingTile, standingTile } from './tiles/atlas';
import { tileBytes } from './tiles/face';
import { tileMask, wildMark } from './tiles/overlays';
import { hiddenTile, seats } from './tiles/tile';

/**
 * The hidden tile joins the faces here, so both tile sheets include it: standing once, and lying
 * once for each seat.
 */
const tiles = [...tileBytes, hiddenTile];

/** All cards, tiles and marks, by the sheet of the gallery that shows them. */
export const gameSheets: Record<string, () => Picture[]> = {
  cards: () => cardBytes.map(cardPicture),
  'own tiles': () => [...tiles.map(standingTile), tileMask(), wildMark()],
  'open tiles': () => [
    ...seats.flatMap((seat) => tiles.map((tile) => lyingTile(tile, seat))),
    ...(['north', 'east', 'west'] as const).map(handTileOf),
  ],
  marks: () => [
    ...markFrames.map((frame) => markAtlas(frame)!),
    ...['顺子', '连对', '飞机', '炸弹', '春天'].map(playBand),
    ...['不出', '不叫', '1分', '加倍'].map((text) => word(text, 'call')),
    seatState('watching'),
    lastDiscardMark(),
    landlordCrown(),
    farmerHat(),
    speechBubble(),
    speechBubble('right'),
  ],
  // The `!` holds because `digitCharacters` are the very keys that `digits` looks up, whichever
  // the set.
  digits: () => digitSets.flatMap((set) => digitCharacters.map((character) => digits(set)(character)!)),
  // Player pictures are numbered from 1, so index 0 asks for picture 1.
  players: () => [
    playerFrame(),
    ...Array.from({ length: playerPictureCount }, (_, i) => playerPicture(i + 1)),
  ],
  games: () => [...gameKinds.map((kind) => gameTile(kind)!), ...doorNames.map(friendDoor)],
  goods: () => [
    ...[1, 2, 3, 4, 5, 6, 7, 8].map(coinHeap),
    ...[1, 2, 3].map(gemHeap),
    ...paperNames.map(valuePaper),
    scoreMark(),
  ],
};
