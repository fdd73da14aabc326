import { readBuffer } from '../codec/codec';
import type { TypeName } from '../codec/elements';
import { readElement } from '../codec/read';
import { unitsToText } from '../codec/text';
import { numberSize, tagDataDescribe } from './tagDataDescribe';
import { DTP_NULL } from './tagIds';

/** Reads the optional fields of a buffer one after another, up to the first that is cut short. */
export class CRecvPacketHelper {
  m_wDataPos = 0;

  constructor(
    readonly m_pcbBuffer: Uint8Array,
    readonly m_dataView: DataView,
    readonly m_wDataSize: number,
  ) {}

  /** Returns the bytes of the next field, and sets its size and id in `describe`; id 0 after the last. */
  GetData(describe: tagDataDescribe): Uint8Array | undefined {
    const start = this.m_wDataPos + describe.fieldSize;
    if (start <= this.m_wDataSize) {
      readBuffer(describe, this.m_wDataPos, this.m_dataView, this.m_wDataSize);
      const end = start + describe.wDataSize;
      if (end <= this.m_wDataSize) {
        this.m_wDataPos = end;
        return end > start ? this.m_pcbBuffer.slice(start, end) : undefined;
      }
    }
    describe.wDataSize = 0;
    describe.wDataDescribe = DTP_NULL;
  }

  /** The field as a text: one character per byte, without zeros. */
  GetString(bytes?: ArrayLike<number>) {
    return unitsToText(Array.from(bytes ?? []).filter((byte) => byte !== 0));
  }

  /** The field as a number. A short field is filled up with zeros, a long one cut. */
  GetNumber(type: TypeName, bytes?: ArrayLike<number>) {
    const width = numberSize(type);
    if (!bytes?.length || width === 0) return 0;
    const number = Uint8Array.from({ length: width }, (_, i) => bytes[i] ?? 0);
    return Number(readElement(type, new DataView(number.buffer), 0));
  }
}

/** The optional fields between two positions of a packet, as id and bytes. */
export function* taggedFields(view: DataView, start: number, end: number): Generator<[number, Uint8Array?]> {
  const bytes = new Uint8Array(view.buffer, view.byteOffset + start, Math.max(0, end - start));
  const reader = new CRecvPacketHelper(bytes, new DataView(bytes.buffer, bytes.byteOffset), bytes.length);
  const describe = new tagDataDescribe();
  while (true) {
    const data = reader.GetData(describe);
    if (describe.wDataDescribe === DTP_NULL) return;
    yield [describe.wDataDescribe, data];
  }
}
