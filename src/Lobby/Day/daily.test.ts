/*
 * Plays the server by hand for the rows of the daily panel: signing in, sharing, relief and trying
 * other games. A case opens a lobby through lobbyOf, lets a row send its request or taps its
 * button, feeds the reply with lobby.answer, and then compares messages, labels, gold and pending
 * requests. Replies have to be fed in the order in which the rows ask, because a claim that fails
 * leads to a question about its outcome, which needs an answer of its own. The rows keep part of
 * their state in g_the_global_data, so cases that depend on the day of sharing or on the mission
 * set it first.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { g_the_global_data, SCENE_ROOM } from '../../base/class_global_data';
import type { WebHandler } from '../../base/gate/gate';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { Node } from '../../engine';
import { hosts } from '../../platform/hosts';
import type { PlatformName } from '../../platform/profile';
import { visitInLobby } from '../testing/visitInLobby';
import { DayMissionLayer } from './DayMissionLayer';
import { dayMissionLayer } from './DayMissionLayer.prefab';
import { GameMissionNode } from './GameMissionNode';

// Undoes the spies on the gate, the clock and the console. Plain assignments, such as those on
// hosts.miniGame, and stubbed globals are not undone by this.
afterEach(() => vi.restoreAllMocks());

const sign = 'DayMissionLayer/panel/SignNode';
const missions = 'DayMissionLayer/panel/missions/content';
const ok = (resdata: object) => ({ rescode: 0, resdata });
/**
 * One amount for each step of a run of days. The index stops at the last step, so seven days in a
 * row still read 8000.
 */
const gold = [1000, 2000, 3000, 5000, 8000];

/**
 * The 500 gold owned by default lies below the relief limit of 2000 that DiBaoNode starts with, so
 * relief is on offer, and a single reward of 2000 shows as 2500.
 */
function lobbyOf(platform: PlatformName = 'browser', owned = 500) {
  const hint = new Node();
  // Starts hidden, so that a visible hint can only come from the panel.
  hint.active = false;
  const lobby = { dayHint: hint, bar: { entries: [] } as never };
  const visit = visitInLobby(dayMissionLayer, lobby, { _long_gold: owned }, platform);
  g_the_global_data.set_curr_scene(SCENE_ROOM);
  // The flag is global. If it were left over as true, WXShareNode could send a claim for a share
  // that the case never made.
  g_the_global_data.m_bIsWXShareSuccess = false;
  // Keeps the call from reaching the gate and lets the cases count how often it is made.
  vi.spyOn(g_the_web_socket, 'refreshUserData').mockImplementation(() => {});
  const panel = visit.scene.child('DayMissionLayer').getComponent(DayMissionLayer)!;
  return { ...visit, hint, panel };
}

/**
 * Gives a lobby whose server has told that today is still to be signed, after the given number of
 * days in a row.
 */
function unsigned(days = 0) {
  const lobby = lobbyOf();
  lobby.panel.m_pSignNode.HttpGetSignInfo();
  lobby.answer(ok({ sign_today: 0, sign_count: days, gold }));
  return lobby;
}

// The count includes today once it is signed, so the same index serves both texts: 2 days with
// today signed read gold[2], which is 3000 for tomorrow, while 4 days without today read gold[4],
// which is 8000 for today.
test.each([
  [0, 0, '您已连续签到0天', '今日签到可获得1000金币'],
  [2, 1, '您已连续签到2天', '明日签到可获得3000金币'],
  [4, 0, '您已连续签到4天', '今日签到可获得8000金币'],
  [7, 1, '您已连续签到7天', '明日签到可获得8000金币'],
])('%i days in a row, signed today %i', (days, sign_today, first, second) => {
  const lobby = lobbyOf();
  lobby.panel.m_pSignNode.HttpGetSignInfo();
  lobby.answer(ok({ sign_today, sign_count: days, gold }));
  expect(lobby.visible(sign), 'opens by itself while there is something to sign for').toBe(!sign_today);
  expect(lobby.hint.active).toBe(!sign_today);
  lobby.panel.ShowLayer(true);
  lobby.run(0.3);
  expect([lobby.text(`${sign}/days`), lobby.text(`${sign}/gold`)]).toEqual([first, second]);
  expect(lobby.visible(`${sign}/ButtonDo`)).toBe(!sign_today);
});

