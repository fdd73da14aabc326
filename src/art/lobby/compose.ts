import type { Brush } from '../../engine/picture';
import { cardRatio, drawCard } from '../cards/card';
import { circle, downward, fill } from '../shapes';
import { drawStandingTile } from '../tiles/tile';

/** A fan of cards; `top` is the upper edge of its middle, `step` the turn between two cards. */
export function drawCardFan(
  c: Brush,
  cards: readonly number[],
  fan: { x: number; top: number; height: number; step: number },
) {
  const w = fan.height / cardRatio;
  const arm = fan.height * 1.9;
  for (const [i, card] of cards.entries()) {
    c.save();
    c.translate(fan.x, fan.top + arm);
    c.rotate((i - (cards.length - 1) / 2) * fan.step);
    c.translate(-w / 2, -arm);
    drawCard(c, card, w, fan.height);
    c.restore();
  }
}

/** A standing mahjong tile around a point. */
export function drawTileAt(c: Brush, tile: number, x: number, y: number, w: number, turn = 0) {
  c.save();
  c.translate(x, y);
  c.rotate(turn);
  c.translate(-w / 2, -w * 0.74);
  drawStandingTile(c, tile, w, w * 1.48);
  c.restore();
}

/** The pale moon that lifts an object off the hills of a tall tile. */
export function drawMoonDisc(c: Brush, x: number, y: number, r: number) {
  circle(c, x, y, r);
  fill(c, downward(c, y - r, y + r, '#FFF9E6', '#F7DFA9'));
}
