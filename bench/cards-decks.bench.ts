/*
 * Times the hint searches of three rule sets on large hands, each against the limit of one frame.
 * The hands are parsed once on loading and shared by the repeated runs, of which `medianMs` takes
 * the middle one. The rules of Game119 also need their key card set before the first search.
 */
import { cards } from '../src/cards/testing/notation';
import { m_Logic as rules108 } from '../src/Game108/common/GameLogic108';
import { m_Logic as rules115 } from '../src/Game115/common/GameLogic115';
import type { RetOutComb } from '../src/Game119/common/GameDef119';
import { GameLogic119 } from '../src/Game119/common/GameLogic119';
import { medianMs } from './measure';

/** Time for a frame at 120 Hz. A hint has to take less. */
const FRAME_MS = 8;

/**
 * Two triples in a row with four single cards make ten cards, the count passed to `hintAllOut`
 * below.
 */
const PLANE = cards('3x3 4x3 9d 10d Jd Qd');
const HAND_27 = cards('5x3 6x3 7x3 8x3 9x3 10x3 Jx3 Kx3 BJ BJ RJ');
const HAND_90 = cards('Ax6 2x6 3x6 4x6 5x6 6x6 7x6 8x6 9x6 10x6 Jx6 Qx6 Kx6 BJx6 RJx6');
/**
 * Dropping the first 30 cards removes the six copies each of A, 2, 3, 4 and 5.
 */
const HAND_60 = HAND_90.slice(30);
const TRUMPS =
  '10s 10s 10c 10c 10h 10h 10d 10d As As Ks Ks Qs Qs Js Js 9s 9s 8s 8s 7s 7s 6s 6s 5s 5s 4s 4s 3s';
/**
 * 29 cards from TRUMPS and four jokers make 33.
 */
const HAND_33 = cards(`${TRUMPS} BJ BJ RJ RJ`);

const rules119 = new GameLogic119();
rules119.set_key_card(cards('10s')[0]);

/** Takes the whole hand apart as a lead, and finds every play that could answer one. */
function answer119(hand: number[]) {
  const plays: RetOutComb[] = [];
  rules119.analyse_shuaipai_cards(hand, hand.length, plays);
  rules119.get_all_single_cards([...hand], hand.length, plays);
  rules119.get_all_double_cards(hand, hand.length, plays);
  // Tries each even length below the size of the hand: for 33 cards these are 4, 6 and so on up to
  // 32, which makes 15 searches.
  for (let length = 4; length < hand.length; length += 2) {
    rules119.get_all_targetliandui_cards(hand, hand.length, plays, length);
  }
  return plays;
}

const hint115 = (hand: number[]) => rules115.hintAllOut(hand, hand.length, cards('3d'), 1);

export default {
  name: 'Hints of the games with several decks',
  run: () =>
    [
      {
        label: 'kind 108, 27 cards on a plane',
        // Fresh copies keep one run from changing the cards of the next; making them is part of
        // the measured time.
        hint: () => rules108.hintAllOut([...HAND_27], 27, [...PLANE], 10, false),
      },
      { label: 'kind 115, 60 cards on a single', hint: () => hint115(HAND_60) },
      { label: 'kind 115, 90 cards on a single', hint: () => hint115(HAND_90) },
      { label: 'kind 119, 33 trumps, every answer to a throw', hint: () => answer119(HAND_33) },
    ].map(({ label, hint }) => ({ label, ms: medianMs(hint), limit: FRAME_MS })),
};
