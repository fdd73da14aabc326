/*
 * Drives a whole FriendLayer on a test stage. Touches and text go in by node paths, the server's
 * messages through `OnWSMessage`, and time passes by `stage.run` and `stage.step`. Checked are the
 * commands that a mock of the web socket collects in `sent`, and what panels and global data hold
 * afterwards. The global maps outlive a scene, so `beforeEach` empties them, while `enterScene`
 * called within a test shows what survives a change of scene.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_config } from '../../base/class_config';
import {
  DIALOGMESSAGE,
  FRIENDMESSAGE,
  g_the_global_data,
  MSG_GATE_LOGON,
  MSG_REVIEW_USER_INFORMATION,
  NotifyData,
  NotifyType,
  SCENE_GAME,
  SCENE_ROOM,
} from '../../base/class_global_data';
import { Set as OrderedSet } from '../../base/containers';
import { AGREED, ASKED, FRIEND, LEAVE, REFUSED } from '../../base/facts/friendCodes';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { struct_room_data } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import { backKey } from '../../base/screen/backKey';
import { GOES_OUT_SOON, REFUSED as NOT_DONE, NOT_SENT } from '../../base/socket/texts';
import { Label, stage as page } from '../../engine';
import { testStage } from '../../engine/testing';
import { hosts } from '../../platform/hosts';
import { LONGEST_WAIT } from '../commands';
import { tipNode } from '../overlays/TipScript.prefab';
import { ToastLayer } from '../overlays/ToastLayer';
import { toastLayer } from '../overlays/ToastLayer.prefab';
import { wholeScreen } from '../popupNodes';
import { placeMessageBox } from '../speech';
import { RECORDINFOMESSAGE, Record } from '../voice/Record';
import { ProfileNode } from './card/ProfileNode';
import { tellCentre, wish } from './centre';
import { FriendLayer } from './FriendLayer';
import { friendLayer } from './FriendLayer.prefab';
import { NEW_MSG_CHAT, NEW_MSG_FRIEND_REQUEST } from './friendNews';
import { UserItemLook } from './rows/UserItemLook';
import { INFOPAGE_CARDFRIEND } from './rows/UserItemNode';
import { Outbox } from './talk/outbox';
import type { SaidRow } from './talk/SaidRow';

/**
 * The number of the signed-in user. Other players need other numbers, since code such as `isOwnId`
 * leaves this one out of groups.
 */
const own = 7;
const centreAt = 'Canvas/FriendLayer';
const main = `${centreAt}/FriendMainLayer/ImageFriendMainBack`;
const { m_MapFriendInfo: friends, m_MapNoticeAddFriend, m_MapHistoryMsg, m_sNoticeConv } = g_the_global_data;

let stage: ReturnType<typeof testStage>;
let centre: FriendLayer;
/** The commands that were sent, by name; none while there is no connection. */
let sent: { cmd: string; [key: string]: unknown }[];
let hasLine: boolean;

/**
 * A player as the server describes them. `readFriend` does not read `ftype`: the status is its
 * second argument, and -1 if the caller gives none.
 */
const person = (userid: number, ftype = FRIEND) => ({ userid, nick: `牌友${userid}`, faceid: 1, ftype });

/** Opens another scene: the friends stay known, the panels are new. */
function enterScene() {
  page.world.destroyChildren();
  const scene = stage.show({ name: 'Canvas', align: wholeScreen, children: [friendLayer(), toastLayer()] });
  placeMessageBox(scene, tipNode);
  // `centre` is replaced here, so anything taken from it before, such as its card, belongs to the
  // scene that is gone.
  centre = scene.getComponentBelow(FriendLayer)!;
}

/**
 * Shows the centre and turns to the page of friends. The half second lets the panel open before
 * its tab is touched.
 */
function openFriends() {
  centre.ShowLayer(true);
  stage.run(0.5);
  stage.tap(`${main}/tabs/CheckBoxCardFriend`);
}

/**
 * Delivers a complete list in one message, since `all` equals the number of people in it. Called
 * without numbers, it says that the user has no friends, which is different from a list that has
 * not come yet.
 */
function know(...ids: number[]) {
  centre.OnWSMessage('flist', { all: ids.length, friendlist: ids.map((id) => person(id)) });
}

/** The listed friends from the top. */
const listed = () => centre.main.m_pCardFriendLayer.rows.map(({ m_iNumid }) => m_iNumid);
const box = 'Canvas/TipNode';
/**
 * The text of the message box, or an empty string while it is closed. That is why `if (told())`
 * can ask whether a box is open.
 */
const told = () => (page.world.child(box).active ? stage.text(`${box}/public_bg/view/page/content`) : '');

beforeEach(() => {
  stage = testStage();
  sent = [];
  hasLine = true;
  // Connections are compared by identity, as in `isListCurrent`. A test puts another `{}` here to
  // stand for a new connection.
  Object.assign(g_the_web_socket, { m_bIsAuthSuccess: true, line: {} });
  // The text is parsed back, so tests can compare single fields. With `hasLine` false nothing is
  // recorded and the caller gets false, as from a connection that can't send.
  vi.spyOn(g_the_web_socket, 'send').mockImplementation((text) => {
    if (hasLine) sent.push(JSON.parse(text as string));
    return hasLine;
  });
  // The maps are emptied and not replaced, because this file and `friendBook` took references to
  // them when they were loaded.
  for (const known of [friends, m_MapNoticeAddFriend, m_MapHistoryMsg, m_sNoticeConv]) known.clear();
  // While this is true, `isListCurrent` is false whatever the connection, so each test begins with
  // a list that has still to be fetched.
  g_the_global_data.m_bIsFirstOpenFriendLayer = true;
  g_the_global_data.m_iNewMessageType = 0;
  g_the_global_data._the_user_data._int_user_id = own;
  g_the_global_data.set_curr_scene(SCENE_ROOM);
  g_config.init_parameter(205);
  enterScene();
});

afterEach(() => vi.restoreAllMocks());

test('a long list comes in portions; who plays stands first, and who is away last', () => {
  g_the_global_data.m_iNewMessageType = NEW_MSG_CHAT;
  openFriends();
  expect(sent.map(({ cmd }) => cmd)).toContain('flist');
  centre.OnWSMessage('flist', { all: 3, friendlist: [person(1), person(2)] });
  // Two of three friends have come, so the rows are there already, but the request for waiting
  // letters is held back until the list is complete.
  expect([listed(), sent.some(({ cmd }) => cmd === 'reqchat')]).toEqual([[1, 2], false]);
  centre.OnWSMessage('flist', { all: 3, friendlist: [person(3)] });
  expect(sent.map(({ cmd }) => cmd).slice(-2)).toEqual(['reqchat', 'fstat']);
  // Presence 205001 is a game, kind 205 on server 1, so 3 goes to the top. 2 is only in the lobby,
  // and 1 is not named and counts as away: 3, 2, 1.
  centre.OnWSMessage('fstat', {
    slist: [
      { userid: 2, online: 1 },
      { userid: 3, online: 205_001 },
    ],
  });
  expect(listed()).toEqual([3, 2, 1]);
  // Each answer replaces the one before. If 3 still counted as playing, it would stay above 1; now
  // 1 is the only one present, and 3 and 2 keep their order below.
  centre.OnWSMessage('fstat', { slist: [{ userid: 1, online: 1 }] });
  expect(listed()).toEqual([1, 3, 2]);
});

