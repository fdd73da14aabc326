/*
 * Drives the landlord hand and the played cards on a test stage, as a player would: fingers go
 * down, move and lift at the world positions of cards, time advances in explicit steps, and the
 * results are read from the nodes. The helpers name a card by its place, counted from 0 at the
 * left, and read the shared `cards`, which is rebuilt before each test with 20 touchable cards.
 * `told` counts the `touchCards` messages, so the tests also pin down how often the component
 * reports a change.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { type Node, stage } from '../../../engine';
import { testStage } from '../../../engine/testing';
import { PlayedRow } from '../../widgets/hands/PlayedRow';
import { LandlordCards } from './LandlordCards';
import { landlordCardsNode } from './layout/landlordCardsNode';

class TestCards extends LandlordCards {
  static override id = 'test/LandlordCards';
}

/**
 * In descending order, from the big joker through twos and aces to the three, so place 4 is 0x21
 * and place 16 is 0x03.
 */
const cards17 = [
  0x42, 0x32, 0x22, 0x31, 0x21, 0x3d, 0x0d, 0x2c, 0x1c, 0x3b, 0x2b, 0x3a, 0x39, 0x29, 0x18, 0x37, 0x03,
];
const cards20 = [...cards17, 0x13, 0x23, 0x33];

/**
 * The index is the view: 0 is right, 1 the own player, 2 left.
 */
const sides = ['right', 'own', 'left'] as const;

let player: ReturnType<typeof testStage>;
let cards: TestCards;
let told: number;

beforeEach(() => {
  // Animations advance with `player.step`, but the pause between two taps runs on the clock that
  // is faked here.
  vi.useFakeTimers();
  player = testStage();
  const root = player.show(landlordCardsNode(TestCards, { sides }));
  cards = root.getComponent(TestCards)!;
  told = 0;
  stage.world.on('touchCards', () => told++, cards);
  deal(cards20);
});

afterEach(() => {
  // The stage outlives the test, so a listener left on it would go on counting for a component
  // that is no longer used.
  stage.world.off('touchCards');
  vi.useRealTimers();
});

function deal(hand: number[]) {
  cards.setSelfHandCards(hand, hand.length);
  cards.setSelfHandCardCanTouch(true);
}

/** A point on the visible left edge of a card, counted from the left of the hand. */
function edgeOf(place: number) {
  const { x, y, height } = cards.selfHandCardArr[place].worldBox;
  // Each card is partly covered by its right neighbour, so the point lies 20 units inside the left
  // edge, which stays visible. The box is read at the time of the call, so a card that has been
  // raised is hit where it is now.
  return [x + 20, y + height / 2] as const;
}
const { input } = stage;
const press = (place: number, finger = 1) => input.down(finger, ...edgeOf(place));
const slide = (place: number, finger = 1) => input.move(finger, ...edgeOf(place));
const lift = (place: number, finger = 1) => input.up(finger, ...edgeOf(place));
const tap = (place: number, finger = 1) => {
  press(place, finger);
  lift(place, finger);
};
/**
 * The default point lies above the hand and hits no card.
 */
const tapBeside = (x = 640) => {
  input.down(1, x, 400);
  input.up(1, x, 400);
};

/**
 * Reads the position, not the choice: a card that rises gradually counts as soon as it has left
 * the base line at 0. `getSelectCard` tells what is chosen.
 */
const raised = () => cards.selfHandCardArr.flatMap((card, place) => (card.y > 0 ? [place] : []));
const shaded = () => cards.selfHandCardArr.flatMap((card, place) => (card.tint !== 0xffffff ? [place] : []));

