import type { WireRecord } from './codec';
import { descriptor, type Field } from './fields';

type Fields = { readonly [name: string]: Field<unknown> };

interface RecordClass<F extends Fields> {
  new (): WireRecord & { -readonly [K in keyof F]: F[K] extends Field<infer T> ? T : never };
  readonly fieldSize: number;
}

interface Options {
  /** The number of fields that travel; the others are only members. */
  fieldCount?: number;
  /** Allows fields to share bytes, where the server's layout does so. */
  overlap?: boolean;
}

/**
 * Declares a message: its size, and one row per field with type, offset and, for an array, its bytes and
 * the elements of a row.
 *
 *     export class CMD_S_MingMah extends record(54, { bMah: uchar(0, 51, 17), nCount: uchar(51, 3) }) {}
 *
 * Members start at 0, false or the empty text; a class that wants another start says `nBanker = 255`.
 */
export function record<F extends Fields>(size: number, fields: F, options: Options = {}) {
  const rows = Object.values(fields);
  const { fieldCount = rows.length, overlap = false } = options;
  checkLayout(size, Object.entries(fields).slice(0, fieldCount), overlap);

  class TableRecord implements WireRecord {
    static readonly fieldSize = size;
    readonly fieldCount = fieldCount;
    readonly fieldSize = size;
    readonly fieldType = rows.map(descriptor);

    // Scripts may call these names; the client itself needs none of them.
    Set() {}
    Get() {}
  }
  Object.keys(fields).forEach((name, index) => {
    Object.defineProperty(TableRecord.prototype, name, member(index));
  });
  return TableRecord as unknown as RecordClass<F>;
}

/** Makes a member that is the value of its field. */
function member(index: number): PropertyDescriptor & ThisType<WireRecord> {
  return {
    enumerable: true,
    get() {
      return this.fieldType[index].Value;
    },
    set(value) {
      this.fieldType[index].Value = value;
    },
  };
}

/**
 * Throws at load if the fields of a table overlap or don't fit: such a mistake would garble messages
 * silently.
 */
function checkLayout(size: number, fields: [string, Field<unknown>][], overlap: boolean) {
  let end = 0;
  for (const [name, field] of fields.sort(([, a], [, b]) => a.offset - b.offset)) {
    if (field.bytes % field.width !== 0)
      throw new RangeError(`${name}: ${field.bytes} bytes hold no whole elements`);
    if (field.offset < end && !overlap) throw new RangeError(`${name} begins inside the field before it`);
    end = field.offset + (field.bytes || field.width);
    if (end > size) throw new RangeError(`${name} ends at ${end}, its record at ${size}`);
  }
}
