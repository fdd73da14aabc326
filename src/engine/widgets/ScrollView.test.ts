/*
 * Drives a ScrollView with simulated touches, wheel turns and frames, and checks its offset, its
 * calls to the end receiver, and which rows are clicked or visible. Before each test a fresh stage
 * gets the ten-row list, and show() refills root, view and clicked, which the tests share. A test
 * that needs another tree destroys that first one and shows its own.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, type Node, type NodeData, node, ScrollView, stage, to, use } from '..';
import { testStage } from '../testing';

class List extends Component {
  static override id = 'test/List';
  heard: string[] = [];
  OnScroll() {
    this.heard.push('scroll');
  }
  OnEnd(_list: ScrollView, data: string) {
    this.heard.push(data);
  }
}

/** Ten rows of 100, of which three can be seen; each row is a button. */
const list = (rows = 10): NodeData => ({
  name: 'list',
  pos: [640, 360],
  size: [400, 300],
  components: [
    use(List),
    use(ScrollView, {
      content: node('view/content'),
      scroll: to(List, 'OnScroll'),
      end: to(List, 'OnEnd', 'more'),
    }),
  ],
  children: [
    {
      name: 'view',
      size: [400, 300],
      clip: true,
      children: [
        {
          name: 'content',
          anchor: [0.5, 1],
          size: [400, rows * 100],
          children: Array.from({ length: rows }, (_, i) => ({
            name: `row${i}`,
            pos: [0, -50 - i * 100] as const,
            size: [400, 100] as const,
            button: {},
          })),
        },
      ],
    },
  ],
});

let frames: ReturnType<typeof testStage>;
let root: Node;
let view: ScrollView;
let clicked: string[];
/**
 * Counts from the moment the tree was shown, so the expected numbers within one test add up.
 */
const ends = () => root.getComponent(List)!.heard.filter((one) => one === 'more').length;
const show = (data: NodeData) => {
  root = frames.show(data);
  view = root.getComponent(ScrollView)!;
  clicked = [];
  for (const row of view.content.children) row.on('click', () => clicked.push(row.name));
};
beforeEach(() => {
  frames = testStage();
  show(list());
});

// The first move of 5 stays below the threshold of 12 and is not made up for later: only 35 and 50
// count, which gives 85.
test('it begins at the top and moves with the finger, and the row below the finger is not pressed', () => {
  expect([view.offset, view.room]).toEqual([0, 700]);
  stage.input.down(1, 640, 360);
  stage.input.move(1, 640, 365);
  expect(view.offset).toBe(0);
  stage.input.move(1, 640, 400);
  stage.input.move(1, 640, 450);
  expect(view.offset).toBe(85);
  stage.input.up(1, 640, 450);
  expect(clicked).toEqual([]);
  frames.tap('list/view/content/row2');
  expect(clicked).toEqual(['row2']);
});

test('rows cut off by the view are not touched', () => {
  expect(() => frames.tap('list/view/content/row5')).toThrow('takes no touch');
});

// The tap finds the list still moving, so the list takes the finger over and no row is clicked.
// With the speed at 0, tick then unschedules itself, which leaves no timers.
test('a thrown list runs on and stops at a touch, which presses nothing', () => {
  frames.drag('list', 0, 60);
  const left = view.offset;
  frames.run(0.2);
  expect(view.offset).toBeGreaterThan(left + 50);
  frames.tap('list');
  const caught = view.offset;
  frames.run(1);
  expect([view.offset, clicked, frames.counts().timers]).toEqual([caught, [], 0]);
});

// Halfway in time the eased travel is at 0.75 * 700 = 525. The drag cannot move the list past 700,
// but a new touch forgets the last arrival, so the end is told again. Growing to 1500 makes the
// room 1200, and 700 is no longer the end.
test('the end is told once at each arrival', () => {
  view.scrollTo(1, 0.5);
  frames.run(0.25);
  expect(ends()).toBe(0);
  frames.run(1);
  expect([view.offset, ends()]).toEqual([700, 1]);
  frames.drag('list', 0, 100);
  frames.run(1);
  expect(ends()).toBe(2);
  view.content.height = 1500;
  expect(view.offset).toBe(700);
  view.scrollTo(1);
  expect(ends()).toBe(3);
});

// Two rows need 200 of 300, so the room is 0. Only a pull towards the end counts as an arrival,
// though the offset stays 0.
test('a list that fits asks for more when it is pulled up, once a pull', () => {
  root.destroy();
  show(list(2));
  frames.drag('list', 0, -100);
  expect(ends()).toBe(0);
  frames.drag('list', 0, 100);
  frames.run(1);
  expect([ends(), view.offset]).toEqual([1, 0]);
});

test('a list that becomes shorter stays in sight', () => {
  view.scrollTo(1);
  view.content.height = 400;
  expect(view.offset).toBe(100);
});

test('a wheel scrolls the list below the mouse', () => {
  stage.input.wheel({ x: 640, y: 360 }, 0, 120);
  expect(view.offset).toBe(120);
});

test('inside a list that goes sideways, each takes the fingers that go its way', () => {
  root.destroy();
  const rows = list();
  const wide: NodeData = {
    name: 'content',
    anchor: [0, 0.5],
    size: [800, 300],
    children: [{ ...rows, pos: [200, 0] }],
  };
  const pages = frames.show({
    name: 'pages',
    pos: [640, 360],
    size: [400, 300],
    components: [use(ScrollView, { content: node('view/content'), sideways: true })],
    children: [{ name: 'view', size: [400, 300], clip: true, children: [wide] }],
  });
  const outer = pages.getComponent(ScrollView)!;
  const inner = pages.child('view/content/list').getComponent(ScrollView)!;
  frames.drag('pages', 4, 100);
  expect([outer.offset, inner.offset > 50]).toEqual([0, true]);
  // The thrown inner list has to rest first: while moving, it would seize the next finger
  // whichever way that goes.
  frames.run(3);
  const before = inner.offset;
  frames.drag('pages', -100, 4);
  expect([outer.offset > 50, inner.offset]).toEqual([true, before]);
});

// Rows within 100 of the view are shown too, so row 3, which starts at 300, is visible and row 4,
// at 400, is not. Visibility changes in update, hence a step after each scroll.
test('rows out of sight are not drawn, wherever they are put, and a row that the screen hid stays hidden', () => {
  const rows = view.content.children;
  const seen = () => rows.flatMap((row, i) => (row.visible ? [i] : []));
  frames.step(1 / 60);
  expect(seen()).toEqual([0, 1, 2, 3]);
  rows[1].visible = false;
  rows[9].y = rows[0].y;
  view.scrollTo(1);
  frames.step(1 / 60);
  expect(seen()).toEqual([6, 7, 8]);
  view.scrollTo(0);
  frames.step(1 / 60);
  expect(seen()).toEqual([0, 2, 3, 9]);
});