describe('fingers', () => {
  test('a tap raises a card by a sixth in a tenth of a second, and the next one at its foot lowers it', () => {
    // Taken before the card rises, so the second tap lands where the foot was and not on the
    // raised picture. It must still count as this card.
    const foot = cards.selfHandCardArr[4].toWorld(-40, 5);
    tap(4);
    // The choice holds at once, before any time has passed; only the movement takes a tenth of a
    // second.
    expect(cards.getSelectCard()).toEqual([cards20[4]]);
    player.step(0.05);
    const card = cards.selfHandCardArr[4];
    expect(card.y).toBeLessThan(card.height / 6);
    player.step(0.05);
    expect(card.y).toBeCloseTo(card.height / 6);
    input.down(1, foot.x, foot.y);
    input.up(1, foot.x, foot.y);
    player.step(0.1);
    expect([raised(), cards.getSelectCard(), told]).toEqual([[], [], 2]);
  });

  test('a slide over five cards and back chooses what lies between its ends', () => {
    // Card 6 is up beforehand, to show that a slide reverses each card in its range: lifting at 7
    // raises 3, 4, 5 and 7 but lowers 6.
    tap(6);
    press(3);
    for (const place of [4, 5, 6, 7, 6, 5]) slide(place);
    expect(shaded()).toEqual([3, 4, 5]);
    slide(7);
    // Above the hand the finger touches no card, and the range stays as it was at the last one.
    input.move(1, 640, 300);
    expect(shaded()).toEqual([3, 4, 5, 6, 7]);
    lift(7);
    player.step(0.1);
    expect([raised(), shaded(), told]).toEqual([[3, 4, 5, 7], [], 2]);
  });

  test('a slide to the left, lifted beyond the hand, chooses the same cards', () => {
    press(7);
    slide(3);
    input.up(1, -50, 300);
    player.step(0.1);
    expect(raised()).toEqual([3, 4, 5, 6, 7]);
  });

  test('two thumbs tap eight cards, each before the other is lifted', () => {
    press(2, 1);
    // The fingers alternate: for place 3, finger 2 presses before finger 1 lifts from place 2.
    // Each press and lift must count as a separate tap, hence eight messages.
    for (const place of [3, 4, 5, 6, 7, 8, 9]) {
      press(place, 1 + (place % 2));
      lift(place - 1, 2 - (place % 2));
    }
    lift(9, 2);
    player.step(0.1);
    expect([raised(), shaded(), told]).toEqual([[2, 3, 4, 5, 6, 7, 8, 9], [], 8]);
  });

  test('a thumb that rests on a card leaves the others to the second, and slides for itself', () => {
    press(2);
    tap(5, 2);
    press(10, 2);
    slide(12, 2);
    // Card 5 is missing since its tap is complete; shade marks only what a finger still holds.
    expect(shaded()).toEqual([2, 10, 11, 12]);
    lift(12, 2);
    player.step(0.1);
    expect([raised(), shaded()]).toEqual([[5, 10, 11, 12], [2]]);
    slide(3);
    lift(3);
    player.step(0.1);
    expect([raised(), shaded()]).toEqual([[2, 3, 5, 10, 11, 12], []]);
  });

  test('a finger that the system takes away has chosen what it touched', () => {
    press(2);
    slide(3);
    input.cancelAll();
    expect([cards.getSelectCard(), shaded()]).toEqual([[cards20[2], cards20[3]], []]);
  });

  // Each row gives the places before the gap, those after it, what happens in between, and the
  // places raised at the end. Card 6 is up from the start. In the second row one slide from 3 to 8
  // reverses 6 and leaves [3, 4, 5, 7, 8]; counted as two slides, 5 would be reversed twice and
  // end up down.
  const blinks: [string, number[], number[], () => void, number[]][] = [
    ['on a card: it has touched it once', [3], [3], () => {}, [3, 6]],
    ['on its way: the slide goes on', [3, 5], [5, 8], () => {}, [3, 4, 5, 7, 8]],
    ['on its way: it turns back', [3, 7], [7, 4], () => {}, [3, 4, 6]],
    [
      'while the cards change: the rest is void',
      [3, 5],
      [5, 8],
      () => cards.setCardsUp([0x03], true),
      [3, 4, 5, 6, 16],
    ],
  ];
  test.each(blinks)('the screen loses a finger %s', (_, way, rest, change, left) => {
    tap(6);
    let time = 0;
    // The touch comes back under a new id 0.025 after the first one ended, so only the short gap
    // can show that it is the same finger. Times are passed in explicitly, as the glass takes them
    // with each touch.
    for (const [id, places] of [way, rest].entries()) {
      input.glass.down(id, ...edgeOf(places[0]), (time += 0.025));
      for (const place of places) input.glass.move(id, ...edgeOf(place), (time += 0.05));
      input.glass.up(id, ...edgeOf(places.at(-1)!), (time += 0.02));
      if (id === 0) change();
    }
    player.step(0.1);
    expect([raised(), shaded()]).toEqual([left, []]);
  });

  const interruptions: [string, () => void][] = [
    ['a new hand', () => deal(cards17)],
    ['a turn that is over', () => cards.setSelfHandCardCanTouch(false)],
    ['a hand that is hidden', () => (cards.selfHandNode.active = false)],
    ['a table that closes', () => cards.node.destroy()],
  ];
  test.each(interruptions)('%s ends a slide, and nothing is chosen', (_, interrupt) => {
    press(2);
    slide(6);
    interrupt();
    // Counted after the interruption, so that only messages caused by the rest of the slide can
    // fail the test.
    const before = told;
    slide(8);
    lift(8);
    expect([shaded(), raised(), cards.getSelectCard(), told]).toEqual([[], [], [], before]);
  });

  // The rows enclose the limits of a double tap that lowers all cards: it still works after 240 ms
  // at 90 units, but no longer after 260 ms, nor at 110 units.
  test.each([
    [240, 90, []],
    [260, 0, [3]],
    [100, 110, [3]],
  ])('two taps beside the cards, %i ms and %i units apart, leave %o', (pause, way, left) => {
    tap(3);
    tapBeside();
    vi.advanceTimersByTime(pause);
    tapBeside(640 + way);
    player.step(0.1);
    expect(raised()).toEqual(left);
  });

  test('without leave to touch, neither fingers nor hints move a card', () => {
    cards.setSelfHandCardCanTouch(false);
    tap(3);
    cards.setCardsUp([cards20[5]], true);
    expect([cards.getSelectCard(), told]).toEqual([[], 0]);
  });
});

