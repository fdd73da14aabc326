/*
 * Draws the things that players throw, each in its own field of 100 × 100, and lists them by index
 * for `prop`. Every drawing works from back to front, so a later shape hides the ends and seams of
 * earlier ones, and changing the order of calls changes the picture. Drawings that move or turn
 * the brush put it back before they end. The list must stay in step with `bits`, which is read by
 * the same index.
 */
import { colour } from '../colours';
import { drawRose } from '../plants';
import { circle, downward, fill, inField, linear, polygon, roundBox, withShadow } from '../shapes';
import { type Draw, fillPath, spot, tracePath } from '../strokes';
import { drop } from './bits';

/**
 * Dark, light, dark across the tub makes it look round; the first colour also paints its rim.
 */
const wood = ['#8E5228', '#D39A5E', '#8E5228'] as const;
const shine = 'rgba(255,255,255,.6)';

/**
 * The left wing; the right one is its mirror image.
 */
const wing = 'M46 52C30 24 14 18 2 22 6 30 6 34 4 40 10 44 10 48 10 54 18 56 20 60 22 66 32 68 42 64 46 52Z';
const feathers = 'M12 30Q24 34 34 48M12 44Q22 46 30 56';
const heart =
  'M50 94C40 80 20 66 20 46 20 34 29 27 37 27 45 27 49 32 50 40 51 32 55 27 63 27 71 27 80 34 80 46 80 66 60 80 50 94Z';

/** A winged heart on its arrow. */
const cupid: Draw = (c) => {
  // A scale of -1 between the two moves mirrors around x = 50: the wing's tip at 2 comes to 98.
  for (const side of [1, -1]) {
    c.save();
    c.translate(50, 0);
    c.scale(side, 1);
    c.translate(-50, 0);
    fillPath(c, wing, downward(c, 18, 68, '#FFFFFF', '#E2EEF0'), '#B7CDD2', 1.8);
    tracePath(c, feathers, '#C6D8DC', 1.8);
    c.restore();
  }
  // Covers the roots of both wings, at 46 and 54.
  fillPath(c, heart, downward(c, 26, 94, colour.red400, colour.red600));
  tracePath(c, 'M29 46Q29 36 37 35', shine, 4);
  tracePath(c, 'M16 82L84 22', colour.gold500, 5);
  // Follows the shaft, to cover its end at 84, 22.
  polygon(c, [94, 12], [88, 32], [75, 18]);
  fill(c, downward(c, 12, 32, colour.gold200, colour.gold500));
  // The small `l` counts from the point before it: from 8, 90 the first stroke goes to 5, 77.
  tracePath(c, 'M8 90l-3 -13M8 90l14 3M15 84l-3 -13M15 84l14 3', colour.jade500, 5);
};

const ingot =
  'M3 40C14 30 25 36 31 50 40 44 60 44 69 50 75 36 86 30 97 40 95 70 80 88 50 88 20 88 5 70 3 40Z';

const money: Draw = (c) => {
  // The upper disc is smaller by 2 both ways, which leaves a dark rim of that width.
  spot(c, 50, 44, 25, 23, colour.gold600);
  spot(c, 50, 44, 23, 21, downward(c, 20, 62, colour.gold100, colour.gold400));
  // Hides the lower part of the coin.
  fillPath(c, ingot, downward(c, 34, 88, colour.gold200, colour.gold500), colour.gold600, 2);
  tracePath(c, 'M14 50C20 68 32 77 50 77', 'rgba(255,255,255,.7)', 4);
  // Runs between the same two points as the dip in the ingot's upper edge but bends down, so that
  // both together enclose its opening.
  tracePath(c, 'M31 50C40 57 60 57 69 50', colour.gold600, 2);
  fillPath(c, 'M84 9L86 14 91 16 86 18 84 23 82 18 77 16 82 14Z', colour.gold300);
  fillPath(c, 'M16 13L17.5 16.5 21 18 17.5 19.5 16 23 14.5 19.5 11 18 14.5 16.5Z', colour.gold300);
};

