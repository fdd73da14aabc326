/*
 * Drives the scene of three-player landlord with messages of a simulated server and with touches,
 * and checks what the table shows and what it sends. `sit` sets up a new table and fills the
 * shared handles; `beforeEach` calls it for a playing user, and tests that need another status or
 * room call it again. `show` tells the state of the table on entering, `say` sends one game
 * message, and `play` uses both to give the turn to the user, who sits on chair 1. What the client
 * sends is read from `line`, the server's end.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import {
  CMD_GR_TableStatus,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_TABLE_STATUS,
  SUB_GR_USER_SIT_AND_READY,
} from '../base/CMD_Game';
import { g_config } from '../base/class_config';
import { ROOMMODE_NOCHEAT, US_LOOKON, US_PLAY, US_SIT } from '../base/GlobalDef';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_USER_READY } from '../base/GlobalFrame';
import { fill, type WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import type { FarEnd } from '../base/socket/testing';
import { toGbk } from '../base/tools/encodings';
import { faces, facesOf } from '../cards/testing/landlordNotation';
import { Button, stage as tree } from '../engine';
import type { testStage } from '../engine/testing';
import { picture, sitAt, talkNonsense } from '../table/testing';
import { BASESCORE_FLOAT, GER_DISMISS, GER_USER_LEFT } from './common/GameDefineSRDDZ';
import * as ids from './common/GameMessageSRDDZ';
import { scene as layout } from './GameSceneSRDDZ.prefab';
import { SRDDZScene } from './SRDDZScene';

/**
 * Tests pass this as `_int_station` of the room to sit at a table of friends.
 */
const FRIENDS = 5;
/**
 * The largest 16-bit number, as a chair that no player can have.
 */
const NOBODY = 65535;
let stage: ReturnType<typeof testStage>;
let line: FarEnd;
let scene: SRDDZScene;
let say: (sub: number, record?: WireRecord) => void;
let show: (status: number, body: WireRecord) => void;
let comeBack: ReturnType<typeof sitAt>['comeBack'];

/**
 * Sits down at a new table and replaces all six handles at once, so that a test goes on with the
 * same names. `room` carries the fields in which the room differs from the usual one. The
 * assignment stands in parentheses, because a statement that starts with a brace would be read as
 * a block.
 */
const sit = (status: number, room = {}) => {
  ({ stage, line, scene, say, show, comeBack } = sitAt(SRDDZScene, layout, status, room));
};
/** Begins the user's turn. The landlord on chair 0 has played `trick`; without it the user leads. */
function play(hand: string, trick = '') {
  const [own, other] = [faces(hand), faces(trick)];
  // Chairs 0 and 2 hold nine cards each; the user's count follows from `hand`. Inside the function
  // this name hides the function itself.
  const play = {
    wLandUser: 0,
    wLastOutUser: 0,
    wCurrentUser: 1,
    bCardData: own,
    bCardCount: [9, own.length, 9],
    bTurnCardData: other,
    bTurnCardCount: other.length,
  };
  show(ids.GS_WK_PLAYING, fill(ids.CMD_S_StatusPlay, play));
  // The clock has to name chair 1 as well. With the clock on another chair the table does not pass
  // for the user, as a test below shows.
  say(ids.SUB_S_CLOCK, fill(ids.CMD_S_Clock, { nSec: 15, nChair: 1 }));
  stage.step(0);
}
/**
 * Counts the passes on the current connection. After `comeBack` there is a new `line`, so the
 * count starts from zero again.
 */
const passes = () =>
  line.received.filter(({ main, sub }) => main === MDM_GF_GAME && sub === ids.SUB_C_PASS_CARD).length;
/**
 * Looked up anew at each call, because `sit` replaces the scene.
 */
const outButton = () => scene.btnNode.child('out').getComponent(Button)!;
const raised = () => facesOf(scene.cardMgr.getSelectCard());

beforeEach(() => sit(US_PLAY));

