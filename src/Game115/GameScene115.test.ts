/*
 * Plays the server against the whole scene: messages are said on a test line, time runs only when
 * a test asks for it, and taps go through the stage. The checks read nodes, texts, or what the
 * client sent back. A new table of four in the playing state is seated before each test, and tests
 * of friend tables replace it with their own. Layout is checked by boxes in world coordinates, and
 * whole screens by comparing their `picture`.
 */
import { beforeEach, expect, test } from 'vitest';
import { bytes } from '../base/codec/testing';
import { US_PLAY } from '../base/GlobalDef';
import { MDM_GF_GAME } from '../base/GlobalFrame';
import { fill, set, type WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { toGbk } from '../base/tools/encodings';
import { bombTalk } from '../cards/testing/bombTalk';
import { cards, textOf } from '../cards/testing/notation';
import { Button, Label, type Node, sounds, stage as tree } from '../engine';
import { picture, sitAt, talkNonsense } from '../table/testing';
import { GER_DISMISS, GER_NORMAL } from './common/GameDefine115';
import * as ids from './common/GameMessage115';
import { GameScene115 } from './GameScene115';
import { scene as gameScene115 } from './GameScene115.prefab';

const PLAY_HINT = 80;
/**
 * Shares no bit with `PLAY_HINT`, so adding the two sets the bits of both: 80 + 128 = 208.
 */
const NOTHING_BEATS = 128;
/**
 * Replaced for each test, and by some tests once more. Helpers must read these variables when they
 * are called, and not keep their values.
 */
let table: ReturnType<typeof sitAt<GameScene115>>;
let scene: GameScene115;
let say: (sub: number, record?: WireRecord) => void;

const play = (players: number) =>
  say(ids.SUB_S_GAME_PLAYER, fill(ids.struct_game_player, { _int_game_player: players }));

// The number of players comes before the playing state here. A later test proves that the table
// looks the same if the number comes last.
beforeEach(() => {
  table = sitAt(GameScene115, gameScene115, US_PLAY);
  ({ scene, say } = table);
  play(4);
  table.show(ids.GS_WK_PLAYING, new ids.CMD_S_StatusPlay());
});

/**
 * `say` has no value yet when this line runs, and gets a new one for each test. The arrow looks it
 * up at each call; passing `say` itself would hand over undefined.
 */
const { hand, buttons, beat, left, plays } = bombTalk(ids, (sub, record) => say(sub, record));
const press = (name: string) => table.stage.tap(`Canvas/${name}`);
const canPlay = () => scene.m_pBtnOutNode.getComponent(Button)!.interactable;
/** Faces of the piles in the own hand. */
const faces = () => scene.cardMgr._single_cards.map((card) => textOf([card & 0xff]).replace(/[dchs]$/, ''));
/**
 * Counts on the line of the current table, so the number grows during a test and starts from 0 in
 * the next.
 */
const passes = () =>
  table.line.received.filter(({ main, sub }) => main === MDM_GF_GAME && sub === ids.SUB_S_PASS).length;

// Chairs of a table of four run from 0 to 3. The cases take the first number above, a negative one
// and one far above.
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
  ['points of nobody', ids.SUB_S_SCORE, fill(ids.struct_score, { _byte_seat: 4, _int_score: 5 })],
  ['the result of nobody', ids.SUB_S_GAME_FINISH, fill(ids.struct_game_finish, { _byte_chair_id: 200 })],
])('%s at a table of four: nothing changes', (_, sub, record) => {
  const before = picture(scene);
  say(sub, record);
  expect(picture(scene)).toEqual(before);
});

// Takes for each head the distance to the nearer side of the screen, so the notch may be at the
// left or at the right. The nearest head of all decides.
test.each([2, 3, 4, 5])('no notch covers a head of %i players', (players) => {
  play(players);
  tree.resize(852, 393, 59);
  const heads = scene.players.map(({ m_pHeadNode }) => m_pHeadNode.node.worldBox);
  const sides = heads.map(({ x, width }) => Math.min(x, tree.width - x - width));
  expect(Math.min(...sides)).toBeGreaterThan(tree.notch);
});

test('the tool bar lets the server play, and leaving stops all sounds of the table', () => {
  press('ToolbarLayer/ButtonToolbar/button');
  table.stage.run(1);
  press('ToolbarLayer/bar/ButtonRobot/button');
  const { main, sub, body } = table.line.last;
  expect([main, sub, body.at(-1)]).toEqual([MDM_GF_GAME, ids.SUB_S_USER_TRUST, 1]);
  // This sound is started directly and not by the scene, so the test shows that leaving stops more
  // than what the scene itself plays.
  sounds.play('somebody laughs', 1, true);
  table.scene.node.destroy();
  expect(sounds.playing).toEqual([]);
});

