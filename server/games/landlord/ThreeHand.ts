/*
 * Runs a three-player hand from the deal through bidding and doubling to the start of play, and
 * works out what each chair plays for. Both steps enter through `bid`, which `step` sends to
 * `offer` or to `double`; each accepted answer ends the turn, is told to the table, and then
 * passes the turn on or closes the step. `highest`, `landlord` and `doubles` are settled there and
 * later feed `stakes`, from which the multiples and the breakdown are derived.
 */
import { fill } from '../../../src/base/record';
import { LANDLORD_DECK } from '../../../src/cards/landlord/deck';
import { GameLogic } from '../../../src/GameSRDDZ/common/GameLogicSRDDZ';
import * as ids from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { showOnlookers } from './facts';
import { Hand } from './Hand';
import { type House, NO_CHAIR, NOBODY } from './House';
import { handValue } from './handValue';
import { stakesOf, worthOf } from './stakes';

const BID_SECONDS = 15;
const DOUBLE_SECONDS = 10;
const HIGHEST_BID = 3;

const house: House = { deck: LANDLORD_DECK, rules: new GameLogic(), records: ids };

/**
 * The least values of a hand for which the server bids one, two and three points, and for which it doubles.
 */
const BIDS = [-42, -36, -29];
/**
 * The comparison is strict: a value of -25 doubles, -26 does not.
 */
const DOUBLE = -26;

/** Three players bid points for the landlord's place; then each may double. */
export class ThreeHand extends Hand {
  /**
   * Zero means that nobody has bid yet. It changes only together with `landlord`, so a positive
   * value implies a known landlord.
   */
  private highest = 0;
  private landlord = NOBODY;
  private doubles = [1, 1, 1];
  /** Number of players who have answered in this step. */
  private answers = 0;

  constructor(table: GameTable, onEnd: (winner: number) => void) {
    super(table, house, onEnd);
  }