test('a list with fewer friends than the server counts is complete after some seconds', () => {
  openFriends();
  centre.OnWSMessage('fnew', { chat: 1 });
  const isLoading = () => centre.main.m_pLoadingLayer.node.active;
  // The portions come at 0 and 2 seconds. At 4 seconds the list is still loading, and at 5.1 it is
  // complete with two of five. That fits a wait that starts anew with each portion, as the last
  // one is then 3.1 seconds old.
  for (const id of [1, 2]) {
    centre.OnWSMessage('flist', { all: 5, friendlist: [person(id)] });
    stage.run(2);
  }
  expect(isLoading()).toBe(true);
  stage.run(1.1);
  expect([listed(), isLoading()]).toEqual([[1, 2], false]);
  expect(sent.map(({ cmd }) => cmd).slice(-2)).toEqual(['reqchat', 'fstat']);
});

test('of a list that a lost connection cuts off, nobody counts as gone', () => {
  // The panel is closed: open, it would ask for the list anew.
  know(1, 2);
  centre.askForFriends();
  centre.OnWSMessage('flist', { all: 2, friendlist: [person(1)] });
  // The second portion can't come any more. Four seconds are longer than the wait after which a
  // short list counts as complete, yet 2 has to stay: a list that was cut off says nothing about
  // those whom it does not name.
  g_the_web_socket.line = {};
  stage.run(4);
  expect(listed()).toEqual([1, 2]);
});

const talkState = `${main}/pages/ConversationLayer/list/state/line`;

test.each([
  ['before the list of friends has come', []],
  ['when its first part has come', [person(51)]],
])('letters that waited are shown also to whom looks for them %s', (_, first) => {
  const all = 2;
  openFriends();
  centre.OnWSMessage('fnew', { chat: 1 });
  if (first.length > 0) centre.OnWSMessage('flist', { all, friendlist: first });
  stage.tap(`${main}/tabs/CheckBoxConversation`);
  // Sends whoever was not in the first portion: both players if nothing came before, otherwise
  // only 52. In both cases the list becomes complete while the page of talks is already open.
  centre.OnWSMessage('flist', { all, friendlist: [person(51), person(52)].slice(first.length) });
  expect(sent.map(({ cmd }) => cmd)).toContain('reqchat');
  // The letters are still on their way, so the page asks for patience, and the red point stays
  // although the user is looking at the page.
  expect([stage.text(talkState), g_the_global_data.m_iNewMessageType]).toEqual(['请稍候…', NEW_MSG_CHAT]);
  centre.OnWSMessage('reqchat', { chatlist: [{ userid: 51, msg: '在吗' }] });
  expect(centre.main.m_pConversationLayer.rows).toMatchObject([{ m_iNumid: 51, m_bIsMsgRead: false }]);
});

test('letters that waited for the last user of the page are not expected by the next one', () => {
  centre.OnWSMessage('fnew', { chat: 1 });
  // Stands for another user who signs in on the same page. The news of waiting letters belonged to
  // the one before, so no letters are fetched, and the page says that there are none.
  g_the_global_data.switch_db(own + 1);
  openFriends();
  know(51);
  stage.tap(`${main}/tabs/CheckBoxConversation`);
  expect([sent.some(({ cmd }) => cmd === 'reqchat'), stage.text(talkState)]).toEqual([false, '还没有消息']);
});

test('where friends are is asked within a second after their list is opened, also in a new scene', () => {
  know(1);
  enterScene();
  openFriends();
  // Only commands from here on count. The list is known and the connection is the same, so one
  // `fstat` is expected and no second `flist`.
  sent = [];
  stage.run(1);
  expect(sent.map(({ cmd }) => cmd)).toEqual(['fstat']);
});

test('of 200 friends only those in sight are made', () => {
  openFriends();
  know(...Array.from({ length: 200 }, (_, i) => 1000 + i));
  stage.step(0.1);
  // The list knows a row for each of the 200 friends, while the costly part, the look of a row, is
  // made just for those in sight.
  expect(listed()).toHaveLength(200);
  expect(centre.node.getComponentsBelow(UserItemLook).length).toBeLessThan(12);
});

test.each([
  ['accept', AGREED, [1], FRIEND],
  ['refuse', REFUSED, [], undefined],
])('a request that was answered does not come back in the next scene: %s', (choice, opcode, rows, status) => {
  openFriends();
  // Completes an empty list, so that the request which follows is the only row.
  know();
  centre.OnWSMessage('addreq', { friendinfo: person(1) });
  expect(g_the_global_data.m_iNewMessageType).toBe(NEW_MSG_FRIEND_REQUEST);
  stage.tap(`${main}/pages/CardFriendLayer/list/view/rows/1/face/answer`);
  stage.run(0.5);
  stage.tap(`${centreAt}/UserActionLayer/place/paper/${choice}`);
  expect(sent.at(-1)).toMatchObject({ cmd: 'opreq', userid: 1, opcode });
  // This form without a player is the answer to the user's own command. With `userid` and
  // `opcode`, the same command tells what another player has decided.
  centre.OnWSMessage('opreq', { rescode: 0 });
  expect([listed(), friends.find(1)?._int_status]).toEqual([rows, status]);
  expect(g_the_global_data.m_iNewMessageType).toBe(0);
  // The maps outlive the scene. A request left in one of them would come back as a row here.
  enterScene();
  openFriends();
  expect(listed()).toEqual(rows);
});

test.each([
  ['at once', () => {}],
  ['after a change of scene', enterScene],
])('the card of a player who has asked accepts the request: %s', (_, passOn) => {
  centre.OnWSMessage('addreq', { friendinfo: person(1) });
  passOn();
  centre.card.ShowLayer(true, 1);
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(1) });
  // The button is the one for adding a friend, but this player has asked already. The card
  // therefore has to send an agreement and no request of its own.
  centre.card.m_pPlayerInfoLayer.onClickBtn(null, 'OnBtnAddFriend');
  expect(sent.at(-1)).toMatchObject({ cmd: 'opreq', userid: 1, opcode: AGREED });
  centre.OnWSMessage('opreq', { rescode: 0 });
  expect([friends.find(1)?._int_status, m_MapNoticeAddFriend.size()]).toEqual([FRIEND, 0]);
  expect(g_the_global_data.m_iNewMessageType).toBe(0);
});

test('a request whose answer got lost is settled by the next list, also for the next scene', () => {
  openFriends();
  know();
  centre.OnWSMessage('addreq', { friendinfo: person(1) });
  // Looks the row up at each call, because a later list or scene may have made another one.
  const isRequest = () => centre.main.m_pCardFriendLayer.rowOf(1)!.m_bIsAddFriend;
  expect([isRequest(), g_the_global_data.m_iNewMessageType]).toEqual([true, NEW_MSG_FRIEND_REQUEST]);
  // No answer to the request ever arrives. The new list names 1 as a friend, and that alone has to
  // settle the request and take the red point away.
  know(1);
  expect([isRequest(), g_the_global_data.m_iNewMessageType]).toEqual([false, 0]);
  enterScene();
  openFriends();
  expect(isRequest()).toBe(false);
});

