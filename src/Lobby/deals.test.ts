/*
 * Plays the lobby's deals, such as gifts, exchanges and changes of the profile, against a server
 * whose answers the test decides. The table `deals` tells how a panel is opened and pressed and
 * what the server says; `begin` turns one entry into a visit with verbs such as press, answer,
 * lose and prove. The tests use these verbs in different orders and check that a deal is sent
 * once, that its end is told truthfully even if the answer gets lost, and that the balances stay
 * right. Global data and the socket are shared, so a new visit begins with the same balances
 * again.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { g_the_global_data, SCENE_ROOM } from '../base/class_global_data';
import { USER_RIGHT_BINDMOBILE } from '../base/facts/lobbyEnums';
import type { WebReply } from '../base/gate/gate';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { expectPurchase, outcomeOfPurchase } from '../base/payment/expectedPurchase';
import { goldPack } from '../base/payment/Product';
import { NOT_SENT, REFUSED } from '../base/socket/texts';
import type { Component, ComponentClass, NodeData } from '../engine';
import { SettingLayer } from '../Public/settings/SettingLayer';
import { settingLayer } from '../Public/settings/SettingLayer.prefab';
import { tell } from '../Public/speech';
import { hosts } from '../platform/hosts';
import type { PlatformName } from '../platform/profile';
import { DayMissionLayer } from './Day/DayMissionLayer';
import { dayMissionLayer } from './Day/DayMissionLayer.prefab';
import { MissionLayer } from './exchange/MissionLayer';
import { missionLayer } from './exchange/MissionLayer.prefab';
import { SellLayer } from './market/SellLayer';
import { sellLayer } from './market/SellLayer.prefab';
import { PromoteLayer } from './Promote/PromoteLayer';
import { promoteLayer } from './Promote/PromoteLayer.prefab';
import { Diamond2GoldLayer } from './pay/Diamond2GoldLayer';
import { diamond2GoldLayer } from './pay/Diamond2GoldLayer.prefab';
import { RankLayer } from './ranks/RankLayer';
import { rankLayer } from './ranks/RankLayer.prefab';
import { visitInLobby } from './testing/visitInLobby';

// Takes back spies such as the one on checkLine, so that none of them reaches into the next test.
afterEach(() => vi.restoreAllMocks());

type Visit = ReturnType<typeof visitInLobby>;

/**
 * What it takes to play one deal. An entry has either `command` or `data`, and this choice decides
 * in `begin` whether the gate or a web service answers.
 */
interface Case<Panel extends Component> {
  /**
   * The node data to build, and the class by which `begin` finds the component in it.
   */
  panel: [NodeData, ComponentClass<Panel>];
  platform?: PlatformName;
  /** Opens the panel, up to the button that makes the deal. */
  open(panel: Panel, visit: Visit): void;
  /**
   * Some tests call this twice in one visit, so it must be able to start a second deal as well.
   */
  press(panel: Panel, visit: Visit): void;
  /** The gate's command that makes the deal, or the data of a web service's answer. */
  command?: string;
  /**
   * An empty object counts, too: `begin` only asks whether there is one.
   */
  data?: object;
  /** Takes that answer. */
  take?(panel: Panel, reply: WebReply): void;
  /** What the server says when it is asked again: a message of the gate, or data of a web service. */
  state(isMade: boolean): { cmd: string } | { data: object };
  /**
   * What the player reads when the server, asked again, shows that the deal was made, or below,
   * that it was not.
   */
  made: string;
  failed: string;
}

/** Checks the types of a case, and forgets its panel's. */
const deal = <Panel extends Component>(one: Case<Panel>) => one as unknown as Case<Component>;

/**
 * The first amount equals the `changegold` in the signature's answer, so a deal proved later
 * yields the same 1000 gold as one answered directly.
 */
const gold = [1000, 2000, 3000, 5000, 8000];
const signed = (isMade: boolean) => ({ sign_today: Number(isMade), sign_count: Number(isMade), gold });
const shared = (isMade: boolean) => ({ share_today: Number(isMade), gold: 1000 });
const relieved = (isMade: boolean) => ({ timesStart: Number(isMade), timesTotal: 3, goldlimit: 2000 });
const awardCnf = { gold: 10_000, diamonds: 5, bindGold: 3000, promoterGold: 2000, gameNum: 10 };
/**
 * An `awardGold` of 0 stands for an award already taken, and an `introducer` of 0 for a user who
 * has no referrer yet.
 */
