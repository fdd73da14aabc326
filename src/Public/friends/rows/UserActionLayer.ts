import {
  g_the_global_data,
  MSG_UPDATE_FRIEND_SEE,
  NotifyType,
  SCENE_ROOM,
} from '../../../base/class_global_data';
import { AGREED, REFUSED } from '../../../base/facts/friendCodes';
import { NotificationCenter } from '../../../base/NotificationCenter';
import { Component, type Point } from '../../../engine';
import { RowMenu } from '../../panels/RowMenu';
import { ask } from '../../speech';
import { click, tellCentre, wish } from '../centre';
import { isFriend } from '../friendBook';
import type { UserItemNode } from './UserItemNode';

export const OPERATOR_CODE_AGREE = 1;
export const OPERATOR_CODE_REFUSE = 2;
export const OPERATOR_CODE_DELETE = 3;
export const OPERATOR_CODE_SEE = 4;

/** The menu of a friend's row, or of a request. */
export class UserActionLayer extends Component {
  static override id = 'UserActionLayer';
  /** The last choice, and the row that it is for. */
  m_iOpcode = 0;
  m_pSrc: UserItemNode | null = null;
  m_bIsAddFriend = false;

  /** Notes the row, and opens the menu beside a point of the screen if `show` is set. */
  SetValue(isRequest: boolean, point: Point, show: boolean, row: UserItemNode) {
    this.m_pSrc = row;
    this.m_bIsAddFriend = isRequest;
    if (show) this.part(RowMenu).openAt(point, isRequest ? ['accept', 'refuse'] : friendChoices(row));
  }

  OnBtnChat() {
    const { m_iNumid, m_strNickName: m_strUserName, m_iFaceid } = this.leave();
    tellCentre(NotifyType.FRIENDINFOLAYERONBTNCHAT, { m_iNumid, m_strUserName, m_iFaceid });
  }

  /** Has the lobby go to the table where the friend plays. */
  OnBtnSee() {
    this.m_iOpcode = OPERATOR_CODE_SEE;
    NotificationCenter.postNotification(MSG_UPDATE_FRIEND_SEE, this.leave());
  }

  /** Asks before a friend is deleted, so that a wrong touch does not cost one. */
  OnBtnDel() {
    this.m_iOpcode = OPERATOR_CODE_DELETE;
    const { m_iNumid: userid, m_strNickName } = this.leave();
    const end = () => tellCentre(NotifyType.USERACTIONLAYERONBTNDEL, wish({ userid }));
    if (isFriend(userid)) ask(`确定删除牌友${m_strNickName}吗？`, end);
    else end();
  }

  OnBtnAccpet() {
    this.m_iOpcode = OPERATOR_CODE_AGREE;
    const answer = wish({ userid: this.leave().m_iNumid, opcode: AGREED });
    tellCentre(NotifyType.USERACTIONLAYERONBTNACCPET, answer);
  }

  OnBtnRefuse() {
    this.m_iOpcode = OPERATOR_CODE_REFUSE;
    const answer = wish({ userid: this.leave().m_iNumid, opcode: REFUSED });
    tellCentre(NotifyType.USERACTIONLAYERONBTNREFUSE, answer);
  }

  /** Reports that the server has taken the answer. */
  answered() {
    tellCentre(NotifyType.USERACTIONLAYERUPDATESTATUS, this);
  }

  OnClickTouMing() {
    this.part(RowMenu).close();
  }

  private leave() {
    click();
    this.part(RowMenu).close();
    return this.m_pSrc!;
  }
}

/** The choices for a friend. Watching is offered in the lobby only, and only while the friend plays. */
function friendChoices({ isWaiting, m_iKindID }: UserItemNode) {
  if (isWaiting) return ['delete'];
  const canSee = m_iKindID > 0 && g_the_global_data.get_curr_scene() === SCENE_ROOM;
  return ['chat', ...(canSee ? ['see'] : []), 'delete'];
}
