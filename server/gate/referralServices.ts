/*
 * Keeps the referral data of users and pays from it. Binding a code links two users, pays the new
 * one at once and puts the promoter's gold into waiting; settle adds more there when a brought
 * friend has played 10 games. Here only the request for the award state runs settle, so a client
 * has to ask for it before it collects, or newly earned rewards stay out of that payment.
 */
import { set } from '../../src/base/record';
import { isBot, type User } from '../users/User';
import type { World } from '../World';
import { Refusal } from './Refusal';
import type { UserServices } from './services';

const AWARDS = { gold: 10_000, diamonds: 5, bindGold: 3000, promoterGold: 2000, gameNum: 10 };

/** Rewards for bringing friends: gold at once, and more when the friend has played for a while. */
export const referralServices: UserServices = {
  '/api/getPromoterAward': ({ world, user }) => {
    settle(world, user);
    const { introducer, brought, waiting, taken } = user.referral;
    return {
      awardGold: waiting.gold,
      awardDiamonds: waiting.diamonds,
      sendGold: taken.gold,
      sendDiamonds: taken.diamonds,
      userNum: brought.length,
      introducer,
      awardCnf: AWARDS,
    };
  },

  '/api/bindPromoter': ({ world, query, user }) => {
    const code = query.get('promoter') ?? '';
    // Anything but one to nine digits finds nobody and is refused below as an unknown code.
    const promoter = /^\d{1,9}$/.test(code) ? world.users.find(Number(code)) : undefined;
    if (user.referral.introducer !== 0) throw new Refusal('您已经验证过推广码');
    if (!promoter || isBot(promoter)) throw new Refusal('推广码不存在');
    if (promoter === user) throw new Refusal('不能填写自己的推广码');
    if (promoter.referral.introducer === user.id) throw new Refusal('不能互相推广');
    user.referral.introducer = promoter.id;
    promoter.referral.brought.push(user.id);
    promoter.referral.waiting.gold += AWARDS.promoterGold;
    world.users.book(user, { gold: AWARDS.bindGold });
    return {};
  },

  '/api/sendPromoterAward': ({ world, user }) => {
    const { waiting, taken } = user.referral;
    // Copied out first, since waiting is emptied before the amounts are added to taken and booked.
    const { gold, diamonds } = waiting;
    if (gold + diamonds === 0) throw new Refusal('没有可领取的奖励');
    set(waiting, { gold: 0, diamonds: 0 });
    taken.gold += gold;
    taken.diamonds += diamonds;
    world.users.book(user, { gold, diamonds });
    return {};
  },
};

/** Rewards each friend who has played enough, once. */
function settle(world: World, { referral }: User) {
  for (const id of referral.brought) {
    const friend = world.users.find(id);
    if (!friend || referral.settled.includes(id)) continue;
    // 4 wins, 5 losses and no draw make 9, so the friend is passed over and looked at again at the
    // next call; the tenth game brings the reward.
    if (friend.wins + friend.losses + friend.draws < AWARDS.gameNum) continue;
    referral.settled.push(id);
    referral.waiting.gold += AWARDS.gold;
    referral.waiting.diamonds += AWARDS.diamonds;
  }
}
