import { WebSocket } from 'ws';
import { JavaNativeCallBack } from '../../../src/android/JavaNativeCallBack';
import { pathOfPort } from '../../../src/base/socket/address';
import { pretendDatabase } from '../../../src/base/storage/testing';
import { hosts } from '../../../src/platform/hosts';
import type { PlatformName } from '../../../src/platform/profile';
import { pretend } from '../../../src/platform/testing';
import { browserRequest } from '../../../src/platform/web';

/** An address without a server. */
export const CLOSED = 'closed.example';

/** Runs the client as on that platform, with a host that connects it to the server at that port. */
export function runAs(platform: PlatformName, port: number) {
  if (platform === 'android') return androidPhone(port);
  const host = pretend(platform);
  hosts.request = browserRequest;
  return host;
}

/** An Android host with a database and connections. Incoming data arrives in pieces, as on phones. */
function androidPhone(port: number) {
  const phone = pretendDatabase();
  const { call } = hosts.native;
  const lines = new Map<number, WebSocket>();
  const hear = JavaNativeCallBack;
  const answers: Record<string, (...args: never[]) => void> = {
    connect(address: string, server: number, id: number) {
      if (address === CLOSED) return void setTimeout(hear.native_socket_on_connect, 5, '111', String(id));
      const line = new WebSocket(`ws://127.0.0.1:${port}/${pathOfPort[server] ?? server}`);
      lines.set(id, line);
      line.on('open', () => hear.native_socket_on_connect('0', String(id)));
      line.on('message', (data: Buffer) => {
        for (const piece of [data.subarray(0, 5), data.subarray(5)])
          hear.native_socket_on_receive(piece.toString('base64'), String(id));
      });
      line.on('close', (code) => hear.native_socket_on_close(String(code), String(id)));
    },
    send: (base64: string, id: number) => lines.get(id)?.send(Buffer.from(base64, 'base64')),
    close: (id: number) => lines.get(id)?.close(),
  };
  hosts.native.call = (owner, method, signature, args) =>
    Object.hasOwn(answers, method)
      ? answers[method]!(...(args as never[]))
      : call(owner, method, signature, args);
  return phone;
}
