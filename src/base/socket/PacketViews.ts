/**
 * The memory where a received packet is read. Each size has a view of its own, so that a packet does not show
 * bytes of an earlier one. The views are kept, because thousands of packets follow.
 */
export class PacketViews {
  private readonly bytes: Uint8Array<ArrayBuffer>;
  private readonly views: DataView<ArrayBuffer>[] = [];

  constructor(largest: number) {
    this.bytes = new Uint8Array(largest + 3);
  }

  /** Copies a packet, with up to three bytes of room to fill its last word. */
  take(from: Uint8Array, size: number) {
    const words = Math.ceil(size / 4);
    for (let i = 0; i < size; i++) this.bytes[i] = from[i];
    this.views[words] ??= new DataView(this.bytes.buffer, 0, words * 4);
    return this.views[words];
  }
}