// The nonsense may leave any state behind. A number of players, `Clear` and a new hand must be
// enough to get a usable table again.
test('messages without any sense break nothing', () => {
  talkNonsense(table.line, table.stage, 1, 129);
  play(4);
  scene.Clear();
  hand('5d 6c');
  expect(scene.cardMgr.getSelfCardNum()).toBe(2);
});

// Five 9s are a bomb, so the first hand has piles. The second has only a pair, a triple and a
// joker, and lies as 2 + 3 + 1 = 6 single cards. In the third the four jokers are the bomb.
test('a hand lies in piles while it holds a bomb, and then card by card', () => {
  hand('3x2 4x3 9x5 RJ');
  expect([scene.cardMgr.isPiled, ...faces()]).toEqual([true, '9', '4', '3', 'RJ']);
  hand('3x2 4x3 RJ');
  expect([scene.cardMgr.isPiled, scene.cardMgr.getSelfCardNum()]).toEqual([false, 6]);
  hand('BJ RJ BJ RJ 3d');
  expect(scene.cardMgr.isPiled).toBe(true);
});

test('each size has one pile, however the cards come', () => {
  hand('9x4 3x2');
  press('ButtonSort');
  // The 3s and the 4s come apart from each other. One pile for each face must be left, wherever
  // its cards lie in the message.
  hand('3d 4d 3c 5d 4c 9x4');
  expect(faces()).toEqual(['9', '5', '4', '3']);
});

test('a pile is raised as a whole, and the jokers of a bomb together', () => {
  hand('BJ RJ BJ RJ 9x5 4x2');
  buttons(PLAY_HINT);
  const tap = (face: string) => {
    // The box is read anew for each tap, because a raised pile has moved. The finger goes down
    // near the left edge, as the next pile may cover the rest.
    const { x, y, height } = scene.cardMgr.selfHandNode.children[faces().indexOf(face)].worldBox;
    tree.input.down(1, x + 10, y + height / 2);
    tree.input.up(1, x + 10, y + height / 2);
    table.stage.run(0.2);
    return scene.cardMgr.getSelectCard().length;
  };
  // Five 9s, then two 4s more make 7. Lowering the 9s leaves 2, and lowering the 4s leaves 0.
  expect([tap('9'), tap('4'), tap('9'), tap('4')]).toEqual([5, 7, 2, 0]);
  // A tap on either joker pile moves both: the first raises all four cards, and the second lowers
  // them, though it hits the other pile.
  expect([tap('BJ'), tap('RJ')]).toEqual([4, 0]);
});

test('only what beats the trick can be played', () => {
  hand('9x5 7x4 4x2 3d');
  // Lowers everything before each set, so that the answer belongs to this set alone and not to a
  // mix with the former one.
  const tries = (...sets: string[]) =>
    sets.map((set) => {
      scene.cardMgr.clearAllCardUp();
      scene.cardMgr.setCardsUp(cards(set), true);
      return canPlay();
    });
  buttons(PLAY_HINT);
  expect(tries('4x2', '3d', '7x4')).toEqual([true, true, true]);
  beat('8x4');
  buttons(PLAY_HINT);
  // Against four 8s a pair is no bomb and four 7s are too low, but five 9s win by their number.
  expect(tries('4x2', '7x4', '9x5')).toEqual([false, false, true]);
});

// The buttons come first here and the play second. Showing that play must not take away the
// buttons of the turn that has already begun.
test('who comes back keeps the buttons when the last own play follows them', () => {
  buttons(PLAY_HINT);
  hand('5d 6d');
  plays(1, '3d');
  expect(scene.m_pBtnHintNode.active).toBe(true);
});

