import { FastPayLayer } from '../../Public/pay/FastPayLayer';
import { fastPayLayer } from '../../Public/pay/FastPayLayer.prefab';
import { panelFeature } from './Feature';

/** Gold for whoever lacks it right now. It is offered, never looked for. */
export const quickPay = panelFeature('m_pFastPayLayer', { panel: [FastPayLayer, fastPayLayer] });
