/*
 * Turns the buttons of the page for new friends into messages to the centre or, for a
 * recommendation, into a call of CopyAndOpenWX. The search answers both its button and the field's
 * `enter` event.
 */
import { g_the_global_data, NotifyType, ownId } from '../../../base/class_global_data';
import { CopyAndOpenWX } from '../../../base/screen';
import { Component, type EditBox, type Label } from '../../../engine';
import { toast } from '../../speech';
import { click, tellCentre, wish } from '../centre';

/** Ways to new friends: by their number, face to face, or by the messenger. */
export class AddFriendLayer extends Component {
  static override id = 'AddFriendLayer';
  m_pTFSearchID!: EditBox;
  m_pTxtOwnID!: Label;

  OnBtnSearch() {
    click();
    // Empty text becomes 0 and unreadable text NaN; neither is above 0, so both end in the toast.
    const userid = Number(this.m_pTFSearchID.text);
    if (userid > 0) tellCentre(NotifyType.ONBTNSEARCH, wish({ userid }));
    else toast('请输入用户ID号');
  }

  OnBtnFaceToFace() {
    click();
    tellCentre(NotifyType.FACETOFACEACTIONCALLBACK);
  }

  OnBtnRecommGame() {
    click();
    CopyAndOpenWX(g_the_global_data.HTTP_H5_SHARE_URL, { ShowMsg: toast });
  }

  override onLoad() {
    this.m_pTFSearchID.node.on('enter', this.OnBtnSearch, this);
  }

  override onEnable() {
    this.m_pTxtOwnID.text = ownId();
  }
}
