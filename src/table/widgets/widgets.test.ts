/*
 * Tests the parts that tables share: the rule for point tables, the audio, the tool bar, the
 * buttons and the plate in the corner. Most tests show a small scene on the test stage, act on it
 * and read the nodes or the recorded calls. The room data, the audio component and the listeners
 * for sounds outlive a single test, so they are set or released around each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_the_global_data } from '../../base/class_global_data';
import { FRIEND_STATION } from '../../base/lobby_define';
import { g_the_game_room } from '../../base/room/class_game_room';
import { backKey } from '../../base/screen/backKey';
import { Component, heard, Label, soundClip, sounds, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { wholeScreen } from '../../Public/popupNodes';
import { isPointTable } from '../rooms';
import { usualNodes } from '../TableTraits';
import { TestTable, testTable } from '../testing';
import { TableTools } from './buttons/TableTools';
import { tableButtons } from './buttons/tableButtons';
import { toolbarNode } from './buttons/toolbarNode';
import { roomCorner } from './corner/roomCorner';
import { tableAudio } from './sounds/tableAudio';

/**
 * The first is a value of `_int_station`, the second of `_int_room_mode`.
 */
const [gold, match] = [1, 5];

// Each row gives the room, the fee type, and the answers without an argument and with `false`. The
// two answers differ just for the match.
test.each([
  ['a gold room', { _int_station: gold }, 1, [false, false]],
  ['friends who play for points', { _int_station: FRIEND_STATION }, 1, [true, true]],
  ['friends who play for gold', { _int_station: FRIEND_STATION }, 2, [false, false]],
  ['a match for points', { _int_station: gold, _int_room_mode: match }, 1, [true, false]],
])('%s', (_, room, nFeeType, expected) => {
  // The room data is shared by all rows, so the mode goes back to 0 unless the row brings its own.
  Object.assign(g_the_game_room._the_room_data, { _int_room_mode: 0, ...room });
  Object.assign(g_the_game_room._the_table_info2, { nFeeType });
  expect([isPointTable(), isPointTable(false)]).toEqual(expected);
});

/**
 * The table's name "btn" leads to the slot `click`. There is no "timer" here, which the music test
 * relies on.
 */
class Sounds extends tableAudio('Canvas/sounds', { btn: 'click' }) {
  static override id = 'test/Sounds';
}
let begun: string[] = [];
const note = (path: string, volume: number) => begun.push(`${path} ${volume}`);

beforeEach(() => {
  begun = [];
  heard.on('sound', note);
});
// `freeAudios` also drops the static reference to the component, which would otherwise still point
// into the scene of an earlier test. Without a component it does nothing.
afterEach(() => {
  Sounds.freeAudios();
  heard.off('sound', note);
});

test('the music goes on when its volume changes, and begins again after silence', () => {
  const clips = { click: soundClip('click'), talk_woman: [soundClip('hello'), soundClip('bye')] };
  const music = [soundClip('music')];
  // A new volume has no effect on running music until `playBgMusic` is called again.
  const setVolume = (_float_music_volume: number) => {
    Object.assign(g_the_global_data, { _float_music_volume, _float_effects_volume: 1 });
    Sounds.playBgMusic();
  };
  testStage().show({
    name: 'Canvas',
    children: [{ name: 'sounds', components: [use(Sounds, { clips, bg_music: music })] }],
  });
  // Before `init` there is no component to play with, so this click must leave no trace in
  // `begun`.
  Sounds.playBtnClick();
  Sounds.init();
  // 0.5 starts the tune. 0.8 finds the same tune running and just changes its volume, so no second
  // start is noted. 0 stops it and starts nothing.
  for (const volume of [0.5, 0.8, 0]) setVolume(volume);
  expect([begun, sounds.playing]).toEqual([['music 0.5'], []]);
  // The stop has cleared the id of the music, so the tune starts afresh and is noted again.
  setVolume(0.3);
  Sounds.playBtnClick();
  // Silent, because "timer" has no slot. The next call plays "bye": gender 0 means the woman's
  // slot, and phrase 1 is its second clip.
  Sounds.playSecond();
  Sounds.PlayTalkEffect(0, 1, false);
  expect(begun.slice(1)).toEqual(['music 0.3', 'click 1', 'bye 1']);
});

class Scene extends Component {
  static override id = 'test/Scene';
  calls: string[] = [];
  obey(_button: Component, command: string) {
    this.calls.push(command);
  }
}

class Tools extends TableTools {
  static override id = 'test/Tools';
}

test('after use the tool bar is out of the way again', () => {
  const stage = testStage();
  const children = [...testTable.children!, toolbarNode(Tools, ['set', 'left'])];
  const scene = stage.show({ ...testTable, children });
  // The mock keeps the table from really leaving and counts the calls.
  const leave = vi.spyOn(scene.getComponent(TestTable)!, 'LeaveGame').mockReturnValue();
  const bar = scene.child('ToolbarLayer/bar');
  stage.tap('Canvas/ToolbarLayer/ButtonToolbar/button');
  stage.run(1);
  expect([bar.active, bar.children.map(({ name }) => name)]).toEqual([true, ['ButtonSet', 'ButtonLeft']]);
  stage.tap('Canvas/ToolbarLayer/bar/ButtonLeft');
  stage.run(1);
  expect([bar.active, leave.mock.calls.length]).toEqual([false, 1]);
  // A bar closed by one of its buttons must no longer answer the back key.
  expect(backKey.press()).toBe(false);

  stage.tap('Canvas/ToolbarLayer/ButtonToolbar/button');
  // The first press closes the bar. The second comes before any time has passed and already finds
  // nothing to close.
  expect([backKey.press(), backKey.press()]).toEqual([true, false]);
  stage.run(1);
  expect(bar.active).toBe(false);
});

test('buttons stand where the scene looks for them, and only those that have a place', () => {
  const stage = testStage();
  const click = (command: string) => ({ owner: Scene, method: 'obey', data: command });
  // Just two buttons get a place. `onlookersPoint` is found as well, since it comes along with the
  // button for onlookers.
  const places = { ready: { pos: [0, 0] }, onlookers: { align: { left: 35, top: 20 } } } as const;
  // The last argument replaces the command of the onlookers' button, while the ready button keeps
  // its usual one.
  const children = tableButtons(click, usualNodes, places, { onlookers: 'look' });
  const scene = stage.show({ name: 'Canvas', align: wholeScreen, components: [use(Scene)], children });
  const found = Object.entries(usualNodes).flatMap(([name, path]) => (scene.find(path) ? name : []));
  expect(found).toEqual(['ready', 'onlookers', 'onlookersPoint']);
  for (const path of [usualNodes.ready, usualNodes.onlookers]) stage.tap(`Canvas/${path}`);
  expect(scene.getComponent(Scene)!.calls).toEqual(['准备', 'look']);
});

test('the plate in the corner grows with its line', () => {
  const children = roomCorner(usualNodes, { plate: 'growing' });
  const scene = testStage().show({ name: 'Canvas', align: wholeScreen, children });
  const line = scene.child(usualNodes.rules!).getComponent(Label)!;
  // One label takes both texts in turn, and the width is read without running the stage, so the
  // plate must have followed by then.
  const widths = ['房号612345', '双剑好友场, 共8局/第3局,房号612345'].map((text) => {
    line.text = text;
    return scene.child('plate').width;
  });
  expect(widths[0]).toBe(252);
  expect(widths[1]).toBeGreaterThan(line.node.width);
});
