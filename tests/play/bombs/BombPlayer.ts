/*
 * Plays a game of bombs without a screen. Messages from the server go through `receive` to a table
 * of handlers, which keep hand, counts, trick and offered buttons up to date; `move` then decides
 * from that state alone. One class serves several games: `Kind` brings the rules, record types and
 * message ids. Now and then the player is slow or plays wrong cards on purpose, to make the server
 * deal with it.
 */
import { choosePlay } from '../../../server/games/bombs/brain';
import type { Packet } from '../../../server/wire/packet';
import { fill, type WireRecord } from '../../../src/base/record';
import { BUTTON_POWER_OUTCARD, HAND_CARDS_TYPE_OTHER } from '../../../src/cards/bombCodes';
import type { BombRules, Play } from '../../../src/cards/bombs/BombRules';
import * as ids from '../../../src/cards/bombs/messages';
import type { BombRecords } from '../../../src/cards/bombs/records';
import type { HeadlessPlayer, Move } from '../support/PlayerSeat';
import type { TableView } from './sameTable';

/** What differs between the games, apart from their server. */
export interface Kind {
  players: number;
  rules: BombRules;
  records: BombRecords & { struct_game_finish: new () => WireRecord & { _int_gold: number[] } };
  /** Translates between common ids and the game's own, if it has any. */
  ids?: { commonId(own: number): number; ownId(common: number): number };
  /** Answers a question before the first lead. `buttons` are those offered. */
  answer?(buttons: number, chair: number, random: () => number): Move;
}

type Take = (packet: Packet) => void;
/**
 * Wraps a handler so that it gets the decoded record instead of the packet; the type of the record
 * follows from the class given.
 */
const on =
  <R extends WireRecord>(type: new () => R, take: (record: R) => void): Take =>
  (packet) =>
    take(packet.read(type));

/** A player without a screen, who knows only what the server has sent. */
export class BombPlayer implements HeadlessPlayer, TableView {
  hand: number[] = [];
  counts: number[];
  places: number[];
  trick: readonly number[] = [];
  isTrustee = false;
  end?: { _int_gold: number[] };
  bill?: { nWinLose: number[] };
  /**
   * The chair that played the highest cards, or -1 before any were seen.
   */
  private owner = -1;
  /**
   * A bit mask of the offered moves, without the two lowest bits: 7 from the server is kept as 4.
   * Zero means that there is nothing to do.
   */
  private buttons = 0;
  private isSlow = false;
  private readonly handlers: Record<number, Take | undefined>;

  constructor(
    private readonly kind: Kind,
    readonly chair: number,
    /** Random numbers, by which the player is sometimes slow or breaks the rules. */
    private readonly random: () => number,
  ) {
    this.counts = Array<number>(kind.players).fill(0);
    // A copy, since both arrays are changed in place and must not share their numbers.
    this.places = [...this.counts];
    this.handlers = this.readers(kind.records);
  }

  get mayAct() {
    return this.buttons !== 0;
  }

  receive(packet: Packet) {
    // Handlers are listed under common ids, so a game's own id is translated first. Messages
    // without a handler are ignored.
    this.handlers[this.kind.ids?.commonId(packet.sub) ?? packet.sub]?.(packet);
  }

  move(): Move | undefined {
    const move = this.choose();
    return move && [this.kind.ids?.ownId(move[0]) ?? move[0], move[1]];
  }

  private choose(): Move | undefined {
    // One number decides everything in this turn. Below 0.01 the player stalls, from there to 0.02
    // plays wrong cards, and below 0.5 follows a hint; 0.015 thus gets past the stall and ends in
    // wrong cards.
    const chance = this.random();
    if (this.isTrustee) return chance < 0.1 ? this.takeOver() : undefined;
    const { buttons } = this;
    // Once slow, the player stays so until the server offers buttons again.
    if (!buttons || this.isSlow) return undefined;
    // Makes no move, so that the server has to when the time is up.
    this.isSlow = chance < 0.01;
    if (this.isSlow) return undefined;
    if (buttons & BUTTON_POWER_OUTCARD) return this.play(chance);
    // A game that offers buttons other than playing cards has to bring an `answer`.
    return this.kind.answer!(buttons, this.chair, this.random);
  }