test('a player without any card that beats the trick passes automatically, once, and never in a later turn', () => {
  hand('3d 4d');
  beat('9d');
  buttons(PLAY_HINT + NOTHING_BEATS);
  // The second notice belongs to the row of single cards, which shows this hand because it has no
  // bomb.
  expect(scene.cardMgr.m_pNoPassFlag2.active).toBe(true);
  table.stage.run(3);
  // The server may not have heard it yet, and would take another for the next question.
  press('btnNode/hint');
  expect(passes()).toBe(1);
  // A new question may be answered again. This time the hint is pressed early, and the automatic
  // pass must not follow it.
  buttons(PLAY_HINT + NOTHING_BEATS);
  table.stage.run(0.5);
  press('btnNode/hint');
  expect(passes()).toBe(2);
  // The turn ends and another begins in which something can be played. Three seconds without a new
  // pass show that no timer of the former turn is left.
  buttons(0);
  buttons(PLAY_HINT);
  table.stage.run(3);
  expect(passes()).toBe(2);
  // Without any button the notice alone passes.
  buttons(NOTHING_BEATS);
  table.stage.run(3);
  expect(passes()).toBe(3);
  // The room may annul the hand meanwhile.
  buttons(NOTHING_BEATS);
  // Ends the hand while the automatic pass is still waiting. The count stays at 3, and the notice
  // goes.
  scene.endHand();
  table.stage.run(3);
  expect([passes(), scene.cardMgr.m_pNoPassFlag2.active]).toEqual([3, false]);
});

test('a pass that may have been lost with the line can be given again, also if the server does not ask again', () => {
  hand('3d 4d');
  beat('9d');
  buttons(PLAY_HINT + NOTHING_BEATS);
  table.stage.run(2);
  // `table.line` remains the old line, and `line` is the new one. Each must have exactly one pass:
  // the automatic one before the break, and the one by the hint after it.
  const { line, show } = table.comeBack();
  show(ids.GS_WK_PLAYING, new ids.CMD_S_StatusPlay());
  press('btnNode/hint');
  expect([table.line, line].map((one) => one.received.filter(({ sub }) => sub === ids.SUB_S_PASS))).toEqual([
    [expect.anything()],
    [expect.anything()],
  ]);
});

// Three cards are below the limit of 4, so there is no ribbon. Ten give 0.34 + 0.04 × (10 - 4) =
// 0.58, and from 11 on it has its full length.
test.each([
  ['3x3', undefined, undefined],
  ['4x4', '四张', 0.34],
  ['4x10', '十张', 0.58],
  ['4x11', '十一张', 1],
  ['4x28', '二十八张', 1],
])('a ribbon counts %s', (play, words, scale) => {
  plays(0, play);
  // Chair 0 is seen in view 1 at this table of four, so its play lies in that row.
  const row = scene.cardMgr.outCardNode[1];
  const ribbon = row.child('count/back');
  expect(ribbon.active).toBe(words !== undefined);
  if (!words) return;
  expect(ribbon.scaleX).toBeCloseTo(scale);
  expect(picture(scene).flat(3)).toContain(words);
});

test.each([
  [2, 2],
  [4, 4],
  [5, 0],
])(
  'a table of %i has a result of %i lines; where none fit, the amounts rise at the seats',
  (players, lines) => {
    play(players);
    say(
      ids.SUB_S_GAME_FINISH,
      fill(ids.struct_game_finish, { _int_gold: [5, -5], _byte_ranks: [1, 2, 3, 4, 5] }),
    );
    const { node, endPlayInfo } = scene.m_pEndLayer;
    expect(node.active).toBe(lines > 0);
    if (lines) expect(endPlayInfo.filter((row) => row.node.active)).toHaveLength(lines);
    table.stage.run(0.6);
    const risen = scene.amounts.filter(({ label }) => label.node.opacity > 0).map(({ label }) => label.text);
    // Sorted by text, so the order of the seats does not matter. Only two amounts were given, and
    // the other three players show 0.
    expect(risen.sort()).toEqual(lines ? [] : ['+5', '-5', '0', '0', '0']);
  },
);

/** How far two boxes are from each other, side by side or one above the other. */
const gap = (a: Node['worldBox'], b: Node['worldBox']) =>
  Math.max(
    Math.abs(a.x + a.width / 2 - b.x - b.width / 2) - (a.width + b.width) / 2,
    Math.abs(a.y + a.height / 2 - b.y - b.height / 2) - (a.height + b.height) / 2,
  );
/**
 * Takes only nodes that draw something, since a mere container covers nothing. Hidden children are
 * skipped with all below them.
 */
const picturesBelow = (node: Node): Node[] => [
  ...(node.visual ? [node] : []),
  ...node.children.filter(({ active }) => active).flatMap(picturesBelow),
];

