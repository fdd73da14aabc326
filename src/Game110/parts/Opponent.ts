import { type Concern, reader } from '../../table/Concern';
import type ERDDZScene from '../ERDDZScene';
import { Audio_Type } from '../logic/GameDefine110';
import * as ids from '../logic/GameMessage110';

/** Number of remaining cards from which the players are warned. */
const FEW = 2;
/** Seconds for which a pass stays visible when the next trick begins. */
const passSeconds = 0.6;

/** The opponent's hand, and the warnings about few cards. */
export class Opponent implements Concern {
  /** Numbers of cards by chair, as last sent. */
  private counts: number[] = [];

  constructor(private readonly table: ERDDZScene) {}

  readonly plays = {
    [ids.SUB_S_HANDCARDCOUNT]: reader(ids.CMD_S_HandCardCount, ({ bHandCardCount, bHandCard }) => {
      for (const [chair, count] of bHandCardCount.entries()) {
        if (count !== this.counts[chair]) this.warn(chair, count);
      }
      this.counts = bHandCardCount;
      this.show(bHandCard[this.chair], bHandCardCount[this.chair]);
    }),
    [ids.SUB_S_GAME_START]: () => this.markConceded(),
    [ids.SUB_S_PASS_CARD]: reader(ids.CMD_S_PassCard, ({ bNewTurn }) => {
      if (!bNewTurn) return;
      this.table.cardMgr.hideAllCard();
      this.table.scheduleOnce(this.forgetPass, passSeconds);
    }),
  };

  clear() {
    this.table.cardMgr.resetOtherHand();
    this.table.cardMgr.hideFreeCard();
    this.table.cardMgr.reSetOtherGray();
  }

  get chair() {
    return 1 - this.table.data.GetMyChair();
  }

  deal(cards: readonly number[]) {
    this.table.cardMgr.setOtherHandCards(cards, cards.length, true);
  }

  /** Shows the opponent's hand. */
  show(cards: readonly number[] = [], count = 0) {
    this.markConceded();
    this.table.cardMgr.setOtherHandCards(cards.slice(0, count), count);
  }

  /** Darkens the cards that the landlord concedes to the farmer. Their number may come after the hands. */
  markConceded() {
    const { cardMgr, data, isInPlay } = this.table;
    const isFarmer = data.m_nBanker === data.GetMyChair();
    cardMgr.setOtherGray(isFarmer && isInPlay ? data.m_nBenefitCardCount : 0);
  }

  private readonly forgetPass = () => {
    for (const seat of this.table.players) seat.unsay('BuChu');
  };

  private warn(chair: number, count: number) {
    const { sounds } = this.table;
    const user = this.table.get_user_data(chair);
    if (user && count > 0 && count <= FEW)
      sounds.playEffect(Audio_Type.Audio_Warn, count, user.cbGender, 0, 0);
  }
}
