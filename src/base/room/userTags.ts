import { unitsToText } from '../codec/text';
import { GROUP_LEN, NAME_LEN, type tagUserData } from '../GlobalDef';
import {
  DTP_USER_COMPANION,
  DTP_USER_GROUP_NAME,
  DTP_USER_NICKNAME,
  DTP_USER_UTF8NICKNAME,
  taggedFields,
} from '../GlobalField';

const LONGEST_UTF8_NICKNAME = 128;

/**
 * Takes the optional fields of a user between two positions of the view; fields that are too long are
 * skipped. Returns the nickname as base64 of its UTF-8, or an empty text.
 */
export function takeUserTags(user: tagUserData, view: DataView, start: number, end: number) {
  let nickname = '';
  for (const [id, bytes = new Uint8Array()] of taggedFields(view, start, end)) {
    const text = unitsToText(bytes.filter((byte) => byte !== 0));
    if (id === DTP_USER_NICKNAME && bytes.length <= NAME_LEN) user.szName = text;
    if (id === DTP_USER_GROUP_NAME && bytes.length <= GROUP_LEN) user.szGroupName = text;
    if (id === DTP_USER_UTF8NICKNAME && bytes.length <= LONGEST_UTF8_NICKNAME) nickname = text;
    if (id === DTP_USER_COMPANION && bytes.length === 1) user.cbCompanion = bytes[0];
  }
  return nickname;
}
