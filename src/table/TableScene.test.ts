/*
 * Plays whole table scenes against a simulated server: the tests send packets in, press buttons on
 * a test stage, and read back heads, texts, the current scene and the packets that went out. sit()
 * signs in, seats the user and two others and shows the scene, and fills the shared variables that
 * the helpers use. After a lost line the new connection has to be put into line, by letIn or by
 * the test itself, or later packets go to the dead one. Time moves when a test calls stage.step or
 * stage.run.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import {
  CMD_GR_SitFailed,
  MDM_GR_USER,
  SUB_GR_SIT_FAILED,
  SUB_GR_USER_SIT_AND_READY,
  SUB_GR_USER_SIT_REQ,
  SUB_GR_USER_STANDUP_REQ,
} from '../base/CMD_Game';
import { g_config } from '../base/class_config';
import {
  GAMEPROPSEND,
  g_the_global_data,
  HINTKICKUSERMESSAGE,
  MSG_CANCEL_DISSMISS_TABLE,
  MSG_GATE_LOGON,
} from '../base/class_global_data';
import {
  ROOMMODE_NOCHEAT,
  tagUserData,
  tagUserScore,
  US_FREE,
  US_LOOKON,
  US_NULL,
  US_OFFLINE,
  US_PLAY,
  US_READY,
  US_SIT,
} from '../base/GlobalDef';
import {
  CMD_GF_PlayerDismissState,
  CMD_GF_ReqDissTableInfo,
  CMD_GF_RespDissTable,
  GS_FREE,
  GS_PLAYING,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SMT_CLOSE_GAME,
  SMT_EJECT,
  SUB_GF_ALLOWLOOK,
  SUB_GF_MESSAGE,
  SUB_GF_OPTION,
  SUB_GF_PLAYER_DISMISS_STATE,
  SUB_GF_REQ_DISSTABLE_INFO,
  SUB_GF_RESP_DISS_TABLE,
  SUB_GF_SCENE,
} from '../base/GlobalFrame';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { reactions } from '../base/gateChannel/reactions';
import { struct_friend_info } from '../base/globalData/lobbyRecords';
import { NotificationCenter } from '../base/NotificationCenter';
import { expectPurchase, outcomeOfPurchase } from '../base/payment/expectedPurchase';
import { goldPack } from '../base/payment/Product';
import { fill } from '../base/record';
import { g_the_game_room as room } from '../base/room/class_game_room';
import { changes, comes, enter, finish, ME, signIn, welcome } from '../base/room/testing';
import type { FarEnd } from '../base/socket/testing';
import { NOT_SENT, REFUSED } from '../base/socket/texts';
import { toGbk } from '../base/tools/encodings';
import { SUB_C_PLAY_CHAT, struct_play_chat } from '../base/wire/talk';
import { stage as tree } from '../engine';
import { testStage } from '../engine/testing';
import { TYPE_WX_INVITE } from '../Public/friends/centre';
import { app } from '../platform/app';
import { pretend } from '../platform/testing';
import { invitationCommands, invitationKey } from './invitation';
import { TestTable, testTable } from './testing';

const FRIENDS = 5;
let stage: ReturnType<typeof testStage>;
/**
 * Grows with each attempt to connect, so its length counts the attempts and its last entry is the
 * newest one.
 */
let lines: FarEnd[];
/**
 * The connection through which the helpers speak as the server. It has to be set again after each
 * reconnection.
 */
let line: FarEnd;
let scene: TestTable;

/** The user sits on chair 1 of a table, player 10 on chair 0 and player 12 on chair 2. */
function sit(station = 1, place = {}, _int_room_mode = 0) {
  // The people are seated before the scene is loaded, so the scene finds them at its start instead
  // of hearing them come. The lobby is a bare node, enough to see that the scene has changed.
  lines = signIn();
  enter({ _int_station: station, _int_game_id: 205, _int_room_id: 9, _int_room_mode });
  letIn(place);
  tree.defineScene('Table', () => testTable);
  tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
  showTable();
}

/**
 * Accepts the newest connection and plays a full entry on it: the user, the two others, and the
 * end of the list. Keys in place win over the defaults, so { cbUserStatus: US_LOOKON } puts the
 * user on chair 1 as an onlooker.
 */
function letIn(place = {}) {
  line = lines.at(-1)!.accept();
  welcome(line, { wTableID: 2, wChairID: 1, ...place });
  comes(line, 10, { wTableID: 2, wChairID: 0 });
  comes(line, 12, { wTableID: 2, wChairID: 2 });
  finish(line);
}

/**
 * Works only because the drop itself opens the next connection, which letIn then accepts without
 * any time passing. The state of the table is not sent here; a test calls status when it wants
 * that.
 */
function comeBack() {
  line.drop();
  letIn();
}

/**
 * The last call empties the scene's log, so a test reads from listen() only what happened after
 * the table was shown. A test that needs the entries from the start has to load the scene itself.
 */
function showTable() {
  tree.loadScene('Table');
  stage.step(0.1);
  scene = tree.scene!.getComponent(TestTable)!;
  scene.listen();
}

// Each test begins at this default table. One that needs another place calls sit again, which
// replaces line, lines and scene, so changes to scene.traits have to come after that call.
beforeEach(() => {
  stage = testStage();
  sit();
});
afterEach(() => {
  tree.scene?.destroy();
  tree.scene = null;
});

/**
 * One entry for each view, not for each chair. With the user on chair 1 the view is (chair + 1) %
 * 4: chair 3 comes first, then chair 0, the user's own 7 at index 2, and chair 2 last.
 */
const heads = () => scene.headNode.map((head) => head.shown);
const at = (wChairID: number, cbUserStatus: number) => ({ wTableID: 2, wChairID, cbUserStatus });
/**
 * The status and the scene message together make up the state of the table. Free seats and the
 * button for another table appear only after it, so most tests about them call this first.
 */
const status = (bGameStatus: number) => {
  line.say(MDM_GF_FRAME, SUB_GF_OPTION, Uint8Array.of(bGameStatus, 1));
  line.say(MDM_GF_FRAME, SUB_GF_SCENE, new Uint8Array(4));
};
const boxText = () => stage.text('Canvas/TipNode/public_bg/view/page/content');

describe('seats', () => {
  test('players have heads when the scene starts; free chairs follow with the first state of the table', () => {
    expect(heads()).toEqual(['-', '10', '7', '12']);
    expect(scene.child('ButtonChangeTable').active).toBe(false);
    status(GS_FREE);
    expect(heads()).toEqual(['invite', '10', '7', '12']);
    expect(scene.child('ButtonChangeTable').active).toBe(true);
    // Chair 2 is view (2 + 1) % 4 = 3, so the last of the four marks is the one that lights up.
    changes(line, 12, at(2, US_READY));
    expect(scene.readyMarks.map((mark) => mark.active)).toEqual([false, false, false, true]);
    changes(line, 10, at(0, US_OFFLINE));
    expect(heads()[1]).toBe('10 offline');
  });

  test('an onlooker sees which seats are free, and leaves none empty', () => {
    sit(1, { cbUserStatus: US_LOOKON });
    status(GS_FREE);
    // The user's own view offers a seat too: an onlooker is at chair 1 but does not occupy it.
    expect(heads()).toEqual(['sit', '10', 'sit', '12']);
    // Player 14 looks on at the chair where 12 sits, and then goes. Both records name chair 2, so
    // clearing the chair by its number alone would wipe out the head of 12.
    comes(line, 14, { ...at(2, US_LOOKON) });
    changes(line, 14, { wTableID: 65535, wChairID: 65535, cbUserStatus: 1 });
    expect(heads()[3]).toBe('12');
  });
});

