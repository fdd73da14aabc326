/*
 * Handles asking for, answering and ending friendships. Notifications from the panels enter
 * through `acts` and become server commands; server messages enter through `answers` and change
 * the shared maps, the rows and the red marks. A command holds the loading layer in this object's
 * name until its reply comes, so a second one is turned away meanwhile. The player concerned is
 * remembered locally, in `decided` for answers and deletions and in the main panel's
 * `m_iAddFriendNumid` for new requests.
 */
import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import { AGREED, ASKED, ASKS } from '../../../base/facts/friendCodes';
import { struct_friend_info, type struct_friend_ws_msg } from '../../../base/globalData/lobbyRecords';
import { fill } from '../../../base/record';
import { LAST_IS_OPEN } from '../../../base/socket/texts';
import type { Row } from '../../../base/storage/TableStore';
import { PATIENCE } from '../../Constant';
import type { PlayerInfoLayer } from '../card/PlayerInfoLayer';
import { type FriendConcern, wish } from '../centre';
import type { FriendLayer } from '../FriendLayer';
import { distrustList, dropRequest, hasAsked, isOwnId, readFriend, whole } from '../friendBook';
import { NEW_MSG_FRIEND_REQUEST, tellNews } from '../friendNews';
import {
  OPERATOR_CODE_AGREE,
  OPERATOR_CODE_DELETE,
  OPERATOR_CODE_REFUSE,
  type UserActionLayer,
} from '../rows/UserActionLayer';
import type { UserItemNode } from '../rows/UserItemNode';

/**
 * These names are bound once, when the module loads. The maps must therefore be changed in place;
 * a new map put into the global data would go unnoticed here.
 */
const { m_MapFriendInfo: friends, m_MapNoticeAddFriend: requests } = g_the_global_data;

/** Requests to become friends, their answers, and the end of a friendship. */
export class Requests implements FriendConcern {
  /** The user's last decision, because the server's answer does not name the player. */
  private decided: { id: number; choice: number } | null = null;

  constructor(private readonly centre: FriendLayer) {}

  /**
   * Accepting and refusing pass no choice, so `askAndWait` takes the code that the menu holds at
   * that moment. Deleting names its own code.
   */
  readonly acts = {
    [NotifyType.USERITEMNODEONBTNADD]: ({ userid }: struct_friend_ws_msg) => this.request(userid),
    [NotifyType.FRIENDINFOLAYERONBTNADDFRIEND]: (card: PlayerInfoLayer) => this.addFromCard(card),
    [NotifyType.USERITEMNODEONBTNACTION]: (row: UserItemNode) => this.openMenu(row),
    [NotifyType.USERACTIONLAYERONBTNACCPET]: (answer: struct_friend_ws_msg) =>
      this.askAndWait('opreq', answer),
    [NotifyType.USERACTIONLAYERONBTNREFUSE]: (answer: struct_friend_ws_msg) =>
      this.askAndWait('opreq', answer),
    [NotifyType.USERACTIONLAYERONBTNDEL]: (end: struct_friend_ws_msg) =>
      this.askAndWait('delf', end, OPERATOR_CODE_DELETE),
    [NotifyType.USERACTIONLAYERUPDATESTATUS]: ({ m_bIsAddFriend, m_pSrc }: UserActionLayer) => {
      if (m_bIsAddFriend && m_pSrc) this.centre.main.UpdateRedFlagForCardFriend();
    },
  };

  readonly answers = {
    addid: (message: Row) => this.requestTaken(message),
    addreq: ({ friendinfo }: Row) => friendinfo && this.requestCame(readFriend(friendinfo, ASKS)),
    // Two messages share this command. With both `userid` and `opcode` it is another player's
    // answer, as in userid 7, opcode 1, which befriends 7; any other opcode counts as a refusal.
    // If either field is missing, it is the reply to the user's own decision.
    opreq: (message: Row) => {
      const { userid, opcode } = message;
      if (userid === undefined || opcode === undefined) this.answerTaken(message);
      else this.answerCame(whole(userid), whole(opcode) === 1);
    },
    delf: (message: Row) => this.friendLeft(message),
  };

  private get people() {
    return this.centre.main.m_pCardFriendLayer;
  }

  /** Sends a request. If it cannot be sent or the server refuses it, the friend's record is removed again. */
  private request(id: number) {
    // A repeated tap for the same player ends here in silence. Further on, `askAlone` would return
    // false and `takeBack` would remove the record that the open request still needs.
    if (this.isWaiting && id === this.centre.main.m_iAddFriendNumid) return;
    if (!this.askAlone('addid', wish({ userid: id }))) this.takeBack(id);
  }

  private takeBack(id: number) {
    // Only a record that is still marked as asked is removed, so a player who has become a friend
    // meanwhile stays in the map.
    if (friends.find(id)?._int_status === ASKED) friends.remove(id);
    this.centre.search.rowOf(id)?.offerAgain();
  }

  private requestTaken(message: Row) {
    const { main, search } = this.centre;
    // `askAlone` lets no second request out before this reply, so the number still belongs to the
    // player who was asked.
    const id = main.m_iAddFriendNumid;
    this.wait(false);
    if (!this.centre.isDone(message)) {
      this.takeBack(id);
      return;
    }
    // Without a record no row is added, but the search still closes and the user is told.
    const record = friends.find(id);
    if (record) this.people.AddItem(id, false, record);
    search.ShowLayer(false);
    main.m_pAddFriendLayer.m_pTFSearchID.text = '';
    this.centre.tell('你的好友申请已发送, 等待对方确认!');
  }