const referral = (awardGold: number, introducer: number) => ({
  ...{ awardGold, awardDiamonds: 0, sendGold: 0, sendDiamonds: 0, userNum: 1 },
  ...{ introducer, awardCnf },
});
/**
 * Fields that a test does not pass are missing from the message, which is how the gate leaves a
 * balance untold.
 */
const balances = (userdata: object) => ({ cmd: 'userdata', userdata });
const card = (friendinfo: object) => ({
  cmd: 'finfo',
  rescode: 0,
  friendinfo: { userid: 1001, ...friendinfo },
});
/**
 * The flag is 0 while the week's award can still be fetched, and 1 afterwards.
 */
const ranking = (flag: number) => ({
  ...{ cmd: 'rankweek', all: 1, page: 0, selfrank: 1, selfgold: 900 },
  ranklist: [{ userid: 1001, head: 1, sex: 1, nick: '清风', gold: 900, flag }],
});
/**
 * The server's own words get lost together with its answer, so deals made by a command are then
 * told in these general ones.
 */
const byBalance = { made: '刚才的操作已经完成', failed: '刚才的操作没有完成，您可以重试' };

const deals: Record<string, Case<Component>> = {
  'a signature': deal({
    panel: [dayMissionLayer, DayMissionLayer],
    // The panel first learns that today's signature is still open; only then does the press
    // follow.
    open({ m_pSignNode }, visit) {
      m_pSignNode.HttpGetSignInfo();
      visit.answer({ rescode: 0, resdata: signed(false) });
    },
    press: ({ m_pSignNode }) => m_pSignNode.OnClickButtonDo(),
    data: { changegold: 1000 },
    take: ({ m_pSignNode }, reply) => m_pSignNode.on_http_dosign(null, reply),
    state: (isMade) => ({ data: signed(isMade) }),
    made: '签到成功，获得1000金币',
    failed: '签到失败(1)',
  }),
  'a share': deal({
    panel: [dayMissionLayer, DayMissionLayer],
    // Dates the last share to the day before, so that today's is still to come.
    open: () => g_the_global_data.set_share_day(g_the_global_data.get_day() - 1),
    press: ({ m_pWXShareNode }) => m_pWXShareNode.HttpDoShare(),
    data: { changegold: 1000 },
    take: ({ m_pWXShareNode }, reply) => m_pWXShareNode.on_http_doshare(null, reply),
    state: (isMade) => ({ data: shared(isMade) }),
    made: '分享成功，获得 1000 金币',
    failed: '分享失败(1)',
  }),
  relief: deal({
    panel: [dayMissionLayer, DayMissionLayer],
    platform: 'minigame',
    open() {},
    press: ({ m_pDiBaoNode }) => m_pDiBaoNode.HttpDoDiBao(),
    data: { timesStart: 1, changegold: 2000 },
    take: ({ m_pDiBaoNode }, reply) => m_pDiBaoNode.on_http_dibaoinfo(null, reply),
    state: (isMade) => ({ data: relieved(isMade) }),
    made: '低保领取成功，获得2000金币',
    failed: '获取低保信息失败(1)',
  }),
  'an award': deal({
    panel: [promoteLayer, PromoteLayer],
    open(panel, visit) {
      panel.show();
      visit.answer({ rescode: 0, resdata: referral(2000, 0) });
    },
    press: (panel) => panel.getAward(),
    data: {},
    take: (panel, reply) => panel.on_http_get_promote_award(null, reply),
    state: (isMade) => ({ data: referral(isMade ? 0 : 2000, 0) }),
    made: '领奖成功',
    failed: '获取领奖回馈失败(1)',
  }),
  'a referrer': deal({
    panel: [promoteLayer, PromoteLayer],
    open() {},
    press: (panel) => panel.verifyPromote(1002),
    data: {},
    take: (panel, reply) => panel.on_http_verify_promote_num(null, reply),
    state: (isMade) => ({ data: referral(0, isMade ? 1002 : 0) }),
    made: '推广验证成功',
    failed: '获取推广验证回馈失败(1)',
  }),
  'diamonds for gold': deal({
    panel: [diamond2GoldLayer, Diamond2GoldLayer],
    open(panel) {
      panel.ShowLayer(true);
      panel.diamonds.text = '12';
    },
    press: (panel) => panel.OnClickOK(),
    data: {},
    // 30 diamonds less the 12 typed in leave 18. The 60000 gold in the text are 5000 for each
    // diamond.
    state: (isMade) => balances({ diamond: isMade ? 18 : 30 }),
    made: '兑换成功，获得60000金币',
    failed: '兑换没有成功(1)，请重试',
  }),
  'a new name': deal({
    panel: [settingLayer, SettingLayer],
    open(settings) {
      settings.ShowLayer(true);
      settings.m_pInfoEditLayer.ShowLayer(true);
    },
    // Types the name that the profile does not have at the moment, so that a second press is a
    // real change again.
    press({ m_pInfoEditLayer: profile }) {
      profile.m_pTxtNick.text = profile.m_strNickName === '明月' ? '清风' : '明月';
      profile.on_edit_ok();
    },
    data: {},
    // The proof is the name on the own card: the one typed first if the deal was made, otherwise
    // none.
    state: (isMade) => card({ nick: isMade ? '明月' : '' }),
    made: '修改信息成功,点击确定重新登录',
    failed: '获取修改回馈失败(1)',
  }),
  'a bound phone': deal({
    panel: [settingLayer, SettingLayer],
    open(settings) {
      const { m_pBindMobileLayer: form } = settings;
      settings.ShowLayer(true);
      form.ShowLayer();
      Object.assign(form.m_pTFMobile, { text: '13812345678' });
      Object.assign(form.m_pTFCode, { text: '123456' });
    },
    press: ({ m_pBindMobileLayer: form }) => form.OnClickOK(),
    data: {},
    state: (isMade) => card({ uright: isMade ? USER_RIGHT_BINDMOBILE : 0 }),
    made: '手机绑定成功',
    failed: '获取绑定手机回馈失败(1)',
  }),
  'vouchers for goods': deal({
    panel: [missionLayer, MissionLayer],
    open(panel, visit) {
      panel.ShowLayer(true);
      panel.m_pLoadingLayer.ShowLoading(false);
      visit.run(0.3);
    },
    press: (panel) => panel.SendMissionWSMessage('dhgift', -1, 100),
    command: 'dhgift',
    state: (isMade) => balances({ gift: isMade ? 10 : 20 }),
    ...byBalance,
  }),
  'an offer on the market': deal({
    panel: [sellLayer, SellLayer],
    open: (panel) => panel.show(),
    press: (panel) => panel.SendBuyWSMessage(7),
    command: 'buypm',
    state: (isMade) => balances({ ticket: isMade ? 5 : 2 }),
    ...byBalance,
  }),
  'the award of the week': deal({
    panel: [rankLayer, RankLayer],
    // The ranking goes straight to the panel's handler. It contains user 1001, whose row the press
    // below needs.
    open(panel, visit) {
      panel.show();
      panel.SwitchPage(2);
      visit.run(0.3);
      panel.OnWSMessage('rankweek', ranking(0));
    },
    press: (panel) => panel.m_pWeekWinLayer.own!.onClick(null, 'OnButtonGetAward'),
    command: 'getaward',
    state: (isMade) => ranking(Number(isMade)),
    ...byBalance,
  }),
};