test('a second tap before the answer asks nothing; the gate is asked for the gold', () => {
  const lobby = unsigned(1);
  lobby.tap(`${sign}/ButtonDo`);
  expect(lobby.panel.m_pSignNode.m_pButtonDo.interactable).toBe(false);
  lobby.answer(ok({ changegold: 2000 }));
  expect([lobby.told(), lobby.hasAsked(), lobby.visible(`${sign}/ButtonDo`)]).toEqual([
    '签到成功，获得2000金币',
    false,
    false,
  ]);
  expect(g_the_web_socket.refreshUserData).toHaveBeenCalledOnce();
});

test('a day that was signed elsewhere: the player reads it, and the row shows it', () => {
  const lobby = unsigned();
  lobby.tap(`${sign}/ButtonDo`);
  lobby.answer({ rescode: 1, resmsg: '今天已经签到过了' });
  expect(lobby.told()).toBe('今天已经签到过了');
  // Answers the question that the deal asks after the refusal. The refusal alone does not mark the
  // day as signed; sign_today does, and that hides the button.
  lobby.answer(ok({ sign_today: 1, sign_count: 1, gold }));
  expect(lobby.visible(`${sign}/ButtonDo`)).toBe(false);
});

// Each row has its own guard against a repeated reply. Signing looks at m_bSignToday, sharing at
// the day noted on the device, and relief at isPaid, which is cleared only when timesStart
// changes: it goes from 0 to 1 with the first reply and stays at 1 with the second. Only a
// signature adds to the days.
test.each<[what: string, answer: object, take: (panel: DayMissionLayer) => WebHandler, days: number]>([
  ['a signature', { changegold: 2000 }, ({ m_pSignNode: row }) => row.on_http_dosign.bind(row), 2],
  ['a share', { changegold: 2000 }, ({ m_pWXShareNode: row }) => row.on_http_doshare.bind(row), 1],
  [
    'relief',
    { changegold: 2000, timesStart: 1 },
    ({ m_pDiBaoNode: row }) => row.on_http_dibaoinfo.bind(row),
    1,
  ],
])('%s that the server tells twice, and unasked, counts once', (_, answer, take, days) => {
  const lobby = unsigned(1);
  // Puts the last shared reward on yesterday. If today were noted, on_http_doshare would drop even
  // the first reply.
  g_the_global_data.set_share_day(g_the_global_data.get_day() - 1);
  const reply = { flag: 0, result: JSON.stringify(ok(answer)), tag: '' };
  // Calls the handler directly, so no claim is open when the replies come.
  for (const _ of ['told', 'told again']) take(lobby.panel)(null, reply);
  expect([lobby.text(`${sign}/days`), g_the_global_data.get_self_gold()]).toEqual([
    `您已连续签到${days}天`,
    2500,
  ]);
});

test('when the lobby has asked in vain, the panel asks again, and a signature in between counts', () => {
  const lobby = lobbyOf();
  lobby.panel.m_pSignNode.HttpGetSignInfo();
  lobby.answer('', 1);
  lobby.ok();
  lobby.panel.ShowLayer(true);
  lobby.run(0.3);
  lobby.answer('', 1);
  lobby.ok();
  lobby.tap(`${sign}/ButtonDo`);
  // The number of days is still -1 here, so booking the signature does not count it up. It does
  // ask the server again, because the failed question has left askedFor empty.
  lobby.answer(ok({ changegold: 3000 }));
  // Three days with today signed point to gold[3], the 5000 for tomorrow.
  lobby.answer(ok({ sign_today: 1, sign_count: 3, gold }));
  expect([lobby.text(`${sign}/days`), lobby.text(`${sign}/gold`)]).toEqual([
    '您已连续签到3天',
    '明日签到可获得5000金币',
  ]);
});

