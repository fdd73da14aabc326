/*
 * Runs a class_game_socket against a far end in memory and checks both the bytes it sends and the
 * calls its owner gets. Most tests start with `connected()`, then let the far end deliver packets
 * and compare the owner's record as a list, so order and repetition count as well. Cipher keys
 * depend on the packets before, which is why `beforeEach` makes a new socket and why packets have
 * to be packed and delivered in the same order. The last test uses a real WebSocket, because it
 * needs a real address check.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { onError } from '../../engine';
import { runOn } from '../../platform/profile';
import { sockets } from '../../platform/sockets';
import { CMD_KN_DetectSocket, MDM_KN_COMMAND, SOCKET_PACKAGE, SUB_KN_DETECT_SOCKET } from '../GlobalDef';
import { fill, record, uchar } from '../record';
import { class_game_socket } from './class_game_socket';
import { class_game_socket_callback } from './class_game_socket_callback';
import { type FarEnd, listen } from './testing';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex').replace(/../g, '$& ').trim();
const bytes = (...values: number[]) => Uint8Array.from(values);

class Body extends record(SOCKET_PACKAGE, { bytes: uchar(0, SOCKET_PACKAGE) }) {}

/**
 * The record has full size whatever is passed, with zeros behind the values. How much of it is
 * sent depends on the size given to the socket.
 */
function body(...values: number[]) {
  const made = new Body();
  values.forEach((value, i) => {
    made.bytes[i] = value;
  });
  return made;
}

/** An owner that records its calls. */
class Owner extends class_game_socket_callback {
  heard: unknown[] = [];
  onPacket = (_sub: number) => {};

  on_socket_connect(code: number) {
    this.heard.push(`connect ${code}`);
  }
  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    // The body starts behind the 8 bytes of the head. It is turned into text at once, because the
    // next packet is read into the same memory.
    this.heard.push(`${main}/${sub} ${hex(new Uint8Array(view.buffer, 8, size))}`.trim());
    this.onPacket(sub);
    return true;
  }
  on_socket_close(reason: number) {
    this.heard.push(`close ${reason}`);
  }
  override on_socket_timeout() {
    this.heard.push('timeout');
  }
}

let lines: FarEnd[];
let owner: Owner;
let socket: class_game_socket;

/** A connection that stands, on which the client has sent its first packet. */
function connected() {
  socket.connect('ws://here/', 9006);
  const line = lines[0].accept();
  // The first packet sent also sets the key for receiving, so nothing can be deciphered before it.
  socket.send_data(1, 1);
  owner.heard = [];
  return line;
}

beforeEach(() => {
  lines = listen();
  owner = new Owner();
  socket = new class_game_socket();
  socket.set_socket_callback(owner);
});

afterEach(() => {
  runOn('browser');
  vi.useRealTimers();
});

test('packets are enciphered to the byte', () => {
  // One socket packs all four, so each result depends on those before. Only the first is 4 bytes
  // longer, for the key. The third byte makes the sum zero: 1 + 3 = 4 gives fc, and 7 + 5 + 1 = 13
  // gives f3.
  const packets = [
    [1, 3, []],
    [7, 5, [1]],
    [20, 1, [...'abcdefg'].map((letter) => letter.charCodeAt(0))],
    [0, 1, [0xe8, 3, 0, 0, 0, 0, 0, 0]],
  ] as const;
  const sent = packets.map(([main, sub, data]) => socket.package_data(main, sub, body(...data), data.length));
  expect(sent.map((packet) => hex(packet!))).toEqual([
    '0c 00 fc 44 e1 d5 e3 e7 29 c3 73 77',
    '09 00 f3 44 3b a8 1d c9 55',
    '0f 00 2f 44 a0 18 94 55 81 fe 2c 64 b2 bf 35',
    '10 00 14 44 b1 6d 8b 5e d4 5b 74 4e dc 8c 13 8a',
  ]);
});

