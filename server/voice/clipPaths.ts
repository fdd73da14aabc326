import type { IncomingMessage, ServerResponse } from 'node:http';
import { readBody } from '../http/readBody';
import type { World } from '../World';

/** Browsers need 3.5 MB for twenty seconds. */
const MOST_BYTES = 5_000_000;

/** Takes the uploads of voice messages, and sends them to clients. False for all other paths. */
export function answerForClips(
  { clips, options }: World,
  request: IncomingMessage,
  response: ServerResponse,
): boolean {
  const [path = '', query] = (request.url ?? '').slice(1).split('?', 2);
  const permit = new URLSearchParams(query).get('permit');
  if (request.method === 'PUT' && clips.isExpected(path, permit)) {
    readBody(request, MOST_BYTES).then((file) => {
      if (file) clips.add(path, file);
      response.writeHead(file ? 200 : 413).end();
    }, options.onFault);
    return true;
  }
  const clip = request.method === 'GET' && clips.read(path);
  if (clip) sendPart(response, clip, request.headers.range);
  return Boolean(clip);
}

/** Sends the asked part of a file. Phones ask for sound in parts, and don't play a whole file. */
function sendPart(response: ServerResponse, [type, file]: [string, Buffer], range = '') {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' };
  if (from === undefined) return response.writeHead(200, headers).end(file);
  const piece = file.subarray(Number(from), to ? Number(to) + 1 : undefined);
  const place = `bytes ${from}-${Number(from) + piece.length - 1}/${file.length}`;
  return response.writeHead(piece.length ? 206 : 416, { ...headers, 'content-range': place }).end(piece);
}
