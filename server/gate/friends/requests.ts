/*
 * Opens, answers and ends friendships by changing the ties in `friends.ties`, then telling the
 * other side. A request leaves ASKED with the sender and ASKS with the receiver, and only a user
 * who holds ASKS can answer it. Bots get their requests through Company, which agrees for them
 * after a while.
 */
import { AGREED, ASKED, ASKS, FRIEND, REFUSED } from '../../../src/base/facts/friendCodes';
import { isBot, type User } from '../../users/User';
import { Refusal } from '../Refusal';
import type { FriendServices } from './commands';
import { describe, type Friends } from './Friends';

const FULL = '您的好友已满，请先删除一些';

/** Requests for friendship, the answers to them, and the end of a friendship. */
export const requests: FriendServices = {
  addid(friends, user, { userid }) {
    const other = friends.find(userid);
    const tie = friends.ties.between(user.id, other.id);
    if (other === user) throw new Refusal('不能添加自己为好友');
    if (tie === FRIEND) throw new Refusal('你们已经是好友了');
    friends.checkRoom(user.id, FULL);
    // An open request from the other side is accepted at once. If the user has already asked,
    // nothing happens and the other is not told twice.
    if (tie === ASKS) agreeAfterwards(friends, user, other);
    else if (tie !== ASKED) ask(friends, user, other);
    return {};
  },

  /** The user's answer to a request. */
  opreq(friends, user, { userid, opcode }) {
    const { ties, gate } = friends;
    const other = Number(userid);
    if (ties.between(user.id, other) !== ASKS) throw new Refusal('该好友申请已失效');
    if (opcode === AGREED) {
      // Both lists are checked before the tie changes, so a refusal here leaves the request open
      // to be answered later.
      friends.checkRoom(user.id, FULL);
      friends.checkRoom(other, '对方的好友已满');
      ties.join(user.id, other);
    } else ties.part(user.id, other);
    gate.tell(other, { cmd: 'opreq', userid: user.id, opcode: opcode === AGREED ? AGREED : REFUSED });
    return {};
  },

  delf(friends, user, { userid }) {
    // Works on open requests as well as friendships, and does not tell the other side.
    friends.ties.part(user.id, Number(userid));
    return {};
  },
};

function ask(friends: Friends, user: User, other: User) {
  friends.ties.ask(user.id, other.id);
  if (isBot(other)) friends.company.beAsked(other, user);
  else friends.gate.tell(other.id, { cmd: 'addreq', friendinfo: describe(user) });
}

/**
 * Both users have sent a request, which makes them friends. The user's own request is answered first, then
 * follows the news.
 */
function agreeAfterwards(friends: Friends, user: User, other: User) {
  friends.checkRoom(other.id, '对方的好友已满');
  friends.ties.join(user.id, other.id);
  friends.gate.tell(other.id, { cmd: 'opreq', userid: user.id, opcode: AGREED });
  // friendCommands pushes the answer to `addid` only after this function has returned. A microtask
  // runs after that, which keeps the news behind the answer.
  queueMicrotask(() => friends.gate.tell(user.id, { cmd: 'opreq', userid: other.id, opcode: AGREED }));
}
