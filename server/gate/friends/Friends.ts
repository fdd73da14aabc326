import { ASKS, FRIEND } from '../../../src/base/friendCodes';
import type { User } from '../../users/User';
import type { World } from '../../World';
import type { Gate } from '../Gate';
import { Refusal } from '../Refusal';
import { Company } from './Company';
import { Groups } from './Groups';
import { Ties } from './Ties';

const MOST_FRIENDS = 200;
const MOST_LETTERS = 100;

/** Something written or spoken to a friend. */
export type Letter = { userid: number } & ({ msg: string } | { url: string; time: number });

/** What others think of a player, and the last present that they gave. */
interface Fame {
  charm: number;
  present?: number;
}

/** Friendships and all that goes with them, from the server's start to its end. */
export class Friends {
  readonly ties = new Ties();
  readonly groups = new Groups();
  readonly company = new Company(this);
  private readonly fame = new Map<number, Fame>();
  private readonly letters = new Map<number, Letter[]>();

  constructor(
    readonly world: World,
    readonly gate: Gate,
  ) {}

  /** Whoever logs on hears what has happened meanwhile, if anything has. */
  tellNews({ id }: User) {
    const chat = this.letters.get(id)?.length ?? 0;
    const addf = this.ties.count(id, ASKS);
    if (chat + addf > 0) this.gate.tell(id, { cmd: 'fnew', chat, addf });
  }

  /** The person whom a request is about. */
  find(id: unknown): User {
    const user = this.world.users.find(Number(id));
    if (!user) throw new Refusal('没有这位玩家');
    return user;
  }

  checkRoom(user: number, words: string) {
    if (this.ties.count(user, FRIEND) >= MOST_FRIENDS) throw new Refusal(words);
  }

  /** Reaches a friend at once, or waits for them. */
  send(to: number, cmd: string, letter: Letter) {
    if (this.gate.tell(to, { cmd, ...letter })) return;
    const waiting = this.letters.get(to) ?? [];
    if (waiting.length >= MOST_LETTERS) throw new Refusal('对方的留言已满，请稍后再发');
    this.letters.set(to, [...waiting, letter]);
  }

  takeLetters(user: number): Letter[] {
    const letters = this.letters.get(user) ?? [];
    this.letters.delete(user);
    return letters;
  }

  fameOf(user: number): Fame {
    const fame = this.fame.get(user) ?? { charm: 0 };
    this.fame.set(user, fame);
    return fame;
  }

  /** Leaving is told to those who stay. */
  leaveGroup(user: number) {
    for (const id of this.groups.leave(user)) this.gate.tell(id, { cmd: 'find4num', rescode: 0, del: user });
  }
}

/** Somebody as lists show them. */
export const describe = ({ id, face, rights, pay, nickname, gold, gifts, city, diamonds }: User) => ({
  userid: id,
  faceid: face,
  uright: rights,
  pay,
  nick: nickname,
  gold,
  gift: gifts,
  city,
  diamond: diamonds,
});
