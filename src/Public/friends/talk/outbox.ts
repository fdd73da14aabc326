import { g_the_global_data } from '../../../base/class_global_data';
import { g_the_web_socket } from '../../../base/gateChannel/class_web_socket';
import { fromRow, toRow } from '../../../base/globalData/rows';
import { struct_history_msg } from '../../../base/lobbyRecords';
import { parseObject } from '../../../base/storage/TableStore';
import { gettimestamp } from '../../../base/time';

/** Seconds after which the server will hardly take a message any more. */
export const LONGEST_WAIT = 10;

/** Under this the device keeps them, for each user: a page that was out of sight for long begins anew. */
const KEPT = 'outbox';

type Message = struct_history_msg;

interface Letters {
  /** Oldest first: answers come in that order, and do not say to what. */
  onTheirWay: Message[];
  refused: Message[];
  /** What still stands in the field, by friend. */
  drafts: Record<number, string>;
}

const isTo = (friend: number) => (said: Message) => said._int_numid === friend;

/** What the user has written and nobody has got yet. It outlives panels, scenes, and the page. */
export class Outbox {
  private owner = 0;
  private known: Letters = { onTheirWay: [], refused: [], drafts: {} };
  /** By which those on their way went out: no other one brings their answers. */
  private line: unknown;

  post(said: Message): void {
    this.line = g_the_web_socket.line;
    this.letters.onTheirWay.push(said);
    this.keep();
  }

  /** The server has answered the oldest one: gives it. */
  settle(isTaken: boolean): Message | undefined {
    return this.take(this.letters.onTheirWay.shift(), isTaken);
  }

  /** The last one never went out. */
  takeDown(): Message | undefined {
    return this.take(this.letters.onTheirWay.pop(), false);
  }

  /** Gives those that have waited too long, or whose line has ended. */
  giveUp(): Message[] {
    const { letters } = this;
    const hasLine = this.line === g_the_web_socket.line;
    const isLate = ({ _int_chattime }: Message) => !hasLine || gettimestamp() - _int_chattime >= LONGEST_WAIT;
    const late = letters.onTheirWay.filter(isLate);
    letters.onTheirWay = letters.onTheirWay.filter((said) => !isLate(said));
    letters.refused.push(...late);
    return late;
  }

  /** It will be sent once more. */
  takeBack(said: Message): void {
    const { letters } = this;
    letters.refused = letters.refused.filter((one) => one !== said);
  }

  refusedTo(friend: number): Message[] {
    return this.letters.refused.filter(isTo(friend));
  }

  waitingFor(friend: number): Message[] {
    return this.letters.onTheirWay.filter(isTo(friend));
  }

  draftTo(friend: number): string {
    return String(this.letters.drafts[friend] ?? '');
  }

  keepDraft(friend: number, text: string): void {
    const { drafts } = this.letters;
    if (text === this.draftTo(friend)) return;
    if (text) drafts[friend] = text;
    else delete drafts[friend];
    this.keep();
  }

  /** The friendship is over. */
  forget(friend: number): void {
    const { letters } = this;
    letters.refused = letters.refused.filter((said) => !isTo(friend)(said));
    delete letters.drafts[friend];
    this.keep();
  }

  private take(said: Message | undefined, isTaken: boolean): Message | undefined {
    if (said && !isTaken) this.letters.refused.push(said);
    this.keep();
    return said;
  }

  /** Of the user who is signed in. */
  private get letters(): Letters {
    const { _int_user_id: user } = g_the_global_data._the_user_data;
    if (user !== this.owner) {
      this.owner = user;
      this.known = read();
    }
    return this.known;
  }

  private keep(): void {
    const { onTheirWay, refused, drafts } = this.letters;
    const unsent = [...refused, ...onTheirWay].map(toRow);
    g_the_global_data.set_config_value(KEPT, JSON.stringify({ unsent, drafts }));
  }
}

/** Whatever was on its way when the page ended has got no answer. */
function read(): Letters {
  const { unsent, drafts } = parseObject(g_the_global_data.get_config_value(KEPT)) ?? {};
  const refused = Array.isArray(unsent) ? unsent.map((row) => fromRow(new struct_history_msg(), row)) : [];
  return { onTheirWay: [], refused, drafts: { ...drafts } };
}

export const outbox = new Outbox();
