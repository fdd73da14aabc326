import { Orders } from './Orders';

/**
 * Numbers that the device remembers: their names, and what they are before anybody set one. Those called a
 * day hold a day number.
 */
const numbers = {
  room_default: 1,
  active_version: 0,
  pop_up_time: 0,
  share_today: 0,
  protocol_id: 1,
  comment_version: 0,
  sign_day: 0,
  sign_index: 0,
  share_day: 0,
  share_status: 0,
  share_gold: 0,
  notice_day: 0,
  cache_clear_day: 0,
  mission_id: 0,
  gameloadingmsg_day: 0,
};
type Name = keyof typeof numbers;

type Numbers = { [N in Name as `_int_${N}`]: number } & { [N in Name as `get_${N}`]: () => number } & {
  [N in Name as `set_${N}`]: (value: number) => void;
};

const names = Object.keys(numbers) as Name[];
const keyOf = (name: Name) => (name === 'gameloadingmsg_day' ? 'loadingmsg_day' : name);

class Cache extends Orders {
  protected loadNumbers() {
    for (const name of names) {
      const text = this.get_config_value(keyOf(name), String(numbers[name]));
      Object.assign(this, { [`_int_${name}`]: Number.parseInt(text, 10) || 0 });
    }
  }
}

// A field and two accessors for each: `_int_notice_day`, `get_notice_day`, `set_notice_day`.
for (const name of names) {
  const field = `_int_${name}` as const;
  Object.assign(Cache.prototype, {
    [field]: numbers[name],
    [`get_${name}`](this: Numbers) {
      return this[field];
    },
    [`set_${name}`](this: Cache & Numbers, value: number) {
      this[field] = value;
      this.set_config_value(keyOf(name), String(value));
    },
  });
}

export const CachedNumbers = Cache as new () => Cache & Numbers;
