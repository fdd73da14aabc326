import type { Row } from '../../../base/storage/TableStore';
import { Label, type Node, type Toggle } from '../../../engine';
import { WordRuleLayer } from '../frame/WordRuleLayer';
import { caps } from './variants';

const FOUR_PLAYERS = 1;

/**
 * The mahjong of edition 298, in two variants. Only four players choose about the missing suit. The second
 * variant always requires it, and has lower caps, no choice about edge waits, and no table for two.
 */
export class Rule298Layer extends WordRuleLayer {
  static override id = 'Rule298Layer';
  first!: Toggle;
  second!: Toggle;
  m_pCBSiRen!: Toggle;
  m_pCBSanRen!: Toggle;
  m_pCBErRen!: Toggle;
  /** The choice about the missing suit: required, worth more, or not needed. */
  m_pPanelBase!: Node;
  m_pCBBQ!: Toggle;
  m_pCBXQ!: Toggle;
  m_pCBNQ!: Toggle;
  m_pTxtDesc!: Label;
  m_pPanelBkd!: Node;
  m_pCBBKD!: Toggle;
  m_pCB16!: Toggle;
  m_pCB32!: Toggle;
  m_pCB64!: Toggle;

  /** The values of the toggles for the highest multiple. */
  get caps() {
    return this.second.isChecked ? caps.second : caps.first;
  }

  get edgeWait() {
    return this.second.isChecked ? 0 : 'm_pCBBKD';
  }

  /** Presets the required missing suit at each change of the variant. */
  override onToggleCheckedEvent(sender: Toggle | null, word: string) {
    super.onToggleCheckedEvent(sender, word);
    const variant = { ZOV: this.first, ZOW: this.second }[word];
    if (variant?.isChecked && this.m_pCBSiRen.isChecked) this.m_pCBBQ.isChecked = true;
  }

  override UpdateHint() {
    const isSecond = this.second.isChecked;
    if (isSecond && this.m_pCBErRen.isChecked) this.m_pCBSiRen.isChecked = true;
    const areFour = this.m_pCBSiRen.isChecked;
    if (isSecond && areFour) this.m_pCBBQ.isChecked = true;
    for (const { node } of [this.m_pCBNQ, this.m_pCBXQ, this.m_pCBErRen]) node.active = !isSecond;
    this.offer(this.m_pPanelBase, areFour);
    this.offer(this.m_pPanelBkd, !isSecond);
    this.m_pTxtDesc.text = this.meaning;
    this.UpDateMultHint();
    super.UpdateHint();
  }

  UpDateMultHint() {
    for (const [name, { text }] of Object.entries(this.caps.oneOf))
      this.choices.toggle(name).node.child('text').getComponent(Label)!.text = text;
  }

  /** Reads a stored rule. The missing suit counts only for four players. */
  protected override understood(rule: Row): Row {
    const known = super.understood(rule);
    return { ...known, que: Number(known.style) === FOUR_PLAYERS ? known.que : 0 };
  }

  /** Restores the options. The second variant has none for edge waits. */
  protected override restoreOptions(rule: Row) {
    this.m_pCBBKD.isChecked = false;
    super.restoreOptions(rule);
  }

  private get meaning(): string {
    if (this.m_pCBBQ.isChecked) return '必缺：缺门才能胡牌，不缺最后会被查花猪（查叫）';
    if (this.m_pCBXQ.isChecked) return '选缺：不缺门也能胡牌，缺门加1番';
    return '不缺：不缺门也能胡牌，缺门不翻倍）';
  }
}
