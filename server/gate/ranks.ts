/*
 * Builds rankings on demand from all users and pays the week's awards. The two ranking commands
 * pick an Amount function by which ranked sorts; nothing is cached, so places can change between
 * two requests. giveAward uses the same order as the weekly list, and the hasAward flag of the
 * user's week keeps an award from being paid twice.
 */
import type { User } from '../users/User';
import type { World } from '../World';
import { type Command, own } from './command';
import type { GateSession } from './GateSession';

const PAGE = 10;

/** Awards for the first places of the week's ranking. */
const AWARDS = [
  { from: 1, to: 1, gold: 100_000, diamond: 50 },
  { from: 2, to: 2, gold: 50_000, diamond: 30 },
  { from: 3, to: 3, gold: 30_000, diamond: 20 },
  { from: 4, to: 10, gold: 10_000, diamond: 5 },
];

/**
 * The function also serves as a mark: ranking adds flag only when it is given winnings itself, so
 * a wrapper around winnings would lose the flag.
 */
type Amount = (world: World, user: User) => number;
const wealth: Amount = (_, { gold }) => gold;
const winnings: Amount = ({ users }, user) => users.weekOf(user).won;

/** The rankings by gold and by the week's winnings, and the awards. */
export const rankCommands: Record<string, Command> = {
  rankgold: own((session, { page }, user) => {
    session.push({ cmd: 'rankgold', ...ranking(session.world, user, wealth, page) });
  }),
  rankweek: own((session, { page }, user) => {
    session.push({ cmd: 'rankweek', ...ranking(session.world, user, winnings, page) });
  }),
  rankaward: own((session) => session.push({ cmd: 'rankaward', rankaward: AWARDS })),
  getaward: own((session, _, user) => session.push({ cmd: 'getaward', ...giveAward(session, user) })),
};

/**
 * Users with an amount of 0 are left out and so have no place. The sort is stable: equal amounts
 * keep their order in everybody.
 */
const ranked = (world: World, amountOf: Amount) =>
  world.users.everybody
    .map((user) => ({ user, amount: amountOf(world, user) }))
    .filter(({ amount }) => amount > 0)
    .sort((a, b) => b.amount - a.amount)
    .map(({ user }) => user);

/**
 * A page of the ranking, counted from 0. Only the user's own entry tells whether the award has been taken.
 */
function ranking(world: World, user: User, amountOf: Amount, asked: unknown) {
  const all = ranked(world, amountOf);
  // Text that is no number and negative pages become 0, and 2.7 becomes 2. Page 1 is then
  // slice(10, 20), places 11 to 20.
  const page = Math.max(0, Math.trunc(Number(asked)) || 0);
  const ranklist = all.slice(page * PAGE, (page + 1) * PAGE).map((one) => ({
    userid: one.id,
    head: one.face,
    sex: one.gender,
    nick: one.nickname,
    gold: amountOf(world, one),
    uright: one.rights,
    pay: one.pay,
    ...(amountOf === winnings && one === user && { flag: Number(world.users.weekOf(one).hasAward) }),
  }));
  return {
    all: all.length,
    page,
    selfrank: all.indexOf(user) + 1,
    selfgold: amountOf(world, user),
    ranklist,
  };
}

function giveAward({ world }: GateSession, user: User) {
  // An unranked user gets -1 from indexOf and so place 0, which fits no award. Place 7 falls in 4
  // to 10 and brings 10,000 gold and 5 diamonds.
  const place = ranked(world, winnings).indexOf(user) + 1;
  const award = AWARDS.find(({ from, to }) => place >= from && place <= to);
  if (!award) return { rescode: 1, resmsg: '您本周没有上榜' };
  const week = world.users.weekOf(user);
  if (week.hasAward) return { rescode: 1, resmsg: '您已经领取过本周奖励' };
  week.hasAward = true;
  world.users.book(user, { gold: award.gold, diamonds: award.diamond });
  return { rescode: 0, resmsg: `恭喜您获得${award.gold}金币和${award.diamond}颗钻石` };
}