// Fills the table with long plays, numbers of cards, ranks and awards before measuring, because an
// amount that fits an empty table may still cover one of these.
test.each([
  [1280, 720],
  [844, 390],
  [667, 375],
])('%i × %i: five amounts stand with their own players, and cover nothing, however long', (...size) => {
  play(5);
  left([0, 0, 0, 0, 0]);
  for (const [chair, text] of ['5x9', '', '8x10', '9x10', 'Kx11'].entries()) {
    plays(chair, text);
    say(ids.SUB_S_USER_RANK, fill(ids.struct_user_rank, { _int_chair_id: chair, _int_user_rank: 1 }));
  }
  say(ids.SUB_S_AWARD, fill(ids.struct_award, { _int_award: [9, 9, 9, 9, 9] }));
  tree.resize(...size);
  const { amounts, cardMgr, m_pInfoNode, players } = scene;
  const things = [cardMgr, m_pInfoNode, ...players].flatMap(({ node }) => picturesBelow(node));
  const heads = players.map(({ m_pHeadNode }) => picturesBelow(m_pHeadNode.node));
  // Long ones shrink, and are lower then.
  for (const gains of [
    [-(2 ** 31), 2 ** 31 - 1, -(2 ** 31), -1_320_000, 240_000],
    [-200, 90, -20, 170, -40],
  ]) {
    scene.gains.show(gains);
    table.stage.run(0.6);
    for (const [view, { label }] of amounts.entries()) {
      const box = label.node.worldBox;
      // A negative gap means that two boxes overlap in both directions; 0 is a mere touch.
      // Comparing paths makes a failure name the covered nodes.
      expect(things.filter((thing) => gap(thing.worldBox, box) < 0).map(({ path }) => path)).toEqual([]);
      const distances = heads.map((head) => Math.min(...head.map((part) => gap(part.worldBox, box))));
      // The nearest head must be the one with the same view, or a player would seem to get the
      // amount of a neighbour.
      expect(distances.indexOf(Math.min(...distances))).toBe(view);
    }
  }
});

test.each([
  ['after the last hand, whichever that is,', false, GER_NORMAL],
  ['when friends break up', true, GER_DISMISS],
])(
  '%s the bill takes the place of the result of a hand: %s. Otherwise that leads there',
  (_, isOpen, nReason) => {
    table = sitAt(GameScene115, gameScene115, US_PLAY, { _int_station: 5 });
    ({ scene, say } = table);
    Object.assign(g_the_game_room._the_table_info2, { nJS: 8, wTablePlayRanderTimes: 3 });
    // The new table has not heard the number of players that `beforeEach` told the former one.
    play(4);
    say(ids.SUB_S_GAME_FINISH, fill(ids.struct_game_finish, { _int_gold: [5, -5] }));
    say(ids.SUB_S_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nReason }));
    table.stage.run(1.5);
    const { node: result, m_pBtnBill } = scene.m_pEndLayer;
    // Either the bill is open and the result gone, or the result stays and has the button to the
    // bill. The three values therefore change together.
    expect([scene.m_pBillLayer.node.active, m_pBtnBill.active, result.active]).toEqual([
      isOpen,
      !isOpen,
      !isOpen,
    ]);
  },
);

test('texts may end before their field, and numbers of cards before the unused bytes', () => {
  const sayBytes = (sub: number, body: Uint8Array) => table.line.say(MDM_GF_GAME, sub, body);
  // Each of the two characters takes two bytes in GBK, so the message ends right after the text,
  // without a closing zero.
  sayBytes(ids.SUB_S_MESSAGE, bytes(ids.CMD_S_Message, { szMessage: toGbk('稍等') }).slice(0, 4));
  const left = { _int_chair_id: 0, _int_hand_cards_count: 27 };
  sayBytes(ids.SUB_S_HAND_CARDS_COUNT, bytes(ids.struct_hand_cards_count, left).slice(0, 5));
  expect(picture(scene).flat(3)).toEqual(expect.arrayContaining(['稍等', '27']));
});

test('points count when they have reached their player, or when the next ones come', () => {
  const caught = () => scene.m_pInfoNode.m_pTextJianFen[1].text;
  const score = (_int_score: number, more = {}) =>
    say(ids.SUB_S_SCORE, fill(ids.struct_score, { _int_score, _int_add_score: 20, ...more }));
  // The points are still on their way to the player, so the old number stays until time has run.
  score(20);
  expect(caught()).toBe('0');
  table.stage.run(1.5);
  expect(caught()).toBe('20');
  score(40);
  score(60);
  // The message with 60 completes the 40 at once, and is itself still on its way.
  expect(caught()).toBe('40');
  score(75, { _bool_hand_cards_score: 1 });
  table.stage.run(1.5);
  // `_int_score` is the whole sum and not an addition: 75 is shown as it came, whatever was added
  // before.
  expect(caught()).toBe('75');
});

