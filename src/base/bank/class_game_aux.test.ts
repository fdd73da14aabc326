/*
 * Drives the bank session against server ends held by the test: `listen` collects the connections
 * that the session opens, and a test accepts, answers or drops them by hand. `Layer` notes each
 * callback in `heard`, so what was told and in which order can be compared at once. Every test
 * starts with a new session, a new layer and no connections.
 */
import { beforeEach, expect, test } from 'vitest';
import { pretend } from '../../platform/testing';
import { CMD_GP_AskGold, CMD_GP_TranGameGold, CMD_GP_TranGameGoldR } from '../CMD_Plaza';
import { g_the_global_data } from '../class_global_data';
import { fill } from '../record';
import { type FarEnd, listen } from '../socket/testing';
import { toGbk } from '../tools/encodings';
import { class_game_aux } from './class_game_aux';
import { class_game_aux_callback } from './class_game_aux_callback';

class Layer extends class_game_aux_callback {
  heard: (string | number)[][] = [];

  on_notice_gold(gold: number) {
    this.heard.push(['carried', gold]);
  }
  on_notice_bank_gold(gold: number) {
    this.heard.push(['bank', gold]);
  }
  on_notice_tran_gold(carried: number, bank: number) {
    this.heard.push(['moved', carried, bank]);
  }
  on_notice_error(text: string) {
    this.heard.push([text]);
  }
}

const FAILED = ['网络连接异常，请重试'];
let bank: class_game_aux;
let layer: Layer;
let lines: FarEnd[];

beforeEach(() => {
  pretend('browser');
  lines = listen();
  // Without the address list the session goes to the address given to `init_game_aux`.
  g_the_global_data._bool_OpenAntiAttack = false;
  Object.assign(g_the_global_data._the_user_data, { _int_user_id: 7, _str_password_md5: 'digest' });
  bank = new class_game_aux();
  layer = new Layer();
  bank.init_game_aux('ws://here/', 9003, layer);
});

test.each([
  ['ask_body_gold', 1, 'carried'],
  ['ask_bank_gold', 0, 'bank'],
] as const)('%s asks for gold of kind %i', (operation, wKindID, heard) => {
  // `init_game_aux` alone opens no connection; the request does.
  expect(lines).toEqual([]);
  bank[operation]();
  const line = lines[0].accept();
  expect([line.url, line.last.main, line.last.sub, line.last.body.length]).toEqual([
    'ws://here/aux',
    4,
    116,
    16,
  ]);
  expect(line.read(new CMD_GP_AskGold())).toMatchObject({ dwUserID: 7, wKindID, lGold: 0 });
  const answer = fill(CMD_GP_AskGold, { wKindID, lGold: 3e9 });
  // The same body under main 4 is passed over, since answers come under main 7, so `heard` gets
  // one entry and not two. A signed 32-bit reading would turn 3e9 negative.
  line.say(4, 116, answer);
  line.say(7, 116, answer);
  expect(layer.heard).toEqual([[heard, 3e9]]);
});

// The answer names the source's gold first. Saving gives 10 carried and 20 in the bank, taking
// gives 20 in the bank and 10 carried, so both rows must end as 10 and 20.
test.each([
  ['save_gold', 1, 0, 10, 20],
  ['get_gold', 0, 1, 20, 10],
] as const)('%s moves gold from %i to %i', (operation, wKindID, wToKindID, lGold1, lGold2) => {
  bank[operation](1000);
  const line = lines[0].accept();
  const request = {
    dwUserID: 7,
    wKindID,
    wToKindID,
    lGold: 1000,
    szPassWord1: 'digest',
    szPassWord2: 'digest',
  };
  expect(line.read(new CMD_GP_TranGameGold())).toMatchObject(request);
  line.say(7, 117, fill(CMD_GP_TranGameGoldR, { wKindID, wToKindID, lGold1, lGold2 }));
  // The answer has already come, so this loss is not reported.
  line.drop();
  expect(layer.heard).toEqual([['moved', 10, 20]]);
});

// 2 ** 32 is one more than a request can hold, and NaN fails every comparison. Each amount gives
// one notice and opens no connection.
test.each([0, -5, 2 ** 32, Number.NaN])('%d gold is not moved', (amount) => {
  bank.save_gold(amount);
  expect([lines.length, layer.heard.length]).toEqual([0, 1]);
});

test('the bank’s own words are shown, unless there are none', () => {
  bank.ask_bank_gold();
  const line = lines[0].accept();
  line.say(7, 103, new Uint8Array(4));
  expect(layer.heard).toEqual([]);
  // `toGbk` gives a string with one character for each byte, so the character codes are the bytes
  // to send.
  const words = Array.from(toGbk('密码错误'), (letter) => letter.charCodeAt(0));
  line.say(7, 103, Uint8Array.from([1, 0, 0, 0, ...words]));
  expect(layer.heard).toEqual([['密码错误']]);
});

// The garbled answer is one byte short of the record's 16. All three ways end in a single notice.
test.each([
  ['refused', (line: FarEnd) => line.drop()],
  ['lost', (line: FarEnd) => line.accept().drop()],
  ['garbled', (line: FarEnd) => line.accept().say(7, 116, new Uint8Array(15))],
])('a line that is %s before its answer is told', (_, fail) => {
  bank.ask_body_gold();
  fail(lines[0]);
  expect(layer.heard).toEqual([FAILED]);
});

test('a new question replaces the one before, on a line of its own', () => {
  bank.ask_body_gold();
  bank.get_gold(5);
  // The old line's end must not be taken for a failure of the new question.
  lines[0].drop();
  expect([lines[0].isClosed, lines[1].accept().last.sub, layer.heard]).toEqual([true, 117, []]);
});