/** Opens a panel before a gate whose answers, losses and news the test decides. */
function begin(name: string) {
  const {
    panel: data,
    platform,
    open,
    press,
    command: cmd,
    data: resdata,
    take,
    state,
    made,
    failed,
  } = deals[name];
  // The states in the table start from these balances. Not made means 30 diamonds, a gift of 20 or
  // 2 tickets, as here; made means 18, 10 or 5.
  const owned = { _long_gold: 500, _int_diamond: 30, _int_gift: 20, _int_ticket: 2 };
  const lobby = { dayHint: null, bar: { entries: [] } } as never;
  const visit = visitInLobby(data[0], lobby, owned, platform);
  // Toasts are spoken like other messages, so that read() finds them as well.
  Object.assign(hosts.miniGame, { showToast: (text: string) => tell(text) });
  g_the_global_data.set_curr_scene(SCENE_ROOM);
  const panel = visit.scene.getComponentBelow(data[1])!;
  open(panel, visit);
  // The message enters as text through the socket's own queue, so it takes the same way as in a
  // game. update(0) handles it without letting time pass for the socket, and the run gives the
  // screen time to react.
  const hear = (message: object) => {
    g_the_web_socket.m_qData.push_back(JSON.stringify(message));
    g_the_web_socket.update(0);
    visit.run(0.3);
  };
  const { calls: asked } = vi.mocked(g_the_web_socket.sendWeb).mock;
  // Leaves out what opening the panel has asked. The arrays are emptied in place because
  // requests() goes on reading these same two objects.
  asked.length = visit.said.length = 0;
  return {
    ...visit,
    panel: panel.node,
    made,
    failed,
    hear,
    press: () => press(panel, visit),
    /** How many requests the server has got since. */
    requests: () => asked.length + visit.said.length,
    news: (notice: object) => hear({ cmd: 'notice', notice }),
    answer() {
      if (resdata) return visit.answer({ rescode: 0, resdata });
      hear({ cmd, rescode: 0, resmsg: '恭喜' });
    },
    /** The server says that the deal is made, whether or not anybody has asked. */
    volunteer() {
      // The web handler is called directly with the answer as JSON text, past any request. This
      // needs a `take` in the entry unless the deal has a command.
      const result = JSON.stringify({ rescode: 0, resdata });
      if (resdata) take!(panel, { flag: 0, result, tag: '' });
      else hear({ cmd, rescode: 0, resmsg: '恭喜' });
      visit.run(0.3);
    },
    // The code 5 comes without a message, so the screen has to find words of its own.
    refuse: () => (resdata ? visit.answer({ rescode: 5 }) : hear({ cmd, rescode: 5 })),
    // A web request fails at once. On the gate simply nothing comes, and 21 seconds outlast the
    // wait for an answer.
    lose: () => (resdata ? visit.answer('', 1) : visit.run(21)),
    /** A new line takes the place of the last one. The balances come with it, unless they are the proof. */
    loseLine() {
      vi.mocked(g_the_web_socket.send).mockReturnValueOnce(true);
      g_the_web_socket.ConnectWS();
      // Only the kind of message matters here, so the argument makes no difference.
      const word = state(true);
      if (!('cmd' in word && word.cmd === 'userdata')) hear(balances({}));
    },
    /** Answers the question what has become of the deal. */
    prove(isMade: boolean) {
      const word = state(isMade);
      if ('cmd' in word) hear(word);
      else visit.answer({ rescode: 0, resdata: word.data });
    },
    // Confirms the message after reading it. A second call therefore gives an empty text unless
    // something new has been said.
    read() {
      const text = visit.told();
      if (text) visit.ok();
      return text;
    },
  };
}

