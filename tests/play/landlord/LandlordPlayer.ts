import { choosePlay } from '../../../server/games/landlord/brain';
import type { Packet } from '../../../server/wire/packet';
import { fill, type WireRecord } from '../../../src/base/record';
import type { LandlordHints } from '../../../src/cards/landlord/LandlordHints';
import * as ids from '../../../src/cards/landlord/messages';
import type * as kind110 from '../../../src/Game110/logic/GameMessage110';
import type * as kind102 from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import type { HeadlessPlayer, Move } from '../support/PlayerSeat';

/** What differs between the landlord games for a player. */
export interface Kind {
  rules: LandlordHints;
  /** Records that have another size in each game. */
  records: Pick<
    typeof kind102,
    'CMD_S_HandCardCount' | 'CMD_S_TuoGuan' | 'CMD_S_GameEnd' | 'CMD_S_GameEnd2'
  > & { CMD_S_StatusPlay: typeof kind102.CMD_S_StatusPlay | typeof kind110.CMD_S_StatusPlay };
  /** Readers for the messages while a landlord is sought. */
  bids(player: LandlordPlayer): Record<number, Take>;
  /**
   * An answer while a landlord is sought. `chance` returns a random whole number from 0 to below its
   * argument.
   */
  bid(player: LandlordPlayer, chance: (below: number) => number): Move;
}

type Take = (packet: Packet) => void;

export const on =
  <R extends WireRecord>(type: new () => R, take: (record: R) => void): Take =>
  (packet) =>
    take(packet.read(type));

const NOBODY = -1;

/** A player without a screen, who knows only what the server has sent. */
export class LandlordPlayer implements HeadlessPlayer {
  /** The ids of all messages so far. */
  heard = '';
  hand: number[] = [];
  counts: number[] = [];
  landlord = NOBODY;
  /** The cards to beat, and the chair that has played them. */
  trick: number[] = [];
  trickOwner = NOBODY;
  /** The chair whose clock runs. */
  turn = NOBODY;
  isTrustee = false;
  /** The present step, as the id of its message. */
  step = 0;
  end?: InstanceType<Kind['records']['CMD_S_GameEnd']>;
  bill?: InstanceType<Kind['records']['CMD_S_GameEnd2']>;
  private hasAnswered = false;
  private readonly handlers: Record<number, Take | undefined>;

  constructor(
    private readonly kind: Kind,
    readonly chair: number,
    /** Random numbers, by which the player is sometimes slow, or lets the server play. */
    private readonly random: () => number,
  ) {
    this.handlers = { ...this.plays(kind.records), ...kind.bids(this) };
  }

  receive(packet: Packet) {
    this.heard += ` ${packet.sub}`;
    this.handlers[packet.sub]?.(packet);
  }

  /**
   * Reads the snapshot of a hand that is being played. The messages after it tell all that other snapshots
   * hold.
   */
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
    // Makes no move, so that the server has to when the time is up.
    if (chance < 0.02) return undefined;
    if (this.step === ids.SUB_S_GAME_START) return this.play();
    return this.kind.bid(this, (below) => Math.floor(below * this.random()));
  }

  /** An answer has been told; until the next clock runs, no player is asked. */
  answered() {
    this.turn = NOBODY;
  }

  /** Begins a new hand with these cards. */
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
