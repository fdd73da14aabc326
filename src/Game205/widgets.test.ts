/*
 * Checks the widgets of the Game205 table by touching a scene on a test stage and reading what
 * they then show, sound or ask for. Before each test the scene is built anew and some of its
 * actions are replaced by recorders that write into calls, so a test sees a widget's request and
 * not its effect on a game. Gestures go through stage.input or stageOf.tap, while stageOf.step and
 * stageOf.run let time pass for movements and clocks. The tests share g_GameData and set the
 * fields they need in it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { fill } from '../base/record';
import { heard, type Node, type Point, Sprite, stage } from '../engine';
import { testStage } from '../engine/testing';
import { ActionNode } from './ActionNode';
import { AudioUtils } from './AudioUtils';
import { g_GameData } from './common/GameClientData';
import { ComboMah, ComboMahFlag, INVALID_MAH, PlayerAction, type ViewDirection } from './common/GameData';
import { GameScene205 } from './GameScene205';
import { scene as gameScene205 } from './GameScene205.prefab';
import { ClockNode } from './widgets';

const { AT_NONE, AT_QCHOW, AT_ZCHOW, AT_HCHOW, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG } = PlayerAction;
const { AT_HU, AT_TING, AT_TAN1, AT_TAN2 } = PlayerAction;
const { CMF_PUNG, CMF_MKONG } = ComboMahFlag;

let stageOf: ReturnType<typeof testStage>;
let scene: GameScene205;
/** What the widgets ask of the table. */
let calls: unknown[];
/**
 * Chair 0 sits at view 2 after SetMyChair(0). The hand is looked up at each call because
 * beforeEach replaces the scene.
 */
const own = () => scene.players[2].m_pMahNode;

beforeEach(() => {
  stageOf = testStage();
  scene = stageOf.show(gameScene205).getComponent(GameScene205)!;
  g_GameData.SetMyChair(0);
  g_GameData.m_bCanPlay = 1;
  calls = [];
  const note = (...call: unknown[]) => void calls.push(call);
  // Assigned to the instance, these hide the methods of the class for this scene alone.
  Object.assign(scene, {
    ActionPlayMah: note,
    ActionCommon: note,
    // The array may be longer than the count, so only the first tiles are noted: ([0x41, 0], 1)
    // becomes [0x41].
    ActionTanMah: (tiles: number[], count: number) => note(...tiles.slice(0, count)),
    OnClickMah: () => note('chosen'),
    ActionTuoGuan: () => note('trustee'),
  });
});

/**
 * Indices of the visible places. flatMap drops the empty array of a hidden place but keeps index
 * 0.
 */
const shown = (places: readonly Node[]) => places.flatMap((place, i) => (place.active ? i : []));
/**
 * Both ends are included: range(3, 15) has 13 numbers.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

// Of the 17 places, 13 tiles take 3 to 15 and 16 tiles take 0 to 15. With 14 or 17 tiles the last
// one lies at place 16. A count of 200 is cut to the 17 places.
test.each([
  [0, []],
  [13, range(3, 15)],
  [14, range(3, 16)],
  [16, range(0, 15)],
  [17, range(0, 16)],
  [200, range(0, 16)],
])('%i tiles in the own hand, with the last place for the drawn one', (count, places) => {
  own().HandMahSet(Array(count).fill(0x11), count);
  expect(shown(own().m_pImgHandMah)).toEqual(places);
});

test('numbers beyond the table change nothing', () => {
  const { m_pMahNode: other } = scene.players[1];
  other.HandMahSet2(1, 13);
  // Eighteen is one more than the row holds and 9 is no view. Both calls are ignored as a whole,
  // so the 13 tiles of the first call stay.
  other.HandMahSet2(1, 18);
  other.HandMahSet2(9 as ViewDirection, 2);
  expect(shown(other.m_pImgHandMah)).toEqual(range(3, 15));
  other.MingMahSet(1, Array(99).fill(0x11), 99);
  other.TanMahSet(1, Array(99).fill(0x11), 99);
  other.PlayedMahSet(Array(99).fill(0x11), 99);
  const meld = fill(ComboMah, {
    enFlag: CMF_MKONG,
    nCount: 200,
    bMahs: [1, 1, 1, 1],
    nFrom: 77,
  });
  other.ComboMahSet(1, Array(9).fill(meld), 9);
  expect(stageOf.errors).toEqual([]);
});

/** The way of a finger from tile to tile; `up` is the height above the row's middle, in tiles. */
type Gesture = [place: number, up?: number][];
/**
 * Gives a point even for a place without a tile. [5, 1.1] is 1.1 tile heights above the middle of
 * the row, at the x of place 5.
 */
