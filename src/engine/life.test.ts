/*
 * Checks the order in which components hear of their life: when nodes are shown, hidden and
 * destroyed, and when scenes change. Teller writes each hook with the name of its node into a
 * shared log, and told() empties that log as it reads. Through inOnLoad a test acts in the middle
 * of waking, either to switch nodes off or to read what is already settled by then. The later
 * tests use this for alignment, rows and broken text, and the last one covers children that are
 * made only when needed.
 */
import { expect, test } from 'vitest';
import { Component, Layout, type Node, type NodeData, node, part, prefab, stage, use } from '.';
import { testStage } from './testing';

const log: string[] = [];

class Teller extends Component {
  static override id = 'test/Teller';
  inOnLoad = (_node: Node) => {};
  override onLoad() {
    this.tell('load');
    this.inOnLoad(this.node);
  }
  override onEnable() {
    this.tell('enable');
  }
  override start() {
    this.tell('start');
  }
  override update() {
    this.tell('update');
  }
  override onDisable() {
    this.tell('disable');
  }
  override onDestroy() {
    this.tell('destroy');
  }
  tell(what: string) {
    log.push(`${this.node.name} ${what}`);
  }
}

/**
 * Only the parent gets `inOnLoad`; the child's Teller keeps the empty one. Components or children
 * in `more` replace the ones given here.
 */
const family = (more: NodeData = {}, inOnLoad?: (node: Node) => void) =>
  prefab({
    name: 'parent',
    components: [use(Teller, inOnLoad ? { inOnLoad } : {})],
    children: [{ name: 'child', components: [use(Teller)] }],
    ...more,
  });

const told = () => log.splice(0).join(', ');

test('all onLoad run before any onEnable, parents first, before the node is handed back', () => {
  const stage = testStage();
  const root = stage.show(family());
  expect(told()).toBe('parent load, child load, parent enable, child enable');
  stage.step(0.1);
  expect(told()).toBe('parent start, child start, parent update, child update');
  root.active = false;
  expect(told()).toBe('parent disable, child disable');
  stage.step(0.1);
  expect(told()).toBe('');
  // start is not expected again: it came before the first update and is not repeated when a node
  // is shown once more.
  root.active = true;
  stage.step(0.1);
  expect(told()).toBe('parent enable, child enable, parent update, child update');
  root.destroy();
  expect(told()).toBe('parent disable, child disable, parent destroy, child destroy');
});

test('a node that is destroyed again while it ends does so once', () => {
  const root = testStage().show(family());
  told();
  const teller = root.child('child').getComponent(Teller)!;
  // At this moment the root still counts as valid, since a node is marked as gone only after its
  // children. What keeps each onDestroy to one call is that a component is marked before its hook
  // runs.
  teller.onDestroy = () => {
    log.push('child destroy');
    root.destroy();
  };
  root.destroy();
  expect(told()).toBe('parent disable, child disable, parent destroy, child destroy');
});

test('a component that is switched off inside onLoad is not enabled', () => {
  const stage = testStage();
  // onLoad is called only on nodes that are still live, parents first. The child therefore does
  // not even load, and the parent is not enabled.
  stage.show(family({}, (node) => (node.active = false)));
  expect(told()).toBe('parent load');
  stage.show(family({}, (node) => (node.child('child').active = false)));
  expect(told()).toBe('parent load, parent enable');
  const box = stage.show({ name: 'box' });
  // The callback runs before onLoad, so the component already hides its node while it loads.
  box.addComponent(Teller, (teller) => (teller.inOnLoad = (node) => (node.active = false)));
  expect(told(), 'also when it is added later').toBe('box load');
});

test('a scene is changed at the end of the frame, the old one gone before the new one loads; the last call wins', () => {
  const frames = testStage();
  told();
  stage.defineScene('one', () => family({ name: 'one' }));
  stage.defineScene('two', () => family({ name: 'two', children: [] }));
  stage.loadScene('one');
  expect(told()).toBe('');
  frames.step(0.1);
  told();
  stage.loadScene('one');
  // Replaces the call before it, so scene one is not loaded a second time.
  stage.loadScene('two', () => log.push('launched'));
  // Scene one came at the end of the last frame, so its start and first update fall into this one,
  // before it is destroyed.
  frames.step(0.1);
  expect(told()).toBe(
    'one start, child start, one update, child update, ' +
      'one disable, child disable, one destroy, child destroy, two load, two enable, launched',
  );
});

