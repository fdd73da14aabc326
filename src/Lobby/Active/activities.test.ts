/*
 * Plays the activity centre through in a simulated lobby: a test hands in the server's answers in
 * the order in which they are asked for, lets time run, taps nodes by their path and reads what is
 * visible. The remembered activities, their version and the time of the last opening lie in
 * g_the_global_data, which outlives a visit, so they are reset before each test. The last two
 * tests need no lobby and check plain functions: how a picture is fitted to a screen and under
 * which file name it is kept.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { activityPicture } from '../../art/panels/activityPicture';
import { g_the_global_data } from '../../base/class_global_data';
import { backKey } from '../../base/screen/backKey';
import { instantiate } from '../../engine';
import { ToastLayer } from '../../Public/overlays/ToastLayer';
import { toastLayer } from '../../Public/overlays/ToastLayer.prefab';
import type { PlatformName } from '../../platform/profile';
import { ROOM_LAYER_SHOP } from '../features/Layers';
import { visitInLobby } from '../testing/visitInLobby';
import { ActiveLayer, POP_UP_ALWAYS, POP_UP_ONCE } from './ActiveLayer';
import { activeLayer } from './ActiveLayer.prefab';
import { fileNameOf } from './ActivityCache';

const ok = (resdata: object) => ({ rescode: 0, resdata });
/**
 * The id differs from the index, so mixing them up shows. All default pictures end in 1.jpg and
 * differ only in their folder, which matters where a finished picture is recognised by its last
 * part. The default url is a bare command and not a web address.
 */
const activity = (index: number, url = 'pay', more = {}) => ({
  id: 100 + index,
  index,
  title: `活动${index}`,
  img: `https://a/${index}/1.jpg`,
  url,
  imgver: 1,
  ...more,
});
const page = 'ActiveLayer/ActiveWebViewLayer/back';

function centreOf(platform: PlatformName = 'browser') {
  const opened = vi.fn();
  const visit = visitInLobby(activeLayer, { SwitchLayer: opened }, { _int_gift: 3 }, platform);
  const centre = visit.scene.child('ActiveLayer').getComponent(ActiveLayer)!;
  /** Opens the first lobby after a log-on, with the server's version and list. */
  const logOn = (flag: number, version: number, list?: object[]) => {
    // The order is fixed: the version is asked for first, and its answer decides whether the list
    // is requested at all. Leave out the list where the version is already known.
    centre.HttpGetVersion(1);
    visit.answer(ok({ flag, version }));
    if (list) visit.answer(ok(list));
  };
  return { ...visit, centre, logOn, opened };
}

beforeEach(() => {
  g_the_global_data.m_MapActiveInfo.clear();
  // With version 0, ActivityCache.take treats every activity as new, even one that is remembered.
  g_the_global_data._int_active_version = 0;
  g_the_global_data._int_pop_up_time = 0;
});
afterEach(() => vi.restoreAllMocks());

test.each([
  [0, false, false],
  [POP_UP_ONCE, true, false],
  [POP_UP_ALWAYS, true, true],
])('flag %i: opens by itself at the first log-on of a day %s, at the second %s', (flag, first, second) => {
  const visit = centreOf();
  visit.logOn(flag, 5, [activity(1), activity(2)]);
  expect(visit.visible('ActiveLayer')).toBe(first);
  visit.centre.ShowLayer(false);
  // Lets the closing run out, so that the next look at the centre tells of the second log-on and
  // not of the first.
  visit.run(0.3);
  visit.logOn(flag, 5);
  expect([visit.hasAsked(), visit.visible('ActiveLayer')], 'the list is kept').toEqual([false, second]);
});

test('on Android a picture whose name is none for a file holds nothing up', () => {
  const visit = centreOf('android');
  // The percent signs do not fit the pattern in fileNameOf, which returns an empty name.
  // DownloadImgByURL then reports the picture as finished at once instead of starting a download
  // that nobody here would answer.
  visit.logOn(POP_UP_ALWAYS, 1, [activity(1, 'pay', { img: 'https://a/%E6%9C%88.jpg' })]);
  expect(visit.visible('ActiveLayer')).toBe(true);
});

test('on Android the centre opens once all pictures are there; one may serve several activities', () => {
  const { centre, ...visit } = centreOf('android');
  const moon = { img: 'https://a/b/moon.jpg' };
  visit.logOn(POP_UP_ALWAYS, 1, [activity(1, 'pay', moon), activity(2, 'pay', moon), activity(3)]);
  const after = (code: number, picture: string) => {
    centre.on_download_finish(code, picture);
    // One digit for each activity in order, so 110 means that the first two have their picture and
    // the third still waits.
    const there = g_the_global_data.m_MapActiveInfo.values().map(({ isdown }) => isdown);
    return [there.join(''), centre.isFinishDownload(), visit.visible('ActiveLayer')];
  };
  // Only the last part, moon.jpg, is compared, so a local path serves as well as the web address
  // and marks both activities that share the picture.
  expect(after(0, centre.GetLocalFilePath(moon.img))).toEqual(['110', false, false]);
  expect(after(1, '1.jpg'), 'it did not come').toEqual(['110', false, false]);
  expect(after(0, '1.jpg')).toEqual(['111', true, true]);
});

test('a panel that opens before the activities have come waits for them, and asks again after a failure', () => {
  const visit = centreOf();
  const state = 'ActiveLayer/panel/state';
  visit.centre.HttpGetVersion(1);
  visit.centre.ShowLayer(true);
  visit.run(0.3);
  expect(visit.text(`${state}/line`)).toBe('请稍候…');
  visit.answer('', 1);
  expect(visit.text(`${state}/line`)).toBe('网络连接异常');
  visit.tap(`${state}/retry`);
  visit.answer('', 1);
  visit.centre.ShowLayer(false);
  visit.run(0.3);
  // Both earlier requests have ended in failure, so opening the panel must ask anew; otherwise the
  // two answers below would have no request to go to.
  visit.centre.ShowLayer(true);
  visit.answer(ok({ flag: 0, version: 1 }));
  visit.answer(ok([activity(1)]));
  expect([visit.visible(state), visit.visible('ActiveLayer/panel/picture')]).toEqual([false, true]);
});