test('the clock of a turn stays at 0 until the server stops it, also where players play for gold', () => {
  say(ids.SUB_S_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id: 2, _int_clock: 2 }));
  const { clock } = scene.players[scene.viewOf(2)];
  // Runs well past the 2 seconds of the clock, so that it would be gone if it hid itself at the
  // end.
  table.stage.run(5);
  expect([clock.node.active, clock.m_pTextClock.text]).toEqual([true, '0']);
});

test('the points on the table are a number, and their unit a text of its own', () => {
  say(ids.SUB_S_ONE_ROUND_SCORE, fill(ids.struct_one_round_score, { _int_score: 35 }));
  const { m_pOneRoundNode, m_pTextOneRound } = scene.m_pInfoNode;
  expect(m_pTextOneRound.text).toBe('35');
  const shown = m_pOneRoundNode.getComponentsBelow(Label).map(({ text }) => text);
  // Compares the whole list, so a unit written into the label of the number, as "35分", would fail.
  expect(shown).toEqual(['桌面', '35', '分']);
});

test('friends read large numbers of points in short', () => {
  table = sitAt(GameScene115, gameScene115, US_PLAY, { _int_station: 5 });
  // `say` still belongs to the table from `beforeEach`, so this test has to speak through
  // `table.say`.
  table.say(ids.SUB_S_GAME_PLAYER, fill(ids.struct_game_player, { _int_game_player: 5 }));
  set(g_the_game_room._the_table_info2, { nFeeType: 1 });
  for (const user of table.scene.seatedUsers()) set(user, { lScore: 123_456 });
  table.scene.UpdateUser();
  const amounts = table.scene.players.map(({ m_pHeadNode }) => m_pHeadNode.m_pTextGold.text);
  // 万 is ten thousand, and 123,456 / 10,000 = 12.3456 is shown with one decimal.
  expect(amounts).toEqual(Array(5).fill('12.3万'));
  // The room is shared by all tests of this module, so the fee type must not stay for the next
  // one.
  set(g_the_game_room._the_table_info2, { nFeeType: 0 });
});

test('the number of players corrects the line of a friend table, and brings its ranking', () => {
  table = sitAt(GameScene115, gameScene115, US_PLAY, { _int_station: 5 });
  expect(table.scene.nodeOf('rules')!.parent!.active).toBe(false);
  table.say(ids.SUB_S_GAME_CONFIG, new ids.struct_game_config());
  // The number comes after the rules, so the line is already there and has to be written anew.
  table.say(ids.SUB_S_GAME_PLAYER, fill(ids.struct_game_player, { _int_game_player: 3, nFlag: 2 }));
  expect(table.scene.rulesText).toContain('3人');
  expect(table.scene.m_pGameRankLayer!.m_pRankBtnNode.scale).toBe(1);
});

test('who enters sees the same table whether the number of players comes first or last', () => {
  // No face is double in this hand, because a pile takes a random suit and two pictures could
  // differ by it. `_bReConnect` makes the points count without a flight, for no time runs here.
  const news = [
    () => play(3),
    () => hand('5d 6d 9s'),
    () => left([7, 3, 12]),
    () => plays(0, '9d'),
    () => say(ids.SUB_S_SCORE, fill(ids.struct_score, { _byte_seat: 2, _int_score: 20, _bReConnect: 1 })),
    () => say(ids.SUB_S_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id: 2, _int_clock: 9 })),
  ];
  const pictures = [news, [...news.slice(1), news[0]]].map((order) => {
    ({ scene, say } = sitAt(GameScene115, gameScene115, US_PLAY));
    for (const tell of order) tell();
    return picture(scene);
  });
  expect(pictures[1]).toEqual(pictures[0]);
  // Two empty tables would be equal as well. These texts prove that the late number of players did
  // not lose the news before it.
  expect(pictures[1].flat(3)).toEqual(expect.arrayContaining(['7', '12', '20']));
});

test('heads stand where their number wants them, and never drift', () => {
  // Converts each head into coordinates of the scene, so that places can be compared whatever its
  // parent is. Rounding keeps tiny errors of the conversion out.
  const places = () =>
    scene.players.map(({ m_pHeadNode: { node } }) => {
      const { x, y } = node.toWorld(0, 0);
      const place = scene.node.fromWorld(x, y);
      return [Math.round(place.x), Math.round(place.y)];
    });
  const ofFour = places();
  expect(ofFour.slice(3)).toEqual([
    [553, 72],
    [256, 238],
  ]);
  play(2);
  expect(places()[3]).toEqual([553, 180]);
  play(5);
  play(4);
  // After tables of two and of five, the heads must be back exactly. A shift that was added to the
  // last place, instead of the first one, would show here.
  expect(places()).toEqual(ofFour);
});
