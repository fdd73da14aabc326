import { GS_FREE } from '../base/CMD_Frame';
import { g_the_global_data } from '../base/class_global_data';
import { type tagUserData, US_OFFLINE, US_PLAY, US_READY } from '../base/GlobalDef';
import { USER_RIGHT_ROBOT } from '../base/lobby_define';
import type { Node } from '../engine';
import { HN_MODE_INVITE, HN_MODE_NORMAL, HN_MODE_SIT } from '../Public/Constant';
import type { Seat } from './panels';
import { TableNews } from './TableNews';

/** Who sits where, who is ready, and which of the table's buttons make sense for the player now. */
export abstract class TableSeats extends TableNews {
  /** Says that the server is still looking for players, in rooms where it seats them. */
  m_pImgMatchTableHint: Node | null = null;

  override on_game_user_enter(user: tagUserData, chair: number) {
    if (user.dwUserID === g_the_global_data._the_user_data._int_user_id) this.data.SetMyChair(chair);
    this.UpdateUser();
  }

  /** The user still stands in the table's lists. */
  override on_game_user_left(user: tagUserData, chair: number) {
    const seat = this.seatOf(chair);
    if (!seat || this.playerAt(chair) !== user) return;
    seat.m_pHeadNode.Clear();
    const isOffered = this.get_self_user_data() !== null && !this.isNoCheatRoom && this.isOffered(chair);
    this.drawSeat(seat, chair, isOffered ? null : undefined);
  }

  override on_game_user_status(_user: tagUserData, _chair: number, _isOnlooker: boolean) {
    this.UpdateUser();
    this.UpdateButton();
  }

  override on_game_user_data(user: tagUserData, chair: number, isOnlooker: boolean) {
    super.on_game_user_data(user, chair, isOnlooker);
    this.UpdateUser();
  }

  /** An empty chair of a room that seats its players ends the round: more of them are not told of. */
  UpdateUser() {
    const seated = new Map<number, [chair: number, user: tagUserData | null]>();
    for (const chair of this.chairs) {
      const view = this.viewOf(chair);
      const user = this.playerAt(chair);
      if (view < 0) continue;
      if (!user && (!this.get_self_user_data() || this.isNoCheatRoom)) break;
      if (user ? this.isInSight(chair, user) : this.isOffered(chair)) seated.set(view, [chair, user]);
    }
    this.seats.forEach((seat, view) => {
      const [chair, user] = seated.get(view) ?? [-1, undefined];
      this.drawSeat(seat, chair, user);
    });
    this.refreshRank();
  }

  UpdateButton() {
    const own = this.get_self_user_data();
    if (!own) return;
    const isFree = this.get_game_status() === GS_FREE;
    const isTrustee = Boolean(this.data.m_bTuoGuan?.[own.wChairID]);
    this.show('ready', own.cbUserStatus < US_READY);
    this.show('changeTable', isFree && !this.isFriendTable && !this.isNoCheatRoom);
    this.show('cancelTrustee', isTrustee && !this.isOnlooker);
    this.show('askForCards', this.isOnlooker && !isFree);
    this.show('dissolve', this.isFriendTable && !this.isOnlooker);
  }

  /** Whether the empty chair belongs to the table, and the player can do something with it. */
  protected isOffered(_chair: number) {
    return this.isOnlooker || this.m_pFriendLayer !== null;
  }

  /** Whether a result is on the table, over which no hint should lie. */
  protected get isSettling() {
    return false;
  }

  /** Where the server seats the players, they see each other once the hand begins. */
  private isInSight(chair: number, { cbUserStatus }: tagUserData) {
    if (!this.isNoCheatRoom) return true;
    const isPlaying = cbUserStatus >= US_PLAY;
    const hint = this.m_pImgMatchTableHint;
    if (hint) hint.active = !isPlaying && (hint.active || !this.isSettling);
    return isPlaying || this.viewOf(chair) === this.traits.ownView;
  }

  /** A player, a free seat (null), or nothing at all. */
  private drawSeat(seat: Seat, chair: number, user?: tagUserData | null) {
    const { m_pHeadNode: head, m_pImgReady: ready, invite } = seat;
    const isOwn = this.viewOf(chair) === this.traits.ownView;
    head.node.active = invite ? Boolean(user) : user !== undefined;
    ready.active = user?.cbUserStatus === US_READY;
    if (invite && !isOwn) invite.active = user === null;
    if (user) this.drawPlayer(seat, chair, user);
    else if (user === null) head.SetMode(this.isOnlooker ? HN_MODE_SIT : HN_MODE_INVITE);
  }

  private drawPlayer({ m_pHeadNode: head }: Seat, chair: number, user: tagUserData) {
    const isBot = (user.dwUserRight & USER_RIGHT_ROBOT) !== 0;
    const isOffline = !isBot && user.cbUserStatus === US_OFFLINE;
    head.SetMode(HN_MODE_NORMAL);
    head.SetUserData(user);
    head.SetOffline(isOffline);
    if (!isOffline) head.SetTuGuan(!isBot && Boolean(this.data.m_bTuoGuan?.[chair]));
  }
}
