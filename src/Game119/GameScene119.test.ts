/*
 * Plays whole situations at the table without a server: the tests put messages into the scene and
 * then look at which nodes are shown, which buttons can be pressed and which cards are raised.
 * Before each test `sit` builds a fresh table and refills `table`, `scene` and `say`, which
 * helpers such as `hand`, `lead` and `buttons` work on. A turn is mostly set up as hand, lead,
 * buttons, but some tests turn an order round on purpose, because the scene must cope with it.
 * Time passes when a test runs the stage, so anything that takes a while is looked at after that.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { g_the_global_data } from '../base/class_global_data';
import { US_LOOKON, US_PLAY, US_SIT } from '../base/GlobalDef';
import { GS_FREE } from '../base/GlobalFrame';
import { fill, type WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { cards, textOf } from '../cards/testing/notation';
import { Button, Label, type Node, Sprite, stage } from '../engine';
import { isOver, picture, sitAt, talkNonsense } from '../table/testing';
import { AudioUtils } from './AudioUtils119';
import * as def from './common/GameDef119';
import * as ids from './common/GameMessage119';
import { GameScene119 } from './GameScene119';
import { scene as gameScene119 } from './GameScene119.prefab';
import { bandOf } from './parts/Results';

/**
 * The user's own chair: `hand` deals to it, and messages about other chairs use 0, 2 and 3.
 */
const OWN = 1;
/**
 * Sent as the key card with each hand, it makes hearts trump along with the jokers and the tens.
 * Of RJ 10c 9h As, the first three are therefore trumps, while spades, clubs and diamonds are
 * plain suits apart from their tens.
 */
const TEN_OF_HEARTS = 0x2a;
/**
 * Both bits are needed to open a turn, as either of them alone leaves the action panel as it was.
 */
const PLAY = def.BUTTON_POWER_OUTCARD | def.BUTTON_POWER_HINT;
/**
 * A test that assigns `table` straight from `sitAt` leaves `scene` and `say` at the table before
 * it, so it has to go through `table.scene`.
 */
let table: ReturnType<typeof sitAt<GameScene119>>;
let scene: GameScene119;
let say: (sub: number, record?: WireRecord) => void;

function sit(status: number, state: number) {
  table = sitAt(GameScene119, gameScene119, status);
  // The outer parentheses are needed, because a statement that begins with a brace would be read
  // as a block.
  ({ scene, say } = table);
  table.show(state, new ids.CMD_S_StatusPlay());
}
beforeEach(() => sit(US_PLAY, def.GAME_STATUS_OUTCARD));

/**
 * Sends the complete hand of the own chair and takes the count from the cards, so the two cannot
 * disagree. The type tells the scene why the hand comes, for example for the first deal or for
 * burying.
 */
function hand(text: string, _hand_card_type = def.HAND_CARDS_TYPE_NORMAL) {
  const held = cards(text);
  const hand = { _int_chair_id: OWN, _byte_hand_cards: held, _int_hand_cards_count: held.length };
  say(
    ids.SUB_S_HAND_CARDS,
    fill(ids.struct_hand_cards, { ...hand, _byt_key_card: TEN_OF_HEARTS, _hand_card_type }),
  );
}
/**
 * What is visible can also be pressed unless a second mask is given. `buttons(0)` takes all offers
 * back and so ends a turn.
 */
const buttons = (_int_visible_power: number, _int_enable_power = _int_visible_power) =>
  say(ids.SUB_S_BUTTON_POWER, fill(ids.struct_button_power, { _int_visible_power, _int_enable_power }));
/**
 * The same cards are sent as the first play and as the highest one, so the trick stands as if
 * nobody had beaten the lead yet.
 */
function lead(text: string) {
  const play = cards(text);
  const best = { _byte_max_cards: play, _int_max_cards_count: play.length };
  const first = { _byte_first_cards: play, _int_first_cards_count: play.length };
  say(ids.SUB_S_MAX_CARDS, fill(ids.struct_max_cards, { ...best, ...first }));
}
const raised = () => textOf(scene.m_pCardLayer.getSelectCard());
const isOn = (node: Node) => node.getComponent(Button)!.interactable;
/**
 * Counts the cards that are shown without their mask. A masked card is one that the current turn
 * does not allow.
 */
