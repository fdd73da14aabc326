import type { LandlordScene } from '../LandlordScene';

/** A hand that is being played, as the server tells it to whoever comes. */
export interface PlayRecord {
  wLandUser: number;
  wLastOutUser: number;
  wCurrentUser: number;
  bBackCard: number[];
  bCardData: number[];
  bCardCount: number[];
  bTurnCardCount: number;
  bTurnCardData: number[];
  bIsPassCard: number[];
}

/** Somebody comes, or comes back, in the middle of a hand. */
export class Arrival {
  constructor(private readonly table: LandlordScene) {}

  enterPlay(play: PlayRecord) {
    const { table } = this;
    const { data, cardMgr } = table;
    const own = data.GetMyChair();
    const trick = play.bTurnCardData.slice(0, play.bTurnCardCount).filter(Boolean);
    Object.assign(data, { m_bTurnCardCount: trick.length, m_bOutCard: trick });
    table.deal.crown(play.wLandUser);
    table.deal.showBottom(play.bBackCard);
    table.counts.show(play.bCardCount);
    table.ownHand.show(play.bCardData, play.bCardCount[own] ?? 0);
    if (trick.length > 0) cardMgr.showOutCard(table.viewOf(play.wLastOutUser), true, trick);
    for (const chair of table.chairs) {
      if (play.bIsPassCard[chair] && chair !== play.wCurrentUser) table.seatOf(chair)?.say('BuChu');
    }
    if (play.wCurrentUser === own) table.ownTurn.begin(trick.length === 0);
    else table.ownTurn.show();
  }
}
