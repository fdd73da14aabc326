import { FastPayLayer } from '../../Public/pay/FastPayLayer';
import { fastPayLayer } from '../../Public/pay/FastPayLayer.prefab';
import { panelFeature } from './Feature';

/** A quick purchase of gold. It has no button: the lobby offers it to a player who lacks gold. */
export const quickPay = panelFeature('m_pFastPayLayer', { panel: [FastPayLayer, fastPayLayer] });
