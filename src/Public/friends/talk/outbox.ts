import { g_the_global_data } from '../../../base/class_global_data';
import { g_the_web_socket } from '../../../base/gateChannel/class_web_socket';
import type { struct_history_msg } from '../../../base/lobbyRecords';
import { gettimestamp } from '../../../base/time';

/** Seconds after which the server will hardly take a message any more. */
export const LONGEST_WAIT = 10;

type Message = struct_history_msg;
const isTo = (friend: number) => (said: Message) =>
  said._int_numid === friend && said._int_fromnumid === g_the_global_data._the_user_data._int_user_id;

/** What users have written and nobody has got yet. It outlives panels and scenes. */
class Outbox {
  /** Oldest first: answers come in that order, and do not say to what. */
  private onTheirWay: Message[] = [];
  /** By which those went out: no other one brings their answers. */
  private line: unknown;
  private refused: Message[] = [];
  private readonly drafts = new Map<string, string>();

  post(said: Message): void {
    this.line = g_the_web_socket.line;
    this.onTheirWay.push(said);
  }

  /** The server has answered the oldest one: gives it. */
  settle(isTaken: boolean): Message | undefined {
    const said = this.onTheirWay.shift();
    if (said && !isTaken) this.refused.push(said);
    return said;
  }

  /** The last one never went out. */
  takeDown(): Message | undefined {
    const said = this.onTheirWay.pop();
    if (said) this.refused.push(said);
    return said;
  }

  /** Gives those that have waited too long, or whose line has ended. */
  giveUp(): Message[] {
    const hasLine = this.line === g_the_web_socket.line;
    const isLate = ({ _int_chattime }: Message) => !hasLine || gettimestamp() - _int_chattime >= LONGEST_WAIT;
    const late = this.onTheirWay.filter(isLate);
    this.onTheirWay = this.onTheirWay.filter((said) => !isLate(said));
    this.refused.push(...late);
    return late;
  }

  /** It will be sent once more. */
  takeBack(said: Message): void {
    this.refused = this.refused.filter((one) => one !== said);
  }

  refusedTo(friend: number): Message[] {
    return this.refused.filter(isTo(friend));
  }

  waitingFor(friend: number): Message[] {
    return this.onTheirWay.filter(isTo(friend));
  }

  /** What still stands in the field. */
  draftTo(friend: number): string {
    return this.drafts.get(draftKey(friend)) ?? '';
  }

  keepDraft(friend: number, text: string): void {
    this.drafts.set(draftKey(friend), text);
  }
}

const draftKey = (friend: number) => `${g_the_global_data._the_user_data._int_user_id} ${friend}`;

export const outbox = new Outbox();
