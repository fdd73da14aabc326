import { g_config } from '../base/class_config';
import { g_the_global_data } from '../base/class_global_data';
import type { tagUserData } from '../base/GlobalDef';
import { isAndroid, isH5, isIOS, isWeChatGame } from '../base/lobby_define';
import { g_the_game_room } from '../base/room/class_game_room';
import { CopyAndOpenWX } from '../base/screen';
import { settings } from '../base/settings';
import type { ToastLayer } from '../Public/overlays/ToastLayer';
import type { TableTraits } from './TableTraits';

/** The table and chair to which a user is invited. */
export interface Invitation {
  from: tagUserData;
  /** The chair meant for the guest. */
  chair: number;
  isFriendTable: boolean;
}

/** Longest key that rooms accept. */
const longestKey = 31;
/** Most friends in one message to the gate. */
const friendsAtOnce = 85;

/**
 * The key by which the lobby finds the table. If it would be too long, a friend table's number replaces it.
 */
export function invitationKey({ from, chair, isFriendTable }: Invitation) {
  const { _int_game_id, _int_room_id } = g_the_game_room._the_room_data;
  const places = [_int_game_id, _int_room_id, from.dwUserID, from.wTableID, from.wChairID, chair];
  const key = [...places, ...(isFriendTable ? [roomNumber()] : [])].join('.');
  return key.length > longestKey && isFriendTable ? roomNumber() : key;
}

/** Commands to the gate that invite friends; `friends` has their user ids, joined by ",". */
export function invitationCommands(invitation: Invitation, friends: string) {
  const { _int_game_id: kindid, _int_room_id: serverid } = g_the_game_room._the_room_data;
  const ids = friends.split(',').map((id) => Number.parseInt(id, 10));
  const pwd = invitationKey(invitation);
  return Array.from({ length: Math.ceil(ids.length / friendsAtOnce) }, (_, i) => {
    const userids = ids.slice(i * friendsAtOnce, (i + 1) * friendsAtOnce);
    return JSON.stringify({ cmd: 'finvite', type: 'friend', kindid, serverid, userids, pwd });
  });
}

export const roomNumber = () => g_the_game_room._the_table_info2.pass;

/** Sends the invitation with the messenger, or copies it for the player to send. */
export function shareTable(
  invitation: Invitation,
  { kind, cardTitle, copyTitle }: TableTraits,
  name: string,
  text: string,
  toast: ToastLayer,
) {
  if (isAndroid()) {
    const logo = g_config.GetShareImgLogo(kind);
    CopyAndOpenWX(launchQuery(invitation), toast, `${name}邀请 :`, text, logo);
  } else if (isWeChatGame()) {
    // Where the deployment names no picture, the messenger shows the game itself.
    const picture = g_config.m_strShareImgUrl.find(kind) || g_config.sharePicture;
    CopyAndOpenWX((cardTitle?.(name) ?? name) + text, launchQuery(invitation), picture);
  } else CopyAndOpenWX((copyTitle?.(name) ?? `${name}邀请:`) + text, toast);
}

/**
 * Address of the game's page, for invitations to users who are not friends. Empty where a link can't be
 * opened.
 */
export const pageLink = (isForRoomNumber: boolean) =>
  isH5() || (isForRoomNumber && isIOS()) ? g_the_global_data.HTTP_H5_SHARE_URL : '';

function launchQuery({ from, chair }: Invitation) {
  const { _int_game_id, _int_room_id } = g_the_game_room._the_room_data;
  const values = {
    type: 1,
    gameid: _int_game_id,
    roomid: _int_room_id,
    userid: from.dwUserID,
    tableid: from.wTableID,
    chairid: from.wChairID,
    invitechair: chair,
    pass: roomNumber(),
    host: settings.linkHost,
  };
  return Object.entries(values)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');
}