const names = Object.keys(deals);

// News and answer both tell of the same gift. With a signature, 500 becomes 1500 through the news,
// and the 1000 in the answer must not make it 2500, whichever comes first.
test.each(names)('%s: pressed twice it happens once, and the gold is what the server says', (name) => {
  for (const isNewsFirst of [true, false]) {
    const visit = begin(name);
    for (const _ of ['press', 'press again']) visit.press();
    expect(visit.requests()).toBe(1);
    // Puts away whatever the second press may have caused, so that the next read gets the words of
    // the answer.
    visit.read();
    if (isNewsFirst) visit.news({ gold: 1500 });
    visit.answer();
    expect(visit.read()).not.toBe('');
    if (!isNewsFirst) visit.news({ gold: 1500 });
    expect(g_the_global_data.get_self_gold()).toBe(1500);
  }
});

// The new balances have to be worked out on this side: 500 + 60000 gold and 30 - 12 diamonds for
// the exchange. The answer to an award names no amount, so there the gold stays at 500.
test.each([
  ['a signature', 1500, 30],
  ['a share', 1500, 30],
  ['relief', 2500, 30],
  ['diamonds for gold', 60_500, 18],
  ['an award', 500, 30],
  ['a new name', 500, 30],
])('%s, and the gate never tells the balances: %i gold and %i diamonds', (name, gold, diamonds) => {
  for (const isLost of [false, true]) {
    const visit = begin(name);
    visit.press();
    if (isLost) visit.lose();
    if (isLost) visit.prove(true);
    else visit.answer();
    // Gold and diamonds are missing in this message, which must neither undo nor repeat what has
    // been counted.
    visit.hear(balances({ gift: 20, ticket: 2 }));
    expect(visit.read()).toBe(visit.made);
    expect([g_the_global_data.get_self_gold(), g_the_global_data.get_self_diamond()]).toEqual([
      gold,
      diamonds,
    ]);
  }
});

test('two gifts that are taken at once both count, also if the gate never tells the gold', () => {
  const visit = begin('a signature');
  visit.press();
  visit.panel.getComponent(DayMissionLayer)!.m_pWXShareNode.HttpDoShare();
  // Both answers carry the signature's data. That fits, as a share brings 1000 gold as well: 500 +
  // 1000 + 1000 = 2500.
  for (const _ of ['the share', 'the signature']) visit.answer();
  expect(g_the_global_data.get_self_gold()).toBe(2500);
});

