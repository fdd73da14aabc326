import {
  COPYROOMNUMMESSAGE,
  g_the_global_data,
  INVITEMESSAGE,
  MSG_GATE_LOGON,
  ONBTNCOPYINVITEFRIEND,
} from '../../base/class_global_data';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { g_the_game_room } from '../../base/room/class_game_room';
import { CopyAndOpenWX } from '../../base/screen';
import { NOT_SENT } from '../../base/socket/texts';
import { HN_MODE_INVITE, HN_MODE_SIT } from '../../Public/Constant';
import { sendOrKeep } from '../../Public/commands';
import { TYPE_FRIEND_INVITE, TYPE_WX_INVITE } from '../../Public/friends/centre';
import { toast } from '../../Public/speech';
import { isWeChatGame } from '../../platform/profile';
import type { Concern } from '../Concern';
import { type Invitation, invitationCommands, pageLink, roomNumber, shareTable } from '../invitation';
import type { Table } from '../Table';
import type { SeatHead } from '../widgets/seats/SeatHead';

/** Whether a friend is online, by the last list of friends. */
const isThere = (id: string) => (g_the_global_data.m_MapFriendInfo.find(id)?._int_online ?? 0) > 0;

/** Invites other players to the table, and handles touches on heads and empty seats. */
export class Invitations implements Concern {
  /** The friends that were chosen together with the table's rules, until they are invited. */
  private chosen = '';

  constructor(private readonly table: Table) {}

  readonly hears = {
    [INVITEMESSAGE]: this.OnInviteNotify,
    [COPYROOMNUMMESSAGE]: this.OnCopyRoomNumNotify,
    [ONBTNCOPYINVITEFRIEND]: this.OnCopyInviteFriendNotify,
    [MSG_GATE_LOGON]: this.refresh,
  };

  enter() {
    this.chosen = this.table.isReplay ? '' : g_the_game_room._str_invite_users;
    this.refresh();
  }

  /** Invites the chosen friends as soon as table and gate are there. */
  refresh() {
    const { chosen } = this;
    if (!chosen || !this.invitation || !g_the_web_socket.m_bIsAuthSuccess) return;
    this.chosen = '';
    this.InviteFriend(chosen);
  }

  OnClickHead(head: SeatHead | number) {
    const { table } = this;
    const view = this.viewOfHead(head);
    const user = view < 0 ? null : table.get_user_data(table.chairOf(view));
    if (user) table.m_pFriendLayer.card.ShowLayer(true, user.dwUserID);
  }

  OnClickSeat(head: SeatHead | number) {
    const { table } = this;
    const own = table.get_self_user_data();
    const view = this.viewOfHead(head);
    const mode = table.seats[view]?.m_pHeadNode.m_nMode;
    if (!own || mode === undefined) return;
    const chair = table.chairOf(view);
    if (mode === HN_MODE_SIT) g_the_game_room.sit_down_from_look(own.wTableID, chair);
    if (mode !== HN_MODE_INVITE) return;
    table.m_nInviteChair = chair;
    table.m_pFriendLayer.invite?.ShowLayer(true);
  }

  OnInviteNotify({ m_iInviteType, m_iNumid }: { m_iInviteType: number; m_iNumid: number }) {
    if (m_iInviteType === TYPE_FRIEND_INVITE) this.InviteFriend(String(m_iNumid));
    if (m_iInviteType !== TYPE_WX_INVITE) return;
    // In the mini game the messenger's card leads to the table.
    if (isWeChatGame()) this.shareTable();
    else CopyAndOpenWX(g_the_global_data.HTTP_H5_SHARE_URL, this.table.m_pTastLayer);
  }

  /** Invites friends by their user ids, joined by ",". This needs the gate, which may still be signing the player in. */
  InviteFriend(friends: string) {
    const { invitation, table } = this;
    if (!invitation) return toast(NOT_SENT);
    // Made now: the next friend may be invited to another chair.
    const commands = invitationCommands(invitation, friends);
    sendOrKeep(table, () => {
      const isSent =
        g_the_web_socket.m_bIsAuthSuccess && commands.every((command) => g_the_web_socket.send(command));
      if (isSent) toast(friends.split(',').some(isThere) ? '邀请已发出' : '对方不在线，可能收不到邀请');
      return isSent;
    });
  }

  OnCopyRoomNumNotify(panel: unknown) {
    if (panel) this.shareTable();
  }

  private shareTable() {
    const { invitation, table } = this;
    if (!invitation) return;
    shareTable(invitation, table.traits, table.gameName, this.tableText(true), table.m_pTastLayer);
  }

  OnCopyInviteFriendNotify(panel: unknown) {
    if (!panel || !this.invitation) return;
    CopyAndOpenWX(`${this.table.gameName}邀请 :${this.tableText(false)}`, this.table.m_pTastLayer);
  }

  /** Text that describes the way to the table, for an invitation outside the game. */
  private tableText(isForRoomNumber: boolean) {
    const { isFriendTable, rulesText, traits } = this.table;
    if (isFriendTable) return `房间号：${roomNumber()},${rulesText}`;
    return `您的好友邀请您一起打牌\n${pageLink(isForRoomNumber || traits.linksOnApple === true)}`;
  }

  private get invitation(): Invitation | null {
    const { m_nInviteChair: chair, isFriendTable } = this.table;
    const from = this.table.get_self_user_data();
    return from && { from, chair, isFriendTable };
  }

  private viewOfHead(head: SeatHead | number) {
    return typeof head === 'number' ? head : this.table.seats.findIndex((seat) => seat.m_pHeadNode === head);
  }
}
