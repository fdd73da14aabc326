/*
 * Checks the tree of nodes through small prefabs: how places turn into world coordinates and back,
 * how brothers are ordered, and how components are looked up.
 */
import { expect, test } from 'vitest';
import { Component, type NodeData, use } from '.';
import { testStage } from './testing';

/**
 * With its anchor at 0, 0 the origin is the lower left corner, which makes 40, 20 the upper right
 * one.
 */
const child: NodeData = { name: 'child', pos: [100, 0], size: [40, 20], anchor: [0, 0] };
/**
 * Under a parent turned by 90 the child's offset 100, 0 becomes 0, 100, so its origin lands at
 * 500, 400.
 */
const inside = (more: NodeData): NodeData => ({ pos: [500, 300], children: [child], ...more });

/** Where the child's origin and its upper right corner are in the world, and the box around it there. */
test.each<[string, NodeData, number[], number[], number[]]>([
  ['moved', inside({}), [600, 300], [640, 320], [600, 300, 40, 20]],
  [
    'anchored elsewhere',
    inside({ size: [200, 200], anchor: [1, 0] }),
    [600, 300],
    [640, 320],
    [600, 300, 40, 20],
  ],
  ['scaled', inside({ scale: [2, 0.5] }), [700, 300], [780, 310], [700, 300, 80, 10]],
  ['mirrored', inside({ scale: [-1, 1] }), [400, 300], [360, 320], [360, 300, 40, 20]],
  ['turned', inside({ rotation: 90 }), [500, 400], [480, 440], [480, 400, 20, 40]],
  [
    'turned in a scaled one',
    { scale: 2, children: [inside({ rotation: 180 })] },
    [800, 600],
    [720, 560],
    [720, 560, 80, 40],
  ],
])('places below a node that is %s', (_, data, origin, corner, box) => {
  const top = testStage().show(data);
  // In the row with two parents the shown node is the scaled one, and the child lies a level
  // deeper.
  const node = (top.find('child') ?? top.children[0].find('child'))!;
  // The third takes the expected corner back into the node, so it must give 40, 20 in each row.
  const found = [node.toWorld(), node.toWorld(40, 20), node.fromWorld(corner[0], corner[1]), node.worldBox];
  const numbers = found.map((one) => Object.values(one).map((value) => Math.round(value)));
  expect(numbers).toEqual([origin, corner, [40, 20], box]);
});

test('brothers stand by z-order and then by age, whatever was changed in between', () => {
  const root = testStage().show({ children: ['a', 'b', 'c', 'd'].map((name) => ({ name })) });
  const order = () => root.children.map(({ name }) => name).join('');
  root.child('a').zIndex = 1;
  root.child('d').zIndex = -1;
  expect([order(), root.child('d').zIndex]).toEqual(['dbca', -1]);
  root.child('a').zIndex = 0;
  root.child('d').zIndex = 0;
  // With equal z-order age decides again; the order "dbca" from before leaves no trace.
  expect(order()).toBe('abcd');
});

test('components are known by their module, and no two by one name', () => {
  // All these classes share one name, so only the id can tell them apart.
  const named = (id: string) =>
    class ToolbarLayer extends Component {
      static override id = id;
    };
  const [one, other, twin] = [named('test/One'), named('test/Other'), named('test/One')];
  const root = testStage().show({ components: [use(other), use(one)] });
  expect(root.getComponent('test/One')).toBe(root.getComponent(one));
  // `twin` has the id of `one` but is another class, and that is refused.
  expect(() => root.addComponent(twin)).toThrow('Two components are called test/One');
});
