/*
 * Answers four kinds of log-on message on a line. Each has an identify function that reads its own
 * record and returns a User or a Refusal; answering turns that into messages and sends them. On
 * success the client gets the user record, the rooms and the finish, on refusal a single error.
 * Nothing is kept between packets here; accounts and passes live in the world.
 */
import {
  CMD_GP_AutoReg2,
  CMD_GP_Login3rd,
  CMD_GP_LogonByAccounts2,
  CMD_GP_LogonSuccess,
  CMD_GP_RegisterAccounts2,
  ERC_GP_ACCOUNTS_NOT_EXIST,
  ERC_GP_LONG_NULLITY,
  ERC_GP_PASSWORD_ERCOR,
  MDM_GP_LOGON,
  SUB_GP_AUTOREG2,
  SUB_GP_LOGIN3RD,
  SUB_GP_LOGON_ACCOUNTS2,
  SUB_GP_LOGON_ERROR,
  SUB_GP_LOGON_FINISH,
  SUB_GP_LOGON_SUCCESS,
  SUB_GP_REGISTER_ACCOUNTS2,
} from '../../src/base/CMD_Plaza';
import { UR_REALNAME, USER_RIGHT_BINDMOBILE, USER_RIGHT_VISITOR } from '../../src/base/facts/lobbyEnums';
import { MOBILE_TEL_LEN, NAME_LEN, PASS_LEN } from '../../src/base/GlobalDef';
import {
  DTP_BUSINESS_VERSION,
  DTP_USER_DIAMOND,
  DTP_USER_PASS,
  DTP_USER_PHONE,
  DTP_USER_REGACCOUNTS,
} from '../../src/base/GlobalField';
import { fill } from '../../src/base/record';
import { BUSINESS_VERSION } from '../options';
import { nameTags } from '../rooms/people';
import type { User } from '../users/User';
import type { World } from '../World';
import type { Line } from '../wire/Line';
import { bytesOf, joined, type Message, message, type Packet } from '../wire/packet';
import { numberTag, textTag } from '../wire/tags';
import { refusalMessage } from '../wire/texts';
import { roomList } from './roomList';

/** User type of an account that is a phone number. */
const BY_PHONE = 100;

/**
 * Returned, not thrown: answering tells it from a User by instanceof. It is separate from the
 * gate's class of the same name.
 */
class Refusal {
  constructor(
    readonly code: number,
    readonly text: string,
  ) {}
}

/** Log-on and registration. After the answer the client closes the line. */
export function logonLine(world: World, line: Line) {
  // Wraps an identify function into a packet handler. A user is remembered with the line's address
  // before the welcome goes out; a refused attempt isn't remembered.
  const answering = (identify: (world: World, packet: Packet) => User | Refusal) => (packet: Packet) => {
    const result = identify(world, packet);
    if (!(result instanceof Refusal)) world.users.remember(result, line.address);
    const messages = result instanceof Refusal ? [refused(result)] : welcome(world, result);
    for (const answer of messages) line.send(answer);
  };
  line.handlers = {
    [MDM_GP_LOGON]: {
      [SUB_GP_LOGON_ACCOUNTS2]: answering(byAccount),
      [SUB_GP_REGISTER_ACCOUNTS2]: answering(register),
      [SUB_GP_AUTOREG2]: answering(asGuest),
      [SUB_GP_LOGIN3RD]: answering(byPass),
    },
  };
}

/**
 * An unknown account and a wrong password get different codes. The digest is compared just as the
 * client sent it, without hashing here.
 */
function byAccount({ users }: World, packet: Packet) {
  const { szAccounts, szPassWord } = packet.read(CMD_GP_LogonByAccounts2);
  const user = users.findAccount(szAccounts);
  if (!user) return new Refusal(ERC_GP_ACCOUNTS_NOT_EXIST, '帐号不存在');
  return user.digest === szPassWord ? user : new Refusal(ERC_GP_PASSWORD_ERCOR, '密码错误');
}

