import { RankLayer } from '../ranks/RankLayer';
import { rankLayer } from '../ranks/RankLayer.prefab';
import { panelFeature } from './Feature';

/** The rankings. */
export const ranks = panelFeature('m_pRankLayer', {
  entry: { name: 'ButtonRank', caption: '排行榜', words: '排行', icon: 'ranking-fill' },
  obeys: { 排行榜: (panel) => panel.show() },
  panel: [RankLayer, rankLayer],
});
