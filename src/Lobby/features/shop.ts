import { ShopLayer } from '../pay/ShopLayer';
import { shopLayer } from '../pay/ShopLayer.prefab';
import { panelFeature } from './Feature';

/** The bar's own gold button leads there, and so do the amounts in the head. */
export const shop = panelFeature('m_pShopLayer', {
  obeys: {
    充值(panel) {
      panel.show();
      panel.Update();
    },
  },
  panel: [ShopLayer, shopLayer],
});
