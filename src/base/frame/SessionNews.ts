/*
 * Decodes what the room session reports and splits the work between two partners: the user list
 * keeps who is at the table, and the scene hears of what happens there. The table report supplies
 * the own id that later status reports are compared with, so it has to come before them. Each
 * packet with a body is measured against its record before any field is used, and a sub id that is
 * not handled here counts as success.
 */
import { ownId } from '../class_global_data';
import {
  type CMD_Command,
  INVALID_TABLE,
  tagUserData,
  tagUserInfoHead,
  US_FREE,
  US_LOOKON,
  US_OFFLINE,
  US_PLAY,
  US_SIT,
} from '../GlobalDef';
import {
  type IPC_GF_ServerInfo,
  IPC_SUB_GAME_FINISH,
  IPC_SUB_GAME_START,
  IPC_SUB_SERVER_INFO,
  IPC_SUB_USER_COME,
  IPC_SUB_USER_SCORE,
  IPC_SUB_USER_STATUS,
  type IPC_UserScore,
  type IPC_UserStatus,
} from '../GlobalFrame';
import { readBuffer, sizeof } from '../lobby_define';
import { takeLooks, takePerson } from '../room/userFields';
import { takeUserTags } from '../room/userTags';
import type { class_game_frame } from './class_game_frame';
import type { TableUsers } from './TableUsers';

/**
 * Handles what the room session reports of the table and its users. Handlers return false for a packet that
 * is too short.
 */
export class SessionNews {
  constructor(
    private readonly scene: class_game_frame,
    private readonly users: TableUsers,
  ) {}

  takeTable(command: CMD_Command, info: IPC_GF_ServerInfo, size: number) {
    if (command.wSubCmdID !== IPC_SUB_SERVER_INFO) return true;
    if (size < sizeof(info)) return false;
    // The list gets the new table and own id before `sendOthersAway` runs, because that loop reads
    // both `seated` and `ownId` from it.
    this.users.info = info;
    this.users.ownId = info.dwUserID;
    this.sendOthersAway();
    return true;
  }

  /**
   * `data` is cast by sub id without a check: an arrival must come as a `DataView`, status and
   * score as decoded records. Start and finish ignore it.
   */
  takeUserMessage(command: CMD_Command, data: unknown, size: number) {
    switch (command.wSubCmdID) {
      case IPC_SUB_USER_COME:
        return this.takeUser(data as DataView, size);
      case IPC_SUB_USER_STATUS:
        return this.takeStatus(data as IPC_UserStatus, size);
      case IPC_SUB_USER_SCORE:
        return this.takeScore(data as IPC_UserScore, size);
      case IPC_SUB_GAME_START:
        return this.everyPlayerIs(US_PLAY);
      case IPC_SUB_GAME_FINISH:
        return this.everyPlayerIs(US_SIT);
      default:
        return true;
    }
  }

  /** Removes the other users from the table: the room session is about to list them anew. */
  private sendOthersAway() {
    for (const user of this.users.seated) {
      if (user.dwUserID === this.users.ownId) continue;
      const { wChairID: chair, cbUserStatus: status } = user;
      this.scene.on_game_user_left(user, chair, false);
      // The user counts as free only while the status hook runs. The old status is put back
      // afterwards, and the place is cleared last, so both hooks run while the user still stands
      // in `players`.
      user.cbUserStatus = US_FREE;
      this.scene.on_game_user_status(user, chair, false);
      user.cbUserStatus = status;
      this.users.players[this.users.players.indexOf(user)] = null;
    }
  }

  private takeUser(view: DataView, size: number) {
    const head = new tagUserInfoHead();
    if (size < sizeof(head)) return false;
    readBuffer(head, 0, view, size);
    const user = new tagUserData();
    takePerson(user, head);
    takeLooks(user, head);
    // Has to follow the two calls that fill the user from the head, and precede `add`, so that a
    // user without a table is handed over with chair 0.
    if (user.wTableID === INVALID_TABLE) user.wChairID = 0;
    // The tags take up the rest of the packet, from the end of the fixed head up to `size`.
    takeUserTags(user, view, sizeof(head), size);
    this.users.add(user);
    if (user.dwUserID === ownId()) {
      this.scene.on_game_user_data(user, user.wChairID, user.cbUserStatus === US_LOOKON);
    }
    return true;
  }

  /**
   * Handles a user's new status. Below "seated" the user has left the table; if it is the own user, the table
   * is over.
   */
  private takeStatus(change: IPC_UserStatus, size: number) {
    if (size < sizeof(change)) return false;
    const { dwUserID, wChairID, cbUserStatus, wNetDelay } = change;
    if (cbUserStatus >= US_SIT) this.users.takeStatus(dwUserID, wChairID, cbUserStatus, wNetDelay);
    else {
      // `remove` runs before `clear`, so its result still tells whether the own user was at the
      // table. A second report of the same departure then clears again, but `loseSeat` is called
      // only if `remove` found somebody.
      const wasHere = this.users.remove(dwUserID);
      if (dwUserID !== this.users.ownId) return true;
      this.users.clear();
      if (wasHere) this.scene.loseSeat();
    }
    return true;
  }

  private takeScore(change: IPC_UserScore, size: number) {
    if (size < sizeof(change)) return false;
    this.users.takeScore(change.dwUserID, change.UserScore);
    return true;
  }

  private everyPlayerIs(status: number) {
    for (const user of this.users.seated) {
      // Someone who lost the line stays marked offline when a game starts or ends; the others get
      // the new status before their hook runs.
      if (user.cbUserStatus === US_OFFLINE) continue;
      user.cbUserStatus = status;
      this.scene.on_game_user_status(user, user.wChairID, false);
    }
    return true;
  }
}