test('a reference to a node that is not there names the place', () => {
  class Holder extends Component {
    static override id = 'test/Holder';
    m_pTeller!: Teller;
  }
  const broken = prefab({ name: 'box', components: [use(Holder, { m_pTeller: part(Teller, 'gone') })] });
  expect(() => testStage().show(broken)).toThrow('box has no gone');
});

test('alignment is settled before onLoad and follows the screen', () => {
  const frames = testStage();
  let seen = 0;
  const side = family({ size: [100, 50], align: { right: 24, top: 10 } }, (node) => (seen = node.x));
  const node = frames.show(side);
  // The box is 100 wide and placed by its centre: 24 from the right edge gives 1280 - 24 - 50 =
  // 1206.
  expect(seen).toBe(1280 - 24 - 50);
  stage.resize(1600, 720);
  expect([node.x, node.y]).toEqual([1600 - 24 - 50, 720 - 10 - 25]);
  // A narrower screen keeps the width of 1280 and grows in height: at a scale of 0.8, 768 pixels
  // are 960 units.
  stage.resize(1024, 768);
  expect([node.x, node.y]).toEqual([1280 - 24 - 50, 960 - 10 - 25]);
  // Here one pixel is two units, so the world is 1600 wide and the margin of 47 pixels takes 94
  // from it.
  stage.resize(800, 360, 47);
  expect(node.x).toBe(1600 - 2 * 47 - 24 - 50);
  told();
});

test('rows are in order and text is broken before any onLoad runs, however the screen stretches them', () => {
  const frames = testStage();
  let seen: number[] = [];
  const cell = (name: string): NodeData => ({ name, size: [100, 50] });
  const text = {
    name: 'text',
    align: { left: 640, right: 440 },
    label: { text: '五个字一行', fontSize: 50, overflow: 'wrap' },
  };
  frames.show(
    family({
      size: [1280, 720],
      components: [
        use(Teller, {
          inOnLoad: (node) => (seen = [node.child('row/1').x, node.child('text').height]),
        }),
      ],
      children: [
        { name: 'row', components: [use(Layout, { spacingX: 20 })], children: [cell('0'), cell('1')] },
        text as NodeData,
      ],
    }),
  );
  // The row is 100 + 20 + 100 = 220 long around its middle, from -110 to 110, which puts the
  // second cell at 60. The text is left 1280 - 640 - 440 = 200 wide, and its height is already
  // that of the broken text.
  expect(seen).toEqual([60, 150]);
  told();
});

test('a row whose parts are filled in when it wakes is in order before the first frame', () => {
  const cell = (name: string): NodeData => ({ name, size: [100, 50] });
  const made = testStage().show(
    family({
      components: [use(Teller, { inOnLoad: (node) => (node.child('row/0').width = 200) })],
      children: [
        { name: 'row', components: [use(Layout, { spacingX: 20 })], children: [cell('0'), cell('1')] },
      ],
    }),
  );
  // Rows are arranged again after the hooks. With the first cell at 200 the row is 320 long, from
  // -160 to 160, so the centres lie at -60 and 110.
  expect([made.child('row/0').x, made.child('row/1').x]).toEqual([-60, 110]);
  told();
});

/** Knows a node and a component below its own. */
class Panel extends Component {
  static override id = 'test/Panel';
  made = false;
  line!: Node;
  row: Component | null = null;
}

test('what is hidden from the start is made when it is first needed, and then is as if it had always been there', () => {
  const panel = (line: string): NodeData => ({
    name: 'panel',
    active: false,
    components: [use(Panel, { made: true, line: node(line), row: part(Panel, 'line/row') })],
    children: [{ name: 'line', children: [{ name: 'row', components: [use(Panel, { line: node('..') })] }] }],
  });
  const shown = (data: NodeData) =>
    testStage()
      .show({ name: 'scene', children: [data] })
      .child('panel');
  const hidden = shown(panel('line'));
  // `born` holds only the children that have been made. Plain values such as `made` are set even
  // while the node is hidden.
  expect([hidden.born.length, hidden.getComponent(Panel)!.made]).toEqual([0, true]);
  // Reading a reference is a need too: the children are made for it although the panel stays
  // hidden.
  expect(hidden.getComponent(Panel)!.line).toBe(hidden.child('line'));
  expect((hidden.getComponent(Panel)!.row as Panel).line).toBe(hidden.child('line'));
  const opened = shown(panel('line'));
  opened.active = true;
  expect([opened.born.length, Object.keys(opened.getComponent(Panel)!).includes('line')]).toEqual([1, true]);
  // A wrong path shows only when the panel is opened, as nothing below it is looked up before.
  expect(() => (shown(panel('gone')).active = true)).toThrow('scene/panel has no gone');
});
