/*
 * Drives a replay download against a pretend server. `begin` gives the downloader a new listener,
 * the round's data and an address, and returns the server's end of the accepted connection,
 * through which each test says packets. The listener gathers the events it hears, while `starts`
 * gathers the buffer's length whenever playback is announced. A new downloader for each test keeps
 * connection flags from carrying over.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pretend } from '../../platform/testing';
import { g_the_global_data, MSG_RECORD_PLAY_GAME } from '../class_global_data';
import { CMD_KN_DetectSocket } from '../GlobalDef';
import { NotificationCenter } from '../NotificationCenter';
import { type FarEnd, listen } from '../socket/testing';
import { toGbk } from '../tools/encodings';
import { class_record } from './class_record';
import { class_record_callback } from './class_record_callback';

class List extends class_record_callback {
  heard: (string | number)[] = [];

  override on_notice_socket_close(code: number) {
    this.heard.push(code);
  }
  override on_notice_socket_timeout() {
    this.heard.push('timeout');
  }
  override on_notice_error(text: string) {
    this.heard.push(text);
  }
}

let download: class_record;
let list: List;
let lines: FarEnd[];
let starts: number[];

beforeEach(() => {
  pretend('browser');
  lines = listen();
  g_the_global_data._bool_OpenAntiAttack = false;
  download = new class_record();
  starts = [];
  // Reads the length inside the notification, so a 0 shows that the buffer was already emptied
  // when playback was announced.
  NotificationCenter.addObserver(MSG_RECORD_PLAY_GAME, starts, () =>
    starts.push(download._records_all_buff.length),
  );
});

/**
 * Can be called repeatedly in a test: the listener is new each time, so `heard` starts empty, and
 * the newest connection is the one accepted.
 */
function begin() {
  list = new List();
  download.set_record_callback(list);
  download.set_record_data(7, 123456, 205, 1_700_000_000);
  download.init_record('ws://here/', 9009);
  return lines.at(-1)!.accept();
}

const words = (...values: number[]) => new Uint8Array(Int32Array.from(values).buffer);
/** A recorded packet of the given ids, with 3 bytes of body. */
const packet = (main: number, sub: number) => Uint8Array.of(3, 0, 0, 68, main, 0, sub, 0, 1, 2, 3);

test('a round comes packet by packet, and at its end the callback is removed', () => {
  const line = begin();
  expect([line.url, line.last]).toMatchObject(['ws://here/9009', { main: 9, sub: 1 }]);
  expect(line.last.body).toEqual(words(7, 123456, 205, 1_700_000_000));
  // Comes before the batch starts, so the start discards it and only the two later packets remain.
  line.say(9, 2, packet(0, 0));
  line.say(9, 3, words(1, 2));
  line.say(9, 2, packet(1, 100));
  line.say(9, 2, packet(101, 100));
  line.say(9, 3, words(2, 0));
  expect([starts, download._records_all_buff_length]).toEqual([[0], 2]);
  const records = download._records_all_buff.map(({ Head, cbBuffer }) => [
    Head.CommandInfo.wMainCmdID,
    Head.CmdInfo.wDataSize,
    cbBuffer.slice(0, 4),
  ]);
  expect(records).toEqual([
    [1, 3, [1, 2, 3, 0]],
    [101, 3, [1, 2, 3, 0]],
  ]);
  expect([line.isClosed, download.isconnected(), download._ptr_callback, list.heard]).toEqual([
    true,
    false,
    undefined,
    [],
  ]);
});

test('the record server’s refusal is shown; its success says nothing', () => {
  const line = begin();
  const text = Uint8Array.from(toGbk('没有'), (letter) => letter.charCodeAt(0));
  // Type 0 leaves the connection open even with a text; type 1 below reports the same text and
  // closes.
  line.say(9, 4, words(0), text);
  expect([list.heard, line.isClosed]).toEqual([[], false]);
  line.say(9, 4, words(1), text);
  expect([list.heard, line.isClosed]).toEqual([['没有'], true]);
});

test('one download at a time, and the next one starts after any end', () => {
  vi.useFakeTimers();
  begin();
  download.init_record('ws://here/', 9009);
  expect(lines).toHaveLength(1);
  lines[0].drop(1006);
  expect(list.heard).toEqual([1006]);

  begin().say(0, 1, new CMD_KN_DetectSocket());
  vi.advanceTimersByTime(21_000);
  // Updating twice must still report the timeout only once.
  download.update();
  download.update();
  expect(list.heard).toEqual(['timeout']);

  // A batch message takes two words, 8 bytes, so 7 can't be read and the downloader breaks off
  // with 1002.
  begin().say(9, 3, new Uint8Array(7));
  expect(list.heard).toEqual([1002]);
  expect(begin().received).toHaveLength(1);
  vi.useRealTimers();
});
