/*
 * Shows the real lobby with a single feature put in, to check that its description is enough to
 * bring button and panel. Without a panel the button stays hidden; with one, the panel starts
 * closed and a tap opens it.
 */
import { expect, test, vi } from 'vitest';
import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import { gate } from '../../base/gate/gate';
import { Component, type ComponentClass, stage as tree, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { pretend } from '../../platform/testing';
import type { ActiveLayer } from '../Active/ActiveLayer';
import { scene } from '../LobbyScene.prefab';
import { type Feature, panelFeature } from './Feature';
import { quit } from './quit';

class Panel extends Component {
  static override id = 'test/Activities';
  ShowLayer(show: boolean) {
    this.node.active = show;
  }
  HttpGetVersion() {}
}

const described = {
  entry: { name: 'ButtonActive', caption: 'OnClickActive', words: '活动', icon: 'confetti-fill' },
  obeys: { OnClickActive: (panel: Pick<Panel, 'ShowLayer'>) => panel.ShowLayer(true) },
} as const;
/** A stand-in for the activities, with the little that the lobby calls here. */
const asActivities = Panel as ComponentClass as ComponentClass<ActiveLayer>;
/**
 * The feature looks the component up by this name, and the test finds the node by it under the
 * canvas.
 */
const panelTree = { name: 'Activities', active: false, components: [use(Panel)] };

/** The real lobby with this feature alone, besides the way out. */
function lobbyWith(feature: Feature) {
  const [lobby] = scene.components!;
  // The order matters: the member is null first, and what the feature brings replaces it only if
  // there is a panel. It must be null and not undefined, because a feature counts as there when
  // its member is anything but null.
  const set = { ...lobby.set, m_pActiveLayer: null, features: [feature, quit], ...feature.brings };
  const children = feature.tree ? [...scene.children!, feature.tree] : scene.children;
  return { ...scene, components: [{ ...lobby, set }], children };
}

test('a panel comes into the lobby by its line, and its button opens it', () => {
  pretend('browser');
  g_config.init_parameter(205);
  g_the_global_data.set_notice_day(g_the_global_data.get_day());
  vi.spyOn(gate.channel, 'sendWeb').mockImplementation(() => {});
  const stage = testStage();
  const isShown = (path: string) => tree.world.child(`Canvas/${path}`).activeInHierarchy;
  const button = 'PanelSetH5/entries/ButtonActive';
  const bare = stage.show(lobbyWith(panelFeature('m_pActiveLayer', described)));
  expect(isShown(button)).toBe(false);
  // Both lobbies have the same paths, so the first goes before the second is shown.
  bare.destroy();
  stage.show(lobbyWith(panelFeature('m_pActiveLayer', { ...described, panel: [asActivities, panelTree] })));
  stage.step(0.1);
  expect(isShown('Activities')).toBe(false);
  stage.tap(`Canvas/${button}`);
  expect(isShown('Activities')).toBe(true);
});
