/*
 * Maps the name of each sheet to a function that makes its pictures, so a sheet costs nothing
 * until its function is called. The part sheets are spread in first, so an entry below with the
 * same name would replace one of them. Sources that may have no picture for a key go through
 * `found` or a `?? []`, which keeps gaps out of the lists.
 */
import type { Picture, PictureSource } from '../engine/picture';
import { cardPicture } from './cards/atlas';
import { cardBytes } from './cards/card';
import { cardCover, slideShade } from './cards/cover';
import { digitCharacters, digitSets, digits } from './digits';
import { emotion, emotions } from './emotions/emotions';
import { doorNames, friendDoor } from './lobby/doors';
import { gameAtlas, gameKinds } from './lobby/games';
import { coinHeap, gemHeap, paperNames, valuePaper } from './lobby/goods';
import { alarmLamp } from './marks/alarm';
import { lastDiscardMark } from './marks/arrows';
import { markAtlas, markFrames } from './marks/atlas';
import { playBand } from './marks/bands';
import { speechBubble } from './marks/bubble';
import { farmerHat, landlordCrown } from './marks/hats';
import { soundWave } from './marks/soundWave';
import { word } from './marks/words';
import { panelSheet } from './panels/sheet';
import { partSheets } from './parts/sheet';
import { playerFrame, playerPicture, playerPictureCount } from './playerPictures';
import { prop, scatter } from './props/props';
import { lobbyScene, logonScene } from './scenery/daylight';
import { felt } from './scenery/felt';
import { logonHero } from './scenery/hero';
import { resultHills } from './scenery/result';
import { handTileOf, lyingTile, standingTile } from './tiles/atlas';
import { tileBytes } from './tiles/face';
import { tileMask, wildMark } from './tiles/overlays';
import { hiddenTile, sides } from './tiles/tile';

/** Everything that is painted, by sheet, for the gallery and for tests; no screen needs this. */
export const sheets: Record<string, () => Picture[]> = {
  ...partSheets,
  cards: () => [...cardBytes.map(cardPicture), cardCover(), slideShade()],
  // One face lies on each of the sides in turn, which is enough to compare the directions without
  // laying out the whole set; the hidden tile is laid once without a side and once to the east.
  tiles: () => [
    ...tileBytes.map(standingTile),
    ...sides.map((side) => lyingTile(0x25, side)),
    lyingTile(hiddenTile),
    lyingTile(hiddenTile, 'east'),
    ...(['north', 'east', 'west'] as const).map(handTileOf),
    tileMask(),
    wildMark(),
  ],
  marks: () => [
    ...found(markAtlas, markFrames),
    ...['顺子', '连对', '飞机', '炸弹', '春天'].map(playBand),
    ...['叫分', '不叫', '不出', '加倍'].map((call) => word(call, 'call')),
    landlordCrown(),
    farmerHat(),
    alarmLamp(),
    ...[0, 1, 2].map((step) => soundWave(step, true)),
    lastDiscardMark(),
    speechBubble(),
    speechBubble('right'),
  ],
  // 13 sets of 23 characters make 299 pictures. The characters are the keys that `digits` itself
  // looks up, so `found` drops none here.
  digits: () => digitSets.flatMap((set) => found(digits(set), digitCharacters)),
  // The pictures count from 1 while `Array.from` counts from 0, hence `i + 1`.
  players: () => [
    playerFrame(),
    ...Array.from({ length: playerPictureCount }, (_, i) => playerPicture(i + 1)),
  ],
  'lobby tiles': () => [...doorNames.map(friendDoor), ...found(gameAtlas, gameKinds.map(String))],
  panels: panelSheet,
  emotions: () => emotions.flatMap((_, i) => emotion(i) ?? []),
  // Either of the two may be missing for a number, so the inner `flatMap` drops each by itself: a
  // prop without its scatter still shows.
  props: () => [0, 1, 2, 3, 4, 5, 6, 7].flatMap((i) => [prop(i), scatter(i)].flatMap((one) => one ?? [])),
  goods: () => [
    ...[1, 3, 8].flatMap((amount) => [coinHeap(amount), gemHeap(amount)]),
    ...paperNames.map((kind) => valuePaper(kind)),
  ],
  scenery: () => [
    logonScene(),
    lobbyScene(),
    felt('mahjong'),
    felt('cards'),
    logonHero(),
    resultHills('won'),
    resultHills('lost'),
  ],
};

/**
 * Keeps the order of the frames. `flatMap` opens one level of array, so an empty array for an
 * unknown frame leaves no trace: three frames with one unknown give two pictures.
 */
function found(atlas: PictureSource, frames: readonly string[]) {
  return frames.flatMap((frame) => atlas(frame) ?? []);
}
