import { elementSize, readElement, writeElement } from './elements';
import type { TypeName } from './FieldType';

// Cards, tiles and scores come as long rows of these few types: they get loops of their own.

export function readRow(type: TypeName, to: unknown[], length: number, view: DataView, at: number) {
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
  const width = elementSize[type];
  for (let i = 0; i < length; i++) to[i] = readElement(type, view, at + i * width);
}

/** Elements that a short list lacks go out as 0. */
export function writeRow(type: TypeName, from: number[] = [], length: number, view: DataView, at: number) {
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
  const width = elementSize[type];
  for (let i = 0; i < length; i++) writeElement(type, from[i], view, at + i * width);
}
