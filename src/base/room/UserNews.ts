/*
 * Translates user packets into changes of `People` and messages on the scene's channel. `take`
 * picks a handler, and status packets split into leaving and changing. For a change, the old seat
 * is freed, the record rewritten and the new seat taken, before newcomers, the finish signal, the
 * status and finally the start of the game follow in that order. The scene is told only about the
 * own user and the own table, and somebody who is no longer there appears to it as `US_FREE`.
 */
import {
  CMD_GR_SitFailed,
  CMD_GR_UserScore,
  CMD_GR_UserStatus,
  SUB_GR_SIT_FAILED,
  SUB_GR_USER_COME,
  SUB_GR_USER_SCORE,
  SUB_GR_USER_STATUS,
} from '../CMD_Game';
import { HEAD_SIZE, INVALID_TABLE, type tagUserData, tagUserInfoHead, US_FREE, US_NULL } from '../GlobalDef';
import {
  IPC_MAIN_CONCTROL,
  IPC_MAIN_USER,
  IPC_SUB_START_FINISH,
  IPC_SUB_USER_SCORE,
  IPC_SUB_USER_STATUS,
  IPC_UserScore,
  IPC_UserStatus,
} from '../GlobalFrame';
import { sizeof } from '../lobby_define';
import { fill } from '../record';
import { bodyReader, readBody } from '../socket/bodies';
import { base64_decode } from '../tools/base64';
import { oneLine } from '../tools/characters';
import { fromGbk } from '../tools/encodings';
import { SEAT_REFUSED } from './callbacks';
import type { class_game_room } from './class_game_room';
import { isAtTable, type People, tagUserDataEx } from './People';
import type { SceneChannel } from './SceneChannel';
import { takePerson, takeScore } from './userFields';
import { takeUserTags } from './userTags';

/** The bits of a user's status; the higher ones are for the server only. */
const STATUS_BITS = 15;

// These reuse their records, because a full room sends hundreds of users at once.
const readHead = bodyReader(tagUserInfoHead);
/**
 * The record a reader returns is good only until the next packet of its kind, so whatever must
 * last has to be copied out of it.
 */
const readStatus = bodyReader(CMD_GR_UserStatus);
const readScore = bodyReader(CMD_GR_UserScore);

/**
 * Handles packets about users: who comes, changes place or leaves, and scores. Handlers return false if a
 * packet can't be read.
 */
export class UserNews {
  constructor(
    private readonly room: class_game_room,
    private readonly people: People,
    private readonly channel: SceneChannel,
  ) {}

  take(sub: number, view: DataView, size: number) {
    switch (sub) {
      case SUB_GR_USER_COME:
        return this.userComes(view, size);
      case SUB_GR_USER_STATUS:
        return this.takeStatus(view, size);
      case SUB_GR_USER_SCORE:
        return this.takeScore(view, size);
      case SUB_GR_SIT_FAILED:
        return this.takeRefusal(view, size);
      default:
        // Other sub-commands are no error: false is kept for bodies that can't be read.
        return true;
    }
  }

  private userComes(view: DataView, size: number) {
    const head = readHead(view, size);
    if (!head) return false;
    this.people.lastComer = head.dwUserID;
    const user = this.people.recordFor(head.dwUserID);
    takePerson(user, head);
    // Only the low four bits stay, so 0x14 (20) is stored as 4.
    user.cbUserStatus &= STATUS_BITS;
    // Tags start right after the fixed part and end with the packet. `HEAD_SIZE` is added to both
    // ends because `size` leaves out the packet head.
    const nickname = takeUserTags(user, view, HEAD_SIZE + sizeof(head), HEAD_SIZE + size);
    const names = new tagUserDataEx();
    // Falls back to the GBK name both when there is no nickname tag and when decoding gives an
    // empty text.
    names.utf8nick = oneLine((nickname && base64_decode(nickname)) || fromGbk(user.szName));
    this.people.add(user, names);
    if (isAtTable(user)) this.people.seat(user);

    const own = this.people.need(this.people.viewerId);
    // The own user isn't told here, even with a seat already; others are told if they sit at the
    // same table.
    if (user !== own && isAtTable(own) && user.wTableID === own.wTableID) this.channel.tellUser(user);
    return true;
  }

  private takeStatus(view: DataView, size: number) {
    const change = readStatus(view, size);
    if (!change) return false;
    const user = this.people.find(change.dwUserID);
    // An unknown user is skipped as a readable packet, with no record created.
    if (!user) return true;
    if (change.cbUserStatus === US_NULL) this.userLeaves(user, change.wChairID);
    else this.userChanges(user, change);
    return true;
  }

