/*
 * Paints the parts of forms and settings: tabs, switches, sliders and text fields. Each function
 * returns one picture for one state, and the name carries whatever changes the drawing, such as on
 * or off and the size. Parts marked as stretching work from the width and height they are given,
 * while the round ones keep to fixed or passed sizes. Tracks, fills and knobs are separate
 * pictures, so whoever uses them has to place them on each other.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour, textOn } from '../colours';
import { drawIcon } from '../icons';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, inside, linear, roundBox, stroke } from '../shapes';
import { drawText } from '../type';

const knobShadow = { colour: 'rgba(30,20,8,.4)', blur: 6, down: 2 };
const paper = '#FFFDF6';

/** The dark strip that the tabs lie in. */
export function tabTrack() {
  return painted(
    'tab track',
    [504, 60],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 18);
      fill(c, downward(c, 0, h, '#0F463E', '#17604F'), { colour: 'rgba(10,24,22,.28)', blur: 8, down: 3 });
      innerLine(c, [0, 0, w, h, 18], alpha(colour.gold300, 0.65), 1.5, 1);
    },
    { stretches: true, margin: 12 },
  );
}

/** Lies 6 inside the track, under the chosen tab's words. */
export function chosenTab() {
  return painted(
    'chosen tab',
    [164, 48],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 13);
      // The colours run from 6 above to 6 below, the full height of a track of 60 around a tab of
      // 48, so the tab itself shows neither end of them.
      fill(c, downward(c, -6, h + 6, colour.gold200, colour.gold400), {
        colour: 'rgba(0,0,0,.3)',
        blur: 6,
        down: 2,
      });
    },
    { stretches: true, margin: 8 },
  );
}

export const tabText = { chosen: textOn.gold, other: '#DCEBDD' } as const;

/**
 * The word stands on the side that the knob leaves free. On, the knob is centred at 84 - 22 = 62
 * and covers 43 to 81, with the word at 25; off, the knob is at 22 and the word at 59.
 */
export function toggle(on: boolean) {
  return painted(`toggle ${on ? 'on' : 'off'}`, [84, 44], (c, w, h) => {
    roundBox(c, 0, 0, w, h, h / 2);
    fill(c, on ? downward(c, 0, h, colour.jade600, colour.jade400) : downward(c, 0, h, '#B7A98E', '#CBBEA3'));
    innerLine(c, [0, 0, w, h, h / 2], 'rgba(40,26,8,.22)', 2);
    drawText(c, on ? '开' : '关', on ? 25 : w - 25, h / 2, {
      size: 20,
      colour: on ? textOn.colour : '#5E5140',
      align: 'center',
    });
    circle(c, on ? w - 22 : 22, h / 2, 19);
    fill(c, downward(c, 0, h, '#FFFFFF', '#F4E7C9'), knobShadow);
  });
}

export function radio(on: boolean, size = 40) {
  return painted(`radio ${on ? 'on' : 'off'} ${size}`, [size, size], (c) => {
    const r = size / 2;
    // Drawn 1.25 short of the edge, half the line's width, so that the line ends at the picture's
    // border and isn't cut. At size 40 the radius is 18.75 and the dot inside gets 11.2.
    circle(c, r, r, r - 1.25);
    fill(c, paper);
    stroke(c, on ? colour.jade600 : colour.silk500, 2.5);
    if (!on) return;
    circle(c, r, r, r * 0.56);
    fill(c, colour.jade500);
  });
}

/**
 * The box is filled with jade when on, so the tick takes the pale text colour that goes on
 * coloured ground.
 */
export function checkBox(on: boolean, size = 36) {
  return painted(`check box ${on ? 'on' : 'off'} ${size}`, [size, size], (c) => {
    roundBox(c, 0, 0, size, size, 9);
    fill(c, on ? downward(c, 0, size, colour.jade400, colour.jade600) : paper);
    innerLine(c, [0, 0, size, size, 9], on ? colour.jade700 : colour.silk500, 2.5);
    if (on) drawIcon(c, 'check-bold', size / 2, size / 2, size * 0.72, textOn.colour);
  });
}

export function sliderTrack() {
  return painted(
    'slider track',
    [480, 14],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, '#D9C79E');
      innerLine(c, [0, 0, w, h, h / 2], 'rgba(70,44,10,.25)', 1.5, 1);
    },
    { stretches: true },
  );
}

export function sliderFill() {
  return painted(
    'slider fill',
    [240, 14],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      // Runs along the fill's own width, so the lightest jade is at its right end however long it
      // is stretched. Cutting the picture short would lose that end.
      fill(c, linear(c, 0, 0, w, 0, colour.jade600, colour.jade400));
    },
    { stretches: true },
  );
}

/** How far a level has come: the same from end to end, so that it can be cut off anywhere. */
export function levelFill() {
  return painted(
    'level fill',
    [274, 16],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, downward(c, 0, h, colour.jade400, colour.jade600));
    },
    { stretches: true },
  );
}

export function sliderKnob() {
  return painted(
    'slider knob',
    [40, 40],
    (c) => {
      // Fills its 40 × 40 to the edge; the shadow falls into the margin of 8.
      circle(c, 20, 20, 20);
      fill(c, downward(c, 0, 40, colour.gold200, colour.gold400), knobShadow);
      circle(c, 20, 20, 7);
      fill(c, colour.gold600);
    },
    { margin: 8 },
  );
}

type InputState = 'normal' | 'focus' | 'error';

/**
 * Colour and width of the line around a field. Focus and error are 3 wide instead of 2, so they
 * differ by more than colour.
 */
const inputLines: Record<InputState, readonly [string, number]> = {
  normal: [colour.silk400, 2],
  focus: [colour.jade500, 3],
  error: [colour.red500, 3],
};

/** A field for text; the six cells of a room number look the same. */
export function input(state: InputState = 'normal') {
  return painted(`input ${state}`, [400, 60], (c, w, h) => drawInput(c, w, h, ...inputLines[state]), {
    stretches: true,
  });
}

function drawInput(c: Brush, w: number, h: number, line: string, width: number) {
  roundBox(c, 0, 0, w, h, 14);
  fill(c, paper);
  // A shade 10 high under the upper edge makes the field look sunken. It is a plain rectangle, so
  // it must be kept to the rounded path just filled or it would show at the corners.
  inside(c, () => {
    c.fillStyle = downward(c, 0, 10, 'rgba(90,60,20,.16)', 'rgba(90,60,20,0)');
    c.fillRect(0, 0, w, 10);
  });
  // Comes last, so that the shade doesn't darken the line.
  innerLine(c, [0, 0, w, h, 14], line, width);
}
