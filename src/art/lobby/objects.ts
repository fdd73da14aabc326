/*
 * Supplies the emblems that game tiles combine with cards and mahjong tiles. Each is a function
 * that draws at fixed coordinates and leaves place and size to the caller, who wraps it in
 * `inField`. Some only pass on drawings shared with the cards, the others are built here from
 * simple shapes, where later shapes cover earlier ones.
 */
import type { Brush } from '../../engine/picture';
import { drawCrown, drawFan, drawSword } from '../cards/emblems';
import { cardRed } from '../cards/suits';
import { colour } from '../colours';
import { hillPath } from '../hills';
import { drawSnowflake } from '../plants';
import { circle, downward, fill, inField, inside, linear, polygon, roundBox, stroke } from '../shapes';

/** Things that stand for a game, each in a field of 100 × 100. */
export type LobbyObject = (c: Brush) => void;

export const crown: LobbyObject = (c) => drawCrown(c, cardRed);

export const fan: LobbyObject = (c) => drawFan(c, cardRed);

export const snowflake: LobbyObject = (c) => drawSnowflake(c, 50, 50, 44, colour.blue600);

export const crossedSwords: LobbyObject = (c) => {
  // Scaling by -1 between the two shifts mirrors the second sword about x = 50, so one drawing
  // makes the crossed pair.
  for (const side of [1, -1]) {
    c.save();
    c.translate(50, 50);
    c.scale(side, 1);
    c.translate(-50, -50);
    inField(c, 50, 50, 100, () => drawSword(c, cardRed), -0.1);
    c.restore();
  }
};

export const bomb: LobbyObject = (c) => {
  c.beginPath();
  c.moveTo(64, 26);
  c.quadraticCurveTo(72, 8, 86, 16);
  c.lineCap = 'round';
  stroke(c, colour.silk300, 5);
  drawSpark(c, 89, 17);
  circle(c, 46, 60, 37);
  fill(c, linear(c, 20, 24, 64, 96, '#4A5A68', '#1B232B'));
  // Clips to the ball, whose circle is still the current path. The hills stand on y = 100, below
  // its lower edge at 97, so their feet don't show.
  inside(c, () => {
    for (const [x, w, h] of [
      [20, 60, 40],
      [74, 64, 34],
      [46, 70, 24],
    ]) {
      hillPath(c, x, 100, w, h);
      fill(c, '#27323C');
      stroke(c, 'rgba(243,203,122,.6)', 1.5);
    }
  });
  // The cap comes after fuse and ball and hides the place where they meet.
  c.save();
  c.translate(63, 30);
  c.rotate(0.6);
  roundBox(c, -13, -7, 26, 13, 3);
  fill(c, downward(c, -7, 7, colour.gold300, colour.gold500));
  c.restore();
  c.beginPath();
  // Angles run clockwise from the right, so 3.5 to 4.3 is a gleam at the upper left.
  c.arc(46, 60, 28, 3.5, 4.3);
  stroke(c, 'rgba(255,255,255,.55)', 5);
};

function drawSpark(c: Brush, x: number, y: number) {
  const points = Array.from({ length: 10 }, (_, i) => {
    // Even points reach 16 and odd ones 8, which makes a star with five tips.
    const reach = i % 2 ? 8 : 16;
    return [x + Math.cos((i * Math.PI) / 5) * reach, y + Math.sin((i * Math.PI) / 5) * reach] as const;
  });
  polygon(c, ...points);
  fill(c, colour.gold300);
  circle(c, x, y, 5);
  fill(c, '#FFF6DC');
}

/** A machine full of prize balls. */
export const prizeMachine: LobbyObject = (c) => {
  roundBox(c, 20, 56, 60, 42, 8);
  fill(c, downward(c, 56, 98, colour.red400, colour.red600));
  circle(c, 50, 36, 34);
  fill(c, 'rgba(233,248,250,.85)');
  inside(c, () => {
    for (const [x, y, paint] of [
      [30, 40, colour.blue400],
      [48, 30, colour.gold300],
      [68, 40, colour.jade400],
      [38, 56, colour.red400],
      [58, 54, colour.plum500],
    ] as const) {
      // Coloured all over, then the lower half is painted pale. The full circle is traced again
      // because the half arc has replaced it as the path to stroke.
      circle(c, x, y, 11);
      fill(c, paint);
      c.beginPath();
      c.arc(x, y, 11, 0, Math.PI);
      fill(c, '#FFFDF6');
      circle(c, x, y, 11);
      stroke(c, 'rgba(60,40,20,.3)', 1.2);
    }
  });
  // The balls have left other paths behind, so the globe is traced anew; its rim also covers the
  // edge of the clip.
  circle(c, 50, 36, 34);
  stroke(c, colour.gold300, 4);
  roundBox(c, 14, 60, 72, 9, 4.5);
  fill(c, colour.gold400);
  circle(c, 50, 82, 8);
  fill(c, '#FFF6DC');
  roundBox(c, 47.5, 74, 5, 16, 2.5);
  fill(c, colour.gold600);
};

/**
 * Drawn around its own centre and then turned. The head spans -46 to -10 and the handle starts at
 * -14, so the head, painted second, covers the joint.
 */
export const mallet: LobbyObject = (c) => {
  c.save();
  c.translate(50, 50);
  c.rotate(0.7);
  roundBox(c, -5, -14, 10, 66, 5);
  fill(c, linear(c, -5, 0, 5, 0, '#C98A52', '#8E5228'));
  roundBox(c, -34, -46, 68, 36, 9);
  fill(c, downward(c, -46, -10, '#E0A76B', '#A5632F'));
  for (const x of [-26, 18]) {
    roundBox(c, x, -47, 8, 38, 2);
    fill(c, downward(c, -46, -10, colour.gold200, colour.gold500));
  }
  c.restore();
};