test('a player who could not be asked is no friend, and can be asked again', () => {
  openFriends();
  know();
  const search = `${main}/pages/AddFriendLayer/search/id`;
  stage.tap(`${main}/tabs/CheckBoxAddFriend`);
  stage.write(`${search}/field`, '5');
  page.world.child(`${search}/field`).emit('enter');
  centre.OnWSMessage('findid', { rescode: 0, friendinfo: person(4) });
  // Two answers come, for 4 and for 5, and one row is left. It is the one for 5, as the touch on
  // its button below needs that row.
  centre.OnWSMessage('findid', { rescode: 0, friendinfo: person(5) });
  expect(centre.search.rows).toHaveLength(1);
  stage.run(0.5);
  const add = `${centreAt}/SearchFriendLayer/panel/list/view/rows/5/face/Button_Add`;
  stage.tap(add);
  expect([sent.at(-1), friends.find(5)?._int_status]).toMatchObject([{ cmd: 'addid', userid: 5 }, ASKED]);
  // The player was noted as ASKED when the request went out. The refusal has to take that back and
  // show the button again, or nobody could repeat the request.
  centre.OnWSMessage('addid', { rescode: 1, resmsg: '对方的好友已满' });
  expect([told(), friends.has(5), page.world.child(add).active]).toEqual(['对方的好友已满', false, true]);
});

test('only one player is asked at a time, because the answer does not say who it is about', () => {
  openFriends();
  know();
  const card = centre.card.m_pPlayerInfoLayer;
  const add = (id: number) => {
    centre.card.ShowLayer(true, id);
    centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(id) });
    card.onClickBtn(null, 'OnBtnAddFriend');
  };
  // The first 5 is sent. The second 5 and the 6 come while its answer is open and are not sent, so
  // the answer below can only be about 5.
  for (const id of [5, 5, 6]) add(id);
  centre.OnWSMessage('addid', { rescode: 0 });
  expect([listed(), friends.has(6)]).toEqual([[5], false]);
  add(6);
  // After 21 seconds without an answer, 6 no longer holds up the next request. The refusal that
  // follows is then taken for 7, the last one asked, and 5 stays.
  stage.run(21);
  add(7);
  centre.OnWSMessage('addid', { rescode: 1, resmsg: '对方的好友已满' });
  expect([friends.has(5), friends.has(7)]).toEqual([true, false]);
  const asked = sent.filter(({ cmd }) => cmd === 'addid').map(({ userid }) => userid);
  expect(asked).toEqual([5, 6, 7]);
});

test('the other one agrees, or refuses', () => {
  openFriends();
  centre.OnWSMessage('flist', { all: 2, friendlist: [person(1, ASKED), person(2, ASKED)] });
  // These messages name a player and a decision, so they are news from the other side. An
  // agreement turns ASKED into FRIEND, and a refusal removes the player.
  centre.OnWSMessage('opreq', { userid: 1, opcode: AGREED });
  centre.OnWSMessage('opreq', { userid: 2, opcode: REFUSED });
  expect([listed(), friends.find(1)?._int_status, friends.has(2)]).toEqual([[1], FRIEND, false]);
});

test('two who ask each other at the same time are friends, and no request is left', () => {
  openFriends();
  know();
  const id = 5;
  NotificationCenter.postNotification(MSG_REVIEW_USER_INFORMATION, new NotifyData(NotifyType.NONE, id));
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(id) });
  centre.card.m_pPlayerInfoLayer.onClickBtn(null, 'OnBtnAddFriend');
  // The other player's request crosses the user's own, which has no answer yet. Whatever the two
  // messages after it do, there has to be one row, one friend, no open request and no red point.
  centre.OnWSMessage('addreq', { friendinfo: person(id) });
  centre.OnWSMessage('addid', { rescode: 0 });
  centre.OnWSMessage('opreq', { userid: id, opcode: AGREED });
  expect([listed(), friends.find(id)?._int_status, m_MapNoticeAddFriend.size()]).toEqual([[id], FRIEND, 0]);
  expect(g_the_global_data.m_iNewMessageType).toBe(0);
});

test('a late answer changes the player that it is about, not the one who was touched meanwhile', () => {
  openFriends();
  know();
  for (const id of [1, 2]) centre.OnWSMessage('addreq', { friendinfo: person(id) });
  const openMenu = (id: number) => centre.main.m_pCardFriendLayer.rowOf(id)!.OnBtnAction();
  openMenu(1);
  centre.menu.OnBtnAccpet();
  openMenu(2);
  // The answer names nobody, and the menu shows 2 by now. It has to be applied to 1, for whom the
  // command was sent, while 2 keeps an open request. The map gives its keys as strings, hence '2'.
  centre.OnWSMessage('opreq', { rescode: 0 });
  expect([friends.find(1)?._int_status, friends.has(2), m_MapNoticeAddFriend.keys()]).toEqual([
    FRIEND,
    false,
    ['2'],
  ]);
});

test('what others answered while there was no line is known after it: the list is fetched again', () => {
  openFriends();
  centre.OnWSMessage('flist', { all: 3, friendlist: [person(1, ASKED), person(2, ASKED), person(3)] });
  // `splice(0)` empties `sent`, so each call sees only what went out since the last one.
  const isAsked = () => sent.splice(0).some(({ cmd }) => cmd === 'flist');
  isAsked();
  stage.run(7);
  expect(isAsked()).toBe(false);
  // With the old connection, seven seconds brought no new request. Another object here means a new
  // connection, and changes during the gap were never reported, so the list has to be asked for
  // again.
  g_the_web_socket.line = {};
  stage.run(7);
  expect(isAsked()).toBe(true);
  // 1 has agreed meanwhile, and 2 is not named any more. A complete list therefore also removes
  // people.
  centre.OnWSMessage('flist', { all: 2, friendlist: [person(1), person(3)] });
  expect([listed(), friends.find(1)?._int_status, friends.keys()]).toEqual([[1, 3], FRIEND, ['1', '3']]);
  centre.OnWSMessage('fnew', { chat: 1 });
  expect(sent.at(-1)).toMatchObject({ cmd: 'reqchat' });
});

test('the list of players with the same digits stays closed after the user left it or the scene', () => {
  centre.guide.ShowLayer(true);
  stage.run(0.5);
  const guide = `${centreAt}/Face2FaceGuideLayer/panel`;
  const type = () => {
    stage.write(`${guide}/number`, '2580');
    centre.guide.OnBtnOK();
    centre.OnWSMessage('find4num', { rescode: 0, friendlist: [person(1)] });
  };
  const isOpen = () => centre.group.node.activeInHierarchy;
  type();
  expect(isOpen()).toBe(true);
  centre.group.OnlickSpace();
  expect(sent.at(-1)).toMatchObject({ cmd: 'find4num', num: '2580', action: LEAVE });
  stage.run(0.5);
  // A message about the group that was under way when the user left. It must not open the panel
  // again.
  centre.OnWSMessage('find4num', { rescode: 0, friendlist: [person(2)] });
  expect(isOpen()).toBe(false);
  type();
  // Going to another scene with the group open has to tell the server too, just as closing the
  // panel does.
  enterScene();
  expect(sent.at(-1)).toMatchObject({ cmd: 'find4num', action: LEAVE });
});

