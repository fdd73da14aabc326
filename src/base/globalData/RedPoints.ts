import { NotificationCenter } from '../NotificationCenter';
import type { Identity } from './Identity';
import { MSG_UPDATE_RED_FLAG } from './notifications';
import type { Records } from './Records';

/** Features that have a red point until the user has tried them. */
export const RED_FLAG_COUNT = 2;
export const RED_FLAG_INDEX_HEAD = 0;
export const RED_FLAG_INDEX_CHANGEHEAD = 1;
export const RED_FLAG_STRING = '00';

/** Keeps which of these features the user has tried. */
export class RedPoints {
  /** One character for each feature, "0" for an untried one. */
  private redFlags = '';

  constructor(
    private readonly data: Identity,
    private readonly records: Records,
  ) {}

  get_red_flag() {
    return this.redFlags;
  }

  set_red_flag(flags: string) {
    this.redFlags = flags || this.redFlags;
    this.records.set_config_value('red_flag', this.data._int_game_version + this.redFlags);
  }

  get_red_flag2(index: number) {
    return (this.redFlags[index] ?? '0') !== '0';
  }

  set_red_flag2(index: number) {
    if (this.redFlags[index] === undefined) return;
    this.set_red_flag(`${this.redFlags.slice(0, index)}1${this.redFlags.slice(index + 1)}`);
    NotificationCenter.postNotification(MSG_UPDATE_RED_FLAG, 0);
  }
}
