import { g_the_global_data } from '../../../base/class_global_data';
import { g_the_web_socket } from '../../../base/gateChannel/class_web_socket';
import { struct_history_msg } from '../../../base/globalData/lobbyRecords';
import { fromRow, toRow } from '../../../base/globalData/rows';
import { parseObject } from '../../../base/storage/TableStore';
import { isRecent } from '../../../base/tools/time';
import { LONGEST_WAIT } from '../../commands';

/** Name under which the device keeps each user's messages, for a page that is loaded again. */
const KEPT = 'outbox';

type Message = struct_history_msg;

interface Letters {
  /** Messages without an answer, the oldest first: answers come in that order and name no message. */
  onTheirWay: Message[];
  refused: Message[];
  /** Unsent text of each friend's field. */
  drafts: Record<number, string>;
}

const isTo = (friend: number) => (said: Message) => said._int_numid === friend;

/** Messages that the server has not taken yet. They outlive panels, scenes and the page. */
export class Outbox {
  private owner = 0;
  private known: Letters = { onTheirWay: [], refused: [], drafts: {} };
  /** The connection by which the messages went out: their answers can come by no other. */
  private line: unknown;

  post(said: Message) {
    this.line = g_the_web_socket.line;
    this.letters.onTheirWay.push(said);
    this.keep();
  }

  /** Notes the answer to the oldest message, and returns that. */
  settle(isTaken: boolean) {
    return this.take(this.letters.onTheirWay.shift(), isTaken);
  }

  /** Removes the last message, which could not be sent, and returns it. */
  takeDown() {
    return this.take(this.letters.onTheirWay.pop(), false);
  }

  /** Moves messages that waited too long or lost their connection to the refused ones, and returns them. */
  giveUp() {
    const { letters } = this;
    const hasLine = this.line === g_the_web_socket.line;
    const isLate = ({ _int_chattime }: Message) =>
      !hasLine || !isRecent(1000 * _int_chattime, 1000 * LONGEST_WAIT);
    const late = letters.onTheirWay.filter(isLate);
    letters.onTheirWay = letters.onTheirWay.filter((said) => !isLate(said));
    letters.refused.push(...late);
    return late;
  }

  /** Removes a refused message, which is about to be sent again. */
  takeBack(said: Message) {
    const { letters } = this;
    letters.refused = letters.refused.filter((one) => one !== said);
  }

  refusedTo(friend: number) {
    return this.letters.refused.filter(isTo(friend));
  }

  waitingFor(friend: number) {
    return this.letters.onTheirWay.filter(isTo(friend));
  }

  draftTo(friend: number) {
    return String(this.letters.drafts[friend] ?? '');
  }

  keepDraft(friend: number, text: string) {
    const { drafts } = this.letters;
    if (text === this.draftTo(friend)) return;
    if (text) drafts[friend] = text;
    else delete drafts[friend];
    this.keep();
  }

  /** Drops everything for a friend, after the friendship has ended. */
  forget(friend: number) {
    const { letters } = this;
    letters.refused = letters.refused.filter((said) => !isTo(friend)(said));
    delete letters.drafts[friend];
    this.keep();
  }

  private take(said: Message | undefined, isTaken: boolean) {
    if (said && !isTaken) this.letters.refused.push(said);
    this.keep();
    return said;
  }

  /** The messages of the present user. */
  private get letters() {
    const { _int_user_id: user } = g_the_global_data._the_user_data;
    if (user !== this.owner) {
      this.owner = user;
      this.known = read();
    }
    return this.known;
  }

  private keep() {
    const { onTheirWay, refused, drafts } = this.letters;
    const unsent = [...refused, ...onTheirWay].map(toRow);
    g_the_global_data.set_config_value(KEPT, JSON.stringify({ unsent, drafts }));
  }
}

/** Reads the kept messages. Those without an answer when the page ended count as refused. */
function read(): Letters {
  const { unsent, drafts } = parseObject(g_the_global_data.get_config_value(KEPT)) ?? {};
  const refused = Array.isArray(unsent) ? unsent.map((row) => fromRow(new struct_history_msg(), row)) : [];
  return { onTheirWay: [], refused, drafts: { ...drafts } };
}

export const outbox = new Outbox();
