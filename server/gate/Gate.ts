import type { User } from '../users/User';
import type { World } from '../World';
import type { Line } from '../wire/Line';
import { Friends } from './friends/Friends';
import { GateSession } from './GateSession';

/** The gate: holds one session for each user, and tells that client at once what has changed. */
export class Gate {
  readonly friends: Friends;
  private readonly sessions = new Map<number, GateSession>();

  constructor(private readonly world: World) {
    this.friends = new Friends(world, this);
    // The news of a new balance follows the answer to the request that changed it.
    world.users.onChange = (user) => queueMicrotask(() => this.notice(user));
  }

  open(line: Line) {
    new GateSession(this.world, this, line);
  }

  /**
   * Makes this session the user's. A client that was signed in before is told, and asks its user whether to
   * take over again.
   */
  signIn(session: GateSession, user: User) {
    this.forget(session);
    const before = this.sessions.get(user.id);
    this.sessions.set(user.id, session);
    before?.push({ cmd: 'relogin' });
    session.signIn(user);
  }

  /** Sends a command to the user. False when the user is not signed in. */
  tell(user: number, content: object) {
    this.sessions.get(user)?.push(content);
    return this.has(user);
  }

  has(user: number) {
    return this.sessions.has(user);
  }

  addressOf(user: number) {
    return this.sessions.get(user)?.line.address;
  }

  private notice({ id, gifts: gift, gold, tickets: ticket, diamonds: diamond }: User) {
    this.tell(id, { cmd: 'notice', notice: { gift, gold, ticket, diamond } });
  }

  /** Shows a line of text that runs across the screen of every client. */
  announce(msg: string) {
    const chat = { userid: 0, faceid: 0, uright: 0, pay: 0, nick: '', msg };
    this.tellAll({ cmd: 'flobbychat', rescode: 0, chat });
  }

  tellAll(content: object) {
    for (const session of this.sessions.values()) session.push(content);
  }

  forget(session: GateSession) {
    const { user } = session;
    if (!user || this.sessions.get(user.id) !== session) return;
    this.sessions.delete(user.id);
    this.friends.leaveGroup(user.id);
  }
}
