import { writeBuffer } from '../codec/codec';
import type { TypeName } from '../codec/elements';
import { writeElement } from '../codec/write';
import { numberSize, tagDataDescribe } from './tagDataDescribe';

/** Adds optional fields to a buffer, from the position that `SetDataSize` gives. */
export class CSendPacketHelper {
  m_wDataSize = 0;
  private readonly describe = new tagDataDescribe();

  constructor(
    readonly m_pcbBuffer: Uint8Array,
    readonly m_dataView: DataView,
    readonly m_wBufferSize: number,
  ) {}

  CleanData() {
    this.m_wDataSize = 0;
  }

  GetDataSize() {
    return this.m_wDataSize;
  }

  SetDataSize(size: number) {
    this.m_wDataSize = size;
  }

  GetDataBuffer() {
    return this.m_pcbBuffer;
  }

  /** Appends a field. Returns false if the buffer has no room for it. */
  AddPacket(bytes: ArrayLike<number>, size: number, id: number) {
    const start = this.m_wDataSize + this.describe.fieldSize;
    if (start + size > this.m_wBufferSize) return false;
    this.describe.wDataSize = size;
    this.describe.wDataDescribe = id;
    writeBuffer(this.describe, this.m_wDataSize, this.m_dataView);
    for (let i = 0; i < size && i < bytes.length; i++) this.m_pcbBuffer[start + i] = bytes[i];
    this.m_wDataSize = start + size;
    return true;
  }

  /** The text in `size` bytes, one per character, filled up with zeros. */
  AddString(text: string, size: number) {
    return Uint8Array.from({ length: size }, (_, i) => text.charCodeAt(i));
  }

  AddNumber(type: TypeName, value: number) {
    const bytes = new Uint8Array(numberSize(type));
    if (bytes.length > 0) writeElement(type, value, new DataView(bytes.buffer), 0);
    return bytes;
  }
}
