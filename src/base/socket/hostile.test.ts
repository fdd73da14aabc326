/*
 * Sends random, damaged and cut-off packets to four sessions and expects none of them to raise an
 * error. `listen` replaces the sockets by ends in memory, so client and server take turns within
 * one loop. A round connects if there is no connection, delivers a packet in two pieces and calls
 * `update`. Errors gather in one list for all cases, and the check at the end of a case empties it
 * for the next.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { onError } from '../../engine';
import { pretend } from '../../platform/testing';
import { g_the_game_aux } from '../bank/class_game_aux';
import { class_game_aux_callback } from '../bank/class_game_aux_callback';
import { g_the_global_data } from '../class_global_data';
import { g_the_web_socket } from '../gateChannel/class_web_socket';
import { LOGON_TYPE } from '../lobby_define';
import { g_the_game_lobby } from '../logon/class_game_lobby';
import { class_game_logon_callback } from '../logon/class_game_logon_callback';
import { g_the_class_record } from '../replay/class_record';
import { class_record_callback } from '../replay/class_record_callback';
import { dice } from '../testing/random';
import { speech } from '../tools/speech';
import type { AddressWalker } from './AddressWalker';
import { type FarEnd, listen } from './testing';

class Layer extends class_game_logon_callback {
  ends = 0;
  on_socket_connect() {}
  on_socket_receive() {
    return true;
  }
  on_socket_close() {
    this.ends++;
  }
  override on_check_version() {
    this.ends++;
  }
}

class Bank extends class_game_aux_callback {
  on_notice_gold() {}
  on_notice_bank_gold() {}
  on_notice_tran_gold() {}
  on_notice_error() {}
}

const layer = new Layer();

/** Each session with a server: how it begins, and the ids of its packets. */
const conversations: [name: string, AddressWalker, begin: () => void, ids: [main: number, sub: number][]][] =
  [
    [
      'log-on',
      g_the_game_lobby,
      () => g_the_game_lobby.init_game_lobby('', 9002, 'a', 'b', LOGON_TYPE.LOGON_KIND_LOCAL, layer),
      [
        [7, 100],
        [2, 101],
        [2, 103],
        [2, 107],
        [2, 108],
        [2, 203],
        [3, 104],
      ],
    ],
    [
      'bank',
      g_the_game_aux,
      () => {
        g_the_game_aux.init_game_aux('ws://here/', 9003, new Bank());
        g_the_game_aux.ask_bank_gold();
      },
      [
        [7, 103],
        [7, 116],
        [7, 117],
      ],
    ],
    [
      'replay',
      g_the_class_record,
      () => {
        g_the_class_record.set_record_callback(new class_record_callback());
        g_the_class_record.init_record('ws://here/', 9009);
      },
      [
        [9, 2],
        [9, 3],
        [9, 4],
      ],
    ],
    [
      'gate',
      g_the_web_socket,
      () => g_the_web_socket.init(),
      [
        [20, 101],
        [20, 102],
      ],
    ],
  ];

pretend('browser');
speech.tell = speech.ask = () => {};
// Without the address list, `serverAddresses` gives one named address instead of several.
Object.assign(g_the_global_data, {
  _str_login_addr: 'ws://here/',
  _bool_OpenAntiAttack: false,
  _dw_real_ip: 1,
});
const errors: unknown[] = [];
vi.spyOn(console, 'error').mockImplementation(() => {});
const previous = onError((error) => errors.push(error));
afterAll(() => void onError(previous));

/** Invalid JSON, and JSON with wrong types; each ends with a zero. */
const texts = [
  '{"cmd":"userdata","userdata":',
  '{"cmd":"userdata","userdata":{"gift":[],"BodyGold":{}}}',
  '{"cmd":"notice","notice":["gold"]}',
  '{"cmd":"heart","delay":null}',
  '{"cmd":"flobbychat","rescode":0,"chat":{"userid":{},"msg":7}}',
].map((text) => new TextEncoder().encode(`${text}\0`));

test.each(conversations)(
  'whatever the %s server says, the client stays and can begin again',
  (_, session, begin, ids) => {
    const random = dice(205);
    const lines: FarEnd[] = listen();
    /** A body of random bytes. Some start with small values, which pass more checks. */
    const body = () => {
      const bytes = Uint8Array.from({ length: random(4) ? random(400) : random(2049) }, () => random(256));
      // Turns the first 16 bytes into four little-endian numbers from 0 to 7, such as 5 0 0 0 for
      // 5. A shorter body is changed up to its end.
      if (random(2)) for (let i = 0; i < Math.min(bytes.length, 16); i++) bytes[i] = i % 4 ? 0 : random(8);
      // The longest text takes 62 bytes with its zero and ends at 78, so it fits into any body of
      // more than 100. An overrun would make `set` throw.
      if (random(3) === 0 && bytes.length > 100) bytes.set(texts[random(texts.length)], 16);
      return bytes;
    };
    for (let i = 0; i < 4000; i++) {
      if (!session._the_game_socket.get_connect_status()) {
        // This has to open a line before it returns, because the newest one is accepted at once.
        begin();
        lines.at(-1)!.accept();
      }
      const [main, sub] = ids[random(ids.length)];
      const line = lines.at(-1)!;
      // Both ids are kept in about 90 of 100 packets (0.95 × 0.95).
      const packet = line.pack(random(20) ? main : random(30), random(20) ? sub : random(300), body());
      if (random(50) === 0) packet[random(packet.length)] ^= 1 << random(8);
      // The cut may be 0, which delivers an empty piece first, but the second piece has at least
      // one byte.
      const cut = random(packet.length);
      line.deliver(packet.subarray(0, cut));
      // When the rest is lost, the next packet follows half a packet on the same connection.
      if (random(200)) line.deliver(packet.subarray(cut));
      session.update(1 / 60);
      if (random(100) === 0) session._the_game_socket.break_off();
    }
    expect(errors.splice(0)).toEqual([]);
    // Breaking off once in about 100 rounds should alone give some 40 connections, so a low count
    // means that the session did not begin again.
    expect(lines.length).toBeGreaterThan(10);
  },
  20_000,
);