const pointOf = ([place, up = 0]: Gesture[number]): Point => {
  const row = own().m_phandMahsNode;
  const { x, height } = own().m_pImgHandMah[place];
  return row.toWorld(x, height * up);
};
/**
 * All points are computed before the finger goes down, so a tile that follows the finger cannot
 * bend the rest of the way. With isLost the input is cancelled before the lift, which then comes
 * from a finger that no longer counts.
 */
function touch(gesture: Gesture, isLost = false) {
  const [first, ...rest] = gesture.map(pointOf);
  stage.input.down(1, first.x, first.y);
  for (const { x, y } of rest) stage.input.move(1, x, y);
  const last = rest.at(-1) ?? first;
  if (isLost) stage.input.cancelAll();
  stage.input.up(1, last.x, last.y);
}
/**
 * Fourteen tiles fill places 3 to 16, so place p holds hand[p - 3]: place 5 is 0x13 and place 8 is
 * 0x16.
 */
const hand = [0x11, 0x12, 0x13, 0x14, 0x15, 0x16, 0x17, 0x18, 0x19, 0x21, 0x22, 0x23, 0x41, 0x42];

// The expected calls are tile and index in the hand, so [0x13, 2] is place 5. A drag has to end
// more than one tile height above the middle: 1.1 plays, 1 and 0.9 do not. Once the finger has
// passed from place 5 to 8, leaving the row plays nothing. Place 0 is empty with 14 tiles, and a
// tap there leaves the raised tile ready to be played.
test.each<[string, Gesture[], number[][]]>([
  ['one tap only raises the tile', [[[5]]], []],
  ['a second tap plays it', [[[5]], [[5]]], [[0x13, 2]]],
  ['also at its foot, from which it has risen', [[[5, -0.45]], [[5, -0.45]]], [[0x13, 2]]],
  ['a tap on another tile raises that one', [[[5]], [[6]]], []],
  ['a drag out of the row plays the tile', [[[5], [5, 1.1]]], [[0x13, 2]]],
  ['a drag that ends in the row does not', [[[5], [5, 1.1], [5, 0.9]]], []],
  ['nor does one that never left it', [[[5], [5, 1]]], []],
  ['along the row the finger takes tile after tile', [[[5], [8], [8, 1.1]]], []],
  ['and the last of them is the one that a tap then plays', [[[5], [8]], [[8]]], [[0x16, 5]]],
  ['beside the hand nothing happens', [[[5]], [[0]], [[5]]], [[0x13, 2]]],
])('%s', (_, gestures, played) => {
  own().HandMahSet(hand, hand.length);
  for (const gesture of gestures) {
    touch(gesture);
    // 0.2 s is enough for a raised tile to arrive, so each gesture meets a hand at rest.
    stageOf.step(0.2);
  }
  expect(calls).toEqual(played);
  // Tiles that were dragged must be back in order, so the x values have to equal their own sorted
  // copy.
  expect(own().m_pImgHandMah.map(({ x }) => x)).toEqual(
    [...own().m_pImgHandMah.map(({ x }) => x)].sort((a, b) => a - b),
  );
});

test('tiles are heard when they are dealt, and one that is touched', () => {
  const sounds: string[] = [];
  const note = (path: string) => void sounds.push(path.split('/').at(-1)!);
  heard.on('sound', note);
  own().HandMahSet(hand, hand.length);
  touch([[5]]);
  // The same hand again must stay silent, so 'tiles' is heard once.
  own().HandMahSet(hand, hand.length);
  // The listener is removed before the check, which could throw and leave it behind for later
  // tests.
  heard.off('sound', note);
  expect(sounds).toEqual(['tiles', 'tile_up']);
});

