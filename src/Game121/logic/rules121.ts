import type { BombRules, Play } from '../../cards/bombs/BombRules';
import { CardTypeEnum, RetOutComb } from './GameDefineGUANPAI';
import { m_Logic } from './GameLogicGUANPAI';

/** The play that the cards form. Its type is 0 if they are not a valid play. */
export function recognised({ cards, isLast }: Play) {
  const play = new RetOutComb();
  m_Logic.get_card_type([...cards], cards.length, play, isLast);
  return play;
}

/** Types that are played as a whole if they are the rest of the hand. */
const wholeHands: readonly CardTypeEnum[] = [
  CardTypeEnum.CT_121_SINGLE,
  CardTypeEnum.CT_121_DOUBLE,
  CardTypeEnum.CT_121_SHUN_ZI,
  CardTypeEnum.CT_121_LIAN_DUI,
  CardTypeEnum.CT_121_FOUR_BOMB,
  CardTypeEnum.CT_121_THREE_2_BOMB,
];

/**
 * Hints for a lead: the whole rest of the hand if it is one play, or else single cards. Bombs are only
 * offered if there is nothing else.
 */
function leads(hand: readonly number[]) {
  const whole = recognised({ cards: hand, isLast: true });
  const bombs: RetOutComb[] = [];
  m_Logic.get_all_targetbomb_four_cards(new RetOutComb(), [...hand], hand.length, bombs);
  const isLastTriple = whole.cardtype === CardTypeEnum.CT_121_SAN_DAI_ER && bombs.length === 0;
  if (isLastTriple || wholeHands.includes(whole.cardtype)) return [whole];
  const singles: RetOutComb[] = [];
  m_Logic.get_all_single_cards(new RetOutComb(), [...hand], hand.length, singles);
  return singles.length ? singles : bombs;
}

const cardsOf = ({ singlecards, singlecardscount }: RetOutComb) => singlecards.slice(0, singlecardscount);

/** The plays that beat the trick. A plane that its wings would make longer gets others. */
function answers(hand: readonly number[], trick: Play) {
  const plays: RetOutComb[] = [];
  m_Logic.get_all_hint_comb_list(hand, hand.length, recognised(trick), plays);
  const beats = (cards: number[]) => rules121.beats({ cards, isLast: cards.length === hand.length }, trick);
  return plays.flatMap((play) => {
    const cards = cardsOf(play);
    return beats(cards) ? [cards] : [m_Logic.withShortWings(play, hand)].filter(beats);
  });
}

/** The rules in the form for table and server. */
export const rules121: BombRules = {
  firstBomb: CardTypeEnum.CT_121_FOUR_BOMB,
  typeOf: (play) => recognised(play).cardtype,
  beats: (play, trick) => m_Logic.compare_tow_comb_cards(recognised(play), recognised(trick)),
  hints: (hand, trick) => (trick ? answers(hand, trick) : leads(hand).map(cardsOf)),
};
