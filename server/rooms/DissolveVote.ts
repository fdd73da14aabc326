import {
  CMD_GF_PlayerDismissState,
  CMD_GF_ReqDissTableInfo,
  CMD_GF_RespDissTable,
  DismissState,
  MDM_GF_FRAME,
  SUB_GF_PLAYER_DISMISS_STATE,
  SUB_GF_REQ_DISSTABLE_INFO,
  SUB_GF_RESP_DISS_TABLE,
} from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { type Message, message } from '../wire/packet';
import type { Member } from './Member';
import type { Table } from './Table';

const SECONDS = 120;
const { STATE_REPLYING, STATE_REPLY_DISSMIS, STATE_REPLY_CONTINUE_GAME } = DismissState;

/**
 * The players of a friend table decide whether to end it early. Silence counts as consent. Only people who are here
 * hear of it: it would cover the table of those who look at the hand later.
 */
export class DissolveVote {
  private readonly states: number[];
  private readonly endsAt: number;
  private readonly stopClock: () => void;

  constructor(
    private readonly table: Table,
    private readonly asker: Member,
    /** Told once, with the outcome. */
    private readonly onEnd: (isDissolved: boolean) => void,
  ) {
    this.states = table.seats.map((player) => (player === asker ? STATE_REPLY_DISSMIS : STATE_REPLYING));
    this.endsAt = table.timers.now() + SECONDS;
    this.stopClock = table.timers.after(SECONDS, () => onEnd(true));
    for (const person of table.people) this.show(person);
  }

  /** To everybody at the start, and to whoever comes back while it lasts. */
  show(person: Member) {
    const record = fill(CMD_GF_ReqDissTableInfo, {
      totalWaitTime: SECONDS,
      curWaitTime: Math.ceil(this.endsAt - this.table.timers.now()),
      dissChairID: this.asker.chair,
    });
    person.send(message(MDM_GF_FRAME, SUB_GF_REQ_DISSTABLE_INFO, record));
    person.send(this.stateMessage);
  }

  answer(player: Member, agrees: boolean) {
    if (this.states[player.chair] !== STATE_REPLYING) return;
    this.states[player.chair] = agrees ? STATE_REPLY_DISSMIS : STATE_REPLY_CONTINUE_GAME;
    const record = fill(CMD_GF_RespDissTable, { userid: player.user.id, opcode: Number(agrees) });
    for (const person of this.table.people) {
      person.send(message(MDM_GF_FRAME, SUB_GF_RESP_DISS_TABLE, record));
      person.send(this.stateMessage);
    }
    if (!agrees) this.end(false);
    else if (!this.states.includes(STATE_REPLYING)) this.end(true);
  }

  private end(isDissolved: boolean) {
    this.stopClock();
    this.onEnd(isDissolved);
  }

  private get stateMessage(): Message {
    const record = fill(CMD_GF_PlayerDismissState, { state: this.states });
    return message(MDM_GF_FRAME, SUB_GF_PLAYER_DISMISS_STATE, record);
  }
}
