/*
 * Drives the whole table from outside: server messages go in through `say`, buttons are tapped by
 * their paths, and the tests compare what the scene shows with what went out on the line. `table`,
 * `scene` and `say` are shared and renewed before each test. A test that needs another status or
 * room seats the player again, and has to assign these variables anew, or the helpers would go on
 * talking to the former table.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { markAtlas } from '../art/marks/atlas';
import type { Reader } from '../base/frame/Concern';
import { HEAD_SIZE, US_LOOKON, US_PLAY, US_SIT } from '../base/GlobalDef';
import { MDM_GF_GAME } from '../base/GlobalFrame';
import { sizeof, writeBuffer } from '../base/lobby_define';
import { fill, type WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { toGbk } from '../base/tools/encodings';
import { USER_STATUS_NULL, USER_STATUS_PASS } from '../cards/bombCodes';
import * as common from '../cards/bombs/subIds';
import { bombTalk } from '../cards/testing/bombTalk';
import { cards, textOf } from '../cards/testing/notation';
import { Button, Label, type Point, Sprite, stage } from '../engine';
import { pretend } from '../platform/testing';
import { isOver, picture, sitAt, talkNonsense } from '../table/testing';
import { scene as gameScene121 } from './GameScene121.prefab';
import { GameSceneGuanPai121 } from './GameSceneGuanPai121';
import { ownId } from './logic/commonIds';
import * as ids from './logic/GameMessageGUANPAI';

/**
 * The own chair. Its view is 1 as well, with two players and with three.
 */
const OWN = 1;
const FREE = { _int_biya: 1 };
const MUST_BEAT = { _int_biya: 0 };
let table: ReturnType<typeof sitAt<GameSceneGuanPai121>>;
let scene: GameSceneGuanPai121;
let say: (sub: number, record?: WireRecord) => void;

// Each test starts in the middle of a hand, at a table where one may pass. A later config replaces
// this one.
beforeEach(() => {
  table = sitAt(GameSceneGuanPai121, gameScene121, US_PLAY);
  table.show(100, new ids.CMD_S_StatusPlay());
  ({ scene, say } = table);
  say(ids.SUB_S_121_GAME_CONFIG, fill(ids.struct_game_config, FREE));
});

/**
 * The arrow looks `say` up at each call. Handing over `say` itself would pass undefined, as no
 * table exists yet, and would miss tables seated later. `ownId` turns the common message numbers
 * into those of this game.
 */
const { hand, buttons, beat, left, plays } = bombTalk(ids, (sub, record) => say(sub, record), ownId);
/**
 * Each press takes 0.1 seconds first, so several in a row still fall into the short time after a
 * play in which a pass is held back.
 */
const press = (name: string) => {
  table.stage.step(0.1);
  table.stage.tap(`Canvas/btnNode/${name}`);
};
const raised = () => textOf(scene.cardMgr.getSelectCard());
/**
 * Lists the buttons that are visible, with a minus after those that can't be pressed: `out-` is
 * shown but disabled.
 */
const offered = () =>
  scene.btnNode.children
    .filter(({ active }) => active)
    .map((node) => {
      return node.name + (node.getComponent(Button)!.interactable ? '' : '-');
    });
/**
 * Goes through `setCardsUp`, which also ends a deal that is still running, so no test has to wait
 * for the cards.
 */
const raise = (text: string) => scene.cardMgr.setCardsUp(cards(text), true);

// Of the button values 112 shows all three and 80 all but the pass, so the pass is the difference
// of 32. `out` stays disabled here because no card is raised. In the last row passing is allowed
// but its button is missing, which counts as no turn at all.
test.each([
  ['one may pass', FREE, 112, 112, ['pass', 'hint', 'out-']],
  ['a lead where one may pass', FREE, 112, 80, ['pass-', 'hint', 'out-']],
  ['one has to beat', MUST_BEAT, 80, 80, ['hint', 'out-']],
  ['no turn without the button to pass', FREE, 80, 80, []],
])('%s', (_, config, visible, enabled, expected) => {
  say(ids.SUB_S_121_GAME_CONFIG, fill(ids.struct_game_config, config));
  hand('5h 6c 9d Kd');
  buttons(visible, enabled);
  expect(offered()).toEqual(expected);
});

