/** A socket of the messenger's mini-game runtime. */
export interface SocketTask {
  onOpen(handler: () => void): void;
  onMessage(handler: (message: { data: unknown }) => void): void;
  onClose(handler: (result: { code?: number }) => void): void;
  onError(handler: () => void): void;
  send(message: { data: ArrayBuffer }): void;
  close(): void;
}

function none(): never {
  throw new Error('This platform has no such socket');
}

/** Where connections come from. A client without a page puts its own in: Node 20 has no WebSocket. */
export const sockets = {
  openWebSocket: (url: string): WebSocket => new WebSocket(url),
  openTask: none as (url: string) => SocketTask,
};
