/** A socket of the messenger's mini-game runtime. */
export interface SocketTask {
  onOpen(handler: () => void): void;
  onMessage(handler: (message: { data: unknown }) => void): void;
  onClose(handler: (result: { code?: number }) => void): void;
  onError(handler: () => void): void;
  send(message: { data: ArrayBuffer }): void;
  close(): void;
}

/** Host events of one socket go to these functions of `ptr`, each with its value and the socket's id. */
export interface SocketHolder {
  id: number;
  ptr: object;
  fun(code: unknown, id: unknown): void;
  fun2(data: unknown, id: unknown): void;
  fun3(code: unknown, id: unknown): void;
}

/** Sockets of the Android host, told apart by numbers. Data travels as base64 text. */
export interface HostSockets {
  setSocketCallback(holder: SocketHolder): void;
  connect(address: string, port: number, id: number): void;
  send(data: string, id: number): void;
  close(id: number): void;
  isConnected(id: number): boolean;
}

function none(): never {
  throw new Error('This platform has no such socket');
}

/**
 * Where connections come from. Each platform puts its own in at the start; so does a client without a page,
 * because Node 20 has no WebSocket.
 */
export const sockets = {
  openWebSocket: (url: string): WebSocket => new WebSocket(url),
  openTask: none as (url: string) => SocketTask,
  host: { setSocketCallback: none, connect: none, send: none, close: none, isConnected: none } as HostSockets,
};
