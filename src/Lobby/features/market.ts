import { panelFeature } from './Feature';

/** Where players trade with each other. Other panels lead there. */
export const market = panelFeature('m_pSellLayer', {});
