import type { WireRecord } from '../../../../base/record';
import { type RecordType, readBody } from '../../../../base/socket/bodies';
import type { LandlordScene } from '../LandlordScene';
import { DEALT } from './Deal';

/** A hand that is being played, as the server tells it to whoever comes. */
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

/** A table as it stands is told in a record of exactly that size, or not at all. */
export const snapshot = <R extends WireRecord>(type: RecordType<R>, view: DataView, size: number) =>
  size === type.fieldSize ? readBody(type, view, size) : undefined;

/** Somebody comes, or comes back, in the middle of a hand. */
export class Arrival {
  constructor(private readonly table: LandlordScene) {}

  /** The landlord is still sought, and nobody has played a card. */
  enterSeeking(cards: readonly number[], count: number) {
    const { table } = this;
    table.counts.show(table.chairs.map(() => DEALT));
    table.ownHand.show(cards, count);
    table.places.everybodyPlays();
  }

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
    if (play.wCurrentUser === own) table.ownTurn.begin(trick.length === 0, true);
    else table.ownTurn.show();
  }
}
