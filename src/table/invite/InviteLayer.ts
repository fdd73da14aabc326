import {
  COPYROOMNUMMESSAGE,
  g_the_global_data,
  INVITEMESSAGE,
  ONBTNCOPYINVITEFRIEND,
} from '../../base/class_global_data';
import { FRIEND } from '../../base/facts/friendCodes';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { NotificationCenter } from '../../base/NotificationCenter';
import { g_the_game_room } from '../../base/room/class_game_room';
import { Label, type Node } from '../../engine';
import { type Centre, type InvitePanel, TYPE_WX_INVITE } from '../../Public/friends/centre';
import { isFriend, isListCurrent } from '../../Public/friends/friendBook';
import { PeopleList } from '../../Public/friends/pages/PeopleList';
import { INFOPAGE_INVITE } from '../../Public/friends/rows/UserItemNode';
import { Popup } from '../../Public/Popup';
import { isAndroid, isWeChatGame } from '../../platform/profile';

/** Seconds between two requests for the friends' status. */
const POLL = 5;

/** Lists friends to invite to an empty seat, and other ways to invite. */
export class InviteLayer extends PeopleList implements InvitePanel {
  static override id = 'InviteLayer';
  centre!: Centre;
  m_pBtnCopyRoomNum!: Node;
  /**
   * Text of the button that shares the table: as a card of the messenger, or as a text with the room's
   * number.
   */
  shareWords!: Label;
  m_bIsInviteLayerOpen = false;
  m_fTimeUpdateInvite = 0;
  m_iInviteType = 0;
  m_iNumid = 0;

  override get page() {
    return INFOPAGE_INVITE;
  }

  ShowLayer(show: boolean) {
    this.m_bIsInviteLayerOpen = show;
    if (!show) {
      this.part(Popup).close();
      return;
    }
    this.part(Popup).open();
    if (g_the_global_data.m_bIsFirstOpenFriendLayer) this.askForFriends();
    else {
      this.CreateFriendListItem();
      if (!isListCurrent()) this.centre.askForFriends();
    }
    // At once: who invites a friend reads whether that friend is there.
    this.askWhereFriendsAre();
  }

  /** Requests the friend list for the first time. Without a connection, the next one requests it. */
  askForFriends() {
    this.centre.askForFriends();
    this.state.wait();
  }

  CreateFriendListItem() {
    const friends = g_the_global_data.m_MapFriendInfo
      .values()
      .filter(({ _int_status }) => _int_status === FRIEND);
    for (const row of this.rows) if (!isFriend(row.m_iNumid)) this.RemoveItemNode(row.node);
    this.addRows(friends.map((record) => ({ record, isRequest: false })));
    this.sort();
    this.list.view.scrollTo(0);
  }

  onClickBtn(_sender: unknown, data: string) {
    g_the_global_data.playMusic('click');
    if (data === 'OnClickSpace') this.ShowLayer(false);
    if (data === 'OnBtnInvite') {
      this.m_iInviteType = TYPE_WX_INVITE;
      NotificationCenter.postNotification(INVITEMESSAGE, this);
    }
    // The names are crossed on purpose: the first button copies the room's number, the second one shares the table.
    if (data === 'OnBtnCopyRoomNum') NotificationCenter.postNotification(ONBTNCOPYINVITEFRIEND, this);
    if (data === 'OnBtnCopyInviteFriend') NotificationCenter.postNotification(COPYROOMNUMMESSAGE, this);
  }

  override onLoad() {
    this.schedule(this.onUpdate, 1);
  }

  /**
   * Names the buttons by platform: where the messenger takes cards, nothing is copied. In the Android app a friend room
   * has one more, which copies its number.
   */
  override onEnable() {
    const copies = g_the_game_room.isFriendRoom ? '复制房号' : '复制邀请';
    this.shareWords.text = isAndroid() || isWeChatGame() ? '邀请好友' : copies;
    this.m_pBtnCopyRoomNum.active = isAndroid() && g_the_game_room.isFriendRoom;
    if (!this.m_pBtnCopyRoomNum.active) return;
    for (const button of this.m_pBtnCopyRoomNum.parent!.children) {
      button.width = 130;
      button.child('text').getComponent(Label)!.set({ fontSize: 26 });
    }
  }

  onUpdate(elapsed: number) {
    this.m_fTimeUpdateInvite += elapsed;
    if (this.m_bIsInviteLayerOpen && this.m_fTimeUpdateInvite > POLL) this.askWhereFriendsAre();
  }

  /** Not while another device has the account, as the friend centre. */
  private askWhereFriendsAre() {
    if (g_the_web_socket.isElsewhere) return;
    this.m_fTimeUpdateInvite = 0;
    this.centre.SendFriendWSMessage('fstat');
  }
}