test('a new list drops what is over; of two for one place the first counts', () => {
  const visit = centreOf();
  visit.logOn(0, 1, [activity(1), activity(2)]);
  visit.logOn(0, 2, [activity(2), activity(3), activity(3, 'exchange')]);
  // Activity 1 is missing from the second list and is removed by keepOnly. The store is keyed by
  // index, so 3 stands in it once although it was sent twice.
  expect(g_the_global_data.m_MapActiveInfo.values().map(({ index }) => index)).toEqual([2, 3]);
  expect(visit.centre.m_pLVActive.rows.map(({ name }) => name)).toEqual(['1', '2', '3']);
});

test('a picture leads to the shop and closes the centre, or opens a page that asks for it', () => {
  const { opened, ...visit } = centreOf();
  visit.logOn(0, 1, [activity(1), activity(2, 'https://a/page?{USERID}&{GIFT}&again={USERID}')]);
  visit.centre.ShowLayer(true);
  visit.run(0.3);
  visit.tap('ActiveLayer/panel/titles/view/rows/2');
  visit.tap('ActiveLayer/panel/picture');
  expect(visit.visible(page)).toBe(true);
  // Each placeholder is replaced wherever it occurs, and {USERID} brings its own key: it becomes
  // numid=1001 both times.
  expect(visit.centre.page.webview.url).toBe('https://a/page?numid=1001&gift=3&again=numid=1001');
  visit.centre.page.jsCallback(null, 'javascript://pay');
  expect(opened).not.toHaveBeenCalled();
  visit.centre.page.jsCallback(null, 'ccjs://pay');
  expect([visit.visible(page), visit.visible('ActiveLayer')]).toEqual([false, true]);
  visit.tap('ActiveLayer/panel/titles/view/rows/1');
  visit.tap('ActiveLayer/panel/picture');
  visit.run(0.3);
  expect(visit.visible('ActiveLayer')).toBe(false);
  expect(opened.mock.calls).toEqual([
    [ROOM_LAYER_SHOP, true],
    [ROOM_LAYER_SHOP, true],
  ]);
});

test('a toast stands above an open page, which the back key leaves first', () => {
  const visit = centreOf();
  visit.logOn(0, 1, [activity(1, 'https://a/page')]);
  visit.centre.ShowLayer(true);
  visit.run(0.3);
  visit.tap('ActiveLayer/panel/picture');
  const toasts = instantiate(toastLayer()).getComponent(ToastLayer)!;
  visit.scene.addChild(toasts.node);
  toasts.ShowMsg('今日已签到');
  const pill = toasts.pill.worldBox;
  const paper = visit.centre.page.webview.node.worldBox;
  // Heights count upwards, so y plus height is an upper edge: the whole toast must lie above the
  // page and still below 720.
  expect([pill.y > paper.y + paper.height, pill.y + pill.height < 720]).toEqual([true, true]);
  backKey.press();
  expect([visit.visible(page), visit.visible('ActiveLayer')]).toEqual([false, true]);
  backKey.press();
  visit.run(0.3);
  expect(visit.visible('ActiveLayer')).toBe(false);
});

test.each(['javascript:alert(1)', 'data:text/html,x', 'file:///etc/passwd'])(
  '%s is not opened',
  (address) => {
    const visit = centreOf();
    visit.logOn(0, 1, [activity(1, address)]);
    visit.centre.ShowLayer(true);
    visit.run(0.3);
    visit.tap('ActiveLayer/panel/picture');
    // The layer itself does open, but its web panel gets no address and the state line reports the
    // failure.
    expect([visit.centre.page.webview.url, visit.text(`${page}/state/line`)]).toEqual([
      '',
      '活动页面无法打开',
    ]);
  },
);

// Each box is x, y, width and height for a picture of 1000 by 600. The width is always that of the
// screen, so nothing is cut at the sides. On the long phone the height of 764 exceeds 600 by 164,
// of which 82 fall away above and 82 below.
test.each([
  ['a tablet', 780, 600, [0, 0, 780, 600]],
  ['a long phone', 1400, 600, [0, -82, 1400, 764]],
])('on %s a picture shows all that stands from left to right', (_, width, height, box) => {
  const drawn: number[] = [];
  const drawImage = (_image: unknown, ...place: number[]) => drawn.push(...place.map(Math.round));
  // Any other member that the painter reads is an empty function, so it can call the whole canvas
  // interface while only drawImage is recorded.
  const brush = new Proxy({ drawImage }, { get: (all, name) => all[name as 'drawImage'] ?? (() => {}) });
  activityPicture({ name: '', width: 1000, height: 600, image: null as never }).paint(
    brush as never,
    width,
    height,
  );
  expect(drawn).toEqual(box);
});

// The query is cut off before the last slash is sought, or the second case would give 2. Two dots
// pass the pattern for names and need their own check, while %2e%2e already fails at the percent
// sign. A name without any slash is no address.
test.each([
  ['https://a/b/1.jpg', '1.jpg'],
  ['https://a/b/1.jpg?v=../2', '1.jpg'],
  ['https://a/..', ''],
  ['https://a/%2e%2e', ''],
  ['1.jpg', ''],
])('%s is kept as "%s"', (address, name) => {
  expect(fileNameOf(address)).toBe(name);
});
