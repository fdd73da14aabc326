import { set, type WireRecord } from '../../../../base/record';
import { type RecordType, readBody } from '../../../../base/socket/bodies';
import { DEALT } from '../../deck';
import type { LandlordScene } from '../LandlordScene';

/** The state of a hand that is being played, for a user who enters or comes back. */
interface PlayRecord {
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

/** Reads the state of a table. Undefined if the body has another size than the record. */
export const snapshot = <R extends WireRecord>(type: RecordType<R>, view: DataView, size: number) =>
  size === type.fieldSize ? readBody(type, view, size) : undefined;

/** Shows the table to a user who enters or comes back during a hand. */
export class Arrival {
  constructor(private readonly table: LandlordScene) {}

  /** Shows a hand whose landlord is still being chosen, so that no card has been played. */
  enterSeeking(cards: readonly number[], count: number) {
    const { table } = this;
    table.counts.show(table.chairs.map(() => DEALT));
    table.ownHand.show(cards, count);
  }

  enterPlay(play: PlayRecord) {
    const { table } = this;
    const { data, cardMgr } = table;
    const own = data.GetMyChair();
    const trick = play.bTurnCardData.slice(0, play.bTurnCardCount).filter(Boolean);
    set(data, { m_bTurnCardCount: trick.length, m_bOutCard: trick });
    table.deal.crown(play.wLandUser);
    table.deal.showBottom(play.bBackCard);
    table.counts.show(play.bCardCount);
    table.ownHand.show(play.bCardData, play.bCardCount[own] ?? 0);
    if (trick.length > 0) cardMgr.showOutCard(table.viewOf(play.wLastOutUser), true, trick);
    for (const chair of table.chairs) {
      if (play.bIsPassCard[chair] && chair !== play.wCurrentUser) table.seatOf(chair)?.say('BuChu');
    }
    if (play.wCurrentUser === own) table.ownTurn.begin(trick.length === 0, true);
    else table.ownTurn.show();
  }
}
