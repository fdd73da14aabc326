import { WebSocket } from 'ws';
import { pathOfPort } from '../../../src/base/socket/address';
import { phoneDatabase } from '../../../src/base/storage/testing';

/** An address without a server. */
export const CLOSED = 'closed.example';

/**
 * What an Android app brings at least, as docs/hosts.md tells it: a database, connections to the server at that port,
 * and a name of the device. `hear` calls a function of the page's `JavaNativeCallBack`. Incoming data arrives in
 * pieces, as on phones.
 */
export function androidHost(
  port: number,
  hear: (name: string, ...answer: string[]) => void,
  { execSQL } = phoneDatabase(),
) {
  const lines = new Map<number, WebSocket>();
  return {
    execSQL,
    genDeviceID: () => 'phone',

    connect(address: string, server: number, id: number) {
      if (address === CLOSED) return void setTimeout(hear, 5, 'native_socket_on_connect', '111', String(id));
      const line = new WebSocket(`ws://${address}:${port}/${pathOfPort[server] ?? server}`);
      lines.set(id, line);
      line.on('open', () => hear('native_socket_on_connect', '0', String(id)));
      line.on('message', (data: Buffer) => {
        for (const piece of [data.subarray(0, 5), data.subarray(5)])
          hear('native_socket_on_receive', piece.toString('base64'), String(id));
      });
      line.on('close', (code) => hear('native_socket_on_close', String(code), String(id)));
    },
    send: (base64: string, id: number) => lines.get(id)?.send(Buffer.from(base64, 'base64')),
    close: (id: number) => lines.get(id)?.close(),
    isConnected: (id: number) => lines.get(id)?.readyState === WebSocket.OPEN,

    /** The app ends, and its connections with it. */
    end() {
      for (const line of lines.values()) line.terminate();
    },
  };
}
