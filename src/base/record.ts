/** What a module needs to declare its messages. */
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
