import {
  CARD_COLOR,
  CARD_SIZE,
  CARD_SIZE_10,
  CARD_SIZE_BJOKER,
} from '../../../src/Game119/common/GameDef119';
import { countOf, tenOf } from './Cards';

const SUITS = [0, 1, 2, 3];
/**
 * The share of trumps for which the server calls, which also holds while the cards are dealt, and the number
 * of trumps for which it counters a call.
 */
const TO_CALL = 0.38;
const TO_COUNTER = 11;
/** The least that a hand needs for the server to play alone with it. */
const TO_PLAY_ALONE = { trumps: 13, jokers: 2 };

const isJoker = (card: number) => CARD_SIZE(card) >= CARD_SIZE_BJOKER;

const trumpsWith = (hand: readonly number[], color: number) =>
  hand.filter((card) => isJoker(card) || CARD_SIZE(card) === CARD_SIZE_10 || CARD_COLOR(card) === color)
    .length;

/** The suit that would give the hand the most trumps; the first of equals. */
export function strongestSuit(hand: readonly number[], suits = SUITS) {
  const strengths = suits.map((color) => trumpsWith(hand, color));
  return suits[strengths.indexOf(Math.max(...strengths))];
}

/** Suits in which the hand has at least so many tens. */
export const suitsToShow = (hand: readonly number[], tens: number) =>
  SUITS.filter((color) => countOf(hand, tenOf(color)) >= tens);

/** The suit for which the server calls; undefined if the hand is too weak. */
export function chooseCall(hand: readonly number[], isCounter: boolean) {
  const suits = suitsToShow(hand, isCounter ? 2 : 1);
  if (suits.length === 0) return undefined;
  const color = strongestSuit(hand, suits);
  return trumpsWith(hand, color) >= (isCounter ? TO_COUNTER : TO_CALL * hand.length) ? color : undefined;
}

export const playsAlone = (hand: readonly number[], color: number) =>
  trumpsWith(hand, color) >= TO_PLAY_ALONE.trumps && hand.filter(isJoker).length >= TO_PLAY_ALONE.jokers;
