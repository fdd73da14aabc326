/*
 * Checks the small helpers for dates, addresses, clicks, random values and event reports against
 * fixed answers. A fake clock starts at the same local minute before each test, so results that
 * depend on time can be written out, and time moves on only where a test advances it. Requests are
 * mocked and never reach a network. After each test the clock, the spies, the platform and the
 * events host are put back, because all of them are shared by the whole module.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hosts } from '../../platform/hosts';
import { runOn } from '../../platform/profile';
import { settings } from '../settings';
import { inet_addr } from './inet_addr';
import { ReportData } from './ReportData';
import { rand, random_shuffle } from './random';
import { gethourtime, getlocaltime, getmonthtime, gettimestamp, isQuickClicked } from './time';

beforeEach(() => {
  // Months count from 0, so 2 is March. The date is built in local time, as the helpers read it,
  // so the expected texts hold in any time zone.
  vi.useFakeTimers({ now: new Date(2024, 2, 7, 9, 5) });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  runOn('browser');
  settings.hosts.events = '';
});

test('dates and hours read as people write them', () => {
  expect([getlocaltime(), getmonthtime(gettimestamp()), gethourtime(gettimestamp())]).toEqual([
    '2024-03-07',
    '3月7号',
    '9:05',
  ]);
});

// The first part lands in the lowest byte: 192 is c0, at the end of 0x0201a8c0. The 255 row
// demands an unsigned result, since a signed one would be negative. A part that is no number
// counts as 0, while a wrong count of parts makes the whole result 0.
test.each([
  ['192.168.1.2', 0x0201a8c0],
  ['1.2.3.255', 0xff030201],
  ['1.x.3.4', 0x04030001],
  ['', 0],
  ['1.2.3', 0],
  ['1.2.3.4.5', 0],
])('%s is the number %d', (text, number) => expect(inet_addr(text)).toBe(number));

// The second click comes 500 ms after the first and is quick, which clears the stored time; so the
// third is not quick although only 200 ms have passed. The fourth comes exactly 1000 ms later, and
// the limit itself no longer counts as quick.
test('the second of two quick clicks tells, the third begins anew', () => {
  const answers = [0, 500, 200, 1000].map((pause) => {
    vi.advanceTimersByTime(pause);
    return isQuickClicked();
  });
  expect(answers).toEqual([false, true, false, false]);
});

// Three items have 6 orders, so 6000 shuffles give about 1000 each. With equal chances the
// standard deviation is about 29, so a tolerance of 200 practically never fails by bad luck.
test('a shuffle reaches every order equally often', () => {
  const times: Record<string, number> = {};
  for (let i = 0; i < 6000; i++) {
    const order = random_shuffle(['a', 'b', 'c']).join('');
    times[order] = (times[order] ?? 0) + 1;
  }
  expect(Object.keys(times)).toHaveLength(6);
  for (const count of Object.values(times)) expect(Math.abs(count - 1000)).toBeLessThan(200);
  expect(random_shuffle([1])).toEqual([1]);
});

// The upper bound is included: 10 is a valid answer of `rand(10)`.
test('a number by the clock stays in its range', () => {
  for (let i = 0; i < 1000; i++) {
    vi.advanceTimersByTime(1);
    const number = rand(10);
    expect(Number.isInteger(number) && number >= 0 && number <= 10).toBe(true);
  }
});

// The report is not awaited, so the request must go out within the call itself, and its rejection
// must be caught inside `ReportData`.
test('events are reported from the mini game only, as a form', () => {
  const send = vi.spyOn(hosts, 'request').mockRejectedValue(new Error('offline'));
  settings.hosts.events = 'https://events';
  ReportData('app', 1, 7, 'start', 'a&b');
  expect(send).not.toHaveBeenCalled();
  runOn('minigame');
  ReportData('app', 1, 7, 'start', 'a&b');
  expect(send).toHaveBeenCalledExactlyOnceWith(
    'https://events/api-static-data/api/up/event_up_forwn',
    expect.objectContaining({
      method: 'POST',
      body: 'appid=app&numid=7&eventid=1&arg1=start&arg2=a%26b&arg3=',
    }),
  );
});

// An object without a prototype has no `toString`, so turning it into text throws. The promise
// must resolve even then, and not only when the request fails.
test('a report that cannot be made costs its caller nothing', async () => {
  settings.hosts.events = 'https://events';
  runOn('minigame');
  const send = vi.spyOn(hosts, 'request').mockRejectedValue(new Error('offline'));
  await expect(ReportData('app', 1, 7, 'no way to send', '')).resolves.toBeUndefined();
  send.mockResolvedValue({ status: 200, text: '' });
  await expect(ReportData('app', 1, 7, 'no text', Object.create(null))).resolves.toBeUndefined();
});
