import { CachedNumbers } from './CachedNumbers';
import { mergeRoomOrder } from './roomOrder';

/** Settings that the client reads often, held beside what the device keeps. */
export class SettingsCache extends CachedNumbers {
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

  get_music_volume() {
    return this._float_music_volume;
  }

  /** Volumes and dub move with a finger: `save` keeps them once it is lifted. */
  set_music_volume(volume: number) {
    this._float_music_volume = volume;
  }

  get_effects_volume() {
    return this._float_effects_volume;
  }

  set_effects_volume(volume: number) {
    this._float_effects_volume = volume;
  }

  get_dub() {
    return this._int_dub;
  }

  set_dub(dub: number) {
    this._int_dub = dub;
  }

  save() {
    this.set_config_value('music_volume', String(this._float_music_volume));
    this.set_config_value('effects_volume', String(this._float_effects_volume));
    this.set_config_value('dub', String(this._int_dub));
  }

  get_pop_up_location() {
    return this._int_pop_up_location;
  }

  set_pop_up_location(location: number) {
    this._int_pop_up_location = location;
  }

  get_room_list() {
    return this._str_room_list;
  }

  set_room_list(order: string) {
    this._str_room_list = order;
    this.set_config_value('room_list', order);
  }

  protected loadSettings() {
    const volume = (key: string, usual: string) => Number.parseFloat(this.get_config_value(key, usual)) || 0;
    this._float_music_volume = volume('music_volume', this._str_default_music_volume);
    this._float_effects_volume = volume('effects_volume', this._str_default_effects_volume);
    this._int_dub = Number.parseInt(this.get_config_value('dub', this._str_default_dub), 10) || 0;
    this.loadNumbers();
    this.loadRoomOrder();
  }

  private loadRoomOrder() {
    const chosen = this.get_config_value('room_list', this._str_default_room_list);
    const order = mergeRoomOrder(this._str_default_room_list, chosen);
    if (order === chosen) this._str_room_list = order;
    else if (order) this.set_room_list(order);
  }
}
