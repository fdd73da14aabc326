/*
 * Shows the players who have joined the same number and hands the user's touches to tellCentre.
 * ShowLayer opens the popup with no heads, and AddItem and DeleteItem then change the group one
 * player at a time. Each head is a node named by the player's id, which is how both methods find
 * it again.
 */
import { NotifyType } from '../../../base/class_global_data';
import { LEAVE } from '../../../base/facts/friendCodes';
import type { struct_friend_info } from '../../../base/globalData/lobbyRecords';
import { Component, instantiate, Label, type Node, type NodeData } from '../../../engine';
import { Popup } from '../../Popup';
import { PlayerPicture } from '../../panels/PlayerPicture';
import { click, tellCentre, wish } from '../centre';

/** The players who typed the same digits. One touch makes all of them friends. */
export class Face2FaceAddFriendLayer extends Component {
  static override id = 'Face2FaceAddFriendLayer';
  m_pTxtNum!: Label;
  /** Holds the players' heads; `nobody` is shown while there are none. */
  heads!: Node;
  nobody!: Node;
  m_pHead!: NodeData;
  private digits = '';

  ShowLayer(digits: string, show: boolean) {
    const popup = this.part(Popup);
    if (!show) {
      popup.close();
      return;
    }
    // Meetings calls ShowLayer with each report on the group that it accepts, so an open popup
    // must keep the heads it has.
    if (popup.isOpen) return;
    this.digits = digits;
    this.m_pTxtNum.text = digits;
    this.heads.destroyChildren();
    this.nobody.active = true;
    popup.open();
  }

  AddItem({ _int_numid, _int_faceid, _int_right, _int_pay, _str_nickname }: struct_friend_info) {
    // A player who is reported twice keeps the first head unchanged.
    if (this.heads.find(String(_int_numid))) return;
    const head = instantiate(this.m_pHead);
    head.name = String(_int_numid);
    head.child('nick').getComponent(Label)!.text = _str_nickname;
    this.heads.addChild(head);
    const person = { userid: _int_numid, faceid: _int_faceid, right: _int_right, pay: _int_pay };
    head.getComponentBelow(PlayerPicture)!.show(person);
    this.nobody.active = false;
  }

  DeleteItem(id: number) {
    this.heads.find(String(id))?.destroy();
    this.nobody.active = this.heads.children.length === 0;
  }

  OnBtnOk() {
    click();
    tellCentre(NotifyType.F2FADDFRIENDACTIONCALLBACK, wish({ number: this.digits }));
  }

  /** Closes the list and leaves the group. */
  OnlickSpace() {
    click();
    // Closing returns before `digits` is set, so the empty string passed here leaves the number
    // intact for the message below.
    this.ShowLayer('', false);
    tellCentre(NotifyType.F2FADDFRIENDONCLICKSPACE, wish({ number: this.digits, action: LEAVE }));
  }
}