describe('the own turn', () => {
  test('a selection that is no play is narrowed to a line within it, once', () => {
    play('K 9 7 6 5 4 3');
    scene.cardMgr.setCardsUp(faces('K 7 6 5 4 3'), true);
    expect([raised(), outButton().interactable]).toEqual(['7 6 5 4 3', true]);
    // This adds the K to the five cards that are already up. The selection has been narrowed once,
    // so now all six stay as the player chose them, and since they are no play, the button is off.
    scene.cardMgr.setCardsUp(faces('K'), true);
    expect([raised(), outButton().interactable]).toEqual(['K 7 6 5 4 3', false]);
  });

  /** Slides over the hand, from one place to another. */
  const slide = (from: number, to: number) => {
    // The places are indexes into the hand, whose highest card is at 0. Both ends are touched
    // inside the card's box, and a slide from a place to itself is a tap on one card.
    const places = [from, to].map((place) => scene.cardMgr.selfHandCardArr[place].worldBox);
    const [[x, y], end] = places.map((box) => [box.x + 20, box.y + 40]);
    tree.input.down(1, x, y);
    tree.input.move(1, end[0], end[1]);
    tree.input.up(1, end[0], end[1]);
    stage.step(0.1);
  };
  // The 8 is at place 6 and the two 3s are at 11 and 12. A slide from 6 to 12 covers seven cards,
  // of which the second 3 has no room in a line, so `picked` is left.
  const long = '2 K Q J 10 9 8 7 6 5 4 3 3';
  const picked = '8 7 6 5 4 3';
  // Here and in `laid` the first chair is the one that acted, and the second is the one whose turn
  // comes next.
  const passed = (wPassUser: number, wCurrentUser: number) =>
    say(ids.SUB_S_PASS_CARD, fill(ids.CMD_S_PassCard, { wPassUser, wCurrentUser }));
  const laid = (cards: string, wOutCardUser: number, wCurrentUser: number) =>
    say(ids.SUB_S_OUT_CARD, fill(ids.CMD_S_OutCard, { wOutCardUser, wCurrentUser, bCardData: faces(cards) }));
  // Ways in which a narrowed selection comes to an end. Each of them leaves a hand that ends in 8
  // 7 6 5 4 3 3, so the same slide can be repeated from the end of the hand.
  const again: [string, () => void][] = [
    ['a slide back', () => slide(6, 11)],
    ['the own play', () => laid('2', 1, 2)],
    ['the own pass', () => passed(1, 2)],
    [
      'a trick that nothing beats, and the own pass right after it',
      () => [laid('RJ BJ', 0, 1), passed(1, 2)],
    ],
    [
      'the next deal',
      () => {
        // Seventeen cards whose last seven are the same as in `long`.
        const bCardData = faces('2 2 A A A K K Q Q J 8 7 6 5 4 3 3');
        say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { bCardData }));
        stage.run(1);
      },
    ],
  ];
  // Narrowing happens once for a selection, so the table has to remember that it has been done. If
  // it did not forget this when the cards go down, the second slide would leave all seven cards
  // up, and the button would be off.
  test.each(again)('after %s no card is up, and the next slide finds its line, too', (_, happen) => {
    play(long);
    slide(6, 12);
    expect(raised()).toBe(picked);
    happen();
    expect(raised()).toBe('');
    // The length is read after the event, because it differs: 13 cards after a slide back, 12
    // after the own play of the 2, and 17 after the next deal. The slide starts seven cards from
    // the end in each case.
    const { length } = scene.cardMgr.gethanddata();
    slide(length - 7, length - 1);
    expect([raised(), outButton().interactable]).toEqual([picked, true]);
  });

  test('what was chosen while others play stays up, and can be played if it beats the trick', () => {
    play('2 K J 10 9 8 7 6 5 3');
    // The server's news of the own play takes the 2 out of the hand. From here on the K is at
    // place 0, the J at 1, and the 3 at 8.
    laid('2', 1, 2);
    slide(0, 8);
    expect(raised()).toBe('J 10 9 8 7 6 5');
    // A tap on the K adds it to the line that is up. It must stay up through the play of chair 2
    // and the pass of chair 0, without being narrowed a second time.
    slide(0, 0);
    laid('3 4 5 6 7', 2, 0);
    passed(0, 1);
    expect([raised(), outButton().interactable]).toEqual(['K J 10 9 8 7 6 5', false]);
    // Without the K seven cards are left, J to 5. They are a line, but the trick has five cards,
    // and a line beats only one of the same length.
    slide(0, 0);
    expect([raised(), outButton().interactable]).toEqual(['J 10 9 8 7 6 5', false]);
    // This takes down the 6 and the 5. J 10 9 8 7 has five cards like the trick and is higher than
    // 3 4 5 6 7, so the button comes on.
    slide(6, 7);
    expect([raised(), outButton().interactable]).toEqual(['J 10 9 8 7', true]);
  });

  test('who was refused can pass at once', () => {
    play('K K 10 9 8 7 6', '6 6');
    slide(1, 6);
    stage.tap('Canvas/btnNode/out');
    expect(line.last.sub).toBe(ids.SUB_C_OUT_CART);
    // The server has not answered the play that went out, and still the pass must be sent. The
    // reverse does not hold: after a pass no play may follow, which a later test checks.
    stage.tap('Canvas/btnNode/pass');
    expect(line.last.sub).toBe(ids.SUB_C_PASS_CARD);
  });

  test('a slide whose finger the screen loses on its way is narrowed as a whole', () => {
    play('J 10 9 8 8 7 6 5');
    // The strokes go to the `glass` with their own times, because the gap between them is what
    // matters here.
    const { glass } = tree.input;
    // The first stroke runs from the J to the 7 and ends at 0.1 seconds. The second begins on the
    // same 7 only 0.025 seconds later, and runs to the 5. Taken as two slides, the second would
    // touch the 7 again and turn it down; taken as one, they cover all eight cards, and the spare
    // 8 is dropped.
    for (const [time, from, to] of [
      [0, 0, 5],
      [0.125, 5, 7],
    ]) {
      const [start, end] = [from, to].map((place) => scene.cardMgr.selfHandCardArr[place].worldBox);
      glass.down(1, start.x + 20, start.y + 40, time);
      glass.move(1, end.x + 20, end.y + 40, time + 0.05);
      glass.up(1, end.x + 20, end.y + 40, time + 0.1);
    }
    expect([raised(), outButton().interactable]).toEqual(['J 10 9 8 7 6 5', true]);
  });

  // The columns are the hand, the trick, the chair on the clock and the number of passes expected.
  // One card can never beat a pair, and nothing beats the rocket. A 4 cannot beat a 5 either, but
  // there the table leaves the pass to the player.
  test.each([
    ['a single card against a pair', 'K', '3 3', 1, 1],
    ['any hand against the rocket', '2 2 2 2', 'RJ BJ', 1, 1],
    ['a single card against a single one', '4', '5', 1, 0],
    ['a single card, but the clock is another player’s', 'K', '3 3', 2, 0],
  ])('%s: the table passes for the player, or not', (_, hand, trick, clock, expected) => {
    play(hand);
    const bCardData = faces(trick);
    // The trick arrives as a play, not with the state of the table, because the table passes by
    // itself only on news of a play. The next test shows the other case.
    say(ids.SUB_S_OUT_CARD, fill(ids.CMD_S_OutCard, { wOutCardUser: 0, wCurrentUser: 1, bCardData }));
    say(ids.SUB_S_CLOCK, fill(ids.CMD_S_Clock, { nSec: 15, nChair: clock }));
    // The automatic pass comes after a delay, which this time covers.
    stage.run(1.3);
    expect(passes()).toBe(expected);
  });

  test('a player who comes back to the rocket passes by hand', () => {
    play('2 2 2 2', 'RJ BJ');
    // Longer than the 1.3 seconds in which the table passes elsewhere, so a pass that is merely
    // late would be noticed.
    stage.run(2);
    expect([passes(), scene.btnNode.child('pass').active]).toEqual([0, true]);
  });

  test.each([
    ['K', '10', true],
    ['9', '10', false],
    ['9', '', true],
    ['K K', '10', false],
    ['3 3 3 3', '10', true],
  ])('%s on "%s" can be played: %s', (chosen, trick, expected) => {
    // The two extra cards keep the choice from being the whole hand.
    play(`${chosen} 5 7`, trick);
    scene.cardMgr.setCardsUp(faces(chosen), true);
    expect(outButton().interactable).toBe(expected);
  });

  // The trick has three triples with three single cards. Beside 6 6 6 7 7 7 8 8 8 the first hand
  // can lay Q Q K. Three Qs would be a fourth triple, which makes the play invalid, so the second
  // hand has nothing to offer. The rules themselves still list such a hint, so the table has to
  // drop it.
  test.each([
    ['6 6 6 7 7 7 8 8 8 Q Q Q K', ['6 6 6 7 7 7 8 8 8 Q Q K']],
    ['6 6 6 7 7 7 8 8 8 Q Q Q', []],
  ])('hints from %s can be played, and without any the table says so', (hand, plays) => {
    play(hand, '3 3 3 4 4 4 5 5 5 9 10 J');
    expect([scene.kind.hints.getHintDataLength(), scene.child('NoOutCard').active]).toEqual([
      plays.length,
      plays.length === 0,
    ]);
    // Each tap on the hint button raises the next play of the list, and what it raises must be
    // playable without another touch.
    for (const cards of plays) {
      stage.tap('Canvas/btnNode/hint');
      expect([raised(), outButton().interactable]).toEqual([cards, true]);
    }
  });

  test('出牌 may be touched while the other thumb is still on the last card of the play', () => {
    play('K 9');
    // The index in this list serves as the number of the finger: 0 is on the 9, and 1 is on the
    // button.
    const touched = [scene.cardMgr.selfHandCardArr[1], scene.btnNode.child('out')];
    // Both fingers go down before the first one goes up. So the button is pressed while the card
    // is still held, and the play goes out when the second finger leaves.
    for (const touch of ['down', 'up'] as const) {
      for (const [finger, { worldBox }] of touched.entries()) {
        tree.input[touch](finger, worldBox.x + 40, worldBox.y + 40);
      }
    }
    expect(line.last.sub).toBe(ids.SUB_C_OUT_CART);
  });

  test('on a lead nobody passes', () => {
    const mayPass = () => scene.btnNode.child('pass').getComponent(Button)!.interactable;
    play('K', '9');
    expect(mayPass()).toBe(true);
    play('K');
    expect(mayPass()).toBe(false);
  });

  test('getting ready in the middle of a hand does nothing', () => {
    play('K 9');
    const { last } = line;
    // Between two hands this event clears the table and tells the server. In the middle of a hand
    // both cards must stay, and the last message must be the same as before.
    scene.OnClickEvent(null, 'ready');
    expect([scene.cardMgr.gethanddata().length, line.last]).toEqual([2, last]);
  });

  test('a player who has passed does not pass again automatically, even if the next turn comes soon', () => {
    play('K');
    const out = { wOutCardUser: 0, wCurrentUser: 1 };
    say(ids.SUB_S_OUT_CARD, fill(ids.CMD_S_OutCard, { ...out, bCardData: faces('3 3') }));
    // One card against a pair would soon be passed automatically. The user is faster, so the pass
    // that is still waiting has to be dropped.
    stage.tap('Canvas/btnNode/pass');
    say(ids.SUB_S_PASS_CARD, fill(ids.CMD_S_PassCard, { wPassUser: 1, wCurrentUser: 2 }));
    // The K can beat this 4. A pass left over from the turn before would fall within the next 1.3
    // seconds, give this turn away and raise the count to 2.
    say(ids.SUB_S_OUT_CARD, fill(ids.CMD_S_OutCard, { ...out, bCardData: faces('4') }));
    stage.run(1.3);
    expect(passes()).toBe(1);
  });
});