  start(first = Math.floor(ids.GAME_PLAYER * this.table.random())) {
    this.shuffle();
    this.step = ids.SUB_S_JIAO_FEN;
    // `landlord` and `doubles` need no reset for a new deal: cards are dealt anew only when nobody
    // has bid, and doubling comes after that point.
    this.highest = this.answers = 0;
    this.table.tellEach((viewer) => {
      // 17 is the size of each hand before the landlord takes up the bottom cards.
      const dealt = { wCurrentUser: first, bCardData: this.deal.handFor(viewer), bCardCount: 17 };
      return [ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, dealt)];
    });
    showOnlookers(this.table, this.deal);
    this.turn.give(first, BID_SECONDS);
  }

  /**
   * Without a packet the server answers for the chair; with one, only the message that belongs to
   * the present step counts.
   */
  protected bid(chair: number, packet?: Packet) {
    const value = handValue(this.deal.hands[chair]);
    if (this.step === ids.SUB_S_JIAO_FEN) {
      // Counts the thresholds that the hand exceeds: a value of -30 beats -42 and -36 but not -29,
      // so the wish is 2. If 2 has already been bid, the server passes with 0.
      const wish = this.mayCommit(chair) ? BIDS.filter((least) => value > least).length : 0;
      if (!packet) this.offer(chair, wish > this.highest ? wish : 0);
      if (packet?.sub === ids.SUB_C_JIAO_FEN) this.offer(chair, packet.read(ids.CMD_C_JiaoFen).bJiaoFen);
    } else {
      if (!packet) this.double(chair, value > DOUBLE && !this.turn.isTrustee[chair]);
      if (packet?.sub === ids.SUB_C_JIA_BEI) this.double(chair, packet.read(ids.CMD_C_JiaBei).bJiaBei === 1);
    }
  }

  private offer(chair: number, points: number) {
    // A bid that is too high or doesn't raise is dropped before the turn ends, so the same player
    // can still answer. Zero is a pass and gets through.
    if (points > HIGHEST_BID || (points > 0 && points <= this.highest)) return;
    if (points > 0) {
      this.highest = points;
      this.landlord = chair;
    }
    this.turn.end();
    const next = this.deal.next(chair);
    // A bid of three can't be beaten and closes the bidding at once. Otherwise the third answer
    // does: after 1, 2 and 0 the second bidder becomes landlord, although the last answer was a
    // pass.
    if (points < HIGHEST_BID && ++this.answers < ids.GAME_PLAYER) {
      this.tellBid(points, chair, { bCurrentUser: next });
      this.turn.give(next, BID_SECONDS);
    } else if (this.highest > 0) this.crown(points, chair);
    else {
      this.tellBid(points, chair, { bCurrentUser: NO_CHAIR });
      this.dealAnew(next);
    }
  }

  /** Makes the highest bidder landlord. Each player is then asked whether to double, the landlord last. */
  private crown(points: number, chair: number) {
    const { landlord, deal } = this;
    const first = deal.next(landlord);
    // The bottom cards are handed over before `tellBid`, which reads the crowned hand for each
    // viewer.
    deal.giveBottom(landlord);
    this.step = ids.SUB_S_JIA_BEI;
    // The same counter now counts the answers to doubling, so it has to start from zero again.
    this.answers = 0;
    this.tellBid(points, chair, { bCurrentUser: first, bNextAction: this.step, bBankerUser: landlord });
    showOnlookers(this.table, deal);
    this.turn.give(first, DOUBLE_SECONDS);
  }

  /** Tells the bid. Only the landlord's own message has the bottom cards. */
  private tellBid(bJiaoFen: number, bActionUser: number, next: Partial<ids.CMD_S_JiaoFen>) {
    const bid = { bJiaoFen, bActionUser, bMaxFen: this.highest, ...next };
    this.table.tellEach((viewer) => {
      const record = fill(ids.CMD_S_JiaoFen, { ...bid, ...this.deal.crownedHand(viewer) });
      return [ids.SUB_S_JIAO_FEN, record];
    });
  }

  private double(chair: number, isDoubled: boolean) {
    if (isDoubled) this.doubles[chair] = 2;
    this.turn.end();
    // The last answer names no next player. It is told before play starts, so that clients hear of
    // the final double first.
    const isOver = ++this.answers === ids.GAME_PLAYER;
    const next = isOver ? NO_CHAIR : this.deal.next(chair);
    const answer = { bJiaBei: Number(isDoubled), bActionUser: chair, bCurrentUser: next };
    this.table.tell(ids.SUB_S_JIA_BEI, fill(ids.CMD_S_JiaBei, answer));
    if (isOver) this.startPlay(this.landlord);
    else this.turn.give(next, DOUBLE_SECONDS);
  }

  protected get multiples() {
    const { landlord, bomb, spring } = this;
    // With a bid of two, the landlord on chair 1 and a double by chair 0, the worths are 4, 6 and
    // 2; a bomb factor of 2 makes them 8, 12 and 4.
    return this.stakes.map((stakes, chair) => bomb * spring * worthOf(stakes, chair === landlord));
  }

  protected get multipleFacts() {
    return this.multiples.map((dwMultiple, MulChair): GameMessage => {
      const multiple = fill(ids.CMD_S_GameMulInfo, { dwMultiple, MulChair, bShow: 1 });
      return [ids.SUB_S_GAMEMULINFO, multiple];
    });
  }

  protected get breakdownFact(): GameMessage {
    const { bomb, spring } = this;
    // The stakes are spread into the record by name, so the fields of `Stakes` must keep the names
    // that `DetailGameMul` uses.
    const detailGameMul = this.stakes.map((stakes) => fill(ids.DetailGameMul, { ...stakes, bomb, spring }));
    return [ids.SUB_S_DETAILGAMEMUL, fill(ids.CMD_S_DetailGameMul, { detailGameMul })];
  }

  private get stakes() {
    return stakesOf(this.landlord, this.highest, this.doubles);
  }

  snapshot(viewer: Viewer) {
    const { deal, turn, play } = this;
    const table = { bCardData: deal.handFor(viewer), wCurrentUser: turn.chair, wLandUser: this.landlord };
    if (play) {
      const more = { dwGameMultiple: this.multiples, bBackCard: deal.bottom, bCardCount: deal.counts };
      return fill(ids.CMD_S_StatusPlay, { ...table, ...more, ...play.trick.snapshot });
    }
    // Here `bCardCount` is the viewer's own count, while the record for play takes the counts of
    // all chairs.
    const bids = { wGameStages: this.step, bMaxFen: this.highest, bCardCount: deal.counts[viewer.chair] };
    return fill(ids.CMD_S_StatusScore, { ...table, ...bids });
  }
}