  private play(chance: number): Move {
    const { hand, kind } = this;
    // Tries cards that the player does not hold; the server has to give them back.
    if (chance < 0.02) return this.out([hand[0], 0x3d, 0x23]);
    // Without cards on the table the player leads, which the rules are told by `undefined`.
    // `isLast` marks a trick whose owner has no cards left.
    const trick: Play | undefined = this.trick.length
      ? { cards: this.trick, isLast: this.counts[this.owner] === 0 }
      : undefined;
    const hints = chance < 0.5 ? kind.rules.hints(hand, trick) : [];
    // Players who are out hold 0 cards and are skipped, or the fewest would be 0 from then on.
    const fewest = Math.min(...this.counts.filter(Boolean));
    // `choosePlay` also steps in when the rules have no hint. If it finds nothing either, the
    // player passes.
    const cards = hints[0] ?? choosePlay(kind.rules, { hand, trick, isPartnersTrick: false, fewest });
    if (cards) return this.out(cards);
    return [ids.SUB_S_PASS, fill(kind.records.struct_user_pass, { _int_chair_id: this.chair })];
  }

  private out(cards: number[]): Move {
    const play = { _int_chair_id: this.chair, _byte_out_cards: cards, _int_out_cards_count: cards.length };
    return [ids.SUB_S_OUT_CARDS, fill(this.kind.records.struct_out_cards, play)];
  }

  private takeOver(): Move {
    return [ids.SUB_S_USER_TRUST, fill(ids.struct_user_trust, { _int_chair_id: this.chair })];
  }

  private readers(records: Kind['records']): Record<number, Take> {
    return {
      [ids.SUB_S_GAMESTART]: () => {
        // Clears what belongs to the last hand. The counts stay until the server sends new ones.
        Object.assign(this, { hand: [], trick: [], isTrustee: false, end: undefined });
        this.places.fill(0);
      },
      [ids.SUB_S_HAND_CARDS]: on(records.struct_hand_cards, (dealt) => {
        // Cards of this type must not replace the player's own hand.
        if (dealt._hand_card_type === HAND_CARDS_TYPE_OTHER) return;
        // The count says how many entries of the array are cards; the rest is cut off.
        this.hand = dealt._byte_hand_cards.slice(0, dealt._int_hand_cards_count);
      }),
      [ids.SUB_S_HAND_CARDS_COUNT]: on(ids.struct_hand_cards_count, (left) => {
        this.counts[left._int_chair_id] = left._int_hand_cards_count;
      }),
      [ids.SUB_S_MAX_CARDS]: on(records.struct_max_cards, (highest) => {
        this.trick = highest._byte_max_cards.slice(0, highest._int_max_cards_count);
        this.owner = highest._int_chair_id;
      }),
      [ids.SUB_S_USER_RANK]: on(ids.struct_user_rank, ({ _int_chair_id, _int_user_rank }) => {
        this.places[_int_chair_id] = _int_user_rank;
      }),
      [ids.SUB_S_BUTTON_POWER]: on(ids.struct_button_power, ({ _int_visible_power }) => {
        // The buttons to get ready and to change the table offer no move.
        this.buttons = _int_visible_power & ~3;
        this.isSlow = false;
      }),
      [ids.SUB_S_USER_TRUST]: on(ids.struct_user_trust, ({ _int_chair_id, _bool_trust }) => {
        if (_int_chair_id === this.chair) this.isTrustee = _bool_trust !== 0;
      }),
      [ids.SUB_S_GAME_FINISH]: on(records.struct_game_finish, (end) => {
        this.end = end;
        // No move may follow the end of the hand until new buttons are offered.
        this.buttons = 0;
      }),
      [ids.SUB_S_GAMEEND3]: on(records.CMD_S_GameEnd3, (bill) => {
        this.bill = bill;
      }),
    };
  }
}
