import { weightByJokerByte } from '../cards';

const FACES = ['3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K', 'A', '2', 'BJ', 'RJ'];

/**
 * Cards by their faces, because suits don't matter here: `faces('3 3 4 BJ')`. Equal faces get different
 * suits.
 */
export function faces(text: string) {
  const tokens = text.split(' ').filter(Boolean);
  return tokens.map((token, i) => {
    const weight = FACES.indexOf(token) + 3;
    if (weight < 3) throw new Error(`no card: ${token}`);
    if (weight > 15) return weight === 16 ? 0x41 : 0x42;
    const suit = tokens.slice(0, i).filter((earlier) => earlier === token).length;
    return suit * 16 + (weight > 13 ? weight - 13 : weight);
  });
}

export const facesOf = (cards: readonly number[]) =>
  cards.map((card) => FACES[weightByJokerByte(card) - 3]).join(' ');
