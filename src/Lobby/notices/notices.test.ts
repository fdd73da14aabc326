/*
 * Checks when the lobby asks for notices and what the player then gets to see. lobbyWithNotices
 * builds the scene, resets the shared global data and sends the first request; a test then plays
 * the server through answer and looks at the message, the red point and the layer. The stored
 * notice day decides whether HttpGetNotice asks, so tests set it back to 0 to get another request
 * on the same day.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { g_the_global_data, SCENE_GAME, SCENE_ROOM } from '../../base/class_global_data';
import { Node } from '../../engine';
import { visitInLobby } from '../testing/visitInLobby';
import { NoticeLayer } from './NoticeLayer';
import { noticeLayer } from './NoticeLayer.prefab';

afterEach(() => vi.restoreAllMocks());

const today = g_the_global_data.get_day();
const page = 'NoticeLayer/panel/pages/page';

/**
 * The global data outlives a test, so the scene, the hide list and the notice day are set before
 * the request. With the default of 0 the stored day differs from today and HttpGetNotice asks;
 * with today it sends nothing.
 */
function lobbyWithNotices(lastAsked = 0) {
  const hint = new Node();
  hint.active = false;
  const visit = visitInLobby(noticeLayer, { noticeHint: hint }, { _int_experience: 5 });
  g_the_global_data.set_curr_scene(SCENE_ROOM);
  g_the_global_data.m_MapHideList.clear();
  g_the_global_data.set_notice_day(lastAsked);
  const layer = visit.scene.child('NoticeLayer').getComponent(NoticeLayer)!;
  layer.HttpGetNotice();
  return { ...visit, layer, hint };
}

const notice = (id: number, type: number) => ({
  rescode: 0,
  resdata: { id, type, title: `标题${id}`, content: '内容' },
});

// A stored day later than today counts as stale too. Otherwise a clock that once ran 300 days
// ahead would silence the notices until that day.
test('notices are asked for once a day, also after days when the clock was wrong', () => {
  expect(lobbyWithNotices(today - 1).hasAsked()).toBe(true);
  expect(lobbyWithNotices(today).hasAsked()).toBe(false);
  expect(lobbyWithNotices(today + 300).hasAsked()).toBe(true);
});

// Among these replies, those with rescode 0 and a resdata field store today as the notice day.
// isNew defaults to isKept, so only the answers without a notice state it: they count as answered,
// yet leave the red point off.
test.each<
  [what: string, reply: object | string, flag: number, told: string, isKept: boolean, isNew?: boolean]
>([
  ['no answer', '', 3, '获取公告信息失败...3', false],
  ['nonsense', '<html>', 0, '解析公告信息失败...', false],
  ['a refusal', { rescode: 7, resmsg: '维护中' }, 0, '维护中7', false],
  ['nothing inside', { rescode: 0 }, 0, '解析公告信息时发生错误...', false],
  ['a quiet notice', notice(5, 0), 0, '', true],
  ['a day without notices', { rescode: 0, resdata: [] }, 0, '', true, false],
  ['a day without any', { rescode: 0, resdata: {} }, 0, '', true, false],
  ['a day with none', { rescode: 0, resdata: null }, 0, '', true, false],
])(
  '%s: the next start asks again unless the server has answered',
  (_, reply, flag, told, isKept, isNew = isKept) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const visit = lobbyWithNotices();
    visit.answer(reply, flag);
    expect([visit.told(), g_the_global_data.get_notice_day() === today]).toEqual([told, isKept]);
    expect([visit.visible('NoticeLayer'), visit.hint.active]).toEqual([false, isNew]);
  },
);

test('a notice that matters opens by itself, once; the others wait behind the red point', () => {
  const visit = lobbyWithNotices();
  visit.answer(notice(5, 0));
  // The kept answer has stored today, so this call asks nothing; the next one asks because the day
  // is set back first.
  visit.layer.HttpGetNotice();
  g_the_global_data.set_notice_day(0);
  visit.layer.HttpGetNotice();
  visit.answer(notice(6, 1));
  expect([visit.text(`${page}/view/text/title`), visit.hint.active]).toEqual(['标题6', false]);
  visit.tap('NoticeLayer/panel/close');
  visit.run(0.3);
  g_the_global_data.set_notice_day(0);
  visit.layer.HttpGetNotice();
  visit.answer(notice(6, 1));
  // Three answers leave two notices: the second one with id 6 is neither added again nor opened
  // again.
  expect([visit.visible('NoticeLayer'), visit.layer.m_vecNotice.length]).toEqual([false, 2]);
});

test('a notice without a title has none', () => {
  const visit = lobbyWithNotices();
  visit.answer({ rescode: 0, resdata: { id: 7, type: 1, title: null, content: '内容' } });
  expect(visit.text(`${page}/view/text/title`)).toBe('');
});

test('a notice that could not be had at the start comes as soon as the player looks for it', () => {
  const visit = lobbyWithNotices();
  visit.answer('', 1);
  visit.ok();
  visit.layer.setVisible(true);
  visit.run(0.3);
  visit.answer(notice(5, 0));
  expect([visit.text(`${page}/view/text/title`), visit.hint.active]).toEqual(['标题5', false]);
});

test('an answer that comes at a table is left for the next visit of the lobby', () => {
  const visit = lobbyWithNotices();
  // The scene changes while the request is under way. In the lobby the same answer would be told
  // as a failure.
  g_the_global_data.set_curr_scene(SCENE_GAME);
  visit.answer('', 3);
  expect(visit.told()).toBe('');
});

test('without a notice the newest page says so, and the others have their texts', () => {
  const visit = lobbyWithNotices(today);
  // Has to come after lobbyWithNotices, which clears the list.
  g_the_global_data.m_MapHideList.add(311, 6);
  visit.layer.setVisible(true);
  visit.run(0.3);
  expect([visit.text(`${page}/state/line`), visit.visible('NoticeLayer/panel/tabs/fish')]).toEqual([
    '暂无公告',
    false,
  ]);
  visit.tap('NoticeLayer/panel/tabs/health');
  expect([visit.text(`${page}/view/text/title`), visit.visible(`${page}/state`)]).toEqual([
    '防沉迷公告',
    false,
  ]);
});
