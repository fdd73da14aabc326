import { USER_RIGHT_BINDMOBILE } from '../../src/base/facts/lobbyEnums';
import { PHONE_REWARD, RENAMING } from '../../src/base/facts/prices';
import { have_special_characters } from '../../src/base/tools/characters';
import { cameMessage } from '../rooms/people';
import { messengerName, WRONG_CODE } from './accountServices';
import { Refusal } from './Refusal';
import type { UserServices } from './services';

const LONGEST_NAME = 12;
const LONGEST_SIGNATURE = 60;
/** Code for a messenger's account that is bound to another user. */
const TAKEN = 1001;

/** Changes that users make to their own data. */
export const profileServices: UserServices = {
  '/game/editnickname': ({ world, query, user }) => {
    const nickname = query.get('nickname');
    const signature = query.get('signature');
    if (signature && signature.length > LONGEST_SIGNATURE) throw new Refusal('签名太长');
    // A request that is sent again, because its answer was lost, has no new name and costs nothing.
    if (nickname !== undefined && nickname !== user.nickname) {
      const isName = nickname !== '' && nickname.length <= LONGEST_NAME && !have_special_characters(nickname);
      if (!isName) throw new Refusal('昵称不符合要求');
      if (world.users.everybody.some((one) => one !== user && one.nickname === nickname)) {
        throw new Refusal('该昵称已被使用');
      }
      const member = world.members.get(user.id);
      if (member?.isInHand) throw new Refusal('牌局中不能改名');
      // The client puts the code right behind, which would else read as the missing gold.
      if (!world.users.book(user, { gold: -RENAMING })) throw new Refusal('您的金币不足！');
      user.nickname = nickname;
      // Players at the same table get the new name at once.
      if (member) member.table?.tell(cameMessage(member), member);
    }
    if (query.has('gender')) user.gender = Number(query.get('gender') !== '0');
    if (signature !== undefined) user.signature = signature;
    return {};
  },

  '/game/phonebinding': ({ world, query, user }) => {
    const phone = query.get('phone') ?? '';
    if (user.phone) throw new Refusal('您已绑定手机');
    if (world.users.findAccount(phone)) throw new Refusal('该手机号已绑定其他账号');
    if (!world.passes.spend(phone, query.get('code') ?? '')) throw new Refusal(WRONG_CODE);
    user.phone = phone;
    user.rights |= USER_RIGHT_BINDMOBILE;
    world.users.book(user, { gold: PHONE_REWARD });
    return {};
  },

  /** Would take over the user's picture from the messenger. There is none here, so the painted one stays. */
  '/login/uploadhead': () => ({}),

  /**
   * Binds the messenger's account to the user. If it belongs to another user, the client can ask to switch to
   * that one.
   */
  '/login/binding': ({ world, query, user }) => {
    const name = messengerName(query.get('token') ?? '');
    const owner = world.users.findAccount(name);
    if (owner && owner !== user && query.get('change') !== '1') {
      throw new Refusal('该微信已绑定其他账号，是否切换到该账号？', TAKEN);
    }
    if (!owner) world.users.addName(name, user);
    const { id: UserID, account: RegAccounts, digest: LogonPass } = owner ?? user;
    return { UserID, RegAccounts, LogonPass };
  },
};