test('a raised tile stands a quarter higher at once, a lowered one at 0, and both are seen moving there', () => {
  own().HandMahSet(hand, hand.length);
  const [tile, other] = own().m_pImgHandMah.slice(5);
  const quarter = tile.height / 4;
  // What the player sees is y plus drawnAbove. y jumps to its goal at once and drawnAbove makes up
  // the difference, then shrinks to 0: just after raising they are a quarter and minus a quarter,
  // so the tile is still seen at 0.
  const seen = ({ y, drawnAbove }: Node) => y + drawnAbove;
  own().HandMahUpNode(tile);
  expect([tile.y, seen(tile)]).toEqual([quarter, 0]);
  stageOf.run(0.2);
  // It does not hop when it is raised again.
  own().HandMahUpNode(tile);
  expect([tile.y, seen(tile)]).toEqual([quarter, quarter]);
  // Raising another tile lowers the first, so now both move, in opposite directions.
  own().HandMahUpNode(other);
  expect([tile.y, seen(tile), other.y]).toEqual([0, quarter, quarter]);
  stageOf.step(0.05);
  for (const place of [tile, other]) {
    expect(seen(place)).toBeGreaterThan(0);
    expect(seen(place)).toBeLessThan(quarter);
  }
  stageOf.run(0.2);
  expect([seen(tile), seen(other)]).toEqual([0, quarter]);
  // A tile that is taken away while it rises is seen under the finger.
  own().HandMahUpNode(tile);
  // The lost drag begins right after the raise. The tile must end at its raised place with nothing
  // of the movement left in drawnAbove.
  touch([[5], [5, 1.5]], true);
  expect([tile.y, seen(tile)]).toEqual([quarter, quarter]);
});

test('a finger that the player loses plays nothing, neither by a drag nor by a second tap', () => {
  own().HandMahSet(hand, hand.length);
  touch([[5], [5, 1.5]], true);
  // The tile is raised by now, so this tap would play it if it were not lost. It stays raised, and
  // the next full tap plays it.
  touch([[5]], true);
  expect(calls).toEqual([]);
  touch([[5]]);
  expect(calls).toEqual([[0x13, 2]]);
});

/** A touch that the screen loses for 25 ms, from its start on. Returns the time of its end. */
function blinkingTouch(place: number, start: number, dragTo?: number) {
  // Contacts given to glass carry their own times. The finger comes back under the new id 2 after
  // 25 ms, and both contacts must count as one touch.
  const { glass } = stage.input;
  const { x, y } = pointOf([place]);
  glass.down(1, x, y, start);
  glass.up(1, x, y, start + 0.04);
  glass.down(2, x, y, start + 0.065);
  const end = pointOf([place, dragTo]);
  glass.move(2, end.x, end.y, start + 0.08);
  glass.up(2, end.x, end.y, start + 0.1);
  return start + 0.1;
}

test('a finger that the screen loses for a moment touches a tile once', () => {
  own().HandMahSet(hand, hand.length);
  const end = blinkingTouch(5, 0);
  expect([calls, own().GetUpMahs()]).toEqual([[], [0x13]]);
  // The second touch plays the tile, and leaves alone what then lies there.
  Object.assign(scene, {
    ActionPlayMah: (...call: unknown[]) => {
      calls.push(call);
      // From here on place 5 holds 0x14. The check below wants no tile raised, so the rest of this
      // touch must not lift it.
      own().HandMahSet(hand.slice(1), hand.length - 1);
    },
  });
  // This touch starts 70 ms after the last lift and counts as a new one, unlike the 25 ms gap
  // within blinkingTouch.
  blinkingTouch(5, end + 0.07);
  expect([calls, own().GetUpMahs()]).toEqual([[[0x13, 2]], []]);
  // It can still drag the tile out of the row.
  blinkingTouch(8, 1, 1.5);
  expect(calls).toHaveLength(2);
  own().m_bMulSelect = true;
  // The shortened hand has 13 tiles from place 3, so place 9 holds hand[7]. A single 'chosen'
  // shows that the second contact did not drop the choice again.
  blinkingTouch(9, 2);
  expect([calls.slice(2), own().GetUpMahs()]).toEqual([[['chosen']], [hand[7]]]);
});