describe('where the server assigns the seats', () => {
  // The record of somebody who is at no table and on no chair.
  const nowhere = { wTableID: 65535, wChairID: 65535, cbUserStatus: US_FREE };
  // The trait has to be set after sit, which makes a new scene, and before status, whose packets
  // make the table draw itself by it.
  const begin = (hidesOthers: boolean) => {
    sit(1, { cbUserStatus: US_READY }, ROOMMODE_NOCHEAT);
    Object.assign(scene.traits, { hidesOthers });
    status(GS_FREE);
  };
  const isSearching = () => scene.m_pImgMatchTableHint!.active;
  const marks = () => scene.readyMarks.filter(({ active }) => active).length;

  test('the others are seen with their ready marks, and the search while the user is ready and one is missing', () => {
    begin(false);
    // The user and 12 are ready while 10 merely sits, which makes two marks. Three of four chairs
    // are taken, so the search is shown until 13 takes the last one.
    changes(line, 12, at(2, US_READY));
    expect([heads(), marks(), isSearching()]).toEqual([['-', '10', '7', '12'], 2, true]);
    comes(line, 13, at(3, US_READY));
    expect([heads(), marks(), isSearching()]).toEqual([['13', '10', '7', '12'], 3, false]);
    changes(line, 10, nowhere);
    stage.step(0.1);
    expect([heads(), isSearching()]).toEqual([['13', '-', '7', '12'], true]);
    // The chair of 10 is still free here. The search ends because the user is no longer ready, not
    // because the table is full.
    changes(line, ME, at(1, US_SIT));
    expect([heads(), isSearching()]).toEqual([['13', '-', '7', '12'], false]);
  });

  test('some games hide the others until the hand begins', () => {
    begin(true);
    // The same three people are seated as in the test before, but only the user's own head and
    // mark may be seen. The start of the hand shows the others and takes the marks away.
    expect([heads(), marks(), isSearching()]).toEqual([['-', '-', '7', '-'], 1, true]);
    scene.hand.begin();
    expect([heads(), marks(), isSearching()]).toEqual([['-', '10', '7', '12'], 0, false]);
  });

  test.each([
    [true, US_SIT],
    [true, US_READY],
    [false, US_SIT],
    [false, US_READY],
  ])('during a hand everybody is seen playing, whatever the server calls them: %s, %i', (hides, called) => {
    begin(hides);
    scene.hand.begin();
    // entries() pairs the chairs 0, 1 and 2 with the players 10, ME and 12. In an ordinary room a
    // hand ends within 1.1 seconds once nobody plays any more; here two seconds pass and it must
    // still be on.
    for (const [chair, id] of [10, ME, 12].entries()) changes(line, id, at(chair, called));
    stage.run(2);
    expect([heads(), marks(), isSearching()]).toEqual([['-', '10', '7', '12'], 0, false]);
    expect(scene.hand.isOn).toBe(true);
  });

  test.each([true, false])('no search is shown over the last hand until the user gets ready: %s', (hides) => {
    begin(hides);
    scene.hand.begin();
    scene.hand.end();
    // A chair gets free and the user only sits, so somebody is missing and still no search may be
    // shown. It comes back once the user has pressed the button and the server calls them ready.
    changes(line, 10, nowhere);
    changes(line, ME, at(1, US_SIT));
    expect(isSearching()).toBe(false);
    scene.OnClickEvent(null, '准备');
    changes(line, ME, at(1, US_READY));
    expect(isSearching()).toBe(true);
  });

  test.each([true, false])(
    'the user stays in sight when the first chair is left, and alone on the way to another table: %s',
    (hidesOthers) => {
      begin(hidesOthers);
      changes(line, 10, nowhere);
      stage.step(0.1);
      expect(heads()[2]).toBe('7');
      scene.OnClickEvent(null, '准备');
      // Now the user has no chair either. The own head stays in its view, while 12 disappears
      // although no packet about 12 has come: that player belongs to the table that was left.
      changes(line, ME, nowhere);
      stage.step(0.1);
      expect([heads(), isSearching()]).toEqual([['-', '-', '7', '-'], true]);
    },
  );

  test('an onlooker reads nothing of a search when the player leaves during a hand', () => {
    begin(true);
    // The user now looks on at the chair of player 10. Before the hand an onlooker may read of the
    // search; once it has begun, a player who leaves must not bring the search back.
    changes(line, ME, at(0, US_LOOKON));
    expect(isSearching()).toBe(true);
    scene.hand.begin();
    changes(line, 10, nowhere);
    stage.step(0.1);
    expect(isSearching()).toBe(false);
  });

  test.each([
    ['has ended', () => {}],
    ['is cleared', () => scene.hand.end()],
  ])('who gets another table before a hand %s reads there that the server searches', (_, happens) => {
    begin(false);
    scene.hand.begin();
    happens();
    // Player 13 is at table 3 before the user gets there. Seen from chair 1 of that table, chair 2
    // is view 3, so 13 appears where 12 was, and the two ready people make two marks.
    comes(line, 13, { wTableID: 3, wChairID: 2, cbUserStatus: US_READY });
    changes(line, ME, { wTableID: 3, wChairID: 1, cbUserStatus: US_READY });
    status(GS_FREE);
    expect([heads(), marks(), isSearching()]).toEqual([['-', '-', '7', '13'], 2, true]);
  });

  test.each([true, false])(
    'who has lost the seat after a hand reads from the press on that the server searches: %s',
    (hidesOthers) => {
      begin(hidesOthers);
      // The user goes last, so the others leave a table at which the user still sits. No packet
      // follows the press below, so the press alone has to bring up the search.
      for (const id of [10, 12, ME]) changes(line, id, nowhere);
      stage.step(0.1);
      expect([heads(), isSearching()]).toEqual([['-', '-', '7', '-'], false]);
      scene.OnClickEvent(null, '准备');
      expect([heads(), isSearching()]).toEqual([['-', '-', '7', '-'], true]);
    },
  );
});

describe('from table to table in one message', () => {
  // Table 3 instead of 2, in a single record: nothing in between says that the user has left the
  // old table.
  const next = (wChairID: number) => ({ wTableID: 3, wChairID, cbUserStatus: US_SIT });

  test('another player leaves the chair free', () => {
    status(GS_FREE);
    changes(line, 10, next(0));
    expect(heads()).toEqual(['invite', 'invite', '7', '12']);
  });

  test('the own user finds the people there, and sits there once', () => {
    status(GS_FREE);
    // Player 15 waits at table 3 while the user is still at table 2. From chair 2 each view equals
    // its chair, so 15 on chair 0 comes first and the user stays at index 2. The list of seated
    // users must name the user only once.
    comes(line, 15, next(0));
    changes(line, ME, next(2));
    expect(scene.seatedUsers().map(({ dwUserID }) => dwUserID)).toEqual([15, ME]);
    status(GS_FREE);
    expect(heads()).toEqual(['15', 'invite', '7', 'invite']);
  });
});