describe('cards that the table raises', () => {
  test('of equal cards the rightmost comes first, each for one request', () => {
    deal([0x2d, 0x0d, 0x2d, 0x03]);
    cards.setCardsUp([0x2d], true);
    player.step(0.1);
    expect(raised()).toEqual([2]);
    // The second call finds place 2 already up and adds place 0 for the second 0x2d. 0x11 is not
    // in the hand and is passed over. Each call sends one message, however many cards it names.
    cards.setCardsUp([0x2d, 0x2d, 0x11], true);
    player.step(0.1);
    expect([raised(), told]).toEqual([[0, 2], 2]);
    cards.setSelsCardsUp([0x2d], false);
    // No time is stepped here: `setSelsCardsUp` moves the cards at once, whereas `setCardsUp` lets
    // them rise gradually.
    expect([raised(), cards.getSelectCard()]).toEqual([[0], [0x2d]]);
  });

  test('all go down with one message, or at once without any', () => {
    cards.setSelsCardsUp([0x42, 0x03], true);
    // Set after the cards are raised, so it must be `clearAllCardUp` that resets it.
    cards.canJumpLine = true;
    cards.clearAllCardUp();
    player.step(0.1);
    // One message comes from raising the cards and one from lowering them. Below, raising adds the
    // third, and `clearAllCardUpEx` adds none.
    expect([raised(), cards.canJumpLine, told]).toEqual([[], false, 2]);
    cards.setSelsCardsUp([0x42, 0x03], true);
    cards.clearAllCardUpEx();
    expect([raised(), cards.getSelectCard(), told]).toEqual([[], [], 3]);
  });
});

