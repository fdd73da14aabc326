import { fill } from '../../../src/base/record';
import {
  BUTTON_POWER_NO_CALL,
  CARD_COLOR,
  CARD_SIZE,
  CARD_SIZE_10,
  CallState,
  GAME_STATUS_BIZHUANG,
  GAME_STATUS_WAICALLZHU,
  GAME_STAUS_SENDCARDS,
  HAND_CARDS_TYPE_FIRST,
} from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import type { Packet } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';
import { countOf, tenOf } from './Cards';
import { chooseCall, strongestSuit, suitsToShow } from './calls';
import { buttons, handFact, NO_TRUMP, showOpenly, state } from './facts';
import type { Hand } from './Hand';
import type { Phase } from './Phase';

/** Seconds in which clients deal one card, and until all players have seen the last one. */
const CARD_SECONDS = 0.15;
const DEAL_SECONDS = 4.6;
const CALL_SECONDS = 12;
const NOBODY = -1;

/** A ten that a player has shown to make its suit trump. `times` is the factor for the result. */
export interface Call {
  chair: number;
  color: number;
  times: number;
}

/**
 * The call for trump. A player calls by showing a ten, while the cards are dealt or after that. A pair of
 * tens counters a single one. If no player calls, the one with the most tens has to.
 */
export class Calling implements Phase {
  status = GAME_STAUS_SENDCARDS;
  private call?: Call;
  private forced = NOBODY;
  private readonly refused = new Set<number>();

  constructor(
    private readonly hand: Hand,
    /** Ends the phase. Without a call the cards are dealt again. */
    private readonly onEnd: (call?: Call) => void,
  ) {}

  start() {
    const { table, cards, waits } = this.hand;
    table.tell(...this.callState);
    table.tellEach((viewer) => handFact(cards, viewer, 0, HAND_CARDS_TYPE_FIRST));
    showOpenly(table, cards, ...cards.hands.keys());
    table.tell(ids.SUB_S_TAKE_FIRST, fill(ids.struct_take_first, { _bool_take_first: 1 }));
    table.tell(...buttons(BUTTON_POWER_NO_CALL));
    for (const chair of cards.hands.keys()) {
      if (waits.isAutomatic(chair)) this.callOnTheWay(chair);
    }
    table.after(DEAL_SECONDS, () => this.goOn());
  }

  receive(chair: number, packet: Packet) {
    if (!this.isOpenTo(chair)) return;
    if (packet.sub === ids.SUB_C_CALL_ZHU)
      this.show(chair, packet.read(ids.struct_c_call_zhu)._int_check_color);
    if (packet.sub === ids.SUB_C_NO_CAL && this.forced === NOBODY) this.refuse(chair);
  }

  answerFor(chair: number) {
    const { cards, waits } = this.hand;
    const hand = cards.hands[chair];
    if (this.forced === chair) return this.show(chair, strongestSuit(hand, suitsToShow(hand, 1)));
    const color = waits.isTrustee[chair] ? undefined : chooseCall(hand, this.call !== undefined);
    if (color === undefined) this.refuse(chair);
    else this.show(chair, color);
  }

  facts(viewer: Viewer): GameMessage[] {
    const { call, refused, forced, hand } = this;
    return [
      this.callState,
      handFact(hand.cards, viewer, NO_TRUMP),
      ...(call ? [callFact(call, true)] : []),
      ...Array.from(refused, (chair) => refusal(chair)),
      ...(forced === NOBODY ? [] : this.forcedFacts),
    ];
  }

  offer({ chair, isOnlooker }: Viewer): GameMessage[] {
    if (isOnlooker || !this.isOpenTo(chair)) return [];
    const isForced = this.forced === chair;
    const invitation = fill(ids.struct_c_call_zhu, {
      _int_chair_id: chair,
      _boo_bi_zhuang: Number(isForced),
    });
    return [[ids.SUB_C_CALL_ZHU, invitation], buttons(isForced ? 0 : BUTTON_POWER_NO_CALL)];
  }

  private isOpenTo(chair: number) {
    const isDealing = this.status === GAME_STAUS_SENDCARDS && !this.call && !this.refused.has(chair);
    return isDealing || this.hand.waits.isOpenTo(chair);
  }