test.each([
  ['a line is left of what was slid over', '3s 4h 5d 6c 7s 9d', '7s 6c 5d 4h 3s'],
  ['of two lines the second', '3s 4h 5d 6c 7s 9d 10h Jc Qs Kd', 'Kd Qs Jc 10h 9d'],
  ['a plane stays whole', '7s 7h 7c 8s 8h 8c 5d 6s 9h 10d', '7s 7h 7c 8s 8h 8c 5d 6s 9h 10d'],
  ['triples wait for their wings', '3s 3h 3c 4s 4h 4c 5s 5h 5c', '3s 3h 3c 4s 4h 4c 5s 5h 5c'],
  ['what holds no line stays', '3s 9d Kd', '3s 9d Kd'],
])('%s', (_, chosen, expected) => {
  // The additional 2 keeps the choice from being the whole hand.
  hand(`${chosen} 2h`);
  raise(chosen);
  // Sorted on both sides, because only the set of raised cards matters here, not their order.
  expect(raised().split(' ').sort()).toEqual(expected.split(' ').sort());
});

test('the bar of tools comes out over the button of the rules', () => {
  table.stage.tap('Canvas/ToolbarLayer/ButtonToolbar/button');
  table.stage.run(1);
  // `tap` throws if another node lies over its target, and names that node. The second before lets
  // the bar come out fully.
  expect(() => table.stage.tap('Canvas/ButtonRules')).toThrow('covered by Canvas/ToolbarLayer');
});

test('hints go round; without any the player passes, but never on a lead', () => {
  const sent: number[] = [];
  // Records the message numbers instead of sending. `push` returns the new length, so the scene is
  // told each time that sending worked.
  scene.send_data4 = (sub) => sent.push(sub) > 0;
  hand('4h 9s 9h Kd');
  beat('5s');
  buttons(112);
  const seen = [1, 2, 3, 4].map(() => {
    press('hint');
    return raised();
  });
  // Two different hints exist against the 5, so the third press is back at the first. The king
  // comes first, before a 9 that would break the pair.
  expect(seen[0]).toBe('Kd');
  expect(seen[2]).toBe(seen[0]);
  // Nothing in the hand beats a 2, so the notice appears; the hint then sends a pass and takes the
  // notice away.
  beat('2h');
  buttons(112);
  expect(scene.child('NoOutCard').active).toBe(true);
  press('hint');
  expect([sent, scene.child('NoOutCard').active]).toEqual([[ids.SUB_S_121_PASS], false]);
  // With two bombs and no trick to beat, the hint raises the lower bomb. The count of sent
  // messages stays at 1, so no second pass went out.
  hand('5s 5h 5d 5c 7s 7h 7d 7c');
  beat('');
  buttons(112, 80);
  press('hint');
  // The pattern takes the four fives in whatever order of suits.
  expect([raised(), sent.length]).toEqual([expect.stringMatching(/^(5. ?){4}$/), 1]);
});

// The buttons are sent only once, before the first trick, and each hint has to look at the trick
// of that moment. A lead gives the lowest card, the 5 gives the king, since a 9 would break the
// pair, and the pair of sixes gives the nines.
test('a trick that comes after the buttons counts for the hints, also once they were asked for', () => {
  hand('4h 9s 9h Kd');
  buttons(112);
  const seen = ['', '5s', '6s 6d'].map((trick) => {
    beat(trick);
    press('hint');
    return [raised(), offered().at(-1)];
  });
  expect(seen).toEqual([
    ['4h', 'out'],
    ['Kd', 'out'],
    ['9s 9h', 'out'],
  ]);
});