const free = () =>
  scene.m_pCardLayer.selfHandCardArr.filter((card) => card.active && !card.child('MaskImage').active).length;

// A lead of a pair shows the order of duties. With 9s 9s 7s 3s the one pair must go, so 2 cards
// are free; with two pairs either will do, so 4 are; without a pair all 3 spades are free, but not
// Kd. With no spade at all the whole hand is free.
test.each<[string, string, string, number]>([
  ['the only card of the suit', '5s', '3s Kd Kc', 1],
  ['any of the suit', '5s', '9s 3s Kd', 2],
  ['the only pair', '5s 5s', '9s 9s 7s 3s Kd', 2],
  ['any pair', '5s 5s', '9s 9s 7s 7s Kd', 4],
  ['no pair', '5s 5s', '9s 7s 3s Kd', 3],
  ['nothing of the suit', '5s', 'Kd Kc', 2],
])('a turn frees what may be played: %s on %s', (_, first, held, count) => {
  hand(held);
  lead(first);
  buttons(PLAY);
  expect(free()).toBe(count);
});

test('what has to be played is raised, and what was raised before stays when it may be played', () => {
  // There is just one pair of spades to answer 5s 5s, so the player has no choice: the scene
  // raises it itself and the play button can be pressed at once.
  hand('9s 9s 7s Kd');
  lead('5s 5s');
  buttons(PLAY);
  expect([raised(), isOn(scene.m_pActionPanel.child('Button_play'))]).toEqual(['9s 9s', true]);
  // Closes the first turn, so that the second one starts afresh with a new hand.
  buttons(0);
  hand('9s 7s 3s Kd');
  // These are raised before the turn. Spades are held, so Kd may not be played on 5s and drops
  // back, while 7s is a legal answer and stays up.
  scene.m_pCardLayer.setCardsUp(cards('7s Kd'), true);
  lead('5s');
  buttons(PLAY);
  expect(raised()).toBe('7s');
});

test('a player who comes back sees the trick also when its lead is told after the plays', () => {
  const again = { _int_chair_id: 0, _bool_relink: 1 };
  const play = { _byte_out_cards: cards('9s 9s'), _int_out_cards_count: 2 };
  // The play of chair 0 comes first here, and the message about the lead that follows must not
  // sweep it off the table.
  say(ids.SUB_S_OUT_CARDS, fill(ids.struct_out_cards, { ...again, ...play }));
  lead('9s 9s');
  expect(textOf(scene.m_pOutCardNode[scene.viewOf(0)].get_out_cards())).toBe('9s 9s');
});

test('the server hears that the cards are dealt, also if they come again during the deal', () => {
  sit(US_PLAY, def.GAME_STAUS_SENDCARDS);
  const deal = () => {
    hand('9s 9s 7s Kd', def.HAND_CARDS_TYPE_FIRST);
    say(ids.SUB_S_TAKE_FIRST, new ids.struct_take_first());
    // The deal is still under way after 0.4 seconds, which is why nothing has been reported at
    // that point.
    table.stage.run(0.4);
  };
  // Counts everything received since the table was built, so the number goes up and never starts
  // again within the test.
  const reports = () => table.line.received.filter(({ sub }) => sub === ids.SUB_C_TAKE_FIRST_END).length;
  deal();
  expect(reports()).toBe(0);
  table.stage.run(1);
  expect(reports()).toBe(1);
  deal();
  // A plain hand arrives in the middle of the second deal. The total must still become 2: a report
  // that got lost would leave 1, and one sent twice would give 3.
  hand('9s 9s 7s Kd');
  table.stage.run(1);
  expect(reports()).toBe(2);
});

test('a turn can be played also when the phase is told after the buttons', () => {
  // The buttons for a turn arrive while the scene still believes that cards are being buried. Once
  // the phase follows, the turn must be complete, with the forced pair raised, and the buttons are
  // not sent again.
  sit(US_PLAY, def.GAME_STATUS_KOUDI);
  hand('9s 9s 7s Kd');
  lead('5s 5s');
  buttons(PLAY);
  say(ids.SUB_S_GAME_STATE, fill(ids.struct_game_state, { _int_game_state: def.GAME_STATUS_OUTCARD }));
  expect([raised(), isOn(scene.m_pActionPanel.child('Button_play'))]).toEqual(['9s 9s', true]);
});

