import type { Picture } from '../../engine/picture';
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
export function friendDoor(door: Door): Picture {
  return lobbyDoor(door, doors[door].size, doors[door]);
}
