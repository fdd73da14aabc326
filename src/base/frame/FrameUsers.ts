import { MDM_GR_USER, SUB_GR_USER_LEFT_GAME_REQ, SUB_GR_USER_STANDUP_REQ } from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import {
  INVALID_CHAIR,
  INVALID_TABLE,
  MAX_CHAIR,
  type tagUserData,
  type tagUserScore,
  US_LOOKON,
} from '../GlobalDef';
import { IPC_GF_ServerInfo } from '../GlobalFrame';
import { ReportData } from '../lobby_define';
import { g_the_game_room } from '../room/class_game_room';
import { takeScore } from '../room/userFields';
import { FrameLine } from './FrameLine';
import { chairOfSeat, seatOfChair } from './seats';

/** By this id the event service knows a user who came to a scene without a table. */
const EVENT_NO_TABLE = 3;

/** The users at the own table: players by chair, and who looks on. Chairs and screen seats count from 0. */
export abstract class FrameUsers extends FrameLine {
  /** The table as the room told it; none once the scene is gone. */
  _the_server_info: IPC_GF_ServerInfo | null = new IPC_GF_ServerInfo();
  _int_user_id = 0;
  _ptr_user_data: (tagUserData | null)[] = [];
  _list_look_user_data: tagUserData[] = [];
  _bool_look_mode = false;

  is_look_mode() {
    return this._bool_look_mode;
  }

  get_server_data() {
    return this._the_server_info;
  }

  /** The player on that chair, else an onlooker who watches it. */
  get_user_data(chair: number): tagUserData | null {
    if (!this.hasChair(chair)) return null;
    const watches = ({ wChairID }: tagUserData) => wChairID === chair;
    return this._ptr_user_data[chair] ?? this._list_look_user_data.find(watches) ?? null;
  }

  get_user_data_by_user_id(userId: number): tagUserData | null {
    const everybody = [...this.seatedUsers(), ...this._list_look_user_data];
    return everybody.find(({ dwUserID }) => dwUserID === userId) ?? null;
  }

  get_self_user_data() {
    const own = this.get_user_data_by_user_id(this._int_user_id);
    return own ?? g_the_game_room.select_user_data(g_the_game_room._int_user_id);
  }

  /** The own chair, for an onlooker the one they watch; -1 before it is known. */
  get_self_chair_id() {
    return this.get_self_user_data()?.wChairID ?? -1;
  }

  /** The screen seat of a chair, and the other way round; -1 before the own chair is known. */
  switch_to_view_id(chair: number) {
    return this.turn(seatOfChair, chair);
  }

  switch_to_chair_id(seat: number) {
    return this.turn(chairOfSeat, seat);
  }

  insert_user_data(user: tagUserData) {
    const isOwn = user.dwUserID === this._int_user_id;
    if (user.wTableID === INVALID_TABLE) {
      if (!isOwn) return false;
      this._ptr_user_data = [];
    }
    if (!this._the_server_info) {
      const application = g_the_global_data.getAppid();
      ReportData(application, EVENT_NO_TABLE, user.dwUserID, 'no server info', String(user.wChairID));
    }
    if (!this.hasChair(user.wChairID)) return false;
    const isOnlooker = user.cbUserStatus === US_LOOKON;
    if (isOnlooker) this.looksOn(user);
    else this._ptr_user_data[user.wChairID] = user;
    if (isOwn) this._bool_look_mode = isOnlooker;
    this.on_game_user_enter(user, user.wChairID, isOnlooker);
    return true;
  }

  delete_user_data(userId: number) {
    const user = this.get_user_data_by_user_id(userId);
    if (!user) return false;
    const chair = this._ptr_user_data.indexOf(user);
    this.on_game_user_left(user, user.wChairID, chair < 0);
    if (chair >= 0) this._ptr_user_data[chair] = null;
    else this.stopsLooking(user);
    return true;
  }

  update_user_data(userId: number, score: tagUserScore) {
    const user = this.get_user_data_by_user_id(userId);
    if (!user) return false;
    takeScore(user, score);
    user.gametime = score.logonattime;
    user.lBeauty = score.lBeauty;
    user.lRose = score.lRose;
    this.on_game_user_data(user, user.wChairID, user.cbUserStatus === US_LOOKON);
    return true;
  }

  /** Who just changes chairs keeps the old place here: the server says so by a leave and a new arrival. */
  update_user_data2(userId: number, chair: number, status: number, delay: number) {
    const user = this.get_user_data_by_user_id(userId);
    if (!user) return false;
    user.wNetDelay = delay;
    const { wChairID: oldChair, cbUserStatus: oldStatus } = user;
    const isOnlooker = status === US_LOOKON;
    if (oldStatus === US_LOOKON && !isOnlooker && oldChair !== INVALID_CHAIR) this.sitsDown(user, chair);
    if (oldStatus !== US_LOOKON && isOnlooker) this.standsBack(user, chair);
    user.cbUserStatus = status;
    user.wChairID = chair;
    this.on_game_user_status(user, oldChair, isOnlooker);
    return true;
  }

  /** Empties the table; with `isLeaving` the server hears that the user goes. */
  close_frame(isLeaving: boolean) {
    if (isLeaving) {
      this.send_data(MDM_GR_USER, SUB_GR_USER_LEFT_GAME_REQ);
      this.send_data(MDM_GR_USER, SUB_GR_USER_STANDUP_REQ);
    }
    this._ptr_user_data = [];
    this._list_look_user_data = [];
    this._bool_look_mode = false;
  }

  protected get chairCount() {
    return Math.min(this._the_server_info?.wChairCount ?? 0, MAX_CHAIR);
  }

  /** In the order of their chairs. */
  seatedUsers() {
    return this._ptr_user_data.slice(0, this.chairCount).filter((user) => user != null);
  }

  private hasChair(chair: number) {
    return chair >= 0 && chair < this.chairCount;
  }

  private turn(change: typeof seatOfChair, place: number) {
    const own = this.get_self_chair_id();
    return this.hasChair(own) ? change(place, own, this.chairCount) : -1;
  }

  private sitsDown(user: tagUserData, chair: number) {
    if (this.hasChair(chair)) this._ptr_user_data[chair] = user;
    if (this._list_look_user_data.includes(user)) {
      this.on_game_user_left(user, user.wChairID, true);
      this.stopsLooking(user);
    }
    if (user.dwUserID === this._int_user_id) this._bool_look_mode = false;
    this.on_game_user_enter(user, chair, false);
  }

  private standsBack(user: tagUserData, chair: number) {
    const oldChair = user.wChairID;
    if (this._ptr_user_data[oldChair] === user) {
      this.on_game_user_left(user, oldChair, false);
      this._ptr_user_data[oldChair] = null;
      this._list_look_user_data.push(user);
    }
    if (user.dwUserID === this._int_user_id) this._bool_look_mode = true;
    this.on_game_user_enter(user, chair, true);
  }

  /** Newest last, and nobody twice. */
  private looksOn(user: tagUserData) {
    this.stopsLooking(user);
    this._list_look_user_data.push(user);
  }

  private stopsLooking({ dwUserID }: tagUserData) {
    this._list_look_user_data = this._list_look_user_data.filter((other) => other.dwUserID !== dwUserID);
  }
}
