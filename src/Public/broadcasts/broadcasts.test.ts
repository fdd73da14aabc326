/*
 * Runs the history, its rows and the banner on a test stage, where time passes only through
 * `stage.run`. Broadcasts come in through the same global queue and notifications that the
 * components use. Those outlive a stage, so each test gets a new stage and the shared state is
 * cleared after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  g_the_global_data,
  MSG_ON_SCROLL_ITEM_CLICK,
  MSG_REVIEW_USER_INFORMATION,
  MSG_UPDATE_NEW_BROADCAST,
  NotifyData,
  NotifyType,
} from '../../base/class_global_data';
import { struct_broadcast_data } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import { Label } from '../../engine';
import { testStage } from '../../engine/testing';
import { BroadcastLayer } from './BroadcastLayer';
import { broadcastLayer } from './BroadcastLayer.prefab';
import { GameBroadcast } from './GameBroadcast';
import { gameBroadcast } from './GameBroadcast.prefab';

let stage: ReturnType<typeof testStage>;
/**
 * The tests register under this one object, so that `afterEach` can remove their observers without
 * knowing which test added them.
 */
const observer = {};
beforeEach(() => {
  stage = testStage();
});
afterEach(() => {
  // What is left in the queue would turn up in the history that the next test opens.
  g_the_global_data.m_qBCData.clear();
  for (const name of [MSG_ON_SCROLL_ITEM_CLICK, MSG_REVIEW_USER_INFORMATION]) {
    NotificationCenter.removeObserver(name, observer);
  }
});

const chat = (_str_msg: string, _int_numid = 7) =>
  fill(struct_broadcast_data, { _int_numid, _str_msg, _str_nickname: '听雨' });

/** As the gate channel does it. */
function arrive(one: struct_broadcast_data) {
  // A first opening reads the queue, and a layer that is loaded listens to the notification.
  // `readAll` drops the present rows before it reads a queue that holds something, so nothing
  // stands there twice.
  g_the_global_data.add_broadcast_data(one);
  NotificationCenter.postNotification(MSG_UPDATE_NEW_BROADCAST, new NotifyData(NotifyType.NONE, one));
}

const texts = (layer: BroadcastLayer) =>
  layer.m_pLVBC.content.children.map((row) => row.child('back/message').getComponent(Label)!.text);

test('the history shows what came before its first opening, then all that comes, the newest on top', () => {
  const layer = stage.show(broadcastLayer).getComponent(BroadcastLayer)!;
  for (const text of ['一', '二', '三']) arrive(chat(text));
  layer.ShowLayer(true);
  expect(texts(layer)).toEqual(['三', '二', '一']);
  expect(g_the_global_data.m_qBCData.isEmpty()).toBe(true);
  layer.ShowLayer(false);
  // Longer than the way out, after which the popup is inactive.
  stage.run(1);
  // This row comes by notification while the layer is hidden, as a second opening no longer reads
  // the queue.
  arrive(chat('四'));
  layer.ShowLayer(true);
  expect(texts(layer)).toEqual(['四', '三', '二', '一']);
  // With the four from before that makes 64 rows. The oldest 14 go, which are those four and 0 to
  // 9, so 10 is the last one left.
  for (let i = 0; i < 60; i++) layer.AddMessage(chat(String(i)));
  expect([texts(layer).length, texts(layer)[0], texts(layer)[49]]).toEqual([50, '59', '10']);
  // 50 rows of 88 and 49 gaps of 8 make 4792.
  stage.run(0.1);
  expect(layer.m_pLVBC.content.height).toBe(50 * 96 - 8);
});

test('a row tells who spoke, and asks for their card', () => {
  const asked: number[] = [];
  NotificationCenter.addObserver(MSG_REVIEW_USER_INFORMATION, observer, (data: NotifyData<number>) =>
    asked.push(data.GetData()!),
  );
  const layer = stage.show(broadcastLayer).getComponent(BroadcastLayer)!;
  layer.ShowLayer(true);
  // The system speaks first, so the player's row ends up on top of it and is the first child
  // below.
  for (const user of [0, 7]) {
    layer.AddMessage(chat('长'.repeat(80), user));
    stage.run(0.1);
    stage.tap('BroadcastLayer/panel/list/view/rows/BroadcastNodeEx');
  }
  expect(asked).toEqual([0, 7]);
  const [player, system] = layer.m_pLVBC.content.children;
  expect(player.child('back/name').getComponent(Label)!.text).toBe('听雨');
  expect(system.child('back/name').getComponent(Label)!.text).toBe('[系统消息]');
  expect(player.height, 'as high as its text').toBeGreaterThan(88);
});

test('lines run over the table one behind the other, and the banner goes with the last', () => {
  const clicks: unknown[] = [];
  NotificationCenter.addObserver(MSG_ON_SCROLL_ITEM_CLICK, observer, () => clicks.push(1));
  const banner = stage.show(gameBroadcast).getComponent(GameBroadcast)!;
  // Leaves out `item`, the first child, which only marks where lines begin.
  const lines = () => banner.item.node.parent!.children.slice(1);
  banner.show('一二三四五六七八九十', true);
  // The banner has slid in by then, but the line has moved just 60 points and its end is still
  // beyond the start. The second line therefore queues up 30 behind it, and as both run at the
  // same speed the distance stays.
  stage.run(1);
  banner.show('二', false);
  stage.run(1);
  stage.tap('GameBroadcast/bg');
  expect(clicks).toHaveLength(1);
  const [first, second] = lines();
  expect(second.x - first.x - first.width).toBeCloseTo(30);
  while (lines().length === 2) stage.run(0.5);
  expect(lines()).toEqual([second]);
  // Steps shorter than the 0.3 seconds of the way out, so that the banner is caught while it is
  // leaving. The next `show` stops that motion, and with it the step that would have hidden the
  // banner.
  while (lines().length === 1) stage.run(0.1);
  expect(banner.node.active).toBe(true);
  banner.show('三', false);
  stage.run(1);
  expect([banner.node.active, lines().length], 'a line that comes as it leaves').toEqual([true, 1]);
  // The line covers 664 points and its own width at 60 a second, so it needs a little over 11
  // seconds, and the banner another 0.3 to leave.
  stage.run(20);
  expect([banner.node.active, lines().length]).toEqual([false, 0]);
});