test('each question gets one pass, however often it is touched, until the server asks again or keeps silent', () => {
  // Returns the number of passes sent so far, so the lists below read as a running count.
  const tap = (button: string) => {
    stage.step(0);
    stage.tap(`Canvas/btnNode/${button}`);
    return passes();
  };
  // Tells whether the server plays for the user; the other two chairs stay as they are.
  const takeOver = (own: number) =>
    say(ids.SUB_S_TUOGUAN, fill(ids.CMD_S_TuoGuan, { bTuoGuan: [0, own, 0] }));
  play('K 9', 'A');
  // Neither card beats the A. A hint that finds nothing counts as a pass, too, so it must not send
  // a second one here.
  expect([tap('pass'), tap('pass'), tap('hint')]).toEqual([1, 1, 1]);
  // The news that the server plays for another player is no question.
  say(ids.SUB_S_TUOGUAN, fill(ids.CMD_S_TuoGuan, { bTuoGuan: [1, 0, 0] }));
  expect(tap('pass')).toBe(1);
  takeOver(1);
  takeOver(0);
  // The server has taken over and given the turn back, which asks the question anew. This time the
  // hint sends the pass, and the button after it sends none.
  expect([tap('hint'), tap('pass')]).toEqual([2, 2]);
  const out = { wOutCardUser: 0, wCurrentUser: 1, bCardData: faces('2') };
  say(ids.SUB_S_OUT_CARD, fill(ids.CMD_S_OutCard, out));
  expect([tap('pass'), tap('pass')]).toEqual([3, 3]);
  // The scene stays the same and gets a new connection, so the three handles that belong to the
  // old one are replaced.
  ({ line, say, show } = comeBack());
  play('K 9', '2');
  expect([tap('pass'), tap('pass')]).toEqual([1, 1]);
  // By now the server has refused it without a word, and still waits.
  stage.run(6);
  expect([tap('pass'), tap('pass')]).toEqual([2, 2]);
});

