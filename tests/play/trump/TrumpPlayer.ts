/*
 * Plays the trump game for tests without a scene: packets from the server become plain fields, and
 * a move is worked out from these fields alone. The handlers keep the hand, the call, the trick
 * and the buttons on offer; a move reads them in a fixed order and yields one record, or nothing.
 * An answer clears the offer or invitation it belongs to, so the next move does not answer it
 * twice. The public fields form the view that tests compare with the server's table.
 */
import { chooseBurial } from '../../../server/games/trump/burial';
import { chooseCall, strongestSuit, suitsToShow } from '../../../server/games/trump/calls';
import { choosePlay } from '../../../server/games/trump/playing';
import type { Packet } from '../../../server/wire/packet';
import { fill, type WireRecord } from '../../../src/base/record';
import * as def from '../../../src/Game119/common/GameDef119';
import { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import { leadOf } from '../../../src/Game119/common/plays119';
import type { Trick } from '../../../src/Game119/common/trick119';
import type { HeadlessPlayer, Move } from '../support/PlayerSeat';
import type { TableView } from './sameTable';

type Take = (packet: Packet) => void;
/**
 * Ties a record class to its handler: the packet is decoded as that class, so the handler gets
 * typed fields.
 */
const on =
  <R extends WireRecord>(type: new () => R, take: (record: R) => void): Take =>
  (packet) =>
    take(packet.read(type));

/**
 * Both bits together mean a turn. This is compared for equality, while for WRAP either bit is
 * enough.
 */
const PLAY = def.BUTTON_POWER_OUTCARD | def.BUTTON_POWER_HINT;
const WRAP = def.BUTTON_POWER_WRAPCARD | def.BUTTON_POWER_NO_WRAPCARD;
const marks: Record<number, string> = {
  [def.USER_IDE_BANKER]: '庄',
  [def.USER_IDE_PARTNER]: '友',
  [def.USER_IDE_WRAPER]: '瓦',
};
/**
 * Makes a new array each time, because the identity handler writes into it; a shared one would
 * carry marks into other hands and players.
 */
const none = () => ['', '', '', ''];

/** A player without a screen, who knows only what the server has sent. */
export class TrumpPlayer implements HeadlessPlayer, TableView {
  status = 0;
  hand: number[] = [];
  called: [card: number, times: number] = [0, 0];
  marks = none();
  caught = 0;
  plays: number[][] = [[], [], [], []];
  end?: ids.struct_game_finish;
  /**
   * Stays unset until the bill arrives; the start of a hand does not reset it, unlike the result
   * in `end`.
   */
  bill?: ids.CMD_S_GameEnd3;
  fines = [0, 0, 0, 0];
  private isInvited = false;
  private isForced = false;
  private isTrustee = false;
  private buttons = 0;
  private bottom: number[] = [];
  /**
   * Undefined while no cards have been led, which means that this player would lead.
   */
  private trick?: Trick;
  private readonly logic = new GameLogic119();

  constructor(
    readonly chair: number,
    /** Random numbers, by which the player is sometimes slow, lets the server play, or breaks the rules. */
    private readonly random: () => number,
  ) {}

  receive(packet: Packet) {
    // Packets without a handler here are ignored.
    this.handlers[packet.sub]?.(packet);
  }

  /**
   * True only for playing and burying. Calls and the wrap question are answered by a move too, but
   * do not count here.
   */
  get mayAct() {
    const isOffered = [PLAY, def.BUTTON_POWER_KOUDI].includes(this.buttons);
    return isOffered && !this.isTrustee;
  }

  move(): Move | undefined {
    // One number decides the whole move, so the limits further down share its range: a chance of
    // 0.003 on a turn hands over to the server, and a play sees only values from 0.004 up.
    const chance = this.random();
    // Comes first, so that offers and invitations stay unanswered while the server plays for this
    // player.
    if (this.isTrustee) return chance < 0.1 ? this.trust(0) : undefined;
    if (this.isInvited) return this.answerCall(chance);
    const { buttons } = this;
    if (buttons & WRAP) {
      this.buttons = 0;
      return this.say(ids.SUB_C_WRAP_CARDS, ids.struct_c_wrap_cards, {
        _int_wrap_kind: Number(chance < 0.06),
      });
    }
    if (buttons === def.BUTTON_POWER_SURE_ZHU) {
      this.buttons = 0;
      return this.call(strongestSuit([...this.hand, ...this.bottom]));
    }
    if (!this.mayAct) return undefined;
    // The offer is kept here: the player counts as replaced only when the server's own trust
    // record comes back.
    if (chance < 0.004) return this.trust(1);
    return buttons === PLAY ? this.play(chance) : this.bury();
  }

  private answerCall(chance: number): Move | undefined {
    // Cleared before any answer, so silence uses up the invitation as well.
    this.isInvited = false;
    // Does not answer, which the server takes for a refusal.
    if (chance < 0.1) return undefined;
    // Below 0.1 the player is silent, from 0.1 to 0.6 it follows the advice, and from 0.6 up it
    // has no suit and refuses. If forced, it shows a suit instead of refusing.
    const color = chance < 0.6 ? chooseCall(this.hand, this.called[0] > 0) : undefined;
    if (this.isForced) return this.call(suitsToShow(this.hand, 1)[0]);
    if (color !== undefined) return this.call(color);
    return this.say(ids.SUB_C_NO_CAL, ids.struct_c_no_call, { bool_no_call: 1 });
  }

  private bury(): Move {
    const cards = chooseBurial(this.logic, this.hand);
    const buried = { _byte_base_cards: cards, _byte_base_cards_count: cards.length };
    this.take(cards);
    return this.say(ids.SUB_S_BASE_CARDS, ids.struct_base_cards, buried);
  }

  private play(chance: number): Move {
    const { logic, hand, trick } = this;
    // Whether the trick is the partner's is drawn by chance and not read from the table, so the
    // plays vary without the player tracking who leads.
    const situation = { logic, hand, trick, isPartnersTrick: chance < 0.5, points: 10, isLast: false };
    // Only a lead can be a whole suit, and the server may not accept all of it.
    const isThrow = !trick && chance < 0.15;
    const cards = isThrow ? this.wholeSuit() : choosePlay(situation);
    this.take(cards);
    return this.say(ids.SUB_S_OUT_CARDS, ids.struct_out_cards, {
      _byte_out_cards: cards,
      _int_out_cards_count: cards.length,
    });
  }

  /** All cards of one suit. */
  private wholeSuit() {
    // The first card in the hand decides which suit it is.
    return this.hand.filter((card) => this.logic.is_same_color_card(card, this.hand[0]));
  }

  /**
   * Removes the cards at once, without waiting for the server. The handler of played cards leaves
   * the hand alone, so cards that the server plays for this player go only with a new hand record.
   */
  private take(cards: readonly number[]) {
    this.buttons = 0;
    this.hand = this.logic.get_difference(this.hand, this.hand.length, [...cards], cards.length);
  }

  private call(color: number): Move {
    return this.say(ids.SUB_C_CALL_ZHU, ids.struct_c_call_zhu, { _int_check_color: color });
  }

  private trust(_bool_trust: number): Move {
    return this.say(ids.SUB_S_USER_TRUST, ids.struct_user_trust, { _bool_trust });
  }

  private say<R extends WireRecord>(sub: number, type: new () => R, values: Partial<R>): Move {
    // The cast is needed because a general record type does not promise a chair field.
    return [sub, fill(type, { _int_chair_id: this.chair, ...values } as unknown as Partial<R>)];
  }

  /**
   * Some numbers serve both directions: SUB_C_CALL_ZHU is sent as a call and also received, as an
   * invitation or as news of a call.
   */
  private readonly handlers: Record<number, Take | undefined> = {
    [ids.SUB_S_GAMESTART]: () => {
      Object.assign(this, { hand: [], called: [0, 0], marks: none(), caught: 0, end: undefined, buttons: 0 });
      this.plays = [[], [], [], []];
      this.fines = [0, 0, 0, 0];
    },
    [ids.SUB_S_GAME_STATE]: on(ids.struct_game_state, ({ _int_game_state }) => {
      this.status = _int_game_state;
      // An invitation does not outlive the phase in which it came.
      this.isInvited = false;
    }),
    [ids.SUB_S_HAND_CARDS]: on(ids.struct_hand_cards, (dealt) => {
      this.hand = dealt._byte_hand_cards.slice(0, dealt._int_hand_cards_count);
      this.logic.set_key_card(dealt._byt_key_card);
    }),
    [ids.SUB_C_CALL_ZHU]: on(ids.struct_c_call_zhu, (call) => {
      // Card 0 is an invitation and leaves `called` as it was, so that the answer can tell whether
      // someone has called already.
      this.isInvited = call._byte_call_card === 0;
      this.isForced = call._boo_bi_zhuang === 1;
      if (!this.isInvited) this.called = [call._byte_call_card, call._int_call_times];
    }),
    [ids.SUB_S_USER_IDENTITY]: on(ids.struct_user_identity, (part) => {
      // A wrap of this kind is not marked; the mark shown before stays.
      if (part._int_warp_style !== ids.identity.KIND_WRAP_AN) {
        this.marks[part._int_chair_id] = marks[part._int_identity];
      }
    }),
    [ids.SUB_S_BASE_CARDS]: on(ids.struct_base_cards, ({ _byte_base_cards }) => {
      this.bottom = _byte_base_cards;
    }),
    [ids.SUB_S_BUTTON_POWER]: on(ids.struct_button_power, ({ _int_visible_power }) => {
      this.buttons = _int_visible_power;
    }),
    [ids.SUB_S_USER_TRUST]: on(ids.struct_user_trust, ({ _int_chair_id, _bool_trust }) => {
      if (_int_chair_id === this.chair) this.isTrustee = _bool_trust === 1;
    }),
    [ids.SUB_S_MAX_CARDS]: on(ids.struct_max_cards, (best) => {
      const lead = best._byte_first_cards.slice(0, best._int_first_cards_count);
      const cards = best._byte_max_cards.slice(0, best._int_max_cards_count);
      // Placeholders, until the sound record brings the real type and suit flag of the best cards.
      const state = { type: 0, isSameColor: false };
      this.trick = lead.length > 0 ? { lead: leadOf(this.logic, lead), best: cards, ...state } : undefined;
    }),
    [ids.SUB_S_GAME_SOUND_BI]: on(ids.struct_sound_bi, ({ _int_bi_type, _bool_same_color }) => {
      if (this.trick) Object.assign(this.trick, { type: _int_bi_type, isSameColor: _bool_same_color === 1 });
    }),
    [ids.SUB_S_GAME_CLEAR_COUT_CARDS]: on(ids.struct_clear_outcards, ({ _byte_out_chiar }) => {
      // Keeps only the play of the named chair: for chair 2 the other three become empty.
      this.plays = this.plays.map((play, chair) => (chair === _byte_out_chiar ? play : []));
    }),
    [ids.SUB_S_OUT_CARDS]: on(ids.struct_out_cards, (play) => {
      this.plays[play._int_chair_id] = play._byte_out_cards.slice(0, play._int_out_cards_count);
      // The server may have played for this player, so its own play ends the offer in any case.
      if (play._int_chair_id === this.chair) this.buttons = 0;
    }),
    [ids.SUB_S_REFRESH_TABLE_SCORE]: on(ids.struct_refresh_table_score, ({ _int_table_score }) => {
      this.caught = _int_table_score;
    }),
    [ids.SUB_S_AWARD]: on(ids.struct_award, ({ _int_gold }) => {
      // Awards add up within a hand: [3, -1, -1, -1] twice gives [6, -2, -2, -2].
      this.fines = this.fines.map((fine, chair) => fine + _int_gold[chair]);
    }),
    [ids.SUB_S_GAME_FINISH]: on(ids.struct_game_finish, (end) => {
      this.end = end;
      this.isTrustee = false;
    }),
    [ids.SUB_S_GAMEEND3]: on(ids.CMD_S_GameEnd3, (bill) => {
      this.bill = bill;
    }),
  };
}