test('who stays in the lobby past midnight can sign again', () => {
  const lobby = lobbyOf();
  lobby.panel.m_pSignNode.HttpGetSignInfo();
  lobby.answer(ok({ sign_today: 1, sign_count: 1, gold }));
  lobby.panel.ShowLayer(true);
  lobby.run(0.3);
  expect(lobby.hasAsked()).toBe(false);
  lobby.panel.ShowLayer(false);
  lobby.run(0.3);
  // No real date has a 32nd day, so the user's day differs from the one in askedFor whenever the
  // case runs.
  vi.spyOn(Date.prototype, 'getDate').mockReturnValue(32);
  lobby.panel.ShowLayer(true);
  lobby.run(0.3);
  lobby.answer(ok({ sign_today: 0, sign_count: 1, gold }));
  // Nothing more is asked, because HttpGetSignInfo notes the new day before it sends. Otherwise
  // the update that follows each answer would ask again without end.
  expect([lobby.visible(`${sign}/ButtonDo`), lobby.hasAsked()]).toEqual([true, false]);
});

test('gold that is no number leaves the truth to the next question', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const lobby = unsigned();
  lobby.tap(`${sign}/ButtonDo`);
  lobby.answer(ok({}));
  lobby.answer(ok({ sign_today: 0, sign_count: 0, gold }));
  // The claim shares this text with the question: signFailures takes its words for bad fields from
  // infoFailures.
  expect(lobby.told()).toBe('解析签到信息时发生错误...');
});

test('sharing is rewarded at the next visit of the lobby, once a day', () => {
  const lobby = lobbyOf('ios');
  const { m_pWXShareNode: row } = lobby.panel;
  g_the_global_data.set_share_day(0);
  row.HttpGetShareInfo();
  expect(lobby.asked()).toContain('share=1');
  lobby.answer(ok({ share_today: 0, gold: 1000 }));
  lobby.panel.ShowLayer(true);
  lobby.run(0.3);
  lobby.tap(`${missions}/WXShareNode/ButtonShare`);
  expect(lobby.hasAsked()).toBe(false);
  const comeBack = () => {
    // Browsers load the page again meanwhile, so only what the device keeps is still known.
    g_the_global_data.init();
    row.HttpGetShareInfo();
  };
  comeBack();
  // The refusal ends in its code, 9, because shareFailures names no way of its own to word
  // refusals, unlike the failures for signing in.
  for (const [reply, flag, told] of [
    ['', 1, '分享失败(1)'],
    [{ rescode: 9, resmsg: '系统繁忙' }, 0, '系统繁忙9'],
    ['<html>', 0, '解析分享失败...(0)'],
  ] as const) {
    lobby.answer(reply, flag);
    // Answers the question about the outcome. It says that there was no reward, which sets the
    // noted day to yesterday, so the next visit can claim without asking first.
    lobby.answer(ok({ share_today: 0, gold: 1000 }));
    expect([lobby.told(), lobby.hasAsked()]).toEqual([told, false]);
    comeBack();
    expect(lobby.hasAsked(), 'only what was not answered is asked for again').toBe(flag !== 0);
    // After a lost answer the visit has already sent the claim again, and the next turn answers
    // it. After a refusal or an unreadable reply the player has to share anew; the last such turn
    // leaves open the claim that is paid below.
    if (flag) continue;
    lobby.ok();
    lobby.panel.ShowLayer(true);
    lobby.run(0.3);
    lobby.tap(`${missions}/WXShareNode/ButtonShare`);
    lobby.ok();
    comeBack();
  }
  lobby.answer(ok({ changegold: 1000 }));
  expect(lobby.told()).toBe('分享成功，获得 1000 金币');
  comeBack();
  expect(lobby.hasAsked()).toBe(false);

  lobby.ok();
  const share = () => {
    lobby.panel.ShowLayer(true);
    lobby.run(0.3);
    lobby.tap(`${missions}/WXShareNode/ButtonShare`);
    expect(lobby.told()).toBe('复制成功');
    lobby.ok();
    return g_the_global_data.get_share_today();
  };
  expect(share()).toBe(0);
  // The argument is worked out after the spy is in place but before it has a fixed value, so it
  // still gets the real day.
  vi.spyOn(g_the_global_data, 'get_day').mockReturnValue(g_the_global_data.get_day() + 1);
  expect(share(), 'past midnight, in the same lobby').toBe(1);
});

