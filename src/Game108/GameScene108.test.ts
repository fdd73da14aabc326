/*
 * Plays whole situations at the table by sending server messages and pressing buttons, then checks
 * nodes, scene data, or the last message sent. Before each test a new table is seated in the
 * middle of a game and kept in shared variables, which the helpers read when they are called.
 * Tests about onlookers, free seats or other rooms replace that table with one of their own. Cards
 * are written as text, such as 'Kh'. Where something moves, the test first runs the stage for a
 * while.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { MDM_GR_USER, SUB_GR_USER_SIT_FROM_LOOK } from '../base/CMD_Game';
import { g_the_global_data } from '../base/class_global_data';
import { ROOMMODE_NOCHEAT, US_LOOKON, US_PLAY, US_SIT } from '../base/GlobalDef';
import { MDM_GF_GAME } from '../base/GlobalFrame';
import { fill, set, type WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { toGbk } from '../base/tools/encodings';
import { HAND_CARDS_TYPE_OTHER, USER_STATUS_PASS } from '../cards/bombCodes';
import { bombTalk } from '../cards/testing/bombTalk';
import { cards } from '../cards/testing/notation';
import { Button, type Node, Sprite, sounds, stage as tree } from '../engine';
import { clipPlayer } from '../platform/clipPlayer';
import { pretend } from '../platform/testing';
import { isOver, picture, sitAt, talkNonsense } from '../table/testing';
import { USER_IDE_BANKER, USER_IDE_WRAPER } from './common/GameDefine108';
import * as ids from './common/GameMessage108';
import { GameScene108 } from './GameScene108';
import { scene as gameScene108 } from './GameScene108.prefab';
import type { HeadNodeUI } from './widgets';

/**
 * The own chair, shown at view 2. Chair 0 is then view 1, chair 2 is view 3, and chair 3 is view
 * 0, which explains the order of the lists expected by view below.
 */
const OWN = 1;
const PLAY_HINT_PASS = 112;
let table: ReturnType<typeof sitAt<GameScene108>>;
let scene: GameScene108;
let say: (sub: number, record?: WireRecord) => void;

beforeEach(() => {
  table = sitAt(GameScene108, gameScene108, US_PLAY);
  table.show(ids.GS_WK_PLAYING, new ids.CMD_S_StatusPlay());
  ({ scene, say } = table);
});

/**
 * The arrow function looks up say at each call. Passing say itself would hand over undefined,
 * because beforeEach has not yet run when this line does.
 */
const { asks, hand, buttons, beat, plays } = bombTalk(ids, (sub, record) => say(sub, record));
const raise = (text: string) => {
  // Cards raised before are lowered first, so that the selection is exactly the given text.
  scene.cardMgr.clearAllCardUp();
  scene.cardMgr.setCardsUp(cards(text), true);
};
/**
 * Goes by the shared table variable, so a test that seats another table must assign it there
 * before pressing anything.
 */
const press = (name: string) => table.stage.tap(`Canvas/${name}`);
const canPlay = () => scene.m_pBtnOutNode.getComponent(Button)!.interactable;
const pictureOf = (node: Node) => node.getComponent(Sprite)!.picture?.name;

// The first four rows name chairs outside 0 to 3, for which there is no view. The last two are
// messages that have no effect at a live table, such as open hands, which are shown only in a
// replay.
test.each<[string, number, WireRecord]>([
  [
    'a play of nobody',
    ids.SUB_S_OUT_CARDS,
    fill(ids.struct_out_cards, { _int_chair_id: 4, _int_out_cards_count: 1 }),
  ],
  [
    'a place of nobody',
    ids.SUB_S_USER_RANK,
    fill(ids.struct_user_rank, { _int_chair_id: -2, _int_user_rank: 1 }),
  ],
  [
    'a clock of nobody',
    ids.SUB_S_GAME_CLOCK,
    fill(ids.struct_game_clock, { _int_chair_id: 9, _int_clock: 5 }),
  ],
  [
    'trust in nobody',
    ids.SUB_S_USER_TRUST,
    fill(ids.struct_user_trust, { _int_chair_id: 7, _bool_trust: 1 }),
  ],
  ['open cards at a live table', ids.SUB_S_MING_CARDS, fill(ids.struct_ming_cards, { _byte_hand_count: 3 })],
  ['a pass, which is told otherwise', ids.SUB_S_PASS, fill(ids.struct_user_pass, {})],
])('%s: nothing changes', (_, sub, record) => {
  const before = picture(scene);
  say(sub, record);
  expect(picture(scene)).toEqual(before);
});

