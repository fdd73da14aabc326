import { UR_REALNAME } from '../../src/base/facts/lobbyEnums';
import { Refusal } from './Refusal';
import type { UserServices } from './services';

/** Registers the user's real name. Any number in the form of an identity card is accepted. */
export const identityServices: UserServices = {
  '/game/realname': ({ query, user }) => {
    const isComplete = query.get('realname') && /^(\d{15}|\d{17}[\dX])$/.test(query.get('idcard') ?? '');
    if (!isComplete) throw new Refusal('请填写真实姓名和身份证号码');
    user.rights |= UR_REALNAME;
    return {};
  },
};
