import { longestAfterFirst } from '../../cards/landlord/lineToRaise';
import type { Concern } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { m_Logic } from '../logic/GameLogicGUANPAI';
import { rules121 } from '../logic/rules121';

/** Who slides over more cards than a line has keeps only the line raised; the next slide stays as it is. */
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

/** Triples without their wings may be on their way to a plane. */
const isPlay = (cards: readonly number[], held: number) =>
  rules121.typeOf({ cards, isLast: cards.length === held }) > 0 || m_Logic.cardsToCombo(cards) !== null;

/** Pairs go before single cards. */
function longestLine(chosen: readonly number[]) {
  const pairs = m_Logic.getAllHintDoubleLine([...chosen]);
  return longestAfterFirst(pairs.length > 0 ? pairs : m_Logic.getAllHintOneLine([...chosen]))?.cards;
}
