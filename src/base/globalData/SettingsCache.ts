import type { Records } from './Records';
import type { Remembered } from './Remembered';
import { mergeRoomOrder } from './roomOrder';

/** Members with a number, and the keys under which the device keeps them. */
const numbers = {
  _int_room_default: 'room_default',
  _int_active_version: 'active_version',
  _int_pop_up_time: 'pop_up_time',
  _int_share_today: 'share_today',
  _int_share_day: 'share_day',
  _int_share_status: 'share_status',
  _int_share_gold: 'share_gold',
  _int_protocol_id: 'protocol_id',
  _int_comment_version: 'comment_version',
  _int_sign_day: 'sign_day',
  _int_sign_index: 'sign_index',
  _int_notice_day: 'notice_day',
  _int_cache_clear_day: 'cache_clear_day',
  _int_mission_id: 'mission_id',
  _int_gameloadingmsg_day: 'loadingmsg_day',
} as const;
type Numbered = keyof typeof numbers;

/** First values on a new device; the others start at 0. */
const starts: Partial<Record<Numbered, string>> = { _int_room_default: '1', _int_protocol_id: '1' };

/** Copies the device's kept values into the global data, and back. */
export class SettingsCache {
  constructor(
    private readonly data: Remembered,
    private readonly records: Records,
  ) {}

  load() {
    const { data } = this;
    const volume = (key: string, usual: string) =>
      Number.parseFloat(this.records.get_config_value(key, usual)) || 0;
    data._float_music_volume = volume('music_volume', data._str_default_music_volume);
    data._float_effects_volume = volume('effects_volume', data._str_default_effects_volume);
    data._int_dub = Number.parseInt(this.records.get_config_value('dub', data._str_default_dub), 10) || 0;
    for (const [name, key] of Object.entries(numbers) as [Numbered, string][]) {
      data[name] = Number.parseInt(this.records.get_config_value(key, starts[name] ?? '0'), 10) || 0;
    }
    this.loadRoomOrder();
  }

  /** A setter for a member that keeps its value on the device as well. */
  keeper(name: Numbered) {
    return (value: number) => {
      this.data[name] = value;
      this.records.set_config_value(numbers[name], String(value));
    };
  }

  /** Keeps volumes and speech, which their setters change in memory only. */
  save() {
    this.records.set_config_value('music_volume', String(this.data._float_music_volume));
    this.records.set_config_value('effects_volume', String(this.data._float_effects_volume));
    this.records.set_config_value('dub', String(this.data._int_dub));
  }

  set_room_list(order: string) {
    this.data._str_room_list = order;
    this.records.set_config_value('room_list', order);
  }

  private loadRoomOrder() {
    const usual = this.data._str_default_room_list;
    const chosen = this.records.get_config_value('room_list', usual);
    const order = mergeRoomOrder(usual, chosen);
    if (order === chosen) this.data._str_room_list = order;
    else if (order) this.set_room_list(order);
  }
}