const bolt = 'M62 34L24 68H45L34 102 80 56H58L74 34Z';
const cloud =
  'M22 46C8 46 3 37 6 28 9 20 17 19 22 21 24 9 38 2 50 6 58 -1 76 3 79 17 91 17 97 25 95 33 93 42 86 46 76 46Z';

const lightning: Draw = (c) => {
  // Without a fall the shadow spreads evenly and becomes a glow.
  withShadow(c, { colour: 'rgba(255,203,85,.9)', blur: 10, down: 0 }, () =>
    fillPath(c, bolt, downward(c, 38, 100, colour.gold100, colour.gold400)),
  );
  tracePath(c, bolt, colour.gold600, 2);
  // Comes after the bolt, whose flat upper end at 34 lies behind it.
  fillPath(c, cloud, downward(c, 4, 54, '#8FB2C2', '#3E6C86'));
  tracePath(c, 'M14 33Q14 27 23 28M33 19Q37 11 47 13', shine, 3.6);
};

/** A toy: it shoots small balls. */
const gun: Draw = (c) => {
  // At a size of 100 around 50, 50 the field stays where it is; what remains is the turn, about
  // 11° anticlockwise, which lifts the muzzle. The balls below are drawn outside it and need no
  // turn.
  inField(
    c,
    50,
    50,
    100,
    () => {
      fillPath(c, 'M2 44L28 40 28 60 16 62 4 74Z', downward(c, 40, 74, '#C98A52', '#8E5228'));
      fillPath(c, 'M30 57L42 57 38 78 28 78Z', '#8E5228');
      // Neighbours overlap to leave no gap: the body ends at 64, the barrel begins at 62.
      for (const [x, y, w, h, r, top, foot] of [
        [24, 36, 40, 22, 5, colour.blue400, colour.blue600],
        [62, 40, 34, 11, 4, '#9FB6BF', '#52707F'],
        [46, 56, 13, 26, 4, colour.gold300, colour.gold500],
        [92, 37, 8, 17, 3, colour.red400, colour.red500],
      ] as const) {
        roundBox(c, x, y, w, h, r);
        fill(c, downward(c, y, y + h, top, foot));
      }
      tracePath(c, 'M28 42H58', shine, 3);
      // On the barrel's middle line: 40 + 11 / 2 = 45.5.
      for (const x of [70, 78, 86]) spot(c, x, 45.5, 2.2, 2.2, '#2E4653');
    },
    -0.2,
  );
  for (const [x, y, r] of [
    [84, 14, 6],
    [68, 6, 4.4],
    [98, 4, 4.4],
  ]) {
    spot(c, x, y, r, r, downward(c, y - r, y + r, colour.gold200, colour.gold500));
  }
};

const wave =
  'M34 30C60 22 92 34 96 62 88 56 84 60 84 68 78 60 70 64 70 76 62 66 52 72 50 84 44 66 34 56 22 52Z';

/** Out of a tub. */
const splash: Draw = (c) => {
  fillPath(c, wave, downward(c, 26, 84, '#BDE9F4', '#4AA3C8'));
  tracePath(c, 'M44 40C62 36 80 44 86 56M42 50C54 50 64 54 70 62', 'rgba(255,255,255,.75)', 3.6);
  for (const [x, y, size, turn] of [
    [62, 90, 15, 0.3],
    [84, 84, 12, -0.2],
    [34, 78, 12, 0.2],
  ]) {
    // The drop and its gradient keep their measures of 100 and are shrunk together, here to 12 or
    // 15.
    inField(c, x, y, size, () => fillPath(c, drop, downward(c, 0, 100, '#A9E0EF', '#4AA3C8')), turn);
  }
  c.save();
  // The tub is drawn around its own middle and tipped by about 55° clockwise, which brings its
  // opening from straight above to about 46, 18.
  c.translate(26, 32);
  c.rotate(0.96);
  fillPath(c, 'M-22 -24L22 -24 17 24 -17 24Z', linear(c, -22, 0, 22, 0, ...wood));
  tracePath(c, 'M-8 -23L-6 23M8 -23L6 23', 'rgba(90,46,16,.55)', 2);
  tracePath(c, 'M-20.5 -10H20.5M-18.5 12H18.5', colour.gold400, 4.4);
  // Wood first, then water 3 smaller each way: what stays visible is the rim.
  spot(c, 0, -24, 23.5, 7.5, wood[0]);
  spot(c, 0, -24, 20.5, 4.5, '#6FBBD6');
  c.restore();
};

