/*
 * Runs the whole lobby scene on a stage whose time the tests move on by hand, and checks what a
 * player would see or which room is entered. A test puts rooms into the global data, calls `open`,
 * taps nodes by their path or calls the lobby directly, lets time pass and then reads texts and
 * state. Entering a room is cut short by a spy that notes the room; tests about the connection
 * itself bring the real method back and play the server on the lines they get. The global objects
 * outlive a test, so `beforeEach` sets the common values anew, and tests that change others put
 * them back themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  MDM_GR_RECORD,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_SIT_REQ,
  SubCmdRecord,
} from '../base/CMD_Game';
import { g_config } from '../base/class_config';
import { g_the_face_manager } from '../base/class_face_manager';
import {
  DIALOGMESSAGE,
  g_the_global_data,
  MSG_KEY_BACK_PRESS,
  MSG_UPDATE_FRIEND_SEE,
  NotifyData,
  NotifyType,
  PLAZA_GOLD,
  SCENE_LOGON,
} from '../base/class_global_data';
import { Set as OrderedSet } from '../base/containers';
import { edition205 } from '../base/editions/edition205';
import {
  SHOW_BANK,
  SHOW_DIAMOND2GOLD,
  SHOW_FASTPAY,
  SHOW_FASTPAY_30,
  SHOW_SHOP,
  USER_RIGHT_FACE_URL,
} from '../base/facts/lobbyEnums';
import { BEGIN_ANEW } from '../base/frame/Stay';
import { gate } from '../base/gate/gate';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { reactions } from '../base/gateChannel/reactions';
import { ROOM_LIMIT, struct_broadcast_data, struct_room_data } from '../base/lobby_define';
import { NotificationCenter } from '../base/NotificationCenter';
import { expectPurchase } from '../base/payment/expectedPurchase';
import { goldPack } from '../base/payment/Product';
import { fill } from '../base/record';
import { CODE_LOGON_ERROR } from '../base/room/callbacks';
import { g_the_game_room } from '../base/room/class_game_room';
import { comes, signIn, welcome } from '../base/room/testing';
import { listen } from '../base/socket/testing';
import { toGbk } from '../base/tools/encodings';
import { CMD_GR_ReqRecord } from '../base/wire/replay';
import { Label, stage as realStage } from '../engine';
import { testStage } from '../engine/testing';
import { FriendLayer } from '../Public/friends/FriendLayer';
import { INFOPAGE_CARDFRIEND } from '../Public/friends/rows/UserItemNode';
import { tell } from '../Public/speech';
import { app } from '../platform/app';
import { pretend } from '../platform/testing';
import type { LobbyScene } from './LobbyScene';
import { scene } from './LobbyScene.prefab';
import type { PlayedRound } from './records/PaymentNode';

const { ROOM_LIMIT_GOLD_MIN, ROOM_LIMIT_GOLD_MAX, ROOM_LIMIT_SCORE_MIN, ROOM_LIMIT_CHARM_MAX } = ROOM_LIMIT;
/**
 * Tiles of games and, on the page of a game, tiles of its rooms hang under this same node, because
 * `ShowRooms` empties it before it fills it again.
 */
const tiles = 'Canvas/middle/rooms/content';
const box = 'Canvas/TipNode';

/**
 * Both are replaced during a run: the stage before each test, the lobby by each call of `open`.
 * Helpers read the variables when they are called, so after a second `open` they speak of the new
 * lobby.
 */
let stage: ReturnType<typeof testStage>;
let lobby: LobbyScene;

/**
 * The station equals the id unless `more` says otherwise, since `more` is spread last. In these
 * tests station 5 makes a room one for friends, as in `room(108, 13, { _int_station: 5 })`, where
 * id and station must not be mixed up. The name goes through `toGbk`, the encoding in which the
 * lobby expects it.
 */
const room = (kind: number, id: number, more: object = {}) =>
  fill(struct_room_data, {
    _int_game_id: kind,
    _int_room_id: id,
    _int_station: id,
    _str_name: toGbk(`${kind}的${id}号场`),
    ...more,
  });

/** The text of the message box and the number of its buttons; empty while it is closed. */
function told(): [text?: string, buttons?: number] {
  const { active } = realStage.world.child(box);
  // A closed box may still hold its last text, so the text is read only while the box is active.
  if (!active) return [];
  const isShown = (name: string) => realStage.world.child(`${box}/public_bg/${name}`).active;
  return [stage.text(`${box}/public_bg/view/page/content`), isShown('btn_cancel') ? 2 : 1];
}

/**
 * The rooms and their order have to be in place before the scene is shown, because the lobby
 * builds its tiles from them. The time that passes afterwards lets the start finish and tiles and
 * doors come in, so that a test can tap them at once.
 */
function open(rooms: struct_room_data[], order = '205,108,212') {
  g_the_global_data._vector_room_data = rooms;
  g_the_global_data._str_room_list = order;
  lobby = stage.show(scene).getComponent('LobbyScene') as LobbyScene;
  stage.step(0.1);
  stage.run(0.6);
}

