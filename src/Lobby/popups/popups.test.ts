/*
 * Tests the update notice, the lobby's menu and the broadcast strip on a stage whose time moves
 * only by stage.run. Popups need such a run after a press before they count as closed. The strip's
 * tests go through the global broadcast data as well, because a new strip takes its first line
 * from what was said earlier.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { numeric, textOn } from '../../art';
import { colour } from '../../art/colours';
import { g_the_global_data } from '../../base/class_global_data';
import { struct_broadcast_data } from '../../base/globalData/lobbyRecords';
import { fill } from '../../base/record';
import { Component, Label, to, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { app } from '../../platform/app';
import { Broadcast } from '../bars/Broadcast';
import { broadcast } from '../bars/Broadcast.prefab';
import { MoreLayer } from './MoreLayer';
import { moreLayer } from './MoreLayer.prefab';
import { UpdateLayer } from './UpdateLayer';
import { updateLayer } from './UpdateLayer.prefab';

let stage: ReturnType<typeof testStage>;
beforeEach(() => {
  stage = testStage();
});

test('an update that the servers demand cannot be put off', () => {
  // Outside the apps, OnClickNow loads the page again, which a test must not really do.
  const reload = vi.spyOn(app, 'reload').mockImplementation(() => {});
  const layer = stage.show(updateLayer).getComponent(UpdateLayer)!;
  layer.ShowLayer();
  stage.tap('UpdateLayer/panel/later');
  stage.run(0.2);
  expect(layer.node.active).toBe(false);
  // Any number but 0 makes the update a must, which takes the button for later away.
  layer.ShowLayer(1);
  expect(layer.later.active).toBe(false);
  stage.tap('UpdateLayer/panel/now');
  expect(reload).toHaveBeenCalledOnce();
  reload.mockRestore();
});

test('the menu offers only what there is, and the lobby answers a press', () => {
  // Takes the lobby's part: it keeps the captions that reach it through the entries' click.
  class Lobby extends Component {
    static override id = 'test/MenuLobby';
    heard: string[] = [];
    onClickBtn(_sender: Component, caption: string) {
      this.heard.push(caption);
    }
  }
  const captions = ['保险箱', '推广有奖', '扭蛋机'];
  const menu = moreLayer(
    captions.map((caption) => ({
      caption,
      icon: 'vault-fill',
      words: caption,
      click: to(Lobby, 'onClickBtn', caption),
    })),
  );
  // The menu must hang below the node with the Lobby, where the entries' receiver finds its
  // component.
  const scene = { name: 'scene', pos: [640, 360], size: [1280, 720] } as const;
  const lobby = stage.show({ ...scene, components: [use(Lobby)], children: [menu] }).getComponent(Lobby)!;
  const layer = lobby.part(MoreLayer, 'MoreLayer');
  expect(layer.offer([])).toBe(false);
  // Three entries fill one row: 3 * 150 + 80 = 530 wide.
  layer.offer(captions);
  const { width } = layer.panel;
  // The unknown caption matches no entry and is not counted. One entry would need 150 + 80 = 230,
  // so the panel falls back to its least width of 380.
  expect(layer.offer(['扭蛋机', '别的'])).toBe(true);
  expect(layer.panel.width, 'no larger than it must be').toBeLessThan(width);
  layer.Show();
  expect(layer.entries.map((entry) => entry.active)).toEqual([false, false, true]);
  stage.tap('scene/MoreLayer/panel/entries/扭蛋机');
  stage.run(0.2);
  expect([lobby.heard, layer.node.active]).toEqual([['扭蛋机'], false]);
});

/**
 * Says a line as a system message: it is recorded in the global data, which outlasts a strip, and
 * shown at once if there is one.
 */
function say(_str_msg: string) {
  const said = fill(struct_broadcast_data, { _str_msg });
  g_the_global_data.add_broadcast_data(said);
  Broadcast.show(read(_str_msg), true);
}
const read = (words: string) => `【系统消息】${words}`;

test('the strip gives each line its time, and long ones show their end', () => {
  const text = () => stage.text('Broadcast');
  // No strip exists yet, so the line can only come from the recorded data.
  say('还没有大厅');
  const strip = stage.show(broadcast(400, { pos: [640, 360] }));
  const label = strip.child('view/text');
  expect(text(), 'what was said before the lobby came').toBe(read('还没有大厅'));
  const start = label.x;
  for (const words of ['长'.repeat(24), '短']) say(words);
  stage.run(1);
  expect(text()).toBe(read('长'.repeat(24)));
  // How far the text reaches beyond the right edge of its view; 0 means that its end has just come
  // into sight.
  const end = () => label.x + label.width - label.parent!.width;
  expect(end()).toBeGreaterThan(100);
  stage.run(1.5 + 340 / 60 + 1);
  expect(end()).toBeCloseTo(0);
  stage.run(3);
  expect([text(), label.x]).toEqual([read('短'), start]);
  stage.run(10);
  // A strip that has shown everything must not keep an action running.
  expect(stage.counts().actions, 'at rest').toBe(0);
});

// One line is too long for the strip and one is short; the flag decides between the colour of
// plain text and red.
test.each([
  ['《健康游戏忠告》'.repeat(5), false, numeric(textOn.paper)],
  ['今晚维护', true, numeric(colour.red500)],
])(
  'a line that is no broadcast is read to its end once, and then gives way to what was said: %s',
  (line, red, color) => {
    const text = () => stage.text('Broadcast');
    say('有人吗');
    const strip = stage.show(broadcast(400, { pos: [640, 360] }));
    Broadcast.show(line, red);
    stage.run(2);
    expect([text(), strip.getComponentBelow(Label)!.color]).toEqual([line, color]);
    stage.run(20);
    expect(text()).toBe(read('有人吗'));
    // A new strip brings back the last broadcast, but not the other line, which was never
    // recorded.
    strip.destroy();
    stage.show(broadcast(400, { pos: [640, 360] }));
    expect(text(), 'after a game').toBe(read('有人吗'));
  },
);
