/*
 * Turns table packets into changes of the shared `People` state and into messages for the scene.
 * The room's size replaces the whole table list, while a table status updates one table and, if
 * the own user sits there, also the friend table's round count and the scene. `takeRoom` and
 * `take` return false only for a body that can't be read, so unknown sub-commands pass.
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
import type { class_game_room } from './class_game_room';
import { tableList } from './class_game_table';
import { isAtTable, type People } from './People';
import type { SceneChannel } from './SceneChannel';

/** Handles packets about the room's tables: their number, locks, and the start and end of hands. */
export class TableNews {
  /** The own friend table, until the server sends the next one. */
  info = new CMD_GR_TableInfo2();

  constructor(
    private readonly room: class_game_room,
    private readonly people: People,
    private readonly channel: SceneChannel,
  ) {}

  /** Takes the number of tables and chairs. */
  takeRoom(sub: number, view: DataView, size: number) {
    if (sub !== SUB_GR_SERVER_INFO) return true;
    const info = readBody(CMD_GR_ServerInfo, view, size);
    if (!info) return false;
    // Room data and tables are replaced together and only after a successful read, so a broken
    // packet leaves both as they were.
    this.people.room = info;
    this.people.tables = tableList(info.wTableCount);
    return true;
  }

  take(sub: number, view: DataView, size: number) {
    switch (sub) {
      case SUB_GR_TABLE_INFO2:
        return this.takeTableInfo(readBody(CMD_GR_TableInfo2, view, size));
      case SUB_GR_TABLE_STATUS:
        return this.takeTableStatus(readBody(CMD_GR_TableStatus, view, size));
      case SUB_GR_TABLE_STATUS2:
        // Nothing of this packet is stored. Reading it just decides between true and false.
        return readBody(CMD_GR_TableStatus2, view, size) !== undefined;
      case SUB_GR_START_GAMECLIENT:
        // Whether the game really starts depends on the own user's seat. That answer isn't passed
        // on, because it says nothing about the packet.
        this.room.start_game_client();
        return true;
      default:
        return true;
    }
  }

  private takeTableInfo(info?: CMD_GR_TableInfo2) {
    // An unreadable packet leaves the previous table info in place.
    if (info) this.info = info;
    return info !== undefined;
  }

  private takeTableStatus(status?: CMD_GR_TableStatus) {
    if (!status) return false;
    const { wTableID, bTableLock, bPlayStatus, dwTablePlayRanderTimes: rounds } = status;
    const isPlaying = bPlayStatus !== 0;
    if (this.people.hasTable(wTableID)) {
      this.people.table(wTableID).set_lock(bTableLock !== 0);
      this.people.table(wTableID)._int_play_count = rounds;
    }
    // Runs for each readable status, whether or not the table is known and whoever sits there.
    this.people.noteHand(wTableID, isPlaying);
    const { own } = this.people;
    // The own record can still be missing here, hence the first test. Hands at other tables are
    // not told to the scene.
    if (own && isAtTable(own) && own.wTableID === wTableID) {
      this.info.wTablePlayRanderTimes = rounds;
      this.channel.tell(IPC_MAIN_USER, isPlaying ? IPC_SUB_GAME_START : IPC_SUB_GAME_FINISH);
    }
    return true;
  }
}
