import { cardAtlas } from '../art/cards/atlas';
import { type WordKind, word } from '../art/marks/words';
import type { PictureSource } from '../engine';

const results = {
  baopai_win: ['包牌胜', 'won'],
  baopai_lose: ['包牌负', 'lost'],
  shuangguan_win: ['双关胜', 'won'],
  shuangguan_lose: ['双关负', 'lost'],
  danguan_win: ['单关胜', 'won'],
  danguan_lose: ['单关负', 'lost'],
  pingshou_win: ['平手', 'ended'],
} as const satisfies Record<string, readonly [string, WordKind]>;

/**
 * Pictures of the game: cards by their bytes, called ones with "partner_" before it, and the ends of a hand.
 */
export const gameAtlas: PictureSource = (frame) => {
  if (!Object.hasOwn(results, frame)) return cardAtlas(frame);
  const [text, kind] = results[frame as keyof typeof results];
  return word(text, kind);
};