const sole =
  'M50 2C68 2 76 18 74 36 72 50 68 58 69 72 70 88 62 99 50 99 38 99 30 88 31 72 32 58 28 50 26 36 24 18 32 2 50 2Z';
const strap =
  'M22 40C26 22 40 14 50 14 60 14 74 22 78 40 76 50 72 54 70 56 64 44 36 44 30 56 28 54 24 50 22 40Z';

const slipper: Draw = (c) =>
  inField(
    c,
    50,
    50,
    100,
    () => {
      fillPath(c, sole, colour.blue700);
      // The lighter sole lies 3 higher than the dark one, which shows below it as the edge. The
      // move back is needed, because the strap and its shine are measured without it.
      c.translate(0, -3);
      fillPath(c, sole, downward(c, 0, 100, colour.blue300, colour.blue500), colour.blue600, 2);
      c.translate(0, 3);
      tracePath(c, 'M40 62H60M40 72H60M41 82H59', 'rgba(255,255,255,.35)', 3);
      fillPath(c, strap, downward(c, 14, 56, colour.red400, colour.red600));
      tracePath(c, 'M28 38C34 24 46 21 52 21', shine, 3.6);
      circle(c, 50, 32, 6);
      fill(c, colour.gold300);
    },
    0.62,
  );

const hen: Draw = (c) => {
  const brown = '#B98B4E';
  // Legs and tail come before the body, which hides where they join it.
  tracePath(c, 'M46 80V96M46 96L38 99M46 96L54 99M60 78V94M60 94L52 98M60 94L68 97', colour.gold500, 4);
  const tail = 'M72 50C84 44 96 28 92 12 84 16 80 20 78 26 76 18 70 14 64 16 68 26 66 34 62 40Z';
  fillPath(c, tail, downward(c, 12, 50, colour.jade500, colour.jade700));
  const body =
    'M24 22C36 18 44 26 46 38 54 42 66 42 76 40 84 62 74 84 50 84 28 84 18 68 20 50 20 40 16 30 24 22Z';
  fillPath(c, body, downward(c, 18, 84, '#FFFDF4', '#F0DDB4'), brown, 1.8);
  // Hides the winged heart's `wing` within this function.
  const wing = 'M42 54C54 50 68 52 74 50 74 66 62 74 52 72 44 70 40 62 42 54Z';
  fillPath(c, wing, downward(c, 50, 74, '#F3D9A6', '#D9A95E'), brown, 1.6);
  const comb = 'M20 24C14 14 20 8 24 12 24 4 32 4 32 10 36 4 44 8 40 16 38 20 34 20 30 20Z';
  fillPath(c, comb, downward(c, 4, 24, colour.red400, colour.red600));
  fillPath(c, 'M19 32L4 36 18 42Z', downward(c, 32, 42, colour.gold300, colour.gold500), colour.gold600, 1.4);
  fillPath(c, 'M20 43C14 46 16 54 20 54 24 54 25 47 23 43Z', colour.red500);
  spot(c, 29, 31, 7.3, 7.3, colour.ink900);
  spot(c, 29, 31, 5.5, 5.5, '#FFFFFF');
  // Set 1.4 to the left of the eye's middle, so the hen looks towards its beak.
  spot(c, 27.6, 31, 2.8, 2.8, colour.ink900);
};

/** What players throw, each in a field of 100 × 100, in the order in which tables number them. */
export const drawings: readonly Draw[] = [cupid, money, drawRose, lightning, gun, splash, slipper, hen];