  /** Lets a bot or an absent player call during the deal, if the cards dealt so far are good enough. */
  private callOnTheWay(chair: number) {
    const { table, cards } = this.hand;
    const seconds = 1.5 + 2.5 * table.random();
    table.after(seconds, () => {
      const landed = cards.hands[chair].slice(0, Math.floor(seconds / CARD_SECONDS));
      const color = this.hand.waits.isTrustee[chair] ? undefined : chooseCall(landed, false);
      if (color !== undefined && this.isOpenTo(chair)) this.show(chair, color);
    });
  }

  private show(chair: number, color: number) {
    const { table, cards, waits } = this.hand;
    const tens = countOf(cards.hands[chair], tenOf(color));
    const needed = this.call ? 2 : 1;
    if (tens < needed) return this.explain(chair, color);
    this.call = { chair, color, times: needed };
    table.tell(...callFact(this.call));
    if (this.status === GAME_STAUS_SENDCARDS) return;
    waits.end();
    if (needed === 1 && this.forced === NOBODY) this.goOn();
    else this.end();
  }

  /** Tells only the player that the call does not count. */
  private explain(_int_call_chair: number, _int_color_color: number) {
    const why = { _int_fail_flag: ids.FailCallEnum.Fail_Not_Power, _int_color_color, _int_call_chair };
    this.hand.table.tellEach(({ chair }) =>
      chair === _int_call_chair ? [ids.SUB_S_CALL_ZHU_Fail, fill(ids.struct_call_zhu_fail, why)] : undefined,
    );
  }

  private refuse(chair: number) {
    const { table, waits } = this.hand;
    this.refused.add(chair);
    table.tell(...refusal(chair));
    if (this.status === GAME_STAUS_SENDCARDS) return;
    waits.answered(chair);
    if (!waits.anybody) this.close();
  }

  /** After the deal, asks those who have not refused: to call, or to counter the call. */
  private goOn() {
    const { hands } = this.hand.cards;
    const asked = [...hands.keys()].filter(
      (chair) => !this.refused.has(chair) && (!this.call || suitsToShow(hands[chair], 2).length > 0),
    );
    if (asked.length > 0) this.ask(asked, GAME_STATUS_WAICALLZHU);
    else this.close();
  }

  private close() {
    if (this.call) this.end();
    else this.force();
  }

  /** Makes the player with the most tens call. If all tens lie at the bottom, the cards are dealt again. */
  private force() {
    const { table, cards } = this.hand;
    const tens = cards.hands.map((hand) => hand.filter(isTen).length);
    const most = Math.max(...tens);
    if (most === 0) return this.onEnd();
    this.forced = tens.indexOf(most);
    table.tell(...refusal(NOBODY));
    for (const fact of this.forcedFacts) table.tell(...fact);
    this.ask([this.forced], GAME_STATUS_BIZHUANG);
  }

  private ask(chairs: readonly number[], status: number) {
    const { table, waits } = this.hand;
    if (this.status !== status) table.tell(...state(status));
    this.status = status;
    table.tell(...this.callState);
    for (const chair of chairs) waits.ask(chair, CALL_SECONDS, true);
    this.hand.tellOffers();
  }

  private end() {
    this.hand.table.tell(...refusal(NOBODY));
    this.onEnd(this.call);
  }

  private get callState(): GameMessage {
    const _int_call_state = this.call ? CallState.Call_State_Zero : CallState.Call_State_Show_Zhu;
    return [ids.SUB_S_CALL_STATE, fill(ids.struct_call_state, { _int_call_state })];
  }

  /** Takes back the player's own refusal, and tells that the player has to call. */
  private get forcedFacts(): GameMessage[] {
    return [
      refusal(this.forced, false),
      [ids.SUB_S_SHOW_BI_ZHUANG, fill(ids.struct_bi_zhuang, { bool_show: 1 })],
    ];
  }
}

const isTen = (card: number) => CARD_SIZE(card) === CARD_SIZE_10 && CARD_COLOR(card) < 4;

const refusal = (int_chair_id: number, isRefused = true): GameMessage => [
  ids.SUB_C_NO_CAL,
  fill(ids.struct_c_no_call, { int_chair_id, bool_no_call: Number(isRefused) }),
];

export function callFact({ chair, color, times }: Call, isRepeated = false): GameMessage {
  const call = { _int_chair_id: chair, _byte_call_card: tenOf(color), _int_check_color: color };
  const more = { _int_call_times: times, _bool_relink: Number(isRepeated) };
  return [ids.SUB_C_CALL_ZHU, fill(ids.struct_c_call_zhu, { ...call, ...more })];
}
