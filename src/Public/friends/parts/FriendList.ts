import { g_the_global_data } from '../../../base/class_global_data';
import { ASKS } from '../../../base/facts/friendCodes';
import { g_the_web_socket } from '../../../base/gateChannel/class_web_socket';
import type { Row } from '../../../base/storage/TableStore';
import type { FriendConcern } from '../centre';
import type { FriendLayer } from '../FriendLayer';
import { distrustList, list, readFriend, trustList, whole } from '../friendBook';
import { hasNews, letters, NEW_MSG_CHAT, NEW_MSG_FRIEND_REQUEST, tellNews } from '../friendNews';

const { m_MapFriendInfo: friends, m_MapNoticeAddFriend: requests } = g_the_global_data;

/** Seconds without another part after which a list is complete: servers may count more friends than they send. */
const PAUSE = 3;

/** The list of friends, and where each of them is. */
export class FriendList implements FriendConcern {
  /** The players in the list that is arriving. */
  private readonly named = new Set<number>();
  private isComing = false;
  private stopWaiting = () => {};

  constructor(private readonly centre: FriendLayer) {}

  /**
   * Asks for the list. False without a connection: the list then comes with the next one. While the gate signs the
   * user in, it is on its way.
   */
  ask() {
    this.stopWaiting();
    this.centre.main.m_iRecvFriendCount = 0;
    this.named.clear();
    this.centre.SendFriendWSMessage('flist');
    this.isComing = true;
    trustList();
    return g_the_web_socket.m_bIsAuthSuccess || g_the_web_socket.isOpening;
  }

  /** Marks an unfinished list for a new request: its rest would come to a scene that lacks its beginning. */
  leave() {
    if (this.isComing) distrustList();
  }

  readonly answers = {
    flist: (message: Row) => this.take(message),
    fstat: ({ slist, ...message }: Row) => {
      if (this.centre.isDone(message)) this.locate(list(slist));
    },
  };

  /** Adds a part of the list; a long one comes in several messages. */
  private take({ all, friendlist }: Row) {
    const { main } = this.centre;
    const total = whole(all);
    g_the_global_data.m_bIsFirstOpenFriendLayer = false;
    const records = list(friendlist).map((info) => readFriend(info, whole(info.ftype)));
    for (const record of records) {
      main.InsertUpdateDelFriendInfoMap(record._int_numid, record);
      this.named.add(record._int_numid);
      // The user may have answered a request on a line that broke before the server's answer came.
      if (record._int_status !== ASKS) requests.remove(record._int_numid);
    }
    main.m_pCardFriendLayer.addRows(
      records.map((record) => ({ record, isRequest: record._int_status === ASKS })),
    );
    if (records.some(({ _int_status }) => _int_status === ASKS)) tellNews(NEW_MSG_FRIEND_REQUEST);
    main.m_iRecvFriendCount += records.length;
    this.stopWaiting();
    if (main.m_iRecvFriendCount >= total) this.complete();
    else if (this.isComing) this.waitForRest();
  }

  /** A part that a lost connection took along comes with the next list. */
  private waitForRest() {
    const { line } = g_the_web_socket;
    this.stopWaiting = this.centre.after(PAUSE, () => {
      if (line === g_the_web_socket.line) this.complete();
    });
  }

  private complete() {
    const { main, invite, picker } = this.centre;
    const hasAnybody = this.named.size > 0;
    // Letters come from friends only. Some may have waited for the last user of this page.
    letters.areWaiting = hasAnybody && hasNews(NEW_MSG_CHAT);
    this.isComing = false;
    this.forgetOthers();
    main.m_iRecvFriendCount = 0;
    main.m_pLoadingLayer.ShowLoading(false);
    main.SortFriendListItemByStatus();
    main.m_pCardFriendLayer.list.view.scrollTo(0);
    invite?.CreateFriendListItem();
    main.friendsCame();
    picker.friendsCame();
    if (!hasAnybody) return;
    if (letters.areWaiting) this.centre.fetchLetters();
    this.centre.SendFriendWSMessage('fstat');
  }

  /**
   * Removes players who are not in the new list: they refused, or ended the friendship, without a connection.
   */
  private forgetOthers() {
    const { main } = this.centre;
    const { m_pCardFriendLayer: people } = main;
    for (const known of [friends, requests]) {
      for (const id of known.keys()) if (!this.named.has(Number(id))) known.remove(id);
    }
    for (const row of people.rows) if (!this.named.has(row.m_iNumid)) people.RemoveItemNode(row.node);
    main.UpdateRedFlagForCardFriend();
  }

  /** Notes where friends are. The server names only those who are online. */
  private locate(there: Row[]) {
    const presence = new Map(there.map(({ userid, online }) => [whole(userid), whole(online)]));
    for (const record of [...friends.values(), ...requests.values()]) {
      record._int_online = presence.get(record._int_numid) ?? 0;
    }
    const { main, picker, invite, chat } = this.centre;
    for (const people of [main.m_pCardFriendLayer, picker, invite]) people?.tellPresence(presence);
    main.SortFriendListItemByStatus();
    this.centre.SortInviteListItemByStatus();
    chat.tellWhere(presence.get(chat.m_iNumid) ?? 0);
  }
}
