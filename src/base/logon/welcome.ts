import { CMD_GP_LogonSuccess } from '../CMD_Plaza';
import { g_the_global_data } from '../class_global_data';
import { HEAD_SIZE, MOBILE_TEL_LEN, NAME_LEN, PASS_LEN } from '../GlobalDef';
import {
  CRecvPacketHelper,
  DTP_BUSINESS_VERSION,
  DTP_USER_DIAMOND,
  DTP_USER_NICKNAME,
  DTP_USER_PASS,
  DTP_USER_PHONE,
  DTP_USER_REGACCOUNTS,
  DTP_USER_UTF8NICKNAME,
  taggedFields,
} from '../GlobalField';
import { takeBusinessVersion } from '../gateChannel/businessVersion';
import { heldGold, readBody } from '../socket/bodies';
import { base64_decode } from '../tools/base64';
import { oneLine } from '../tools/characters';
import { fromGbk } from '../tools/encodings';

const { _the_user_data: user } = g_the_global_data;

/** The server's record of the user; undefined if the packet is too short. */
export const readWelcome = (view: DataView, size: number) => readBody(CMD_GP_LogonSuccess, view, size);

/** Resets the user's record and fills it from the server's. */
export function takeWelcome(welcome: CMD_GP_LogonSuccess) {
  user.reset();
  user._str_password_md5 = '';
  user._int_face_id = welcome.wFaceID;
  user._int_sex = welcome.cbGender;
  user._int_user_id = welcome.dwUserID;
  user._int_experience = welcome.dwExperience;
  user._int_user_right = welcome.dwUserRight;
  user._long_gold = heldGold(welcome.iGold);
  user._int_user_type = welcome.usertype;
}

type Reader = readonly [limit: number, take: (text: string, number: number) => void];

/** The optional fields after the record: the longest valid text of each, and the member that it sets. */
const details: { readonly [id: number]: Reader } = {
  [DTP_USER_REGACCOUNTS]: [NAME_LEN, (text) => (user._str_account = fromGbk(text))],
  [DTP_USER_NICKNAME]: [NAME_LEN, (text) => (user._str_nick_name = text)],
  [DTP_USER_UTF8NICKNAME]: [128, (text) => (user._str_nick_name_utf8 = text)],
  [DTP_USER_DIAMOND]: [4, (_, diamonds) => g_the_global_data.set_self_diamond(diamonds)],
  [DTP_BUSINESS_VERSION]: [4, (_, version) => takeBusinessVersion(String(version))],
  [DTP_USER_PASS]: [PASS_LEN, (text) => (user._str_password_md5 = text)],
  [DTP_USER_PHONE]: [MOBILE_TEL_LEN, (text) => (user._str_mobile = text)],
};

/** Reads the optional fields, and sets the name to show. */
export function takeDetails(view: DataView, size: number) {
  const reader = new CRecvPacketHelper(new Uint8Array(), view, 0);
  for (const [id, bytes] of taggedFields(view, HEAD_SIZE + CMD_GP_LogonSuccess.fieldSize, HEAD_SIZE + size)) {
    const [limit, take] = details[id] ?? [-1];
    if ((bytes?.length ?? 0) <= limit) take?.(reader.GetString(bytes), reader.GetNumber('int', bytes));
  }
  const { _str_nick_name: gbk, _str_nick_name_utf8: base64 } = user;
  user._str_nick_name_utf8 = oneLine(base64 ? base64_decode(base64) : fromGbk(gbk));
}