test('until the card of a player has come, the data of the last one is hidden', () => {
  const { card } = centre;
  // Gives the name on the card, or false while the player's data is hidden.
  const shown = () => {
    stage.run(0.3);
    return card.m_pPlayerInfoLayer.node.activeInHierarchy && card.m_pPlayerInfoLayer.m_strUserName;
  };
  card.ShowLayer(true, 1);
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(1) });
  expect(shown()).toBe('牌友1');
  card.ShowLayer(true, 2);
  expect(shown()).toBe(false);
  centre.OnWSMessage('finfo', { rescode: 1, resmsg: '没有这位玩家' });
  expect([told(), card.state.node.activeInHierarchy]).toEqual(['没有这位玩家', true]);
  expect(card.state.retry.active, 'to ask again would not help').toBe(false);
  card.ShowLayer(true, 3);
  card.ShowLayer(true, 2);
  // Two questions are open, first for 3 and then for 2. The refusal names nobody, so it goes to
  // the older one, and the card of 2 keeps waiting until its own data comes.
  centre.OnWSMessage('finfo', { rescode: 1, resmsg: '没有这位玩家' });
  expect(card.state.node.active, 'this was about the player before').toBe(false);
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(2) });
  expect([shown(), card.state.node.active]).toEqual(['牌友2', false]);
});

test('the back key puts away the enlarged picture of a player first, and then the card', () => {
  const { card } = centre;
  card.ShowLayer(true, 1);
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(1) });
  stage.run(0.3);
  stage.tap(`${centreAt}/FriendInfoLayer/panel/pages/who/PlayerInfoLayer/portrait/head`);
  // Each entry is the state after one press: whether the big picture is shown, and whether the
  // card is open. The first press may close only the picture.
  const seen = [0, 1].map(() => {
    backKey.press();
    stage.run(0.3);
    return [card.m_pPlayerInfoLayer.m_pImgHeadBig.active, card.node.active];
  });
  expect(seen).toEqual([
    [false, true],
    [false, false],
  ]);
});

const talk = `${centreAt}/UserChatLayer/panel`;

/**
 * Goes through the row's menu as a user would. The half second lets the talk open before something
 * is written in it.
 */
function openTalk(m_iNumid = 1) {
  centre.main.m_pCardFriendLayer.rowOf(m_iNumid)!.OnBtnAction();
  centre.menu.OnBtnChat();
  stage.run(0.5);
}

function write(text: string) {
  stage.write(`${talk}/field`, text);
  stage.tap(`${talk}/send`);
}

/** The messages in the open talk with their states. */
const said = () =>
  centre.chat.m_pLVChat.rows.map((row) => {
    // Looked up by its id, because `SaidRow` is imported only as a type here.
    const { message, fate } = row.getComponent('SaidRow') as SaidRow;
    return `${message._str_msg} ${fate}`;
  });

test('what is written is shown at once, kept when the server has it, and lost in no case', () => {
  openFriends();
  know(1, 2);
  openTalk();
  write('一');
  write('二');
  expect(said()).toEqual(['一 waiting', '二 waiting']);
  // A new Outbox reads what is stored, as a page does after a reload. Messages without an answer
  // have to be in it already while they are still waiting.
  expect(new Outbox().refusedTo(1), 'after a reload').toMatchObject([{ _str_msg: '一' }, { _str_msg: '二' }]);
  // An answer may name the friend, too.
  centre.OnWSMessage('fchat', { rescode: 0, userid: 1, msg: '' });
  // The refusal names no message. Answers are taken in the order of sending, so the first one
  // settled 一, and this one is about 二.
  centre.OnWSMessage('fchat', { rescode: 1, resmsg: '对方的留言已满' });
  expect([said(), told()]).toEqual([['一 sent', '二 failed'], '对方的留言已满']);
  stage.tap(`${box}/public_bg/btn_sure`);
  stage.run(0.5);

  // Without a connection the message fails at once. The text typed after it is never sent and has
  // to come back as a draft.
  hasLine = false;
  write('三');
  hasLine = true;
  stage.write(`${talk}/field`, '还没写完');
  centre.chat.leave();
  enterScene();
  openFriends();
  openTalk();
  expect(said()).toEqual(['一 sent', '二 failed', '三 failed']);
  expect(centre.chat.m_pTFChat.text).toBe('还没写完');
  const ofNextPage = new Outbox();
  expect(ofNextPage.refusedTo(1).map(({ _str_msg }) => _str_msg)).toEqual(['二', '三']);
  expect(ofNextPage.draftTo(1)).toBe('还没写完');

  // A row in the talk has no name that a path could use, so it gets one here. Sending again moves
  // the message to the end, where it waits for its answer.
  centre.chat.m_pLVChat.rows[1].name = 'refused';
  stage.tap(`${talk}/list/view/rows/refused/again`);
  expect([said(), sent.at(-1)]).toMatchObject([['一 sent', '三 failed', '二 waiting'], { msg: '二' }]);
});

test('a line that ends takes the answers with it: the next one is not about what went out before', () => {
  openFriends();
  know(8);
  openTalk(8);
  write('一');
  // No answer to 一 can come over the new connection. Counting by order alone would give it the
  // next answer; instead 一 fails, and 二 is the one that was received.
  g_the_web_socket.line = {};
  write('二');
  centre.OnWSMessage('fchat', { rescode: 0 });
  expect(said()).toEqual(['一 failed', '二 sent']);
});

test('what is said while the button is held goes to the friend whose talk was open then', () => {
  const url = 'https://voice.example/7_1.mp3';
  g_the_global_data._the_user_data._int_pay = 1;
  const start = vi.spyOn(Record, 'startRecord').mockReturnValue();
  const stop = vi.spyOn(Record, 'stopRecord').mockResolvedValue();
  const play = vi.spyOn(Record, 'playRecordByUrl').mockResolvedValue();
  openFriends();
  know(1, 2);
  openTalk();
  stage.tap(`${talk}/voice`);
  const { x, y } = page.world.child(`${talk}/speak`).toWorld();
  page.input.down(1, x, y);
  stage.run(2);
  page.input.up(1, x, y);
  expect(stop).toHaveBeenCalledTimes(1);
  // The talk changes to player 2 before the recording has been delivered.
  centre.chat.ShowLayer(2, '', 0, true);
  // The first argument of `startRecord` comes back with the finished recording as `src`. It leads
  // the clip to player 1, while the open talk of 2 stays empty.
  const [[src]] = start.mock.calls;
  NotificationCenter.postNotification(RECORDINFOMESSAGE, { url, sec: 3, src });
  expect(sent.at(-1)).toMatchObject({ cmd: 'fsound', userid: 1, url, time: 3 });
  expect(centre.chat.m_pLVChat.rows).toHaveLength(0);
  openTalk();
  centre.chat.m_pLVChat.rows.at(-1)!.name = 'clip';
  stage.run(0.5);
  stage.tap(`${talk}/list/view/rows/clip/bubble`);
  expect(play).toHaveBeenCalledWith(url);
  stage.tap(`${talk}/write`);
  write('听得到吗');
  expect(sent.at(-1)).toMatchObject({ cmd: 'fchat', msg: '听得到吗' });
  vi.restoreAllMocks();
});

test('a friend who writes has a red point until the talk is opened, also after a change of scenes', () => {
  openFriends();
  know(1, 2);
  centre.OnWSMessage('fchat', { userid: 2, msg: '在吗' });
  expect(g_the_global_data.m_iNewMessageType).toBe(NEW_MSG_CHAT);
  enterScene();
  openFriends();
  stage.tap(`${main}/tabs/CheckBoxConversation`);
  const row = `${main}/pages/ConversationLayer/list/view/rows/2/face`;
  expect([stage.text(`${row}/message`), page.world.child(`${row}/Image_RedFlag_HB`).active]).toEqual([
    '在吗',
    true,
  ]);
  // Opening the talk marks it as read. It was the only unread one, so the red point goes as well.
  stage.tap(`${row}/ImageBack`);
  expect([said(), g_the_global_data.m_iNewMessageType]).toEqual([['在吗 sent'], 0]);
});

