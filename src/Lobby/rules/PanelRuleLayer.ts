import type { Node, Toggle } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { RuleLayer } from './RuleLayer';

/** The dialogs whose options stand on panels of their own; these click. */
export abstract class PanelRuleLayer extends RuleLayer {
  m_pPanelJS!: Node;
  m_pCBJS4!: Toggle;
  m_pCBJS8!: Toggle;

  OnEventToggleJS(sender: Toggle | null, word: string): void {
    if (!this.isChosen(sender, word)) return;
    LobbyAudioUtils.playMusic('button');
    this.UpdateHint();
  }
}

/** How many rounds the room lasts: the line in the dialog, and what its toggles stand for. */
export const rounds = {
  line: {
    panel: 'm_pPanelJS',
    group: 'toggleJS',
    caption: '局数',
    options: [
      { toggle: 'm_pCBJS4', name: 'toggle4', text: '4局', word: 'js4' },
      { toggle: 'm_pCBJS8', name: 'toggle8', text: '8局', word: 'js8' },
    ],
  },
  values: { m_pCBJS4: 4, m_pCBJS8: 8 },
} as const;
