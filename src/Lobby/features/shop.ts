import { ShopLayer } from '../pay/ShopLayer';
import { shopLayer } from '../pay/ShopLayer.prefab';
import { panelFeature } from './Feature';

/** The shop. The gold button on the bar and the amounts in the head open it. */
export const shop = panelFeature('m_pShopLayer', {
  obeys: {
    充值(panel) {
      panel.show();
      panel.Update();
    },
  },
  panel: [ShopLayer, shopLayer],
});