test('diamonds that the gate leaves out prove nothing about a deal without an answer: the own card does', () => {
  for (const isMade of [true, false]) {
    const visit = begin('diamonds for gold');
    visit.press();
    visit.lose();
    // A null is no balance. It must not pass for 0 or for unchanged diamonds, so the player reads
    // nothing yet and the own card is requested.
    visit.hear(balances({ gift: 20, ticket: 2, diamond: null }));
    expect([visit.read(), visit.said.at(-1)]).toEqual(['', { cmd: 'finfo', type: 'friend', userid: 1001 }]);
    visit.hear(card({ diamond: isMade ? 18 : 30 }));
    expect(visit.read()).toBe(isMade ? visit.made : visit.failed);
  }
});

test.each(names)('%s that is refused without a reason is told in words all the same', (name) => {
  const visit = begin(name);
  visit.press();
  visit.refuse();
  expect(visit.read()).toContain(REFUSED);
});

test.each(names)('%s whose answer gets lost: the server is asked, and the player reads the truth', (name) => {
  for (const isMade of [true, false]) {
    const visit = begin(name);
    visit.press();
    visit.lose();
    // The end is still unknown at this point, so the player must not read a failure.
    expect(visit.read()).toBe('');
    visit.prove(isMade);
    expect(visit.read()).toBe(isMade ? visit.made : visit.failed);
    // Counted only now, because asking what became of the deal may have been a request, too.
    const before = visit.requests();
    visit.press();
    expect(visit.requests(), 'the next one can begin').toBe(before + 1);
  }
});

test.each(names)('%s whose end nobody can tell for lack of a line: the next one brings it', (name) => {
  for (const isMade of [true, false]) {
    const visit = begin(name);
    visit.press();
    visit.lose();
    // If the screen has asked what became of the deal, that question gets lost as well.
    if (visit.hasAsked()) visit.lose();
    // Some deals are told as failed already here. A proof of failure is then not told a second
    // time, but a proof of success still is.
    const hasReadIt = visit.read() === visit.failed;
    visit.loseLine();
    visit.prove(isMade);
    const failed = hasReadIt ? '' : visit.failed;
    expect(visit.read()).toBe(isMade ? visit.made : failed);
  }
});

// Only these deals travel over the gate's line and can lose their answer with it; the others use
// web requests.
test.each(names.filter((name) => deals[name].command))(
  '%s whose line breaks before the answer is told by the next one, and only once',
  (name) => {
    for (const isMade of [true, false]) {
      const visit = begin(name);
      visit.press();
      visit.loseLine();
      visit.prove(isMade);
      expect(visit.read()).toBe(isMade ? visit.made : visit.failed);
      visit.answer();
      expect(visit.read(), 'an answer that still arrives').toBe('');
    }
  },
);

test('as long as nobody knows the end, the player reads not to try again', () => {
  const visit = begin('a new name');
  visit.press();
  visit.lose();
  // The question about the profile stays unanswered, too, until its wait is over.
  visit.run(21);
  expect(visit.read()).toContain('请不要重复操作');
  visit.prove(true);
  expect(visit.read()).toBe(visit.made);
});

test('a deal for which the line turns out to be dead is not made; the player reads so, and can make it later', () => {
  const visit = begin('vouchers for goods');
  // The line proves dead at the very moment of sending. The replacement serves one call, so the
  // second press meets the real check.
  vi.spyOn(g_the_web_socket, 'checkLine').mockImplementationOnce(() => {
    g_the_web_socket.m_bIsAuthSuccess = false;
  });
  visit.press();
  expect([visit.requests(), visit.read()]).toEqual([0, NOT_SENT]);
  // No new connection is made in this test, so the flag is set back by hand.
  g_the_web_socket.m_bIsAuthSuccess = true;
  visit.press();
  expect([visit.requests(), visit.read()]).toEqual([1, '']);
});

test('a request that waits for a new connection is not lost: the balances come before it', () => {
  const visit = begin('diamonds for gold');
  visit.press();
  g_the_web_socket.line = {};
  // 30 diamonds would mean a deal that was not made. But the request is still open, so these
  // balances must not decide it; its answer does.
  visit.hear({ cmd: 'userdata', userdata: { diamond: 30 } });
  visit.answer();
  expect(visit.read()).toBe(visit.made);
});

