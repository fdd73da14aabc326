/** A socket of the messenger's mini-game runtime. */
export interface SocketTask {
  onOpen(handler: () => void): void;
  onMessage(handler: (message: { data: unknown }) => void): void;
  onClose(handler: (result: { code?: number }) => void): void;
  onError(handler: () => void): void;
  send(message: { data: ArrayBuffer }): void;
  close(): void;
}

/** The browser's own socket in that form, for pages that pretend to be the mini game. */
function taskOfBrowser(url: string): SocketTask {
  const socket = sockets.openWebSocket(url);
  socket.binaryType = 'arraybuffer';
  return {
    onOpen: (handler) => socket.addEventListener('open', handler),
    onMessage: (handler) => socket.addEventListener('message', handler),
    onClose: (handler) => socket.addEventListener('close', handler),
    onError: (handler) => socket.addEventListener('error', handler),
    send: ({ data }) => socket.send(data),
    close: () => socket.close(),
  };
}

/** Where connections come from. A client without a page puts its own in: Node 20 has no WebSocket. */
export const sockets = {
  openWebSocket: (url: string) => new WebSocket(url),
  openTask: taskOfBrowser,
};
