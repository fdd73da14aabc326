import type { TypeName } from './elements';
import type { FieldType } from './FieldType';
import { eachRecord, type WireRecord } from './nested';

/** Writes the record's fields; bytes that no field covers stay as they are. */
export function writeBuffer(record: WireRecord, offset: number, view: DataView): true {
  const { fieldCount, fieldType } = record;
  for (let i = 0; i < fieldCount; i++) {
    const field = fieldType[i];
    const at = offset + field.Offset;
    switch (field.form) {
      case 'element':
        writeElement(field.Type, field.Value, view, at);
        break;
      case 'array':
        writeArray(field, view, at);
        break;
      case 'text':
        writeText(field.Value, field.Size, view, at);
        break;
      case 'record':
        eachRecord(field, writeBuffer, at, view);
    }
  }
  return true;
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
      // Peers expect 0 in the high half, also for a negative number.
      view.setInt32(at, value, true);
      return view.setInt32(at + 4, 0, true);
  }
}

function writeArray({ Type, Size, Col, Value, width }: FieldType, view: DataView, at: number) {
  const count = Math.floor(Size / width);
  const rowLength = Col > 0 ? Col : count;
  for (let first = 0, row = 0; first < count; first += rowLength, row++) {
    const length = Math.min(rowLength, count - first);
    writeRow(Type, width, Col > 0 ? Value[row] : Value, length, view, at + first * width);
  }
}

/** Writes a row of elements; missing ones as 0. Bytes and scores have loops of their own, for speed. */
function writeRow(
  type: TypeName,
  width: number,
  from: number[] = [],
  length: number,
  view: DataView,
  at: number,
) {
  switch (type) {
    case 'uchar':
      for (let i = 0; i < length; i++) view.setUint8(at + i, from[i]);
      return;
    case 'int':
    case 'long':
      for (let i = 0; i < length; i++) view.setInt32(at + i * 4, from[i], true);
      return;
    case 'short':
      for (let i = 0; i < length; i++) view.setInt16(at + i * 2, from[i], true);
      return;
  }
  for (let i = 0; i < length; i++) writeElement(type, from[i], view, at + i * width);
}

/** Writes a text without a final zero. A character above 255 takes two bytes, low byte first. */
function writeText(text: string | undefined, size: number, view: DataView, start: number) {
  if (!text) return;
  const end = start + size;
  for (let i = 0, at = start; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    const next = at + (unit > 255 ? 2 : 1);
    if (next > end) return;
    if (unit > 255) view.setUint16(at, unit, true);
    else view.setUint8(at, unit);
    at = next;
  }
}
