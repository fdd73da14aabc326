/*
 * Checks line breaking and cutting with the estimated widths, as nothing here brings true metrics:
 * at size 10 a Chinese character takes 10 and a Latin one 5.6.
 */
import { expect, test } from 'vitest';
import { breakEvenly, breakLines, cutOff } from './text';
import type { TextStyle } from './visual';

const style = { fontSize: 10, letterSpacing: 0 } as TextStyle;

test.each([
  ['与服务器的连接断开', 40, ['与服务器', '的连接断', '开']],
  ['连接已断开，请重登', 50, ['连接已断', '开，请重登']],
  ['房间 friend room 205', 60, ['房间 friend', 'room 205']],
  ['虎鲸1/60', 40, ['虎鲸', '1/60']],
  ['。。。。。', 20, ['。。', '。。', '。']],
  ['一二\n三', 40, ['一二', '三']],
])('%s in %i', (text, width, lines) => {
  expect(breakLines(text.split('\n'), style, width)).toEqual(lines);
});

test.each([
  ['保留房间期间将无法进入。', 110, ['保留房间期间', '将无法进入。']],
  ['确定改名？改名将扣除金币', 90, ['确定改名？', '改名将扣除金币']],
  ['短', 110, ['短']],
])('%s, evenly', (text, width, lines) => {
  expect(breakEvenly([text], style, width)).toEqual(lines);
});

// The "…" takes 5.6, so four characters with it make 45.6 and five 55.6. It comes back even where
// a width of 3 has no room for it.
test.each([
  ['清风明月', 40, '清风明月'],
  ['一只特别爱打麻将的熊猫', 50, '一只特别…'],
  ['熊猫', 3, '…'],
])('%s cut off at %i', (line, width, shown) => {
  expect(cutOff(line, style, width)).toBe(shown);
});
