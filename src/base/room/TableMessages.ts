/*
 * Keeps the table state of the room up to date from server packets and tells the scene when a hand
 * begins or ends at the own table. Both handlers decode the body first and return false only if
 * that fails, so an unknown sub-command counts as handled. The table count must arrive before
 * table states can be stored, because a state goes only to a table that `hasTable` accepts.
 */
import {
  CMD_GR_ServerInfo,
  CMD_GR_TableInfo2,
  CMD_GR_TableStatus,
  CMD_GR_TableStatus2,
  SUB_GR_SERVER_INFO,
  SUB_GR_START_GAMECLIENT,
  SUB_GR_TABLE_INFO2,
  SUB_GR_TABLE_STATUS,
  SUB_GR_TABLE_STATUS2,
} from '../CMD_Game';
import { IPC_MAIN_USER, IPC_SUB_GAME_FINISH, IPC_SUB_GAME_START } from '../GlobalFrame';
import { readBody } from '../socket/bodies';
import { isAtTable } from './RoomUsers';
import { UserMessages } from './UserMessages';

/** The room's tables: how many there are, which are locked, where a hand begins or ends. */
export abstract class TableMessages extends UserMessages {
  /** The own friend table. It stays until the next one is told. */
  _the_table_info2 = new CMD_GR_TableInfo2();
  readonly _the_table_status2 = new CMD_GR_TableStatus2();

  on_socket_main_info(_main: number, sub: number, view: DataView, size: number) {
    if (sub !== SUB_GR_SERVER_INFO) return true;
    const info = readBody(CMD_GR_ServerInfo, view, size);
    if (!info) return false;
    this._the_room_data_ext = info;
    // This sets a length but creates no tables: for a count of 10 the array has ten empty slots. A
    // repeated packet drops the tables held before.
    this._vector_game_table = new Array(info.wTableCount);
    return true;
  }

  on_socket_main_status(_main: number, sub: number, view: DataView, size: number) {
    switch (sub) {
      case SUB_GR_TABLE_INFO2:
        return this.takeTableInfo(readBody(CMD_GR_TableInfo2, view, size));
      case SUB_GR_TABLE_STATUS:
        return this.takeTableStatus(readBody(CMD_GR_TableStatus, view, size));
      case SUB_GR_TABLE_STATUS2:
        // The body is decoded just to learn whether it is readable; its content isn't kept.
        return readBody(CMD_GR_TableStatus2, view, size) !== undefined;
      case SUB_GR_START_GAMECLIENT:
        // The result is ignored on purpose of the protocol: a user without a seat is no unreadable
        // packet.
        this.start_game_client();
        return true;
      default:
        return true;
    }
  }

  private takeTableInfo(info?: CMD_GR_TableInfo2) {
    if (info) this._the_table_info2 = info;
    return info !== undefined;
  }

  private takeTableStatus(status?: CMD_GR_TableStatus) {
    if (!status) return false;
    const { wTableID, bTableLock, bPlayStatus, dwTablePlayRanderTimes: rounds } = status;
    // An unknown table number is skipped without an error, and the check for the own table below
    // still runs.
    if (this.hasTable(wTableID)) {
      this.table(wTableID).set_lock(bTableLock !== 0);
      this.table(wTableID)._int_play_count = rounds;
    }
    if (this.own && isAtTable(this.own) && this.own.wTableID === wTableID) {
      // Changes the stored friend table in place, so its round count stays current between two
      // table infos.
      this._the_table_info2.wTablePlayRanderTimes = rounds;
      this.send_data_to_client(IPC_MAIN_USER, bPlayStatus !== 0 ? IPC_SUB_GAME_START : IPC_SUB_GAME_FINISH);
    }
    return true;
  }
}
