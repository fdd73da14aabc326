import type { WireRecord } from './codec';
import { elementSize, type TypeName } from './elements';
import { FieldType } from './FieldType';

/** One row of a record's table; `T` is the type of the member. */
export interface Field<T> {
  readonly type: TypeName;
  readonly offset: number;
  /** The whole array in bytes; 0 for a single value. */
  readonly bytes: number;
  /** Elements in a row of a two-dimensional array, otherwise 0. */
  readonly rowLength: number;
  /** Bytes of one element. */
  readonly width: number;
  readonly start: () => T;
}

interface ElementField<T> {
  (offset: number): Field<T>;
  (offset: number, bytes: number): Field<T[]>;
  (offset: number, bytes: number, rowLength: number): Field<T[][]>;
}

export const int = element<number>('int', 0);
export const long = element<number>('long', 0);
export const uint = element<number>('uint', 0);
export const ulong = element<number>('ulong', 0);
export const short = element<number>('short', 0);
export const ushort = element<number>('ushort', 0);
export const uchar = element<number>('uchar', 0);
export const longlong = element<number>('longlong', 0);
export const ulonglong = element<number>('ulonglong', 0);
export const float = element<number>('float', 0);
export const double = element<number>('double', 0);
export const bool = element<boolean>('bool', false);

/** A text of the given number of bytes; without it, one signed byte. */
export function char(offset: number): Field<number>;
export function char(offset: number, bytes: number): Field<string>;
export function char(offset: number, bytes = 0): Field<string | number> {
  return { type: 'char', offset, bytes, rowLength: 0, width: 1, start: () => (bytes > 0 ? '' : 0) };
}

type RecordType<R> = { new (): R; readonly fieldSize: number };

/** A nested record; with `bytes`, an array of them. */
export function nested<R extends WireRecord>(type: RecordType<R>, offset: number): Field<R>;
export function nested<R extends WireRecord>(type: RecordType<R>, offset: number, bytes: number): Field<R[]>;
export function nested<R extends WireRecord>(type: RecordType<R>, offset: number, bytes = 0): Field<R | R[]> {
  const width = type.fieldSize;
  const start = () => (bytes > 0 ? Array.from({ length: bytes / width }, () => new type()) : new type());
  return { type: 'class', offset, bytes, rowLength: 0, width, start };
}

function element<T>(type: TypeName, zero: T) {
  const width = elementSize[type];
  const field = (offset: number, bytes = 0, rowLength = 0): Field<unknown> => {
    const start = () => (bytes > 0 ? zeros(zero, bytes / width, rowLength) : zero);
    return { type, offset, bytes, rowLength, width, start };
  };
  return field as ElementField<T>;
}

function zeros<T>(zero: T, count: number, rowLength: number) {
  if (rowLength === 0) return Array<T>(count).fill(zero);
  return Array.from({ length: Math.ceil(count / rowLength) }, () => Array<T>(rowLength).fill(zero));
}

/** The descriptor of a new record's field, bound to its arrays and nested records. */
export function descriptor({ type, offset, bytes, rowLength, width, start }: Field<unknown>) {
  const field = new FieldType(type, offset, bytes, rowLength);
  field.SetValue(start());
  if (field.is64Bit && bytes > 0) field.SetValue2(zeros('', bytes / width, rowLength));
  return field;
}