/**
 * Gives the captions in the order of the tiles, so a comparison checks the sorting as well as the
 * choice of games.
 */
const games = () => {
  const names = realStage.world.child(tiles).children.map((tile) => tile.child('name').getComponent(Label));
  return names.map((name) => name?.text);
};

beforeEach(() => {
  pretend('browser');
  stage = testStage();
  g_config.init_parameter(205);
  // These three games get a scene and a name. Game 115, which the first test lists too, gets
  // neither here and must not show up.
  for (const kind of [205, 108, 212]) {
    realStage.defineScene(`GameScene${kind}`, () => ({ name: 'Canvas' }));
    g_the_global_data.m_MapGameName.add(kind, String(kind));
  }
  g_the_global_data.m_MapHideList.clear();
  g_the_global_data.m_nIsInGame = 0;
  g_the_global_data.set_room_default(PLAZA_GOLD);
  g_the_global_data.set_gameloadingmsg_day(g_the_global_data.get_day());
  g_the_global_data.set_notice_day(g_the_global_data.get_day());
  // Several tests count on these numbers: 1000 gold lies just at or beside the limits of rooms, 9
  // is what the hide list is compared with, and 7 is the user whom the answers about pictures and
  // replays name.
  const user = { _int_user_id: 7, _int_user_right: 0, _long_gold: 1000, _int_experience: 9 };
  Object.assign(g_the_global_data._the_user_data, user);
  // The requests that panels send at the start get no answers.
  vi.spyOn(gate.channel, 'sendWeb').mockImplementation(() => {});
  g_the_game_room._the_room_data = new struct_room_data();
  // Notes the room instead of connecting, so `_the_room_data` tells which room was entered; an id
  // of 0, from the fresh struct above, means none. Tests that need a real line call `mockRestore`
  // on this spy before they enter.
  vi.spyOn(g_the_game_room, 'init_game_room2').mockImplementation((_, room) => {
    g_the_game_room._the_room_data = room;
    return true;
  });
});
// Takes back the spies, but neither values in the global objects nor globals stubbed with
// `vi.stubGlobal`. This is why some tests end with lines that reset such things.
afterEach(() => vi.restoreAllMocks());

test('a game shows when it has a gold room, a scene here, and the user has seen enough', () => {
  const hidden = g_the_global_data.m_MapHideList;
  hidden.add(108, 9);
  hidden.add(212, 10);
  // The user stands at 9, so 108 with its threshold of 9 is shown and 212 with 10 is not. The `x`
  // in the order is no game and is passed over, and the tiles follow the order of that string, not
  // that of the rooms.
  open([room(212, 1), room(108, 1), room(115, 1), room(205, 7, { _int_room_mode: 4 })], '205,x,115,108,212');
  expect(games()).toEqual(['205', '108']);
  hidden.add(108, 999);
  lobby.ShowRooms(0);
  expect(games()).toEqual(['205']);
});

test('an uploaded picture has no other before it, unless it takes long, and is shown then, too', async () => {
  let arrive = () => {};
  class SlowImage {
    onload() {}
    /**
     * Setting the address loads nothing and only keeps the callback, so the test decides when the
     * picture arrives. `onload` is looked up at that later moment, after the loader has put its
     * own function there.
     */
    set src(_: string) {
      arrive = () => this.onload();
    }
  }
  vi.stubGlobal('Image', SlowImage);
  g_the_global_data._the_user_data._int_user_right = USER_RIGHT_FACE_URL;
  open([]);
  const shown = () => lobby.m_pImgFace.picture?.name;
  expect(shown()).toBeUndefined();
  g_the_face_manager.OnWSMessage('', { faceurl: '/face/7.png', userid: 7 });
  expect(shown()).toBeUndefined();
  // Six seconds without the picture are long enough for the drawn face to step in. The uploaded
  // one must still replace it when it comes; that happens through promises, hence the wait in real
  // time below.
  stage.run(6);
  expect(shown()).toBe('player 2');
  arrive();
  await vi.waitFor(() => expect(shown()).toBe('/face/7.png'));
  vi.unstubAllGlobals();
});

test('gold that has been paid for is told once, gold out of the safe is not, and then no hint to pay is left', () => {
  open([]);
  const pay = '请在打开的页面中完成支付，付款后自动到账';
  tell(pay);
  g_the_global_data.m_nSelfBankGold = 60_000;
  expectPurchase(goldPack({ price: 6, content: '6万金币', icon: 1 }));
  lobby.reloadFlag = BEGIN_ANEW;
  const toasts = () => lobby.m_pToastLayer.node.active && stage.text('Canvas/ToastLayer');
  // Purse and bank hold 1000 + 60,000 = 61,000 when the purchase begins. The first round merely
  // moves gold: 61,000 + 0 is the same sum, so no toast comes and the reload stays pending. The
  // second adds the 60,000 that were bought, which brings the toast and clears the flag. Inside
  // the loop `told` is the expected toast and hides the helper of that name.
  for (const [gold, told] of [
    [61_000, false],
    [121_000, '6万金币已到账'],
  ] as const) {
    // The bank is emptied first. The other way round, the sum would stand at 61,000 + 60,000 =
    // 121,000 for a moment and look just like the purchase.
    g_the_global_data.m_nSelfBankGold = 0;
    g_the_global_data.set_self_gold(gold);
    stage.run(2);
    expect([toasts(), lobby.reloadFlag]).toEqual([told, told ? 0 : BEGIN_ANEW]);
  }
  expect(told()).toEqual([]);
});