  /**
   * The order of the cases matters. If the player has already asked, adding them means accepting,
   * and the code is given explicitly because the menu was not used. If the search shows a row that
   * can still add them, its button does the work. Otherwise the record is built from the card.
   */
  private addFromCard(card: PlayerInfoLayer) {
    const { m_iNumid: id } = card;
    const found = this.centre.search.rowOf(id);
    if (hasAsked(id)) this.askAndWait('opreq', wish({ userid: id, opcode: AGREED }), OPERATOR_CODE_AGREE);
    else if (found?.m_bIsAddFriend) found.OnBtnAdd();
    else {
      // The record must be in the map before the request goes out: `requestTaken` needs it for the
      // new row, and `takeBack` removes it on failure. An existing record is kept, so its status
      // is not overwritten.
      if (!friends.has(id) && !isOwnId(id)) friends.add(id, recordOf(card));
      this.request(id);
    }
  }

  /**
   * Moves the player from one map to the other, which also drops a request of the user's own to
   * them. Sorting comes last, so that it includes the new row.
   */
  private requestCame(record: struct_friend_info) {
    const { _int_numid: id } = record;
    friends.remove(id);
    requests.add(id, record);
    this.people.InsertItemInFront(id, true, record);
    tellNews(NEW_MSG_FRIEND_REQUEST);
    this.centre.main.SortFriendListItemByStatus();
  }

  private answerCame(id: number, isAgreed: boolean) {
    // Both players may have asked at the same time.
    const record = friends.find(id) ?? requests.find(id);
    if (isAgreed) this.centre.main.befriend(id, record);
    else {
      // `record` was fetched before this removal, so the nickname is still at hand for the toast.
      friends.remove(id);
      this.people.RemoveItemNode(this.people.rowOf(id)?.node);
      if (record) this.centre.toast(`${record._str_nickname}拒绝了你的好友申请`);
    }
  }

  /** Opens the menu beside the button at the row's right end. */
  private openMenu(row: UserItemNode) {
    // Measured from the row's centre: a row 440 wide gives 220 - 70 = 150.
    const { x, y } = row.node.toWorld(row.node.width / 2 - 40 - 30, 0);
    this.centre.menu.SetValue(row.m_bIsAddFriend, { x, y }, true, row);
  }

  private askAndWait(command: string, answer: struct_friend_ws_msg, choice = this.centre.menu.m_iOpcode) {
    // Noted only once the command is out. A command turned away must not replace the decision
    // whose reply is still awaited.
    if (this.askAlone(command, answer)) this.decided = { id: answer.userid, choice };
  }

  /** Sends a command, unless another one waits for its answer: the answers don't name the player. */
  private askAlone(command: string, content: struct_friend_ws_msg) {
    if (this.isWaiting) {
      this.centre.toast(LAST_IS_OPEN);
      return false;
    }
    const isAsked = this.centre.ask(command, content);
    // If sending failed, this passes false and the loading layer is not held, since no reply will
    // come.
    this.wait(isAsked);
    return isAsked;
  }

  private get isWaiting() {
    return this.centre.main.m_pLoadingLayer.isHeldBy(this);
  }

  private wait(isWaiting: boolean) {
    this.centre.main.m_pLoadingLayer.ShowLoading(isWaiting, PATIENCE, this);
  }

  /** Returns the decision that the server confirms. Without a match the list is fetched again. */
  private settle(message: Row, ...choices: number[]) {
    // The decision is used up whatever the reply says, so a second reply cannot apply it again. An
    // `opreq` reply after a deletion, for example, matches neither accepting nor refusing and
    // yields null.
    const { decided } = this;
    this.decided = null;
    this.wait(false);
    if (this.centre.isDone(message) && decided && choices.includes(decided.choice)) return decided;
    distrustList();
    return null;
  }

  private answerTaken(message: Row) {
    // Null becomes an empty object, so `id` is undefined and nothing below runs.
    const { id, choice } = this.settle(message, OPERATOR_CODE_AGREE, OPERATOR_CODE_REFUSE) ?? {};
    if (!id) return;
    if (choice === OPERATOR_CODE_AGREE) {
      this.centre.main.befriend(id, requests.find(id) ?? friends.find(id));
    } else {
      dropRequest(id);
      this.people.RemoveItemNode(this.people.rowOf(id)?.node);
    }
    this.centre.menu.answered();
  }

  /**
   * Nothing is removed locally until the server has confirmed the deletion.
   */
  private friendLeft(message: Row) {
    const { main, invite } = this.centre;
    const { id } = this.settle(message, OPERATOR_CODE_DELETE) ?? {};
    if (!id) return;
    main.InsertUpdateDelFriendInfoMap(id, new struct_friend_info(), 2);
    // The player may have asked anew meanwhile; the server has deleted that, too.
    dropRequest(id);
    main.UpdateRedFlagForCardFriend();
    this.centre.forgetTalk(id);
    this.centre.tellFriendship(id, false);
    invite?.RemoveItemNode(invite.rowOf(id)?.node);
    this.people.RemoveItemNode(this.people.rowOf(id)?.node);
  }
}

/**
 * The status set here is what later allows `takeBack` to remove the record.
 */
const recordOf = (card: PlayerInfoLayer): struct_friend_info =>
  fill(struct_friend_info, {
    _int_numid: card.m_iNumid,
    _int_right: card.m_iUright,
    _int_faceid: card.m_iFaceid,
    _int_pay: card.m_iPay,
    _long_long_gold: card.m_iGold,
    _int_gift: card.m_iGift,
    _int_diamond: card.m_iDiamond,
    _str_city: card.m_strCity,
    _str_nickname: card.m_strUserName,
    _int_status: ASKED,
  });
