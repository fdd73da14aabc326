/*
 * Describes the activities as a panel of the lobby; the entry's caption must equal the key of its
 * handler.
 */
import { ActiveLayer } from '../Active/ActiveLayer';
import { activeLayer } from '../Active/ActiveLayer.prefab';
import { panelFeature } from './Feature';

export const activities = panelFeature('m_pActiveLayer', {
  entry: { name: 'ButtonActive', caption: 'OnClickActive', words: '活动', icon: 'confetti-fill' },
  obeys: { OnClickActive: (panel) => panel.ShowLayer(true) },
  panel: [ActiveLayer, activeLayer],
});