test('what a friend writes stands in the talk also when the device has no room for it', () => {
  const hear = (msg: string) => centre.OnWSMessage('fchat', { userid: 41, msg });
  openFriends();
  know(41);
  for (const msg of ['一', '二', '三']) hear(msg);
  // As after a new start.
  g_the_global_data.get_history_msg(m_MapHistoryMsg);
  // Storing fails for just one message. It has to be shown all the same, and the one after it,
  // which can be stored again, must not push it out.
  const write = vi.spyOn(hosts.store, 'write').mockImplementation(() => {
    throw new Error('full');
  });
  hear('四');
  write.mockRestore();
  hear('五');
  const all = ['一 sent', '二 sent', '三 sent', '四 sent', '五 sent'];
  // Opened twice, so that a message lost by opening or leaving the talk would show in the second
  // round.
  for (const _ of ['first', 'second']) {
    openTalk(41);
    expect(said()).toEqual(all);
    centre.chat.leave();
    stage.run(0.5);
  }
});

/** Opens the presents for a player, with so many diamonds to spend. */
function openPresents(diamonds: number) {
  // Set before the layer opens, because `showPurse` compares this amount with the price and locks
  // the button if it is too small.
  g_the_global_data._the_user_data._int_diamond = diamonds;
  centre.presents.ShowLayer(true, 5);
  stage.run(0.5);
}

test.each<[times: number[], answerAfter: number, rescode: number, given: number]>([
  [[0, 0.1, 0.2, 0.3, 0.4], 0.06, 0, 1],
  [[0, 0.5, 1, 1.5, 2], 0.06, 0, 1],
  [[0, 0.4, 0.8, 1.2, 1.6, 2], 1, 0, 1],
  [[0, 0.9, 1.2], 1, 0, 1],
  [[0, 0.3, 1.3, 1.6], 0.06, 0, 2],
  [[0, 1, 2], 0.9, 0, 3],
  [[0, 0.3, 0.6], 0.06, 1, 3],
])(
  '赠送 pressed after %j seconds, and answered after %f with %i, asks for as many presents: %i',
  (times, answerAfter, rescode, given) => {
    openPresents(1000);
    let count = 0;
    const answer = () => centre.OnWSMessage('sendgift', { rescode, todiamond: 1 });
    const pass = (seconds: number) => {
      // The steps of 0.01 add up with tiny errors. Comparing with 1e-9 and not with 0 keeps a
      // leftover from adding one more step.
      for (let left = seconds; left > 1e-9; left -= 0.01) {
        stage.step(0.01);
        // Takes the commands out as they appear, so each is counted once, and starts the delay of
        // its answer on the stage's own clock.
        for (const _ of sent.splice(0).filter(({ cmd }) => cmd === 'sendgift')) {
          count++;
          centre.after(answerAfter, answer);
        }
      }
    };
    for (const [i, time] of times.entries()) {
      // The table has times since the start, but `pass` needs the pause before each press: 0, 0.3
      // and 1.3 become 0, 0.3 and 1.
      pass(time - (times[i - 1] ?? 0));
      // After a refusal, its message is read first.
      if (told()) {
        stage.tap(`${box}/public_bg/btn_sure`);
        pass(0.2);
      }
      stage.tap(`${centreAt}/PresentLayer/panel/Button_Send`);
    }
    // Longer than the slowest answer in the table, which takes one second, so no present is left
    // open for the next test.
    pass(2);
    expect(count).toBe(given);
  },
);

test.each<[answerAfter: number, rescode: number, given: number]>([
  [0.1, 0, 1],
  [1, 0, 1],
  [1, 1, 2],
])(
  'a second touch on 赠送 that lasts for two seconds asks for none; answered after %f with %i, and pressed once more: %i',
  (answerAfter, rescode, given) => {
    openPresents(1000);
    const button = `${centreAt}/PresentLayer/panel/Button_Send`;
    const { x, y } = page.world.child(button).toWorld();
    const count = () => sent.filter(({ cmd }) => cmd === 'sendgift').length;
    const answer = () => centre.OnWSMessage('sendgift', { rescode, todiamond: 1 });
    stage.tap(button);
    centre.after(answerAfter, answer);
    // The second touch begins 0.5 seconds after the first, which is within the 0.6. It ends at 2.5
    // seconds, when neither that time nor a wait would hold it back any more; only the memory of
    // how it began does.
    stage.run(0.5);
    page.input.down(1, x, y);
    stage.run(2);
    page.input.up(1, x, y);
    expect(count()).toBe(1);
    if (told()) stage.tap(`${box}/public_bg/btn_sure`);
    stage.run(0.3);
    // The release before renewed the time, so 0.3 seconds later this press still belongs to it if
    // a present was given. After a refusal nothing was given, and it counts.
    stage.tap(button);
    expect(count()).toBe(given);
    answer();
  },
);

test('a finger that lies on 赠送 since before the answer buys nothing, also when a second one touches it later', () => {
  openPresents(1000);
  const button = `${centreAt}/PresentLayer/panel/Button_Send`;
  const { x, y } = page.world.child(button).toWorld();
  stage.tap(button);
  // Begins while the present is on its way, so this finger stays marked as early until it is
  // lifted, however long that takes.
  page.input.down(1, x - 50, y);
  centre.OnWSMessage('sendgift', { rescode: 0, todiamond: 1 });
  stage.run(1);
  // By now the answer is a second old, so this finger alone would not be early. But lifting the
  // first one renews the time, and a press in the same moment belongs to that one.
  page.input.down(2, x + 50, y);
  for (const finger of [1, 2]) page.input.up(finger, x, y);
  expect(sent.filter(({ cmd }) => cmd === 'sendgift')).toHaveLength(1);
});

test('another present that is chosen and given right after the first one is given, too', () => {
  openPresents(1000);
  // No time passes between the two rounds. Choosing another present calls `expectNext`, and
  // without that the second press would be taken for a repetition of the first.
  for (const pid of [3, 4]) {
    stage.tap(`${centreAt}/PresentLayer/panel/presents/CheckBoxPresent_${pid}`);
    stage.tap(`${centreAt}/PresentLayer/panel/Button_Send`);
    expect(sent.at(-1)).toMatchObject({ cmd: 'sendgift', pid });
    centre.OnWSMessage('sendgift', { rescode: 0, todiamond: 1 });
  }
});

test('a present that can not go out is tried again with the next press, however soon that comes', () => {
  openPresents(1000);
  for (const line of [false, true]) {
    hasLine = line;
    // The first press finds no connection and the second does. Both come within the 0.6 seconds,
    // so a failed attempt must not count as given.
    stage.tap(`${centreAt}/PresentLayer/panel/Button_Send`);
    expect(sent.some(({ cmd }) => cmd === 'sendgift')).toBe(line);
  }
  // An open deal would outlast the test.
  centre.OnWSMessage('sendgift', { rescode: 0, todiamond: 1 });
});