test('messages without any sense break nothing', () => {
  talkNonsense(table.line, table.stage, 1, 137);
  // After the nonsense, a cleared table must still take an ordinary hand of two cards, which shows
  // that no broken state is left behind.
  scene.Clear();
  hand('5d 6c');
  expect(scene.cardMgr.getSelfCardNum()).toBe(2);
});

test('a count that is too large ends with its cards', () => {
  // One record claims two billion cards, the other minus five. Neither number may be used as a
  // length unchecked.
  const [cheat, wild] = [{ _int_hand_cards_count: 2e9 }, { _int_max_cards_count: -5 }];
  say(
    ids.SUB_S_HAND_CARDS,
    fill(ids.struct_hand_cards, { ...cheat, _int_chair_id: OWN, _hand_card_type: 2 }),
  );
  say(ids.SUB_S_MAX_CARDS, fill(ids.struct_max_cards, wild));
  // The hand ends at 27 cards, and a trick with a negative count is no trick at all.
  expect([scene.cardMgr.getSelfCardNum(), scene.data.trick]).toEqual([27, undefined]);
});

test('cards that are raised stay so as long as the server holds the same ones', () => {
  hand('5d 10c Kh Ks 3s');
  buttons(PLAY_HINT_PASS);
  raise('Kh Ks');
  // The same five cards in another order: both kings stay raised, and the selection follows the
  // new order of the hand.
  hand('3s 5d 10c Ks Kh');
  hand('', 2, 0);
  expect(scene.cardMgr.getSelectCard()).toEqual(cards('Ks Kh'));
  // Now the three is missing, so this is another hand, and the kings go down although both are
  // still in it.
  hand('5d 10c Kh Ks');
  expect([scene.cardMgr.getSelectCard(), scene.cardMgr.getSelfCardNum()]).toEqual([[], 4]);
});

test('only what beats the trick can be played', () => {
  hand('5d 6c 6h 7s 7d 7c 7h 2s');
  // Raises each set in turn and notes whether the play button would accept it.
  const tries = (...sets: string[]) =>
    sets.map((set) => {
      raise(set);
      return canPlay();
    });
  buttons(PLAY_HINT_PASS);
  // Without a trick a pair, a single card and four of a kind can lead, but a five with a six is no
  // combination.
  expect(tries('6c 6h', '5d', '5d 6c', '7s 7d 7c 7h')).toEqual([true, true, false, true]);
  beat('5s 5h');
  buttons(PLAY_HINT_PASS);
  // Against a pair of fives the sixes win as a higher pair and the sevens as a bomb. A single two
  // fails, however high it is, since it is no pair.
  expect(tries('6c 6h', '2s', '7s 7d 7c 7h')).toEqual([true, false, true]);
});

// Three of a kind may go alone only as the whole rest of the hand. With the nine left over, the
// same three sevens are refused.
test.each([
  ['7s 7d 7c', true],
  ['7s 7d 7c 9d', false],
])('of %s three sevens can be played alone: %s', (held, expected) => {
  hand(held);
  buttons(PLAY_HINT_PASS);
  raise('7s 7d 7c');
  expect(canPlay()).toBe(expected);
});

test('a player can pass as soon as the button is there, also before the cards to beat', () => {
  hand('5d 6c');
  buttons(PLAY_HINT_PASS);
  table.stage.step(0.1);
  press('btnNode/pass');
  // No trick has been told at this point, so passing must depend on the button alone.
  expect(table.line.last).toMatchObject({ main: MDM_GF_GAME, sub: ids.SUB_S_PASS });
});

test('a hand takes 准备 away, also if the server tells later that the player plays', () => {
  // The own user stays at US_SIT for the whole test. The button therefore has to go by the message
  // that the game starts, not by the status of the user.
  table = sitAt(GameScene108, gameScene108, US_SIT);
  table.show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
  const ready = table.scene.child('ButtonReady');
  const before = ready.active;
  table.say(ids.SUB_S_GAMESTART);
  expect([before, ready.active]).toEqual([true, false]);
});

