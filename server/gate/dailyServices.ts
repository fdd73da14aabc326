/*
 * Hands out the gold that a user can claim from the lobby: for signing in, sharing, trying a game,
 * or running low. A claim is checked against the user's `daily` record, refused with a Refusal if
 * it is not due, and otherwise noted there before the gold is booked through `world.users`.
 * Sign-in and sharing use one path, told apart by `share=1`, and their claims decide by the same
 * state functions that answer "getCnf", so what is shown and what is granted agree.
 */
import { set } from '../../src/base/record';
import { dayOf } from '../calendar';
import type { User } from '../users/User';
import type { World } from '../World';
import { Refusal } from './Refusal';
import type { UserServices } from './services';

/** Gold for signing in on the first to the fifth day in a row; later days bring as much as the fifth. */
const SIGN_IN_GOLD = [1000, 1500, 2000, 2500, 3000];
const SHARE_GOLD = 1000;
const RELIEF = { gold: 2000, goldlimit: 2000, timesTotal: 3 };

const GAME_GOLD = 500;
/** Other games of the messenger, which the lobby recommends. */
const GAMES = [
  ['山水拼图', '一幅山水，半杯茶的工夫'],
  ['荷塘垂钓', '静坐片刻，看看钓到什么'],
].map(([name, desc], i) => ({ id: i + 1, icon: '', name, desc, path: 'pages/index', wx_appid: '', ext: '' }));

const today = ({ clock }: World) => dayOf(clock.now());
/** For shares clients count the days of Greenwich. */
const dayOfShares = ({ clock }: World) => Math.floor(clock.now() / 86_400);

/** Daily gifts. A request with "getCnf" only asks for their state. */
export const dailyServices: UserServices = {
  '/game/signup': ({ world, query, user }) => {
    const isShare = query.get('share') === '1';
    if (query.has('getCnf')) return isShare ? shareState(world, user) : signInState(world, user);
    return { changegold: isShare ? rewardShare(world, user) : signIn(world, user) };
  },

  '/recommend/getGameList': () => GAMES,

  /** Rewards the first visit to each game. */
  '/recommend/upGameTask': ({ world, query, user }) => {
    const id = Number(query.get('id'));
    if (!GAMES.some((game) => game.id === id)) throw new Refusal('任务不存在');
    if (user.daily.triedGames.includes(id)) throw new Refusal('任务奖励已领取');
    user.daily.triedGames.push(id);
    return { changegold: give(world, user, GAME_GOLD) };
  },

  '/operate/guarantee': ({ world, query, user }) => {
    const day = today(world);
    const { daily } = user;
    // The first request of a new day starts the count again, even if it only asks for the state.
    if (daily.relievedOn !== day) set(daily, { relievedOn: day, reliefs: 0 });
    // A function, not a value, because the claim below calls it after raising `reliefs`, so that
    // its answer holds the new count.
    const state = () => ({ ...RELIEF, timesStart: daily.reliefs, gzhStatus: 0 });
    if (query.has('getCnf')) return state();
    if (user.gold >= RELIEF.goldlimit) throw new Refusal('您的金币充足，无需领取低保');
    if (daily.reliefs >= RELIEF.timesTotal) throw new Refusal('今日低保已领完');
    daily.reliefs++;
    world.users.book(user, { gold: RELIEF.gold });
    return { ...state(), changegold: RELIEF.gold };
  },
};

function signInState(world: World, { daily }: User) {
  const day = today(world);
  // Without daily gifts the state says "already signed", which also makes signIn refuse.
  if (!world.options.hasDailyGifts) return { sign_today: 1, sign_count: 1, gold: SIGN_IN_GOLD };
  // A row goes on if the last sign-in was yesterday or today. Signed on day 99, the count still
  // stands on day 100 and is 0 on day 101.
  const goesOn = daily.signedOn >= day - 1;
  return {
    sign_today: Number(daily.signedOn === day),
    sign_count: goesOn ? daily.signedInARow : 0,
    gold: SIGN_IN_GOLD,
  };
}

function signIn(world: World, user: User) {
  const { sign_today, sign_count } = signInState(world, user);
  if (sign_today) throw new Refusal('今天已经签到过了');
  set(user.daily, { signedOn: today(world), signedInARow: sign_count + 1 });
  // `sign_count` is the count before this sign-in and so serves as the index: 0 brings 1000, 4
  // brings 3000, and 9 is held at 4.
  return give(world, user, SIGN_IN_GOLD[Math.min(sign_count, SIGN_IN_GOLD.length - 1)]);
}

const shareState = (world: World, { daily }: User) => ({
  share_today: Number(daily.sharedOn === dayOfShares(world)),
  gold: SHARE_GOLD,
});

function rewardShare(world: World, user: User) {
  if (shareState(world, user).share_today) throw new Refusal('今天已经领取过了');
  user.daily.sharedOn = dayOfShares(world);
  return give(world, user, SHARE_GOLD);
}

function give(world: World, user: User, gold: number) {
  world.users.book(user, { gold });
  return gold;
}