test('a tile is played by the finger that holds it, whatever a second one does', () => {
  own().HandMahSet(hand, hand.length);
  const [tile, above, beside, other] = [pointOf([5]), pointOf([5, 1.5]), pointOf([0]), pointOf([8])];
  const { input } = stage;
  input.down(1, tile.x, tile.y);
  input.move(1, above.x, above.y);
  // Finger 2 taps an empty place and another tile while finger 1 holds its tile above the row.
  // Neither tap may play that tile or take it from finger 1.
  for (const { x, y } of [beside, other]) {
    input.down(2, x, y);
    input.up(2, x, y);
  }
  expect(calls).toEqual([]);
  input.up(1, above.x, above.y);
  expect(calls).toEqual([[0x13, 2]]);
  // A thumb that rests on the hand does not take the raised tile away.
  input.down(2, other.x, other.y);
  touch([[5]]);
  input.down(1, tile.x, tile.y);
  // The resting finger moves by one unit, which must not make its own tile the raised one. Finger
  // 1 still plays, which brings the count to 2.
  input.move(2, other.x + 1, other.y);
  input.up(1, tile.x, tile.y);
  expect(calls).toHaveLength(2);
});

test.each([
  ['changes', () => own().HandMahSet(hand.slice(1), hand.length - 1)],
  ['is cleared', () => own().Clear()],
])('a hand that %s between taps or under the finger is not played, and finds its place', (_, change) => {
  own().HandMahSet(hand, hand.length);
  // The untouched places, with y 0 for a lying tile. All of them must be found again at the end.
  const places = own().m_pImgHandMah.map(({ x }) => [x, 0]);
  touch([[5]]);
  change();
  // Place 5 was raised before the change. If that were remembered, this tap would play whatever
  // lies there now.
  touch([[5]]);
  own().HandMahSet(hand, hand.length);
  touch([[5]]);
  const [from, above] = [pointOf([5]), pointOf([5, 1.5])];
  stage.input.down(1, from.x, from.y);
  // The way also goes 200 to the side, so a tile left hanging would differ in x as well as in y.
  stage.input.move(1, above.x + 200, above.y);
  change();
  stage.input.move(1, from.x, from.y);
  stage.input.up(1, from.x, from.y);
  own().HandMahSet(hand, hand.length);
  stageOf.run(0.2);
  expect(calls).toEqual([]);
  expect(own().m_pImgHandMah.map(({ x, y }) => [x, y])).toEqual(places);
});

test('several tiles can be chosen, but only those that are offered', () => {
  // Five tiles lie at places 12 to 16: three 0x41, then 0x42 and 0x13.
  own().HandMahSet([0x41, 0x41, 0x41, 0x42, 0x13], 5);
  own().m_bMulSelect = true;
  own().HandMahEnable(true, [0x41, 0x41, 0x42], 3);
  // Six taps make four choices. Two of the three 0x41 and the 0x42 are offered and rise, then the
  // second tap on place 13 lowers its tile again. One 0x41 and the 0x42 remain.
  for (const place of [12, 13, 14, 15, 16, 13]) touch([[place]]);
  expect(own().GetUpMahs()).toEqual([0x41, 0x42]);
  expect(calls).toEqual(Array(4).fill(['chosen']));
});

test('several tiles can be chosen also when the choice begins while a finger drags one', () => {
  own().HandMahSet([0x41, 0x41, 0x41, 0x42, 0x13], 5);
  const [from, above] = [pointOf([13]), pointOf([13, 1.5])];
  stage.input.down(1, from.x, from.y);
  stage.input.move(1, above.x, above.y);
  // The mode changes in the middle of the drag. The lift above the row must then neither play the
  // tile nor count as a choice, so the only call comes from the tap on place 15.
  own().m_bMulSelect = true;
  own().HandMahEnable(true, [0x41, 0x41, 0x42], 3);
  stage.input.up(1, above.x, above.y);
  touch([[15]]);
  expect(own().GetUpMahs()).toContain(0x42);
  expect(calls).toEqual([['chosen']]);
});

test('melds show where their tile came from, and the fourth tile of kongs alone', () => {
  const meld = (enFlag: number, nFrom: number) =>
    fill(ComboMah, { enFlag, nCount: 4, bMahs: [0x11, 0x11, 0x11, 0x11], nFrom });
  own().ComboMahSet(2, [meld(CMF_PUNG, 1), meld(CMF_MKONG, 2), meld(CMF_MKONG, 0)], 3);
  // Each meld has four places. The pung is given four tiles too, yet its fourth place, index 3,
  // stays hidden.
  expect(shown(own().m_pImgComboMah)).toEqual([0, 1, 2, 4, 5, 6, 7, 8, 9, 10, 11]);
  // Seen from chair 0, chair 1 is at the left and chair 2 opposite. The kong from chair 0 is the
  // player's own and has no arrow, and the last two arrows have no meld.
  expect(own().m_pImgComboArrow.map(({ node, picture }) => node.active && picture?.name)).toEqual([
    expect.stringContaining('left'),
    expect.stringContaining('up'),
    false,
    false,
    false,
  ]);
});