describe('the vote', () => {
  // One state for each chair, filled up with zeros. The cases below show how they read: 1 has not
  // answered yet, 2 agrees and 3 refuses. The user is on chair 1, so [2, 1, 1, 2] waits for the
  // user and [2, 2, 1, 2] for chair 2.
  const vote = (...state: number[]) =>
    line.say(
      MDM_GF_FRAME,
      SUB_GF_PLAYER_DISMISS_STATE,
      fill(CMD_GF_PlayerDismissState, { state: [...state, ...Array(46).fill(0)] }),
    );

  const begin = (...state: number[]) => {
    // The times and the asking chair go out first, then the answers so far. The 60 seconds given
    // here return in the text that the first test looks for.
    const info = fill(CMD_GF_ReqDissTableInfo, { totalWaitTime: 60, curWaitTime: 60, dissChairID: 0 });
    line.say(MDM_GF_FRAME, SUB_GF_REQ_DISSTABLE_INFO, info);
    vote(...state);
  };

  test.each([
    ['open, and waits for the user', [2, 1, 1, 2], true, true],
    ['open, and waits for others', [2, 2, 1, 2], true, false],
    ['lost', [2, 1, 3, 1], false, false],
    ['won', [2, 2, 2, 2], false, false],
  ])('is %s', (_, states, isShown, isAsked) => {
    begin(...states);
    const { node, m_pBtnYes, m_pTxtMsg } = scene.m_pDissRoomLayer;
    expect(node.active).toBe(isShown);
    if (!isShown) return;
    expect(m_pBtnYes.active).toBe(isAsked);
    expect(m_pTxtMsg.text).toContain(`申请解散房间，请等待其他玩家选择。超过60秒未选择，则默认同意。\n\n【`);
  });

  // Answers for the user by the same notification that the vote posts, and makes sure that the
  // answer has gone to the server and not merely closed the panel.
  const refuse = () => {
    NotificationCenter.postNotification(MSG_CANCEL_DISSMISS_TABLE, 0);
    expect(line.last.sub).toBe(SUB_GF_RESP_DISS_TABLE);
  };

  test.each([
    ['still waits for the user stays until the answer', [2, 1, 1], true, refuse],
    ['waits in vain stays until its time is over', [2, 1, 1], true, () => stage.run(60)],
    ['waits for others may be over', [2, 2, 1], false, () => {}],
    [
      'was held in the last hand ends with the first news of this one',
      [2, 1, 1],
      true,
      () => scene.wayBack.state.compare([4, 5, 6]),
    ],
  ])('that %s, if the server does not tell it again after a lost line', (_, states, isShown, end) => {
    status(GS_PLAYING);
    // Gives the scene some cards to hold later news against. The last case brings [4, 5, 6], which
    // has nothing in common with them, so it counts as another hand and ends the old vote.
    scene.wayBack.state.compare([1, 2, 3]);
    begin(...states);
    // The server tells the state of the table after this, but not the vote. Where the user's
    // answer is still due the panel has to stay, since the vote may be running on; where the user
    // has agreed, it closes.
    comeBack();
    status(GS_PLAYING);
    const { node } = scene.m_pDissRoomLayer;
    expect(node.active).toBe(isShown);
    end();
    expect(node.active).toBe(false);
  });
});

test.each([
  ['', {}],
  [' at a game that never ends', { neverEnds: true }],
])('a player who lacks gold%s is offered a pack of it, or else goes back to the lobby', (_, traits) => {
  Object.assign(scene.traits, traits);
  g_the_global_data.set_self_gold(1000);
  scene.on_game_close('金币不足(100)[8000]');
  expect(boxText()).toBe('金币不足(100)[8000]');
  stage.run(0.3);
  stage.tap('Canvas/TipNode/public_bg/btn_ok');
  stage.run(0.3);
  expect(stage.text('Canvas/FastPayLayer/panel/pack/name')).toBe('1万金币');
  // Closing the shop without buying is the other way out. The server has already closed the game,
  // so the player must not be left at the table.
  stage.tap('Canvas/FastPayLayer/panel/close');
  stage.step(0.1);
  expect(tree.sceneName).toBe('LobbyScene');
});

test('the button for another table makes room for the one to get ready, and else stands in the middle', () => {
  const change = scene.child('ButtonChangeTable');
  status(GS_FREE);
  // Read while both buttons are shown, when this one stands at -100 to leave room. Once the user
  // is ready it is alone and moves to 0.
  const before = change.x;
  changes(line, 7, at(1, US_READY));
  expect([before, change.x]).toEqual([-100, 0]);
});

test.each([
  ['asks for nothing when an onlooker presses it', { cbUserStatus: US_LOOKON }, () => {}, undefined],
  [
    'leads a player without a seat to a new one where the server assigns them',
    {},
    () => changes(line, ME, { wTableID: 65535, wChairID: 65535, cbUserStatus: US_FREE }),
    { main: MDM_GR_USER, sub: SUB_GR_USER_SIT_AND_READY },
  ],
])('the button to get ready clears the table, and %s', (_, place, before, asked) => {
  sit(1, place, ROOMMODE_NOCHEAT);
  status(GS_FREE);
  before();
  // Empties the log, so that the "clear" found below comes from the press and not from what went
  // before. The number of packets is taken for the same reason: only what the press sends is
  // compared.
  scene.listen();
  const { length } = line.received;
  scene.OnClickEvent(null, '准备');
  expect(scene.listen()).toEqual(['clear']);
  expect(line.received.slice(length)).toEqual(asked ? [expect.objectContaining(asked)] : []);
});

test('what can be done between hands is offered until a hand begins', () => {
  sit(1);
  const offered = () => [scene.child('ButtonReady').active, scene.child('ButtonChangeTable').active];
  scene.hand.end();
  expect(offered()).toEqual([true, true]);
  changes(line, 7, at(1, US_PLAY));
  scene.listen();
  scene.hand.begin();
  expect([offered(), scene.listen(), scene.hand.isOn]).toEqual([[false, false], ['clear'], true]);
});

test.each([
  ['nobody plays any more', false, () => changes(line, 10, at(0, US_SIT))],
  ['others play on', true, () => {}],
  [
    'the next one is dealt at once',
    true,
    () => {
      // The end of the first hand is already on its way when the next one begins half a second
      // later. Beginning has to call it off, or the 1.1 seconds below would end the new hand.
      changes(line, 10, at(0, US_SIT));
      stage.run(0.5);
      scene.hand.begin(GS_PLAYING, false);
    },
  ],
  [
    'nobody plays any more, but the line breaks before a result could come',
    true,
    () => {
      // Nobody plays, as in the first case, but the result may still arrive over the next
      // connection. The hand therefore has to stay on.
      changes(line, 10, at(0, US_SIT));
      line.drop();
    },
  ],
])('who is told to sit during a hand, when %s, still sees one played: %s', (_, goesOn, happen) => {
  sit(1, { cbUserStatus: US_PLAY });
  changes(line, 10, at(0, US_PLAY));
  status(GS_PLAYING);
  changes(line, ME, at(1, US_SIT));
  happen();
  // Longer than the scene waits before it takes a hand for ended. With a shorter run the first
  // case would still find the hand on.
  stage.run(1.1);
  expect(scene.hand.isOn).toBe(goesOn);
});