test('a hint that is seen but can not be pressed keeps the hints of the turn before', () => {
  // Set by hand, so that a reset by the next message can be noticed.
  scene.data._bool_reset_hint_data = false;
  // The 0 says that the buttons are seen but can't be pressed yet. Only the second message, which
  // allows pressing, may start the hints anew.
  buttons(PLAY_HINT_PASS, 0);
  expect(scene.data._bool_reset_hint_data).toBe(false);
  buttons(PLAY_HINT_PASS);
  expect(scene.data._bool_reset_hint_data).toBe(true);
});

test('bombs are raised one after the other, played ones no more, and a hand of one weight keeps its order', () => {
  hand('RJ BJ 9s 9h 9c 9d 9s 7s 7h 7c 7d 3s');
  buttons(PLAY_HINT_PASS);
  const raised = () => {
    press('ButtonBomb');
    return scene.cardMgr.getSelectCard().length;
  };
  // The four sevens come first, then the five nines, then the two jokers, and the fourth press
  // begins again with the sevens.
  expect([raised(), raised(), raised(), raised(), raised()]).toEqual([4, 5, 2, 4, 5]);
  // Without the sevens the search starts over, and the nines are now the first bomb.
  hand('RJ BJ 9s 9h 9c 9d 9s 3s');
  expect([raised(), raised()]).toEqual([5, 2]);
  press('ButtonSort');
  // Sorting brings the five nines to the front, before the jokers that led the dealt hand.
  expect(scene.cardMgr.getSelfHandCardData().slice(0, 5)).toEqual(cards('9s 9s 9h 9c 9d'));
  // Five twos have one weight, so no other order could look different, and the sort tag has to
  // stay as it is.
  hand('2s 2h 2c 2d 2s');
  const { _sort_tag } = scene.data;
  press('ButtonSort');
  expect(scene.data._sort_tag).toBe(_sort_tag);
});

test('after each play 炸弹 begins with the first bomb that is left, also where the server does not repeat the hand', () => {
  hand('RJ BJ 9s 9h 9c 9d 9s 7s 7h 7c 7d 3s');
  const raised = () => {
    press('ButtonBomb');
    return scene.cardMgr.getSelectCard();
  };
  // Plays cards through the button and sends no new hand afterwards, so the scene itself must take
  // them out before it looks for bombs again.
  const play = (text: string) => {
    buttons(PLAY_HINT_PASS);
    raise(text);
    press('btnNode/out');
  };
  expect([raised(), raised()]).toEqual([cards('7s 7h 7c 7d'), cards('9s 9s 9h 9c 9d')]);
  play('9s 9s 9h 9c 9d');
  // With the nines gone, the round consists of the sevens and the jokers, and the third press is
  // back at the sevens.
  expect([raised(), raised(), raised()]).toEqual(['7s 7h 7c 7d', 'RJ BJ', '7s 7h 7c 7d'].map(cards));
  play('7s');
  // One seven was played, and the three that are left are no bomb. The jokers are the only one, so
  // each press raises them again.
  expect([raised(), raised()]).toEqual([cards('RJ BJ'), cards('RJ BJ')]);
  play('RJ BJ');
  expect(raised()).toEqual([]);
});

test('a player has one part at a time, and a player who plays alone is the only one to have any', () => {
  const role = (_int_chair_id: number, _int_identity: number) =>
    say(ids.SUB_S_USER_IDENTITY, fill(ids.struct_user_identity, { _int_chair_id, _int_identity }));
  // Lists the marks by view, so chair 0 appears at place 1 and chair 2 at place 3.
  const marks = () => scene.players.map(({ m_pHeadNode: { m_pImgBank } }) => m_pImgBank.active);
  role(0, USER_IDE_BANKER);
  expect(marks()).toEqual([false, true, false, false]);
  role(2, USER_IDE_WRAPER);
  // The mark of the banker at view 1 is gone, as the player at view 3 now plays alone.
  expect(marks()).toEqual([false, false, false, true]);
});

