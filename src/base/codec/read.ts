import type { TypeName } from './elements';
import type { FieldType } from './FieldType';
import { eachRecord, type WireRecord } from './nested';

/**
 * Fills the record's fields from the view. Texts and byte arrays end at `limit`, because a message may be cut
 * short; numbers are read beyond it, too.
 */
export function readBuffer(record: WireRecord, offset: number, view: DataView, limit: number): true {
  const { fieldCount, fieldType } = record;
  for (let i = 0; i < fieldCount; i++) {
    const field = fieldType[i];
    const at = offset + field.Offset;
    switch (field.form) {
      case 'element':
        field.Value = readElement(field.Type, view, at);
        if (field.is64Bit) field.SetValue2(halves(field.Type, view, at));
        break;
      case 'array':
        readArray(field, view, at, limit);
        break;
      case 'text':
        field.setText(readText(view, at, Math.min(at + field.Size, limit)));
        break;
      case 'record':
        eachRecord(field, readBuffer, at, view, limit);
    }
  }
  return true;
}

/** Reads one element. A switch, because a table of functions is three times as slow. */
export function readElement(type: TypeName, view: DataView, at: number) {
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

/** Peers send a small negative number with either 0 or its sign in the high half. */
function signed64(high: number, low: number) {
  return high === 0 ? low : high * 2 ** 32 + (low >>> 0);
}

/** The halves of a 64-bit number as "high,low": all its bits, where the number itself keeps 53. */
function halves(type: TypeName, view: DataView, at: number) {
  if (type === 'ulonglong') return `${view.getUint32(at + 4, true)},${view.getUint32(at, true)}`;
  const low = view.getInt32(at, true);
  const high = view.getInt32(at + 4, true);
  return `${high === -1 && low < 0 ? 0 : high},${low}`;
}

function readArray(field: FieldType, view: DataView, at: number, limit: number) {
  const { Type, Size, Col, Value, width } = field;
  const count = Math.floor((width === 1 ? Math.min(Size, limit - at) : Size) / width);
  const rowLength = Col > 0 ? Col : count;
  for (let first = 0, row = 0; first < count; first += rowLength, row++) {
    const length = Math.min(rowLength, count - first);
    const start = at + first * width;
    readRow(Type, width, Col > 0 ? Value[row] : Value, length, view, start);
    if (field.is64Bit) readHalves(Type, Col > 0 ? field.Value2[row] : field.Value2, length, view, start);
  }
}

/** Reads a row of elements. The types of cards, tiles and scores have loops of their own, for speed. */
function readRow(type: TypeName, width: number, to: unknown[], length: number, view: DataView, at: number) {
  switch (type) {
    case 'uchar':
      for (let i = 0; i < length; i++) to[i] = view.getUint8(at + i);
      return;
    case 'int':
    case 'long':
      for (let i = 0; i < length; i++) to[i] = view.getInt32(at + i * 4, true);
      return;
    case 'short':
      for (let i = 0; i < length; i++) to[i] = view.getInt16(at + i * 2, true);
      return;
  }
  for (let i = 0; i < length; i++) to[i] = readElement(type, view, at + i * width);
}

function readHalves(type: TypeName, texts: string[], length: number, view: DataView, at: number) {
  for (let i = 0; i < length; i++) texts[i] = halves(type, view, at + i * 8);
}

/** Reads a text up to its first zero byte; bytes above 127 are sign-extended to 16 bits. */
function readText(view: DataView, start: number, end: number) {
  let text = '';
  for (let at = start; at < end; at++) {
    const byte = view.getInt8(at);
    if (byte === 0) break;
    text += String.fromCharCode(byte & 0xffff);
  }
  return text;
}
