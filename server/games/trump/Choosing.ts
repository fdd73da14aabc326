/*
 * Lets the lone player pick the trump suit within a time limit, with the bottom cards in view.
 * Starting opens a wait for that chair and sends the offer; the player's packet or the automatic
 * answer then leads to the same closing step, which hands the suit to the callback.
 */
import { BUTTON_POWER_SURE_ZHU, GAME_STATUS_CHOOSE_ZHU } from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import type { Packet } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';
import { strongestSuit } from './calls';
import { bottomFact, buttons, handFact, NO_TRUMP } from './facts';
import type { Hand } from './Hand';
import type { Phase } from './Phase';

const CHOICE_SECONDS = 20;

/** A player who plays alone looks at the bottom cards and chooses any suit as trump. */
export class Choosing implements Phase {
  readonly status = GAME_STATUS_CHOOSE_ZHU;

  constructor(
    private readonly hand: Hand,
    private readonly banker: number,
    private readonly onEnd: (color: number) => void,
  ) {}

  start() {
    this.hand.waits.ask(this.banker, CHOICE_SECONDS);
    this.hand.tellOffers();
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub !== ids.SUB_C_CALL_ZHU || !this.hand.waits.isOpenTo(chair)) return;
    const color = packet.read(ids.struct_c_call_zhu)._int_check_color;
    // Any other number is ignored and the wait stays open, so the player can still send a valid
    // suit.
    if ([0, 1, 2, 3].includes(color)) this.choose(color);
  }

  answerFor(chair: number) {
    const { cards } = this.hand;
    // The bottom cards are counted in a new list, since they join the hand itself only when the
    // burying starts.
    this.choose(strongestSuit([...cards.hands[chair], ...cards.bottom]));
  }

  facts(viewer: Viewer): GameMessage[] {
    return [handFact(this.hand.cards, viewer, NO_TRUMP)];
  }

  offer({ chair, isOnlooker }: Viewer): GameMessage[] {
    if (isOnlooker || chair !== this.banker || !this.hand.waits.isOpenTo(chair)) return [];
    return [bottomFact(chair, this.hand.cards.bottom, { _bool_ani: 1 }), buttons(BUTTON_POWER_SURE_ZHU)];
  }

  private choose(color: number) {
    // Closed before the callback, which starts the burying and asks the same chair again; the
    // other way round, this would answer that new question.
    this.hand.waits.answered(this.banker);
    this.onEnd(color);
  }
}
