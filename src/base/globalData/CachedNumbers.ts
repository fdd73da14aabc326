/*
 * Mirrors a set of whole numbers from the configuration store in fields, so that reading one costs
 * no access to the store. loadNumbers fills the fields in one pass and has to run before the
 * getters give remembered values; until then they return the initial ones. Each setter writes
 * through keepNumber, which puts the text in the store and hands the number back for the field, so
 * both change in one call. The store holds text only, and numberIn turns it back into a number.
 */
import { Orders } from './Orders';

/** Numbers that the device remembers from one start to the next. Those called a day hold a day number. */
export class CachedNumbers extends Orders {
  /** The lobby's area that opens first: one of `PLAZA_`. */
  _int_room_default = 1;
  /** Of the list of activities. */
  _int_active_version = 0;
  /** The day on which an activity opened by itself. */
  _int_pop_up_time = 0;
  /** 1 from a share until its reward is fetched. */
  _int_share_today = 0;
  _int_share_day = 0;
  _int_share_status = 0;
  _int_share_gold = 0;
  /**
   * Starts at 1, like the fallback in loadNumbers, so a device with nothing stored has the same
   * value before and after loading.
   */
  _int_protocol_id = 1;
  _int_comment_version = 0;
  _int_sign_day = 0;
  _int_sign_index = 0;
  /** When notices were fetched. */
  _int_notice_day = 0;
  _int_cache_clear_day = 0;
  /** The game whose mission is still to be reported. */
  _int_mission_id = 0;
  /** When the texts of the loading screens were fetched. */
  _int_gameloadingmsg_day = 0;

  /**
   * Overwrites every field, so it belongs before the first setter call. The key of each line must
   * equal the one in the matching setter, or a value is lost at the next start.
   */
  protected loadNumbers() {
    // The fallback 1 is `PLAZA_GOLD`; without it a first start would load 0, which is
    // `PLAZA_NULL`.
    this._int_room_default = this.numberIn('room_default', 1);
    this._int_active_version = this.numberIn('active_version');
    this._int_pop_up_time = this.numberIn('pop_up_time');
    this._int_share_today = this.numberIn('share_today');
    this._int_share_day = this.numberIn('share_day');
    this._int_share_status = this.numberIn('share_status');
    this._int_share_gold = this.numberIn('share_gold');
    this._int_protocol_id = this.numberIn('protocol_id', 1);
    this._int_comment_version = this.numberIn('comment_version');
    this._int_sign_day = this.numberIn('sign_day');
    this._int_sign_index = this.numberIn('sign_index');
    this._int_notice_day = this.numberIn('notice_day');
    this._int_cache_clear_day = this.numberIn('cache_clear_day');
    this._int_mission_id = this.numberIn('mission_id');
    // The key is shorter than the field's name; the setter uses the same short key.
    this._int_gameloadingmsg_day = this.numberIn('loadingmsg_day');
  }

  get_room_default() {
    return this._int_room_default;
  }

  set_room_default(plaza: number) {
    this._int_room_default = this.keepNumber('room_default', plaza);
  }

  get_active_version() {
    return this._int_active_version;
  }

  set_active_version(version: number) {
    this._int_active_version = this.keepNumber('active_version', version);
  }

  get_pop_up_time() {
    return this._int_pop_up_time;
  }

  set_pop_up_time(day: number) {
    this._int_pop_up_time = this.keepNumber('pop_up_time', day);
  }

  get_share_today() {
    return this._int_share_today;
  }

  set_share_today(state: number) {
    this._int_share_today = this.keepNumber('share_today', state);
  }

  get_share_day() {
    return this._int_share_day;
  }

  set_share_day(day: number) {
    this._int_share_day = this.keepNumber('share_day', day);
  }

  get_share_status() {
    return this._int_share_status;
  }

  set_share_status(status: number) {
    this._int_share_status = this.keepNumber('share_status', status);
  }

  get_share_gold() {
    return this._int_share_gold;
  }

  set_share_gold(gold: number) {
    this._int_share_gold = this.keepNumber('share_gold', gold);
  }

  get_curr_protocol_id() {
    return this._int_protocol_id;
  }

  set_curr_protocol_id(id: number) {
    this._int_protocol_id = this.keepNumber('protocol_id', id);
  }

  get_comment_version() {
    return this._int_comment_version;
  }

  set_comment_version(version: number) {
    this._int_comment_version = this.keepNumber('comment_version', version);
  }

  get_notice_day() {
    return this._int_notice_day;
  }

  set_notice_day(day: number) {
    this._int_notice_day = this.keepNumber('notice_day', day);
  }

  get_cache_clear_day() {
    return this._int_cache_clear_day;
  }

  set_cache_clear_day(day: number) {
    this._int_cache_clear_day = this.keepNumber('cache_clear_day', day);
  }

  get_mission_id() {
    return this._int_mission_id;
  }

  set_mission_id(id: number) {
    this._int_mission_id = this.keepNumber('mission_id', id);
  }

  get_gameloadingmsg_day() {
    return this._int_gameloadingmsg_day;
  }

  set_gameloadingmsg_day(day: number) {
    this._int_gameloadingmsg_day = this.keepNumber('loadingmsg_day', day);
  }

  private numberIn(key: string, usual = 0) {
    // The fallback applies only where the store hands it back. Text that is no number gives NaN
    // and so 0, even if `usual` is 1. A fraction is cut: "2.5" loads as 2.
    return Number.parseInt(this.get_config_value(key, String(usual)), 10) || 0;
  }

  private keepNumber(key: string, value: number) {
    // The store comes first: if writing throws, the setter's assignment is not reached and the
    // field keeps its old number.
    this.set_config_value(key, String(value));
    return value;
  }
}
