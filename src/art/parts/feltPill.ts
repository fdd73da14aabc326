/*
 * Paints a green pill with a golden line in four states and gathers the three that aren't normal
 * into looks for a button. Those pictures are asked for once, as the module loads.
 */
import type { ButtonLooks } from '../../engine/widgets/Button';
import { alpha, colour } from '../colours';
import { painted } from '../painted';
import { downward, fill, innerLine, roundBox, shadows } from '../shapes';

type State = 'normal' | 'pressed' | 'hover' | 'off';

const veils: Partial<Record<State, string>> = {
  pressed: 'rgba(50,28,0,.18)',
  hover: 'rgba(255,255,255,.06)',
};

/** A small tool of the own hand, with a name where others have an icon: 理牌, 底牌. */
export function feltPill(state: State = 'normal') {
  return painted(
    `felt pill ${state}`,
    [92, 52],
    (c, w, h) => {
      // Set before anything is drawn, so that ground and line fade together.
      c.globalAlpha = state === 'off' ? 0.5 : 1;
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, downward(c, 0, h, '#1C6557', '#0E4039'), state === 'off' ? undefined : shadows.small);
      const veil = veils[state];
      // Goes over the same path as the ground, and before the golden line, which keeps its own
      // colour.
      if (veil) fill(c, veil);
      innerLine(c, [0, 0, w, h, h / 2], alpha(colour.gold300, 0.75), 2, 1.25);
    },
    { stretches: true, margin: 12 },
  );
}

export const feltPillLooks: ButtonLooks = {
  pressed: { picture: feltPill('pressed') },
  hover: { picture: feltPill('hover') },
  off: { picture: feltPill('off'), text: 0xa9c3b4 },
};
