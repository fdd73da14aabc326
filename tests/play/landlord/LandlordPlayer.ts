import { choosePlay } from '../../../server/games/landlord/brain';
import type { Packet } from '../../../server/wire/packet';
import type { WireRecord } from '../../../src/base/record';
import { fill } from '../../../src/base/record';
import type { LandlordHints } from '../../../src/cards/landlord/LandlordHints';
import * as ids from '../../../src/cards/landlord/messages';
import type * as kind110 from '../../../src/Game110/logic/GameMessage110';
import type * as kind102 from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import type { HeadlessPlayer, Move } from '../support/PlayerSeat';

/** What the player of one kind of landlord game has of their own. */
export interface Kind {
  rules: LandlordHints;
  /** Messages that differ in size alone. */
  records: Pick<
    typeof kind102,
    'CMD_S_HandCardCount' | 'CMD_S_TuoGuan' | 'CMD_S_GameEnd' | 'CMD_S_GameEnd2'
  > & { CMD_S_StatusPlay: typeof kind102.CMD_S_StatusPlay | typeof kind110.CMD_S_StatusPlay };
  /** What is told while the landlord is sought. */
  bids(player: LandlordPlayer): Record<number, Take>;
  /** An answer to it; `chance` gives a number from 0 to below its argument. */
  bid(player: LandlordPlayer, chance: (below: number) => number): Move;
}

type Take = (packet: Packet) => void;

export const on =
  <R extends WireRecord>(type: new () => R, take: (record: R) => void): Take =>
  (packet) =>
    take(packet.read(type));

const NOBODY = -1;

/** A player without a screen, who knows what the server tells and no more. */
export class LandlordPlayer implements HeadlessPlayer {
  /** The ids of all messages. */
  heard = '';
  hand: number[] = [];
  counts: number[] = [];
  landlord = NOBODY;
  /** The cards to beat, and whose they are. */
  trick: number[] = [];
  trickOwner = NOBODY;
  /** Whose clock runs. */
  turn = NOBODY;
  isTrustee = false;
  /** The step that goes on, by the id of its message. */
  step = 0;
  end?: InstanceType<Kind['records']['CMD_S_GameEnd']>;
  bill?: InstanceType<Kind['records']['CMD_S_GameEnd2']>;
  private hasAnswered = false;
  private readonly handlers: Record<number, Take | undefined>;

  constructor(
    private readonly kind: Kind,
    readonly chair: number,
    /** Now and then the player is slow, or leaves the game to the server. */
    private readonly random: () => number,
  ) {
    this.handlers = { ...this.plays(kind.records), ...kind.bids(this) };
  }

  receive(packet: Packet) {
    this.heard += ` ${packet.sub}`;
    this.handlers[packet.sub]?.(packet);
  }

  /** Only a hand that is played tells more than its messages. */
  enter(snapshot: Packet) {
    const { CMD_S_StatusPlay } = this.kind.records;
    if (snapshot.body.length !== CMD_S_StatusPlay.fieldSize) return;
    const { wLandUser, wLastOutUser, bTurnCardData } = snapshot.read(CMD_S_StatusPlay);
    Object.assign(this, { landlord: wLandUser, trickOwner: wLastOutUser });
    this.trick = bTurnCardData.filter(Boolean);
  }

  get mayAct() {
    return this.turn === this.chair && !this.isTrustee;
  }

  move(): Move | undefined {
    const chance = this.random();
    if (this.isTrustee) return chance < 0.1 ? trustee(0) : undefined;
    if (!this.mayAct || this.hasAnswered) return undefined;
    if (chance < 0.01) return trustee(1);
    this.hasAnswered = true;
    // Too slow: the clock acts.
    if (chance < 0.02) return undefined;
    if (this.step === ids.SUB_S_GAME_START) return this.play();
    return this.kind.bid(this, (below) => Math.floor(below * this.random()));
  }

  /** Nobody is asked until the next clock runs. */
  answered() {
    this.turn = NOBODY;
  }

  /** Forgets the hand before. */
  deal(hand: number[]) {
    Object.assign(this, { hand, landlord: NOBODY, trick: [], end: undefined });
  }

  private play(): Move {
    const cards = choosePlay(this.kind.rules, {
      hand: this.hand,
      trick: this.kind.rules.cardsToCombo(this.trick),
      isPartnersTrick: ![this.chair, this.trickOwner].includes(this.landlord),
      opponentCards: Math.min(...this.counts.filter((_, chair) => chair !== this.chair)),
    });
    if (!cards) return [ids.SUB_C_PASS_CARD];
    return [ids.SUB_C_OUT_CART, fill(ids.CMD_C_OutCard, { bCardCount: cards.length, bCardData: cards })];
  }

  private plays(records: Kind['records']): Record<number, Take> {
    return {
      [ids.SUB_S_GAME_START]: on(ids.CMD_S_GameStart, ({ wLandUser }) => {
        this.landlord = wLandUser;
        this.step = ids.SUB_S_GAME_START;
      }),
      [ids.SUB_S_OUT_CARD]: on(ids.CMD_S_OutCard, ({ bCardData, wOutCardUser }) => {
        this.trick = bCardData.filter(Boolean);
        this.trickOwner = wOutCardUser;
        this.answered();
      }),
      [ids.SUB_S_PASS_CARD]: on(ids.CMD_S_PassCard, ({ bNewTurn }) => {
        if (bNewTurn) this.trick = [];
        this.answered();
      }),
      [ids.SUB_S_HANDCARDCOUNT]: on(records.CMD_S_HandCardCount, ({ bHandCardCount, bHandCard }) => {
        this.counts = bHandCardCount;
        this.hand = bHandCard[this.chair].filter(Boolean);
      }),
      [ids.SUB_S_CLOCK]: on(ids.CMD_S_Clock, ({ nChair }) => {
        this.turn = nChair;
        this.hasAnswered = false;
      }),
      [ids.SUB_S_TUOGUAN]: on(records.CMD_S_TuoGuan, ({ bTuoGuan, gameStatus }) => {
        this.isTrustee = bTuoGuan[this.chair] === 1;
        this.step = gameStatus;
      }),
      [ids.SUB_S_GAME_END]: on(records.CMD_S_GameEnd, (end) => {
        this.end = end;
        this.isTrustee = false;
        this.answered();
      }),
      [ids.SUB_S_GAMEEND2]: on(records.CMD_S_GameEnd2, (bill) => {
        this.bill = bill;
      }),
    };
  }
}

const trustee = (bTuoGuan: number): Move => [ids.SUB_C_TUOGUAN, fill(ids.CMD_C_TuoGuan, { bTuoGuan })];
