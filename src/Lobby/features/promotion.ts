import { PromoteLayer } from '../Promote/PromoteLayer';
import { promoteLayer } from '../Promote/PromoteLayer.prefab';
import { panelFeature } from './Feature';

/** Rewards for bringing friends. */
export const promotion = panelFeature('m_pPromoteLayer', {
  entry: { name: 'Button_Promote', caption: '推广有奖', words: '推广', icon: 'gift-fill' },
  obeys: { 推广有奖: (panel) => panel.show() },
  panel: [PromoteLayer, promoteLayer],
});