test('a player who has refused to call is asked again only when they have to, for a suit of their own tens', () => {
  sit(US_PLAY, def.GAME_STATUS_WAICALLZHU);
  hand('10c Kd');
  buttons(def.BUTTON_POWER_NO_CALL);
  // Feeds the scene the note that the own chair has refused (1) or that the refusal no longer
  // holds (0).
  const refuse = (bool_no_call: number) =>
    say(ids.SUB_C_NO_CAL, fill(ids.struct_c_no_call, { int_chair_id: OWN, bool_no_call }));
  // Puts the question and reports what the player gets to see. With 1 the player has to call, so
  // the button for refusing must be off.
  const ask = (_boo_bi_zhuang: number) => {
    say(ids.SUB_C_CALL_ZHU, fill(ids.struct_c_call_zhu, { _int_chair_id: OWN, _boo_bi_zhuang }));
    const panel = scene.m_pImageChoseZhuBg;
    return { isAsked: panel.active, mayRefuse: isOn(panel.child('Button_NoBao')) };
  };
  expect(ask(0)).toEqual({ isAsked: true, mayRefuse: true });
  refuse(1);
  expect(ask(0)).toMatchObject({ isAsked: false });
  refuse(0);
  say(ids.SUB_S_GAME_STATE, fill(ids.struct_game_state, { _int_game_state: def.GAME_STATUS_BIZHUANG }));
  expect(ask(1)).toEqual({ isAsked: true, mayRefuse: false });
  // The places follow the suits, with clubs at index 1. The hand 10c Kd has its only ten in clubs,
  // so that box alone can be ticked; a king gives no right to call its suit.
  expect(scene.m_pCheckBoxColor.map(({ interactable }) => interactable)).toEqual([false, true, false, false]);
});

// Without a lead, several cards may go together if they are of one suit, so 9s 8s is allowed and
// 9s Kd is not. On a single 5s exactly one spade is due as long as one is held, which rules out
// Kd, two spades and no card at all.
test.each([
  ['9s 8s', '', '9s 8s', true],
  ['9s Kd', '', '9s Kd', false],
  ['9s 8s Kd', '5s', '8s', true],
  ['9s 8s Kd', '5s', 'Kd', false],
  ['9s 8s Kd', '5s', '9s 8s', false],
  ['9s 8s Kd', '5s', '', false],
])('of %s on "%s" %s may be played: %s', (held, first, chosen, expected) => {
  hand(held);
  if (first) lead(first);
  buttons(PLAY);
  // The choice is made after the buttons, because opening a turn can itself raise or lower cards.
  scene.m_pCardLayer.setCardsUp(cards(chosen), true);
  // Tells the scene that the cards were touched, upon which it judges the play button anew.
  scene.on_touch_cards_event();
  expect(isOn(scene.m_pActionPanel.child('Button_play'))).toBe(expected);
});

test('hints come round again, and a hand that is sent again takes the choice back', () => {
  hand('9s Kd');
  buttons(PLAY);
  const hint = () => {
    table.stage.tap('Canvas/ActionPanel/Button_hint');
    return raised();
  };
  // Two single cards can be led, so the third tap is back at the first hint.
  expect([hint(), hint(), hint()]).toEqual(['9s', 'Kd', '9s']);
  const play = scene.m_pActionPanel.child('Button_play');
  expect(isOn(play)).toBe(true);
  // The cards are the same as before, yet the choice must go and the button with it, since a new
  // hand replaces the old cards.
  hand('9s Kd');
  expect([raised(), isOn(play)]).toEqual(['', false]);
});

test('one button of a turn without the other changes nothing', () => {
  hand('9s Kd');
  // The panel is closed here and must stay closed; further down the same kind of half offer meets
  // an open panel and must not close it.
  buttons(def.BUTTON_POWER_OUTCARD);
  expect(scene.m_pActionPanel.active).toBe(false);
  buttons(PLAY);
  buttons(def.BUTTON_POWER_HINT);
  expect(scene.m_pActionPanel.active).toBe(true);
  buttons(0);
  expect(scene.m_pActionPanel.active).toBe(false);
});

