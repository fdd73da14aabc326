/*
 * Builds the messages that show hands and card counts, and sends them out. Each is made per
 * viewer, because the cards in it depend on who looks; the deal is only read, so callers must
 * change it before they call.
 */
import { fill } from '../../../src/base/record';
import {
  CMD_S_LookOnData,
  SUB_S_HANDCARDCOUNT,
  SUB_S_LOOKONDATA,
} from '../../../src/cards/landlord/messages';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import type { Deal } from './Deal';
import type { House } from './House';

/** The number of cards in each hand, and the viewer's own cards. */
export function countsFact(deal: Deal, { records }: House, viewer: Viewer): GameMessage {
  // The record comes from the house, since the two games bring their own message modules; the
  // onlookers' record is shared.
  const hands = { bHandCardCount: deal.counts, bHandCard: deal.handsFor(viewer) };
  return [SUB_S_HANDCARDCOUNT, fill(records.CMD_S_HandCardCount, hands)];
}

/** The hand that an onlooker sees. */
export function lookFact(deal: Deal, viewer: Viewer): GameMessage {
  const bCardCount = deal.hands[viewer.chair].length;
  const look = { bCardData: deal.handFor(viewer), bCardCount, bAllow: Number(viewer.seesCards) };
  return [SUB_S_LOOKONDATA, fill(CMD_S_LookOnData, look)];
}

/**
 * Players get undefined here instead of a message, so only onlookers are addressed.
 */
export const showOnlookers = (table: GameTable, deal: Deal) =>
  table.tellEach((viewer) => (viewer.isOnlooker ? lookFact(deal, viewer) : undefined));

export function showHands(table: GameTable, deal: Deal, house: House) {
  table.tellEach((viewer) => countsFact(deal, house, viewer));
  showOnlookers(table, deal);
}
