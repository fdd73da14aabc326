/*
 * Feeds the room 5000 packets with random bodies, and checks that no error escapes and that a
 * connection closed by the client has been reported. A round starts with or without a seat at a
 * table. Its events go to the owner, or to the scene once the game has started, and both raise the
 * same counter. When a packet closes the connection, that counter must be above zero, and a new
 * round begins.
 */
import { expect, test, vi } from 'vitest';
import { onError } from '../../engine';
import { pretend } from '../../platform/testing';
import { ListeningScene } from '../frame/testing';
import { dice } from '../testing/random';
import type { RoomOwner } from './callbacks';
import { g_the_game_room as room } from './class_game_room';
import { CHAIRS, enter, ME, signIn, welcome } from './testing';

/** Messages of rooms and tables, each with the size of its record. */
const messages = [
  [1, 100, 4],
  [1, 101, 132],
  [1, 102, 0],
  [2, 100, 248],
  [2, 101, 12],
  [2, 102, 136],
  [2, 103, 260],
  [3, 100, 8],
  [4, 101, 8],
  [4, 102, 0],
  [4, 103, 48],
  [10, 100, 1028],
  [100, 1, 20],
  [101, 100, 2],
  [101, 101, 50],
  [101, 200, 528],
  [101, 300, 1028],
] as const;

test('the client survives any packets of a room, and reports every connection that it ends', () => {
  pretend('browser');
  vi.stubGlobal('alert', () => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const errors: unknown[] = [];
  const previous = onError((error) => errors.push(error));

  const random = dice(119);
  const lines = signIn();
  const scene = new ListeningScene();
  let told = 0;
  const owner: RoomOwner = {
    on_enter_room_start() {},
    on_enter_room_finish: () => told++,
    StartGame: () => room.set_game_frame_callback(scene),
  };
  scene.on_game_close = () => told++;

  const begin = () => {
    told = 0;
    room.close_room();
    scene.close_frame(false);
    room.set_game_room_callback(owner);
    enter({ _int_station: random(6) });
    const line = lines.at(-1)!.accept();
    welcome(line, random(2) ? { wTableID: random(10), wChairID: random(CHAIRS) } : {});
    // Without a seat this returns false, and the owner goes on getting the events.
    if (random(2)) room.start_game_client();
    return line;
  };

  let line = begin();
  for (let i = 0; i < 5000; i++) {
    const [main, sub, usual] = messages[random(messages.length)];
    // Small numbers can be valid users, tables and chairs; the full range tests everything else.
    const most = [2, 8, 12, 256][random(4)];
    const size = random(10) ? usual : random(2049);
    // Zeros at the odd places keep little-endian 16-bit fields below `most`: with 12, the bytes 11
    // and 0 read as 11.
    const body = Uint8Array.from({ length: size }, (_, at) => (at % 2 && most < 256 ? 0 : random(most)));
    if (random(3) === 0 && size > 4) body[sub === 100 ? 4 : 0] = ME;
    line.say(main, sub, body);
    room.update();
    if (!line.isClosed) continue;
    expect(told, `after ${main}/${sub} with ${size} bytes`).toBeGreaterThan(0);
    line = begin();
  }
  expect(errors).toEqual([]);
  // With few connections, the check for closed ones would hardly have run.
  expect(lines.length).toBeGreaterThan(100);
  onError(previous);
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});