test('the question for a confirmation closes when the server no longer waits for the answer', () => {
  buttons(def.BUTTON_POWER_WRAPCARD | def.BUTTON_POWER_NO_WRAPCARD);
  table.stage.tap('Canvas/AskPanel/Button_Bao');
  expect(scene.m_pDialogLayer.node.active).toBe(true);
  // No answer is tapped in the dialog, so `Clear` alone has to close it. The half second gives it
  // time to go.
  scene.Clear();
  table.stage.run(0.5);
  expect(scene.m_pDialogLayer.node.active).toBe(false);
});

test('a secret lone player can look at the bottom cards, and no player sees a mark', () => {
  const part = { _int_chair_id: OWN, _int_identity: def.USER_IDE_WRAPER };
  say(
    ids.SUB_S_USER_IDENTITY,
    fill(ids.struct_user_identity, { ...part, _int_warp_style: ids.identity.KIND_WRAP_AN }),
  );
  // The button works for the own chair although no head shows a mark, not even the player's own,
  // because a mark would give the secret away.
  expect(isOn(scene.child('BottomPanel/Button_di'))).toBe(true);
  expect(scene.m_pHeadNode.map(({ m_pBankFalg }) => m_pBankFalg.active)).not.toContain(true);
});

test.each([
  ['a seated player', US_SIT, true],
  ['an onlooker', US_LOOKON, false],
])('between two hands %s is timed: %s', (_, status, isTimed) => {
  sit(status, GS_FREE);
  // The length of the wait has to be known before the start button is offered, since the clock is
  // set from it.
  say(ids.SUB_S_GAME_CONFIG, fill(ids.struct_game_config, { _int_start_time: 20 }));
  buttons(def.BUTTON_POWER_START);
  expect(scene.m_pClockNode[def.VIEW_INDEX_SELF].node.active).toBe(isTimed);
});

// Station 5 is a friend table and station 1 is not. A clock of 2 seconds runs for 3: it reaches 0
// and calls back once, and `ClockNode` then hides it except among friends. With an id above
// 1,000,000 it never starts, so it keeps its 2 seconds, stays visible and calls nobody.
test.each([
  ['friends see that the time is up', 5, 1, [0, true, 1]],
  ['elsewhere the clock goes then', 1, 1, [0, false, 1]],
  ['the highest number of a clock', 1, 1_000_000, [0, false, 1]],
  ['a clock that is none stands still', 1, 1_000_001, [2, true, 0]],
])('%s', (_, _int_station, id, expected) => {
  table = sitAt(GameScene119, gameScene119, US_PLAY, { _int_station });
  const [clock] = table.scene.m_pClockNode;
  let calls = 0;
  clock.SetClock(id, 2, table, () => calls++);
  table.stage.run(3);
  expect([clock._int_timer, clock.node.active, calls]).toEqual(expected);
});

test('between two hands there are the buttons that the server offers, and the server does not play for the user', () => {
  // Play by the server is switched on before the player sits down anew, and the new table must
  // open without the cover that belongs to it.
  scene.data.m_bTuoGuan[OWN] = true;
  sit(US_SIT, GS_FREE);
  const shown = () =>
    ['Image_TrustBg', 'ButtonReady', 'ButtonChangeTable'].map((name) => scene.child(name).active);
  expect(shown()).toEqual([false, true, true]);
  buttons(def.BUTTON_POWER_START);
  // The offer to start keeps the ready button but takes away the one for changing tables.
  expect(shown()).toEqual([false, true, false]);
});

test('a table that is over leaves nothing to the next one', () => {
  // Leaves a highest play of two cards behind, which the next table must not count: its number has
  // to be 0.
  lead('As As');
  say(ids.SUB_S_GAMEEND3, new ids.CMD_S_GameEnd3());
  // The next table is one of friends, where the button for dissolving the room has to be there as
  // well. `scene` still means the table that is over.
  table = sitAt(GameScene119, gameScene119, US_SIT, { _int_station: 5 });
  table.show(GS_FREE, new ids.CMD_S_StatusFree());
  const shown = ['ButtonReady', 'BottomPanel/ButtonDiss'].map((name) => table.scene.child(name).active);
  expect([shown, table.scene.data._int_max_cards_count]).toEqual([[true, true], 0]);
});