test.each([
  ['sits down', US_SIT, true],
  ['comes back to a running hand', US_PLAY, false],
])('who %s is asked to get ready before the state of the table comes: %s', (_, cbUserStatus, isAsked) => {
  // No status call follows, so the button is judged by the user's seat record alone.
  sit(1, { cbUserStatus });
  expect(scene.child('ButtonReady').active).toBe(isAsked);
});

test('a double tap on the button for another table asks once', () => {
  status(GS_FREE);
  for (let tap = 0; tap < 2; tap++) {
    scene.OnClickEvent(null, '换桌');
    stage.run(0.2);
  }
  // The connection also carries what was sent on the way in, so the requests for a seat are picked
  // out before counting.
  const requests = line.received.filter(
    ({ main, sub }) => main === MDM_GR_USER && sub === SUB_GR_USER_SIT_REQ,
  );
  expect(requests).toHaveLength(1);
});

test('friends get ready until their table is over', () => {
  sit(FRIENDS);
  const ready = scene.child('ButtonReady');
  scene.UpdateButton();
  expect([ready.active, ready.x]).toEqual([true, 0]);
  scene.hand.endTable();
  expect(ready.active).toBe(false);
});

test.each([
  [10, true],
  [ME, false],
])('user %i refuses to dissolve the table: the player reads so: %s', (userid, isTold) => {
  // The server sends a refusal to the one who refused as well. That player knows it already and
  // gets no box.
  const refusal = fill(CMD_GF_RespDissTable, { userid, opcode: 0 });
  line.say(MDM_GF_FRAME, SUB_GF_RESP_DISS_TABLE, refusal);
  expect(scene.m_pTIpNodeComponent.node.active).toBe(isTold);
});

describe('leaving', () => {
  test.each([
    ['a free gold table', 1, 0, 0, ''],
    ['a hand for gold', 1, GS_PLAYING, 0, '现在离开将自动托管到本局游戏结束，确定要离开？'],
    ['friends between hands', FRIENDS, 0, 2, '现在离开将导致其他玩家等待，确定要离开？'],
  ])('%s', (_, station, gameStatus, hands, question) => {
    sit(station);
    // LeaveGame chooses its question by this number at a friend table: with 2 hands played it
    // warns that others will have to wait, with 0 it would ask whether to keep the table.
    room._the_table_info2.wTablePlayRanderTimes = hands;
    status(gameStatus);
    scene.LeaveGame();
    if (question) {
      expect(boxText()).toBe(question);
      stage.tap('Canvas/TipNode/public_bg/btn_ok');
    }
    // The seat is given up only where no question was asked. After a confirmed question the last
    // packet must not be a request to stand up, since the server goes on holding that seat.
    const { main, sub } = lines.at(-1)!.last;
    expect(main === MDM_GR_USER && sub === SUB_GR_USER_STANDUP_REQ).toBe(question === '');
    stage.step(0.1);
    expect(tree.sceneName).toBe('LobbyScene');
  });

  test('the question is taken back when the hand ends meanwhile', () => {
    sit(1);
    status(GS_PLAYING);
    scene.LeaveGame();
    scene.hand.end();
    stage.run(0.5);
    expect(scene.m_pTIpNodeComponent.node.active).toBe(false);
    // With the hand over there is nothing left to ask: this second call stands the player up at
    // once.
    scene.LeaveGame();
    expect(lines.at(-1)!.last).toMatchObject({ main: MDM_GR_USER, sub: SUB_GR_USER_STANDUP_REQ });
  });

  test('a friend table that has not begun can be kept or dissolved, until the back key or the first hand takes the question back', () => {
    sit(FRIENDS);
    room._the_table_info2.wTablePlayRanderTimes = 0;
    // Presses the back key and tells whether the dialog is open afterwards. Three presses open,
    // close and reopen it, which leaves it open for the tap below.
    const isAsked = () => {
      scene.OnKeyBackPress();
      stage.run(0.5);
      return scene.m_pDialogLayer.node.active;
    };
    expect([isAsked(), isAsked(), isAsked()]).toEqual([true, false, true]);
    stage.tap('Canvas/DialogLayer/panel/second');
    expect(line.last).toMatchObject({ main: MDM_GF_FRAME, sub: 306 });
    // Asking to dissolve does not leave by itself; the table stays on the screen.
    expect(tree.sceneName).toBe('Table');
    // Opens the dialog once more, because the answer has closed it and the first hand needs a
    // question to take back.
    isAsked();
    room._the_table_info2.wTablePlayRanderTimes = 1;
    scene.hand.begin();
    stage.run(0.5);
    expect(scene.m_pDialogLayer.node.active).toBe(false);
  });

  // The header has four bytes: the type with its low byte first, then the length and a zero. The
  // length counts encoded bytes, not characters: the five characters of 房间已解散 give 10. With the
  // last byte fixed, a text has to stay below 256 bytes.
  const says = (words: string, type: number) => {
    const text = Uint8Array.from(toGbk(words), (character) => character.charCodeAt(0));
    line.say(MDM_GF_FRAME, SUB_GF_MESSAGE, Uint8Array.of(type, type >> 8, text.length, 0), text);
  };
  const closes = (reason: string) => says(reason, SMT_CLOSE_GAME);

  test('the lobby shows why the server closed the game', () => {
    const told: string[] = [];
    const lobby = {};
    NotificationCenter.addObserver(HINTKICKUSERMESSAGE, lobby, (text: string) => told.push(text));
    closes('房间已解散');
    stage.step(0.1);
    expect([tree.sceneName, told]).toEqual(['LobbyScene', ['房间已解散']]);
    NotificationCenter.removeObserver(HINTKICKUSERMESSAGE, lobby);
  });

  test('a volume is kept also when the server closes the game while the settings are open', () => {
    scene.m_pSetLayer!.ShowLayer(true);
    g_the_global_data.set_music_volume(0.25);
    closes('房间已解散');
    stage.step(0.1);
    // Changes the live volume before the check. Finding 0.25 in the stored value then proves that
    // it was written when the scene closed, with the settings still open.
    g_the_global_data.set_music_volume(1);
    expect(g_the_global_data.get_config_value('music_volume')).toBe('0.25');
  });

  const standUp = () => changes(line, ME, { wTableID: 65535, wChairID: 65535, cbUserStatus: US_FREE });
  const asksFor = (command: string) => () => scene.OnClickEvent(null, command);
  const sitsFromLook = () => {
    // Sits down anew as an onlooker, so the packets that follow go over a new line to a new scene.
    // View 0 is chair 3, which is free.
    sit(1, { cbUserStatus: US_LOOKON });
    status(GS_FREE);
    scene.OnClickSeat(0);
  };
  const away = '您被系统自动离开，请重新进入';

  test.each<[string, string, () => void, () => void]>([
    ['without a word', away, () => {}, () => {}],
    ['with a reason', '房间已解散', () => {}, () => closes('房间已解散')],
    ['after the reason', '请休息', () => says('请休息', SMT_EJECT), () => {}],
    [
      'and then closed the game, both without a word',
      away,
      () => {},
      () => says('\0', SMT_CLOSE_GAME | SMT_EJECT),
    ],
    ['for another table', '', asksFor('换桌'), () => {}],
    ['long after there was no other table', away, () => [asksFor('换桌')(), stage.run(11)], () => {}],
    ['for a seat after looking on', '', sitsFromLook, () => {}],
    ['and sat down again', '', () => {}, () => changes(line, ME, { ...at(3, US_SIT), wTableID: 5 })],
    ['in a room that assigns the seats', '', () => sit(1, {}, ROOMMODE_NOCHEAT), () => {}],
    ['after the bill', '', () => scene.hand.endTable(), () => {}],
  ])('a player whom the server made stand up %s reads in the lobby: %s', (_, told, before, after) => {
    const lobby = { hear: vi.fn() };
    NotificationCenter.addObserver(HINTKICKUSERMESSAGE, lobby, lobby.hear);
    // The steps run in a fixed order: before happens while the user still sits, after comes half a
    // second after the user has stood up. An empty told means that the player stays at the table
    // and the lobby hears nothing.
    status(GS_FREE);
    before();
    standUp();
    // Half a second is still within the time in which the scene waits for a reason. One that
    // arrives now has to replace the general text, and the user may also have sat down again by
    // then.
    stage.run(0.5);
    after();
    expect(scene.m_pTIpNodeComponent.m_pLbConent.text).not.toBe(REFUSED);
    stage.run(1.1);
    expect(lobby.hear.mock.calls).toEqual(told ? [[told]] : []);
    expect(tree.sceneName).toBe(told ? 'LobbyScene' : 'Table');
    NotificationCenter.removeObserver(HINTKICKUSERMESSAGE, lobby);
  });

  test.each([
    ['to the lobby between two hands', ['LobbyScene', false], GS_FREE, {}],
    ['to the lobby also without a reason', ['LobbyScene', false], GS_FREE, {}, ''],
    ['to a message at a game that never ends', ['Table', false], GS_PLAYING, { neverEnds: true }],
    ['back to the table when a hand has begun', ['Table', true], GS_PLAYING, {}],
  ])(
    'the refusal of another table leads %s',
    (_, expected, phase, traits, reason = '房间已满，请稍后再试') => {
      // The last parameter falls back to a text only when a case leaves it out, so the empty
      // reason of the second case really is sent as an empty one.
      Object.assign(scene.traits, traits);
      changes(line, ME, at(1, US_PLAY));
      status(phase);
      const szFailedDescribe = toGbk(reason);
      line.say(MDM_GR_USER, SUB_GR_SIT_FAILED, fill(CMD_GR_SitFailed, { szFailedDescribe }));
      stage.step(0.1);
      // A scene that has given way to the lobby is no longer valid, so it gives false without
      // being asked about its line. At the table the second value tells whether the scene is
      // seeking its line again.
      expect([tree.sceneName, scene.isValid && scene.isLineLost]).toEqual(expected);
    },
  );
});