test('a game can lay its hand in two rows, raise cards its own way and keep some from being touched', () => {
  class TwoRows extends TestCards {
    static override id = 'test/TwoRows';
    protected override raiseSeconds = 0;
    protected override raisedBy = () => 30;
    /**
     * The level is the height at which a card rests, and the raise is added to it: place 3 goes
     * from 100 to 130, place 12 from 0 to 30. The `raised` helper is no use here, as the upper row
     * never rests at 0.
     */
    protected override levelOf = (place: number) => (place < 10 ? 100 : 0);
    protected override canBeTouched = (card: Node) => card !== this.row[4];
  }
  cards = player.show(landlordCardsNode(TwoRows, { sides })).getComponent(TwoRows)!;
  deal(cards20);
  press(3);
  slide(5);
  lift(5);
  tap(12);
  const heights = [2, 3, 4, 5, 12, 13].map((place) => cards.selfHandCardArr[place].y);
  // Card 4 is up although no finger can touch it: a slide takes everything between its ends.
  expect(heights).toEqual([100, 130, 130, 130, 30, 0]);
  press(4);
  // A press on the edge of card 4 goes through to card 3, which lies beneath it.
  expect(shaded()).toEqual([3]);
});

test('played cards lie where they would on the new screen when that changes its shape, also as they fall', () => {
  const row = cards.outCardNode[2];
  const places = () => row.children.filter(({ active }) => active).map(({ worldBox }) => worldBox);
  const play = () => cards.showOutCard(2, true, cards17);
  // The places on the narrow screen are recorded first, as the standard for the same play that
  // begins on the wide one.
  stage.resize(844, 390);
  play();
  const wanted = places();
  stage.resize(1280, 720);
  play();
  row.getComponent(PlayedRow)!.land();
  // Leaves the cards in mid-fall, so the resize has to move the places they are falling to as
  // well.
  player.step(0.02);
  stage.resize(844, 390);
  player.run(0.2);
  expect(places()).toEqual(wanted);
});

describe('the fan', () => {
  const shown = () => cards.selfHandCardArr.filter((card) => card.active);
  const span = () => {
    const boxes = shown().map((card: Node) => card.worldBox);
    return [boxes[0].x, boxes.at(-1)!.x + boxes.at(-1)!.width].map(Math.round);
  };

  // The stage is 720 units high on both screens, so 844 × 390 is about 1558 units wide, and a
  // margin of 3 on each side leaves 3 to 1555. Twelve cards already fill the width; five stay
  // together around the middle, (436 + 844) / 2 = 640.
  test.each([
    [1280, 720, 20, [3, 1277]],
    [1280, 720, 12, [3, 1277]],
    [844, 390, 17, [3, 1555]],
    [1280, 720, 5, [436, 844]],
  ])('on a screen of %i × %i, %i cards span %o', (width, height, count, ends) => {
    stage.resize(width, height);
    deal(cards20.slice(0, count));
    expect(span()).toEqual(ends);
  });

  test('follows the screen when that changes, with the chosen cards still up', () => {
    tap(3);
    stage.resize(844, 390);
    expect(span()).toEqual([3, 1555]);
    expect(raised()).toEqual([3]);
  });

  test('is dealt from the right, a card each 20 ms, and can be touched with the last one', () => {
    // The count decides, not the length of the list: the 0 after the 17 cards must not become a
    // card.
    cards.setSelfHandCards([...cards17, 0], 17, true);
    expect(shown()).toHaveLength(0);
    player.step(0.039);
    expect(shown()).toHaveLength(0);
    player.step(0.002);
    expect(shown()).toEqual([cards.selfHandCardArr[16]]);
    const { x } = cards.selfHandCardArr[16];
    // The first card appears at 40 ms and the last at 40 + 16 × 20 = 360 ms. The two steps end at
    // about 351 and 371 ms, just before and just after it.
    player.run(0.31);
    expect([shown().length, cards.bSelfCardCanTouch]).toEqual([16, false]);
    player.run(0.02);
    // The card dealt first has not moved, so the fan is laid out for the full hand from the
    // beginning.
    expect([shown().length, cards.bSelfCardCanTouch, x]).toEqual([17, true, cards.selfHandCardArr[16].x]);
    expect(cards.gethanddata()).toEqual(cards17);
  });

  test('a deal that another hand interrupts shows no more cards', () => {
    cards.setSelfHandCards(cards17, 17, true);
    player.run(0.1);
    deal(cards20.slice(0, 3));
    // Long enough for the interrupted deal to have finished, had it gone on.
    player.run(1);
    expect(shown()).toHaveLength(3);
  });
});