test('a trick that comes after the buttons counts for the raised cards, and for the notice', () => {
  hand('4h 9s 9h Kd');
  raise('Kd');
  // The king stays raised all the time. It beats the 5, so `out` can be pressed; against the ace
  // neither it nor the rest of the hand helps, so `out` is disabled and the notice appears.
  const seen = ['5s', 'As'].map((trick) => {
    buttons(112);
    beat(trick);
    return [scene.child('NoOutCard').active, offered().at(-1)];
  });
  expect(seen).toEqual([
    [false, 'out'],
    [true, 'out-'],
  ]);
  // Friends may end their table in the middle of a turn.
  say(ids.SUB_S_121_GAMEEND3, new ids.CMD_S_GameEnd3());
  expect([scene.child('NoOutCard').active, offered()]).toEqual([false, []]);
});

// Without a button to pass, the button of the hint takes over that part, and its text changes with
// the trick: 不出 against the ace, 提示 against the 5, which the king beats.
test('who has to beat and can not passes by the hint, which says so', () => {
  const words = () => scene.btnNode.child('hint/text').getComponent(Label)!.text;
  say(ids.SUB_S_121_GAME_CONFIG, fill(ids.struct_game_config, MUST_BEAT));
  hand('4h 9s 9h Kd');
  const answers = ['As', '5s'].map((trick) => {
    beat(trick);
    buttons(80);
    return words();
  });
  expect(answers).toEqual(['不出', '提示']);
});

test('who sits down has 20 seconds to get ready, and 15 after a hand; no other clock counts meanwhile', () => {
  // Replaces the table in play from `beforeEach` by one where the player only sits.
  table = sitAt(GameSceneGuanPai121, gameScene121, US_SIT);
  ({ scene, say } = table);
  table.show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
  const seconds = () => scene.players[OWN].clock._int_timer;
  expect(seconds()).toBe(20);
  // Were the server's clock taken over here, the next line would read 60.
  say(ids.SUB_S_121_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id: OWN, _int_clock: 60 }));
  expect(seconds()).toBe(20);
  say(ids.SUB_S_121_GAMEEND);
  expect(seconds()).toBe(15);
});

test('of each slide over too many cards the line stays up, also after a slide back and in the next hand', () => {
  // Slides from one place of the hand to another by real touches, 20 and 40 into the box of each
  // card, and returns what is raised afterwards.
  const slide = (from: number, to: number) => {
    const { selfHandCardArr } = scene.cardMgr;
    for (const [touch, place] of [
      ['down', from],
      ['move', to],
      ['up', to],
    ] as const) {
      const { x, y } = selfHandCardArr[place].worldBox;
      stage.input[touch](1, x + 20, y + 40);
    }
    table.stage.step(0.1);
    return raised();
  };
  const long = 'Kd 9h 8c 7d 6s 5h 3c';
  hand(long);
  // Places count from 0, so 1 to 6 runs from the 9 to the 3. The 3 drops out because there is no
  // 4. Sliding over 1 to 5 then touches just the raised line and lowers it, and the third slide
  // must find the line again.
  expect([slide(1, 6), slide(1, 5), slide(1, 6)]).toEqual(['9h 8c 7d 6s 5h', '', '9h 8c 7d 6s 5h']);
  // The hand in between is there so that nothing remembered from the first one can help or hinder
  // the last slide.
  hand('4d');
  hand(long);
  expect(slide(1, 6)).toBe('9h 8c 7d 6s 5h');
});

test('a play goes out with the cards as they were selected', () => {
  hand('3d 3c 3h');
  buttons(112, 80);
  raise('3h 3c 3d');
  press('out');
  const none = new Array<number>(14).fill(0);
  const { sub, body } = table.line.last;
  // The body starts with the chair in four bytes, low byte first. Then come 17 places for cards,
  // three of them filled and 14 zero, and after these the count of 3, followed by zeros.
  expect([sub, ...body]).toEqual([124, OWN, 0, 0, 0, 0x03, 0x13, 0x23, ...none, 3, 0, 0, 0, 0]);
});

test('cards leave the hand when the server has seen the play', () => {
  hand('4h 9s 9h Kd');
  buttons(112, 80);
  raise('9s 9h');
  press('out');
  // Pressing `out` lowers the cards and disables the button, but all four cards are still held
  // until the server answers.
  expect([scene.cardMgr.getSelfCardNum(), raised(), offered()]).toEqual([4, '', ['pass-', 'hint', 'out-']]);
  // The server confirms with two messages, the play and then the hand that remains. Only together
  // do they leave two cards, the nines on the table and no buttons.
  plays(OWN, '9s 9h');
  hand('4h Kd');
  expect([
    scene.cardMgr.getSelfCardNum(),
    textOf(scene.cardMgr.getSelfOutCardData().slice(0, 2)),
    offered(),
  ]).toEqual([2, '9s 9h', []]);
});

