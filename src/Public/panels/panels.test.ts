/*
 * Tests the panels' building blocks through touches, drags and a clock that the tests move on by
 * hand. Each test gets a new stage. `Talk` is a small layer that joins tabs, pages and a list, and
 * the drawer tests open it through `openTalk`; the list tests fill a `RowList` with rows that
 * count their loading. Platform, user data and room data are shared by the whole program, so a
 * test that changes them puts them back.
 */
import { beforeEach, expect, test } from 'vitest';
import { titledPanel } from '../../art/nodes';
import { g_the_global_data } from '../../base/class_global_data';
import { tagUserData } from '../../base/GlobalDef';
import { fill } from '../../base/record';
import { g_the_game_room } from '../../base/room/class_game_room';
import { backKey } from '../../base/screen/backKey';
import { Component, type Node, type NodeData, node, stage as page, type Toggle, to, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { runOn } from '../../platform/profile';
import { Popup } from '../Popup';
import { drawerTabs } from './frames';
import { PagedLayer } from './PagedLayer';
import { PagedRows, SVPageData } from './PagedRows';
import { PageTabs } from './PageTabs';
import { PlayerPicture, playerPicture } from './PlayerPicture';
import { RowList, rowList } from './RowList';
import { drawer, slidePanel } from './slides';

let stage: ReturnType<typeof testStage>;
beforeEach(() => {
  stage = testStage();
});

class Talk extends PagedLayer {
  static override id = 'test/Talk';
  heard: string[] = [];

  close() {
    this.part(Popup).close();
  }

  /**
   * Gets the tab's name as `data`. The page changes only if `PageTabs` accepts the choice, so the
   * call that a repeated touch causes can be turned down there.
   */
  select(tab: Toggle, data: string) {
    this.heard.push(data);
    if (this.part(PageTabs, 'panel/tabs').choose(tab)) this.SwitchPage(Number(data));
  }
}

/**
 * The name is also the handler's argument: tab '2' ends in `SwitchPage(2)`, so pages must be added
 * under these numbers.
 */
const tabs = ['1', '2', '3'].map((name) => ({ name, words: name, check: to(Talk, 'select', name) }));
const content = [
  drawerTabs(tabs, { align: { top: 20 } }),
  { name: 'pages' },
  rowList([400, 200], { pos: [0, -200] }),
];
const paper: Parameters<typeof titledPanel>[1] = { name: 'panel', size: [424, 600], children: content };
/**
 * `panel/pages` is looked up from the layer's node, so both the drawer and the titled panel have
 * to be named `panel`.
 */
const slide = { beside: to(Talk, 'close'), components: [use(Talk, { pages: node('panel/pages') })] };
const talk = drawer('talk', content, slide);

/**
 * Runs 0.2 after opening, so that the panel has arrived before a test touches or measures it.
 */
function openTalk(data = talk) {
  const layer = stage.show(data).getComponent(Talk)!;
  layer.part(Popup).open();
  stage.run(0.2);
  return layer;
}

test('the tab of the open page looks chosen, however often it is touched', () => {
  const layer = openTalk();
  const pages = [1, 2].map((id) => {
    const made = stage.show({ name: `page ${id}` });
    layer.AddPage(id, made);
    return made;
  });
  const marked = () =>
    tabs.filter(({ name }) => layer.child(`panel/tabs/${name}/mark`).active).map(({ name }) => name);
  const shown = () => pages.filter(({ active }) => active).map(({ name }) => name);
  stage.tap('talk/panel/tabs/1');
  stage.tap('talk/panel/tabs/2');
  expect([marked(), shown()]).toEqual([['2'], ['page 2']]);
  stage.tap('talk/panel/tabs/2');
  expect([marked(), shown()]).toEqual([['2'], ['page 2']]);
  // No page was added under 3: the tab is marked all the same, and page 2 must go although nothing
  // takes its place.
  stage.tap('talk/panel/tabs/3');
  expect([marked(), shown()]).toEqual([['3'], []]);
  stage.tap('talk/panel/tabs/1');
  expect([marked(), shown()]).toEqual([['1'], ['page 1']]);
});

test('a page opens by its name, too, and its tab looks chosen then', () => {
  const layer = openTalk();
  layer.AddPage(2, stage.show({ name: 'page 2', active: false }));
  const tabs = layer.part(PageTabs, 'panel/tabs');
  // `open` tells whether there is a tab of that name; '4' has none.
  expect([tabs.open('2'), tabs.open('4')]).toEqual([true, false]);
  const mark = (name: string) => layer.child(`panel/tabs/${name}/mark`).active;
  expect([layer.m_mapPages.find(2)!.active, mark('2'), mark('1')]).toEqual([true, true, false]);
});

test.each([
  ['a touch beside it', () => stage.tap('talk')],
  ['its knob', () => stage.tap('talk/panel/close')],
  ['the back key', () => backKey.press()],
])('a drawer is closed by %s, not by one on its paper', (_, close) => {
  const layer = openTalk();
  stage.tap('talk/panel/paper');
  expect(layer.part(Popup).isOpen).toBe(true);
  close();
  // The node stays active while the panel leaves, so the clock has to move on before this check.
  stage.run(0.21);
  expect(layer.node.active).toBe(false);
});

test.each([
  ['drawer', 'browser', talk],
  ['drawer', 'minigame', talk],
  ['panel', 'browser', slidePanel('talk', titledPanel('聊天', paper), slide)],
] as const)('no touch on a %s closes it, also on its lists, in the %s', (_, platform, data) => {
  runOn(platform);
  const layer = openTalk(data);
  // Set back as soon as the layer stands, so that the platform does not leak into later tests.
  runOn('browser');
  for (const path of ['panel', 'panel/title']) {
    // A panel without a title gets an empty box here, and the loops then touch nothing.
    const { x, y, width, height } = layer.node.find(path)?.worldBox ?? { x: 0, y: 0, width: 0, height: 0 };
    // Touches a grid of points 40 apart, starting 10 inside the corner. A box of 424 by 600 gets
    // 11 columns and 15 rows.
    for (let right = 10; right < width; right += 40) {
      for (let up = 10; up < height; up += 40) {
        page.input.down(1, x + right, y + up);
        page.input.up(1, x + right, y + up);
      }
    }
  }
  expect(layer.part(Popup).isOpen).toBe(true);
});

test('a thumb that rested beside a panel may be lifted, and meanwhile the other hand can close it', () => {
  const layer = openTalk();
  const { input } = page;
  const isOpenAfter = (finger: number, time: number) => {
    input.up(finger, 40, 300, time);
    return layer.part(Popup).isOpen;
  };
  // Held for 1.1, this touch is a resting thumb and not a tap, so lifting it leaves the panel
  // open.
  input.down(1, 40, 300, 0);
  expect(isOpenAfter(1, 1.1)).toBe(true);
  // A poor screen loses it again and again.
  for (const [start, end] of [
    [2, 3.1],
    [3.12, 3.3],
    [3.32, 3.5],
  ]) {
    // Goes in through `glass`, where contact is lost for 0.02 at a time. The later pieces last
    // only 0.18 and would close the panel if each counted as a touch of its own.
    input.glass.down(1, 40, 300, start);
    input.glass.up(1, 40, 300, end);
  }
  expect(layer.part(Popup).isOpen).toBe(true);
  input.down(1, 40, 300, 5);
  input.down(2, 40, 600, 6.1);
  // The first frame after the page was hidden.
  stage.step(60);
  // The second finger was down for 0.1 by the times of its touches. The frame of 60 must not make
  // it a long one, nor may the first finger, still resting, hold it back.
  expect(isOpenAfter(2, 6.2)).toBe(false);
});

test('a drawer comes from the edge of the screen that there is, in the mini game from the other one', () => {
  const layer = openTalk();
  const panel = layer.child('panel');
  // The room left and right of the panel. On a screen of 1280 that is 1280 - 424 - 24 = 832 and
  // 24; on one of 1600 the left room grows to 1152.
  const gap = () => [panel.worldBox.x, page.width - panel.worldBox.x - panel.width].map(Math.round);
  expect(gap()).toEqual([832, 24]);
  page.resize(1600, 720);
  stage.run(0.3);
  expect(gap()).toEqual([1152, 24]);
  // The screen shrinks after the drawer was told to close; the next opening must go by the new
  // width and not by the remembered place.
  layer.close();
  page.resize(1280, 720);
  stage.run(1);
  layer.part(Popup).open();
  stage.run(0.2);
  expect(gap()).toEqual([832, 24]);
  runOn('minigame');
  const mirrored = openTalk().child('panel');
  runOn('browser');
  expect(mirrored.worldBox.x).toBe(24);
});

/**
 * With the list's gap of 8, a row of 92 takes up 100, so row i starts at 100 * i.
 */
const row = (height = 92): NodeData => ({ size: [400, height], components: [use(Row)] });

let loaded = 0;
class Row extends Component {
  static override id = 'test/Row';
  override onLoad() {
    loaded++;
  }
}

function showList() {
  loaded = 0;
  return stage.show(rowList([400, 500], { name: 'list' })).getComponent(RowList)!;
}

/**
 * Made inactive, since an active row would load at once and spoil the count in `loaded`.
 */
const make = (count: number) => Array.from({ length: count }, () => stage.show({ ...row(), active: false }));
const places = (list: RowList, rows: Node[]) => rows.map((one) => list.rows.indexOf(one));

test('of a long list only the rows in sight are shown, and nothing else has even loaded', () => {
  const list = showList();
  const rows = make(200);
  list.add(rows);
  const shown = () => rows.flatMap(({ active }, i) => (active ? i : []));
  // Rows show up to 100 beyond the 500 in view. Row 5 starts at 500 and is shown; row 6 starts at
  // 600, which is no longer below the limit.
  expect(shown()).toEqual([0, 1, 2, 3, 4, 5]);
  expect(loaded).toBe(6);
  stage.drag('list', 0, 300);
  expect(Math.min(...shown())).toBeGreaterThan(0);
  list.view.scrollTo(1);
  expect(shown().at(-1)).toBe(199);
  // No gap follows the last row: its foot meets the list's lower edge.
  expect(list.rows.at(-1)!.worldBox.y).toBeCloseTo(list.node.worldBox.y);
  for (const one of rows.slice(2)) list.remove(one);
  // The two rows left are 192 high and fit into the view, so the offset must fall back to 0.
  expect([list.rows.map(({ active }) => active), list.view.offset]).toEqual([[true, true], 0]);
});

test('rows follow each other without gaps when one comes first, grows, or the order changes', () => {
  const list = showList();
  const [one, two, three] = make(3);
  list.add([one, two]);
  list.add([three], 0);
  expect(places(list, [one, two, three])).toEqual([1, 2, 0]);
  // Nobody tells the list: the row's 'size' event makes it lay the rows out again.
  three.height = 192;
  const gap = (above: Node, below: Node) => above.worldBox.y - (below.worldBox.y + below.worldBox.height);
  expect([gap(three, one), gap(one, two)]).toEqual([8, 8]);
  list.sort((a, b) => [one, two, three].indexOf(a) - [one, two, three].indexOf(b));
  expect([gap(one, two), gap(two, three)]).toEqual([8, 8]);
});

test('pages are asked for near the end, one at a time, and only their own answer counts', () => {
  const list = showList();
  const asked: number[] = [];
  const ask = (page: number) => void asked.push(page);
  const pages = new PagedRows(list, new SVPageData(), { size: 10, ask });
  const answer = (page: number, count = 10) =>
    pages.take({ page, all: 25, entries: Array(count).fill(0) }, () => make(1)[0]);
  pages.start();
  // Page 1 was not asked for yet, so this answer is dropped; only page 0 brings rows.
  answer(1);
  answer(0);
  // A second answer to the same question comes when the panel was opened twice; it begins anew.
  answer(0);
  expect([list.rows.length, asked]).toEqual([10, [0]]);

  list.view.scrollTo(0.98);
  // Ten rows are 992 high, which leaves 492 to scroll. The offset should stay near this value when
  // page 1 makes the content longer, instead of keeping its share of the way.
  const stood = list.view.offset;
  list.view.scrollTo(1);
  list.view.scrollTo(0.99);
  expect([asked, pages.state.isprocessing]).toEqual([[0, 1], true]);
  answer(1);
  answer(1);
  expect([list.rows.length, asked]).toEqual([20, [0, 1]]);
  // What was the end is still in sight: there the new rows begin.
  expect(Math.abs(list.view.offset - stood)).toBeLessThan(20);

  list.view.scrollTo(1);
  // Gives the open question up without an answer, so the next scroll may ask for page 2 again;
  // hence the 2 stands twice in `asked`.
  pages.giveUp();
  list.view.scrollTo(0.99);
  expect(asked).toEqual([0, 1, 2, 2]);
  answer(2, 5);
  list.view.scrollTo(1);
  // 10 + 10 + 5 rows make up the 25 that exist, so reaching the end asks for nothing more.
  expect([list.rows.length, asked]).toEqual([25, [0, 1, 2, 2]]);
});

test('a player who never chose a picture has the same one on a card and at the table, or in the lobby', () => {
  const picture = stage.show(playerPicture(60, {})).getComponent(PlayerPicture)!;
  const shown = (userid: number, sex?: number) => {
    picture.show({ userid, faceid: 0, right: 0, sex });
    return picture.face.picture?.name;
  };
  // With the sex given, these two are the measure for the calls below, which leave it out and must
  // find it by the user's id.
  const [woman, man] = [shown(1, 0), shown(1, 1)];
  // User 7 is now the player, whose sex comes from their own data; 1000 and 1001 are found in the
  // game room.
  Object.assign(g_the_global_data._the_user_data, { _int_user_id: 7, _int_sex: 0 });
  for (const cbGender of [0, 1])
    g_the_game_room._map_user_data.add(1000 + cbGender, fill(tagUserData, { cbGender }));
  expect([7, 1000, 1001].map((user) => shown(user))).toEqual([woman, woman, man]);
  g_the_global_data._the_user_data.reset();
  g_the_game_room._map_user_data.clear();
});
