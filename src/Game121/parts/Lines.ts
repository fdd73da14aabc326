import { longestAfterFirst } from '../../cards/landlord/lineToRaise';
import type { Concern } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { m_Logic } from '../logic/GameLogicGUANPAI';
import { rules121 } from '../logic/rules121';

/** Reduces a selection with too many cards to the line within it. The next selection is left unchanged. */
export class Lines implements Concern {
  constructor(private readonly table: GameSceneGuanPai121) {}

  load() {
    this.table.node.on('touchCards', () => this.seleceCard(), this);
  }

  seleceCard() {
    const { cardMgr } = this.table;
    const chosen = cardMgr.getSelectCard();
    if (chosen.length === 0 || cardMgr.canJumpLine || isPlay(chosen, cardMgr.getSelfCardNum())) return;
    const line = longestLine(chosen);
    if (!line) return;
    cardMgr.clearAllCardUpEx();
    cardMgr.canJumpLine = true;
    cardMgr.setCardsUp(line, true);
  }
}

/** Whether the cards are a play. Triples without wings count, because they may become a plane. */
const isPlay = (cards: readonly number[], held: number) =>
  rules121.typeOf({ cards, isLast: cards.length === held }) > 0 || m_Logic.cardsToCombo(cards) !== null;

/** The longest line within the chosen cards, preferably of pairs. */
function longestLine(chosen: readonly number[]) {
  const pairs = m_Logic.getAllHintDoubleLine([...chosen]);
  return longestAfterFirst(pairs.length > 0 ? pairs : m_Logic.getAllHintOneLine([...chosen]))?.cards;
}
