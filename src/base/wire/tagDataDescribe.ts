import { elementSize, type TypeName } from '../codec/elements';
import { record, ushort } from '../record';

/** The head of an optional field, with the number of bytes that follow. */
export class tagDataDescribe extends record(4, {
  wDataSize: ushort(0),
  wDataDescribe: ushort(2),
}) {}

/** Number types of optional fields; servers don't send 64-bit ones. */
const numberTypes: TypeName[] = [
  'int',
  'long',
  'uint',
  'ulong',
  'short',
  'ushort',
  'uchar',
  'float',
  'double',
];

export const numberSize = (type: TypeName) => (numberTypes.includes(type) ? elementSize[type] : 0);
