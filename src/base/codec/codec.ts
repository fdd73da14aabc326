import { elementSize, halves, is64Bit, readElement, writeElement } from './elements';
import type { FieldType } from './FieldType';
import { readRow, writeRow } from './rows';
import { readText, writeText } from './text';

/** What the codec asks of a message: a table of fields and a declared size. */
export interface WireRecord {
  readonly fieldCount: number;
  readonly fieldSize: number;
  readonly fieldType: FieldType[];
  Set(): void;
  Get(): void;
}

export const sizeof = (record: { readonly fieldSize: number }) => record.fieldSize;

/** Writes the record's fields; bytes that no field covers stay as they are. */
export function writeBuffer(record: WireRecord, offset: number, view: DataView): true {
  for (let i = 0; i < record.fieldCount; i++) {
    const field = record.fieldType[i];
    const at = offset + field.Offset;
    switch (field.form) {
      case 'element':
      case 'element64':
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

/**
 * Fills the values of the record's fields. Texts and byte arrays end at `limit`, so that a message may
 * travel short; numbers are read wherever the view has them.
 */
export function readBuffer(record: WireRecord, offset: number, view: DataView, limit: number): true {
  for (let i = 0; i < record.fieldCount; i++) {
    const field = record.fieldType[i];
    const at = offset + field.Offset;
    switch (field.form) {
      case 'element':
        field.Value = readElement(field.Type, view, at);
        break;
      case 'element64':
        field.Value = readElement(field.Type, view, at);
        field.SetValue2(halves(field.Type, view, at));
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

/** Runs `Set` of every nested record. */
export function TSet(record: WireRecord) {
  for (let i = 0; i < record.fieldCount; i++) eachRecord(record.fieldType[i], setRecord);
}

/** Runs `Get` of every nested record. */
export function TGet(record: WireRecord) {
  for (let i = 0; i < record.fieldCount; i++) eachRecord(record.fieldType[i], getRecord);
}

const setRecord = (record: WireRecord) => record.Set();
const getRecord = (record: WireRecord) => record.Get();

type Visit = (record: WireRecord, at: number, view: DataView, limit: number) => void;

/** Visits the nested records of a field, each at its place; hands the rest through to spare closures. */
function eachRecord({ form, Size, Value }: FieldType, visit: Visit, at = 0, view?: DataView, limit = 0) {
  if (form !== 'record') return;
  if (Size <= 0) return visit(Value, at, view!, limit);
  const stride = Value.length > 0 ? sizeof(Value[0]) : Size;
  const count = Math.min(Value.length, Math.floor(Size / stride));
  for (let n = 0; n < count; n++) visit(Value[n], at + n * stride, view!, limit);
}

function writeArray({ Type, Size, Col, Value }: FieldType, view: DataView, at: number) {
  const width = elementSize[Type];
  const count = Math.floor(Size / width);
  const rowLength = Col > 0 ? Col : count;
  for (let first = 0, row = 0; first < count; first += rowLength, row++) {
    const length = Math.min(rowLength, count - first);
    writeRow(Type, Col > 0 ? Value[row] : Value, length, view, at + first * width);
  }
}

function readArray({ Type, Size, Col, Value, Value2 }: FieldType, view: DataView, at: number, limit: number) {
  const width = elementSize[Type];
  const count = Math.floor((width === 1 ? Math.min(Size, limit - at) : Size) / width);
  const rowLength = Col > 0 ? Col : count;
  for (let first = 0, row = 0; first < count; first += rowLength, row++) {
    const length = Math.min(rowLength, count - first);
    const start = at + first * width;
    readRow(Type, Col > 0 ? Value[row] : Value, length, view, start);
    if (is64Bit(Type)) readHalves(Type, Col > 0 ? Value2[row] : Value2, length, view, start);
  }
}

function readHalves(type: FieldType['Type'], texts: string[], length: number, view: DataView, at: number) {
  for (let i = 0; i < length; i++) texts[i] = halves(type, view, at + i * 8);
}
