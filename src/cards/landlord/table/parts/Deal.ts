import { set } from '../../../../base/record';
import { type Concern, reader } from '../../../../table/Concern';
import { DEALT, LANDLORDS_HAND } from '../../deck';
import {
  CMD_S_GameStart,
  GS_WK_CONFIRMLAND,
  GS_WK_PLAYING,
  SELFVIEWSEAT,
  SUB_S_GAME_START,
} from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/** The start of a hand: the deal, and the marks and bottom cards once the landlord is known. */
export class Deal implements Concern {
  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_GAME_START]: reader(CMD_S_GameStart, (start) => this.startPlay(start)),
  };

  clear() {
    this.crown(-1);
    this.table.cardMgr.resetCardTopback();
  }

  begin(cards: readonly number[]) {
    const { table } = this;
    const { announced } = table.data;
    table.hand.begin(GS_WK_CONFIRMLAND, table.isWatching);
    set(table.data, announced);
    for (const seat of table.players) {
      seat.say();
      seat.m_pImgReady.active = false;
    }
    table.clocks.stop(SELFVIEWSEAT);
    table.cardMgr.resetCardTopback();
    table.counts.show(table.chairs.map(() => DEALT));
    table.stakes.show();
    table.showRules();
    table.ownHand.deal(cards, DEALT);
  }

  private startPlay({ wCurrentUser, bBackCard }: CMD_S_GameStart) {
    const { table } = this;
    table.set_game_status(GS_WK_PLAYING);
    table.data.m_wGameStatus = SUB_S_GAME_START;
    this.showBottom(bBackCard);
    for (const seat of table.players) seat.say();
    if (wCurrentUser === table.data.GetMyChair()) table.ownTurn.begin(true);
    else table.ownTurn.show();
  }

  /**
   * Marks the landlord, who takes up the bottom cards, and all others as farmers. An unknown chair removes the
   * marks.
   */
  crown(landlord: number) {
    const { table } = this;
    const isKnown = table.seatOf(landlord) !== undefined;
    for (const chair of table.chairs) {
      const hat = chair === landlord ? 'crown' : 'straw';
      table.seatOf(chair)?.m_pHeadNode.wear(isKnown ? hat : undefined);
    }
    if (!isKnown) return;
    table.data.m_nBanker = landlord;
    table.seatOf(landlord)?.cardsLeft?.show(LANDLORDS_HAND);
  }

  /** Shows the bottom cards, which the landlord has taken. */
  showBottom(cards: readonly number[]) {
    this.table.cardMgr.setTopCard(cards);
  }
}