test('a present for the last diamond is paid for once: the next one waits until it is known what has become of it', () => {
  openPresents(1);
  // Calls the handler directly, so a locked button does not keep the press away.
  const give = () => centre.presents.OnClickSend();
  const said = () => sent.splice(0).map(({ cmd }) => cmd);
  stage.tap(`${centreAt}/PresentLayer/panel/Button_Send`);
  expect(said()).toEqual(['sendgift']);
  give();
  stage.run(21);
  // Nobody knows yet whether the first present was paid for. Instead of a second one, the centre
  // asks for the user's data; only after the late answer does a press give again.
  give();
  expect(said()).toEqual(['refinfo']);
  centre.OnWSMessage('sendgift', { rescode: 0, todiamond: 1 });
  stage.run(1);
  give();
  expect(said()).toEqual(['sendgift']);
});

test('a deleted friend leaves every list', () => {
  openFriends();
  know(1, 2);
  centre.OnWSMessage('fchat', { userid: 1, msg: '在吗' });
  openTalk();
  centre.main.m_pCardFriendLayer.rowOf(1)!.OnBtnAction();
  centre.menu.OnBtnDel();
  // The menu only opens a question. The command has to wait for the answer to it.
  expect(sent.at(-1)?.cmd).not.toBe('delf');
  stage.tap(`${box}/public_bg/btn_ok`);
  expect(sent.at(-1)).toMatchObject({ cmd: 'delf', userid: 1 });
  centre.OnWSMessage('delf', { rescode: 0 });
  expect([listed(), friends.has(1), centre.chat.isOpen, centre.main.m_pConversationLayer.rows]).toEqual([
    [2],
    false,
    false,
    [],
  ]);
  // Also checks what is stored: a talk left in the history would stand in the list of the new
  // scene.
  enterScene();
  openFriends();
  stage.tap(`${main}/tabs/CheckBoxConversation`);
  expect(centre.main.m_pConversationLayer.rows).toEqual([]);
});

test('the menu asks before a friend is deleted; the deletion itself goes out at once', () => {
  openFriends();
  know(1, 2);
  const left = () => sent.splice(0).filter(({ cmd }) => cmd === 'delf');
  for (const [answer, commands] of [
    ['btn_cancel', []],
    ['btn_ok', [{ cmd: 'delf', type: 'friend', userid: 1 }]],
  ] as const) {
    centre.main.m_pCardFriendLayer.rowOf(1)!.OnBtnAction();
    centre.menu.OnBtnDel();
    expect([told(), left()]).toEqual(['确定删除牌友牌友1吗？', []]);
    stage.tap(`${box}/public_bg/${answer}`);
    stage.run(0.5);
    expect(left()).toEqual(commands);
  }
  centre.OnWSMessage('delf', { rescode: 0 });
  // Goes past the menu and its question, as a caller that has asked already would. The command
  // leaves at once and no box opens.
  tellCentre(NotifyType.USERACTIONLAYERONBTNDEL, wish({ userid: 2 }));
  expect([told(), left()]).toMatchObject(['', [{ userid: 2 }]]);
  centre.OnWSMessage('delf', { rescode: 0 });
  expect(listed()).toEqual([]);
});

test('a player who asks anew while being deleted leaves no request behind', () => {
  openFriends();
  know(1, 2);
  centre.main.m_pCardFriendLayer.rowOf(1)!.OnBtnAction();
  centre.menu.OnBtnDel();
  stage.tap(`${box}/public_bg/btn_ok`);
  // The request arrives between the deletion and its answer. The answer has to remove it together
  // with the friend, or the red point would stay and the next scene would list player 1 again.
  centre.OnWSMessage('addreq', { friendinfo: person(1) });
  centre.OnWSMessage('delf', { rescode: 0 });
  expect(g_the_global_data.m_iNewMessageType).toBe(0);
  enterScene();
  openFriends();
  expect(listed()).toEqual([2]);
});

test('the talk with a player who has ended the friendship stays until the user removes it', () => {
  openFriends();
  know(31, 32);
  for (const userid of [31, 32]) centre.OnWSMessage('fchat', { userid, msg: '在吗' });
  enterScene();
  openFriends();
  // This complete list no longer has 31, so that player has ended the friendship. The talk is
  // kept, and it can still be read under the question whether to delete it.
  know(32);
  stage.tap(`${main}/tabs/CheckBoxConversation`);
  const open = (id: number) => {
    stage.tap(`${main}/pages/ConversationLayer/list/view/rows/${id}/face/ImageBack`);
    stage.run(0.5);
  };
  open(32);
  expect(told()).toBe('');
  open(31);
  expect([told(), said()]).toEqual(['对方已不是您的牌友，是否删除这段对话？', ['在吗 sent']]);
  stage.tap(`${box}/public_bg/btn_ok`);
  expect([centre.main.m_pConversationLayer.rows.map(({ m_iNumid }) => m_iNumid), centre.chat.isOpen]).toEqual(
    [[32], false],
  );
});

test('a card that is open hears that its player has agreed, or is no friend any more', () => {
  openFriends();
  know();
  NotificationCenter.postNotification(MSG_REVIEW_USER_INFORMATION, new NotifyData(NotifyType.NONE, 5));
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(5) });
  const card = centre.card.m_pPlayerInfoLayer;
  card.onClickBtn(null, 'OnBtnAddFriend');
  centre.OnWSMessage('addid', { rescode: 0 });
  centre.OnWSMessage('opreq', { userid: 5, opcode: AGREED });
  expect(card.m_pBtnAddFriend.node.active).toBe(false);
  // The menu is given its row directly, since the card is open over the list. Deleting from there
  // has to reach the card, which then offers to add the player again.
  centre.menu.SetValue(false, { x: 0, y: 0 }, false, centre.main.m_pCardFriendLayer.rowOf(5)!);
  centre.menu.OnBtnDel();
  stage.run(0.5);
  stage.tap(`${box}/public_bg/btn_ok`);
  centre.OnWSMessage('delf', { rescode: 0 });
  expect(card.m_pBtnAddFriend.node.active).toBe(true);
});

test('a card has all games that a player has played, those of the edition first', () => {
  g_config.m_MapProfile.clear();
  // Another edition than in `beforeEach`, so that its own game comes first and not in the order of
  // the numbers.
  g_config.init_parameter(299);
  centre.card.ShowLayer(true, 5);
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(5) });
  stage.run(0.3);
  stage.tap(`${centreAt}/FriendInfoLayer/panel/tabs/CheckBox_Profile`);
  // Four kinds are sent and three rows appear: `SetValue` leaves out a kind without a name, here
  // 999.
  const gamedata = [311, 110, 999, 299].map((kindid) => ({ kindid, allcnt: 2, wincnt: 1 }));
  centre.OnWSMessage('reqgamedata', { rescode: 0, gamedata });
  const { rows } = centre.card.m_pProfileLayer.ListView_Profile;
  const names = rows.map((row) => row.getComponent(ProfileNode)!.m_pTxtGameName.text);
  expect(names).toEqual(['Ferlix', '二人斗地主', '捕鱼']);
});