test('equal tiles stay marked while others join them', () => {
  own().PlayedMahSet([0x11, 0x12], 2);
  own().SetMahColor(0x12);
  // The mark belongs to the tile's value and not to its place, so a row that is set later has each
  // 0x12 tinted. The value 0 ends the marking.
  own().PlayedMahSet([0x12, 0x11, 0x12], 3);
  const [white, yellow] = [0xffffff, 0xffff00];
  const tints = () =>
    own()
      .m_pImgPlayedMah.slice(0, 3)
      .map(({ tint }) => tint);
  expect(tints()).toEqual([yellow, white, yellow]);
  own().SetMahColor(0);
  expect(tints()).toEqual([white, white, white]);
});

test('the mark hangs over the newest discard, and goes with the only one', () => {
  const mark = scene.child('diamond_arrow');
  const [north, east] = scene.players.map(({ m_pMahNode }) => m_pMahNode);
  north.PlayedMahSet([0x11], 1);
  east.PlayedMahSet([0x12], 1);
  const { x, y } = mark;
  // North's next discard was taken by another player, so North's row comes again unchanged.
  north.PlayedMahSet([0x11], 1);
  expect(mark).toMatchObject({ x, y, active: true });
  // The mark is hidden now and does not go back to North's older discard.
  east.PlayedMahSet([], 0);
  expect(mark.active).toBe(false);
});

/** The buttons of the panel from left to right, with their tiles. */
function offers() {
  // The first two digits in a picture's name stand for the tile, and the set joins equal ones: a
  // pung reads 'Peng 15', a chow 'Chi0 14 15 16'. Buttons at the same x are ordered by y.
  const panel = scene.child('ActionNode');
  const buttons = panel.children.filter(({ active }) => active).sort((a, b) => a.x - b.x || a.y - b.y);
  return buttons.map(({ name, children }) => {
    const tiles = children.filter(({ name }) => name.startsWith('Image'));
    const digits = tiles.map((tile) => tile.getComponent(Sprite)!.picture!.name.match(/\d\d/)![0]);
    return [name.replace('Button', ''), ...new Set(digits)].join(' ');
  });
}
const update = () => scene.child('ActionNode').getComponent(ActionNode)!.UpdateAction();

// The discard is 0x15, in the middle of the run for AT_ZCHOW and at its end for AT_HCHOW. Its own
// kong takes Gang0 and those of m_bGangMah follow, so three of five find a button. AT_TING alone
// brings not even the pass button.
test.each<[number, object, string[]]>([
  [AT_NONE, {}, []],
  [AT_TING, {}, []],
  [AT_PENG | AT_HU, {}, ['Peng 15', 'Hu', 'Cancel']],
  [AT_ZCHOW | AT_HCHOW, {}, ['Chi0 14 15 16', 'Chi1 13 14 15', 'Cancel']],
  [AT_PENG, { m_bWaitTanMah: 0x41 }, ['Peng 41', 'Cancel']],
  [AT_MKONG | AT_AKONG, { m_bGangMah: [0x11], m_nGangCount: 1 }, ['Gang0 15', 'Gang1 11', 'Cancel']],
  // The server can send more kongs than there are buttons.
  [
    AT_MKONG | AT_AKONG,
    { m_bGangMah: [0x11, 0x12, 0x13, 0x14, 0x16], m_nGangCount: 5 },
    ['Gang0 15', 'Gang1 11', 'Gang2 12', 'Gang3 13', 'Cancel'],
  ],
  [AT_TAN2 | AT_QCHOW, {}, ['Chi0 15 16 17', 'Tan', 'Cancel']],
])('the power %i offers %o', (m_dwActionPower, more, expected) => {
  Object.assign(g_GameData, { m_dwActionPower, m_bPlayingMah: 0x15, ...more });
  update();
  expect(offers()).toEqual(expected);
  // A waiting tile replaces the discard, as 0x41 does in its row, and one update uses it up.
  expect(g_GameData.m_bWaitTanMah).toBe(INVALID_MAH);
});