test.each([true, false])('a browser that has copied the address (%s) has shared it', (isCopied) => {
  const lobby = lobbyOf();
  const field = { style: {}, select() {}, setSelectionRange() {}, remove() {} };
  const page = { createElement: () => field, body: { append() {} }, execCommand: () => isCopied };
  vi.stubGlobal('document', page);
  vi.stubGlobal('navigator', { userAgent: '' });
  g_the_global_data.HTTP_H5_SHARE_URL = 'https://play.example';
  lobby.panel.m_pWXShareNode.onclickevent(null, 'invite');
  // Has to be done here, since restoring the spies leaves stubbed globals alone, and before the
  // check, so that a failing one does not leave them behind.
  vi.unstubAllGlobals();
  expect(g_the_global_data.m_bIsWXShareSuccess).toBe(isCopied);
});

// The row counts a film that ends with undefined as seen, and one that ends with false as left too
// early. A rejection makes it call once more; the second rejection becomes null, which gives the
// message that there is no film.
test.each<[end: string, film: () => Promise<unknown>, isPaid: boolean, said: string]>([
  ['was seen to its end', async () => true, true, '低保领取成功，获得2000金币'],
  ['ended without a word on that', async () => undefined, true, '低保领取成功，获得2000金币'],
  ['was left', async () => false, false, '观看时间未达到要求，领取低保失败'],
  ['is not there', () => Promise.reject(new Error('none to show')), false, '暂时没有视频，请稍后再试'],
])('relief after a film that %s', async (_, film, isPaid, said) => {
  const lobby = lobbyOf('minigame');
  const toasts = vi.fn();
  Object.assign(hosts.miniGame, { showToast: toasts, showFilm: film });
  lobby.panel.ShowLayer(true);
  lobby.run(0.3);
  await lobby.panel.m_pDiBaoNode.OnClickButtonDo();
  expect(lobby.hasAsked()).toBe(isPaid);
  // Three claims of three are used up, so the button gives way to the mark that the row is done.
  if (isPaid) lobby.answer(ok({ timesStart: 3, changegold: 2000 }));
  expect(toasts).toHaveBeenCalledWith(said, 2000);
  expect(lobby.visible(`${missions}/DiBaoNode/done`)).toBe(isPaid);
});

test('what is null or empty in an answer about relief changes nothing, and hides nothing of the rest', () => {
  const lobby = lobbyOf('minigame');
  const { m_pDiBaoNode: row } = lobby.panel;
  const toasts = vi.fn();
  Object.assign(hosts.miniGame, { showToast: toasts });
  lobby.panel.ShowLayer(true);
  row.HttpDoDiBao();
  // Each of these turns into blank text, even the empty list, so the row keeps its old value
  // instead of reading a zero. The count below comes as text and is still read as 1.
  const empty = { gzhStatus: null, timesTotal: '', gold: null, goldlimit: ' ', gzhGiftBag: [] };
  lobby.answer(ok({ ...empty, timesStart: '1', changegold: 2000 }));
  expect([row.m_pTextLine.text, row.m_pTextInfo.text]).toEqual(['低于2000送2000金币，每日3次', '(1/3)']);
  expect(toasts).toHaveBeenCalledWith('低保领取成功，获得2000金币', 2000);
  expect([g_the_global_data.get_self_gold(), lobby.hasAsked()]).toEqual([2500, false]);
});