test('a bill names the game also when the list of games does not', () => {
  const { m_MapGameName: names } = g_the_global_data;
  const name = names.find(ids.KIND_ID)!;
  // With the name gone from the list, the bill has to fall back on the `gameName` of `EndLayer`.
  names.remove(ids.KIND_ID);
  say(ids.SUB_S_GAMEEND3, new ids.CMD_S_GameEnd3());
  // The name is put back before anything is expected, so that a failed expectation does not spoil
  // the list for later tests.
  names.add(ids.KIND_ID, name);
  const { m_pGameName, m_strBill } = scene.m_pEndLayer;
  // `textOf` puts the name and a colon at the start of the bill, and the players follow on lines
  // of their own.
  expect([m_pGameName.text, m_strBill]).toEqual([
    'DuvikTorvan打十',
    expect.stringMatching(/^DuvikTorvan打十:/),
  ]);
});

test('the ranking sounds like a button when it is opened, and not when it is brought up to date', () => {
  const heard = vi.spyOn(AudioUtils, 'playBtnClick');
  const button = scene.m_pGameRankLayer!.m_pRankBtnNode.getComponent(Button)!;
  // The spy adds its calls up, so 1 after each step means one sound for the tap and none for the
  // update.
  const clicks = ([button, 'noaction'] as const).map((reason) => {
    scene.onClickRank(reason);
    return heard.mock.calls.length;
  });
  heard.mockRestore();
  expect(clicks).toEqual([1, 1]);
});

test('right after a hand the player can get ready as soon as the server offers it', () => {
  // The player still has the status of someone who plays although the phase is already the free
  // one. The offer of the server decides, not that status.
  sit(US_PLAY, GS_FREE);
  buttons(def.BUTTON_POWER_START);
  expect(scene.child('ButtonReady').active).toBe(true);
  buttons(0);
  expect(scene.child('ButtonReady').active).toBe(false);
});

test('the banker is asked to bury also when the phase is told after the buttons', () => {
  sit(US_PLAY, def.GAME_STATUS_CHOOSE_ZHU);
  // Opens the choice of trump. The phase stays the same from here on, so the buttons alone must
  // replace this choice by the question about burying.
  buttons(def.BUTTON_POWER_SURE_ZHU);
  hand('RJ 10c 9h As Ks Qs Js 9s 8s', def.HAND_CARDS_TYPE_KOUDI);
  // Eight of the nine cards are raised and only 10c stays down. That is the number to be buried,
  // so the button is on. The trumps in the text are RJ, 10c and 9h of the whole hand, not just of
  // the raised cards.
  scene.m_pCardLayer.setCardsUp(cards('9h As Ks Qs Js 9s 8s RJ'), true);
  buttons(def.BUTTON_POWER_KOUDI);
  const bury = scene.child('AskPanel/Button_KouDi');
  const question = () => scene.part(Label, 'Text_Choose_Color/text').text;
  expect([scene.m_pImageChoseZhuBg.active, isOn(bury), question()]).toEqual([
    false,
    true,
    '请选8张底牌扣下，已选8张，主牌有3张',
  ]);
  // The hand that comes again lowers all the cards: the text goes back to 0 chosen, the 3 trumps
  // remain, and burying is off until eight are raised again.
  hand('RJ 10c 9h As Ks Qs Js 9s 8s', def.HAND_CARDS_TYPE_KOUDI);
  buttons(def.BUTTON_POWER_KOUDI);
  expect([isOn(bury), question()]).toEqual([false, '请选8张底牌扣下，已选0张，主牌有3张']);
});

test('on a tablet the choice of trump stays in the line of the other answers', () => {
  stage.resize(1024, 768);
  scene.prompt('请选择', 'beside');
  // The height is read from the action panel and not written down as a number, so the test holds
  // wherever the layout puts that line.
  const line = scene.m_pActionPanel.y;
  expect([scene.m_pImageChoseZhuBg.y, scene.child('Text_Choose_Color').y]).toEqual([line, line]);
});

test('what a player says stays at the picture when the screen changes its shape', () => {
  // The gap between bubble and picture is measured, as both of them move with the screen. Rounding
  // keeps tiny differences of the arithmetic out of the comparison.
  const distance = () => {
    const [bubble, head] = [
      scene.m_pChatNode[scene.viewOf(2)].node.worldBox,
      scene.seatOf(2).m_pHeadNode.node.worldBox,
    ];
    return [bubble.x - head.x, bubble.y - head.y].map(Math.round);
  };
  scene.talk.ShowChat(2, '你好');
  const before = distance();
  stage.resize(844, 390);
  // Gives the bubble a moment to follow the picture to its new place.
  table.stage.step(0.1);
  expect(distance()).toEqual(before);
});