test('of a record that is cut short, nothing behind the cut leaves a trace', () => {
  const other = new class_game_socket();
  // The second round matters because padding changes the next key: a 2 or 3 left behind the cut
  // would show up in the following packet.
  for (const _ of ['first', 'next']) {
    const cut = socket.package_data(7, 5, body(1, 2, 3), 1);
    expect(cut).toEqual(other.package_data(7, 5, body(1), 1));
  }
});

test('the first packet carries the key behind its command', () => {
  const first = socket.package_data(7, 5, body(1, 2, 3, 4, 5), 5);
  expect(hex(first!)).toBe('11 00 e5 44 53 d5 ad e7 29 c3 73 77 50 a0 0f 53 95');
});

test.each([
  ['ws://here/', 9002, 'ws://here/login'],
  ['ws://here/', 9003, 'ws://here/aux'],
  ['wss://here/', 9006, 'wss://here/gate'],
  ['here/', 9009, 'wss://here/9009'],
])('%s with port %i is %s', (address, port, url) => {
  socket.connect(address, port);
  expect(lines[0].url).toBe(url);
});

test.each([1, 7, 8, 13, 500, 5000])('packets arrive whole and in order in pieces of %i bytes', (piece) => {
  const line = connected();
  // Sizes 0 to 5 need every padding from 0 to 3 bytes, and the last is the largest allowed. Pieces
  // of 1 and 7 bytes cut even the 8-byte head, while 5000 can hold several packets.
  const bodies = [0, 1, 2, 3, 4, 5, 400, SOCKET_PACKAGE].map((size, i) => new Uint8Array(size).fill(i + 1));
  const stream = Uint8Array.from(bodies.flatMap((data, i) => [...line.pack(100, i, data)]));
  for (let at = 0; at < stream.length; at += piece) line.deliver(stream.subarray(at, at + piece));
  expect(owner.heard).toEqual(bodies.map((data, i) => `100/${i} ${hex(data)}`.trim()));
});

test('one piece may hold more than the buffer does', () => {
  const line = connected();
  // Each packet has 2008 bytes, so the piece has 100400 and is taken in portions, with packets
  // handed on between them.
  const packets = Array.from({ length: 50 }, (_, sub) => line.pack(9, sub, new Uint8Array(2000)));
  line.deliver(Uint8Array.from(packets.flatMap((packet) => [...packet])));
  expect(owner.heard).toHaveLength(50);
});

test('a body as large as a packet goes out, one byte more does not', () => {
  const line = connected();
  expect(socket.send_data2(1, 2, new Body(), SOCKET_PACKAGE)).toBe(true);
  expect(line.last.body).toHaveLength(SOCKET_PACKAGE);
  expect(socket.send_data2(1, 2, new Body(), SOCKET_PACKAGE + 1)).toBe(false);
  // These are the packet from `connected()` and the largest one. The refused body was turned away
  // before enciphering, so it did not change the keys.
  expect(line.received).toHaveLength(2);
});

test('what is sent before the line stands leaves the key to the first real packet', () => {
  socket.connect('ws://here/', 9006);
  expect(socket.send_data(1, 1)).toBe(false);
  const line = lines[0].accept();
  expect(socket.send_data(1, 2)).toBe(true);
  expect(line.last).toMatchObject({ main: 1, sub: 2 });
});

test('heartbeats go back unchanged and stay with the socket; others under their id are dropped', () => {
  const line = connected();
  // 1000 is 0x3e8, sent low byte first as e8 03; the rest of the record stays zero.
  const tick = fill(CMD_KN_DetectSocket, { dwSendTickCount: 1000 });
  line.say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, tick);
  line.say(MDM_KN_COMMAND, 2, bytes(1));
  expect(hex(line.last.body)).toBe('e8 03 00 00 00 00 00 00');
  expect(owner.heard).toEqual([]);
});