test.each<[how: string, reply: object | string, flag: number, message: string]>([
  ['says nothing', '', 1, '获取低保信息失败(1)'],
  ['answers with a page', '<html>', 0, '解析低保信息失败...'],
  ['refuses everything', { rescode: 500, resmsg: '服务维护中' }, 0, '服务维护中'],
])(
  'relief whose service %s: one message for each claim, and the gold once the service is back',
  (...down) => {
    const [, reply, flag, message] = down;
    const lobby = lobbyOf('minigame');
    const { m_pDiBaoNode: row } = lobby.panel;
    const toasts = vi.fn();
    Object.assign(hosts.miniGame, { showToast: toasts });
    /** All that the player reads until the last request has failed. */
    const read = () => {
      const messages: string[] = [];
      // The limit of 20 steps ends the loop if a failing row should keep asking.
      for (let steps = 0; (lobby.told() || lobby.hasAsked()) && steps < 20; steps++) {
        if (!lobby.told()) lobby.answer(reply, flag);
        else {
          messages.push(lobby.told());
          lobby.ok();
        }
      }
      return messages;
    };
    const open = () => {
      lobby.panel.ShowLayer(false);
      lobby.run(0.3);
      lobby.panel.ShowLayer(true);
      lobby.run(0.3);
    };
    row.HttpGetDiBaoInfo();
    expect(read()).toEqual([message]);
    // In the turns with true, the claim goes out while the question from opening the panel is
    // still unanswered; in the other turn that question fails first. Either way the player reads
    // one message.
    for (const isAtOnce of [true, false, true]) {
      open();
      // The row is still marked as having warned since the last failure, so this question fails
      // silently. The claim that follows clears the mark.
      if (!isAtOnce) expect(read()).toEqual([]);
      row.HttpDoDiBao();
      expect(read()).toEqual([message]);
    }
    open();
    const state = { gold: 2000, goldlimit: 2000, timesTotal: 3, timesStart: 0 };
    lobby.answer(ok(state));
    // The player did not claim again after the last failure, so the answer sends no claim by
    // itself. It does unlock the button, as 500 lies below 2000.
    expect([lobby.told(), lobby.hasAsked(), row.m_pDiBaoButton.interactable]).toEqual(['', false, true]);
    row.HttpDoDiBao();
    lobby.answer(ok({ ...state, timesStart: 1, changegold: 2000 }));
    expect([toasts.mock.calls.length, g_the_global_data.get_self_gold()]).toEqual([1, 2500]);
  },
);

// The first claim foretells a count of 1. If the server then tells 0, that claim brought nothing
// and the row sends the new one; if it tells 1, the lost claim had paid, and claiming again would
// take a second relief.
test.each<[timesStart: number, isAskedAgain: boolean]>([
  [0, true],
  [1, false],
])(
  'a claim after one without an answer brings the gold as soon as the service is back; it had paid %i',
  (...paid) => {
    const [timesStart, isAskedAgain] = paid;
    const lobby = lobbyOf('minigame');
    const { m_pDiBaoNode: row } = lobby.panel;
    const toasts = vi.fn();
    Object.assign(hosts.miniGame, { showToast: toasts });
    row.HttpDoDiBao();
    for (const _ of ['the claim', 'the question']) lobby.answer('', 1);
    lobby.ok();
    // Sends a question and no claim yet, because the outcome of the first claim is still open.
    row.HttpDoDiBao();
    lobby.answer(ok({ timesStart, goldlimit: 2000 }));
    expect([lobby.told(), lobby.hasAsked()]).toEqual(['', isAskedAgain]);
    if (isAskedAgain) lobby.answer(ok({ timesStart: 1, changegold: 2000 }));
    expect([toasts.mock.calls.length, g_the_global_data.get_self_gold()]).toEqual([1, 2500]);
  },
);