test('a play counts, not the pass that was pressed before the server had seen it', () => {
  hand('4h 9s 9h Kd');
  beat('5s 5h');
  buttons(112);
  raise('9s 9h');
  press('out');
  const hasPassed = () => scene.child(`Player_${OWN}/BuChu`).active;
  // The two rounds build on each other: right after the play the pass has no effect, and 6 seconds
  // later it counts and its mark shows. The play that arrives afterwards has to take this mark
  // back.
  const seen = [0, 6].map((seconds) => {
    // By then the server has refused the play without a word, or is very slow.
    table.stage.run(seconds);
    press('pass');
    return hasPassed();
  });
  plays(OWN, '9s 9h');
  expect([...seen, hasPassed()]).toEqual([false, true, false]);
});

test('right after a play no pass goes out, which the server would take for the next turn, but another play does', () => {
  hand('4h 9s 9h Kd');
  beat('5s 5h');
  buttons(112);
  const { SUB_S_121_OUT_CARDS: out, SUB_S_121_PASS: pass } = ids;
  // The three presses follow each other within 0.3 seconds, and only the pass among them is
  // dropped.
  for (const name of ['out', 'pass', 'out']) {
    raise('9s 9h');
    press(name);
  }
  // New buttons from the server open the next turn, which lifts the hold on passing.
  buttons(112);
  press('pass');
  // The line may have carried other messages too, so only plays and passes are compared.
  const sent = table.line.received.map(({ sub }) => sub).filter((sub) => sub === out || sub === pass);
  expect(sent).toEqual([out, out, pass]);
});

test('a pass is heard once, whether the player presses the button or the server passes for them', () => {
  const heard = vi.spyOn(scene, 'soundPass');
  const status = (_int_user_status: number) =>
    say(ids.SUB_S_121_USER_STATUS, fill(ids.struct_user_status, { _int_chair_id: OWN, _int_user_status }));
  // The calls of the spy add up over both rounds, so 1 and 2 mean one sound in each. In the first
  // round the press makes it and the server's status must not repeat it; in the second the status
  // alone has to.
  const times = [() => press('pass'), () => {}].map((answer) => {
    status(USER_STATUS_NULL);
    beat('5s');
    buttons(112);
    answer();
    status(USER_STATUS_PASS);
    return heard.mock.calls.length;
  });
  expect(times).toEqual([1, 2]);
});

test.each([
  ['a friend', US_PLAY, 'ButtonBill'],
  ['an onlooker, who has no part in the bill', US_LOOKON, 'ButtonClose'],
])('%s goes on from the last hand', (_, status, way) => {
  table = sitAt(GameSceneGuanPai121, gameScene121, status, { _int_station: 5 });
  // As many hands played as agreed, 4 of 4, make this hand the last one.
  Object.assign(g_the_game_room._the_table_info2, { nJS: 4, wTablePlayRanderTimes: 4 });
  ({ scene, say } = table);
  // This has to come before the result, because `ShowGameEnd` only gives lines to chairs marked as
  // playing.
  say(ids.SUB_S_121_PLAYING_USER, fill(ids.struct_playing_user, { bPlaying: [1, 1, 1] }));
  say(ids.SUB_S_121_GAME_FINISH, new ids.struct_game_finish());
  const { m_pBtnBill, m_pBtnClose, m_pBtnReady, m_pBtnChange } = scene.m_pEndLayer;
  // Exactly one way may be left. An onlooker gets none to the bill, since `hasBill` is false for
  // those who watch.
  const ways = [m_pBtnBill, m_pBtnClose, m_pBtnReady, m_pBtnChange].filter(({ active }) => active);
  expect(ways.map(({ name }) => name)).toEqual([way]);
});

