/*
 * Gathers the client's shared state and the parts that work on it into one object,
 * `g_the_global_data`. The plain values are inherited, and each part receives this object or
 * earlier parts in its constructor, so they all work on the same data. Nearly everything below the
 * parts forwards to them under the names that screens and scripts use. Heads are drawn through the
 * `faces` object, whose function the face manager fills in when its module loads, so this module
 * needs no import of it.
 */
import { faces } from './globalData/faces';
import type { struct_active_info } from './globalData/lobbyRecords';
import { Orders } from './globalData/Orders';
import { Records } from './globalData/Records';
import { RedPoints } from './globalData/RedPoints';
import { Remembered } from './globalData/Remembered';
import { Services } from './globalData/Services';
import { SettingsCache } from './globalData/SettingsCache';
import { StartUp } from './globalData/StartUp';
import { Tables } from './globalData/Tables';
import { WebRequests } from './globalData/WebRequests';
import { HTTP_RANK_URL } from './globalData/webPaths';
import { catalogue } from './storage/database';
import { rowsIn } from './storage/databaseTables';

export { GLOBAL_MAX_GAME_VERSION } from './globalData/Identity';
export * from './globalData/notifications';
export {
  RED_FLAG_COUNT,
  RED_FLAG_INDEX_CHANGEHEAD,
  RED_FLAG_INDEX_HEAD,
  RED_FLAG_STRING,
} from './globalData/RedPoints';
export {
  PLAZA_DIAMOND,
  PLAZA_GOLD,
  PLAZA_MATCH,
  PLAZA_NULL,
  SCENE_GAME,
  SCENE_LOGON,
  SCENE_NULL,
  SCENE_ROOM,
} from './globalData/Session';
export {
  URL_FLAG_FIRST_INDEX,
  URL_FLAG_NULL,
  URL_FLAG_SECOND_INDEX,
  URL_FLAG_THIRD_INDEX,
} from './globalData/WebRequests';
export * from './globalData/webPaths';
export { SQLData } from './storage/tables';

/**
 * The data that the whole client shares: plain values (`Identity`, `Session`, `Lobby`, `Remembered`), and
 * parts that work on them.
 */
export class class_global_data extends Remembered {
  /**
   * Fields are initialised from top to bottom, so the order of the parts matters: each may take
   * only parts declared above it. `orders` needs `tables`, for example, and `web` needs `orders`.
   * While a part is being constructed, the inherited values of this object exist already, but the
   * fields further down are still undefined, so a constructor must not read them.
   */
  readonly tables = new Tables(this);
  readonly records = new Records(this.tables);
  readonly orders = new Orders(this, this.tables);
  readonly cache = new SettingsCache(this, this.records);
  readonly redPoints = new RedPoints(this, this.records);
  readonly web = new WebRequests(this, this.orders);
  readonly services = new Services(this, this.records, this.web);
  readonly startUp = new StartUp(this, this.tables, this.records, this.cache);

  // Screens and scripts call the parts by these names.

  // The device's tables
  execute_sql = this.tables.execute_sql.bind(this.tables);
  init_sqlite = this.tables.init_sqlite.bind(this.tables);
  /**
   * A plain function that needs no part, so there is nothing to bind.
   */
  get_sql_result = rowsIn;
  init = this.startUp.init.bind(this.startUp);
  switch_db = this.startUp.switch_db.bind(this.startUp);

  // Values in the device's tables
  readonly m_mapRuleData = this.records.rules;
  get_config_value = this.records.get_config_value.bind(this.records);
  set_config_value = this.records.set_config_value.bind(this.records);
  get_version_value = this.records.get_version_value.bind(this.records);
  /**
   * The face manager keeps the address of the user's own picture here, under `face_url`.
   */
  set_version_value = this.records.set_version_value.bind(this.records);
  get_local_accout = this.records.get_local_accout.bind(this.records);
  set_local_accout = this.records.set_local_accout.bind(this.records);
  get_last_notice = this.records.get_last_notice.bind(this.records);
  get_all_notice = this.records.get_all_notice.bind(this.records);
  set_last_notice = this.records.set_last_notice.bind(this.records);
  get_rule_value = this.records.get_rule_value.bind(this.records);
  set_rule_value = this.records.set_rule_value.bind(this.records);
  set_history_msg = this.records.set_history_msg.bind(this.records);
  get_history_msg = this.records.get_history_msg.bind(this.records);
  get_conversation = this.records.get_conversation.bind(this.records);
  forget_conversation = this.records.forget_conversation.bind(this.records);
  get_gameloadingmsg_value = this.records.get_gameloadingmsg_value.bind(this.records);
  set_gameloadingmsg_value = this.records.set_gameloadingmsg_value.bind(this.records);
  get_uuid_value = this.records.get_uuid_value.bind(this.records);
  set_uuid_value = this.records.set_uuid_value.bind(this.records);

