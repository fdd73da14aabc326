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
import type { class_game_frame } from './class_game_frame';
import type { chairOfView, viewOfChair } from './views';

/** The event service's number for a user who came to a scene without a table. */
const EVENT_NO_TABLE = 3;

/** The users at the own table: players by chair, and onlookers. Chairs and views count from 0. */
export class TableUsers {
  /** The table's data from the room session; null once the scene is gone. */
  info: IPC_GF_ServerInfo | null = new IPC_GF_ServerInfo();
  ownId = 0;
  players: (tagUserData | null)[] = [];
  onlookers: tagUserData[] = [];
  /** Whether the own user is an onlooker. */
  isLookingOn = false;

  /** `scene` is told of users who come, change and leave. */
  constructor(private readonly scene: class_game_frame) {}

  get chairCount() {
    return Math.min(this.info?.wChairCount ?? 0, MAX_CHAIR);
  }

  /** The players in the order of their chairs. */
  get seated() {
    return this.players.slice(0, this.chairCount).filter((user) => user != null);
  }

  /** The player on the chair, or else an onlooker who watches it. */
  at(chair: number) {
    if (!this.hasChair(chair)) return null;
    return this.players[chair] ?? this.onlookers.find(({ wChairID }) => wChairID === chair) ?? null;
  }

  find(userId: number) {
    return [...this.seated, ...this.onlookers].find(({ dwUserID }) => dwUserID === userId) ?? null;
  }

  get own() {
    return this.find(this.ownId) ?? g_the_game_room.select_user_data(g_the_game_room._int_user_id);
  }

  /** The view of a chair, or with `chairOfView` the chair of a view; -1 before the own chair is known. */
  turn(change: typeof viewOfChair | typeof chairOfView, place: number) {
    const own = this.own?.wChairID ?? -1;
    return this.hasChair(own) ? change(place, own, this.chairCount) : -1;
  }

  clear() {
    this.players = [];
    this.onlookers = [];
    this.isLookingOn = false;
  }

  add(user: tagUserData) {
    const isOwn = user.dwUserID === this.ownId;
    if (user.wTableID === INVALID_TABLE) {
      if (!isOwn) return false;
      this.players = [];
    }
    if (!this.info) {
      const application = g_the_global_data.getAppid();
      ReportData(application, EVENT_NO_TABLE, user.dwUserID, 'no server info', String(user.wChairID));
    }
    if (!this.hasChair(user.wChairID)) return false;
    const isOnlooker = user.cbUserStatus === US_LOOKON;
    if (isOnlooker) this.looksOn(user);
    else this.players[user.wChairID] = user;
    if (isOwn) this.isLookingOn = isOnlooker;
    this.scene.on_game_user_enter(user, user.wChairID, isOnlooker);
    return true;
  }

  remove(userId: number) {
    const user = this.find(userId);
    if (!user) return false;
    const chair = this.players.indexOf(user);
    this.scene.on_game_user_left(user, user.wChairID, chair < 0);
    if (chair >= 0) this.players[chair] = null;
    else this.stopsLooking(user);
    return true;
  }

  takeScore(userId: number, score: tagUserScore) {
    const user = this.find(userId);
    if (!user) return false;
    takeScore(user, score);
    user.gametime = score.logonattime;
    user.lBeauty = score.lBeauty;
    user.lRose = score.lRose;
    this.scene.on_game_user_data(user, user.wChairID, user.cbUserStatus === US_LOOKON);
    return true;
  }

  /**
   * Takes over a user's new status and chair. A player who changes chairs keeps the old place in `players`:
   * the server reports such a change as leaving and coming again.
   */
  takeStatus(userId: number, chair: number, status: number, delay: number) {
    const user = this.find(userId);
    if (!user) return false;
    user.wNetDelay = delay;
    const { wChairID: oldChair, cbUserStatus: oldStatus } = user;
    const isOnlooker = status === US_LOOKON;
    if (oldStatus === US_LOOKON && !isOnlooker && oldChair !== INVALID_CHAIR) this.sitsDown(user, chair);
    if (oldStatus !== US_LOOKON && isOnlooker) this.standsBack(user, chair);
    user.cbUserStatus = status;
    user.wChairID = chair;
    this.scene.on_game_user_status(user, oldChair, isOnlooker);
    return true;
  }

  private hasChair(chair: number) {
    return chair >= 0 && chair < this.chairCount;
  }

  private sitsDown(user: tagUserData, chair: number) {
    if (this.hasChair(chair)) this.players[chair] = user;
    if (this.onlookers.includes(user)) {
      this.scene.on_game_user_left(user, user.wChairID, true);
      this.stopsLooking(user);
    }
    if (user.dwUserID === this.ownId) this.isLookingOn = false;
    this.scene.on_game_user_enter(user, chair, false);
  }

  private standsBack(user: tagUserData, chair: number) {
    const oldChair = user.wChairID;
    if (this.players[oldChair] === user) {
      this.scene.on_game_user_left(user, oldChair, false);
      this.players[oldChair] = null;
      this.onlookers.push(user);
    }
    if (user.dwUserID === this.ownId) this.isLookingOn = true;
    this.scene.on_game_user_enter(user, chair, true);
  }

  /** Adds an onlooker at the end of the list, once. */
  private looksOn(user: tagUserData) {
    this.stopsLooking(user);
    this.onlookers.push(user);
  }

  private stopsLooking({ dwUserID }: tagUserData) {
    this.onlookers = this.onlookers.filter((other) => other.dwUserID !== dwUserID);
  }
}