test('after a pass no play goes out, which the server would take for the next turn', () => {
  play('K 9', '10');
  stage.tap('Canvas/btnNode/pass');
  // The K would beat the 10, so nothing but the pass already sent holds this play back.
  scene.cardMgr.setCardsUp(faces('K'), true);
  stage.tap('Canvas/btnNode/out');
  expect(line.last.sub).toBe(ids.SUB_C_PASS_CARD);
});

test('no button to get ready lies on the bids, also if the server tells later that the player plays', () => {
  sit(US_SIT);
  show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
  const isOffered = () => [scene.child('ReadyBtn').active, scene.btnNode.child('BtnFen1').active];
  expect(isOffered()).toEqual([true, false]);
  // The user still has the status US_SIT here. The deal alone has to take the button away and
  // bring the bids.
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 1, bCardData: faces('K 9') }));
  expect(isOffered()).toEqual([false, true]);
});

test('after a bid of two only three points or none can be bid, also by who comes back', () => {
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 2, bCardData: faces('K 9') }));
  // `bMaxFen` is the highest bid so far. It stays at 2 when chair 0 bids nothing, so one and two
  // points are no longer offered.
  const bid = (bActionUser: number, bJiaoFen: number, bCurrentUser: number) =>
    say(ids.SUB_S_JIAO_FEN, fill(ids.CMD_S_JiaoFen, { bActionUser, bJiaoFen, bCurrentUser, bMaxFen: 2 }));
  bid(2, 2, 0);
  bid(0, 0, 1);
  // The names are sorted, so the order of the buttons in the scene does not matter.
  const offered = () => scene.btnNode.children.flatMap(({ name, active }) => (active ? [name] : [])).sort();
  expect(offered()).toEqual(['BtnBuJiao', 'BtnFen3']);
  sit(US_PLAY);
  // The step of the bidding is told as the number of the message that belongs to it.
  const status = { wGameStages: ids.SUB_S_JIAO_FEN, wCurrentUser: 1, bMaxFen: 2 };
  show(ids.GS_WK_CONFIRMLAND, fill(ids.CMD_S_StatusScore, status));
  expect(offered()).toEqual(['BtnBuJiao', 'BtnFen3']);
});