  // Purchases that are not delivered yet
  get_openid_value = this.orders.get_openid_value.bind(this.orders);
  set_openid_value = this.orders.set_openid_value.bind(this.orders);
  get_all_orderid_value = this.orders.get_all_orderid_value.bind(this.orders);
  set_orderids_value = this.orders.set_orderids_value.bind(this.orders);
  del_orderid = this.orders.del_orderid.bind(this.orders);
  get_orderid_value = this.orders.get_orderid_value.bind(this.orders);
  set_orderid_value = this.orders.set_orderid_value.bind(this.orders);
  set_orderid2 = this.orders.set_orderid2.bind(this.orders);
  get_orderid2 = this.orders.get_orderid2.bind(this.orders);
  del_orderid2 = this.orders.del_orderid2.bind(this.orders);
  /** Whether the mini game knows the user's orders also after a restart. */
  get keepsOrders() {
    // Looked up at each read, because the user id changes at logon. A user without an entry in
    // `unkept` counts as kept.
    return !this.orders.unkept[this._the_user_data._int_user_id];
  }
  /** Whether this build is for the app store with its own payment. */
  get sellsByStore() {
    return this.orders.sellsByStore;
  }

  // Numbers that the device remembers
  get_room_default = () => this._int_room_default;
  set_room_default = this.cache.keeper('_int_room_default');
  get_active_version = () => this._int_active_version;
  set_active_version = this.cache.keeper('_int_active_version');
  get_pop_up_time = () => this._int_pop_up_time;
  set_pop_up_time = this.cache.keeper('_int_pop_up_time');
  get_share_today = () => this._int_share_today;
  set_share_today = this.cache.keeper('_int_share_today');
  get_share_day = () => this._int_share_day;
  set_share_day = this.cache.keeper('_int_share_day');
  get_share_status = () => this._int_share_status;
  set_share_status = this.cache.keeper('_int_share_status');
  /** Kept on the device, because browsers reload the page between a share and its reward. */
  get m_bIsWXShareSuccess() {
    // Shares its value with `get_share_status`: any status other than 0 reads as success.
    return this.get_share_status() !== 0;
  }
  set m_bIsWXShareSuccess(isDone: boolean) {
    // Stores 1 or 0 over the status that was there. A status of 2 would read as true, and setting
    // true again would turn it into 1.
    this.set_share_status(Number(isDone));
  }
  /**
   * Its getter stands further down, among the names for scripts.
   */
  set_curr_protocol_id = this.cache.keeper('_int_protocol_id');
  get_notice_day = () => this._int_notice_day;
  set_notice_day = this.cache.keeper('_int_notice_day');
  get_cache_clear_day = () => this._int_cache_clear_day;
  set_cache_clear_day = this.cache.keeper('_int_cache_clear_day');
  get_mission_id = () => this._int_mission_id;
  set_mission_id = this.cache.keeper('_int_mission_id');
  get_gameloadingmsg_day = () => this._int_gameloadingmsg_day;
  set_gameloadingmsg_day = this.cache.keeper('_int_gameloadingmsg_day');

  // The user's settings
  get_music_volume = () => this._float_music_volume;
  /**
   * The volume and `set_dub` setters just assign the field, unlike those made by `keeper`, and
   * don't call `save` themselves. `void` drops the assigned value, so they return nothing.
   */
  set_music_volume = (volume: number) => void (this._float_music_volume = volume);
  get_effects_volume = () => this._float_effects_volume;
  set_effects_volume = (volume: number) => void (this._float_effects_volume = volume);
  get_dub = () => this._int_dub;
  set_dub = (dub: number) => void (this._int_dub = dub);
  save = this.cache.save.bind(this.cache);
  set_pop_up_location = (location: number) => void (this._int_pop_up_location = location);
  set_room_list = this.cache.set_room_list.bind(this.cache);
  get_red_flag = this.redPoints.get_red_flag.bind(this.redPoints);
  set_red_flag = this.redPoints.set_red_flag.bind(this.redPoints);
  get_red_flag2 = this.redPoints.get_red_flag2.bind(this.redPoints);
  set_red_flag2 = this.redPoints.set_red_flag2.bind(this.redPoints);