test('a card never shows the games or the votes of the player before', () => {
  const profile = () => centre.card.m_pProfileLayer.ListView_Profile.rows.length;
  const games = { rescode: 0, gamedata: [{ kindid: 205, allcnt: 2, wincnt: 1 }] };
  const open = (id: number) => {
    centre.card.ShowLayer(true, id);
    centre.OnWSMessage('finfo', { rescode: 0, friendinfo: { ...person(id), charm: 3 } });
    stage.run(0.5);
  };
  const card = `${centreAt}/FriendInfoLayer/panel`;
  open(5);
  stage.tap(`${card}/tabs/CheckBox_Profile`);
  centre.OnWSMessage('reqgamedata', games);
  expect(profile()).toBe(1);
  centre.card.m_pPlayerInfoLayer.onClickBtn(null, 'OnBtnLike');
  // The like for player 5 has no answer yet. It arrives below, along with another list of games,
  // while the card shows 6, and must change neither its rows nor its count of 3.
  open(6);
  expect(profile()).toBe(0);
  centre.OnWSMessage('reqgamedata', games);
  centre.OnWSMessage('goodbad', { rescode: 0 });
  expect([profile(), centre.card.m_pPlayerInfoLayer.m_pTxtCharm.text]).toEqual([0, '3']);
});

test('what is refused without a reason is told in words', () => {
  const toast = vi.spyOn(ToastLayer.prototype, 'ShowMsg');
  // The two commands report in different ways: `goodbad` opens the message box and `findid` shows
  // a toast. Without `resmsg`, both have to fall back on the same text.
  for (const command of ['goodbad', 'findid']) centre.OnWSMessage(command, { rescode: 1 });
  expect([told(), toast.mock.calls[0][0]]).toEqual([NOT_DONE, NOT_DONE]);
});

test('who agrees a moment after somebody else of the group reads no refusal', () => {
  centre.ShowLayer(true);
  centre.OnFriendNotify(new NotifyData(NotifyType.F2FGUIDONBTNOK, wish({ number: '2580' })));
  centre.OnWSMessage('find4num', { rescode: 0, friendlist: [person(own), person(5)] });
  centre.group.OnBtnOk();
  centre.OnWSMessage('add4num', { userids: [own, 5] });
  // The refusal answers the user's own agreement, which came too late. The message before it has
  // already made the two friends, so the refusal says nothing new and no box opens.
  centre.OnWSMessage('add4num', { rescode: 1, resmsg: '请重新输入四位数字' });
  expect([told(), friends.keys()]).toEqual(['', ['5']]);
});

// What decides is whether the server names somebody besides the user. If so, they are friends and
// a refusal beside it stays silent. If the list is empty, has only the user or is not there, the
// refusal is shown.
test.each([
  ['with its result', { rescode: 0, userids: [own, 5] }, ['5'], ''],
  ['with a refusal beside them', { rescode: 1, resmsg: '朋友9已满', userids: [own, 5] }, ['5'], ''],
  ['but nobody, with a refusal', { rescode: 1, resmsg: '牌友已满', userids: [] }, [], '牌友已满'],
  ['but nobody else, with a refusal', { rescode: 1, resmsg: '牌友已满', userids: [own] }, [], '牌友已满'],
  ['but no list, with a refusal', { rescode: 1, resmsg: '牌友已满' }, [], '牌友已满'],
])('who has agreed in a group are friends when the server names them %s', (_, answer, known, refusal) => {
  centre.ShowLayer(true);
  centre.OnFriendNotify(new NotifyData(NotifyType.F2FGUIDONBTNOK, wish({ number: '2580' })));
  centre.OnWSMessage('find4num', { rescode: 0, friendlist: [person(own), person(5)] });
  centre.group.OnBtnOk();
  centre.OnWSMessage('add4num', answer);
  expect([friends.keys(), told()]).toEqual([known, refusal]);
});

test.each([
  ['sendgift', { userid: 5, presentid: 3 }, { userid: 5, pid: 3 }],
  ['addid', { userid: 5 }, { userid: 5 }],
])('a script sends %s by the friend centre', (cmd, fields, content) => {
  centre.SendFriendWSMessage(cmd, wish(fields));
  // Compares the whole command, so no other field of the wish may slip in, and `presentid` has to
  // go out as `pid`.
  expect(sent).toEqual([{ cmd, type: 'friend', ...content }]);
  // Only a request for friendship notes whom it is about, because its answer does not say so.
  expect(centre.main.m_iAddFriendNumid).toBe(cmd === 'addid' ? 5 : 0);
});

test('a card that knows better than the list of friends has it fetched again', () => {
  openFriends();
  know(5, 6);
  const asks = (id: number, isf: number) => {
    sent = [];
    centre.card.ShowLayer(true, id);
    centre.OnWSMessage('finfo', { rescode: 0, friendinfo: { ...person(id), isf } });
    stage.run(7);
    return sent.some(({ cmd }) => cmd === 'flist');
  };
  // Both are friends in the list. The card of 5 agrees with that, while the card of 6 says the
  // opposite, so only 6 makes the list be fetched again.
  expect([asks(5, 1), asks(6, 0)]).toEqual([false, true]);
});

test('an open panel does not ask for the account again and again while another device has it', () => {
  openFriends();
  know(1);
  centre.main.SwitchPage(INFOPAGE_CARDFRIEND);
  const asked = vi.spyOn(g_the_web_socket, 'giveWay').mockReturnValue();
  Object.assign(g_the_web_socket, { isElsewhere: true, m_bIsAuthSuccess: false });
  stage.run(20);
  // The socket is shared by all tests, and `beforeEach` does not reset this field.
  g_the_web_socket.isElsewhere = false;
  expect(asked).not.toHaveBeenCalled();
});

test('the address on a card stands as the server tells it, with its caption only where there is one', () => {
  const { m_pTxtIP: address } = centre.card.m_pPlayerInfoLayer;
  const shown = ['203.0.113.20', undefined].map((ip) => {
    centre.card.ShowLayer(true, 5);
    // An `ip` that is undefined is what a message without the field looks like to its reader. The
    // node with the caption has to disappear then, and not just the text.
    centre.OnWSMessage('finfo', { rescode: 0, friendinfo: { ...person(5), ip } });
    return [address.text, address.node.activeInHierarchy];
  });
  expect(shown).toEqual([
    ['203.0.113.20', true],
    ['', false],
  ]);
});

test.each([
  ['OnBtnChat', 7],
  ['OnBtnAddFriend', 8],
  ['OnBtnNeedPay', 28],
  ['OnBtnSearchPay', 28],
])('%s of a card is notice %i, with the card', (data, kind) => {
  const card = centre.card.m_pPlayerInfoLayer;
  const heard: unknown[] = [];
  // The array is also the observer, which lets `removeObserver` take off exactly this one. Others
  // may hear and cause notices meanwhile, so the check below asks only that the expected one is
  // among them.
  NotificationCenter.addObserver(FRIENDMESSAGE, heard, (notice: NotifyData) =>
    heard.push([notice.GetNotifyID(), notice.GetData() === card]),
  );
  card.onClickBtn(null, data);
  NotificationCenter.removeObserver(FRIENDMESSAGE, heard);
  expect(heard).toContainEqual([kind, true]);
});

test('the own card does not offer to become a friend', () => {
  const offers = [5, own].map((id) => {
    centre.card.ShowLayer(true, id);
    centre.OnWSMessage('finfo', { rescode: 0, friendinfo: person(id) });
    return centre.card.m_pPlayerInfoLayer.m_pBtnAddFriend.node.active;
  });
  expect(offers).toEqual([true, false]);
});