test('gold that comes while an iPhone shows the payment page is told by the lobby after the return', () => {
  pretend('ios');
  realStage.defineScene('LogonScene', () => ({ name: 'LogonScene' }));
  open([]);
  expectPurchase(goldPack({ price: 6, content: '6万金币', icon: 1 }));
  lobby.reloadFlag = BEGIN_ANEW;
  g_the_global_data.set_self_gold(61_000);
  // Coming back to the app with `BEGIN_ANEW` set leads to the log-on scene, so this lobby has no
  // time to show its toast. The expected purchase has to outlive it: the second lobby gets the
  // same 61,000 and tells of the 60,000 above the original 1000.
  realStage.events.emit('show');
  stage.step(2);
  expect(realStage.sceneName).toBe('LogonScene');
  lobby.node.destroy();
  open([]);
  g_the_global_data.set_self_gold(61_000);
  stage.run(2);
  expect(stage.text('Canvas/ToastLayer')).toBe('6万金币已到账');
});

test('games that are chosen come first, in the order of choosing, and stay there', () => {
  open([room(205, 1), room(108, 1), room(212, 1)]);
  stage.tap('Canvas/ButtonRoomSort');
  stage.run(0.3);
  const panel = 'Canvas/RoomListSortLayer/panel';
  // The boxes follow the current order, so 0, 1 and 2 are 205, 108 and 212. The second tap on 0
  // takes 205 out of the choice again, which leaves 212 and 108 in the order of tapping, with 205
  // behind them.
  for (const i of [0, 2, 1, 0]) stage.tap(`${panel}/CheckBox_${i}`);
  stage.tap(`${panel}/ok`);
  stage.run(0.3);
  expect(games()).toEqual(['212', '108', '205']);
  expect(g_the_global_data.get_config_value('room_list')).toBe('212,108,205');
  lobby.OnBtnRoomListSort();
  stage.run(0.3);
  stage.tap(`${panel}/ok`);
  expect(g_the_global_data._str_room_list, 'nothing was chosen').toBe('212,108,205');
});

// The user has 1000 gold. A minimum counts only when its bit is in the mask, which the first row
// lacks, and an amount equal to the limit still gets in. Two buttons mean that a panel is offered
// as a remedy; for score and charm there is none, so the box only informs.
test.each<[object, [text?: string, buttons?: number]]>([
  [{ _int_min_gold: 1001 }, []],
  [{ _int_limit_mask: ROOM_LIMIT_GOLD_MIN, _int_min_gold: 1000 }, []],
  [{ _int_limit_mask: ROOM_LIMIT_GOLD_MIN, _int_min_gold: 1001 }, ['您的金币少于1001不能进入该房间', 2]],
  [
    { _int_limit_mask: ROOM_LIMIT_GOLD_MAX, _int_max_gold: 999 },
    ['您的金币多于999不能进入该房间, 是否使用保险箱存入金币？', 2],
  ],
  [{ _int_limit_mask: ROOM_LIMIT_SCORE_MIN, _int_min_score: 5 }, ['您的积分少于5不能进入该房间', 1]],
  [{ _int_limit_mask: ROOM_LIMIT_CHARM_MAX, _int_max_charm: -1 }, ['您的魅力多于-1不能进入该房间', 1]],
])('a room with the limits %o: %o', (limits, notice) => {
  open([room(205, 1, limits)]);
  // The first tap opens the page of the game, which swaps the game's tile for those of its rooms;
  // the second is the one that tries the limits.
  stage.tap(`${tiles}/GameNode`);
  stage.run(0.6);
  stage.tap(`${tiles}/RoomNode`);
  expect(told()).toEqual(notice);
  // A refusal must come before anything is entered, so each row with a notice leaves the id at 0.
  expect(g_the_game_room._the_room_data._int_room_id).toBe(notice.length ? 0 : 1);
});

test('a panel is offered only where there is one', () => {
  const setVisible = vi.fn();
  open([]);
  // With 1000 in the purse and 1 in the bank the user just reaches the 1001 that the room asks
  // for, so the bank is the remedy. Without its panel, `tell` drops the question and the second
  // button along with it.
  g_the_global_data.m_nSelfBankGold = 1;
  const rich = room(205, 1, { _int_limit_mask: ROOM_LIMIT_GOLD_MIN, _int_min_gold: 1001 });
  lobby.m_pBankLayer = null;
  lobby.enter_room(rich);
  expect(told()).toEqual(['您的金币少于1001不能进入该房间', 1]);
  lobby.m_pBankLayer = { setVisible } as never;
  lobby.enter_room(rich);
  expect(told()).toEqual(['您的金币少于1001不能进入该房间, 是否使用保险箱取出金币？', 2]);
  stage.tap(`${box}/public_bg/btn_ok`);
  expect(setVisible).toHaveBeenCalledWith(true);
  // `beforeEach` does not touch the gold in the bank, and one coin left there would change which
  // remedy later tests are offered.
  g_the_global_data.m_nSelfBankGold = 0;
});

