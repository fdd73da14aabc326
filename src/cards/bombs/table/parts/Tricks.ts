import { type Concern, reader } from '../../../../table/Concern';
import { USER_STATUS_PASS } from '../../../bombCodes';
import { sortUp } from '../../../cards';
import { SUB_S_MAX_CARDS, SUB_S_OUT_CARDS, SUB_S_USER_STATUS, struct_user_status } from '../../messages';
import type { BombScene } from '../BombScene';

/** The played cards, passes, and the play to beat. */
export class Tricks implements Concern {
  /** Views whose play or pass is from before a lost line. News of the seat, or another play to beat, replaces it. */
  private readonly old = new Set<number>();

  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_OUT_CARDS]: reader(this.table.kind.records.struct_out_cards, (play) => {
      const cards = play._byte_out_cards.slice(0, Math.max(0, play._int_out_cards_count));
      const news = [Boolean(play._bool_first_out), Boolean(play._bool_last_hand)] as const;
      this.show(this.table.viewOf(play._int_chair_id), cards, news);
    }),
    [SUB_S_MAX_CARDS]: reader(this.table.kind.records.struct_max_cards, (highest) => {
      const { data, ownTurn } = this.table;
      const before = data.trick?.cards ?? [];
      data._byte_max_cards = highest._byte_max_cards;
      data._int_max_cards_chair_id = highest._int_chair_id;
      data._int_max_cards_count = Math.min(Math.max(0, highest._int_max_cards_count), data.largestPlay);
      if (!sameCards(before, data.trick?.cards ?? [])) for (const view of this.old) this.renew(view);
      // The buttons of the turn may have come before.
      if (ownTurn.isAsked) ownTurn.check();
    }),
    [SUB_S_USER_STATUS]: reader(struct_user_status, ({ _int_chair_id: chair, _int_user_status: status }) => {
      const view = this.table.viewOf(chair);
      const hasPassed = status === USER_STATUS_PASS;
      this.renew(view);
      if (hasPassed) this.endTurn(view);
      if (hasPassed && view >= 0 && !this.isSpoken(view)) this.table.soundPass(view);
      this.markPass(view, hasPassed);
    }),
  };

  clear() {
    this.old.clear();
    for (const [view, seat] of this.table.players.entries()) {
      this.table.cardMgr.showOutCard(view, false);
      seat.clear();
    }
  }

  forgetTurn() {
    for (const view of this.table.players.keys()) this.old.add(view);
  }

  /** Removes what lies before a seat since before a lost line. */
  renew(view: number) {
    if (!this.old.delete(view)) return;
    this.table.cardMgr.showOutCard(view, false);
    this.table.players[view].say();
  }

  markPass(view: number, on: boolean) {
    const seat = this.table.players[view];
    if (on) seat?.say('BuChu');
    else seat?.unsay('BuChu');
  }

  /**
   * Shows a play. The own one is often shown already. It ends the turn only in games that wait for it: in
   * others it may be an earlier play, which follows the buttons when a player comes back.
   */
  private show(view: number, cards: number[], news: readonly [isLead: boolean, isLast: boolean]) {
    const { cardMgr, kind, ownTurn, traits } = this.table;
    if (view < 0) return;
    if (this.old.delete(view)) this.table.players[view].say();
    if (cards.length === 0) return cardMgr.showOutCard(view, false);
    this.endTurn(view);
    // On a slow line the player may have pressed the pass button after this play.
    this.markPass(view, false);
    if (view === traits.ownView && kind.waitsForServer) ownTurn.end();
    if (view === traits.ownView && this.isShown(cards)) return;
    cardMgr.showOutCard(view, true, cards);
    this.table.celebrate(view, cards, ...news);
  }

  /**
   * Whether the pass was heard already, when the user pressed the button. In games that wait for the server, a
   * pass without a mark at the own seat was made by the server, and is still to be heard.
   */
  private isSpoken(view: number) {
    const { kind, players, traits } = this.table;
    return view === traits.ownView && (!kind.waitsForServer || players[view].says('BuChu'));
  }

  /**
   * Stops the clock, which would lie on the answer until its own message comes. Not the player's: who comes back may
   * hear of an earlier answer during the next turn. In a replay there is nobody to come back.
   */
  private endTurn(view: number) {
    const { clocks, isReplay, traits } = this.table;
    if (isReplay || view !== traits.ownView) clocks.stop(view);
  }

  private isShown(cards: readonly number[]) {
    const { cardMgr } = this.table;
    const shown = cardMgr.getSelfOutCardData().slice(0, cardMgr.getSelfOutCardNum());
    return sameCards(shown, cards);
  }
}

/** Whether two lists have the same cards, in any order. */
export function sameCards(some: readonly number[], others: readonly number[]) {
  const [a, b] = [some, others].map((cards) => {
    const sorted = cards.map((card) => card & 0xff);
    sortUp(sorted);
    return sorted.join();
  });
  return a === b;
}
