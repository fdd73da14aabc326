/*
 * Checks the number typed into the form and hands it with COME to tellCentre. The popup stays open
 * after that; Meetings closes it once the group has agreed.
 */
import { NotifyType } from '../../../base/class_global_data';
import { COME } from '../../../base/facts/friendCodes';
import { Component, type EditBox } from '../../../engine';
import { Form } from '../../forms/Form';
import { Popup } from '../../Popup';
import { click, tellCentre, wish } from '../centre';

/** Takes the four digits that friends agree on when they sit together. */
export class Face2FaceGuideLayer extends Component {
  static override id = 'Face2FaceGuideLayer';
  m_pTFNum!: EditBox;
  m_strInputNum = '';

  ShowLayer(show: boolean) {
    if (!show) {
      this.part(Popup).close();
      return;
    }
    this.part(Form).clear();
    this.part(Popup).open();
  }

  OnBtnOK() {
    click();
    const { text } = this.m_pTFNum;
    // Text such as 0042 passes and is handed on as a string, so its zeros survive; 123 stops here
    // and nothing is sent.
    if (!this.part(Form).check([this.m_pTFNum, /^\d{4}$/, '请输入4个数字'])) return;
    this.m_strInputNum = text;
    tellCentre(NotifyType.F2FGUIDONBTNOK, wish({ number: text, action: COME }));
  }

  OnlickSpace() {
    click();
    this.ShowLayer(false);
  }
}
