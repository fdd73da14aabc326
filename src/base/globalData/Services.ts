import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { IosHostBridge } from '../../ios/IosHostBridge';
import { hosts } from '../../platform/hosts';
import { isAndroid, isIOS, isWeChatGame } from '../../platform/profile';
import { struct_active_info } from '../lobbyRecords';
import { EXEC_SQL_TYPE } from '../storage/database';
import { ownerOf, setOwner } from '../storage/switchTables';
import { parseObject } from '../storage/TableStore';
import { waitingFor } from '../structCallback';
import { md5 } from '../tools/md5';
import { plainAddresses, scrambledAddresses } from './addressList';
import { fromRow } from './rows';
import { WebRequests } from './WebRequests';

/** Start-up, the change of user, and what the device does for them. */
export class Services extends WebRequests {
  /** Battery level, 0 to 1. */
  m_fDL = 0;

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
   * Brings in the tables of the user who signs in, while the last one's id still stands in the user's data.
   * After a restart nobody is signed in, but the device knows whose tables it holds.
   */
  switch_db(next: number) {
    const { texts } = this._ptr_sqlite;
    const current = this._the_user_data._int_user_id || ownerOf(texts);
    if (!current) setOwner(texts, next);
    if (!current || next === current) return;
    if (isAndroid()) AndroidHostBridge.execSQL(EXEC_SQL_TYPE.SWITCH_DB, String(current), String(next));
    else this._ptr_sqlite.SwitchTable(current, next);
    setOwner(texts, next);
    this.m_iNewMessageType = 0;
    this.m_MapHistoryMsg.clear();
    this.m_MapNoticeAddFriend.clear();
    this.m_sNoticeConv.clear();
    this.m_mapRuleData.clear();
    this.init();
  }

  /** What servers know this device by. */
  get_client_serial() {
    this._str_client_serial ||= this.get_uuid_value('uuid');
    if (!this._str_client_serial) {
      this._str_client_serial = newSerial();
      this.set_uuid_value('uuid', this._str_client_serial);
    }
    return this._str_client_serial;
  }

  JavaDLCallBack(level: string) {
    this.m_fDL = Number.parseFloat(level) || 0;
  }

  get_dl() {
    return this.m_fDL;
  }

  /** A version from 1000 on is nobody's to approve. */
  get_business_version() {
    if (this._int_game_version >= 1000) return this._int_game_version;
    const version = this._str_release_server_version || this.get_config_value('business_version', '0');
    return Number.parseInt(version, 10) || 0;
  }

  add_active_info(index: number, activity: struct_active_info) {
    this.m_MapActiveInfo.add(index, activity);
  }

  set_active_info() {
    this.set_config_value('active_info', JSON.stringify({ info: this.m_MapActiveInfo.values() }));
  }

  get_wx_share_path(path: string) {
    return path && isAndroid() ? AndroidHostBridge.getWxSharePath(path) : '';
  }

  /** Shares the prepared picture, or else the packaged one. */
  share_pic_to_wx(type = '0') {
    if (!isAndroid()) return;
    const { native } = hosts;
    const path = this.get_wx_share_path(this._str_share_local_path);
    if (!native.fileExists(path)) {
      native.makeFolder(path.slice(0, path.lastIndexOf('/')));
      if (!native.fileExists(PACKAGED_SHARE)) return;
      AndroidHostBridge.copyFile(PACKAGED_SHARE, path);
    }
    AndroidHostBridge.wxShareImg(path, type);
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

const PACKAGED_SHARE = 'assets/local/share.jpg';

function newSerial() {
  if (isAndroid()) return AndroidHostBridge.genDeviceID();
  if (isIOS()) return IosHostBridge.get_udid();
  if (isWeChatGame()) return md5(String(Date.now()));
  return md5(crypto.getRandomValues(new Uint32Array(4)).join());
}