test('who leaves is asked first, but not while the landlord is sought', () => {
  // A table that is left without a question goes to this scene, so it has to exist.
  tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
  const isAsked = () => {
    scene.LeaveGame();
    return scene.m_pTIpNodeComponent.node.active;
  };
  play('K 9');
  expect(isAsked()).toBe(true);
  sit(US_PLAY);
  show(ids.GS_WK_CONFIRMLAND, new ids.CMD_S_StatusScore());
  expect(isAsked()).toBe(false);
});

test('while players may double, the landlord has the bottom cards, also for who comes back', () => {
  const counts = () => [0, 2].map((chair) => scene.seatOf(chair)!.cardsLeft!.m_pCardNum.text);
  const { SUB_S_JIA_BEI } = ids;
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 2, bCardData: faces('K 9') }));
  // The bid of three ends the bidding: doubling comes next, and chair 2 is the landlord. The three
  // bottom cards raise its count from 17 to 20.
  const bid = { bActionUser: 2, bJiaoFen: 3, bNextAction: SUB_S_JIA_BEI, bBankerUser: 2 };
  expect(counts()).toEqual(['17', '17']);
  say(ids.SUB_S_JIAO_FEN, fill(ids.CMD_S_JiaoFen, bid));
  expect(counts()).toEqual(['17', '20']);
  // The start need not name the landlord again.
  say(ids.SUB_S_GAME_START, fill(ids.CMD_S_GameStart, { wLandUser: 0, wCurrentUser: 2 }));
  expect([counts(), scene.seatOf(2)!.m_pHeadNode.m_pLandFlag.active]).toEqual([['17', '20'], true]);
  sit(US_PLAY);
  // The state tells 17 as the count. Because its step is the doubling, the scene also crowns chair
  // 2, which adds the three bottom cards.
  const status = { wGameStages: SUB_S_JIA_BEI, wLandUser: 2, bCardData: faces('K 9'), bCardCount: 17 };
  show(ids.GS_WK_CONFIRMLAND, fill(ids.CMD_S_StatusScore, status));
  expect(counts()).toEqual(['17', '20']);
});

