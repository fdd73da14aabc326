import type { Set as OrderedSet } from '../../../base/containers';
import { type Button, Component, Label, type Node, type Toggle } from '../../../engine';
import { LobbyAudioUtils } from '../../../Public/LobbyAudioUtils';
import { tell } from '../../../Public/speech';

export const HIGHEST_BASE = 100;

/** The lobby, which opens the room with the stored rules. */
interface Lobby extends Component {
  enter_friend_room(kind: number, friends: OrderedSet<number>): boolean;
}

/** The part of a rule dialog in which players type a base score. */
export abstract class RulePad extends Component {
  m_pImgBack!: Node;
  m_pPanelDF!: Node;
  m_pImgDiBack!: Node;
  m_pCBDFZDY!: Toggle;
  /** The panel with the keys. */
  m_pPanelDi!: Node;
  /** The base score that was accepted last. */
  m_pTextDi!: Label;
  m_pTextSetDi!: Label;
  m_pBtnLeft!: Node;
  m_pBtnRight!: Node;
  m_StrSetDi = '';
  /** Opens the room. It is locked while a number is being typed. */
  ok!: Button;

  abstract ShowLayer(show: boolean): void;
  abstract OnClickOK(): void;

  override onLoad() {
    this.m_pPanelDi = this.m_pImgBack.child('Panel_setdifen');
    this.m_pTextDi = this.m_pPanelDF.child('DfNum').getComponent(Label)!;
    this.m_pTextSetDi = this.m_pImgDiBack.child('DfLabel').getComponent(Label)!;
    this.m_pBtnLeft = this.m_pPanelDF.child('BtnCloseSet');
    this.m_pBtnRight = this.m_pPanelDF.child('BtnOpenSet');
  }

  onClickNumEvent(_sender: Component | null, word: string) {
    LobbyAudioUtils.playMusic('button');
    if (word === 'BtnRight') this.OnBtnRight();
    else if (word === 'BtnLeft') this.OnBtnLeft();
    else if (word === 'delete') this.write('');
    else if (word === 'sure') this.OnBtnOk();
    else if (word === 'close') this.ShowLayer(false);
    else if (word === 'clickOk') this.OnClickOK();
    else this.UpdateDiFen(word);
  }

  UpdateDiFen(digit: string) {
    this.write(this.m_StrSetDi + digit);
  }

  OnBtnRight() {
    this.write('');
    this.m_pCBDFZDY.isChecked = true;
    this.showPad(true);
  }

  OnBtnLeft() {
    this.showPad(false);
  }

  OnBtnOk() {
    const typed = this.m_StrSetDi;
    if (typed.startsWith('0')) tell('输入数字开头不能为0');
    else if (Number(typed) > HIGHEST_BASE) tell('输入数字不能大于100');
    else {
      if (typed) this.m_pTextDi.text = typed;
      this.OnBtnLeft();
    }
  }

  /** Shows or hides the keys. Arrows lead there and back while players use a base score of their own. */
  protected showPad(show: boolean) {
    this.m_pPanelDi.active = show;
    this.ok.interactable = !show;
    this.m_pBtnLeft.active = show;
    this.m_pBtnRight.active = !show && this.m_pCBDFZDY.isChecked;
  }

  protected get lobby() {
    return this.node.parent!.getComponent('LobbyScene') as Lobby;
  }

  private write(digits: string) {
    this.m_StrSetDi = digits;
    this.m_pTextSetDi.text = digits;
  }
}
