/*
 * Carries text and voice messages between the user and friends, and keeps the conversation list in
 * step. The chat panel's notifications lead to commands, and server messages either reach the chat
 * as a friend's words or settle what the user sent. The shared set `unread` ties the parts
 * together: `hear` adds a friend to it, and opening the talk or touching the chat marks that
 * friend as read.
 */
import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import type { struct_friend_ws_msg, struct_history_msg } from '../../../base/globalData/lobbyRecords';
import type { Row } from '../../../base/storage/TableStore';
import { ask } from '../../speech';
import type { FriendConcern } from '../centre';
import type { FriendLayer } from '../FriendLayer';
import { distrustList, isListCurrent, list, textOf, whole } from '../friendBook';
import { allAreRead, letters, markRead, NEW_MSG_CHAT, NEW_MSG_FRIEND_REQUEST, tellNews } from '../friendNews';
import { summary } from '../pages/ConversationLayer';
import { INFOPAGE_CONVR, type UserItemNode } from '../rows/UserItemNode';

const { m_MapFriendInfo: friends, m_sNoticeConv: unread, m_MapHistoryMsg: talks } = g_the_global_data;

/**
 * The little that is needed to open a talk. A row names the player differently, so `opens` renames
 * that field.
 */
interface Partner {
  m_iNumid: number;
  m_strUserName: string;
  m_iFaceid: number;
}

/** Messages and voice messages between friends. */
export class Talks implements FriendConcern {
  constructor(private readonly centre: FriendLayer) {}

  readonly acts = {
    [NotifyType.FRIENDINFOLAYERONBTNCHAT]: (partner: Partner) => this.open(partner),
    [NotifyType.UPDATEHISTORYCONERSATION]: () => this.centre.main.SortConversionListItemByRedFlag(),
    // If the message cannot be sent, no reply will settle it, so the chat is told at once.
    [NotifyType.USERCHATLAYERONCLICKSEND]: (message: struct_friend_ws_msg) => {
      if (!this.centre.ask('fchat', message)) this.centre.chat.neverWentOut();
    },
    [NotifyType.USERCHATLAYERONSPEAKTOUCH]: (clip: struct_friend_ws_msg) => {
      if (!this.centre.ask('fsound', clip)) this.centre.chat.neverWentOut();
    },
    [NotifyType.USERCHATLAYERONCLICKSPACE]: ({ m_iNumid }: Partner) => this.markRead(m_iNumid),
    [NotifyType.USERCHATLAYERADDCHATTOMAP]: (message: struct_history_msg) => this.keep(message),
  };

  readonly opens = {
    [INFOPAGE_CONVR]: ({ m_iNumid, m_strNickName: m_strUserName, m_iFaceid }: UserItemNode) => {
      this.open({ m_iNumid, m_strUserName, m_iFaceid });
      // The question is put only when the list is current; with an outdated list, a missing record
      // would not prove that the friendship is over.
      if (isListCurrent() && !friends.has(m_iNumid)) this.offerToForget(m_iNumid);
    },
  };

  readonly answers = {
    fchat: (message: Row) => this.takeOrSettle(message),
    fsound: (message: Row) => this.takeOrSettle(message),
    // Fetched messages take the same path as live ones, so one from the friend whose chat is open
    // does not become unread. Whether all are read can be judged only after the loop.
    reqchat: ({ chatlist }: Row) => {
      letters.line = null;
      for (const message of list(chatlist)) this.hear(message);
      if (unread.size() === 0) allAreRead();
      this.centre.main.m_pConversationLayer.tellState();
    },
    fnew: ({ chat, addf }: Row) => {
      if (whole(chat) > 0) this.lettersWait();
      if (whole(addf) > 0) tellNews(NEW_MSG_FRIEND_REQUEST);
    },
  };

  open({ m_iNumid, m_strUserName, m_iFaceid }: Partner) {
    this.centre.chat.ShowLayer(m_iNumid, m_strUserName, m_iFaceid, true);
    this.markRead(m_iNumid);
  }

  /** A friend who has ended the friendship stands in no other list from which the talk could be removed. */
  private offerToForget(id: number) {
    ask('对方已不是您的牌友，是否删除这段对话？', () => this.centre.forgetTalk(id));
  }

  /** Messages came while the user was away. After a log-on they are fetched with the list of friends. */
  private lettersWait() {
    letters.areWaiting = true;
    tellNews(NEW_MSG_CHAT);
    if (!g_the_global_data.m_bIsFirstOpenFriendLayer) this.centre.fetchLetters();
  }

  /** What says something is a friend's message; all else answers the user's own one, and may name the friend, too. */
  private takeOrSettle(message: Row) {
    const isTaken = this.centre.isDone(message);
    // The friendship may have ended, so the list is fetched again.
    if (!isTaken) distrustList();
    // With userid 7 and a text, a successful message is heard as coming from 7. With userid 7
    // alone it confirms the user's own message. A failed one settles as failed, whatever it
    // contains.
    if (isTaken && message.userid !== undefined && (message.msg || message.url)) this.hear(message);
    else this.centre.chat.OnChatMsg(0, '', isTaken);
  }

  private hear({ userid, msg, url, time }: Row) {
    const { chat } = this.centre;
    const id = whole(userid);
    // An open chat is not enough: it must be the chat with this sender, or the message counts as
    // unread.
    const isHeard = chat.isOpen && chat.m_iNumid === id;
    if (!isHeard) {
      unread.add(id);
      tellNews(NEW_MSG_CHAT);
    }
    if (typeof msg === 'string') chat.OnChatMsg(id, textOf(msg));
    else if (typeof url === 'string') chat.OnSoundMsg(id, textOf(url), whole(time));
  }

  private keep(message: struct_history_msg) {
    const { m_pConversationLayer: conversations } = this.centre.main;
    const { _int_numid: id } = message;
    // Looked up first, because the first message of a talk has to create its array.
    const talk = talks.find(id);
    g_the_global_data.set_history_msg(message);
    if (talk) talk.push(message);
    else talks.add(id, [message]);
    if (conversations.rowOf(id)) conversations.UpdateHistoryConersation(id, true);
    else conversations.AddHistoryConersationItem(id, summary(message), message._int_chattime, true);
    // The row is looked up anew, since it may have been added just now.
    conversations.rowOf(id)?.markRead(!unread.has(id));
  }

  private markRead(id: number) {
    // This calls the imported function, not the method itself; the method adds the update of the
    // row.
    markRead(id);
    this.centre.main.m_pConversationLayer.rowOf(id)?.markRead(true);
  }
}
