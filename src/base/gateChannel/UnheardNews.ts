import { ownId } from '../class_global_data';
import type { Row } from '../storage/TableStore';

/** Messages that wait at most. The oldest make room for more. */
const MOST = 500;

const sender = ({ userid }: Row) => userid;

/**
 * What the gate tells of its own accord, by command, and whom or what a message is about. One that names nobody answers
 * a command of the same name, and whoever asked has gone.
 */
const subjects: Readonly<Record<string, (message: Row) => unknown>> = {
  fnew: () => 'all that waits',
  addreq: ({ friendinfo }) => friendinfo?.userid,
  opreq: sender,
  finvite: sender,
  fchat: sender,
  fsound: sender,
  reqchat: ({ chatlist }) => chatlist,
};

/** Messages that all count. Of the others, the newest about a subject replaces those before it. */
const letters = ['fchat', 'fsound', 'reqchat'];

/** News that came while nobody heard them, as before the lobby. They wait for as long as their user stays. */
export class UnheardNews {
  private owner = 0;
  private readonly waiting = new Map<unknown, Row>();

  keep(message: Row) {
    const { cmd } = message;
    const subject = Object.hasOwn(subjects, cmd) && subjects[cmd](message);
    if (!subject) return;
    const { own } = this;
    const key = letters.includes(cmd) ? message : `${cmd} ${subject}`;
    own.delete(key);
    own.set(key, message);
    if (own.size > MOST) own.delete(own.keys().next().value);
  }

  /** Removes and returns the oldest message whose command has a hearer. */
  takeFor(hasHearer: (command: string) => boolean) {
    for (const [key, message] of this.own) {
      if (!hasHearer(message.cmd)) continue;
      this.own.delete(key);
      return message;
    }
    return null;
  }

  /** The messages for the present user. */
  private get own() {
    if (this.owner !== ownId()) this.waiting.clear();
    this.owner = ownId();
    return this.waiting;
  }
}
