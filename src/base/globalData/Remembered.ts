import { Lobby } from './Lobby';

/**
 * Values that the device keeps between starts; `SettingsCache` reads and writes them. Those with `day` in
 * their name are day numbers.
 */
export class Remembered extends Lobby {
  /** The area that the lobby opens first: one of `PLAZA_`. */
  _int_room_default = 1;
  /** Version of the list of activities. */
  _int_active_version = 0;
  /** The day on which an activity last opened by itself. */
  _int_pop_up_time = 0;
  /** 1 from the touch of the share button until the reward is fetched. */
  _int_share_today = 0;
  _int_share_day = 0;
  /** 1 from a successful share until the reward is fetched. */
  _int_share_status = 0;
  _int_share_gold = 0;
  _int_protocol_id = 1;
  _int_comment_version = 0;
  _int_sign_day = 0;
  _int_sign_index = 0;
  /** The day on which notices were last fetched. */
  _int_notice_day = 0;
  _int_cache_clear_day = 0;
  /** The game whose mission has not been reported yet. */
  _int_mission_id = 0;
  /** The day on which the texts of the loading screens were last fetched. */
  _int_gameloadingmsg_day = 0;

  _str_default_music_volume = '1';
  _str_default_effects_volume = '1';
  _str_default_dub = '0';
  _float_music_volume = 1;
  _float_effects_volume = 1;
  /** The voice of quick phrases: 0 standard speech, 1 the local dialect. */
  _int_dub = 0;
  _int_pop_up_location = 1;
  /** The lobby's games in the player's order, as kind ids. */
  _str_room_list = '';
}