test('without a connection the lists say so and not that there are no friends; they come with the connection', () => {
  // Both are needed: one makes sending fail, and the other tells the centre that nobody is signed
  // in.
  hasLine = g_the_web_socket.m_bIsAuthSuccess = false;
  openFriends();
  const page = `${main}/pages`;
  expect(stage.text(`${page}/CardFriendLayer/list/state/line`)).toBe('网络连接异常');
  stage.tap(`${main}/tabs/CheckBoxConversation`);
  expect(stage.text(`${page}/ConversationLayer/list/state/line`)).toBe('网络连接异常');
  hasLine = g_the_web_socket.m_bIsAuthSuccess = true;
  stage.run(7);
  // The list that comes is empty. Only now is it known that there is nothing to show, and the line
  // may say so.
  know();
  expect(stage.text(`${page}/ConversationLayer/list/state/line`)).toBe('还没有消息');
});

test('while the gate signs the user in, the list is on its way, and what the user does goes out after that', () => {
  const toast = vi.spyOn(ToastLayer.prototype, 'ShowMsg');
  const search = (userid: number) =>
    centre.OnFriendNotify(new NotifyData(NotifyType.ONBTNSEARCH, wish({ userid })));
  Object.assign(g_the_web_socket, { m_bIsAuthSuccess: false, isOpening: true });
  search(4);
  // With its scene goes what was asked there.
  enterScene();
  openFriends();
  const states = [centre.main.m_pLoadingLayer, centre.main.m_pCardFriendLayer.state];
  expect(states.map(({ node }) => node.active)).toEqual([true, false]);
  // 5 waits longer than `LONGEST_WAIT` and is given up with a message. 4 went with its scene
  // without one, and 6 is still young enough when the user is signed in.
  search(5);
  stage.run(LONGEST_WAIT + 1);
  search(6);
  Object.assign(g_the_web_socket, { m_bIsAuthSuccess: true, isOpening: false });
  // Signing in is reported twice, and the waiting command may go out only the first time.
  for (let logOn = 0; logOn < 2; logOn++) NotificationCenter.postNotification(MSG_GATE_LOGON);
  expect(sent).toEqual([{ cmd: 'findid', type: 'friend', userid: 6 }]);
  expect(toast.mock.calls.map(([text]) => text)).toEqual([
    GOES_OUT_SOON,
    GOES_OUT_SOON,
    NOT_SENT,
    GOES_OUT_SOON,
  ]);
});

test('what is too long to be sent stays in the field', () => {
  openFriends();
  know(6);
  openTalk(6);
  // A hundred characters for the eye, but each takes two units of a string, so its `length` is
  // 200.
  const text = '😀'.repeat(100);
  write(text);
  expect([said(), centre.chat.m_pTFChat.text]).toEqual([[], text]);
});

const invite = (kindid = 205) => {
  const invitation = { userid: 1, nick: '牌友1', kindid, serverid: 5, pwd: '205.5.1.2.0.1' };
  centre.OnWSMessage('finvite', { cmd: 'finvite', ...invitation });
};
const decline = () => stage.tap(`${box}/public_bg/btn_cancel`);
/** Opens a scene, and gives what its player is asked. */
const toldNextIn = (scene: number) => {
  g_the_global_data.set_curr_scene(scene);
  enterScene();
  // Lets the socket do one round without any time passing, before the box of the new scene is
  // read.
  g_the_web_socket.update(0);
  return told();
};

// The place decides the question: in the lobby the user may go to the table at once, while in a
// game they read that they have to return first. An unanswered invitation is asked again in the
// next scene, in the words that fit there. Game 999 leads to no question at all.
test.each([
  [SCENE_ROOM, 205, /牌友1邀请你进入.+是否前往/, SCENE_GAME, /返回大厅才能接受/],
  [SCENE_GAME, 205, /返回大厅才能接受/, SCENE_ROOM, /是否前往/],
  [SCENE_ROOM, 999, /^$/, SCENE_GAME, /^$/],
])(
  'an invitation in scene %i to game %i asks: %s, and without an answer in scene %i: %s',
  (scene, kindid, question, next, later) => {
    g_the_global_data.set_curr_scene(scene);
    invite(kindid);
    expect(told()).toMatch(question);
    expect(toldNextIn(next)).toMatch(later);
    // An invitation without an answer would be asked again in the tests that follow.
    if (told()) decline();
  },
);

test('an invitation that came twice is answered once', () => {
  const answers: unknown[] = [];
  NotificationCenter.addObserver(DIALOGMESSAGE, answers, (answer: NotifyData) =>
    answers.push(answer.GetData()),
  );
  invite();
  invite();
  decline();
  // The next scene is entered before `answers` is compared, so a second question or a second
  // answer would be noticed here.
  expect([toldNextIn(SCENE_GAME), answers]).toEqual(['', [expect.objectContaining({ m_iKindID: 205 })]]);
  NotificationCenter.removeObserver(DIALOGMESSAGE, answers);
});

test('the choice of friends for a room shows who has come online since the list was fetched', () => {
  know(1);
  sent = [];
  centre.picker.ShowLayerEx();
  // The match covers the whole array: presence is asked for, and the list, which is known already,
  // is not.
  expect(sent).toMatchObject([{ cmd: 'fstat' }]);
  centre.OnWSMessage('fstat', { slist: [{ userid: 1, online: 1 }] });
  expect(centre.picker.rowOf(1)!.m_iOnline).toBe(1);
});

test('names and messages are plain text, in one line', () => {
  openFriends();
  // The tags have to stay as plain characters. The line break becomes a space, and the sign that
  // reverses the direction of writing disappears.
  centre.OnWSMessage('flist', { all: 1, friendlist: [{ ...person(1), nick: '<b>1</b>\n\u202e2' }] });
  stage.step(0.1);
  const nick = page.world.child(`${main}/pages/CardFriendLayer/list/view/rows/1/face/names/nick`);
  expect(nick.getComponent(Label)!.text).toBe('<b>1</b> 2');
});

// The columns are experience, the games that have a server, and the games offered. A newcomer is
// offered 205, which `beforeEach` has set as the edition, though the server's list has only 108.
// 110 is left out beside others and offered when it stands alone.
test.each([
  [
    'with experience, all that have a server, but never the one for two',
    100,
    [110, 102, 205, 108],
    [102, 108, 205],
  ],
  ['a newcomer, the mahjong of the edition', 0, [108], [205]],
  ['the one for two, if there is no other', 100, [110], [110]],
])('games for a room of friends: %s', (_, _int_experience, kinds, offered) => {
  g_the_global_data._the_user_data._int_experience = _int_experience;
  for (const name of g_config.m_MapGameScene.values()) page.defineScene(name, () => ({ name }));
  g_the_global_data._vector_room_data = kinds.map((_int_game_id) =>
    fill(struct_room_data, { _int_game_id, _int_station: 5 }),
  );
  const { games } = centre;
  games.ShowLayer(true);
  games.SetValue(new OrderedSet());
  stage.run(0.5);
  expect([games.rows.map(({ m_iKindID }) => m_iKindID), games.m_pBtnOK.active]).toEqual([offered, false]);
  // Touches every game in turn. Only the last stays checked, and the button to go on, hidden until
  // now, appears with the choice.
  for (const kind of offered) stage.tap(`${centreAt}/SelectGameLayer/panel/list/view/rows/${kind}`);
  const chosen = games.rows.filter(({ m_cbGameSel }) => m_cbGameSel.isChecked);
  expect([chosen.length, games.m_iSelectKindID, games.m_pBtnOK.active]).toEqual([1, offered.at(-1), true]);
});
