/** Functions to declare messages and to fill them. */
export type { WireRecord } from './codec/codec';
export {
  bool,
  char,
  double,
  float,
  int,
  long,
  longlong,
  nested,
  short,
  uchar,
  uint,
  ulong,
  ulonglong,
  ushort,
} from './codec/fields';
export { record } from './codec/record';

/**
 * A new record with the given values: `fill(CMD_GR_UserStatus, { dwUserID: 7 })`. Other members keep their
 * start values.
 */
export function fill<T extends object>(type: new () => T, values: Partial<NoInfer<T>>): T {
  return set(new type(), values);
}

/** Gives members of something that is there other values; only what it has can be named. */
export function set<T extends object>(target: T, values: Partial<NoInfer<T>>): T {
  return Object.assign(target, values);
}
