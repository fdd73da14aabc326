/*
 * Runs a server for each test and sends voice clips to it over HTTP. A signed-in user asks for an
 * upload address and puts the file there; after that, a plain request for the path fetches it,
 * without signing in.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type OpenServer, openServer } from '../testing/evening';
import { GateUser } from '../testing/gateTalk';

let server: OpenServer;
let host: string;
beforeEach(async () => {
  server = await openServer();
  host = server.address.replace(/^ws/, 'http').slice(0, -1);
});
afterEach(() => server.close());

const ask = async (name: string) => {
  // The file name has to carry this same id, or the service refuses.
  const user = await GateUser.signIn(server, 1001);
  return user.service('/game/alitoken', { ossObject: encodeURIComponent(name) });
};
const put = async (address: string, body = 'RIFF1234') =>
  (await fetch(host + address, { method: 'PUT', body })).status;

test('a voice message is stored once, by its speaker, and all clients can fetch it, also in parts', async () => {
  const { token } = (await ask('VOICE/205/1001_17.mp3')).resdata;
  // The refused file does not use up the permit, because Clips deletes it when a file is stored.
  // So the same address works once more, and then answers 404.
  expect(await put(token, 'x'.repeat(5_000_001))).toBe(413);
  expect(await put(token)).toBe(200);
  expect(await put(token)).toBe(404);
  const whole = await fetch(`${host}/VOICE/205/1001_17.mp3`);
  expect([whole.headers.get('content-type'), await whole.text()]).toEqual(['audio/wav', 'RIFF1234']);
  // Places count from 0 and include both ends: 4-5 of "RIFF1234" is "12".
  const piece = await fetch(`${host}/VOICE/205/1001_17.mp3`, { headers: { range: 'bytes=4-5' } });
  expect([piece.status, piece.headers.get('content-range'), await piece.text()]).toEqual([
    206,
    'bytes 4-5/8',
    '12',
  ]);
});

test.each(['VOICE/205/1002_17.mp3', 'VOICE/205/../1001_17.mp3', 'FACE/1001_17.mp3', ''])(
  'a user may not store "%s"',
  async (name) => {
    expect(await ask(name)).toMatchObject({ rescode: 1 });
    expect(await put(`/${name}`)).toBe(404);
  },
);
