import { maskedPhone } from '../../src/base/tools/characters';
import { md5 } from '../../src/base/tools/md5';
import { Refusal } from './Refusal';
import type { OpenServices } from './services';

/** Ids of the other ways to log on: the messenger and a phone code. */
const MESSENGER = '7';
const PHONE = '100';

export const WRONG_CODE = '验证码错误或已过期';

/** The account name that stands for a user of the messenger. */
export const messengerName = (token: string) => `wx${md5(token).slice(0, 10)}`;

/** Services for clients that are not logged on yet. */
export const accountServices: OpenServices = {
  '/game/userlogin': ({ world, query }) => {
    const user = world.users.findAccount(query.get('userid') ?? '');
    if (!user || user.digest !== query.get('password')) throw new Refusal('帐号不存在或密码错误');
    return { numid: user.id };
  },

  '/game/shortmessage': ({ world, query }) => {
    const phone = query.get('phone') ?? '';
    if (!/^1\d{10}$/.test(phone)) throw new Refusal('请输入正确的手机号');
    const code = String(Math.floor(world.random() * 1_000_000)).padStart(6, '0');
    world.passes.give(phone, code);
    world.options.tell(`Code for phone ${maskedPhone(phone)}: ${code}`);
    return {};
  },

  '/login/login': ({ world, query }) => {
    const token = query.get('token') ?? '';
    if (query.get('sdkid') === MESSENGER) {
      const userid = messengerName(token);
      const pass = md5(`${token}${world.random()}`);
      world.passes.give(userid, pass);
      return { userid, token: pass };
    }
    const phone = query.get('ext[phone]') ?? '';
    if (query.get('sdkid') !== PHONE || !world.passes.accepts(phone, md5(token))) {
      throw new Refusal(WRONG_CODE);
    }
    return { userid: phone, token };
  },

  /** Sets a new password for a user who has forgotten it, by a code to the phone. */
  '/game/userresetpwd': ({ world, query }) => {
    const phone = query.get('phone') ?? '';
    const digest = query.get('password') ?? '';
    const user = world.users.findAccount(phone);
    if (user?.phone !== phone) throw new Refusal('该手机号未绑定账号');
    if (!/^[0-9a-f]{32}$/.test(digest)) throw new Refusal('密码格式错误');
    if (!world.passes.spend(phone, query.get('code') ?? '')) throw new Refusal(WRONG_CODE);
    user.digest = digest;
    return {};
  },

  '/game/notice': () => ({
    id: 1,
    type: 0,
    title: '欢迎',
    content: '欢迎来到练习服务器。这里的金币只供练习，服务器重启后一切从头开始。',
  }),

  /** Tips for the loading page, two games to a page. */
  '/game/gameloadingmsg': ({ world, query }) => {
    const start = 2 * (Number(query.get('page')) - 1);
    return world.options.games
      .slice(start, start + 2)
      .map(({ kind, tip }) => ({ gameid: kind, content: tip }));
  },
};
