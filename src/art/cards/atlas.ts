import type { PictureSource } from '../../engine/picture';
import { painted } from '../painted';
import { cardBytes, cardRatio, drawCard } from './card';

const slotWidth = 120;

/** The frame of a card: its suit and its face, each as one lower-case hexadecimal digit. */
export const cardFrame = (card: number) => card.toString(16).padStart(2, '0');

/** The picture of a card; it is painted for whatever size a table gives it. */
export function cardPicture(card: number) {
  return painted(
    `card ${cardFrame(card)}`,
    [slotWidth, Math.round(slotWidth * cardRatio)],
    (c, w, h) => drawCard(c, card, w, h),
    { stretches: true, margin: 10 },
  );
}

const frames = new Map(cardBytes.map((card) => [cardFrame(card), card]));

/**
 * Finds cards by frame name. `partner_` before it is the name for cards of an open hand and
 * of the called partner.
 */
export const cardAtlas: PictureSource = (frame) => {
  const card = frames.get(frame.replace(/^partner_/, ''));
  return card === undefined ? undefined : cardPicture(card);
};