  private takeScore(view: DataView, size: number) {
    const change = readScore(view, size);
    if (!change) return false;
    const user = this.people.find(change.dwUserID);
    if (!user) return true;
    takeScore(user, change.UserScore);
    const { own } = this.people;
    // Others' scores are stored as well, but stay unknown to the scene unless they share the own
    // table.
    if (own && isAtTable(own) && user.wTableID === own.wTableID) {
      const { dwUserID, UserScore } = change;
      const score = fill(IPC_UserScore, { dwUserID, UserScore });
      this.channel.tell(IPC_MAIN_USER, IPC_SUB_USER_SCORE, score, sizeof(score));
    }
    return true;
  }

  private takeRefusal(view: DataView, size: number) {
    const refusal = readBody(CMD_GR_SitFailed, view, size);
    // The text is the server's, while the code marks the refusal as one about a seat.
    if (refusal) this.room.refused(fromGbk(refusal.szFailedDescribe), SEAT_REFUSED);
    return refusal !== undefined;
  }

  private userLeaves(user: tagUserData, chair: number) {
    const own = this.people.need(this.people.ownId);
    // The comparison needs the user's table, so the scene is told before the seat and the record
    // go.
    if (isAtTable(own) && own.wTableID === user.wTableID) this.tellStatus(user, chair, US_NULL);
    this.people.unseat(user);
    this.people.remove(user);
  }

  private userChanges(user: tagUserData, change: CMD_GR_UserStatus) {
    const own = this.people.need(this.people.ownId);
    // Saved now, since the record takes the new place a few lines further down.
    const { wTableID: oldTable, wChairID: oldChair } = user;
    const hasNewTable = change.wTableID !== oldTable;
    const hasMoved = hasNewTable || change.wChairID !== oldChair;
    // The record must still hold the old table and chair at this point, or the wrong seat would be
    // given up.
    if (hasMoved) this.people.unseat(user);
    user.wTableID = change.wTableID;
    user.wChairID = change.wChairID;
    user.cbUserStatus = change.cbUserStatus;
    user.wNetDelay = change.wNetDelay;

    // False for somebody who left a seat without taking another, since the record already has the
    // new place.
    const hasNewPlace = hasMoved && isAtTable(user);
    if (hasNewPlace) this.people.seat(user);
    // A change of chair at the same table introduces nobody: the scene knows them already and just
    // gets the new status below.
    if (hasNewPlace && hasNewTable) this.introduce(user, own, oldTable);
    if (hasNewPlace && user === own) this.channel.tell(IPC_MAIN_CONCTROL, IPC_SUB_START_FINISH);
    // If the own user moves, `user` and `own` are one record, so this compares the new table with
    // itself and holds whenever they have a seat. Example for others: with the own user at table
    // 2, a move from 2 to 4 gives `isHere` false and `wasHere` true, so the scene is told
    // `US_FREE`.
    const isHere = isAtTable(own) && user.wTableID === own.wTableID;
    const wasHere = isAtTable(own) && oldTable === own.wTableID;
    // Who is at another table now has left this one, whatever their status there.
    if (user === own || isHere || wasHere)
      this.tellStatus(user, user.wChairID, isHere ? user.cbUserStatus : US_FREE);
    // The handover to the game waits until the scene has the users, the finish signal and the
    // status.
    if (hasNewPlace && user === own) this.room.start_game_client();
  }

  /**
   * Sends a user who came to the own table to the scene. If it is the own user, sends all users of the table, after
   * those of the table before have gone.
   */
  private introduce(user: tagUserData, own: tagUserData, oldTable: number) {
    if (user === own) {
      // On a first seat there is no table before, so nothing has to be cleared. Otherwise this
      // message must precede the new table's users, or they would mix with the old ones.
      if (oldTable !== INVALID_TABLE) this.tellStatus(user, user.wChairID, US_FREE);
      this.channel.tellUsers();
    } else if (user.wTableID === own.wTableID) this.channel.tellUser(user);
  }

  /**
   * Chair and status are parameters because the scene may be told something other than the record
   * holds, such as `US_FREE` or `US_NULL`.
   */
  private tellStatus({ dwUserID, wNetDelay }: tagUserData, wChairID: number, cbUserStatus: number) {
    const status = fill(IPC_UserStatus, { dwUserID, wChairID, wNetDelay, cbUserStatus });
    this.channel.tell(IPC_MAIN_USER, IPC_SUB_USER_STATUS, status, sizeof(status));
  }
}