test.each([
  [SHOW_BANK, 'the bank', true],
  [SHOW_SHOP, 'the shop'],
  [SHOW_DIAMOND2GOLD, 'the shop', true],
  [SHOW_FASTPAY, 'the quick purchase', true, SHOW_FASTPAY],
  [SHOW_FASTPAY_30, 'the quick purchase', true, SHOW_FASTPAY_30],
  [SHOW_FASTPAY_30 + 1, 'nothing'],
  [0, 'nothing'],
  [-1, 'nothing'],
])('offer %i opens %s', (offer, ...expected) => {
  open([]);
  // Holds the name of the panel that was called last and the arguments it got. It starts as a list
  // with one word, so a row in which no panel is called can be compared in the same way.
  let opened: unknown[] = ['nothing'];
  const opens =
    (panel: string) =>
    (...how: unknown[]) =>
      (opened = [panel, ...how]);
  Object.assign(lobby, {
    m_pBankLayer: { setVisible: opens('the bank') },
    m_pShopLayer: { show: opens('the shop') },
    m_pFastPayLayer: { ShowLayer: opens('the quick purchase') },
  });
  lobby.on_recharge_ok(offer);
  expect(opened).toEqual(expected);
});

test('who still plays elsewhere is asked to go back there, however little gold is left, also into rooms with high ids', () => {
  open([room(205, 950, { _int_limit_mask: ROOM_LIMIT_GOLD_MIN, _int_min_gold: 1001 })]);
  // The number is game * 1000 + room, plus 100. For room 950 this makes 206,050, so the 100 has to
  // come off before the number is split, or the game would read as 206. Room 3 is not in the list,
  // so there the lobby can only repeat the server's words.
  lobby.on_enter_room_finish(CODE_LOGON_ERROR, '不在列表', 205_003 + 100);
  expect(told()).toEqual(['不在列表', 1]);
  lobby.on_enter_room_finish(CODE_LOGON_ERROR, '', 205_950 + 100);
  expect(told()).toEqual(['您已经在205的950号场中游戏，无法进入该房间，是否重连进入原房间？', 2]);
  stage.tap(`${box}/public_bg/btn_ok`);
  expect(vi.mocked(g_the_game_room.init_game_room2).mock.lastCall?.[1]._int_room_id).toBe(950);
});

test('data of a room that can not be handled is told with its numbers, which the end of the line does not cover', () => {
  // The real method is needed here, because the error has to arise while a message from the line
  // is handled. The message has number 8 and names table 99, and both turn up in the text of the
  // box.
  vi.mocked(g_the_game_room.init_game_room2).mockRestore();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const lines = signIn();
  open([room(205, 1)]);
  lobby.enter_room(g_the_global_data._vector_room_data[0]);
  const line = lines.at(-1)!.accept();
  welcome(line);
  comes(line, 8, { wTableID: 99 });
  stage.run(0.5);
  expect(told()).toEqual(['数据处理异常，请及时截图联系客服！(2-100-248-1-8), e=no table 99', 1]);
  expect(lobby.wayIn.isOn(lobby.entry)).toBe(false);
});

test('news of where the user plays do not reach a room that is being entered', () => {
  open([room(205, 1), room(205, 5)]);
  const held = () => g_the_game_room._the_room_data._int_room_id;
  lobby.enter_room(g_the_global_data._vector_room_data[0]);
  // From here until the finish the room is held, so a position of 0 must not clear it. Once the
  // server has refused, the room is let go and a new position takes effect: 205,005 is game 205,
  // room 5.
  lobby.on_enter_room_start();
  g_the_global_data.set_self_position(0);
  expect(held()).toBe(1);
  lobby.on_enter_room_finish(CODE_LOGON_ERROR, '房间已满', -666);
  expect(held()).toBe(0);
  g_the_global_data.set_self_position(205_005);
  expect(held()).toBe(5);
});

test('the join door takes a number, or leads back to the friend room where the user still sits', () => {
  open([room(205, 5), room(108, 5), room(108, 13, { _int_station: 5 })]);
  const queued = () => [g_the_game_room._int_action_type, g_the_game_room._str_action_data];
  stage.tap('Canvas/RoomTypeBack/GameModeList/CheckBoxDiamond');
  stage.run(0.6);
  stage.tap('Canvas/middle/friendField/ButtonFJoin');
  stage.run(0.3);
  // The first digit picks the game by its place in `roomDigits`, and the 3 after it fits room 13
  // but not room 5, which is listed as a decoy. The sixth digit sends the number; there is no key
  // to confirm.
  const number = `${edition205.roomDigits.indexOf(108)}33456`;
  for (const digit of number) stage.tap(`Canvas/KeyboardLayer/panel/key${digit}`);
  expect(g_the_game_room._the_room_data).toMatchObject({ _int_game_id: 108, _int_room_id: 13 });
  expect([...queued(), g_the_global_data._bool_friend_gold]).toEqual([
    SUB_GR_USER_REQ_JOIN_TABLE,
    number,
    true,
  ]);
  stage.run(0.3);
  // With a seat at a friend table the same door opens no keypad. It asks for the old seat at once,
  // and the number from before must not be sent along.
  g_the_global_data.set_self_position(205_005);
  stage.tap('Canvas/middle/friendField/ButtonFJoin');
  expect(queued()).toEqual([SUB_GR_USER_SIT_REQ, '']);
});

