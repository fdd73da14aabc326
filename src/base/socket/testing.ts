import { type SocketTask, sockets } from '../../platform/sockets';
import { HEAD_SIZE, SOCKET_BUFFER } from '../GlobalDef';
import { readBuffer, sizeof, writeBuffer } from '../lobby_define';
import type { WireRecord } from '../record';
import { PacketCipher } from './PacketCipher';

/** For tests: redirects all connections that the client opens to the returned list, newest last. */
export function listen() {
  const lines: FarEnd[] = [];
  const open = (url: string) => {
    lines.push(new FarEnd(url));
    return lines.at(-1)!;
  };
  sockets.openWebSocket = (url) => open(url) as unknown as WebSocket;
  sockets.openTask = (url) => taskOf(open(url));
  return lines;
}

/** The same connection in the form of the messenger's mini game. */
const taskOf = (line: FarEnd): SocketTask => ({
  onOpen: (heard) => (line.onopen = heard),
  onMessage: (heard) => (line.onmessage = heard),
  onClose: (heard) => (line.onclose = heard),
  onError: (heard) => (line.onerror = heard),
  send: ({ data }) => line.send(new Uint8Array(data)),
  close: () => line.close(),
});

interface Packet {
  main: number;
  sub: number;
  body: Uint8Array;
}

/** The server's end of a connection, in memory and without delay. */
export class FarEnd {
  binaryType = '';
  onopen!: () => void;
  onmessage!: (event: { data: unknown }) => void;
  onclose!: (event: { code: number }) => void;
  onerror!: () => void;
  isClosed = false;
  /** The packets that the client sent, deciphered. */
  readonly received: Packet[] = [];
  private readonly cipher = new PacketCipher();

  constructor(readonly url: string) {}

  accept() {
    this.onopen();
    return this;
  }

  /** Ends the connection, or refuses it. */
  drop(code = 1006) {
    this.onclose({ code });
  }

  say(main: number, sub: number, ...body: (WireRecord | Uint8Array)[]) {
    this.deliver(this.pack(main, sub, ...body));
  }

  /** A packet in the form in which it is sent, with records and bytes one after another as its body. */
  pack(main: number, sub: number, ...body: (WireRecord | Uint8Array)[]) {
    const view = new DataView(new ArrayBuffer(SOCKET_BUFFER));
    view.setUint16(4, main, true);
    view.setUint16(6, sub, true);
    let size = HEAD_SIZE;
    for (const part of body) {
      if (part instanceof Uint8Array) new Uint8Array(view.buffer).set(part, size);
      else writeBuffer(part, size, view);
      size += part instanceof Uint8Array ? part.length : sizeof(part);
    }
    // Only the client's first packet carries a key.
    this.cipher.m_dwSendPacketCount = 1;
    return new Uint8Array(view.buffer, 0, this.cipher.EncryptBuffer(view, size));
  }

  deliver(bytes: Uint8Array) {
    this.onmessage({ data: bytes.slice().buffer });
  }

  get last() {
    return this.received[this.received.length - 1];
  }

  /** The last packet's body as a record. */
  read<R extends WireRecord>(record: R) {
    const { body } = this.last;
    const view = new DataView(new ArrayBuffer(Math.max(body.length, sizeof(record))));
    new Uint8Array(view.buffer).set(body);
    readBuffer(record, 0, view, body.length);
    return record;
  }

  send(data: Uint8Array) {
    const packet = this.received.length === 0 ? this.takeKey(data) : data;
    const view = new DataView(new ArrayBuffer(packet.length + 3));
    const bytes = new Uint8Array(view.buffer);
    bytes.set(packet);
    if (!this.cipher.CrevasseBuffer(view, packet.length)) throw new Error('The client sent a damaged packet');
    const body = bytes.subarray(HEAD_SIZE, packet.length);
    this.received.push({ main: view.getUint16(4, true), sub: view.getUint16(6, true), body });
  }

  close() {
    this.isClosed = true;
  }

  private takeKey(data: Uint8Array) {
    const key = new DataView(data.buffer, data.byteOffset).getUint32(8, true);
    this.cipher.m_dwSendXorKey = key;
    this.cipher.m_dwRecvXorKey = key;
    return Uint8Array.from([...data.subarray(0, 8), ...data.subarray(12)]);
  }
}
