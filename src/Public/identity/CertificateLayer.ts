/*
 * Checks a name and an identity number, sends them to the web service and notes the success in the
 * user's rights. A submit runs from OnClickSubmit through certify to the service, whose reply
 * comes back to on_http_certification. Listeners on the node learn the outcome from its events.
 */
import { g_the_global_data, HTTP_CERTIFICATION } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf, refusals } from '../../base/gate/webReply';
import { UR_REALNAME } from '../../base/lobby_define';
import { UrlEncodeString } from '../../base/UrlEncode2';
import { Component, type EditBox } from '../../engine';
import { Form } from '../forms/Form';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { MB_TIP_OK, type TipNode } from '../overlays/TipScript';
import { Popup } from '../Popup';
import { WebService } from '../WebService';
import { isIdentityNumber } from './identityCard';

const failures = failuresOf('实名认证回馈', { refused: refusals.withoutCode });

/**
 * Takes the player's name and identity number, which the law demands. The node tells 'certified', or 'closed'
 * when the player closes the form.
 */
export class CertificateLayer extends Component {
  static override id = 'CertificateLayer';
  realName!: EditBox;
  number!: EditBox;
  loading!: LoadingLayer;
  /**
   * Until setTipNode has supplied a box, the service's messages are dropped silently.
   */
  private messageBox: TipNode | null = null;
  /**
   * The overlay is passed as a function because `loading` is not yet filled in when this field is
   * created.
   */
  private readonly service = new WebService(this, {
    tell: (text) => this.messageBox?.showTipeNode('提示', text, MB_TIP_OK, true),
    overlay: () => this.loading,
  });

  setTipNode(messageBox: TipNode) {
    this.messageBox = messageBox;
  }

  ShowLayer(show: boolean) {
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  OnClickClose() {
    g_the_global_data.playMusic('button');
    this.ShowLayer(false);
    this.node.emit('closed');
  }

  OnClickSubmit() {
    g_the_global_data.playMusic('button');
    const { realName, number } = this;
    // The name needs two or more Han characters or middle dots and nothing else: 张三 passes, 张 and
    // Li do not.
    const isComplete = this.part(Form).check(
      [realName, /^[\p{Script=Han}·]{2,}$/u, '请输入真实姓名'],
      [number, isIdentityNumber, '身份证号码输入有误'],
    );
    // The check also accepts a small x as the last character; the service gets it as X.
    if (isComplete) this.certify(realName.text, number.text.toUpperCase());
  }

  private certify(name: string, number: string) {
    const values = { realname: UrlEncodeString(name), idcard: number };
    this.service.ask(HTTP_CERTIFICATION, values, this.on_http_certification);
  }

  on_http_certification(_sender: unknown, reply: WebReply) {
    this.service.read(reply, failures, () => {
      // Sets this one right and leaves the others as they are.
      g_the_global_data._the_user_data._int_user_right |= UR_REALNAME;
      // Clears the name and the number, so that the form does not keep them.
      this.part(Form).clear();
      this.ShowLayer(false);
      this.node.emit('certified');
    });
  }
}