/**
 * Checks the form of the name, then whether it is taken, so users.register is reached only with a
 * new name of 1 to 32 permitted characters.
 */
function register({ users }: World, packet: Packet) {
  const { szAccounts, szPassWord } = packet.read(CMD_GP_RegisterAccounts2);
  // The answer carries the account in a field of this size.
  if (!/^[\w.@-]{1,32}$/.test(szAccounts)) return new Refusal(ERC_GP_LONG_NULLITY, '帐号只能包含字母和数字');
  if (users.findAccount(szAccounts)) return new Refusal(ERC_GP_LONG_NULLITY, '该帐号已被注册');
  // Like every new account, it has no real name yet.
  return users.register({ account: szAccounts, digest: szPassWord, rights: 0 });
}

function asGuest({ users, random }: World, packet: Packet) {
  const { szPassWord } = packet.read(CMD_GP_AutoReg2);
  // A draw of 0.5 gives guest500000000. If the name is taken, no other is drawn; the guest is
  // refused and has to ask again.
  const account = `guest${Math.floor(random() * 1e9)}`;
  if (users.findAccount(account)) return new Refusal(ERC_GP_LONG_NULLITY, '请稍后再试');
  return users.register({ account, digest: szPassWord, rights: UR_REALNAME | USER_RIGHT_VISITOR });
}

/**
 * Logs on by a pass, which the web log-on has given for a phone code or the messenger. A new account is
 * registered.
 */
function byPass({ users, passes }: World, packet: Packet) {
  const { szAccounts, szToken, usertype } = packet.read(CMD_GP_Login3rd);
  // Comes before the account is looked up, so without a valid pass the answer is the same for
  // known and unknown accounts.
  if (!passes.accepts(szAccounts, szToken)) return new Refusal(ERC_GP_LONG_NULLITY, '验证码错误或已过期');
  // A known user is returned as it is; the token and user type of this packet change nothing in
  // it.
  const known = users.findAccount(szAccounts);
  if (known) return known;
  // For other user types nothing is spread in below, so register gets neither phone nor rights.
  const phone =
    usertype === BY_PHONE ? { phone: szAccounts, rights: UR_REALNAME | USER_RIGHT_BINDMOBILE } : {};
  // The token becomes the new account's digest, so byAccount later accepts that token as the
  // password.
  return users.register({ account: szAccounts, digest: szToken, ...phone });
}

const refused = ({ code, text }: Refusal) => refusalMessage(MDM_GP_LOGON, SUB_GP_LOGON_ERROR, code, text);

/** The user comes first, because the client clears its list of rooms there. */
const welcome = (world: World, user: User) => [
  success(user),
  ...roomList(world),
  message(MDM_GP_LOGON, SUB_GP_LOGON_FINISH),
];

/**
 * The body is the fixed record followed by the tags. Readers look for the first tag right at the
 * record's size, so nothing may come between them.
 */
function success(user: User): Message {
  const record = fill(CMD_GP_LogonSuccess, {
    cbGender: user.gender,
    wFaceID: user.face,
    dwUserID: user.id,
    dwExperience: user.experience,
    dwUserRight: user.rights,
    iGold: user.gold,
  });
  const tags = [
    textTag(DTP_USER_REGACCOUNTS, user.account, NAME_LEN),
    ...nameTags(user),
    numberTag(DTP_USER_DIAMOND, user.diamonds),
    numberTag(DTP_BUSINESS_VERSION, BUSINESS_VERSION),
    textTag(DTP_USER_PASS, user.digest, PASS_LEN),
    textTag(DTP_USER_PHONE, user.phone, MOBILE_TEL_LEN),
  ];
  return { main: MDM_GP_LOGON, sub: SUB_GP_LOGON_SUCCESS, body: joined([bytesOf(record), ...tags]) };
}
