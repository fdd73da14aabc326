import { BiTypeEnum } from '../../../src/Game119/common/GameDef119';
import type { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import { findPlays } from '../../../src/Game119/common/hints119';
import {
  cardsOf,
  followOf,
  ofClass,
  pairsOf,
  tractorsOf,
  without,
} from '../../../src/Game119/common/plays119';
import { judge, type Trick } from '../../../src/Game119/common/trick119';

/** What the server knows when it plays for a player. */
export interface Situation {
  logic: GameLogic119;
  hand: readonly number[];
  /** The trick to answer; undefined for a lead. */
  trick?: Trick;
  isPartnersTrick: boolean;
  /** Points in the trick. */
  points: number;
  /** Whether this is the last play of the trick. */
  isLast: boolean;
}

const ACE = 14;
/** What cards cost and points bring when plays are compared: a trump costs more than any other card. */
const TRUMP = 12;
const POINT = 0.4;

export function choosePlay(situation: Situation) {
  const { trick } = situation;
  return trick ? chooseFollow(situation, trick) : chooseLead(situation);
}

/** Prefers aces, pairs and tractors; else leads a low card without points. */
function chooseLead({ logic, hand }: Situation) {
  const suits = [0, 1, 2, 3].map((color) => hand.filter((card) => logic.get_card_sort_color(card) === color));
  const groups = [...suits, hand.filter((card) => logic.isTrump(card))];
  const leads = groups.flatMap((group) => [
    ...[8, 6, 4].flatMap((length) => tractorsOf(logic, group, length)),
    ...pairsOf(logic, group),
    ...group.map((card) => [card]),
  ]);
  const value = (play: readonly number[]) => {
    const [card] = play;
    const rank = logic.get_card_size(card);
    if (play.length > 2) return 30 + play.length + rank / 20;
    if (play.length === 2) return (logic.isTrump(card) ? 8 : 12) + rank / 2;
    if (rank === ACE && !logic.isTrump(card)) return 22;
    return 14 - rank / 2 - (logic.isTrump(card) ? 4 : 0) - (logic.is_wsk_card(card) ? 6 : 0);
  };
  return best(leads, value);
}

/**
 * Wins tricks with points as cheaply as possible. Gives points to the partner's trick, and none to the
 * opponents'.
 */
function chooseFollow(situation: Situation, trick: Trick) {
  const { logic, isPartnersTrick, points, isLast } = situation;
  const plays = follows(situation, trick);
  const pointsIn = (play: number[]) => logic.get_score_from_wsk(play, play.length);
  const cost = (play: readonly number[]) => play.reduce((sum, card) => sum + worth(logic, card), 0);
  const wins = plays.filter(
    (play) => judge(logic, trick, followOf(logic, trick.lead, play)).type !== BiTypeEnum.BiType_None,
  );
  const isWorthIt = points > 0 || isLast || wins.some((play) => !logic.isTrump(play[0]));
  if (!isPartnersTrick && wins.length > 0 && isWorthIt)
    return best(wins, (play) => pointsIn(play) * POINT - cost(play));
  const gift = isPartnersTrick ? POINT * 4 : -POINT * 4;
  return best(plays, (play) => gift * pointsIn(play) - cost(play));
}

const worth = (logic: GameLogic119, card: number) =>
  logic.isTrump(card) ? TRUMP + logic.get_card_power(card) : logic.get_card_size(card);

/**
 * The plays that the rules allow: those of the hints; without the led suit, trumps or the cheapest other
 * cards.
 */
function follows({ logic, hand, isPartnersTrick }: Situation, { lead }: Trick) {
  const count = lead.singlecardscount;
  const led = ofClass(logic, hand, lead.maxcard);
  if (led.length >= count) return findPlays(logic, hand, lead).map(cardsOf);
  const others = without(logic, [...hand], led);
  const points = (card: number) => logic.get_score_from_wsk([card], 1) * (isPartnersTrick ? -2 : 2);
  others.sort((a, b) => worth(logic, a) + points(a) - worth(logic, b) - points(b));
  const thrown = [...led, ...others.slice(0, count - led.length)];
  return led.length > 0 ? [thrown] : [thrown, ...trumpsLike(logic, hand, count)];
}

function trumpsLike(logic: GameLogic119, hand: readonly number[], count: number) {
  const trumps = hand.filter((card) => logic.isTrump(card));
  if (count === 1) return trumps.map((card) => [card]);
  return count === 2 ? pairsOf(logic, trumps) : tractorsOf(logic, trumps, count);
}

/** The play with the highest value; the first of equals. */
function best(plays: readonly number[][], value: (play: number[]) => number) {
  const values = plays.map(value);
  return plays[values.indexOf(Math.max(...values))];
}