test('what a bomb brings or costs rises beside the heads, and lies on none', () => {
  // Amounts of four digits with a sign make the figures wide, which is where they could reach over
  // a head or the seal of the banker.
  say(ids.SUB_S_121_AWARD, fill(ids.struct_award, { _int_gold: [-2500, -2500, 5000] }));
  table.stage.run(1);
  for (const [view, figure] of scene.m_pBMFontWinLose.entries()) {
    const { node, m_pImgBank } = scene.players[view].m_pHeadNode;
    for (const { worldBox } of [node, m_pImgBank]) expect(isOver(figure.worldBox, worldBox)).toBe(false);
  }
});

// An own gain of 0 is headed as lost, because `isWon` asks for more than 0.
test.each([
  [10, 'win'],
  [0, 'lost'],
  [-10, 'lost'],
])('the result of a hand that brought %i is headed "%s"', (own, title) => {
  say(ids.SUB_S_121_PLAYING_USER, fill(ids.struct_playing_user, { bPlaying: [1, 1, 1] }));
  // The own amount sits at index 1, the own chair. The three add up to 0: a gain of 10 gives 10,
  // 10 and -20.
  say(ids.SUB_S_121_GAME_FINISH, fill(ids.struct_game_finish, { _int_gold: [20 - own, own, -20] }));
  const { picture } = scene.child('EndLayer/ImageBack/title/ImageLogo').getComponent(Sprite)!;
  expect(picture).toBe(markAtlas(title));
});

// The base arrives before the start of the hand, and the start must not wipe it: each line of the
// result reads it again from the line of rules.
test('a base that was told for an earlier hand stands in the result, too', () => {
  say(ids.SUB_S_121_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint: 5 }));
  say(ids.SUB_S_121_GAMESTART);
  say(ids.SUB_S_121_PLAYING_USER, fill(ids.struct_playing_user, { bPlaying: [1, 1, 1] }));
  say(ids.SUB_S_121_GAME_FINISH, new ids.struct_game_finish());
  expect(scene.m_pEndLayer.m_pTextDiFen.map(({ text }) => text)).toEqual(['5', '5', '5']);
});

test('the count of the last trick stays for the next hand, but holds up no leader', () => {
  plays(2, 'Ks Kh');
  say(ids.SUB_S_121_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id: OWN, _int_clock: 12 }));
  const kept = [() => {}, () => say(ids.SUB_S_121_GAMESTART)].map((step) => {
    step();
    const { m_nTime, m_bOutCard, _int_max_cards_count } = scene.data;
    return [m_nTime, textOf(m_bOutCard), _int_max_cards_count];
  });
  // The start sets the time from 12 to 20 and empties the trick, while the count of 2 stays.
  expect(kept).toEqual([
    [12, 'Ks Kh', 2],
    [20, '', 2],
  ]);
  // One raised card is enough to lead although the count still says 2, as an empty trick asks for
  // no number of cards.
  hand('4h 9s');
  buttons(112, 80);
  raise('4h');
  expect([offered(), scene.child('NoOutCard').active]).toEqual([['pass-', 'hint', 'out'], false]);
});

test('the hand has a byte for each of its 17 places, and open hands take their cards third', () => {
  hand('5h 6c 9d Kd As');
  const { cardMgr } = scene;
  // Five cards and 12 zeros fill the 17 places.
  expect(cardMgr.gethanddata()).toEqual([...cards('5h 6c 9d Kd As'), ...new Array(12).fill(0)]);
  // The second argument is ignored: with false the three cards are filled in all the same.
  cardMgr.showVerticalOutCard(2, false, cards('5h 6c 9d'));
  expect(cardMgr.VerticalPanelNode[2]!.children.filter(({ active }) => active)).toHaveLength(3);
});

