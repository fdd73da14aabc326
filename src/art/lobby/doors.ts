import type { PictureSource } from '../../engine/picture';
import { textOn } from '../colours';
import { painted } from '../painted';
import { drawText } from '../type';
import { drawMoonGate } from './gate';
import { drawRoomTable } from './roomTable';
import { drawBillScroll } from './scroll';
import { lobbyDoor, type TileDesign } from './tile';

/** The three doors of the friends' plaza. */
const doors = {
  create: { size: [452, 442], light: '#E87F5D', dark: '#8A281B', art: drawRoomTable },
  join: { size: [452, 442], light: '#3FA58C', dark: '#0C463D', art: drawMoonGate },
  bills: { size: [264, 442], light: '#4C97BB', dark: '#11374F', art: drawBillScroll },
} as const satisfies Record<string, TileDesign & { size: readonly [number, number] }>;

export type Door = keyof typeof doors;
export const doorNames = Object.keys(doors) as Door[];

/** Its name and the line below it are labels on the front hill. */
export function friendDoor(door: Door) {
  return lobbyDoor(door, doors[door].size, doors[door]);
}

const names: Record<string, string> = { logo_join_game: '加入游戏', logo_return_game: '返回游戏' };

/** The names of the join door. It becomes a way back while the player's game still runs. */
export const doorAtlas: PictureSource = (frame) =>
  Object.hasOwn(names, frame) ? doorName(names[frame]) : undefined;

export function doorName(words: string) {
  const shadow = { colour: 'rgba(20,10,0,.5)', blur: 6, down: 3 };
  return painted(
    `door name ${words}`,
    [words.length * 46, 60],
    (c, w, h) =>
      drawText(c, words, w / 2, h / 2, {
        size: 44,
        colour: textOn.dark,
        align: 'center',
        spacing: 2,
        shadow,
      }),
    { margin: 8 },
  );
}
