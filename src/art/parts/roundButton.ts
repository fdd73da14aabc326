/*
 * Paints round tool buttons for pale or felt ground, and the red button that closes a panel. A
 * tool is a disc in the colours of its ground with an icon on top; the state adds a veil or fades
 * the whole. The looks ask for the same picture again in the other states, so icon, ground and
 * size must match those of the normal one.
 */
import type { Brush } from '../../engine/picture';
import type { ButtonLooks } from '../../engine/widgets/Button';
import { alpha, colour } from '../colours';
import type { IconName } from '../iconNames';
import { drawIcon } from '../icons';
import { painted } from '../painted';
import { circle, downward, fill, shadows, stroke } from '../shapes';
import type { ButtonState } from './button';

/** What the button lies on. */
export type Ground = 'silk' | 'felt';

const grounds = {
  silk: { top: colour.silk50, foot: colour.silk200, ring: colour.silk400, icon: colour.jade700 },
  felt: { top: '#1C6557', foot: '#0E4039', ring: alpha(colour.gold300, 0.75), icon: '#FFF3D3' },
} as const;

/** A tool: settings, voice, chat, leaving. */
export function roundButton(icon: IconName, ground: Ground, size = 56, state: ButtonState = 'normal') {
  return painted(
    `round button ${icon} ${ground} ${size} ${state}`,
    [size, size],
    (c) => {
      const middle = size / 2;
      // Holds for all that follows, so disc, ring and icon fade alike.
      c.globalAlpha = state === 'off' ? 0.5 : 1;
      drawDisc(c, middle, ground, state);
      // The icon scales with the button: about 30 at size 56.
      drawIcon(c, icon, middle, middle, size * 0.54, grounds[ground].icon);
    },
    { margin: 12 },
  );
}

/** How such a button answers to finger, mouse and being switched off. */
export function roundLooks(icon: IconName, ground: Ground, size = 56): ButtonLooks {
  return {
    pressed: { picture: roundButton(icon, ground, size, 'pressed') },
    hover: { picture: roundButton(icon, ground, size, 'hover') },
    off: { picture: roundButton(icon, ground, size, 'off') },
  };
}

function drawDisc(c: Brush, r: number, ground: Ground, state: ButtonState) {
  const { top, foot, ring } = grounds[ground];
  circle(c, r, r, r);
  // The shadow is left out when the button is off.
  fill(c, downward(c, 0, 2 * r, top, foot), state === 'off' ? undefined : shadows.small);
  // Both veils use the disc's path again, so they have to come before the path of the ring is set.
  if (state === 'pressed') fill(c, 'rgba(50,28,0,.18)');
  if (state === 'hover') fill(c, 'rgba(255,255,255,.06)');
  // At size 56 the ring's middle is at 26.75 and its outer edge at 27.75, just inside the disc of
  // 28.
  circle(c, r, r, r - 1.25);
  stroke(c, ring, 2);
}

/** The red cross on a panel's upper right corner. */
export function closeButton(state: 'normal' | 'pressed' = 'normal') {
  return painted(
    `close button ${state}`,
    [54, 54],
    (c) => {
      circle(c, 27, 27, 27);
      fill(c, colour.gold300, { colour: 'rgba(4,20,18,.4)', blur: 8, down: 3 });
      circle(c, 27, 27, 24);
      // The colours run from 3 to 51, the top and foot of a disc of 24 around 27; the gold beneath
      // shows as a rim 3 wide.
      fill(c, downward(c, 3, 51, colour.red400, colour.red600));
      // Darkens the red disc alone, whose path is still current. The cross is drawn afterwards and
      // stays bright.
      if (state === 'pressed') fill(c, 'rgba(50,28,0,.18)');
      drawIcon(c, 'x-bold', 27, 27, 26, '#FFF8E6');
    },
    { margin: 12 },
  );
}

/**
 * Only pressing changes the picture; there is none for hover or off.
 */
export const closeLooks: ButtonLooks = { pressed: { picture: closeButton('pressed') } };