test.each([
  ['points, without a coin', 1, [false, false, false, false]],
  ['gold, with a coin beside the own', 2, [false, false, true, false]],
])('heads show large amounts in short: %s', (_, nFeeType, coins) => {
  table = sitAt(GameScene108, gameScene108, US_PLAY, { _int_station: 5 });
  set(g_the_game_room._the_table_info2, { nFeeType });
  // Both fields hold the same amount, so the text is the same whichever one the fee type selects.
  // 123456 is 12.3456 times ten thousand, shown with one decimal.
  for (const user of table.scene.seatedUsers()) set(user, { lGold: 123_456, lScore: 123_456 });
  // The users were changed directly and not by a message, so the heads have to be told to read
  // them again.
  table.scene.UpdateUser();
  const heads = table.scene.players.map(({ m_pHeadNode }) => m_pHeadNode);
  expect(heads.map(({ m_pTextGold }) => m_pTextGold.text)).toEqual(Array(4).fill('12.3万'));
  // The coin belongs to the own head at view 2 alone, and only where the fee type is 2.
  expect(heads.map(({ m_pImgGold }) => m_pImgGold.active)).toEqual(coins);
});

test('the medal of a player who is out of cards covers no name', () => {
  // Every chair gets a medal, because each seat has its own layout in which it could lie on the
  // name.
  for (const _int_chair_id of [0, 1, 2, 3]) {
    say(ids.SUB_S_USER_RANK, fill(ids.struct_user_rank, { _int_chair_id, _int_user_rank: 1 }));
  }
  const heads = scene.players.map(({ m_pHeadNode }) => m_pHeadNode as HeadNodeUI);
  // The medal must also be active, or a medal that never appears would pass the test.
  expect(
    heads.map(({ m_pImgRank: medal, m_pTextNick: { node: name } }) => [
      medal.active,
      isOver(medal.worldBox, name.worldBox),
    ]),
  ).toEqual(Array(4).fill([true, false]));
});

test('figures rise at the seats, and are at home again however often they are interrupted', () => {
  // The gold is listed by chair. Chair 0 wins 60 and sits at view 1, so '+60' is expected at the
  // second place.
  const award = { _int_chair_id: 0, _int_award_count: 2, _int_gold: [60, -20, -20, -20] };
  const home = scene.m_pBMFontWin[1].y;
  // A new award comes every 0.2 seconds, while the figures of the last one are still rising. If
  // the rise started from wherever the figure is, it would end higher each time.
  for (let i = 0; i < 3; i++) {
    say(ids.SUB_S_AWARD, fill(ids.struct_award, award));
    table.stage.run(0.2);
  }
  table.stage.run(1);
  expect(scene.m_pBMFontWin[1].y).toBe(home);
  // A figure that has faded out would yield 0 instead of its text, so this checks both that it is
  // visible and what it says.
  expect(scene.amounts.map(({ label }) => label.node.opacity && label.text)).toEqual([
    '-20',
    '+60',
    '-20',
    '-20',
  ]);
  const texts = scene.m_pInfoNode.m_pJiangNode.map(
    ({ active }, view) => active && scene.m_pInfoNode.m_pTextJiang[view].text,
  );
  // Only the winner's seat shows the number of awards, which is the 2 of the record.
  expect(texts).toEqual([false, 'X 2', false, false]);
});

test('who leaves takes all sounds of the table along, also a voice message', () => {
  const endMessage = vi.spyOn(clipPlayer, 'stop');
  sounds.play('somebody laughs', 1, true);
  // Destroying the node ends the scene through onDisable, which stops the sounds.
  scene.node.destroy();
  expect(sounds.playing).toEqual([]);
  expect(endMessage).toHaveBeenCalled();
});

test('the back key closes the panel of gifts, and only then asks about leaving', () => {
  // The server decides whether the button of the gifts is shown, so it has to be switched on
  // before it can be pressed.
  say(ids.SUB_S_MISSON_INFO, fill(ids.struct_mission_info, { _bool_show_btn: 1 }));
  press('ButtonMission');
  table.stage.run(0.3);
  const question = scene.m_pTIpNodeComponent.node;
  const seen = [0, 1].map(() => {
    scene.OnKeyBackPress();
    table.stage.run(0.3);
    return [scene.m_pMissionNode.node.scale, question.active];
  });
  // The first press shrinks the panel to scale 0 and asks nothing; the second finds it closed and
  // brings up the question.
  expect(seen).toEqual([
    [0, false],
    [0, true],
  ]);
});

