import { EventEmitter } from 'node:events';

const OPEN = 1;
const CLOSING = 2;
const CLOSED = 3;

/**
 * Connections within one process. Messages wait until `deliver` is called, so that no answer arrives while
 * its request is still being sent, and tests can run whole evenings without waiting.
 */
export class MemoryNetwork {
  /** Seconds that each message takes, and by path those on slower lines, as `{ gate: 2 }`. */
  delay = 0;
  slow: Readonly<Record<string, number>> = {};
  time = 0;
  /** New connections fail. */
  isDown = false;
  private readonly waiting: { at: number; event: () => void }[] = [];

  /** `accept` gets the server's end of each connection. */
  constructor(private readonly accept: (path: string, socket: MemorySocket) => void) {}

  /**
   * Opens a connection and returns the client's end, which works for the real client and for the test client.
   */
  connect(url: string) {
    const path = new URL(url, 'ws://memory').pathname.slice(1);
    const [near, far] = [new MemorySocket(this, path), new MemorySocket(this, path)];
    near.peer = far;
    far.peer = near;
    this.post(path, () => {
      if (this.isDown) return near.terminate();
      far.open();
      this.accept(path, far);
      near.open();
    });
    return near;
  }

  post(path: string, event: () => void) {
    this.waiting.push({ at: this.time + (this.slow[path] ?? this.delay), event });
  }

  /** Calls a function after everything that happens now. */
  soon(event: () => void) {
    this.waiting.push({ at: this.time, event });
  }

  /** Delivers what has arrived, in the order in which it was sent. */
  deliver() {
    const next = () => this.waiting.findIndex(({ at }) => at <= this.time);
    for (let place = next(); place >= 0; place = next()) this.waiting.splice(place, 1)[0].event();
  }
}

/**
 * One end of a connection. It has the members of a browser's WebSocket, and those that the server's library
 * adds.
 */
export class MemorySocket extends EventEmitter {
  readonly OPEN = OPEN;
  readyState = 0;
  binaryType = '';
  peer!: MemorySocket;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: (event: { code: number }) => void;
  onerror?: () => void;

  constructor(
    private readonly network: MemoryNetwork,
    private readonly path: string,
  ) {
    super();
  }

  open() {
    this.readyState = OPEN;
    this.onopen?.();
    this.emit('open');
  }

  send(data: Uint8Array) {
    const bytes = data.slice();
    if (this.readyState <= OPEN) this.network.post(this.path, () => this.peer.take(bytes));
  }

  close(code = 1000) {
    if (this.readyState >= CLOSING) return;
    this.readyState = CLOSING;
    this.network.post(this.path, () => {
      for (const end of [this, this.peer]) end.end(code);
    });
  }

  terminate() {
    this.close(1006);
  }

  private take(bytes: Uint8Array) {
    if (this.readyState !== OPEN) return;
    this.onmessage?.({ data: bytes.slice().buffer });
    this.emit('message', Buffer.from(bytes));
  }

  private end(code: number) {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    this.onclose?.({ code });
    this.emit('close', code);
  }
}
