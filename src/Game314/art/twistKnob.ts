/*
 * Paints the knob in one of three states: a red well with a ring of lights, the side of the knob,
 * its cap, and on it the sign between two turning arrows. Pressing moves the cap with its sign and
 * arrows, while the rest stays in place. The off state takes away the glow and swaps gold for
 * grey.
 */
import { alpha, colour, textOn } from '../../art/colours';
import { painted } from '../../art/painted';
import { circle, downward, fill, stroke } from '../../art/shapes';
import { drawText, serif } from '../../art/type';

/** The golden knob that starts a twist. It is grey while the player has to wait. */
export function twistKnob(state: 'normal' | 'pressed' | 'off' = 'normal') {
  return painted(
    `twist knob ${state}`,
    [148, 148],
    (c) => {
      const isOff = state === 'off';
      // The cap stands at 71 over a side at 78, so it rises by 7, and by 2 when pressed.
      const sunk = state === 'pressed' ? 5 : 0;
      circle(c, 74, 74, 74);
      fill(
        c,
        downward(c, 0, 148, colour.red700, '#5A180F'),
        isOff ? undefined : { colour: '#FFC46B', blur: 22, down: 0 },
      );
      stroke(c, alpha(colour.gold300, 0.9), 2.5);
      // One light for every 15 degrees, at a radius of 66 within the well of 74.
      for (let i = 0; i < 24; i++) {
        const turn = (i * Math.PI) / 12;
        circle(c, 74 + Math.cos(turn) * 66, 74 + Math.sin(turn) * 66, 2.6);
        fill(c, isOff ? alpha(colour.gold300, 0.35) : colour.gold200);
      }
      circle(c, 74, 78, 57);
      fill(c, isOff ? '#BFB298' : colour.gold600, { colour: 'rgba(30,8,0,.5)', blur: 10, down: 4 });
      circle(c, 74, 71 + sunk, 57);
      fill(
        c,
        isOff
          ? downward(c, 14, 128, '#E4DBC8', '#D0C4AB')
          : downward(c, 14, 128, colour.gold100, colour.gold300, colour.gold400),
      );
      circle(c, 74, 71 + sunk, 54.5);
      stroke(c, 'rgba(255,255,255,.7)', 2.5);
      const ink = isOff ? '#9A8C70' : textOn.gold;
      drawText(c, '扭', 74, 71 + sunk, { size: 66, colour: ink, font: serif, align: 'center' });
      c.lineCap = 'round';
      // Two arcs of 1.1 radians, centred on the right and the left of the cap, half a turn apart.
      for (const start of [-0.55, Math.PI - 0.55]) {
        c.beginPath();
        c.arc(74, 71 + sunk, 45, start, start + 1.1);
        stroke(c, ink, 4.4);
        const end = start + 1.1;
        // The tip of the arrow is where the arc ends. For the first arc of a raised cap that is
        // about 112, 95.
        const [x, y] = [74 + Math.cos(end) * 45, 71 + sunk + Math.sin(end) * 45];
        c.beginPath();
        // Angles grow clockwise on a canvas, so a quarter turn less than the end points back along
        // the arc. The two barbs lean 0.75 to either side of that.
        for (const lean of [-0.75, 0.75]) {
          c.moveTo(x, y);
          c.lineTo(x + Math.cos(end - Math.PI / 2 + lean) * 10, y + Math.sin(end - Math.PI / 2 + lean) * 10);
        }
        stroke(c, ink, 4.4);
      }
    },
    { margin: 26 },
  );
}