test('a gift appears at its player, also after the page has changed its shape', () => {
  tree.resize(1366, 657);
  const places = scene.m_pGetGiftNode.map(({ node }, view) => {
    const head = scene.players[view].m_pHeadNode.node;
    // The two nodes may have different parents, so their origins are compared in world
    // coordinates.
    return [node, head].map((one) => one.toWorld(0, 0));
  });
  for (const [gift, head] of places) expect(gift).toEqual(head);
});

test('the panel of gifts covers no card, no button and no clock', () => {
  say(ids.SUB_S_MISSON_INFO, fill(ids.struct_mission_info, { _bool_show_btn: 1 }));
  // The table is filled as far as it matters here: ten played cards at each chair, a full hand of
  // 27, the buttons and the clock.
  for (const chair of scene.chairs) plays(chair, '5s 5h 6s 6h 7s 7h 8s 8h 9s 9h');
  hand('RJ BJ 2s 2h As Ah Ac Ks Kd Qh Qc Js Jd 10s 10s 10h 10c 10d 8s 8c 7h 7d 6s 5h 5c 4h 3s');
  asks(PLAY_HINT_PASS);
  press('ButtonMission');
  table.stage.run(1);
  const panel = scene.m_pMissionNode.node;
  // The panel has to be fully open, since a closed one would cover nothing and prove nothing.
  expect(panel.scale).toBe(1);
  const { outCardNode, selfHandNode } = scene.cardMgr;
  const needed = [...outCardNode, selfHandNode, scene.child('btnNode')].flatMap(({ children }) => children);
  // Nodes that are hidden, or lie in a hidden parent, are left out, because nobody can see them
  // covered.
  const covered = [...needed, scene.child('middle'), scene.ownClock.node].filter(
    ({ activeInHierarchy, worldBox }) => activeInHierarchy && isOver(worldBox, panel.worldBox),
  );
  // Comparing paths instead of counting makes a failure name the nodes that are covered.
  expect(covered.map(({ path }) => path)).toEqual([]);
});

test('in a replay the clock goes with the answer, on which it would lie until its own packet comes', () => {
  g_the_global_data._bool_replay = true;
  // Starts a clock of 20 seconds at a chair and tells whether it is visible before and after the
  // answer.
  const isTimed = (_int_chair_id: number, answer: () => void) => {
    const { clock } = scene.players[scene.viewOf(_int_chair_id)];
    say(ids.SUB_S_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id, _int_clock: 20 }));
    const before = clock.node.active;
    answer();
    return [before, clock.node.active];
  };
  expect(isTimed(0, () => plays(0, '5s 5h'))).toEqual([true, false]);
  const passes = fill(ids.struct_user_status, { _int_chair_id: 2, _int_user_status: USER_STATUS_PASS });
  // A pass reaches the scene as a status of the user, not as a play, and must stop the clock just
  // the same.
  expect(isTimed(2, () => say(ids.SUB_S_USER_STATUS, passes))).toEqual([true, false]);
});

test('in a replay gains and losses leave the open hands in sight', () => {
  g_the_global_data._bool_replay = true;
  // The own chair is left out, since its open hand would go to the usual place of the own cards.
  for (const _int_chair_id of [0, 2, 3]) {
    const open = { _int_chair_id, _byte_hand_cards: Array(27).fill(5), _byte_hand_count: 27 };
    say(ids.SUB_S_MING_CARDS, fill(ids.struct_ming_cards, open));
  }
  say(ids.SUB_S_AWARD, fill(ids.struct_award, { _int_gold: [-4000, 12_000, -4000, -4000] }));
  table.stage.run(1);
  const { handNode0, handNode1, handNode3 } = scene.cardMgr;
  const open = [handNode0, handNode1, handNode3].flatMap(({ children }) => children);
  const covered = open.filter((card) =>
    scene.m_pBMFontWin.some(({ worldBox }) => isOver(worldBox, card.worldBox)),
  );
  // Three hands of 27 cards make 81. The count ensures that the hands are really open when nothing
  // is found covered.
  expect([open.length, covered.length]).toEqual([81, 0]);
});