test('a phrase is said when it comes back from the server, as it does to all', () => {
  g_config.init_parameter(205);
  scene.SendChat(3);
  const said = line.read(new struct_play_chat());
  const { _int_chair_id, _int_index } = said;
  expect([line.last.sub, _int_chair_id, _int_index]).toEqual([SUB_C_PLAY_CHAT, 1, 3]);
  // Sending alone must stay silent. The voice is heard when the very same record comes back, so
  // the player does not hear the phrase twice.
  expect(scene.listen()).toEqual([]);
  line.say(MDM_GF_GAME, SUB_C_PLAY_CHAT, said);
  expect(scene.listen()).toEqual(['voice 0 3 true']);
});

test.each([
  ['a player who has left', 99, '对方不在这张桌上'],
  ['everybody, but is alone', 0, '桌上还没有别的玩家'],
])('a player who throws something at %s gets a message and sees the table again', (_, m_iNumID, text) => {
  // entries() counts 0 and 1, and doubling that gives the chairs 0 and 2 on which 10 and 12 sit.
  // Both are taken away, which leaves the user alone.
  for (const [chair, user] of [10, 12].entries()) changes(line, user, at(2 * chair, US_NULL));
  const toast = vi.spyOn(scene.m_pTastLayer, 'ShowMsg');
  const { card } = scene.m_pFriendLayer;
  card.ShowLayer(true, 99);
  // Kept for comparison: if the last packet is still this one after the throw, nothing has gone to
  // the server.
  const { last } = line;
  NotificationCenter.postNotification(GAMEPROPSEND, { m_iNumID, m_nSelIndex: 1 });
  expect([toast.mock.calls[0][0], line.last]).toEqual([text, last]);
  stage.run(0.3);
  expect(card.node.active).toBe(false);
});

test('in a replay there are no invitations, time limits or messages, and its packets end with it', () => {
  // The usual table is already on the screen. It has to go first, because the scene must find the
  // replay flag set when it starts.
  tree.scene!.destroy();
  g_the_global_data._bool_replay = true;
  // Friends to invite and a gate that is signed in are all that an invitation needs. That nothing
  // is sent is then due to the replay and not to a missing condition.
  room._str_invite_users = '8,9';
  const send = vi.spyOn(g_the_web_socket, 'send').mockReturnValue(true);
  g_the_web_socket.m_bIsAuthSuccess = true;
  showTable();
  scene.UpdateButton();
  const buttons = ['ButtonReady', 'ButtonChangeTable', 'ButtonChat'].map((name) => scene.child(name).active);
  expect([buttons, scene.gettingReady.isAwaited, send.mock.calls]).toEqual([
    [false, false, false],
    false,
    [],
  ]);
  expect(heads()).toEqual(['-', '10', '7', '12']);
  room.playback.isRunning = true;
  stage.tap('Canvas/ReplayLayer/Button_Close');
  stage.step(0.1);
  expect([tree.sceneName, room.playback.isRunning]).toEqual(['LobbyScene', false]);
  vi.restoreAllMocks();
});

test('a developer sees a replay from the side of the player that they have chosen', () => {
  tree.scene!.destroy();
  const mode = { _bool_replay: true, m_bool_look_replay: true, m_nLook_userid: ME };
  Object.assign(g_the_global_data, mode);
  // The user's own id differs from the chosen one, so "chair 1" can only have come from the
  // choice.
  g_the_global_data._the_user_data._int_user_id = 99;
  // Loaded directly and not through showTable, which would empty the log and with it the entry
  // that is looked for.
  tree.loadScene('Table');
  stage.step(0.1);
  g_the_global_data.m_bool_look_replay = false;
  expect(tree.scene!.getComponent(TestTable)!.listen()).toContain('chair 1');
});

