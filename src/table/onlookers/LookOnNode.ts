import {
  FRIENDMESSAGE,
  g_the_global_data,
  LOOKONMESSAGE,
  NotifyData,
  NotifyType,
} from '../../base/class_global_data';
import type { tagUserData } from '../../base/GlobalDef';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Component, type Label, type Toggle } from '../../engine';
import type { PlayerPicture } from '../../Public/panels/PlayerPicture';
import { nicknameOf } from '../popups/nickname';

/** The row of an onlooker, with a switch that lets them see the player's cards. */
export class LookOnNode extends Component {
  static override id = 'LookOnNode';
  m_pImgHead!: PlayerPicture;
  m_pTxtNickName!: Label;
  m_cbLookOn!: Toggle;
  /** Says whose cards the onlooker watches. */
  place!: Label;
  m_bIsAllowLookOn = false;
  m_iNumID = 0;
  m_iTable = -1;
  m_iChair = -1;
  m_iFaceid = 0;
  m_strNickname = '';

  SetValue({ dwUserID, wTableID, wChairID, wFaceID, cbGender, dwUserRight }: tagUserData) {
    this.m_iNumID = dwUserID;
    this.m_iTable = wTableID;
    this.m_iChair = wChairID;
    this.m_iFaceid = wFaceID;
    this.m_strNickname = nicknameOf(dwUserID);
    this.m_pTxtNickName.text = this.m_strNickname;
    this.m_pImgHead.show({ userid: dwUserID, faceid: wFaceID, right: dwUserRight, sex: cbGender });
  }

  /** Shows whom the onlooker watches. The switch is only there if it is the user (null). */
  standBehind(player: string | null) {
    this.m_cbLookOn.node.active = player === null;
    this.place.text = player === null ? this.leave : `在看${player}打牌`;
  }

  OnItemSelected(toggle: Toggle) {
    if (toggle.isChecked === this.m_bIsAllowLookOn) return;
    this.allow(toggle.isChecked);
    NotificationCenter.postNotification(LOOKONMESSAGE, this);
    g_the_global_data.playMusic('click');
  }

  /** Shows whether the onlooker sees the cards. */
  allow(isAllowed: boolean) {
    this.m_bIsAllowLookOn = isAllowed;
    this.place.text = this.leave;
    this.m_cbLookOn.isChecked = isAllowed;
  }

  OnClickItem() {
    g_the_global_data.playMusic('click');
    NotificationCenter.postNotification(
      FRIENDMESSAGE,
      new NotifyData(NotifyType.LOOKONNODEONCLICKITEM, this),
    );
  }

  private get leave(): string {
    return this.m_bIsAllowLookOn ? '可以看你的牌' : '看不到你的牌';
  }
}
