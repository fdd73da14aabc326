import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import { Map as OrderedMap } from '../../../base/containers';
import { ASKED } from '../../../base/facts/friendCodes';
import { struct_friend_info } from '../../../base/globalData/lobbyRecords';
import { fill, set } from '../../../base/record';
import { Component, instantiate, type NodeData, type Toggle } from '../../../engine';
import { click, tellCentre, wish } from '../centre';
import { isOwnId, roomOf } from '../friendBook';
import { hasNews, NEW_MSG_CHAT } from '../friendNews';
import type { UserItemLook } from './UserItemLook';

/** Pages of the friend panel, and lists that rows are made for. */
export const INFOPAGE_CONVR = 1;
export const INFOPAGE_CARDFRIEND = 2;
export const INFOPAGE_ADDFREIEND = 3;
export const INFOPAGE_OPENROOM = 4;
export const INFOPAGE_INVITE = 5;

const { m_MapFriendInfo: friends, m_sNoticeConv: unread } = g_the_global_data;

/**
 * One player in any list of friends. The row has all data from the start; its visible parts are made when it
 * first scrolls into view.
 */
export class UserItemNode extends Component {
  static override id = 'UserItemNode';
  /** The tree with the `UserItemLook`. */
  face!: NodeData;
  m_iNumid = 0;
  m_iPageType = 0;
  /** In the list of friends: this is a request. In a search: the player can still be asked. */
  m_bIsAddFriend = false;
  m_strNickName = '';
  m_strCity = '';
  m_iFaceid = 0;
  m_iUright = 0;
  m_iPay = 0;
  m_iVip = 0;
  m_llGold = 0;
  m_iGift = 0;
  m_iDiamond = 0;
  /** Where the player is, and the room that follows from it. */
  m_iOnline = 0;
  m_iKindID = 0;
  m_iServerID = 0;
  /** The last message and its time. */
  m_strMsg = '';
  m_iChatTime = 0;
  m_bIsMsgRead = true;
  m_bIsCurrItemSelected = false;
  /** The last change of the choice; the panel for new rooms reads it. */
  m_bAdditem = false;
  m_iUpdateNumid = 0;
  /** When each friend was last invited from here, in seconds. */
  readonly m_MapNumid2Time = new OrderedMap<number>();
  /** The user has asked this player and has no answer yet. */
  isWaiting = false;
  /** Whether the talk with this player is open beside the list. */
  isChosen = false;
  private look: UserItemLook | null = null;

  SetValue(user: number, page: number, isRequest: boolean, record?: struct_friend_info | null) {
    const known = friends.find(user) ?? record ?? new struct_friend_info();
    this.m_iNumid = user;
    this.m_iPageType = page;
    this.m_bIsAddFriend = isRequest;
    this.isWaiting = known._int_status === ASKED;
    this.m_iUright = known._int_right;
    this.m_iVip = known._int_vip;
    this.m_strCity = known._str_city;
    this.m_strMsg = record?._str_msg ?? '';
    this.m_iChatTime = record?._int_chattime ?? 0;
    this.m_bIsMsgRead = !(page === INFOPAGE_CONVR && hasNews(NEW_MSG_CHAT) && unread.has(user));
    this.locate(known._int_online);
    this.UpdateValue(
      known._str_nickname || `ID ${user}`,
      known._int_faceid,
      known._int_right,
      known._int_pay,
      known._long_long_gold,
      known._int_gift,
      known._int_diamond,
    );
  }

  UpdateValue(
    nickname: string,
    face: number,
    rights: number,
    pay: number,
    gold: number,
    gifts: number,
    diamonds: number,
  ) {
    this.m_strNickName = nickname;
    this.m_iFaceid = face;
    this.m_iUright = rights;
    this.m_iPay = pay;
    this.m_llGold = gold;
    this.m_iGift = gifts;
    this.m_iDiamond = diamonds;
    this.show();
  }

  UpdateOnlineStatus(presence: number) {
    if (presence === this.m_iOnline) return;
    this.locate(presence);
    this.show();
  }