describe('a paid pack', () => {
  beforeEach(() => {
    // The starting point for recognising the pack: 1,000 and 60,000 more make the 61,000 that the
    // tests below let arrive.
    g_the_global_data.set_self_gold(1000);
    expectPurchase(goldPack({ price: 6, content: '6万金币', icon: 1 }));
  });

  test.each([
    [
      'came before is told at the table, also to whom plays at once',
      () => {
        // The gold has come before the scene starts, and 10 of it are spent at once. The balance
        // of 60,990 falls short of the full sum, and still the pack has to be recognised.
        sit(1, { UserScoreInfo: fill(tagUserScore, { lGold: 61_000 }) });
        g_the_global_data.set_self_gold(60_990);
      },
    ],
    ['comes there is told at the table', () => g_the_global_data.set_self_gold(61_000)],
  ])('that %s', (_, come) => {
    come();
    stage.run(2);
    expect(stage.text('Canvas/ToastLayer/pill/text')).toBe('6万金币已到账');
  });

  test('that came before is told only when the gate has told what is in the safe', () => {
    // Asking for the outcome uses up the expectation, so its stored form is saved beforehand and
    // put back afterwards. The scene then meets a purchase that is known from storage alone.
    const kept = g_the_global_data.get_config_value('expected_purchase');
    g_the_global_data.set_self_gold(61_000);
    outcomeOfPurchase();
    // As after a new start: 500 of the gold are in the safe.
    g_the_global_data.set_config_value('expected_purchase', kept);
    const told = () => stage.text('Canvas/ToastLayer/pill/text');
    g_the_web_socket.m_bIsAuthSuccess = false;
    sit(1, { UserScoreInfo: fill(tagUserScore, { lGold: 60_500 }) });
    stage.run(2);
    expect(told()).toBe('');
    // 60,500 in hand and 500 in the safe make 61,000, which is 1,000 and the pack. Before the safe
    // is known 500 are missing, so nothing may be told. Setting the same gold again is the news
    // that makes the scene look once more.
    g_the_global_data.m_nSelfBankGold = 500;
    g_the_global_data.set_self_gold(60_500);
    stage.run(2);
    expect(told()).toBe('6万金币已到账');
    g_the_global_data.m_nSelfBankGold = 0;
  });

  test('that a table has asked for is not offered again when it has come', () => {
    scene.m_pFastPayLayer!.ShowLayer(true);
    g_the_global_data.set_self_gold(61_000);
    stage.run(2);
    // The outcome can still be fetched here, so the table has not used it up and the lobby is able
    // to tell it.
    expect([tree.sceneName, outcomeOfPurchase()]).toEqual(['LobbyScene', '6万金币已到账']);
  });
});

test.each([
  ['goes on', '打开客服页面将暂时离开牌局，确定要打开吗？', GS_PLAYING, () => {}],
  ['goes on over a lost line', '打开客服页面将暂时离开牌局，确定要打开吗？', GS_PLAYING, () => line.drop()],
  ['is over', '', GS_FREE, () => {}],
])(
  'while a hand %s, the page of the customer service may take the place of the game: %s',
  (_, question, hand, happen) => {
    const leave = vi.fn();
    // Takes the place of the real page and hands the scene a way to leave. The scene either calls
    // it at once or keeps it until the player has agreed.
    vi.spyOn(app, 'openPage').mockImplementation((_address, ask) => ask!(leave));
    status(hand);
    happen();
    scene.m_pSetLayer!.OnClickEvent(null, 'kefu');
    stage.run(0.3);
    // Without a question the box is not read at all: the empty string ends the expression. In that
    // case the page must already have been opened once.
    expect([leave.mock.calls.length, question && boxText()]).toEqual([question ? 0 : 1, question]);
    if (question) stage.tap('Canvas/TipNode/public_bg/btn_ok');
    expect(leave).toHaveBeenCalledOnce();
  },
);

