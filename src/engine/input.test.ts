/*
 * Presses, moves and lifts fingers at fixed points of the stage and checks which nodes hear of it,
 * and in what order. Listener nodes write each touch event into one shared log; told() empties
 * that log as it reads, so an expectation covers only what happened since the last reading. The
 * last two tests go through stage.input.glass with times given by hand, the others call the input
 * directly.
 */
import { beforeEach, expect, test } from 'vitest';
import { BlockInput, Component, type Finger, type Node, type NodeData, stage, use } from '.';
import { testStage } from './testing';

const log: string[] = [];
const told = () => log.splice(0).join(', ');

/** Writes down the touches that its node hears. */
class Listener extends Component {
  static override id = 'test/Listener';
  stops = false;
  override onEnable() {
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel']) {
      this.node.on(type, this.heard, this);
    }
  }
  override onDisable() {
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel']) {
      this.node.off(type, this.heard, this);
    }
  }
  heard(finger: Finger) {
    // Drops the word touch, so that touchstart on a node named one is logged as "one start".
    log.push(`${this.node.name} ${finger.type.slice(5)}`);
    // The input clears this flag before each event and looks at it before each further node, so a
    // node that stops an event still logs it itself.
    finger.stopped = this.stops;
  }
}

/**
 * A box is centred on its position, so by default it spans 50 to 150 both ways. What is given in
 * `more` replaces whole fields, the list of components included.
 */
const box = (name: string, more: NodeData = {}): NodeData => ({
  name,
  pos: [100, 100],
  size: [100, 100],
  components: [use(Listener)],
  ...more,
});

let frames: ReturnType<typeof testStage>;
beforeEach(() => {
  frames = testStage();
  // Drops what an earlier test or the setup has left in the log.
  told();
});

test('a touch stays with the node where it began, wherever the finger goes', () => {
  frames.show(box('one'));
  frames.show(box('two', { pos: [300, 100] }));
  stage.input.down(1, 100, 100);
  stage.input.move(1, 300, 100);
  // one ends at 150, and a press still counts up to 16 units beside it. 300 is far outside, so
  // lifting the finger there gives a cancel and no end.
  stage.input.up(1, 300, 100);
  expect(told()).toBe('one start, one move, one cancel');
  stage.input.down(1, 100, 100);
  stage.input.down(2, 300, 100);
  // Lifting takes over the new place without telling a touchmove, so none is expected below.
  stage.input.up(1, 101, 100);
  stage.input.up(2, 300, 100);
  expect(told()).toBe('one start, two start, one end, two end');
});

/**
 * The node in each row is shown after low, and the last entry names who hears a press at 100, 100;
 * empty means nobody. The turned box has its corners 70.7 from its centre at 30, so an upright
 * frame around it would reach 100.7 and hold the point, though the box itself does not. The box
 * with a margin starts at 110 and reaches exactly 100 with it.
 */
const covers: [string, NodeData, string][] = [
  ['the last child wins', box('top'), 'top'],
  ['z-order goes before age', box('top', { z: -1 }), 'low'],
  ['transparent', box('top', { opacity: 0 }), 'low'],
  ['squeezed to nothing', box('top', { scale: 0 }), 'low'],
  ['inactive', box('top', { active: false }), 'low'],
  ['listens to nothing', box('top', { components: [] }), 'low'],
  ['turned away', box('top', { rotation: 45, pos: [30, 30] }), 'low'],
  ['beside the point, but with a touch margin', box('top', { pos: [160, 100], touchMargin: 10 }), 'top'],
  ['cut off by its parent', { pos: [0, 0], size: [20, 20], clip: true, children: [box('top')] }, 'low'],
  ['sticks out of its parent', { pos: [0, 0], size: [20, 20], children: [box('top')] }, 'top'],
  ['below something transparent', { opacity: 0, children: [box('top')] }, 'low'],
  ['blocked', box('top', { components: [use(BlockInput)] }), ''],
];
test.each(covers)('who is touched: %s', (_, above, who) => {
  frames.show(box('low'));
  frames.show(above);
  stage.input.down(1, 100, 100);
  expect(told()).toBe(who && `${who} start`);
});

