/*
 * Asks one question at a time in a popup that is reused. ShowDialogLayer replaces the text,
 * captions and handlers before opening; OnAnswer picks the handler by the index that the pressed
 * button carries.
 */
import { g_the_global_data } from '../../base/class_global_data';
import { Component, type Label } from '../../engine';
import { funCallBack, type Method } from '../../Public/Constant';
import { Popup } from '../../Public/Popup';

/** Asks a question with two named answers. */
export class DialogLayer extends Component {
  static override id = 'DialogLayer';
  text!: Label;
  captions: Label[] = [];
  private answers = [new funCallBack(), new funCallBack()];

  ShowDialogLayer(
    text: string,
    firstCaption: string,
    secondCaption: string,
    firstTarget: object | null = null,
    firstHandler: Method | null = null,
    secondTarget: object | null = null,
    secondHandler: Method | null = null,
  ) {
    this.text.text = text;
    // Captions of two characters are spaced out: '确定' gets 6, '继续游戏' gets 0.
    [firstCaption, secondCaption].forEach((caption, i) => {
      this.captions[i].set({ text: caption, letterSpacing: caption.length === 2 ? 6 : 0 });
    });
    this.answers[0].set(firstTarget, firstHandler);
    this.answers[1].set(secondTarget, secondHandler);
    this.part(Popup).open();
  }

  /** Closes a question whose answer would be too late, if it is the one that is open. */
  takeBack(text: string) {
    if (this.text.text === text) this.part(Popup).close();
  }

  OnAnswer(_button: Component, index: string) {
    g_the_global_data.playMusic('button');
    // Closes before calling, because the handler may ask the next question in this same popup,
    // which a later close would take away.
    this.part(Popup).close();
    this.answers[Number(index)].call();
  }
}
