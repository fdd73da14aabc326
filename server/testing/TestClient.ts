/*
 * Turns a WebSocket into a queue of decoded packets that a test can await. Incoming data goes from
 * `receive` through the cipher into `heard` and wakes the loop in `until`, on which `next` and
 * `closed` rest. Outgoing messages are laid out and encrypted by `sendMessage`. There is room for
 * one waiter, so waits on the same client must follow one another.
 */
import { WebSocket } from 'ws';
import { HEAD_SIZE, SOCKET_BUFFER } from '../../src/base/GlobalDef';
import type { WireRecord } from '../../src/base/record';
import { PacketCipher } from '../../src/base/socket/PacketCipher';
import { type Message, message, Packet } from '../wire/packet';

/** Milliseconds before a client gives up; a busy machine needs long. */
const PATIENCE = 60_000;

/**
 * A client that sends and reads single packets. It uses the real client's cipher, so that tests compare it
 * with the server's.
 */
export class TestClient {
  readonly heard: Packet[] = [];
  isClosed = false;
  private readonly cipher = new PacketCipher();
  private wake = () => {};

  constructor(private readonly socket: Pick<WebSocket, 'on' | 'send' | 'close'>) {
    socket.on('message', (data: Buffer) => this.receive(Uint8Array.from(data)));
    socket.on('close', () => {
      this.isClosed = true;
      this.wake();
    });
  }

  static async connect(address: string, path: string | number) {
    const socket = new WebSocket(`${address}${path}`);
    // Made before the wait for `open`, so that its listeners miss no packet that comes right after
    // it.
    const client = new TestClient(socket);
    await new Promise((resolve, reject) => socket.on('open', resolve).on('error', reject));
    return client;
  }

  send(main: number, sub: number, record?: WireRecord, size?: number) {
    this.sendMessage(message(main, sub, record, size));
    return this;
  }

  sendMessage({ main, sub, body }: Message) {
    const view = new DataView(new ArrayBuffer(SOCKET_BUFFER));
    view.setUint16(4, main, true);
    view.setUint16(6, sub, true);
    const bytes = new Uint8Array(view.buffer);
    bytes.set(body, HEAD_SIZE);
    const size = this.cipher.EncryptBuffer(view, HEAD_SIZE + body.length);
    this.sendBytes(bytes.subarray(0, size));
  }

  sendBytes(bytes: Uint8Array) {
    this.socket.send(bytes);
  }

  /** Waits for the next packet with these ids. Each packet is returned once. */
  next(main: number, sub: number) {
    const name = `packet ${main}/${sub}`;
    return this.until(name, () => {
      const at = this.heard.findIndex((packet) => packet.main === main && packet.sub === sub);
      // Packets that came before the close can still be read; only a search without a match fails.
      // With 3/1 and 3/2 in the queue, `next(3, 2)` takes the second and leaves the first.
      if (at < 0 && this.isClosed) throw new Error(`Closed before ${name} came`);
      return at < 0 ? undefined : this.heard.splice(at, 1)[0];
    });
  }

  async closed() {
    // `until` takes anything but `undefined` as found, so a plain `false` would end the wait at
    // once.
    await this.until('the end of the line', () => this.isClosed || undefined);
  }

  close() {
    this.socket.close();
  }

  /** Looks again whenever something has come, until `look` finds what is awaited. */
  private async until<T>(what: string, look: () => T | undefined) {
    let isLate = false;
    const giveUp = () => {
      isLate = true;
      this.wake();
    };
    const timer = setTimeout(giveUp, PATIENCE);
    try {
      for (;;) {
        const found = look();
        if (found !== undefined) return found;
        if (isLate) throw new Error(`Waited in vain for ${what}`);
        // Nothing is awaited between the look and the setting of `wake`, so no packet can slip in
        // unnoticed.
        await new Promise<void>((resolve) => {
          this.wake = resolve;
        });
      }
    } finally {
      // A timer left running would keep the process alive for up to a minute.
      clearTimeout(timer);
    }
  }

  private receive(data: Uint8Array) {
    // The three spare bytes stay out of the packet, because the body is cut at `data.length`.
    const bytes = new Uint8Array(data.length + 3);
    bytes.set(data);
    const view = new DataView(bytes.buffer);
    if (!this.cipher.CrevasseBuffer(view, data.length)) throw new Error('The server sent a damaged packet');
    const body = bytes.subarray(HEAD_SIZE, data.length);
    this.heard.push(new Packet(view.getUint16(4, true), view.getUint16(6, true), body));
    this.wake();
  }
}
