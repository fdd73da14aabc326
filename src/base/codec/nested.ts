import type { FieldType } from './FieldType';

/** The part of a message that the codec needs: a table of fields and a declared size. */
export interface WireRecord {
  readonly fieldCount: number;
  readonly fieldSize: number;
  readonly fieldType: FieldType[];
  Set(): void;
  Get(): void;
}

export const sizeof = (record: { readonly fieldSize: number }) => record.fieldSize;

type Visit = (record: WireRecord, at: number, view: DataView, limit: number) => void;

/**
 * Calls `visit` for each record in a field, with its position. `view` and `limit` are passed on, which spares
 * a closure for each call.
 */
export function eachRecord({ Size, Value }: FieldType, visit: Visit, at = 0, view?: DataView, limit = 0) {
  if (Size <= 0) return visit(Value, at, view!, limit);
  const stride = Value.length > 0 ? sizeof(Value[0]) : Size;
  const count = Math.min(Value.length, Math.floor(Size / stride));
  for (let n = 0; n < count; n++) visit(Value[n], at + n * stride, view!, limit);
}

/** Runs `Set` of every nested record. */
export const TSet = (record: WireRecord) => eachNested(record, (nested) => nested.Set());

/** Runs `Get` of every nested record. */
export const TGet = (record: WireRecord) => eachNested(record, (nested) => nested.Get());

function eachNested({ fieldCount, fieldType }: WireRecord, visit: Visit) {
  for (let i = 0; i < fieldCount; i++) if (fieldType[i].form === 'record') eachRecord(fieldType[i], visit);
}
