import { settingLayer } from '../../Public/settings/SettingLayer.prefab';
import { type Feature, panelFeature } from './Feature';

export const settings: Feature = {
  ...panelFeature('m_pSetLayer', {
    entry: { name: 'ButtonSet', caption: '设置', words: '设置', icon: 'gear-six-fill' },
    obeys: { 设置: (panel) => panel.ShowLayer(true) },
  }),
  // Only the tree: the scene makes the panel when it loads, as every table does.
  brings: { m_pSetPrefab: settingLayer },
};
