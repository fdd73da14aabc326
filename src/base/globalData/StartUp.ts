import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAndroid } from '../../platform/profile';
import { waitingFor } from '../../platform/structCallback';
import { parseObject } from '../storage/TableStore';
import { plainAddresses, scrambledAddresses } from './addressList';
import { struct_active_info } from './lobbyRecords';
import type { Records } from './Records';
import type { Remembered } from './Remembered';
import { fromRow } from './rows';
import type { SettingsCache } from './SettingsCache';
import type { Tables } from './Tables';

/** Reads the device's kept values, at the start and after a change of user. */
export class StartUp {
  /** Called with the next user's values in place, which the servers' configuration changes, too. */
  onNextUser = () => {};

  constructor(
    private readonly data: Remembered,
    private readonly tables: Tables,
    private readonly records: Records,
    private readonly cache: SettingsCache,
  ) {}

  /** Runs at every start of the log-on scene and after a change of user. */
  init() {
    const { data } = this;
    this.tables.open();
    if (isAndroid()) AndroidHostBridge.registerCallback(waitingFor(this, this.JavaDLCallBack));
    this.cache.load();
    this.loadActivities();
    data.m_MapFriendInfo.clear();
    data.m_bIsFirstOpenFriendLayer = true;
    if (data.m_MapHistoryMsg.size() === 0) this.records.get_history_msg(data.m_MapHistoryMsg);
    data.m_qBCData.clear();
    this.loadAddresses();
    data.m_nRecordStation = -1;
  }

  /**
   * Changes to the tables of the user who signs in. The device keeps the id of their owner, because a restart
   * or a failed log-on may follow a change of user. Early versions only knew the signed-in user. What this page has read
   * may be somebody else's, if another tab has brought the next user's tables meanwhile.
   */
  switch_db(next: number) {
    const { owner, user } = this.tables;
    const current = owner || this.data._the_user_data._int_user_id;
    const isKept = next === current && next === (user || current);
    if (current && !isKept) this.changeUser(current, next);
    this.tables.owner = next;
  }

  private changeUser(user: number, next: number) {
    const { data } = this;
    this.tables.change(user, next);
    data.m_iNewMessageType = data.m_nIsInGame = data.m_nSelfBankGold = 0;
    data.m_MapHistoryMsg.clear();
    data.m_MapNoticeAddFriend.clear();
    data.m_sNoticeConv.clear();
    this.records.rules.clear();
    this.init();
    this.onNextUser();
  }

  /** Gets the battery level from the phone. */
  JavaDLCallBack(level: string) {
    this.data.m_fDL = Number.parseFloat(level) || 0;
  }

  private loadActivities() {
    const activities = parseObject(this.records.get_config_value('active_info'))?.info;
    if (!Array.isArray(activities)) return;
    this.data.m_MapActiveInfo.clear();
    for (const row of activities) {
      const activity = fromRow(new struct_active_info(), row);
      this.data.m_MapActiveInfo.add(activity.index, activity);
    }
  }

  private loadAddresses() {
    const { data, records } = this;
    const kept = records.get_config_value('iplist');
    data._str_ip_list = kept ? plainAddresses(kept) : data._str_default_ip_list;
    if (!kept) records.set_config_value('iplist', scrambledAddresses(data._str_ip_list));
  }
}
