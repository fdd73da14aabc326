import { DayMissionLayer } from '../Day/DayMissionLayer';
import { dayMissionLayer } from '../Day/DayMissionLayer.prefab';
import { panelFeature } from './Feature';

/** The daily rewards. */
export const daily = panelFeature('m_pDayLayer', {
  entry: { name: 'ButtonDaylist', caption: '每日必做', words: '每日', icon: 'calendar-check-fill' },
  obeys: { 每日必做: (panel) => panel.ShowLayer(true) },
  panel: [DayMissionLayer, dayMissionLayer],
});
