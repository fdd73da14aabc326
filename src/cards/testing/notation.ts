import { colorOf, faceOf, makeCard } from '../cards';

const SUITS = 'dchs';
const FACES = ['', 'A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K', 'BJ', 'RJ'];
const JOKER_COLOR = 4;

/**
 * Cards from a text such as `cards('10h Kd BJ')`; BJ is the small joker, RJ the big one. `3x8` stands for
 * eight threes, one of each suit in turn.
 */
export function cards(text: string) {
  return text.split(' ').filter(Boolean).flatMap(readToken);
}

/** Cards as a text, for readable failures. */
export function textOf(list: readonly number[]) {
  return list.map((card) => FACES[faceOf(card)] + (SUITS[colorOf(card)] ?? '')).join(' ');
}

function readToken(token: string) {
  const [, face, suit, times] = /^(BJ|RJ|[AJQK]|\d+)([dchs])?(?:x(\d+))?$/.exec(token) ?? [];
  const size = FACES.indexOf(face);
  if (size < 1) throw new Error(`no card: ${token}`);
  const colorAt = (i: number) => (size > 13 ? JOKER_COLOR : suit ? SUITS.indexOf(suit) : i % 4);
  return Array.from({ length: Number(times ?? 1) }, (_, i) => makeCard(colorAt(i), size));
}
