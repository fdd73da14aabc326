import { groupsOf } from '../../../src/cards/cards';
import { MAX_PLAYER } from '../../../src/Game108/common/GameDefine108';
import { m_Logic } from '../../../src/Game108/common/GameLogic108';

/** That many equal cards are a bomb, which is kept for later. */
const BOMB = MAX_PLAYER;
const longest = { straight: 12, pairs: 12, triples: 5 };

const down = (from: number, to: number) => Array.from({ length: from - to + 1 }, (_, i) => from - i);

/**
 * Leads for a bot, best first: plays with the lowest card that get rid of many cards at once, but no bombs.
 */
export function leads(hand: readonly number[]) {
  const loose = groupsOf(hand).filter((group) => group.length < BOMB && !m_Logic.isJoker(group[0]));
  const cards = loose.flat();
  const [lowest] = cards;
  if (lowest === undefined) return [];
  const count = cards.length;
  const lines = [
    ...down(longest.triples, 2).flatMap((size) => m_Logic.get_all_targetfeiji_cards(cards, count, size)),
    ...down(longest.pairs, 3).flatMap((size) => m_Logic.get_all_targetliandui_cards(cards, count, size)),
    ...down(longest.straight, 7).flatMap((size) => m_Logic.get_all_targetshunzi_cards(cards, count, size)),
    ...m_Logic.get_all_sandaier_cards(cards, count),
    loose[0],
  ];
  return lines.filter(
    (line) =>
      line.includes(lowest) && m_Logic.get_card_type([...line], line.length, line.length === hand.length) > 0,
  );
}
