/*
 * Lays out a hand beside its seat when the message with its cards arrives during a replay, and
 * hides all these hands again on clearing.
 */
import { sortDown } from '../../cards/cards';
import { type Concern, reader } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { SUB_S_121_MING_CARDS, struct_ming_cards } from '../logic/GameMessageGUANPAI';

/** Shows all hands in a replay. */
export class LaidOpen implements Concern {
  constructor(private readonly table: GameSceneGuanPai121) {}

  readonly plays = {
    [SUB_S_121_MING_CARDS]: reader(struct_ming_cards, (hand) => {
      const { cardMgr, data, isReplay } = this.table;
      const view = this.table.viewOf(hand._int_chair_id);
      // Outside a replay, and for chairs without a view or not marked as playing, the message has
      // no effect. Before the playing users are known, no hand is shown.
      if (!isReplay || view < 0 || !data._bool_playing_user?.[hand._int_chair_id]) return;
      // Only the first cards up to the count belong to the hand. The slice is a copy, so sorting
      // leaves the message unchanged.
      const cards = hand._byte_hand_cards.slice(0, hand._byte_hand_count);
      sortDown(cards);
      cardMgr.showVerticalShowOutCard(view, true);
      cardMgr.showVerticalOutCard(view, true, cards);
    }),
  };

  clear() {
    this.table.cardMgr.hideAllSmallCard();
  }
}
