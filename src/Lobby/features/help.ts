import { hasCustomerService } from '../../base/tools/customerService';
import { HelpLayer } from '../help/HelpLayer';
import { helpLayer } from '../help/HelpLayer.prefab';
import { type Feature, panelFeature } from './Feature';

/** The customer service, on platforms that have one. */
export const help: Feature = {
  ...panelFeature('m_pHelpLayer', {
    entry: { name: 'ButtonHelp', caption: '帮助', words: '帮助', icon: 'question-fill' },
    obeys: { 帮助: (panel) => panel.Show() },
    panel: [HelpLayer, helpLayer],
  }),
  isThere: hasCustomerService,
};
