import { panelFeature } from './Feature';

/** Gold for whoever lacks it right now. It is offered, never looked for. */
export const quickPay = panelFeature('m_pFastPayLayer', {});