test('a node whose last listener was destroyed no longer covers what lies below', () => {
  frames.show(box('low'));
  const listener = frames.show({ components: [use(Listener)] });
  const top = frames.show(box('top', { components: [] }));
  // The third argument makes a component of another node the owner of this handler. When that node
  // is destroyed the handler goes too, and top has nothing left that listens.
  top.on('touchstart', () => {}, listener.getComponent(Listener));
  listener.destroy();
  stage.input.down(1, 100, 100);
  expect(told()).toBe('low start');
});

test('an invisible node is not touched', () => {
  frames.show(box('low')).visible = false;
  stage.input.down(1, 100, 100);
  expect(told()).toBe('');
});

test('events go up to all nodes above, until one of them stops them', () => {
  const inner = box('inner', { pos: [0, 0] });
  const middle = box('middle', { pos: [0, 0], children: [inner] });
  const node = frames.show(box('outer', { children: [middle] }));
  stage.input.down(1, 100, 100);
  expect(told()).toBe('inner start, middle start, outer start');
  node.child('middle').getComponent(Listener)!.stops = true;
  stage.input.up(1, 100, 100);
  expect(told()).toBe('inner end, middle end');
});

/**
 * Hiding a node tells the input before any component is disabled. In the other order the Listeners
 * would be gone before they could hear their cancel.
 */
const losses: [string, (node: Node) => void][] = [
  ['the page loses its fingers', () => stage.input.cancelAll()],
  ['the browser takes the finger', () => stage.input.cancel(1)],
  ['the node is hidden', (node) => (node.child('inner').active = false)],
  ['what holds it is hidden', (node) => (node.active = false)],
  ['it is destroyed', (node) => node.destroy()],
];
test.each(losses)('a cancel closes the touch when %s', (_, lose) => {
  const node = frames.show(box('outer', { children: [box('inner', { pos: [0, 0] })] }));
  stage.input.down(1, 100, 100);
  told();
  lose(node);
  expect(told()).toBe('inner cancel, outer cancel');
  // The finger is already forgotten, so lifting it must tell nothing more.
  stage.input.up(1, 100, 100);
  expect([told(), stage.input.count]).toEqual(['', 0]);
});

test('a node that goes while it is touched leaves no open touch above it', () => {
  const node = frames.show(box('outer', { children: [box('inner', { pos: [0, 0] })] }));
  // The finger is cancelled while its touchstart is still on the way up. The cancel raises the
  // finger's turn, which voids the rest of the older event: outer never hears the start, but it
  // does hear the cancel.
  node.child('inner').on('touchstart', () => node.child('inner').destroy());
  stage.input.down(1, 100, 100);
  expect(told().split(', ').at(-1)).toBe('outer cancel');
});

test('who takes a finger over has it alone', () => {
  const node = frames.show(box('outer', { children: [box('inner', { pos: [0, 0] })] }));
  // Cuts the finger's path down to this node and tells touchcancel to the others at once. That is
  // dropped from the log before the finger is lifted, so that only the end is compared.
  node.on('touchmove', (finger: Finger) => finger.takeOver(node));
  stage.input.down(1, 100, 100);
  stage.input.move(1, 110, 100);
  told();
  stage.input.up(1, 110, 100);
  expect(told()).toBe('outer end');
});

/** What the first press changes, and whom the second one reaches at once and after a moment. */
const doubleClicks: [string, (low: Node) => void, string, string][] = [
  ['nothing changes', () => {}, 'low', 'low'],
  ['something comes over it', () => frames.show(box('top')), '', 'top'],
  ['it uncovers something', (low) => low.destroy(), '', 'ground'],
  ['its neighbour moves up', (low) => low.parent!.child('row').setPosition(100, 100), 'row', 'row'],
];
test.each(doubleClicks)('a double click while %s', (_, change, atOnce, later) => {
  // Gives the name of the first node that heard the press, or an empty string if none did.
  const press = () => {
    stage.input.down(1, 100, 100);
    stage.input.up(1, 100, 100);
    return told().split(' ')[0];
  };
  frames.show(box('ground'));
  const low = frames.show(box('low'));
  frames.show(box('row', { pos: [400, 100] }));
  // The change comes after the first press has noted which nodes could be pressed. ground was
  // covered then and top did not exist, so a quick press on either is dropped; row lay open at 400
  // and counts at once.
  low.once('touchend', () => change(low));
  expect(press()).toBe('low');
  expect(press()).toBe(atOnce);
  // Reaching the limit of 0.4 seconds is enough. A dropped press is not noted as the last one, so
  // the wait runs from the press before it.
  frames.step(0.4);
  expect(press()).toBe(later);
});

