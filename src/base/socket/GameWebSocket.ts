import { isAndroid, isWeChatGame } from '../../platform/profile';
import { type SocketTask, sockets } from '../../platform/sockets';
import { GameNativeSocket } from './GameNativeSocket';

/** The owner of a connection. It may get a failure twice, as an error and as a close. */
export interface TransportOwner {
  on_socket_connect(code: number): void;
  on_socket_receive(chunk: Uint8Array): void;
  on_socket_close(code: number): void;
}

/** Close code for a connection that broke, the same as in browsers. */
const LINE_BROKEN = 1006;

/** A connection over the platform's kind of socket. It carries bytes and does not know packets. */
export class GameWebSocket {
  m_NativeSocket?: GameNativeSocket;
  SocketTask?: SocketTask;
  m_WS?: WebSocket;

  constructor(
    readonly m_strIP: string,
    readonly m_intPort: number,
    readonly m_socket: TransportOwner,
  ) {}

  connect() {
    try {
      this.open();
    } catch (error) {
      // The address is invalid. The owner is still inside `connect`, so it is told a moment later.
      console.error(error);
      setTimeout(() => this.m_socket.on_socket_close(LINE_BROKEN), 0);
    }
  }

  Send(packet: Uint8Array<ArrayBuffer>) {
    this.m_NativeSocket?.send(packet);
    this.SocketTask?.send({ data: packet.slice().buffer });
    this.m_WS?.send(packet);
  }

  close() {
    this.m_NativeSocket?.close();
    this.SocketTask?.close();
    this.m_WS?.close();
  }

  private open() {
    if (isAndroid()) this.openNative();
    else if (isWeChatGame()) this.openTask();
    else this.openWebSocket();
  }

  private openNative() {
    this.m_NativeSocket = new GameNativeSocket(this.m_strIP, this.m_intPort, this.m_socket);
    this.m_NativeSocket.connect();
  }

  private openTask() {
    const task = sockets.openTask(this.m_strIP);
    task.onOpen(() => this.m_socket.on_socket_connect(0));
    task.onMessage(({ data }) => this.receive(data));
    task.onClose(({ code = LINE_BROKEN }) => this.m_socket.on_socket_close(code));
    task.onError(() => this.m_socket.on_socket_close(LINE_BROKEN));
    this.SocketTask = task;
  }

  private openWebSocket() {
    const client = sockets.openWebSocket(this.m_strIP);
    client.binaryType = 'arraybuffer';
    client.onopen = () => this.m_socket.on_socket_connect(0);
    client.onmessage = ({ data }) => this.receive(data);
    client.onclose = ({ code }) => this.m_socket.on_socket_close(code);
    client.onerror = () => this.m_socket.on_socket_close(LINE_BROKEN);
    this.m_WS = client;
  }

  /** Hands on received bytes, whichever realm they come from. Texts are dropped, because servers don't send any. */
  private receive(data: unknown) {
    if (typeof data !== 'string') this.m_socket.on_socket_receive(new Uint8Array(data as ArrayBuffer));
  }
}
