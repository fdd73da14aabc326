import { fill } from '../../../src/base/record';
import * as shared from '../../../src/mahjong/messages';
import * as ids from '../../../src/mahjong/subIds';
import { ComboMah } from '../../../src/mahjong/tableRecords';
import { LIE_MAH_BACK } from '../../../src/mahjong/tiles';
import type { GameMessage, Viewer } from '../TableGame';
import type { Deal, Offer } from './Deal';
import type { PowerRecord } from './MahjongKind';

const CLOCK_ID = 1;
/** Clients have places for so many discards; with few players a row can grow longer. */
const DISCARDS_SHOWN = 30;

/** A player's question, as one viewer at the table sees it. */
export interface Question {
  viewer: Viewer;
  chair: number;
  /** What the player may do. It is also set while the server answers in the player's place. */
  power?: PowerRecord;
  /** Whether the player can still answer. */
  isOpen: boolean;
  secondsLeft: number;
}

type QuestionFact = (question: Question) => GameMessage | undefined;

/**
 * Makes the messages about the table. Each one tells the whole present state of its subject, so that play,
 * reconnection and replay use the same ones.
 */
export abstract class Facts<D extends Deal = Deal> {
  constructor(
    protected readonly deal: D,
    protected readonly base: number,
  ) {}

  /** All messages about the table, in the order of a hand. */
  abstract all(viewer: Viewer): GameMessage[];
  /** The messages for a question to a player, in the order that clients rely on. */
  abstract readonly question: readonly QuestionFact[];
  /** The hand with all its tiles, for the replay. */
  abstract replayHand(chair: number): GameMessage;
  /** The discards after which one tile completes the hand. */
  protected abstract hints(chair: number): GameMessage;

  banker(): GameMessage {
    return [ids.ASS_BANKER, fill(shared.CMD_S_Banker, { nBanker: this.deal.banker })];
  }

  basePoint(): GameMessage {
    return basePoint(this.base);
  }

  wall(): GameMessage {
    const { start: nStart, end: nEnd, left: nWall } = this.deal.wall;
    return [ids.ASS_WALL_MAH, fill(shared.CMD_S_WallMah, { nStart, nEnd, nWall })];
  }

  /**
   * A hand as this viewer may see it. Players see their own tiles, onlookers without leave only backs; of
   * other hands the number of tiles is told.
   */
  hand(nChair: number, { chair, seesCards }: Viewer): GameMessage {
    const { hand } = this.deal.seats[nChair];
    const nCount = hand.length;
    if (chair !== nChair) return [ids.ASS_HAND_MAH2, fill(shared.CMD_S_HandMah2, { nCount, nChair })];
    const bMah = seesCards ? hand : hand.map(() => LIE_MAH_BACK);
    return [ids.ASS_HAND_MAH, fill(this.messages.CMD_S_HandMah, { nCount, bMah })];
  }

  /** All hands, the viewer's own first. */
  hands(viewer: Viewer) {
    return [viewer.chair, ...this.deal.others(viewer.chair)].map((chair) => this.hand(chair, viewer));
  }

  melds(nChair: number): GameMessage {
    const { melds } = this.deal.seats[nChair];
    const places = Array.from({ length: this.deal.kind.meldPlaces }, (_, i) => melds[i] ?? new ComboMah());
    const record = fill(this.messages.CMD_S_ComboMah, { bMah: places, nCount: melds.length, nChair });
    return [ids.ASS_COMBO_MAH, record];
  }

  discards(nChair: number): GameMessage {
    const bMah = this.deal.seats[nChair].discards.slice(-DISCARDS_SHOWN);
    return [ids.ASS_PLAYED_MAH, fill(shared.CMD_S_PlayedMah, { bMah, nCount: bMah.length, nChair })];
  }

  /** All rows of discards. The last discarder's row comes last, because clients put the mark there. */
  allDiscards(): GameMessage[] {
    const { seats, lastDiscarder = 0 } = this.deal;
    const chairs = [...seats.keys()].filter((chair) => chair !== lastDiscarder);
    return [...chairs, lastDiscarder].map((chair) => this.discards(chair));
  }

  trustees(): GameMessage {
    const bTuoGuan = this.deal.seats.map(({ isTrustee }) => Number(isTrustee));
    return [ids.ASS_TUOGUAN_STATE, fill(shared.CMD_S_TuoGuan, { bTuoGuan })];
  }

  wins(): GameMessage {
    const bHu = this.deal.seats.map(({ winState }) => winState);
    return [ids.ASS_HU_STATE, fill(this.messages.CMD_S_HuState, { bHu })];
  }

  winner(nChair: number): GameMessage {
    const { hand } = this.deal.seats[nChair];
    const record = fill(this.messages.CMD_S_HuMah, { bMah: hand, nCount: hand.length, nChair });
    return [ids.ASS_HU_MAH, record];
  }

  openHands(): GameMessage {
    const hands = this.deal.seats.map(({ hand }) => hand);
    const nCount = hands.map(({ length }) => length);
    return [ids.ASS_MING_MAH, fill(this.messages.CMD_S_MingMah, { bMah: hands, nCount })];
  }

  /** Shows a tile that players may claim: the last discard, or the fourth one of a pung. */
  discard({ from, tile }: Offer): GameMessage {
    return [ids.ASS_PLAYING_MAH, fill(shared.CMD_S_PlayingMah, { nChair: from, bMah: tile })];
  }

  /**
   * The same for a player or onlooker who enters. A single tile laid out comes with the question to the
   * player.
   */
  protected openTile(): GameMessage[] {
    const { offer } = this.deal;
    return offer && offer.origin !== 'layOut' ? [this.discard(offer)] : [];
  }

  /**
   * The clock of the player in turn goes to all viewers; that of a claim only to the player who may claim.
   */
  readonly clock: QuestionFact = ({ viewer, chair, power, secondsLeft }) => {
    const isSeen = power && (power.bCanPlay || viewer.chair === chair);
    return isSeen ? this.clockOf(chair, secondsLeft) : undefined;
  };

  clockOf(nChair: number, secondsLeft: number): GameMessage {
    const values = { nID: CLOCK_ID, nSec: Math.ceil(secondsLeft), nChair };
    return [ids.SUB_S_CLOCK, fill(shared.CMD_S_Clock, values)];
  }

  readonly power: QuestionFact = ({ viewer, chair, power, isOpen }) => {
    if (viewer.chair !== chair || viewer.isOnlooker) return undefined;
    return [ids.ASS_ACTION_POWER, isOpen ? power : new this.messages.CMD_S_ActionPower()];
  };

  /**
   * The discards that leave the player ready. They follow the power, because a new power clears them on the
   * client.
   */
  protected readonly readyHints: QuestionFact = ({ viewer, chair, power, isOpen }) => {
    if (viewer.chair !== chair || viewer.isOnlooker || !isOpen) return undefined;
    return (power?.dwActionType ?? 0) & this.deal.kind.actions.AT_TING ? this.hints(chair) : undefined;
  };

  protected get messages() {
    return this.deal.kind.messages;
  }
}

export const basePoint = (wBasePoint: number): GameMessage => [
  ids.ASS_BASE_POINT,
  fill(shared.CMD_S_BasePoint, { wBasePoint }),
];
