import { panelFeature } from './Feature';

/** The bar's own gold button leads there, and so do the amounts in the head. */
export const shop = panelFeature('m_pShopLayer', {
  obeys: {
    充值(panel) {
      panel.show();
      panel.Update();
    },
  },
});
