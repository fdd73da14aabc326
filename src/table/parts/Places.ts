import { type tagUserData, US_FREE, US_OFFLINE, US_PLAY, US_READY } from '../../base/GlobalDef';
import { USER_RIGHT_ROBOT } from '../../base/lobby_define';
import { g_the_game_room } from '../../base/room/class_game_room';
import { HN_MODE_INVITE, HN_MODE_NORMAL, HN_MODE_SIT } from '../../Public/Constant';
import type { Concern } from '../Concern';
import { nicknameOf } from '../popups/nickname';
import type { Seat } from '../Seat';
import type { Table } from '../Table';

/** Shows the players at their seats, and whether they are ready. */
export class Places implements Concern {
  constructor(private readonly table: Table) {}

  /** Removes the marks of the last hand, and shows those that still apply. */
  clear() {
    for (const { m_pHeadNode } of this.table.seats) m_pHeadNode.Clear();
    this.drawAll();
  }

  userEnters({ dwUserID }: tagUserData, chair: number) {
    if (dwUserID === this.table._int_user_id) this.table.data.SetMyChair(chair);
  }

  /** Clears the seat of a user who is about to leave the table's lists. */
  userLeaves(user: tagUserData, chair: number) {
    const { table } = this;
    const seat = table.seatOf(chair);
    if (!seat || table.playerAt(chair) !== user) return;
    seat.m_pHeadNode.Clear();
    if (table.isNoCheatRoom) {
      // The server now looks for somebody else; or for another table for the user, who stays in sight.
      table.scheduleOnce(table.UpdateUser);
      if (user.dwUserID === table._int_user_id) return;
    }
    const isOffered = table.get_self_user_data() !== null && this.isOffered(chair);
    this.draw(seat, chair, isOffered ? null : undefined);
  }

  /** Shows all seats. Without the user's own record it stops at the first empty chair. */
  drawAll() {
    const { table } = this;
    const own = table.get_self_user_data();
    const seated = new Map<number, [chair: number, user: tagUserData | null]>();
    for (const chair of table.chairs) {
      const view = table.viewOf(chair);
      const user = table.playerAt(chair);
      if (view < 0) continue;
      if (!user && !own) break;
      if (user ? this.isInSight(view, user) : this.isOffered(chair)) seated.set(view, [chair, user]);
    }
    // On the way from table to table the user sits alone.
    if (table.isNoCheatRoom && own?.cbUserStatus === US_FREE) seated.set(table.traits.ownView, [-1, own]);
    table.seats.forEach((seat, view) => {
      const [chair, user] = seated.get(view) ?? [-1, undefined];
      this.draw(seat, chair, user);
    });
    const sign = table.m_pImgMatchTableHint;
    if (sign && table.isNoCheatRoom) sign.active = this.isSearching;
  }

  /**
   * Sets all players to "playing" when the user comes to a hand. Where the server assigns the seats, it need not report
   * this.
   */
  everybodyPlays() {
    const { table } = this;
    if (!table.isNoCheatRoom) return;
    for (const user of table.seatedUsers()) user.cbUserStatus = Math.max(user.cbUserStatus, US_PLAY);
    table.UpdateUser();
  }

  /** Keeps the players for the result, because some may have left by then. */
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

  /** A player's status. Where the server assigns the seats, it need not tell that somebody plays. */
  private statusOf(user?: tagUserData | null) {
    const { hand, isNoCheatRoom } = this.table;
    const { cbUserStatus = US_FREE } = user ?? {};
    return isNoCheatRoom && hand.isOn ? Math.max(cbUserStatus, US_PLAY) : cbUserStatus;
  }

  /** Whether a player is shown. Some games hide the others until the hand, where the server assigns the seats. */
  private isInSight(view: number, user: tagUserData) {
    const { isNoCheatRoom, traits } = this.table;
    return !isNoCheatRoom || !traits.hidesOthers || this.statusOf(user) >= US_PLAY || view === traits.ownView;
  }

  /** Whether an empty chair can be pressed. Not where the server assigns the seats. */
  private isOffered(chair: number) {
    return !this.table.isNoCheatRoom && this.table.isOffered(chair);
  }

  /**
   * Whether the server looks for players: when the user is ready, and somebody is missing. Where the others are hidden,
   * it does until the hand begins; but the sign would cover the last one while that lies there.
   */
  private get isSearching() {
    const { table } = this;
    const { hand } = table;
    if (hand.isOn) return false;
    if (table.get_self_user_data()?.cbUserStatus === US_FREE) return g_the_game_room.people.isMoving;
    // An onlooker sees the sign of the player.
    const player = table.playerAt(table.get_self_chair_id())?.cbUserStatus ?? US_FREE;
    if (table.traits.hidesOthers) return player < US_PLAY && !hand.isLeft;
    return player === US_READY && table.chairs.some((chair) => !table.playerAt(chair) && table.isFree(chair));
  }

  /** Shows a player, a free seat (null), or nothing (undefined). */
  private draw(seat: Seat, chair: number, user?: tagUserData | null) {
    const { m_pHeadNode: head, m_pImgReady: ready, invite } = seat;
    const isOwn = this.table.viewOf(chair) === this.table.traits.ownView;
    head.node.active = invite ? Boolean(user) : user !== undefined;
    ready.active = this.statusOf(user) === US_READY;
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