  // Web services, and addresses of pages that the server may have changed
  make_url = this.web.make_url.bind(this.web);
  make_url2 = this.web.make_url2.bind(this.web);
  make_url3 = this.web.make_url3.bind(this.web);
  process_url = this.web.process_url.bind(this.web);

  // Services of the phone and of the web
  get_client_serial = this.services.get_client_serial.bind(this.services);
  get_business_version = this.services.get_business_version.bind(this.services);
  get_wx_share_path = this.services.get_wx_share_path.bind(this.services);
  share_pic_to_wx = this.services.share_pic_to_wx.bind(this.services);
  playMusic = this.services.playMusic.bind(this.services);
  /**
   * The face manager calls this when the gate's address for the user's own picture doesn't carry
   * the user's id as its file name. It sends a request to the web service through the gate's
   * channel.
   */
  update_user_face = this.services.update_user_face.bind(this.services);
  on_http_user_face = this.services.on_http_user_face.bind(this.services);
  /** Shows a player's head, from a picture's path or address or from the player's record. */
  loadHeadImg: typeof faces.loadHeadImg = (sprite, source) => faces.loadHeadImg(sprite, source);
  JavaDLCallBack = this.startUp.JavaDLCallBack.bind(this.startUp);
  get_dl = () => this.m_fDL;
  /**
   * Changes the map in memory only; `set_active_info` has to follow for the activities to reach
   * the config values.
   */
  add_active_info = (index: number, activity: struct_active_info) =>
    this.m_MapActiveInfo.add(index, activity);
  /**
   * Writes all activities at once as one text of the form `{"info":[...]}`, replacing the earlier
   * one.
   */
  set_active_info = () =>
    this.set_config_value('active_info', JSON.stringify({ info: this.m_MapActiveInfo.values() }));

  // Scripts may call these names; the client itself needs none of them.
  readonly _ptr_sqlite = this.tables.store;
  readonly m_mapTable2Keys = catalogue;
  /**
   * A getter, so that it gives what `tables.all` is at the time of the call, whereas `_ptr_sqlite`
   * is fixed at construction.
   */
  get _table() {
    return this.tables.all;
  }
  /**
   * Gives the columns as JSON text, and `{}` for a table that the catalogue doesn't have.
   */
  get_sql_key = (table: string) => JSON.stringify(catalogue.find(table)?.columns ?? {});
  get_share_gold = () => this._int_share_gold;
  set_share_gold = this.cache.keeper('_int_share_gold');
  get_curr_protocol_id = () => this._int_protocol_id;
  get_comment_version = () => this._int_comment_version;
  set_comment_version = this.cache.keeper('_int_comment_version');
  get_pop_up_location = () => this._int_pop_up_location;
  get_room_list = () => this._str_room_list;
  /**
   * The address has no field of its own: getter and setter meet in the config value `activityurl`,
   * so both must use the same key. The exchange address works likewise.
   */
  get_activity_address = () => this.get_config_value('activityurl');
  set_activity_address = (address: string) => this.set_config_value('activityurl', address);
  get_exchange_address = () => this.get_config_value('exchangeurl');
  set_exchange_address = (address: string) => this.set_config_value('exchangeurl', address);
  get_ranking_address = () => HTTP_RANK_URL;
  set_ranking_address = (address: string) => this.set_config_value('rankingurl', address);
  get_feedback_address = () => this._str_feedback_url;
  set_feedback_address = (address: string) => this.set_config_value('feedbackurl', address);
  set_comment_address = (address: string) => this.set_config_value('commenturl', address);
}

/**
 * Built while this module loads, so all constructors of the parts run at import, before any screen
 * exists. Code in the parts should use the object passed to it, since this constant isn't ready
 * until construction has ended.
 */
export const g_the_global_data = new class_global_data();

/** The id of the user who is logged on; 0 before that. */
export const ownId = () => g_the_global_data._the_user_data._int_user_id;