test('how a hand ended is told at the same height above the foot of a screen that changes its shape', () => {
  stage.resize(1024, 768);
  say(ids.SUB_S_BASE_CARDS, fill(ids.struct_base_cards, { _end_type: def.EndTypeEnum.EndType_Normal }));
  say(ids.SUB_S_GAME_FINISH, fill(ids.struct_game_finish, { _int_gold: [-3, 3, -3, 3] }));
  // Waits until the end of the hand has been shown, so that no height is taken in mid-movement.
  table.stage.run(3);
  const heights = () =>
    ['Image_End_Flag', 'BaseCardPanel/Image_shoudi_flag'].map((name) =>
      Math.round(scene.child(name).worldBox.y),
    );
  const before = heights();
  // The screen becomes 68 units lower and no time passes afterwards, so the heights above the foot
  // must be right at once.
  stage.resize(1180, 700);
  expect(heights()).toEqual(before);
});

test('毙了 and 盖毙 come at the same place each time', () => {
  const { BiType_Two, BiType_Three } = def.BiTypeEnum;
  for (const [view, { node }] of scene.m_pImageAni.entries()) {
    // The first animation is repeated before the other one follows. If a run began where the last
    // had ended, the second or third place would drift away from the first.
    const places = [BiType_Two, BiType_Two, BiType_Three].map((type) => {
      scene.play_out_ani(view, type);
      table.stage.run(1);
      return [node.x, node.y];
    });
    expect(places).toEqual(Array(3).fill(places[0]));
  }
});

test('how the last trick of a hand was won says nothing about the next hand', () => {
  // Leaves the value of a trick that was trumped and trumped again. The start of the next hand has
  // to wipe it out.
  say(ids.SUB_S_GAME_SOUND_BI, fill(ids.struct_sound_bi, { _int_bi_type: def.BiTypeEnum.BiType_Three }));
  say(ids.SUB_S_GAMESTART);
  say(ids.SUB_S_GAME_STATE, fill(ids.struct_game_state, { _int_game_state: def.GAME_STATUS_OUTCARD }));
  hand('9h 4h');
  // Plain cards lead and 9h 4h are trumps, so this is the first time the trick is trumped: the
  // result must be `BiType_Two`, where a leftover would lead to `BiType_Three`.
  lead('As Ks');
  buttons(PLAY);
  scene.m_pCardLayer.setCardsUp(cards('9h 4h'), true);
  scene.on_touch_cards_event();
  expect(scene.data._int_bi_type).toBe(def.BiTypeEnum.BiType_Two);
});

test('in a replay the clocks stand still while it is paused, and there is no button for play by the server', () => {
  Object.assign(g_the_global_data, { _bool_replay: true });
  const { playback } = g_the_game_room;
  scene.replay.enter();
  say(ids.SUB_S_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id: 0, _int_clock: 15 }));
  const secondsLeft = () => scene.m_pClockNode[scene.viewOf(0)]._int_timer;
  const seen = [];
  for (const isRunning of [true, false, true]) {
    playback.isRunning = isRunning;
    // A little more than 2 seconds, so that two ticks surely fall into each run. From 15 the clock
    // goes to 13, stays there during the pause and then goes to 11.
    table.stage.run(2.1);
    seen.push(secondsLeft());
  }
  // The flag is global and would turn the tests that follow into replays, so it goes back before
  // an expectation can fail.
  g_the_global_data._bool_replay = false;
  expect(seen).toEqual([13, 13, 11]);
  expect(scene.child('ToolbarLayer/bar/ButtonRobot').active).toBe(false);
});

test('in a replay the others keep their last cards when the own hand is played', () => {
  g_the_global_data._bool_replay = true;
  for (const _int_chair_id of scene.chairs) {
    const open = { _int_chair_id, _byte_hand_cards: cards('9s'), _byte_hand_count: 1 };
    say(ids.SUB_S_MING_CARDS, fill(ids.struct_ming_cards, open));
  }
  // A record without cards empties the own hand. The three other chairs were given one card each
  // and must go on showing it.
  say(ids.SUB_S_MING_CARDS, fill(ids.struct_ming_cards, { _int_chair_id: OWN }));
  g_the_global_data._bool_replay = false;
  const shown = scene.chairs.filter((chair) => scene.m_pCardLayer.handNode[scene.viewOf(chair)].active);
  expect(shown).toEqual([0, 2, 3]);
});