test('what has just appeared can be pressed at once by a finger from elsewhere', () => {
  frames.show(box('one')).once('touchend', () => frames.show(box('two', { pos: [300, 100] })));
  // The second press follows at once, but 200 units away, far beyond the 24 within which it could
  // be part of a double click.
  for (const x of [100, 300]) {
    stage.input.down(1, x, 100);
    stage.input.up(1, x, 100);
  }
  expect(told()).toBe('one start, one end, two start, two end');
});

/**
 * What the screen feels, in steps: after how many milliseconds, which contact, and where it is now. Without a place it
 * has ended.
 */
const poorScreens = [
  ['a finger felt twice', '0 1 100, 8 2 120, 8 1 110, 0 2 130, 40 2, 9 1', 'start 100, move 110, end 110'],
  ['the second contact goes on', '0 1 100, 8 2 120, 8 1, 8 2 150, 40 2', 'start 100, move 130, end 130'],
  ['the first one stands still', '0 1 100, 8 2 120, 8 2 150, 40 2, 9 1', 'start 100, move 130, end 130'],
  ['two thumbs', '0 1 100, 8 2 150, 40 1, 9 2', 'start 100, start 150, end 100, end 150'],
  ['a number again', '0 1 100, 8 2 120, 9 1, 9 1 300, 9 2, 9 1', 'start 100, start 300, end 100, end 300'],
  ['a lost finger', '0 1 100, 40 1, 25 2 120, 40 2', 'start 100, end 100, again 120, end 120'],
  [
    'lost on its way',
    '0 1 100, 16 1 150, 4 1, 25 2 220, 9 2',
    'start 100, move 150, end 150, again 220, end 220',
  ],
  ['a second touch', '0 1 100, 40 1, 70 2 100, 40 2', 'start 100, end 100, start 100, end 100'],
  ['the other thumb', '0 1 100, 40 1, 25 2 160, 40 2', 'start 100, end 100, start 160, end 160'],
];
test.each(poorScreens)('what touch screens feel: %s', (_, felt, expected) => {
  const heard: string[] = [];
  // Spans 0 to 600, so every place in the table lies on this one node.
  const node = frames.show({ pos: [300, 100], size: [600, 100] });
  for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel']) {
    node.on(type, ({ before, point }: Finger) => {
      // A start with `before` set is a finger that the screen had lost and found again.
      heard.push(`${before && type === 'touchstart' ? 'again' : type.slice(5)} ${point.x}`);
    });
  }
  const { glass } = stage.input;
  const places = new Map<number, number>();
  let time = 0;
  for (const [after, contact, x] of felt.split(', ').map((step) => step.split(' ').map(Number))) {
    // Each step holds the milliseconds since the step before, while glass wants the running time
    // in seconds. "0 1 100, 8 2 120" puts contact 1 at 100 at time 0 and contact 2 at 120 at
    // 0.008.
    time += after / 1000;
    const last = places.get(contact);
    if (x === undefined) glass.up(contact, last!, 100, time);
    else glass[last === undefined ? 'down' : 'move'](contact, x, 100, time);
    // Forgotten, so that the same number counts as a new contact when it comes again.
    if (x === undefined) places.delete(contact);
    else places.set(contact, x);
  }
  expect([heard.join(', '), stage.input.count]).toEqual([expected, 0]);
});

test('a finger that is felt twice presses nothing below what its touch takes away, until it is lifted', () => {
  const { glass } = stage.input;
  frames.show(box('low'));
  const top = frames.show(box('top'));
  top.on('touchstart', () => top.destroy());
  glass.down(1, 100, 100, 0);
  told();
  // Only 10 milliseconds later, this is the same finger felt again. It lies 30 units away, outside
  // the reach of a double click, so that rule alone would let it through to low.
  glass.down(2, 130, 100, 0.01);
  glass.up(1, 100, 100, 0.05);
  glass.up(2, 130, 100, 0.06);
  expect(told()).toBe('');
  glass.down(3, 130, 100, 0.2);
  // The page loses its fingers without a word about each.
  stage.input.cancelAll();
  // Contact 3 was never lifted. cancelAll also clears the glass, otherwise it could still count as
  // down here.
  glass.down(4, 130, 100, 0.3);
  expect(told()).toBe('low start, low cancel, low start');
});