test('who comes back can still take over from the server, which plays for them', () => {
  play('K 9', '4');
  say(ids.SUB_S_TUOGUAN, fill(ids.CMD_S_TuoGuan, { bTuoGuan: [0, 1, 0] }));
  const offered = () => [scene.child('CancelTuo').active, scene.btnNode.child('out').active];
  expect(offered()).toEqual([true, false]);
  ({ line, say, show } = comeBack());
  // The state that `play` sends sets nothing about the takeover, so the table has to keep what it
  // knew before the new connection.
  play('K 9', '4');
  expect(offered()).toEqual([true, false]);
});

test('phrases and emotions of others appear at their seats', () => {
  g_config.init_parameter(205);
  const shown = (view: number) => scene.m_pChatNode[view].node.active;
  // The chat nodes are ordered by view, not by chair, so the chairs are converted first.
  const views = [0, 2].map((chair) => scene.viewOf(chair));
  expect(views.map(shown)).toEqual([false, false]);
  say(ids.SUB_S_SOUNDCHAT, fill(ids.CMD_S_SoundChat, { Chair: 0, bSoundChatID: 1 }));
  say(ids.SUB_S_EMOTION, fill(ids.CMD_S_Emotion, { Chair: 2, bEmotionID: 1 }));
  expect(views.map(shown)).toEqual([true, true]);
});

test('who is offline has the mark in place of the picture', () => {
  const [head] = scene.headNode;
  // Called without an argument, `SetOffline` means that the player is offline; `false` brings the
  // picture back.
  const shown = [[], [false]].map((on) => {
    head.SetOffline(...on);
    return [head.stateMark.active, head.m_pImgHead.active];
  });
  expect(shown).toEqual([
    [true, false],
    [false, true],
  ]);
});

test('the next table knows nothing of the last one', () => {
  // The data are one object that outlives the scene. Without a reset the next table would start
  // with these values.
  Object.assign(scene.data, { m_bDiss: true, m_bIsTuoGuan: true, m_bTuoGuan: [1, 1, 1] });
  sit(US_SIT);
  expect(scene.data).toMatchObject({ m_bDiss: false, m_bIsTuoGuan: false, m_bTuoGuan: [0, 0, 0] });
  show(ids.GS_WK_FREE, fill(ids.CMD_S_StatusFree, { lReserved: 10 }));
  expect(scene.data.m_nBasePoint).toBe(10);
});

test('the stakes that the server has told once count for the next hands, too', () => {
  sit(US_SIT);
  show(ids.GS_WK_FREE, fill(ids.CMD_S_StatusFree, { lReserved: 10 }));
  // Getting ready clears the table, and the messages after it do not repeat the stakes. The 10
  // must survive this in the data, or the labels would show 0.
  scene.OnClickEvent(null, 'ready');
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 0, bCardData: faces('K 9') }));
  expect(stage.text('Canvas/MutipleBack/Mutiple')).toBe('底分：10');
  expect(stage.text('Canvas/pokerui/bottom/base')).toBe('10');
  say(ids.SUB_S_GAME_END, fill(ids.CMD_S_GameEnd, { lGameScore: [-20, 10, 10] }));
  expect(scene.m_pSettlementLayer.basePoint.text).toBe('10');
  expect(scene.m_pSettlementLayer.stars.filter(({ active }) => active)).toHaveLength(1);
});

test('friends read the number of the hand, which may be told after the deal', () => {
  sit(US_PLAY, { _int_station: FRIENDS });
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 0, bCardData: faces('K 9') }));
  const status = { wTableID: 2, bPlayStatus: 1, dwTablePlayRanderTimes: 3 };
  // This message belongs to the room and not to the game, so it goes through `line.say` with its
  // own main number.
  line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, fill(CMD_GR_TableStatus, status));
  expect(stage.text('Canvas/MutipleBack/Mutiple')).toBe('局数：3');
});

test('stakes that the server has described in words stay in sight while a hand is dealt', () => {
  sit(US_SIT);
  show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
  // The description travels as bytes in GBK, so the text is encoded first.
  const floating = { bBaseType: BASESCORE_FLOAT, szDesc: toGbk('10至50') };
  say(ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, floating));
  scene.OnClickEvent(null, 'ready');
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 0, bCardData: faces('K 9') }));
  expect(stage.text('Canvas/MutipleBack/Mutiple')).toBe('底分：10至50');
});

