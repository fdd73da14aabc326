import { g_the_global_data } from '../../base/class_global_data';
import { type tagUserData, US_OFFLINE, US_PLAY, US_READY } from '../../base/GlobalDef';
import { USER_RIGHT_ROBOT } from '../../base/lobby_define';
import { HN_MODE_INVITE, HN_MODE_NORMAL, HN_MODE_SIT } from '../../Public/Constant';
import type { Concern } from '../Concern';
import type { Seat } from '../panels';
import { nicknameOf } from '../popups/nickname';
import type { Table } from '../Table';

/** Who sits where, and who is ready. */
export class Places implements Concern {
  constructor(private readonly table: Table) {}

  /** The marks of the last hand go; whoever is away still is. */
  clear() {
    for (const { m_pHeadNode } of this.table.seats) m_pHeadNode.Clear();
    this.drawAll();
  }

  userEnters({ dwUserID }: tagUserData, chair: number) {
    if (dwUserID === g_the_global_data._the_user_data._int_user_id) this.table.data.SetMyChair(chair);
  }

  /** The user still stands in the table's lists. */
  userLeaves(user: tagUserData, chair: number) {
    const { table } = this;
    const seat = table.seatOf(chair);
    if (!seat || table.playerAt(chair) !== user) return;
    seat.m_pHeadNode.Clear();
    const isOffered = table.get_self_user_data() !== null && !table.isNoCheatRoom && table.isOffered(chair);
    this.draw(seat, chair, isOffered ? null : undefined);
  }

  /** An empty chair of a room that seats its players ends the round: more of them are not told of. */
  drawAll() {
    const { table } = this;
    const seated = new Map<number, [chair: number, user: tagUserData | null]>();
    for (const chair of table.chairs) {
      const view = table.viewOf(chair);
      const user = table.playerAt(chair);
      if (view < 0) continue;
      if (!user && (!table.get_self_user_data() || table.isNoCheatRoom)) break;
      if (user ? this.isInSight(chair, user) : table.isOffered(chair)) seated.set(view, [chair, user]);
    }
    table.seats.forEach((seat, view) => {
      const [chair, user] = seated.get(view) ?? [-1, undefined];
      this.draw(seat, chair, user);
    });
  }

  /** Where the server seats the players, it does not tell who comes in the middle of a hand that they play. */
  everybodyPlays() {
    const { table } = this;
    if (!table.isNoCheatRoom) return;
    for (const chair of table.chairs) {
      const user = table.playerAt(chair);
      if (user && user.cbUserStatus < US_PLAY) user.cbUserStatus = US_PLAY;
    }
    table.UpdateUser();
  }

  /** The result shows them, also when they have gone by then. */
  remember({
    m_UserData: users,
    m_strNickName: names,
  }: {
    m_UserData: (tagUserData | null)[];
    m_strNickName: string[];
  }) {
    for (const chair of this.table.chairs) {
      const user = this.table.playerAt(chair);
      if (!user) continue;
      users[chair] = user;
      names[chair] = nicknameOf(user.dwUserID);
    }
  }

  /** Where the server seats the players, they see each other once the hand begins. */
  private isInSight(chair: number, { cbUserStatus }: tagUserData) {
    const { table } = this;
    if (!table.isNoCheatRoom) return true;
    const isPlaying = cbUserStatus >= US_PLAY;
    const hint = table.m_pImgMatchTableHint;
    if (hint) hint.active = !isPlaying && (hint.active || !table.isSettling);
    return isPlaying || table.viewOf(chair) === table.traits.ownView;
  }

  /** A player, a free seat (null), or nothing at all. */
  private draw(seat: Seat, chair: number, user?: tagUserData | null) {
    const { m_pHeadNode: head, m_pImgReady: ready, invite } = seat;
    const isOwn = this.table.viewOf(chair) === this.table.traits.ownView;
    head.node.active = invite ? Boolean(user) : user !== undefined;
    ready.active = user?.cbUserStatus === US_READY;
    if (invite && !isOwn) invite.active = user === null;
    if (user) this.drawPlayer(seat, chair, user);
    else if (user === null) head.SetMode(this.table.isOnlooker ? HN_MODE_SIT : HN_MODE_INVITE);
  }

  private drawPlayer({ m_pHeadNode: head }: Seat, chair: number, user: tagUserData) {
    const isBot = (user.dwUserRight & USER_RIGHT_ROBOT) !== 0;
    const isOffline = !isBot && user.cbUserStatus === US_OFFLINE;
    head.SetMode(HN_MODE_NORMAL);
    head.SetUserData(user);
    head.SetOffline(isOffline);
    if (!isOffline) head.SetTuGuan(!isBot && Boolean(this.table.data.m_bTuoGuan?.[chair]));
  }
}
