import { g_the_global_data, MSG_UPDATE_FRIEND_RED_FLAG } from '../../base/class_global_data';
import { Map as OrderedMap } from '../../base/containers';
import { ASKS, FRIEND } from '../../base/facts/friendCodes';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import type { struct_friend_info } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { set } from '../../base/record';
import type { Label, Node, Toggle } from '../../engine';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { Popup } from '../Popup';
import { PagedLayer } from '../panels/PagedLayer';
import { PageTabs } from '../panels/PageTabs';
import { type Centre, click } from './centre';
import { distrustList, dropRequest, hasRequests, isListCurrent } from './friendBook';
import { allAreRead, hasNews, NEW_MSG_CHAT, NEW_MSG_FRIEND_REQUEST, tellNews } from './friendNews';
import type { AddFriendLayer } from './pages/AddFriendLayer';
import type { CardFriendLayer } from './pages/CardFriendLayer';
import type { ConversationLayer } from './pages/ConversationLayer';
import { INFOPAGE_ADDFREIEND, INFOPAGE_CARDFRIEND, INFOPAGE_CONVR } from './rows/UserItemNode';

/** Seconds between two requests for where friends are. */
const POLL = 5;

const { m_MapFriendInfo: friends, m_MapNoticeAddFriend: requests } = g_the_global_data;

/** The panel behind the friend button: friends, conversations, and ways to new friends. */
export class FriendMainLayer extends PagedLayer {
  static override id = 'FriendMainLayer';
  centre!: Centre;
  m_pImgHintConvr!: Node;
  m_pImgHintCardFriend!: Node;
  m_pCBConvr!: Toggle;
  m_pCBCardFriend!: Toggle;
  m_pCBAddFriend!: Toggle;
  m_pAddFriendLayer!: AddFriendLayer;
  m_pConversationLayer!: ConversationLayer;
  m_pCardFriendLayer!: CardFriendLayer;
  m_pLoadingLayer!: LoadingLayer;
  /** Shown beside a list while no talk is open. */
  beside!: Node;
  /** The line on it that says how to begin a talk. */
  advice!: Label;
  /** Players who typed the same four digits, by user id. */
  readonly m_MapSendUserInfo = new OrderedMap<struct_friend_info>();
  /** 0 while the panel is closed. */
  m_iCurrPageIndex = 0;
  /** The player whom the user asked last to be a friend. */
  m_iAddFriendNumid = 0;
  /** Friends received so far of a list that comes in several messages. */
  m_iRecvFriendCount = 0;
  m_fTimeCount = 0;
  m_bIsFirstOpenConv = true;
  m_bIsFirstOpenFriend = true;

  ShowLayer(show: boolean) {
    const popup = this.part(Popup);
    if (!show) {
      this.m_iCurrPageIndex = 0;
      popup.close();
      this.node.emit('page', 0);
      return;
    }
    popup.open();
    this.m_pCBAddFriend.isChecked = true;
    this.SwitchPage(INFOPAGE_ADDFREIEND);
    this.after(0.2, () => this.MainFriendActionCallBack());
  }

  /** Fetches the list of friends, once for each connection. Only the first list is waited for. */
  MainFriendActionCallBack() {
    if (!this.part(Popup).isOpen || isListCurrent()) return;
    const isFirst = g_the_global_data.m_bIsFirstOpenFriendLayer;
    const isAsked = this.centre.askForFriends();
    if (!isFirst) return;
    this.m_pLoadingLayer.ShowLoading(isAsked);
    if (!isAsked) this.neverCame();
  }

  /** Shows that the list could not be had, unless an earlier one is known. */
  neverCame() {
    if (!g_the_global_data.m_bIsFirstOpenFriendLayer) return;
    for (const { state } of [this.m_pConversationLayer, this.m_pCardFriendLayer]) state.fail();
  }

  /** Lists the talks again, now that the friends' names are known. */
  friendsCame() {
    if (this.m_iCurrPageIndex === INFOPAGE_CONVR) this.listTalks();
  }

  override SwitchPage(page: number) {
    const isThere = super.SwitchPage(page);
    if (isThere) this.m_iCurrPageIndex = page;
    this.advice.text = page === INFOPAGE_CONVR ? '点一段对话接着聊' : '在牌友右边的按钮里选“聊天”';
    this.node.emit('page', this.m_iCurrPageIndex);
    return isThere;
  }

  onClickBtn(_sender: unknown, data: string) {
    if (data === 'OnlickSpace') this.ShowLayer(false);
  }