test.each([
  ['in words between two hands', ids.GS_WK_FREE, '底分：10至50'],
  ['as a number for a hand', ids.GS_WK_CONFIRMLAND, '底分：20'],
])('floating stakes are told %s, and the hand’s end brings the words back', (_, bGameStatus, text) => {
  // Number and words are sent together. `bGameStatus` decides which of them is shown: the words
  // between two hands, the number 20 once a hand is on.
  const told = { lBasePoint: 20, bBaseType: BASESCORE_FLOAT, szDesc: toGbk('10至50'), bGameStatus };
  const shown = () => stage.text('Canvas/MutipleBack/Mutiple');
  say(ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, told));
  const before = shown();
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 0, bCardData: faces('K 9') }));
  expect([before, shown()]).toEqual([text, text]);
  say(ids.SUB_S_GAME_END, new ids.CMD_S_GameEnd());
  expect(shown()).toBe('底分：10至50');
});

test('floating stakes are told in words to a player who comes back after the hand’s end', () => {
  const told = { lBasePoint: 20, bBaseType: BASESCORE_FLOAT, szDesc: toGbk('10至50') };
  // Told during a hand, so the number counts at first. The free state after the return carries no
  // stakes, and the words have to come from what the table has kept.
  say(ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, { ...told, bGameStatus: ids.GS_WK_PLAYING }));
  ({ line, say, show } = comeBack());
  show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
  expect(stage.text('Canvas/MutipleBack/Mutiple')).toBe('底分：10至50');
});

describe('between two hands', () => {
  const end = () => say(ids.SUB_S_GAME_END, fill(ids.CMD_S_GameEnd, { lGameScore: [-20, 10, 10] }));

  test('a player at a gold table who does not get ready leaves it after twenty seconds', () => {
    show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
    end();
    tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
    // After 19 seconds the user is still at the table; 2 more make 21, which is past the limit.
    stage.run(19);
    expect(tree.sceneName).toBe('SRDDZScene');
    stage.run(2);
    expect(tree.sceneName).toBe('LobbyScene');
  });

  test('getting ready on the result ends that time, and clears the table', () => {
    end();
    stage.run(2);
    stage.tap('Canvas/SettlementLayer/ImageBack/foot/buttons/ReadyBtn');
    expect(line.last).toMatchObject({ main: MDM_GF_FRAME, sub: SUB_GF_USER_READY });
    // Together with the 2 seconds before the tap this makes 22, so a countdown that went on would
    // have left the table.
    stage.run(20);
    expect(tree.sceneName).toBe('SRDDZScene');
    expect(scene.cardMgr.gethanddata()).toEqual([]);
  });

  test('friends get ready at their own table for the first hand, also where the server assigns the seats', () => {
    sit(US_SIT, { _int_station: FRIENDS, _int_room_mode: ROOMMODE_NOCHEAT });
    // The number of hands played decides. With 0 the user gets ready at the table where they sit;
    // with 1 they ask for a seat as well, as this room mode has it.
    const requests = [0, 1].map((hands) => {
      g_the_game_room._the_table_info2.wTablePlayRanderTimes = hands;
      scene.OnClickEvent(null, 'ready');
      return [line.last.main, line.last.sub];
    });
    expect(requests).toEqual([
      [MDM_GF_FRAME, SUB_GF_USER_READY],
      [MDM_GR_USER, SUB_GR_USER_SIT_AND_READY],
    ]);
  });

  test.each([
    ['points', 1],
    ['gold', 2],
  ])('friends who play for %s read so in the result', (unit, nFeeType) => {
    sit(US_PLAY, { _int_station: FRIENDS });
    Object.assign(g_the_game_room._the_table_info2, { nFeeType });
    end();
    const { rows, shengFen, shengGold } = scene.m_pSettlementLayer;
    // Each pair has the mark for points first and the one for gold second, and exactly one of the
    // two may be seen.
    const marks = [
      [rows[0].scoreIcon, rows[0].goldIcon],
      [shengFen, shengGold],
    ];
    expect(marks.map((pair) => pair.map(({ active }) => active))).toEqual(
      marks.map(() => [unit === 'points', unit === 'gold']),
    );
  });

  test('the bill of friends may come before the last result or after it', () => {
    const playerLeft = 2;
    // In the first two cases the result follows the bill at once, before the bill could open by
    // itself. So the player sees the result first and opens the bill with its button.
    for (const [isBefore, nReason] of [
      [true, 0],
      [true, playerLeft],
      [false, playerLeft],
    ] as const) {
      sit(US_PLAY, { _int_station: FRIENDS });
      play('K');
      const total = fill(ids.CMD_S_GameEnd2, { nWinLoseScore: [1, 2, -3], nReason });
      const bill = () => say(ids.SUB_S_GAMEEND2, total);
      if (isBefore) bill();
      end();
      if (!isBefore) bill();
      stage.run(2);
      const { readyBtn, billBtn } = scene.m_pSettlementLayer;
      // The friends' game is over, so the result offers the bill in place of getting ready.
      expect([readyBtn.active, billBtn.active]).toEqual([false, true]);
      stage.tap(billBtn.path);
      stage.run(0.5);
      expect(scene.m_pEndLayer.node.active).toBe(true);
      expect(scene.m_pSettlementLayer.node.active).toBe(false);
    }
  });
});