test.each([false, true])(
  'what a throw costs lies on no cards, while the others play on; replay: %s',
  (isReplay) => {
    g_the_global_data._bool_replay = isReplay;
    // These are 22 cards, so in a replay the four hands are as wide as this case makes them.
    const held = cards('RJ 10c Ad Kd Qd 9d 8d 7d 5d 3d As Ks 8s 5s 2s Ac Kc 9c 4c 3c 2c 5h');
    scene.results.enter();
    lead('9s 9s');
    // The own chair pays 30 and the others get 10 each, so an amount appears at all four places.
    say(ids.SUB_S_AWARD, fill(ids.struct_award, { _int_lose_chiar: OWN, _int_gold: [10, -30, 10, 10] }));
    for (const _int_chair_id of scene.chairs) {
      const play = { _int_chair_id, _byte_out_cards: cards('9s 7s'), _int_out_cards_count: 2 };
      const open = { _int_chair_id, _byte_hand_cards: held, _byte_hand_count: held.length };
      say(ids.SUB_S_OUT_CARDS, fill(ids.struct_out_cards, play));
      if (isReplay) say(ids.SUB_S_MING_CARDS, fill(ids.struct_ming_cards, open));
    }
    table.stage.run(0.5);
    g_the_global_data._bool_replay = false;
    const amounts = scene.chairs.map((view) => scene.child(`EndScoreFont_${view}`));
    // Collects the cards that can really be seen, in the hands and in front of the seats; a card
    // below a hidden parent does not count.
    const shown = ['CardLayer', ...scene.chairs.map((view) => `OutCardNode_${view}`)]
      .flatMap((name) => scene.child(name).getComponentsBelow(Sprite))
      .flatMap(({ node }) => (node.name.startsWith('card') && node.activeInHierarchy ? node : []));
    // Makes sure that there are cards to be covered, as an empty list would pass the check below.
    // In a replay there are 4 × (2 + 22) = 96 of them, otherwise only the 4 × 2 = 8 that were
    // played.
    expect(shown.length).toBe(isReplay ? 4 * (2 + held.length) : 4 * 2);
    const covered = shown.filter((card) => amounts.some(({ worldBox }) => isOver(worldBox, card.worldBox)));
    expect([amounts.every(({ active }) => active), covered]).toEqual([true, []]);
  },
);

test('what a hand brings lies on no picture, name or mark of a player', () => {
  const roles = [def.USER_IDE_BANKER, def.USER_IDE_PARTNER];
  for (const [i, _int_identity] of roles.entries()) {
    // Gives the marks to chairs 0 and 2.
    say(ids.SUB_S_USER_IDENTITY, fill(ids.struct_user_identity, { _int_chair_id: 2 * i, _int_identity }));
  }
  // All the ready ticks are switched on together, so that the heads take up as much room as
  // possible. The amounts of four digits do the same for the numbers.
  for (const tick of scene.m_pImgReady) tick.active = true;
  say(ids.SUB_S_GAME_FINISH, fill(ids.struct_game_finish, { _int_gold: [-3000, 3000, -3000, 3000] }));
  table.stage.run(3);
  const amounts = scene.chairs.map((view) => scene.child(`EndScoreFont_${view}`));
  const covered = scene.m_pHeadNode
    .flatMap(({ node }) => node.getComponentsBelow(Sprite))
    .filter(({ node }) => node.activeInHierarchy)
    .filter(({ node }) => amounts.some(({ worldBox }) => isOver(worldBox, node.worldBox)));
  expect(covered.map(({ node }) => node.name)).toEqual([]);
});

test('the clock of a turn lies neither on a picture with its light nor on the cards beside it', () => {
  lead('9s 9s');
  for (const _int_chair_id of [0, 2, 3]) {
    const play = { _int_chair_id, _byte_out_cards: cards('9s 7s'), _int_out_cards_count: 2 };
    say(ids.SUB_S_OUT_CARDS, fill(ids.struct_out_cards, play));
  }
  for (const _int_chair_id of scene.chairs) {
    say(ids.SUB_S_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id, _int_clock: 9 }));
  }
  const covered = scene.m_pClockNode.flatMap(({ node: clock }, view) =>
    [scene.m_pHeadNode[view].turnLight.child('frame'), ...scene.m_pOutCardNode[view].slots].filter(
      (node) => node.activeInHierarchy && isOver(node.worldBox, clock.worldBox),
    ),
  );
  expect(covered.map(({ path }) => path)).toEqual([]);
});

