/*
 * Handles the ways in which players find each other: a search by number, and a group whose members
 * type the same digits. Requests come in through `acts` and go out by the centre; the server's
 * replies come back through `answers` and fill the search or group panel. Members of a group are
 * kept in `m_MapSendUserInfo` until all agree, and are then turned into friends from there.
 */
import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import { FRIEND } from '../../../base/friendCodes';
import type { struct_friend_ws_msg } from '../../../base/lobbyRecords';
import type { Row } from '../../../base/storage/TableStore';
import type { FriendConcern } from '../centre';
import type { FriendLayer } from '../FriendLayer';
import { dropRequest, isFriend, isOwnId, list, readFriend, whole } from '../friendBook';

const { m_MapFriendInfo: friends } = g_the_global_data;

/** Finding each other: by number, or by the digits that people sitting together agree on. */
export class Meetings implements FriendConcern {
  constructor(private readonly centre: FriendLayer) {}

  readonly acts = {
    [NotifyType.ONBTNSEARCH]: (wish: struct_friend_ws_msg) => {
      if (this.centre.ask('findid', wish)) this.centre.search.ShowLayer(true);
    },
    [NotifyType.FACETOFACEACTIONCALLBACK]: () => this.centre.guide.ShowLayer(true),
    [NotifyType.F2FGUIDONBTNOK]: (wish: struct_friend_ws_msg) => this.centre.ask('find4num', wish),
    [NotifyType.F2FADDFRIENDACTIONCALLBACK]: (wish: struct_friend_ws_msg) => this.centre.ask('add4num', wish),
    // Whoever leaves needs no answer.
    [NotifyType.F2FADDFRIENDONCLICKSPACE]: (wish: struct_friend_ws_msg) =>
      this.centre.SendFriendWSMessage('find4num', wish),
  };

  readonly answers = {
    findid: (message: Row) => this.found(message),
    find4num: (message: Row) => this.groupChanges(message),
    add4num: (message: Row) => {
      if (this.centre.isDone(message)) this.groupAgrees(message.userids);
    },
  };

  private found({ rescode, resmsg, friendinfo }: Row): void {
    const { search } = this.centre;
    // A reply without player data counts as a refusal too, even if its code is 0.
    if (whole(rescode) !== 0 || !friendinfo) {
      this.centre.toast(String(resmsg ?? ''));
      search.state.beEmpty();
      return;
    }
    const record = readFriend(friendinfo);
    search.AddItem(record, isFriend(record._int_numid) || isOwnId(record._int_numid));
  }

  /** Also told when others come and go. */
  private groupChanges(message: Row): void {
    if (!this.centre.isDone(message)) return;
    const { guide, group, main } = this.centre;
    group.ShowLayer(guide.m_strInputNum, true);
    for (const info of list(message.friendlist)) {
      const record = readFriend(info);
      if (isOwnId(record._int_numid)) continue;
      group.AddItem(record);
      main.m_MapSendUserInfo.add(record._int_numid, record);
    }
    // Without this return, `whole(undefined)` would give 0, and the group would be asked to delete
    // player 0.
    if (message.del === undefined) return;
    group.DeleteItem(whole(message.del));
    main.m_MapSendUserInfo.remove(whole(message.del));
  }

  private groupAgrees(ids: unknown): void {
    const { main, group, guide } = this.centre;
    const others = (Array.isArray(ids) ? ids : []).map((id) => whole(id)).filter((id) => !isOwnId(id));
    // Has to run before the map of the group is cleared: a player who was no friend yet has a
    // record only there.
    for (const id of others) this.befriend(id);
    main.UpdateRedFlagForCardFriend();
    main.m_MapSendUserInfo.clear();
    group.ShowLayer('', false);
    guide.ShowLayer(false);
    this.centre.toast('你们已经是牌友了');
  }

  /** Whatever was asked before between the two has its answer now. */
  private befriend(id: number): void {
    const { m_pCardFriendLayer: people, m_MapSendUserInfo: group } = this.centre.main;
    // The record is taken out first, because `dropRequest` removes an entry with status ASKS from
    // `friends`. It is then added again as FRIEND. Somebody found in neither map is skipped, as
    // there would be nothing to show in the row.
    const record = friends.find(id) ?? group.find(id);
    if (!record) return;
    dropRequest(id);
    friends.add(id, Object.assign(record, { _int_status: FRIEND }));
    people.AddItem(id, false, record);
    people.rowOf(id)?.UpdateItemStatus();
  }
}
