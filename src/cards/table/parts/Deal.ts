import { Popup } from '../../../Public/Popup';
import type { Concern } from '../../../table/Concern';
import { GS_WK_CONFIRMLAND, SELFVIEWSEAT } from '../../landlord/messages';
import type { LandlordScene } from '../LandlordScene';

/** How many cards everybody gets. */
const DEALT = 17;

/** A hand begins: everybody has cards, and nobody is the landlord yet. */
export class Deal implements Concern {
  constructor(private readonly table: LandlordScene) {}

  clear() {
    this.crown(-1);
    this.table.cardMgr.resetCardTopback();
  }

  begin(cards: readonly number[]) {
    const { table } = this;
    table.set_game_status(GS_WK_CONFIRMLAND);
    // Nobody else has pressed a button to clear it.
    if (table.isOnlooker || table.isReplay) table.Clear();
    for (const seat of table.players) {
      seat.say();
      seat.m_pImgReady.active = false;
    }
    table.clocks.stop(SELFVIEWSEAT);
    table.cardMgr.resetCardTopback();
    table.m_pSettlementLayer.part(Popup).close();
    table.counts.show(table.chairs.map(() => DEALT));
    table.stakes.show();
    table.UpdateButton();
    table.ownHand.deal(cards, DEALT);
  }

  /** Marks the landlord, and everybody else as farmers. */
  crown(landlord: number) {
    const { table } = this;
    const isKnown = table.seatOf(landlord) !== undefined;
    for (const chair of table.chairs) {
      const hat = chair === landlord ? 'crown' : 'straw';
      table.seatOf(chair)?.m_pHeadNode.wear(isKnown ? hat : undefined);
    }
    if (isKnown) table.data.m_nBanker = landlord;
  }

  /** The landlord has taken them up, and everybody sees them. */
  showBottom(cards: readonly number[]) {
    this.table.cardMgr.setTopCard(cards);
  }
}