test('a player who is invited while their own table goes on is asked whether to go back there, however little gold is left', () => {
  open([room(205, 5, { _int_limit_mask: ROOM_LIMIT_GOLD_MIN, _int_min_gold: 1001 })]);
  g_the_global_data.set_self_position(205_005);
  const enter = vi.mocked(g_the_game_room.init_game_room2);
  // The room asks for 1001 gold and the user has 1000, yet the answer is the question about the
  // running table, not the one about gold. Nothing is entered until the player agrees, which the
  // count of 0 calls proves.
  lobby.enter_room_for_invite(g_the_global_data._vector_room_data[0], '205.5.9.0.0.1.450061');
  expect([told(), enter.mock.calls.length]).toEqual([
    ['您已经在205的5号场中游戏，无法进入该房间，是否重连进入原房间？', 2],
    0,
  ]);
  stage.tap(`${box}/public_bg/btn_ok`);
  expect([enter.mock.calls.length, g_the_game_room._int_action_type]).toEqual([1, SUB_GR_USER_SIT_REQ]);
});

test.each([
  ['at once, while the gate is away', false, '牌局还在等您'],
  ['as soon as the gate has told so', true, '输入 6 位房间号'],
])('who comes from a friend table finds the way back there %s', (_, isOnLine, words) => {
  // While the gate is away, the position remembered from the table is all there is, so the door
  // trusts it. With the gate there, the door keeps its usual words until the gate reports a
  // position. The socket is shared by the tests, so the flag is reset at the end.
  g_the_web_socket.m_bIsAuthSuccess = isOnLine;
  g_the_global_data.m_nIsInGame = 205_005;
  open([room(205, 5)]);
  expect(stage.text('Canvas/middle/friendField/ButtonFJoin/about')).toBe(words);
  g_the_web_socket.m_bIsAuthSuccess = false;
});

test('the door asks whether the friend table is over, because no message says so; the user may look at other games meanwhile', () => {
  open([room(205, 5), room(205, 1)]);
  const ask = vi.spyOn(g_the_web_socket, 'refreshUserData').mockReturnValue();
  const words = () => stage.text('Canvas/middle/friendField/ButtonFJoin/about');
  g_the_global_data.set_self_position(205_005);
  expect(words()).toBe('牌局还在等您');
  lobby.OnEventPlaza(null, '金币场');
  // Eleven seconds are enough for one question to the gate. The same position then comes once
  // more, as an answer would bring it, and must not pull the player out of the gold plaza. After
  // the 0 the asking has to stop, so the count stays at 1.
  stage.run(11);
  expect(ask).toHaveBeenCalledTimes(1);
  g_the_global_data.set_self_position(205_005);
  expect(g_the_global_data._int_curr_plaza).toBe(PLAZA_GOLD);
  g_the_global_data.set_self_position(0);
  stage.run(11);
  expect([words(), ask.mock.calls.length]).toEqual(['输入 6 位房间号', 1]);
});

test('a volume is kept also when an invitation leads away from the open settings', () => {
  open([room(205, 5)]);
  lobby.m_pSetLayer!.ShowLayer(true);
  g_the_global_data.set_music_volume(0.25);
  lobby.enter_room_for_invite(g_the_global_data._vector_room_data[0], '133456');
  lobby.StartGame();
  // Changes the volume only after the lobby was left. If the stored value were written later than
  // that, it would read 1 and not 0.25.
  g_the_global_data.set_music_volume(1);
  expect(g_the_global_data.get_config_value('music_volume')).toBe('0.25');
});

test('an invitation that is accepted while a game loads does not take its seat away', () => {
  open([room(205, 1), room(108, 5)]);
  const [game, other] = g_the_global_data._vector_room_data;
  // Loading never ends with this spy, which holds the lobby in the state between leaving and
  // arriving. An invitation is refused there, and the room must still be the very same object.
  const load = vi.spyOn(realStage, 'loadScene').mockReturnValue();
  lobby.enter_room(game);
  lobby.StartGame();
  expect(lobby.enter_room_for_invite(other, '133456')).toBe(false);
  expect(g_the_game_room._the_room_data).toBe(game);
  load.mockRestore();
});