test('gold for diamonds is never taken for the purchase that the player may be paying', () => {
  const visit = begin('diamonds for gold');
  // The pack brings 60000 gold, exactly as much as the exchange, so the amount alone cannot tell
  // the two apart.
  expectPurchase(goldPack({ price: 6, content: '6万金币', icon: 1 }));
  for (const isLost of [false, true]) {
    // Fills the diamonds up again, so that in both rounds 18 is the proof of a made deal.
    g_the_global_data.set_self_diamond(30);
    visit.press();
    const { _long_gold } = g_the_global_data._the_user_data;
    // The gold has grown while the diamonds are still at 30, which would fit the purchase as well
    // as the exchange.
    visit.news({ gold: _long_gold + 60_000, diamond: 30 });
    expect(outcomeOfPurchase(), 'too early to know').toBeUndefined();
    if (isLost) visit.lose();
    if (isLost) visit.prove(true);
    else visit.answer();
    expect([visit.read(), outcomeOfPurchase()]).toEqual([visit.made, undefined]);
  }
  // The two exchanges took the gold from 500 to 60500 and 120500. Only this third step of 60000
  // belongs to the purchase.
  visit.news({ gold: 180_500 });
  expect(outcomeOfPurchase()).toBe('6万金币已到账');
});

test('a balance that something else has changed, too, proves nothing, and the player reads so', () => {
  const visit = begin('diamonds for gold');
  visit.press();
  visit.lose();
  // 90 is neither the 18 of a made deal nor the 30 of one that was not made.
  visit.hear(balances({ diamond: 90 }));
  expect(visit.read()).toBe('余额有其他变动，请核对刚才的操作是否完成');
});

test('a purchase that arrives while a deal waits for its end is told as soon as that is known', () => {
  const visit = begin('a signature');
  expectPurchase(goldPack({ price: 6, content: '6万金币', icon: 1 }));
  visit.press();
  visit.lose();
  // 61500 is 500 plus 1000 for the signature and 60000 for the pack. While the signature is open,
  // nobody can say what the rest is for.
  visit.news({ gold: 61_500 });
  expect([outcomeOfPurchase(), visit.said]).toEqual([undefined, []]);
  visit.prove(true);
  expect([visit.said, outcomeOfPurchase()]).toEqual([[{ cmd: 'refinfo' }], '6万金币已到账']);
});

// Deals that have neither `take` nor a command are absent, since volunteer() could not deliver
// their answer.
test.each([
  ['a signature', '签到成功，获得1000金币', 1500],
  ['a share', '分享成功，获得 1000 金币', 1500],
  ['relief', '低保领取成功，获得2000金币', 2500],
  ['an award', '领奖成功', 500],
  ['a referrer', '推广验证成功', 500],
  ['vouchers for goods', '兑换成功!', 500],
  ['an offer on the market', '购买成功!', 500],
  ['the award of the week', '恭喜', 500],
])('%s that the server tells unasked counts as long as the screen has begun none', (name, text, gold) => {
  const told = (visit: ReturnType<typeof begin>) => [visit.read(), g_the_global_data.get_self_gold()];
  const visit = begin(name);
  visit.volunteer();
  expect(told(visit)).toEqual([text, gold]);
  const other = begin(name);
  other.press();
  other.answer();
  expect(told(other)).toEqual([text, gold]);
  // The screen has settled its own deal by now, so the same answer must not add the gold again.
  other.volunteer();
  expect(told(other), 'the same answer once more').toEqual(['', gold]);
});

test.each(names)('%s: what comes after the player has gone changes nothing and says nothing', (name) => {
  // The player is gone when another user id has taken over, or when the panel has been destroyed.
  const gone = [
    () => Object.assign(g_the_global_data._the_user_data, { _int_user_id: 1002 }),
    (visit: ReturnType<typeof begin>) => visit.panel.destroy(),
  ];
  for (const go of gone) {
    for (const isLost of [true, false]) {
      const visit = begin(name);
      visit.press();
      go(visit);
      // Counted after the player has left: the deal's own request is included, and no question may
      // follow it.
      const before = visit.requests();
      if (isLost) visit.lose();
      else visit.answer();
      // These balances differ from the ones at the start, so a deal that was still waiting would
      // react to them.
      visit.hear({ cmd: 'userdata', userdata: { gift: 1, ticket: 1, diamond: 1 } });
      expect([visit.read(), visit.requests()]).toEqual(['', before]);
      expect(g_the_global_data.get_self_gold()).toBe(500);
    }
  }
});
