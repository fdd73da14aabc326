import { Lobby } from './Lobby';

/**
 * Values that the device remembers from one start to the next, as `SettingsCache` reads and keeps them. Those
 * called a day hold a day number.
 */
export class Remembered extends Lobby {
  /** The lobby's area that opens first: one of `PLAZA_`. */
  _int_room_default = 1;
  /** Of the list of activities. */
  _int_active_version = 0;
  /** The day on which an activity opened by itself. */
  _int_pop_up_time = 0;
  /** 1 from the touch on the share button until its reward is fetched. */
  _int_share_today = 0;
  _int_share_day = 0;
  /** 1 from the moment when a share went through until its reward is fetched. */
  _int_share_status = 0;
  _int_share_gold = 0;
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

  _str_default_music_volume = '1';
  _str_default_effects_volume = '1';
  _str_default_dub = '0';
  _float_music_volume = 1;
  _float_effects_volume = 1;
  /** How quick phrases are spoken: 0 in standard speech, 1 in the local dialect. */
  _int_dub = 0;
  _int_pop_up_location = 1;
  /** The lobby's games in the player's order, as kind ids. */
  _str_room_list = '';
}