test('of a replay and a room, the player gets what they chose last, and only that hides the overlay', () => {
  const lines = listen();
  open([room(205, 1)]);
  vi.mocked(g_the_game_room.init_game_room2).mockRestore();
  // Asks for a round and returns the server's end of the line that this opened, so the test can
  // see later whether the lobby has closed it. `enter` does the same for a room.
  const look = () => {
    lobby.replays.download({ time: 5, password: 0, kindid: 205, station: 5 } as PlayedRound);
    return lines.at(-1)!.accept();
  };
  const enter = () => {
    lobby.enter_room(g_the_global_data._vector_room_data[0]);
    return lines.at(-1)!.accept();
  };
  const isWaiting = () => lobby.m_pLoadingLayer.node.active;
  const replay = look();
  stage.run(15);
  const seat = enter();
  replay.drop();
  // Another part of the lobby shows and hides the overlay for its own request. That must not hide
  // it while the room is still being entered.
  for (const isAsking of [true, false]) lobby.m_pLoadingLayer.ShowLoading(isAsking);
  // 15 + 16 = 31 seconds have passed since the replay was asked for, as long as it takes the next
  // one below to time out. The replay was given up for the room, so its time limit must neither
  // hide the overlay nor bring a message.
  stage.run(16);
  expect([replay.isClosed, seat.isClosed, isWaiting(), told()]).toEqual([true, false, true, []]);
  const next = look();
  expect([seat.isClosed, next.isClosed, isWaiting()]).toEqual([true, false, true]);
  stage.run(31);
  expect([next.isClosed, isWaiting(), stage.text('Canvas/ToastLayer')]).toEqual([
    true,
    false,
    '网络超时，请稍后重试！',
  ]);
  // An entry that gets no answer ends within 21 seconds. Its line is closed as well as the overlay
  // hidden, for a late answer on an open line would carry the player off.
  const late = enter();
  stage.run(21);
  expect([late.isClosed, isWaiting()], 'nobody is led away later').toEqual([true, false]);
});

test('an invitation that is accepted while the table of a replay loads leads to the friend', async () => {
  const lines = listen();
  const own = room(205, 1);
  open([own, room(108, 5)]);
  const [, friends] = g_the_global_data._vector_room_data;
  let arrive = () => {};
  const files = new Promise<{ name: string }>((resolve) => (arrive = () => resolve({ name: 'Canvas' })));
  // The scene of the table arrives only when the test calls `arrive`, which leaves room for an
  // invitation in between. Unlike the loading of a game, that of a replay gives way, so the call
  // returns true.
  realStage.defineScene('GameScene205', () => files);
  const show = vi.spyOn(realStage, 'loadScene').mockReturnValue();
  g_the_game_room._the_room_data = own;
  lobby.replays.download({ time: 5, password: 0, kindid: 205, station: 5 } as PlayedRound);
  lines.at(-1)!.accept();
  lobby.replays.StartGame();
  expect(lobby.enter_room_for_invite(friends, '133456')).toBe(true);
  arrive();
  // Lets the callbacks of the promise run before the check; without it, the test would pass even
  // if the late files still opened the table.
  await new Promise(setImmediate);
  expect([show.mock.calls, lobby.gameStart.isLoading, g_the_global_data._bool_replay]).toEqual([
    [],
    false,
    false,
  ]);
  // By now the room at hand is the friend's. Putting back the station that the replay had borrowed
  // must not write a 1 over its 5.
  lobby.startUp.restoreStation();
  expect([own._int_station, friends._int_station]).toEqual([1, 5]);
});

// In edition 205 a leading 1 stands for game 108, so `199999` names a game that is listed but none
// of its rooms. In edition 298 the leading 6 leads to no game at all.
test.each([
  ['no digits', 205, 'x33456', '密码输入有误，请检查！'],
  ['another server', 205, '199999', '房间不存在或已解散'],
  ['no game', 298, '633456', '房间不存在或已解散'],
])('a number that leads to no room is told: %s', (_, edition, m_strPassword, words) => {
  g_config.init_parameter(edition);
  open([room(108, 13, { _int_station: 5 })]);
  lobby.OnFriendJoinRoom({ m_strPassword });
  expect(told()).toEqual([words, 1]);
});

test.each([
  ['is led there', '133456', false, 13],
  ['is left in peace when it is gone', '199999', false, 0],
  ['is left in peace after another game', '133456', true, 1],
])('who has the gold that a friend room had asked for %s', (_, number, hasPlayed, entered) => {
  const rooms = [room(205, 1), room(108, 13, { _int_station: 5 })];
  // This is what an earlier purchase leaves behind: the gold at that time and the number of the
  // room that had asked for it. The 10,000 set below are the gold that has come since. A game
  // started in between drops the wish, so the id then stays that of the game's room.
  g_the_global_data.set_config_value('self_gold', '0');
  g_the_global_data.set_config_value('room_id', number);
  if (hasPlayed) {
    open(rooms);
    lobby.enter_room(rooms[0]);
    lobby.StartGame();
    lobby.node.destroy();
  }
  g_the_global_data._the_user_data._long_gold = 10_000;
  open(rooms);
  stage.run(2);
  expect([told(), g_the_game_room._the_room_data._int_room_id]).toEqual([[], entered]);
  for (const key of ['self_gold', 'room_id']) g_the_global_data.set_config_value(key, '');
});

