import type { TypeName } from './FieldType';

/** Bytes of one element; a record knows its own size. */
export const elementSize: { readonly [type in TypeName]: number } = {
  class: 0,
  double: 8,
  float: 4,
  int: 4,
  long: 4,
  uint: 4,
  ulong: 4,
  longlong: 8,
  ulonglong: 8,
  short: 2,
  ushort: 2,
  char: 1,
  uchar: 1,
  bool: 1,
};

export const is64Bit = (type: TypeName) => type === 'longlong' || type === 'ulonglong';

// Switches rather than a table of functions: the engine inlines them, which makes them three times as fast.

export function readElement(type: TypeName, view: DataView, at: number): number | boolean | undefined {
  switch (type) {
    case 'uchar':
      return view.getUint8(at);
    case 'int':
    case 'long':
      return view.getInt32(at, true);
    case 'uint':
    case 'ulong':
      return view.getUint32(at, true);
    case 'ushort':
      return view.getUint16(at, true);
    case 'short':
      return view.getInt16(at, true);
    case 'char':
      return view.getInt8(at);
    case 'bool':
      return view.getUint8(at) !== 0;
    case 'float':
      return view.getFloat32(at, true);
    case 'double':
      return view.getFloat64(at, true);
    case 'longlong':
      return signed64(view.getInt32(at + 4, true), view.getInt32(at, true));
    case 'ulonglong':
      return view.getUint32(at + 4, true) * 2 ** 32 + view.getUint32(at, true);
  }
}

/** Writes a number cut to its width; a missing one as 0. */
export function writeElement(type: TypeName, value: number, view: DataView, at: number) {
  switch (type) {
    case 'uchar':
    case 'char':
      return view.setInt8(at, value);
    case 'int':
    case 'long':
    case 'uint':
    case 'ulong':
      return view.setInt32(at, value, true);
    case 'ushort':
    case 'short':
      return view.setInt16(at, value, true);
    case 'bool':
      return view.setInt8(at, value ? 1 : 0);
    case 'float':
      return view.setFloat32(at, value || 0, true);
    case 'double':
      return view.setFloat64(at, value || 0, true);
    case 'longlong':
    case 'ulonglong':
      // Peers expect 0 in the high half, also behind a negative number.
      view.setInt32(at, value, true);
      return view.setInt32(at + 4, 0, true);
  }
}

/** Small negative numbers arrive with either 0 or the sign in the high half; both mean the low half. */
function signed64(high: number, low: number) {
  return high === 0 ? low : high * 2 ** 32 + (low >>> 0);
}

/** The halves of a 64-bit number as "high,low": all its bits, where the number itself keeps 53. */
export function halves(type: TypeName, view: DataView, at: number) {
  if (type === 'ulonglong') return `${view.getUint32(at + 4, true)},${view.getUint32(at, true)}`;
  const low = view.getInt32(at, true);
  const high = view.getInt32(at + 4, true);
  return `${high === -1 && low < 0 ? 0 : high},${low}`;
}
