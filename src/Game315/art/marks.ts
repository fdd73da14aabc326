/*
 * Paints three separate small pictures for the table: the dust of a catch, the arrow of a hit and
 * the empty slot for a tile. They share only the painting helpers and the palette.
 */
import { alpha, colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { circle, downward, fill, roundBox, stroke, withShadow } from '../../art/shapes';

/** The dust that a caught animal leaves for a moment. */
export function puff() {
  return painted(
    'puff',
    [170, 120],
    (c) => {
      for (const [x, y, r] of [
        [44, 74, 32],
        [86, 56, 42],
        [128, 74, 32],
        [66, 88, 28],
        [108, 90, 28],
      ] as const) {
        circle(c, x, y, r);
        fill(c, downward(c, y - r, y + r, '#FFFDF6', '#EFE0BE'));
        c.beginPath();
        // A light line over the top of the ball, at about three quarters of its radius.
        c.arc(x, y, r * 0.74, -2.4, -1);
        stroke(c, alpha(colour.silk400, 0.6), 1.6);
      }
      for (const [x, y, r] of [
        [20, 28, 12],
        [150, 26, 13],
        [86, 6, 10],
      ] as const) {
        c.beginPath();
        // A star of five points: ten corners 36 degrees apart, beginning at the top. For r = 12
        // the inner corners lie 5.4 from the middle.
        for (let i = 0; i < 10; i++)
          c.lineTo(
            x + Math.sin((i * Math.PI) / 5) * (i % 2 ? r * 0.45 : r),
            y - Math.cos((i * Math.PI) / 5) * (i % 2 ? r * 0.45 : r),
          );
        c.closePath();
        fill(c, colour.gold300);
        stroke(c, colour.gold600, 1.2);
      }
    },
    { margin: 10 },
  );
}

const seatInks = { north: colour.blue400, south: colour.gold300, west: colour.red400 } as const;
/**
 * Taken from the keys above, so a seat without an ink does not compile.
 */
type HammerSeat = keyof typeof seatInks;

/** The arrow that shows which player hit, by its colour and direction. It points down. */
export function hitArrow(seat: HammerSeat) {
  return painted(
    `hit arrow ${seat}`,
    [44, 44],
    (c) => {
      c.lineJoin = 'round';
      c.beginPath();
      for (const [x, y] of [
        [22, 40],
        [5, 20],
        [15, 20],
        [15, 5],
        [29, 5],
        [29, 20],
        [39, 20],
      ] as const)
        c.lineTo(x, y);
      c.closePath();
      // The pale line is drawn first and the fill then covers its inner half, which leaves a rim
      // of 3.5 units. Both use the same path.
      c.strokeStyle = '#FFFBEE';
      c.lineWidth = 7;
      withShadow(c, { colour: 'rgba(30,20,8,.45)', blur: 6, down: 2 }, () => c.stroke());
      fill(c, seatInks[seat]);
    },
    { margin: 10 },
  );
}

/** An empty place for a tile. */
export function tileSlot() {
  return painted('tile slot', [54, 72], (c, w, h) => {
    // The inset of one unit keeps the whole dashed line, 0.8 to each side, inside the picture.
    roundBox(c, 1, 1, w - 2, h - 2, 8);
    fill(c, 'rgba(4,30,28,.5)');
    c.setLineDash([6, 5]);
    stroke(c, alpha(colour.gold300, 0.6), 1.6);
  });
}