  /** Shows the player as a friend, after either of the two has agreed. */
  UpdateItemStatus() {
    if (this.m_iPageType !== INFOPAGE_CARDFRIEND) return;
    this.m_bIsAddFriend = false;
    this.isWaiting = false;
    this.show();
  }

  /** Shows the last message of a talk. */
  tell(text: string, time: number) {
    this.m_strMsg = text;
    this.m_iChatTime = time;
    this.show();
  }

  choose(isChosen: boolean) {
    if (isChosen === this.isChosen) return;
    this.isChosen = isChosen;
    this.show();
  }

  markRead(isRead: boolean) {
    this.m_bIsMsgRead = isRead;
    this.show();
  }

  pick(isPicked: boolean) {
    if (isPicked === this.m_bIsCurrItemSelected) return;
    this.m_bIsCurrItemSelected = isPicked;
    this.show();
    this.UpdateSelectItemCount(isPicked, isPicked ? 0 : this.m_iNumid);
  }

  UpdateSelectItemCount(isPicked: boolean, user = 0) {
    this.m_bAdditem = isPicked;
    this.m_iUpdateNumid = user;
    tellCentre(NotifyType.USERITEMNODEUPDATESELECTITEMCOUNT, this);
  }

  onClickBtn(_sender: unknown, data: string) {
    if (data === 'OnBtnAdd') this.OnBtnAdd();
    else if (data === 'OnBtnAction') this.OnBtnAction();
    else if (data === 'OnClickItem') this.OnClickItem();
  }

  OnClickItem() {
    click();
    tellCentre(NotifyType.USERITEMNODEONCLICKITEM, this);
  }

  OnBtnAction() {
    click();
    tellCentre(NotifyType.USERITEMNODEONBTNACTION, this);
  }

  /** Sends a request. The button disappears, so that it goes out once. */
  OnBtnAdd() {
    click();
    this.m_bIsAddFriend = false;
    this.show();
    const { m_iNumid: userid } = this;
    if (!friends.has(userid) && !isOwnId(userid)) {
      friends.add(userid, set(this.record, { _int_status: ASKED }));
    }
    tellCentre(NotifyType.USERITEMNODEONBTNADD, wish({ userid }));
  }

  /** Shows the button again, because the request could not be sent. */
  offerAgain() {
    this.m_bIsAddFriend = true;
    this.show();
  }

  OnItemSelected(toggle: Toggle) {
    if (this.m_iPageType !== INFOPAGE_OPENROOM || toggle.isChecked === this.m_bIsCurrItemSelected) return;
    this.pick(toggle.isChecked);
    click();
  }

  /** False for a request that the user has not answered. */
  get m_bIsActionDone() {
    return !(this.m_bIsAddFriend && this.m_iPageType === INFOPAGE_CARDFRIEND);
  }

  /** What the row knows, as a record. */
  get record(): struct_friend_info {
    return fill(struct_friend_info, {
      _int_numid: this.m_iNumid,
      _int_faceid: this.m_iFaceid,
      _int_right: this.m_iUright,
      _int_pay: this.m_iPay,
      _int_vip: this.m_iVip,
      _long_long_gold: this.m_llGold,
      _int_gift: this.m_iGift,
      _int_diamond: this.m_iDiamond,
      _int_online: this.m_iOnline,
      _str_nickname: this.m_strNickName,
      _str_city: this.m_strCity,
    });
  }

  override onLoad() {
    const made = instantiate(this.face);
    this.look = made.getComponent('UserItemLook') as UserItemLook;
    this.node.addChild(made);
  }

  override onEnable() {
    this.show();
  }

  private locate(presence: number) {
    const { kind, server } = roomOf(presence);
    this.m_iOnline = presence;
    this.m_iKindID = kind;
    this.m_iServerID = server;
  }

  /** Updates the visible parts. A row out of view does that when it scrolls in. */
  private show() {
    if (this.node.activeInHierarchy) this.look?.show(this);
  }
}
