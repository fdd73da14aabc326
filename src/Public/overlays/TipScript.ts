import { g_the_global_data } from '../../base/class_global_data';
import { show_messagebox } from '../../base/tools/dialogs';
import {
  BlockInput,
  type Button,
  Component,
  call,
  fadeOut,
  type Label,
  type Node,
  sequence,
  stillOf,
} from '../../engine';
import { isAndroid } from '../../platform/profile';
import { funCallBack, type Method } from '../Constant';
import { Popup } from '../Popup';

export const BtnEvent = { MB_TIP_OK: 1, MB_TIP_OKCANCEL: 2, MB_COUNT: 3 } as const;
export const { MB_TIP_OK, MB_TIP_OKCANCEL } = BtnEvent;

/** The message box of a scene. A new message replaces the one that is shown, together with its callbacks. */
export class TipNode extends Component {
  static override id = 'TipScript';
  m_pLbTitle!: Label;
  m_pLbConent!: Label;
  btn_sure!: Node;
  btn_ok!: Node;
  btn_cancel!: Node;
  funOkSender = new funCallBack();
  funCancelSender = new funCallBack();
  m_iParma = 0;
  m_pParma: unknown = null;

  /**
   * Both callbacks receive the number and the object that are passed here. Android shows a dialog of its own.
   */
  showTipeNode(
    title: string,
    text: string,
    kind: number,
    show: boolean,
    okTarget: object | null = null,
    okMethod: Method | null = null,
    cancelTarget: object | null = null,
    cancelMethod: Method | null = null,
    number = 0,
    data: unknown = null,
  ) {
    if (isAndroid()) {
      show_messagebox(text, title, kind - 1, okTarget, okMethod, cancelTarget, cancelMethod, number, data);
      return;
    }
    // Between two scenes nobody can read anything.
    if (!this.isValid) return;
    this.m_pLbTitle.text = title;
    this.m_pLbTitle.node.parent!.active = title !== '';
    this.m_pLbConent.text = text;
    this.funOkSender.set(okTarget, okMethod);
    this.funCancelSender.set(cancelTarget, cancelMethod);
    this.m_iParma = number;
    this.m_pParma = data;
    this.btn_sure.active = kind === MB_TIP_OK;
    this.btn_ok.active = kind === MB_TIP_OKCANCEL;
    this.btn_cancel.active = kind === MB_TIP_OKCANCEL;
    if (show) this.part(Popup).open();
    else this.node.active = false;
  }

  /** Empties and hides the box before it calls the callback, which may show the next message. */
  OnClickEvent(_button: Button | null, data: string) {
    g_the_global_data.playMusic('button');
    const { node, m_pLbTitle, m_pLbConent } = this;
    const last = stillOf(node);
    node.active = false;
    m_pLbTitle.text = m_pLbConent.text = '';
    const sender = data === 'cancel' ? this.funCancelSender : this.funOkSender;
    sender.call(this.m_iParma, this.m_pParma);
    if (this.isValid && !node.active) this.fade(last);
  }

  /**
   * Lets the closed box be seen to go, behind the next one. Until then it takes all touches, as that of a finger that
   * presses twice.
   */
  private fade(last: Node) {
    const { node } = this;
    const end = call(() => last.destroy());
    last.addComponent(BlockInput);
    node.parent!.addChild(last, node.zIndex);
    node.comeForward();
    last.runAction(sequence(fadeOut(0.15), end));
  }
}