// In the second row the label gets its text but stays hidden. A base of 0 gives an empty text, not
// a zero.
test.each([
  ['8局 积分', 5, '5', true],
  ['初级场 底分5', 5, '5', false],
  ['8局 积分', 0, '', false],
])('rules "%s" and a base of %i', (rules, wBasePoint, text, isSeen) => {
  // The wire carries the rules in GBK, so the text is encoded before it goes into the record.
  table.show(100, fill(ids.CMD_S_StatusPlay, { szRoomInfo: toGbk(rules) }));
  say(ids.SUB_S_121_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint }));
  // Asks for the whole hierarchy, since a hidden parent hides the label as well.
  const { node } = scene.m_pTextBase;
  expect([scene.m_pTextBase.text, node.activeInHierarchy]).toEqual([text, isSeen]);
});

test('the last card of a player is emphasised also after the table was cleared for a player who comes back', () => {
  const scales = () => {
    // The counts go by chair: chair 0 has one card left and is seen at view 2. Three samples with
    // three different scales show that the number is moving.
    left([1, 9, 9]);
    const number = scene.players[2].cardsLeft!.jumpNums[0];
    return [0.1, 0.1, 0.1].map((seconds) => {
      table.stage.run(seconds);
      return number.scale;
    });
  };
  const before = new Set(scales()).size;
  // `Clear` must also forget that the emphasis has run, or the same count would leave the number
  // still.
  scene.Clear();
  expect([before, new Set(scales()).size]).toEqual([3, 3]);
});

test('a bill that is opened before the server sends it fills, and stays open', () => {
  table = sitAt(GameSceneGuanPai121, gameScene121, US_PLAY, { _int_station: 5 });
  Object.assign(g_the_game_room._the_table_info2, { nJS: 4, wTablePlayRanderTimes: 4 });
  ({ scene, say } = table);
  say(ids.SUB_S_121_PLAYING_USER, fill(ids.struct_playing_user, { bPlaying: [1, 1, 1] }));
  say(ids.SUB_S_121_GAME_FINISH, new ids.struct_game_finish());
  table.stage.run(1.5);
  table.stage.tap('Canvas/EndLayer/ImageBack/foot/buttons/ButtonBill');
  // Counts the lines of the bill that can be seen: none before the message with the totals, three
  // after it.
  const lines = () => scene.m_pBillLayer.endPlayInfo.filter(({ node }) => node.activeInHierarchy).length;
  const before = lines();
  say(ids.SUB_S_121_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nWinLose: [8, -8, 0] }));
  table.stage.run(0.5);
  const isOpen = [scene.m_pBillLayer, scene.m_pEndLayer].map(({ node }) => node.active);
  expect([...isOpen, before, lines()]).toEqual([true, false, 0, 3]);
});

test.each([
  ['number', 'result', 'bill'],
  ['result', 'number', 'bill'],
  ['bill', 'number', 'result'],
] as const)('the last result leads to the bill, in whatever order they come: %s, %s, %s', (...order) => {
  table = sitAt(GameSceneGuanPai121, gameScene121, US_PLAY, { _int_station: 5 });
  // Starts at 3 of 4 hands, so that `number` is the news that makes the hand the last one.
  Object.assign(g_the_game_room._the_table_info2, { nJS: 4, wTablePlayRanderTimes: 3 });
  ({ scene, say } = table);
  say(ids.SUB_S_121_PLAYING_USER, fill(ids.struct_playing_user, { bPlaying: [1, 1, 1] }));
  const news = {
    number: () => Object.assign(g_the_game_room._the_table_info2, { wTablePlayRanderTimes: 4 }),
    result: () => say(ids.SUB_S_121_GAME_FINISH, new ids.struct_game_finish()),
    bill: () => say(ids.SUB_S_121_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nWinLose: [8, -8, 0] })),
  };
  for (const one of order) news[one]();
  // There is no `expect` here: `tap` throws when a button can't be reached, so getting from the
  // result to the bill and closing it is the check.
  for (const button of ['EndLayer/ImageBack/foot/buttons/ButtonBill', 'BillLayer/ImageBack/ButtonClose']) {
    table.stage.run(1.5);
    table.stage.tap(`Canvas/${button}`);
  }
});

