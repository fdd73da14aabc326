import type { IncomingMessage, ServerResponse } from 'node:http';
import { portrait } from './portrait';

/** What clients fetch without the gate. False: the path belongs to somebody else. */
export function handleWeb({ method, url = '', socket }: IncomingMessage, response: ServerResponse): boolean {
  const [pathname] = url.split('?', 1);
  if (method !== 'GET') return false;
  if (pathname === '/mobile/getip.php') {
    const realip = socket.remoteAddress?.replace('::ffff:', '') ?? '';
    send(response, 'application/json', JSON.stringify({ rescode: 0, resmsg: '', realip }));
    return true;
  }
  const face = /^\/face\/(\d{1,9})\.png$/.exec(pathname);
  if (face) send(response, 'image/png', portrait(Number(face[1])));
  return face !== null;
}

function send(response: ServerResponse, type: string, body: string | Buffer) {
  response.writeHead(200, { 'content-type': type }).end(body);
}