describe('a lost line', () => {
  test('comes back to the hand, and the table is drawn anew from what the server says', () => {
    status(GS_PLAYING);
    scene.listen();
    scene.m_pDissRoomLayer.node.active = true;
    expect(scene.mayPlayNow).toBe(true);
    line.drop();
    const next = lines.at(-1)!.accept();
    expect(next).not.toBe(line);
    // Being let in is not enough to play. The user may act only after the state of the table has
    // come, as the three checks of mayPlayNow show one after the other.
    welcome(next, { wTableID: 2, wChairID: 1 });
    expect(scene.mayPlayNow).toBe(false);
    finish(next);
    line = next;
    expect(scene.listen()).toEqual(['chair 1']);
    expect(scene.mayPlayNow).toBe(false);
    status(GS_PLAYING);
    expect(scene.mayPlayNow).toBe(true);
    // The state comes twice, but the log holds a single "clear": only the first one after the loss
    // finds the table outdated.
    status(GS_PLAYING);
    expect(scene.listen()).toEqual(['clear']);
    // The vote may have ended during the interruption.
    expect(scene.m_pDissRoomLayer.node.active).toBe(false);
    // Only the user was announced on the new connection, so the chairs of 10 and 12 count as free.
    expect(heads()).toEqual(['invite', 'invite', '7', 'invite']);
  });

  test.each([
    ['what is left of the old hand leaves the table as it is, also with a new tile', [3, 3, 5, 7, 8, 9], []],
    ['so it does if only now the server tells the number of the hand', [3, 3, 5, 7, 8, 9], [], 2],
    ['another hand clears it, even if its cards look like the old ones', [3, 3, 3, 3, 1, 1], ['clear']],
  ])('%s', (_, hand, expected, number = 1) => {
    room._the_table_info2.wTablePlayRanderTimes = 1;
    status(GS_PLAYING);
    // Of [3, 3, 5, 7, 8, 9] only the 9 is not in this hand, which fits one newly drawn tile. [3,
    // 3, 3, 3, 1, 1] needs two more 3s and one more 1 than there are, so it can't be what is left
    // of it.
    scene.wayBack.state.compare([1, 2, 3, 3, 4, 5, 6, 7, 8]);
    comeBack();
    room._the_table_info2.wTablePlayRanderTimes = number;
    status(GS_PLAYING);
    scene.listen();
    scene.wayBack.state.compare(hand);
    expect(scene.listen()).toEqual(expected);
  });

  test('leaves a game that never ends as it is, whatever number the server tells now', () => {
    Object.assign(scene.traits, { neverEnds: true });
    status(GS_PLAYING);
    comeBack();
    // At other games a new number can speak for another hand. Here it must not clear anything.
    room._the_table_info2.wTablePlayRanderTimes++;
    status(GS_PLAYING);
    expect(scene.listen()).not.toContain('clear');
  });

  test('leaves the table as it is for who wants the next hand, or another table', () => {
    status(GS_FREE);
    line.drop();
    scene.listen();
    for (const command of ['准备', '换桌']) scene.OnClickEvent(null, command);
    expect(scene.listen()).toEqual([]);
  });

  test('is told to who talks or throws things meanwhile', () => {
    status(GS_PLAYING);
    line.drop();
    const toast = vi.spyOn(scene.m_pTastLayer, 'ShowMsg');
    scene.SendChat(1);
    scene.SendEmotion(1);
    NotificationCenter.postNotification(GAMEPROPSEND, { m_iNumID: 7, m_nSelIndex: 1 });
    expect(toast.mock.calls.map(([text]) => text)).toEqual(Array(3).fill(NOT_SENT));
  });

  test('is sought again every few seconds, for as long as the seat is kept', () => {
    status(GS_PLAYING);
    line.drop();
    const search = '网络连接断开，尝试重新连接...';
    // Each second the newest attempt fails. With a new one about every three seconds, 590 seconds
    // give some 197 connections, which explains the bounds of 190 and 200 below.
    for (let i = 0; i < 590; i++) {
      lines.at(-1)!.drop();
      stage.step(1);
      if (i % 3 === 1) expect(stage.text('Canvas/ToastLayer/pill/text')).toBe(search);
    }
    expect(lines.length).toBeGreaterThan(190);
    expect(lines.length).toBeLessThan(200);
    expect(scene.m_pLoadingLayer!.node.active).toBe(false);

    // Brings the search past ten minutes, when it is given up. Confirming the box starts no new
    // attempt and leaves the table on the screen; only LeaveGame leads to the lobby.
    stage.run(20);
    const { length } = lines;
    expect(boxText()).toBe('连接游戏服务失败');
    stage.tap('Canvas/TipNode/public_bg/btn_sure');
    stage.run(10);
    expect([lines.length, tree.sceneName]).toEqual([length, 'Table']);
    scene.LeaveGame();
    stage.step(0.1);
    expect(tree.sceneName).toBe('LobbyScene');
  });

  test('is found after a few refusals, with the seat', () => {
    status(GS_PLAYING);
    line.drop();
    lines.at(-1)!.drop();
    // Just over the three seconds between two attempts, so a new connection is there to be
    // accepted.
    stage.run(3.1);
    const next = lines.at(-1)!.accept();
    welcome(next, { wTableID: 2, wChairID: 1 });
    finish(next);
    line = next;
    status(GS_PLAYING);
    // Once the state has come the search has to stop. A timer left running would open another
    // connection within these ten seconds.
    stage.run(10);
    expect([lines.at(-1), scene.get_self_chair_id()]).toEqual([next, 1]);
  });

  test('is taken for lost when the state of the table does not come', () => {
    // The default table has had no state yet. After nine seconds the connection still counts as
    // good, after eleven a new one has taken its place, so the limit lies in between.
    stage.run(9);
    expect(lines.at(-1)).toBe(line);
    stage.run(2);
    expect(lines.at(-1)).not.toBe(line);
  });

  test.each([
    ['went to', () => [line.drop(), reactions.relogin({}, g_the_web_socket, '')]],
    ['had gone to', () => [reactions.relogin({}, g_the_web_socket, ''), line.drop()]],
  ])('is not sought after the user %s another device, until he takes the account back', (_, happen) => {
    status(GS_PLAYING);
    happen();
    const { length } = lines;
    // In one case the search had already begun when the news came. That attempt has to be closed
    // too, or the two devices would go on taking the account from each other.
    expect(lines.at(-1)!.isClosed).toBe(true);
    stage.run(30);
    expect([lines.length, stage.text('Canvas/ToastLayer/pill/text')]).toEqual([
      length,
      '您的帐号在其他设备登录，已停止重新连接',
    ]);
    vi.spyOn(g_the_web_socket, 'init').mockReturnValue(true);
    stage.tap('Canvas/TipNode/public_bg/btn_ok');
    stage.run(3.1);
    const next = lines.at(-1)!.accept();
    welcome(next, { wTableID: 2, wChairID: 1 });
    finish(next);
    // Taking the account back opens exactly one new connection, and the seat is found again.
    expect([lines.length, scene.get_self_chair_id()]).toEqual([length + 1, 1]);
    vi.restoreAllMocks();
  });

  test('has cost the chair at a game that never ends: any other will do', () => {
    Object.assign(scene.traits, { neverEnds: true });
    status(GS_PLAYING);
    line.drop();
    const next = lines.at(-1)!.accept();
    // Welcomed without a place, so the seat is gone. This game asks for another one; an ordinary
    // hand that is gone gets a message instead, as a later test shows.
    welcome(next);
    finish(next);
    expect(next.last).toMatchObject({ main: MDM_GR_USER, sub: SUB_GR_USER_SIT_REQ });
  });

  test('does not hold the player, whose seat is kept', () => {
    status(GS_PLAYING);
    line.drop();
    lines.at(-1)!.drop();
    scene.LeaveGame();
    // Counted after leaving. The search must end with the scene, or it would open connections
    // while the player is in the lobby.
    const { length } = lines;
    stage.run(10);
    expect([tree.sceneName, lines.length]).toEqual(['LobbyScene', length]);
  });

  test('of a friend table that is over the bill stays', () => {
    sit(FRIENDS);
    // Marks the friend table as over. The loss then opens no new connection, and the user's record
    // stays for the bill on the screen.
    scene.data.m_bDiss = true;
    line.drop();
    expect([lines.at(-1), scene.get_self_user_data()?.dwUserID]).toEqual([line, ME]);
  });

  test('a hand that the server has forgotten: the player reads so, and stands in the lobby', () => {
    status(GS_PLAYING);
    line.drop();
    const next = lines.at(-1)!.accept();
    welcome(next);
    finish(next);
    expect(boxText()).toBe('房间重连失败，请重新进入');
    stage.tap('Canvas/TipNode/public_bg/btn_sure');
    stage.step(0.1);
    expect(tree.sceneName).toBe('LobbyScene');
  });
});

