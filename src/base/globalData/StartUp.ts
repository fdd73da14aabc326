import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAndroid, isWeChatGame } from '../../platform/profile';
import { struct_active_info } from '../lobbyRecords';
import { EXEC_SQL_TYPE } from '../storage/database';
import { ownerOf, setOwner } from '../storage/switchTables';
import { parseObject } from '../storage/TableStore';
import { waitingFor } from '../structCallback';
import { plainAddresses, scrambledAddresses } from './addressList';
import { fromRow } from './rows';
import { Services } from './Services';

/** Reads what the device keeps, at the start and when another user signs in. */
export class StartUp extends Services {
  /** Runs at every start of the log-on scene and after a change of user. */
  init() {
    this.openTables();
    this.loadSettings();
    this.loadActivities();
    this.m_MapFriendInfo.clear();
    this.m_bIsFirstOpenFriendLayer = true;
    if (this.m_MapHistoryMsg.size() === 0) this.get_history_msg(this.m_MapHistoryMsg);
    this.m_qBCData.clear();
    this.loadAddresses();
    this.m_nRecordStation = -1;
  }

  /**
   * Brings in the tables of the user who signs in. The device knows whose tables it holds, also after a
   * restart and when the log-on behind a change of user has failed; early versions knew only who was signed in.
   */
  switch_db(next: number) {
    const tables = this._ptr_sqlite;
    const current = ownerOf(tables.texts) || this._the_user_data._int_user_id;
    if (!current) setOwner(tables.texts, next);
    if (!current || next === current) return;
    if (isAndroid()) AndroidHostBridge.execSQL(EXEC_SQL_TYPE.SWITCH_DB, String(current), String(next));
    else tables.SwitchTable(current, next);
    setOwner(tables.texts, next);
    this.m_iNewMessageType = 0;
    this.m_MapHistoryMsg.clear();
    this.m_MapNoticeAddFriend.clear();
    this.m_sNoticeConv.clear();
    this.m_mapRuleData.clear();
    this.init();
  }

  private openTables() {
    const names = [...this._table];
    if (isWeChatGame()) names.push('orderids');
    if (!isAndroid()) names.push('serial');
    for (const name of names) this._ptr_sqlite.CreateTable(name);
    this.init_sqlite();
    if (isAndroid()) AndroidHostBridge.registerCallback(waitingFor(this, this.JavaDLCallBack));
  }

  private loadActivities() {
    const activities = parseObject(this.get_config_value('active_info'))?.info;
    if (!Array.isArray(activities)) return;
    this.m_MapActiveInfo.clear();
    for (const row of activities) {
      const activity = fromRow(new struct_active_info(), row);
      this.m_MapActiveInfo.add(activity.index, activity);
    }
  }

  private loadAddresses() {
    const kept = this.get_config_value('iplist');
    this._str_ip_list = kept ? plainAddresses(kept) : this._str_default_ip_list;
    if (!kept) this.set_config_value('iplist', scrambledAddresses(this._str_ip_list));
  }
}
