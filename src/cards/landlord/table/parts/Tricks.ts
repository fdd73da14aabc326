/*
 * Turns the server's two messages about a player's move into what the table shows and plays as
 * sound. Both routes drop a message whose chair has no seat, then stop that player's clock, update
 * the speech and the cards at their place, and end the own turn if the move was the user's. Both
 * then pass the turn on through `goOn`.
 */
import { type Concern, reader } from '../../../../table/Concern';
import { CMD_S_OutCard, CMD_S_PassCard, SELFVIEWSEAT, SUB_S_OUT_CARD, SUB_S_PASS_CARD } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/** The played cards, and passes. */
export class Tricks implements Concern {
  constructor(private readonly table: LandlordScene) {}

  /**
   * Zero bytes are dropped, so a `bCardData` of [3, 4, 0, 0] reaches `play` as two cards.
   */
  readonly plays = {
    [SUB_S_OUT_CARD]: reader(CMD_S_OutCard, ({ bCardData, wOutCardUser, wCurrentUser }) =>
      this.play(bCardData.filter(Boolean), wOutCardUser, wCurrentUser),
    ),
    [SUB_S_PASS_CARD]: reader(CMD_S_PassCard, ({ bNewTurn, wPassUser, wCurrentUser }) =>
      this.pass(wPassUser, wCurrentUser, bNewTurn !== 0),
    ),
  };

  clear() {
    this.table.cardMgr.hideAllCard();
    for (const seat of this.table.players) seat.clear();
  }

  private play(cards: number[], chair: number, next: number) {
    const { table } = this;
    const seat = table.seatOf(chair);
    if (!seat) return;
    const view = table.viewOf(chair);
    table.clocks.stop(view);
    seat.say();
    if (view === SELFVIEWSEAT) {
      table.ownTurn.end();
      table.ownHand.take(cards);
    }
    table.data.m_bOutCard = cards;
    table.cardMgr.showOutCard(view, true, cards);
    // A `next` without a seat marks the last play of the hand; `goOn` then returns without
    // starting a turn.
    table.moments.show(view, cards, table.seatOf(next) === undefined);
    this.goOn(next, false);
    this.speak(chair, cards);
  }

  private pass(chair: number, next: number, isNewTurn: boolean) {
    const { table } = this;
    const seat = table.seatOf(chair);
    if (!seat) return;
    const view = table.viewOf(chair);
    table.clocks.stop(view);
    seat.say('BuChu');
    table.cardMgr.showOutCard(view, false);
    if (view === SELFVIEWSEAT) {
      table.cardMgr.lowerAll(true);
      table.ownTurn.end();
    }
    // After a new turn the next player leads freely, whereas `play` passes false because its cards
    // have to be beaten.
    this.goOn(next, isNewTurn);
    const user = table.get_user_data(chair);
    if (user) table.sounds.playEffect(table.kind.heard.Audio_Pass, 0, user.cbGender, 0, 0);
  }

  /** Clears the place of the next player, and begins the own turn. */
  private goOn(chair: number, isLead: boolean) {
    const { table } = this;
    const seat = table.seatOf(chair);
    if (!seat) return;
    seat.unsay('BuChu');
    table.cardMgr.showOutCard(table.viewOf(chair), false);
    if (chair === table.data.GetMyChair()) table.ownTurn.begin(isLead);
  }

  private speak(chair: number, cards: readonly number[]) {
    const { rules, heard } = this.table.kind;
    const user = this.table.get_user_data(chair);
    // Only the first reading picks the sound. Cards without a reading, or a chair without user
    // data, stay silent.
    const [reading] = rules.getAllCombs([...cards]);
    if (!user || !reading) return;
    const size = rules.getCardSize(reading.key_card);
    this.table.sounds.playEffect(heard.Audio_Card, reading.type, user.cbGender, size, cards.length);
  }
}
