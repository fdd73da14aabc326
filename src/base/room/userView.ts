import { GROUP_LEN, IPC_PACKAGE, NAME_LEN, type tagUserData, tagUserInfoHead } from '../GlobalDef';
import {
  CSendPacketHelper,
  DTP_USER_COMPANION,
  DTP_USER_GROUP_NAME,
  DTP_USER_NICKNAME,
} from '../GlobalField';
import { sizeof, writeBuffer } from '../lobby_define';
import { fillHead } from './userFields';

/** Position of the upper half of the user's gold. */
const GOLD_HIGH_HALF = 36;

/** A user in the form that the game frame reads: the bytes of a packet, and their number. */
export function userView(user: tagUserData): [view: DataView, size: number] {
  const bytes = new Uint8Array(IPC_PACKAGE);
  const view = new DataView(bytes.buffer);
  const head = new tagUserInfoHead();
  fillHead(head, user);
  writeBuffer(head, 0, view);
  // The codec writes 0 here, as peers expect. Within the client all of the gold is passed on.
  view.setInt32(GOLD_HIGH_HALF, Math.floor(user.lGold / 2 ** 32), true);

  const tags = new CSendPacketHelper(bytes, view, IPC_PACKAGE);
  tags.SetDataSize(sizeof(head));
  if (user.szName) tags.AddPacket(tags.AddString(user.szName, NAME_LEN), NAME_LEN, DTP_USER_NICKNAME);
  tags.AddPacket([0], 1, DTP_USER_COMPANION);
  if (user.szGroupName) {
    tags.AddPacket(tags.AddString(user.szGroupName, GROUP_LEN), GROUP_LEN, DTP_USER_GROUP_NAME);
  }
  return [view, tags.GetDataSize()];
}
