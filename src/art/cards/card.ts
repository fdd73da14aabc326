import type { Brush } from '../../engine/picture';
import { downward, fill, innerLine, inside, roundBox, type Shadow } from '../shapes';
import { drawText } from '../type';
import { drawBack } from './back';
import { type Court, drawCourt, drawJoker } from './court';
import { drawLandscapeSuit, drawSuit, suitColour } from './suits';

/** Height of a card over its width. */
export const cardRatio = 1.36;
/** All measures below are those of a card that is 120 wide. */
const field = 120;

const ranks = ['', 'A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'];
const ace = 1;
const courts: Record<number, Court> = { 11: 'sword', 12: 'fan', 13: 'crown' };

/** The big and the small joker have two bytes each: some games count them on after the king. */
const jokers: Record<number, 'big' | 'small'> = { 65: 'small', 66: 'big', 78: 'small', 79: 'big' };
const backs = [0, 0x3e];

/** Every card byte that has a picture: the suits in order, the jokers, the backs. */
export const cardBytes: readonly number[] = [
  ...[0, 1, 2, 3].flatMap((suit) => ranks.slice(1).map((_, i) => suit * 16 + i + 1)),
  ...Object.keys(jokers).map(Number),
  ...backs,
];

/**
 * Draws a card at the origin. What tells it apart stands in the first 42 of its
 * 120 parts, so a fan that covers the rest can still be read.
 */
export function drawCard(c: Brush, card: number, w: number, h = w * cardRatio) {
  const r = w * 0.075;
  drawPaper(c, w, h, r);
  roundBox(c, 0, 0, w, h, r);
  inside(c, () => {
    c.scale(w / field, w / field);
    drawFace(c, card, (h * field) / w, w);
  });
}

function drawPaper(c: Brush, w: number, h: number, r: number) {
  // The shadow falls to the left, where the next card of a fan lies below this one.
  const shadow: Shadow = {
    colour: 'rgba(10,24,26,.42)',
    blur: w * 0.07,
    down: w * 0.02,
    right: -w * 0.012,
  };
  roundBox(c, 0, 0, w, h, r);
  fill(c, downward(c, 0, h, '#FFFFFF', '#FBF5E6'), shadow);
  innerLine(c, [0, 0, w, h, r], 'rgba(92,70,40,.38)', 1);
}

function drawFace(c: Brush, card: number, height: number, shownWidth: number) {
  if (backs.includes(card)) return drawBack(c, height, shownWidth < 70);
  if (jokers[card]) return drawJoker(c, jokers[card], height);
  const suit = card >> 4;
  const rank = card & 15;
  drawText(c, ranks[rank], 21, 26, {
    size: 42,
    colour: suitColour(suit),
    align: 'center',
    spacing: rank === 10 ? -3 : 0,
    maxWidth: 33.5,
  });
  drawSuit(c, suit, 21, 63, 27);
  if (courts[rank]) drawCourt(c, courts[rank], suit, height);
  else if (rank === ace) drawLandscapeSuit(c, suit, 74, Math.min(96, height - 51), 84);
  else drawLandscapeSuit(c, suit, 77, height - 50, 70);
}
