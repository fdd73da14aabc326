/*
 * Runs the card play of a hand, from the banker's first lead until the winner of a trick has no
 * cards left. A play comes in through receive or answerFor; both end in play, which takes the
 * cards from the hand, adds them to the open trick and tells the table. While chairs are still to
 * play, the turn passes on; after the last one, takeTrick runs with a short delay, counts the
 * points and lets the winner lead. The open trick, the one before and the caught points are the
 * state from which facts rebuilds the table for someone who enters.
 */
import { fill } from '../../../src/base/record';
import { mayFollow } from '../../../src/Game119/common/follow119';
import {
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  CardType_SHUAI_PAI,
  GAME_STATUS_OUTCARD,
} from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import { leadOf } from '../../../src/Game119/common/plays119';
import type { Packet } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';
import { bottomFact, buttons, handFact, playFact, scoreFact, showOpenly } from './facts';
import type { Hand } from './Hand';
import { OpenTrick } from './OpenTrick';
import type { Phase } from './Phase';
import { choosePlay } from './playing';
import { beatablePart } from './throws';

export const FIRST_SECONDS = 30;
export const TURN_SECONDS = 20;
/** Seconds for which the whole trick lies on the table. */
const TRICK_SECONDS = 1.2;
/** With so many points the banker's opponents have won. */
const TO_CATCH = 80;

/** The play of the tricks, until the hands are empty. */
export class Tricks implements Phase {
  readonly status = GAME_STATUS_OUTCARD;
  /**
   * The initializer reads the hand given to the constructor, so parameter properties must be
   * assigned before field initializers run.
   */
  trick = new OpenTrick(this.hand.logic);
  /**
   * Undefined during the first trick; facts then leaves out the past trick.
   */
  private before?: OpenTrick;
  /** Points that the banker's opponents have caught. */
  caught = 0;

  constructor(
    private readonly hand: Hand,
    private readonly banker: number,
    private readonly onEnd: (lastWinner: number, caught: number) => void,
  ) {}