  onEventSelect(tab: Toggle, data: string) {
    click();
    if (!this.part(PageTabs, 'ImageFriendMainBack/tabs').choose(tab)) return;
    if (data === 'OnEventAddFriend') this.SwitchPage(INFOPAGE_ADDFREIEND);
    else if (data === 'OnEventCoversation') this.OnEventCoversation();
    else if (data === 'OnEventCardFriend') this.OnEventCardFriend();
  }

  OnEventCoversation() {
    this.listTalks();
    this.SwitchPage(INFOPAGE_CONVR);
  }

  private listTalks() {
    if (!this.m_bIsFirstOpenConv || g_the_global_data.m_bIsFirstOpenFriendLayer) return;
    this.m_bIsFirstOpenConv = false;
    this.m_pConversationLayer.CreateHistoryConersation();
    if (!this.m_pConversationLayer.HasUnReadMsg()) allAreRead();
  }

  OnEventCardFriend() {
    this.askSoon();
    if (this.m_bIsFirstOpenFriend && !g_the_global_data.m_bIsFirstOpenFriendLayer) {
      this.m_bIsFirstOpenFriend = false;
      this.RecoverFriendList();
    }
    this.SwitchPage(INFOPAGE_CARDFRIEND);
  }

  /** Has the next update ask where friends are. */
  askSoon() {
    this.m_fTimeCount = POLL;
  }

  /** Makes the rows of a new scene from the friends that are known since the log-on. */
  RecoverFriendList() {
    this.m_pCardFriendLayer.addRows([
      ...requests.values().map((record) => ({ record, isRequest: true })),
      ...friends.values().map((record) => ({ record, isRequest: record._int_status === ASKS })),
    ]);
    this.SortFriendListItemByStatus();
  }

  SortFriendListItemByStatus() {
    this.m_pCardFriendLayer.sort();
  }

  SortConversionListItemByRedFlag() {
    this.m_pConversationLayer.sort();
  }

  /** Adds a friend or a request (0), changes its status, or removes it (2). */
  InsertUpdateDelFriendInfoMap(user: number, record: struct_friend_info, mode = 0) {
    const known = friends.find(user);
    if (mode === 2) friends.remove(user);
    else if (known) known._int_status = record._int_status;
    else friends.add(user, record);
  }

  /** Makes a player a friend: earlier requests between the two are settled. */
  befriend(user: number, record: struct_friend_info | null) {
    dropRequest(user);
    this.centre.tellFriendship(user, true);
    if (record) {
      friends.add(user, set(record, { _int_status: FRIEND }));
      this.m_pCardFriendLayer.AddItem(user, false, record);
      this.m_pCardFriendLayer.rowOf(user)?.UpdateItemStatus();
    } else distrustList();
    this.UpdateRedFlagForCardFriend();
  }

  OnFriendRedFlag() {
    this.m_pImgHintConvr.active = hasNews(NEW_MSG_CHAT);
    this.m_pImgHintCardFriend.active = hasNews(NEW_MSG_FRIEND_REQUEST);
  }

  /** Hides the red point once every request is answered. */
  UpdateRedFlagForCardFriend() {
    if (!hasRequests()) tellNews(NEW_MSG_FRIEND_REQUEST, false);
  }

  override onLoad() {
    this.AddPage(INFOPAGE_ADDFREIEND, this.m_pAddFriendLayer.node);
    this.AddPage(INFOPAGE_CONVR, this.m_pConversationLayer.node);
    this.AddPage(INFOPAGE_CARDFRIEND, this.m_pCardFriendLayer.node);
    this.SwitchPage(INFOPAGE_ADDFREIEND);
    this.schedule(this.onUpdate, 1);
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_FRIEND_RED_FLAG, this, this.OnFriendRedFlag);
    this.OnFriendRedFlag();
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_FRIEND_RED_FLAG, this);
  }

  /**
   * Asks regularly where friends are while the user can see it, and for the list if it never came. It does not
   * while another device has the account, because each request would ask the user to take it back.
   */
  onUpdate(elapsed: number) {
    this.m_fTimeCount += elapsed;
    if (this.m_fTimeCount <= POLL || g_the_web_socket.isElsewhere) return;
    this.m_fTimeCount = 0;
    if (!this.m_pLoadingLayer.node.active) this.MainFriendActionCallBack();
    if (this.isFollowing) this.centre.SendFriendWSMessage('fstat');
  }

  /** Whether friends' places can be seen: in their list, or in an open talk. */
  private get isFollowing() {
    const { m_iCurrPageIndex: page } = this;
    return page === INFOPAGE_CARDFRIEND || (page === INFOPAGE_CONVR && !this.beside.active);
  }
}