test.each([
  ['browser', 20],
  ['minigame', 10],
] as const)('in the %s a server may be silent for %i seconds', (platform, limit) => {
  vi.useFakeTimers();
  const line = connected();
  // The platform changes after connecting, so only the time limit differs between the two cases.
  runOn(platform);
  socket.update();
  line.say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  // Silence equal to the limit is still allowed; the timeout needs one second more.
  vi.advanceTimersByTime(limit * 1000);
  socket.update();
  expect(owner.heard).toEqual([]);
  vi.advanceTimersByTime(1000);
  socket.update();
  expect(owner.heard).toEqual(['timeout']);
});

test('an owner that throws on a timeout still gets its packets', () => {
  vi.useFakeTimers();
  const errors: unknown[] = [];
  const previous = onError((error) => errors.push(error));
  const line = connected();
  line.say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  // 21 seconds exceed the browser's limit of 20. The packet below does not end this silence,
  // because after a first heartbeat only heartbeats count.
  vi.advanceTimersByTime(21_000);
  owner.on_socket_timeout = () => {
    throw new Error('stumbled');
  };
  // The timeout is raised in the same `update` that reads this packet. If its error escaped, the
  // socket would stay marked as dispatching and read nothing more.
  line.say(1, 2);
  expect([owner.heard, errors.length]).toEqual([['1/2'], 1]);
  onError(previous);
});

test('a damaged packet ends the connection, and the owner is told', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const line = connected();
  const damaged = line.pack(1, 2, bytes(1, 2, 3, 4));
  // Byte 9 lies in the body. Changing one enciphered byte in the last word changes exactly one
  // plain byte, so the sum can't come out as zero.
  damaged[9] ^= 1;
  line.deliver(Uint8Array.from([...damaged, ...line.pack(1, 3)]));
  expect(owner.heard).toEqual(['close 1002']);
  expect([line.isClosed, socket.get_connect_status()]).toEqual([true, false]);
  errors.mockRestore();
});

test('after an invalid header no further packet is read', () => {
  const line = connected();
  // The size of 8 is valid, but the version is 67 where packets carry 68 (0x44). The header stays
  // at the front of the buffer and blocks whatever follows.
  line.deliver(bytes(8, 0, 0, 67, 0, 0, 0, 0));
  for (let i = 0; i < 30; i++) line.say(1, 2, new Uint8Array(2000));
  expect(owner.heard).toEqual([]);
});

test('the owner gets the end of a connection once, and not if it closed the connection itself', () => {
  const line = connected();
  // The error already counts as the end and releases the owner, so the close after it reaches
  // nobody.
  line.onerror();
  line.drop(1006);
  expect(owner.heard).toEqual(['close 1006']);

  const next = new class_game_socket();
  next.set_socket_callback(owner);
  next.connect('ws://here/', 9006);
  lines[1].accept();
  next.socket_close();
  lines[1].drop();
  expect(owner.heard).toEqual(['close 1006', 'connect 0']);
});

test('an owner that closes the socket gets no more packets; one that calls `update` gets them in order', () => {
  const line = connected();
  // On the first packet `update` is called from within `update` and returns at once. On the
  // second, closing empties the buffer, so the third is gone although it had already arrived.
  owner.onPacket = (sub) => (sub === 2 ? socket.socket_close() : socket.update());
  const packets = [line.pack(9, 1), line.pack(9, 2), line.pack(9, 3)];
  line.deliver(Uint8Array.from(packets.flatMap((packet) => [...packet])));
  expect(owner.heard).toEqual(['9/1', '9/2']);
});

test('an invalid address fails like a server that is down', async () => {
  sockets.openWebSocket = (url) => new WebSocket(url) as unknown as globalThis.WebSocket;
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The space makes the constructor throw. `connect` still returns true, and the owner hears of
  // the failure from a timer, hence the wait.
  expect(socket.connect('ws://no host/', 9006)).toBe(true);
  await vi.waitFor(() => expect(owner.heard).toEqual(['close 1006']));
  errors.mockRestore();
});