test('the result of a hand covers no button, not even at its largest, and takes the place of the cards of a partner', () => {
  const finish = fill(ids.struct_game_finish, { _int_kind: ids.KIND_ANI.KIND_ANI_SINGLE_CLOSE });
  // Shows the cards of a partner in the place of the own hand, which the result has to clear away.
  hand('5s 5h 3s', HAND_CARDS_TYPE_OTHER);
  say(ids.SUB_S_GAME_FINISH, finish);
  say(ids.SUB_S_GAMEEND);
  const needed = ['ButtonReady', 'ButtonChangeTable', 'ButtonChat'].map((name) => scene.child(name));
  const { node: result } = scene.m_pImgResultFlag;
  let largest = 0;
  // Sixty frames of a sixtieth make one second. The result changes its size meanwhile, so the
  // boxes are compared in each frame and not just at the end.
  for (let frame = 0; frame < 60; frame++) {
    table.stage.step(1 / 60);
    largest = Math.max(largest, result.scale);
    expect(needed.filter(({ worldBox }) => isOver(worldBox, result.worldBox))).toEqual([]);
  }
  // Shows that the frames caught the result while it was enlarged, as otherwise the checks above
  // would say little.
  expect(largest).toBeGreaterThan(1.8);
  expect(scene.cardMgr.getSelfCardNum()).toBe(0);
});

test('at the end of a replay the controls lie neither on the result nor on the cards that are left', () => {
  g_the_global_data._bool_replay = true;
  scene.replay.enter();
  hand('5s 5h 3s');
  // The box is taken now, while the hand is on the table and before the result appears.
  const { worldBox: card } = scene.child('cards/hand/card0');
  const bar = scene.m_pReplayLayer.node;
  const end = { _int_kind: ids.KIND_ANI.KIND_ANI_SINGLE_CLOSE, _int_gold: [10, -10, 10, -10] };
  say(ids.SUB_S_GAME_FINISH, fill(ids.struct_game_finish, end));
  table.stage.run(1);
  const { node: result } = scene.m_pImgResultFlag;
  expect([result.active, isOver(bar.worldBox, result.worldBox)]).toEqual([true, false]);
  table.stage.run(6);
  // After seven seconds in all the result is gone, and the controls must now leave the cards free.
  expect([result.active, isOver(bar.worldBox, card)]).toEqual([false, false]);
});

test('cards that nobody got lie in a row, unknown ones face down', () => {
  say(ids.SUB_S_LEFT_CARDS, fill(ids.struct_fp_cards, { _byte_left_cards: [0x3d, 0, 0x4f, 0x4e] }));
  expect(scene.m_pImageFP.map(({ node }) => pictureOf(node))).toEqual([
    'card 3d',
    'card 3e',
    'card 4f',
    'card 4e',
  ]);
});

test('a base that changes with the players leaves the last one in sight', () => {
  // A base of 0 after one of 50 changes nothing, neither the label nor the stored value.
  for (const wBasePoint of [50, 0]) say(ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint }));
  expect([scene.m_ptr_basescore_text.text, scene.data.m_wBasePoint]).toEqual(['50', 50]);
});

test('such a base is told with each hand, and forgotten before the next', () => {
  const seen = [0, 50].map((wBasePoint) => {
    say(ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint }));
    return scene.m_ptr_basescore_text.text;
  });
  scene.Clear();
  // A 0 with no earlier base leaves the label empty, 50 is shown, and clearing the table removes
  // it again.
  expect([...seen, scene.m_ptr_basescore_text.text]).toEqual(['', '50', '']);
});

test('where the server seats the players, a player who comes in the middle of a hand sees them all', () => {
  table = sitAt(GameScene108, gameScene108, US_SIT, { _int_room_mode: ROOMMODE_NOCHEAT });
  const inSight = () => table.scene.players.filter(({ m_pHeadNode }) => m_pHeadNode.node.active).length;
  // While everybody only sits, just the own head is visible. Once the scene of a running hand
  // arrives, all four appear.
  expect(inSight()).toBe(1);
  table.show(ids.GS_WK_PLAYING, new ids.CMD_S_StatusPlay());
  expect(inSight()).toBe(4);
});

