/*
 * Tracks which features the user has tried as a string of digits, and keeps page addresses in the
 * configuration. Marking a feature goes through set_red_flag, which stores the whole string, and
 * then notifies listeners.
 */
import { NotificationCenter } from '../NotificationCenter';
import { MSG_UPDATE_RED_FLAG } from './notifications';
import { WebRequests } from './WebRequests';
import { HTTP_RANK_URL } from './webPaths';

/** Things to try that have a red point until the user has tried them. */
export const RED_FLAG_COUNT = 2;
export const RED_FLAG_INDEX_HEAD = 0;
export const RED_FLAG_INDEX_CHANGEHEAD = 1;
/**
 * Needs one character for each index, since set_red_flag2 ignores a place beyond the string.
 */
export const RED_FLAG_STRING = '00';

/** Red points, and addresses of pages that the server may have changed. */
export class Flags extends WebRequests {
  /** One character for each, "0" for untried. */
  private redFlags = '';

  get_red_flag() {
    return this.redFlags;
  }

  set_red_flag(flags: string) {
    // An empty argument keeps the present flags, and they are stored again.
    this.redFlags = flags || this.redFlags;
    // Number plus text joins them without a separator: version 12 with "01" is stored as "1201".
    this.set_config_value('red_flag', this._int_game_version + this.redFlags);
  }

  get_red_flag2(index: number) {
    return (this.redFlags[index] ?? '0') !== '0';
  }

  set_red_flag2(index: number) {
    // Before flags are set the string is empty, so nothing is marked.
    if (this.redFlags[index] === undefined) return;
    // With "00" and index 1 this builds "0" + "1" + "", so "01".
    this.set_red_flag(`${this.redFlags.slice(0, index)}1${this.redFlags.slice(index + 1)}`);
    NotificationCenter.postNotification(MSG_UPDATE_RED_FLAG, 0);
  }

  get_activity_address() {
    return this.get_config_value('activityurl');
  }

  set_activity_address(address: string) {
    this.set_config_value('activityurl', address);
  }

  get_exchange_address() {
    return this.get_config_value('exchangeurl');
  }

  set_exchange_address(address: string) {
    this.set_config_value('exchangeurl', address);
  }

  get_ranking_address() {
    return HTTP_RANK_URL;
  }

  set_ranking_address(address: string) {
    this.set_config_value('rankingurl', address);
  }

  get_feedback_address() {
    return this._str_feedback_url;
  }

  set_feedback_address(address: string) {
    this.set_config_value('feedbackurl', address);
  }

  set_comment_address(address: string) {
    this.set_config_value('commenturl', address);
  }
}