// The own chair keeps view 1 in both cases. Once chair 0 is empty, chair 2 moves from view 0 to
// view 2. An empty chair has no vote.
test('with three players the next one sits at the right, with two at the left', () => {
  expect([0, 1, 2].map((chair) => scene.viewOf(chair))).toEqual([2, 1, 0]);
  expect([0, 1, 2].map((view) => scene.chairOf(view))).toEqual([2, 1, 0]);
  scene._ptr_user_data[0] = null;
  expect([1, 2].map((chair) => scene.viewOf(chair))).toEqual([1, 2]);
  expect([0, 1, 2].map((chair) => scene.hasVote(chair))).toEqual([false, true, true]);
});

test('free seats are offered unless the base floats, but a room for two has no third one, and its bill two lines', () => {
  table = sitAt(GameSceneGuanPai121, gameScene121, US_SIT, { _int_station: 5 });
  ({ scene, say } = table);
  scene._ptr_user_data[2] = null;
  table.show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
  // Each row is a base and a number of players. A count of 0 still offers the third seat, a count
  // of 2 does not, and neither does a base of 0, whatever the count.
  const rooms = [
    [5, 3],
    [5, 0],
    [5, 2],
    [0, 3],
  ];
  const seats = rooms.map(([wBasePoint, _int_player_count]) => {
    say(ids.SUB_S_121_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint }));
    say(ids.SUB_S_121_GAME_CONFIG, fill(ids.struct_game_config, { _int_player_count }));
    return scene.players.filter(({ m_pHeadNode }) => m_pHeadNode.node.active).length;
  });
  expect(seats).toEqual([3, 3, 2, 2]);
  say(ids.SUB_S_121_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nWinLose: [8, -8], bool_dismiss: 1 }));
  // The second line of the pattern leaves room for the date, and the line break at the end is the
  // one that `BillLayer` adds for two players.
  expect(scene.m_pBillLayer.m_strBill).toMatch(/ 二人场:\n.*\n.*: \+8\n.*: -8\n$/);
});

test('the settlement in the landlords’ manner leads to the result that it stands for', () => {
  say(ids.SUB_S_121_PLAYING_USER, fill(ids.struct_playing_user, { bPlaying: [1, 1, 1] }));
  say(ids.SUB_S_121_GAME_FINISH, fill(ids.struct_game_finish, { _int_gold: [-170, 180, -10] }));
  const { m_pSettlementLayer: layer, m_pEndLayer: result } = scene;
  // Closed first, so that the end of the test can show that the settlement opens it again.
  result.close();
  layer.ShowLayer({ jiaoFen: 3, jiaBei: 0, bomb: 2, spring: 1 });
  // The rows follow the views, not the chairs: chair 2 comes first, then the own chair, then chair
  // 0.
  expect(layer.rows.map(({ score }) => score.text)).toEqual(['-10', '+180', '-170']);
  expect(layer.factors.filter(({ active }) => active)).toHaveLength(2);
  layer.OnClickEvent(null, 'bill');
  table.stage.run(0.5);
  expect([layer.node.active, result.node.active]).toEqual([false, true]);
});

test('the own hand is dark while the server plays it, and no longer with the result', () => {
  hand('5h 6c');
  const isDark = () => scene.cardMgr.selfHandCardArr[0].child('shadow').active;
  say(ids.SUB_S_121_USER_TRUST, fill(ids.struct_user_trust, { _int_chair_id: OWN, _bool_trust: 1 }));
  const before = isDark();
  // No message ends the trust before this, so the result alone has to lift the shadow.
  say(ids.SUB_S_121_GAME_FINISH, new ids.struct_game_finish());
  expect([before, isDark()]).toEqual([true, false]);
});

test.each([
  ['minigame', ['shareMessage', { title: '：Torvan关牌邀请：您的好友邀请您一起打牌\n' }]],
  ['ios', ['copyStringToClipboard:', 'Torvan关牌邀请：您的好友邀请您一起打牌\n']],
] as const)('an invitation to the room from %s', (platform, expected) => {
  const { calls } = pretend(platform);
  scene.invitations.OnCopyRoomNumNotify(scene.m_pFriendLayer.invite);
  // Goes back to the browser before the check, so a failure can't leave the pretended platform to
  // later tests.
  pretend('browser');
  expect(calls[0]).toMatchObject(expected);
});

