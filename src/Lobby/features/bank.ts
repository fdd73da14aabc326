import { BankLayer } from '../bank/BankLayer';
import { bankLayer } from '../bank/BankLayer.prefab';
import { panelFeature } from './Feature';

/** The safe box for gold. */
export const bank = panelFeature('m_pBankLayer', {
  entry: { name: 'ButtonBank', caption: '保险箱', words: '保险箱', icon: 'vault-fill' },
  obeys: { 保险箱: (panel) => panel.setVisible(true) },
  panel: [BankLayer, bankLayer],
});
