/*
 * Builds the answers about a player's card and books what others do to it. Votes and the last
 * present live in the fame record that `friends.fameOf` keeps per user, while diamonds are moved
 * through `world.users.book`. Won and played rounds are counted anew from `world.rounds` at each
 * request. Refusals thrown here become worded answers in friendCommands.
 */
import { FRIEND, OP_LIKE } from '../../../src/base/facts/friendCodes';
import { get_exp_level, get_gold_level, struct_level_data } from '../../../src/base/facts/levels';
import { presents } from '../../../src/base/facts/presents';
import { isBot, type User } from '../../users/User';
import { Refusal } from '../Refusal';
import type { FriendServices } from './commands';
import { describe } from './Friends';

/** Data on a player's card, and what others can do there: vote and give presents. */
export const cards: FriendServices = {
  finfo(friends, user, { userid }) {
    const person = friends.find(userid);
    // fameOf creates a record with charm 0 on first use, so `pid` is undefined until a present has
    // come.
    const { charm, present: pid } = friends.fameOf(person.id);
    const friendinfo = {
      ...describe(person),
      ...levelsOf(person),
      charm,
      pid,
      sig: person.signature,
      isf: Number(friends.ties.between(user.id, person.id) === FRIEND),
      ip: friends.gate.addressOf(person.id),
    };
    return { friendinfo };
  },

  reqgamedata(friends, _user, { userid }) {
    const { id } = friends.find(userid);
    const games = new Map<number, { kindid: number; allcnt: number; wincnt: number }>();
    for (const { kind, players } of friends.world.rounds.of(id)) {
      const game = games.get(kind) ?? { kindid: kind, allcnt: 0, wincnt: 0 };
      games.set(kind, game);
      game.allcnt++;
      // A win is an amount above 0; a round that ends at exactly 0 counts only as played.
      if (players.some((player) => player.id === id && player.amount > 0)) game.wincnt++;
    }
    return { gamedata: [...games.values()] };
  },

  goodbad(friends, user, { userid, opcode }) {
    const person = friends.find(userid);
    if (person === user) throw new Refusal('不能评价自己');
    // An opcode other than OP_LIKE takes a point away, so charm can fall below 0. The record is
    // the stored one, so the change lasts.
    friends.fameOf(person.id).charm += opcode === OP_LIKE ? 1 : -1;
    return {};
  },

  /** Gives a present. The other player gets its price in diamonds. */
  sendgift(friends, user, { userid, pid }) {
    const person = friends.find(userid);
    const present = presents[Number(pid)];
    if (person === user) throw new Refusal('不能给自己送礼物');
    if (!present) throw new Refusal('没有这种礼物');
    const { users } = friends.world;
    // The giver pays first: if this booking fails, the other player gets nothing and the card
    // stays as it was.
    if (!users.book(user, { diamonds: -present.price })) throw new Refusal('您的钻石不足');
    users.book(person, { diamonds: present.price });
    friends.fameOf(person.id).present = Number(pid);
    if (isBot(person)) friends.company.hear(person, user, `送你${present.name}`);
    return { todiamond: person.diamonds };
  },
};

function levelsOf({ experience, gold }: User) {
  const [skill, wealth] = [new struct_level_data(), new struct_level_data()];
  get_exp_level(experience, skill);
  get_gold_level(gold, wealth);
  const { min = 0, max = 1 } = wealth;
  // The share of the way through the wealth level: from 1000 to 2000, 1500 gold gives 0.5. A range
  // without width counts as full, which also avoids a division by zero.
  return { el: skill.level, gl: wealth.level, gp: max > min ? (gold - min) / (max - min) : 1 };
}