test.each<[string, string, (friends: struct_room_data, gold: struct_room_data) => void]>([
  ['that friend room', '133456', () => {}],
  [
    'nowhere after a game there',
    '',
    () => {
      lobby.StartGame();
      lobby.node.destroy();
      open(g_the_global_data._vector_room_data);
    },
  ],
  ['nowhere when another room has refused them since', '', (_, gold) => lobby.enter_room(gold)],
])('who buys the gold that a room asks for is led to %s', (_, number, goOn) => {
  const [friends, gold] = [room(108, 13, { _int_station: 5 }), room(205, 1)];
  open([friends, gold]);
  lobby.enter_room_for_invite(friends, '133456');
  goOn(friends, gold);
  // The refusal for lack of gold offers the quick purchase, and buying there stores the number to
  // return to. In the second row `goOn` has opened another lobby, and `lobby` is that new one from
  // here on.
  lobby.on_enter_room_finish(CODE_LOGON_ERROR, '金币不足(100)[30000]', 0);
  stage.tap(`${box}/public_bg/btn_ok`);
  stage.run(0.5);
  lobby.m_pFastPayLayer!.OnClickButtonBuy();
  expect(g_the_global_data.get_config_value('room_id')).toBe(number);
  for (const key of ['self_gold', 'room_id']) g_the_global_data.set_config_value(key, '');
});

test('a user who follows a friend into a room that this edition lacks reads so', () => {
  open([room(108, 13, { _int_station: 5 })]);
  const friend = { m_iKindID: 299, m_iServerID: 13, m_iNumid: 9, m_strPwd: '299.13.9.0.0.1' };
  const follow = [
    () => NotificationCenter.postNotification(MSG_UPDATE_FRIEND_SEE, friend),
    () =>
      NotificationCenter.postNotification(
        DIALOGMESSAGE,
        new NotifyData(NotifyType.DIALOGLAYERONBTNYES, friend),
      ),
  ];
  for (const go of follow) {
    go();
    expect(told()).toEqual(['当前版本没有这个房间，无法前往', 1]);
    // The box is closed before the other way is tried; otherwise the text of the first could pass
    // for that of the second.
    stage.tap(`${box}/public_bg/btn_sure`);
    stage.run(0.5);
  }
});

test('where no game can be played among friends, they offer no new room', () => {
  open([room(108, 1)]);
  g_the_global_data.m_bIsFirstOpenFriendLayer = false;
  const isOffered = () => {
    const { main } = FriendLayer.CreateSelf()!;
    main.ShowLayer(true);
    main.SwitchPage(INFOPAGE_CARDFRIEND);
    return main.m_pCardFriendLayer.m_pBtnOpenRoom.active;
  };
  expect(isOffered()).toBe(false);
  // The list changes while the lobby is open. The offer has to follow, so it is worked out when
  // the page is shown and not once at the start.
  g_the_global_data._vector_room_data = [room(108, 5)];
  expect(isOffered()).toBe(true);
});

test('the lobby shows what was said before it opened, or while the player sat at a table, and what is said now', () => {
  // Hands the message to the reaction itself, as the gate would, so it also works while no lobby
  // exists to listen.
  const say = (msg: string) =>
    reactions.flobbychat({ rescode: 0, chat: { userid: 5, nick: '听雨', msg } }, g_the_web_socket, '');
  const shown = () => {
    open([]);
    lobby.m_pBroadcastLayer.ShowLayer(true);
    return [stage.text('Canvas/ImageTopBack'), lobby.m_pBroadcastLayer.m_qChatNode.length];
  };
  for (const msg of ['有人吗', '打牌吗']) say(msg);
  expect(shown()).toEqual(['听雨 说：打牌吗', 2]);
  lobby.node.destroy();
  // The first lobby has taken the two earlier messages over. The next one gets just what was said
  // after it had gone, hence 1 and not 3.
  say('来了');
  expect(shown()).toEqual(['听雨 说：来了', 1]);
  say('走吧');
  stage.run(1);
  expect(stage.text('Canvas/ImageTopBack')).toBe('听雨 说：走吧');
});

test('the friend centre serves other panels: cards of those who spoke, and games of a new friend room', () => {
  open([room(205, 5)]);
  const friends = 'Canvas/FriendLayer';
  lobby.m_pBroadcastLayer.ShowLayer(true);
  lobby.m_pBroadcastLayer.AddMessage(fill(struct_broadcast_data, { _int_numid: 9 }));
  stage.run(0.5);
  stage.tap('Canvas/BroadcastLayer/panel/list/view/rows/BroadcastNodeEx');
  stage.run(0.5);
  stage.tap(`${friends}/FriendInfoLayer/panel/close`);
  lobby.m_pBroadcastLayer.ShowLayer(false);
  stage.run(0.5);
  stage.tap('Canvas/RoomTypeBack/GameModeList/CheckBoxDiamond');
  stage.run(0.5);
  stage.tap('Canvas/middle/friendField/ButtonFCreate');
  stage.run(0.5);
  stage.tap(`${friends}/SelectGameLayer/panel/list/view/rows/205`);
  stage.tap(`${friends}/SelectGameLayer/panel/Button_OK`);
  expect(lobby.m_pRule205Layer?.node.active).toBe(true);
});

