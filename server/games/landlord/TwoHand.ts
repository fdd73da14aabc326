import { fill } from '../../../src/base/record';
import { faceOf } from '../../../src/cards/cards';
import { LANDLORD_DECK } from '../../../src/cards/landlord/deck';
import { TOP_MULTIPLES } from '../../../src/Game110/logic/GameDefine110';
import { GameLogic } from '../../../src/Game110/logic/GameLogic110';
import * as ids from '../../../src/Game110/logic/GameMessage110';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { showOnlookers } from './facts';
import { Hand } from './Hand';
import { type House, NO_CHAIR, NOBODY } from './House';
import { handValue } from './handValue';

const BID_SECONDS = 15;
const MOST_GRABS = 4;
const rules = new GameLogic();

/** The deck has no threes and fours. */
const house: House = {
  deck: LANDLORD_DECK.filter((card) => ![3, 4].includes(faceOf(card))),
  rules,
  records: ids,
};

/** The least value of a hand for which the server calls, and how much more it needs for each grab. */
const CALL = -33;
const GRAB = 4;

type Answer = Pick<ids.CMD_S_JiaoLand, 'bActionUser' | 'bCurrentUser'>;

/**
 * Two players call and grab the landlord's place. For each grab the farmer may keep one card more at the end.
 */
export class TwoHand extends Hand {
  private landlord = NOBODY;
  private refusals = 0;
  private grabs = 0;
  /** A random card that is shown, and the chair that holds it. */
  private marked = 0;
  private first = 0;

  constructor(table: GameTable, onEnd: (winner: number) => void) {
    super(table, house, onEnd);
  }

  /** Deals the cards. The player with the marked card is asked first. */
  start() {
    this.shuffle();
    const { table, deal, turn } = this;
    this.step = ids.SUB_S_JIAO_LAND;
    this.refusals = 0;
    this.marked = deal.hands.flat()[Math.floor(34 * table.random())];
    const first = deal.hands.findIndex((hand) => hand.includes(this.marked));
    this.first = first;
    table.tell(...this.markFact);
    table.tellEach((viewer) => {
      const dealt = { wCurrentUser: first, bCardData: deal.handsFor(viewer), bCardCount: deal.counts };
      return [ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, dealt)];
    });
    showOnlookers(table, deal);
    turn.give(first, BID_SECONDS);
  }

  protected bid(chair: number, packet?: Packet) {
    const value = handValue(this.deal.hands[chair]);
    if (this.step === ids.SUB_S_JIAO_LAND) {
      if (!packet) this.call(chair, value > CALL && this.mayCommit(chair));
      if (packet?.sub === ids.SUB_C_JIAO_LAND)
        this.call(chair, packet.read(ids.CMD_C_JiaoLand).bJiaoLand > 0);
    } else {
      const isWorthIt = value > CALL + GRAB * (1 + this.grabs);
      if (!packet) this.grab(chair, isWorthIt && !this.turn.isTrustee[chair]);
      if (packet?.sub === ids.SUB_C_QIANG_LAND)
        this.grab(chair, packet.read(ids.CMD_C_QiangLand).bQiangLand > 0);
    }
  }

  /** A player who calls after the other one has refused is landlord at once. */
  private call(chair: number, isCalled: boolean) {
    if (isCalled) this.landlord = chair;
    else this.refusals++;
    const isOver = this.refusals === 2 || (isCalled && this.refusals === 1);
    const call = { bJiaoLand: Number(isCalled) };
    this.report(chair, isOver, (more) => [
      ids.SUB_S_JIAO_LAND,
      fill(ids.CMD_S_JiaoLand, { ...call, ...more }),
    ]);
    if (isOver && !isCalled) return this.dealAnew();
    if (isCalled) this.step = ids.SUB_S_QIANG_LAND;
    this.goOn(chair, isOver);
  }

  /** Ends when a player does not grab, or at the highest number of grabs. */
  private grab(chair: number, isGrabbed: boolean) {
    if (isGrabbed) {
      this.landlord = chair;
      this.grabs++;
    }
    const isOver = !isGrabbed || this.grabs === MOST_GRABS;
    const grab = { bQiangLand: Number(isGrabbed), bQiangCount: this.grabs, bBankerUser: this.landlord };
    this.report(chair, isOver, (more) => [
      ids.SUB_S_QIANG_LAND,
      fill(ids.CMD_S_QiangLand, { ...grab, ...more }),
    ]);
    this.goOn(chair, isOver);
  }

  /**
   * Tells an answer. With the last one the landlord takes up the bottom cards; only the landlord's message
   * has them.
   */
  private report(chair: number, isOver: boolean, write: (more: Answer) => GameMessage) {
    const { deal, turn, landlord } = this;
    turn.end();
    if (isOver && landlord !== NOBODY) deal.giveBottom(landlord);
    const answer = { bActionUser: chair, bCurrentUser: isOver ? NO_CHAIR : deal.next(chair) };
    this.table.tellEach((viewer) => write({ ...answer, ...deal.crownedHand(viewer) }));
    if (isOver) showOnlookers(this.table, deal);
  }

  private goOn(chair: number, isOver: boolean) {
    if (isOver) this.startPlay(this.landlord);
    else this.turn.give(this.deal.next(chair), BID_SECONDS);
  }

  /** The farmer has won when no more cards are left than there were grabs. */
  protected override toGo(chair: number) {
    return super.toGo(chair) - (chair === this.landlord ? 0 : this.grabs);
  }

  private get factors() {
    const { grabs, bomb, spring, deal } = this;
    return { qiangBank: 1 + grabs, backCard: TOP_MULTIPLES[rules.getTopCardType(deal.bottom)], bomb, spring };
  }

  protected get multiples() {
    const worth = Object.values(this.factors).reduce((product, factor) => product * factor);
    return [worth, worth];
  }

  protected get multipleFacts(): GameMessage[] {
    const hand = { dwMultiple: this.multiples[0], bBenefitCardCount: this.grabs };
    return [[ids.SUB_S_GAMEMULINFO, fill(ids.CMD_S_GameMulInfo, hand)]];
  }

  /** The client lists bottom cards only when they raise the result. */
  protected get breakdownFact(): GameMessage {
    const { backCard, ...others } = this.factors;
    const detail = fill(ids.DetailGameMul, { ...others, backCard: backCard > 1 ? backCard : 0 });
    return [ids.SUB_S_DETAILGAMEMUL, fill(ids.CMD_S_DetailGameMul, { detailGameMul: detail })];
  }

  private get markFact(): GameMessage {
    const mark = { bFirstActionUser: this.first, bRandCard: this.marked };
    return [ids.SUB_S_FIRSTACTIONDATA, fill(ids.CMD_S_FirstActionData, mark)];
  }

  override facts(viewer: Viewer) {
    return [this.markFact, ...super.facts(viewer)];
  }

  snapshot(viewer: Viewer) {
    const { deal, turn, play } = this;
    const table = { wCurrentUser: turn.chair, bCardCount: deal.counts };
    if (!play) {
      const bidding = { wGameStatus: this.step, bCardData: deal.handsFor(viewer) };
      return fill(ids.CMD_S_StatusScore, { ...table, ...bidding });
    }
    const more = { wLandUser: this.landlord, bBackCard: deal.bottom, bCardData: deal.handFor(viewer) };
    return fill(ids.CMD_S_StatusPlay, { ...table, ...more, ...play.trick.snapshot });
  }
}
