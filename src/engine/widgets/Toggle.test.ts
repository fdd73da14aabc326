/*
 * Taps and sets toggles, alone and in a ToggleGroup, and compares the order of handler calls with
 * what the handlers saw. Tabs sits on the root and writes down each call, show() builds the tree
 * with or without a group, and heard() hands out the entries and empties the list.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, instantiate, type Node, type NodeData, node, Toggle, ToggleGroup, to, use } from '..';
import { testStage } from '../testing';

class Tabs extends Component {
  static override id = 'test/Tabs';
  heard: string[] = [];
  OnCheck(toggle: Toggle) {
    // Read during the call, so an entry shows whether the whole group had already changed by then.
    const chosen = this.node.getComponentsBelow(Toggle).filter((one) => one.isChecked);
    this.heard.push(`${toggle.node.name} ${toggle.isChecked} (${chosen.map((one) => one.node.name)})`);
  }
  OnClick(toggle: Toggle, data: string) {
    this.heard.push(`${toggle.node.name} ${data}`);
  }
}

const tab = (name: string, x: number, isChecked = false): NodeData => ({
  name,
  pos: [x, 0],
  size: [100, 44],
  components: [
    use(Toggle, {
      isChecked,
      checkMark: node('mark'),
      check: to(Tabs, 'OnCheck'),
      click: to(Tabs, 'OnClick', 'click'),
    }),
  ],
  children: [{ name: 'mark' }],
});

let frames: ReturnType<typeof testStage>;
let root: Node;
const toggle = (name: string) => root.child(name).getComponent(Toggle)!;
/**
 * Emptying the list lets each check see just the calls since the previous one.
 */
const heard = () => root.getComponent(Tabs)!.heard.splice(0);
const show = (group: boolean, ...children: NodeData[]) => {
  const components = group ? [use(Tabs), use(ToggleGroup)] : [use(Tabs)];
  root = frames.show({ name: 'tabs', pos: [640, 360], components, children });
};
beforeEach(() => {
  frames = testStage();
});

test('check is told at each real change, by code too; click by touch alone', () => {
  show(false, tab('sound', 0));
  frames.tap('tabs/sound');
  expect(heard()).toEqual(['sound true (sound)', 'sound click']);
  toggle('sound').isChecked = true;
  expect(heard()).toEqual([]);
  toggle('sound').isChecked = false;
  expect(heard()).toEqual(['sound false ()']);
});

// Both toggles flip before either is told, so the call for gold already finds friend alone chosen.
// Inside a group, unchecking the chosen toggle is refused, by tap or by code.
test('a group always has one chosen; handlers find it whole, and a tap on the chosen one is only a click', () => {
  show(true, tab('gold', -100, true), tab('friend', 0), tab('match', 100));
  expect(heard()).toEqual([]);
  frames.tap('tabs/friend');
  expect(heard()).toEqual(['gold false (friend)', 'friend true (friend)', 'friend click']);
  frames.tap('tabs/friend');
  expect(heard()).toEqual(['friend click']);
  toggle('friend').isChecked = false;
  expect([toggle('friend').isChecked, heard()]).toEqual([true, []]);
});

test('without a choice in the layout a group takes the first toggle and calls no handler', () => {
  show(true, tab('gold', -100), tab('friend', 0));
  expect([toggle('gold').isChecked, root.child('gold/mark').active, heard()]).toEqual([true, true, []]);
});

// The first toggle added is chosen silently on load. When match arrives already checked, gold is
// flipped and told, but match itself has not changed and so reports nothing.
test('a group that is filled by code has one chosen too', () => {
  show(true);
  for (const name of ['gold', 'friend']) root.addChild(instantiate(tab(name, 0)));
  root.addChild(instantiate(tab('match', 0, true)));
  expect(heard()).toEqual(['gold false (match)']);
});

test('the check mark follows the state, and can be shown apart from it', () => {
  show(false, tab('row', 0, true));
  const mark = root.child('row/mark');
  expect(mark.active).toBe(true);
  mark.active = false;
  expect([toggle('row').isChecked, heard()]).toEqual([true, []]);
  // Setting true straight away would be no change and leave the mark hidden; going through false
  // makes the state flip, which sets the mark again.
  toggle('row').isChecked = false;
  toggle('row').isChecked = true;
  expect(mark.active).toBe(true);
});
