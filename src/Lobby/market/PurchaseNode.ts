/*
 * Shows one offer as a row and reports a press of its buy button through choose. SetValue keeps
 * the plain values in fields beside the formatted labels, so they can be read without parsing any
 * text.
 */
import { class_tools } from '../../base/class_tools';
import { Component, type Label, type Node } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { nameOf } from './kinds';

/** An offer. The seller's name is not shown. */
export class PurchaseNode extends Component {
  static override id = 'PurchaseNode';
  m_pTextID!: Label;
  m_pTextNick!: Label;
  m_pTextitem!: Label;
  m_pTextCount!: Label;
  m_pTextgold!: Label;
  /** Marks an offer of the player's own. */
  m_pTextoprator!: Node;
  m_pBtnpurchase!: Node;
  m_id = 0;
  m_strnickname = '';
  m_iptype = 0;
  m_ipcount = 0;
  m_igold = 0;
  /** Called when the player wants to buy it. */
  choose = () => {};

  SetValue(id: number, nickname: string, kind: number, count: number, gold: number, isOwn: boolean) {
    this.m_id = id;
    this.m_strnickname = nickname;
    this.m_iptype = kind;
    this.m_ipcount = count;
    this.m_igold = gold;
    this.m_pTextID.text = id;
    // The nickname is masked on the label only; m_strnickname holds the full one.
    this.m_pTextNick.text = '***';
    // The mark and the button share one place in the row, so exactly one of them is active.
    this.m_pTextoprator.active = isOwn;
    this.m_pBtnpurchase.active = !isOwn;
    this.m_pTextCount.text = count;
    this.m_pTextitem.text = nameOf(kind);
    this.m_pTextgold.text = class_tools.convert_gold_tostring2(gold);
  }

  OnButtonPurchase() {
    LobbyAudioUtils.playMusic('click');
    this.choose();
  }
}
