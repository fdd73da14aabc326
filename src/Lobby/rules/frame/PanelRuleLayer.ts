import type { Node, Toggle } from '../../../engine';
import { LobbyAudioUtils } from '../../../Public/LobbyAudioUtils';
import { RuleLayer } from './RuleLayer';

/** Base of the dialogs whose options stand on panels of their own. Their options make a sound. */
export abstract class PanelRuleLayer extends RuleLayer {
  m_pPanelJS!: Node;
  m_pCBJS4!: Toggle;
  m_pCBJS8!: Toggle;

  OnEventToggleJS(sender: Toggle | null, word: string) {
    this.hearChoice(sender, word, true);
  }

  override onToggleCheckedEvent(sender: Toggle | null, word: string) {
    this.hearChoice(sender, word, this.table.clicks === true);
  }

  private hearChoice(sender: Toggle | null, word: string, clicks: boolean) {
    if (!this.isChosen(sender, word)) return;
    if (clicks) LobbyAudioUtils.playMusic('button');
    this.UpdateHint();
  }
}