describe('played cards', () => {
  const filled = (view: number) =>
    cards.outCardArr[view].flatMap((slot, i) => (slot.active && slot.activeInHierarchy ? [i] : []));

  // The right player's cards fill a row of ten from its right end, so three take places 7 to 9.
  // The other views fill from place 0.
  test.each([
    [0, 3, [7, 8, 9]],
    [0, 10, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
    [1, 3, [0, 1, 2]],
    [2, 3, [0, 1, 2]],
  ])('view %i shows %i cards in the places %o', (view, count, places) => {
    cards.showOutCard(view, true, cards20.slice(0, count));
    expect(filled(view)).toEqual(places);
  });

  test.each([5, 20])('%i cards keep to their side of the table', (count) => {
    const ends = [0, 1, 2].map((view) => {
      cards.showOutCard(view, true, cards20.slice(0, count));
      const boxes = cards.outCardArr[view].filter((slot) => slot.active).map((slot) => slot.worldBox);
      return [boxes[0].x, boxes.at(-1)!.x + boxes.at(-1)!.width].map(Math.round);
    });
    const middle = (ends[1][0] + ends[1][1]) / 2;
    // What stays fixed for any number of cards is the right edge on the right, the middle for the
    // own player and the left edge on the left. The outer edges are both 370 units from the middle
    // of the table.
    expect([ends[0][1], middle, ends[2][0]]).toEqual([1010, 640, 270]);
    for (const [left, right] of ends) expect(right - left).toBeLessThanOrEqual(420);
  });

  test('of many cards each rank can be read, and no play covers a newer one', () => {
    for (const view of [2, 0, 1]) cards.showOutCard(view, true, cards20);
    const boxes = [0, 1, 2].map((view) => {
      const [row] = [cards.outCardArr[view].map((slot) => slot.worldBox)];
      for (const [i, { x, y, width, height }] of row.entries()) {
        const next = row.slice(i + 1).find((other) => other.x < x + width && other.x + other.width > x);
        // A card can be read if the next one over it leaves free a strip of at least 29% at its
        // left or its top. Since y grows upwards, `y - next.y` is the height of the strip above
        // the lower card.
        const isFree = !next || next.x - x >= 0.29 * width || y - next.y >= 0.29 * height;
        // View and index are compared along with the result so that a failure names the card.
        expect([view, i, isFree]).toEqual([view, i, true]);
      }
      return row;
    });
    // Twenty cards do not lie in a single line, so the ends are taken over all boxes and not from
    // the first and last.
    const ends = (row: (typeof boxes)[0]) => [
      Math.min(...row.map(({ x }) => x)),
      Math.max(...row.map(({ x, width }) => x + width)),
    ];
    expect(ends(boxes[2])[1]).toBeLessThan(ends(boxes[0])[0]);
    const order = cards.outCardNode[1].parent!.children;
    // The rows were played in the order 2, 0, 1, and the newest must be the last child to be drawn
    // on top.
    expect(order.map((row) => cards.outCardNode.indexOf(row))).toEqual([2, 0, 1]);
  });
});
