/*
 * Turns the room session's reports on the table into changes of the user lists and calls of the
 * scene's hooks. The table record has to come first: its chair count bounds the chairs that the
 * inherited list methods accept, and its user id marks the own user. Arrivals, status changes and
 * scores then go by sub id to handlers that check the size before they read. Game start and end
 * only change the status of seated players.
 */
import { g_the_global_data } from '../class_global_data';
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
import { FrameUsers } from './FrameUsers';

/** What the room session tells of the table and its users. False: too short to be what it says. */
export abstract class FrameUserMessages extends FrameUsers {
  on_config_message(command: CMD_Command, info: IPC_GF_ServerInfo, size: number) {
    if (command.wSubCmdID !== IPC_SUB_SERVER_INFO) return true;
    if (size < sizeof(info)) return false;
    // Both fields must be set before `sendOthersAway`: `seatedUsers` cuts the list at the new
    // chair count, and the loop spares the user with the new id.
    this._the_server_info = info;
    this._int_user_id = info.dwUserID;
    this.sendOthersAway();
    return true;
  }

  on_user_message(command: CMD_Command, data: unknown, size: number) {
    switch (command.wSubCmdID) {
      case IPC_SUB_USER_COME:
        return this.takeUser(data as DataView, size);
      case IPC_SUB_USER_STATUS:
        return this.takeStatus(data as IPC_UserStatus, size);
      case IPC_SUB_USER_SCORE:
        return this.takeUserScore(data as IPC_UserScore, size);
      case IPC_SUB_GAME_START:
        return this.everyPlayerIs(US_PLAY);
      case IPC_SUB_GAME_FINISH:
        return this.everyPlayerIs(US_SIT);
      default:
        return true;
    }
  }

  /** The users of the table are about to be told anew. */
  private sendOthersAway() {
    // `seatedUsers` returns a filtered copy, so clearing places in the loop skips nobody. With
    // players on chairs 0, 1 and 2 and the own user on 1, the hooks run for 0 and 2, and the list
    // ends as null, own, null.
    for (const user of this.seatedUsers()) {
      if (user.dwUserID === this._int_user_id) continue;
      const { wChairID: chair, cbUserStatus: status } = user;
      this.on_game_user_left(user, chair, false);
      user.cbUserStatus = US_FREE;
      this.on_game_user_status(user, chair, false);
      user.cbUserStatus = status;
      this._ptr_user_data[this._ptr_user_data.indexOf(user)] = null;
    }
  }

  private takeUser(view: DataView, size: number) {
    const head = new tagUserInfoHead();
    if (size < sizeof(head)) return false;
    readBuffer(head, 0, view, size);
    head.Get();
    const user = new tagUserData();
    takePerson(user, head);
    takeLooks(user, head);
    // `insert_user_data` still accepts the own user without a table, but only on a chair within
    // the chair count.
    if (user.wTableID === INVALID_TABLE) user.wChairID = 0;
    takeUserTags(user, view, sizeof(head), size);
    this.insert_user_data(user);
    if (user.dwUserID === g_the_global_data._the_user_data._int_user_id) {
      this.on_game_user_data(user, user.wChairID, user.cbUserStatus === US_LOOKON);
    }
    return true;
  }

  /** Whoever is not even seated has left the table; when it is the own user, the table is over. */
  private takeStatus(change: IPC_UserStatus, size: number) {
    if (size < sizeof(change)) return false;
    const { dwUserID, wChairID, cbUserStatus, wNetDelay } = change;
    if (cbUserStatus >= US_SIT) this.update_user_data2(dwUserID, wChairID, cbUserStatus, wNetDelay);
    else {
      // Must come before `close_frame`, which empties the lists: the user has to be found there
      // for `on_game_user_left` to run. The false keeps `close_frame` from sending leave requests.
      this.delete_user_data(dwUserID);
      if (dwUserID === this._int_user_id) this.close_frame(false);
    }
    return true;
  }

  private takeUserScore(change: IPC_UserScore, size: number) {
    if (size < sizeof(change)) return false;
    // The result is dropped on purpose: a score for an unknown user changes nothing, yet the
    // packet was long enough.
    this.update_user_data(change.dwUserID, change.UserScore);
    return true;
  }

  private everyPlayerIs(status: number) {
    for (const user of this.seatedUsers()) {
      // Offline players keep that status through start and finish, and their hook is not called.
      if (user.cbUserStatus === US_OFFLINE) continue;
      user.cbUserStatus = status;
      this.on_game_user_status(user, user.wChairID, false);
    }
    return true;
  }
}
