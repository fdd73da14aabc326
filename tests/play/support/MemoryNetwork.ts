import { EventEmitter } from 'node:events';

const OPEN = 1;
const CLOSING = 2;
const CLOSED = 3;

/**
 * Connections within one process. What is sent waits until somebody delivers it: nobody hears an answer in the
 * middle of a sentence, and tests run through whole evenings without waiting.
 */
export class MemoryNetwork {
  /** Seconds that everything takes on its way. */
  delay = 0;
  time = 0;
  private readonly waiting: { at: number; event: () => void }[] = [];

  /** `accept` gets the server's end of each connection. */
  constructor(private readonly accept: (path: string, socket: MemorySocket) => void) {}

  /** The client's end, for browsers' code as well as for the server's test client. */
  connect(url: string) {
    const [near, far] = [new MemorySocket(this), new MemorySocket(this)];
    near.peer = far;
    far.peer = near;
    this.post(() => {
      far.open();
      this.accept(new URL(url, 'ws://memory').pathname.slice(1), far);
      near.open();
    });
    return near;
  }

  post(event: () => void) {
    this.waiting.push({ at: this.time + this.delay, event });
  }

  deliver() {
    while (this.waiting[0] && this.waiting[0].at <= this.time) this.waiting.shift()!.event();
  }
}

/** One end. It has what a browser's WebSocket has, and what the server's library adds. */
export class MemorySocket extends EventEmitter {
  readonly OPEN = OPEN;
  readyState = 0;
  binaryType = '';
  peer!: MemorySocket;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: (event: { code: number }) => void;
  onerror?: () => void;

  constructor(private readonly network: MemoryNetwork) {
    super();
  }

  open() {
    this.readyState = OPEN;
    this.onopen?.();
    this.emit('open');
  }

  send(data: Uint8Array) {
    const bytes = data.slice();
    if (this.readyState <= OPEN) this.network.post(() => this.peer.take(bytes));
  }

  close(code = 1000) {
    if (this.readyState >= CLOSING) return;
    this.readyState = CLOSING;
    this.network.post(() => {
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
