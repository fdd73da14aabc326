/*
 * Paints the stretching faces of buttons and gathers what changes with their state. A kind and a
 * state pick a set of colours, and one routine draws every face from them: a darker lip below, the
 * face above it, light along the edge, then a veil for the states that have one. The looks of a
 * kind hold its pressed, hover and off pictures; the normal one comes from a plain call for the
 * face.
 */
import type { Brush } from '../../engine/picture';
import type { ButtonLooks } from '../../engine/widgets/Button';
import { colour, numeric, textOn } from '../colours';
import { painted } from '../painted';
import { downward, fill, innerLine, roundBox, type Shadow } from '../shapes';

export type ButtonKind = 'gold' | 'jade' | 'blue' | 'red' | 'paper';
export type ButtonState = 'normal' | 'pressed' | 'hover' | 'off';

interface Colours {
  top: string;
  foot: string;
  lip: string;
  /** Opacity of the light along the upper edge. */
  light: number;
  text: string;
}

const kinds: Record<ButtonKind, Colours> = {
  gold: { top: colour.gold200, foot: colour.gold400, lip: colour.gold600, light: 0.75, text: textOn.gold },
  jade: { top: colour.jade400, foot: colour.jade600, lip: colour.jade800, light: 0.34, text: textOn.colour },
  blue: { top: colour.blue400, foot: colour.blue600, lip: colour.blue800, light: 0.34, text: textOn.colour },
  red: { top: colour.red400, foot: colour.red600, lip: colour.red700, light: 0.34, text: textOn.colour },
  paper: { top: colour.silk50, foot: colour.silk200, lip: colour.silk400, light: 0.95, text: colour.ink700 },
};
/**
 * Replaces the colours of the kind altogether, so all buttons that are off look the same.
 */
const off: Colours = { top: '#E4DBC8', foot: '#D8CDB6', lip: '#BFB298', light: 0.5, text: '#857860' };

const raised: Shadow = { colour: 'rgba(30,20,8,.34)', blur: 10, down: 4 };
const lowered: Shadow = { ...raised, blur: 4, down: 1 };
const veils: Partial<Record<ButtonState, string>> = {
  pressed: 'rgba(50,28,0,.14)',
  hover: 'rgba(255,255,255,.06)',
};

/** The face of a button without its label; gold for the one main action of a screen. */
export function button(kind: ButtonKind, state: ButtonState = 'normal') {
  // The kind is left out of the name when off, because it changes nothing in that drawing.
  const name = state === 'off' ? 'button off' : `button ${kind} ${state}`;
  const colours = state === 'off' ? off : kinds[kind];
  return painted(name, [220, 76], (c, w, h) => drawButton(c, w, h, colours, state), {
    stretches: true,
    margin: 16,
  });
}

/**
 * Filled on first demand, so later calls for a kind get the same object back. Changing that object
 * would change it for all who hold it.
 */
const looks = new Map<ButtonKind, ButtonLooks>();

/** How a button with this face answers to finger, mouse and being switched off. */
export function buttonLooks(kind: ButtonKind) {
  let known = looks.get(kind);
  if (!known) {
    known = {
      pressed: { picture: button(kind, 'pressed'), sink: 4 },
      hover: { picture: button(kind, 'hover') },
      off: { picture: button(kind, 'off'), text: numeric(off.text) },
    };
    looks.set(kind, known);
  }
  return known;
}

/** The colour of the words on a button. */
export function buttonText(kind: ButtonKind, state: ButtonState = 'normal') {
  return (state === 'off' ? off : kinds[kind]).text;
}

function drawButton(c: Brush, w: number, h: number, colours: Colours, state: ButtonState) {
  // At the usual height of 76 the lip is 6 and the radius 21; below 56 the lip is 4.
  const lip = h >= 56 ? 6 : 4;
  const radius = Math.round(h * 0.28);
  // Pressed, the face moves down until 2 of the lip still show. At height 76 it runs from 4 to 74
  // instead of 0 to 70, and the foot of the button stays at 76.
  const sunk = state === 'pressed' ? lip - 2 : 0;
  const face = h - lip;
  roundBox(c, 0, sunk, w, h - sunk, radius);
  // Picks the shadow by state; a button that is off casts none.
  fill(c, colours.lip, { normal: raised, hover: raised, pressed: lowered, off: undefined }[state]);

  roundBox(c, 0, sunk, w, face, radius);
  fill(c, downward(c, sunk, sunk + face, colours.top, colours.foot));
  const light = downward(
    c,
    sunk,
    sunk + face,
    `rgba(255,255,255,${colours.light})`,
    'rgba(255,255,255,.12)',
    'rgba(255,255,255,0)',
  );
  innerLine(c, [0, sunk, w, face, radius], light, 2, 1.5);
  const veil = veils[state];
  if (!veil) return;
  // The path is set anew, so that the veil covers just the face and leaves the lip as it is.
  roundBox(c, 0, sunk, w, face, radius);
  fill(c, veil);
}
