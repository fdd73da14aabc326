/*
 * Paints small fixed parts of the machine with canvas paths, in the pixels of each picture's own
 * size. Shapes painted later cover the ends and edges of earlier ones, so the order matters.
 */
import { alpha, colour } from '../../art/colours';
import { drawIcon } from '../../art/icons';
import { painted } from '../../art/painted';
import { circle, downward, fill, innerLine, inside, radial, roundBox, stroke } from '../../art/shapes';

/** The round door into which a won ball falls. */
export function outlet() {
  return painted('outlet', [120, 120], (c) => {
    circle(c, 60, 60, 60);
    fill(c, downward(c, 0, 120, colour.gold200, colour.gold500));
    circle(c, 60, 60, 53);
    fill(c, radial(c, 60, 34, 6, 70, '#7A2A1C', '#32100A'));
    // The ellipse reaches down to 112 + 20 = 132, but the clip to the circle leaves just the part
    // from 92 to 113, a golden floor.
    inside(c, () => {
      c.beginPath();
      c.ellipse(60, 112, 54, 20, 0, 0, 2 * Math.PI);
      fill(c, downward(c, 92, 120, colour.gold300, colour.gold600));
    });
    // The ellipse has replaced the path, so the circle is laid again for its rim.
    circle(c, 60, 60, 53);
    stroke(c, alpha(colour.gold600, 0.9), 1.6);
  });
}

/** A lantern that hangs from the eaves. */
export function lantern() {
  return painted(
    'lantern',
    [46, 96],
    (c) => {
      c.beginPath();
      c.moveTo(23, 0);
      c.lineTo(23, 18);
      c.moveTo(23, 62);
      c.lineTo(23, 72);
      stroke(c, colour.gold500, 2.4);
      c.beginPath();
      c.ellipse(23, 41, 22, 19, 0, 0, 2 * Math.PI);
      fill(c, radial(c, 20, 38, 2, 26, '#FFB36B', '#E5533A', '#B5321F'), {
        colour: 'rgba(255,140,70,.6)',
        blur: 12,
        down: 0,
      });
      c.beginPath();
      // Ribs with half widths of 6.6 and about 15.8, within the body's 22.
      for (const part of [0.3, 0.72]) c.ellipse(23, 41, 22 * part, 19, 0, 0, 2 * Math.PI);
      stroke(c, alpha(colour.gold200, 0.55), 1.2);
      // The body spans 22 to 60, so these bands cap its top and bottom.
      for (const y of [20, 58]) {
        roundBox(c, 12, y, 22, 6, 3);
        fill(c, colour.gold400);
      }
      c.beginPath();
      for (const x of [17, 23, 29]) {
        // The threads start at 70, above the cord's end at 72, which leaves no gap.
        c.moveTo(23, 70);
        c.lineTo(x, 94);
      }
      stroke(c, colour.red500, 2.6);
    },
    { margin: 14 },
  );
}

/** Shown in place of the check box of a locked mode. */
export function lockedBox() {
  return painted('locked box', [34, 34], (c, w, h) => {
    roundBox(c, 0, 0, w, h, 9);
    fill(c, 'rgba(60,12,6,.45)');
    innerLine(c, [0, 0, w, h, 9], alpha(colour.gold200, 0.55), 1.6, 1);
    drawIcon(c, 'lock-simple-fill', w / 2, h / 2, 21, alpha('#FFE2B8', 0.75));
  });
}
