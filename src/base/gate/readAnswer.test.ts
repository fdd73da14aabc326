/*
 * Feeds raw JSON texts to readAnswer and compares the results, one row for each kind of repair.
 */
import { expect, test } from 'vitest';
import { readAnswer } from './readAnswer';

// The 19 digits of `msg` would be rounded as a number, so they are quoted before parsing; `rate`
// stays a number because its piece contains a point. The last row lacks its closing brace and
// gives null.
test.each([
  ['{"nick":888,"msg":666,"gold":5}', { nick: '888', msg: '666', gold: 5 }],
  [
    '{"msg":6222021234567890123,"rate":0.1234567890123456}',
    { msg: '6222021234567890123', rate: 0.1234567890123456 },
  ],
  [String.raw`{"msg":"\" 1234567890123456"}`, { msg: '" 1234567890123456' }],
  [
    '{"flag":false,"sign_today":"false","isf":"true","msg":"true"}',
    { flag: 0, sign_today: 0, isf: 1, msg: 'true' },
  ],
  [
    '{"pmlist":{"0":{"id":3},"1":{"id":4}},"slist":{"1":5,"3":6},"gold":{}}',
    { pmlist: [{ id: 3 }, { id: 4 }], slist: [5, 6], gold: [] },
  ],
  ['{"dhconfig":{"3":{"id":6}},"resmsg":null}', { dhconfig: { 3: { id: 6 } }, resmsg: null }],
  ['{"xm":"true","dz":12,"sf":"0"}', { xm: 'true', dz: '12', sf: '0' }],
  ['\ufeff\ufeff{"rescode":0}', { rescode: 0 }],
  ['{"rescode":0', null],
])('%s', (json, answer) => expect(readAnswer(json)).toEqual(answer));