describe('invitations', () => {
  test('name the table, and at friends its number, alone where there is no room for more', () => {
    const from = scene.get_self_user_data()!;
    const invitation = { from, chair: 0, isFriendTable: false };
    // The parts are the game, the room, the inviting user, their table and chair, and last the
    // chair on offer. A friend table adds its number; with a long user id and table number there
    // is no room, and the number stands alone.
    expect(invitationKey(invitation)).toBe(`205.9.${ME}.2.1.0`);
    room._the_table_info2.pass = '123456';
    expect(invitationKey({ ...invitation, isFriendTable: true })).toBe(`205.9.${ME}.2.1.0.123456`);
    const distant = fill(tagUserData, { dwUserID: 123_456_789, wTableID: 19_999 });
    expect(invitationKey({ from: distant, chair: 0, isFriendTable: true })).toBe('123456');
  });

  test('to many friends fit into what the gate reads at a time', () => {
    const invitation = { from: scene.get_self_user_data()!, chair: 0, isFriendTable: false };
    // Nine digits each and the commas between them come to 1,999 characters, too many for one
    // command below 1024. Joining the ids of all commands again proves that none is lost, repeated
    // or out of order.
    const friends = Array.from({ length: 200 }, (_, i) => 900_000_000 + i);
    const commands = invitationCommands(invitation, friends.join(','));
    expect(Math.max(...commands.map(({ length }) => length))).toBeLessThan(1024);
    expect(commands.flatMap((command) => JSON.parse(command).userids)).toEqual(friends);
  });

  test.each([
    ['of the game', 'https://files/205.png', 'https://files/0.png', 'https://files/205.png'],
    ['of the edition', '', 'https://files/0.png', 'https://files/0.png'],
    ['that the messenger takes of the client', '', '', ''],
  ])(
    'in the mini game go out as a card that leads to the table, with the picture %s',
    (_, ofGame, ofEdition, imageUrl) => {
      const { calls } = pretend('minigame');
      g_config.m_strShareImgUrl.add(205, ofGame);
      // The picture under 0 serves for any game without one of its own. With both empty, an empty
      // address is passed on.
      g_config.m_strShareImgUrl.add(0, ofEdition);
      scene.invitations.OnInviteNotify({ m_iInviteType: TYPE_WX_INVITE, m_iNumid: 0 });
      // Set back before the checks, so that a failed one does not leave the following tests in the
      // mini game.
      pretend('browser');
      const query = expect.stringContaining(`&userid=${ME}&`);
      const title = expect.any(String);
      expect(calls).toEqual([['shareMessage', { title, query, imageUrl }]]);
    },
  );

  test('friends chosen for a new room, or while the gate signs the player in, are invited once it has', () => {
    const send = vi.spyOn(g_the_web_socket, 'send').mockReturnValue(true);
    g_the_web_socket.m_bIsAuthSuccess = false;
    room._str_invite_users = '8,9';
    scene.invitations.enter();
    expect(send).not.toHaveBeenCalled();
    g_the_web_socket.m_bIsAuthSuccess = true;
    // The gate reports two log-ons, but 8 and 9 may be invited only once: the waiting list has to
    // be emptied when it is sent.
    for (let logOn = 0; logOn < 2; logOn++) NotificationCenter.postNotification(MSG_GATE_LOGON);
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: false, isOpening: true });
    // Chair 1 is offered to friend 4 and chair 2 to friend 5 while the gate is still signing in.
    // Each invitation has to keep the chair of its own moment, or both would name chair 2.
    for (const chair of [1, 2]) {
      scene.m_nInviteChair = chair;
      scene.invitations.InviteFriend(`${chair + 3}`);
    }
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: true, isOpening: false });
    NotificationCenter.postNotification(MSG_GATE_LOGON);
    const invited = send.mock.calls.map(([text]) => JSON.parse(text!));
    expect(invited.map(({ userids, pwd }) => [userids, Number(pwd.split('.')[5])])).toEqual([
      [[8, 9], 0],
      [[4], 1],
      [[5], 2],
    ]);
    room._str_invite_users = '';
    vi.restoreAllMocks();
  });

  test.each([
    ['is there', 1, '邀请已发出'],
    ['is away', 0, '对方不在线，可能收不到邀请'],
  ])('the player reads whether the friend %s', (_, _int_online, said) => {
    vi.spyOn(g_the_web_socket, 'send').mockReturnValue(true);
    g_the_web_socket.m_bIsAuthSuccess = true;
    g_the_global_data.m_MapFriendInfo.add(99, Object.assign(new struct_friend_info(), { _int_online }));
    scene.invitations.InviteFriend('99');
    expect(stage.text(scene.m_pTastLayer.node.path)).toBe(said);
    vi.restoreAllMocks();
  });
});

describe('onlookers', () => {
  const row = (id: number) => `Canvas/LookOnLayer/panel/list/view/rows/${id}`;

  test('are listed while they are there, and see the cards of whom they watch with that leave', () => {
    comes(line, 14, at(1, US_LOOKON));
    comes(line, 15, at(2, US_LOOKON));
    scene.m_pLookLayer.ShowLayer(true);
    stage.run(0.3);
    // Player 15 watches chair 2, not the user, so there is nothing for the user to allow and the
    // row has no box.
    expect(tree.find(`${row(15)}/CheckBox_FriendItem`)!.active).toBe(false);
    stage.tap(`${row(14)}/CheckBox_FriendItem`);
    // The id takes the first four bytes with its low byte in front, so 14 is found at 0 and the
    // leave at 4.
    expect([line.last.sub, line.last.body[0], line.last.body[4]]).toEqual([SUB_GF_ALLOWLOOK, 14, 1]);
    changes(line, 14, { wTableID: 65535, wChairID: 65535, cbUserStatus: 1 });
    stage.run(0.6);
    expect([tree.find(row(14)), tree.find(row(15))?.active]).toEqual([null, true]);
  });

  test('see the cards over a lost line if they did before, and nobody else is let see them meanwhile', () => {
    const comers = [14, 16];
    for (const id of comers) comes(line, id, at(1, US_LOOKON));
    scene.m_pLookLayer.ShowLayer(true);
    stage.run(0.3);
    stage.tap(`${row(14)}/CheckBox_FriendItem`);
    line.drop();
    // The first new attempt fails as well. That leaves a pause without any line, in which the tap
    // for 16 can't reach the server and must not look as if it had.
    lines.at(-1)!.drop();
    stage.run(0.6);
    stage.tap(`${row(16)}/CheckBox_FriendItem`);
    const seen = () => comers.map((id) => stage.text(`${row(id)}/place`));
    expect(seen()).toEqual(['可以看你的牌', '看不到你的牌']);
    stage.run(3);
    const next = lines.at(-1)!.accept();
    welcome(next, { wTableID: 2, wChairID: 1 });
    for (const id of comers) comes(next, id, at(1, US_LOOKON));
    finish(next);
    stage.run(1);
    expect(seen()).toEqual(['可以看你的牌', '看不到你的牌']);
  });

  test('who goes while the list is closed, and comes back, has to be let see the cards again', () => {
    const leaves = () => changes(line, 14, { wTableID: 65535, wChairID: 65535, cbUserStatus: 1 });
    comes(line, 14, at(1, US_LOOKON));
    leaves();
    comes(line, 14, at(1, US_LOOKON));
    scene.m_pLookLayer.ShowLayer(true);
    stage.run(0.3);
    stage.tap(`${row(14)}/CheckBox_FriendItem`);
    expect(stage.text(`${row(14)}/place`)).toBe('可以看你的牌');
    scene.m_pLookLayer.close();
    // The list is closed before 14 goes, so it can't notice this while drawing its rows. The leave
    // has to end with the visit all the same.
    stage.run(0.3);
    leaves();
    comes(line, 14, at(1, US_LOOKON));
    scene.m_pLookLayer.ShowLayer(true);
    stage.run(0.3);
    expect(stage.text(`${row(14)}/place`)).toBe('看不到你的牌');
  });
});

test('the scene leaves nothing behind', () => {
  // Counted with one table open. Three more replace each other, and the number must stay the same,
  // so each scene has to remove as many observers as it adds.
  const observers = NotificationCenter.observerCount;
  for (let i = 0; i < 3; i++) sit();
  expect(NotificationCenter.observerCount).toBe(observers);
  tree.loadScene('LobbyScene');
  stage.step(0.1);
  expect(stage.counts()).toMatchObject({ timers: 0, actions: 0 });
  expect(g_the_global_data.get_curr_scene()).toBe(3);
});
