/*
 * Ties the market panel to its lobby button: the caption of the entry is also the key in `obeys`,
 * whose handler updates the panel before showing it.
 */
import { SellLayer } from '../market/SellLayer';
import { sellLayer } from '../market/SellLayer.prefab';
import { panelFeature } from './Feature';

/** The market where players sell to each other. */
export const market = panelFeature('m_pSellLayer', {
  entry: { name: 'ButtonMarket', caption: '交易市场', words: '市场', icon: 'scales-fill' },
  obeys: {
    交易市场(panel) {
      panel.Update();
      panel.show();
    },
  },
  panel: [SellLayer, sellLayer],
});