// The gold is booked if the later count is exactly one above the count known before the claim: 1
// and then 2 turn 500 into 2500.
test.each<[before: number | null, after: number, owned: number]>([
  [0, 0, 500],
  [1, 2, 2500],
  // A new day has begun.
  [1, 0, 500],
  // The player may have had it before the service went down.
  [null, 1, 500],
])('a claim of relief gets no answer after %s times; with %i told later the player owns %i', (...counts) => {
  const [before, after, owned] = counts;
  const lobby = lobbyOf('minigame');
  const { m_pDiBaoNode: row } = lobby.panel;
  row.HttpGetDiBaoInfo();
  if (before === null) lobby.answer('', 1);
  else lobby.answer(ok({ timesStart: before }));
  if (lobby.told()) lobby.ok();
  row.HttpDoDiBao();
  lobby.answer('', 1);
  lobby.answer(ok({ timesStart: after }));
  expect(g_the_global_data.get_self_gold()).toBe(owned);
  // Read from the message and not from the table: whenever the player is told to check, the gate
  // must have been asked once for the true gold, and otherwise not at all.
  const isUnknown = lobby.told().includes('请核对');
  expect(g_the_web_socket.refreshUserData).toHaveBeenCalledTimes(isUnknown ? 1 : 0);
});

test('relief can be had as soon as the server has told a limit above what the player owns', () => {
  const lobby = lobbyOf('minigame', 2500);
  const { m_pDiBaoNode: row } = lobby.panel;
  row.HttpGetDiBaoInfo();
  lobby.answer('', 1);
  lobby.ok();
  expect(lobby.hasAsked(), 'not before the panel opens').toBe(false);
  lobby.panel.ShowLayer(true);
  expect(row.m_pDiBaoButton.interactable).toBe(false);
  // The player owns 2500, which is above the starting limit of 2000 but below 3000, so this answer
  // is what unlocks the button.
  lobby.answer(ok({ goldlimit: 3000, timesStart: 0 }));
  expect(row.m_pDiBaoButton.interactable).toBe(true);
});

test.each([
  [async () => true, 7, false],
  [async () => false, 0, true],
  [() => Promise.reject(new Error('not installed')), 0, true],
])('only what the messenger has opened counts: %o', async (open, mission, isPanelOpen) => {
  const lobby = lobbyOf('minigame');
  // The same outcome serves both ways out of the game, the one to another program and the one
  // behind the gzh button.
  Object.assign(hosts.miniGame, { openProgram: open, openSupport: open });
  g_the_global_data.set_mission_id(0);
  lobby.panel.HttpGetGameList();
  lobby.answer(ok([{ id: 7, name: '拼图', desc: '', ext: '{}' }]));
  lobby.panel.ShowLayer(true);
  lobby.run(0.3);
  await lobby.panel.content.child('7').getComponent(GameMissionNode)!.OnClickPlay();
  await lobby.panel.OnClickEvent(null, 'gzh');
  lobby.run(0.5);
  // A mission of 0 means that nothing is to be reported. The panel closes only if the messenger
  // has really opened something.
  expect([g_the_global_data.get_mission_id(), lobby.panel.node.active]).toEqual([mission, isPanelOpen]);
});

test('a game that was tried brings its reward, and stands there once', () => {
  const lobby = lobbyOf('minigame');
  // Stands for a game opened during an earlier visit; the list of games then makes its row report
  // the task.
  g_the_global_data.set_mission_id(7);
  const games = ok([{ id: 7, name: '拼图', desc: '', ext: '{"noaward":0}' }]);
  lobby.panel.HttpGetGameList();
  lobby.answer(games);
  expect(lobby.asked()).toContain('/recommend/upGameTask');
  lobby.answer(ok({ changegold: 300 }));
  lobby.panel.HttpGetGameList();
  // The paid report has set the mission back to 0, so the same list brings no second report, and
  // its row replaces the old one instead of joining it.
  lobby.answer(games);
  const rows = lobby.panel.content.children.filter(({ name }) => name === '7');
  expect([lobby.told(), rows.length, g_the_global_data.get_mission_id()]).toEqual([
    '任务完成，获得300金币',
    1,
    0,
  ]);
});