  start() {
    const { table } = this.hand;
    // For viewers other than the banker the list is empty, so its first element is undefined and
    // they have nothing to receive.
    table.tellEach((viewer) => this.buriedFacts(viewer)[0]);
    table.tell(...this.trumpsFact);
    this.give(this.banker, FIRST_SECONDS);
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub !== ids.SUB_S_OUT_CARDS) return;
    const { _byte_out_cards, _int_out_cards_count } = packet.read(ids.struct_out_cards);
    // A negative count would make slice cut from the end: -1 would keep all cards but the last.
    // Clamped to 0 it gives an empty play, which isLegal refuses.
    const cards = _byte_out_cards.slice(0, Math.max(0, _int_out_cards_count));
    if (this.hand.waits.isOpenTo(chair) && this.isLegal(chair, cards)) this.play(chair, cards);
    else this.giveBack(chair);
  }

  answerFor(chair: number) {
    const { logic, cards, roles, table } = this.hand;
    const { toAnswer, best, points, count } = this.trick;
    // The result goes to play without passing isLegal, so choosePlay must return cards that the
    // rules allow. With four chairs, a count of 3 marks the last play.
    const play = choosePlay({
      logic,
      trick: toAnswer,
      hand: cards.hands[chair],
      isPartnersTrick: toAnswer !== undefined && roles.areFriends(chair, best),
      points,
      isLast: count === table.chairs - 1,
    });
    this.play(chair, play, true);
  }

  facts(viewer: Viewer): GameMessage[] {
    const { cards, key } = this.hand;
    return [
      handFact(cards, viewer, key),
      ...this.buriedFacts(viewer),
      this.trumpsFact,
      ...(this.before ? [this.before.pastFact] : []),
      scoreFact(this.caught),
      ...this.trick.facts,
      ...this.trick.playFacts,
    ];
  }

  /** The buttons of the player in turn; all other viewers get none. */
  offer({ chair, isOnlooker }: Viewer): GameMessage[] {
    const isOwn = !isOnlooker && this.hand.waits.isOpenTo(chair);
    return [buttons(isOwn ? BUTTON_POWER_OUTCARD | BUTTON_POWER_HINT : 0)];
  }

  private give(chair: number, seconds = TURN_SECONDS) {
    // The offers must follow the question, because offer shows buttons only to a chair that is
    // already being asked.
    for (const fact of this.trick.facts) this.hand.table.tell(...fact);
    this.hand.waits.ask(chair, seconds);
    this.hand.tellOffers();
  }

  private isLegal(chair: number, played: number[]) {
    const { logic, cards } = this.hand;
    const { lead } = this.trick;
    if (played.length === 0 || !cards.holds(chair, played)) return false;
    // A follower is held to the lead; a leader may choose freely within one color.
    return lead
      ? mayFollow(logic, lead, cards.hands[chair], played)
      : logic.is_one_color(played, played.length);
  }

  /**
   * Refuses a play, also one out of turn. The client has already laid down the cards, so the player gets the true state
   * again.
   */
  private giveBack(chair: number) {
    const { cards, key, waits } = this.hand;
    // A player who has not yet played in this trick gets an empty play, in place of the cards laid
    // down.
    this.hand.tellTo(chair, (viewer) => [
      ...this.trick.facts,
      playFact(chair, this.trick.plays[chair] ?? [], true),
      handFact(cards, viewer, key),
      ...waits.clocks,
      ...this.offer(viewer),
    ]);
  }

  private play(chair: number, chosen: readonly number[], isAutomatic = false) {
    const { table, cards, waits } = this.hand;
    waits.answered(chair);
    // Must be read before the trick takes the cards, since that sets the lead.
    const isLead = !this.trick.lead;
    // Decided before any card leaves the hand, because a stopped throw costs the leader only the
    // part returned here.
    const forced = isLead ? this.stopThrow(chair, chosen) : undefined;
    const played = forced ?? chosen;
    cards.take(chair, played);
    // After an automatic or shortened play the player's client cannot know which cards are gone,
    // so the hand is sent to the player too.
    if (isAutomatic || forced) this.hand.tellHands(chair);
    else this.hand.tellOnlookers(chair);
    table.tell(...this.trick.take(chair, played));
    if (isLead) {
      table.tell(
        ids.SUB_S_GAME_CLEAR_COUT_CARDS,
        fill(ids.struct_clear_outcards, { _byte_out_chiar: chair }),
      );
    }
    table.tell(...playFact(chair, played));
    table.tell(...this.trick.bestFact);
    // Only the banker's own play can change this number, and it is counted from the hand after the
    // cards were taken.
    if (chair === this.banker) table.tell(...this.trumpsFact);
    showOpenly(table, cards, chair);
    // Nobody is asked during the delay, so a play that arrives then is given back.
    if (this.trick.count < table.chairs) this.give(this.hand.next(chair));
    else table.after(TRICK_SECONDS, () => this.takeTrick());
  }

  /**
   * Checks the lead of several parts at once. If another player can beat one of them, the leader pays a fine
   * and plays only that part. Undefined if the lead stands.
   */
  private stopThrow(chair: number, played: readonly number[]) {
    const { table, logic, cards } = this.hand;
    const lead = leadOf(logic, played);
    const others = cards.hands.filter((_, other) => other !== chair);
    const part = lead.cardtype === CardType_SHUAI_PAI && beatablePart(logic, lead, others);
    if (!part) return undefined;
    // The leader pays one unit to each other player: with four hands the amounts are -3, 1, 1 and
    // 1, which add up to zero.
    const _int_gold = table.book(cards.hands.map((_, other) => (other === chair ? -others.length : 1)));
    table.tell(ids.SUB_S_AWARD, fill(ids.struct_award, { _int_lose_chiar: chair, _int_gold }));
    for (const other of cards.hands.keys()) table.tellPurse(other);
    return part;
  }

  private takeTrick() {
    const { table, logic, cards, roles } = this.hand;
    const { best, points, pastFact } = this.trick;
    // Points count only when the banker's opponents win the trick.
    const won = roles.isBankers(best) ? 0 : points;
    // Compared before the total changes, so it is true for one trick at most: 70 caught and 15 won
    // give 85 and true, while the next trick starts from 85 and gives false.
    const isPast80 = this.caught < TO_CATCH && this.caught + won >= TO_CATCH;
    this.caught += won;
    this.before = this.trick;
    this.trick = new OpenTrick(logic);
    table.tell(...pastFact);
    table.tell(...scoreFact(this.caught, won, isPast80));
    // The winner's empty hand ends the play; the total passed on already includes this trick.
    if (cards.hands[best].length > 0) this.give(best);
    else this.onEnd(best, this.caught);
  }

  /** The number of trumps in the banker's hand, which all players may know. */
  private get trumpsFact(): GameMessage {
    const { logic, cards } = this.hand;
    const trumps = cards.hands[this.banker].filter((card) => logic.isTrump(card));
    const count = { _int_chair_id: this.banker, _int_zhu_cnt: trumps.length };
    return [ids.SUB_S_SHOW_ZHU_CNT, fill(ids.struct_zhu_cnt, count)];
  }

  /** The buried cards, which the banker may look at again. */
  private buriedFacts({ chair, seesCards }: Viewer): GameMessage[] {
    return chair === this.banker && seesCards ? [bottomFact(chair, this.hand.cards.bottom)] : [];
  }
}