test('a thrown prop flies, whichever way the server tells of it', () => {
  const fly = vi.spyOn(scene.m_pGameAnimationLayer, 'PlayAnim');
  say(ids.SUB_C_121_SENDGIFT, fill(ids.CMD_SendGift, { from: OWN, to: 2, gift: 3 }));
  const [[from, to, prop]] = fly.mock.calls as [[Point, Point, number]];
  // The spy lets the real animation run and keeps its arguments. The prop starts lower than it
  // ends, since the own seat lies below the other one.
  expect([from.y < to.y, prop]).toEqual([true, 3]);
});

test('messages without any sense break nothing', () => {
  talkNonsense(table.line, table.stage, 1, 145);
  // After the nonsense a cleared table still has to take a normal hand.
  scene.Clear();
  hand('5d 6c');
  expect(scene.cardMgr.getSelfCardNum()).toBe(2);
});

test('what other games of bombs call their messages means nothing here', () => {
  hand('5d 6c');
  beat('9s');
  // Taken after a real hand and trick, so a message wrongly accepted would show as a changed hand,
  // button, trick or count.
  const before = picture(scene);
  // Without `ownId` these helpers speak in the common numbers.
  const others = bombTalk(ids, (sub, record) => say(sub, record));
  others.hand('7d');
  others.buttons(112);
  others.plays(2, 'As');
  others.left([1, 1, 1]);
  say(107, fill(ids.struct_game_config, MUST_BEAT));
  expect(picture(scene)).toEqual(before);
});

test('scripts hand messages in and press buttons by their names', () => {
  // The handlers are taken off the scene and called through this table, so they have to work
  // without the scene as their `this`.
  const names: Record<number, Reader> = {
    [common.SUB_S_HAND_CARDS]: scene.on_event_hand_cards,
    [common.SUB_S_MAX_CARDS]: scene.on_event_max_cards,
    [common.SUB_S_BUTTON_POWER]: scene.on_event_button_power,
    [common.SUB_S_HAND_CARDS_COUNT]: scene.on_event_remain_cards,
  };
  const server = bombTalk(ids, (sub, record) => {
    // The record starts behind a head of HEAD_SIZE bytes, but the size handed over counts the
    // record alone.
    const view = new DataView(new ArrayBuffer(HEAD_SIZE + sizeof(record)));
    writeBuffer(record, HEAD_SIZE, view);
    names[sub](view, sizeof(record));
  });
  server.hand('4h 9s Kd');
  server.beat('10s');
  server.buttons(112);
  server.left([5, 3, 7]);
  scene.onClickBtns(null, 'hint');
  // The king beats the 10, and the 5 cards of chair 0 appear at view 2.
  expect([raised(), scene.players[2].cardsLeft!.m_pCardNum.text]).toEqual(['Kd', '5']);
});

test('scripts press heads, free seats and the tool bar by their names', () => {
  table = sitAt(GameSceneGuanPai121, gameScene121, US_SIT);
  ({ scene, say } = table);
  // Emptied before the status is shown, so that chair 2 is a free seat to which `invite2` can
  // refer.
  scene._ptr_user_data[2] = null;
  table.show(ids.GS_WK_FREE, new ids.CMD_S_StatusFree());
  const { card, invite } = scene.m_pFriendLayer;
  const bar = scene.m_pToolbarLayer;
  bar.ShowToolbar(true);
  // `catch` puts away the bar opened just before; the second that follows lets it disappear.
  for (const name of ['head0', 'invite2', 'catch']) scene.onClickBtns(null, name);
  table.stage.run(1);
  expect([card.m_iNumid, invite!.node.active, scene.m_nInviteChair]).toEqual([10, true, 2]);
  expect(bar.m_pImgToolbar.active).toBe(false);
});

test('a hand of another size is none', () => {
  hand('5d 6c');
  // The first byte names the own chair, so only the length of 30 bytes speaks against this
  // message, and the former two cards stay.
  table.line.say(MDM_GF_GAME, ids.SUB_S_121_HAND_CARDS, new Uint8Array(30).fill(OWN, 0, 1));
  expect(scene.cardMgr.getSelfCardNum()).toBe(2);
});
