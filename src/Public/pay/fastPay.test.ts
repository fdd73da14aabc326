/*
 * Checks which pack the quick-purchase panel offers for a given lack of gold, and what is stored
 * about the player's destination when a purchase begins. Both tests open the real prefab through
 * one helper, which puts a bare object in place of the surrounding scene, and read the outcome
 * from visible nodes, stored values and told messages.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { g_the_global_data, SCENE_GAME, SCENE_ROOM } from '../../base/class_global_data';
import { SHOW_FASTPAY_30 } from '../../base/facts/lobbyEnums';
import { app } from '../../platform/app';
import type { PlatformName } from '../../platform/profile';
import { visitPanel } from '../testing/panelVisit';
import { FastPayLayer } from './FastPayLayer';
import { fastPayLayer } from './FastPayLayer.prefab';

afterEach(() => vi.restoreAllMocks());

const pack = 'FastPayLayer/panel/pack';

/**
 * The player has 900 gold. The owner is returned as well, so that a test can read the reload flag
 * that the layer changes on it.
 */
function open(platform: PlatformName, lacking: number, kind?: number) {
  const visit = visitPanel(fastPayLayer, { _long_gold: 900 }, platform);
  const layer = visit.scene.getComponentBelow(FastPayLayer)!;
  const scene = { m_pLoadingLayer: null, reloadFlag: 0 };
  layer.setParentComponent(scene as never);
  layer.ShowLayer(true, kind, lacking);
  visit.run(0.3);
  return { ...visit, owner: scene };
}

// In the browser the limits are 10,000 and 6 × 10,000, so a lack of 10,001 needs the second pack
// and 60,001 the third. In the mini game the smallest pack holds 6000, which puts the upper limit
// at 36,000. A given kind decides even when nothing is lacking, and the unknown kind 99 leaves
// name and price empty.
test.each<[PlatformName, number, number | undefined, string[]]>([
  ['browser', 10_000, undefined, ['1万金币', '￥1']],
  ['browser', 10_001, undefined, ['6万金币', '￥6']],
  ['browser', 60_001, undefined, ['30万金币', '￥30', '送3万']],
  ['browser', 0, SHOW_FASTPAY_30, ['30万金币', '￥30', '送3万']],
  ['browser', 0, 99, ['', '']],
  ['minigame', 6000, undefined, ['6000金币', '￥1']],
  ['minigame', 36_001, undefined, ['18万金币', '￥30', '送1万']],
])('on %s, lacking %i (kind %s): %o', (platform, lacking, kind, offer) => {
  const visit = open(platform, lacking, kind);
  // Hidden parts drop out of the list, so a pack without a bonus must hide its extra label: an
  // empty but visible one would add a third entry.
  const parts = ['name', 'buy/text', 'extra'].filter((path) => visit.visible(`${pack}/${path}`));
  expect(parts.map((path) => visit.text(`${pack}/${path}`))).toEqual(offer);
});

// In the lobby the room and the gold at hand are kept; at a table both values stay empty.
test.each([
  ['the lobby', SCENE_ROOM, ['410001', '900']],
  ['a table', SCENE_GAME, ['', '']],
])('a purchase in %s knows where the player was going', (_, place, kept) => {
  app.openWindow = () => null;
  const visit = open('browser', 1);
  g_the_global_data.set_curr_scene(place);
  g_the_global_data._str_room_id = '410001';
  visit.tap(`${pack}/buy`);
  // The server refuses the order, so the reload flag must be 0 afterwards: a failed purchase may
  // not make the client start anew.
  visit.answer({ rescode: 4, resmsg: '维护中' });
  expect(['room_id', 'self_gold'].map((key) => g_the_global_data.get_config_value(key))).toEqual(kept);
  expect([visit.told(), visit.owner.reloadFlag]).toEqual(['维护中(4)', 0]);
});