test('each offer is answered with its own action and tile', () => {
  const power = AT_QCHOW | AT_HCHOW | AT_PENG | AT_BKONG | AT_HU;
  Object.assign(g_GameData, {
    m_dwActionPower: power,
    m_bPlayingMah: 0x15,
    m_bGangMah: [0x22, 0x11],
    m_nGangCount: 2,
  });
  // 0x22 is in the hand once and 0x11 four times, so the kongs are answered with AT_BKONG and
  // AT_AKONG.
  g_GameData.m_bHandMah[0] = [0x22, 0x11, 0x11, 0x11, 0x11];
  g_GameData.m_nHandCount[0] = 5;
  const answers = [
    ['Chi1', AT_HCHOW, 0x15],
    ['Peng', AT_PENG, 0x15],
    ['Gang0', AT_BKONG, 0x22],
    ['Gang1', AT_AKONG, 0x11],
    ['Hu', AT_HU, 0x15],
    ['Cancel', AT_NONE, 0x15],
  ] as const;
  for (const [button] of answers) {
    update();
    stageOf.tap(`Canvas/ActionNode/Button${button}`);
  }
  expect(calls).toEqual(answers.map(([, ...answer]) => answer));
});

// One possible tile is sent at once, through ActionTanMah for AT_TAN1 and ActionCommon for
// AT_TAN2. With two tiles nothing is sent and m_dwWaitAction keeps the power; only AT_TAN1 raises
// the tiles to choose from.
test.each([
  [AT_TAN1, [0x41], [[0x41]], []],
  [AT_TAN2, [0x31], [[AT_TAN2, 0x31]], []],
  [AT_TAN1, [0x41, 0x42], [], [0x41, 0x42]],
  [AT_TAN2, [0x41, 0x42], [], []],
])('laying out with the power %i and the tiles %o', (power, tiles, sent, raised) => {
  own().HandMahSet([0x41, 0x42, 0x13], 3);
  Object.assign(g_GameData, { m_dwActionPower: power, m_bTingList: tiles, m_nTingList: tiles.length });
  update();
  stageOf.tap('Canvas/ActionNode/ButtonTan');
  expect(calls).toEqual(sent);
  expect(own().GetUpMahs()).toEqual(raised);
  expect(g_GameData.m_dwWaitAction).toBe(sent.length ? AT_NONE : power);
});

test('a panel without offers lets touches through to the hand', () => {
  own().HandMahSet(hand, hand.length);
  update();
  touch([[5]]);
  touch([[5]]);
  expect(calls).toEqual([[0x13, 2]]);
});

test('the clock tells the last seconds, and once that time is up, also after a pause', () => {
  const heard = vi.spyOn(AudioUtils, 'playSecond');
  const clock = scene.part(ClockNode, 'ClockNode');
  let calls = 0;
  clock.SetClock(1, 3, 5, scene, () => calls++);
  expect(scene.players.map(({ m_pHeadNode }) => m_pHeadNode.turnLight.active)).toEqual([
    false,
    true,
    false,
    false,
  ]);
  // After 1.9 of the 5 seconds the clock shows 4 and nothing has sounded.
  stageOf.run(1.9);
  expect([clock._int_timer, heard.mock.calls.length]).toEqual([4, 0]);
  // One step of 60 s is the pause. The end must still be reported exactly once.
  stageOf.step(60);
  stageOf.run(1);
  expect([clock.node.active, heard.mock.calls.length, calls]).toEqual([false, 4, 1]);
  heard.mockRestore();
});

test('quick taps cannot push the tool bar away', () => {
  const bar = scene.child('ToolbarLayer/bar');
  const rest = bar.y;
  stageOf.tap('Canvas/ToolbarLayer/ButtonToolbar/button');
  // One frame later the bar is still moving. The second tap must not count its way from there, or
  // the bar would not stop exactly one height below its rest.
  stageOf.step(1 / 60);
  stageOf.tap('Canvas/ToolbarLayer/ButtonToolbar/button');
  stageOf.run(1);
  expect(bar.y).toBe(rest - bar.height);
  stageOf.tap('Canvas/ToolbarLayer/space');
  stageOf.run(1);
  expect(bar.y).toBe(rest);
  stageOf.tap('Canvas/ToolbarLayer/ButtonToolbar/button');
  stageOf.run(1);
  // A button on the bar gives its order and also sends the bar back.
  stageOf.tap('Canvas/ToolbarLayer/bar/ButtonRobot');
  stageOf.run(1);
  expect([bar.y, calls]).toEqual([rest, [['trustee']]]);
});
