import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import { LEAVE } from '../../../base/facts/friendCodes';
import type { struct_friend_ws_msg } from '../../../base/globalData/lobbyRecords';
import { REFUSED } from '../../../base/socket/texts';
import type { Row } from '../../../base/storage/TableStore';
import { type FriendConcern, wish } from '../centre';
import type { FriendLayer } from '../FriendLayer';
import { isFriend, isOwnId, list, readFriend, whole } from '../friendBook';

const { m_MapFriendInfo: friends } = g_the_global_data;

/** Finds players: by number, or by four digits that people who sit together agree on. */
export class Meetings implements FriendConcern {
  /** The player whom the user searched for last; late answers about others are dropped. */
  private wanted = 0;
  /**
   * The digits of the group that the user is in. The server may report on a group a moment
   * after the user left.
   */
  private digits = '';

  constructor(private readonly centre: FriendLayer) {}

  readonly acts = {
    [NotifyType.ONBTNSEARCH]: (wish: struct_friend_ws_msg) => {
      if (!this.centre.ask('findid', wish)) return;
      this.wanted = wish.userid;
      this.centre.search.ShowLayer(true);
    },
    [NotifyType.FACETOFACEACTIONCALLBACK]: () => this.centre.guide.ShowLayer(true),
    [NotifyType.F2FGUIDONBTNOK]: (wish: struct_friend_ws_msg) => {
      if (this.centre.ask('find4num', wish)) this.digits = wish.number;
    },
    [NotifyType.F2FADDFRIENDACTIONCALLBACK]: (wish: struct_friend_ws_msg) => this.centre.ask('add4num', wish),
    [NotifyType.F2FADDFRIENDONCLICKSPACE]: () => this.leave(),
  };

  /** Leaves the group. The answer does not matter. */
  leave() {
    const { digits: number } = this;
    this.digits = '';
    if (number) this.centre.SendFriendWSMessage('find4num', wish({ number, action: LEAVE }));
  }

  readonly answers = {
    findid: (message: Row) => this.found(message),
    find4num: (message: Row) => this.groupChanges(message),
    add4num: (message: Row) => {
      const { userids, rescode } = message;
      const ids = Array.isArray(userids) ? userids.map((id) => whole(id)) : [];
      const others = ids.filter((id) => !isOwnId(id));
      // When somebody else has agreed first, the group is over, and the server refuses the own agreement.
      const isLate = !this.digits && whole(rescode) !== 0;
      if (others.length > 0 || (!isLate && this.centre.isDone(message))) this.groupAgrees(others);
    },
  };

  private found({ rescode, resmsg, friendinfo }: Row) {
    const { search } = this.centre;
    if (whole(rescode) !== 0 || !friendinfo) {
      this.centre.toast(String(resmsg || REFUSED));
      search.state.beEmpty();
      return;
    }
    const record = readFriend(friendinfo);
    if (record._int_numid !== this.wanted) return;
    search.AddItem(record, isFriend(record._int_numid) || isOwnId(record._int_numid));
  }

  /** Takes the answer to the user's digits, and later each change in the group. */
  private groupChanges(message: Row) {
    if (!this.centre.isDone(message) || !this.digits) return;
    const { group, main } = this.centre;
    group.ShowLayer(this.digits, true);
    for (const info of list(message.friendlist)) {
      const record = readFriend(info);
      if (isOwnId(record._int_numid)) continue;
      group.AddItem(record);
      main.m_MapSendUserInfo.add(record._int_numid, record);
    }
    if (message.del === undefined) return;
    group.DeleteItem(whole(message.del));
    main.m_MapSendUserInfo.remove(whole(message.del));
  }

  private groupAgrees(others: readonly number[]) {
    const { main, group, guide } = this.centre;
    this.digits = '';
    for (const id of others) main.befriend(id, friends.find(id) ?? main.m_MapSendUserInfo.find(id));
    main.m_MapSendUserInfo.clear();
    group.ShowLayer('', false);
    guide.ShowLayer(false);
    this.centre.toast('你们已经是牌友了');
  }
}
