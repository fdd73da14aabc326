import type { Toggle } from '../../../engine';
import { RuleLayer } from './RuleLayer';

/** Base of the dialogs whose options and buttons share one handler. */
export abstract class WordRuleLayer extends RuleLayer {
  m_pCB4J!: Toggle;
  m_pCB8J!: Toggle;

  get m_pBack() {
    return this.m_pImgBack;
  }

  override onToggleCheckedEvent(sender: Toggle | null, word: string) {
    if (word === 'close') this.ShowLayer(false);
    else if (word === '确定') this.OnSureEvent();
    else super.onToggleCheckedEvent(sender, word);
  }

  OnSureEvent() {
    this.OnClickOK();
  }

  // Scripts may call these names; the client itself needs none of them.
  UpdatRule() {
    this.updateRule();
  }
}
