/*
 * Asks one chair after another whether it plays alone, and stops at the first that agrees or when
 * all have refused. Answers from receive and answerFor meet in answer, which announces them and
 * either asks the next chair or ends the phase through onEnd. The list of chairs that have
 * answered serves both to count them and to repeat the refusals to a viewer who enters.
 */
import { fill } from '../../../src/base/record';
import {
  BUTTON_POWER_NO_WRAPCARD,
  BUTTON_POWER_WRAPCARD,
  CARD_COLOR,
  GAME_STATUS_WRAP_CARDS,
} from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import type { Packet } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';
import { playsAlone } from './calls';
import { buttons, handFact } from './facts';
import type { Hand } from './Hand';
import type { Phase } from './Phase';

export const WRAP_SECONDS = 10;
const { KIND_WRAP_CARDS_NO, KIND_WRAP_CARDS_YES, KIND_WRAP_CARDS_CLEAR } = ids.Warp;

/** Asks the players in turn, from the banker on, whether they play alone against the three others. */
export class Wrapping implements Phase {
  readonly status = GAME_STATUS_WRAP_CARDS;
  private readonly refused: number[] = [];

  constructor(
    private readonly hand: Hand,
    private readonly first: number,
    private readonly onEnd: (wrapper?: number) => void,
  ) {}

  /** Sends the hands anew, because trumps are now sorted together. */
  start() {
    this.hand.tellHands();
    this.ask(this.first);
  }

  receive(chair: number, packet: Packet) {
    // An answer out of turn is dropped without a reply.
    if (packet.sub !== ids.SUB_C_WRAP_CARDS || !this.hand.waits.isOpenTo(chair)) return;
    this.answer(chair, packet.read(ids.struct_c_wrap_cards)._int_wrap_kind === KIND_WRAP_CARDS_YES);
  }

  answerFor(chair: number) {
    const { key, cards, waits } = this.hand;
    // A player on automatic play always refuses. For one who was merely too slow, the strength of
    // the hand in the trump suit decides.
    this.answer(chair, !waits.isTrustee[chair] && playsAlone(cards.hands[chair], CARD_COLOR(key)));
  }

  facts(viewer: Viewer): GameMessage[] {
    const { cards, key } = this.hand;
    return [
      handFact(cards, viewer, key),
      ...this.refused.map((chair) => wrapFact(chair, KIND_WRAP_CARDS_NO)),
    ];
  }

  offer({ chair, isOnlooker }: Viewer): GameMessage[] {
    const isAsked = !isOnlooker && this.hand.waits.isOpenTo(chair);
    return isAsked ? [buttons(BUTTON_POWER_WRAPCARD | BUTTON_POWER_NO_WRAPCARD)] : [];
  }

  private ask(chair: number) {
    // The question is marked as optional, unlike the turns in the tricks.
    this.hand.waits.ask(chair, WRAP_SECONDS, true);
    this.hand.tellOffers();
  }

  private answer(chair: number, isAlone: boolean) {
    const { table, waits } = this.hand;
    waits.answered(chair);
    table.tell(...wrapFact(chair, isAlone ? KIND_WRAP_CARDS_YES : KIND_WRAP_CARDS_NO));
    this.refused.push(chair);
    // The chair was added just before, so at a table of four the fourth refusal makes the length 4
    // and ends the round.
    if (!isAlone && this.refused.length < table.chairs) return this.ask(this.hand.next(chair));
    table.tell(...wrapFact(0, KIND_WRAP_CARDS_CLEAR));
    // Undefined tells the hand that nobody plays alone.
    this.onEnd(isAlone ? chair : undefined);
  }
}

/**
 * The message number and record with which clients answer also carry the answers to the table.
 */
const wrapFact = (_int_chair_id: number, _int_wrap_kind: number): GameMessage => [
  ids.SUB_C_WRAP_CARDS,
  fill(ids.struct_c_wrap_cards, { _int_chair_id, _int_wrap_kind }),
];