test('an edition has the rule dialogs of its own games', () => {
  open([]);
  const openRules = (m_iSelectKindID: number) =>
    lobby.OnFriendOpenRoom({ m_iSelectKindID, m_sSelectNumids: new OrderedSet<number>() });
  // In edition 205 the request for game 299 is passed over and its field stays null, while 212
  // gets its dialog. After the switch the same lobby can open 299, because the edition is looked
  // up at the request.
  for (const kind of [299, 212]) openRules(kind);
  expect([lobby.m_pRule299Layer, lobby.m_pRule212Layer?.node.active]).toEqual([null, true]);
  g_config.init_parameter(299);
  openRules(299);
  expect(lobby.m_pRule299Layer?.node.active).toBe(true);
});

test('the back key leaves a game’s page, and then asks', () => {
  open([room(205, 1)]);
  const back = () => NotificationCenter.postNotification(MSG_KEY_BACK_PRESS);
  stage.tap(`${tiles}/GameNode`);
  stage.run(0.6);
  expect(lobby.m_pNormalRoomLayer.active).toBe(true);
  back();
  stage.run(0.6);
  expect([lobby.m_pNormalRoomLayer.active, games()]).toEqual([false, ['205']]);
  back();
  expect(told()).toEqual(['是否确定退出游戏？', 2]);
});

test('the back key asks before it ends the app, also in the first moment of the lobby', () => {
  const end = vi.spyOn(app, 'end').mockImplementation(() => {});
  g_the_global_data.set_curr_scene(SCENE_LOGON);
  // Shown without `open`, which would let time pass: the key has to be heard before the first
  // step, while the current scene is still noted as the log-on.
  stage.show(scene);
  NotificationCenter.postNotification(MSG_KEY_BACK_PRESS);
  stage.run(0.6);
  expect([told(), end.mock.calls]).toEqual([['是否确定退出游戏？', 2], []]);
});

test.each([
  ['was never looked at', 0, 0, []],
  ['was cleared six days ago', 6, 6, []],
  ['was cleared a week ago', 7, 0, ['正在清理缓存，请稍后...']],
])('a cache that %s', (_, days, daysAfter, notices) => {
  const { calls } = pretend('android');
  const today = g_the_global_data.get_day();
  // A 0 is stored as it is and means never; other numbers become a day that many days back. At 0
  // and at 7 today's day is noted afterwards, but only at 7 is the cache cleared, so 6 days stay
  // 6.
  g_the_global_data.set_cache_clear_day(days && today - days);
  open([]);
  expect(today - g_the_global_data.get_cache_clear_day()).toBe(daysAfter);
  expect(calls.filter(([method]) => method === 'showDialogEx').map(([, , text]) => text)).toEqual(notices);
  expect(told()).toEqual([]);
});

test('a lobby that goes leaves nothing behind', () => {
  // Taken before the lobby is built, so anything it adds to these counts has to be gone once its
  // node is destroyed.
  const before = stage.counts();
  open([room(205, 1)]);
  lobby.node.destroy();
  expect(stage.counts()).toEqual(before);
});

test('a round is asked for with its table’s password, and told when it is lost; the next replay borrows a room, which stays as it is', () => {
  const lines = listen();
  const held = room(205, 1);
  open([held]);
  g_the_game_room._the_room_data = held;
  const look = () => {
    const round = { time: 5, password: 213456, kindid: 205, station: 5 };
    lobby.replays.download(round);
    return lines.at(-1)!.accept();
  };
  // `toGbk` gives a string with one character for each byte, so the codes of the characters are
  // the bytes to send.
  const text = Uint8Array.from(toGbk('没有该局'), (letter) => letter.charCodeAt(0));
  const server = look();
  const { nUserid, nPass, nKind, dwRoundKey } = server.read(new CMD_GR_ReqRecord());
  expect([nUserid, nPass, nKind, dwRoundKey]).toEqual([7, 213456, 205, 5]);
  server.say(MDM_GR_RECORD, SubCmdRecord.SUB_GR_RECORD_ERROR, Uint8Array.of(1, 0, 0, 0), text);
  expect([told(), lobby.m_pLoadingLayer.node.active]).toEqual([['没有该局', 1], false]);
  look().say(MDM_GR_RECORD, SubCmdRecord.SUB_GR_RECORD_BATCH, Uint8Array.of(1, 0, 0, 0, 9, 0, 0, 0));
  lobby.replays.StartGame();
  // The news that the user sits nowhere must not disturb the room that the replay is using. That
  // room has station 5 while `held` keeps its 1, which shows that the replay works on an object of
  // its own.
  g_the_global_data.set_self_position(0);
  expect([g_the_game_room._the_room_data._int_station, held._int_station]).toEqual([5, 1]);
  lobby.startUp.restoreStation();
  expect(g_the_game_room._the_room_data._int_station).toBe(1);
  g_the_game_room.stop_play_socket();
});
