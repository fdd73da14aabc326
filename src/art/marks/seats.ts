/*
 * Paints two kinds of seat marks, a square for an empty place and a pill for a player's state.
 * Each takes its icon and words from a table by key, and the key alone names the picture, since it
 * settles all that is painted.
 */
import { colour } from '../colours';
import type { IconName } from '../iconNames';
import { drawIcon } from '../icons';
import { painted } from '../painted';
import { fill, innerLine, roundBox } from '../shapes';
import { drawText } from '../type';
import { roomFor } from './words';

const emptySeats = {
  sit: ['armchair-fill', '坐下'],
  invite: ['user-plus-bold', '邀请'],
} as const;

/** An empty place at the table, which an onlooker may take and a player may offer. */
export function emptySeat(kind: keyof typeof emptySeats) {
  const [icon, text] = emptySeats[kind];
  return painted(`empty seat ${kind}`, [92, 92], (c, w, h) => {
    const radius = w * 0.24;
    roundBox(c, 0, 0, w, h, radius);
    fill(c, 'rgba(5,34,32,.5)');
    c.setLineDash([9, 7]);
    innerLine(c, [0, 0, w, h, radius], colour.gold300, 2.5, 1.5);
    // The dash pattern stays on the canvas until it is cleared, and would otherwise break up later
    // strokes too.
    c.setLineDash([]);
    drawIcon(c, icon, w / 2, h * 0.38, w * 0.42, colour.gold300);
    drawText(c, text, w / 2, h * 0.76, { size: 22, colour: '#FFF3D3', align: 'center' });
  });
}

const states = {
  trustee: ['robot-fill', '托管'],
  offline: ['wifi-slash-bold', '离线'],
  watching: ['eye-fill', '旁观'],
} as const satisfies Record<string, readonly [IconName, string]>;

/** What a player is doing besides playing. */
export function seatState(state: keyof typeof states) {
  const [icon, text] = states[state];
  return painted(
    `seat state ${state}`,
    [roomFor(text, { size: 22 }) + 62, 40],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, 'rgba(30,22,14,.86)', {
        colour: 'rgba(0,0,0,.35)',
        blur: 6,
        down: 2,
      });
      // The icon covers x from 11 to 37 and the words begin at 42. Two Chinese characters take 44
      // of the width of 106, which leaves 20 free at the right.
      drawIcon(c, icon, 24, h / 2, 26, '#FFD9A0');
      drawText(c, text, 42, h / 2, { size: 22, colour: '#FFE7B0' });
    },
    { margin: 8 },
  );
}
