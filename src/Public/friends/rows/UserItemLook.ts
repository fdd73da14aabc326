/*
 * Paints a row from the state that UserItemNode holds, and keeps no copy of that state.
 * UserItemNode makes the tree with this component in onLoad and then calls show() after a change,
 * as long as the row is active. The page type and the request flags decide which parts are active,
 * so show() sets both the on and the off case each time. The fields are filled by the prefab's
 * `parts` table.
 */
import { listRow } from '../../../art/parts/rows';
import { class_tools } from '../../../base/class_tools';
import { gethourtime, getmonthtime } from '../../../base/tools/time';
import { Component, type Label, type Node, type Sprite, type Toggle } from '../../../engine';
import type { PlayerPicture } from '../../panels/PlayerPicture';
import { writeClipped } from '../../panels/writeClipped';
import { whereabouts } from '../friendBook';
import { isToday } from '../talk/messages';
import {
  INFOPAGE_ADDFREIEND,
  INFOPAGE_CARDFRIEND,
  INFOPAGE_CONVR,
  INFOPAGE_INVITE,
  INFOPAGE_OPENROOM,
  type UserItemNode,
} from './UserItemNode';

/** The visible parts of a player's row. Each list shows others of them. */
export class UserItemLook extends Component {
  static override id = 'UserItemLook';
  m_pImgBack!: Sprite;
  picture!: PlayerPicture;
  m_pImgHint!: Node;
  m_pTxtNickName!: Label;
  m_pTxtPostion!: Label;
  /** Coin and gem with their amounts. */
  m_pImgGold!: Node;
  m_pImgDiamond!: Node;
  m_pTxtGold!: Label;
  m_pTxtDiamond!: Label;
  m_pTxtHistoryMsg!: Label;
  m_pTxtHistoryTime!: Label;
  /** Says that this is a request, or that the user's own has no answer yet. */
  m_pTxtTitle!: Label;
  m_pBtnAdd!: Node;
  /** Opens the menu. A request has `m_pBtnAnswer` instead. */
  m_pBtnAction!: Node;
  m_pBtnAnswer!: Node;
  m_pBtnInvite!: Node;
  m_cbFriendSel!: Toggle;

  show(row: UserItemNode) {
    const { m_iPageType: page, m_bIsAddFriend: isRequest, isWaiting } = row;
    const isFriends = page === INFOPAGE_CARDFRIEND;
    // Money and the title stand on the same line of the row, so in the list of friends one
    // replaces the other: a request or a waiting row has the title, a confirmed friend has coin
    // and gems.
    const hasMoney = page === INFOPAGE_INVITE || (isFriends && !isRequest && !isWaiting);
    this.m_pImgBack.picture = listRow(row.isChosen ? 'gold' : 'plain');
    this.showPerson(row);
    this.m_pImgGold.active = hasMoney;
    this.m_pImgDiamond.active = hasMoney;
    this.m_pTxtTitle.node.active = isFriends && !hasMoney;
    this.m_pTxtTitle.text = isRequest ? '请求成为你的朋友' : '等待对方确认';
    this.m_pTxtPostion.node.active = isFriends || page === INFOPAGE_INVITE;
    this.m_pBtnAction.active = isFriends && !isRequest;
    // m_bIsActionDone is false just for a request in the list of friends, so this button and
    // m_pBtnAction, which share one place, are not shown together.
    this.m_pBtnAnswer.active = !row.m_bIsActionDone;
    this.m_pBtnAdd.active = page === INFOPAGE_ADDFREIEND && isRequest;
    this.m_pBtnInvite.active = page === INFOPAGE_INVITE;
    this.m_cbFriendSel.node.active = page === INFOPAGE_OPENROOM;
    // pick() stores the new state before the row is shown again. If this assignment raises the
    // toggle's event, OnItemSelected finds both values equal and returns.
    this.m_cbFriendSel.isChecked = row.m_bIsCurrItemSelected;
    this.showTalk(row);
  }

  private showPerson(row: UserItemNode) {
    const { m_iPageType: page } = row;
    const hasPresence = page !== INFOPAGE_CONVR && page !== INFOPAGE_ADDFREIEND;
    // These two lists have no second line of text, so the name moves to the middle and may take
    // 200 instead of 122.
    const isAlone = page === INFOPAGE_ADDFREIEND || page === INFOPAGE_OPENROOM;
    this.picture.show({ userid: row.m_iNumid, faceid: row.m_iFaceid, right: row.m_iUright, pay: row.m_iPay });
    this.picture.tellWhere(hasPresence ? whereabouts(row.m_iOnline) : null);
    writeClipped(this.m_pTxtNickName, row.m_strNickName, isAlone ? 200 : 122);
    // Moves the parent, which also holds the city, so that both labels stay on one line.
    this.m_pTxtNickName.node.parent!.y = isAlone ? 0 : 15;
    writeClipped(this.m_pTxtPostion, row.m_strCity, 80);
    this.m_pTxtGold.text = class_tools.convert_gold_tostring2(row.m_llGold);
    this.m_pTxtDiamond.text = row.m_iDiamond;
  }

  private showTalk({ m_iPageType, m_strMsg, m_iChatTime, m_bIsMsgRead }: UserItemNode) {
    const isTalk = m_iPageType === INFOPAGE_CONVR;
    this.m_pTxtHistoryMsg.node.active = isTalk;
    this.m_pTxtHistoryTime.node.active = isTalk;
    // Must stand before the early return, so that the dot is also switched off on pages without
    // talks.
    this.m_pImgHint.active = !m_bIsMsgRead;
    if (!isTalk) return;
    this.m_pTxtHistoryMsg.text = m_strMsg;
    this.m_pTxtHistoryTime.text = whenSaid(m_iChatTime);
  }
}

/** The time for a message of today, else the date. */
const whenSaid = (seconds: number) => (isToday(seconds) ? gethourtime(seconds) : getmonthtime(seconds));