test('who comes back to the result sees neither the last cards nor the number of trumps', () => {
  // The text of the hand always comes first, even when it is empty, and the number of trumps is
  // added only if a label shows it. After the return a single empty text is therefore left.
  const shown = () => [
    textOf(scene.m_pCardLayer.getAllCards()),
    ...picture(scene)
      .flat(2)
      .filter((text) => String(text).endsWith('张主')),
  ];
  hand('9s');
  say(ids.SUB_S_SHOW_ZHU_CNT, fill(ids.struct_zhu_cnt, { _int_chair_id: 2, _int_zhu_cnt: 1 }));
  const before = shown();
  // The new connection gets a name of its own, while `shown` goes on looking at the same scene.
  const { say: tell, show } = table.comeBack();
  show(def.GAME_STATUS_END, new ids.CMD_S_StatusPlay());
  tell(ids.SUB_S_GAME_FINISH, fill(ids.struct_game_finish, { _int_gold: [-3, 3, -3, 3] }));
  expect([before, shown()]).toEqual([['9s', '1张主'], ['']]);
});

/**
 * The chairs go from 0 to 3, so this one does not exist, and a message about it must not reach any
 * seat.
 */
const chair = { _int_chair_id: 4 };
test.each<[string, number, WireRecord?]>([
  [
    'a play of a missing chair',
    ids.SUB_S_OUT_CARDS,
    fill(ids.struct_out_cards, { ...chair, _int_out_cards_count: 1 }),
  ],
  [
    'a clock of a missing chair',
    ids.SUB_S_GAME_CLOCK,
    fill(ids.struct_game_clock, { ...chair, _int_clock: 9 }),
  ],
  [
    'a mark for a missing chair',
    ids.SUB_S_USER_IDENTITY,
    fill(ids.struct_user_identity, { ...chair, _int_identity: 1 }),
  ],
  [
    'trust in a missing chair',
    ids.SUB_S_USER_TRUST,
    fill(ids.struct_user_trust, { ...chair, _bool_trust: 1 }),
  ],
  [
    'an open hand outside a replay',
    ids.SUB_S_MING_CARDS,
    fill(ids.struct_ming_cards, { _byte_hand_count: 9 }),
  ],
  ['a message that the game does not know', 141, new ids.struct_shuai_pai_fail()],
])('%s: nothing changes', (_, sub, record) => {
  // The picture is taken before the message, and comparing all of it also finds a change at some
  // other seat.
  const before = picture(scene);
  say(sub, record);
  expect(picture(scene)).toEqual(before);
});

test('messages without any sense break nothing', () => {
  talkNonsense(table.line, table.stage, 1, 151);
  scene.Clear();
  // A proper hand must still arrive after all the nonsense. It was sent as 5d 6c and comes out as
  // 6c 5d, because the scene puts the cards in its own order.
  hand('5d 6c');
  expect(textOf(scene.m_pCardLayer.getAllCards())).toBe('6c 5d');
});

// Winner and loser see different pictures for the same band. Bands may share a pair of pictures,
// as 65 to 75 and 80 to 95 do.
test.each([
  [ids.EndKindEnum.Kind_DaGuang, 'daguang', 'daguang_gray'],
  [ids.EndKindEnum.Kind_5_20, 'xiaoguang', 'xiaoguang_gray'],
  [ids.EndKindEnum.Kind_25_40, 'Win_Lv3', 'Lose_Lv3'],
  [ids.EndKindEnum.Kind_65_75, 'Win_Lv1', 'Lose_Lv1'],
  [ids.EndKindEnum.Kind_80_95, 'Win_Lv1', 'Lose_Lv1'],
  [ids.EndKindEnum.Kind_than_200, 'Win_Lv7', 'Lose_Lv7'],
])('band %i is shown as %s or %s', (kind, won, lost) => {
  expect([bandOf(kind, true), bandOf(kind, false)]).toEqual([won, lost]);
});
