/*
 * Turns a press on a head or an empty seat into a player's card, a request to sit or the invite
 * panel, and sends invitations out through the messenger or the gate. A press is resolved to a
 * view first and then to a chair. Pressing a seat in invite mode stores its chair in
 * m_nInviteChair, and the invitation built later names that chair, so the press has to come before
 * the sending.
 */
import { g_the_global_data } from '../base/class_global_data';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { g_the_game_room } from '../base/room/class_game_room';
import { CopyAndOpenWX } from '../base/screen';
import { HN_MODE_INVITE, HN_MODE_SIT } from '../Public/Constant';
import { type Invitation, invitationCommand, pageLink, roomNumber, shareTable } from './invitation';
import type { PlayerCard, SeatHead } from './panels';
import { TableSeats } from './TableSeats';

/** What the invite panel was asked for. */
const TYPE_WX_INVITE = 1;
const TYPE_FRIEND_INVITE = 2;

/** Heads and empty seats can be pressed, and others invited to the table. */
export abstract class TableInvitations extends TableSeats {
  /** The chair that was last offered to somebody. */
  m_nInviteChair = 0;

  /** What the rules of a friend table say, in a line. */
  protected abstract get rulesText(): string;

  OnClickHead(head: SeatHead | number) {
    const view = this.viewOfHead(head);
    const user = view < 0 ? null : this.get_user_data(this.chairOf(view));
    if (user) this.friendPage<PlayerCard>('FriendInfoLayer')?.ShowLayer(true, user.dwUserID);
  }

  /**
   * What the head shows decides what the press does. A view of -1 finds no seat, which leaves the
   * mode undefined and ends the press before any chair is worked out.
   */
  OnClickSeat(head: SeatHead | number) {
    const own = this.get_self_user_data();
    const view = this.viewOfHead(head);
    const mode = this.seats[view]?.m_pHeadNode.m_nMode;
    if (!own || mode === undefined) return;
    const chair = this.chairOf(view);
    if (mode === HN_MODE_SIT) g_the_game_room.sit_down_from_look(own.wTableID, chair);
    if (mode !== HN_MODE_INVITE) return;
    this.m_nInviteChair = chair;
    this.friendPage<{ ShowLayer(show: boolean): void }>('InviteLayer')?.ShowLayer(true);
  }

  OnInviteNotify({ m_iInviteType, m_iNumid }: { m_iInviteType: number; m_iNumid: number }) {
    if (m_iInviteType === TYPE_WX_INVITE) {
      CopyAndOpenWX(g_the_global_data.HTTP_H5_SHARE_URL, this.m_pTastLayer);
    }
    if (m_iInviteType === TYPE_FRIEND_INVITE) this.InviteFriend(String(m_iNumid));
  }

  /** User ids, joined by ",". Without the gate nobody hears of it. */
  InviteFriend(friends: string) {
    const { invitation } = this;
    if (invitation && g_the_web_socket.m_bIsAuthSuccess) {
      g_the_web_socket.send(invitationCommand(invitation, friends));
    }
  }

  OnCopyRoomNumNotify(panel: unknown) {
    const { invitation } = this;
    if (!panel || !invitation) return;
    shareTable(invitation, this.traits.kind, this.gameName, this.tableText(true), this.m_pTastLayer);
  }

  OnCopyInviteFriendNotify(panel: unknown) {
    if (!panel || !this.invitation) return;
    CopyAndOpenWX(`${this.gameName}邀请 :${this.tableText(false)}`, this.m_pTastLayer);
  }

  protected openFriends() {
    this.m_pFriendLayer?.ShowLayer(true);
  }

  protected get gameName() {
    const { kind, name } = this.traits;
    return g_the_global_data.m_MapGameName.find(kind) ?? name;
  }

  /** How to find the table, for somebody who reads it elsewhere. */
  protected tableText(isForRoomNumber: boolean) {
    if (this.isFriendTable) return `房间号：${roomNumber()},${this.rulesText}`;
    return `您的好友邀请您一起打牌\n${pageLink(isForRoomNumber)}`;
  }

  /**
   * Built anew at each read, so it carries the chair of the latest press. Null while the user has
   * no record, which the callers take as nothing to send.
   */
  private get invitation(): Invitation | null {
    const from = this.get_self_user_data();
    return from && { from, chair: this.m_nInviteChair, isFriendTable: this.isFriendTable };
  }

  /**
   * The name is used twice: for the child node and for the component on it.
   */
  private friendPage<T>(name: string) {
    return (this.m_pFriendLayer?.node.find(name)?.getComponent(name) ?? null) as T | null;
  }

  /**
   * A number already is a view. A head is found by identity, and one that belongs to no seat gives
   * -1.
   */
  private viewOfHead(head: SeatHead | number) {
    return typeof head === 'number' ? head : this.seats.findIndex((seat) => seat.m_pHeadNode === head);
  }
}
