import { COME } from '../../../src/base/facts/friendCodes';
import { isBot } from '../../users/User';
import { Refusal } from '../Refusal';
import type { FriendServices } from './commands';
import { describe, type Friends } from './Friends';

/** Entries of a list that one answer can hold. */
const PORTION = 40;

/** The list of friends, where they are, and how users find each other. */
export const meetings: FriendServices = {
  /** The user's friends and requests. A long list comes in several answers; each has the total number. */
  flist(friends, user) {
    friends.company.meet(user);
    const known = [...friends.ties.of(user.id)].flatMap(([id, ftype]) => {
      const other = friends.world.users.find(id);
      return other ? [{ ...describe(other), ftype }] : [];
    });
    const all = known.length;
    for (; known.length > PORTION; known.splice(0, PORTION)) {
      friends.gate.tell(user.id, { cmd: 'flist', all, friendlist: known.slice(0, PORTION) });
    }
    return { all, friendlist: known };
  },

  /** The friends who are online, and their rooms. */
  fstat(friends, user) {
    const slist = [...friends.ties.of(user.id).keys()]
      .map((userid) => ({ userid, online: presence(friends, userid) }))
      .filter(({ online }) => online > 0);
    return { slist };
  },

  findid: (friends, _user, { userid }) => ({ friendinfo: describe(friends.find(userid)) }),

  /** Joins the group with these digits, or leaves it. Leaving has no answer. */
  find4num(friends, user, { num, action }) {
    friends.leaveGroup(user.id);
    if (action !== COME) return undefined;
    const { groups, gate } = friends;
    const digits = readDigits(num);
    for (const id of groups.of(digits)) {
      gate.tell(id, { cmd: 'find4num', rescode: 0, friendlist: [describe(user)] });
    }
    groups.join(digits, user.id);
    return { friendlist: groups.of(digits).map((id) => describe(friends.find(id))) };
  },

  /** Makes friends of all who are in the group. */
  add4num(friends, user, { num }) {
    const digits = readDigits(num);
    const userids = friends.groups.of(digits);
    if (!userids.includes(user.id)) throw new Refusal('请重新输入四位数字');
    if (userids.length === 1) throw new Refusal('还没有朋友输入同样的数字');
    for (const id of userids) friends.checkRoom(id, `${friends.find(id).nickname}的好友已满`);
    userids.forEach((one, i) => {
      for (const other of userids.slice(i + 1)) friends.ties.join(one, other);
    });
    friends.groups.end(digits);
    for (const id of userids) {
      if (id !== user.id) friends.gate.tell(id, { cmd: 'add4num', userids });
    }
    return { userids };
  },
};

function readDigits(num: unknown) {
  if (!/^\d{4}$/.test(String(num))) throw new Refusal('请输入4个数字');
  return String(num);
}

/** The room where the user plays; without one, 1 if the user is online, else 0. */
function presence({ world, gate }: Friends, id: number) {
  const place = world.members.get(id);
  if (place?.table && !place.isOnlooker) return place.room.code;
  const user = world.users.find(id);
  return Number(gate.has(id) || (user !== undefined && isBot(user)));
}
