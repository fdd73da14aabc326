/*
 * Puts undealt cards and other players' hands on the table. Undealt cards arrive by two messages
 * that share one display, the second of which counts only in a replay. Open hands are also limited
 * to replays, and move the amounts at the sides out of their way. Clearing hides all these nodes
 * again.
 */
import { frameName, sortDown } from '../../cards/cards';
import { type Concern, reader } from '../../table/Concern';
import {
  SUB_S_LEFT_CARDS,
  SUB_S_MING_CARDS,
  SUB_S_REPLY_FP_CARDS,
  struct_fp_cards,
  struct_ming_cards,
  struct_replay_fp_cards,
} from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';
import { gainsOverHands } from '../nodes';

/** Shows the cards that were not dealt, and in a replay all hands. */
export class LaidOpen implements Concern {
  constructor(private readonly table: GameScene108) {}

  readonly plays = {
    [SUB_S_LEFT_CARDS]: reader(struct_fp_cards, ({ _byte_left_cards }) => this.showRest(_byte_left_cards)),
    [SUB_S_REPLY_FP_CARDS]: reader(struct_replay_fp_cards, ({ _byte_replay_fp_cards }) => {
      if (this.table.isReplay) this.showRest(_byte_replay_fp_cards);
    }),
    [SUB_S_MING_CARDS]: reader(struct_ming_cards, (hand) => {
      const view = this.table.viewOf(hand._int_chair_id);
      // A chair without a seat in view gives a negative number and is skipped.
      if (!this.table.isReplay || view < 0) return;
      // The list has a fixed length of 27, so the count cuts off the unused end. The slice is a
      // new list, which leaves the message unchanged by sorting.
      const cards = hand._byte_hand_cards.slice(0, hand._byte_hand_count);
      sortDown(cards);
      this.table.cardMgr.set_ming_cards(view, cards, cards.length);
      const { node } = this.table.amounts[view];
      // Views 1 and 3 have a special place; the others keep the one they have.
      node.align = gainsOverHands[view] ?? node.align;
      node.realign();
    }),
  };

  clear() {
    const { m_pImageFPBg, cardMgr } = this.table;
    for (const node of [m_pImageFPBg, cardMgr.handNode0, cardMgr.handNode1, cardMgr.handNode3]) {
      node.active = false;
    }
  }

  /** Shows these cards; unknown ones lie face down. */
  private showRest(cards: readonly number[]) {
    const { m_pImageFPBg, m_pImageFP, m_pGameSpriteAtlas } = this.table;
    // Goes by the pictures rather than the cards, so a place whose card is 0 or absent also gets a
    // picture.
    for (const [place, sprite] of m_pImageFP.entries()) {
      sprite.picture = m_pGameSpriteAtlas(cards[place] ? frameName(cards[place]) : '3e');
    }
    // Shown last, when every picture has been set.
    m_pImageFPBg.active = true;
  }
}
