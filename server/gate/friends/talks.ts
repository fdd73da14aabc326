/*
 * Passes messages and invitations on to friends. Text and sound go through friendOf, which refuses
 * strangers, and then either to Company, where a bot makes up a reply, or to `friends.send`, which
 * keeps them for a friend who is away. Invitations go out directly and are not kept.
 */
import { FRIEND } from '../../../src/base/facts/friendCodes';
import { isBot, type User } from '../../users/User';
import { Refusal } from '../Refusal';
import type { FriendServices } from './commands';
import type { Friends } from './Friends';

const LONGEST_TEXT = 500;
const LONGEST_SOUND = 60;

/** Written and spoken messages between friends, and invitations to a table. */
export const talks: FriendServices = {
  fchat(friends, user, { userid, msg }) {
    const friend = friendOf(friends, user, userid);
    if (typeof msg !== 'string' || !msg.trim()) throw new Refusal('不能发送空消息');
    if (msg.length > LONGEST_TEXT) throw new Refusal('消息太长了，请分几次发送');
    if (isBot(friend)) friends.company.hear(friend, user, msg);
    else friends.send(friend.id, 'fchat', { userid: user.id, msg });
    return {};
  },

  fsound(friends, user, { userid, url, time }) {
    const friend = friendOf(friends, user, userid);
    if (typeof url !== 'string' || !/^https?:/.test(url)) throw new Refusal('语音发送失败');
    // A time that is no number, or rounds to 0, becomes 1 second; -3 is raised to 1, and 75 is cut
    // to 60.
    const seconds = Math.min(LONGEST_SOUND, Math.max(1, Math.round(Number(time)) || 1));
    if (isBot(friend)) friends.company.hear(friend, user, '');
    else friends.send(friend.id, 'fsound', { userid: user.id, url, time: seconds });
    return {};
  },

  /** Messages that came while the user was away. */
  reqchat: (friends, { id }) => ({ chatlist: friends.takeLetters(id) }),

  /** Invites friends to the user's table. There is no answer: the table shows who comes. */
  finvite(friends, user, { kindid, serverid, userids, pwd }) {
    const call = { cmd: 'finvite', userid: user.id, nick: user.nickname, kindid, serverid, pwd };
    // Ids are turned into numbers because ties are stored under numbers. Without a list nobody is
    // invited.
    for (const id of Array.isArray(userids) ? userids.map(Number) : []) {
      // Strangers are passed over in silence, so one wrong id does not stop the other invitations.
      if (friends.ties.between(user.id, id) !== FRIEND) continue;
      const friend = friends.find(id);
      // The chair is the sixth part of `pwd`: "205.1.1001.0.0.1" gives 1.
      if (isBot(friend)) friends.company.beCalled(friend, user, Number(String(pwd).split('.')[5]));
      else friends.gate.tell(id, call);
    }
    return undefined;
  },
};

/**
 * Finds the user and makes sure of the friendship, so callers can write to the result without
 * further checks.
 */
function friendOf(friends: Friends, user: User, id: unknown) {
  const friend = friends.find(id);
  if (friends.ties.between(user.id, friend.id) !== FRIEND) throw new Refusal('对方已不是你的好友');
  return friend;
}
