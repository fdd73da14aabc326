import { elementSize, type TypeName } from '../codec/elements';
import { record, ushort } from '../record';

/** Stands before each optional field; the size is that of the bytes behind it. */
export class tagDataDescribe extends record(4, {
  wDataSize: ushort(0),
  wDataDescribe: ushort(2),
}) {}

/** Types that an optional field may hold as a number; the servers know no 64-bit ones. */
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
