import { panelFeature } from './Feature';

/** Who has won most. Other panels lead there. */
export const ranks = panelFeature('m_pRankLayer', {});
