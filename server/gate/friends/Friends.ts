import { ASKS, FRIEND } from '../../../src/base/facts/friendCodes';
import type { User } from '../../users/User';
import type { World } from '../../World';
import type { Gate } from '../Gate';
import { Refusal } from '../Refusal';
import { Company } from './Company';
import { Groups } from './Groups';
import { Ties } from './Ties';

const MOST_FRIENDS = 200;
const MOST_LETTERS = 100;

/** A written or spoken message to a friend. */
type Letter = { userid: number } & ({ msg: string } | { url: string; time: number });

/** The votes of others for a player, and the last present that the player has got. */
interface Fame {
  charm: number;
  present?: number;
}

/** Friendships, messages between friends and groups. */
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

  /** Tells a user after the log-on how many messages and requests are waiting, if there are any. */
  tellNews({ id }: User) {
    const chat = this.letters.get(id)?.length ?? 0;
    const addf = this.ties.count(id, ASKS);
    if (chat + addf > 0) this.gate.tell(id, { cmd: 'fnew', chat, addf });
  }

  /** The user with the id from a request. */
  find(id: unknown) {
    const user = this.world.users.find(Number(id));
    if (!user) throw new Refusal('没有这位玩家');
    return user;
  }

  checkRoom(user: number, words: string) {
    if (this.ties.count(user, FRIEND) >= MOST_FRIENDS) throw new Refusal(words);
  }

  /** Sends a message to a friend, or keeps it until the friend logs on. */
  send(to: number, cmd: string, letter: Letter) {
    if (this.gate.tell(to, { cmd, ...letter })) return;
    const waiting = this.letters.get(to) ?? [];
    if (waiting.length >= MOST_LETTERS) throw new Refusal('对方的留言已满，请稍后再发');
    this.letters.set(to, [...waiting, letter]);
  }

  takeLetters(user: number) {
    const letters = this.letters.get(user) ?? [];
    this.letters.delete(user);
    return letters;
  }

  fameOf(user: number) {
    const fame = this.fame.get(user) ?? { charm: 0 };
    this.fame.set(user, fame);
    return fame;
  }

  /** Takes the user out of the group, and tells the others. */
  leaveGroup(user: number) {
    for (const id of this.groups.leave(user)) this.gate.tell(id, { cmd: 'find4num', rescode: 0, del: user });
  }
}

/** A user as lists show them. */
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
