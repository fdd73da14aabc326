import { PLAZA_DIAMOND, PLAZA_GOLD } from '../../base/class_global_data';
import { PaymentLayer } from '../records/PaymentLayer';
import { paymentLayer } from '../records/PaymentLayer.prefab';
import { panelFeature } from './Feature';

/** The player's past games, each with a replay. The friend plaza has a door of its own to them. */
export const records = panelFeature('m_pBillLayer', {
  entry: { name: 'ButtonHuiFang', caption: '金币账单', words: '战绩', icon: 'scroll-fill' },
  obeys: {
    金币账单: (panel) => panel.ShowLayer(true, PLAZA_GOLD),
    查询账单: (panel) => panel.ShowLayer(true, PLAZA_DIAMOND),
  },
  panel: [PaymentLayer, paymentLayer],
});
