/*
 * Settles a finished hand and shows the result for a few seconds before the table closes it. The
 * last trick's winner decides whether the bottom cards add to the caught points; the total gives
 * the kind of result, from which the amounts are booked. The messages are kept, so that whoever
 * enters during the pause gets them too.
 */
import { fill } from '../../../src/base/record';
import { EndTypeEnum, GAME_STATUS_END } from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import type { GameMessage } from '../TableGame';
import { bottomFact, scoreFact } from './facts';
import type { Hand } from './Hand';
import type { Phase } from './Phase';
import { kindOf, pointsOf } from './score';

/** Seconds for the bottom cards and the result. */
const RESULT_SECONDS = 3.5;

/**
 * What the tricks hand over: the chair that won the last one, the points the banker's opponents
 * caught, and the factor for the stakes.
 */
interface Outcome {
  lastWinner: number;
  caught: number;
  times: number;
}

/**
 * The end of the hand: the bottom cards are shown. If the banker's opponents have won the last trick, the
 * points in them count twice for them.
 */
export class Ending implements Phase {
  readonly status = GAME_STATUS_END;
  /**
   * Empty until `start` has worked out the result; `facts` repeats it afterwards.
   */
  private result: GameMessage[] = [];

  constructor(
    private readonly hand: Hand,
    private readonly outcome: Outcome,
    private readonly onEnd: () => void,
  ) {}

  start() {
    const { table, logic, cards, roles, waits } = this.hand;
    const { lastWinner, caught, times } = this.outcome;
    const isKept = roles.isBankers(lastWinner);
    const bottom = logic.get_score_from_wsk(cards.bottom, cards.bottom.length);
    // With 40 points caught and 10 at the bottom, the total is 60 if the opponents won the last
    // trick, and 40 if the banker's side did.
    const kind = kindOf(caught + (isKept ? 0 : 2 * bottom));
    // The message below carries the amounts that the booking returns, not the bare points.
    const amounts = table.book(pointsOf(kind, times, roles));
    const shown = { _end_type: EndTypeEnum.EndType_Normal, _bool_shou_di: Number(isKept), _bool_ani: 1 };
    this.result = [
      bottomFact(roles.banker, cards.bottom, shown),
      [ids.SUB_S_GAME_FINISH, fill(ids.struct_game_finish, { _int_kind: kind, _int_gold: amounts })],
    ];
    // Clears the cards before all chairs.
    table.tell(
      ids.SUB_S_GAME_CLEAR_COUT_CARDS,
      fill(ids.struct_clear_outcards, { _byte_out_chiar: ids.INVALID_BYTECHAIR }),
    );
    for (const fact of this.result) table.tell(...fact);
    for (const chair of cards.hands.keys()) table.tellPurse(chair);
    table.after(RESULT_SECONDS, () => {
      // Playing for absent players is switched off for each chair before the hand is given up, so
      // it doesn't carry over.
      for (const chair of cards.hands.keys()) waits.setTrustee(chair, false);
      this.onEnd();
      table.tell(ids.SUB_S_GAMEEND);
      table.closeHand();
    });
  }

  /**
   * No answer is awaited in this phase, so packets are ignored and nothing is offered.
   */
  receive() {}
  answerFor() {}
  offer() {
    return [];
  }

  facts() {
    return [scoreFact(this.outcome.caught), ...this.result];
  }
}
