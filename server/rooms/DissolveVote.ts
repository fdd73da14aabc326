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
 * The vote of a friend table's players on ending it early. Silence counts as consent. It is sent only to
 * people at the table and kept out of the replay, where its panel would cover the table.
 */
export class DissolveVote {
  private readonly states: number[];
  private readonly endsAt: number;
  private readonly stopClock: () => void;
  isOpen = true;

  constructor(
    private readonly table: Table,
    private readonly asker: Member,
    /** Called once, with the result. */
    private readonly onEnd: (isDissolved: boolean) => void,
  ) {
    this.states = table.seats.map((player) => (player === asker ? STATE_REPLY_DISSMIS : STATE_REPLYING));
    this.endsAt = table.timers.now() + SECONDS;
    this.stopClock = table.timers.after(SECONDS, () => this.end(true));
    for (const person of table.people) this.show(person);
  }

  /**
   * Shows the vote to a person at the table: to all when it starts, and to a player who comes back. After a refusal it
   * tells only that, because the player may still see the vote.
   */
  show(person: Member) {
    if (!this.isOpen) return person.send(this.stateMessage);
    const record = fill(CMD_GF_ReqDissTableInfo, {
      totalWaitTime: SECONDS,
      curWaitTime: Math.ceil(this.endsAt - this.table.timers.now()),
      dissChairID: this.asker.chair,
    });
    person.send(message(MDM_GF_FRAME, SUB_GF_REQ_DISSTABLE_INFO, record));
    person.send(this.stateMessage);
  }

  answer(player: Member, agrees: boolean) {
    if (!this.isOpen || this.states[player.chair] !== STATE_REPLYING) return;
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
    this.isOpen = false;
    this.stopClock();
    this.onEnd(isDissolved);
  }

  private get stateMessage(): Message {
    const record = fill(CMD_GF_PlayerDismissState, { state: this.states });
    return message(MDM_GF_FRAME, SUB_GF_PLAYER_DISMISS_STATE, record);
  }
}