// The columns are the title, whether a hand is on, the reason, whether the result came first, and
// the seconds to wait. A player who left opens the bill within a second. A dismissed table whose
// result is already shown opens it at once, and the result has to give way.
test.each([
  ['between two hands', false, GER_USER_LEFT, false, 1],
  ['during a hand', true, GER_USER_LEFT, false, 1],
  ['during a hand, of which they have the result', true, GER_DISMISS, true, 0],
])('the bill of friends opens by itself if their table ends %s', (_, isInHand, nReason, hasResult, wait) => {
  sit(US_PLAY, { _int_station: FRIENDS });
  if (isInHand) play('K');
  if (hasResult) say(ids.SUB_S_GAME_END, fill(ids.CMD_S_GameEnd, { lGameScore: [-20, 10, 10] }));
  say(ids.SUB_S_GAMEEND2, fill(ids.CMD_S_GameEnd2, { nWinLoseScore: [1, 2, -3], nReason }));
  stage.run(wait);
  expect([scene.m_pEndLayer.node.active, scene.isSettling]).toEqual([true, false]);
});

test('an onlooker sees backs and the stakes of the new hand, and is asked nothing', () => {
  sit(US_LOOKON);
  say(ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, { lBasePoint: 50, bBaseType: 1 }));
  say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, { wCurrentUser: 1 }));
  // An onlooker is told a count and no cards. Each card is then 0, the value of a face-down card.
  say(ids.SUB_S_LOOKONDATA, fill(ids.CMD_S_LookOnData, { bCardCount: 17 }));
  stage.run(1);
  expect(scene.data.m_nBasePoint).toBe(50);
  expect(scene.cardMgr.gethanddata()).toEqual(Array(17).fill(0));
  expect(scene.btnNode.children.some(({ active }) => active)).toBe(false);
  say(
    ids.SUB_S_OUT_CARD,
    fill(ids.CMD_S_OutCard, { wOutCardUser: 1, wCurrentUser: 2, bCardData: faces('3 3') }),
  );
  // The table cannot find the two 3s among the backs, so it takes away as many cards as were
  // played: 17 - 2 = 15.
  expect(scene.cardMgr.gethanddata()).toHaveLength(15);
});

// The chairs run from 0 to 2, so 3, 65535, 9 and 200 name no seat. The table must ignore such
// records before it uses the chair as an index.
test.each<[string, number, WireRecord]>([
  ['a play of nobody', ids.SUB_S_OUT_CARD, fill(ids.CMD_S_OutCard, { wOutCardUser: 3, bCardData: [3] })],
  [
    'a pass of nobody',
    ids.SUB_S_PASS_CARD,
    fill(ids.CMD_S_PassCard, { wPassUser: NOBODY, wCurrentUser: NOBODY }),
  ],
  [
    'a bid of nobody',
    ids.SUB_S_JIAO_FEN,
    fill(ids.CMD_S_JiaoFen, { bJiaoFen: 1, bActionUser: 9, bCurrentUser: 9 }),
  ],
  [
    'a multiple of nobody',
    ids.SUB_S_GAMEMULINFO,
    fill(ids.CMD_S_GameMulInfo, { MulChair: 200, dwMultiple: 6 }),
  ],
  [
    'a hand of backs',
    ids.SUB_S_REFRESHHANDDATA,
    fill(ids.CMD_S_RefreshHandData, { bCardData: faces('K 9'), bCardCount: 2 }),
  ],
])('%s: nothing changes', (_, sub, record) => {
  const before = picture(scene);
  say(sub, record);
  expect(picture(scene)).toEqual(before);
});

test('whatever arrives, in whatever length, the table goes on', () => {
  // The test passes if nothing throws on the way and the client has not closed the connection.
  talkNonsense(line, stage, 100, 30);
  expect(line.isClosed).toBe(false);
});