test('the rank button of friends who play for gold lies on no player, however long their rules are', () => {
  table = sitAt(GameScene108, gameScene108, US_PLAY, { _int_station: 5 });
  table.show(ids.GS_WK_PLAYING, new ids.CMD_S_StatusPlay());
  // The rules travel as GBK bytes, and this long line pushes whatever is placed after it as far as
  // it goes.
  const szRoomInfo = toGbk('8局 金币 底分5 26张 霸王 只比奖');
  table.say(ids.SUB_S_FRIEND_RULE, fill(ids.CMD_S_Friend_Rule, { szRoomInfo }));
  const { m_pRankBtnNode } = table.scene.m_pGameRankLayer!;
  const button = m_pRankBtnNode.worldBox;
  // A button without width would lie on nobody, and the loop below would pass for no reason.
  expect(button.width).toBeGreaterThan(0);
  for (const { m_pHeadNode } of table.scene.players) {
    const { x, y, width, height } = m_pHeadNode.node.worldBox;
    // Two boxes are apart if they are separated in one direction at least: side by side here, or
    // one above the other in the next line.
    const isBeside = button.x >= x + width || button.x + button.width <= x;
    expect(isBeside || button.y >= y + height || button.y + button.height <= y).toBe(true);
  }
});

test('a friend is invited to a free seat, and an onlooker sits down there', () => {
  const pressFreeSeat = (status: number) => {
    table = sitAt(GameScene108, gameScene108, status, { _int_station: 5 });
    // Empties chair 3, which is shown as Player_0, before the table is drawn, so that its seat can
    // be pressed.
    table.scene._ptr_user_data[3] = null;
    table.show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
    table.stage.run(0.2);
    press('Player_0/HeadNodeUI/ImageSeat');
    return table;
  };
  const { m_nInviteChair, m_pFriendLayer } = pressFreeSeat(US_SIT).scene;
  expect([m_nInviteChair, m_pFriendLayer.invite!.node.active]).toEqual([3, true]);
  // The same press by an onlooker opens no invitation but sends the request to sit down.
  expect(pressFreeSeat(US_LOOKON).line.last).toMatchObject({
    main: MDM_GR_USER,
    sub: SUB_GR_USER_SIT_FROM_LOOK,
  });
});

test('on Apple’s phones the shared table names the web page, and the copied invitation does not', () => {
  g_the_global_data.HTTP_H5_SHARE_URL = 'https://play.example';
  const { calls } = pretend('ios');
  scene.invitations.OnCopyRoomNumNotify(scene);
  scene.invitations.OnCopyInviteFriendNotify(scene);
  // Goes back to the browser before the check, so that a failure doesn't leave later tests on a
  // pretended phone.
  pretend('browser');
  // The calls are in the order of the two copies above: the first text must end with the address
  // of the page, the second must not.
  expect(calls.map(([, text]) => /play.example$/.test(String(text)))).toEqual([true, false]);
});

test('time runs out while the player is asked whether they are sure: the question goes, but no other one', () => {
  const isAsked = () => {
    table.stage.run(0.5);
    return scene.m_pDialogLayer.node.active;
  };
  hand('5d 6c');
  buttons(12);
  press('btnNode/wrap');
  expect(isAsked()).toBe(true);
  // No buttons are offered any more, so the turn is over and the question about it has lost its
  // sense.
  buttons(0);
  expect(isAsked()).toBe(false);
  buttons(12);
  press('btnNode/wrap');
  press('DialogLayer/panel/second');
  expect(isAsked()).toBe(false);
  // This question has nothing to do with the turn. It uses the same dialog, so the scene must know
  // which question is open before it closes one.
  scene.OnClickEvent(null, 'disroom');
  buttons(0);
  expect(isAsked()).toBe(true);
});

test('an onlooker sees the backs of a hand, and its faces with leave, but never touches it', () => {
  ({ scene, say } = sitAt(GameScene108, gameScene108, US_LOOKON));
  // Gives only a count and no cards, which is why three backs are expected.
  const backs = { _int_chair_id: OWN, _int_hand_cards_count: 3, _hand_card_type: 1 };
  const faces = () => scene.cardMgr.selfHandCardArr.filter(({ active }) => active).map(pictureOf);
  say(ids.SUB_S_HAND_CARDS, fill(ids.struct_hand_cards, backs));
  expect(faces()).toEqual(['card 00', 'card 00', 'card 00']);
  hand('Ks Kh 3s');
  expect(faces()).toEqual(['card 3d', 'card 2d', 'card 33']);
  // Even with open faces the hand stays locked, and there is no button to sort it.
  expect([scene.cardMgr.getCanTouch(), scene.m_pBtnSort.active]).toEqual([false, false]);
});
